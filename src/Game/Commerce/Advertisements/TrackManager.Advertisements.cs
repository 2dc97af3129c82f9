/*
 * Shows videos, interstitials and native ads through Calvex and reports their steps as analytics
 * events. A request first stores its placement id, which later callbacks read back to label their
 * events, so the id must be set before the ad is shown. HasIncentiveVideo holds whether a video
 * can be had and tells the listeners when that changes; LookForVideo polls while there is none.
 * Interstitials must also get past the pacing rules, which are fed by each interstitial shown and
 * each video rewarded.
 */
namespace Marivos;

// Screens ask here for a sponsor break. Nothing else is ever shown unless the remote settings switch it on.
public sealed partial class TrackManager
{
    public const float incentiveAdTimeCold = 1;

    private const string AdId = "ad_id";
    private const string AdKind = "ad_type";
    private const string AdProvider = "ad_provider";
    private const string SumVideo = "sum_video";

    private readonly InterstitialPacing _pacing = new();
    private Action<bool>? _incentiveListener;
    private string _adID = "";
    private string _interAdId = "";
    private string _nativeId = "";
    private float _incentiveAdTimmer;
    private bool _isShowInterstital;

    public bool IsNativeShowing { get; private set; }

    public bool HasIncentiveVideo
    {
        get;
        set
        {
            // Listeners run before the value is stored, so they must go by their argument; reading
            // the property from inside one still gives the old value.
            if (field != value)
                _incentiveListener?.Invoke(value);
            field = value;
        }
    }

    /// <summary>None as long as nothing readable has come from outside; the first that does is kept.</summary>
    public OnlineADCtrlInfo? ADCtrlInfo
    {
        get
        {
            if (field != null)
                return field;
            // Text without an insCtrl part counts as unreadable too. Until a good one arrives,
            // each read fetches and parses again.
            if (JsonUtils.ToObject<OnlineADCtrlInfo>(Calvex.GetOnlineParam("BrisvaleAdConfig")) is not { insCtrl: { } rules } read)
                return null;
            // Stored before the gift list is refreshed, so that a read of this property during the
            // refresh returns at once instead of parsing and refreshing again.
            field = read;
            if (rules.@switch)
                Get<MainUIExecutor>().RefreshGiftList();
            return read;
        }
    }

    private bool HasEndedBreaks => Get<GiftManager>().InterstitialGiftIsTopUp(GiftManager.gift_interstitial_a);

    public void SetGameStartTime() => _pacing.Started = TimeSystem.GetTime();

    public void SetAdId(string adID) => _adID = adID;

    public bool CheckNetworkAvailable() => Calvex.CheckNetworkAvailable();

    public bool HasAd(AdType adType)
    {
        if (adType == AdType.NATIVE && (HasEndedBreaks || Get<TutorialManager>().CurMode() != TutMode.None))
            return false;
        // Only native ads ask for the remote switch here; for interstitials, Admit checks it.
        return Calvex.HasAd(adType) && (adType != AdType.NATIVE || ADCtrlInfo is { insCtrl.@switch: true });
    }

    /// <summary>All listeners hear at once whether a break can be had, and again when that changes.</summary>
    public void AddIncentiveListener(Action<bool> action)
    {
        // Removing first keeps a listener that registers twice from being called twice; removing
        // one that is absent does nothing.
        _incentiveListener -= action;
        _incentiveListener += action;
        _incentiveListener(Calvex.HasAd(AdType.VIDEO));
    }

    public void RemoveIncentiveListener(Action<bool> action) => _incentiveListener -= action;

    public void ClearIncentiveListener() => _incentiveListener = null;

    public void ADBtnShow(string adID, bool hadAd)
    {
        _adID = adID;
        TrackEvent("ad_btnshow", (AdId, adID), (Flags, Availability(hadAd)));
    }

    /// <param name="action">Hears whether the reward is due. It is not called at all if there was no break to show.</param>
    public void ShowIncentiveVideo(string adID, Action<bool> action)
    {
        _adID = adID;
        bool ready = HasIncentiveVideo = Calvex.HasAd(AdType.VIDEO);
        ADCall(AdType.VIDEO, ready);
        if (!ready)
        {
            Get<ToastUIExecutor>().Show(I18n.GetTextOrNull("Shop_des_tips"));
            return;
        }
        _incentiveListener?.Invoke(true);
        // Cleared before the ad starts, so listeners hear that no further video is on offer while
        // this one runs. Done after ShowAd, it could overwrite what VideoEnded finds out.
        HasIncentiveVideo = false;
        Calvex.ShowAd(AdType.VIDEO, result => VideoEnded(result == AdResult.REWARD, action));
        _incentiveAdTimmer = 0;
    }

    public void ShowInterstitial(string adId)
    {
        if (HasEndedBreaks)
            return;
        _interAdId = adId;
        // Admit comes last because asking it uses up an occasion; without an ad or rules, none is
        // spent. With a step of 2, and the waiting times over, the count goes 2, 1, 0, -1: two
        // occasions pass and the third shows an ad.
        if (!HasAd(AdType.INTERSTITIAL))
            ADCall(AdType.INTERSTITIAL, hadAd: false);
        else if (ADCtrlInfo?.insCtrl is { } rules && _pacing.Admit(rules, Save.GetLv(), TimeSystem.GetTime()))
        {
            ADCall(AdType.INTERSTITIAL, hadAd: true);
            // The result does not matter here: the pause and the skip count start afresh whenever
            // the callback comes.
            Calvex.ShowAd(AdType.INTERSTITIAL, _ => _pacing.Shown(rules, TimeSystem.GetTime()));
        }
    }

