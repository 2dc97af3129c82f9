using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The screens that come before the game.</summary>
public static class BootTemplates
{
    public const string Harbour = "poster/harbour";
    public const string Title = "Marivos";

    private static readonly Colour Navy = Hex(0x124A7C);

    [Template(Harbour)]
    public static Recipe HarbourPoster() => new Poster(typeof(BootTemplates).Assembly, "Posters.harbour.jpg");

    [Template(nameof(LoadingPanel))]
    public static Node Loading(Catalogue from)
    {
        var k = new Kit(from);
        k.At(Side.All).Plate(k.Screen, Skins.Solid).Tint = Navy;
        Box title = k.Group();
        Kit front = k.In(title);
        Icon poster = Backdrop(front);
        Plate shade = front.At(Side.Bottom | Side.Wide).Plate(new Rect(0, 600, k.Width, 480), Skins.FadeDown);
        shade.Tint = Dusk;
        shade.ScaleY = -1;
        Name(front.At(Side.Top | Side.Left), 66, 186);

        Kit foot = k.At(Side.Bottom);
        Rect r = Rect.Around(k.Width / 2, 924, LoadingPanel.progressMaxW, 48);
        foot.Glass(r.Inset(-16), 40);
        Bar bar = foot.Bar(r, 0, Yellow, paper: false);
        Box liner = k.In(bar).At(Side.Left).Group(new Rect(r.Left, r.Top, 0, 0));
        k.In(liner).Icon("liner", r.Left - 20, r.Top - 12, 112).Add(new Sway(degrees: 3, rise: 2, seconds: 1.6f));
        Label percent = foot.Write("", r.Right + 36, r.MidY + 1, 32, White, contour: Night); // the liner sails over all of the bar
        Label words = foot.Write("", r.MidX, 1000, 34, White, Align.Center, contour: Night);

        Box failure = k.Group().Hidden();
        return new LoadingPanel
        {
            bgImg = poster,
            TitlePicture = title,
            progressBar = bar,
            progressText = percent,
            Liner = liner,
            Words = words,
            points = [Dot(k, words, 0), Dot(k, words, 1)],
            downloadFailCon = failure,
            retryBtn = Failure(k.In(failure)),
            Children = [k.Root],
        };
    }

    [Template(nameof(SaveNotice))]
    public static Node SaveNews(Catalogue from)
    {
        var k = new Kit(from);
        Icon backdrop = Backdrop(k);
        k.Dim(0.55f);
        Rect r = Rect.Around(960, 550, 780, 640);
        Dialog dialog = k.Dialog(r, "$Save_title", close: false);
        Kit inside = k.In(dialog);
        inside.Icon("lifebuoy", r.MidX, r.Top + 186, 190).Bobs();
        var button = new Rect(r.MidX - 180, r.Bottom - 150, 360, 106);
        return new SaveNotice
        {
            Name = nameof(SaveNotice),
            Fills = true,
            Backdrop = backdrop,
            Dialog = dialog,
            Sentence = inside.Paragraph("", new Rect(r.Left + 56, r.Top + 300, r.Width - 112, 170), 32, Ink),
            GoOnBtn = inside.Button(button, "$Save_button_aboard", Green).Named("goOnBtn"),
            QuitBtn = inside.Button(button, "$Main_button_exit", Yellow).Named("quitBtn"),
            Children = [k.Root],
        };
    }

    [Template(SaveWatch.Warning)]
    public static Node SaveWarning(Catalogue from)
    {
        var k = new Kit(from);
        Kit top = k.At(Side.Top);
        Rect r = Rect.Around(960, 190, 900, 104);
        top.Round(r.Inset(-5), 45, White);
        top.Round(r, 40, Red.Contour);
        top.Icon("lifebuoy", r.Left + 56, r.MidY, 80).Bobs();
        top.Paragraph("$Save_des_cannot", new Rect(r.Left + 112, r.Top + 8, r.Width - 140, r.Height - 16), 28, White, face: Face.Heading);
        return k.Root.Named(SaveWatch.Warning);
    }

    private static Icon Backdrop(Kit k)
    {
        var poster = new Icon
        {
            Shows = Harbour,
            Flat = true,
            Reading = Reading.LeftToRight,
        };
        return k.At(Side.All).Put(poster, k.Screen);
    }

    /// <summary>The game's name, with a helm for its o.</summary>
    private static void Name(Kit corner, float x, float y)
    {
        Kit k = corner.In(corner.Group(new Rect(x, y - 110, 750, 220)).With(name => name.Reading = Reading.LeftToRight));
        k.Rays(x + 364, y - 40, 430, Hex(0xFFF3C0, 0.32f), 18);
        k.Write(Title, x, y, 200, White, contour: Navy).OutlineWidth = 42;
        Label letters = k.Write(Title, x, y, 200, White, contour: Red.Body).With(label => label.OutlineWidth = 20);
        float o = x + (letters.CaretX(Title.IndexOf('o')) + letters.CaretX(Title.IndexOf('o') + 1)) / 2;
        k.Round(Rect.Disc(o, y + 20, 72), 72, Navy);
        Icon helm = k.Icon("helm", o, y + 20, 154);
        helm.Add(new Sway(degrees: 14, rise: 0, seconds: 3.4f));
    }

    private static Label Dot(Kit k, Label words, int number) =>
        k.In(words).At(Side.Right).Write(".", k[words].Right + 4 + number * 12, k[words].MidY, 34, White, contour: Night).Hidden();

    private static Button Failure(Kit k)
    {
        k.Dim(0.55f);
        var r = new Rect(640, 250, 640, 570);
        k = k.In(k.Dialog(r, "$Main_title_download", close: false));
        k.Icon("lifebuoy", r.MidX, r.Top + 196, 180);
        k.Paragraph("$Main_des_download_describe", new Rect(r.Left + 60, r.Top + 300, r.Width - 120, 100), 29, Ink);
        return k.Button(new Rect(r.MidX - 180, r.Bottom - 152, 360, 108), "$Main_button_retry", Yellow).Named("retryBtn");
    }

    /// <summary>Rocks the node that it hangs on as a swell would.</summary>
    private sealed class Sway(float degrees, float rise, float seconds) : Node, IUpdate
    {
        private float _phase;
        private float _rest;

        public void Update(float deltaTime)
        {
            _phase += deltaTime * MathF.Tau / seconds;
            Parent!.Rotation = degrees * MathF.Sin(_phase);
            Parent.Y = _rest + rise * MathF.Cos(_phase);
        }

        protected override void OnStart() => _rest = Parent!.Y;
    }
}
