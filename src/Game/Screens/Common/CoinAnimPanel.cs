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

/// <summary>Lies over all screens and stays. Its icons are kept for the next swarm.</summary>
public sealed class CoinAnimPanel : UIPanel
{
    public const int CancelAnim = 0;
    public const int AnimaUICount = 10;

    private const float SpreadSeconds = 0.3f;
    private const float SpreadRadius = 150;
    private const float IconSize = 94;
    private const float ExpIconSize = 102;
    private const float Edge = 40;
    private const GoodsType NoGoods = (GoodsType)(-1);

    private static readonly float[] FlightSeconds = [0.2f, 0.2f, 0.4f, 0.6f, 0.8f, 0.8f, 0.6f, 0.4f, 0.2f, 0.4f];

    private readonly Stack<Icon> _coinObjs = [];
    private readonly List<Icon> _popObjs = [];
    private string _sprite = "ic_common_coin_s";
    private GoodsType _vibrationType = NoGoods;

    public CoinAnimPanel() => CatchesTaps = false;

    public override void Show(object?[] args)
    {
        base.Show(args);
        Vector2 start = ToLocal((Vector2)args[0]!);
        var target = (Box)args[1]!;
        var goodsType = (GoodsType)args[2]!;
        _sprite = SpriteOf(goodsType) ?? _sprite;
        if (_vibrationType == NoGoods)
            _vibrationType = goodsType;
        var swarm = new Swarm(goodsType, Copy(target));
        if (goodsType == GoodsType.Exp)
            swarm.Goal.Picture = null; // the level is written on its star, and a copy would cover it
        for (int i = 0; i < AnimaUICount; i++)
            Launch(i, start, swarm);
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

    /// <summary>The counter itself may lie under a dialog, or be gone before the icons arrive.</summary>
    private Icon Copy(Box target)
    {
        Vector2 middle = ToLocal(target.ToWorld(target.Centre));
        Vector2 corner = ToLocal(target.ToWorld(target.Centre + target.Extent / 2));
        Icon copy = Take(middle, Vector2.Abs(corner - middle) * 2);
        copy.Picture = (target as Image)?.Picture;
        return copy;
    }

    private void Launch(int number, Vector2 start, Swarm swarm)
    {
        Icon icon = Take(start, new Vector2(swarm.Goods == GoodsType.Exp ? ExpIconSize : IconSize));
        icon.Picture = Get<AssetsManager>().GetFacilitySprite(_sprite);
        icon.Scale = 0.4f;
        (float sin, float cos) = MathF.SinCos(-number * MathF.Tau / AnimaUICount);
        Vector2 spread = start + new Vector2(cos, sin) * SpreadRadius;
        Vector2 goal = swarm.Goal.Place;
        Vector2 early = TweenTools.Point(spread, goal);
        Vector2 bend =
            number < AnimaUICount / 2
                ? new Vector2(early.X + 200, MathF.Max(early.Y - 400, Edge - Height / 2))
                : new Vector2(early.X - 200, MathF.Min(early.Y + 600, Height / 2 - Edge));
        Vector2[] path = TweenTools.BezierCurveWithThree(spread, bend, goal, 5);
        float flight = FlightSeconds[number];
        Animate()
            .Append(SpreadSeconds, icon.Moving(start, spread))
            .Join(0.2f, icon.Scaling(0.4f, 1), Ease.OutBack)
            .Append(flight, icon.Curving(path[1..]), Ease.InSine)
            .Join(
                flight,
                share =>
                {
                    icon.Scale = 1 + 0.2f * Swell(share);
                    icon.Rotation = (number - 4.5f) * 9 * Swell(share);
                },
                Ease.Linear
            )
            .Call(() => Land(number, swarm))
            .Append(0.3f, icon.Scaling(1, 0))
            .Join(0.2f, swarm.Goal.Scaling(1.3f, 1))
            .Then(() =>
            {
                Recycle(icon);
                if (++swarm.Gone == AnimaUICount)
                    Recycle(swarm.Goal);
            });
    }

    private static float Swell(float share) => MathF.Sin(share * MathF.PI);

    private void Land(int number, Swarm swarm)
    {
        swarm.Landed++;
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

    private Icon Take(Vector2 place, Vector2 size)
    {
        Icon icon = _coinObjs.TryPop(out Icon? idle) ? idle : new Icon();
        Add(icon);
        _popObjs.Add(icon);
        icon.Active = true;
        icon.Place = place;
        icon.Extent = size;
        icon.Scale = 1;
        icon.Rotation = 0;
        return icon;
    }

    private void Recycle(Icon icon)
    {
        icon.Active = false;
        _popObjs.Remove(icon);
        _coinObjs.Push(icon);
    }

    /// <summary>True if something was in the air.</summary>
    private bool Cancel()
    {
        bool flying = _popObjs.Count > 0;
        this.StopAnimations();
        while (_popObjs is [.., var icon])
            Recycle(icon);
        _vibrationType = NoGoods;
        return flying;
    }

    private sealed class Swarm(GoodsType goods, Icon goal)
    {
        public GoodsType Goods => goods;
        public Icon Goal => goal;
        public int Landed { get; set; }
        public int Gone { get; set; }
    }
}
