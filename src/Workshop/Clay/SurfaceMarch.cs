using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace Marivos.Workshop;

/// <summary>Eight places in a model's space.</summary>
internal readonly record struct Spots(Lanes X, Lanes Y, Lanes Z)
{
    public Vector3 this[int lane] => new(X.GetElement(lane), Y.GetElement(lane), Z.GetElement(lane));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Spots Toward(Vector3 way, Lanes far) => new(X + far * way.X, Y + far * way.Y, Z + far * way.Z);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Spots Toward(in Spots ways, float far) => new(X + ways.X * far, Y + ways.Y * far, Z + ways.Z * far);
}

/// <summary>Sends rays from the camera into a model, four by two at a time, and lights what they meet.</summary>
/// <param name="scale">Pixels for each cell.</param>
internal sealed class SurfaceMarch(Solid[] solids, bool ground, float scale, int samples)
{
    /// <summary>Two rays whose hits are farther apart in depth than so many times their own distance have met an edge.</summary>
    private const float MostSlope = 12;

    private readonly Solid[] _seen = new Solid[solids.Length];
    private readonly Solid[] _shading = new Solid[solids.Length];
    private readonly Solid[] _near = new Solid[solids.Length];
    private readonly Lanes[] _depths = new Lanes[Baker.Tile * samples * Baker.Tile * samples / 8];
    private readonly int _packsInRow = Baker.Tile * samples / 4;
    private readonly float _step = 1 / (scale * samples);

