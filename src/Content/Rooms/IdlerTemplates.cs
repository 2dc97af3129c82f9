/*
 * Turns planned haunts into idle people for decks, building sites and rooms. OnDeck, OnSite and
 * Join each set up an Idlers node whose Make calls Cast, so the people are made when that is
 * called. Cast walks through the haunts in order with one running number, which decides the looks
 * and the spread of the guests. Everybody makes the same companies in the same order, and so meets
 * the same clothes.
 */
namespace Marivos.Content;

/// <summary>Peoples the haunts of <c>haunts.json</c>, and the steamer chairs along the rails.</summary>
public static class IdlerTemplates
{
    private const int FirstOrdinaryRole = 490001;
    private const int LooksOfARole = 8;

    /// <summary>Its multiples spread evenly between 0 and 1, and no two neighbours are alike.</summary>
    private const float GoldenShare = 0.618034f;

    /// <summary>So much bustle that the chairs never all fill.</summary>
    private const float ChairsFull = 1.3f;

    /// <summary>In cells from the middle of a steamer chair to where one sits upright in it.</summary>
    private const float ToTheBackrest = 0.15f;

    /// <summary>
    /// Picked by the chair's number modulo five, so two chairs in five have a sleeper.
    /// </summary>
    private static readonly string[] InASteamerChair = ["sleep", "read", "sleep", "drink", "halfrecline"];

    /// <summary>All whom the other methods would make, as they are dressed there.</summary>
    public static IEnumerable<Puppet> Everybody(Catalogue from)
    {
        // One company per deck and per room, as the number in Cast starts again at 0 for each.
        IEnumerable<IEnumerable<HauntPlan>> companies = ShipLooks
            .Plan.Decks.Select(HauntsOn)
            .Concat(ShipLooks.Plan.Rooms.Select(room => HauntsIn(room.Template)));
        return companies.SelectMany(haunts => Cast(from, haunts, openDeck: false)).SelectMany(idler => idler.All<Puppet>());
    }

    public static Idlers OnDeck(Catalogue from, DeckLook deck) =>
        new()
        {
            DepthAt = deck.DepthAt,
            ToUnits = deck.Plan.ToUnits,
            Make = () => Cast(from, HauntsOn(deck.Plan), openDeck: true),
        };

    public static Idlers OnSite(Catalogue from, DeckLook deck, HauntPlan crew) =>
        new()
        {
            DepthAt = deck.DepthAt,
            ToUnits = deck.Plan.ToUnits,
            Make = () => Cast(from, [crew], openDeck: false),
        };

    /// <summary>Most rooms have none.</summary>
    public static void Join(Catalogue from, Building room)
    {
        // Copied to an array, so that it can be tested for emptiness and Make need not search the
        // plan again.
        HauntPlan[] haunts = [.. HauntsIn(room.Plan.Template)];
        if (haunts is [])
            return;
        room.buildingContainer.Add(
            new Idlers
            {
                DepthAt = room.Look.DepthAt,
                ToUnits = room.Plan.ToUnits,
                Make = () => Cast(from, haunts, openDeck: false, room),
            }
        );
    }

    /// <summary>
    /// The chairs come last, so their number does not change how the guests of the other haunts are
    /// dressed.
    /// </summary>
    private static IEnumerable<HauntPlan> HauntsOn(DeckPlan deck) =>
        ShipLooks.Plan.Haunts.Where(haunt => haunt.Floor == deck.Floor).Append(SteamerChairs(deck));

    private static IEnumerable<HauntPlan> HauntsIn(string room) => ShipLooks.Plan.Haunts.Where(haunt => haunt.Room == room);

    private static IEnumerable<Idler> Cast(Catalogue from, IEnumerable<HauntPlan> haunts, bool openDeck, Building? room = null)
    {
        // Runs on across the haunts, and crew count too. Reordering haunts or places therefore
        // changes the clothes of those after them.
        int number = 0;
        foreach (HauntPlan haunt in haunts)
        foreach ((int i, IdlerPlan place) in haunt.Places.Index())
        {
            Puppet puppet = place.Crew is { } crew ? from.Make<Puppet>(crew) : Holidaymaker(from, number + haunt.Floor * 11, haunt.Attire);
            puppet.Y = place.Up * Projection.CellHeight;
            puppet.CastsShadow = place.Up == 0;
            // Ranks rise in the order of the places: with Full 1.3 and ten places they go 0.13,
            // 0.26 up to 1.3, and the last three lie above 1. Crew have rank 0. Spread gets the
            // number after its increase, so the first person has 0.618.
            yield return new Idler(place, puppet, Spread(++number), afoot: openDeck && place.Up == 0)
            {
                Rank = place.Crew == null ? haunt.Full * (i + 1) / haunt.Places.Count : 0,
                HasRoom = room == null ? null : RoomFor(room, haunt, place),
            };
        }
    }

    /// <summary>
    /// Neighbours differ in role first; the look changes once the roles are used up. If there were
    /// 10 roles, number 23 would give role 3 and look 2.
    /// </summary>
    private static Puppet Holidaymaker(Catalogue from, int number, Attire attire)
    {
        (int look, int role) = Math.DivRem(number, PassengerLooks.Ordinary.Count);
        var puppet = from.Make<Puppet>($"Visitor_{FirstOrdinaryRole + role}");
        puppet.Number = look % LooksOfARole;
        puppet.Attire = attire;
        return puppet;
    }

    private static Func<bool> RoomFor(Building room, HauntPlan haunt, IdlerPlan place)
    {
        // A place that yields to nothing needs a built room of the haunt's level; a room without
        // data has none.
        if (place.Yields == null)
            return () => room.Data is { } built && built.Level >= haunt.Level;
        if (room is Foredeck foredeck && place.Yields == "Party")
            return () => !foredeck.partyView.Active;
        // The trigger is sought once, but its data at each question. Without data the place counts
        // as taken.
        BITrigger chair = room.FindTrigger(place.Yields)!;
        return () => room.FindFacilityData(chair) is { Status: FacilityStatus.Idle };
    }

    private static HauntPlan SteamerChairs(DeckPlan deck)
    {
        // A part's cell counts from its decor, and half its size leads to the middle.
        IEnumerable<Vector2> chairs =
            from decor in deck.Decor
            from part in decor.Parts
            where part.Name == "deck chair"
            select decor.Cell + part.Cell + part.Size / 2;
        // Numbered before the sorting, so a chair keeps its pastime, while the low ranks scatter
        // along the rail. Five chairs come in the order 0, 2, 4, 1, 3.
        IEnumerable<IdlerPlan> places = chairs
            .Index()
            .OrderBy(chair => Spread(chair.Index))
            .Select(chair => InChair(chair.Item, chair.Index));
        return new HauntPlan("Steamer chairs", [.. places]) { Full = ChairsFull };
    }

    private static IdlerPlan InChair(Vector2 middle, int number)
    {
        string pastime = InASteamerChair[number % InASteamerChair.Length];
        Vector2 cell = pastime == "sleep" ? middle : middle + new Vector2(ToTheBackrest, 0);
        return new IdlerPlan(cell, (int)Bearing.LeftDown, [pastime]);
    }

    /// <summary>
    /// The product is taken first, then its fraction: 2 gives 1.236 and so 0.236.
    /// </summary>
    private static float Spread(int number) => number * GoldenShare % 1;
}
