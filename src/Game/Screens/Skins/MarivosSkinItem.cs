/*
 * Shows one livery and offers the step that its status allows. Init takes the livery, binds the
 * buttons and writes what stays the same; Refresh asks the skin manager for the status and can be
 * called again whenever that may have changed. A tap is passed on with the livery and the status
 * last found, and the caller decides what follows.
 */
namespace Marivos;

/// <summary>One livery in the wardrobe.</summary>
public sealed class MarivosSkinItem : Box
{
    /// <summary>
    /// Set by Refresh alone. The tap handlers read it when they run, so they pass on the status
    /// that the card is showing and not the one from Init.
    /// </summary>
    private MarivosSkinStatus _status;

    /// <summary>All of the card: it rises while the row keeps its place for it.</summary>
    public required Card Body { get; init; }
    public required Icon shipImg { get; init; }
    public required Box ligthRect { get; init; }
    public required Box lockIconRect { get; init; }
    public required Box ownTagRect { get; init; }
    public required Box xMastips { get; init; }
    public required Label titleText { get; init; }
    public required Label skinDescrText { get; init; }

    /// <summary>The lines about the livery's music and about the oil that it saves.</summary>
    public required Box xmasLine1 { get; init; }
    public required Box xmasLine2 { get; init; }
    public required Label xmasDerateText { get; init; }

    public required Box inUseBtn { get; init; }
    public required Button useBtn { get; init; }
    public required SlabButton activityBtn { get; init; }
    public required SlabButton lockBtn { get; init; }

    /// <summary>
    /// Has a value before Init too, so that the properties built on it never meet null.
    /// </summary>
    public MarivosSkinConfig SkinConfig { get; private set; } = MarivosSkinConfig.InDevelopment;

    private bool IsSeasonal => SkinConfig.Id is not (MarivosSkinType.Original or MarivosSkinType.Lock);

    public void Init(MarivosSkinConfig config, Action<MarivosSkinConfig, MarivosSkinStatus> onClick)
    {
        SkinConfig = config;
        useBtn.OnClick(() => onClick(config, _status));
        activityBtn.OnClick(() => onClick(config, _status));
        Describe();
        Refresh();
    }

    public void Refresh()
    {
        var skins = Get<MarivosSkinManager>();
        bool owned = skins.IsOwn(SkinConfig.Id);
        // The four buttons below each answer to a status of their own, so no two of them show
        // together. Being owned is asked separately, since the tag depends on it and not on the
        // status.
        _status = skins.QueryStatus(SkinConfig);
        Body.Chosen = _status == MarivosSkinStatus.InUse;
        inUseBtn.Active = _status == MarivosSkinStatus.InUse;
        useBtn.Active = _status == MarivosSkinStatus.Use;
        // One button serves a livery that can be had and one whose season is over; in the second
        // case it is greyed below, and a tap still reaches the handler.
        activityBtn.Active = _status is MarivosSkinStatus.Acquire or MarivosSkinStatus.ActivityEnd;
        xMastips.Active = _status == MarivosSkinStatus.Acquire;
        lockBtn.Active = _status == MarivosSkinStatus.Lock;
        lockIconRect.Active = _status == MarivosSkinStatus.Lock;
        ownTagRect.Active = owned;
        ligthRect.Active = IsSeasonal && !owned;
        if (_status == MarivosSkinStatus.ActivityEnd)
            SetActivityBtnEnd();
    }

    public void SetActivityBtnEnd()
    {
        activityBtn.Tone = Theme.Grey;
        activityBtn.Caption.Compose(null, () => I18n.GetText(R.Strings.Hull_des_ended));
    }

    private void Describe()
    {
        // This one Id stands for a livery still in the making: its picture is marked unknown, its
        // name becomes question marks, and the lock and the description use other texts.
        bool unfinished = SkinConfig.Id == MarivosSkinType.Lock;
        shipImg.Shows = SkinConfig.Texture;
        shipImg.Unknown = unfinished;
        titleText.Compose(() => unfinished ? "???" : I18n.GetText(SkinConfig.NameKey));
        lockBtn.Caption.Label.Key = unfinished ? R.Strings.Hull_button_Comingsoon : R.Strings.Hull_des_notopen;
        skinDescrText.Active = !IsSeasonal;
        skinDescrText.Key = unfinished ? R.Strings.Hull_des_InDevelopment : R.Strings.Hull_des_classic;
        xmasLine1.Active = SkinConfig.BGM != "";
        // A livery that saves no oil hides the line, so the text written below is not seen as a
        // saving of nothing.
        xmasLine2.Active = SkinConfig.StaminaDeratePer > 0;
        xmasDerateText.Text = $"-{Units.Percent(SkinConfig.StaminaDeratePer)}";
    }
}
