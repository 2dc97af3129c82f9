/*
 * Maps the names of gym, sports hall and games room things to actions that draw them. Find asks it
 * after AmongHold and before AmongBaths, and null passes the question on. Names joined by "or" get
 * the very same action, so the large weights corner differs from the other only through the width
 * and depth in the plan.
 */
namespace Marivos.Workshop;

public static partial class Stock
{
    /// <summary>
    /// Tones matter to a few arms only: the rest bench takes the accent, the lockers take accent
    /// and trim, and the juice counter takes the whole set. The running and spinning areas are one
    /// mat in fixed colours, so new tones leave them as they are.
    /// </summary>
    private static Action<Model>? AmongSports(string name, float width, float depth, Tones tones) =>
        name switch
        {
            "yoga area" => model => Fitness.Yoga(model, width, depth),
            "running area" => model => Fitness.Mat(model, width, depth, "#6f86a8", "#8fa3c0"),
            "spinning area" => model => Fitness.Mat(model, width, depth, "#f09a5a", "#ffc08a"),
            "running machine" => model => Fitness.Treadmill(model, true, true),
            "exercise bike" => Fitness.Bike,
            "weights corner" or "weights corner, large" => model => Fitness.Weights(model, width, depth),
            "rest bench" or "bench" => model => Fitness.Bench(model, width, depth, tones.Accent),
            "lockers" or "locker wall" => model => Fitness.Lockers(model, width, depth, tones.Accent, tones.Trim),
            "bowling alley" => model => SportsHall.Bowling(model, width, depth),
            "ball rack" => model => SportsHall.Balls(model, width, depth),
            "basketball hoop" => model => SportsHall.Hoop(model, width),
            "stand with seats" => model => SportsHall.Stand(model, width, depth),
            "scoreboard" => model => SportsHall.Scoreboard(model, width, depth),
            "winners' podium" => model => SportsHall.Podium(model, width, depth),
            "squash floor" => model => SportsHall.SquashFloor(model, width, depth),
            "court wall" => model => SportsHall.CourtWall(model, width, depth),
            "poker table" => model => Amusements.Poker(model, width, depth),
            "slot machine" => model => Amusements.SlotMachine(model, width, depth, false),
            "slot machine from behind" => model => Amusements.SlotMachine(model, width, depth, false),
            "arcade machine" => model =>
            {
                // The arcade machine takes no size, so the scale of 0.94 settles it and the plan's
                // measures are not used.
                using (model.At(0, 0, 0, 0, 0, 0, 0.94f))
                    Amusements.Arcade(model);
            },
            "table football" => model => Amusements.Football(model, width, depth),
            "claw machine" => model => Amusements.Claw(model, width),
            "wheel of fortune" => model => Amusements.Fortune(model, width),
            "cocktail table" => Amusements.CocktailTable,
            "punch bag" => Fitness.PunchBag,
            "exercise balls" => model => Fitness.ExerciseBalls(model, width, depth),
            "juice counter" => model => Fitness.JuiceCounter(model, width, depth, tones),
            "champions' cup" => SportsHall.Cup,
            _ => null,
        };
}
