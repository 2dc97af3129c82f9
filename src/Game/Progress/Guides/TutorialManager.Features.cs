namespace Marivos;

// Guides that each wait for their own moment: rubbish to clear, a waiter, a resident, a port to invest in, something lost.
public sealed partial class TutorialManager
{
    private const int InvestCard = 2;
    private const float ResidentSettlesIn = 0.4f;

    private static bool Decorating => MarivosManager.I.CurDiyMode != DIYMode.None;
    private static LockAreaView? GuestArea => MarivosManager.I.MarivosBody.GetFloor(1).LockAreaViews.GetValueOrDefault(GuestAreaId);

    /// <summary>
    /// A guide clears the screen, and must not take away what the player is being given. Nor may it begin while the camera is on its
    /// way to a guest, whose dialog would open over the captain.
    /// </summary>
    private bool WouldInterrupt =>
        Get<GetRewardUIExecutor>().IsShowing
        || Get<LevelUpdateUIExecutor>().IsShowing
        || Get<SettlementUIExecutor>().IsShowing
        || Blocker.IsShowing
        || Get<UISystem>().Shows<EventExecutor>();

    /// <summary>Presents the liveries, unless the player has all of them or has let the bundle pass. Tells whether it does.</summary>
    public bool SkinMergeShop()
    {
        if (!OffersLiveries())
            return false;
        AutoPopLayerManger.I.Insert2PopList(() => OffersLiveries() ? new PanelPopData(GiftManager.I.SkinShop, []) : null);
        return true;
    }

    private bool OffersLiveries()
    {
        var skins = Get<MarivosSkinManager>();
        if (CurMode() != TutMode.None || skins.IsTakeTurnSkinStart())
            return false;
        GiftManager gifts = GiftManager.I;
        gifts.InitGiftActivity();
        if (!gifts.IsSkinMergeRunning && !skins.OwnsPartOfBundle)
            return false;
        if (!Done.SkinShop)
            Skip(TutMode.SkinShop, ref Done.SkinShop);
        return true;
    }

    public void ClearAreaStep()
    {
        if (Done.ClearArea || !MayBegin || Decorating || Save.GetLv() < Assets._BuildingUnlockingInfos[GuestAreaId].Level)
            return;
        if (Save.IsAreaUnlock(GuestAreaId) || GuestArea == null)
        {
            Skip(TutMode.ClearArea, ref Done.ClearArea);
            return;
        }
        Open(TutMode.ClearArea, R.Strings.Guide_text_36);
        MarivosManager.I.Pause(PauseId_TutorialManager);
    }

    public void ClearAreaStep3()
    {
        if (At(TutMode.ClearArea, 2) && GuestArea is { } area)
            area.Focus(() => After(TutMode.ClearArea, 2, area.GetClearBtnIcon()));
    }

    public void ClearAreaStep4() => After(TutMode.ClearArea, 3);

    /// <summary>Whether it begins.</summary>
    public bool RecruitEmployee()
    {
        if (
            Done.RecruitEmployee
            || !MayBegin
            || !Get<MissionManager>().IsMissionComplete(RecruitEmployeeMId)
            || BuildingManager.I.GetBuilding(RestaurantBId) is not { } restaurant
        )
            return false;
        if (restaurant.BuildingEmployeeSaveData?.IsUnlock(WaiterId) == true)
        {
            Skip(TutMode.RecruitEmployee, ref Done.RecruitEmployee);
            return false;
        }
        if (Save.GetCoin() < (BigNum)Assets.GetEmployeeUpgradeConfig(WaiterId)!.Upgrades[0].Cost)
            return false;
        OpenAtRestaurant(TutMode.RecruitEmployee, R.Strings.Guide_text_37);
        return true;
    }

    public void RecruitEmployeeStep3() => After(TutMode.RecruitEmployee, 2);

    public void RecruitEmployeeStep4(Box unlockBtn) => After(TutMode.RecruitEmployee, 3, unlockBtn);

    public void RecruitEmployeeStep5(Action action) => After(TutMode.RecruitEmployee, 4, action);

    public void ResidentVisitor()
    {
        if (
            Done.ResidentVisitor
            || !MayBegin
            || Sailing.IsAtPort()
            || Decorating
            || WouldInterrupt
            || BuildingManager.I.GetBuildings(BuildingType.GuestRoomLv1) is not [GuestRoom room, ..]
            || !HasGuestFor(room)
        )
            return;
        if (Save.SolicitingSaveData.ResidentVisitorDic.ContainsKey(room.Data.Id))
        {
            Done.ResidentVisitor = true;
            Save.SaveTutorialData();
            MainScreen.ShowOfflineBtnUI();
            return;
        }
        MarivosManager.I.Pause(PauseId_TutorialManager);
        Announce(TutMode.ResidentVisitor);
        MarivosManager.I.GetBuildingOptionView(room.Data.Id)!.Focus();
        OpenOnce(IsCabinAdmired, TutMode.ResidentVisitor, R.Strings.Guide_text_39, room, R.Strings.Guide_text_52);

        // The captain waits for the ribbon over a cabin that has just been finished.
        bool IsCabinAdmired() => !View.IsFocus && room.buildCompleteView is not { Seq.Running: true };
    }

