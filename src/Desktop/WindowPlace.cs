using System.Text.Json;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>Where the window stands when it is neither maximised nor full screen, and whether it is.</summary>
internal readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool Maximised = false, bool FullScreen = false)
{
    /// <summary>So much of the window's top has to lie on a monitor for the player to get hold of it.</summary>
    private const int Handle = 64;

    /// <summary>In the middle of the monitor and most of its size, however dense its pixels are.</summary>
    public static WindowPlace First()
    {
        WindowPlace monitor = Monitor(Raylib.GetCurrentMonitor());
        int height = Math.Min(monitor.Height, monitor.Width * 9 / 16) * 5 / 6, width = height * 16 / 9;
        return new WindowPlace(monitor.X + (monitor.Width - width) / 2, monitor.Y + (monitor.Height - height) / 2, width, height);
    }

    /// <summary>None if there is no such file, if it is damaged, or if its monitor has been unplugged.</summary>
    public static WindowPlace? Read(string file)
    {
        try
        {
            WindowPlace place = JsonSerializer.Deserialize<WindowPlace>(File.ReadAllText(file));
            return Enumerable.Range(0, Raylib.GetMonitorCount()).Select(Monitor).Any(place.Suits) ? place : null;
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

    public void Apply()
    {
        Raylib.SetWindowSize(Width, Height);
        Raylib.SetWindowPosition(X, Y);
        if (FullScreen)
            Raylib.ToggleBorderlessWindowed();
        else if (Maximised)
            Raylib.MaximizeWindow();
    }

    public WindowPlace Now()
    {
        if (Raylib.IsWindowMinimized())
            return this;
        bool fullScreen = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode), maximised = Raylib.IsWindowMaximized();
        if (fullScreen || maximised)
            return this with { FullScreen = fullScreen, Maximised = maximised };
        Vector2 corner = Raylib.GetWindowPosition();
        return new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
    }

    private static WindowPlace Monitor(int number)
    {
        Vector2 corner = Raylib.GetMonitorPosition(number);
        return new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(number), Raylib.GetMonitorHeight(number));
    }

    private bool Suits(WindowPlace monitor) =>
        Width > Handle && Height > Handle && Width <= monitor.Width * 2 && Height <= monitor.Height * 2 &&
        X + Width > monitor.X + Handle && X < monitor.X + monitor.Width - Handle &&
        Y >= monitor.Y && Y < monitor.Y + monitor.Height - Handle;
}
