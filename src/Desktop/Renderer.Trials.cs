using System.Diagnostics;

namespace Marivos.Desktop;

// What is drawn at the start for nobody to see.
internal sealed partial class Renderer
{
    /// <summary>No shader reads it.</summary>
    private const int SpareSlot = 4;

    /// <summary>Draws once with each shader that the loading screen does not use.</summary>
    public void WarmUp()
    {
        using var target = new Surface(SpareSlot, Gl.Nearest);
        target.Begin(1, 1, Colour.Clear);
        Cover(_effects, default, Gl.One, Gl.OneLessSourceAlpha);
        Cover(_raised, default, Gl.One, Gl.OneLessSourceAlpha);
        Cover(_cover, default, Gl.One, Gl.One);
        Cover(_lamp, default, Gl.One, Gl.One);
        Cover(_layShadows, default, Gl.Zero, Gl.SourceColour);
        Cover(_grade, default, Gl.One, Gl.Zero);
        Cover(_gradeByLamps, default, Gl.One, Gl.Zero);
        Leave();
    }

    /// <summary>From the order until the card has done it.</summary>
    public TimeSpan TimeCopy(int side)
    {
        using var target = new Surface(SpareSlot, Gl.Nearest);
        _world.Begin(side, side, Colour.White);
        target.Begin(side, side, Colour.Clear);
        Copy(); // the first one also makes room for the pictures
        long start = Stopwatch.GetTimestamp();
        Copy();
        TimeSpan took = Stopwatch.GetElapsedTime(start);
        Leave();
        return took;

        void Copy()
        {
            Cover(_grade, Vector4.One, Gl.One, Gl.Zero);
            Gl.Finish();
        }
    }
}
