namespace Marivos;

/// <summary>Shown with the id of a chest; without one it shows the chest that the shop would.</summary>
public sealed class ProgressGiftExecutor() : GiftExecutor(typeof(ProgressGiftPanel))
{
    /// <summary>That chest has been bought, here or in the shop above.</summary>
    public void CloseIfItShows(string chestId)
    {
        if (GetPanel() is ProgressGiftPanel panel && panel.View.PayId == chestId)
            Close();
    }
}

/// <summary>Presents a chest. When it closes, the chest flies to the shop, where it can be had later.</summary>
public sealed class ProgressGiftPanel : GiftPanel
{
    private const float FlightSeconds = 0.5f;
    private const float LandedScale = 0.2f;

    public required ProgressPackView View { get; init; }

    protected override void ShowOffer(object?[] args)
    {
        string? giftId = args.ElementAtOrDefault(0) as string;
        View.SetGiftItemInfo(ProgressPack.All.FirstOrDefault(pack => pack.Id == giftId) ?? ProgressPack.Foremost);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (GameEnds)
            return;
        if (Get<MainUIExecutor>().GetShopingBtn() is { Shown: true } shop)
            FlyTo(shop);
        AutoPopLayerManger.I.PopNextUIExecutor();
    }

    private void FlyTo(Box shop)
    {
        var giftIcon = new Icon
        {
            Name = "giftIcon",
            Shows = View.xiangzi.Shows,
            Extent = View.xiangzi.Extent,
        };
        shop.Above<UIPanel>()!.Add(giftIcon);
        giftIcon.WorldPlace = View.xiangzi.WorldPlace;
        giftIcon
            .Animate()
            .Append(FlightSeconds, giftIcon.MovingInWorld(shop.WorldPlace), Ease.InOutCubic)
            .Join(FlightSeconds, giftIcon.Scaling(1, LandedScale), Ease.InOutCubic)
            .Then(giftIcon.Destroy);
    }
}
