/*
 * Builds the pool party: a raft as stage, five floats around it, a button and falling confetti.
 * PartyPictures() offers the pictures under names that Party() looks up again, one float picture
 * for each entry of Floats. Party() finds the middle of the pool from the deck's marker and places
 * everything relative to it. The view it returns is hidden until something activates it.
 */
namespace Marivos.Content;

/// <summary>The party in the pool of the foredeck.</summary>
public static class PartyTemplate
{
    /// <summary>In cells from the raft. Who cheers looks along the ship, so all float on the side of the bow.</summary>
    private static readonly Vector2[] Floats = [new(-1.2f, -2.5f), new(-2.1f, -1.4f), new(-2.3f, 0), new(-2.1f, 1.4f), new(-1.2f, 2.5f)];

    /// <summary>
    /// Each float takes the bright colour of its own index, so the palette needs at least as many
    /// colours as there are floats. The confetti is a slanted white oblong, which takes its colour
    /// from the plume's tint.
    /// </summary>
    [Template]
    public static IEnumerable<(string, Recipe)> PartyPictures() =>
        [
            ("party/raft", new ClayRecipe(PoolParty.Raft) { Ground = false }),
            .. Floats.Select(
                (_, i) => ($"party/float {i}", new ClayRecipe(model => PoolParty.Float(model, Palette.Bright[i])) { Ground = false })
            ),
            (
                "party/confetti",
                new Painting(
                    new(-0.06f),
                    new(0.06f),
                    128,
                    (x, y) => MathF.Abs(x + y * 0.6f) < 0.028f && MathF.Abs(y - x * 0.6f) < 0.045f ? Colour.White : Colour.Clear
                )
            ),
        ];

    public static SwimmingPartyView Party(Catalogue from, RoomLook deck)
    {
        // Throws if the deck's plan has no marker for the party.
        Vector2 middle = deck.Plan.Markers.First(marker => marker.Kind == MarkerKind.PartyView).At!.Value;
        (Image raft, Node stage) = Afloat("party/raft", default, PoolParty.RaftTop);
        (Image Float, Node Top)[] crowd = [.. Floats.Select((cell, i) => Afloat($"party/float {i}", cell, PoolParty.FloatTop))];
        raft.CatchesTaps = true;
        Marker button = new Kit(from).JobMarker(0, 0, "music").Bobs(8);
        button.Done.Active = true;
        var sums = new Node { Place = new Vector2(1.3f, 0.9f) };
        // The singer and the coins share the raft's top as their point, and each float's top is a
        // viewer's place.
        return new SwimmingPartyView
        {
            Active = false,
            Place = deck.Plan.ToUnits(middle),
            Raft = raft,
            btn = button,
            singerPoint = stage,
            coinAnimPoint = stage,
            viewerPoints = [.. crowd.Select(one => one.Top)],
            addResViewCon = sums,
            Children =
            [
                raft,
                .. crowd.Select(one => one.Float),
                sums,
                MarkerTemplates.Hang(button, "partyBtn", 1.5f),
                .. Palette.Bright.Select(Confetti),
            ],
        };

        (Image, Node) Afloat(string picture, Vector2 offset, float height)
        {
            // The whole pool has one depth; within it, what is lower in the picture is nearer.
            const double hair = 1e-6;
            Vector2 place = Cells.ToUnits(offset);
            // Half a hair nearer than its float, so that whoever stands there is drawn before it,
            // yet still behind a float that lies more than an eighth of a unit lower.
            var top = new Node { Y = height * Projection.CellHeight, Z = -hair / 2 };
            // A smaller depth is nearer. One unit lower in the picture takes off 4e-6, and the 2
            // makes the term negative for places below that height.
            double depth = deck.DepthAt(middle + offset) + (place.Y - 2) * 4 * hair;
            return (
                new Image
                {
                    Picture = from.Pictures[picture],
                    Place = place,
                    Z = depth,
                    Children = [top],
                },
                top
            );
        }

        // Three sources per colour, scattered by remainders between -1.5 and 1.5: the first colour
        // has them at -1.5, 0.6 and -0.6. The time differs from colour to colour, so that they do
        // not fall in step.
        Plume Confetti(string hex, int i) =>
            new()
            {
                Puff = from.Pictures["party/confetti"],
                Tint = Colour.Of(Convert.ToInt32(hex[1..], 16)),
                Pass = Pass.Marks,
                Sources =
                [
                    .. Enumerable.Range(0, 3).Select(k => new Vector2((k * 7 + i * 3) % 11 * 0.3f - 1.5f, 1.5f + (k + i) % 3 * 0.15f)),
                ],
                Way = new(0, -1.7f),
                Stray = 0.6f,
                Seconds = 2.2f + i * 0.19f,
                PuffsPerSource = 3,
                Sizes = (1, 1.1f),
            };
    }
}
