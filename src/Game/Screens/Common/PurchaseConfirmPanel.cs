namespace Marivos;

/// <summary>Shown with a <see cref="StoreProduct"/>, by the store alone.</summary>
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

    private StoreIAPManager Shop => field ??= Get<StoreIAPManager>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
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
        ShowLook();
        List<PackItem> goods = Shop.GoodsOf(_product);
        ShowGoods(goods);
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
        StoreIAPManager shop = Shop;
        ClosePanel();
        shop.Confirm(_product.Id);
    }

    private void ShowLook()
    {
        (string title, string icon) = _product.Family switch
        {
            ProductFamily.Diamonds => (R.Strings.Shop_des_diamonds, Assets._goodsValue[_product.Id].Icon),
            ProductFamily.PiggyBank => (R.Strings.Gift_title_piggybank, "piggy"),
            ProductFamily.Skin => (SkinPack.Of(_product.Id).TitleKey, Assets.GetSkinConfig(SkinPack.Of(_product.Id).Skin)!.Texture),
            ProductFamily.SkinBundle => (R.Strings.Gift_title_combopack, "liner"),
            ProductFamily.LimitedTime => (R.Strings.Gift_title_limitedtime, "gift"),
            ProductFamily.Progress => (GiftManager.GetTitleName(_product.Id), "chest"),
            ProductFamily.EndlessStep => (R.Strings.Gift_title_endless, "gift"),
            ProductFamily.Daily => (R.Strings.Gift_title_daily, "gift"),
            ProductFamily.Assistant => (Shop.AssistantOf(_product).NameKey, Shop.AssistantOf(_product).NameKey),
            _ => (R.Strings.Gift_title_interstitial, "sign/shield"),
        };
        titleText.Key = title;
        picture.Icon.Shows = icon;
    }

    private void ShowGoods(List<PackItem> goods)
    {
        foreach (Amount line in goodsLines)
            line.Active = false;
        if (_product.Family is ProductFamily.Diamonds or ProductFamily.PiggyBank)
        {
            // The picture is the goods: their number stands on it, and the terms have the room of the lines.
            picture.Amount.Text = goods[0].Gain;
            termsText.Y += HalfALine;
            return;
        }
        if (_product.Family == ProductFamily.SkinBundle)
            picture.Amount.Key = R.Strings.Gift_des_allthree; // the lines hold only what comes on top of the liveries
        else
            picture.Icon.Scale = ScaleWithoutNumber;
        foreach ((Amount line, PackItem item) in goodsLines.Zip(goods))
        {
            line.Active = true;
            line.Show(item.Icon, item.Gain);
        }
        if (_product.Family == ProductFamily.Assistant)
            ShowShift(goodsLines[^1]);
    }

    private void ShowShift(Amount line)
    {
        line.Active = true;
        int hours = (int)TimeSpan.FromMinutes(Shop.AssistantOf(_product).Duration).TotalHours;
        line.Compose("timer", () => string.Format(I18n.GetText(R.Strings.Hangup_des_time) ?? "", hours));
    }

    private void ShowTerms(List<PackItem> goods)
    {
        int diamondsBack = goods.Where(item => item.Type == GoodsType.diamond).Sum(item => item.Amount);
        if (_product.Price > 0)
            termsText.Say(R.Strings.Purchase_des_left, Get<MarivosSaveModel>().GetDiamond() - _product.Price + diamondsBack);
        else if (_product.Family != ProductFamily.PiggyBank)
            termsText.Say(R.Strings.Purchase_des_thanks);
        else
            SavingGiftPanel.SayTerms(termsText);
    }
}
