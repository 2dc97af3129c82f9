namespace Marivos.Engine;

/// <summary>
/// Who lies where in the one texture. Room is cut into ever smaller plots, and two free halves grow together again, so
/// pictures of any size can come and go for hours.
/// </summary>
public sealed class Atlas
{
    /// <summary>The texture and its smaller copies: from the closest view to the widest a picture shrinks to a sixth.</summary>
    public const int Levels = 4;

    /// <summary>Plots begin and end on whole pixels of the smallest copy.</summary>
    public const int Step = 1 << Levels - 1;

    /// <summary>The middle of the first plot, which is kept white for shapes without a picture.</summary>
    internal static readonly Vector2 White = new(Step, Step);

    private readonly List<Plot> _free = [];

    public Atlas(int size)
    {
        List(Whole = new Plot(0, 0, size, size, null));
        (int width, int height) = FirstCorner(size);
        List(Corner = Take(width, height)!);
    }

    public Plot Whole { get; }
    public Plot Corner { get; }

    /// <summary>Filled before all else, so that a screen can begin with no more than this and show its first picture sooner.</summary>
    public static (int Width, int Height) FirstCorner(int size) => (size * 3 / 8, size / 4);

    /// <summary>The longest side that there can be room for.</summary>
    public static int Largest(int size) => size - FirstCorner(size).Height;

    public sealed class Plot(int x, int y, int width, int height, Plot? whole)
    {
        public int X => x;
        public int Y => y;
        public int Width => width;
        public int Height => height;

        internal Plot? Whole => whole;
        internal Plot? OtherHalf { get; set; }
        internal int FreeAt { get; set; } = -1;

        /// <summary>One of the two halves that it is cut into, if it is.</summary>
        internal Plot? Half { get; set; }

        /// <summary>Who lies there.</summary>
        internal Picture? Tenant { get; set; }

        internal bool Holds(Plot other) => other.X >= x && other.Y >= y && other.X < x + width && other.Y < y + height;
    }

    /// <summary>The smallest free plot that is large enough, cut to size; none if there is no such room.</summary>
    public Plot? Take(int width, int height, Plot? within = null)
    {
        Plot? plot = null;
        foreach (Plot free in _free)
            if (free.Width >= width && free.Height >= height && (plot == null || free.Width * free.Height < plot.Width * plot.Height) &&
                within?.Holds(free) != false)
                plot = free;
        if (plot == null)
            return null;
        Unlist(plot);
        while (plot.Width > width || plot.Height > height)
        {
            // The cut that leaves the larger piece in one comes first.
            bool upright = (plot.Width - width) * plot.Height > (plot.Height - height) * plot.Width;
            var kept = new Plot(plot.X, plot.Y, upright ? width : plot.Width, upright ? plot.Height : height, plot);
            Plot rest = upright
                ? new Plot(plot.X + width, plot.Y, plot.Width - width, plot.Height, plot)
                : new Plot(plot.X, plot.Y + height, plot.Width, plot.Height - height, plot);
            (kept.OtherHalf, rest.OtherHalf, plot.Half) = (rest, kept, kept);
            List(rest);
            plot = kept;
        }
        return plot;
    }

    public void Free(Plot plot)
    {
        for (plot.Tenant = null; plot.OtherHalf is { FreeAt: >= 0 } other; plot = plot.Whole!)
            Unlist(other);
        plot.Half = null;
        List(plot);
    }

    /// <summary>The tenants of the plot that is large enough and cheapest to clear; none if each has one who must stay.</summary>
    /// <param name="price">Of turning one out; infinite for one who must stay.</param>
    internal List<Picture>? Cheapest(int width, int height, Plot within, Func<Picture, double> price)
    {
        (Plot? best, double least) = (null, double.PositiveInfinity);
        Weigh(within);
        List<Picture> tenants = [];
        Gather(best);
        return best == null ? null : tenants;

        double Weigh(Plot plot)
        {
            double sum = plot.Half is { } half ? Weigh(half) + Weigh(half.OtherHalf!) : plot.Tenant == null ? 0 : price(plot.Tenant);
            if (sum < least && plot.Width >= width && plot.Height >= height)
                (best, least) = (plot, sum);
            return sum;
        }

        void Gather(Plot? plot)
        {
            if (plot == null)
                return;
            if (plot.Tenant != null)
                tenants.Add(plot.Tenant);
            Gather(plot.Half);
            Gather(plot.Half?.OtherHalf);
        }
    }

    private void List(Plot plot)
    {
        plot.FreeAt = _free.Count;
        _free.Add(plot);
    }

    private void Unlist(Plot plot)
    {
        (_free[plot.FreeAt], _free[^1].FreeAt) = (_free[^1], plot.FreeAt);
        _free.RemoveAt(_free.Count - 1);
        plot.FreeAt = -1;
    }
}
