namespace Marivos.Content;

/// <summary>What passes a deck: boats, dolphins and gulls, or the pier that it lies at; for the hold deep water, fish and the lamps that light it.</summary>
internal sealed class Surroundings
{
    /// <summary>Beyond what any camera sees of the ship's ends, in cells along.</summary>
    private const float Ahead = -45;
    private const float Astern = 155;

    private const double WaterDepth = 70;
    private const double WashDepth = 65;
    private const double AfloatDepth = 60;
    private const double SkyDepth = -36;

    private readonly DeckPlan _plan;
    private readonly PictureList _pictures;
    private readonly PierDraft _pier;

    /// <summary>What is always there. The next two are only at sea.</summary>
    private readonly List<Func<Catalogue, Node>> _things = [];
    private readonly List<Func<Catalogue, Node>> _wash = [];
    private readonly List<Func<Catalogue, Node>> _passing = [];

    /// <param name="water">The height of the sea, in units.</param>
    /// <param name="waterline">Cells along the side of the hull that is seen.</param>
    /// <param name="foam">What clings to the hull.</param>
    public Surroundings(
        DeckPlan plan,
        ShipPlan ship,
        float water,
        IEnumerable<Vector2> waterline,
        IEnumerable<Cutout> foam,
        PictureList pictures
    )
    {
        _plan = plan;
        _pictures = pictures;
        _pier = new PierDraft(plan, water);
        _wash.Add(from => Cutout.Group(from, foam));
        if (!plan.IsHold)
        {
            AtSea(water, waterline);
            return;
        }
        BelowTheSea();
        LightTheHold(ship);
    }

    public Waterside Make(Catalogue from)
    {
        Node wash = Group(_wash);
        Node passing = Group(_passing);
        return new Waterside
        {
            Wash = wash,
            Passing = passing,
            MakePier = port => _pier.Make(from, port),
            Children = [Group(_things), wash, passing],
        };

        Node Group(List<Func<Catalogue, Node>> things) => new() { Children = [.. things.Select(thing => thing(from))] };
    }

    private void AtSea(float water, IEnumerable<Vector2> edge)
    {
        (string Hull, string Sail)[] boats = [("#f0705f", "#fff6e6"), ("#3f8fc4", "#ffe9b0"), ("#4fae86", "#fff6e6")];
        for (int i = 0; i < 24; i++)
        {
            (string hull, string sail) = boats[i % 3];
            Cutout boat = Sized($"boat {hull}", 62, 1.25f, model => SeaLife.SailBoat(model, hull, sail), true);
            Send(i / 24f, i % 2 == 0 ? -9 - i % 3 * 1.5f : 39 + i % 3 * 3, water, 600, Drift.Floats, AfloatDepth, boat);
        }
        for (int i = 0; i < 3; i++)
            Send(0.13f + i / 3f, -6, water, 600, Drift.Floats, AfloatDepth, Sized($"buoy", 0, 1, SeaLife.Buoy, true));
        for (int i = 0; i < 16; i++)
        {
            float phase = i / 2 / 8f + i % 2 * 0.011f;
            float across = -5 - i % 2 * 1.8f;
            Send(phase, across, water, 170, Drift.Leaps, AfloatDepth + 1, Sized($"dolphin", 90, 1.1f, SeaLife.Dolphin));
            Send(phase, across, water, 170, Drift.Splashes, AfloatDepth + 0.5, Sized($"splash", 0, 1.2f, SeaLife.Splash));
        }
        Wash(water, edge);
        Cutout[] wings =
        [
            .. new[] { 1, 0.6f, 0.2f, 0.6f }.Select(flap => Sized($"gull {flap}", 100, 1.3f, model => SeaLife.Gull(model, flap))),
        ];
        for (int i = 0; i < 12; i++)
            Send(i / 2 / 6f + i % 2 * 0.009f, (i % 4 < 2 ? -9 : 31) - i % 2 * 1.5f, 1.6f, 110 + i / 2 * 9, Drift.Flies, SkyDepth, wings);
    }

    /// <summary>Lace that leaves the hull and falls astern. In stretches, so that only those in view are drawn.</summary>
    private void Wash(float water, IEnumerable<Vector2> edge)
    {
        foreach (Vector2[] stretch in edge.Select(cell => _plan.ToUnits(cell) + new Vector2(0, water)).Chunk(8))
            _wash.Add(from =>
                from.Foam(stretch.Select(place => place - stretch[0]), new Vector2(2.1f, 0.75f), 5, 3, 1.5f, 0.7f)
                    .With(foam =>
                    {
                        foam.Place = stretch[0];
                        foam.Z = WashDepth;
                    })
            );
    }

