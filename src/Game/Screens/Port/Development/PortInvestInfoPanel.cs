namespace Marivos;

/// <summary>Shown with a <see cref="PortType"/>.</summary>
public sealed class PortInvestInfoUIExecutor() : DialogExecutor(EUILayer.center, typeof(PortInvestInfoPanel))
{
    public void RefreshPortInvestInfoItem() => Invoke(PortInvestInfoPanel.RefreshPortInvestInfoItem);

    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>The trade routes of a port. One of them at a time takes port tokens and brings coins back.</summary>
public sealed class PortInvestInfoPanel : PortCardsPanel
{
    public const int RefreshPortInvestInfoItem = 0;
    public new const int ClosePanel = 1;

    private readonly List<PortInvestInfoItem> _itemList = [];

    public required Ribbon Title { get; init; }
    public required InvestBtnCon InvestBtnCon { get; init; }
    public required Func<PortInvestInfoItem> portInvestInfoItem { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        var port = (PortType)args[0]!;
        Title.Label.Key = Get<AssetsManager>().GetPortData(port)!.NameKey;
        InvestBtnCon.Init();
        Deal(_itemList, Save.Routes(port).Select(_ => portInvestInfoItem()));
        foreach ((PortInvestInfoItem card, PortInvertInfo route) in _itemList.Zip(Save.Routes(port)))
            card.Init(port, route);
        ShowAnim(
            0,
            () =>
            {
                if (!Save.TutorialData.PortInvest)
                    Get<TutorialManager>().PortInvest5(_itemList[0].GetInvestBtnRect());
            }
        );
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == ClosePanel)
            HideAction();
        else if (msgID == RefreshPortInvestInfoItem)
            _itemList.ForEach(card => card.RefreshInvestTextColor());
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds && Get<PortBuildingExecutor>().GetBackBtnRect() is { } back)
            Get<TutorialManager>().PortInvest7(back);
    }
}

public sealed class PortInvestInfoItem : Box
{
    private PortType _portType;
    private PortInvertInfo _portInvertInfo = null!;

    public required Card Card { get; init; }
    public required Plate Backdrop { get; init; }
    public required Icon investIcon { get; init; }
    public required Label TitleText { get; init; }
    public required Label investTime { get; init; }
    public required Label invesrtCoin { get; init; }

    /// <summary>What the ship's level pays. <see cref="investNum"/> is added to it.</summary>
    public required Label BasicReward { get; init; }
    public required Label investNum { get; init; }
    public required PriceButton investBtn { get; init; }

    /// <summary>In the place of the button: how far the port must be built.</summary>
    public required Amount investText { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    public Box GetInvestBtnRect() => investBtn;

    public void Init(PortType port, PortInvertInfo row)
    {
        _portType = port;
        _portInvertInfo = row;
        Name = $"Route{row.Level}";
        int basic = Save.CurLvInfo?.BasicReward ?? 0;
        bool open = Save.PortLevel(port) >= row.Level;
        TitleText.Key = row.PortName;
        investIcon.Shows = row.ThemeImage;
        investIcon.Grey = open ? 0 : 1;
        investTime.Text = Utils.HoursMinutesSeconds(row.CDTime);
        BasicReward.Say(R.Strings.Port_des_return, new BigNum(basic));
        investNum.Text = Units.Percent(row.ReturnRatio);
        invesrtCoin.Text = new BigNum(Utils.WholeCoins(row.ReturnAmount * basic + basic)).ToString();
        investBtn.Active = open;
        investBtn.Price.Text = $"{row.InvestmentAmount}";
        Backdrop.Tone = open ? Theme.Rarity((row.Level + 1) / 2) : Theme.Faded;
        investText.Active = !open;
        investText.Compose(
            investText.Icon.Shows,
            () => $"{Units.Percent(PortLedger.PercentAt(row.Level))}{I18n.GetText(R.Strings.Map_des_clear)}"
        );
        if (!open)
        {
            Card.Tone = Theme.Faded;
            TitleText.Tint = Theme.InkSoft;
            investTime.Tint = Theme.InkSoft;
            invesrtCoin.Tint = Theme.InkSoft;
            investNum.Tint = Theme.InkSoft;
        }
        RefreshInvestTextColor();
        investBtn.OnClick(ItemBtnClick);
    }

    public void RefreshInvestTextColor() => investBtn.Poor = Save.PropertySaveData.Invest < _portInvertInfo.InvestmentAmount;

    private void ItemBtnClick()
    {
        int price = _portInvertInfo.InvestmentAmount;
        if (Save.PropertySaveData.Invest < price)
        {
            Get<AllNotEnoughUIExecutor>().Show(GoodsType.Invest);
            return;
        }
        Save.ReduceInvest(price);
        Get<TrackManager>().ResUse(PropertyType.Invest, UsePropertyType.port_invest, price);
        Get<TrackManager>().AdjustEvent(AdjustTokens.Investment);
        Get<MissionManager>().AddPortInvest();
        Get<PortBuildingManager>().StartPortInvestTime(_portType, _portInvertInfo, _portInvertInfo.Level);
        Get<PortInvestInfoUIExecutor>().Invoke(PortInvestInfoPanel.ClosePanel);
    }
}
