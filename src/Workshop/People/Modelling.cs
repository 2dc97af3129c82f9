namespace Marivos.Workshop;

/// <summary>The few words that every model of a person uses.</summary>
public static class Modelling
{
    /// <summary>The person's right, then left.</summary>
    public static ReadOnlySpan<int> Sides => [-1, 1];

    public static Vector3 Xyz(float x, float y, float z) => new(x, y, z);

    /// <summary>From 0xRRGGBB to linear light.</summary>
    public static Vector3 Rgb(uint hex) => new(Linear(hex >> 16 & 255), Linear(hex >> 8 & 255), Linear(hex & 255));

    public static Vector3 Mix(Vector3 from, Vector3 to, float share) => Vector3.Lerp(from, to, share);

    /// <summary>Rises softly from 0 to 1 on the way from one value to the other.</summary>
    public static float Step(float from, float to, float value)
    {
        float share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }

    /// <summary>Looks like luck, from 0 to 1, but is always the same.</summary>
    public static float Hash(float first, float second)
    {
        float wild = MathF.Sin(first * 127.1f + second * 311.7f) * 43758.547f;
        return wild - MathF.Floor(wild);
    }

    /// <summary>From degrees about x, y and z.</summary>
    public static Quaternion Turning(Vector3 degrees)
    {
        Vector3 radians = Vector3.DegreesToRadians(degrees);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    public static Lump Gold() => new(Rgb(0xFFC233)) { Gloss = 0.6f };

    public static Lump Flesh(Look look) =>
        look.Has(Extra.Robot)
            ? new(Rgb(look.Skin)) { Gloss = 0.85f, Sharp = 36 }
            : new(Rgb(look.Skin))
            {
                Skin = 1,
                Gloss = 0.10f,
                Sharp = 14,
            };

    public static List<Lump> Sealed(List<Lump> lumps)
    {
        foreach (Lump lump in lumps)
            lump.Seal();
        return lumps;
    }

    private static float Linear(uint part) => part <= 10 ? part / 255f / 12.92f : MathF.Pow((part / 255f + 0.055f) / 1.055f, 2.4f);
}
