using static Marivos.Engine.Theme;

namespace Marivos.Pages;

public static class SampleTemplate
{
    [Screen]
    public static TestPanel TestPanel(Catalogue from)
    {
        var k = new Kit(from);
        k.Dim();
        Plate Marker(float edge) =>
            k.Round(new Rect(0, 0, 480, 16), 8, Colour.White).With(marker => marker.Pivot = marker.Anchor = new Vector2(0.5f, edge));
        Plate top = Marker(1);
        Plate bottom = Marker(0);
        var r = new Rect(610, 280, 700, 520);
        Dialog dialog = k.Dialog(r, "", close: false);
        Kit face = k.In(dialog);
        return new TestPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            topImg = top,
            botImg = bottom,
            titleText = dialog.Title.Label,
            btnText = face.Write("", r.MidX, r.Top + 210, 96, Ink, Align.Center),
            tickText = face.Write("", r.MidX - 80, r.Top + 300, 36, Ink),
            addBtn = face.Button(new Rect(r.Left + 48, r.Bottom - 150, 292, 106), "+1", Green).Named("addBtn"),
            pauseBtn = face.Button(new Rect(r.Right - 340, r.Bottom - 150, 292, 106), "II", Yellow).Named("pauseBtn"),
        };
    }

    [Template("Sample", Label = Gallery.Label)]
    public static Node SamplePage(Catalogue _) => new Gallery.Stand(page => page.Get<TestUIExecutor>().Show("Marivos"));
}
