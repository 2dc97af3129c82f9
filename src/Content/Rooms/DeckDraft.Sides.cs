/*
 * Builds the ship's side round the deck: rails, hull, foam and lifeboats above the water, or ribs
 * and keel in the hold. The outline in _edge is split into short stretches, which know their
 * outward direction and whether they face the viewer. RaiseSide and RaiseRibs turn them into
 * cutouts. What rises from the deck goes through Stand into _standing and gets its depth later
 * from the depth order; what hangs below goes through Hang or Hung, with a fixed depth, into _flat
 * or _foam. So both must run before the constructor builds _order.
 */
namespace Marivos.Content;

internal sealed partial class DeckDraft
{
    /// <summary>A straight stretch of the outline, which runs against the clock.</summary>
    private readonly record struct Stretch(Vector2 Middle, Vector2 Way, float Length)
    {
        /// <summary>
        /// A quarter turn clockwise from the way, which points outward because the outline runs
        /// counter-clockwise. The near side runs along (1, 0), so its Out is (0, -1) and its Yaw
        /// 90.
        /// </summary>
        public Vector2 Out => new(Way.Y, -Way.X);
        /// <summary>
        /// The small margin leaves out stretches seen almost edge-on.
        /// </summary>
        public bool FacesTheViewer => Out.X + Out.Y < -0.02f;
        public bool IsNearSide => Out.Y < -0.999f;

        /// <summary>At the stern the sun stands over the ship: a shadow there would lie on the water as if on a floor.</summary>
        public bool ShadesTheSea => Out.X > 0.1f;
        public float Yaw => float.RadiansToDegrees(MathF.Atan2(-Out.Y, -Out.X));
        public float Farness => Middle.X + Middle.Y;
        /// <summary>
        /// A straight stretch would have no thickness, so each side is at least 0.05.
        /// </summary>
        public CellBox Box => CellBox.Around(Middle, Vector2.Max(Vector2.Abs(Way) * Length, new Vector2(0.05f)));
    }

    /// <summary>
    /// The ends must lie apart, since the way is divided by their distance.
    /// </summary>
    private static IEnumerable<Stretch> Split(Vector2 from, Vector2 to, float about)
    {
        float length = Vector2.Distance(from, to);
        // Rounds to the nearest count, with a half going to the even number, and gives at least
        // one: 10 cells at about 4 make 2 stretches of 5.
        int count = Math.Max(1, (int)MathF.Round(length / about));
        return Enumerable
            .Range(0, count)
            .Select(i => new Stretch(Vector2.Lerp(from, to, (i + 0.5f) / count), (to - from) / length, length / count));
    }

    private IEnumerable<Stretch> Stretches(float about) =>
        _edge.SelectMany((corner, i) => Split(corner, _edge[(i + 1) % _edge.Length], about));

    /// <summary>Everything between the deck and the water.</summary>
    private void RaiseSide(DeckPlan promenade)
    {
        // The near side comes from NearRail, which leaves gaps for gangways, so its plain
        // stretches are filtered out lest the rail stand twice and close the gaps.
        foreach (Stretch stretch in NearRail().Concat(Stretches(2).Where(stretch => !stretch.IsNearSide)))
        {
            // Drawn in by 0.08 cells so that the rail stands on the deck and not on its very edge.
            Stretch rail = stretch with { Middle = stretch.Middle - stretch.Out * 0.08f };
            Stand(
                rail,
                _pictures.Clay($"rail {rail.Length:0.00}", rail.Yaw, model => ShipSide.Rail(model, rail.Length), ground: !rail.ShadesTheSea)
            );
        }
        float water = Water;
        int storeys = _plan.Floor - 1;
        foreach (Stretch hull in Stretches(2).Where(stretch => stretch.FacesTheViewer))
            Hang(
                hull,
                _pictures.Clay(
                    $"hull {storeys} {hull.Length:0.00}",
                    hull.Yaw,
                    model => ShipSide.Hull(model, hull.Length + 0.08f, -water, storeys),
                    false
                )
            );
        foreach ((int i, Stretch foam) in Stretches(1).Where(stretch => stretch.FacesTheViewer).Index())
        {
            // Gives 0, 3, 1, 4, 2 and starts again, so consecutive pieces of foam differ in kind.
            int kind = i * 3 % 5;
            // Rounding the yaw to tens, 87 to 90 for instance, lets stretches of a curve share the
            // same few angles.
            Cutout lace = _pictures.Clay($"foam {kind}", MathF.Round(foam.Yaw / 10) * 10, model => ShipSide.Foam(model, kind), false);
            _foam.Add(Hung(foam, FoamDepth, water, lace));
        }
        // From above one sees the promenade's lifeboats hang below.
        foreach (DecorPlan boat in promenade.Decor.Where(decor => storeys > 0 && decor.Name.StartsWith("lifeboat")))
        {
            Cutout cutout = _pictures.Clay($"lifeboat below", 90, Stock.Find(boat.Name, 0, 0, Tones.Of("", ""), 0)!, false);
            // One less than FoamDepth, so the boats are drawn over hull and foam. On floor 1
            // storeys is 0 and the filter lets none through.
            _flat.Add(cutout with { Place = At(boat.Box.Middle, -storeys * ShipSide.Storey), Z = FoamDepth - 1, Pass = Pass.Floor });
        }
    }

