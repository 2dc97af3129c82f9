/*
 * Supplies a small working restaurant for the people tests. Open puts it in place of the regular
 * room, and its Host gives an arriving visitor a chair and an Eat task. Rest carries that task out
 * and hands the visitor on to pay, at a cashier if HireCashier was called.
 */
namespace Marivos.Tests;

/// <summary>The restaurant's room with the least life in it that a room can have: guests sit for a while, and pay.</summary>
public sealed class Canteen(RoomParts parts) : Building(parts)
{
    public const int Id = UICommon.TutorialRestaurantBId;
    public const int CashierId = 300003;

    /// <summary>
    /// Null until SetUp has run, so use it only on a room that Open has returned.
    /// </summary>
    public BuildingFsmImpl Director => FsmImpl!;

    public static Canteen Open(Robot robot)
    {
        string template = BuildingManager.TemplateOf(BuildingManager.I.GetBuildingInfo(Id)!.PrefabName, Id);
        var restaurant = robot.Get<Catalogue>().Make<Building>(template);
        // Borrows slot, look and container from the regular restaurant and is cached under Id
        // before CreateBuilding is called for that same Id.
        var canteen = new Canteen(new RoomParts(restaurant.Slot, restaurant.Look, restaurant.buildingContainer, []));
        BuildingManager.I.CacheBuildingObj(canteen, Id);
        BuildingManager.I.CreateBuilding(BuildingUpgradeEntrance.None, BuildingType.Restaurant, Id, isDefault: true);
        return canteen;
    }

    public void HireCashier()
    {
        UnlockNewEmployee(PayType.None, CashierId, false);
        Director.ContinueToRun();
    }

    protected override void SetUp() => FsmImpl = new Host(this);

    /// <summary>
    /// The cast throws for any employee who is not a Cashier.
    /// </summary>
    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee) => Director.AddCashier((Cashier)employee);

    private sealed class Host(Building building) : BuildingFsmImpl(building)
    {
        public override Attire Attire => Attire.Evening;

        /// <summary>
        /// Those in line and those still on their way count together: 4 and 1 let another in, 4 and
        /// 2 don't.
        /// </summary>
        public override bool CanEnter() => EntryLine.Count + OnTheRoadVisitors.Count < 6;

        protected override FSMState[] MakeStates(Visitor visitor) => [new Rest(visitor)];

        public override bool TryToConsume(Visitor visitor, bool isLineUp)
        {
            // The chair is taken before the visitor comes in and travels in the task, so Rest can
            // free the very same one.
            if (Take(FacilityType.DiningChair, visitor) is not { } chair)
                return false;
            ComeIn(visitor, isLineUp, new TaskInfo(VisitorFSMState.Eat) { Target = chair });
            return true;
        }
    }

    private sealed class Rest(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Eat)
    {
        protected override void Begin(TaskInfo task) =>
            Visitor.Walk(
                task.Target!,
                () =>
                {
                    Visitor.SitOn(task.Target!);
                    PerformDelay(
                        8,
                        () =>
                        {
                            Visitor.GetUp();
                            // The chair is freed before paying, so a wait at the till doesn't keep
                            // the next guest from sitting down.
                            FsmImpl.Free(task.Target);
                            FsmImpl.VisitorPrepareToPay(Visitor);
                        }
                    );
                }
            );
    }
}
