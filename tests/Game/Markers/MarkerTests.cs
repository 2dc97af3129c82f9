/*
 * Follows the markers that float over the deck through their states: building slots, rubble,
 * tills, jobs and the tennis ball. A test typically changes the save or the room directly, lets
 * the robot run for a moment, and then compares what is shown with what was stored. Changes made
 * behind the game's back need their announcement too, such as CallOnLevelUp after a new level or a
 * refresh after new coins. Times given to the robot are seconds, and the speed set with
 * HandleSpeedUp decides how much game time passes in them.
 */
namespace Marivos.Tests;

public sealed class MarkerTests : IDisposable
{
    private const int Restaurant = 102001;
    private const int Area = 200002;
    private const int CoveredCabin = 101004;

    /// <summary>
    /// xUnit creates the class anew for each test and each row of data, so every one starts with
    /// its own ship at level 3 and Dispose ends it.
    /// </summary>
    private readonly Aboard _deck = new(3);

    private Robot Robot => _deck.Robot;

    public void Dispose() => _deck.Dispose();

    /// <summary>
    /// With exactly the cost in hand the slot can be built, and the check says so even with hints
    /// switched off; only the visible tip follows the switch. One coin less takes the tip away but
    /// leaves the build button.
    /// </summary>
    [Fact]
    public void A_slot_goes_from_site_to_builder_to_room()
    {
        BuildingOptionView slot = MarivosManager.I.GetBuildingOptionView(Restaurant)!;
        _deck.Save.PropertySaveData.Coin = slot.BConfig.CoinCost.ToBigNum();
        foreach (bool hints in (bool[])[false, true])
        {
            _deck.Save.MissionSaveData.RedDotSwitch = hints;
            Assert.Equal((true, hints), (slot.CheckBuildAndUpgradeTips(), slot.buildTips.Shown));
        }
        _deck.Save.ReduceCoin(1.ToBigNum());
        Assert.True(Robot.Sees($"Slot{Restaurant}/buildBtn") && slot.placeholder.Shown && !slot.buildTips.Shown);

        // The last argument is false so that the builder appears; with true, as in Put, the room
        // would stand at once and the middle state would be missed.
        BuildingManager.I.CreateBuilding(BuildingUpgradeEntrance.None, BuildingType.Restaurant, Restaurant, false);
        Building room = BuildingManager.I.GetBuilding(Restaurant, true)!;
        Robot.Run(0.5f);
        Assert.True(Robot.Sees("speedUpBtn") && slot.placeholder.Shown && !slot.buildIcon.Shown);
        room.CompleteBuild();
        Assert.True(room.buildCompleteView!.Shown && !room.buildingContainer.Shown && !Robot.Sees("speedUpBtn"));
        // The view of the finished build covers the room for a while, and only after it has gone
        // may the room show and the placeholder disappear.
        Robot.Run(3.1f);
        Assert.True(room.buildingContainer.Shown && !room.buildCompleteView.Shown && !slot.placeholder.Shown);
    }

    /// <summary>
    /// At level 3 a tap on the rubble only names the level it needs, which is 4. Once cleared, the
    /// area is saved at the tap, while its slots stay shut until the rubble has been removed.
    /// </summary>
    [Fact]
    public void Rubble_is_saved_as_cleared_at_the_tap_and_opens_its_slots_when_it_is_gone()
    {
        MarivosFloor deck = MarivosManager.I.MarivosBody.GetFloor(1);
        LockAreaView area = deck.LockAreaViews[Area];
        BuildingOptionView slot = deck.BuildingOptionViewDic[CoveredCabin];
        Assert.True(area.UnLockIcon.Shown && !area.ClearBtnIcon.Shown);
        _deck.Tap(area.UnLockIcon);
        Assert.NotNull(Robot.FindText(I18n.GetFormattedText(R.Strings.Diy_des_Grade, 4)!));
        _deck.Save.PropertySaveData.Lv = 4;
        _deck.Save.CallOnLevelUp();
        _deck.Tap(area.ClearBtnIcon);
        // Stands for a second tap while the rubble is still on its way out, which must neither
        // fail nor open the slots early.
        area.OnClearBtnClick();
        Assert.True(_deck.Save.IsAreaUnlock(Area) && !slot.optionBtn.Shown && !slot.placeholder.Shown);
        Robot.Until(() => area.Destroyed, 4);
        Assert.True(slot.optionBtn.Shown && slot.placeholder.Shown && !deck.Look.Rubble[Area].Shown);
    }

