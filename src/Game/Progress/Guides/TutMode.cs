namespace Marivos;

/// <summary>The guides, and some moments beside them that are only reported.</summary>
public enum TutMode
{
    None,
    Plot,
    FirstFloor,
    Prologue,
    BuildRestaurant,
    Recruit,
    ConfirmVisitor,
    ManualOperation,
    MissionReward,
    DIY,
    SailSettle,
    SecondSail,
    Setport,
    Evaluate,
    PortRd,
    ClearArea,
    RecruitEmployee,
    ResidentVisitor,
    SkinShop,
    PassengerOrder,
    ChefCooking,
    PlateDelivery,
    Checkout,
    UnlockCheckin,
    Turntable,
    PortInvest,
    FindGoods,
}