    public PixelAccumulator Run()
    {
        Extent3 box = Extent3.None;
        foreach (Solid solid in solids.Where(solid => solid.Join is Joint.Start or Joint.Add))
            box.Add(solid.InView);
        var exposure = new PixelAccumulator(
            (int)MathF.Floor(box.U0 * scale) - 1,
            (int)MathF.Floor(-box.V1 * scale) - 1,
            (int)MathF.Ceiling(box.U1 * scale) + 2,
            (int)MathF.Ceiling(-box.V0 * scale) + 2
        );
        return exposure.TileByTile(() => new SurfaceMarch(solids, ground, scale, samples).Expose);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Expose(PixelAccumulator exposure, int left, int top)
    {
        var beam = new Extent3
        {
            U0 = left / scale,
            U1 = (left + Baker.Tile) / scale,
            V0 = -(top + Baker.Tile) / scale,
            V1 = -top / scale,
            W0 = -1e9f,
            W1 = 1e9f,
        };
        ReadOnlySpan<Solid> seen = Baker.PickInView(solids, _seen, beam, 0.004f);
        if (seen.IsEmpty || !FindSurface(seen, beam, out Extent3 inView, out Extent3 inSun))
            return;
        ReadOnlySpan<Solid> shading = Baker.PickInSun(solids, _shading, inSun, 0.10f);
        ReadOnlySpan<Solid> near = Baker.PickInView(solids, _near, inView, Baker.OcclusionReach);
        float highest = -1e9f;
        foreach (ref readonly Solid solid in shading)
            highest = MathF.Max(highest, solid.InSun.W1);
        float toSun = MathF.Min(6, highest - inSun.W0 + 0.1f);
        for (int pack = 0; pack < _depths.Length; pack++)
        {
            float weight = WeightOf(pack);
            if (weight == 0)
                continue;
            Lanes hit = Vector256.Equals(_depths[pack], _depths[pack]);
            uint hits = hit.ExtractMostSignificantBits();
            if (hits == 0)
                continue;
            Lanes depth = Vector256.ConditionalSelect(hit, _depths[pack], Vector256.Create(inView.W0));
            Lanes behind = depth + Vector256.Create(0.02f);
            Spots spots = Rays(beam, pack).Toward(Model.Into, depth);
            Spots normals = Normals(seen, spots, behind);
            Lanes owner = Owners(seen, spots, behind);
            Lanes occlusion = Occlusion(near, spots, normals);
            Lanes sun = Sunshine(shading, spots.Toward(normals, 0.02f), toSun);
            for (int lane = 0; lane < 8; lane++)
            {
                if ((hits >> lane & 1) == 0)
                    continue;
                Vector3 colour = Baker.Light(
                    seen[(int)owner.GetElement(lane)],
                    spots[lane],
                    normals[lane],
                    MathF.Exp(-0.62f * occlusion.GetElement(lane)),
                    sun.GetElement(lane)
                );
                int x = (pack % _packsInRow * 4 + lane % 4) / samples;
                int y = (pack / _packsInRow * 2 + lane / 4) / samples;
                exposure.Add(left + x, top + y, new Vector4(colour, 1) * weight);
            }
        }
    }

    /// <summary>
    /// Of each of its rays in the colour of a pixel. Where a pixel has two packs and no edge runs through it, one of them is lit for both:
    /// light takes most of the time, and changes little within a pixel.
    /// </summary>
    private float WeightOf(int pack)
    {
        float weight = 1f / (samples * samples);
        if (samples != 4)
            return weight;
        bool isUpper = pack / _packsInRow % 2 == 0;
        Lanes upper = _depths[isUpper ? pack : pack - _packsInRow];
        Lanes lower = _depths[isUpper ? pack + _packsInRow : pack];
        Lanes apart = Vector256.Abs(upper - lower);
        bool hasEdge = !Vector256.LessThanAll(apart, Vector256.Create(MostSlope * _step));
        return hasEdge ? weight
            : isUpper ? 2 * weight
            : 0;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Spots Rays(in Extent3 beam, int pack)
    {
        Lanes right =
            (Vector256.Create(0f, 1, 2, 3, 0, 1, 2, 3) + Vector256.Create(pack % _packsInRow * 4 + 0.5f)) * _step
            + Vector256.Create(beam.U0);
        Lanes up =
            Vector256.Create(beam.V1)
            - (Vector256.Create(0f, 0, 0, 0, 1, 1, 1, 1) + Vector256.Create(pack / _packsInRow * 2 + 0.5f)) * _step;
        return default(Spots).Toward(Model.Right, right).Toward(Model.Up, up);
    }

    /// <summary>Keeps the depth of each ray's hit, not a number for a miss, and tells what room the hits take.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private bool FindSurface(ReadOnlySpan<Solid> seen, in Extent3 beam, out Extent3 inView, out Extent3 inSun)
    {
        float first = 1e9f;
        float last = -1e9f;
        foreach (ref readonly Solid solid in seen)
        {
            first = MathF.Min(first, solid.InView.W0);
            last = MathF.Max(last, solid.InView.W1);
        }
        inView = inSun = Extent3.None;
        for (int pack = 0; pack < _depths.Length; pack++)
        {
            Spots rays = Rays(beam, pack);
            Lanes depth = Vector256.Create(first - 0.01f);
            Lanes hit = Lanes.Zero;
            Lanes going = Lanes.AllBitsSet;
            for (int i = 0; i < 72 && going.ExtractMostSignificantBits() != 0; i++)
            {
                Spots at = rays.Toward(Model.Into, depth);
                Lanes free = Solid.Field(seen, at.X, at.Y, at.Z, depth);
                Lanes arrived = Vector256.LessThan(free, Vector256.Create(_step * 0.25f)) & going;
                hit |= arrived;
                going = Vector256.AndNot(going, arrived);
                depth += free & going;
                going &= Vector256.LessThan(depth, Vector256.Create(last));
            }
            // Who is still on the way creeps along an edge.
            hit |= going;
            _depths[pack] = Vector256.ConditionalSelect(hit, depth, Vector256.Create(float.NaN));
            Spots spots = rays.Toward(Model.Into, depth);
            for (uint hits = hit.ExtractMostSignificantBits(); hits != 0; hits &= hits - 1)
            {
                Vector3 spot = spots[BitOperations.TrailingZeroCount(hits)];
                inView.AddInView(spot);
                inSun.AddInSun(spot);
            }
        }
        return inView.U0 <= inView.U1;
    }

    /// <summary>From four points around each spot; their wide spacing softens the edges.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Spots Normals(ReadOnlySpan<Solid> seen, in Spots at, Lanes behind)
    {
        Lanes apart = Vector256.Create(0.006f);
        Lanes a = Solid.Field(seen, at.X + apart, at.Y - apart, at.Z - apart, behind);
        Lanes b = Solid.Field(seen, at.X - apart, at.Y - apart, at.Z + apart, behind);
        Lanes c = Solid.Field(seen, at.X - apart, at.Y + apart, at.Z - apart, behind);
        Lanes d = Solid.Field(seen, at.X + apart, at.Y + apart, at.Z + apart, behind);
        Lanes x = a - b - c + d;
        Lanes y = c + d - a - b;
        Lanes z = b + d - a - c;
        Lanes length = Vector256.Sqrt(x * x + y * y + z * z) + Vector256.Create(1e-9f);
        return new Spots(x / length, y / length, z / length);
    }

    /// <summary>The number of the shape whose surface is nearest: it gives its material.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Lanes Owners(ReadOnlySpan<Solid> seen, in Spots at, Lanes behind)
    {
        Lanes best = Vector256.Create(1e9f);
        Lanes owner = Lanes.Zero;
        for (int i = 0; i < seen.Length; i++)
        {
            if (seen[i].Join == Joint.Start && Vector256.GreaterThanAll(Vector256.Create(seen[i].Front) - behind, best))
                break;
            Lanes away = Vector256.Abs(Solid.Measure(seen[i], at.X, at.Y, at.Z, Vector256.Create(1e9f)));
            owner = Vector256.ConditionalSelect(Vector256.LessThan(away, best), Vector256.Create((float)i), owner);
            best = Vector256.MinNative(away, best);
        }
        return owner;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private Lanes Occlusion(ReadOnlySpan<Solid> near, in Spots spots, in Spots normals)
    {
        Lanes occlusion = Lanes.Zero;
        float weight = 1;
        for (int i = 0; i < 5; i++, weight *= 0.8f)
        {
            float radius = 0.035f + i * i * 0.024f;
            Spots at = spots.Toward(normals, radius);
            Lanes free = Solid.Field(near, at.X, at.Y, at.Z);
            if (ground)
                free = Vector256.MinNative(free, Vector256.MaxNative(at.Y, Lanes.Zero) + Vector256.Create(0.01f));
            occlusion += Vector256.MaxNative(Vector256.Create(radius) - free, Lanes.Zero) * (weight / (radius + 0.08f));
        }
        return occlusion;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Lanes Sunshine(ReadOnlySpan<Solid> shading, in Spots from, float farthest)
    {
        Lanes sun = Lanes.One;
        Lanes far = Vector256.Create(0.03f);
        for (int i = 0; i < 22; i++)
        {
            Spots at = from.Toward(Model.Sun, far);
            Lanes free = Solid.Field(shading, at.X, at.Y, at.Z);
            sun = Vector256.MinNative(sun, free / Vector256.MinNative(far * 0.11f, Vector256.Create(0.11f)));
            far += Vector256.ClampNative(free, Vector256.Create(0.035f), Vector256.Create(0.5f));
            if (Vector256.LessThanAll(sun, Vector256.Create(0.005f)) || Vector256.GreaterThanAll(far, Vector256.Create(farthest)))
                break;
        }
        sun = Vector256.MaxNative(sun, Lanes.Zero);
        return sun * sun * (Vector256.Create(3f) - sun - sun);
    }
}
