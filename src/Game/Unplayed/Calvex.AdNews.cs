using System.Drawing;

namespace Marivos;

// News of advertisements that are shown outside of the game. There are none, so nothing of this is ever called.
public sealed partial class Calvex
{
    /// <summary>An answer that comes as text, for the callback whose id it carries.</summary>
    public void OnResult(string? result)
    {
        if (CallbackPayload.FromJson(result) is { } payload)
            Actions._Result(payload);
    }

    /// <summary>News of an advertisement that comes as text. What is not understood is dropped.</summary>
    public void OnAdEvent(string? msg)
    {
        if (_adListener == null || CallbackPayload.FromJson(msg) is not { } payload || Ad.FromJson(payload.Value) is not { } ad)
            return;
        Action<Ad>? tell = payload.Identifier switch
        {
            "OnAdShown" => _adListener.OnAdShow,
            "OnAdClicked" => _adListener.OnAdClicked,
            "OnAdClosed" => _adListener.OnAdClosed,
            "OnAdRewarded" => _adListener.OnAdRewarded,
            "OnAdRevenue" => _adListener.OnAdRevenue,
            _ => null,
        };
        tell?.Invoke(ad);
    }

    public int GetBannerHeight() => 0;

    public void HideBanner() => LogCustom("hideBanner");

    public void ShowAdDebugger() => LogCustom("showAdDebugger");

    public void ShowNativeAd(string layoutName, Rectangle rect) => LogCustom($"showNativeAd {layoutName} {rect}");
}
