namespace Marivos;

public enum AdType
{
    VIDEO,
    INTERSTITIAL,
    BANNER,
    SPLASH,
    NATIVE,
    OTHER,
}

public enum AdResult
{
    COMPLETE,
    FAIL,
    REWARD,
}

public sealed record Ad(AdType Type, string NetworkName, double Revenue)
{
    /// <summary>None for a text that is no such record, or of a type that we don't know.</summary>
    public static Ad? FromJson(string? json) =>
        FlattenAction.Read<Told>(json) is { } told && FlattenAction.Member<AdType>(told.type) is { } type
            ? new Ad(type, told.networkName ?? "", told.ecpm)
            : null;

    private sealed record Told(string? type, string? networkName, double ecpm);
}

public interface AdListener
{
    void OnAdShow(Ad ad);
    void OnAdClicked(Ad ad);
    void OnAdClosed(Ad ad);
    void OnAdRewarded(Ad ad);
    void OnAdRevenue(Ad ad);
}

/// <summary>The only advertisement is the sponsor break, a card of the game's own. It earns nobody anything.</summary>
public sealed partial class Calvex
{
    public const string NativeAdLayoutMrec = "calvex_native_ad_mrec";
    public const string NativeAdLayoutBanner = "calvex_native_ad_banner";

    private static readonly Ad Sponsor = new(AdType.VIDEO, "sponsor", 0);

    private AdListener? _adListener;
    private string? _runningBreak;

    public Actions Actions { get; } = new();

    /// <summary>Set by the screen that shows the card. It is handed the call that ends the break; only its first answer counts.</summary>
    public Action<Action<AdResult>>? SponsorBreak { get; set; }

    public void SetAdListener(AdListener? adListener) => _adListener = adListener;

    public bool HasAd(AdType type) => type == AdType.VIDEO && SponsorBreak != null;

    /// <summary>What can't be shown, a second break during the first included, fails in the next frame.</summary>
    public void ShowAd(AdType type, Action<AdResult>? callback = null)
    {
        if (!HasAd(type) || _runningBreak != null)
        {
            Refuse(callback);
            return;
        }
        string thisBreak = _runningBreak = Actions._AddAction(FlattenAction.EnumFlatten<AdResult>(result => callback?.Invoke(result)));
        Actions._AddOneshotActioId($"{type}", thisBreak);
        try
        {
            _adListener?.OnAdShow(Sponsor);
            SponsorBreak!(result => End(thisBreak, result));
        }
        catch (Exception fault)
        {
            Log.Error("The sponsor break failed", fault);
            End(thisBreak, AdResult.FAIL);
        }
    }

    // There are no banners, boxes or cards of other games: the wish is noted, and that is all.
    public bool HasAdCard() => false;

    public void HideNativeAd() => LogCustom("hideNativeAd");

    public void ShowAdCard(string sceneId, string areaId) => LogCustom($"showAdCard {sceneId} {areaId}");

    public void ShowNativeAdCenterHorizontal(string layoutName, int width, int height, bool alignBottom, int marginVertical) =>
        LogCustom($"showNativeAd2 {layoutName} {width} {height} {alignBottom} {marginVertical}");

    private async void Refuse(Action<AdResult>? callback)
    {
        await Get<MainThread>().Wait(0);
        callback?.Invoke(AdResult.FAIL);
    }

    private void End(string endedBreak, AdResult result)
    {
        if (_runningBreak != endedBreak)
            return;
        _runningBreak = null;
        try
        {
            if (result == AdResult.REWARD)
                _adListener?.OnAdRewarded(Sponsor);
            _adListener?.OnAdClosed(Sponsor);
        }
        finally
        {
            Actions._Result(new CallbackPayload(endedBreak, $"{result}"));
        }
    }
}
