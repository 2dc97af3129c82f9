namespace Marivos;

/// <summary>Who is in front of whom, outside. The liner, the quay and the gangways are floors and lie below all of it.</summary>
public static class OutsideDepth
{
    /// <summary>Everything along the ship runs at this slope.</summary>
    public const float Slope = 0.625f;

    /// <summary>The line of the near rail, in which the gates slide.</summary>
    public const float Sill = 0.0085f;

    public const double Aboard = -1.01;
    public const double Rail = -2;

    public static double Ashore(Vector2 place) => -5 + place.Y * 0.1;

    public static double At(Vector2 place) => place.Y - place.X * Slope > Sill ? Aboard + place.Y * 0.01 : Ashore(place);
}

public static class Foresight
{
    /// <summary>Fetches what will be seen once this node is shown.</summary>
    public static void PreparePictures(this Node node)
    {
        (node as Image)?.Picture?.Prepare();
        foreach (Node child in node.Children.Where(child => child.Active))
            child.PreparePictures();
    }
}

/// <summary>Puffs that leave their sources one after another, grow and fade: smoke, spray, foam. It keeps nothing but the time.</summary>
public sealed class Plume : Drawn, IUpdate
{
    private double _time = 100;

    public required Picture? Puff { get; init; }
    public required Vector2[] Sources { get; init; }

    /// <summary>How far a puff gets in its life, and by how much it may stray from that.</summary>
    public required Vector2 Way { get; init; }
    public float Stray { get; init; }
    public required float Seconds { get; init; }
    public required int PuffsPerSource { get; init; }
    public required (float First, float Last) Sizes { get; init; }
    public float Speed { get; set; } = 1;

    protected override float Reach =>
        field > 0 ? field : field = Sources.Max(source => source.Length()) + Way.Length() + Stray + Sizes.Last;

    public void Update(float deltaTime) => _time += deltaTime * Speed;

    protected override void Draw(Frame frame)
    {
        if (Puff == null)
            return;
        for (int i = 0; i < Sources.Length * PuffsPerSource; i++)
        {
            int source = i / PuffsPerSource;
            double life = _time / Seconds + i / (double)PuffsPerSource + source * 0.618;
            float age = (float)(life % 1);
            double luck = i * 2.4 + Math.Floor(life) * 1.7;
            var stray = new Vector2((float)Math.Sin(luck * 5), (float)Math.Cos(luck * 3) * OutsideDepth.Slope);
            Vector2 at = Sources[source] + Way * age + stray * Stray * (0.25f + 0.75f * age);
            float size = float.Lerp(Sizes.First, Sizes.Last, MathF.Sqrt(age)) * (1 + 0.25f * stray.X);
            frame.Put(Puff, new Matrix3x2(size, 0, 0, size, at.X, at.Y) * InWorld, Light.Fade(MathF.Min(age * 7, 1) * (1 - age * age)));
        }
    }
}

/// <summary>A line of pennants or lamps, from here to its end, that swings in the wind.</summary>
public sealed class Bunting : Drawn
{
    private const float Apart = 0.24f;
    private const float Sag = 0.055f;

    /// <summary>One unit long.</summary>
    public required Picture? Rope { get; init; }
    public required Picture? Pennant { get; init; }
    public required Colour[] Colours { get; init; }
    public required Vector2 End { get; init; }

    protected override float Reach => End.Length() + 1;

