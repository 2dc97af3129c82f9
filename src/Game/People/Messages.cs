/*
 * Gives the numbers and names by which passengers are told what to do and how to look. A task
 * carries a state's name and a message number: Person.PerformTask switches the FSMSystem to that
 * state unless it is already on, then hands it the number, which arrives in OnHandleMessage. The
 * messages are plain ints that the compiler cannot tell apart, so a number has its meaning only
 * together with the state that receives it.
 */
namespace Marivos;

/// <summary>What a passenger may be doing. The number also finds its length in the table of behaviour times.</summary>
public enum VisitorFSMState
{
    /// <summary>
    /// The values are written out, so a new member can go anywhere without shifting the others. No
    /// member is 0, so a field left unset names none of these states.
    /// </summary>
    Idle = 1000,
    Walk = 1001,
    LineUp = 1002,
    Stroll = 1003,
    ConvertFloor = 1004,
    CommonManual = 1005,
    OrderFood = 1006,
    PayTheBill = 1007,
    Exit = 1008,
    Sleep = 1009,
    SitOnSofa = 1010,
    ServiceAsk = 1011,
    Consult = 9040,
    Eat = 9001,
    Order_Restaurant = 9002,
    Pay_Restaurant = 9004,
    Drink = 9005,
    OrderDrink_FruitJuiceShop = 9006,
    Pay_FruitJuiceShop = 9008,
    CinemaLineUp = 1100,
    Lift = 1101,
    WatchFilm = 9009,
    Pay_Cinema = 9011,
    Sleep_Lv1 = 9012,
    Sleep_Lv2 = 9013,
    Toilet_Lv2 = 9014,
    SitOnSofa_Lv2 = 9015,
    Toilet = 9016,
    Wash = 9017,
    Information = 9018,
    PickUp = 9020,
    Wear = 9021,
    Pay_ClothingShop = 9022,
    Eat_PetHouse = 9023,
    Order_PetHouse = 9024,
    Pay_PetHouse = 9025,
    PickGift = 9028,
    Pay_GiftStore = 9029,
    ForedeckSit = 9030,
    ForedeckSide = 9031,
    ForedeckStand = 9032,
    BuffetTake = 9033,
    BuffetEat = 9034,
    Pay_Buffet = 9036,
    ServiceAsk_F2 = 9037,
    /// <summary>
    /// The values follow no order: 2000 here, and 3000 and 3100 further down, stand among numbers
    /// above 9000, so a range cannot pick out a group of states.
    /// </summary>
    Yoga = 2000,
    Weightlifting = 9039,
    RunningMachine = 9040,
    Spinning = 9041,
    RestChair = 9042,
    Pay_Gym = 9043,
    Massage_Hydrotherapy = 9044,
    Bathtub_Hydrotherapy = 9045,
    Chiar_Hydrotherapy = 9046,
    Pay_Hydrotherapy = 9047,
    Drink_Pub = 9048,
    Order_Pub = 9049,
    Pay_Pub = 9050,
    YLZX_PlayTexasState = 9051,
    YLZX_PlaySlot = 9052,
    YLZX_PlayGame = 9053,
    YLZX_PlayFootBall = 9054,
    Pay_YLZX = 9055,
    ServiceAsk_F3 = 9056,
    PlayBowling = 9057,
    PlaySquash = 9058,
    PlayBasketBall = 9059,
    GoToRest = 9060,
    Pay_Arena = 9061,
    JewelryPickUp = 9063,
    Pay_Jewelry = 9064,
    VipRoomSofaState = 9065,
    VipRoomSleepState = 9066,
    VipYangTaiSitState = 9067,
    VipMaTongState = 9068,
    VipBathRoom = 9069,
    VipWashState = 9070,
    OperaHouseVisitorState = 3000,
    OperaHouseTicketState = 9071,
    OperaHouseToWatchState = 9072,
    Pay_OperaHouse = 9073,
    SaunaRoomState = 3100,
    SaunaRoomBedState = 9074,
    SaunaRoomChangeState = 9075,
    SaunaRoomSeatState = 9076,
    Pay_SaunaRoom = 9077,
    Eat_WesternRestaurant = 9078,
    Order_WesternRestaurant = 9079,
    Pay_WesternRestaurant = 9081,
    ObservationDeckSitState = 9082,
    ObservationDeckTelescopeState = 9083,
}

