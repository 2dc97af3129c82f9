namespace Marivos.Engine;

/// <summary>A box that shows something.</summary>
public abstract class Drawn : Box
{
    /// <summary>Its own only: what hangs on it keeps its colours.</summary>
    public Colour Tint { get; set => Set(ref field, value); } = Colour.White;

    /// <summary>When it is drawn, if it stands in the world.</summary>
    public Pass Pass { get; set => Set(ref field, value); } = Pass.Things;

    internal int Slot { get; set; } = -1;

    protected Colour Light { get; private set; }

    /// <summary>How far from its place it may draw, in its own units.</summary>
    protected virtual float Reach => new Vector2(Width, Height).Length();

    protected internal abstract void Draw(Frame frame);

    private protected override void OnSettled()
    {
        Light = Tint.Fade(Cover);
        if (Slot < 0)
            return;
        float scale = MathF.Max(new Vector2(InWorld.M11, InWorld.M12).Length(), new Vector2(InWorld.M21, InWorld.M22).Length());
        Stage!.World.SetReach(this, new World.Reach(InWorld.M31, InWorld.M32, Reach * scale));
    }

    protected override void OnShown(bool shown)
    {
        if (!shown && Slot >= 0)
            Stage!.World.SetReach(this, World.Reach.Nothing);
    }
}
