/*
 * Drives screens and one card directly, taps their buttons through the robot and checks what
 * changed in the save, the ship or the running event. Some tests put the screen into the world
 * with Open, others fetch the executor from the robot and show it themselves. Several also check
 * that the pause or the focus a screen brought is gone once it has closed, since a leftover would
 * hold up the game behind it.
 */
namespace Marivos.Tests;

/// <summary>The screens that nothing in the game opens work all the same.</summary>
public sealed class UnopenedScreenTests
{
    /// <summary>
    /// The slider spans the whole tank, not just the free part: a tap at 0.655 of 100 means 65.5,
    /// and less the 40 already held that gives 26 after rounding. A tap below the present level, a
    /// tank filled past its brim and a tank of size zero all buy nothing, and then the dialog stays
    /// open.
    /// </summary>
    [Theory]
    [InlineData(40, 100, 0.655f, 26)]
    [InlineData(40, 100, 0.1f, 0)]
    [InlineData(40, 100, 0.999f, 60)]
    [InlineData(120, 100, 0.9f, 0)]
    [InlineData(0, 0, 0.5f, 0)]
    public void Oil_is_bought_between_what_is_in_the_tank_and_its_brim(int held, int tank, float tapped, int bought)
    {
        using Aboard game = Managing.Rich();
        game.Save.PropertySaveData.Oil = held;
        game.Save.PropertySaveData.MaxOil = tank;
        BigNum before = game.Save.GetCoin();
        BuyOilUIExecutor dealer = Open<BuyOilUIExecutor>(game, false);
        Slider slider = ((BuyOilPanel)dealer.GetPanel()!)._oilSlider.sliderArea;
        // The offset counts from the middle of the slider, so 0.5 is subtracted from the tapped
        // fraction.
        game.Robot.TapAt(game.Robot.PixelOf(slider, new Vector2((tapped - 0.5f) * slider.Width, 0)));
        game.Robot.Tap("buyOilBtn");
        int price = game.Robot.Get<AssetsManager>().GetMarivosLvInfo(game.Save.GetLv())!.FuelPricePort;
        Assert.Equal(held + bought, game.Save.PropertySaveData.Oil);
        Assert.Equal(bought * price, (before - game.Save.GetCoin()).ToDouble(), tolerance: 0.5);
        Assert.Equal(bought == 0, dealer.IsShowing);
    }

    [Theory, InlineData(0, false), InlineData(5, true)]
    public void Nobody_sails_from_the_pump_with_an_empty_tank(int held, bool sails)
    {
        using Aboard game = Managing.Rich();
        // The destination is set in both cases, so that the oil is all that differs between them.
        game.Robot.Get<SailingManager>().SetRandomEndPort();
        game.Save.PropertySaveData.Oil = held;
        Open<BuyOilUIExecutor>(game, true);
        game.Robot.Tap("sailBtn");
        Assert.Equal(sails, game.Robot.Within(3, () => !game.Robot.Get<SailingManager>().IsAtPort()));
    }

    [Fact]
    public void The_tug_asks_nothing_of_a_ship_that_lacks_nothing()
    {
        using Aboard game = Managing.Rich();
        BigNum before = game.Save.GetCoin();
        RescueUIExecutor tug = Open<RescueUIExecutor>(game);
        // Shows that the dialog did pause the ship; otherwise the last check would prove nothing.
        Assert.True(game.Ship.PauseMark);
        game.Robot.Tap("rescueBtn");
        Assert.Equal(before, game.Save.GetCoin());
        Assert.False(tug.IsShowing || game.Ship.PauseMark);
    }

    [Fact]
    public void The_invitation_opens_the_address_that_is_set()
    {
        using var game = new Aboard();
        var system = (NoSystem)game.Robot.Get<ISystemServices>();
        system.OnlineParams["DiscordURL"] = "https://pier.example/";
        Open<GoCommunityPanelExecutor>(game);
        game.Robot.Tap("GoCommunityBtn");
        Assert.Equal(["https://pier.example/"], system.OpenedAddresses);
        Assert.False(game.Ship.PauseMark);
    }

