/*
 * Bakes the shade that a model's shapes cast on the floor at y = 0. Run finds the floor area that
 * can be shaded and shares it out in tiles, with a separate ShadowMarch for each worker. Expose
 * picks the shapes that matter to a tile, then goes row by row, eight pixels at a time. Contact
 * measures how closely shapes crowd the floor, Sunshine marches towards the sun, and both are
 * merged into one cover value for each pixel.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace Marivos.Workshop;

/// <summary>What a model throws on the floor that it stands on: sun shadow and contact shade in one soft layer.</summary>
/// <param name="scale">Pixels for each cell.</param>
internal sealed class ShadowMarch(Solid[] solids, float scale)
{
    /// <summary>
    /// The box in Run follows the sun shadow alone, while contact shade spreads sideways too, up to
    /// about the height of the highest sample in Contact, 0.414.
    /// </summary>
    private const float Margin = 0.65f;

    /// <summary>
    /// Scratch space for the picks of one tile, overwritten by the next. Two threads must not share
    /// an instance.
    /// </summary>
    private readonly Solid[] _shading = new Solid[solids.Length];
    private readonly Solid[] _near = new Solid[solids.Length];

    public PixelAccumulator Run()
    {
        // Cut and Keep shapes only take away from a lump, so they cannot widen the shadow.
        Extent3 box = Extent3.None;
        foreach (Solid solid in solids.Where(solid => solid.Join is Joint.Start or Joint.Add))
            for (int i = 0; i < 4; i++)
            {
                // Its corners, slid down along the sun onto the floor.
                Vector3 corner =
                    Model.SunU * (i % 2 == 0 ? solid.InSun.U0 : solid.InSun.U1) + Model.SunV * (i < 2 ? solid.InSun.V0 : solid.InSun.V1);
                // This brings y to 0 while staying on the same sun ray.
                box.AddInView(corner - Model.Sun * (corner.Y / Model.Sun.Y));
            }
        // Rows count downwards while V counts upwards, so top comes from V1. With V1 = 1 and a
        // scale of 100, -145.5 becomes row -146.
        var exposure = new PixelAccumulator(
            (int)MathF.Floor((box.U0 - Margin) * scale),
            (int)MathF.Floor(-(box.V1 + Margin * 0.7f) * scale),
            (int)MathF.Ceiling((box.U1 + Margin) * scale),
            (int)MathF.Ceiling(-(box.V0 - Margin * 0.7f) * scale)
        );
        // The lambda runs once for each worker, which gives it scratch arrays of its own.
        return exposure.TileByTile(() => new ShadowMarch(solids, scale).Expose);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Expose(PixelAccumulator exposure, int left, int top)
    {
        Extent3 inView = Extent3.None;
        Extent3 inSun = Extent3.None;
        for (int i = 0; i < 4; i++)
        {
            Vector3 corner = OnFloor(left + i % 2 * Baker.Tile, top + i / 2 * Baker.Tile);
            inView.AddInView(corner);
            inSun.AddInSun(corner);
        }
        ReadOnlySpan<Solid> shading = Baker.PickInSun(solids, _shading, inSun, 0.32f);
        ReadOnlySpan<Solid> near = Baker.PickInView(solids, _near, inView, Baker.OcclusionReach);
        // Untouched pixels stay clear, just as full light would leave them.
        if (shading.IsEmpty && near.IsEmpty)
            return;
        // Beyond this distance along the sun no ray from the tile can still meet a picked shape.
        float farthest = 0;
        foreach (ref readonly Solid solid in shading)
            farthest = MathF.Max(farthest, solid.InSun.W1 - inSun.W0);
        // A row paints eight pixels, one for each lane, so Baker.Tile must be 8: a wider tile
        // would leave gaps, and a narrower one would add pixels twice.
        for (int y = top; y < top + Baker.Tile; y++)
        {
            // Samples the middle of the pixel. Model.Right has no y, so one floor point is enough
            // for the whole row.
            Vector3 first = OnFloor(left + 0.5f, y + 0.5f);
            Spots row = new Spots(Vector256.Create(first.X), Lanes.Zero, Vector256.Create(first.Z)).Toward(
                Model.Right / scale,
                Lanes.Indices
            );
            Lanes contact = Contact(near, row);
            Lanes sun = Sunshine(shading, row, farthest);
            for (int lane = 0; lane < 8; lane++)
            {
                // Full shadow without contact leaves 0.58 of the light, a cover of 0.408. Full
                // light exceeds 0.988 and gives 0.
                float light = (0.58f + 0.42f * sun.GetElement(lane)) * (0.40f + 0.60f * MathF.Exp(-0.9f * contact.GetElement(lane)));
                exposure.Add(left + lane, y, new Vector4(MathF.Max(0, 0.988f - light)));
            }
        }
    }

    private Vector3 OnFloor(float x, float y)
    {
        // Up is subtracted because pixel rows grow downwards. The point then slides along the view
        // to y = 0: one cell up the screen lies 1.6 cells back on the floor.
        Vector3 onScreen = (Model.Right * x - Model.Up * y) / scale;
        return onScreen - Model.Into * (onScreen.Y / Model.Into.Y);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Lanes Contact(ReadOnlySpan<Solid> near, in Spots row)
    {
        Lanes contact = Lanes.Zero;
        float weight = 1;
        for (int i = 0; i < 5; i++, weight *= 0.8f)
        {
            // Heights are 0.03, 0.054, 0.126, 0.246 and 0.414. Each adds shade only where a shape
            // is nearer than the sample is high.
            float height = 0.03f + i * i * 0.024f;
            Lanes free = Solid.Field(near, row.X, Vector256.Create(height), row.Z);
            contact += Vector256.MaxNative(Vector256.Create(height) - free, Lanes.Zero) * (weight / (height + 0.08f));
        }
        return contact;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Lanes Sunshine(ReadOnlySpan<Solid> shading, in Spots row, float farthest)
    {
        Lanes sun = Lanes.One;
        Lanes far = Vector256.Create(0.02f);
        for (int i = 0; i < 26 && !shading.IsEmpty; i++)
        {
            Spots at = row.Toward(Model.Sun, far);
            Lanes free = Solid.Field(shading, at.X, at.Y, at.Z);
            // The narrowest passage decides, measured against a cone that widens along the ray up
            // to 0.24, so shadows soften away from their caster.
            sun = Vector256.MinNative(sun, free / Vector256.MinNative(far * 0.13f + Vector256.Create(0.012f), Vector256.Create(0.24f)));
            // The least step keeps a ray moving when it grazes or enters a shape. The largest
            // matches the half cell beyond which plates answer only roughly.
            far += Vector256.ClampNative(free, Vector256.Create(0.035f), Vector256.Create(0.5f));
            if (Vector256.GreaterThanAll(far, Vector256.Create(farthest)) || Vector256.LessThanAll(sun, Vector256.Create(0.003f)))
                break;
        }
        // Inside a shape the value is negative, and squaring it would turn deep shadow into light.
        sun = Vector256.MaxNative(sun, Lanes.Zero);
        return sun * sun * (Vector256.Create(3f) - sun - sun);
    }
}
