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
        else if (goodsType == GoodsType.EmployeeCertificate)
            PropertyAnimaManager.I.PlayEmpPropertyAnima(PropertyChange.None, true);
    }

    public void CancelAnim() => Invoke(CoinAnimPanel.CancelAnim);

    /// <summary>For gains whose flight does not take place.</summary>
    public void ShowBalances()
    {
        PropertyAnimaManager.I.PlayCoinPropertyAnima(PropertyChange.None, false);
        PropertyAnimaManager.I.PlayPropertyAnima(PropertyChange.None, false);
        PropertyAnimaManager.I.PlayEmpPropertyAnima(PropertyChange.None, false);
    }

    private Box? Home(GoodsType goodsType) =>
        goodsType switch
        {
            GoodsType.coin => FrontCounter<MoneyBtn>() ?? Main.GetCoinIcon(),
            GoodsType.diamond => FrontCounter<DiamondBtn>() ?? Main.GetDiamondIcon(),
            GoodsType.EmployeeCertificate => FrontCounter<EmpBtn>(),
            GoodsType.Oil => Main.GetOilRect(),
            GoodsType.Exp => Main.GetExpIcon(),
            _ => null,
        };

    private Box? FrontCounter<T>()
        where T : CurrencyCounter =>
        Get<Stage>().Canvas.All<T>().FindLast(counter => counter.Shown && counter.Above<MainPanel>() == null)?.GetGasIconTween();
}

/// <summary>Lies over all screens and stays. Its swarms are kept, since a busy evening sends several in each minute.</summary>
public sealed class CoinAnimPanel : UIPanel
{
    public const int CancelAnim = 0;
    public const int AnimaUICount = 10;

    private const GoodsType NoGoods = (GoodsType)(-1);

    private readonly Stack<CoinSwarm> _idle = [];
    private readonly List<CoinSwarm> _flying = [];
    private string _sprite = "ic_common_coin_s";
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
        goodsType switch
        {
            GoodsType.coin => "ic_common_coin_s",
            GoodsType.diamond => "ic_common_diamond_s",
            GoodsType.Oil => "img_shop_gas",
            GoodsType.loveHeart => "ic_status_praise_heart",
            GoodsType.Exp => "ic_common_exp_level",
            GoodsType.EmployeeCertificate => "img_certificate_pile",
            GoodsType.Invest => "ic_common_port_invest_coin",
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
            case GoodsType.coin:
                PropertyAnimaManager.I.PlayCoinPropertyAnima(PropertyChange.Add, true);
                break;
            case GoodsType.diamond:
                PropertyAnimaManager.I.PlayPropertyAnima(PropertyChange.Add, true);
                Get<MainUIExecutor>().RefreshSavingDiamond();
                break;
            case GoodsType.PortBuilding:
                Get<PortBuildingExecutor>().RefreshBuildingPro();
                break;
            case GoodsType.Exp:
                Get<MainUIExecutor>().ExpViewConAnima();
                break;
            case GoodsType.EmployeeCertificate:
                PropertyAnimaManager.I.PlayEmpPropertyAnima(PropertyChange.None, true);
                break;
        }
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