    [Fact]
    public void The_cargo_hold_can_be_cleared_since_a_mission_asks_for_it()
    {
        const int Hold = 200008;
        const int Cargo = 104007;
        // The level is read from the configuration, so the test stays just below and then exactly
        // at the limit if that number changes.
        int level = Robot.Get<AssetsManager>()._BuildingUnlockingInfos[Hold].Level;
        Rise(level - 1);
        FloorManager.ChangeLowerHold(true);
        LockAreaView area = MarivosManager.I.MarivosBody.GetFloor(FloorManager.LowerHold).LockAreaViews[Hold];
        _deck.Tap(area.UnLockIcon);
        Assert.NotNull(Robot.FindText(I18n.GetText(R.Strings.Main_des_tips_trade)!));
        Rise(level);
        _deck.Tap(area.ClearBtnIcon);
        Robot.Until(() => area.Destroyed, 4);
        Assert.True(_deck.Save.IsAreaUnlock(Hold) && _deck.Buildings.GetBuilding(Cargo)!.buildingContainer.Shown);

        // Setting the level alone tells nobody; the call after it lets the markers react.
        void Rise(int to)
        {
            _deck.Save.PropertySaveData.Lv = to;
            _deck.Save.CallOnLevelUp();
        }
    }

    /// <summary>
    /// Two payments are waiting. A capacity of 2 is therefore full and 3 is not, while -1 must not
    /// count as full although 2 is more than it.
    /// </summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    [InlineData(-1, false)]
    public void A_till_shows_when_it_is_full_and_pays_at_a_tap(int capacity, bool full)
    {
        Building room = _deck.Put<Building>(Restaurant);
        BuildingCollectCoin till = room.CollectCoinView!;
        till.RefreshCoinCapacity(capacity);
        room.Data.StoreCoin = 1500.ToBigNum();
        room.Data.StoreCoinCount = 2;
        room.RefreshCollectCoin(true);
        Robot.Run(0.4f);
        // Refreshing again after the marker has popped up must leave it at full scale, not start
        // the pop anew.
        room.RefreshCollectCoin(true);
        Assert.Equal((full, 1f, $"{1500.ToBigNum()}"), (till.btn.Badge.Shown, till.Scale, till.btn.Amount.Text));
        Assert.Empty(Robot.FindLongTexts());
        BigNum before = _deck.Save.GetCoin();
        _deck.Tap(till.btn);
        Assert.Equal((before + 1500.ToBigNum(), false, false), (_deck.Save.GetCoin(), till.Shown, till.IsStuffed));
    }

