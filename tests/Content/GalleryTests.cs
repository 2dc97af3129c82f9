using System.Globalization;
using System.Text.RegularExpressions;

namespace Marivos.Tests;

public sealed class GalleryTests
{
    private static readonly (int Width, int Height)[] Windows = [(1920, 1080), (1280, 720), (2560, 1080), (1024, 768)];
    private static readonly SystemLanguageExtend[] Languages =
    [
        SystemLanguageExtend.English,
        SystemLanguageExtend.German,
        SystemLanguageExtend.Arabic,
    ];
    private static readonly Vector2[] Corners = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];

    [Theory, MemberData(nameof(GalleryPages.Wanted), MemberType = typeof(GalleryPages))]
    public void A_page_runs_without_an_error_finds_its_pictures_and_its_screens_fit(string address)
    {
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = "," } };
        using var robot = new HeadlessRobot();
        Node page = Gallery.Open(robot.Game, address);
        robot.Run(3);
        robot.Draw();
        if (robot.Get<Stage>().Canvas.All<UIPanel>().Any(panel => panel.Shown) && Misfits(robot) is [_, ..] misfits)
            Assert.Fail(string.Join('\n', misfits));
        page.Destroy();
        robot.Run(0.5f);
        if (robot.Get<Pictures>().Missing is { Count: > 0 } missing)
            Assert.Fail($"There is no picture {string.Join(", ", missing)}");
    }

    /// <summary>
    /// The texts of all languages in one window, and of three in every window. What has slid away must be wholly out of it, and all
    /// else wholly in it.
    /// </summary>
    private static List<string> Misfits(Robot robot)
    {
        List<string> found = robot.FindLongTexts();
        var screen = (NoScreen)robot.Get<IScreen>();
        Canvas canvas = robot.Get<Stage>().Canvas;
        Dictionary<Box, int> atFirst = [];
        foreach ((SystemLanguageExtend language, (int width, int height)) in Languages.SelectMany(_ => Windows, ValueTuple.Create))
        {
            robot.Get<I18n>().CurrentLanguageExtend = language;
            screen.Width = width;
            screen.Height = height;
            robot.Game.Step(default, 0);
            string setting = $"{language} in {width}x{height}";
            found.AddRange(TextFit.LongTexts(robot.Get<Stage>()).Select(complaint => $"{setting}: {complaint}"));
            foreach (Box widget in canvas.All<Box>().Where(IsWidget).Where(LiesOpen))
            {
                // The room above and below a line of text may well reach over the edge.
                Vector2 reach = widget.Extent * new Vector2(0.49f, widget is Label ? 0.35f : 0.49f);
                int inside = Corners.Count(corner => canvas.Covers(widget.ToWorld(widget.Centre + corner * reach)));
                atFirst.TryAdd(widget, inside == 0 ? 0 : Corners.Length);
                if (inside != atFirst[widget])
                    found.Add($"{setting}: {(widget as Label)?.Plain ?? widget.ToString()} has {inside} corners in the window");
            }
        }
        found.AddRange(LeftInEnglish(canvas));
        found.AddRange(WrittenWithAPoint(canvas));
        return found;
    }

    /// <summary>The test's computer writes decimals with a comma, and so must every screen.</summary>
    private static IEnumerable<string> WrittenWithAPoint(Canvas canvas) =>
        canvas
            .All<Label>()
            .Where(label => Regex.IsMatch(label.Plain, @"(?<![\d.])\d+\.\d+(?![\d.])"))
            .Select(label => $"\"{label.Plain}\" of {label.Above<UIPanel>()} has a point");

    /// <summary>A text that doesn't follow the language would fit in all of them, and prove nothing.</summary>
    private static IEnumerable<string> LeftInEnglish(Canvas canvas) =>
        canvas
            .All<Label>()
            .Where(label =>
                label.Shown && label.Above<UIPanel>() is not (null or ModifierPanel or LoadingPanel or TestPanel or VibrationPanel)
            )
            .Where(label => label.Language == null) // the name of a language is written in that language
            .Where(label => Regex.IsMatch(label.Plain, "[a-z]{3}"))
            .Select(label => $"\"{label.Plain}\" of {label.Above<UIPanel>()} stays in English");

    private static bool IsWidget(Box box) => box is Label { LineCount: > 0 } or Dialog or Button { CatchesTaps: true, Fills: false };

    /// <summary>What a list clips is its own affair.</summary>
    private static bool LiesOpen(Node? node) =>
        node == null || node is { Shown: true, Alpha: > 0 } and not Box { Clips: true } && LiesOpen(node.Parent);
}
