/*
 * Sets up a table tennis match: two puppets play at opposite ends of the table's box, and a ball
 * picture goes into the returned tween with the two raised points between which it can fly.
 */
namespace Marivos.Content;

public static class TennisTemplate
{
    [Template("tennis ball")]
    public static Recipe Ball() => new ClayRecipe(model => model.Ball(0, 0, 0, 0.08f, Material.Glaze("#ffb52e"))) { Ground = false };

    /// <summary>The players stand at both ends of the table, within the room that it takes on the deck.</summary>
    public static TennisTween Rally(Catalogue from, DecorPlan table, DeckLook deck)
    {
        // Half the table's depth less 0.1, so that both players stay just inside the box: a depth
        // of 3 puts them 1.4 from its middle.
        var reach = new Vector2(0, table.Size.Y / 2 - 0.1f);
        Vector2 near = table.Box.Middle - reach;
        Vector2 far = table.Box.Middle + reach;
        Vector2 high = new Vector2(0, 0.42f);
        Puppet first = Player("Visitor_400017", near, Bearing.LeftUp);
        Puppet second = Player("Visitor_400001", far, Bearing.RightDown);
        // The average of two depths, so that the ball is sorted between the near player and the
        // middle of the table.
        var ball = new Image { Picture = from.Pictures["tennis ball"], Z = (first.Z + deck.DepthAt(table.Box.Middle)) / 2 };
        return new TennisTween
        {
            startSpine = first,
            endSpine = second,
            ball = ball,
            Children = [first, second, ball],
            startPos = deck.Plan.ToUnits(near + new Vector2(0, 0.4f)) + high,
            endPos = deck.Plan.ToUnits(far - new Vector2(0, 0.4f)) + high,
        };

        Puppet Player(string name, Vector2 cell, Bearing bearing)
        {
            var player = from.Make<Puppet>(name);
            player.Place = deck.Plan.ToUnits(cell);
            player.Z = deck.DepthAt(cell);
            player.Play("wangqiu", bearing);
            return player;
        }
    }
}
