namespace Marivos.Tests;

public sealed class RewardTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();

    private MarivosSaveModel Save => _robot.Get<MarivosSaveModel>();
    private GetRewardUIExecutor Rewards => _robot.Get<GetRewardUIExecutor>();
    private int Coins => Save.GetCoin().ToInt32();

    public void Dispose() => _robot.Dispose();

    [Theory]
    [InlineData(301, 100, 10)]
    [InlineData(299, 100, 1)]
    [InlineData(61 * 300, 100, 200)]
    [InlineData(int.MaxValue, 1, 200)]
    [InlineData(500, 0, 1)]
    public void Doubling_a_voyage_costs_by_its_worth(int earning, int levelReward, int price) =>
        Assert.Equal(price, GetRewardPanel.DoublePrice(earning, levelReward));

    [Fact]
    public void A_reward_grants_nothing_and_one_that_comes_meanwhile_waits_its_turn()
    {
        int before = Coins;
        string done = "";
        var first = new GetRewardInfo
        {
            RewardInfos = [new(GoodsType.diamond, 1), new(GoodsType.coin, 2), new(GoodsType.diamond, 3)],
            OnComplete = () => done += "a",
        };
        Rewards.Show(first);
        Rewards.Show(new GetRewardInfo { RewardInfos = [new(GoodsType.Oil, 4)], OnComplete = () => done += "b" });
        Assert.Equal([2, 1, 3], first.RewardInfos.Select(line => line.Value));
        _robot.TapAt(new Vector2(20)); // too early
        _robot.Run(3);
        Assert.True(MarivosManager.I.PauseMark);
        _robot.TapAt(new Vector2(20));
        _robot.Run(3);
        Assert.Equal("a", done);
        Assert.NotNull(_robot.FindText("+4"));
        _robot.TapAt(new Vector2(20));
        _robot.Run(1);
        Assert.Equal(("ab", before, false, false), (done, Coins, MarivosManager.I.PauseMark, Rewards.IsShowing));
        Assert.False(_robot.Get<SceneCreator>().CheckHadShowingPanel());
    }

    [Theory]
    [InlineData(20, 0, true)]
    [InlineData(19, 19, false)]
    public void Diamonds_double_a_rich_voyage_once(int diamonds, int left, bool doubled)
    {
        int earning = 6 * _robot.Get<AssetsManager>().GetMarivosLvGradeReward(1);
        int before = Coins;
        Save.PropertySaveData.Diamond = diamonds;
        Rewards.Show(new GetRewardInfo { Type = GetRewardPanelType.Settlement, RewardInfos = [new(GoodsType.coin, earning)] });
        _robot.Run(2);
        Vector2 button = _robot.PixelOf(((GetRewardPanel)Rewards.GetPanel()!).GetDoubleRewardBtn);
        for (int tap = 0; tap < 3; tap++)
        {
            _robot.TapAt(button);
            _robot.Run(0.25f);
        }
        Assert.Equal((left, before + (doubled ? earning : 0)), (Save.GetDiamond(), Coins));
    }

    [Theory]
    [InlineData(GetRewardPanelType.Mission, false)]
    [InlineData(GetRewardPanelType.Settlement, true)]
    public void The_card_holds_the_ship_and_waits_for_a_tap_or_for_the_answer_to_what_it_asks(GetRewardPanelType type, bool asks)
    {
        Rewards.Show(new GetRewardInfo { Type = type, RewardInfos = [new(GoodsType.coin, 10)] });
        _robot.Run(10);
        Assert.Equal((true, true), (Rewards.IsShowing, MarivosManager.I.PauseMark));
        _robot.TapAt(new Vector2(20));
        _robot.Run(2);
        Assert.Equal(asks, Rewards.IsShowing);
    }

    [Theory]
    [InlineData(GetRewardPanelType.Normal, 200, true, false)]
    [InlineData(GetRewardPanelType.Mission, 200, false, false)]
    [InlineData(GetRewardPanelType.Settlement, 200, false, true)]
    public void Only_the_rare_gets_confetti_and_only_something_is_doubled(GetRewardPanelType type, int coins, bool confetti, bool offer)
    {
        Rewards.Show(new GetRewardInfo { Type = type, RewardInfos = [new(GoodsType.coin, coins)] });
        _robot.Run(2);
        Assert.Equal((confetti, offer), (_robot.Look().OfType<Confetti>().Any(), _robot.Sees("GetDoubleRewardBtn")));
    }

    [Fact]
    public void A_break_that_fails_leaves_the_popup_usable_and_one_that_pays_doubles_it()
    {
        var card = Calvex.Instance.SponsorBreak;
        int before = Coins;
        Calvex.Instance.SponsorBreak = end => end(AdResult.FAIL);
        Rewards.Show(
            new GetRewardInfo
            {
                Type = GetRewardPanelType.SignDay,
                CanWatchAD = true,
                RewardInfos = [new(GoodsType.coin, 50)],
            }
        );
        _robot.Tap("GetDoubleRewardBtn", 5);
        _robot.Run(2);
        Assert.Equal(before, Coins);
        Calvex.Instance.SponsorBreak = card;
        _robot.Tap("GetDoubleRewardBtn", 5);
        _robot.Until(() => _robot.FindText("+100") != null, 5);
        _robot.Until(() => !Rewards.IsShowing, 5);
        Assert.Equal((before + 50, false), (Coins, MarivosManager.I.PauseMark));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_sponsor_break_answers_once_whatever_happens_to_it(bool hidden, bool tapped)
    {
        List<AdResult> answers = [];
        Calvex.Instance.ShowAd(AdType.VIDEO, answers.Add);
        _robot.Run(1);
        _robot.Escape();
        _robot.Get<UISystem>().HideBesidesBottomAllPanel();
        _robot.Run(0.5f);
        Assert.Empty(answers);
        if (hidden)
            _robot.Get<SponsorBreakExecutor>().Hide();
        if (tapped)
        {
            _robot.TapAt(new Vector2(960, 540));
            Assert.NotEmpty(answers);
        }
        _robot.Run(5);
        Assert.Equal([AdResult.REWARD], answers);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Flying_coins_reach_the_counter_even_when_they_are_called_off(bool cancelled)
    {
        var k = new Kit(_robot.Get<Catalogue>());
        MoneyBtn purse = k.Balances(1800).MoneyBtn();
        _robot.Get<Stage>().Canvas[EUILayer.center].Add(k.Root);
        purse.Init();
        CoinAnimUIExecutor flights = _robot.Get<CoinAnimUIExecutor>();
        for (int swarm = 0; swarm < 2; swarm++)
        {
            Save.AddCoin(700, AddPropertyType.Task);
            flights.FlyHome(new Vector2(500), GoodsType.coin);
            _robot.Run(0.2f);
            Assert.NotEqual(Save.GetCoin().ToString(), purse.View.Text);
            if (cancelled)
                flights.CancelAnim();
            _robot.Run(2);
            Assert.Equal(Save.GetCoin().ToString(), purse.View.Text);
        }
        Assert.Equal(CoinAnimPanel.AnimaUICount + 1, flights.GetPanel()!.Children.Count(icon => !icon.Active));
    }

    [Fact]
    public void The_curtain_makes_each_call_once_even_when_another_overtakes_it()
    {
        string calls = "";
        CutSenceExecutor curtain = _robot.Get<CutSenceExecutor>();
        curtain.Wipe(() => calls += "a", () => calls += "A");
        _robot.Run(0.3f);
        curtain.Wipe(() => calls += "b");
        _robot.Run(1);
        Assert.Equal("ab", calls);
        _robot.Run(1);
        Assert.Equal(("abA", false), (calls, curtain.IsShowing));
    }

    [Fact]
    public void A_toast_that_replaces_another_leaves_nothing_behind()
    {
        _robot.Get<ToastUIExecutor>().Show("one");
        _robot.Run(1);
        _robot.Get<ToastUIExecutor>().Show("two");
        _robot.Run(1);
        Assert.NotNull(_robot.FindText("two"));
        _robot.Run(1);
        Assert.False(_robot.Get<SceneCreator>().CheckHadShowingPanel());
    }

    [Fact]
    public void The_restart_prompt_closes_all_else_and_can_only_be_left_by_quitting()
    {
        _robot.Get<GameQuitUIExecutor>().Show();
        _robot.Get<RestartPanelExecutor>().Show(R.Strings.Main_title_fail, R.Strings.Main_des_wait);
        _robot.Escape();
        Assert.Equal((false, true), (_robot.Get<GameQuitUIExecutor>().IsShowing, MarivosManager.I.PauseMark));
        _robot.Tap("confirmBtn", 2);
        Assert.True(_robot.Game.QuitAsked);
    }

    [Theory]
    [InlineData("Reward"), InlineData("RewardDouble"), InlineData("SponsorBreak"), InlineData("Toast"), InlineData("Quit")]
    [InlineData("Restart"), InlineData("ShortOfCoins"), InlineData("ShortOfCertificates"), InlineData("ShortOfDiamonds")]
    [InlineData("WhileAway"), InlineData("Missions"), InlineData("LevelUp"), InlineData("NewFeature"), InlineData("LinerGrows")]
    [InlineData("StartAnew"), InlineData("RewardTip")]
    public void Texts_fit_in_every_language(string page)
    {
        Gallery.Open(_robot.Game, page);
        _robot.Run(1.25f);
        Assert.Empty(_robot.FindLongTexts());
    }
}
