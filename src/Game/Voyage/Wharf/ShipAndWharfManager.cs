/*
 * Keeps the liner's outside view and, on arrival, splits the visitors into those who go ashore and
 * those who stay aboard. Init comes first, since it creates the ShipCtrl through which the view is
 * moved, tilted and filled. A voyage then runs through PrepareExitShip near the port,
 * ReachTheWharf on arrival and PrepareSail before the next departure. Visitors who leave lose
 * their saved record and join the ship's waiting line, while the others are spread over the decks
 * again.
 */
namespace Marivos;

/// <summary>Owns the liner as it is seen from outside, and decides in each port who goes ashore.</summary>
public sealed class ShipAndWharfManager : Manager<ShipAndWharfManager>
{
    /// <summary>People fit the gates and the houses of the ports at this size.</summary>
    public const float ScaleAshore = 0.6f;

    /// <summary>Out of sight of all decks.</summary>
    public static readonly Vector2 Parking = new(10000, 0);

    private const float TiltPerUnit = 7;
    private const float MostTilt = 1.1f;

    /// <summary>
    /// Set by the first PrepareExitShip of a voyage, so that repeated calls do not start the sound
    /// again; PrepareSail clears it for the next one.
    /// </summary>
    private bool _prepareExitShipMark;

    /// <summary>None in a game without a scene.</summary>
    public MarivosShipCtrl ShipCtrl { get; private set; } = null!;
    public WhartCtrl WharfCtrl => ShipCtrl.wharfCtrl;
    public MarivosBodyCtrl MarivosBody { get; private set; } = null!;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private SolicitingManager Soliciting => field ??= Get<SolicitingManager>();

    public void Init(MarivosBodyCtrl marivosBody)
    {
        MarivosBody = marivosBody;
        ShipCtrl = Get<AssetsManager>().MarivosShipPrefab!.Instantiate<MarivosShipCtrl>();
        // Parked before it joins the world, so that it does not first appear at its default place.
        HideShipObjcet();
        Get<Stage>().World.Add(ShipCtrl);
        ShipCtrl.Init();
    }

    public void PrepareExitShip()
    {
        if (!_prepareExitShipMark)
            AudioManager.PlayCountDown();
        _prepareExitShipMark = true;
    }

    public void PrepareSail()
    {
        _prepareExitShipMark = false;
        ShipCtrl.PrepareSail();
    }

    public void ReachTheWharf()
    {
        AudioManager.PlayOnce("se_Whaf");
        FloorManager.ChangeOutside(true);
        ShipCtrl.ReachTheWharf();
        // ToLookup judges everybody at once, before the loop below changes residents and records.
        // It also gives an empty group, not an error, when nobody leaves or nobody stays.
        ILookup<bool, Visitor> leaves = VisitorManager.I.AllVisitors.Values.ToLookup(Leaves);
        foreach (Visitor visitor in leaves[true])
        {
            VisitorInfo info = visitor.Info;
            if (info.IsResident)
                RemoveResidentVisitor(visitor);
            VisitorExitShip(visitor);
            Save.RemoveVisitorInfo(info.Id, true);
            if (info.IsStay)
                Soliciting.RemoveStayVisitor(info);
        }
        ResidentVisitorBehaviorReset(leaves[false]);
        Soliciting.RefreshSpecialVisitorInfos();
        Soliciting.CheckResidentListBtnTips(false);
        // Saved after both groups are dealt with, so that the changes of either are included.
        Save.SaveSolicitingData();
        Get<MainUIExecutor>().RefreshCapacity();
    }

    /// <summary>Somebody's stay ends while the liner lies in port.</summary>
    public void StayVisitorExitShip(Visitor visitor)
    {
        // Unlike an arrival, this sends nobody to the waiting line: the visitor is handed back
        // with Push, after the last use of its Info.
        if (CheckIn.Scheme.ResidentsLeave && visitor.Info.IsResident)
            RemoveResidentVisitor(visitor);
        visitor.ResetStatus(true);
        Save.RemoveVisitorInfo(visitor.Info.Id, true);
        Soliciting.RemoveStayVisitor(visitor.Info);
        Save.SaveSolicitingData();
        Get<MainUIExecutor>().RefreshCapacity();
        VisitorManager.I.Push(visitor);
        Soliciting.CheckResidentListBtnTips(true);
    }

    public void RemoveResidentVisitor(Visitor visitor) => Soliciting.RemoveResidentVisitorByTimeOut(visitor);

    public void SetShipSkin() => ShipCtrl?.Skin.SetSkinByType();

    public void HideShipObjcet() => ShipCtrl.Place = Parking;

    public void ShowShipObjcet() => ShipCtrl.Place = default;

    /// <summary>At sea the liner heels a little when the view is dragged.</summary>
    public void SetShipRate(float cameraY)
    {
        float tilt = cameraY * TiltPerUnit;
        // A tilt beyond the limit is ignored, not clamped: a cameraY of 0.1 turns the ship by
        // -0.7, but 0.2 would give 1.4, so the last rotation stays.
        if (ShipCtrl != null && !Save.SailingSaveData.IsAtWharf && FloorManager.IsOutsideNow() && MathF.Abs(tilt) <= MostTilt)
            ShipCtrl.Rotation = -tilt;
    }

    public void Event_SetCamera(SailingEventType sailingEventType)
    {
        ShipCtrl.SetCameraAnima(sailingEventType);
        Get<MainUIExecutor>().ShowAllMainUI(false);
    }

    public void Event_ExtraVisitor(SailingEventType sailingEventType) => ShipCtrl.ShowNewEvent(sailingEventType);

    public void HideEventPrefab() => ShipCtrl?.HideEventPrefab();

    public void HideNewEventPrefab() => ShipCtrl?.HideNewEventPrefab();

    /// <summary>
    /// A configured Duration of -1 means never. Otherwise a guest without IsStay leaves at the
    /// first port, and one with a stay of 3 remains at 2 and goes at 3. A resident keeps the cabin
    /// unless the scheme lets residents leave and the time is out.
    /// </summary>
    private static bool Leaves(Visitor visitor)
    {
        VisitorInfo info = visitor.Info;
        float stay = visitor.Config.Duration;
        bool keepsCabin = info.IsResident && !(CheckIn.Scheme.ResidentsLeave && visitor.IsStayTimeOut);
        return stay != -1 && (!info.IsStay || info.Duration >= stay) && !keepsCabin;
    }

    private void VisitorExitShip(Visitor visitor)
    {
        visitor.ResetStatus(true);
        ShipCtrl.Add(visitor);
        visitor.Place = ShipCtrl.ExitShipDoorPoint.Place;
        visitor.Scale = ScaleAshore;
        visitor.Z = OutsideDepth.Aboard;
        visitor.PlayAnimation(VisitorAnimState.Front_idle, false);
        ShipCtrl.VisitorAddToWaitingExitShip(visitor);
    }

    private void ResidentVisitorBehaviorReset(IEnumerable<Visitor> staying)
    {
        foreach (Building building in BuildingManager.I.GetAllBuildings(false))
            building.ResetStatus();
        foreach (Visitor visitor in staying)
        {
            visitor.Info.FinishConsult = false;
            visitor.SaveInfo();
            visitor.ResetStatus(false);
            // A floor that the ship does not have is replaced by floor 1, so the visitor still
            // lands on a deck.
            DeckFsmImpl.I.RandomVisitorInFloor(
                visitor,
                MarivosBody.FloorDic.ContainsKey(visitor.Data.Floor) ? visitor.Data.Floor : 1,
                false
            );
        }
    }
}