    protected override void Draw(Frame frame)
    {
        if (Rope == null || Pennant == null)
            return;
        int count = (int)(End.Length() / Apart);
        float sag = End.Length() * Sag * (1 + 0.08f * (float)Math.Sin(frame.Seconds * 1.3));
        Vector2 from = default;
        for (int i = 1; i <= count; i++)
        {
            float share = i / (float)count;
            float flutter = (float)Math.Sin(frame.Seconds * 6 - i * 0.9);
            Vector2 to = End * share - new Vector2(0, sag * 4 * share * (1 - share));
            Vector2 step = to - from;
            Vector2 way = Vector2.Normalize(step);
            frame.Put(Rope, new Matrix3x2(step.X, step.Y, -way.Y, way.X, from.X, from.Y) * InWorld, Light);
            var hanging = new Matrix3x2(way.X, way.Y, -0.25f - flutter * 0.25f, 1, from.X + step.X / 2, from.Y + step.Y / 2);
            frame.Put(Pennant, hanging * InWorld, Colours[i % Colours.Length].Times(Light));
            from = to;
        }
    }
}

/// <summary>Pictures shown in turn, for ever.</summary>
public sealed class Flipbook : Image, IUpdate
{
    private IReadOnlyList<Picture?> _pages = [];
    private float _page;

    public required IReadOnlyDictionary<string, IReadOnlyList<Picture?>> Loops { get; init; }
    public float PagesPerSecond { get; init; } = 6;

    public void Play(string name) => _pages = Loops[name];

    public void Update(float deltaTime)
    {
        if (!Shown || _pages.Count == 0)
            return;
        _page = (_page + deltaTime * PagesPerSecond) % _pages.Count;
        Picture = _pages[(int)_page];
    }

    protected override void OnStart() => _pages = _pages.Count == 0 ? Loops.Values.First() : _pages;
}

/// <summary>Somebody of the scenery who walks a round again and again, and pauses at each corner.</summary>
public sealed class Stroller : Node, IUpdate
{
    private const float Speed = 0.42f;

    private int _next = 1;
    private float _pause = 0.01f;

    public required Puppet Puppet { get; init; }
    public required Vector2[] Round { get; init; }
    public string Pastime { get; init; } = "idle";
    public float PauseSeconds { get; init; } = 2.5f;

    protected override bool RestsWhileHidden => true;

    public void Update(float deltaTime)
    {
        Vector2 way = Round[_next] - Place;
        if (_pause > 0)
        {
            if ((_pause -= deltaTime) <= 0)
                Puppet.Play("walk", BearingOf(way));
        }
        else if (way.Length() > Speed * deltaTime)
            Place += Vector2.Normalize(way) * Speed * deltaTime;
        else
        {
            _next = (_next + 1) % Round.Length;
            _pause = PauseSeconds;
            Puppet.Play(Pastime, way.X < 0 ? Bearing.LeftDown : Bearing.RightDown);
        }
        Z = OutsideDepth.At(Place);
    }

    private static Bearing BearingOf(Vector2 way) =>
        way.Y > 0
            ? way.X < 0
                ? Bearing.LeftUp
                : Bearing.RightUp
            : way.X < 0
                ? Bearing.LeftDown
                : Bearing.RightDown;
}

/// <summary>The clouds that hide a building while it appears.</summary>
public sealed class SmokeBurst : Node
{
    private const float Seconds = 1.3f;

    public void Play(Action complete)
    {
        this.StopAnimations();
        Active = true;
        Animate().Append(Seconds, Billow, Ease.Linear).Then(complete);
    }

    private void Billow(float share)
    {
        Alpha = MathF.Min(1, (1 - share) * 2.5f);
        for (int i = 0; i < Children.Count; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            float far = MathF.Sqrt(i / (float)Children.Count) * (0.7f + Ease.OutCubic(share));
            Children[i].Place = new Vector2(cos * far, sin * far + share * 0.5f);
            Children[i].Scale = 1.5f * (1 - share * share * 0.7f);
        }
    }
}

/// <summary>Sways a tree about its foot. The gusts run along the quay.</summary>
public sealed class Breeze : Node, IUpdate
{
    private double _time;

    public required Node Tree { get; init; }

    public void Update(float deltaTime) => Tree.Rotation = (float)Math.Sin((_time += deltaTime) * 1.2 - Tree.X * 0.6) * 1.1f;
}
