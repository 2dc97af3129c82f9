using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

/// <summary>Turns lumps into a picture, in the same light as the furniture.</summary>
public sealed class LumpBaker
{
    private const int Nothing = -1;
    private const int EdgeSamples = 5;

    /// <summary>How far the edge of a shade is spread, in body units.</summary>
    private const float Penumbra = 0.03f;

    /// <summary>The deck's sun as the camera sees it.</summary>
    private static readonly Vector3 SunInView = new(
        Vector3.Dot(Model.Sun, Model.Right),
        Vector3.Dot(Model.Sun, Model.Up),
        -Vector3.Dot(Model.Sun, Model.Into)
    );

    /// <param name="Light">How much open sky (x) and how much sun (y) reach it.</param>
    private readonly record struct Spot(int Lump, Vector3 Place, Vector3 Normal, Vector2 Light, Vector4 Colour);

    private readonly Viewpoint _eye;
    private readonly Lump[] _seen;
    private readonly Form[] _all;
    private readonly Func<Vector2, float>? _mask;
    private readonly Vector3 _sun;
    private readonly Vector2 _corner;
    private readonly Vector2 _origin;
    private readonly float _density;
    private readonly float _near = float.MinValue;
    private readonly float _far = float.MaxValue;
    private readonly int _width;
    private readonly int _height;
    private readonly Spot[] _spots;

    private LumpBaker(Viewpoint eye, float density, Vector3 pivot, Lump[] seen, Form[] around, Func<Vector2, float>? mask)
    {
        _eye = eye;
        _density = density;
        _seen = seen;
        _all = [.. seen, .. around];
        _mask = mask;
        _sun = eye.Right * SunInView.X * (eye.Mirrored ? -1 : 1) + eye.Up * SunInView.Y + eye.Back * SunInView.Z;
        Vector2 least = new(float.MaxValue);
        Vector2 most = new(float.MinValue);
        Vector2 hung = eye.Flat(pivot);
        foreach (Lump lump in seen)
        {
            var half = new Vector2(Vector3.Dot(lump.Half, Vector3.Abs(eye.Right)), Vector3.Dot(lump.Half, Vector3.Abs(eye.Up)));
            float depth = Vector3.Dot(lump.Middle, eye.Back);
            float deep = Vector3.Dot(lump.Half, Vector3.Abs(eye.Back));
            least = Vector2.Min(least, eye.Flat(lump.Middle) - half);
            most = Vector2.Max(most, eye.Flat(lump.Middle) + half);
            _near = MathF.Max(_near, depth + deep);
            _far = MathF.Min(_far, depth - deep);
        }
        _origin = new Vector2(MathF.Ceiling((hung.X - least.X) * density) + 1, MathF.Ceiling((most.Y - hung.Y) * density) + 1);
        _corner = hung + new Vector2(-_origin.X, _origin.Y) / density;
        _width = (int)((most.X - _corner.X) * density) + 2;
        _height = (int)((_corner.Y - least.Y) * density) + 2;
        _spots = new Spot[_width * _height];
    }

    /// <param name="density">Pixels for each body unit.</param>
    /// <param name="pivot">What the picture hangs on; it falls on the corner of a pixel.</param>
    /// <param name="around">Not seen, but throwing shade.</param>
    /// <param name="mask">How much is kept at each place of the view, from 0 to 1.</param>
    public static Bitmap Bake(
        Viewpoint eye,
        float density,
        Vector3 pivot,
        IEnumerable<Lump> seen,
        IEnumerable<Form>? around = null,
        Func<Vector2, float>? mask = null
    ) => PictureEditing.Trimmed(new LumpBaker(eye, density, pivot, [.. seen], [.. around ?? []], mask).Run());

    private Bitmap Run()
    {
        // The slow part, how much light reaches a point, is smooth: every fourth pixel works it out, the others borrow it.
        for (int y = 0; y < _height; y += 2)
        for (int x = 0; x < _width; x += 2)
            _spots[y * _width + x] = Measure(new Vector2(x + 0.5f, y + 0.5f));
        SoftenShade(right: 2, down: 0);
        SoftenShade(right: 0, down: 2);
        for (int y = 0; y < _height; y++)
        for (int x = 0; x < _width; x++)
        {
            ref Spot spot = ref _spots[y * _width + x];
            spot = ((x | y) & 1) == 0 ? Painted(spot) : Shoot(new Vector2(x + 0.5f, y + 0.5f));
        }

        var bitmap = new Bitmap(_width, _height) { Origin = _origin, Density = _density };
        for (int i = 0; i < _spots.Length; i++)
            PictureEditing.Write(bitmap, i, Smoothed(i % _width, i / _width));
        return bitmap;
    }

