/*
 * Builds the row of offer entrances and, apart from it, the piggy bank, all hung on the kit that
 * the caller passes in. Bar collects its parts in a plain group, which Become then swaps for the
 * GiftCon that keeps references to them.
 */
using static Marivos.Content.MainTemplates;
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The offers of the main screen, to the left of the shop.</summary>
internal static class GiftBarTemplate
{
    /// <summary>
    /// The entries are made in the order of the Entrances list, so moving a line there also changes
    /// the order of making.
    /// </summary>
    public static GiftCon Bar(Kit offers)
    {
        // Become copies this group's anchors, place and size, then detaches it, so nothing may be
        // built through k afterwards. The glass goes in first to lie behind row and handles;
        // Inset(-6) makes it 12 units wider and higher than the group, a margin that Side.All
        // keeps at any size.
        Box group = offers.Group(Rect.Around(0, 0, Kit.StickerWidth, Kit.StickerHeight));
        Kit k = offers.In(group);
        Plate glass = k.At(Side.All).Glass(offers[group].Inset(-6), 34, 0.7f);
        Line row = k.Line(0, 0, 0);
        SlabButton spread = Handle(k, "left").Named("animaBtn");
        SlabButton fold = Handle(k, "right").Named("GiftConHideBtn");
        Kit tiles = k.In(row);
        return offers.Become(
            group,
            new GiftCon
            {
                Spacing = 6,
                animaBg = glass,
                animaBtn = spread,
                GiftConHideBtn = fold,
                Row = row,
                Entrances =
                [
                    new DailyBtn(Entry(tiles, "btn_entrance_game_progress_pack", "", "DailyBtn")),
                    new SailingStarBtn(Entry(tiles, "btn_entrance_limit_pack", "", "SailingStarBtn")),
                    new FirstGiftBtn(Entry(tiles, "btn_entrance_first_purchase", "$Main_button_welcome", "FirstGiftBtn")),
                    new EndlessBtn(Entry(tiles, "btn_entrance_unlimit_pack", "", "EndlessBtn")),
                    new PassGiftBtn(Entry(tiles, "btn_entrance_growth_fund", "$Gift_title_pass", "PassBtn")),
                    new InterstitialGiftBtnGiftBtn(
                        Entry(tiles, "btn_entrance_remove_ad", "$Gift_title_interstitial", "InterstitialGiftBtn")
                    ),
                ],
            }
        );
    }

    public static SavingGiftBtn PiggyBank(Kit offers)
    {
        // The tile comes first because the tip is built inside it.
        Sticker tile = Entry(offers, "btn_entrance_saving_pot_normal", "", "savingGiftBtn");
        Rect place = Rect.Around(0, 0, Kit.StickerWidth, Kit.StickerHeight);
        return new SavingGiftBtn(tile, Tip(offers.In(tile), place, new TipsAnim()));
    }

    /// <summary>
    /// Both handles get the same point, the middle of the group.
    /// </summary>
    private static SlabButton Handle(Kit k, string arrow) =>
        k.SignButton(0, 0, arrow, Blue, 48).With(handle => handle.Caption.Icon.TurnsWithLayout = true);
}
