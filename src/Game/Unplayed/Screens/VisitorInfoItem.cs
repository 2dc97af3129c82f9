/*
 * Shows one candidate for a room on a card that slides up, and reports the player's answer. Init
 * stores the candidate and the callbacks, notes who lives in the room, fills the card and starts
 * Rise. Both buttons lead to HideView, which runs the callback for a yes, tracks a change of
 * resident and plays the same sequence backwards. The flag isTweenEnd is true only while the card
 * stands still and open, and taps count only then.
 */
namespace Marivos;

/// <summary>A card that rises within a screen: one who might move into a room, what they would bring, and the button that says yes.</summary>
public sealed class VisitorInfoItem : Box
{
    private SolicitingVisitorInfo _info = null!;
    private Action<SolicitingVisitorInfo>? _action;
    private Action? _hideResidentPanel;
    private int _bid;
    private int? _residentBefore;
    private Sequence? _showSeq;

    public required Box mask { get; init; }
    public required Dialog Content { get; init; }
    public required Plate Backdrop { get; init; }
    public required Icon Figure { get; init; }
    public required Stars Stars { get; init; }
    public required Box Better { get; init; }
    public required Box Lock { get; init; }
    public required Label desText { get; init; }
    public required SlabButton confirmBtn { get; init; }
    public float showAnimDua { get; init; } = 0.3f;
    public Curve showCurve { get; init; } = Ease.OutCubic;
    public bool isTweenEnd { get; private set; }

    private AssetsManager Assets => field ??= Get<AssetsManager>();
    /// <summary>
    /// Asked afresh at each read, so it can be compared before and after the callback; null while
    /// nobody is set for the room.
    /// </summary>
    private int? Resident => Get<SolicitingManager>().IsRoomHadSetResidentVisitor(_bid) is (true, var id, _) ? id : null;

    public void Init(SolicitingVisitorInfo info, int bid, Action<SolicitingVisitorInfo> action, Action HideResidentPanel)
    {
        // The callback is null only before the first Init, so the buttons are wired once however
        // often the card is reused. The handlers read the fields, and so act on the latest
        // candidate.
        if (_action == null)
        {
            Content.Close.OnClick(() => HideView(false));
            confirmBtn.OnClick(() => HideView(true));
        }
        _info = info;
        _bid = bid;
        _action = action;
        _hideResidentPanel = HideResidentPanel;
        // Must be read before ShowOffer, which words the button by it, and before the callback in
        // HideView can change the resident.
        _residentBefore = Resident;
        ShowGuest();
        ShowOffer();
        Rise();
    }

    public void HideView(bool isReplace)
    {
        // Nothing counts while the card moves, and a yes to somebody already in use is ignored;
        // closing without a yes still works for them.
        if (!isTweenEnd || isReplace && _info.InUse)
            return;
        // Cleared before anything else, so a second tap during the slide can't run the callback
        // again.
        isTweenEnd = false;
        if (isReplace)
            _action!(_info);
        // Compares the resident after the callback with the one noted in Init. From none to 7
        // sends ResidentSelected, from 7 to 9 sends ResidentConfirmed, and from 7 to 7 sends
        // nothing.
        if (Resident != null && Resident != _residentBefore)
            Get<TrackManager>().AdjustEvent(_residentBefore == null ? AdjustTokens.ResidentSelected : AdjustTokens.ResidentConfirmed);
        // The sequence exists by now, since only its end sets isTweenEnd. The resident panel is
        // told to hide once the card is out of sight, and only after a yes.
        _showSeq!.PlayBackwards(() =>
        {
            Active = false;
            if (isReplace)
                _hideResidentPanel!();
        });
    }

    public void OnHide() => _showSeq?.Kill();

    private void ShowGuest()
    {
        VisitorConfig guest = Assets.GetVisitorConfig(_info.Id)!;
        BigNum rent = BuildingManager.I.GetResidentInCome(guest, Assets.GetBuildingInfo(_bid)!);
        Content.Title.Label.Key = guest.Name;
        Figure.Shows = $"img_illustrate_{(int)_info.Id}";
        Backdrop.Tone = Theme.Rarity(_info.Level);
        Stars.Lit = _info.Level;
        Better.Active = _info.ComparisonResult == ComparisonResult.Higher;
        Lock.Active = _info.IsLocked;
        // A guest with a housing income below 1 gets the bonus line alone. The bonus is what the
        // factor adds above 1: 1.2 is handed over as 20 percent.
        desText.Compose(() => guest.HousingIncome < 1 ? Bonus() : $"{Rent()}\n{Bonus()}");

        string Bonus() => I18n.GetFormattedText(R.Strings.VisitorEvent_400003, $"+{Units.Percent((guest.AdditionalBenefits - 1) * 100)}");
        string Rent() => $"<color=#8C6A46>{I18n.GetText(R.Strings.VisitorEvent_400010)} </color><sprite name=icon/coin>{rent}";
    }

    private void ShowOffer()
    {
        string caption =
            _residentBefore == null ? R.Strings.VisitorEvent_400008
            : _info.InUse ? R.Strings.VisitorEvent_400005
            : R.Strings.VisitorEvent_400006;
        confirmBtn.Caption.Compose(null, () => I18n.GetText(caption));
        confirmBtn.Tone = _info.InUse ? Theme.Cream : Theme.Green;
    }

    private void Rise()
    {
        // Half of both heights puts the card just past the lower edge: with heights of 1000 and
        // 400 it starts 700 away from its resting place at 0.
        float below = -(Height + Content.Height) / 2;
        Active = true;
        isTweenEnd = false;
        Content.Y = below;
        mask.Alpha = 0;
        // An earlier slide that still runs would move the same card and mask, so it is stopped
        // first.
        _showSeq?.Kill();
        _showSeq = Animate()
            .Append(showAnimDua, Content.MovingY(below, 0), showCurve)
            .Join(showAnimDua, mask.Fading(0, CommonPopUpPanel.DimAlpha))
            .Then(() =>
            {
                isTweenEnd = true;
                Get<TutorialManager>().ResidentVisitor5(confirmBtn);
            });
    }
}
