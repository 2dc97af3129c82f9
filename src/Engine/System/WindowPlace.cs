using System.Text.Json;

namespace Marivos.Engine;

/// <summary>Where the window stands when it is neither maximised nor full screen, and whether it is.</summary>
public readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool Maximised = false, bool FullScreen = false)
{
    /// <summary>So much of the window's top has to lie on a monitor for the player to get hold of it.</summary>
    private const int Handle = 64;

    /// <summary>What was drawn last, whether the window was maximised or not.</summary>
    public int PixelsWide { get; init; }
    public int PixelsHigh { get; init; }

    /// <summary>In the middle of the monitor and most of its size, however dense its pixels are.</summary>
    public static WindowPlace FirstOn(WindowPlace monitor)
    {
        int height = Math.Min(monitor.Height, monitor.Width * 9 / 16) * 5 / 6;
        int width = height * 16 / 9;
        int x = monitor.X + (monitor.Width - width) / 2;
        int y = monitor.Y + (monitor.Height - height) / 2;
        return new WindowPlace(x, y, width, height) { PixelsWide = width, PixelsHigh = height };
    }

    /// <summary>None if there is no such file, if it is damaged, or if its monitor has been unplugged.</summary>
    public static WindowPlace? Read(string file, IEnumerable<WindowPlace> monitors)
    {
        if (Stored(file) is not { } place || monitors.Where(place.Suits).ToArray() is not [_, ..] around)
            return null;
        return place.LiesWithin(around) ? place : place.MovedInto(around.MaxBy(place.Share));
    }

    /// <summary>What the file says, before any monitor can be asked.</summary>
    public static WindowPlace? Stored(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<WindowPlace>(File.ReadAllText(file));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or JsonException)
        {
            return null;
        }
    }

    public void Write(string file)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            File.WriteAllText(file, JsonSerializer.Serialize(this));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place can't be kept: {fault.Message}");
        }
    }

    /// <summary>It may stand across two monitors.</summary>
    private bool LiesWithin(WindowPlace[] monitors)
    {
        int right = X + Width - 1;
        int bottom = Y + Height - 1;
        (int, int)[] corners = [(X, Y), (right, Y), (X, bottom), (right, bottom)];
        return Array.TrueForAll(corners, corner => Array.Exists(monitors, monitor => monitor.Holds(corner)));
    }

    private bool Holds((int X, int Y) point) => point.X >= X && point.X < X + Width && point.Y >= Y && point.Y < Y + Height;

    /// <summary>How many of its points lie on that monitor.</summary>
    private long Share(WindowPlace monitor)
    {
        long width = Math.Min(X + Width, monitor.X + monitor.Width) - Math.Max(X, monitor.X);
        long height = Math.Min(Y + Height, monitor.Y + monitor.Height) - Math.Max(Y, monitor.Y);
        return width * height;
    }

    /// <summary>Into the frame of the first window there, which leaves room for a title bar and a taskbar.</summary>
    private WindowPlace MovedInto(WindowPlace monitor)
    {
        WindowPlace first = FirstOn(monitor);
        int width = Math.Min(Width, first.Width);
        int height = Math.Min(Height, first.Height);
        return this with
        {
            X = Math.Clamp(X, first.X, first.X + first.Width - width),
            Y = Math.Clamp(Y, first.Y, first.Y + first.Height - height),
            Width = width,
            Height = height,
        };
    }

    private bool Suits(WindowPlace monitor) =>
        Width > Handle
        && Height > Handle
        && Width <= monitor.Width * 2
        && Height <= monitor.Height * 2
        && X + Width > monitor.X + Handle
        && X < monitor.X + monitor.Width - Handle
        && Y >= monitor.Y
        && Y < monitor.Y + monitor.Height - Handle;
}
