namespace Marivos;

/// <summary>The strip at the top: in port the berth and the next port, at sea the way made and the time left.</summary>
public sealed class ShippingProgressView : Box
{
    private const float BetweenLooks = 0.2f;

    /// <summary>Minutes and seconds.</summary>
    private readonly Tally[] _timeLeft = [new(), new()];
    private float _timer;
    private long _remainingTime = -1;
    private bool _isSaling;
    private bool _ready;

    public required PortStrip InPort { get; init; }
    public required SeaStrip AtSea { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private SailingSaveData Voyage => Save.SailingSaveData;

    public void Init()
    {
        Voyage.RefreshResidueTime();
        Voyage.RefreshProgress();
        SetShipProgress();
        Refresh(!Voyage.IsAtWharf);
        _ready = true;
    }

    public void SetShipProgress() => AtSea.Part = Voyage.IsAtWharf ? 0 : Voyage.CurProgress;

    public void ResetShipPos() => AtSea.Part = 0;

    public void Refresh(bool isSaling)
    {
        _isSaling = isSaling;
        AtSea.Active = isSaling;
        InPort.Active = !isSaling;
        _timer = 0;
        RefreshstartPortText();
        InPort.Next.Key = Assets.GetPortName(Voyage.EndPort) ?? "";
        if (!isSaling)
            return;
        Voyage.RefreshResidueTime();
        ShowTimeLeft();
    }

    public void RefreshstartPortText() =>
        InPort.Berth.Text =
            $"{I18n.GetTextOrNull(R.Strings.Map_des_stop)}-{I18n.GetTextOrNull(Assets.GetPortName(Voyage.StartPort) ?? "")}";

    public void OnLanguageChanged()
    {
        if (_ready)
            RefreshstartPortText();
    }

    public void OnUpdate(float deltaTime)
    {
        if (!_isSaling || !Save.IsManualOperationComplete())
            return;
        _timer += deltaTime;
        if (_timer < BetweenLooks)
            return;
        _timer = 0;
        AtSea.Part = Voyage.CurProgress;
        ShowTimeLeft();
    }

    private void ShowTimeLeft()
    {
        long seconds = (long)MathF.Round(Voyage.ResidueTime);
        if (seconds == _remainingTime)
            return;
        _remainingTime = seconds;
        AtSea.Time.Label.Active = true;
        _timeLeft[0].Value = seconds / 60;
        _timeLeft[1].Value = seconds % 60;
        AtSea.Time.Label.Say(R.Strings.Destination_text_time, _timeLeft);
    }
}

/// <summary>The bubble under the strip that says where the liner is bound.</summary>
public sealed class ShippingTimeView : Box
{
    public required Badge Bubble { get; init; }

    public bool IsOpen { get; private set; }

    public void Refresh()
    {
        SailingSaveData voyage = Get<MarivosSaveModel>().SailingSaveData;
        string? name = Get<AssetsManager>().GetPortName(voyage.IsAtWharf ? voyage.StartPort : voyage.EndPort);
        string port = $"<color=#02B8EC>{I18n.GetTextOrNull(name ?? "")}</color>";
        Bubble.Text = voyage.IsAtWharf
            ? I18n.GetTextOrNull(R.Strings.Destination_des_arrive) + port
            : I18n.GetFormattedText(R.Strings.Destination_des_destination, port);
    }

    public void Show(bool isShow)
    {
        if (IsOpen == isShow)
            return;
        IsOpen = isShow;
        this.StopAnimations();
        if (isShow)
        {
            Active = true;
            Scale = 0;
            Animate().Append(0.25f, this.Scaling(0, 1), Ease.OutBack);
        }
        else
            Animate().Append(0.2f, this.Scaling(0), Ease.OutSine).Then(() => Active = false);
    }
}

/// <summary>A window on a pattern that runs by for ever. Its one child is a tile longer than the window.</summary>
public sealed class TileImageAnimator : Box, IUpdate
{
    private float _share;

    /// <summary>The length after which the pattern repeats.</summary>
    public required float Tile { get; init; }

    /// <summary>Tiles a second; below zero it runs to the left.</summary>
    public float Speed { get; set; }

    public void Update(float deltaTime)
    {
        if (!Shown)
            return;
        float before = _share;
        _share -= Speed * deltaTime;
        _share -= MathF.Floor(_share);
        Children[0].X -= (_share - before) * Tile;
    }
}
