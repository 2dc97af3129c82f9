/*
 * Keeps a small record of vibration settings and lets it be edited in a dialog. VibrationExecutor
 * loads the record once and saves it, and VibrationPanel reads and changes that same object
 * through Keeper. Show fills the inputs from the record, a tap on a kind saves at once, and OnHide
 * takes over the typed texts and saves again.
 */
using System.Globalization;

namespace Marivos;

/// <summary>A tester's notes. The game's own vibrations don't read them.</summary>
public sealed class VibrationData
{
    public VibrationType VibrationType = VibrationType.Pattern;

    /// <summary>In milliseconds.</summary>
    public int Custom = 400;
    public string Pattern = "0, 50, 50, 50";
    public string CoinAnimParamStr = "20, 1, 5, 9";

    /// <summary>
    /// Parsed anew at each read: "20, 1, 5, 9" loses its spaces, is split at the commas and gives
    /// 20, 1, 5, 9. An empty piece, as after a trailing comma, or a piece that is no whole number
    /// throws.
    /// </summary>
    public int[] CoinAnimParam => [.. CoinAnimParamStr.Replace(" ", "").Split(',').Select(n => int.Parse(n, CultureInfo.InvariantCulture))];
}

public sealed class VibrationExecutor() : DialogExecutor(EUILayer.center, typeof(VibrationPanel), late: true)
{
    public const string VibrationDataPath = nameof(VibrationDataPath);

    /// <summary>
    /// Read from storage on first use and kept, with the defaults if nothing was stored. SaveData
    /// writes this same object, so a change to it needs no handing back.
    /// </summary>
    public VibrationData VibrationData => field ??= Get<StorageSystem>().ReadData<VibrationData>(VibrationDataPath) ?? new();

    public override bool Escape() => CloseUnlessGuided();

    public void SaveData() => Get<StorageSystem>().SaveData(VibrationDataPath, VibrationData);
}

/// <summary>A tester's tool for a machine that shakes. The kind is saved at the tap, what was typed when it closes.</summary>
public sealed class VibrationPanel : CommonPopUpPanel
{
    public required IReadOnlyDictionary<VibrationType, Toggle> Kinds { get; init; }
    public required TextInput customInput { get; init; }
    public required TextInput patternInput { get; init; }
    public required TextInput coinAnimInput { get; init; }
    public required Button testBtn { get; init; }
    public required Button sailBtn { get; init; }
    public required Button closeBtn { get; init; }

    private VibrationExecutor Keeper => (VibrationExecutor)Executor;
    private VibrationData Record => Keeper.VibrationData;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        // Puts the typed pattern into the record in memory only; it reaches storage with the next
        // save.
        testBtn.OnClick(TakePattern);
        sailBtn.OnClick(() =>
        {
            TakePattern();
            AudioManager.PlayOnce("se_Sail");
        });
        foreach ((VibrationType kind, Toggle toggle) in Kinds)
            toggle.onValueChanged = on => OnToggleClickOn(kind, on);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        customInput.Text = Record.Custom.ToString(CultureInfo.InvariantCulture);
        patternInput.Text = Record.Pattern;
        coinAnimInput.Text = Record.CoinAnimParamStr;
        // A stored kind without a toggle falls back to Default. Kinds must hold Default in any
        // case, because the fallback is looked up even when it isn't needed.
        Kinds.GetValueOrDefault(Record.VibrationType, Kinds[VibrationType.Default]).isOn = true;
        ShowAnim();
    }

    public void OnToggleClickOn(VibrationType vType, bool value)
    {
        // A toggle that goes off reports too, and must not overwrite the kind that was just
        // chosen.
        if (!value)
            return;
        Record.VibrationType = vType;
        Keeper.SaveData();
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Text that is no whole number, such as an empty field, leaves the former value in place.
        if (int.TryParse(customInput.Text, CultureInfo.InvariantCulture, out int milliseconds))
            Record.Custom = milliseconds;
        TakePattern();
        Record.CoinAnimParamStr = coinAnimInput.Text;
        Keeper.SaveData();
    }

    private void TakePattern() => Record.Pattern = patternInput.Text;
}
