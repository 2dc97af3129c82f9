/*
 * Tests how DepthOrder gives boxes and moving points a depth, where a smaller number is nearer to
 * the viewer. The indexer gives the depth of a listed box and At that of a point among them, and
 * both must sort together.
 */
namespace Marivos.Tests;

public sealed class DepthOrderTests
{
    private static readonly DepthOrder Kitchen = new(
        [
            new(CellBox.From(new Vector2(2, 5), new Vector2(8, 1))),
            new(CellBox.From(new Vector2(8, 5.2f), new Vector2(1, 0.5f)), Layer: 1),
            new(CellBox.From(new Vector2(9, 3), Vector2.One)),
            new(CellBox.From(new Vector2(0, 9), new Vector2(12, 1))),
        ],
        1
    );

    [Theory]
    [InlineData(9.5f, 4.5f, "wall counter walker chair")]
    [InlineData(2.5f, 6.5f, "wall walker counter chair")]
    [InlineData(9.5f, 3.5f, "wall counter chair walker")]
    public void A_walker_comes_between_long_things_whatever_their_middles_say(float along, float across, string farToNear)
    {
        (string Name, double Depth)[] all =
        [
            ("counter", Kitchen[0]),
            ("chair", Kitchen[2]),
            ("wall", Kitchen[3]),
            ("walker", Kitchen.At(new Vector2(along, across))),
        ];
        // Sorted from the greatest depth to the least, that is from far to near, to match the
        // words in the rows.
        string[] order = [.. all.OrderByDescending(one => one.Depth).Select(one => one.Name)];
        Assert.Equal(farToNear, string.Join(" ", order));
        // Layer 1 puts this thing in front of the counter it stands on.
        Assert.True(Kitchen[1] < Kitchen[0]);
    }

    [Fact]
    public void Who_stands_before_a_room_is_before_all_that_it_holds()
    {
        var deck = new DepthOrder([new(new CellBox(new Vector2(0, 4), new Vector2(10, 14)), Depth: -27, Thickness: 0.1)], 0.002);
        // A point before the room comes in front of its full thickness: -27 - 0.1 = -27.1, less at
        // most the 0.002 given as the second argument.
        Assert.InRange(deck.At(new Vector2(9, 3)), -27.102, -27.1);
        // Points equally far across still get different depths, the smaller along being nearer, so
        // their order is settled.
        Assert.True(deck.At(new Vector2(8, 3)) < deck.At(new Vector2(9, 3)));
        Assert.True(deck.At(new Vector2(5, 15)) > -27);
    }
}
