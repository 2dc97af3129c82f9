/*
 * Checks how a cabin's rent is earned, kept and paid out, with and without a lobby manager.
 * Without one, the rent waits at the cabin for a tap; with one, it goes to the safe, whose cash,
 * count and state live in the lobby's save data. The constructor sets up a cabin with a resident
 * and the desk of the manager, and tests then put the lobby into the state they need by writing to
 * that data. FinishCycle brings the rent due without waiting out a whole cycle.
 */
namespace Marivos.Tests;

public sealed class RentTests : IDisposable
{
    private readonly Aboard _deck;
    private readonly GuestRoom _cabin;
    private readonly ServiceCenterBase _desk;
    private readonly LobbyMgrSaveData _lobby;

    /// <summary>
    /// The visitor has to be in the save before the game starts, and the cabin must stand before he
    /// can move in. The id 7 ties the three steps together, and RefreshResident makes the cabin
    /// take notice of him.
    /// </summary>
    public RentTests()
    {
        _deck = new Aboard(
            5,
            before: stored =>
            {
                stored.SaveVisitorInfo(new VisitorInfo(7, RoleType.Model, BuildingType.None, UICommon.NoBId, "Visitor_400001", true, 9000));
                stored.AddNewVisitorId(7);
            }
        );
        _cabin = _deck.Put<GuestRoom>(101001);
        _desk = _deck.Put<ServiceCenterBase>(102006);
        _lobby = _deck.Robot.Get<LobbyManager>().GetLobbyMgrSaveData(1);
        _deck.Robot.Get<SolicitingManager>().SetResidentVisitor(_cabin.Data, 7);
        _cabin.RefreshResident();
    }

    private BigNum Coins => _deck.Save.GetCoin();

    public void Dispose() => _deck.Dispose();

    /// <summary>
    /// One second at double speed must add about 2 to the timer. The rent is then tapped and
    /// collected again by a direct call, and the coins may rise by one rent only.
    /// </summary>
    [Fact]
    public void Rent_grows_in_game_time_waits_and_is_paid_once()
    {
        MarivosManager.I.HandleSpeedUp(2);
        _deck.Robot.Run(1);
        Assert.InRange(_cabin.Data.ChargingTimer, 1.8f, 2.1f);
        FinishCycle();
        BigNum before = Coins;
        Assert.True(_cabin.RentCash > BigNum.Zero);
        _deck.Tap(_cabin.incomeView.collectCoinBtn);
        _cabin.OnIncomeViewCollectClick();
        Assert.Equal(before + _cabin.RentCash, Coins);
        Assert.True(_cabin.incomeView.progressBtn.Shown && !_cabin.incomeView.collectCoinBtn.Shown);
        int stars = _deck.Robot.Get<AssetsManager>().GetRoleLevel(RoleType.Model);
        Assert.Equal((stars, stars), (_cabin.incomeView.progressBtn.Stars.Lit, _cabin.incomeView.collectCoinBtn.Stars.Lit));
    }

    /// <summary>
    /// The safe holds 20 payments, so the one added to 19 fills it. The timer then rests at 0
    /// instead of starting a new cycle, and moves again once the safe is emptied.
    /// </summary>
    [Fact]
    public void A_full_safe_halts_the_cabins_until_it_is_emptied()
    {
        _lobby.State = LobbyMgrState.Owned;
        _lobby.StoreCoinCount = 19;
        BigNum before = Coins;
        FinishCycle();
        _deck.Robot.Run(1);
        Assert.Equal((before, 20, 0f, true), (Coins, _lobby.StoreCoinCount, _cabin.Data.ChargingTimer, _desk.lobbyMgrView.maxCon.Shown));
        _deck.Tap(_desk.lobbyMgrView.headBtn);
        _deck.Robot.Run(0.5f);
        // Only one rent is paid out, since the count of 19 was set without any cash behind it.
        Assert.Equal((before + _cabin.RentCash, 0, "0"), (Coins, _lobby.StoreCoinCount, _desk.lobbyMgrView.headBtn.Amount.Text));
        Assert.True(_cabin.Data.ChargingTimer > 0);
    }

