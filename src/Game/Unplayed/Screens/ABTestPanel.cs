/*
 * Stores the letter of the picked scheme under one key, which HadSet reads to tell whether a
 * choice exists. Show gives each button its own scheme, and a click saves it, runs the caller's
 * callback and then hides the panel.
 */
namespace Marivos;

/// <summary>Lets a tester choose a scheme by hand. No scope of the finished game registers it.</summary>
public sealed class ABTestUIExecutor : UIExecutor
{
    public const string AB_NAME = "Checkin_20240325";
    public const string ABTYPE_A = "A";
    public const string ABTYPE_B = "B";
    public const string ABTYPE_C = "C";
    public const string ABTYPE_D = "D";

    public override EUILayer UILayer => EUILayer.bottom;
    public override Type PanelType => typeof(ABTestPanel);
    public override EPanelInstantiateMode InstantiateMode => EPanelInstantiateMode.resources;

    public bool HadSet() => Get<Store>().GetString(AB_NAME) != "";
}

/// <summary>Shown with what is to be called after the choice.</summary>
public sealed class ABTestPanel : UIPanel
{
    /// <summary>
    /// A position here is also the number of the button, so both lists must keep the same order:
    /// button 1 stores "B".
    /// </summary>
    public static readonly IReadOnlyList<string> Schemes =
    [
        ABTestUIExecutor.ABTYPE_A,
        ABTestUIExecutor.ABTYPE_B,
        ABTestUIExecutor.ABTYPE_C,
    ];

    /// <summary>One for each scheme.</summary>
    public required IReadOnlyList<Button> Buttons { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        foreach ((int number, Button button) in Buttons.Index())
        {
            // Numbers begin at 0, so a count of 2 shows buttons 0 and 1 and hides the next.
            button.Active = number < ABTestManager.CUR_ABTEST_Num;
            // Without this, a second Show would leave the earlier handler, with its earlier
            // callback, beside the new one.
            button.RemoveAllListeners();
            button.Clicked += () => Choose(Schemes[number], args.FirstOrDefault() as Action);
        }
    }

    private void Choose(string scheme, Action? chosen)
    {
        Get<Store>().SetString(ABTestUIExecutor.AB_NAME, scheme);
        chosen?.Invoke();
        UISystem.HidePanel(Executor, destroy: true, hard: true);
    }
}
