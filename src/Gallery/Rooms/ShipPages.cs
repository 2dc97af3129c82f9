/*
 * Draws the ship's art without starting the running game: whole decks, single rooms in their
 * stages, models, decoration thumbnails and port scenery. Each page is built from the Catalogue
 * when its function is called. Deck and Stages both get their rooms from Room, which sets level
 * and style on a RoomLook; the sheets of models and thumbnails get their names from
 * ShipLooks.Pictures, filtered by the type of recipe.
 */
namespace Marivos.Pages;

public static class ShipPages
{
    private const int SheetsOfThings = 6;
    /// <summary>
    /// KindOf cuts off this many characters without comparing them, then reads up to the first
    /// digit, # or dash. A name such as ship/sofa2-1 gives sofa. Names therefore need this prefix
    /// and at least one of those signs after it, or the range fails.
    /// </summary>
    private const string Folder = "ship/";

    /// <summary>Each deck as it is first seen with all rooms at their best, as a new game has it, from afar and at both ends.</summary>
    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Decks()
    {
        // Three pages for each deck, then two close looks at deck 1. The deck is a new variable in
        // each round, so the functions may run long after the loop has gone on and still draw
        // their own deck.
        foreach (DeckPlan deck in ShipLooks.Plan.Decks)
        {
            string name = deck.IsHold ? "Hold" : $"Deck{deck.Floor}";
            yield return (name, from => Deck(from, deck, true, deck.FirstCamera, deck.IsHold ? 5 : 9));
            yield return (name + "Whole", from => Deck(from, deck, true, new Vector2(2, 8), 23));
            yield return (name + "Unbuilt", from => Deck(from, deck, false, deck.FirstCamera, 9));
        }
        yield return ("Deck1Bow", from => Deck(from, ShipLooks.Plan.Deck(1), true, new Vector2(-17.5f, -6.2f), 8.6f));
        yield return ("Deck1Close", from => Deck(from, ShipLooks.Plan.Deck(1), true, new Vector2(2.1f, 3.1f), 3));
    }

    /// <summary>Each room at its first level, then at its last in each style.</summary>
    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Rooms() =>
        ShipLooks
            .Plan.Slots.DistinctBy(slot => slot.Template)
            .Select(slot => ("Room" + slot.Template, (Func<Catalogue, Node>)(from => Stages(from, slot))));

    /// <summary>Every model aboard once, each fitted to a field over its name.</summary>
    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Things() =>
        Enumerable
            .Range(0, SheetsOfThings)
            .Select(sheet =>
                (
                    $"Things{sheet + 1}",
                    (Func<Catalogue, Node>)(
                        from =>
                        {
                            // Sizes and styles of one thing share a kind, and only the first
                            // picture of each kind stays. The ordinal sort gives the sheets the
                            // same order under any culture, which matters because every sheet
                            // works out the list anew and takes its own slice.
                            string[] models = [.. Named<ClayRecipe>().DistinctBy(KindOf).Order(StringComparer.Ordinal)];
                            var k = new Kit(from);
                            // The + 1 keeps the chunks from numbering more than the sheets, so no
                            // model is left over: 100 models make chunks of 17, five full ones and
                            // a last one of 15. ElementAt needs a chunk for each sheet.
                            foreach ((int i, string model) in models.Chunk(models.Length / SheetsOfThings + 1).ElementAt(sheet).Index())
                            {
                                // Eleven fields to a row: model 11 starts the second row at x 100,
                                // y 260.
                                var field = Rect.Around(100 + i % 11 * 172, 84 + i / 11 * 176, 160, 136);
                                k.Put(new Icon { Shows = model }, field);
                                k.Write(
                                    KindOf(model),
                                    field.MidX,
                                    field.Bottom + 14,
                                    18,
                                    Theme.White,
                                    Align.Center,
                                    Face.Body,
                                    maxWidth: 168
                                );
                            }
                            return k.Root;
                        }
                    )
                )
            );

    [Template(Label = Gallery.Label)]
    public static Node DecorationCards(Catalogue from) =>
        Gallery.Grid(21, new Vector2(230), Named<Thumbnail>().Select((name, i) => new Image { Picture = from.Pictures[name], Z = -i }));

