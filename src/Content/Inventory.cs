namespace Marivos.Content;

/// <summary>Makes every picture known that the game may show, for baking ahead.</summary>
public static class Inventory
{
    /// <summary>What passengers change into in the rooms that can be built.</summary>
    private static readonly Attire[] Changes = [Attire.Swim, Attire.Night, Attire.Robe];

    public static void Take(Catalogue catalogue)
    {
        Pictures pictures = catalogue.Pictures;
        foreach (string address in catalogue.Addresses)
        {
            // Most pictures become known when a template asks for them; a puppet asks only when it is drawn.
            Node made = catalogue.Make<Node>(address);
            if (made is Puppet puppet)
                pictures.Introduce(puppet.Figure);
            made.Destroy();
        }
        foreach (string address in catalogue.Under(PeopleTemplates.PassengerLabel))
        foreach (Attire attire in Changes)
            pictures.Introduce(catalogue.Figure(address)!, attire);
        foreach (Puppet idler in IdlerTemplates.Everybody(catalogue))
            pictures.Introduce(idler.Figure.Variant(idler.Number, idler.Attire));
        foreach (int assistant in StaffLooks.Assistants.Keys)
            pictures.Introduce(catalogue.Figure($"VisitorName_{assistant}")!, close: true);
    }
}
