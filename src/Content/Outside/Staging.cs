namespace Marivos.Content;

/// <summary>Places of the outside view.</summary>
internal static class QuayPlan
{
    /// <summary>The cell of the quay that lies on the port's zero point.</summary>
    public static readonly Vector2 Origin = new(0, 3.2f);

    /// <summary>The middle of the liner at its waterline.</summary>
    public static readonly Vector2 Keel = new(-1.525f, 0.168f);

    /// <summary>The plots, by level from the first.</summary>
    public static readonly Vector2[] Plots =
    [
        Quay(-10.4f, 9.2f),
        Quay(10.4f, 19.6f),
        Quay(-0.2f, 19.8f),
        Quay(-7.4f, 19.4f),
        Quay(-18.6f, 9.4f),
    ];

    /// <summary>Clear of the main screen's column of buttons.</summary>
    public static readonly Vector2 Monument = Quay(14.2f, 9.5f);
    public static readonly Vector2 Square = Quay(Paving.Square.X, Paving.Square.Y);

    /// <summary>So many cells along the quay, and inland from its edge.</summary>
    public static Vector2 Quay(float along, float inland) => Cells.ToUnits(new Vector2(along, -inland) - Origin) * OutsideArt.QuayScale;

    /// <summary>A point of the liner's model.</summary>
    public static Vector2 Ship(float x, float y, float z) =>
        Keel + (Cells.ToUnits(new Vector2(-z, -x)) + new Vector2(0, y * Projection.CellHeight)) * OutsideArt.ShipScale;

    /// <summary>A cell of the first deck, or so far above it in the model's measure.</summary>
    public static Vector2 Deck(float along, float across, float height = 0) =>
        Ship(Liner.X(across), Liner.DeckHeight + height, Liner.Z(along));
}

/// <summary>The order of the floors of the outside view, from the water up.</summary>
internal static class Layers
{
    public const double Shade = 31;
    public const double Foam = 30;
    public const double Afloat = 25;
    public const double Hull = 20;
    public const double Houses = 19;
    public const double Quay = 10;
    public const double Gangway = 9;

    /// <summary>Before all that stands, yet under the cover of the building mode.</summary>
    public const double Sky = -30;
}

/// <summary>Short words for setting the outside view.</summary>
internal static class Staging
{
    extension(Catalogue from)
    {
        public Image Standing(string picture, Vector2 place) =>
            new()
            {
                Picture = from.Pictures[picture],
                Place = place,
                Scale = OutsideArt.QuayScale,
                Z = OutsideDepth.Ashore(place),
            };

        public Image Lying(string picture, Vector2 place, double depth) =>
            new()
            {
                Picture = from.Pictures[picture],
                Place = place,
                Scale = OutsideArt.QuayScale,
                Z = depth,
                Pass = Pass.Floor,
            };

        public Puppet Extra(string who, int number, string pastime, Bearing bearing, Vector2 place = default)
        {
            var puppet = from.Make<Puppet>(who == "" ? $"Visitor_{490001 + number % 6}" : who);
            puppet.Number = number / 6;
            puppet.Scale = ShipAndWharfManager.ScaleAshore;
            puppet.Place = place;
            puppet.Speed = 0.9f + number % 5 * 0.05f;
            puppet.Z = place == default ? 0 : OutsideDepth.At(place);
            puppet.Play(pastime, bearing);
            return puppet;
        }

        public Stroller Strolling(string who, int number, string pastime, params Vector2[] round)
        {
            Puppet puppet = from.Extra(who, number, pastime, Bearing.RightDown);
            return new Stroller
            {
                Puppet = puppet,
                Round = round,
                Place = round[0],
                Pastime = pastime,
                Children = [puppet],
            };
        }

        /// <summary>Something that passes on a line, again and again; it stays if the line has no length.</summary>
        public Drifter Passing(string picture, Drift drift, Vector2 start, Vector2 end, float seconds, float phase) =>
            new()
            {
                Frames = [from.Pictures[picture]],
                Picture = from.Pictures[picture],
                Drift = drift,
                From = start,
                To = end,
                Place = start,
                Seconds = seconds,
                Phase = phase,
                Scale = OutsideArt.QuayScale,
                Z = Layers.Afloat,
                Pass = Pass.Floor,
            };

        public Drifter Gull(Vector2 start, Vector2 end, float seconds, float phase) =>
            new()
            {
                Frames = from.Wings(),
                Drift = Drift.Flies,
                From = start,
                To = end,
                Seconds = seconds,
                Phase = phase,
                Place = start,
                ScaleX = OutsideArt.QuayScale * MathF.Sign(end.X - start.X),
                ScaleY = OutsideArt.QuayScale,
                Z = Layers.Sky,
            };

        public Picture?[] Wings() => [.. OutsideArt.Flaps.Select(flap => from.Pictures[OutsideArt.Gull(flap)])];

        public Plume Foam(IEnumerable<Vector2> sources, Vector2 way, float seconds, int count, float size, float alpha = 1) =>
            new()
            {
                Puff = from.Pictures["outside/foam"],
                Sources = [.. sources],
                Way = way,
                Stray = size * 0.22f,
                Seconds = seconds,
                PuffsPerSource = count,
                Sizes = (size * 0.5f, size),
                Z = Layers.Foam,
                Pass = Pass.Floor,
                Alpha = alpha,
            };
    }

    public static Node Points(IEnumerable<(Vector2 Place, PersonDir Dir)> points) =>
        new()
        {
            Children =
            [
                .. points.Select(point => new StrollPoint
                {
                    Place = point.Place,
                    PersonDir = point.Dir,
                    Offset = 0,
                }),
            ],
        };

    public static Node Points(IEnumerable<PointPlan> points) => Points(points.Select(point => (point.Pos, (PersonDir)point.Dir)));
}
