using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>The real window and the real monitors behind a <see cref="WindowPlace"/>.</summary>
internal static class WindowPlacing
{
    extension(WindowPlace place)
    {
        /// <summary>In the middle of the monitor and most of its size, however dense its pixels are.</summary>
        public static WindowPlace First()
        {
            WindowPlace monitor = Monitor(Raylib.GetCurrentMonitor());
            int height = Math.Min(monitor.Height, monitor.Width * 9 / 16) * 5 / 6;
            int width = height * 16 / 9;
            return new WindowPlace(monitor.X + (monitor.Width - width) / 2, monitor.Y + (monitor.Height - height) / 2, width, height);
        }

        public static WindowPlace? Read(string file) =>
            WindowPlace.Read(file, Enumerable.Range(0, Raylib.GetMonitorCount()).Select(Monitor));

        public void Apply()
        {
            Raylib.SetWindowSize(place.Width, place.Height);
            Raylib.SetWindowPosition(place.X, place.Y);
            if (place.FullScreen)
                Raylib.ToggleBorderlessWindowed();
            else if (place.Maximised)
                Raylib.MaximizeWindow();
        }

        public WindowPlace Now()
        {
            if (Raylib.IsWindowMinimized())
                return place;
            bool fullScreen = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
            bool maximised = Raylib.IsWindowMaximized();
            if (fullScreen || maximised)
                return place with { FullScreen = fullScreen, Maximised = maximised };
            Vector2 corner = Raylib.GetWindowPosition();
            return new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        }
    }

    private static WindowPlace Monitor(int number)
    {
        Vector2 corner = Raylib.GetMonitorPosition(number);
        return new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(number), Raylib.GetMonitorHeight(number));
    }
}
