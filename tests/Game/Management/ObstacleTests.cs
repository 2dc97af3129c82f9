/*
 * Plays the moments when a build or an upgrade is held up and checks what the player is offered
 * instead. Most tests start a rich ship, bring about one shortage (busy engineers, running work,
 * power or water), open the build screen and tap through the panels by button name. The results
 * are then read from the save, so a wrong charge shows up as a difference from the starting purse
 * or diamonds. Where a flow should end on deck, AssertBackAboard also requires that the screen is
 * closed and no pause is left behind.
 */
namespace Marivos.Tests;

/// <summary>What stands between the player and a build, and the ways around it.</summary>
public sealed class ObstacleTests
{
    /// <summary>
    /// The upgrade of the first room keeps the engineer busy, so the build tap leads to an offer,
    /// and buying it leaves the build screen open and the ship paused. With a second room begun,
    /// the next build tap leads to the hurry panel instead. The coins stay whole to the end because
    /// the juice bar itself is never paid for; only diamonds go, once for the engineer and once for
    /// hurrying.
    /// </summary>
    [Fact]
    public void Busy_hands_lead_to_a_second_engineer_and_then_to_hurrying()
    {
        using Aboard game = Managing.Rich();
        Building slow = game.Build(Aboard.Restaurant, 3);
        game.Buildings.BuildingUpgrade(slow);
        game.Screen.OpenBuild(Aboard.JuiceBar);
        game.Tap("buildingBtn", "buyBtn");
        int diamonds = Managing.Diamonds - game.Robot.Get<AssetsManager>().StoreOffers["gift_boatman_b"].Diamonds;
        Assert.Equal((diamonds, true, true), (game.Save.GetDiamond(), game.Screen.IsShowing, game.Ship.PauseMark));

        Building quick = game.Begin(Aboard.Cabin);
        quick.Data.TimeCold = 600;
        game.Tap("buildingBtn");
        var hurry = (BuildSpeedUpPanel)game.Robot.Get<BuildSpeedUpUIExecutor>().GetPanel()!;
        Assert.Equal(R.Strings.Build_des_construction, hurry.TitleText.Key);
        // The price is read before the tap, since it belongs to a panel which that tap closes.
        diamonds -= int.Parse(((PriceButton)game.Robot.Find("diamondBuyBtn")!).Price.Text);
        game.Tap("diamondBuyBtn");
        // Only the cabin may be finished: the older upgrade must still be running, or the diamonds
        // went to the wrong work.
        Assert.Equal((true, true), (quick.Data.CompleteBuild, slow.Data.IsUpgrading));
        Assert.Equal((diamonds, Managing.Purse.ToBigNum()), (game.Save.GetDiamond(), game.Save.GetCoin()));
        game.AssertBackAboard();
    }

    /// <summary>
    /// The panel is opened for the room with 240 seconds left. After 120 the other work, which had
    /// 60, is done, yet the panel must stay and ask half its first price for the 120 still to go.
    /// After 120 more the room finishes by itself, so the panel closes and no diamond is spent.
    /// </summary>
    [Fact]
    public void Hurrying_grows_cheaper_and_is_no_longer_on_offer_when_its_own_work_has_ended()
    {
        using Aboard game = Managing.Rich();
        Building room = game.Begin(Aboard.Restaurant);
        Building other = game.Begin(Aboard.JuiceBar);
        room.Data.TimeCold = 240;
        other.Data.TimeCold = 60;
        game.Robot.Get<BuildSpeedUpUIExecutor>().Show(room);
        int price = Price();
        game.Pass(120);
        game.Robot.Run(1);
        Assert.Equal((true, price / 2), (other.Data.CompleteBuild, Price()));
        game.Pass(120);
        game.Robot.Run(1);
        Assert.Equal((true, Managing.Diamonds), (room.Data.CompleteBuild, game.Save.GetDiamond()));
        game.AssertBackAboard();

        // Reads the label anew at each call, so the second call sees the price as redrawn.
        int Price() => int.Parse(((PriceButton)game.Robot.Find("diamondBuyBtn")!).Price.Text);
    }

