namespace Marivos;

/// <summary>The hand that presses again and again. It hangs on the end of its finger; unturned, it comes from below.</summary>
public sealed class TutorialHandCtrl : Box
{
    public const float MoveDisY = -60;
    public const float HandDownDua = 0.5f;
    public const float HandUpDua = 0.4f;
    public const float StayDua = 0.1f;

    private Sequence? _seq;

    public required Box handRect { get; init; }
    public Vector2 HandAnimScale { get; init; } = new(1.05f, 0.8f);

    public void Play(Box targetRect, float eulerAngles, float offsetX, float offsetY) =>
        Play(targetRect.ToWorld(targetRect.Centre), eulerAngles, offsetX, offsetY);

    public void Play(Vector2 targetPosition, float eulerAngles, float offsetX, float offsetY)
    {
        Active = true;
        Aim(targetPosition, eulerAngles, offsetX, offsetY);
        Press(0);
        _seq?.Kill();
        _seq = Animate().Append(HandDownDua, Press).Interval(StayDua).Append(HandUpDua, share => Press(1 - share)).Interval(StayDua).Loop();
    }

    /// <summary>Follows a target without missing a beat. The offset is not turned.</summary>
    public void Aim(Vector2 targetPosition, float eulerAngles, float offsetX, float offsetY)
    {
        WorldPlace = targetPosition;
        Rotation = eulerAngles;
        Place += new Vector2(offsetX, offsetY);
    }

    public void Stop()
    {
        _seq?.Kill();
        Active = false;
    }

    private void Press(float share)
    {
        Vector2 scale = Vector2.Lerp(HandAnimScale, Vector2.One, share);
        handRect.Y = MoveDisY * (1 - share);
        handRect.ScaleX = scale.X;
        handRect.ScaleY = scale.Y;
    }
}

/// <summary>A line above a target. It stays on the screen; its arrow stays over the target.</summary>
public sealed class TutorialTextCtrl : Box
{
    private const float Margin = 30;
    private const float Gap = 15;
    private const float Padding = 48;
    private const float LeastWidth = 220;

    public required Label tutorialText { get; init; }
    public required Box arrowRect { get; init; }

    public void Show(string text, Box parent, Box targetRect)
    {
        Active = true;
        tutorialText.Text = text;
        Width = MathF.Max(LeastWidth, tutorialText.Width + 2 * Padding);
        StandOn(parent, parent.ToLocal(targetRect.ToWorld(targetRect.Centre + new Vector2(0, targetRect.Height / 2))));
    }

    public void StandOn(Box parent, Vector2 top)
    {
        float farthest = MathF.Max(0, (parent.Width - Width) / 2 - Margin);
        Place = new Vector2(Math.Clamp(top.X, -farthest, farthest), top.Y + Gap);
        arrowRect.X = top.X - X;
    }
}

/// <summary>Hangs on a button: a guide that points at the button lights up all of this, and puts its caption above it.</summary>
public sealed class GuideSpot : Box
{
    /// <summary>What is lit up instead, where it changes its size by itself.</summary>
    public Box? Frame { get; init; }
}
