namespace Marivos;

// The picture of each kind of goods.
public static partial class Utils
{
    private const string SmallCoin = "ic_common_coin_s";

    public static void SetRewardBigIcon(this Image image, AssetsManager assetsManager, GoodsType type) =>
        image.Picture = assetsManager.GetFacilitySprite(GetBigIconSpriteName(type));

    public static string GetSmallIconSpriteName(GoodsType type) =>
        type switch
        {
            GoodsType.diamond => "ic_common_diamond_s",
            GoodsType.Oil => "ic_common_gas_s",
            GoodsType.loveHeart => "ic_status_praise_heart",
            GoodsType.Exp => "ic_common_exp_s",
            GoodsType.EmployeeCertificate => "img_certificate_pile",
            GoodsType.Skin => "Task_MarivoLv",
            _ => SmallCoin,
        };

    public static string GetBigIconSpriteName(GoodsType tempType) =>
        tempType switch
        {
            GoodsType.coin => "ic_common_coin_b",
            GoodsType.diamond => "ic_common_diamond_b",
            GoodsType.Exp => "ic_common_exp_b",
            GoodsType.EmployeeCertificate => "img_certificate_more",
            GoodsType.Invest => "PIC_port_invest_coin_1",
            GoodsType.Oil or GoodsType.loveHeart or GoodsType.Skin => GetSmallIconSpriteName(tempType),
            _ => throw new ArgumentOutOfRangeException(nameof(tempType), tempType, "These goods have no big icon"),
        };
}