    /// <summary>
    /// In the first row both are short and power must be named; in the second, 999 power is enough
    /// and only water is left to miss.
    /// </summary>
    [Theory, InlineData(0, 0, "ic_common_electric_power_s"), InlineData(999, 0, "ic_common_water_s")]
    public void Power_is_missed_before_water_and_the_shut_hold_is_explained(int power, int water, string icon)
    {
        using Aboard game = Managing.Rich(level: 2);
        game.Save.PropertySaveData.Power = power;
        game.Save.PropertySaveData.Water = water;
        game.Screen.OpenBuild(Aboard.Restaurant);
        game.Tap("buildingBtn");
        Assert.Equal(icon, ((NoneWaterAndElectricityPanel)game.Robot.Get<NoneWaterAndElectricityExecutor>().GetPanel()!).conIcon.Shows);
        // The names are looked up one at a time, so each tap may open the panel that holds the
        // next button. Both closing taps are needed, or the pause would outlast the test.
        game.Tap("getBtn", "room0/btn", "FloorBuildDetailsPanel/closeBtn", "FloorUnlockHintPanel/closeBtn");
        Assert.Equal(Managing.Purse.ToBigNum(), game.Save.GetCoin());
        game.AssertBackAboard();
    }

    [Theory, InlineData(0), InlineData(-1)]
    public void A_room_may_draw_just_what_the_others_leave_and_says_how_much_that_is(int spare)
    {
        using Aboard game = Managing.Rich();
        game.Build(Aboard.JuiceBar);
        // The draw of the juice bar has to be counted before UseElectric is read, as the limit
        // below is built on it.
        game.Buildings.RefreshUseWaterAndElectric();
        int need = game.Buildings.GetBuildingInfo(Aboard.Restaurant)!.ElectricCost;
        // Leaves the restaurant its need plus the spare. If it needed 10, a spare of 0 would read
        // "+10 of 10 left" and build, while -1 would read "+10 of 9 left" in the bad tint and be
        // refused.
        game.Save.PropertySaveData.Power = game.Buildings.UseElectric + need + spare;
        game.Screen.OpenBuild(Aboard.Restaurant);
        Label power = ((DiyPanel)game.Screen.GetPanel()!)._buildOrUpLevelView.electricityText;
        Assert.Equal(($"+{need} of {need + spare} left", spare < 0 ? Theme.Bad : Theme.Good), (power.Text, power.Tint));
        game.Tap("buildingBtn");
        Assert.Equal(spare < 0, game.Buildings.GetBuilding(Aboard.Restaurant, true) == null);
    }

    /// <summary>
    /// The first tap only moves on within the feast, so the callback must not have run yet.
    /// Counting the calls, rather than setting a flag, also catches a callback that runs twice.
    /// </summary>
    [Fact]
    public void The_feast_of_a_deck_waits_for_its_cards_and_then_calls_back()
    {
        using Aboard game = Managing.Rich();
        int calls = 0;
        var feast = game.Robot.Get<FloorUnlockNewUIExecutor>();
        feast.Show(2, (Action)(() => calls++));
        game.Tap("continueBtn");
        Assert.Equal((true, 0), (feast.IsShowing, calls));
        game.Tap("continueBtn");
        Assert.Equal((false, 1), (feast.IsShowing, calls));
        game.AssertBackAboard();
    }

    [Theory]
    [InlineData(nameof(ManagementPages.BuildingUpgrade)), InlineData(nameof(ManagementPages.BuildingStyles))]
    [InlineData(nameof(ManagementPages.StaffInfo)), InlineData(nameof(ManagementPages.StaffAutomation))]
    [InlineData(nameof(ManagementPages.BuildingSpeedUp)), InlineData(nameof(ManagementPages.FloorLocked))]
    [InlineData(nameof(ManagementPages.ResidentChoose)), InlineData(nameof(ManagementPages.LobbyManagerHire))]
    public void Its_texts_fit_in_every_language(string page)
    {
        // No ship is needed here: the page is opened straight from the gallery and given 3 seconds
        // to settle before its texts are measured.
        using var robot = new HeadlessRobot();
        Gallery.Open(robot.Game, page);
        robot.Run(3);
        List<string> tooLong = robot.FindLongTexts();
        Assert.True(tooLong is [], string.Join('\n', tooLong));
    }
}
