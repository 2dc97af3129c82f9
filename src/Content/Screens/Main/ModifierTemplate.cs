using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>No player sees this screen, so it is in English only.</summary>
public static class ModifierTemplate
{
    private static readonly (string Name, string Caption, Tone Tone)[] Tools =
    [
        ("coinBtn", "+999M coins", Green),
        ("diamondBtn", "+9999 diamonds", Green),
        ("staminaBtn", "+9999 oil", Green),
        ("InvestBtn", "+1000 port tokens", Green),
        ("certificateBtn", "+1000 certificates", Green),
        ("waterBtn", "Water 10,000", Green),
        ("powerBtn", "Power 10,000", Green),
        ("AddSail3Btn", "+3 voyages", Green),
        ("expBtn", "Next level", Purple),
        ("UpLeve9Btn", "+9 levels", Purple),
        ("UpLeve10Btn", "+10 levels", Purple),
        ("marivosMaxLvBtn", "Top level", Purple),
        ("floor1BuildingsBtn", "Build deck 1", Blue),
        ("floor2BuildingsBtn", "Build deck 2", Blue),
        ("floor3BuildingsBtn", "Build deck 3", Blue),
        ("buildingsMaxLvBtn", "Upgrade all rooms", Blue),
        ("employeeUnlockBtn", "Hire all staff", Blue),
        ("employeeMaxLvBtn", "Train all staff", Blue),
        ("turntableBtn", "Reset the wheel", Blue),
        ("signInBtn", "Reset the log", Blue),
        ("gameSpeed3Btn", "Speed x3", Cream),
        ("gameSpeed10Btn", "Speed x10", Cream),
        ("gameSpeed30Btn", "Speed x30", Cream),
        ("noIncentiveBtn", "No sponsors", Cream),
        ("noInterstitial", "No breaks", Cream),
        ("StorePayOptionBtn", "Store payment", Cream),
        ("clearDataBtn", "Wipe and quit", Red),
    ];

    [Screen]
    public static ModifierPanel ModifierPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dim = k.Dim();
        var r = new Rect(240, 90, 1440, 930);
        Dialog dialog = k.Dialog(r, "Tools", Blue);
        Kit grid = k.In(k.In(dialog).Grid(new Rect(r.Left + 40, r.Top + 90, r.Width - 80, 760), 320, 90, 18));
        return new ModifierPanel
        {
            Children = [k.Root],
            bgImg = dim,
            TweenTarget = dialog,
            closeBtn = dialog.Close!,
            abSchemeText = k.In(dialog).Write("", r.MidX, r.Bottom - 56, 26, Ink, Align.Center),
            Buttons = Tools.ToDictionary(
                tool => tool.Name,
                tool => grid.Button(new Rect(0, 0, 320, 90), tool.Caption, tool.Tone).Named(tool.Name)
            ),
        };
    }
}
