/*
 * Gives a reusable passenger node its identity and takes it away again. Init binds the saved info,
 * looks up the configuration and dresses the figure; with data it also starts listening for floor
 * changes, so that the passenger is seen only on the floor being viewed. ResetStatus undoes walks,
 * state machine, pose and signs, and must run before the node serves somebody else. SetFloor,
 * FloorChange and Join need Data, which a passenger for show doesn't have.
 */
namespace Marivos;

/// <summary>A passenger. The same node is many people in turn: all that tells them apart comes with <see cref="Init"/>.</summary>
public sealed partial class Visitor : Person, IListenFloorChange
{
    public const float WalkInWharfSpeed = 2.8f;

    private Node? _circleObj;

    /// <summary>Under special guests; yellow for those with three stars.</summary>
    public required Node blueCircle { get; init; }
    public required Node yellowCircle { get; init; }

    public VisitorInfo Info { get; private set; } = null!;
    public VisitorConfig Config { get; private set; } = null!;
    public RoleCollectionConfig? RoleConfig { get; private set; }

    /// <summary>
    /// A configured Duration of -1 means no limit; otherwise the time counted so far in Info is
    /// held against the stay that the scheme allows.
    /// </summary>
    public bool IsStayTimeOut => Config.Duration != -1 && Info.Duration >= CheckIn.Scheme.StayOf(Info, Config);

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    /// <param name="data">None for a passenger who is only for show.</param>
    public void Init(PersonData? data, VisitorInfo info)
    {
        Init(data);
        Info = info;
        Config = Assets.GetVisitorConfig(info.RoleType)!;
        RoleConfig = Assets.GetRoleCollectionConfig(info.RoleType);
        PersonSk.Figure = VisitorManager.I.GetVisitorSkData(info.SkeletonDataName) ?? VisitorManager.I.GetVisitorSkData(Config.SkName)!;
        PersonSk.Number = info.FaceOnCard ?? info.Id;
        PersonSk.Attire = Attire.Own;
        IsWatchAFilm = false;
        StopAnimation(VisitorAnimState.Front_idle, false);

        // Both go off, since the person before may have had the other colour. Level 3 gives
        // yellow, level 2 or no RoleConfig gives blue, and HideShadow(false) below lights the
        // chosen one.
        blueCircle.Active = yellowCircle.Active = false;
        bool isSpecial = data != null && Assets.SpecialRoleTypes.Contains(info.RoleType);
        _circleObj =
            !isSpecial ? null
            : RoleConfig?.Level > 2 ? yellowCircle
            : blueCircle;
        HideShadow(false);
        InitSigns();
        if (data == null)
            return;
        // ResetStatus(false) leaves the node listening, so it is removed first to avoid a second
        // entry. The call after that applies the present floor, without waiting for the next
        // change.
        FloorManager.RemoveListenFloorChange(this);
        FloorManager.ListenFloorChange(this);
        FloorChange(FloorManager.CurFloorId);
    }

    public void SaveInfo() => Save.SaveVisitorInfo(Info);

    public void SetFloor(int floor)
    {
        Data.Floor = floor;
        FloorChange(FloorManager.CurFloorId);
    }

    public void FloorChange(int cur) => ShowContent(cur == Data.Floor);

    /// <summary>Clothes follow the place.</summary>
    public override void Join(int pathId)
    {
        base.Join(pathId);
        PersonSk.Attire = pathId == Data.BuildingID && FsmImpl is BuildingFsmImpl room ? room.Attire : Attire.Own;
    }

    public override void HideShadow(bool hide)
    {
        base.HideShadow(hide);
        _circleObj?.Active = !hide;
    }

    /// <summary>Drops whatever was going on and belongs to no director any more.</summary>
    /// <param name="readyOutShip">Also stops living aboard: seen on any floor, and no longer stepped.</param>
    public void ResetStatus(bool readyOutShip)
    {
        StopWharfWalks();
        if (Data != null)
        {
            CancelWalk();
            CancelFsmDelay();
            // Comes before SetFSM(null, null), while FsmImpl still names the one in charge who has
            // to let go.
            FsmImpl?.RemoveVisitor(this);
            Data.ExitBuilding();
            Data.LineUpMark = -1;
        }
        SetFSM(null, null);
        IsWatchAFilm = false;
        CarriesPlate = false;
        GetUp();
        content.StopAnimations();
        content.Place = default;
        RotateAnimCon(0);
        SetAnimConZ(0);
        StandAtHeight(0);
        ShowMosaic(false);
        SetVisitorSaunaState(VisitorSaunaSate.None);
        ShowPlayer(true);
        ClearSigns();
        if (!readyOutShip)
            return;
        // Nobody will report floor changes to this node from here on, so one that was hidden on
        // another floor would stay hidden.
        ShowContent(true);
        FloorManager.RemoveListenFloorChange(this);
        VisitorManager.I.RemoveListenUpdate(this);
    }

    protected override void OnVisitorDurationUpdate(float addTime)
    {
        // Time counts only for special guests with a limit, and for residents only where the
        // scheme lets them leave.
        if (!Config.IsSpecial || Config.Duration == -1 || Info.IsResident && !CheckIn.Scheme.ResidentsLeave)
            return;
        // The cast drops the fraction: 1.9 adds 1.
        Info.Duration = Info.Duration.Plus((int)addTime);
        SaveInfo();
    }
}
