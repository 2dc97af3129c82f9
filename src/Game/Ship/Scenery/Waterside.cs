namespace Marivos;

/// <summary>A port as it is seen from the decks.</summary>
public sealed class Pier : Node
{
    /// <summary>Gangways and ropes.</summary>
    public required Node Moorings { get; init; }
}

/// <summary>The water beside a deck: at sea it foams and things pass on it, in port it lies calm beside a pier.</summary>
public sealed class Waterside : Node
{
    private const float SecondsToLeave = 6;
    private const float SecondsToFade = 2;

    /// <summary>How far a pier falls astern and aside before it is gone.</summary>
    private static readonly Vector2 Slip = Cells.ToUnits(new Vector2(30, -16));

    /// <summary>The share of its way that is behind it: from outside one has seen the quay slip away.</summary>
    private const float HeadStart = 0.35f;

    private Sequence? _leaving;
    private PortType _port;

    public required Node Wash { get; init; }

    /// <summary>Boats and dolphins.</summary>
    public required Node Passing { get; init; }
    public required Func<PortType, Pier> MakePier { private get; init; }
    public Pier? Pier { get; private set; }

    /// <param name="port">None at sea.</param>
    public void Show(PortType port)
    {
        if (port == _port && _leaving is not { Running: true })
            return;
        _leaving?.Kill();
        _port = port;
        DropPier();
        bool atSea = port == PortType.None;
        Wash.Active = Passing.Active = atSea;
        Wash.Alpha = Passing.Alpha = 1;
        if (!atSea)
            Add(Pier = MakePier(port));
    }

    public void CastOff()
    {
        if (Pier is not { } pier)
            return;
        _port = PortType.None;
        pier.Moorings.Active = false;
        Wash.Active = Passing.Active = true;
        Wash.Alpha = Passing.Alpha = 0;
        _leaving = Animate(MarivosManager.ANIMKEY)
            .Append(SecondsToLeave, SlipAway, Ease.Linear)
            .Insert(0, SecondsToFade, share => Wash.Alpha = share)
            .Insert(SecondsToLeave - SecondsToFade, SecondsToFade, share => pier.Alpha = 1 - share)
            .Call(DropPier)
            .Append(SecondsToFade, share => Passing.Alpha = share);

        void SlipAway(float share)
        {
            float way = float.Lerp(HeadStart, 1, share);
            pier.Place = Slip * (way + way * way) / 2;
        }
    }

    private void DropPier()
    {
        Pier?.Destroy();
        Pier = null;
    }
}
