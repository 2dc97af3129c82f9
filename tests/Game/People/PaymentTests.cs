/*
 * Takes guests through the canteen's payment, by the player's tap or by a cashier. Without a
 * cashier a guest waits in CommonManual until tapped; with one, bills go into the till until
 * StoreCoinCount reaches the cashier's own limit. Info.IsReception marks a guest as served, which
 * the tests use to see who has paid.
 */
namespace Marivos.Tests;

public sealed class PaymentTests : IDisposable
{
    private readonly HeadlessRobot _robot = Crowd.Ship();
    private readonly Canteen _canteen;

    public PaymentTests() => _canteen = Canteen.Open(_robot);

    private MarivosSaveModel Save => _robot.Get<MarivosSaveModel>();
    private BuildingFsmImpl Director => _canteen.Director;

    public void Dispose() => _robot.Dispose();

    [Fact]
    public void The_player_takes_the_money_once_however_often_he_taps()
    {
        Visitor guest = Crowd.Board(1)[0];
        _robot.Until(() => guest.Is(VisitorFSMState.CommonManual));
        // Worked out before the tap, as the coins change with it.
        BigNum expected = Save.GetCoin() + Director.CaluEarning(guest);
        _canteen.Focus(true, 4);
        _robot.Run(1);

        _robot.Tap(guest.payBox);
        // Together with the tap before and the click in the Exit state below, the guest is asked
        // to pay three times, but coins and ConsumeCount may go up only once.
        guest.OnManualClick(VisitorManualType.Pay);
        _robot.Until(() => guest.Is(VisitorFSMState.Exit));
        guest.OnManualClick(VisitorManualType.Pay);
        _robot.Until(() => guest.FsmImpl != Director);

        Assert.Equal(expected, Save.GetCoin());
        Assert.Equal((1, Attire.Own), (guest.Data.ConsumeCount, guest.PersonSk.Attire));
        Assert.True(Save.LoadVisitorInfo(guest.Info.Id)!.IsReception);
    }

    [Fact]
    public void A_new_cashier_serves_all_who_wait_at_several_desks_until_the_till_is_full()
    {
        Visitor[] guests = Crowd.Board(3);
        _robot.Until(() => guests.Any(guest => guest.Is(VisitorFSMState.CommonManual)) && Director.PayLineUpVisitors.Count == 2);
        // As if the room had three desks.
        foreach (Visitor guest in Director.PayLineUpVisitors.ToArray())
        {
            Director.PayLineUpVisitors.Remove(guest);
            guest.Do(new TaskInfo(VisitorFSMState.PayTheBill) { Target = _canteen.FindTriggers(FacilityType.PayPoint)[0] });
        }
        _robot.Until(() => guests.All(guest => guest.Is(VisitorFSMState.CommonManual)));

        // Hired without HireCashier, since that would set her to work before the till is filled
        // up.
        _canteen.UnlockNewEmployee(PayType.None, Canteen.CashierId, false);
        int room = Director.Cashier!.StoreCoinCount;
        // Leaves room for two bills, so the third guest must still be unserved when the till is
        // full.
        _canteen.Data.StoreCoinCount = room - 2;
        Director.ContinueToRun();
        _robot.Run(2 * Director.CaluPayTime() + 1);
        Assert.Equal(room, _canteen.Data.StoreCoinCount);
        Visitor last = Assert.Single(guests, guest => !guest.Info.IsReception);

        _canteen.Data.StoreCoinCount = 0;
        Director.CheckWaitPayVisitor();
        _robot.Until(() => last.Info.IsReception, Director.CaluPayTime() + 1);
        // StoreCoin holds the money and StoreCoinCount the number of bills. Resetting the count
        // leaves the money, so all three bills are in the sum.
        Assert.Equal((BigNum)(3 * Director.CaluEarning(last)), _canteen.Data.StoreCoin);
    }

    [Fact]
    public void In_a_crowd_everybody_gets_through_both_lines_and_no_place_stays_taken()
    {
        _canteen.HireCashier();
        Visitor[] guests = Crowd.Board(12);
        bool lined = false;
        _robot.Stepped += () =>
        {
            // Emptied after each step, so that a full till never holds up the crowd.
            _canteen.Data.StoreCoinCount = 0;
            lined = lined || Director.LineUpVisitors.Count > 1;
        };
        _robot.Until(() => guests.All(guest => guest.Info.IsReception), 600);
        // Shows that a line really formed; without one the test would prove little.
        Assert.True(lined);

        // The room has to empty before the places are checked, since guests still inside rightly
        // hold theirs.
        _canteen.Data.CompleteBuild = false;
        _robot.Until(() => !guests.Any(Director.Holds), 300);
        Assert.All(
            _canteen.FacilitiesDataDic.Values.SelectMany(places => places.Values),
            place => Assert.Equal(FacilityStatus.Idle, place.Status)
        );
    }

    [Fact]
    public void Training_brings_speed_a_bigger_till_and_a_uniform_without_interrupting_the_work()
    {
        _canteen.HireCashier();
        Cashier cashier = Director.Cashier!;
        Figure look = cashier.PersonSk.Figure;
        string work = cashier.PersonSk.Playing;
        int till = cashier.StoreCoinCount;
        // Four upgrades in all. Figure, animation and limit were noted before, so the comparison
        // spans the whole training.
        for (int level = 1; level < 5; level++)
            _canteen.EmployeeUpgrade(PayType.None, Canteen.CashierId);

        Assert.NotSame(look, cashier.PersonSk.Figure);
        Assert.Equal(work, cashier.PersonSk.Playing);
        Assert.True(cashier.StoreCoinCount > till && cashier.CaluBehaviorTimeByWorkTime(5) < 5);
    }

    [Fact]
    public void A_bill_is_rounded_to_even_and_a_broken_room_takes_four_fifths()
    {
        VisitorConfig rich = _robot.Get<Tables>().Rows<VisitorConfig>(nameof(VisitorConfig)).First(role => role.AdditionalBenefits == 1.5f);
        Visitor guest = Crowd.Board(1, rich.RoleType)[0];
        _canteen.Data.Buff.Earning = 15;
        // 15 times 1.5 is 22.5, which becomes 22.
        Assert.Equal(22, Director.CaluEarning(guest));
        _canteen.Data.IsBroken = true;
        // Four fifths of the rounded 22 is 17.6, and the fraction is dropped. Taken from 22.5 it
        // would be 18, so the order of the steps matters.
        Assert.Equal(17, Director.CaluEarning(guest));
    }
}
