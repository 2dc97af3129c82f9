/*
 * Turns the tables of looks into puppets and pictures, each paired with the address by which it is
 * fetched. Passengers, Staff and Extras pass their looks and a set of motions through Puppet,
 * which returns a function that makes a node on demand. Portraits and Companions draw the same
 * looks as still pictures: the first person of an ordinary role sits in Portraits, the following
 * ones in Companions. The addresses are built from role numbers, professions and ranks, so a
 * changed key changes the address too.
 */
namespace Marivos.Content;

/// <summary>Every puppet and every portrait by the name that the tables give it.</summary>
public static class PeopleTemplates
{
    public const string PassengerLabel = "VisitorSpine1";
    public const string StaffLabel = "EmployeeSpine1";
    public const string ExtraLabel = "Extras";

    /// <summary>
    /// A named role hands over one look, an ordinary role its whole list, so Visitor_490001 gets
    /// seven looks in a single figure.
    /// </summary>
    [Template(Label = PassengerLabel)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Passengers() =>
        [
            .. PassengerLooks.Named.Select(role => Puppet($"Visitor_{role.Key}", Repertoires.Passengers, role.Value)),
            .. PassengerLooks.Ordinary.Select(role =>
                Puppet($"Visitor_{role.Key}", Repertoires.Passengers, [.. role.Value.Select(Cast.Who)])
            ),
        ];

    /// <summary>
    /// Motions are looked up before the ranks are run through, so within one enumeration the three
    /// ranks of a profession share one set.
    /// </summary>
    [Template(Label = StaffLabel)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Staff() =>
        from profession in StaffLooks.Professions
        let motions = Repertoires.Of(profession.Key)
        from rank in Enumerable.Range(1, 3)
        select Puppet($"{profession.Key}_{rank}", motions, StaffLooks.Of(profession.Key, rank));

    /// <summary>Those whom nobody hires: the assistants, the crew on deck and on the quay.</summary>
    [Template(Label = ExtraLabel)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Extras() =>
        [
            .. StaffLooks.Assistants.Select(assistant => Puppet($"VisitorName_{assistant.Key}", Repertoires.Staff, assistant.Value)),
            .. ((string[])["Captain", "Lifeguard", "Guitarist", "Bartender", "Lobby manager"]).Select(name =>
                Puppet(name, Repertoires.Staff, Cast.Who(name))
            ),
            .. StaffLooks.Deckhands.Select((look, i) => Puppet($"Deckhand_{i + 1}", Repertoires.Staff, look)),
        ];

    [Template]
    public static IEnumerable<(string, Recipe)> Portraits()
    {
        // Takes only the first name of each list, so 490001 is drawn as Aunt Sunny, and shapes it
        // as the same kind of pair as the named roles, so that one loop serves both.
        var ordinary = PassengerLooks.Ordinary.Select(role => KeyValuePair.Create(role.Key, Cast.Who(role.Value[0])));
        foreach ((int role, Look look) in PassengerLooks.Named.Concat(ordinary))
        {
            yield return ($"img_head_{role}", new Portrait(look, Framing.Head, 128));
            yield return ($"img_pop_head_{role}", new Portrait(look, Framing.Bust, 192) { Expression = Expression.Joy });
            yield return ($"img_photo_{role}", new Portrait(look, Framing.Bust));
            // Differs from the photo above only in Unknown; look and framing must stay the same
            // for the two to match.
            yield return ($"img_photo_{role}_default", new Portrait(look, Framing.Bust) { Unknown = true });
            yield return ($"img_illustrate_{role}", new Portrait(look, Framing.Whole, 448));
        }
        // Extras gives its puppets these same addresses; here they stand for pictures.
        foreach ((int assistant, Look look) in StaffLooks.Assistants)
            yield return ($"VisitorName_{assistant}", new Portrait(look, Framing.Bust));
        foreach ((string profession, Look look) in StaffLooks.Professions)
            yield return ($"Post_{profession}", new Portrait(look, Framing.Bust));
    }

    /// <summary>Those who share the card of an ordinary role with its first person.</summary>
    [Template]
    public static IEnumerable<(string, Recipe)> Companions() =>
        from role in PassengerLooks.Ordinary
        from face in Enumerable.Range(1, SolicitingVisitorInfo.MostFaces - 1)
        let head = new Portrait(Cast.Who(role.Value[face]), Framing.Head, 128)
        select (AssuresItem.CompanionPicture((RoleType)role.Key, face), (Recipe)head);

    /// <summary>A waiter's tray with an order on it, to stick to his hand.</summary>
    [Template]
    public static IEnumerable<(string, Recipe)> Orders() =>
        [("tray_food", new PropRecipe("dish", default, 192)), ("tray_drink", new PropRecipe("drinks", default, 192))];

    /// <summary>
    /// The figure is built once, outside the returned function, so the nodes made from one address
    /// share it. The function ignores the catalogue it is given.
    /// </summary>
    private static (string, Func<Catalogue, Node>) Puppet(string address, MotionNames motions, params Look[] looks)
    {
        // A lone look is copied under the address as its name, so Bookworm becomes Visitor_400021
        // and the table's own entry keeps its name. Several looks go in with the names they have.
        var figure = new ClayFigure(motions, looks is [var only] ? [only with { Name = address }] : looks);
        return (address, _ => new Puppet { Figure = figure });
    }
}
