using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>The real window and the real monitors behind a <see cref="WindowPlace"/>.</summary>
internal static class WindowPlacing
{
    extension(WindowPlace place)
    {
        public static WindowPlace First() => WindowPlace.FirstOn(Monitor(Raylib.GetCurrentMonitor()));

        public static WindowPlace? Read(string? file) =>
            file == null ? null : WindowPlace.Read(file, Enumerable.Range(0, Raylib.GetMonitorCount()).Select(Monitor));

        public void Apply()
        {
            Raylib.SetWindowSize(place.Width, place.Height);
            Raylib.SetWindowPosition(place.X, place.Y);
            if (place.Maximised)
                Raylib.MaximizeWindow();
        }

        public WindowPlace Now(bool fullScreen)
        {
            if (Raylib.IsWindowMinimized())
                return place;
            WindowPlace now = place with
            {
                FullScreen = fullScreen,
                Maximised = Raylib.IsWindowMaximized(),
                PixelsWide = Raylib.GetRenderWidth(),
                PixelsHigh = Raylib.GetRenderHeight(),
            };
            if (now.FullScreen || now.Maximised)
                return now;
            Vector2 corner = Raylib.GetWindowPosition();
            return now with { X = (int)corner.X, Y = (int)corner.Y, Width = Raylib.GetScreenWidth(), Height = Raylib.GetScreenHeight() };
        }
    }

    private static WindowPlace Monitor(int number)
    {
        Vector2 corner = Raylib.GetMonitorPosition(number);
        return new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(number), Raylib.GetMonitorHeight(number));
    }
}
