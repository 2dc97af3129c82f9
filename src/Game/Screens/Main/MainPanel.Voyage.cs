namespace Marivos;

// Departure, arrival, and the way to the ports.
public sealed partial class MainPanel
{
    private const int PortsWithoutChoice = 2;
    private const int LastLevelWithoutInvesting = 3;

    private static readonly Vector2 BesideSetSail = new(-290, 118);
    private static readonly Vector2 BesideSpeedUp = new(-265, 118);

    public void StepVoyage(float deltaTime)
    {
        speedUpBtn.OnUpdate();
        shippingProgressView.OnUpdate(deltaTime);
    }

    public void SailingBtnHandTipFun(bool isShowHand, bool immediately) => beginSailView.PlayHandAnima(isShowHand, immediately);

    public void SetPortBuildingPos()
    {
        PortBuildBtn.Place = Sailing.IsAtPort() ? BesideSetSail : BesideSpeedUp;
        if (Save.TutorialData.PortInvest || Save.GetLv() <= LastLevelWithoutInvesting)
            return;
        Get<TutorialManager>().StartPortInvest(PortBuildBtn);
    }

    public void ShowPortBuildBtnTagTipsUI()
    {
        PortBuildBtnTagTips.Active = Get<PortBuildingManager>().HasSomethingToDo();
        Get<PortBuildingExecutor>().ShowPortBuildBtnTagTips(PortBuildBtnTagTips.Active);
    }

    private bool PortsAreOpen() => Save.GetLv() >= (Assets.GetMarivosLvInfos().Values.FirstOrDefault(row => row.PortUPUnlock)?.Level ?? 0);

    private void OnPortBuildBtnClick()
    {
        Get<PortBuildingManager>().IsShowTip = false;
        ShowPortBuildBtnTagTipsUI();
        ShowAllUI(false);
        Get<PortInvestUIExecutor>().Show();
    }

    private void OnBeginSailBtnClick()
    {
        HideAllPopUpView();
        if (Voyage.UnLockPortDic.Count <= PortsWithoutChoice && Voyage.EndPort == PortType.None)
            Sailing.SetRandomEndPort();
        if (Voyage.EndPort != PortType.None)
            Get<AssuresUIExecutor>().Show();
        else
            Get<PortExecutor>().Show();
    }

    private void OnShippingBtnClick()
    {
        if (!Sailing.IsAtPort())
        {
            ToggleDestination();
            return;
        }
        HideAllPopUpView(shippingTimeView);
        Get<TutorialManager>().SetPortStep3();
        if (Get<SolicitingManager>().IsSolicitComplete())
            Toast(R.Strings.Solicit_des_Solicited);
        else
            Get<PortExecutor>().Show(false);
    }

    private void ToggleDestination()
    {
        if (shippingTimeView.IsOpen)
        {
            HideAllPopUpView();
            return;
        }
        shippingTimeView.Refresh();
        shippingTimeView.Show(true);
        Get<SceneViewCtrl>().SetMaskUI(Executor, shippingTimeView, () => HideAllPopUpView());
    }

    private void HandleBeginSail()
    {
        FloorManager.ChangeOutside(true);
        ShowUpAndDownUI(true);
        MarivosManager.I.PrepareSail();
        beginSailView.Refresh();
        speedUpBtn.RefreshSpeeding();
        Get<SailingPopUpExecutor>().Show(R.Strings.Main_text_start);
        Get<TrackManager>().PortEF(Voyage.EndPort);
    }

    private void Arrive()
    {
        AudioManager.StopCountDown();
        eventBtnControl.Hide();
        ShipAndWharfManager.I.ShipCtrl?.LastStairPrepareToExit();
        ShowUpAndDownUI(false);
        HideAllPanel();
        Get<CutSenceExecutor>().Show((Action)ShipAndWharfManager.I.ReachTheWharf);
        Get<Store>().Flush();
        Get<SailingPopUpExecutor>().Show(R.Strings.Main_text_end, Voyage.StartPort);
        MarivosManager.I.HandleBGM();
        shippingProgressView.Refresh(false);
    }

    private void Settle()
    {
        HideAllPanel();
        MarivosManager.I.IsAtWharfMark = true;
        speedUpBtn.RefreshSpeeding();
        Get<SettlementUIExecutor>().Show();
        RefreshCapacityText();
        HideAllPopUpView();
        ShowAllUI(true);
    }
}
