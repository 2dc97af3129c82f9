namespace Marivos;

// The picture of each kind of goods.
public static partial class Utils
{
    public static string GetSmallIconSpriteName(GoodsType type) =>
        Currency.Of(type)?.Look.Icon
        ?? type switch
        {
            GoodsType.loveHeart => "ic_status_praise_heart",
            GoodsType.Exp => "ic_common_exp_s",
            GoodsType.Skin => "Task_MarivoLv",
            _ => Currency.Coin.Look.Icon,
        };

    public static string GetBigIconSpriteName(GoodsType tempType) =>
        Currency.Of(tempType)?.Look.Pile
        ?? tempType switch
        {
            GoodsType.Exp => "ic_common_exp_b",
            GoodsType.loveHeart or GoodsType.Skin => GetSmallIconSpriteName(tempType),
            _ => throw new ArgumentOutOfRangeException(nameof(tempType), tempType, "These goods have no big icon"),
        };
}
