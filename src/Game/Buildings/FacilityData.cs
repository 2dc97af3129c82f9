/*
 * Holds the vocabulary that rooms, guests and tasks share about places and manual work, and the
 * live record of who occupies a place. FacilityData is the one with behaviour: it pairs a status
 * with a visitor id, and its two methods write both together, so that an idle place names nobody.
 * FacilityInfo points to a place by type and custom id without carrying its state. The operation
 * types describe work left to the player, and OperationTimeOutData carries the waiting time of
 * such work.
 */
namespace Marivos;

/// <summary>
/// Each value is written out, so adding a member does not shift the others. The declaration order
/// says nothing about the numbers: ClothingPickUp is 12001 although it stands among the 1400s.
/// </summary>
public enum FacilityType
{
    None = 0,
    DiningChair = 1000,
    Signboard = 1001,
    DrinksDesk = 1002,
    Cabinet = 1003,
    CookingBench = 1004,
    PrepareFoodDesk = 1005,
    ColdCupboard = 1006,
    DiningTable = 1007,
    FoodPoint = 1099,
    GuestRoomLv1Light = 1100,
    Bed = 1101,
    Sofa = 1102,
    GuestRoomPicture = 1103,
    RoomLv2Drawer = 1200,
    RoomLv2BedSet = 1201,
    RoomLv2BedsideTable = 1202,
    RoomLv2SofaSet = 1203,
    RoomLv2Light = 1204,
    BuyTicketPoint = 1300,
    CinemaSeat = 1301,
    CinemaSeatSuit = 1302,
    CinemaCommodities = 1303,
    CinemaBigScreen = 1304,
    CinemaBillboard = 1305,
    CinemaLisureArea = 1306,
    CinemaCraneMachine = 1307,
    CinemaReceptionDesk = 1308,
    CinemaAmbientLighting = 1309,
    ClothingSignboard = 1400,
    ClothingMirror = 1401,
    ClothingShowcase = 1402,
    ClothingFittingRoom = 1403,
    ClothingPickUp = 12001,
    GymYoga = 1600,
    GymWeightlifting = 1601,
    GymRunningMachine = 1602,
    GymSpinning = 1603,
    GymRestChair = 1604,
    PubDrink = 1700,
    BuffetChair = 1800,
    BuffetFood = 1801,
    BuffetIceCream = 1802,
    BuffetDrinks = 1803,
    BuffetCake = 1804,
    HydrotherapyMassage = 1900,
    HydrotherapyBathtub = 1901,
    HydrotherapyChair = 1902,
    GiftStoreGoodsShelf = 1903,
    GiftStoreShoppingPoint = 1904,
    PetHouseFoodPoint = 1905,
    YLZX_Slot = 2000,
    YLZX_GameMachine = 2001,
    YLZX_FootBall = 2002,
    YLZX_Texas_Chair = 2003,
    YLZX_TexasEnter_Point = 2004,
    ServiceAsk = 2100,
    PayPoint = 11000,
    LineUpPoint = 11001,
    ConsultPoint = 11002,
    Toilet = 13000,
    Wash = 13001,
    Information = 13002,
    ForedeckChair = 13003,
    ForedeckSide = 13004,
    ForedeckStand = 13005,
    BowlingFacility = 30003,
    PlaySquashFacility = 30004,
    LockerRoomFacility = 30005,
    BasketBallFacility = 30006,
    JewelryChairFacilityPoint = 30007,
    JewelryShowFacilityPoint = 30008,
    JewelrySofaFacilityPoint = 30009,
    VipRoomBedFacilityPoint = 30010,
    VipRoomSofaFacilityPoint = 30011,
    VipRoomChairFacilityPoint = 30012,
    VipRoomMaTongFacilityPoint = 30013,
    VipRoomSinkFacilityPoint = 30014,
    VipRoomBathFacilityPoint = 30015,
    ObservationDickSit = 30016,
    ObservationDickTelescope = 30017,
    OperaHousePianoFacilityPoint = 30018,
    OperaHouseSeatFacilityPoint = 30019,
    OperaHouseTicketMachineFacilityPoint = 30020,
    ExitDesignatedFacilityPoint = 30021,
    SaunaRoomBedFacilityPoint = 30022,
    SaunaRoomSeatFacilityPoint = 30023,
    SaunaRoomChangeFacilityPoint = 30024,
    CentreConsoleFacilityPoint = 30025,
    ComputerLeftFacilityPoint = 30026,
    ComputerRightFacilityPoint = 30027,
}

public enum FacilityStatus
{
    /// <summary>
    /// Idle comes first and so is zero, which makes it the status of a newly made FacilityData.
    /// </summary>
    Idle,
    Busy,
    Reserve,
}

/// <summary>One place that a room offers at its level: a seat, a bed, a machine, a till.</summary>
/// <param name="id">The custom id of its trigger.</param>
public sealed class FacilityData(string id, FacilityType type)
{
    /// <summary>
    /// Marks a place without a visitor. It is the starting value too, since a plain int would start
    /// at 0 and read as visitor 0.
    /// </summary>
    public const int Nobody = -1;

    public string Id => id;
    public FacilityType Type => type;
    public FacilityStatus Status { get; set; }
    public int VisitorID { get; set; } = Nobody;

    public void SetIdle()
    {
        Status = FacilityStatus.Idle;
        VisitorID = Nobody;
    }

    /// <summary>
    /// The place must be free for this visitor, because an earlier id is overwritten without a
    /// check.
    /// </summary>
    public void VisitorUse(int visitorID)
    {
        Status = FacilityStatus.Busy;
        VisitorID = visitorID;
    }
}

/// <summary>Names such a place in a task.</summary>
public sealed record FacilityInfo(FacilityType Type, string CustomId);

/// <summary>What the player does by hand where staff is missing.</summary>
public enum OperationType
{
    /// <summary>
    /// The values are counted from zero by position, so a new member in the middle would renumber
    /// those after it.
    /// </summary>
    None,
    Cook,
    Drink,
    Clean,
    Deal,
    Yoga,
    Cash,
    Sing,
    Order,
    Consult,
    Pay,
    Chiropractic,
    TakeFood,
}

/// <summary>
/// Numbered apart from OperationType, so the two must not be cast into each other: Order is 1 here
/// and 8 there.
/// </summary>
public enum OperationTimeOutType
{
    None,
    Order,
    Cook,
    TakeFood,
    Pay,
}

/// <summary>How long something has been waiting for the player's tap.</summary>
public sealed class OperationTimeOutData(OperationTimeOutType type, Node tarTrans)
{
    public OperationTimeOutType Type => type;
    public Node TarTrans => tarTrans;
    /// <summary>
    /// Starts at zero and moves only when a caller writes it; nothing in this class counts.
    /// </summary>
    public float Timer { get; set; }
}

/// <summary>From where the player began a build or an upgrade.</summary>
public enum BuildingUpgradeEntrance
{
    None,
    Build,
    Interface_build,
    Mission,
}
