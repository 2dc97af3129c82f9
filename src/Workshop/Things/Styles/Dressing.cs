using static Marivos.Workshop.Material;
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What a piece of furniture has to fit: its floor seen from the front, and its room.</summary>
/// <param name="Number">Counts the pieces of one name in a room, for colours that take turns.</param>
/// <param name="Up">The height of the room's upper floor; for what hangs, that of its middle.</param>
public sealed record FurnitureSpace(string Name, float Width, float Depth, Tones Tones, int Number = 0, float Up = 0)
{
    /// <summary>For a card, which also shows what moves in the room.</summary>
    public bool OnCard { get; init; }

    /// <summary>The thing as it comes from the stock.</summary>
    public Action<Model> Usual =>
        Stock.Find(Name, Width, Depth, Tones, Number, Up) ?? throw new KeyNotFoundException($"There is no model of \"{Name}\"");

    public Action<Model> In(string accent, string trim, int style = 1) =>
        (this with { Tones = Tones with { Accent = accent, Trim = trim, Style = style } }).Usual;
}

public enum Facade
{
    Legs,
    Panels,
    Bamboo,
    Planks,
    Stripes,
    Quilted,
    Fluted,
}

/// <summary>The steps that looks are made of. They add up with +, from left to right.</summary>
public static class Dressing
{
    public static readonly Material Bulb = Light("#ffe7a8");
    public static readonly Material Bamboo = Glaze("#d9c070");
    public static readonly Material Wicker = Clay("#e0b070", Pattern.Weave, "#b9854b", 0.6f);
    public static readonly Material Pearl = Glaze("#fdeef2");
    public static readonly Material Crystal = Light("#c9f2fa", 0.5f);

    /// <summary>Begins a sum whose first two steps are lambdas.</summary>
    public static Action<Model> Made(Action<Model> step) => step;

    public static Action<Model> Dye(string hex, Material material) => model => model.Swap(hex, material);

    public static Action<Model> Dye(string hex, string other) => Dye(hex, Clay(other));

    public static Action<Model> Put(Action<Model> thing, float x, float y, float z, float size = 1, float yaw = 0) =>
        model =>
        {
            using (model.At(x, y, z, yaw, size: size))
                thing(model);
        };

    public static Action<Model> Badge(
        Emblem emblem,
        float x,
        float y,
        float z,
        float radius,
        Material? material = null,
        float glow = 0.25f
    ) => model => emblem.Build(model, new Vector3(x, y, z), radius, material, glow);

    /// <summary>An emblem as a figure on a little foot, turned to the viewer whichever way its furniture looks.</summary>
    public static Action<Model> Figure(Emblem emblem, float x, float y, float z, float radius, Material? material = null) =>
        model =>
        {
            model.Can(x, y, z, radius * 0.5f, 0.05f, 0.02f, Gold);
            model.Rod(x, y, z - 0.02f, x, y + radius * 0.6f, z - 0.02f, 0.025f, Gold);
            using (model.At(x, y + radius * 0.95f, z, 45 - float.RadiansToDegrees(MathF.Atan2(model.Turned.X, model.Turned.Z)), -18))
                emblem.Build(model, Vector3.Zero, radius, material);
        };

    /// <summary>A step at even distances over a width; it is told its x and its number.</summary>
    public static Action<Model> Row(float width, float apart, Func<float, int, Action<Model>> each) =>
        model =>
        {
            int count = Math.Max(1, (int)MathF.Round(width / apart));
            for (int i = 0; i < count; i++)
                each(width * ((i + 0.5f) / count - 0.5f), i)(model);
        };

    public static Action<Model> Pair(float apart, Func<float, Action<Model>> each) => each(-apart / 2) + each(apart / 2);

    public static Action<Model> Bulbs(float width, float y, float z, Material? light = null) =>
        Row(width, 0.2f, (x, _) => model => model.Ball(x, y, z, 0.045f, light ?? Bulb));

    /// <summary>A post with a globe lamp at each end.</summary>
    public static Action<Model> Globes(float width, float foot, float top, float z) =>
        Pair(
            width - 0.14f,
            x =>
                model =>
                    model
                        .Rod(x, foot, z, x, top, z, 0.028f, Gold)
                        .Can(x, top - 0.04f, z, 0.05f, 0.05f, 0.02f, Gold, 0.08f)
                        .Ball(x, top + 0.1f, z, 0.11f, Bulb)
        );

    /// <summary>A striped roof with a wavy hem, for things against a wall.</summary>
    public static Action<Model> Awning(float width, float y, float z, string hex) =>
        Row(
            width + 0.1f,
            0.24f,
            (x, i) =>
                model =>
                {
                    Material cloth = i % 2 == 0 ? Clay(hex) : Cream;
                    using (model.At(x, y, z, 0, 26))
                        model.Box(0, 0, 0.2f, 0.26f, 0.06f, 0.46f, 0.025f, cloth).Ball(0, 0, 0.43f, 0.12f, 0.09f, 0.035f, cloth);
                }
        );

    public static Action<Model> Board(float width, float foot, float top, float z, Material frame, Material face) =>
        model =>
            model
                .Box(0, foot, z, width, top - foot, 0.08f, 0.035f, frame)
                .Box(0, foot + 0.06f, z + 0.03f, width - 0.12f, top - foot - 0.12f, 0.06f, 0.02f, face);

