namespace Marivos;

// The channels that the table names. A visit is paid once, when the player comes back from the browser.
public sealed partial class SettingPanel : IFocused
{
    private SocialMediaType _mediaType = SocialMediaType.None;

    public required Toggle socialMediaToggle { get; init; }
    public required Box socialMediaView { get; init; }
    public required IReadOnlyList<SocialMediaRow> Channels { get; init; }

    private UserManager User => field ??= Get<UserManager>();
    private IReadOnlyDictionary<SocialMediaType, SocialMediaConfig> ChannelTable => Get<AssetsManager>().SocialMediaConfigDic;

    public void Focus(bool focused)
    {
        if (!focused || _mediaType == SocialMediaType.None || User.IsSocialMediaCompleted(_mediaType))
            return;
        int diamonds = ChannelTable[_mediaType].Diamond;
        Complete(_mediaType);
        Save.AddDiamond(diamonds, AddPropertyType.SocialMedia);
        Get<TrackManager>().AdjustEvent(AdjustTokens.SocialReward);
        Get<GetRewardUIExecutor>().ShowGoods(GoodsType.diamond, diamonds);
        RefreshSocialMediaBtns();
    }

    private void InitSocialMedia()
    {
        socialMediaToggle.Active = User.HasSocialMedia;
        socialMediaToggle.onValueChanged = on => socialMediaView.Active = on;
        foreach (SocialMediaRow row in Channels)
        {
            row.GoBtn.OnClick(() => OpenSocialMediaUrl(row.Channel, isGet: false));
            row.GetBtn.OnClick(() => OpenSocialMediaUrl(row.Channel, isGet: true));
        }
        RefreshSocialMediaBtns();
    }

    private void RefreshSocialMediaBtns()
    {
        foreach (SocialMediaRow row in Channels)
            row.Show(ChannelTable.GetValueOrDefault(row.Channel), User.IsShowSocialMediaGet(row.Channel));
    }

    private void OpenSocialMediaUrl(SocialMediaType channel, bool isGet)
    {
        Get<TrackManager>().GoSocialmedia(channel.ToString());
        if (isGet)
            _mediaType = channel;
        SocialMediaConfig config = ChannelTable[channel];
        if (config.Diamond == 0 && !User.IsSocialMediaCompleted(channel))
            Complete(channel);
        Machine.OpenAddress(config.Url);
    }

    private void Complete(SocialMediaType channel)
    {
        User.AddSocialMediaCompleted(channel);
        Get<MainUIExecutor>().ShowSocialMediaBtnUI();
    }
}

public sealed class SocialMediaRow : Box
{
    public required SocialMediaType Channel { get; init; }
    public required Label FollowText { get; init; }
    public required Button GoBtn { get; init; }
    public required SlabButton GetBtn { get; init; }

    /// <param name="config">None for a channel that the table leaves out.</param>
    public void Show(SocialMediaConfig? config, bool pays)
    {
        Active = config != null;
        if (config == null)
            return;
        FollowText.Compose(() => $"{I18n.GetText(R.Strings.Setting_des_follow)} {config.Title}");
        GoBtn.Active = !pays;
        GetBtn.Active = pays;
        GetBtn.Text = $"+{config.Diamond}";
    }
}
