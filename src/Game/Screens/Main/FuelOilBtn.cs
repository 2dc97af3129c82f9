namespace Marivos;

/// <summary>The oil in the tank, and on the main screen the time to the next drop.</summary>
public sealed class FuelOilBtn : Box
{
    public const float TimeBgAnimDua = 0.2f;
    public const float ProgressAnimDua = 0.3f;

    private const int MostShown = 999;
    private const float CountSeconds = 0.4f;
    private const float FlightSeconds = 0.8f;
    private const float NearlyEmpty = 0.1f;

    private StaminaManager? _stamina;
    private bool _isShopPage;
    private int _preStamina;
    private float? _tabOutY;

    /// <summary>A tap on the gauge is not meant for the room behind it.</summary>
    public FuelOilBtn() => CatchesTaps = true;

    public required OilGauge View { get; init; }
    public required ShopLink oilBtn { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    /// <param name="isShopPage">On any screen but the main one: without the countdown.</param>
    /// <param name="isClick">A tap opens the shop at its oil.</param>
    public void Init(bool isShopPage, bool isClick = false)
    {
        oilBtn.Init(null, isClick);
        OnDestroy();
        _isShopPage = isShopPage;
        _stamina = Get<StaminaManager>();
        _tabOutY ??= View.Next.Y;
        _stamina.ListenOilValueChanged(RefreshUI);
        _stamina.ListenRecoverTimeChanged(UpdateRecoverTimeText);
        RefreshUI(PropertyChange.None, false);
    }

    /// <summary>Where flying oil lands.</summary>
    public Box GetGasIconTween() => View.Icon;

    public void UpdateRecoverTimeText(string timeStr) => View.Next.Label.Text = timeStr;

    public void RefreshUI(PropertyChange change, bool anim)
    {
        int from = _preStamina;
        int oil = Math.Clamp(Save.GetOil(), 0, MostShown);
        int tank = Save.PropertySaveData.MaxOil;
        Bar bar = View.Bar;
        Tag tab = View.Next;
        float part = Math.Clamp(oil / (float)Math.Max(tank, 1), 0, 1);
        float tabOut = Save.IsOilMax() || _isShopPage ? 0 : 1;
        _preStamina = oil;
        bar.Tone = part <= NearlyEmpty ? Theme.Red : Theme.Green;
        this.StopAnimations();
        if (!anim)
        {
            bar.Part = part;
            bar.Text = $"{oil}/{tank}";
            PullTab(tabOut);
            return;
        }
        float delay = change == PropertyChange.Add ? FlightSeconds : 0; // a gain waits for the drums that fly to it
        float seconds = (1.165f - MathF.Abs(part - bar.Part)) * ProgressAnimDua;
        Animate()
            .Append(TimeBgAnimDua, Movements.Counting(tab.Alpha, tabOut, PullTab), Ease.OutSine)
            .Insert(delay, CountSeconds, Movements.Counting(from, oil, now => bar.Text = $"{MathF.Round(now)}/{tank}"))
            .Insert(delay, seconds, Movements.Counting(bar.Part, part, now => bar.Part = now), Ease.OutSine);
    }

    protected override void OnDestroy()
    {
        _stamina?.RemoveOilValueChanged(RefreshUI);
        _stamina?.RemoveRecoverTimeChanged(UpdateRecoverTimeText);
    }

    private void PullTab(float share)
    {
        View.Next.Active = share > 0;
        View.Next.Alpha = share;
        View.Next.Y = (_tabOutY ?? 0) + (1 - share) * View.Next.Height;
    }
}
