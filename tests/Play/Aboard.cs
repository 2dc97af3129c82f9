namespace Marivos.Tests;

/// <summary>A game whose scene stands with the first deck shown, without loading screen, film and guides.</summary>
public sealed class Aboard : IDisposable
{
    public const int Restaurant = 102001;
    public const int JuiceBar = 102002;
    public const int Cabin = 101001;

    /// <param name="level">Of the ship, for a new game; 0 leaves it as it was saved.</param>
    /// <param name="before">Changes the saved game before the scene is built from it.</param>
    /// <param name="greeted">Leaves the log, the wheel and the offers open that greet the player and stop the ship.</param>
    public Aboard(int level = 0, Machine? machine = null, Action<MarivosSaveModel>? before = null, bool greeted = false)
    {
        Machine = machine ?? HeadlessRobot.Bare();
        Robot = new HeadlessRobot(Machine);
        Save.TutorialData.CloseAll();
        if (level > 0)
        {
            Save.PropertySaveData.Lv = level;
            Save.SaveProperty();
        }
        before?.Invoke(Save);
        Robot.Get<SceneCreator>().Invoke(SceneCreator.Start);
        FloorManager.ChangeFloor1(true);
        if (!greeted)
            Robot.Get<Stage>().CloseGreetings();
    }

    public static Aboard InPort(int level = 1)
    {
        var game = new Aboard(before: save => save.SailingSaveData.isFirstSail = save.TutorialData.SailSettle = false);
        game.Build(Cabin);
        game.Save.PropertySaveData.Lv = level;
        game.Robot.Get<PortCollectionManager>().AddPort();
        FloorManager.ChangeOutside(true);
        return game;
    }

    /// <summary>Hand it to another game to start again from what this one saved.</summary>
    public Machine Machine { get; }
    public HeadlessRobot Robot { get; }
    public MarivosSaveModel Save => Robot.Get<MarivosSaveModel>();
    public MarivosManager Ship => Robot.Get<MarivosManager>();
    public BuildingManager Buildings => Robot.Get<BuildingManager>();

    /// <summary>Begins to build on a slot, for free.</summary>
    public Building Begin(int bId)
    {
        Buildings.CreateBuilding(BuildingUpgradeEntrance.None, Buildings.GetBuildingInfo(bId)!.BType, bId, false);
        return Buildings.GetBuilding(bId, true)!;
    }

    /// <summary>The room of a slot, finished at once and brought to a level.</summary>
    public Building Build(int bId, int level = 1)
    {
        Building room = Begin(bId);
        room.CompleteBuild();
        while (room.Data.Level < level && !room.IsMaxLevel())
            room.Upgrade();
        return room;
    }

    /// <summary>The wall clock jumps; no frame passes.</summary>
    public void Pass(double seconds) => ((SimulatedClock)Machine.WallClock).Pass(TimeSpan.FromSeconds(seconds));

    public void Dispose() => Robot.Dispose();
}
