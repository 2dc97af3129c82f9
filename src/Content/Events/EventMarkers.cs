/*
 * Builds the small controls that announce an event, some for the screen and some for the world.
 * EventBanners hangs its column into a Kit it is given, while Signs and LostThing start a Kit of
 * their own, wrap what they draw with Kit.ForWorld and return a node that has yet to be placed.
 * Several texts and pictures are left empty here, to be filled through the fields of the returned
 * controls.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>What tells of an event: at the edge of the screen, over a passenger, on a deck.</summary>
internal static class EventMarkers
{
    private const float BannerHeight = 114;

    public static EventBtnControl EventBanners(this Kit k, float top)
    {
        var column = new Rect(0, top, 160, 3 * BannerHeight);
        Box group = k.Group(column);
        Kit line = k.In(k.In(group).Line(column, 0, down: true, from: Side.Top));
        return k.Become(
            group,
            new EventBtnControl
            {
                sailingEventBtn = Banner("sailingEventBtn", Blue),
                treasureEventBtn = Banner("treasureEventBtn", Yellow),
                TipEventBtn = Banner("TipEventBtn", Green),
            }
        );

        // The banners ask for the same rectangle, the top 114 of the column, and the line sets
        // them apart. The order of the three calls above is thus their order from the top.
        SailingEventBtn Banner(string name, Tone tone)
        {
            Rect place = column with { Height = BannerHeight };
            Kit slot = line.In(line.Group(place));
            Box banner = slot.Group(place);
            return slot.Become(banner, new SailingEventBtn { Tab = slot.In(banner).EventTab(place.MidY, null, tone).Named(name) });
        }
    }

    public static WideMarker CountDown(Catalogue from, string name) =>
        new Kit(from).WideMarker(0, 0, 226, 92, Cream, "hourglass", "", bar: Green).Named(name).With(marker => marker.Bar.Active = true);

    public static EventSigns Signs(Catalogue from, float height)
    {
        WideMarker call = new Kit(from).WideMarker(0, 0, 350, 88, Yellow, "praise", "").Named("eventTipBtn");
        // Tip is the wrapper and starts inactive, so eventTipBtn inside it shows once Tip is
        // activated.
        var tip = new Node { Active = false, Children = [Kit.ForWorld(call.Bobs(5), 115)] };
        return new EventSigns
        {
            Y = height,
            Z = -2,
            Tip = tip,
            eventTipBtn = call,
            MakeSearch = () =>
            {
                // Built anew at each call and not added to Children, so the caller has to place
                // the view.
                WideMarker time = CountDown(from, "findGoodsCdBtn");
                return new FindGoodsCDView
                {
                    Active = false,
                    progressView = time,
                    Children = [Kit.ForWorld(time, 115)],
                };
            },
            MakeDetour = () =>
            {
                WideMarker time = CountDown(from, "NewSceneryCDViewBtn");
                return new NewSceneryCDView
                {
                    Active = false,
                    progressView = time,
                    Children = [Kit.ForWorld(time, 115)],
                };
            },
            Children = [tip],
        };
    }

    public static TreasureItem LostThing(Catalogue from)
    {
        var k = new Kit(from);
        Button button = k.Target(Rect.Disc(0, 0, 56), shrinks: true).Named("treasureItem");
        k.In(button).Rays(0, 0, 84, Gold.Fade(0.85f), 10);
        // Added after the rays so that they lie behind it. The picture is still null.
        Icon icon = k.In(button).Icon(null, 0, 0, 76, sticker: true).Breathes();
        return new TreasureItem
        {
            Active = false,
            Z = -88,
            Button = button,
            Icon = icon,
            Children = [Kit.ForWorld(button, 110)],
        };
    }
}
