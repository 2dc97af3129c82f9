namespace Marivos;

/// <summary>Shown with a <see cref="PurchaseQuestion"/>.</summary>
public sealed class PurchaseConfirmExecutor() : DialogExecutor(EUILayer.overlay, typeof(PurchaseConfirmPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>The one question before a purchase: what the player gets, what it costs and what is left. Any way out but "yes" is "no".</summary>
public sealed class PurchaseConfirmPanel : CommonPopUpPanel
{
    private const float ScaleWithoutNumber = 1.3f;
    private const float HalfALine = 40;

    private PurchaseQuestion _question = null!;
    private bool _agreed;

    public required Label titleText { get; init; }
    public required Goods picture { get; init; }
    public required Amount priceText { get; init; }
    public required Label freeText { get; init; }
    public required IReadOnlyList<Amount> goodsLines { get; init; }
    public required Label termsText { get; init; }
    public required Button confirmBtn { get; init; }
    public required IReadOnlyList<Button> WaysBack { get; init; }

    public string ProductId => _question.ProductId;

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
        _question = (PurchaseQuestion)args[0]!;
        confirmBtn.Diamonds = _question.Price;
        priceText.Active = _question.Price > 0;
        priceText.Text = _question.Price.ToString();
        freeText.Active = !priceText.Active;
        ShowGoods(_question.Goods, _question.Look);
        ShowTerms(_question.Goods);
        LockCamera();
        ShowAnim();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!_agreed && !GameEnds)
            _question.No?.Invoke();
    }

    private void Agree()
    {
        if (_agreed)
            return;
        _agreed = true;
        ClosePanel();
        _question.Yes();
    }

    private void ShowGoods(List<PackItem> goods, ProductLook look)
    {
        titleText.Key = look.TitleKey;
        picture.Icon.Shows = look.Picture;
        foreach (Amount line in goodsLines)
            line.Active = false;
        if (look.IsTheGoods)
        {
            string sum = string.Join(" + ", goods.Select(item => new BigNum(item.Amount)));
            picture.Amount.Text = goods is [var only] ? only.Gain : sum;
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
        line.Compose("timer", () => I18n.GetFormattedText(R.Strings.Hangup_des_time, hours));
    }

    private void ShowTerms(List<PackItem> goods)
    {
        int diamondsBack = goods.Sum(item => item.Diamonds);
        if (_question.Price > 0)
            termsText.Say(R.Strings.Purchase_des_left, Get<MarivosSaveModel>().GetDiamond() - _question.Price + diamondsBack);
        else
            _question.SayThanks?.Invoke(termsText);
    }
}
