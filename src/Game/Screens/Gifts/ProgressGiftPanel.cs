namespace Marivos;

/// <summary>Shown with the id of a chest; without one it shows the chest that the shop would.</summary>
public sealed class ProgressGiftExecutor() : GiftExecutor(typeof(ProgressGiftPanel))
{
    private const float FlightSeconds = 0.5f;
    private const float LandedScale = 0.2f;

    /// <summary>The chest flies from the dialog that closes to the shop's button.</summary>
    public void BringToShop(Icon from)
    {
        if (Get<MainUIExecutor>().GetShopingBtn() is not { Shown: true } shop)
            return;
        var chest = new Icon
        {
            Name = "giftIcon",
            Shows = from.Shows,
            Extent = from.Extent,
        };
        shop.Above<UIPanel>()!.Add(chest);
        chest.WorldPlace = from.WorldPlace;
        chest
            .Animate()
            .Append(FlightSeconds, chest.MovingInWorld(shop.WorldPlace), Ease.InOutCubic)
            .Join(FlightSeconds, chest.Scaling(1, LandedScale), Ease.InOutCubic)
            .Then(chest.Destroy);
    }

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
    public required ProgressPackView View { get; init; }

    protected override void ShowOffer(object?[] args)
    {
        string? giftId = args.ElementAtOrDefault(0) as string;
        View.SetGiftItemInfo(ProgressPack.All.FirstOrDefault(pack => pack.Id == giftId) ?? ProgressPack.Foremost);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds)
            ((ProgressGiftExecutor)Executor).BringToShop(View.xiangzi);
    }
}
