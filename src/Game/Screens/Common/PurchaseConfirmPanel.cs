namespace Marivos;

/// <summary>Shown with a <see cref="StoreProduct"/> and its <see cref="ProductLook"/>, by the store alone.</summary>
public sealed class PurchaseConfirmExecutor() : DialogExecutor(EUILayer.overlay, typeof(PurchaseConfirmPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>The store's one question: what the player gets, what it costs and what is left. Any way out but "yes" is "no".</summary>
public sealed class PurchaseConfirmPanel : CommonPopUpPanel
{
    private const float ScaleWithoutNumber = 1.3f;
    private const float HalfALine = 40;

    private StoreProduct _product = null!;
    private bool _agreed;

    public required Label titleText { get; init; }
    public required Goods picture { get; init; }
    public required Amount priceText { get; init; }
    public required Label freeText { get; init; }
    public required IReadOnlyList<Amount> goodsLines { get; init; }
    public required Label termsText { get; init; }
    public required Button confirmBtn { get; init; }
    public required IReadOnlyList<Button> WaysBack { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        confirmBtn.Toll = Toll.Dear;
        confirmBtn.OnClick(Agree);
        foreach (Button back in WaysBack)
            back.OnClick(ClosePanel);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        _product = (StoreProduct)args[0]!;
        priceText.Active = _product.Price > 0;
        priceText.Text = _product.Price.ToString();
        freeText.Active = !priceText.Active;
        List<PackItem> goods = _product.Goods;
        ShowGoods(goods, (ProductLook)args[1]!);
        ShowTerms(goods);
        LockCamera();
        ShowAnim();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!_agreed && !GameEnds)
            Get<TrackManager>().Pay_Cancel(_product.Id);
    }

    private void Agree()
    {
        if (_agreed)
            return;
        _agreed = true;
        StoreIAPManager shop = Get<StoreIAPManager>();
        ClosePanel();
        shop.Confirm(_product.Id);
    }

    private void ShowGoods(List<PackItem> goods, ProductLook look)
    {
        titleText.Key = look.TitleKey;
        picture.Icon.Shows = look.Picture;
        foreach (Amount line in goodsLines)
            line.Active = false;
        if (look.IsTheGoods)
        {
            picture.Amount.Text = goods[0].Gain;
            termsText.Y += HalfALine; // the room of the lines
            return;
        }
        if (look.CaptionKey is { } caption)
            picture.Amount.Key = caption;
        else
            picture.Icon.Scale = ScaleWithoutNumber;
        foreach ((Amount line, PackItem item) in goodsLines.Zip(goods))
        {
            line.Active = true;
            line.Show(item.Icon, item.Gain);
        }
        if (look.HoursOfWork > 0)
            ShowShift(goodsLines[^1], look.HoursOfWork);
    }

    private static void ShowShift(Amount line, int hours)
    {
        line.Active = true;
        line.Compose("timer", () => Units.Minutes(hours * 60));
    }

    private void ShowTerms(List<PackItem> goods)
    {
        int diamondsBack = goods.Sum(item => item.Diamonds);
        if (_product.Price > 0)
            termsText.Say(R.Strings.Purchase_des_left, Get<MarivosSaveModel>().GetDiamond() - _product.Price + diamondsBack);
        else
            _product.Family.SayThanks(termsText);
    }
}
