namespace Marivos.Tests;

public sealed class AlbumTests : IDisposable
{
    private Aboard _game = new(level: 2);

    private HeadlessRobot Robot => _game.Robot;
    private MarivosSaveModel Save => _game.Save;
    private RoleCollectionManager Guests => Robot.Get<RoleCollectionManager>();
    private CollectIllustratedManager Album => Robot.Get<CollectIllustratedManager>();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("guestsTab", 400003)]
    [InlineData("sightsTab", (int)SailingEventType.Whale)]
    public void An_entry_pays_once_and_is_marked_until_then(string tab, int id)
    {
        CollectionDetail entry = tab == "guestsTab" ? Meet((RoleType)id) : Meet((SailingEventType)id);
        int before = Save.GetDiamond();
        OpenEntry();
        Assert.True(Album.GetPersonIsHadRedPoint() || Album.GetEventIsHasRedPoint());
        Robot.Tap("GetRewardBtn", 5);
        Assert.Equal(before + entry.CoinReward, Save.GetDiamond());
        Assert.False(Robot.Get<Stage>().Canvas.All<IllustratedItem>().Single(card => card.Id == id).redImage.Active);
        Restart();
        OpenEntry();
        Robot.Get<Stage>().Canvas.All<IllustratedUnlockRewardBtn>()[0].OnClickGetRewardBtn();
        Assert.Equal(before + entry.CoinReward, Save.GetDiamond());
        Assert.False(Album.GetPersonIsHadRedPoint() || Album.GetEventIsHasRedPoint());

        void OpenEntry()
        {
            Open(tab);
            Robot.Tap($"Entry{id}", 5);
            Robot.Run(0.5f);
        }
    }

    [Fact]
    public void A_port_pays_once_too_though_no_tab_leads_to_it()
    {
        PortCollectionDetail port = Album.PortCollectionManager.PortCollectDetailList[0];
        int before = Save.GetDiamond();
        Robot.Get<IllustratedDetailsPanelUIExecutor>().Show(port, IllustratedType.Port);
        Robot.Tap("GetRewardBtn", 5);
        Robot.Get<Stage>().Canvas.All<IllustratedUnlockRewardBtn>()[0].OnClickGetRewardBtn();
        Assert.Equal((before + port.CoinReward, false), (Save.GetDiamond(), port.RedMark));
    }

    [Theory]
    [InlineData(1920, 6)]
    [InlineData(3440, 7)]
    public void A_wide_window_shows_a_card_more_and_no_more_than_that(int width, int cards)
    {
        ((NoScreen)Robot.Get<IScreen>()).Width = width;
        Open("sightsTab");
        List<IllustratedItem> shown = Robot.Get<Stage>().Canvas.All<IllustratedItem>().FindAll(card => card.Shown);
        Assert.Equal(cards, shown.Count(card => card.Y == shown[0].Y));
    }

    [Fact]
    public void Chests_only_tell_and_the_button_pays_all_that_are_reached_once()
    {
        for (int guest = 0; guest < 9; guest++)
            Guests.TestAddRole();
        int diamonds = Save.GetDiamond();
        BigNum coins = Save.GetCoin();
        Open("guestsTab");
        Robot.Tap("Chest1", 5);
        Robot.Tap("Chest3", 5);
        Robot.Run(0.5f);
        Assert.Equal((false, true, diamonds), (Robot.FindText("Ready!") != null, Robot.FindText("5 to go") != null, Save.GetDiamond()));
        Robot.Run(3);
        Assert.Null(Robot.FindText("5 to go"));
        Robot.Tap("getAllGiftBtn", 5);
        Assert.Equal(2, Robot.Get<Stage>().Canvas.All<GetRewardItem>().Count);
        Restart();
        Open("guestsTab");
        Robot.Tap("getAllGiftBtn", 5);
        Robot.Run(0.5f);
        Assert.NotNull(Robot.FindText("5 to go"));
        Robot.Run(3);
        int chests = Album.ProgressBarDataDic[IllustratedType.Person].progressBarGifts.Take(2).Sum(gift => gift.CoinReward);
        Assert.Equal((diamonds + 30, coins + new BigNum(chests), 2), (Save.GetDiamond(), Save.GetCoin(), Album.GetPickUpedTrueNum()));
        Assert.True(Album.GetPersonIsHadRedPoint());
        Robot.Escape();
        Robot.Until(() => !Robot.Sees(nameof(IllustratedPanel)), 1);
    }

    [Fact]
    public void Those_met_come_first_and_what_has_no_page_fills_none()
    {
        RoleCollectionDetail plain = Guests.RoleCollectionDetails[^1];
        RoleCollectionDetail rare = Guests.RoleCollectionDetails[1];
        Meet(plain.Id);
        Meet(rare.Id);
        Assert.Equal([rare, plain], Guests.RoleCollectionDetails[..2]);
        Guests.ClearRedMarkById(rare.Id);
        Assert.True(rare.RedMark);
        Meet(SailingEventType.Treasure);
        Assert.Equal((0, false), (Album.GetQuantityReachedNumByType(IllustratedType.SpecialEvent), Album.GetEventIsHasRedPoint()));
    }

    [Fact]
    public void It_opens_at_its_start_and_the_robot_finds_what_waits_at_its_end()
    {
        RoleType[] all = [.. Guests.RoleCollectionDetails.Select(guest => guest.Id)];
        foreach (RoleType guest in all)
            Meet(guest);
        RoleType last = Guests.RoleCollectionDetails[^1].Id;
        foreach (RoleType guest in all.Where(guest => guest != last))
        {
            Save.RoleCollectedRewardSaveData.MarkRewarded(guest);
            Guests.ClearRedMarkById(guest);
        }
        Open("guestsTab");
        Robot.Run(1);
        Assert.NotNull(Robot.Reach(Robot.Find($"Entry{(int)Guests.RoleCollectionDetails[0].Id}")!));
        Assert.True(new RobotPlayer(Robot).PlayUntil(() => !Album.GetPersonIsHadRedPoint(), 30));
    }

    [Fact]
    public void A_click_on_its_header_closes_the_bubbles_and_one_on_its_button_while_it_leaves_brings_it_back()
    {
        Open("guestsTab");
        var album = (IllustratedPanel)Robot.Get<IllustratedPanelUIExecutor>().GetPanel()!;
        Robot.Tap("Chest3", 5);
        Assert.Contains(album.All<IllustratedProgressBarBtn>(), chest => chest.Tells);
        foreach (int _ in (int[])[1, 2])
        {
            Robot.TapAt(Robot.PixelOf(album.top, new Vector2(-500, -album.top.Height / 2)));
            Robot.Run(1);
            Assert.DoesNotContain(album.All<IllustratedProgressBarBtn>(), chest => chest.Tells);
            Assert.True(album.Shown);
        }
        Robot.Step(new Input(default, false, Escape: true));
        Robot.Get<IllustratedPanelUIExecutor>().Show();
        Robot.Run(1);
        Assert.Equal((true, false, 0f), (album.Shown, album.LetsTapsThrough, album.panel.Y));
    }

    [Fact]
    public void The_pages_and_an_entry_fit_every_language()
    {
        Guests.RoleCollectionDetails.ToList().ForEach(guest => Meet(guest.Id));
        Robot.Get<EventCollectionManager>().EventCollectDetailList.ToList().ForEach(sight => Meet(sight.Id));
        Open("guestsTab");
        Assert.Empty(Robot.FindLongTexts());
        Robot.Tap("sightsTab", 5);
        Robot.Tap($"Entry{(int)SailingEventType.Whale}", 5);
        Robot.Run(0.5f);
        Assert.Empty(Robot.FindLongTexts());
        IllustratedDetailsPanel details = Robot.Get<Stage>().Canvas.All<IllustratedDetailsPanel>()[0];
        Assert.Empty(
            Robot.FindLongTexts(() =>
            {
                details.Init(Guests.RoleCollectionDetails.MaxBy(guest => I18n.GetText(guest.DesKey)!.Length)!, IllustratedType.Person);
                Assert.Equal(details.desText.Size, details.desText.ShownSize); // or it would leave its ruled lines
            })
        );
    }

    [Fact]
    public void The_figures_know_every_guest_with_three_stars_whom_the_book_shows()
    {
        VisitorManager.I.BookSpecialVisitors([RoleType.Tuhao]);
        Assert.Equal(1u, Save.StatisticalSaveData.Recruitment3StarVisitor);
        Meet(RoleType.Sorceress); // as early versions did it, which counted only recruits
        Restart();
        Assert.Equal(2u, Save.StatisticalSaveData.Recruitment3StarVisitor);
    }

    private RoleCollectionDetail Meet(RoleType role)
    {
        Save.SolicitingSaveData.UnlockRoleTypes.Add(role);
        Save.SaveSolicitingData();
        Guests.NewRoleCollection(role);
        return Guests.GetRoleDetailById(role)!;
    }

    private EventCollectionDetail Meet(SailingEventType sight)
    {
        Robot.Get<EventManager>().AddSailingEvent(sight);
        return Album.EventCollectionManager.GetEventDetailByTypeInList(sight)!;
    }

    private void Open(string tab)
    {
        Robot.Tap("roleCollectBtn", 5);
        Robot.Run(0.6f);
        Robot.Tap(tab, 5);
    }

    private void Restart()
    {
        _game.Dispose();
        _game = new Aboard(machine: _game.Machine);
    }
}
