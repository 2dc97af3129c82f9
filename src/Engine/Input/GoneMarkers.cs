namespace Marivos.Engine;

/// <summary>Where markers were in the scene a moment ago. A tap there came too late, and is not meant for the room below.</summary>
internal sealed class GoneMarkers(Stage stage, Camera camera, Clock clock)
{
    private const double AfterImage = 1.2;

    /// <summary>The same for a hand that has not gone elsewhere since.</summary>
    private const double AfterImageAtRest = 2.5;

    /// <summary>In units of the canvas: from the tip of a marker to its middle, and as far around that as a near miss may land.</summary>
    private const float Rise = 58;
    private const float Reach = 64;

    private readonly (Vector2 Tip, double Time)[] _last = new (Vector2, double)[16];
    private int _count;

    /// <param name="byPlayer">They went with a view that the player has just left, and nobody looks for them.</param>
    public void Remember(bool byPlayer)
    {
        if (!byPlayer)
            foreach (Vector2 tip in stage.GoneMarkers)
                _last[_count++ % _last.Length] = (tip, clock.Seconds);
        stage.GoneMarkers.Clear();
    }

    /// <param name="since">When the hand came to this place.</param>
    public bool AreAt(Vector2 pixel, double since)
    {
        float scale = stage.Canvas.Scale;
        foreach ((Vector2 tip, double time) in _last.AsSpan(0, Math.Min(_count, _last.Length)))
        {
            double age = clock.Seconds - time;
            Vector2 middle = camera.ToScreen(tip) + new Vector2(0, Rise * scale);
            if (age < (since < time ? AfterImageAtRest : AfterImage) && Vector2.Distance(middle, pixel) < Reach * scale)
                return true;
        }
        return false;
    }
}
