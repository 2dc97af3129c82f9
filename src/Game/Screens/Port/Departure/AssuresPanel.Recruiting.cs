/*
 * Runs the recruiting stage of the panel: a first draw of recruits, redraws for a video or for
 * diamonds, and acceptance. The draws go through Soliciting, and Recruits plays the result.
 * SetBeContentBtn(false) hides the buttons and raises the mask before an entrance, and the same
 * method, given to SetContentInfo as its callback, brings them back when the cards are at rest.
 * While the guide's recruiting flag is unset, a redraw skips video and payment.
 */
namespace Marivos;

// Asking around on the quay, and asking again.
public sealed partial class AssuresPanel
{
    private const string Placement = "ad_recruit";

    public required AssuresContent Recruits { get; init; }
    public required PriceButton AdAssuresBtn { get; init; }
    public required PriceButton DiamondAssuresBtn { get; init; }
    public required Button ConfirmBtn { get; init; }

    public void NoAssuresBtnOnClick()
    {
        ListenForVideos();
        SolicitingDisplay display = Soliciting.GetSolicitList();
        SetObjPool();
        SetBeContentBtn(false);
        ShowRecruitList(true);
        Get<TutorialManager>().RecruitStep4();
        // A first draw, so the cabins are counted at once and no stars fly. The guide moves on
        // only after the buttons are back.
        Recruits.SetContentInfo(
            display,
            _isFirst: true,
            _setBeContentBtn: show =>
            {
                SetBeContentBtn(show);
                Get<TutorialManager>().RecruitStep5(AdAssuresBtn);
            }
        );
    }

    private void AssuresBtnOnClick(bool byVideo)
    {
        // During the guide both buttons lead here, so byVideo makes no difference and nothing is
        // charged.
        if (!Save.TutorialData.Recruit)
        {
            ShowVideoIcon(true);
            Get<TutorialManager>().RecruitStep7();
            Redraw(RecruitPoolID.Diamond, isFirst: true);
        }
        else if (byVideo)
            RedrawForVideo();
        else
            RedrawForDiamonds();
    }

    private void RedrawForVideo()
    {
        Get<SponsorBreakExecutor>().Promise("guests", I18n.GetText(R.Strings.Solicit_des_newpassengers) ?? "");
        Track.ShowIncentiveVideo(
            Placement,
            rewarded =>
            {
                // The answer comes after the video, when the panel may already be gone; without a
                // reward or a visible panel nothing is redrawn.
                if (!rewarded || !Shown)
                    return;
                ListenForVideos();
                Track.AdjustEvent(AdjustTokens.RedrawForVideo);
                Redraw(RecruitPoolID.AD, isFirst: false);
            }
        );
    }

    private void RedrawForDiamonds()
    {
        // Payment comes first: if it fails, neither the list nor the statistics change.
        if (!this.TryPay(PayType.Diamond, diamondAssures, UsePropertyType.other_passenger))
            return;
        Track.AdjustEvent(AdjustTokens.RedrawForDiamonds);
        Track.AssuresCount();
        Redraw(RecruitPoolID.Diamond, isFirst: false);
    }

    private void Redraw(RecruitPoolID pool, bool isFirst)
    {
        SolicitingDisplay display = Soliciting.RefreshSolicitListAgain(pool);
        SetBeContentBtn(false);
        Recruits.SetContentInfo(display, SetBeContentBtn, isFirst);
    }

    private void AcceptRecruits()
    {
        ShowRecruitList(false);
        SetVisitorItem(Soliciting.GetNewSolicitingDisplay());
        TutConfirmVisitor();
    }

    /// <summary>
    /// The list and the panel's usual content take turns; one is hidden whenever the other is
    /// shown.
    /// </summary>
    private void ShowRecruitList(bool show)
    {
        Recruits.Active = show;
        TweenTarget!.Active = !show;
    }

    /// <summary>
    /// The mask is up exactly while the confirm button is hidden. The redraw buttons also need
    /// Soliciting to allow another draw, so confirming may be the one choice left.
    /// </summary>
    private void SetBeContentBtn(bool isShow)
    {
        ConfirmBtn.Active = isShow;
        AssuresPanelMask.Active = !isShow;
        AdAssuresBtn.Active = DiamondAssuresBtn.Active = isShow && Soliciting.CanRefreshSolicitListAgain();
        if (!isShow)
            return;
        // Lack of diamonds is not held against the player until the guide's flag is set, as the
        // redraw is free until then.
        DiamondAssuresBtn.PoorWhile(() => Save.TutorialData.Recruit && Save.GetDiamond() < diamondAssures);
        ((Box)ConfirmBtn.Parent!).Arrange(); // a guide is about to point at them
        Get<TutorialManager>().RecruitStep8(() => DesView.Init(Recruits.First, ConfirmBtn, true));
        foreach (Button button in (Button[])[AdAssuresBtn, DiamondAssuresBtn, ConfirmBtn])
        {
            button.Scale = 0.1f;
            button.Animate().Append(0.3f, button.Scaling(0.1f, 1));
        }
    }

    /// <summary>The guide's first redraw needs no sponsor. Its caption says that it is free, so the button need not.</summary>
    private void ShowVideoIcon(bool show) =>
        AdAssuresBtn.Price.Compose(show ? "sign/film" : "diamond", () => show ? I18n.GetText(R.Strings.Accelerate_button_free) : "0");

    private void ListenForVideos() => Track.AddIncentiveListener(UpdateBtn);

    private void UpdateBtn(bool ready)
    {
        // Before that, news of a video would replace the free caption set by ShowVideoIcon.
        if (Save.TutorialData.Recruit)
            AdAssuresBtn.ShowSponsor(Placement, ready);
    }
}