    /// <summary>
    /// The rent falls due while there is no manager and so waits at the cabin. When he arrives and
    /// is upgraded, it must turn up in his safe once, neither lost nor doubled.
    /// </summary>
    [Fact]
    public void Rent_that_waits_outlasts_an_upgrade_of_the_manager()
    {
        FinishCycle();
        _lobby.State = LobbyMgrState.Owned;
        _deck.Robot.Get<LobbyManager>().LobbyManagerUpgrade(_lobby);
        _desk.RefreshLobbyMgr();
        Assert.Equal((_cabin.RentCash, 1), (_lobby.StorageCash, _lobby.StoreCoinCount));
    }

    [Theory]
    [InlineData(0, LobbyMgrState.None)]
    [InlineData(50, LobbyMgrState.WaitReceive)]
    public void A_hire_runs_out_and_leaves_what_was_stored(int stored, LobbyMgrState after)
    {
        _lobby.State = LobbyMgrState.AD;
        _lobby.Timer = 125.7f;
        _lobby.StorageCash = stored.ToBigNum();
        _desk.RefreshLobbyMgr();
        // The fraction is dropped: 125.7 seconds are shown as 125, which is 2 minutes and 5
        // seconds.
        Assert.Equal("02:05", _desk.lobbyMgrView.progressCon.Text);
        _lobby.Timer = 0.2f;
        _deck.Robot.Run(0.4f);
        Assert.Equal(after, _lobby.State);
        // The left side of the pair is evaluated first, so the state is read after the cash has
        // been received. With nothing stored, the call reports false and the state stays None.
        Assert.Equal((stored > 0, LobbyMgrState.None), (_desk.ReceiveStorageCash(), _lobby.State));
    }

    /// <summary>
    /// The next level costs 15 certificates, so 14 is the last count that falls short.
    /// </summary>
    [Theory]
    [InlineData(14, false)]
    [InlineData(15, true)]
    public void The_managers_button_goes_by_the_price_of_his_next_level(int certificates, bool afforded)
    {
        _lobby.State = LobbyMgrState.Owned;
        _deck.Save.PropertySaveData.EmployeeCertificate = certificates;
        MarivosManager.I.CurDiyMode = DIYMode.Upgrade;
        Assert.False(_desk.lobbyMgrUpgradeView.Shown, "while another room is managed");
        // The ship's mode alone does not concern the desk; its button appears only when the desk
        // itself is told of the change.
        _desk.OnDiyModeChanged(DIYMode.Upgrade);
        Assert.Equal(afforded ? Theme.Yellow : Theme.Green, _desk.lobbyMgrUpgradeView.setBtn.Body.Tone);
        Assert.True(_desk.lobbyMgrUpgradeView.Shown && !_desk.lobbyMgrView.Shown && !_cabin.incomeView.Shown);
    }

    /// <summary>
    /// The 15 certificates are just the price of the next level, and one finished cycle leaves
    /// something to collect. Reaching level 2 is not enough, as the diary must also show that the
    /// safe was emptied.
    /// </summary>
    [Fact]
    public void The_robot_empties_the_safe_and_buys_a_larger_one()
    {
        _lobby.State = LobbyMgrState.Owned;
        _deck.Save.PropertySaveData.EmployeeCertificate = 15;
        _desk.RefreshLobbyMgr();
        FinishCycle();
        var player = new RobotPlayer(_deck.Robot);
        Assert.True(player.PlayUntil(() => _lobby.Lv == 2, atMost: 200), string.Join('\n', player.Diary.Lines));
        Assert.True(player.Diary.Count(Deed.Safe) > 0);
    }

    /// <summary>
    /// With a length of 0 the timer would have reached its end at every step, so a second of play
    /// must still store nothing.
    /// </summary>
    [Fact]
    public void A_cycle_without_a_length_pays_nothing()
    {
        _lobby.State = LobbyMgrState.Owned;
        _cabin.Data.Buff.ChargingTime = 0;
        _deck.Robot.Run(1);
        Assert.Equal(0, _lobby.StoreCoinCount);
    }

    /// <summary>
    /// Puts the timer 0.05 short of the end and runs past it. The remaining time lets the rent be
    /// booked and its marker appear, and is too short for a second payment as long as the cycle is
    /// not itself a fraction of a second.
    /// </summary>
    private void FinishCycle()
    {
        _cabin.Data.ChargingTimer = _cabin.Data.Buff.ChargingTime - 0.05f;
        _deck.Robot.Run(0.4f);
    }
}
