namespace Marivos;

/// <summary>One look of one piece of a room.</summary>
public readonly record struct Decoration(int BuildingId, string Piece, int Order);

/// <summary>One line of a pack as the player gets it: coins are counted out for the present level.</summary>
public readonly record struct PackItem(GoodsType Type, int Amount, Decoration Decoration = default)
{
    public string Icon => Type == GoodsType.DIYShin ? PackGoods.I.PictureOf(Decoration) : Utils.GetBigIconSpriteName(Type);
    public string Gain => "+" + new BigNum(Amount);
    public int Diamonds => Type == GoodsType.diamond ? Amount : 0;

    /// <summary>From the cells of a table, in which the value of a decoration is its room.</summary>
    public static PackItem From(GoodsType type, int value, string piece, int order) =>
        type == GoodsType.DIYShin ? new PackItem(type, 1, new Decoration(value, piece, order)) : new PackItem(type, value);
}

/// <summary>What is in a pack, and the handing over. Screens show the same lines that are granted, however the pack is paid.</summary>
public sealed class PackGoods : Manager<PackGoods>
{
    public const BuildingType NoRoom = (BuildingType)(-1);

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private BuildingManager Buildings => field ??= Get<BuildingManager>();

    /// <summary>Currencies and decorations. Liveries, passengers and packs within the pack have no card of their own.</summary>
    public List<PackItem> Of(GiftConfig pack) => [.. pack.Infos.Where(part => HasCard(part.GoodsType)).Select(ItemOf)];

    public List<PackItem> Of(EndlessGiftConfig step) => [.. step.Infos.Where(part => HasCard(part.GoodsType)).Select(ItemOf)];

    public PackItem Of(DailyConfig prize) =>
        ItemOf(new GiftInfo { GoodsType = prize.Infos[0].GoodsType, GoodsValue = prize.Infos[0].GoodsValue });

    /// <summary>Adds all to the saved game and shows nothing. The answer is what the reward popup would show.</summary>
    public GetRewardInfo Grant(IEnumerable<PackItem> items, AddPropertyType source)
    {
        var reward = new GetRewardInfo();
        foreach (PackItem item in items)
        {
            Give(item, source);
            reward.RewardInfos.Add(new RewardInfo(item.Type, item.Amount));
            if (item.Type == GoodsType.DIYShin)
                reward.diyShinId = PictureOf(item.Decoration);
        }
        return reward;
    }

    public void Give(PackItem item, AddPropertyType source)
    {
        if (item.Type == GoodsType.DIYShin)
            Buildings.PresentedDiyItem(item.Decoration.BuildingId, item.Decoration.Piece, item.Decoration.Order);
        else
            Save.Gain(item.Type, item.Amount, source);
    }

    /// <summary>A decoration that the player has already. Of everything else there can be more.</summary>
    public bool IsOwned(PackItem item)
    {
        if (item.Type != GoodsType.DIYShin)
            return false;
        (int room, string piece, int order) = item.Decoration;
        List<int>? owned = Buildings.GetBuilding(room, true)?.Data.DIYItemOwnOrderIds.GetValueOrDefault(piece);
        return owned?.Contains(order) == true || Save.BuildingListSaveData.Awaits(room, piece, order);
    }

    public BuildingType RoomOf(Decoration decoration) => Assets.GetBuildingInfo(decoration.BuildingId)?.BType ?? NoRoom;

    public string PictureOf(Decoration decoration)
    {
        DIYItemInfo? piece = Assets.GetDIYItemInfo(RoomOf(decoration), decoration.Piece);
        return piece?.Details.FirstOrDefault(look => look.Order == decoration.Order)?.Texture ?? "";
    }

    private static bool HasCard(GoodsType type) => type == GoodsType.DIYShin || Currency.Of(type) != null;

    private PackItem ItemOf(GiftInfo part) =>
        part.GoodsType == GoodsType.coin
            ? new PackItem(GoodsType.coin, Buildings.ShopRewardCoin(part.GoodsValue))
            : PackItem.From(part.GoodsType, part.GoodsValue, part.FacilitiesId, part.OrderId);

    private PackItem ItemOf(EndlessGiftInfo part) =>
        part.GoodsType == GoodsType.coin
            ? new PackItem(GoodsType.coin, Utils.WholeCoins(MathF.Ceiling(Buildings.ShopRewardCoin(part.GoodsValue))))
            : PackItem.From(part.GoodsType, (int)part.GoodsValue, part.FacilitiesId, part.OrderId);
}
