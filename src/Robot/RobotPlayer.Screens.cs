namespace Marivos;

// What it does with each screen. One that it doesn't know gets the back key.
public sealed partial class RobotPlayer
{
    private static readonly EUILayer[] FrontToBack = [.. Enum.GetValues<EUILayer>().Reverse()];

    /// <summary>What it has tapped or looked through since it left the main screen.</summary>
    private readonly HashSet<Box> _tried = [];

    private UIPanel? FrontPanel() =>
        FrontToBack
            .SelectMany(layer => _robot.Get<Stage>().Canvas[layer].Children.Reverse().OfType<UIPanel>())
            .FirstOrDefault(panel =>
                panel is { Shown: true } and not (ToastPanel or CoinAnimPanel or ClickedWavePanel or TutorialPanel or SailingPopUpPanel)
            );

    private bool Answer(UIPanel panel) =>
        panel switch
        {
            CutSencePanel or EmptyPanel or SponsorBreakPanel or LoadingPanel or NetworkLoadingPanel => false,
            GetRewardPanel reward => TapAny(reward.GetRewardBtn, reward.Shade, reward.bgImg),
            FeastPanel feast => TapAny(feast.bgImg),
            OfflineRewardPanel away => CollectEarnings(away) || HireAssistant(away) || GoBack(),
            PurchaseConfirmPanel question => Agree(question),
            MissionPanel missions => WorkOnMission(missions),
            DiyPanel room => Manage(room) || GoBack(),
            NoneWaterAndElectricityPanel shortage => GoToSupplier(shortage),
            EmployeeInfoPanel staff => Train(staff) || GoBack(),
            BuildSpeedUpPanel site => _errand == Errand.Hurry && Buy(site.diamondBuyBtn, Deed.Hurry) || GoBack(),
            EmployeeAutomationPanel crew => TapOnce(crew.receiveBtn) ? Did(Deed.CrewReward) : GoBack(),
            BuyEngineerPanel engineer => Buy(engineer.buyBtn, Deed.Engineer) || GoBack(),
            ResidentPanel cabin => MoveIn(cabin) || GoBack(),
            BuyLobbyMgrPanel desk => ((PriceButton[])[desk.freeBtn, desk.diamondBuyBtn]).Any(offer => Buy(offer, Deed.LobbyManager))
                || GoBack(),
            LobbyMgrUpgradePanel desk => CanSpareLargerSafe(FloorManager.CurFloorId) && Buy(desk.upgradeBtn, Deed.LargerSafe) || GoBack(),
            PortPanel chart => ChoosePort(chart),
            AssuresPanel list => Recruit(list),
            SettlementPanel bill => TapAny(bill.billCloseBtn, bill.tutorialConBtn)
                || TapOnce(bill.confirmBtn) && Did(Deed.Settlement)
                || TapAny(bill.fastForwardBtn),
            PortInvestPanel ports => PickPort(ports),
            PortBuildingPanel port => Develop(port),
            PortInvestInfoPanel routes => Invest(routes),
            EventPopup news => Attend(news),
            SpecialSceneryPanel sight => TapAny(sight.confirmBtn) || Photograph(sight),
            SignDayPanel log => log.SignBtnTagTips.Shown && TapOnce(log.SignBtn) ? Did(Deed.Log) : GoBack(),
            RewardWheelPanel wheel => wheel.DrawBtn.Interactable && TapAny(wheel.DrawBtn) ? Did(Deed.Wheel) : TapAny(wheel.CloseBtn),
            IllustratedPanel album => Browse(album) || GoBack(),
            IllustratedDetailsPanel entry => TapOnce(entry.GetUnlockRewardBtn.GetRewardBtn) ? Did(Deed.Album) : GoBack(),
            GiftPanel offer => Consider(offer),
            ShopPanel shop => Browse(shop) || GoBack(),
            BuySpeedUpPanel offer => TapOnce(offer.freeBtn) ? Did(Deed.SpeedUp) : IsRich && Buy(offer.diamondBtn, Deed.SpeedUp) || GoBack(),
            SettingPanel settings => BackUp(settings),
            QuestionnairePanel survey => TapAny(survey.OptionBtns[0]),
            RatePanel rating => TapOnce(rating.starBtns[^1]) || TapOnce(rating.okBtn) || GoBack(),
            RegainDiamondPanel debt => TapAny(debt.confirmBtn),
            PassCardPanel pass => Claim(pass) || GoBack(),
            PassCardBuyPanel row => BuyRow(row) || GoBack(),
            MarivosSkinPanel wardrobe => Dress(wardrobe) || GoBack(),
            SeasonShopPanel season => BuyLivery(season) || GoBack(),
            _ => GoBack(),
        };

    private bool TapAny(params Box?[] buttons) => buttons.Any(_robot.TryTap);

    private bool TapOnce(Box? button) => button != null && !_tried.Contains(button) && _robot.TryTap(button) && _tried.Add(button);

    private bool Buy(PriceButton offer, Deed deed) => !offer.Poor && TapOnce(offer) && Did(deed);

    private bool MoveIn(ResidentPanel cabin)
    {
        if (cabin.CanReplace)
            return TapOnce(cabin.confirm) && Did(Deed.Resident);
        List<ResidentItem> cards = cabin.All<ResidentItem>().FindAll(card => card.Shown);
        return cards
            .Where(card => IsBetter(card.Info, cards.Select(other => other.Info)))
            .OrderByDescending(card => card.Info.Level)
            .Any(card => TapOnce(card.Card));
    }

    /// <summary>It sits through a sponsor break only where nothing is to be had without one.</summary>
    private bool Attend(EventPopup news) =>
        ((string[])["TakeBtn", "NoProblemBtn", "goBtn", "startBtn", "adBtn", "AdBtn"])
            .Select(name => news.All<Button>().Find(button => button.Name == name && button.Shown))
            .FirstOrDefault(button => button != null)
            is { } answer
        && TapOnce(answer)
            ? Did(Deed.Event)
            : GoBack();

    private bool Photograph(SpecialSceneryPanel sight)
    {
        if (_tried.Contains(sight.photoBtn))
            return false;
        _robot.Within(3, () => SpecialSceneryPanel.GradeOf(sight.Value) == 2);
        return TapOnce(sight.photoBtn) && Did(Deed.Photo);
    }

    private bool Browse(IllustratedPanel album) =>
        album.All<IllustratedProgressBar>().Any(bar => bar.GetAllGiftBtnRedPoint.Shown && TapOnce(bar.getAllGiftBtn)) && Did(Deed.Album)
        || Collect(album.All<IllustratedShowPageItem>().Find(page => page.Shown)!)
        || album.tabs.Values.Any(tab => tab.Dot.Shown && !tab.isOn && TapOnce(tab));

    private bool Collect(IllustratedShowPageItem page) =>
        page.All<IllustratedItem>().Find(entry => entry.redImage.Active && !_tried.Contains(entry.mineBtn)) is { } marked
        && (TapOnce(marked.mineBtn) || Scroll(page.scrollView, marked));

    /// <summary>Drags a list so that the card comes towards its middle.</summary>
    private bool Scroll(Box list, Box card)
    {
        Vector2 Centre(Box box) => _robot.PixelOf(box, box.Extent * (new Vector2(0.5f) - box.Pivot));
        Vector2 from = Centre(list);
        _robot.Drag(from, from + Vector2.Clamp(from - Centre(card), Middle / -2, Middle / 2), 0.6f);
        return true;
    }

    private bool GoBack()
    {
        _robot.Escape();
        return true;
    }
}
