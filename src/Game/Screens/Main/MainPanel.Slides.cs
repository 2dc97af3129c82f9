namespace Marivos;

// Each group lies in a box that reaches to its edge of the window: moved by its own size, it is out of sight.
public sealed partial class MainPanel
{
    public const float UIShowAnimDua = 0.3f;

    private bool _isStatusBarShow = true;
    private bool _owesNotice;
    private Sequence? _capacityConSeq;
    private Sequence? _animaExpView;

    /// <summary>Its bars are in, and no arrival is on its way to the settlement.</summary>
    public bool IsAtRest => _isStatusBarShow && !Voyage.IsArriving;

    private static Sequence Slide(Box box, Action<float> move)
    {
        box.StopAnimations();
        return box.Animate().Append(UIShowAnimDua, move, Ease.OutSine);
    }

    private void StatusBarAnim(bool isShow)
    {
        _isStatusBarShow = isShow;
        Slide(shore, shore.Fading(isShow ? 1 : 0));
        Slide(topCon, topCon.MovingY(isShow ? 0 : topCon.Height));
        giftBtnsCon.Y = isShow ? 0 : giftBtnsCon.Height;
        ShowCapacityCon(isShow);
        Slide(leftCon, leftCon.MovingX(isShow ? 0 : -leftCon.Width));
        Slide(rightCon, rightCon.MovingX(isShow ? 0 : rightCon.Width));
        missionBtn.Active = Save.IsManualOperationComplete();
        assistBtnsCon.Active = isShow && missionBtn.Active;
        PortBuildBtn.Active = isShow && PortsAreOpen();
        ActivityBtnGroup.Active = isShow;
        if (isShow)
        {
            SetPortBuildingPos();
            GiftCon.HideMainAllUI();
            return;
        }
        eventBtnControl.HideEventName();
        missionBtn.HideComplete();
        HideAllPopUpView();
    }

    private void ShowCapacityCon(bool isShow) => Slide(capacityCon, capacityCon.MovingX(isShow ? 0 : -capacityCon.Width));

    private void ShowBeginSailCon(bool isShow)
    {
        beginSailView.SetEnable(isShow);
        beginSailView.ShowOrHideHand(isShow);
        Slide(beginSailCon, beginSailCon.MovingX(isShow ? 0 : beginSailCon.Width));
    }

    private void ShowSpeedUpCon(bool isShow, bool forceShowBtn = false)
    {
        speedUpBtn.Active = forceShowBtn || !Voyage.isFirstSail;
        Slide(speedUpCon, speedUpCon.MovingX(isShow ? 0 : speedUpCon.Width));
    }

    private void ShowAllUI(bool isShow)
    {
        StatusBarAnim(isShow);
        ShowBeginSailCon(isShow && Sailing.IsAtPort());
        ShowSpeedUpCon(isShow && !Sailing.IsAtPort());
    }

    /// <summary>Clears the view for a departure or an arrival.</summary>
    private void ShowUpAndDownUI(bool isUp)
    {
        ShowBeginSailCon(false);
        StatusBarAnim(false);
        ShowSpeedUpCon(isUp && Save.IsManualOperationComplete());
    }

    private void HideAllPanel()
    {
        UISystem.HideBesidesBottomAllPanel();
        ShowBalances();
        RefreshActivities(); // the feast that would have brought a new button may have been among them
    }

    private void HideAllPopUpView(Node? ignore = null)
    {
        if (ignore == shippingTimeView)
            return;
        Get<SceneViewCtrl>().RemoveMaskUI(Executor);
        shippingTimeView.Show(false);
    }

    /// <summary>At once over a room and over the settings, and by the button as soon as the main screen is free.</summary>
    private void AnnounceMission()
    {
        _owesNotice = true;
        bool inARoom = Get<DiyUIExecutor>().GetPanel() != null;
        if (inARoom)
            Get<DiyUIExecutor>().BackBtnRefreshByMission();
        if (inARoom || Get<SettingPanelExecutor>().GetPanel() != null)
            Get<ToastUIExecutor>().Say(R.Strings.Task_des_missioncompleted);
    }

    private void GiveOwedNotice()
    {
        if (!_owesNotice || !Get<MainUIExecutor>().PlayerHasShip)
            return;
        _owesNotice = false;
        if (Get<MissionManager>().HasPayToClaim) // it may have been claimed, or its day may be over
            missionBtn.ShowComplete();
    }

    private void AddCapacityAnim(Vector2 pixel, int addValue)
    {
        capacityIcon.StopAnimations();
        capacityIcon.Active = true;
        capacityIcon.Text = $"+{addValue}";
        capacityIcon.Animate().Append(0.9f, capacityIcon.Scaling(1.2f, 0.5f), Ease.Linear);
        TweenTools.BezierCurveWithThree(
            pixel,
            capacityPoint.WorldPlace,
            capacityIcon,
            new Vector2(200, 220),
            0.9f,
            () =>
            {
                // The beds have counted since the cabin was begun, so the number only shows that they have come.
                _capacityConSeq?.Kill();
                _capacityConSeq = Animate()
                    .Append(0.15f, capacityText.Scaling(1, 1.25f))
                    .Append(0.15f, capacityText.Scaling(1.25f, 1))
                    .Interval(0.8f)
                    .Call(() => ShowCapacityCon(_isStatusBarShow));
            }
        );
    }

    private void PulseExpView()
    {
        _animaExpView?.Kill();
        _animaExpView = Animate().Append(0.1f, expView.Scaling(1, 1.1f)).Append(0.1f, expView.Scaling(1.1f, 1));
    }
}
