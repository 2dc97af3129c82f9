namespace Marivos;

// Voyages, and what it builds and trades ashore.
public sealed partial class RobotPlayer
{
    private SailingSaveData Voyage => Save.SailingSaveData;

    /// <summary>Not everybody sails from port to port.</summary>
    public bool SailsOnceADay { get; set; }

    private bool SetSail(MainPanel main) =>
        !(SailsOnceADay && HasSailedToday)
        && main.beginSailView.beginSailBtn.Shown
        && (Voyage.EndPort == PortType.None ? Voyage.UnLockPortDic.Keys.Any(IsInRange) : IsInRange(Voyage.EndPort))
        && TapAndRest(main.beginSailView.beginSailBtn, 10);

    private bool HasSailedToday => double.IsFinite(Diary.Since(TimeSystem.GetLoacalTime().Date));

    private bool IsInRange(PortType port) => port != Voyage.StartPort && _robot.Get<StaminaManager>().CaluSailCost(port) <= Save.GetOil();

    private bool ChoosePort(PortPanel chart)
    {
        if (chart.IsSwitch)
            return TapAny(chart.switchBtn);
        if (
            chart
                .portItemScrollRect.All<PortItem>()
                .Where(card => card.SetBtn.Shown && IsInRange(card.PortData.Id))
                .MaxBy(card => Diary.Since(card.PortData.Id))
            is not { } next
        )
            return GoBack();
        return _robot.TryTap(next.SetBtn) || Scroll(chart.portItemScrollRect, next);
    }

    private bool Recruit(AssuresPanel list)
    {
        if (list.startSailingBtn.Shown && !IsInRange(Voyage.EndPort) && !_tried.Contains(list.startSailingBtn))
            return GoBack();
        if (TapAny(list.DesView.closeBtn, list.ConfirmBtn, list.NoAssuresBtn))
            return true;
        PortType port = Voyage.EndPort;
        if (!TapOnce(list.startSailingBtn))
            return false;
        Diary.Note($"sets sail for {port}");
        Diary.Remember(port);
        Diary.Remember(TimeSystem.GetLoacalTime().Date);
        return Did(Deed.Voyage);
    }

    private bool VisitPorts(MainPanel main) =>
        main.PortBuildBtn.Shown && Voyage.UnLockPortDic.Keys.Any(HasBusiness) && TapAndRest(main.PortBuildBtn, 90);

    private bool HasBusiness(PortType port) =>
        Save.PortBuildingData is var ports
        && ports.PortInvestTime.GetValueOrDefault(port) is var route
        && (
            route is { IsReceive: true }
            || route is not { IsBeginCD: true } && Save.CanPayARoute(port)
            || CanSpareConstruction(port)
            || ports.UnLockPortRawardDic.GetValueOrDefault(port)?.Exists(chest => chest.RawardState == UnLockPortRawardState.Claimable)
                == true
        );

    private bool CanSpareConstruction(PortType port) =>
        Save.NextConstruction(port)?.ConsumptionNum <= SpareCoins()
        && Save.PortBuildingData.PortBuildData.GetValueOrDefault(port) is not { IsBeginCD: true };

    /// <summary>Where it was longest ago: the first ports always have something to do, and would keep it from the others.</summary>
    private bool PickPort(PortInvestPanel list)
    {
        PortInvestItem? wanted = list.All<PortInvestItem>()
            .Where(card => card.ItemBtn.Shown && HasBusiness(card.Port))
            .MaxBy(card => Diary.Since((nameof(PickPort), card.Port)));
        if (wanted == null)
            return GoBack();
        if (!_robot.TryTap(wanted.ItemBtn))
            return Scroll(list.scrollView, wanted);
        Diary.Remember((nameof(PickPort), wanted.Port));
        return true;
    }

    private bool Develop(PortBuildingPanel view)
    {
        if (!_tried.Contains(view))
        {
            _tried.Add(view);
            _robot.Run(1); // the buttons of the port come after the curtain
            return true;
        }
        return TapOnce(view.payBtn) && Did(Deed.PortBuilding)
            || view.Rows.Any(row => row.Ready.Shown && TapOnce(row.Chest)) && Did(Deed.PortChest)
            || view.CollectBadge.Shown && TapOnce(view.InvestConBtn) && Did(Deed.TradeReturn)
            || Save.CanPayARoute(view.Port) && TapOnce(view.InvestBtn)
            || CanSpareConstruction(view.Port) && TapOnce(_robot.Find($"portBuildBtn{Save.PortLevel(view.Port) + 1}"))
            || TapAny(view.closeBtn, view.backBtn);
    }

    private bool Invest(PortInvestInfoPanel routes) =>
        TapOnce(routes.All<PortInvestInfoItem>().FindLast(route => route.investBtn is { Shown: true, Poor: false })?.investBtn)
            ? Did(Deed.TradeRoute)
            : GoBack();
}