    /// <summary>
    /// Both jobs last 2 seconds. The 9 seconds before the first tap must not count, then 2 seconds
    /// pass without a report, and the next 0.01 brings the only one. The second job has run just as
    /// long, but is removed before that step and must stay silent even when updated directly.
    /// </summary>
    [Fact]
    public void A_job_begins_at_the_first_tap_reports_once_and_never_after_it_was_closed()
    {
        Building room = _deck.Put<Building>(Restaurant);
        // At speed 0 the game's own clock adds nothing, so the jobs advance only by the updates
        // given by hand.
        MarivosManager.I.HandleSpeedUp(0);
        var kitchen = new Kitchen(room);
        ManualOperationView done = Raise(0);
        ManualOperationView closed = Raise(3);
        kitchen.OnUpdate(9, 9);
        _deck.Tap(done.manualBtn);
        closed.ForceBegin();
        kitchen.OnUpdate(1, 2);
        // Beginning a job that already runs must not set it back, or the 0.01 below would not
        // finish it.
        done.ForceBegin();
        room.RemoveOperationView(closed);
        Assert.Empty(kitchen.Finished);
        kitchen.OnUpdate(0.01f, 0.01f);
        closed.OnUpdate(9);
        Assert.Equal([done], kitchen.Finished);
        Assert.False(done.Shown || done.IsWorking);

        // The two jobs stand 3 units apart, so the tap on one cannot land on the other.
        ManualOperationView Raise(float x) =>
            room.AddOperationView(OperationType.Cook, 2, room.WorldPlace + new Vector2(x, 0), kitchen, null);
    }

    /// <summary>
    /// A marker that shrank in step with the view would keep 4/9 of its width, about 0.44, between
    /// sizes 4 and 9. The range asks for clearly more, yet still for some shrinking.
    /// </summary>
    [Fact]
    public void Markers_keep_most_of_their_size_on_the_screen_at_every_zoom()
    {
        Box marker = MarivosManager.I.GetBuildingOptionView(Restaurant)!.buildIcon;
        Assert.InRange(PixelsAt(9) / PixelsAt(4), 0.7f, 0.9f);

        // Measures one unit of the marker's own width in pixels, as the distance between its
        // origin and a point one unit to the right.
        float PixelsAt(float size)
        {
            Robot.Get<SceneViewCtrl>().SetMainCamera(marker.WorldPlace, size);
            Robot.Run(0.1f);
            return Robot.PixelOf(marker, Vector2.UnitX).X - Robot.PixelOf(marker).X;
        }
    }

    /// <summary>
    /// Waits for the ball to set out from the start, from the other end and from the start again.
    /// The last turn has only just happened, so the ball must still be close to its starting place.
    /// </summary>
    [Fact]
    public void The_rally_goes_to_and_fro()
    {
        var deck = Robot.Get<Catalogue>().Make<MarivosFloor>("Floor2");
        Robot.Get<Stage>().World.Add(deck);
        TennisTween rally = deck.All<TennisTween>()[0];
        foreach (bool byFirst in (bool[])[true, false, true])
            Robot.Until(() => rally.IsStart == byFirst, 2);
        Assert.True(Vector2.Distance(rally.ball.Place, rally.startPos) < 0.2f);
    }

    [Fact]
    public void At_double_speed_the_tennis_ball_takes_half_its_time()
    {
        var deck = Robot.Get<Catalogue>().Make<MarivosFloor>("Floor2");
        Robot.Get<Stage>().World.Add(deck);
        TennisTween rally = deck.All<TennisTween>()[0];
        MarivosManager.I.HandleSpeedUp(2);
        Robot.Until(() => rally.IsStart, 2);
        // A quarter of a second at double speed is half a second of game time. The share below is
        // 0 at the start and 1 at the end, so the ball must be about midway.
        Robot.Run(0.25f);
        Assert.InRange((rally.ball.X - rally.startPos.X) / (rally.endPos.X - rally.startPos.X), 0.4f, 0.65f);
    }

    /// <summary>
    /// A bare kitchen that admits no guest and has no states, so that nothing but the jobs acts on
    /// the room. It lists each finished job in order, and a job reported twice would appear twice.
    /// </summary>
    private sealed class Kitchen(Building room) : BuildingFsmImpl(room)
    {
        public List<ManualOperationView> Finished { get; } = [];

        public override bool CanEnter() => false;

        public override void HandleOperationComplete(ManualOperationView view, TaskInfo? task) => Finished.Add(view);

        protected override FSMState[] MakeStates(Visitor visitor) => [];
    }
}
