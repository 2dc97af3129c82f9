/*
 * Builds the screen of the photo game in two layers: the camera with its finder, bar and shutter,
 * and above it a hidden popup with the print. The bar is coloured from the same RewardPool that
 * SpecialSceneryPanel holds, so picture and rule can't drift apart. Needle, marks and the parts of
 * the popup are handed to the panel, which moves and reveals them.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The finder of a camera over the open sea, and the picture that comes out of it.</summary>
public static class PhotoTemplate
{
    private static readonly Rect Finder = new(300, 84, 1320, 600);
    private static readonly Rect Bar = new(500, 752, 920, 58);
    private static readonly Rect Print = new(560, 90, 800, 770);

    [Screen]
    public static SpecialSceneryPanel SpecialSceneryPanel(Catalogue from)
    {
        var k = new Kit(from);
        k.Dim(0);
        Box camera = k.Group().Enters(Entrance.Fade);
        Corners(k.In(k.In(camera).Group(Finder).Breathes(1.015f)));
        Kit foot = k.In(camera).At(Side.Bottom);
        foot.Glass(Bar.Inset(-14), 43, 0.86f);
        // Kept left to right because Part measures the bands from the left edge.
        Box bar = foot.Group(Bar).With(box => box.Reading = Reading.LeftToRight);
        Kit b = k.In(bar);
        // The full name is needed, as the method of the same name hides the type here. Three bands
        // are read, from left to right, as shares of the bar from 0 to 1.
        IReadOnlyList<(float From, float To)> bands = Marivos.SpecialSceneryPanel.RewardPool;
        b.Round(Bar, 29, Red.Light, Red.Lip);
        // Yellow runs from the first band through the third and green is laid over its middle, so
        // no gap can open between them. Red is what stays uncovered.
        b.Round(Part(bands[0].From, bands[2].To), 2, Yellow.Light, Yellow.Lip);
        b.Round(Part(bands[1].From, bands[1].To), 2, Green.Light, Green.Lip);
        b.Hollow(Bar, 29, 6, 0.35f);
        (Label, int)[] marks =
        [
            Mark((0, bands[0].From), Red, 0),
            Mark(bands[0], Yellow, 1),
            Mark(bands[1], Green, 2),
            Mark(bands[2], Yellow, 1),
        ];
        // Night shapes go first and White ones, 4 smaller on each side, on top, which leaves a
        // dark outline.
        Box needle = b.Group(Rect.Around(Bar.MidX, Bar.MidY, 44, 100));
        k.In(needle).Round(Rect.Around(Bar.MidX, Bar.MidY - 6, 22, 92), 11, Night);
        k.In(needle).Round(Rect.Disc(Bar.MidX, Bar.Top - 22, 22), 22, Night);
        k.In(needle).Round(Rect.Around(Bar.MidX, Bar.MidY - 6, 14, 84), 7, White);
        k.In(needle).Round(Rect.Disc(Bar.MidX, Bar.Top - 22, 18), 18, White);
        SlabButton shutter = foot.Slab(Rect.Disc(960, 950, 104), Yellow, round: true).Named("photoBtn");
        k.In(shutter).Icon("camera", 960, 940, 144);

        Box popup = k.Group().Hidden();
        k.In(popup).Dim(0.6f);
        Box print = k.In(popup).Group(Print);
        Kit p = k.In(print);
        p.Shadow(Print, 18, 18, 22, 0.5f);
        p.Round(Print, 18, White, Paper);
        // The text, the score and the button are hidden apart from the popup, so the print can
        // appear before them. The white mask is made last and covers the rest.
        return new SpecialSceneryPanel
        {
            Children = [k.Root],
            Camera = camera,
            MiniGameSlider = bar,
            Needle = needle,
            Marks = marks,
            photoBtn = shutter,
            popup = popup,
            popupBg = print,
            SpecialScenery = p.Postcard(new Rect(Print.Left + 40, Print.Top + 40, Print.Width - 80, 550)),
            detailTMP = p.Write("", Print.MidX, Print.Bottom - 90, 46, Ink, Align.Center, maxWidth: Print.Width - 80).Hidden(),
            Score = p.Badge(Print.Right - 30, Print.Top + 50, "", Green, 60).Hidden(),
            confirmBtn = k.In(popup).Button(new Rect(760, 920, 400, 120), "$Manage_button_ok", Green).Named("confirmBtn").Hidden(),
            photoMask = k.Dim(1, White).Hidden(),
        };

        (Label, int) Mark((float From, float To) band, Tone tone, int grade) =>
            (b.Write("", Part(band.From, band.To).MidX, Bar.MidY, 34, White, Align.Center, contour: tone.Contour), grade);
    }

    /// <summary>
    /// A band from 0.4 to 0.6 starts at 500 + 920 * 0.4 = 868 and is 184 wide.
    /// </summary>
    private static Rect Part(float from, float to) => Bar with { Left = Bar.Left + Bar.Width * from, Width = Bar.Width * (to - from) };

    private static void Corners(Kit k)
    {
        // Colour is the outer loop so that the dark arms are down before a white one is drawn;
        // otherwise the second arm's outline would cut across the first.
        foreach ((float thick, Colour colour) in ((float, Colour)[])[(20, Night), (12, White)])
        foreach (int x in (int[])[-1, 1])
        foreach (int y in (int[])[-1, 1])
        {
            float cx = Finder.MidX + x * Finder.Width / 2;
            float cy = Finder.MidY + y * Finder.Height / 2;
            // Arms reach inwards from the corner and overlap there by half their thickness. At the
            // left, the dark one covers 290 to 420 and the white one 294 to 416.
            k.Round(Rect.Around(cx - x * 55, cy, 110 + thick, thick), thick / 2, colour);
            k.Round(Rect.Around(cx, cy - y * 55, thick, 110 + thick), thick / 2, colour);
        }
        k.Glyph("plus", Finder.MidX, Finder.MidY, 56, White.Fade(0.8f), Night.Fade(0.4f));
    }
}
