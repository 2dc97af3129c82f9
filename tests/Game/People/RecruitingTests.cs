namespace Marivos.Tests;

public sealed class RecruitingTests : Logbook
{
    private SolicitingManager Desk => Robot.Get<SolicitingManager>();
    private List<VisitorInfo> Recruits => Save.SolicitingSaveData.ConfirmInfos;

    [Theory]
    [InlineData(0.25f, 2, 0, 0, "6 2 2 0")]
    [InlineData(0, 0, 0.05f, 3, "9 0 0 1")]
    [InlineData(0, 0, 3, 3, "7 0 0 3")]
    [InlineData(0, 0, 0, 3, "0 0 0 10")]
    public void Shares_are_kept_and_caps_hold(float share1, float share2, float cap3, int lucky, string heads)
    {
        var step = new RecruitConfigUpgrade
        {
            Percentage1 = share1,
            Percentage2 = share2,
            Toplimit3 = cap3,
            Weight = [new() { Level = lucky, Weight = 100 }],
        };
        RoleType[] byStars = [RoleType.Normal1, RoleType.Model, RoleType.Doctor, RoleType.Tuhao];
        List<RoleType> roles = [];
        new RoleDraw(step, 10, [.. byStars.Select(role => new List<RoleType> { role })]).Fill(roles);
        Assert.Equal(heads, string.Join(' ', byStars.Select(role => roles.Count(drawn => drawn == role))));
    }

    [Fact]
    public void Each_draw_is_among_all_with_as_many_stars_so_that_somebody_may_come_twice()
    {
        const int Draws = 60;
        var step = new RecruitConfigUpgrade { Weight = [new() { Level = 1, Weight = 100 }] };
        RoleType[] ashore = [RoleType.Model, RoleType.Xiaotou, RoleType.Doctor];
        HashSet<(RoleType, RoleType)> pairs = [];
        for (int draw = 0; draw < Draws; draw++)
        {
            List<RoleType> roles = [];
            new RoleDraw(
                step,
                2,
                [
                    [RoleType.Normal1],
                    [.. ashore],
                ]
            ).Fill(roles);
            pairs.Add((roles[0], roles[1]));
        }
        Assert.Equal(ashore.Length * ashore.Length, pairs.Count);
    }

    [Fact]
    public void The_guided_draw_is_plain_and_its_redraw_brings_two_new_faces()
    {
        Save.PropertySaveData.Lv = 5;
        Save.TutorialData.Recruit = false;
        Room(BuildingType.GuestRoomLv1);
        SolicitingDisplay list = Desk.GetSolicitList();
        Assert.DoesNotContain(list.Infos, card => card.IsSpecial);
        Assert.Equal(MarivosManager.I.GetTotalCapacity(), list.Infos.Sum(card => card.VisitorInfos.Count));
        Assert.Distinct(list.Infos.Select(card => card.Id));
        list = Desk.RefreshSolicitListAgain(RecruitPoolID.Diamond);
        Assert.Equal(
            [RoleType.Model, RoleType.Xiaotou],
            list.Infos[..2].Where(card => card.RedMark && card.ReplaceMark).Select(card => card.Id).Order()
        );
        Assert.Equal([GuestRoomLevel.Level1, GuestRoomLevel.None], list.Infos[..2].Select(card => card.FillRoomLevel));
        Desk.SaveNewRoleType([.. Recruits]);
        Assert.True(Desk.IsRoleUnlocked(RoleType.Xiaotou) && !Desk.IsSolicitComplete());
    }

    [Fact]
    public void A_list_survives_a_restart_keeps_its_special_guests_and_grows_with_the_ship()
    {
        Save.PropertySaveData.Lv = 10;
        Save.SaveProperty();
        Save.SolicitingSaveData.UnlockRoleTypes.Add(RoleType.Ghostbride);
        Assert.Equal(SolicitingDisplayType.Empty, Desk.GetNewSolicitingDisplay().DisplayType);
        Guest(stars: 1);
        Assert.Equal(SolicitingDisplayType.NotFull, Desk.GetNewSolicitingDisplay().DisplayType);
        Desk.GetSolicitList();
        RoleType[] drawn = [.. Recruits.Select(recruit => recruit.RoleType)];
        Assert.Contains(RoleType.Ghostbride, drawn);
        Restart();
        Assert.Equal(drawn, Recruits.Select(recruit => recruit.RoleType));
        List<VisitorInfo> special = Recruits.FindAll(recruit => recruit.IsStay);
        Desk.RefreshSolicitListAgain(RecruitPoolID.AD);
        Assert.All(special, recruit => Assert.Equal(0, recruit.SolicitTime));
        Assert.Single(Recruits, recruit => recruit.RoleType == RoleType.Ghostbride);

        Save.PropertySaveData.Lv = 30;
        SolicitingDisplay overview = Desk.GetNewSolicitingDisplay();
        Assert.Equal((SolicitingDisplayType.SolicitedNotFull, overview.TotalVisitorNum), (overview.DisplayType, overview.CurVisitorNum));
        Assert.True(Recruits.Count > drawn.Length && Assert.Single(overview.StayInfos).IsStay);
    }

