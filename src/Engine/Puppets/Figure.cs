namespace Marivos.Engine;

/// <summary>Clothes follow the place; hair and skin never change.</summary>
public enum Attire
{
    Own,
    Swim,
    Robe,
    Sport,
    Evening,
    Night,
}

/// <summary>Which of a person's pictures are meant. Close ones are fine enough for the canvas.</summary>
public readonly record struct Aspect(bool Back, bool Mirrored, bool Close = false)
{
    internal const int Count = 8;

    public Viewpoint Viewpoint => (Back ? Viewpoint.Behind : Viewpoint.Front) with { Mirrored = Mirrored };

    internal int Index => (Back ? 1 : 0) | (Mirrored ? 2 : 0) | (Close ? 4 : 0);
}

/// <summary>
/// Somebody whom a puppet can be: measures, movements, and how the pictures are made. It never changes, so games share it.
/// </summary>
public abstract class Figure
{
    /// <summary>Figures that look different have different names.</summary>
    public abstract string Name { get; }

    public abstract Physique Physique { get; }
    public abstract MotionNames MotionNames { get; }

    /// <summary>Cloth hangs over the knee, so the shin lies below the thigh.</summary>
    public abstract bool Shorts { get; }

    /// <summary>A prop in the left hand whenever that has nothing else to do.</summary>
    public abstract string? Held { get; }

    /// <summary>Numbers from this one on bring nobody new.</summary>
    public virtual int Variety => 1;

    /// <summary>One of the many whom this figure stands for, in the clothes of a place.</summary>
    public abstract Figure Variant(int number, Attire attire);

    /// <summary>It hangs on its bone and is measured in body units. None for a part that this person lacks from that side.</summary>
    public abstract Recipe? Part(BodyPart part, Aspect aspect);

    /// <summary>The same for everybody. It hangs on its grip.</summary>
    public abstract Recipe Prop(string name, Aspect aspect);

    /// <summary>What a grown-up throws on the floor, as cover only, in units of the world.</summary>
    public abstract Recipe Shadow(bool seated);
}

public static class FigureLookup
{
    /// <summary>Who the puppet of this address is, to put on another one; none for an unknown address.</summary>
    public static Figure? Figure(this Catalogue catalogue, string address) =>
        catalogue.Has(address) ? (catalogue.Make<Node>(address) as Puppet)?.Figure : null;

    /// <summary>Makes all pictures of a figure known before any puppet shows it, so that they can be baked ahead.</summary>
    /// <param name="close">As the canvas shows it, from the front.</param>
    public static void Introduce(this Pictures pictures, Figure figure, Attire attire = Attire.Own, bool close = false)
    {
        var outfits = new Outfits(pictures);
        for (int number = 0; number < figure.Variety; number++)
            new Outfit(figure.Variant(number, attire), outfits).Introduce(close);
    }
}
