/*
 * Shows one recruit as a card, and explains such a card in a dialog. AssuresItem works in two
 * stages: Init shows the plain face, and ShowMark later adds bonus, count, companions and lock, so
 * that they appear after the entrance. Init must come first, as ShowMark builds on the face and
 * info it stored. AssuresDesItem reuses Describe and Bonus for its sample card, and on closing
 * hands control back to the guide if it was given a button.
 */
namespace Marivos;

/// <summary>One passenger's card, or that of all ordinary passengers who look alike.</summary>
public sealed class AssuresItem : Box
{
    private const string ForEver = "∞";

    private SolicitingVisitorInfo _info = null!;
    private GuestInfo _face = null!;
    private Action<GuestRoomLevel, Box, int>? RoomAnimaAction;

    public required GuestCard Card { get; init; }

    /// <summary>Says that a redraw won't take this one away.</summary>
    public required Box lockImage { get; init; }
    public required Sparks Shine { get; init; }
    public int index { get; private set; }

    /// <summary>
    /// The benefit is a factor: 1.25 becomes +25%. Zero or less means that there is none, and the
    /// card shows no gain.
    /// </summary>
    public static (string, string)? Bonus(SolicitingVisitorInfo info) =>
        info.AdditionalBenefits > 0 ? ("coin", $"+{Units.Percent((info.AdditionalBenefits - 1) * 100)}") : null;

    /// <summary>Whoever comes for just this voyage has no time left after it: 0m.</summary>
    public static GuestInfo Describe(SolicitingVisitorInfo info, bool staysForEver) =>
        new(info.RoleIcon, info.Level) { Stay = staysForEver ? ForEver : Units.Stay(info.Duration) };

    public static string CompanionPicture(RoleType role, int face) => $"img_companion_{(int)role}_{face}";

    public void Init(
        SolicitingVisitorInfo info,
        AssetsManager assetsManager,
        int _index,
        Action<GuestRoomLevel, Box, int>? _roomAnimaAction
    )
    {
        _info = info;
        index = _index;
        RoomAnimaAction = _roomAnimaAction;
        bool settled = info.IsResident && !CheckIn.Scheme.ResidentsLeave;
        // Two things make a stay endless: a resident under a scheme in which residents don't
        // leave, or a configured duration of -1. A visitor without a config falls back on the
        // first.
        _face = Describe(info, settled || assetsManager.GetVisitorConfig(info.Id)?.Duration == -1);
        Card.Show(_face);
        lockImage.Active = false;
    }

    public void ShowMark()
    {
        // The stored face is copied, not changed, so marking a card again starts from the plain
        // one.
        Card.Show(
            _face with
            {
                New = _info.RedMark ? I18n.GetText(R.Strings.Portrait_des_new) : null,
                Gain = Bonus(_info),
                Count = _info.IsSpecial ? 1 : _info.VisitorInfos.Count,
                Companions = Companions(),
                Busy = _info.IsLocked,
            }
        );
        lockImage.Active = _info.IsSpecial;
        if (_info.IsSpecial && RoomAnimaAction != null)
            Shine.Burst();
        // Called for whoever is on the card, whatever the level; the receiver decides whether a
        // star flies.
        RoomAnimaAction?.Invoke(_info.FillRoomLevel, this, index);
    }

    public void HideMark() => lockImage.Active = Card.Busy.Active = false;

    private string[] Companions()
    {
        // The card's own portrait is the first face. If MostFaces were 3, a group of 5 would give
        // companions 1 and 2; a group of one or none gives no companions.
        int faces = Math.Clamp(_info.VisitorInfos.Count, 1, SolicitingVisitorInfo.MostFaces);
        return [.. Enumerable.Range(1, faces - 1).Select(face => CompanionPicture(_info.Id, face))];
    }
}

/// <summary>Says what a card says: in general, or of one recruit during the guide.</summary>
public sealed class AssuresDesItem : Box
{
    public const string img_photo_400040_default = "img_photo_400040_default";

    public required Dialog Dialog { get; init; }
    public required GuestCard Card { get; init; }
    public required Box light { get; init; }
    public required IReadOnlyList<Box> contentObj { get; init; }
    public required Box closeText { get; init; }

    /// <summary>The whole screen.</summary>
    public required Button closeBtn { get; init; }

    /// <summary>Where the guide points next.</summary>
    public Box? _confirmBtn { get; private set; }

    /// <summary>
    /// Without info it explains cards in general, with question marks for the figures. Closing is
    /// barred at first only when there is a recruit to show and the guide is running.
    /// </summary>
    public void Init(SolicitingVisitorInfo? info, Box? confirmBtn, bool IsTutoRial)
    {
        Active = true;
        _confirmBtn = confirmBtn;
        closeBtn.RemoveAllListeners();
        closeBtn.OnClick(Close);
        Dialog.Title.Label.Key = info == null ? R.Strings.Solicit_title_explanation : R.Strings.Guide_text_47;
        Dialog.Enter(Entrance.Pop);
        Card.Show(
            info == null
                ? new GuestInfo(img_photo_400040_default, 3) { Stay = "?", Gain = ("coin", "+?%") }
                : AssuresItem.Describe(info, info.IsResident) with
                {
                    Gain = AssuresItem.Bonus(info),
                }
        );
        light.Active = info != null && IsTutoRial;
        closeText.Active = closeBtn.Interactable = !light.Active;
        if (!light.Active)
            return;
        Sequence unrolling = Animate().Interval(0.3f).Then(() => closeText.Active = closeBtn.Interactable = true);
        // Rows are flattened at once, then unrolled one after another: three rows take 0.3 + 3 ×
        // 0.2 = 0.9 seconds.
        foreach (Box row in contentObj)
        {
            row.ScaleX = 0;
            unrolling.Append(0.2f, share => row.ScaleX = share);
        }
    }

    private void Close()
    {
        Active = false;
        // Without a button to point at, closing doesn't move the guide on.
        if (_confirmBtn != null)
            Get<TutorialManager>().RecruitStep9(_confirmBtn);
    }
}
