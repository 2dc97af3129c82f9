namespace Marivos.Engine;

// Who must go when the atlas is full. The price of a tenant is that of turning it out, and infinite for one who must stay.
public sealed partial class Atlas
{
    private const int FreePlotsForALook = 32;

    /// <param name="Bytes">
    /// Of the whole picture, not only of the piece that needs this plot. By their pieces, two pictures could each be the smaller one, and
    /// would turn each other out for ever.
    /// </param>
    /// <param name="CrowdsOut">Smaller pictures have to go even while they are in view.</param>
    internal readonly record struct Need(int Width, int Height, Urgency Urgency, Lease Lease, long Bytes, bool CrowdsOut = false);

    /// <summary>How many plots have been looked at so far: the measure of what finding room has cost.</summary>
    internal long Searched { get; private set; }

    /// <summary>The plot that is large enough and cheapest to clear; none if each has a tenant who must stay.</summary>
    internal Plot? Cheapest(Need need, Plot within, Func<Plot, Need, double> price)
    {
        var search = new Search(this, need, price, closed: within == Corner ? null : Corner);
        if (within.Fits(need))
            search.Below(within);
        return search.Best;
    }

    private struct Search(Atlas atlas, Need need, Func<Plot, Need, double> price, Plot? closed)
    {
        public Plot? Best { get; private set; }
        private double Least { get; set; } = double.PositiveInfinity;

        /// <summary>A half that is large enough is never dearer than its whole.</summary>
        public void Below(Plot plot)
        {
            atlas.Searched++;
            if (plot == closed)
                return;
            Plot? one = plot.Half;
            Plot? other = one?.OtherHalf;
            if (one?.Fits(need) == true)
                Below(one);
            if (other?.Fits(need) == true)
                Below(other);
            else if (one?.Fits(need) != true)
                Consider(plot);
        }

        private void Consider(Plot plot)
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
                : sum + price(plot, need);
        }
    }
}
