/*
 * Gathers the materials, colours and measures that the builders share, which they pull in with a
 * static using. The materials are made once, when the class is first used, and the same instances
 * go to each builder, so a change here shows in every model that names them. Colours that depend
 * on the room travel as hex strings in Tones instead, and a builder turns them into a Material
 * where it needs one, passing them through Shade first if it wants another tone.
 */
namespace Marivos.Workshop;

/// <summary>The stuffs that come back all over the ship. Seats are 0.31 high, tables 0.47, counters 0.62.</summary>
public static class Palette
{
    public static readonly Material Oak = Material.Clay("#d99a5b", Pattern.Wood, "#b9743b", 1);
    public static readonly Material Walnut = Material.Glaze("#8a5236", Pattern.Wood, "#6a3a26", 1);
    public static readonly Material Cream = Material.Clay("#fff1d8");
    public static readonly Material White = Material.Glaze("#fffaf0");
    public static readonly Material Gold = Material.Metal("#eda73c");
    public static readonly Material Steel = Material.Metal("#b9c4cf");
    public static readonly Material Coral = Material.Clay("#f0705f");
    public static readonly Material Teal = Material.Clay("#2fa7a0");
    public static readonly Material Leaf = Material.Clay("#5aa64a");
    public static readonly Material LeafDark = Material.Clay("#3c8548");
    public static readonly Material Soil = Material.Clay("#6b4430");
    public static readonly Material Navy = Material.Clay("#2c4a7c");
    /// <summary>
    /// Builders pick from here with a remainder of 7, and PetCorner.Basket indexes it straight from
    /// 0 to 6. Removing an entry would make them run off the end, and an added one would go unused
    /// until they are changed too.
    /// </summary>
    public static readonly string[] Bright = ["#f0705f", "#2fa7a0", "#ffc145", "#5f8fe0", "#c58be8", "#8fd36b", "#ff8fb0"];
    /// <summary>
    /// Multiply an offset by these to place a mirrored pair. The sign carries meaning as well:
    /// PetCorner.Kennels chooses a colour by it.
    /// </summary>
    public static readonly int[] Sides = [-1, 1];
    /// <summary>
    /// Has to stay a constant, because Counters.Counter uses it as the default value of a
    /// parameter. Goods set on a counter are placed at this height too.
    /// </summary>
    public const float CounterTop = 0.62f;
    public static readonly Material DarkWood = Material.Glaze("#7a452c", Pattern.Wood, "#5d3120", 1);
    public static readonly Material Brass = Material.Metal("#f0b04a");
    public static readonly Material Velvet = Material.Clay("#c23b4e");
    public static readonly Material Marble = Material.Glaze("#fff6ee", Pattern.Marble, "#e6c9be", 1.2f);
    public static readonly Material Copper = Material.Metal("#e08a52");
    public static readonly Material CaseGlass = Material.Glaze("#c9eef2");
    public static readonly Material BathWater = Material.Glaze("#40abc8", Pattern.Marble, "#8fdbe8", 0.9f);
    public static readonly Material Lather = Material.Glaze("#ffffff");
    public static readonly Material Cedar = Material.Clay("#dca068", Pattern.Wood, "#bf7f49", 1.2f);
    public static readonly Material Towel = Material.Clay("#fffaf0");
    public static readonly Material Grey = Material.Glaze("#55617a");
    public static readonly Material Pale = Material.Glaze("#f2f4f7");
    public static readonly Material Black = Material.Clay("#3e4658");
    public static readonly Material ScreenGlow = Material.Light("#5fe0d0", 0.75f);
    public static readonly Material Iron = Material.Glaze("#3f8f8c");
    public static readonly Material PaleIron = Material.Glaze("#f6e6c8");
    public static readonly Material DarkIron = Material.Clay("#4b5d74");
    public static readonly Material MachineRed = Material.Glaze("#e2503f");
    public static readonly Material Glass = Material.Light("#fff3cf", 0.8f);
    public static readonly Material QuayStone = Material.Clay("#f0dfc0");
    public static readonly Material WindowPane = Material.Glaze("#5fb4d2");
    public static readonly Material SeaFoam = Material.Light("#f2fffc", 0.35f);

    /// <summary>A colour made lighter or darker.</summary>
    public static string Shade(string hex, float factor)
    {
        // Drops the leading # and reads the rest as one number, so the input needs all six digits:
        // the short form #fff would come out as red 0, green 15, blue 255. Text that is not
        // hexadecimal throws.
        int rgb = Convert.ToInt32(hex[1..], 16);
        // The shift is done before the mask, which isolates one channel. The cast cuts off the
        // fraction and the clamp stops overflow into two digits more: #f0705f at 1.10 gives 264,
        // held at 255, then 123 and 104, so #ff7b68.
        int Part(int shift) => Math.Clamp((int)((rgb >> shift & 255) * factor), 0, 255);
        // Two digits are forced for each channel, so 5 is written 05 and the result can be fed to
        // Shade again.
        return $"#{Part(16):x2}{Part(8):x2}{Part(0):x2}";
    }
}

/// <summary>The colours of one room.</summary>
/// <param name="Style">0 is plain, 1 fancy, 2 luxury.</param>
public sealed record Tones(string Wall, string Panel, string Accent, string Trim, int Style = 1)
{
    /// <summary>The top of every wall: these cream lines draw the map.</summary>
    public const string Cap = "#fff6e6";

    /// <summary>For a thing that stands in no room.</summary>
    public static Tones Of(string accent, string trim, int style = 1) => new(trim, accent, accent, trim, style);
}
