using System.Runtime.CompilerServices;

namespace Marivos.Workshop;

/// <summary>Turns models into pictures. The same model gives the same pixels, on whatever thread.</summary>
public static partial class Baker
{
    /// <summary>The length of a cell's side on the screen, in units.</summary>
    internal const float CellSide = 0.70711f;

    /// <summary>How far a corner looks for what darkens it, in cells.</summary>
    internal const float OcclusionReach = 0.80f;

    /// <summary>Pictures are baked in squares of so many pixels, each with the few shapes that matter to it.</summary>
    internal const int Tile = 8;

    /// <param name="density">Pixels for each unit.</param>
    /// <param name="samples">Along each side of a pixel; an even number.</param>
    public static Bitmap Bake(Model model, float density, int samples = 2)
    {
        if (model.Solids.Count == 0)
            return new Bitmap(1, 1) { Density = density };
        Solid[] solids = FrontFirst(model.Solids);
        Bitmap bitmap = new SurfaceMarch(solids, model.Ground, density * CellSide, samples).Run().Develop(density);
        // Shadows are soft: they need far fewer pixels.
        float shadowDensity = MathF.Min(density / 2, 48);
        if (model.Ground)
            bitmap.Shadow = new ShadowMarch(solids, shadowDensity * CellSide).Run().Develop(shadowDensity);
        return bitmap;
    }

    /// <summary>The shapes that come near a box seen from the camera.</summary>
    internal static ReadOnlySpan<Solid> PickInView(Solid[] all, Solid[] into, in Extent3 box, float margin) =>
        Pick(all, into, box, false, margin);

    /// <summary>The shapes that lie between a box and the sun.</summary>
    internal static ReadOnlySpan<Solid> PickInSun(Solid[] all, Solid[] into, Extent3 box, float margin) =>
        Pick(all, into, box with { W1 = 1e9f }, true, margin);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static ReadOnlySpan<Solid> Pick(ReadOnlySpan<Solid> all, Span<Solid> into, Extent3 box, bool fromSun, float margin)
    {
        int count = 0;
        int lump = -1;
        bool begun = false;
        foreach (ref readonly Solid solid in all)
        {
            if (solid.Lump != lump)
            {
                lump = solid.Lump;
                begun = false;
            }
            if (solid.Join != Joint.Keep && !box.Meets(fromSun ? solid.InSun : solid.InView, margin + solid.Seam))
                continue;
            if (!begun && solid.Join is Joint.Cut or Joint.Keep)
                continue;
            into[count] = solid;
            if (!begun)
            {
                into[count].Join = Joint.Start;
                begun = true;
            }
            count++;
        }
        return into[..count];
    }

    /// <summary>Sorts lumps by the depth where they begin, so that a ray can stop looking early.</summary>
    private static Solid[] FrontFirst(List<Solid> solids) =>
        [
            .. solids
                .GroupBy(solid => solid.Lump)
                .SelectMany(lump =>
                {
                    float front = lump.Where(solid => solid.Join is Joint.Start or Joint.Add).Min(solid => solid.InView.W0 - solid.Seam);
                    bool alone = lump.Count() == 1;
                    return lump.Select(solid => solid with { Front = front, Alone = alone });
                })
                .OrderBy(solid => solid.Front)
                .ThenBy(solid => solid.Lump),
        ];
}
