namespace Marivos;

public enum WaveState
{
    Travel,
    ReachTheWharf,
}

/// <summary>What shows that the liner is under way: spray, wake, and all that passes it.</summary>
public sealed partial class SurroundingsCtrl : Node
{
    private static readonly Colour Sunset = Colour.Of(0xFFD2A8);

    public required Node waveSideSk { get; init; }
    public required Node waveBackSk { get; init; }

    /// <summary>Islands, boats, dolphins and gulls.</summary>
    public required Node Passing { get; init; }

    public void Init() => PlayWaveAnim(Get<MarivosSaveModel>().SailingSaveData.IsAtWharf ? WaveState.ReachTheWharf : WaveState.Travel);

    public void PlayWaveAnim(WaveState state)
    {
        waveSideSk.Active = waveBackSk.Active = Passing.Active = _ready = state == WaveState.Travel;
        InitCloud();
    }

    /// <param name="isXiyang">The sun is setting.</param>
    public void SetWaveSk(bool isXiyang) => All<Plume>().ForEach(spray => spray.Tint = isXiyang ? Sunset : Colour.White);

    /// <summary>A sight has the sea to itself: no island drifts through it.</summary>
    public void ClearTheView(bool clear) => Passing.Active = !clear && waveSideSk.Active;

    public void ChangeSpeed(float speed) => All<Plume>().ForEach(spray => spray.Speed = speed);
}

/// <summary>Waves that follow each other along one line; the port's building view has a line of its own.</summary>
public sealed record WaveRow(
    Node Container,
    (Vector2 Start, Vector2 End) Line,
    (Vector2 Start, Vector2 End) PortLine,
    float Stagger,
    float Pass
);

/// <summary>The sea under all decks and around the liner, and two rows of waves that slide along the hull.</summary>
public sealed class WaveControl : Node, IListenFloorChange, IUpdate
{
    private const float DeckScale = 2.8f;
    private const float SecondsToGatherWay = 2;
    private const float HarbourRoughness = 0.25f;

    private static readonly Vector2 Tide = new(0.06f, 0.02f);
    private static readonly Vector2 UnderWay = new Vector2(1, OutsideDepth.Slope) * 0.9f;

    public required Sea Sea { get; init; }
    public required IReadOnlyList<WaveRow> Rows { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private PortBuildingManager Ports => field ??= Get<PortBuildingManager>();

    public void Init()
    {
        FloorManager.ListenFloorChange(this);
        Refresh();
    }

    public void Refresh()
    {
        foreach (WaveRow row in Rows)
        {
            row.Container.Active = true;
            foreach ((int i, Node wave) in row.Container.Children.Index())
            {
                wave.StopAnimations();
                wave.Alpha = 0;
                wave.Animate(MarivosManager.ANIMKEY)
                    .Delay(i * row.Stagger)
                    .Append(row.Pass, share => Slide(wave, row, share), Ease.Linear)
                    .Loop();
            }
        }
    }

    public void ShowAndHideHaiLang(bool isShow)
    {
        foreach (WaveRow row in Rows)
            row.Container.Active = isShow;
        if (isShow)
            Refresh();
    }

    public void FloorChange(int cur)
    {
        bool outside = cur == FloorManager.Outside;
        Scale = outside ? 1 : DeckScale;
        Active = cur != FloorManager.LowerHold;
        foreach (Node wave in Rows.SelectMany(row => row.Container.Children))
            wave.Scale = outside ? 3 : 2;
    }

    public void Update(float deltaTime)
    {
        bool moored = Save.SailingSaveData.IsAtWharf && ShipAndWharfManager.I.ShipCtrl?.Departure.MakesWay != true;
        Vector2 speed = moored ? Tide : UnderWay * MarivosManager.I.GameSpeed;
        float share = deltaTime / SecondsToGatherWay;
        Sea.Speed = Vector2.Lerp(Sea.Speed, speed, share);
        Sea.Roughness = float.Lerp(Sea.Roughness, moored ? HarbourRoughness : 1, share);
    }

    private void Slide(Node wave, WaveRow row, float share)
    {
        (Vector2 start, Vector2 end) = Ports.IsPortBuilding ? row.PortLine : row.Line;
        wave.Place = Vector2.Lerp(start, end, share);
        wave.Alpha = MathF.Min(1, float.SinPi(share) * 3);
    }
}
