/*
 * Supplies the arena's moving pictures and puts balls and bowling pins in place. Pictures names
 * the recipes; Arena and Alley fetch the finished pictures from the catalogue under the same
 * names, so a name must change in both places. Arena reads the room plan's markers and gives
 * squash and basketball players a ball with a closed round of stops, which Rally or Shot works out
 * from the player's stand and the wall or hoop. Alley builds one look of the bowling alley, with a
 * trigger for each lane.
 */
using Stop = Marivos.BallInPlay.Stop;

namespace Marivos.Content;

/// <summary>What moves in the arena: the pins of each lane, and a ball for each player.</summary>
public static class ArenaTemplates
{
    /// <summary>The lanes lie above the floor; in units.</summary>
    private static readonly Vector2 OnTheLane = new(0, SportsHall.LaneHeight * Projection.CellHeight);

    [Template]
    public static IEnumerable<(string, Recipe)> Pictures()
    {
        for (int style = 0; style < Variants.Count; style++)
        {
            yield return ($"pin {style}", Loose(Variants.Pin(style)));
            yield return ($"bowling ball {style}", Loose(Variants.BowlingBall(style)));
        }
        yield return ("squash ball", Loose(model => model.Ball(0, 0, 0, 0.08f, Material.Glaze("#ff4f8b"))));
        yield return ("basketball", Loose(SportsHall.Basketball));
    }

    public static Arena Arena(Catalogue from, RoomParts parts)
    {
        RoomPlan plan = parts.Look.Plan;
        Dictionary<string, BallInPlay> balls = [];
        // Markers of other facility types get no ball. A squash or basketball marker must have a
        // Stand, and the plan a "court wall" or "basketball hoop", or building the arena throws.
        foreach (MarkerPlan place in plan.Markers)
            if ((FacilityType)place.FacilityType == FacilityType.PlaySquashFacility)
                AddBall(place.Id, "squash ball", Rally(place.Stand!.Value, Piece(plan, "court wall").Cell.Y));
            else if ((FacilityType)place.FacilityType == FacilityType.BasketBallFacility)
                AddBall(place.Id, "basketball", Shot(place.Stand!.Value, Piece(plan, "basketball hoop").Box.Middle));
        return new Arena(parts) { Balls = balls };

        void AddBall(string id, string picture, Stop[] round)
        {
            // One object goes both into the dictionary, under the marker's id, and into the room's
            // container, so whoever finds it through Arena.Balls handles the very ball that hangs
            // in the room.
            balls[id] = new BallInPlay
            {
                Picture = from.Pictures[picture],
                Room = parts.Look,
                Round = round,
                Active = false,
            };
            parts.Container.Add(balls[id]);
        }
    }

    /// <summary>A look of the alley. Its related triggers hold the pins, lane by lane.</summary>
    public static BITrigger Alley(Catalogue from, RoomPlan plan, int order)
    {
        // The order doubles as the style number in the picture names, so it must lie from 0 to
        // Variants.Count - 1, the range that Pictures covers.
        Vector2 size = Piece(plan, "bowling alley").Size;
        BITrigger[] lanes = [.. Enumerable.Range(0, SportsHall.Lanes).Select(Lane)];
        return new BITrigger
        {
            BIType = BuildingItemType.DIYItem,
            DIYOrder = order,
            Relates = lanes,
            Children = lanes,
        };

        BITrigger Lane(int lane)
        {
            Vector2 head = SportsHall.HeadPin(lane, size.X, size.Y);
            // In cells from the head pin, since the pins are the lane's origin. In an alley 8 deep
            // with the head pin at Y = 3, the line lies at -4 - 3 = -7.
            var foulLine = new Vector2(0, -size.Y / 2 - head.Y);
            // Greater Z lies farther back, so this puts the ball in front of a pin at the lane's
            // origin, whose Z is 0.
            var ball = new Image { Picture = from.Pictures[$"bowling ball {order}"], Z = -1e-5 };
            return new BITrigger
            {
                Place = Cells.ToUnits(head) + OnTheLane,
                Children = [new BowlingPins([.. SportsHall.PinSpots.Select(Pin)], ball, foulLine)],
            };
        }

        // Pins farther back get a slightly greater Z, so that nearer ones cover them. The factor
        // keeps the differences tiny beside the depths of other things in the room.
        Image Pin(Vector2 cell) =>
            new()
            {
                Picture = from.Pictures[$"pin {order}"],
                Place = Cells.ToUnits(cell),
                Z = (cell.X + cell.Y) * 1e-5,
            };
    }

    /// <summary>
    /// Ground is off because these pictures move: a shadow on the ground would travel with them.
    /// </summary>
    private static ClayRecipe Loose(Action<Model> build) => new(build) { Yaw = PictureList.Yaw(4), Ground = false };

    /// <summary>
    /// The name must match exactly. First throws if no piece has it and takes the earliest if
    /// several do.
    /// </summary>
    private static FurniturePlan Piece(RoomPlan plan, string name) => plan.Furniture.First(piece => piece.Name == name);

    /// <summary>In step with the movement "racket": from the floor to the racket, to the wall and back.</summary>
    private static Stop[] Rally(Vector2 player, float wall)
    {
        // For a player at (3, 2) and a wall at Y = 8, the racket is at (2.8, 2.4), the mark on the
        // wall at (3, 7.9) and the bounce halfway between them, at (2.9, 5.15).
        Vector2 racket = player + new Vector2(-0.2f, 0.4f);
        var mark = new Vector2(player.X, wall - 0.1f);
        Vector2 bounce = Vector2.Lerp(mark, racket, 0.5f);
        // The times rise from 0 to 1, and the last stop repeats the place and height of the first,
        // so the round can repeat without a jump.
        return
        [
            new(0, bounce, 0.04f),
            new(0.48f, racket, 0.4f, Arc: 0.14f),
            new(0.74f, mark, 0.55f, Arc: 0.06f),
            new(1, bounce, 0.04f, Arc: 0.1f),
        ];
    }

    /// <summary>In step with the movement "shoot": two bounces, the jump, through the ring and back to the hands.</summary>
    private static Stop[] Shot(Vector2 player, Vector2 hoop)
    {
        Vector2 hand = player + new Vector2(0.15f, -0.42f);
        Vector2 ring = hoop + new Vector2(0, 0.3f);
        // Until 0.48 only the height changes: 0.3 and 0.08 by turns for the dribble, then up to
        // 0.85 for the throw. The end matches the start here too, which closes the round.
        return
        [
            new(0, hand, 0.3f),
            new(0.07f, hand, 0.08f),
            new(0.14f, hand, 0.3f),
            new(0.21f, hand, 0.08f),
            new(0.28f, hand, 0.3f),
            new(0.38f, hand, 0.4f),
            new(0.48f, hand, 0.85f),
            new(0.7f, ring, 0.8f, Arc: 0.6f),
            new(0.8f, ring, 0.08f, Arc: 0.15f),
            new(1, hand, 0.3f, Arc: 0.3f),
        ];
    }
}
