namespace Marivos.Pages;

/// <summary>The screens that nothing in the game opens.</summary>
public static class UnplayedPages
{
    [Template(Label = Gallery.Label)]
    public static Node UnplayedBuyOil(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            page.Get<MarivosSaveModel>().PropertySaveData.Oil = 12;
            page.Get<MarivosSaveModel>().PropertySaveData.MaxOil = 60;
            BuyOilUIExecutor dealer = Stowaway.Board<BuyOilUIExecutor>(page);
            dealer.Show(false);
            ((BuyOilPanel)dealer.GetPanel()!)._oilSlider.sliderArea.Value = 0.7f;
        });

    [Template(Label = Gallery.Label)]
    public static Node UnplayedRescue(Catalogue _) => new Gallery.Stand(page => Stowaway.Board<RescueUIExecutor>(page).Show());

    [Template(Label = Gallery.Label)]
    public static Node UnplayedCommunity(Catalogue _) => new Gallery.Stand(page => Stowaway.Board<GoCommunityPanelExecutor>(page).Show());

    [Template(Label = Gallery.Label)]
    public static Node UnplayedVibration(Catalogue _) => new Gallery.Stand(page => Stowaway.Board<VibrationExecutor>(page).Show());

    [Template(Label = Gallery.Label)]
    public static Node UnplayedPerformance(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            page.Get<MarivosSaveModel>().VisitorEventSaveData.EventType = SailingEventType.Helicopter;
            page.Get<GuestPerformancePanelExecutor>().Show();
        });

    [Template(Label = Gallery.Label)]
    public static Node UnplayedFollowing(Catalogue from) =>
        new Gallery.Stand(page =>
        {
            page.Get<MarivosSaveModel>().TutorialData.CloseAll();
            Visitor guest = PersonTemplates.Visitor(from);
            page.Add(guest);
            guest.Init(new PersonData(1, FloorManager.CurFloorId), VisitorManager.I.RandomCommonVisitor(1, [RoleType.Geshou]));
            page.Get<FocusVisitorUIExecutor>().Show(guest);
        });

    [Template(Label = Gallery.Label)]
    public static Box UnplayedGuestCard(Catalogue from)
    {
        const int Cabin = 101001;
        VisitorInfoItem card = GuestTemplates.VisitorInfoItem(from);
        var guest = new SolicitingVisitorInfo(RoleType.Geshou) { Level = 2, ComparisonResult = ComparisonResult.Higher };
        return new Box { Fills = true, Children = [card, new Gallery.Stand(_ => card.Init(guest, Cabin, _ => { }, () => { }))] };
    }

    [Template(Label = Gallery.Label)]
    public static Box UnplayedGuestSpeaks(Catalogue from)
    {
        PeopleEventItem line = GuestTemplates.PeopleEventItem(from);
        var speak = new Gallery.Stand(_ => line.Init(I18n.GetText(R.Strings.Event_des_box3)!, (int)RoleType.Geshou));
        return new Box { Fills = true, Children = [line, speak] };
    }
}

/// <summary>A scope of its own for an executor that is not among the services of the game. It ends with the node it hangs on.</summary>
public sealed class Stowaway : Node
{
    private readonly Berth _berth;

    private Stowaway(Berth berth) => _berth = berth;

    public static T Board<T>(Node host)
        where T : UIExecutor, new()
    {
        var executor = new T();
        var berth = new Berth(LifetimeScope.Running, executor);
        berth.Pelorn();
        host.Add(new Stowaway(berth));
        return executor;
    }

    protected override void OnDestroy() => _berth.Dispose();

    private sealed class Berth(LifetimeScope parent, UIExecutor executor) : LifetimeScope(parent)
    {
        protected override void Configure() => Serve(executor);
    }
}
