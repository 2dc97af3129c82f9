/*
 * Shows how much memory the running process holds after a full deck has been drawn in a desktop
 * window. PlayInAWindow fills the deck, steps and draws the game floor by floor, then reads the
 * working set of its own process, so whatever ran earlier in that process counts too.
 */
using System.Diagnostics;
using Marivos.Content;
using Marivos.Desktop;
using Pelorn;

namespace Marivos.Bench;

public static class MemoryFigures
{
    public const string Alone = "--memory";

    /// <summary>
    /// Works out to 340 MB: 256 MB times 85/64. The L keeps the product in long, since it passes
    /// the range of int before the division.
    /// </summary>
    private const long AtlasBytes = 8192L * 8192 * 4 * 85 / 64;

    /// <summary>In a process of its own, which no other measure has used.</summary>
    [Measure]
    public static void OfAFullShip()
    {
        using Process alone = Process.Start("dotnet", [typeof(MemoryFigures).Assembly.Location, Alone]);
        alone.WaitForExit();
    }

    public static void PlayInAWindow()
    {
        using var screen = new DesktopScreen("Bench", 1920, 1080);
        using var game = Game.WithoutScene(new Machine(screen, new Silence(), new Store(), GameContent.Assembly));
        DeckPages.Full(LifetimeScope.Running);
        // Ends on the floor it began with, so the figure includes what the look outside leaves
        // behind. Each stay lasts 50 frames of 0.1 s, 5 s of game time.
        foreach (int floor in (int[])[1, FloorManager.Outside, 1])
        {
            FloorManager.ChangeFloor(floor, true);
            for (int frame = 0; frame < 50; frame++)
            {
                game.Step(default, 0.1f);
                game.Draw();
            }
        }
        using Process process = Process.GetCurrentProcess();
        Figures.Print("memory in a window, a full deck after a look outside", $"{process.WorkingSet64 >> 20} MB", "under 600 MB");
        Figures.Print("  at its highest", $"{process.PeakWorkingSet64 >> 20} MB");
        if (Gl.InSoftware)
            Figures.Print("  of that the atlas, which a graphics card would hold", $"{AtlasBytes >> 20} MB");
    }
}
