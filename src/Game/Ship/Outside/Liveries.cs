namespace Marivos;

/// <summary>What the screens of the liveries read from their tables.</summary>
public static class Liveries
{
    extension(MarivosSkinConfig livery)
    {
        /// <summary>The last card of the wardrobe, which no table holds.</summary>
        public static MarivosSkinConfig InDevelopment => new() { Id = MarivosSkinType.Lock, Texture = "skin_default_preview" };

        public string DescribeSaving() => $"{I18n.GetText(R.Strings.Hull_des_consume)} -{Units.Percent(livery.StaminaDeratePer)}";
    }

    extension(AssetsManager assets)
    {
        public MarivosSkinConfig ThriftiestLivery => assets.MarivosSkinConfigs.MaxBy(livery => livery.StaminaDeratePer)!;
    }

    extension(MarivosSkinManager skins)
    {
        /// <summary>Savings don't add up: only that of the livery which is worn counts.</summary>
        public bool WouldSaveMore(MarivosSkinConfig livery) => livery.StaminaDeratePer > skins.SavedOilPercent;

        /// <summary>For a livery that is for sale.</summary>
        public string DescribeGain(MarivosSkinConfig livery) =>
            skins.WouldSaveMore(livery)
                ? livery.DescribeSaving()
                : I18n.GetFormattedText(R.Strings.Hull_des_samesaving, livery.DescribeSaving());
    }

    extension(GiftConfig pack)
    {
        /// <summary>0 if the pack holds no such goods.</summary>
        public int ValueOf(GoodsType goods) => pack.Infos.LastOrDefault(part => part.GoodsType == goods)?.GoodsValue ?? 0;
    }
}
