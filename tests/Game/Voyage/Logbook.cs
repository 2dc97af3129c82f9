/*
 * Gives voyage tests a running game without a scene, plus short ways to reach its managers and
 * fill it with rooms, guests and voyages. Store, clock and services outlive the robot, so Restart
 * can close the game, let time pass and open it again on the same save.
 */
namespace Marivos.Tests;

/// <summary>A game without a scene in which the guides are done and the voyage runs. It can be left alone and started again.</summary>
public abstract class Logbook : IDisposable
{
    private readonly Store _store = new();

    protected Logbook()
    {
        Robot = Start();
        Save.TutorialData.CloseAll();
        // Saved at once, so that the guides are still closed after a Restart.
        Save.SaveTutorialData();
    }

    protected SimulatedClock Clock { get; } = new();
    protected NoSystem Services { get; } = new() { Events = [] };
    protected HeadlessRobot Robot { get; private set; }
    /// <summary>
    /// Looked up in the current Robot at each use, as are the properties below. An object kept in a
    /// local from before a Restart still belongs to the closed game.
    /// </summary>
    protected MarivosSaveModel Save => Robot.Get<MarivosSaveModel>();
    protected AssetsManager Assets => Robot.Get<AssetsManager>();
    protected SailingManager Sailing => Robot.Get<SailingManager>();
    protected SailingSaveData Voyage => Save.SailingSaveData;

    public void Dispose()
    {
        Robot.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The clock moves between closing and starting, so the new game meets the time as spent away.
    /// </summary>
    protected void Restart(TimeSpan after = default)
    {
        Robot.Dispose();
        Clock.Pass(after);
        Robot = Start();
    }

    protected void CastOff(float seconds)
    {
        // SetEndPort sets DuaTime from the port's own data, so the wanted length has to be written
        // after it and before the ship leaves.
        Sailing.SetEndPort(PortType.Boston);
        Voyage.DuaTime = seconds;
        Sailing.ExitWharf();
    }

    protected BuildingSaveData Room(BuildingType type, int nth = 0)
    {
        var room = new BuildingSaveData(Assets.BuildingTypeIdsDic[type][nth], type) { CompleteBuild = true };
        Save.BuildingListSaveData.AddBuilding(room);
        Save.SaveBuildingListData();
        Save.SaveBuildingData(room, syncToBuilding: false);
        return room;
    }

    /// <summary>Brings a special passenger aboard and gives the id.</summary>
    protected int Guest(int stars, int stay = 1200, int aboard = 0)
    {
        // Throws if no special role has the wanted number of stars.
        RoleType role = Assets.SpecialRoleTypes.First(each => Assets.GetRoleLevel(each) == stars);
        var guest = new VisitorInfo(Save.CreateNewVisitorId(), role, BuildingType.None, UICommon.NoBId, "", true, stay)
        {
            Duration = aboard,
        };
        Save.SaveVisitorInfo(guest);
        Save.AddNewVisitorId(guest.Id);
        Robot.Get<SolicitingManager>().AddStayVisitor(guest);
        Save.SaveSolicitingData();
        return guest.Id;
    }

    private HeadlessRobot Start()
    {
        var robot = new HeadlessRobot(HeadlessRobot.Bare(_store) with { WallClock = Clock, System = Services });
        robot.Get<MarivosManager>().LoadReady = true;
        return robot;
    }
}