    /// <summary>The long straight rail, with gaps for the gangways.</summary>
    private IEnumerable<Stretch> NearRail()
    {
        // An endless target length makes Split return whole edges. At least one must be a near
        // side, or Min throws.
        CellBox[] side = [.. Stretches(float.MaxValue).Where(stretch => stretch.IsNearSide).Select(stretch => stretch.Box)];
        IEnumerable<float> gates = _plan
            .Decor.Where(decor => decor.Name.StartsWith("gangway"))
            .SelectMany(gate => new[] { gate.Box.Low.X, gate.Box.High.X });
        // Pairs of ends make the runs of rail between gates. A side from 0 to 40 with a gangway
        // from 10 to 13 gives 0 to 10 and 13 to 40. This needs gangways listed by rising X,
        // without overlap.
        float[] ends = [side.Min(box => box.Low.X), .. gates, side.Max(box => box.High.X)];
        return ends.Chunk(2).SelectMany(run => Split(new Vector2(run[0], side[0].Middle.Y), new Vector2(run[1], side[0].Middle.Y), 4));
    }

    /// <summary>
    /// The hold is seen from inside: high ribs behind, cut low in front, the keel below them, which no lamp reaches and no light dims.
    /// </summary>
    private void RaiseRibs()
    {
        foreach (Stretch ribs in Stretches(4))
        {
            float height = (ribs.FacesTheViewer ? 0.3f : 1.41f) / Projection.CellHeight;
            // Ribs at the back are turned half round, since one sees their inner face.
            float yaw = ribs.FacesTheViewer ? ribs.Yaw : ribs.Yaw + 180;
            Stand(
                ribs,
                _pictures.Clay(
                    $"ribs {ribs.Length:0.00} {height:0.0}",
                    yaw,
                    model => ShipSide.Ribs(model, ribs.Length + 0.02f, height),
                    ground: !ribs.ShadesTheSea
                )
            );
            if (ribs.FacesTheViewer)
                Hang(
                    ribs,
                    _pictures.Clay($"keel {ribs.Length:0.00}", yaw, model => ShipSide.Keel(model, ribs.Length + 0.06f), false) with
                    {
                        Pass = Pass.Marks,
                    }
                );
        }
    }

    /// <summary>
    /// Area 0 means that the piece belongs to no lock area and is in view from the start. Z stays
    /// unset here; the constructor fills it in.
    /// </summary>
    private void Stand(Stretch stretch, Cutout cutout) =>
        _standing.Add((cutout with { Place = At(stretch.Middle) }, new DepthOrder.Thing(stretch.Box, stretch.FacesTheViewer ? 1 : -1), 0));

    private void Hang(Stretch stretch, Cutout cutout) => _flat.Add(Hung(stretch, HullDepth, 0, cutout));

    /// <summary>
    /// Farther stretches get a slightly greater Z and so lie behind nearer ones: a farness of 30
    /// adds 0.03, far too little to reach the next depth band. The Marks pass is kept for the keel;
    /// the rest become Floor.
    /// </summary>
    private Cutout Hung(Stretch stretch, double depth, float height, Cutout cutout) =>
        cutout with
        {
            Place = At(stretch.Middle, height),
            Z = depth + stretch.Farness * 0.001,
            Pass = cutout.Pass == Pass.Marks ? Pass.Marks : Pass.Floor,
        };
}
