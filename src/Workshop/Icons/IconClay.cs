namespace Marivos.Workshop;

/// <summary>The palette of the icons, and their words besides the common solids. x points right, y up, z to the viewer.</summary>
internal static class IconClay
{
    public static readonly Material Red = Glaze("#f2453a");
    public static readonly Material Orange = Glaze("#ff8a24");
    public static readonly Material Yellow = Glaze("#ffc526");
    public static readonly Material Gold = Glaze("#ffb81f");
    public static readonly Material Lemon = Glaze("#ffe15a");
    public static readonly Material Amber = Glaze("#ee9214");
    public static readonly Material Green = Glaze("#54c23a");
    public static readonly Material Leaf = Glaze("#3fa545");
    public static readonly Material Teal = Glaze("#1fb5ae");
    public static readonly Material Sky = Glaze("#55c4f5");
    public static readonly Material Blue = Glaze("#2b8fe8");
    public static readonly Material Navy = Glaze("#24508f");
    public static readonly Material Purple = Glaze("#9a5be0");
    public static readonly Material Pink = Glaze("#ff6fa0");
    public static readonly Material Rose = Glaze("#ffa9c4");
    public static readonly Material Cream = Glaze("#ffedc9");
    public static readonly Material Brown = Glaze("#8d5230");
    public static readonly Material Wood = Glaze("#c98446");
    public static readonly Material Dark = Glaze("#4a3040");
    public static readonly Material Grey = Glaze("#c3ccd8");
    public static readonly Material Steel = Metal("#c6d0da");
    public static readonly Material Iron = Glaze("#6b7890");

    /// <summary>Cool, or it would melt into the paper.</summary>
    public static readonly Material White = Glaze("#f1f6ff");

    private const int StepsOfABend = 5;

    /// <summary>Left and right.</summary>
    public static ReadOnlySpan<int> Sides => [-1, 1];

    public static Material Clay(string hex) => Material.Clay(hex);

    public static Material Metal(string hex) => Material.Metal(hex);

    public static Material Lit(string hex, float glow = 0.8f) => Material.Light(hex, glow);

    public static Material Glaze(string hex, Pattern pattern = Pattern.Plain, string? second = null, float scale = 1) =>
        Material.Glaze(hex, pattern, second, scale);

    /// <summary>A closed curve through points (x, y).</summary>
    public static float[] Smooth(params float[] points) => Flat(Curve(points, 2, closed: true).SkipLast(1));

    public static float[] Star(int points, float far, float near, float turn = 90) =>
        Flat(Enumerable.Range(0, points * 2).Select(i => Towards(turn + i * 180f / points) * (i % 2 == 0 ? far : near)));

    public static float[] Oval(float x, float y, float rx, float ry, int steps = 20, float from = 0, float to = 360) =>
        Flat(
            Enumerable
                .Range(0, to - from < 360 ? steps + 1 : steps)
                .Select(i => new Vector4(x, y, 0, 0) + Towards(from + (to - from) * i / steps) * new Vector4(rx, ry, 0, 0))
        );

    extension(Model model)
    {
        /// <summary>A disc that faces the viewer.</summary>
        public void Disc(float x, float y, float z, float radius, float thick, Material material, float round = 0.04f)
        {
            using (model.At(x, y, z, 0, 90))
                model.Can(0, -thick / 2, 0, radius, thick, round, material);
        }

        /// <summary>A ring that faces the viewer.</summary>
        public void Hoop(float x, float y, float z, float radius, float thick, Material material)
        {
            using (model.At(x, y, z, 0, 90))
                model.Ring(0, 0, 0, radius, thick, material);
        }

        /// <summary>A flat shape with soft edges that faces the viewer.</summary>
        public void Cookie(float x, float y, float z, float thick, Material material, float[] outline, float round = -1) =>
            model.Plate(x, y, z, thick, round < 0 ? thick * 0.35f : round, material, outline);

