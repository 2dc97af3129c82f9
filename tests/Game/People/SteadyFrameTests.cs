using Marivos.Play;

namespace Marivos.Tests;

/// <summary>They run alone: collections that other tests cause would be counted as this thread's bytes.</summary>
[CollectionDefinition(nameof(SteadyFrameTests), DisableParallelization = true), Collection(nameof(SteadyFrameTests))]
public sealed class SteadyFrameTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_frame_in_which_a_hundred_guests_walk_allocates_nothing(bool atSea)
    {
        Machine machine = HeadlessRobot.Bare() with
        {
            Screen = new NoScreen(2560, 1080) { AtlasSize = 8192 },
            PictureCache = new Blanks(),
        };
        using Game game = Parade.FullShip(machine, atSea);
        Parade.Rehearse(game);
        Parade.SetOut(game);
        int[] before = Countdowns();

        List<long> bytes = Parade.Allocations(game, 600);

        Assert.All(before.Zip(Countdowns()), seconds => Assert.InRange(seconds.First - seconds.Second, 9, 10));
        Assert.Equal("", string.Join(", ", bytes.Index().Where(frame => frame.Item > 0).Select(frame => $"{frame.Index}: {frame.Item} B")));
        Assert.InRange(VisitorManager.I.AllVisitors.Values.Count(guest => guest.PersonSk.Stance == Stance.Walk), 100, 200);
        Assert.True(game.Frame.Sprites.Length > 1000, "the deck and its people were drawn");
        Assert.True(game.Get<Stage>().Calls < 1000, $"{game.Get<Stage>().Calls} calls in a frame: hidden widgets should rest");
        Assert.Empty(game.Get<Log>().TakeErrors());
    }

    [Fact]
    public void A_frame_in_which_a_speed_up_runs_down_beside_all_other_clocks_allocates_nothing()
    {
        using Game game = Parade.FullShip(HeadlessRobot.Bare() with { PictureCache = new Blanks() }, atSea: true);
        var save = game.Get<MarivosSaveModel>();
        Parade.Rehearse(game);
        Parade.SetOut(game);
        save.BuySpeedUp(isAD: false);
        game.Get<MainUIExecutor>().RefreshSpeeding();
        Parade.Play(game, 1.5f);
        float before = save.SpeedUpSaveData.Timer;

        Assert.Equal(0, Parade.Allocations(game, 150).Sum());

        float stored = JsonUtils.ToObject<SpeedUpSaveData>(game.Get<Store>()["SpeedUpSaveDataPath"])!.Timer;
        Assert.InRange(before - stored, 1, 150 * Parade.FrameTime + 0.1f); // what is left of it is saved, in the player's seconds
    }

    [Theory]
    [InlineData("MainWithEverything")]
    [InlineData("LiveryBundle")]
    [InlineData("PassCardInUse")]
    [InlineData("LiveryWardrobe")]
    [InlineData("LiveryShopAurora")]
    public void An_open_screen_full_of_moving_things_allocates_nothing(string page)
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { PictureCache = new Blanks() });
        Gallery.Open(robot.Game, page);
        Parade.Allocations(robot.Game, 600);
        Assert.Equal(0, Parade.Allocations(robot.Game, 120).Sum());
    }

    private static int[] Countdowns()
    {
        GiftManager gifts = GiftManager.I;
        return
        [
            gifts.SailingStarGiftData.time,
            gifts.EndlessGiftData.time,
            gifts.DailyGiftData.MaxTime,
            gifts.ShinMergeGiftData.ActivityTime,
            (int)TimeSpan.ParseExact(ShopADManager.I.UpdateMoneyCDText(), @"mm\:ss", null).TotalSeconds,
        ];
    }
}
