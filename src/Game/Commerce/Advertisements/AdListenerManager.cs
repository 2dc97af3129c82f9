namespace Marivos;

/// <summary>Silences the music for a break and has it reported. It listens before the game's own services are there.</summary>
public sealed class AdListenerManager : Manager<AdListenerManager>, AdListener
{
    private TrackManager? _track;

    public void SetTrackManager(TrackManager track) => _track = track;

    public void OnAdShow(Ad ad)
    {
        AudioManager.PauseBGM(true);
        _track?.ADShow(ad, ad.NetworkName);
    }

    public void OnAdClicked(Ad ad) { }

    public void OnAdClosed(Ad ad)
    {
        AudioManager.PauseBGM(false);
        if (MarivosManager.I.LoadReady)
            MarivosManager.I.HandleBGM();
        _track?.ShowInterstitalPanel(ad);
    }

    public void OnAdRewarded(Ad ad)
    {
        if (ad.Type == AdType.VIDEO)
            _track?.ADOK("video", ad.NetworkName);
    }

    public void OnAdRevenue(Ad ad) => _track?.ADRevenue(ad);
}
