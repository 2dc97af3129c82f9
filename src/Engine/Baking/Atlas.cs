using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>
/// Who lies where in the one texture. Room is cut into ever smaller plots, and two free halves grow together again, so
/// pictures of any size can come and go for hours.
/// </summary>
public sealed partial class Atlas
{
    /// <summary>The texture and its smaller copies, for a picture that is seen smaller than it was fetched.</summary>
    public const int Levels = 4;

    /// <summary>Plots begin and end on whole pixels of the smallest copy.</summary>
    public const int Step = 1 << Levels - 1;

    /// <summary>The middle of the first plot, which is kept white for shapes without a picture.</summary>
    internal static readonly Vector2 White = new(Step, Step);

    /// <summary>Free room is halved down to this before blocks are cut off it.</summary>
    private const int LongestStrip = 1024;

    /// <summary>So finely a crowded deck cuts it up. As many plots are made beforehand, so that no frame has to.</summary>
    private const int PixelsForAPlot = 2048;

    // A list for each lease, and with their sizes beside them: thousands of slivers are passed over without a look at the plots themselves.
    private readonly List<(int Width, int Height, Plot Plot)>[] _free =
    [
        [],
        [],
        [],
    ];
    private readonly Stack<Plot> _spare = [];

    public Atlas(int width, int height)
    {
        Whole = Corner = NewPlot(0, 0, width, height, null);
        List(Whole);
        MakeSparePlots();
    }

    public Plot Whole { get; private set; }

    /// <summary>
    /// All that there was before it grew. Since then it is kept for who can't be moved: strewn over the atlas, they would leave no
    /// plot that a large picture could clear.
    /// </summary>
    public Plot Corner { get; }

    public sealed class Plot
    {
        public int X { get; internal set; }
        public int Y { get; internal set; }
        public int Width { get; internal set; }
        public int Height { get; internal set; }

        internal Plot? Whole { get; set; }
        internal Plot? OtherHalf { get; set; }
        internal int FreeAt { get; set; } = -1;

        /// <summary>Of the block that it is, or lies in.</summary>
        internal Lease Lease { get; set; }

        /// <summary>One of the two halves that it is cut into, if it is.</summary>
        internal Plot? Half { get; set; }

        /// <summary>Who lies there.</summary>
        internal Picture? Tenant { get; set; }

        internal bool Holds(Plot other) => other.X >= X && other.Y >= Y && other.X < X + Width && other.Y < Y + Height;

        internal bool Fits(Need need) => Width >= need.Width && Height >= need.Height;

        internal void Gather(List<Picture> tenants)
        {
            if (Tenant != null)
                tenants.Add(Tenant);
            Half?.Gather(tenants);
            Half?.OtherHalf!.Gather(tenants);
        }
    }

    /// <summary>The smallest free plot of that lease, or else one in a new block, cut to size; none if there is no such room.</summary>
    public Plot? Take(int width, int height, Lease lease, Plot? within = null)
    {
        if ((Smallest(width, height, lease, within) ?? Smallest(width, height, Lease.None, within)) is not { } plot)
            return null;
        Unlist(plot);
        if (plot.Lease == Lease.None)
        {
            (int blockWidth, int blockHeight) = BlockFor(lease);
            plot = Trim(Halve(plot, width, height), Math.Max(width, blockWidth), Math.Max(height, blockHeight));
            plot.Lease = lease;
        }
        return Trim(plot, width, height);
    }

    public void Free(Plot plot)
    {
        for (plot.Tenant = null; plot.OtherHalf is { FreeAt: >= 0 } other; plot = plot.Whole!)
        {
            Unlist(other);
            _spare.Push(plot);
            _spare.Push(other);
        }
        plot.Half = null;
        List(plot);
    }

    /// <summary>Adds free room to the right and below. Nobody moves.</summary>
    public void Grow(int width, int height)
    {
        if (width > Whole.Width)
            Annex(NewPlot(Whole.Width, 0, width - Whole.Width, Whole.Height, null));
        if (height > Whole.Height)
            Annex(NewPlot(0, Whole.Height, Whole.Width, height - Whole.Height, null));
        MakeSparePlots();
    }

    /// <summary>Only two halves of one cut grow together again, so what comes and goes all the time has blocks of a single piece.</summary>
    private static (int Width, int Height) BlockFor(Lease lease) =>
        lease == Lease.Passing ? (Sheet.PieceWidth, Sheet.PieceHeight) : (Sheet.PieceWidth * 2, Sheet.PieceHeight * 2);

