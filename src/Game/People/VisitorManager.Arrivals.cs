namespace Marivos;

// The ways in which passengers come aboard.
public sealed partial class VisitorManager
{
    public const int MaxOutSideVisitorNum = 20;

    private const int Wharf = -10;
    private const int BoardingPoints = 10;
    private const int ShowStayTime = 1000;
    private const float FocusSeconds = 3;
    private const float BetweenGuests = 0.5f;

    private static readonly int[] UpperFloors = [3, 2];

    /// <summary>The recruits of the last departure, and those of them who wait on the wharf.</summary>
    public List<Visitor> NewVisitorsList { get; } = [];
    public List<Visitor> AtPortVisitorsList { get; } = [];

    private SceneViewCtrl View => field ??= Get<SceneViewCtrl>();

    /// <summary>A floor for each. An upper deck takes its share as far as it is built; the first deck takes the rest.</summary>
    public List<int> AssignFloor(int totalVisitorNum, bool isSolicit)
    {
        int waiting = isSolicit ? Math.Min(totalVisitorNum, MaxOutSideVisitorNum) : 0;
        int aboard = totalVisitorNum - waiting;
        int[] open = [.. UpperFloors.Where(FloorManager.IsFloorUnlock).Where(Get<GPAssetPackMgr>().IsDownloadByFloorId)];
        int[] upstairs = [.. open.SelectMany(floor => Enumerable.Repeat(floor, ShareOf(floor)))];
        return [.. Enumerable.Repeat(Wharf, waiting), .. Enumerable.Repeat(1, aboard - upstairs.Length), .. upstairs];

        int ShareOf(int floor) =>
            Assets.GetFloorBuildingTotal(floor) is > 0 and var total
                ? aboard * Math.Min(BuildingManager.I.GetFloorCompleteBuildCount(floor), total) / (total * (open.Length + 1))
                : 0;
    }

    /// <summary>The same people as before, somewhere on the decks. A record that is lost or damaged brings nobody.</summary>
    public void RecoverAllVisitor()
    {
        int[] ids = [.. Save.VisitorIdSaveData.AllIds];
        List<int> floors = AssignFloor(ids.Length, false);
        foreach ((int i, int id) in ids.Index())
        {
            if (AllVisitors.ContainsKey(id) || Save.LoadVisitorInfo(id) is not { } info || Assets.GetVisitorConfig(info.RoleType) == null)
                continue;
            Visitor visitor = AllVisitors[id] = Embody(info, 1);
            visitor.PlayIdleAnimation(i % 2 == 0 ? PersonDir.LeftUp : PersonDir.RigthDown);
            bool isTutorial = info.TutorialMark && !Save.IsManualOperationComplete();
            if (isTutorial)
                TutorialVisitor = visitor;
            DeckFsmImpl.I.RandomVisitorInFloor(visitor, floors[i], isTutorial);
        }
    }

    /// <summary>The first recruits line up on the wharf; the others are aboard at once.</summary>
    public void SolicitCreateVisitorsAtSharf(IReadOnlyList<VisitorInfo> vInfos, Node wharfTrans, IReadOnlyList<StrollPoint> standPoints)
    {
        _targetCacheNum = null;
        ClearSolicitVisitorList();
        List<int> floors = AssignFloor(vInfos.Count, true);
        foreach (IEnumerable<VisitorInfo> party in vInfos.GroupBy(info => info.RoleType))
        foreach ((int face, VisitorInfo info) in party.Take(SolicitingVisitorInfo.MostFaces).Index())
            info.FaceOnCard = face;
        foreach ((int i, VisitorInfo info) in vInfos.Index())
        {
            Visitor visitor = SolicitCreateVisitor(info);
            if (i == 0 && !Save.IsManualOperationComplete())
            {
                info.TutorialMark = true;
                TutorialVisitor = visitor;
            }
            if (floors[i] == Wharf)
                PutOnWharf(visitor, i);
            else
                DeckFsmImpl.I.RandomVisitorInFloor(visitor, floors[i], false);
            NewVisitorsList.Add(visitor);
        }
        Save.SaveSolicitingData();

        // Where the places run out, people join their own kind.
        void PutOnWharf(Visitor visitor, int index)
        {
            StrollPoint[] ofItsKind = [.. standPoints.Where((_, i) => i < index && vInfos[i].RoleType == visitor.Info.RoleType)];
            StrollPoint point =
                index < standPoints.Count ? standPoints[index] : Get<RandomSource>().Pick(ofItsKind is [] ? standPoints : ofItsKind);
            wharfTrans.Add(visitor);
            visitor.Scale = ShipAndWharfManager.ScaleAshore;
            visitor.Place = wharfTrans.ToLocal(point.ToWorld());
            visitor.Z = OutsideDepth.At(visitor.Place);
            visitor.PlayIdleAnimation(point.PersonDir == PersonDir.None ? PersonDir.LeftUp : point.PersonDir);
            AtPortVisitorsList.Add(visitor);
        }
    }

    public Visitor SolicitCreateVisitor(VisitorInfo info)
    {
        if (info.Id == 0)
            info.Id = Save.CreateNewVisitorId();
        return Embody(info, Wharf);
    }

    public void ClearSolicitVisitorList()
    {
        NewVisitorsList.Clear();
        AtPortVisitorsList.Clear();
    }