        /// <summary>A rod bent smoothly through points (x, y, z). It melts by itself, and so ends a melt around it.</summary>
        public void Tube(Material material, float radius, params float[] points) =>
            Chain(model, material, 0.004f, [.. Curve(points, 3, closed: false).Select(point => point with { W = radius })]);

        /// <summary>A smooth body through points (x, y, z, radius): necks, tails, trunks. It melts like a tube.</summary>
        public void Worm(Material material, params float[] points) =>
            Chain(
                model,
                material,
                0.006f,
                [.. Curve(points, 4, closed: false).Select(point => point with { W = MathF.Max(0.01f, point.W) })]
            );

        /// <summary>Turned on a wheel: the profile (radius, y) runs smoothly from foot to rim.</summary>
        public void Turn(float x, float y, float z, Material material, params float[] profile) =>
            model.Lathe(x, y, z, 0.02f, material, [0, profile[1], .. Flat(Curve(profile, 2, closed: false)), 0, profile[^1]]);

        /// <summary>A patch of sea with foam for whatever floats.</summary>
        public void Water(float y, float wide, float deep)
        {
            model.Ball(0, y, 0, wide, 0.10f, deep, Blue);
            using var foam = model.Melt(0.05f);
            for (int i = 0; i < 9; i++)
            {
                Vector4 rim = Towards(200 + i * 17.5f) * 0.86f;
                model.Ball(wide * rim.X, y + 0.06f, -deep * rim.Y, 0.13f + 0.03f * (i % 2), 0.075f, 0.11f, White);
            }
        }

        public void Anchor(float x, float y, float z, float size, float radius, Material material)
        {
            using var place = model.At(x, y, z, 0, 0, 0, size);
            model.Hoop(0, 0.40f, 0, 0.10f, radius * 0.8f, material);
            model.Rod(0, 0.28f, 0, 0, -0.42f, 0, radius, material);
            model.Rod(-0.20f, 0.16f, 0, 0.20f, 0.16f, 0, radius, material);
            model.Tube(material, radius, -0.42f, -0.10f, 0, -0.32f, -0.34f, 0, 0, -0.46f, 0, 0.32f, -0.34f, 0, 0.42f, -0.10f, 0);
        }

        public void Eyes(float x, float y, float z, float apart, float radius)
        {
            foreach (int side in Sides)
            {
                model.Ball(x + side * apart, y, z, radius, radius * 1.15f, radius * 0.6f, Dark);
                model.Ball(x + side * apart - radius * 0.3f, y + radius * 0.4f, z + radius * 0.45f, radius * 0.34f, White);
            }
        }
    }

    private static void Chain(Model model, Material material, float seam, Vector4[] joints)
    {
        using var lump = model.Melt(seam);
        for (int i = 1; i < joints.Length; i++)
            model.Rod(joints[i - 1].AsVector3(), joints[i].AsVector3(), joints[i - 1].W, joints[i].W, material);
    }

    /// <summary>A Catmull-Rom curve through points of so many numbers each, with both of its ends.</summary>
    private static IEnumerable<Vector4> Curve(float[] numbers, int each, bool closed)
    {
        Vector4[] points = [.. numbers.Chunk(each).Select(point => new Vector4([.. point, 0, 0]))];
        Vector4 At(int i) => points[closed ? (i + points.Length) % points.Length : Math.Clamp(i, 0, points.Length - 1)];
        for (int step = 0; step <= (closed ? points.Length : points.Length - 1) * StepsOfABend; step++)
        {
            int i = step / StepsOfABend;
            float t = step % StepsOfABend / (float)StepsOfABend;
            Vector4 a = At(i - 1);
            Vector4 b = At(i);
            Vector4 c = At(i + 1);
            Vector4 d = At(i + 2);
            yield return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
        }
    }

    private static Vector4 Towards(float degrees) => new(float.CosPi(degrees / 180), float.SinPi(degrees / 180), 0, 0);

    private static float[] Flat(IEnumerable<Vector4> points) => [.. points.SelectMany(point => (float[])[point.X, point.Y])];
}
