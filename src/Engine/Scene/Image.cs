namespace Marivos.Engine;

/// <summary>A picture, as large as it was painted or stretched over its box.</summary>
public class Image : Drawn
{
    public Picture? Picture { get; set => Set(ref field, value); }

    /// <summary>For bars, plates and icons: the picture fills the box. Otherwise it hangs on the node at its own size.</summary>
    public bool KeepsSize { get; init; }

    protected override float Reach => KeepsSize ? base.Reach : Picture is { Ready: true } ? Picture.Size.Length() : float.MaxValue;

    protected internal override void Draw(Frame frame)
    {
        if (Picture == null)
            return;
        if (KeepsSize)
            frame.Put(Picture, InWorld, -Pivot * new Vector2(Width, Height), new Vector2(Width, Height), Light);
        else
            frame.Put(Picture, InWorld, Light);
    }
}
