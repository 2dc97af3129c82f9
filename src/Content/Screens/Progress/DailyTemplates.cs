/*
 * Builds the dialog of daily gifts and the prize wheel. SignDayPanel makes one Day for each of
 * SignDayManager.Days, and each Day gives its view a factory for Chip, the strip that shows a
 * reward. RewardWheelPanel doesn't use these; it lays the buttons for different states on one spot
 * and leaves it to the panel to show the right one.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>What every new day brings: a gift from the captain's log and a turn of the wheel.</summary>
public static class DailyTemplates
{
    private const int Slots = 8;

    [Screen]
    public static SignDayPanel SignDayPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button mask = k.Dim();
        Rect r = new(370, 120, 1180, 870);
        Rect foot = new(r.MidX - 210, r.Bottom - 148, 420, 112);
        // Close can be null by its type, and the ! below relies on Dialog adding the cross unless
        // told otherwise.
        Dialog dialog = k.Dialog(r, "$Signin_title_reward", Blue);
        k = k.In(dialog);
        // Small cards stand three to a row, 256 apart and 308 down: day 4 is column 1, row 1, so x
        // = 418 + 256 = 674 and y = 216 + 308 = 524. The big card is 600 high, just two rows of
        // 292 and the gap of 16. A third row would start at 832 and run into the button at 842, so
        // SmallCardCont can't go above 6.
        return new SignDayPanel
        {
            Children = [k.Root],
            bgImg = mask,
            TweenTarget = dialog,
            CloseBtn = dialog.Close!,
            signDayItemDic =
            [
                .. Enumerable
                    .Range(0, SignDayManager.Days)
                    .Select(day =>
                        Day(
                            k,
                            day,
                            day == Marivos.SignDayPanel.SmallCardCont
                                ? new Rect(r.Left + 824, r.Top + 96, 308, 600)
                                : new Rect(r.Left + 48 + day % 3 * 256, r.Top + 96 + day / 3 * 308, 236, 292)
                        )
                    ),
            ],
            SignBtn = k.Button(foot, "$Task_button_receive", Yellow).Named("SignBtn"),
            SignBtnTagTips = k.Dot(foot.Right - 8, foot.Top + 6),
        };
    }

    [Screen]
    public static RewardWheelPanel RewardWheelPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button mask = k.Dim();
        // Made before the title, so that the rays and the wheel stay below it although they are
        // added later.
        Box body = k.Group();
        (Ribbon title, SlabButton close) = k.TopTitle("$Turntable_des_turntable", Purple);
        title.Enters(Entrance.Unroll);
        Rect foot = Rect.Around(960, 968, 420, 124);
        Rect count = new(1390, 448, 250, 130);
        k = k.In(body);
        k.Rays(960, 512, 760, Colour.Of(0xB69CFF).Fade(0.45f), 18);
        k.Glass(count, 34, 0.86f);
        k.Write(
            "$Accelerate_title_surplus",
            count.MidX,
            count.Top + 36,
            26,
            White,
            Align.Center,
            face: Face.Body,
            maxWidth: count.Width - 30
        );
        // DrawBtn and AdObjTime take the same rectangle, so showing both would put one on top of
        // the other.
        return new RewardWheelPanel
        {
            Children = [k.Root],
            bgImg = mask,
            TweenTarget = body,
            CloseBtn = close,
            Wheel = k.PrizeWheel(960, 512, 344, Slots),
            Sparks = k.Sparks(960, 290, 190),
            TextTurnNum = k.Write("", count.MidX, count.Top + 86, 52, Gold, Align.Center, contour: Night),
            DrawBtn = k.Button(foot, "$Turntable_title_start", Yellow).Named("DrawBtn").With(button => button.Glints = true),
            AdObjTime = k.Price(foot, "$Turntable_title_start", "sign/film", "", Purple).Named("AdObjTime"),
            FreeTimeTips = k.Badge(foot.Right - 50, foot.Top + 2, "$Turntable_des_free", Green, 28).Bobs(4),
            NoneTimesTips = k.Badge(foot.MidX, foot.Top - 4, "$Turntable_des_renew", Blue, 28),
        };
    }

    private static SignDayItem Day(Kit on, int day, Rect r)
    {
        // The same test by which SignDayPanel picked the rectangle. The two have to agree, or a
        // small layout would land on the big card.
        bool big = day == Marivos.SignDayPanel.SmallCardCont;
        Box group = on.Group(r);
        Kit k = on.In(group);
        // Ring comes before the stage, so the stage covers its middle. The big day has a fixed
        // chest, while the others start with an empty picture for the view to fill. The tick
        // follows the picture in order to lie over it.
        return on.Become(
            group,
            new SignDayItem
            {
                IsBigItem = big,
                Ring = k.Chosen(r),
                selfBg = k.Stage(r, Blue),
                ItemTitle = k.Write(
                    "",
                    r.MidX,
                    r.Top + (big ? 46 : 38),
                    big ? 44 : 36,
                    White,
                    Align.Center,
                    contour: Night,
                    maxWidth: r.Width - 30
                ),
                ItemIcon = big ? k.Icon("chest", r.MidX, r.Top + 250, 250).Bobs() : k.Show(null, r.MidX, r.Top + 138, 136),
                alreadyGet = k.Tick(r.MidX, r.Top + 152, 112),
                RewardItem = () => Chip(k.From, big ? 236 : 184),
                RewardContentObj = k.Line(r.MidX, r.Bottom - 26, 8, down: true, from: Side.Bottom),
            }
        );
    }

    /// <summary>
    /// The width leaves a margin inside the card: 308 - 236 is 36 on each side of the big one, 236
    /// - 184 is 26 on a small one. The sum may take 222 or 170 of it.
    /// </summary>
    private static SignSmallRewardItem Chip(Catalogue from, float width)
    {
        var r = new Rect(0, 0, width, 60);
        var k = new Kit(from, r);
        k.Row(r);
        return new SignSmallRewardItem
        {
            Extent = r.Size,
            Children = [k.Root],
            View = k.Sum("coin", "", r.MidX, r.MidY, 31, maxWidth: width - 14),
        };
    }
}
