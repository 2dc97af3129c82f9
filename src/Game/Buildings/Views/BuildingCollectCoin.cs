/*
 * Shows the sum in the till, and a bar while a payment is counted. Callers push in the state:
 * SetProgress starts the counting, SetCoin and ResetUI end it, and Collect empties the sum.
 * RefreshBg derives the look from the count, the capacity and the counting flag, so it must run
 * after a change to them.
 */
namespace Marivos;

/// <summary>The till of a room: what its cashier has kept, how far a payment is counted, and whether there is room for more.</summary>
public sealed class BuildingCollectCoin : Node
{
    private int _capacity = int.MaxValue;
    private int _count;
    private bool _counting;
    private bool _allowed = true;
    private Action? _onClick;

    public required WideMarker btn { get; init; }

    /// <summary>How high the sum stands while the bar is under it.</summary>
    public required float OverBar { private get; init; }

    public bool HoldsCoins => _count > 0;
    /// <summary>
    /// Counts payments, not coins: with a capacity of 5 the fifth payment makes it full. Without a
    /// limit the capacity is int.MaxValue.
    /// </summary>
    public bool IsStuffed => _count >= _capacity;

    private NumMeshRenderer CoinText => field ??= new(btn.Amount);

    public void Init(Action? onClick)
    {
        _onClick = onClick;
        _capacity = int.MaxValue;
        btn.Init(OnBtnClick);
        UpdateText();
    }

    public void UpdateText() => btn.Badge.Label.Key = R.Strings.Main_des_Stuffed;

    /// <summary>In payments; below 0 there is no limit.</summary>
    public void RefreshCoinCapacity(int value)
    {
        _capacity = value < 0 ? int.MaxValue : value;
        RefreshBg();
    }

    public void RefreshBg()
    {
        btn.Tone = IsStuffed ? Theme.Yellow : Theme.Cream;
        btn.Badge.Active = IsStuffed;
        btn.Bar.Active = _counting;
        btn.Amount.Y = _counting ? OverBar : btn.Icon.Y;
        btn.Amount.Scale = _counting ? 1 : 1.15f;
    }

    public void SetProgress(float progress)
    {
        btn.Bar.Part = progress;
        // Later calls just move the bar; the first one after a reset also changes the look and
        // pops the till in.
        if (_counting)
            return;
        _counting = true;
        RefreshBg();
        Appear();
    }

    public void SetCoin(BigNum value, bool anim, int curCapacity)
    {
        CoinText.Show(value);
        _count = curCapacity;
        ResetUI();
        if (value == BigNum.Zero || !anim)
            Rest(value != BigNum.Zero);
        else if (!Active)
            Appear();
        else if (Shown)
            btn.Icon.Bounce();
    }

    public void Collect(int curCapacity)
    {
        CoinText.Text = "0";
        _count = curCapacity;
        btn.Icon.FlyCoins();
        // While the next payment is being counted the till stays up with its bar.
        if (!_counting)
            Rest(false);
        RefreshBg();
    }

    public void ResetUI()
    {
        _counting = false;
        btn.Bar.Part = 0;
        RefreshBg();
    }

    /// <summary>While it is not wanted, no payment brings it up.</summary>
    public void Show(bool show)
    {
        _allowed = show;
        Rest(_count >= 1 || _counting);
    }

    public void ColliderEnabled(bool isEnabled) => btn.CatchesTaps = isEnabled;

    public void OnBtnClick() => _onClick?.Invoke();

    private void Appear()
    {
        if (_allowed && !Active)
            this.PopIn();
    }

    private void Rest(bool shown)
    {
        // A pop cut short would leave the scale somewhere between, so it is put back to 1.
        this.StopAnimations();
        Scale = 1;
        Active = shown && _allowed;
    }
}
