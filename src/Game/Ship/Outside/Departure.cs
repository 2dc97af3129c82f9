namespace Marivos;

/// <summary>The thick smoke of one funnel, which only a departure needs.</summary>
public sealed class FullSteam : Node;

/// <summary>
/// What shows that the liner leaves, in the time that its gangways and gates take: the funnels smoke, the water churns, and once
/// the gangways are in, the quay begins to slip away.
/// </summary>
public sealed class Departure : Node
{
    private const float SecondsToRaiseSteam = 0.7f;

    /// <summary>How far the quay gets: astern, and away from the hull.</summary>
    private static readonly Vector2 Slip = new(3.3f, 0.35f);

    /// <summary>The boats on the other side keep clear.</summary>
    private static readonly Vector2 GiveWay = new(-2.2f, 1.2f);

    private Sequence? _leaving;

    public required WhartCtrl Wharf { get; init; }
    public required MarivosSkin Skin { get; init; }
    public required Node Churn { get; init; }

    /// <summary>The liner has begun to move, though the voyage has not.</summary>
    public bool MakesWay => Wharf.Place != default;

    public void Begin()
    {
        Node[] signs = Signs();
        foreach (Node sign in signs)
        {
            sign.Alpha = 0;
            sign.Active = true;
        }
        _leaving?.Kill();
        _leaving = Animate(MarivosManager.ANIMKEY)
            .Append(SecondsToRaiseSteam, share => Array.ForEach(signs, sign => sign.Alpha = share))
            .Insert(StairsCtrl.FoldSeconds, StairsCtrl.CloseSeconds, SlipAway, Ease.InSine);
    }

    /// <summary>Puts all back for the next port.</summary>
    public void End()
    {
        _leaving?.Kill();
        SlipAway(0);
        foreach (Node sign in Signs())
            sign.Active = false;
    }

    private Node[] Signs() => [Churn, .. Skin.All<FullSteam>()];

    private void SlipAway(float share)
    {
        Wharf.Place = Slip * share;
        Wharf.GetCurPortCtrl?.Shade.Alpha = 1 - share;
        Wharf.GetCurPortCtrl?.Harbour.Place = GiveWay * share;
    }
}
