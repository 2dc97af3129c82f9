namespace Marivos.Engine;

// Who must go when the atlas is full. The price of a tenant is that of turning it out, and infinite for one who must stay.
public sealed partial class Atlas
{
    private const int Samples = 192;
    private const int FreePlotsForALook = 32;

    private int _hand;

    /// <param name="SmallBytes">Pictures below this size may be turned out even while they are in view.</param>
    internal readonly record struct Need(int Width, int Height, bool Urgent, long SmallBytes = 0);

    /// <summary>How many plots have been looked at so far: the measure of what finding room has cost.</summary>
    internal long Searched { get; private set; }

    /// <summary>The plot that is large enough and cheapest to clear; none if each has a tenant who must stay.</summary>
    internal Plot? Cheapest(Need need, Plot within, Func<Picture, Need, double> price)
    {
        var search = new Search(this, need, price);
        if (within.Fits(need))
            search.Below(within);
        return search.Best;
    }

    /// <summary>The same among the next few in turn. For a small picture there are thousands, and one is as good as another.</summary>
    internal Plot? Cheap(Need need, Plot within, Func<Picture, Need, double> price)
    {
        var search = new Search(this, need, price);
        for (int i = Math.Min(Samples, _let.Count); i > 0; i--)
        {
            Plot? plot = _let[_hand = (_hand + 1) % _let.Count];
            Searched++;
            if (!within.Holds(plot) || price(plot.Tenant!, need) >= search.Least)
                continue;
            while (plot != null && !plot.Fits(need))
                plot = plot == within ? null : plot.Whole;
            if (plot != null)
                search.Consider(plot);
        }
        return search.Best;
    }

    private struct Search(Atlas atlas, Need need, Func<Picture, Need, double> price)
    {
        public Plot? Best { get; private set; }
        public double Least { get; private set; } = double.PositiveInfinity;

        /// <summary>A half that is large enough is never dearer than its whole.</summary>
        public void Below(Plot plot)
        {
            atlas.Searched++;
            Plot? one = plot.Half;
            Plot? other = one?.OtherHalf;
            if (one?.Fits(need) == true)
                Below(one);
            if (other?.Fits(need) == true)
                Below(other);
            else if (one?.Fits(need) != true)
                Consider(plot);
        }

        public void Consider(Plot plot)
        {
            if (Weigh(plot, 0) is var sum && sum < Least)
            {
                Best = plot;
                Least = sum;
            }
        }

        /// <summary>Adds what it costs to a sum, and gives up when that is too dear already.</summary>
        private readonly double Weigh(Plot plot, double sum)
        {
            atlas.Searched++;
            return sum >= Least ? sum
                : plot.Half is { } half ? Weigh(half.OtherHalf!, Weigh(half, sum))
                : plot.Tenant == null ? sum
                : sum + price(plot.Tenant, need);
        }
    }
}
