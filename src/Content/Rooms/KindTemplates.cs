namespace Marivos.Content;

/// <summary>What only some kinds of room have: their own staff, and what they serve.</summary>
public static class KindTemplates
{
    private const int Dishes = 7;

    [Template(Label = AssetsManager.PersonLabel)]
    public static Chef Employee_Chef(Catalogue from) => new() { Parts = PersonTemplates.Parts(from, "Chef_1") };

    [Template(Label = AssetsManager.PersonLabel)]
    public static RestaurantWaiter Employee_Waiter(Catalogue from)
    {
        Image food = new() { Picture = from.Pictures["tray_food"] }, drink = new() { Picture = from.Pictures["tray_drink"] };
        var tray = new Node { Active = false, Children = [food, drink] };
        PersonParts parts = PersonTemplates.Parts(from, "Waiter_1");
        parts.Body.Add(tray);
        return new RestaurantWaiter { Parts = parts, foodFollower = tray, foodItem = food, drinkItem = drink };
    }

    [Template(Label = AssetsManager.PersonLabel)]
    public static Engineer Employee_Engineer(Catalogue from) => new() { Parts = PersonTemplates.Parts(from, "Engineer_1") };

    /// <param name="course">"dish" or "drink".</param>
    public static Picture[] Menu(Catalogue from, string course) =>
        [.. Enumerable.Range(0, Dishes).Select(kind => from.Pictures[$"{course} {kind}"]!)];
}
