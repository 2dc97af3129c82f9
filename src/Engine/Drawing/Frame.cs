using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>All that is drawn, the last in front. Filled anew each frame and never shrunk, so nothing is allocated.</summary>
public sealed partial class Frame
{
    /// <summary>Sprites that go to the screen in one call.</summary>
    /// <param name="Raised">Shadows that fall on raised floors, or among the things such a floor itself.</param>
    public readonly record struct Run(int Start, int Count, View View, Pass Pass, bool Raised, Clip Clip, bool HasEffects);

    /// <summary>How far the frame was filled at some moment.</summary>
    internal readonly record struct Mark(int Sprites, int Runs, int RunStart, bool RunHasEffects);

    private const float NoBand = 2;

    private readonly List<Run> _runs = [];
    private readonly Stack<Clip> _clips = [];
    private Sprite[] _sprites = new Sprite[8192];
    private int _count;
    private int _runStart;
    private View _view;
    private Pass _pass;
    private bool _raised;
    private bool _hasEffects;
    private bool _runHasEffects;

    public Colour Background { get; set; } = Colour.Of(0x2C9EC4);
    public AmbientLight AmbientLight { get; set; } = AmbientLight.Noon;

    /// <summary>The clock, for what moves only to the eye.</summary>
    public double Seconds { get; private set; }

    public Clip Clip { get; private set; } = Clip.None;

    /// <summary>For all that is put from now on.</summary>
    public Effects Effects
    {
        get;
        set
        {
            field = value;
            _hasEffects = value.Grey > 0 || value.WashFactor > 0 || value.Band != null;
        }
    }

    /// <summary>What the run that is being filled shows.</summary>
    public View View => _view;

    /// <summary>The screen's pixels for each unit of what is put from now on: no picture has to be fetched finer.</summary>
    public float Density { get; set; } = Picture.Finest;

    public ReadOnlySpan<Sprite> Sprites => _sprites.AsSpan(0, _count);
    public ReadOnlySpan<Run> Runs => CollectionsMarshal.AsSpan(_runs);

    public void Clear(double seconds = 0)
    {
        _count = _runStart = 0;
        _runs.Clear();
        _clips.Clear();
        Seconds = seconds;
        Clip = Clip.None;
        Effects = default;
        _runHasEffects = false;
    }

    public void Begin(View view, Pass pass = Pass.Marks, bool raised = false)
    {
        if (pass == _pass && raised == _raised && view == _view)
            return;
        End();
        _view = view;
        _pass = pass;
        _raised = raised;
    }

    public void End()
    {
        if (_count > _runStart)
            _runs.Add(new Run(_runStart, _count - _runStart, _view, _pass, _raised, Clip, _runHasEffects));
        _runStart = _count;
        _runHasEffects = false;
    }

    /// <summary>On the canvas: until <see cref="PopClip"/> only what lies in this rectangle, and in those around it, is seen.</summary>
    public void PushClip(in Matrix3x2 place, Vector2 corner, Vector2 size)
    {
        End();
        _clips.Push(Clip);
        Vector2 from = Vector2.Transform(corner, place);
        Vector2 to = Vector2.Transform(corner + size, place);
        Vector2 least = Vector2.Max(Clip.Least, Vector2.Min(from, to));
        Clip = new Clip(least, Vector2.Max(least, Vector2.Min(Clip.Most, Vector2.Max(from, to))));
    }

    /// <summary>Until <see cref="PopClip"/> nothing is cut off.</summary>
    public void PushNoClip()
    {
        End();
        _clips.Push(Clip);
        Clip = Clip.None;
    }

    public void PopClip()
    {
        End();
        Clip = _clips.Pop();
    }

    internal Mark Here() => new(_count, _runs.Count, _runStart, _runHasEffects);

    /// <summary>Takes back all that was put since, within one view and pass.</summary>
    internal void TakeBack(Mark mark)
    {
        _count = mark.Sprites;
        CollectionsMarshal.SetCount(_runs, mark.Runs);
        _runStart = mark.RunStart;
        _runHasEffects = mark.RunHasEffects;
    }

    private void Add(Region region, in Matrix3x2 place, Vector2 corner, Vector2 size, Vector2 upperLeft, Vector2 lowerRight, Colour tint)
    {
        if (tint == Colour.Clear)
            return;
        Vector2 foot = Vector2.Transform(corner, place);
        Vector2 across = new Vector2(place.M11, place.M12) * size.X;
        Vector2 up = new Vector2(place.M21, place.M22) * size.Y;
        Vector2 from = region.Corner + upperLeft;
        Vector2 to = region.Corner + lowerRight;
        ref Sprite sprite = ref Next();
        Write(out sprite.TopLeft, foot + up, from, tint);
        Write(out sprite.TopRight, foot + up + across, new Vector2(to.X, from.Y), tint);
        Write(out sprite.BottomLeft, foot, new Vector2(from.X, to.Y), tint);
        Write(out sprite.BottomRight, foot + across, to, tint);
    }

    private ref Sprite Next()
    {
        if (_count == _sprites.Length)
            Array.Resize(ref _sprites, _count * 2);
        _runHasEffects |= _hasEffects;
        return ref _sprites[_count++];
    }

    private void Write(out Corner corner, Vector2 place, Vector2 texel, Colour tint)
    {
        corner = new Corner
        {
            Place = place,
            Texel = texel,
            Tint = tint,
            Band = NoBand,
        };
        if (!_hasEffects)
            return;
        Effects effects = Effects;
        corner.Wash = effects.Wash.Bits & 0xFFFFFF | (uint)(Math.Clamp(effects.WashFactor, 0, 1) * 255) << 24;
        corner.Grey = Math.Clamp(effects.Grey, 0, 1);
        if (effects.Band is { } band)
            corner.Band = Vector3.Dot(band, new Vector3(place, 1));
    }
}