    /// <summary>
    /// The way to the sun is felt out in strides, which leaves the edge of a shade ragged. Each measured spot takes the mean of those
    /// beside it: along the rows first, then down the columns.
    /// </summary>
    private void SoftenShade(int right, int down)
    {
        var softened = new float[_spots.Length];
        for (int y = 0; y < _height; y += 2)
        for (int x = 0; x < _width; x += 2)
            if (_spots[y * _width + x].Lump != Nothing)
                softened[y * _width + x] = MeanSun(x, y, right, down);
        for (int i = 0; i < _spots.Length; i++)
            if (_spots[i].Lump != Nothing)
                _spots[i] = _spots[i] with { Light = new Vector2(_spots[i].Light.X, softened[i]) };
    }

    private float MeanSun(int x, int y, int right, int down)
    {
        Vector3 place = _spots[y * _width + x].Place;
        int reach = (int)(Penumbra * _density / 2);
        float sum = 0;
        float weight = 0;
        for (int i = -reach; i <= reach; i++)
        {
            int column = x + i * right;
            int row = y + i * down;
            if (column < 0 || row < 0 || column >= _width || row >= _height)
                continue;
            ref Spot near = ref _spots[row * _width + column];
            if (near.Lump == Nothing || Vector3.DistanceSquared(near.Place, place) > 4 * Penumbra * Penumbra)
                continue;
            float share = reach + 1 - Math.Abs(i);
            sum += near.Light.Y * share;
            weight += share;
        }
        return sum / weight;
    }

    /// <summary>Edges are looked at again, several times. Where only the pattern changes it is enough to slide along the surface.</summary>
    private Vector4 Smoothed(int x, int y)
    {
        Spot spot = _spots[y * _width + x];
        bool edge = false;
        bool print = false;
        foreach ((int right, int down) in (ReadOnlySpan<(int, int)>)[(1, 0), (-1, 0), (0, 1), (0, -1)])
        {
            ref Spot next = ref _spots[Math.Clamp(y + down, 0, _height - 1) * _width + Math.Clamp(x + right, 0, _width - 1)];
            Vector4 change = Vector4.Abs(spot.Colour - next.Colour);
            edge |= spot.Lump != next.Lump || spot.Lump != Nothing && (Vector3.Dot(spot.Normal, next.Normal) < 0.8f || change.W > 0.3f);
            print |= change.X + change.Y + change.Z > 0.1f;
        }
        if (!edge && !print)
            return spot.Colour;
        Vector4 sum = default;
        for (int i = 0; i < EdgeSamples; i++)
        {
            Vector2 within = new Vector2(i + 0.5f, i * 2 % EdgeSamples + 0.5f) / EdgeSamples;
            Vector3 step = (_eye.Right * (within.X - 0.5f) - _eye.Up * (within.Y - 0.5f)) / _density;
            step -= _eye.Back * (Vector3.Dot(spot.Normal, step) / MathF.Max(0.2f, Vector3.Dot(spot.Normal, _eye.Back)));
            sum += edge
                ? Shoot(new Vector2(x, y) + within).Colour
                : Shade(_seen[spot.Lump], spot.Place + step, spot.Normal, spot.Light) * spot.Colour.W;
        }
        return sum / EdgeSamples;
    }

    private Spot Shoot(Vector2 pixel)
    {
        Spot spot = Hit(pixel);
        if (spot.Lump == Nothing)
            return spot;
        Vector2 light = Borrowed((int)pixel.X, (int)pixel.Y, spot.Lump) ?? LightAt(spot);
        return Painted(spot with { Light = light });
    }

    /// <summary>Not painted yet: its colour only tells how much of it is kept.</summary>
    private Spot Measure(Vector2 pixel)
    {
        Spot spot = Hit(pixel);
        return spot.Lump == Nothing ? spot : spot with { Light = LightAt(spot) };
    }

    private Spot Hit(Vector2 pixel)
    {
        Vector2 flat = _corner + new Vector2(pixel.X, -pixel.Y) / _density;
        float kept = _mask?.Invoke(flat) ?? 1;
        if (kept <= 0 || March(flat) is not (>= 0 and var hit, var place))
            return new Spot { Lump = Nothing };
        return new Spot(hit, place, _seen[hit].NormalAt(place), default, new Vector4(kept));
    }