    /// <summary>Counted anew: who was aboard at the last look may have left, and the captain would wait for a choice of nobody.</summary>
    private bool HasGuestFor(GuestRoom room)
    {
        SolicitingManager guests = Get<SolicitingManager>();
        guests.RefreshSpecialVisitorInfos();
        return guests.HadSpecialVisitor() && guests.CanSetResidentVisitor(room.Data);
    }

    public void ResidentVisitor3() => After(TutMode.ResidentVisitor, 2);

    public void ResidentVisitor4(Box rect) => After(TutMode.ResidentVisitor, 3, rect);

    public void ResidentVisitor5(Box rect) => After(TutMode.ResidentVisitor, 4, rect);

    public void ResidentVisitor6(Box closeRect) => After(TutMode.ResidentVisitor, 5, closeRect);

    public void ResidentVisitor7()
    {
        if (!At(TutMode.ResidentVisitor, 6))
            return;
        After(TutMode.ResidentVisitor, 6);
        MarivosManager.I.ForcePause(PauseId_TutorialManager);
        PerformDelay(ResidentSettlesIn, ResidentVisitor8);
    }

    public void ResidentVisitor8() => After(TutMode.ResidentVisitor, 7);

    /// <summary>The ship sails on meanwhile: a search would run out while the captain speaks, and an arrival would sweep him away.</summary>
    public void StartPortInvest(Box portInvestBtn)
    {
        bool mayTakeTime = !Get<EventManager>().IsTreasureCD && !Sailing.IsNearPort;
        if (!Done.PortInvest && MayBegin && !WouldInterrupt && mayTakeTime && CanInvest())
            Open(TutMode.PortInvest, R.Strings.Guide_text_55, portInvestBtn);
    }

    public void PortInvest3(Box portInvestBtn) => After(TutMode.PortInvest, 2, portInvestBtn);

    public void PortInvest4(Box portInvestInfoViewBtn) => After(TutMode.PortInvest, 3, portInvestInfoViewBtn);

    public void PortInvest5(Box portInvestInfoViewBtn)
    {
        if (!At(TutMode.PortInvest, 4))
            return;
        Panel.SetTutParas(TutMode.PortInvest, R.Strings.Guide_text_56, portInvestInfoViewBtn);
        After(TutMode.PortInvest, 4);
    }

    /// <summary>Two steps at once: the first says the line, the second waits for the tap on it.</summary>
    public void PortInvest7(Box btnRect)
    {
        if (!At(TutMode.PortInvest, 6))
            return;
        Panel.SetTutParas(TutMode.PortInvest, R.Strings.Guide_text_60, btnRect);
        After(TutMode.PortInvest, 6);
        After(TutMode.PortInvest, 7);
    }

    public void PortInvest9() => After(TutMode.PortInvest, 9);

    /// <summary>Not in the middle of another screen: the captain waits until the player is back on the ship.</summary>
    public async void StartFindGoods(Box FindGoodsBtn)
    {
        if (Done.FindGoods)
            return;
        await Get<MainThread>().Until(() => PlayerKeepsShip, FindGoodsBtn);
        if (Done.FindGoods || !MayBegin || !FindGoodsBtn.Shown)
            return;
        Open(TutMode.FindGoods, R.Strings.Guide_text_61, FindGoodsBtn);
        MarivosManager.I.ForcePause(PauseId_TutorialManager);
    }

    public void FindGoods3() => After(TutMode.FindGoods, 2);

    public void FindGoods4(Box FindGoodsTipCon) => After(TutMode.FindGoods, 3, FindGoodsTipCon);

    public void FindGoods5(Box NoProblemBtn) => After(TutMode.FindGoods, 4, NoProblemBtn);

    public void FindGoods6() => After(TutMode.FindGoods, 5, R.Strings.Guide_text_63);

    public void FindGoods10() => After(TutMode.FindGoods, 9, R.Strings.Guide_text_64);

    /// <summary>The guide can't be left, so it waits until the player can do what it asks.</summary>
    private bool CanInvest() =>
        Assets.PortInvestComfigs.Values.ElementAtOrDefault(InvestCard) is { Infos: [var route, ..] } port
        && Save.SailingSaveData.UnLockPortDic.ContainsKey(port.Id)
        && Save.PropertySaveData.Invest >= route.InvestmentAmount
        && Save.PortBuildingData.PortInvestTime.GetValueOrDefault(port.Id)?.PortInvestState
            is null
                or PortInvestState.None
                or PortInvestState.Invest;
}
