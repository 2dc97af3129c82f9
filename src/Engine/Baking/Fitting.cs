using System.Buffers;

namespace Marivos.Engine;

/// <summary>How a bitmap is to be cut down for the atlas.</summary>
/// <param name="Density">It is halved as often as leaves it at least so many pixels for each unit.</param>
/// <param name="Largest">And until neither side is longer than this.</param>
/// <param name="Squeezes">And so many times more, for lack of room.</param>
/// <param name="MayCut">It may come in several pieces.</param>
/// <param name="Pool">Lends the arrays: pictures come and go all day, and must leave nothing to the collector.</param>
internal readonly record struct Fitting(float Density, int Largest, int Squeezes, bool MayCut, ArrayPool<uint> Pool)
{
    private const int MostSpared = 3;

    public int Halvings(in BitmapHead head)
    {
        int halvings = Spared(head) + Squeezes;
        while (Piece.Padded(Rows.Halved(Math.Max(head.Width, head.Height), halvings)) > Largest)
            halvings++;
        return halvings;
    }

    /// <summary>On a screen with more pixels for each unit than this, a finer copy would look better.</summary>
    public float SharpUpTo(in BitmapHead head) => Spared(head) is > 0 and var spared ? head.Density / (1 << spared) : Picture.Finest;

    /// <summary>On a screen with no more pixels for each unit than this, it would come halved once more.</summary>
    public float TooFineUpTo(in BitmapHead head) => Spared(head) is < MostSpared and var spared ? head.Density / (2 << spared) : 0;

    /// <summary>The halvings that nobody can see.</summary>
    private int Spared(in BitmapHead head)
    {
        int halvings = 0;
        while (halvings < MostSpared && head.Density / (2 << halvings) >= Density)
            halvings++;
        return halvings;
    }
}
