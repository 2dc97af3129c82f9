namespace Marivos.Tests;

public sealed class PassScreenTests : IDisposable
{
    private readonly Aboard _game = new(level: 9, before: Seasoned);

    private Robot Robot => _game.Robot;
    private MarivosSaveModel Save => _game.Save;
    private PassCardManager Pass => Robot.Get<PassCardManager>();
    private UIPanel? Panel => Robot.Get<PassCardPanelUIExecutor>().GetPanel();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(300, 50 + 24, false)]
    [InlineData(249, 249, true)]
    public void A_locked_gift_offers_its_row_which_is_paid_once_and_then_gives_each_gift_once(int purse, int left, bool lacks)
    {
        Save.PropertySaveData.Diamond = purse;
        Open();
        Robot.Tap(Gift(PassCardType.VipCard, 4).GiftBtn);
        Assert.Equal(purse, Save.GetDiamond());
        Robot.Run(0.5f);
        Robot.Tap("buyBtn", 2);
        Robot.Run(0.5f);
        GiftBtnItem gift = Gift(PassCardType.VipCard, 4);
        Assert.Equal(!lacks, gift.GiftNotice.Active);
        Robot.TryTap(gift.GiftBtn);
        Robot.Run(2);
        Robot.TryTap(gift.GiftBtn);
        Assert.Equal((left, !lacks), (Save.GetDiamond(), gift.GetLogo.Active));
        Assert.Equal(lacks, Robot.Get<NotEnoughDiamondExecutor>().IsShowing);
        Assert.False(Robot.Get<PassCardBuyPanelUIExecutor>().IsShowing);
    }

    [Fact]
    public void A_click_on_the_offer_of_a_row_that_is_still_springing_up_buys_nothing()
    {
        Save.PropertySaveData.Diamond = 450;
        Open();
        Pass.OnUserBuyPassCard(PassCardType.VipCard);
        Robot.Run(0.22f);
        Vector2 pixel = Robot.Reach(Robot.Find("buyBtn")!)!.Value;
        Robot.Step(new Input(pixel, true));
        Robot.Step(new Input(pixel, false));
        Assert.Equal(450, Save.GetDiamond());
    }

    [Fact]
    public void The_shortage_of_diamonds_leads_to_the_pass_only_while_some_wait_there()
    {
        Robot.Get<NotEnoughDiamondExecutor>().Show();
        Robot.Run(1);
        Robot.Tap(PassCard().Go);
        Robot.Run(1);
        foreach (int level in (int[])[4, 8])
            Robot.Tap(Gift(PassCardType.Normal, level).GiftBtn);
        Robot.Get<NotEnoughDiamondExecutor>().Show();
        Assert.False(PassCard().Active);

        ShortageCard PassCard() => ((NotEnoughDiamondPanel)Robot.Get<NotEnoughDiamondExecutor>().GetPanel()!).PassGift;
    }

    [Fact]
    public void The_robot_finds_the_pass_and_scrolls_to_the_last_gift_while_only_those_in_view_exist()
    {
        Save.PropertySaveData.Lv = 50;
        Pass.PropertyChanged(50);
        var player = new RobotPlayer(Robot);
        Assert.True(player.PlayUntil(() => Pass.PassCardSaveData[PassCardType.Normal].TrueForAll(claim => claim.isGeted), 300));
        Assert.InRange(Panel!.All<GiftBtnItem>().Count, 24, 36);
    }

    [Fact]
    public void The_track_opens_at_its_start_wherever_the_liner_stands()
    {
        Save.PropertySaveData.Lv = 35;
        Pass.PropertyChanged(35);
        Open();
        Robot.Run(1);
        Assert.True(Robot.TryTap(Gift(PassCardType.Normal, Pass.PassCardSaveData[PassCardType.Normal][0].Lv).GiftBtn));
    }

    private static void Seasoned(MarivosSaveModel save)
    {
        save.SailingSaveData.CompleteSailCount = 2;
        save.GrantLevelRewards();
    }

    private void Open()
    {
        Robot.Get<PassCardPanelUIExecutor>().Show();
        Robot.Run(1);
    }

    private GiftBtnItem Gift(PassCardType tier, int level) =>
        Panel!.All<PassCardStep>().Select(step => step.GiftBtnItems[tier]).Single(gift => gift.Shown && gift.Level == level);
}
