namespace Marivos;

/// <summary>A speed-up hurries the ship at sea until its time has run down, and is then offered again. In port its time stands still.</summary>
public sealed class SpeedUpManager : AbstractExecutor
{
    private const float BetweenSaves = 1;

    private bool? _hurries;
    private float _sinceSave;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private SpeedUpSaveData Record => Save.SpeedUpSaveData;

    /// <summary>Whoever builds, collects or learns is not asked whether to go on with steam. All others are, once they have the ship.</summary>
    private bool MayOfferMore =>
        Get<GetRewardUIExecutor>().GetPanel() == null
        && Get<DiyUIExecutor>().GetPanel() == null
        && !Get<PortBuildingManager>().IsPortBuilding
        && Get<TutorialManager>().CurMode() == TutMode.None;

    /// <summary>One was bought, or the ship has left a port or reached one.</summary>
    public void Refresh()
    {
        Save.JudgeSpeeding();
        SetPace();
    }

    /// <summary>Goes on with the voyage, in the player's seconds and not in those of the hurrying ship.</summary>
    public void RunDown(float seconds)
    {
        if (!Record.IsSpeeding)
            return;
        Record.Timer -= seconds;
        Save.StatisticalSailSpeedUpTime(seconds);
        _sinceSave += seconds;
        if (_sinceSave >= BetweenSaves)
        {
            _sinceSave = 0;
            Save.PromiseSpeedUpTime();
        }
        if (Record.Timer <= 0)
            End();
    }

    private void End()
    {
        Save.EndSpeeding();
        SetPace();
        if (MayOfferMore)
            AutoPopLayerManger.I.Insert2PopList(OfferMore);
    }

    /// <summary>Only when it changes, since the tools for testing have paces of their own.</summary>
    private void SetPace()
    {
        if (_hurries == Record.IsSpeeding)
            return;
        _hurries = Record.IsSpeeding;
        if (Record.IsSpeeding)
            MarivosManager.I.OpenSpeedUp();
        else
            MarivosManager.I.CloseSpeedUp();
    }

    /// <summary>The ship may have reached her port meanwhile, or only wait to be seen arriving.</summary>
    private PanelPopData? OfferMore()
    {
        SailingManager sailing = Get<SailingManager>();
        bool isOfUse = !Record.IsSpeeding && !sailing.IsAtPort() && !sailing.WaitsToArrive;
        return isOfUse ? new PanelPopData(Get<BuySpeedUpUIExecutor>(), []) : null;
    }
}
