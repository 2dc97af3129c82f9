/*
 * Times the parts of walking on a deck: making a room, baking walk grids, finding a long path, and
 * moving 100 walkers at once. The save is opened up before the scene starts, and the restaurant is
 * created before it is looked up. The walkers join last, so the earlier figures are free of them.
 */
using Marivos.Content;

namespace Marivos.Bench;

public static class WalkFigures
{
    private const int Restaurant = 102001;
    private const int Walkers = 100;
    private const int AllDecksOpen = 40;

    [Measure]
    public static void RoomsAndWalkers()
    {
        using Game game = Game.WithoutScene(new Machine(new NoScreen(), new Silence(), new Store(), GameContent.Assembly));
        var save = game.Get<MarivosSaveModel>();
        // Level, tutorial and areas must be set before SceneCreator starts, because the scene is
        // built from what the save says at that moment.
        save.PropertySaveData.Lv = AllDecksOpen;
        save.TutorialData.CloseAll();
        save.GetAreaList().AddRange(game.Get<AssetsManager>()._BuildingUnlockingInfos.Keys);
        game.Get<SceneCreator>().Invoke(SceneCreator.Start);
        game.Get<Stage>().CloseGreetings();
        DeckJPSUtility walking = game.Get<DeckJPSUtility>();
        Catalogue from = game.Get<Catalogue>();
        RandomSource random = game.Get<RandomSource>();

        BuildingManager.I.CreateBuilding(BuildingUpgradeEntrance.None, BuildingType.Restaurant, Restaurant, true);
        Building room = BuildingManager.I.GetBuilding(Restaurant)!;
        Print("the restaurant made with furniture, triggers and staff", () => from.Make<Building>("Restaurant").Init(), "under 2 ms");
        Print("its level applied and its walk grid baked", () => room.HandleTriggersByLevel());
        Print("the walk grid of the promenade deck baked", () => walking.Bake(1));

        MarivosFloor deck = MarivosManager.I.MarivosBody.GetFloor(1);
        // Sorted by X, so the first and last points are the two ends of the deck.
        Vector2[] points = [.. deck.StrollPoints.Select(point => point.Place).OrderBy(place => place.X)];
        // Stays at the first point while the path is timed, because walking isn't updated in
        // between. Each repetition thus looks for the same long path.
        var runner = new Node { Place = points[0] };
        walking.Join(runner, 1);
        Print(
            $"a path from bow to stern of the promenade deck, {Vector2.Distance(points[0], points[^1]):0} units",
            () => walking.Walk(runner, 1, points[^1], 2, null, null),
            "0.2 ms"
        );

        for (int i = 0; i < Walkers; i++)
        {
            var walker = new Node { Place = random.Pick(points) };
            walking.Join(walker, 1);
            // Declared before it is assigned, so that the lambda can hand itself on as the last
            // argument of Walk. Each walker sets off at once and, when called back, chooses
            // another random point, so the crowd keeps walking throughout the timing.
            Action next = null!;
            (next = () => walking.Walk(walker, 1, random.Pick(points), 2, null, next))();
        }
        Print($"a frame of {Walkers} walkers on it, with depths and new paths", () => walking.Update(1 / 60f), "0.5 ms");
        // With a time step of 0 nobody gets any further, so no new path is begun and only the
        // standing cost of an update is counted.
        Figures.Print("allocated by the walkers between two paths", $"{Figures.BytesAllocated(() => walking.Update(0))} bytes", "nothing");
    }

    private static void Print(string what, Action work, string aim = "") =>
        Figures.Print(what, $"{Figures.Milliseconds(work):0.000} ms", aim);
}
