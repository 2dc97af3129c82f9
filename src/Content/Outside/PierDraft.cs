/*
 * Builds the pier seen from a ship's deck: pieces of paving repeated along the hull, each with its
 * bollards, lamp, trees and bench, then gangways, ropes and bystanders. Make assembles it, and its
 * local functions each turn cells into one kind of thing, with At giving the place at the pier's
 * height and DepthAt the order of what stands. Gangways and ropes hang under a node of their own,
 * which the Pier holds both as Moorings and as a child.
 */
namespace Marivos.Content;

/// <summary>The pier beside a deck, in the paving and with the trees of its port. Places are cells along, and inland from its edge.</summary>
/// <param name="water">The height of the sea seen from that deck, in units.</param>
internal sealed class PierDraft(DeckPlan deck, float water)
{
    /// <summary>Of a gangway, in cells.</summary>
    public const float GangwayRun = 3;
    /// <summary>
    /// The climb from pier to deck, counted in cell heights rather than units.
    /// </summary>
    public const float GangwayRise = (Freeboard - Paving.PierHeight) / Projection.CellHeight;

    /// <summary>The first deck above the water, in units.</summary>
    private const float Freeboard = 0.6f;

    /// <summary>Where the hull's side and the pier's edge lie across the deck.</summary>
    private const float Side = -0.5f;
    private const float Edge = -2.6f;

    private const int FirstPiece = -4;
    private const int Pieces = 17;

    /// <summary>
    /// The smaller depth lies in front, so moorings at 28 are drawn over ground at 55.
    /// </summary>
    private const double GroundDepth = 55;
    private const double MooringDepth = 28;

    private static readonly float[] Gates = [60, 68];
    /// <summary>
    /// A rope ends 3 cells before its cleat, which meets a bollard only if that is 1 or 7 past the
    /// start of a piece; keep these in step with Paving.PierPiece.
    /// </summary>
    private static readonly float[] Cleats = [28, 40, 52, 76, 88, 100];

    private static readonly (string Who, string Pastime, Bearing Bearing, float Along, float Inland)[] Bystanders =
    [
        ("Deckhand_1", "idle", Bearing.LeftDown, 61.6f, 1.8f),
        ("", "wave", Bearing.LeftUp, 55, 2.4f),
        ("", "photo", Bearing.LeftUp, 44.5f, 2.8f),
        ("", "cheer", Bearing.LeftUp, 43.2f, 2.4f),
        ("", "talk", Bearing.RightDown, 64.5f, 5),
        ("", "talk", Bearing.LeftUp, 64.6f, 6.2f),
        ("", "wave", Bearing.LeftUp, 31, 2.6f),
        ("", "photo", Bearing.LeftUp, 81, 2.6f),
    ];

    public Pier Make(Catalogue from, PortType port)
    {
        Node moorings = new() { Children = [.. Gates.Select(Gangway), .. Cleats.Select(Rope)] };
        IEnumerable<float> pieces = Enumerable.Range(FirstPiece, Pieces).Select(piece => piece * Paving.PierPiece);
        return new Pier { Moorings = moorings, Children = [moorings, .. pieces.SelectMany(Piece), .. Bystanders.Select(Bystander)] };

        Node[] Piece(float along) =>
            [
                Lying($"port/{port} pier", At(along, 0), GroundDepth),
                Standing("quay/bollard", along + 1, 0.4f),
                Standing("quay/bollard", along + 7, 0.4f),
                Standing($"port/{port} lamp", along + 3, 3.75f),
                Standing($"port/{port} tree", along + 10, 6.5f),
                Standing($"port/{port} tree", along + 4, 11),
                Standing("quay/bench", along + 7, 9.8f),
            ];

        // The inland place is 3 - 2.6 + 0.5 = 0.9, so the ramp is set at -3.5 across the deck, one
        // GangwayRun out from Side.
        Image Gangway(float along) => Lying("gangway/ramp", At(along, GangwayRun + Edge - Side), MooringDepth);

        Image Rope(float along)
        {
            Vector2 cleat = deck.ToUnits(new Vector2(along, Side)) + new Vector2(0, water + Freeboard - 0.1f);
            Vector2 way = At(along - 3, 0.4f) + new Vector2(0, 0.12f) - cleat;
            Image rope = Lying("outside/rope", cleat, MooringDepth);
            // Stretches and turns the picture along the line from cleat to pier. This must follow
            // Lying, which sets one scale for both axes.
            rope.ScaleX = way.Length();
            rope.ScaleY = 2.2f;
            rope.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
            rope.Tint = Colour.Of(0xF0D2A0);
            return rope;
        }

        Puppet Bystander((string Who, string Pastime, Bearing Bearing, float Along, float Inland) one, int number)
        {
            // Extra sets scale and depth for the quay, so both are replaced below. The row's index
            // picks the look of the unnamed: row 7 becomes Visitor_490002 with Number 1.
            Puppet puppet = from.Extra(one.Who, number, one.Pastime, one.Bearing, At(one.Along, one.Inland));
            puppet.Scale = 1;
            puppet.Z = DepthAt(puppet.Place);
            return puppet;
        }

        Image Lying(string picture, Vector2 place, double depth) => from.Lying(picture, place, depth).With(image => image.Scale = 1);

        Image Standing(string picture, float along, float inland) =>
            new()
            {
                Picture = from.Pictures[picture],
                Place = At(along, inland),
                Z = DepthAt(At(along, inland)),
            };
    }

    /// <summary>
    /// A place higher on the screen gets a greater depth and so falls behind a lower one.
    /// </summary>
    private static double DepthAt(Vector2 place) => Layers.Sky + place.Y * 0.01;

    private Vector2 At(float along, float inland) =>
        deck.ToUnits(new Vector2(along, Edge - inland)) + new Vector2(0, water + Paving.PierHeight);
}