    /// <summary>Whoever comes aboard passes here, recruited or given, so here the stars are counted.</summary>
    public void AddAndSaveVisitorInfo(Visitor visitor)
    {
        int stars = visitor.RoleConfig?.Level ?? 0;
        Save.StatisticalRecruitment3StarVisitor(stars == RoleDraw.MostStars ? 1 : 0);
        Save.StatisticalRecruitmentCumulativeStar(stars);
        Save.AddNewVisitorId(visitor.Info.Id);
        visitor.SaveInfo();
        AllVisitors.TryAdd(visitor.Info.Id, visitor);
    }

    /// <summary>The caller finds a place for them.</summary>
    public Visitor ReplenishNormalVisitor() => PopReplenishVisitor(Get<RandomSource>().Pick(Assets.NormalRoleTypes));

    /// <summary>At sea only. The camera follows him for a moment, and the screen is his as long as the player opens nothing else.</summary>
    public async void ReplenishRichMan()
    {
        if (Get<SailingManager>().IsAtPort())
            return;
        Visitor visitor = BookSpecialVisitors([RoleType.Tuhao])[0];
        DeckFsmImpl.I.VisitorOutsideToInside(visitor, Get<RandomSource>().Below(BoardingPoints));
        visitor.ShowContent(MarivosManager.I.CurDiyMode == DIYMode.None && visitor.Data.Floor == FloorManager.CurFloorId);
        View.Focus(visitor.WorldPlace, SceneViewCtrl.FocusTargetSize);
        View.Follow(visitor);
        Get<MainUIExecutor>().ShowAllMainUI(false);
        await _body.Wait(FocusSeconds);
        View.ExitFollow();
        UISystem screens = Get<UISystem>();
        if (!screens.HasDialogOpen && !View.IsFocus)
            View.SetTarSize = View.GetCurSizeMax;
        await _body.Until(() => !screens.HasDialogOpen);
        if (!Get<SailingManager>().IsAtPort()) // an arrival has the bars to itself
            Get<MainUIExecutor>().ShowAllMainUI(true);
    }

    /// <summary>Guests who were won or given. All are saved at once, and come in one after the other.</summary>
    public void ReplenishSpecialVisitor(IReadOnlyList<RoleType> roleTypes, bool playFocus) =>
        WelcomeSpecialVisitors(BookSpecialVisitors(roleTypes), playFocus);

    /// <summary>They are aboard and saved, but unseen until they are welcomed.</summary>
    public List<Visitor> BookSpecialVisitors(IReadOnlyList<RoleType> roleTypes)
    {
        List<Visitor> booked = [];
        foreach (RoleType role in roleTypes)
        {
            Visitor visitor = PopReplenishVisitor(role);
            Save.VisitorEventSaveData.AddRoleType(role);
            Get<SolicitingManager>().AddStayVisitor(visitor.Info);
            visitor.ShowContent(false);
            booked.Add(visitor);
        }
        Get<SolicitingManager>().SaveData();
        Save.SaveVisitorEventData();
        Get<MainUIExecutor>().RefreshCapacity();
        return booked;
    }

    public async void WelcomeSpecialVisitors(IReadOnlyList<Visitor> booked, bool playFocus)
    {
        List<(Visitor Visitor, VisitorInfo Info)> guests = [.. booked.Select(visitor => (visitor, visitor.Info))];
        if (playFocus && guests.Count > 0)
        {
            FloorManager.ChangeFloor1(true);
            View.Focus(_body.GetFloor(1).ReplenishFocusPoint!.WorldPlace, SceneViewCtrl.FocusTargetSize);
        }
        foreach ((int i, (Visitor visitor, VisitorInfo info)) in guests.Index())
        {
            if (i > 0)
                await _body.Wait(BetweenGuests);
            // The ship may have docked meanwhile, and sent them ashore or onto a deck.
            if (AllVisitors.ContainsKey(info.Id) && visitor.FsmImpl == null)
                DeckFsmImpl.I.VisitorOutsideToInside(visitor, 0);
        }
    }

    /// <summary>Only for show: not aboard, not saved, not stepped.</summary>
    public Visitor CreateTempVisitor(RoleType roleType)
    {
        Visitor visitor = PopVisitor();
        VisitorInfo info = NewInfo(0, roleType, mayStay: false);
        info.StayTime = ShowStayTime;
        visitor.Init(null, info);
        return visitor;
    }

    public VisitorInfo RandomCommonVisitor(int vId, IReadOnlyList<RoleType> roleTypes) =>
        NewInfo(vId, Get<RandomSource>().Pick(roleTypes), mayStay: false);

    public Visitor PopReplenishVisitor(RoleType roleType)
    {
        Visitor visitor = Embody(NewInfo(Save.CreateNewVisitorId(), roleType, mayStay: true), Wharf);
        if (visitor.Config.IsSpecial && Save.SolicitingSaveData.UnlockRoleTypes.AddOnce(roleType))
        {
            Get<RoleCollectionManager>().NewRoleCollection(roleType);
            Save.SaveSolicitingData();
        }
        AddAndSaveVisitorInfo(visitor);
        return visitor;
    }

    private VisitorInfo NewInfo(int id, RoleType role, bool mayStay)
    {
        VisitorConfig config = Assets.GetVisitorConfig(role)!;
        return new VisitorInfo(id, role, BuildingType.None, UICommon.NoBId, config.SkName, mayStay && config.IsSpecial, config.Duration);
    }

    private Visitor Embody(VisitorInfo info, int floor)
    {
        Visitor visitor = PopVisitor();
        visitor.Name = $"Visitor_{info.Id}";
        _body.Add(visitor);
        visitor.Init(new PersonData(info.Id, floor), info);
        return visitor;
    }
}
