namespace Marivos;

/// <summary>Sends a swarm of icons to a counter. It grants nothing: the caller has added the goods already.</summary>
public sealed class CoinAnimUIExecutor() : DialogExecutor(EUILayer.overlay, typeof(CoinAnimPanel))
{
    public override int SubLayer => 1;
    public override bool IsClosePanel => false;
    public override bool OnlyFloats => true;

    private MainUIExecutor Main => field ??= Get<MainUIExecutor>();

    /// <summary>From a pixel of the window to an icon. Without one, the counters just show what there is.</summary>
    public void Fly(Vector2 start, Box? target, GoodsType goodsType)
    {
        if (target is { Destroyed: false })
            Show(start, target, goodsType);
        else
            ShowBalances();
    }

    /// <summary>To the counter of these goods on the screen in front.</summary>
    public void FlyHome(Vector2 start, GoodsType goodsType)
    {
        if (Home(goodsType) is { } target)
            Fly(start, target, goodsType);
        else if (Flying(goodsType) is { } currency)
            PropertyAnimaManager.I.PlayPropertyAnima(currency, PropertyChange.None, true);
    }

    public void CancelAnim() => Invoke(CoinAnimPanel.CancelAnim);

    /// <summary>For gains whose flight does not take place.</summary>
    public void ShowBalances()
    {
        foreach (Currency currency in Currency.All)
            if (currency.Arrives == Arrives.Flying)
                PropertyAnimaManager.I.PlayPropertyAnima(currency, PropertyChange.None, false);
    }

    /// <summary>The currency whose counters wait for such goods to land.</summary>
    internal static Currency? Flying(GoodsType goodsType) =>
        Currency.Of(goodsType) is { Arrives: Arrives.Flying } currency ? currency : null;

    private Box? Home(GoodsType goodsType) =>
        goodsType switch
        {
            GoodsType.coin => FrontCounter(Currency.Coin) ?? Main.GetCoinIcon(),
            GoodsType.diamond => FrontCounter(Currency.Diamond) ?? Main.GetDiamondIcon(),
            GoodsType.Oil => Main.GetOilRect(),
            GoodsType.Exp => Main.GetExpIcon(),
            _ => Flying(goodsType) is { } currency ? FrontCounter(currency) : null,
        };

    private Box? FrontCounter(Currency currency)
    {
        Box? front = null;
        foreach (CurrencyCounter counter in Get<Stage>().Canvas.All<CurrencyCounter>())
            if (counter.Currency == currency && counter.Shown && counter.Above<MainPanel>() == null)
                front = counter.GetGasIconTween();
        return front;
    }
}

/// <summary>Lies over all screens and stays. Its swarms are kept, since a busy evening sends several in each minute.</summary>
public sealed class CoinAnimPanel : UIPanel
{
    public const int CancelAnim = 0;
    public const int AnimaUICount = 10;

    private const GoodsType NoGoods = (GoodsType)(-1);

    private readonly Stack<CoinSwarm> _idle = [];
    private readonly List<CoinSwarm> _flying = [];
    private string _sprite = Currency.Coin.Look.Picture;
    private GoodsType _vibrationType = NoGoods;

    public CoinAnimPanel() => CatchesTaps = false;

    public override void Show(object?[] args)
    {
        base.Show(args);
        var goodsType = (GoodsType)args[2]!;
        _sprite = SpriteOf(goodsType) ?? _sprite;
        if (_vibrationType == NoGoods)
            _vibrationType = goodsType;
        CoinSwarm swarm = _idle.TryPop(out CoinSwarm? idle) ? idle : new CoinSwarm(this, Land, Recycle);
        _flying.Add(swarm);
        swarm.Launch(goodsType, Get<AssetsManager>().GetFacilitySprite(_sprite), ToLocal((Vector2)args[0]!), (Box)args[1]!);
        AudioManager.PlayOnce("se_Coin");
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == CancelAnim && Cancel())
            ((CoinAnimUIExecutor)Executor).ShowBalances();
    }

    protected override void OnHide()
    {
        base.OnHide();
        Cancel();
    }

    private static string? SpriteOf(GoodsType goodsType) =>
        Currency.Of(goodsType)?.Look.Picture
        ?? goodsType switch
        {
            GoodsType.loveHeart => "ic_status_praise_heart",
            GoodsType.Exp => "ic_common_exp_level",
            GoodsType.PortBuilding => "ic_common_coin_port_build",
            _ => null,
        };

    private void Land(CoinSwarm swarm, int number)
    {
        if (swarm.Goods == _vibrationType && swarm.Landed is 1 or 5 or 8)
            UserManager.CoinAnimVibration();
        if (swarm.Goods == _vibrationType && swarm.Landed == AnimaUICount)
            _vibrationType = NoGoods;
        if (number == 0)
            TellCounters(swarm.Goods);
    }

    // The counters of all screens listen to the same events.
    private void TellCounters(GoodsType goodsType)
    {
        switch (goodsType)
        {
            case GoodsType.PortBuilding:
                Get<PortBuildingExecutor>().RefreshBuildingPro();
                break;
            case GoodsType.Exp:
                Get<MainUIExecutor>().ExpViewConAnima();
                break;
            default:
                if (CoinAnimUIExecutor.Flying(goodsType) is { } currency)
                    PropertyAnimaManager.I.PlayPropertyAnima(currency, PropertyChange.Add, true);
                break;
        }
        if (goodsType == GoodsType.diamond)
            Get<MainUIExecutor>().RefreshSavingDiamond();
    }

    private void Recycle(CoinSwarm swarm)
    {
        swarm.Hide();
        _flying.Remove(swarm);
        _idle.Push(swarm);
    }

    /// <summary>True if something was in the air.</summary>
    private bool Cancel()
    {
        bool flying = _flying.Count > 0;
        this.StopAnimations();
        while (_flying is [.., var swarm])
            Recycle(swarm);
        _vibrationType = NoGoods;
        return flying;
    }
}
