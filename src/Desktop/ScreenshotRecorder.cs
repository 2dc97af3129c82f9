using System.Diagnostics;
using SkiaSharp;

namespace Marivos.Desktop;

/// <summary>Takes pictures of the window while a robot plays in it.</summary>
internal sealed class ScreenshotRecorder
{
    private const int Across = 3;
    private const int CellWidth = 960;
    private const int CellHeight = 540;
    private const int Caption = 36;
    private const int MostFramesUnseen = 30;

    /// <summary>A game that can't start shows why, and that is worth a picture too.</summary>
    private const double LongestStart = 240;

    private readonly Robot _robot;
    private readonly DesktopScreen _screen;
    private readonly Pictures _pictures;
    private double _behind;
    private long _last = Stopwatch.GetTimestamp();
    private int _unseen;

    public ScreenshotRecorder(Robot robot, DesktopScreen screen)
    {
        _robot = robot;
        _screen = screen;
        _pictures = robot.Get<Pictures>();
        robot.Stepped += Follow;
    }

    /// <summary>Draws as many frames as keep the robot near real time. Otherwise the window shows only the pictures.</summary>
    public bool Watches { get; init; }

    public static string FileOf(string folder, string name) =>
        Path.Combine(folder, string.Concat(name.Select(letter => char.IsLetterOrDigit(letter) ? letter : '-')) + ".png");

    /// <summary>Nine pictures to a sheet, each under its name.</summary>
    public static void LayOnSheets(string folder, string[] names)
    {
        using var font = new SKFont(SKTypeface.Default, Caption * 0.7f);
        using var white = new SKPaint { Color = SKColors.White };
        foreach ((int number, string[] some) in names.Chunk(Across * Across).Index())
        {
            using var sheet = new SKBitmap(Across * CellWidth, Across * (CellHeight + Caption));
            using var canvas = new SKCanvas(sheet);
            canvas.Clear(new SKColor(0xFF0A2138));
            foreach ((int i, string name) in some.Index())
            {
                int x = i % Across * CellWidth;
                int y = i / Across * (CellHeight + Caption);
                using var picture = SKImage.FromEncodedData(FileOf(folder, name));
                canvas.DrawText(name, x + Caption / 4, y + Caption * 0.75f, SKTextAlign.Left, font, white);
                canvas.DrawImage(picture, SKRect.Create(x, y + Caption, CellWidth, CellHeight), new SKSamplingOptions(SKFilterMode.Linear));
            }
            using SKData file = sheet.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(FileOf(folder, $"sheet {number + 1:00}"), file.ToArray());
        }
    }

    /// <summary>Until the loading screen lifts. It waits for the pictures that are in view, and only a drawn frame orders those.</summary>
    public void AwaitScene()
    {
        while (_robot.Seconds < LongestStart && (!_robot.Game.Loaded || _robot.Get<Stage>().Curtained))
        {
            _robot.Draw();
            AwaitPictures();
            _robot.Run(Robot.FrameTime);
        }
    }

    /// <summary>Time stands still until all that is in view has been baked.</summary>
    public void Keep(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        for (_robot.Draw(); _pictures.Busy; _robot.Draw())
            AwaitPictures();
        _screen.SaveAs = file;
        _robot.Draw();
        _last = Stopwatch.GetTimestamp();
    }

    private void AwaitPictures()
    {
        // No drawing meanwhile: without a graphics card it would take the cores from the bakers.
        for (; _pictures.Busy; Thread.Sleep(2))
            _pictures.Deliver();
    }

    private void Follow()
    {
        if (!_robot.Game.Loaded)
        {
            // A robot's second is over long before any loading is, so give the loading real time.
            Thread.Sleep(TimeSpan.FromSeconds(Robot.FrameTime / 4));
            AwaitPictures();
        }
        if (!Watches)
            return;
        long now = Stopwatch.GetTimestamp();
        _behind = Math.Min(1, _behind + Stopwatch.GetElapsedTime(_last, now).TotalSeconds) - Robot.FrameTime;
        _last = now;
        if (_behind > 0 && ++_unseen < MostFramesUnseen)
            return;
        _unseen = 0;
        _robot.Draw();
        if (_behind < 0)
            Thread.Sleep(TimeSpan.FromSeconds(-_behind));
    }
}
