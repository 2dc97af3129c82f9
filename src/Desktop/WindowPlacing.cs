using System.Diagnostics;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>The real window and the real monitors behind a <see cref="WindowPlace"/>.</summary>
internal static class WindowPlacing
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(0.2);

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

        /// <summary>
        /// Linux takes a moment to grant a size. The first picture, which stays until the game has begun, would be a small one in a corner.
        /// </summary>
        public void AwaitSize()
        {
            long start = Stopwatch.GetTimestamp();
            while (
                (Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) != (place.PixelsWide, place.PixelsHigh)
                && Stopwatch.GetElapsedTime(start) < LongestWait
            )
            {
                Thread.Sleep(1);
                Raylib.PollInputEvents();
            }
            Raylib.SwapScreenBuffer(); // or the next picture would still be cut off where the window ended before
        }

        /// <summary>A minimised window has none.</summary>
        public WindowPlace Now(bool fullScreen)
        {
            WindowPlace now = place with
            {
                FullScreen = fullScreen,
                Maximised = Raylib.IsWindowMaximized() || fullScreen && place.Maximised,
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
