/*
 * Moves a restaurant's chef between waiting and cooking. In the idle state he reports himself free
 * and asks the director for an order; in the cooking state he works it off at the stove, hands
 * over the dish and goes back to idle. The director is the restaurant's state machine, so both
 * states work only for a chef employed in a Restaurant.
 */
namespace Marivos;

/// <summary>The four last only name how long cooking takes in each kind of restaurant.</summary>
public enum ChefFSMState
{
    Idle = 3000,
    Cook = 100000,
    Cook_Restaurant = 9003,
    Cook_FruitJuiceShop = 9007,
    Cook_PetHouse = 9025,
    Cook_WestRestaurant = 9080,
}

/// <summary>Cooks one dish after the other, and never leaves the stove.</summary>
public sealed class Chef : Employee
{
    public const int AskForWork = 0;
    public const int Cook = 1;

    public RestaurantFsmImpl Director => (RestaurantFsmImpl)FsmImpl!;

    protected override OperationType Operation => ((Restaurant)Building).CookOperationType;
    /// <summary>
    /// Resting means asking for work, so a chef sent to rest looks for an order at once.
    /// </summary>
    protected override (Enum, int)? Rest => (ChefFSMState.Idle, AskForWork);
}

public sealed class ChefIdleState(Chef chef) : EmployeeFSMState(chef, ChefFSMState.Idle)
{
    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd != Chef.AskForWork)
            return;
        chef.PlayOriAnim();
        // He is marked free before he asks, so the director sees an idle chef when it hands out
        // orders.
        chef.Data.Status = PersonStatus.Idle;
        chef.Director.ChefAcceptOrder();
    }
}

public sealed class ChefCookState(Chef chef) : EmployeeFSMState(chef, ChefFSMState.Cook, Chef.Cook)
{
    protected override void Begin(TaskInfo task)
    {
        chef.Face(chef.Director.Meal.Stove, chef.Director.Meal.Cooking);
        // The dish is done when the delay runs out, and the same delay drives the progress
        // display.
        PerformDelay(chef.WorkTime(FsmImpl.CaluCookTime()), Next, chef.SetWorkProgress);
    }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        // Skipping leads to the same end as the full cooking time, so the dish is handed over
        // either way.
        if (cmd == CommonFSMMsg.Skip)
            Next();
    }

    private void Next()
    {
        chef.HideProgress(true);
        // The dish is placed by the chef's current task, so this has to happen before ChefToIdle
        // gives him another.
        chef.Director.SelectIdleFoodPoint(chef.FirstTask());
        RestaurantFsmImpl.ChefToIdle(chef);
    }
}