/// <summary>Plain numbers, so that no message needs a cast. Some are used twice, by states that never meet.</summary>
public static class VisitorFSMMsg
{
    public const int Enter = 0;
    public const int WatchMovie = 1;
    public const int CompleteWatchMovie = 2;
    public const int StrollIdle = 3;
    public const int StrollExit = 4;
    /// <summary>
    /// LineUp, Toilet and Exit are also members of VisitorFSMState, with other numbers: LineUp is
    /// 1002 as a state and 5 as a message.
    /// </summary>
    public const int LineUp = 5;
    public const int Toilet = 6;
    public const int Exit = 7;
    public const int LiftUp = 9;
    public const int LiftDown = 10;
    /// <summary>
    /// Person.CancelFsmDelay sends this first and CommonFSMMsg.CancelDelay straight after. Each
    /// goes to the state that is on at that moment, so if this one causes a switch, the new state
    /// hears the second.
    /// </summary>
    public const int ForceExit = 100011;
    public const int TriggerEvent = 12;
    public const int Resume = 13;
    public const int ManualOrder = 14;
    public const int ManualPay = 15;
    public const int ManualToAuto = 16;
    public const int ManualToShoping = 17;
    public const int StartYoga = 18;
    public const int EndYoga = 19;
    public const int ReadyTexasPokerMsg = 20;
    public const int StartTexasPokerMsg = 21;
    public const int EndTexasPokerMsg = 22;
    public const int PubSitDownMsg = 23;
    public const int PubOderDrinkMsg = 24;
    public const int PubManualOrder = 25;
    public const int WaitForPay = 26;
    public const int CompletePay = 27;
    public const int GotoPay = 28;
    public const int PayProgress = 29;
    public const int OrderProgress = 30;
    public const int ConsultProgress = 31;
    public const int PubOrderProgress = 32;
    /// <summary>
    /// 37 to 40 return below as GotoRestMsg to EnterSofaMsg. SwitchFsmState delivers its message
    /// even where Perform found no such state and changed nothing, so a GotoRestMsg sent along with
    /// an unknown state would reach the current one as 37, the same as FindGoodsCD.
    /// </summary>
    public const int FindGoodsCD = 37;
    public const int CancelFindGoodsCD = 38;
    public const int SceneryCD = 39;
    public const int CancelSceneryCD = 40;
    public const int WaitSquashMsg = 33;
    public const int PlaySquashMsg = 34;
    public const int PlayBowlingMsg = 35;
    public const int PlayBasketBallMsg = 36;
    public const int GotoRestMsg = 37;
    public const int EnterChairMsg = 38;
    public const int EnterShowCaseMsg = 39;
    public const int EnterSofaMsg = 40;
    public const int ClimbStairsMsg = 41;
    public const int SpecialPay = 42;
    public const int VipGotoSofaMsg = 43;
    public const int VipSleepMsg = 44;
    public const int VipYangTaiChairMsg = 45;
    /// <summary>
    /// Equal to the one above, so one switch cannot have a case for both; the state that is on
    /// decides which is meant.
    /// </summary>
    public const int VipMaTongMsg = 45;
    public const int VipSinkWashMsg = 46;
    public const int ObservationDeckSitMsg = 47;
    public const int ObservationDeckTelescopeMsg = 48;
    public const int OperaHouseTicketMsg = 49;
    public const int OperaHouseToWatchMsg = 50;
    public const int OperaHouseFindSeatMsg = 51;
    public const int OperaHouseGoOutMsg = 52;
    public const int SaunaRoomChangeMsg = 53;
    public const int SaunaRoomSeatMsg = 54;
    public const int SaunaRoomWaitChiropracticMsg = 55;
    public const int SaunaRoomEndChiropracticMsg = 56;
    public const int SaunaRoomOrderProgress = 57;
}

/// <summary>What everybody understands.</summary>
public static class CommonFSMMsg
{
    /// <summary>
    /// Neither number here occurs in VisitorFSMMsg, so a state can tell these two from a visitor's
    /// messages.
    /// </summary>
    public const int CancelDelay = 10000;
    public const int Skip = 10001;
}

/// <summary>The poses of a passenger.</summary>
public enum VisitorAnimState
{
    /// <summary>
    /// Lies outside the poses because 0 is one of them: a field left unset means Back_ask, so None
    /// has to be assigned.
    /// </summary>
    None = -1,
    Back_ask = 0,
    Back_food = 1,
    Back_idle = 2,
    Back_juice = 3,
    Back_read = 4,
    Back_sit = 5,
    Back_sit_cinema = 6,
    Back_walk = 7,
    Back_walk_cinema = 8,
    Back_washhand = 9,
    Back_spining = 10,
    Back_sidesit = 11,
    Back_sitplay = 12,
    Back_tablesoccer = 13,
    Back_take = 14,
    Back_standplay = 15,
    Back_sing = 16,
    Back_jushou = 17,
    Back_money = 18,
    Front_food = 20,
    Front_idle = 21,
    Front_juice = 22,
    Front_lie = 23,
    Front_read = 24,
    Front_sit = 25,
    Front_walk = 26,
    Front_walk_cinema = 27,
    Front_run = 28,
    Front_weightlifting = 29,
    Front_jumpingjack = 30,
    Front_sidesit = 31,
    Front_sitplay = 32,
    Front_tablesoccer = 33,
    Front_take = 34,
    Front_halfrecline = 35,
    Front_sing = 36,
    Front_jushou = 37,
    Front_dance = 38,
    Front_popdance = 39,
    Front_huladance = 40,
    Front_stepdance = 41,
    Front_money = 42,
    /// <summary>
    /// Back poses resume here after the Front ones, so the side cannot be told by comparing
    /// numbers: 18, 43 and 44 are Back, 42 and 45 are Front.
    /// </summary>
    Back_PlayBowling = 43,
    Back_PlaySquash = 44,
    Front_Shot = 45,
}

/// <summary>What the player does by hand where nobody works yet.</summary>
public enum VisitorManualType
{
    /// <summary>
    /// As the first member this is 0, the value of a field that nobody has set.
    /// </summary>
    None,
    Order,
    Pay,
    OrderPubDrink,
    Consult,
    CallChiropractor,
}

public enum VisitorSaunaSate
{
    None,
    Seat,
    idle,
}