    private void BelowTheSea()
    {
        Cutout deep = _pictures.Add($"ship/deep water", new Painting(-Vector2.One, Vector2.One, 256, DeepWater));
        _things.Add(from => new Image
        {
            Picture = from.Pictures[deep.Picture],
            KeepsSize = true,
            Width = 180,
            Height = 120,
            Place = _plan.FirstCamera,
            Z = WaterDepth,
            Pass = Pass.Floor,
        });
        string[] scales = ["#ff9f45", "#ffcf4a", "#ff8fb0", "#7fd0e8"];
        for (int i = 0; i < 110; i++)
        {
            string hex = scales[i % 4];
            Cutout swimmer =
                i % 11 == 5
                    ? Sized($"turtle", 80, 1.9f, SeaLife.Turtle)
                    : Sized($"fish {hex}", 70, 1.7f, model => SeaLife.Fish(model, hex));
            float off = 8 * Floors.Hash(i, 1);
            float across = i % 3 == 0 ? 35 + off : -2 - off;
            float seconds = 220 + 140 * Floors.Hash(i, 2);
            Send(i * 0.618f % 1, across, 0, seconds, Drift.Floats, AfloatDepth, swimmer);
            if (i % 2 == 0)
                Send(i * 0.618f % 1, across, 0.35f, seconds, Drift.Floats, AfloatDepth, Sized($"bubbles", 45, 1.7f, SeaLife.Bubbles));
        }
    }

    /// <summary>Lamps along the far side and the aisle, and bright pools where the engineers work.</summary>
    private void LightTheHold(ShipPlan ship)
    {
        foreach (SlotPlan slot in _plan.Slots)
        {
            Lamp(slot.Corner + slot.Size * new Vector2(0.5f, 0.8f), 0.5f, 4.4f, 0.55f);
            foreach (FurniturePlan lamp in ship.Room(slot.Template).Furniture.Where(piece => piece.Name == "work lamp"))
                Lamp(slot.Corner + lamp.Cell, 0.55f, 2.2f, 0.45f);
        }
        foreach (DecorPlan decor in _plan.Decor)
        foreach (DecorPartPlan lamp in decor.Parts.Where(part => part.Name == "work lamp"))
            Lamp(decor.Cell + lamp.Cell + lamp.Size / 2, 0.55f, 2.4f, 0.5f);
        for (float along = 31; along < 100; along += 4)
            Lamp(new Vector2(along, 27), 1, 3.2f, 0.6f);
        for (float along = 28; along < 100; along += 6.5f)
        {
            Lamp(new Vector2(along, 8), 0.2f, 4.2f, 0.42f);
            Lamp(new Vector2(along + 3, 15.5f), 0.2f, 2.6f, 0.3f);
            Lamp(new Vector2(along, 21), 0.2f, 4, 0.42f);
        }
    }

    /// <summary>Slanting light in deep water. It is paler than it will look: the hold's light darkens it.</summary>
    private static Colour DeepWater(float x, float y)
    {
        float slant = (x + y * 0.37f) * 60;
        float ray = Paint.Noise(new Vector3(slant, 1, 3)) * 0.7f + Paint.Noise(new Vector3(slant * 2.1f, 4, 3)) * 0.3f;
        Vector3 water = Vector3.Lerp(new Vector3(0.05f, 0.36f, 0.52f), new Vector3(0.14f, 0.74f, 0.78f), Floors.Step(-0.45f, 0.35f, y));
        return Colour.Of(water * (0.88f + 0.5f * MathF.Max(0, ray - 0.42f)));
    }

    private void Lamp(Vector2 cell, float height, float radius, float power) =>
        _things.Add(from => Elements.Lamp(from, _plan.ToUnits(cell) + new Vector2(0, height), radius, power));

    private Cutout Sized(FormattableString name, float yaw, float size, Action<Model> build, bool ground = false) =>
        _pictures.Clay(name, yaw, Dressing.Put(build, 0, 0, 0, size), ground);

    /// <summary>Lets something pass from bow to stern, so many cells across, again and again.</summary>
    private void Send(float phase, float across, float height, float seconds, Drift drift, double depth, params Cutout[] frames)
    {
        Vector2 At(float along) => _plan.ToUnits(new Vector2(along, across)) + new Vector2(0, height);
        List<Func<Catalogue, Node>> group = _plan.IsHold || drift == Drift.Flies ? _things : _passing;
        group.Add(from => new Drifter
        {
            From = At(Ahead),
            To = At(Astern),
            Seconds = seconds,
            Phase = phase,
            Drift = drift,
            Frames = [.. frames.Select(frame => from.Pictures[frame.Picture])],
            Z = depth + across * 0.01,
            Pass =
                _plan.IsHold ? Pass.Marks
                : drift == Drift.Flies ? Pass.Things // by depth over all on deck, yet under the cover of the building mode
                : Pass.Floor,
        });
    }
}
