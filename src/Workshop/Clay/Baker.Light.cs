namespace Marivos.Workshop;

public static partial class Baker
{
    private static readonly Vector3 KeyLight = new Vector3(1.00f, 0.90f, 0.74f) * 1.62f;
    private static readonly Vector3 SkyLight = new Vector3(0.66f, 0.80f, 1.00f) * 0.62f;
    private static readonly Vector3 FloorLight = new Vector3(1.00f, 0.72f, 0.52f) * 0.30f;
    private static readonly Vector3 FillLight = new Vector3(1.00f, 0.70f, 0.66f) * 0.34f;
    private static readonly Vector3 FillFrom = Vector3.Normalize(new(0.85f, 0.25f, 0.25f));
    private static readonly Vector3 Half = Vector3.Normalize(Model.Sun - Model.Into);

    /// <summary>Light and colour of one spot, ready for the screen.</summary>
    internal static Vector3 Light(in Solid solid, Vector3 place, Vector3 normal, float open, float sun)
    {
        Material material = solid.Material;
        var local = place - solid.Centre;
        if (solid.Turned)
            local = new(Vector3.Dot(local, solid.AxisX), Vector3.Dot(local, solid.AxisY), Vector3.Dot(local, solid.AxisZ));
        var localNormal = solid.Turned
            ? new(Vector3.Dot(normal, solid.AxisX), Vector3.Dot(normal, solid.AxisY), Vector3.Dot(normal, solid.AxisZ))
            : normal;
        var colour = material.Pattern == Pattern.Plain ? material.Colour : Paint.At(material, local, localNormal);
        // hand-made: gentle change of colour, and a little lighter towards the top
        float grain = Paint.Noise(place * 2.3f + solid.Centre * 1.7f);
        colour *= 0.95f + 0.10f * grain + 0.03f * MathF.Min(place.Y, 1.5f);
        return Lit(colour, material.Gloss, material.Sharp, material.Warmth, material.Glow, normal, open, sun);
    }

    /// <summary>The light of the whole game on one spot: floors, furniture and people all pass through here.</summary>
    public static Vector3 Lit(Vector3 colour, float gloss, float sharp, float warmth, float glow, Vector3 normal, float open, float sun)
    {
        float toSun = Vector3.Dot(normal, Model.Sun);
        float wrap = MathF.Max(0, (toSun + 0.22f) / 1.22f);
        float key = wrap * MathF.Min(1, sun);
        // occlusion keeps the colour of what surrounds it: dark corners stay warm
        var dark = new Vector3(
            MathF.Pow(open, 1 - 0.45f * MathF.Min(1, colour.X)),
            MathF.Pow(open, 1 - 0.40f * MathF.Min(1, colour.Y)),
            MathF.Pow(open, 1 - 0.30f * MathF.Min(1, colour.Z))
        );
        var light =
            KeyLight * key
            + SkyLight * (0.55f + 0.45f * normal.Y) * dark
            + FloorLight * (0.5f - 0.5f * normal.Y) * dark
            + FillLight * MathF.Max(0, Vector3.Dot(normal, FillFrom)) * dark;
        // warmth under the surface, strongest where light turns into shade
        float edge = MathF.Max(0, 1 - MathF.Abs(toSun - 0.08f) * 2.2f) * (0.35f + 0.65f * sun);
        light += new Vector3(0.55f, 0.16f, 0.08f) * (edge * warmth * open);
        var lit = colour * light;
        float shine = MathF.Pow(MathF.Max(0, Vector3.Dot(normal, Half)), sharp) * gloss * (0.25f + 0.75f * sun);
        float facing = 1 + Vector3.Dot(normal, Model.Into);
        float rim = facing * facing * facing * (0.10f + 0.35f * gloss) * (0.4f + 0.6f * MathF.Max(0, normal.Y)) * open;
        lit += KeyLight * shine * 0.55f + new Vector3(0.75f, 0.88f, 1f) * rim;
        if (gloss > 0.8f)
        {
            var mirrored = Vector3.Reflect(Model.Into, normal);
            float up = Math.Clamp(mirrored.Y * 1.4f + 0.35f, 0, 1);
            up = up * up * (3 - 2 * up);
            var sky = Vector3.Lerp(new(0.34f, 0.20f, 0.14f), new(1.5f, 1.42f, 1.30f), up);
            lit = Vector3.Lerp(lit, colour * sky * (0.45f + 0.55f * open) * (0.65f + 0.35f * sun) + KeyLight * shine * 0.4f, 0.75f);
        }
        if (glow > 0)
        {
            // lit from within: bright where it faces us, deeper in colour towards the rim
            float front = -Vector3.Dot(normal, Model.Into);
            front *= front;
            lit = Vector3.Lerp(lit, Vector3.Lerp(colour * colour * 1.15f, colour * 1.75f, front), MathF.Min(1, glow));
        }
        return Film(lit);
    }

    /// <summary>Soft shoulder, a touch more colour, then to screen values.</summary>
    public static Vector3 Film(Vector3 colour)
    {
        float grey = colour.X * 0.3f + colour.Y * 0.55f + colour.Z * 0.15f;
        colour = Vector3.Max(Vector3.Zero, new Vector3(grey) + (colour - new Vector3(grey)) * 1.10f);
        // bright colours keep most of their hue instead of drifting to lemon and pink
        float top = MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z)) + 1e-6f;
        colour = Vector3.Lerp(new(Shoulder(colour.X), Shoulder(colour.Y), Shoulder(colour.Z)), colour * (Shoulder(top) / top), 0.55f);
        return new(Screen(colour.X), Screen(colour.Y), Screen(colour.Z));
    }

    private static float Shoulder(float value) => value > 0.55f ? 0.55f + 0.45f * (1 - MathF.Exp(-(value - 0.55f) / 0.45f)) : value;

    private static float Screen(float value) => value <= 0.0031308f ? value * 12.92f : 1.055f * MathF.Pow(value, 1 / 2.4f) - 0.055f;
}