    /// <summary>A framed landscape: sky, a band of ground, and emblems that stand on it in turn.</summary>
    public static Action<Model> Mural(float width, float foot, float top, float z, string sky, string ground, params Emblem[] things)
    {
        float height = top - foot;
        return Board(width, foot, top, z, Gold, Light(sky, 0.4f))
            + (model => model.Box(0, foot + 0.06f, z + 0.04f, width - 0.13f, height * 0.28f, 0.06f, 0.02f, Light(ground, 0.35f)))
            + Row(
                width - 0.2f,
                height * 0.95f,
                (x, i) =>
                    Badge(things[i % things.Length], x, foot + height * (0.5f + i % 2 * 0.04f), z + 0.08f, height * (0.36f - i % 2 * 0.06f))
            );
    }

    public static Action<Model> Word(string text, float y, float z, float size, Material material, float x = 0) =>
        model => Lettering.Write(model, text, x - Lettering.Width(text, size) / 2, y - size / 2, z, size, material, 0.11f);

    /// <summary>What stands on the usual counter of that name, on another one.</summary>
    public static Action<Model> Refit(
        FurnitureSpace space,
        Facade facade,
        Material body,
        Material top,
        Material trim,
        Emblem? emblem = null
    )
    {
        Action<Model> counter =
            space.Usual + (model => model.KeepAbove(CounterTop - 0.01f)) + Desk(space.Width, space.Depth, facade, body, top, trim);
        return emblem == null
            ? counter
            : counter + Row(space.Width, 1.7f, (x, _) => Badge(emblem, x, 0.3f, space.Depth / 2 + 0.04f, 0.22f));
    }

    /// <summary>The same at its grandest: gilded, lit from below, with lamps and a figure.</summary>
    /// <param name="lamps">How far apart the lamps stand, as a share of the counter. Whoever works at its end needs their face free.</param>
    public static Action<Model> Grand(
        FurnitureSpace space,
        Facade facade,
        Material body,
        Emblem emblem,
        Material? top = null,
        float lamps = 1
    ) =>
        Refit(space, facade, body, top ?? Marble, Gold, emblem)
        + Bulbs(space.Width - 0.1f, 0.06f, space.Depth / 2 + 0.02f)
        + Globes(space.Width * lamps, CounterTop, 1.02f, -space.Depth / 2 + 0.08f)
        + Figure(emblem, space.Width / 2 - 0.22f, CounterTop, space.Depth * 0.2f, 0.22f);

    public static Action<Model> Desk(
        float width,
        float depth,
        Facade facade,
        Material body,
        Material top,
        Material trim,
        float height = CounterTop
    )
    {
        float front = depth / 2 - 0.05f;
        float face = height - 0.2f;
        Action<Model> slab = model => model.Box(0, height - 0.08f, 0, width, 0.085f, depth + 0.04f, 0.038f, top);
        if (facade == Facade.Legs)
            return slab
                + (
                    model =>
                        model
                            .Box(0, height - 0.26f, 0, width - 0.1f, 0.2f, depth - 0.08f, 0.03f, body)
                            .Box(0, 0.1f, 0, width - 0.14f, 0.05f, depth - 0.16f, 0.02f, trim)
                )
                + Row(
                    width,
                    width / MathF.Ceiling(width / 2),
                    (x, _) =>
                        Pair(
                            width / MathF.Ceiling(width / 2) - 0.18f,
                            off => model => model.Box(x + off, 0, 0, 0.1f, height - 0.1f, depth - 0.12f, 0.03f, trim)
                        )
                );
        return slab
            + (
                model =>
                    model
                        .Box(0, 0, 0, width - 0.02f, 0.09f, depth - 0.02f, 0.03f, trim)
                        .Box(0, 0.06f, -0.02f, width - 0.06f, height - 0.12f, depth - 0.08f, 0.05f, body)
            )
            + facade switch
            {
                Facade.Panels => Row(
                    width - 0.12f,
                    0.52f,
                    (x, _) =>
                        model =>
                            model
                                .Box(x, 0.14f, front - 0.01f, 0.38f, face - 0.08f, 0.05f, 0.02f, trim)
                                .Box(x, 0.18f, front + 0.005f, 0.3f, face - 0.16f, 0.05f, 0.02f, body)
                ),
                Facade.Bamboo => Row(
                    width - 0.06f,
                    0.11f,
                    (x, i) =>
                        model =>
                            model
                                .Can(x, 0.05f, front, 0.052f, height - 0.12f, 0.02f, Bamboo)
                                .Ring(x, 0.2f + i * 7 % 3 * 0.1f, front, 0.048f, 0.014f, trim)
                ),
                Facade.Planks => model =>
                {
                    for (int i = 0; i < 3; i++)
                        model.Box(
                            0,
                            0.1f + i * face / 3,
                            front + i * 0.012f,
                            width - 0.02f,
                            face / 3 - 0.02f,
                            0.06f,
                            0.02f,
                            i == 1 ? trim : body
                        );
                },
                Facade.Stripes => Row(
                    width - 0.08f,
                    0.3f,
                    (x, _) => model => model.Box(x, 0.08f, front - 0.01f, 0.14f, face + 0.04f, 0.04f, 0.015f, trim)
                ),
                Facade.Quilted => Row(
                    width - 0.08f,
                    0.24f,
                    (x, _) =>
                        model =>
                            model
                                .Box(x, 0.1f, front - 0.01f, 0.23f, face / 2, 0.09f, 0.044f, body)
                                .Box(x, 0.1f + face / 2, front - 0.01f, 0.23f, face / 2, 0.09f, 0.044f, body)
                                .Ball(x + 0.12f, 0.1f + face / 2, front + 0.02f, 0.025f, trim)
                ),
                _ => Row(width - 0.08f, 0.15f, (x, _) => model => model.Can(x, 0.08f, front - 0.02f, 0.06f, face + 0.04f, 0.03f, body))
                    + (model => model.Box(0, height - 0.14f, 0, width, 0.05f, depth + 0.02f, 0.02f, trim)),
            };
    }
}