    /// <summary>Within the whole, the corner is closed.</summary>
    private bool IsOpen(Plot plot, Plot? within) => within == null || Whole == Corner || Corner.Holds(plot) == (within == Corner);

    /// <summary>The newest free plots come first: what was just cut off or given up most often fits well enough to look no further.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private Plot? Smallest(int width, int height, Lease lease, Plot? within)
    {
        ReadOnlySpan<(int Width, int Height, Plot Plot)> free = CollectionsMarshal.AsSpan(_free[(int)lease]);
        Plot? smallest = null;
        int least = int.MaxValue;
        int snug = width * height * 9 / 8;
        Searched += free.Length / FreePlotsForALook;
        for (int i = free.Length - 1; i >= 0 && least > snug; i--)
        {
            (int wide, int high, Plot plot) = free[i];
            if (wide >= width & high >= height & wide * high < least && IsOpen(plot, within))
            {
                smallest = plot;
                least = wide * high;
            }
        }
        return smallest;
    }

    /// <summary>Strips cut off along the whole atlas would leave no plot that a larger picture could clear.</summary>
    private Plot Halve(Plot plot, int leastWidth, int leastHeight)
    {
        while (Math.Max(plot.Width, plot.Height) > LongestStrip)
        {
            bool wide = plot.Width >= plot.Height;
            int piece = wide ? Sheet.PieceWidth : Sheet.PieceHeight;
            int half = (wide ? plot.Width : plot.Height) / 2 / piece * piece;
            if (half < (wide ? leastWidth : leastHeight))
                break;
            plot = Cut(plot, wide, half);
        }
        return plot;
    }

    private Plot Trim(Plot plot, int width, int height)
    {
        while (plot.Width > width || plot.Height > height)
        {
            // The cut that leaves the larger piece in one comes first.
            bool upright = (plot.Width - width) * plot.Height > (plot.Height - height) * plot.Width;
            plot = Cut(plot, upright, upright ? width : height);
        }
        return plot;
    }

    private void Annex(Plot strip)
    {
        Plot old = Whole;
        Whole = NewPlot(0, 0, strip.X + strip.Width, strip.Y + strip.Height, null);
        Whole.Half = old;
        old.Whole = strip.Whole = Whole;
        old.OtherHalf = strip;
        strip.OtherHalf = old;
        List(strip);
    }

    private void MakeSparePlots()
    {
        while (_spare.Count < Whole.Width * Whole.Height / PixelsForAPlot)
            _spare.Push(new Plot());
    }

    /// <summary>Gives the piece of that length; the rest is free.</summary>
    private Plot Cut(Plot plot, bool upright, int length)
    {
        Plot kept = NewPlot(plot.X, plot.Y, upright ? length : plot.Width, upright ? plot.Height : length, plot);
        Plot rest = upright
            ? NewPlot(plot.X + length, plot.Y, plot.Width - length, plot.Height, plot)
            : NewPlot(plot.X, plot.Y + length, plot.Width, plot.Height - length, plot);
        kept.OtherHalf = rest;
        rest.OtherHalf = kept;
        plot.Half = kept;
        List(rest);
        return kept;
    }

    private Plot NewPlot(int x, int y, int width, int height, Plot? whole)
    {
        Plot plot = _spare.TryPop(out Plot? spare) ? spare : new Plot();
        plot.X = x;
        plot.Y = y;
        plot.Width = width;
        plot.Height = height;
        plot.Whole = whole;
        plot.Lease = whole?.Lease ?? Lease.None;
        plot.Half = plot.OtherHalf = null;
        return plot;
    }

    /// <summary>A block that has become free as a whole is anybody's again.</summary>
    private void List(Plot plot)
    {
        plot.Lease = plot.Whole?.Lease ?? Lease.None;
        var free = _free[(int)plot.Lease];
        plot.FreeAt = free.Count;
        free.Add((plot.Width, plot.Height, plot));
    }

    private void Unlist(Plot plot)
    {
        var free = _free[(int)plot.Lease];
        var last = free[^1];
        free[plot.FreeAt] = last;
        last.Plot.FreeAt = plot.FreeAt;
        free.RemoveAt(free.Count - 1);
        plot.FreeAt = -1;
    }
}
