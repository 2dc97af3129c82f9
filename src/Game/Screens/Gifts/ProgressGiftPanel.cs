namespace Marivos;

/// <summary>Shown with the id of a chest; without one it shows the chest that the shop would.</summary>
public sealed class ProgressGiftExecutor() : GiftExecutor(typeof(ProgressGiftPanel))
{
    private const float EntranceSeconds = 0.4f;
    private const float SeenSeconds = 0.9f;
    private const float FlightSeconds = 0.5f;
    private const float LandedScale = 0.2f;

    private static readonly Vector2 ChestSize = new(260);

    private MainUIExecutor Main => field ??= Get<MainUIExecutor>();

    /// <summary>
    /// Shows a new chest on its way to the shop, as soon as the ship is in view. It costs diamonds, so it opens only for who asks.
    /// </summary>
    public async void BringToShop(string chestId)
    {
        await Get<MainThread>().Until(() => Get<UISystem>().IsClear && Main.IsAtRest);
        if (Main.GetShopingBtn() is not { Shown: true } shop)
            return;
        Icon chest = AddChest(shop, ProgressPack.All.First(pack => pack.Id == chestId).Chest, ChestSize);
        Sequence entrance = chest.Animate().Append(EntranceSeconds, chest.Scaling(0, 1), Ease.OutBack).Interval(SeenSeconds);
        Fly(entrance, chest, shop);
        Get<ToastUIExecutor>().Say(R.Strings.Advertisement_des_discount);
    }

    /// <summary>From a dialog that closes.</summary>
    public void BringToShop(Icon from)
    {
        if (Main.GetShopingBtn() is not { Shown: true } shop)
            return;
        Icon chest = AddChest(shop, from.Shows, from.Extent);
        chest.WorldPlace = from.WorldPlace;
        Fly(chest.Animate(), chest, shop);
    }

    /// <summary>That chest has been bought, here or in the shop above.</summary>
    public void CloseIfItShows(string chestId)
    {
        if (GetPanel() is ProgressGiftPanel panel && panel.View.PayId == chestId)
            Close();
    }

    private static Icon AddChest(Box shop, string? picture, Vector2 size)
    {
        var chest = new Icon
        {
            Name = "giftIcon",
            Shows = picture,
            Extent = size,
        };
        shop.Above<UIPanel>()!.Add(chest);
        return chest;
    }

    private static void Fly(Sequence flight, Icon chest, Box shop) =>
        flight
            .Append(FlightSeconds, chest.MovingInWorld(shop.WorldPlace), Ease.InOutCubic)
            .Join(FlightSeconds, chest.Scaling(1, LandedScale), Ease.InOutCubic)
            .Then(chest.Destroy);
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
        if (GameEnds)
            return;
        ((ProgressGiftExecutor)Executor).BringToShop(View.xiangzi);
        AutoPopLayerManger.I.PopNextUIExecutor();
    }
}
