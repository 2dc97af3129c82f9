using Marivos.Workshop;

namespace Marivos.Bench;

/// <summary>What it costs to change one model: the game bakes it when it is next seen, on one core.</summary>
public static class BakingFigures
{
    [Measure]
    public static void OneObject()
    {
        (string, Action<Model>)[] things =
        [
            ("the cat", model => ShipAnimals.SittingCat(model, 0)),
            ("a laid tea table", model => PetCorner.TeaTable(model, 1, 1)),
            ("the grand stair", model => Halls.GrandStair(model)),
        ];
        foreach ((string name, Action<Model> build) in things)
        {
            TimeSpan before = Environment.CpuUsage.TotalTime;
            new ClayRecipe(build).Bake();
            Figures.Print($"{name} baked, processor time", $"{(Environment.CpuUsage.TotalTime - before).TotalSeconds:0.00} s", "under 2 s");
        }
    }
}