    /// <summary>After an unasked break, once in a sitting: the offer to end them.</summary>
    public void ShowInterstitalPanel(Ad ad)
    {
        if (ad.Type != AdType.INTERSTITIAL || _isShowInterstital)
            return;
        if (!Get<GiftManager>().IsUnlockGift(GiftType.NoAD_Interstitial) || ADCtrlInfo is not { insCtrl.@switch: true })
            return;
        // Set only once every condition holds, so a break that comes before the gift is unlocked
        // does not use up the one offer.
        _isShowInterstital = true;
        Get<InterstitialGiftUIExecutor>().Show();
    }

    public void ShowNativeAd(string adId, string layoutName, int width, int height, bool alignBottom, int marginVertical)
    {
        _nativeId = adId;
        IsNativeShowing = true;
        Calvex.ShowNativeAdCenterHorizontal(layoutName, width, height, alignBottom, marginVertical);
    }

    public void HideNativeAd()
    {
        IsNativeShowing = false;
        Calvex.HideNativeAd();
    }

    public void ADCall(AdType adType, bool hadAd)
    {
        if (adType is AdType.VIDEO or AdType.INTERSTITIAL)
            TrackEvent("ad_call", (AdId, PlacementOf(adType)), (Flags, Availability(hadAd)), (AdKind, TrackKeys.Lower(adType)));
        else
            TrackEvent("ad_call");
    }

    public void ADShow(Ad ad, string provider)
    {
        if (ad.Type == AdType.VIDEO)
            TrackEvent("ad_show", (AdId, _adID), (AdProvider, provider), (AdKind, "video"));
    }

    public void ADOK(string adType, string provider) => TrackEvent("ad_ok", (AdProvider, provider), (AdKind, adType));

    public void ADRevenue(Ad ad)
    {
        // Only video revenue above zero goes to Adjust, whereas the analytics event below is sent
        // for every kind of ad.
        if (ad is { Type: AdType.VIDEO, Revenue: > 0 })
        {
            AdjustADRevenue(ad.Revenue);
            AdjustADRevenue_USD(ad.Revenue);
        }
        if (PlacementOf(ad.Type) is { } id)
            TrackEvent("ad_revenue", (AdId, id), (AdProvider, ad.NetworkName), (AdKind, TrackKeys.Lower(ad.Type)), ("revenue", ad.Revenue));
        else
            TrackEvent("ad_revenue");
    }

    public void AddADTimes()
    {
        int sum = Store.GetInt(SumVideo).Plus(1);
        Store.SetInt(SumVideo, sum);
        SetUserProperty(SumVideo, sum);
        StoreManager store = Get<StoreManager>();
        // A second total, kept in the saved store record; the Adjust tiers go by this one, the
        // user property by the other.
        store.StoreRecordData.ADTIMES_ALL = store.StoreRecordData.ADTIMES_ALL.Plus(1);
        store.SaveData();
        AdjustEvent(AdjustTokens.Video);
        AdjustTier(AdjustTokens.Videos, store.StoreRecordData.ADTIMES_ALL);
    }

    private void VideoEnded(bool rewarded, Action<bool> action)
    {
        if (FirstOnThisMachine("first_ad_game_time"))
            SetUserProperty("first_ad_game_time", MinutesPlayed);
        SetUserProperty("latest_ad_game_time", MinutesPlayed);
        // The caller hears the result first, false included. Only a reward then counts for
        // missions, pacing and totals.
        action(rewarded);
        if (rewarded)
        {
            Get<MissionManager>().SetIncentiveVideoCount();
            // Without remote rules the time of the video is still noted, but the count of
            // occasions to skip stays as it was.
            _pacing.Rewarded(ADCtrlInfo?.insCtrl, TimeSystem.GetTime());
            AddADTimes();
        }
        HasIncentiveVideo = Calvex.HasAd(AdType.VIDEO);
    }

    private void LookForVideo(float deltaTime)
    {
        // Polls only while somebody listens and no video is known, at most once per
        // incentiveAdTimeCold seconds. Finding one goes through the setter, which tells the
        // listeners and ends the polling.
        if (HasIncentiveVideo || _incentiveListener == null)
            return;
        _incentiveAdTimmer += deltaTime;
        if (_incentiveAdTimmer < incentiveAdTimeCold)
            return;
        _incentiveAdTimmer = 0;
        HasIncentiveVideo = Calvex.HasAd(AdType.VIDEO);
    }

    /// <summary>
    /// Gives the id of the latest request of that kind, not of a particular ad. For other kinds it
    /// is null, and ADRevenue then sends its event without details.
    /// </summary>
    private string? PlacementOf(AdType type) =>
        type switch
        {
            AdType.VIDEO => _adID,
            AdType.INTERSTITIAL => _interAdId,
            AdType.NATIVE => _nativeId,
            _ => null,
        };

    private static string Availability(bool hadAd) => hadAd ? "has_ad" : "no_ad";
}