    private Vector2 LightAt(in Spot spot) => new(Openness(spot.Place, spot.Normal), Sun(spot.Place, spot.Normal));

    private Spot Painted(in Spot spot) =>
        spot.Lump == Nothing ? spot : spot with { Colour = Shade(_seen[spot.Lump], spot.Place, spot.Normal, spot.Light) * spot.Colour.W };

    private Vector2? Borrowed(int x, int y, int lump)
    {
        Vector2 sum = default;
        int count = 0;
        for (int row = y & ~1; row <= y + 1 && row < _height; row += 2)
        for (int column = x & ~1; column <= x + 1 && column < _width; column += 2)
            if (_spots[row * _width + column].Lump == lump)
            {
                sum = sum + _spots[row * _width + column].Light;
                count = count + 1;
            }
        return count == 0 ? null : sum / count;
    }

    private (int Lump, Vector3 Place) March(Vector2 flat)
    {
        Span<int> lane = stackalloc int[_seen.Length];
        int count = 0;
        for (int i = 0; i < _seen.Length; i++)
            if ((_eye.Flat(_seen[i].Middle) - flat).LengthSquared() < _seen[i].Half.LengthSquared())
                lane[count++] = i;
        float close = MathF.Max(0.0005f, 0.12f / _density);
        float depth = _near;
        for (int step = 0; step < 70 && depth > _far; step++)
        {
            Vector3 point = _eye.Right * flat.X + _eye.Up * flat.Y + _eye.Back * depth;
            float nearest = float.MaxValue;
            int who = Nothing;
            foreach (int i in lane[..count])
            {
                float distance = _seen[i].AtLeast(point);
                if (distance <= 0.05f && distance <= nearest)
                    distance = _seen[i].Distance(point);
                if (distance < nearest)
                {
                    nearest = distance;
                    who = i;
                }
            }
            if (nearest < close)
                return (who, point);
            depth -= MathF.Max(nearest * 0.92f, 0.25f / _density);
        }
        return (Nothing, default);
    }

    private Vector4 Shade(Lump lump, Vector3 place, Vector3 normal, Vector2 light)
    {
        // The direction as it is seen on the screen, carried over into the deck's space: one light for all.
        Vector2 flat = _eye.Flat(normal);
        float facing = Vector3.Dot(normal, _eye.Back);
        Vector3 onDeck = Model.Right * (_eye.Mirrored ? -flat.X : flat.X) + Model.Up * flat.Y - Model.Into * facing;
        Vector3 contoured = lump.ColourAt(place) * (0.8f + 0.2f * Step(0.02f, 0.42f, facing));
        float warmth = 0.25f + 0.45f * lump.Skin;
        float open = 0.25f + 0.75f * light.X;
        float sun = 0.12f + 0.88f * light.Y;
        return new Vector4(Baker.Lit(contoured, lump.Gloss, lump.Sharp, warmth, lump.Glow, onDeck, open, sun), 1);
    }

    private float Openness(Vector3 place, Vector3 normal)
    {
        float closed = 0;
        float weight = 1;
        for (int i = 1; i <= 4; i++, weight *= 0.62f)
        {
            float height = 0.0072f * i * i + 0.008f;
            closed += (height - Nearest(place + normal * height, height)) * weight / height;
        }
        return Math.Clamp(1 - closed * 0.52f, 0, 1);
    }

    private float Sun(Vector3 place, Vector3 normal)
    {
        if (Vector3.Dot(normal, _sun) <= -0.45f)
            return 1;
        float sun = 1;
        float way = 0.012f;
        float before = 1e9f;
        for (int step = 0; step < 20 && way < 0.42f; step++)
        {
            float distance = Nearest(place + normal * 0.006f + _sun * way, 0.2f);
            if (distance < 0.0005f)
                return 0;
            float back = distance * distance / (2 * before);
            float beside = MathF.Sqrt(MathF.Max(0, distance * distance - back * back));
            sun = MathF.Min(sun, 0.5f + 0.5f * beside / (0.17f * MathF.Max(0.004f, way - back) + 0.003f));
            before = distance;
            way = way + Math.Clamp(distance * 0.8f, 0.010f, 0.07f);
        }
        return Step(0, 1, sun);
    }

    private float Nearest(Vector3 point, float atMost)
    {
        foreach (Form form in _all)
            if (form.AtLeast(point) < atMost)
                atMost = MathF.Min(atMost, form.Distance(point));
        return atMost;
    }
}
