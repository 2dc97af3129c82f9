namespace Marivos.Engine;

/// <summary>A box that shows something.</summary>
public abstract class Drawn : Box
{
    /// <summary>Its own only: what hangs on it keeps its colours.</summary>
    public Colour Tint
    {
        get;
        set => Set(ref field, value);
    } = Colour.White;

    /// <summary>When it is drawn, if it stands in the world.</summary>
    public Pass Pass
    {
        get;
        set => Set(ref field, value);
    } = Pass.Things;

    /// <summary>From 0, its own colours, to 1, none.</summary>
    public float Grey { get; set; }

    /// <summary>Its colours go towards this one by <see cref="WashFactor"/>; its outline stays.</summary>
    public Colour Wash { get; set; } = Colour.White;
    public float WashFactor { get; set; }

    /// <summary>A band of light sweeps over it every few seconds.</summary>
    public bool Shines { get; set; }

    /// <summary>How far the band has come, from 0 to 1, where something else leads it.</summary>
    public float? ShineAt { get; set; }

    /// <summary>On a mirrored canvas it is mirrored too, as arrows and bodies are. All else turns back about its own middle.</summary>
    public bool TurnsWithLayout { get; set; }

    internal int Slot { get; set; } = -1;

    protected Colour Light { get; private set; }

    /// <summary>How far from its place it may draw, in its own units.</summary>
    protected virtual float Reach => new Vector2(Width, Height).Length();

    /// <summary>Where in the world it may draw.</summary>
    private protected virtual Area Covered => new(InWorld.Translation, new Vector2(Reach * Frame.Scaling(InWorld)));

    /// <summary>The rectangle that a shine crosses, from its lower left corner.</summary>
    protected virtual (Vector2 Corner, Vector2 Size) Spread => (-Pivot * new Vector2(Width, Height), new Vector2(Width, Height));

    protected internal abstract void Draw(Frame frame);

    /// <summary>Puts what it throws on the floor, if it stands among the things. Only the cover of what is put counts.</summary>
    protected internal virtual void DrawShadow(Frame frame) { }

    /// <summary>It stands in the scene: claims the pictures that it would draw, for so many pixels a unit of the world.</summary>
    internal virtual void Foresee(Urgency urgency, float density) { }

    /// <summary>Draws it with its effects. A fault costs only its own picture.</summary>
    internal void Render(Frame frame)
    {
        if (!Enabled)
            return;
        bool plain = Grey <= 0 && WashFactor <= 0 && !Shines;
        if (!plain)
            frame.Effects = new Effects(
                Grey,
                Wash,
                WashFactor,
                Shines ? Shine.At(ShineAt * Shine.Sweep ?? frame.Seconds, InWorld, Spread.Corner, Spread.Size) : null
            );
        try
        {
            Draw(frame);
        }
        catch (Exception fault)
        {
            Log.Error($"{this}", fault);
        }
        if (!plain)
            frame.Effects = default;
    }

    private protected override void OnSettled()
    {
        Light = Tint.Fade(Cover);
        if (Slot >= 0)
            Stage!.World.SetCovered(this, Covered);
    }

    private protected override void OnHidden()
    {
        base.OnHidden();
        if (Slot >= 0)
            Stage!.World.SetCovered(this, Area.Nowhere);
    }
}
