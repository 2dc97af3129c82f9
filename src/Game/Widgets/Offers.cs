using System.Globalization;

namespace Marivos;

/// <summary>The button under anything on offer. It says what that costs, or why it can't be had.</summary>
public sealed class OfferButton : SlabButton, IUpdate
{
    private int _diamonds;

    /// <summary>Its price is more than the purse holds. It can still be pressed, which tells where diamonds come from.</summary>
    public bool Poor { get; private set; }

    /// <summary>Else a tap only opens the question whether the player wants that.</summary>
    public bool PaysAtOnce { get; set; }

    public override int Diamonds => Poor ? 0 : base.Diamonds;

    protected override Tone Look => Poor ? Theme.Grey : Tone;

    private static string? Free => I18n.GetText(R.Strings.Accelerate_button_free);

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    /// <summary>Without a price it reads "Free".</summary>
    public void ShowPrice(int diamonds, Tone? tone = null)
    {
        if (diamonds == 0)
            Show(Theme.Green, null, () => Free);
        else
            Show(tone ?? Theme.Blue, "diamond", diamonds.ToString, diamonds);
        LookIntoPurse();
    }

    /// <summary>To be had for a sponsor break.</summary>
    public void ShowBreak() => Show(Theme.Purple, "sign/film", () => I18n.GetText(R.Strings.Advertisement_button_Get));

    /// <summary>Between two breaks. It still hears a tap, to say so.</summary>
    public void ShowRest(string timeLeft) => Show(Theme.Grey, "sign/film", () => timeLeft);

    /// <summary>What it will cost once it can be had.</summary>
    public void ShowLocked(int diamonds) => ShowClosed("lock", () => diamonds == 0 ? Free : $"{diamonds}<sprite=2>");

    public void ShowTaken() => ShowClosed("sign/check", () => I18n.GetText(R.Strings.Build_text_Purchased));

    public void ShowSoldOut() => ShowClosed(null, () => I18n.GetText(R.Strings.Shop_des_sellout));

    // Asked in each frame rather than told: diamonds come and go on the screens in front of this one as well.
    public void Update(float deltaTime) => LookIntoPurse();

    protected override void OnLookChanged()
    {
        base.OnLookChanged();
        if (Poor)
            DressAsTooDear(Caption);
    }

    private void ShowClosed(string? icon, Func<string?> words)
    {
        Show(Theme.Grey, icon, words);
        Interactable = false;
    }

    private void Show(Tone tone, string? icon, Func<string?> words, int diamonds = 0)
    {
        _diamonds = diamonds;
        Diamonds = PaysAtOnce ? diamonds : 0;
        Poor = false;
        Interactable = true;
        Caption.Compose(icon, words);
        Tone = tone;
    }

    private void LookIntoPurse()
    {
        bool poor = _diamonds > 0 && _diamonds > Save.GetDiamond();
        if (poor == Poor)
            return;
        Poor = poor;
        OnLookChanged();
    }
}

/// <summary>What a pack holds, side by side. Slots that it does not need take no room.</summary>
public sealed class GoodsRow : Line
{
    public required IReadOnlyList<Goods> Slots { get; init; }

    public static void Fill(IReadOnlyList<Goods> slots, List<PackItem> goods)
    {
        foreach ((int place, Goods slot) in slots.Index())
        {
            slot.Active = place < goods.Count;
            slot.Off = false;
            if (slot.Active)
                slot.Show(goods[place].Icon, goods[place].Gain);
        }
    }

    public void Show(List<PackItem> goods) => Fill(Slots, goods);
}

/// <summary>Keeps the label that it hangs on at the time left, as 01:30:00, and makes no garbage.</summary>
public sealed class Countdown(Func<long> secondsLeft) : Node, IUpdate
{
    private long _shown = -1;

    protected override bool RestsWhileHidden => true;

    public static void Write(Label label, long seconds)
    {
        Span<char> text = stackalloc char[32];
        (seconds / 3600).TryFormat(text, out int length, "00", CultureInfo.InvariantCulture);
        foreach (long part in (ReadOnlySpan<long>)[seconds / 60 % 60, seconds % 60])
        {
            text[length++] = ':';
            text[length++] = (char)('0' + part / 10);
            text[length++] = (char)('0' + part % 10);
        }
        label.SetText(text[..length]);
    }

    public void Update(float deltaTime)
    {
        long seconds = Math.Max(0, secondsLeft());
        if (seconds == _shown)
            return;
        _shown = seconds;
        Write((Label)Parent!, seconds);
    }
}