    /// <summary>What stands in a port.</summary>
    [Template(Label = Gallery.Label)]
    public static Node Outdoors(Catalogue from)
    {
        Action<Model>[] models =
        [
            Town.Terminal,
            Town.Cafe,
            Town.Lighthouse,
            Resort.Market,
            Resort.Hotel,
            SeaLife.Island,
            Quayside.Arch,
            Quayside.Stall,
            Quayside.IceCart,
            Quayside.Balloons,
            Quayside.ParkBench,
            Quayside.Bollard,
            Quayside.Bush,
            Traffic.Bus,
            Traffic.Taxi,
            model => Quayside.Palm(model),
            model => Quayside.Tree(model, "#ff9fb4"),
            model => Quayside.Lawn(model, 2.8f, 1.6f),
            model => Quayside.HalfGangway(model, 2, 3.5f, true, 1),
        ];
        var k = new Kit(from);
        foreach ((int i, Action<Model> model) in models.Index())
        {
            // An Icon finds its picture by name, so each model is first added to the catalogue
            // under its index.
            Picture picture = from.Pictures.Add($"outdoors {i}", new ClayRecipe(model, 72));
            k.Put(new Icon { Shows = picture.Name }, Rect.Around(220 + i % 5 * 370, 140 + i / 5 * 266, 320, 240));
        }
        return k.Root;
    }

    private static IEnumerable<string> Named<T>()
        where T : Recipe => ShipLooks.Pictures().Where(picture => picture.Item2 is T).Select(picture => picture.Item1);

    /// <summary>A picture's name goes on with its size and style.</summary>
    private static string KindOf(string name) => name[Folder.Length..name.IndexOfAny([.. "0123456789#-"], Folder.Length)];

    private static Node Stages(Catalogue from, SlotPlan slot)
    {
        // A decorated room shows level 1 plain, then its last level in styles 0, 1 and 2. Others
        // show up to four levels spread evenly by whole division: 10 levels give 1, 4, 7 and 10,
        // while 2 levels give 1, 1, 1 and 2, which Distinct cuts to two.
        RoomPlan plan = ShipLooks.Plan.Room(slot.Template);
        (int Level, int Style)[] stages =
            plan.Decorations.Count > 0
                ? [(1, 0), (plan.Levels, 0), (plan.Levels, 1), (plan.Levels, 2)]
                : [.. Enumerable.Range(0, 4).Select(i => (1 + i * (plan.Levels - 1) / 3, 0)).Distinct()];
        // One cell larger than the room in both directions, so that the planks show as a rim
        // around it.
        var around = CellBox.Around(plan.Footprint / 2, plan.Footprint + Vector2.One);
        Picture planks = from.Pictures.Add(
            $"planks under {plan.Template}",
            new FloorRecipe(Floors.Planks("#eab87a"), around.Corners, plan.Root) { Density = 48 }
        );
        Node[] rooms = [.. stages.Select((stage, i) => Room(from, slot, stage.Level, stage.Style, -i))];
        foreach (Node room in rooms)
            room.Add(
                new Image
                {
                    Picture = planks,
                    Pass = Pass.Floor,
                    Z = 0.5,
                }
            );
        float side = plan.Footprint.X + plan.Footprint.Y;
        // The distance between neighbours grows with the footprint, and the tallest wall is added
        // to the height so that a room leaves space for the one in the next row. A footprint of 6
        // by 4 with walls of 2 gives 6.2 across and 5.625 down. Max needs a room with at least one
        // wall.
        var apart = new Vector2(side / 2 + 1.2f, side * 0.3125f + 0.5f + plan.Walls.Max(wall => wall.Height));
        return Gallery.Grid(Math.Min(2, rooms.Length), apart, rooms).With(grid => grid.Y = rooms.Length > 1 ? -0.45f : 0);
    }

    /// <summary>
    /// Deck passes int.MaxValue as the level of a finished room, so the level may lie beyond the
    /// plan's last. The one style goes to all decorations alike.
    /// </summary>
    private static RoomLook Room(Catalogue from, SlotPlan slot, int level, int style, double depth)
    {
        RoomLook room = ShipLooks.Room(from, slot.Id);
        room.Z = depth;
        room.ShowLevel(level);
        foreach (DecorationPlan decoration in room.Plan.Decorations)
            room.ShowStyle(decoration.Id, style);
        return room;
    }

    private static Outlook Deck(Catalogue from, DeckPlan plan, bool built, Vector2 camera, float size)
    {
        DeckLook deck = ShipLooks.Deck(from, plan.Floor);
        foreach (LockAreaPlan area in plan.LockAreas)
            deck.ShowLocked(area.ShadowID, !built);
        foreach ((int i, SlotPlan slot) in plan.Slots.Index())
        {
            // On an unbuilt deck a slot gets a room only if it lies in no locked area and its
            // index is a multiple of three. The index counts locked slots too. The rest become
            // sites, and ShowSite is told whether the slot is outside the locked areas.
            if (!built && (slot.ShadowID != 0 || i % 3 != 0))
            {
                deck.ShowSite(slot.Id, slot.ShadowID == 0);
                continue;
            }
            RoomLook room = Room(from, slot, built ? int.MaxValue : 1, built ? 1 : 0, slot.Depth);
            room.Place = slot.Place;
            deck.Add(room);
        }
        // The hold is drawn without the sea behind it.
        return new Outlook(camera, size, deck.AmbientLight) { Children = plan.IsHold ? [deck] : [Elements.OpenSea(from), deck] };
    }
}
