namespace Marivos;

/// <summary>
/// Darkens what lies behind a window and keeps taps from it. Unless its screen listens to it, a click on it, beside the window, does
/// what the cross or the arrow back of the window does. Where there is none, or an answer is awaited, it does nothing.
/// </summary>
public sealed class Dimmer : Button, ITouched
{
    /// <summary>In units of the canvas: a drag is no click.</summary>
    private const float MostSlip = 20;

    /// <summary>Of its own width. What is wider is no part of the window but the light around it.</summary>
    private const float WidestPart = 0.75f;

    /// <summary>In units of the canvas: a click so close to a part of the window was meant for that.</summary>
    private const float NearMiss = 40;

    private static readonly Vector2[] Nearby = [default, new(NearMiss, 0), new(-NearMiss, 0), new(0, NearMiss), new(0, -NearMiss)];

    private List<SlabButton>? _waysOut;

    public Dimmer() => WantsPause = true;

    /// <summary>Its screen may hold a second window in front of the first.</summary>
    private SlabButton? FrontWayOut
    {
        get
        {
            _waysOut ??= Parent!.All<SlabButton>().FindAll(static button => button.WayOut != WayOut.None);
            return _waysOut.FindLast(static button => button.Shown);
        }
    }

    /// <summary>What a click here would tap.</summary>
    private SlabButton? MeantWayOut
    {
        get
        {
            Touch finger = Get<Pointer>().Current;
            bool dragged = Vector2.Distance(finger.Start, finger.Place) > MostSlip * Stage!.Canvas.Scale;
            return !dragged && IsBesideTheWindow(finger.Place) && FrontWayOut is { WayOut: WayOut.Open } wayOut ? wayOut : null;
        }
    }

    public bool IsMissed(Box target) => !IsHeard && MeantWayOut == null;

    /// <summary>No part of the window is here, whether it catches taps or not.</summary>
    public bool IsBesideTheWindow(Vector2 pixel)
    {
        List<Drawn> parts = Parent!.All<Drawn>().FindAll(part => part.Shown && part.Width < Width * WidestPart && !part.IsWithin(this));
        float scale = Stage!.Canvas.Scale;
        return !Array.Exists(Nearby, way => parts.Exists(part => part.Covers(pixel + way * scale)));
    }

    protected override void OnPointerClick()
    {
        if (IsHeard)
            base.OnPointerClick();
        else
            MeantWayOut?.Touch(TouchPhase.Click);
    }
}
