/*
 * Lists what can be baked as an icon or a sign, and draws the signs. Names get their prefix here,
 * and clay builds become recipes by being wrapped in ClayIcon, while face icons bring recipes with
 * them. A sign goes from SVG path strings through Shape, which merges them into one outline scaled
 * to the unit square, to Bake, which fills that outline in white. The lists are worked out afresh
 * on each reading, so the ClayIcon and SignRecipe objects of two readings are not the same ones.
 */
using SkiaSharp;

namespace Marivos.Workshop;

/// <summary>Every icon and sign. All are square and hang on their middle; signs are white, to be tinted.</summary>
public static class Icons
{
    public const string IconPrefix = "icon/";
    public const string SignPrefix = "sign/";

    public static IEnumerable<(string Name, Recipe Recipe)> All =>
        IconModels
            .All.Select(icon => (IconPrefix + icon.Name, (Recipe)new ClayIcon(icon.Build)))
            .Concat(FaceIcons.All.Select(face => (IconPrefix + face.Name, face.Recipe)));

    public static IEnumerable<(string Name, Recipe Recipe)> AllSigns =>
        Signs.All.Select(sign => (SignPrefix + sign.Key, (Recipe)new SignRecipe(sign.Value)));

    /// <summary>What tables and code call an icon, each with the icon's own name.</summary>
    public static IEnumerable<(string Name, string Icon)> OtherNames =>
        IconNames.All.SelectMany(row => row.Names.Select(name => (name, IconPrefix + row.Icon)));

    /// <summary>The clay of an icon, for a thing that is also met in the world.</summary>
    public static Action<Model> ModelOf(string name) => IconModels.All.First(icon => icon.Name == name).Build;
}

internal static partial class IconModels
{
    public static (string Name, Action<Model> Build)[] All =>
        [
            .. MoneyIcons,
            .. GoodsIcons,
            .. PrizesIcons,
            .. OccasionsIcons,
            .. TravelIcons,
            .. OfficeIcons,
            .. FoodIcons,
            .. RestIcons,
            .. LeisureIcons,
            .. FurnitureIcons,
            .. BelongingsIcons,
            .. WorkIcons,
            .. VesselsIcons,
            .. WeatherIcons,
            .. SightsIcons,
            .. EmblemsIcons,
            .. FreightIcons,
            .. SeasonsIcons,
        ];
}

internal sealed class SignRecipe(string[] parts) : Recipe
{
    private const int Side = 128;
    private const float Grid = 24;
    private const float Weight = 2.9f;
    private const float Density = 2;

    /// <summary>
    /// Turns the parts into one path, which the caller must dispose. The first character picks the
    /// drawing: '#' fills the shape and strokes its edge too, '.' only fills, and anything else
    /// only strokes. An empty part throws at part[0].
    /// </summary>
    private static SKPath Shape(string[] parts)
    {
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = Weight,
            StrokeCap = SKStrokeCap.Round,
        };
        pen.StrokeJoin = SKStrokeJoin.Round;
        using var union = new SKPath.OpBuilder();
        foreach (string part in parts)
        {
            using SKPath line = SKPath.ParseSvgPathData(part.TrimStart('#', '.'));
            if (part[0] is '#' or '.')
                union.Add(line, SKPathOp.Union);
            if (part[0] == '.')
                continue;
            using var outline = new SKPathBuilder();
            // The line is still in grid units here. The scale of 128 / 24, about 5.33 pixels to a
            // unit, keeps the outline's curves fine enough for the finished size.
            pen.GetFillPath(line, outline, Side / Grid);
            using SKPath stroke = outline.Detach();
            union.Add(stroke, SKPathOp.Union);
        }
        var shape = new SKPath();
        union.Resolve(shape);
        shape.Transform(SKMatrix.CreateScale(1 / Grid, 1 / Grid));
        return shape;
    }

    public override unsafe Bitmap Bake()
    {
        var bitmap = new Bitmap(Side, Side) { Density = Density };
        fixed (byte* pixels = bitmap.Pixels)
        {
            // Skia draws straight into the pinned array, so the surface must be gone before the
            // pin ends; being declared inside the block, it is.
            using var surface = SKSurface.Create(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)pixels);
            using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
            using SKPath shape = Shape(parts);
            surface.Canvas.Scale(Side);
            surface.Canvas.DrawPath(shape, white);
        }
        return bitmap;
    }
}