    /// <summary>
    /// An unreadable duration leaves 400 in the record and must not keep the other fields from
    /// being saved. The kind is stored as soon as its toggle is tapped, while the typed fields are
    /// checked after closing.
    /// </summary>
    [Theory, InlineData("250", 250), InlineData("long", 400)]
    public void The_notes_on_vibration_are_saved_even_if_the_duration_is_no_number(string typed, int kept)
    {
        using var game = new Aboard();
        var panel = (VibrationPanel)Open<VibrationExecutor>(game).GetPanel()!;
        Assert.True(panel.Kinds[VibrationType.Pattern].isOn);
        game.Robot.Tap("HeavyToggle");
        Assert.Equal(VibrationType.Heavy, Stored().VibrationType);
        panel.customInput.Text = typed;
        panel.coinAnimInput.Text = "1, 2";
        game.Robot.Tap("closeBtn");
        Assert.Equal(kept, Stored().Custom);
        Assert.Equal([1, 2], Stored().CoinAnimParam);

        // Reads the record through the storage at each call, so the checks see what was saved and
        // not what the panel shows.
        VibrationData Stored() => game.Robot.Get<StorageSystem>().ReadData<VibrationData>("VibrationDataPath")!;
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_camera_follows_a_guest_until_the_player_or_the_guest_leaves(bool guestLeaves)
    {
        using var game = new Aboard();
        Visitor guest = Crowd.Board(1)[0];
        // The view starts at Outside, and the focus has to bring it to the guest's own floor.
        FloorManager.ChangeFloor(FloorManager.Outside, true);
        FocusVisitorUIExecutor focus = game.Robot.Get<FocusVisitorUIExecutor>();
        focus.Show(guest);
        game.Robot.Until(() => focus.GetPanel()!.isTweenEnd, atMost: 10);
        game.Robot.Run(4);
        Assert.True(guest.Data.IsFollowing && game.Ship.IsFocusingVisitor);
        Assert.Equal(guest.Data.Floor, FloorManager.CurFloorId);
        Assert.InRange(Vector2.Distance(game.Robot.Get<Camera>().Place, guest.WorldPlace), 0, 1);

        // Taken before the guest leaves, so that the checks below read the same record whatever
        // Push does with the Visitor.
        PersonData data = guest.Data;
        if (guestLeaves)
            VisitorManager.I.Push(guest);
        else
            game.Robot.Tap("backBtn");
        game.Robot.Run(1);
        Assert.False(focus.IsShowing || data.IsFollowing || game.Ship.IsFocusingVisitor);
        Assert.False(game.Robot.Get<SceneViewCtrl>().IsPaused);
        game.Robot.Tap("settingBtn", atMost: 2);
    }

    /// <summary>
    /// A free place reports the choice first and the hiding second, and the joined string checks
    /// that order. If the place is in use, the tap calls neither and the card stays up.
    /// </summary>
    [Theory, InlineData(false, "chosen hidden"), InlineData(true, "")]
    public void The_card_of_a_guest_confirms_anybody_but_the_one_who_lives_there(bool inUse, string calls)
    {
        using var game = new Aboard();
        List<string> heard = [];
        VisitorInfoItem card = GuestTemplates.VisitorInfoItem(game.Robot.Get<Catalogue>());
        game.Robot.Get<Stage>().Canvas[EUILayer.center].Add(card);
        var guest = new SolicitingVisitorInfo(RoleType.Geshou) { InUse = inUse };
        card.Init(guest, Aboard.Cabin, _ => heard.Add("chosen"), () => heard.Add("hidden"));
        game.Robot.Run(0.5f);
        game.Robot.Tap("confirmBtn");
        game.Robot.Run(0.5f);
        Assert.Equal(calls, string.Join(' ', heard));
        Assert.Equal(inUse, card.Shown);
    }

    /// <summary>
    /// Accepting with adBtn keeps the whale and reports the video; declining with closeBtn ends the
    /// event without that report. Neither pays anything.
    /// </summary>
    [Theory, InlineData("adBtn", SailingEventType.Whale), InlineData("closeBtn", SailingEventType.None)]
    public void A_performance_ends_the_running_event_only_if_it_is_declined(string button, SailingEventType afterwards)
    {
        using var sea = new AtSea(SailingEventType.Whale);
        sea.Robot.Until(() => sea.Events.CurEvent() == SailingEventType.Whale, atMost: 2000);
        GuestPerformancePanelExecutor offer = sea.Robot.Get<GuestPerformancePanelExecutor>();
        // A fresh list is put in only once the event runs, so reports from the voyage before it
        // cannot count.
        List<string> reports = [];
        ((NoSystem)sea.Robot.Get<ISystemServices>()).Events = reports;
        offer.Show();
        sea.Robot.Run(0.5f);
        sea.Robot.Tap(button);
        sea.Robot.Until(() => !offer.IsShowing, atMost: 30);
        Assert.Equal(afterwards, sea.Events.CurEvent());
        Assert.Empty(sea.Paid);
        Assert.Equal(button == "adBtn", reports.Exists(line => line.Contains(AdjustTokens.EventVideo)));
    }

    [Fact]
    public void The_dialog_of_the_chest_also_pays_for_a_lost_thing()
    {
        using var sea = new AtSea(SailingEventType.Wallet);
        sea.Robot.Until(() => sea.Events.FindGoodsVisitor != null);
        // The chest's dialog is shown during a Wallet event, so the one payment must carry Seek as
        // its source and the searching visitor must be cleared.
        sea.Robot.Get<OpenTreasurePanelExecutor>().Show(false);
        sea.Robot.Run(0.5f);
        Assert.Empty(sea.Robot.FindLongTexts());
        sea.Robot.Tap("TakeBtn");
        Assert.Equal(nameof(AddPropertyType.Seek), Assert.Single(sea.Paid).Source);
        Assert.Null(sea.Events.FindGoodsVisitor);
    }

    /// <summary>
    /// Shows the executor with the given arguments, an empty array if there are none, and runs half
    /// a second so that the panel is there before a test reaches into it.
    /// </summary>
    private static T Open<T>(Aboard game, params object?[] args)
        where T : UIExecutor, new()
    {
        T executor = Stowaway.Board<T>(game.Robot.Get<Stage>().World);
        executor.Show(args);
        game.Robot.Run(0.5f);
        return executor;
    }
}