    [Fact]
    public void The_two_best_kinds_of_vacant_room_are_listed()
    {
        Save.TutorialData.Recruit = false;
        Desk.SetResidentVisitor(Room(BuildingType.PresidentialSuite), Guest(stars: 3));
        Room(BuildingType.PresidentialSuite, 1);
        Room(BuildingType.GuestRoomLv2);
        Room(BuildingType.GuestRoomLv1);
        Assert.Equal(
            [(GuestRoomLevel.Level3, 1, 2), (GuestRoomLevel.Level2, 0, 1)],
            Desk.GetSolicitList().VacantRoomInfos.Select(vacancy => (vacancy.Level, vacancy.CurNum, vacancy.Capacity))
        );
    }

    [Theory]
    [InlineData(ABType_Checkin.A, 1200, 200, 1200)]
    [InlineData(ABType_Checkin.B, 3000, 0, 1000)]
    public void A_better_guest_takes_the_room_and_the_former_stays_aboard(ABType_Checkin scheme, int inRoom, int aboard, int afterwards)
    {
        ABTestManager.I.ABType_Checkin = scheme;
        BuildingSaveData cabin = Room(BuildingType.GuestRoomLv1);
        int former = Guest(stars: 2, stay: 1200, aboard: 200);
        int better = Guest(stars: 3);
        Desk.SetResidentVisitor(cabin, former);
        Assert.Equal((inRoom, aboard), (Save.LoadVisitorInfo(former)!.StayTime, Save.LoadVisitorInfo(former)!.Duration));
        Assert.True(Desk.CheckResidentListBtnTips(true) && Assert.Single(Desk.GetResidentRoomList()).IsBetter);
        Assert.Equal(
            [(former, ComparisonResult.Same), (better, ComparisonResult.Higher)],
            Desk.GetResidentList(cabin.Type, cabin.Id).Select(card => (card.VisitorID, card.ComparisonResult))
        );
        Desk.SetResidentVisitor(cabin, better);
        Assert.Equal([former], Save.SolicitingSaveData.StayVisitorDic[UICommon.NoBId]);
        Assert.Equal((afterwards, false), (Save.LoadVisitorInfo(former)!.StayTime, Desk.CheckResidentListBtnTips(true)));
    }

    [Fact]
    public void Nobody_lives_in_two_rooms_and_a_lost_guest_frees_his()
    {
        BuildingSaveData cabin = Room(BuildingType.GuestRoomLv1);
        BuildingSaveData suite = Room(BuildingType.PresidentialSuite);
        int rich = Guest(stars: 3);
        int modest = Guest(stars: 2);
        Desk.SetResidentVisitor(cabin, rich);
        Assert.Equal([-1, rich], Desk.GetResidentList(suite.Type, suite.Id).Select(card => card.VisitorID));
        Desk.SetResidentVisitor(suite, -1);
        Desk.SetResidentVisitor(suite, rich);
        Assert.Equal(
            [(suite.Id, false), (cabin.Id, true)],
            Desk.GetResidentRoomList().Select(row => (row.BuildingData.Id, row.HadResident))
        );
        Save.RemoveVisitorInfo(rich, removeId: true);
        Save.RemoveVisitorInfo(modest, removeId: true);
        Assert.Equal((0, false), (Desk.CaluStayVisitorCount(), Desk.IsRoomHadSetResidentVisitor(cabin.Id).Has));
    }

    [Theory]
    [InlineData(LobbyMgrState.None, 0, 0)]
    [InlineData(LobbyMgrState.Owned, 0, 1)]
    [InlineData(LobbyMgrState.Owned, 10_000, 0)]
    public void The_last_rent_of_a_stay_is_stored_or_waits_in_the_room(LobbyMgrState manager, int stored, int added)
    {
        BuildingSaveData cabin = Room(BuildingType.GuestRoomLv1);
        LobbyMgrSaveData lobby = Save.LobbyMgrListData.LobbyMgrDic[Assets.GetBuildingInfo(cabin.Id)!.Floor];
        lobby.State = manager;
        lobby.StoreCoinCount = stored;
        int id = Guest(stars: 1);
        Desk.SetResidentVisitor(cabin, id);
        BigNum rent = Desk.GetResidentRoomList()[0].InCome;
        Desk.RemoveResidentVisitorByTimeOut(Save.LoadVisitorInfo(id)!);
        Desk.RemoveResidentVisitorByTimeOut(Save.LoadVisitorInfo(id)!);
        cabin = Save.LoadBuildingData(cabin.Id)!;
        Assert.Equal((stored + added, rent * (double)added), (lobby.StoreCoinCount, lobby.StorageCash));
        Assert.Equal((!lobby.HadLobbyMgr, !lobby.HadLobbyMgr), (cabin.ChargingTimer > 0, cabin.ResidentRole != RoleType.None));
    }
}
