using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What grows in one port and not in the next.</summary>
public static class Flora
{
    private static readonly Material Bark = Material.Clay("#9c6a44");

    public static void Cypress(Model model)
    {
        var needles = Material.Clay("#3f8f58", Pattern.Speckle, "#5aa868", 0.4f);
        model.Can(0, 0, 0, 0.32f, 0.45f, 0.05f, Material.Clay("#d9765a"), 0.42f);
        using (model.Melt(0.2f))
            model.Ball(0, 1.3f, 0, 0.48f, 0.9f, 0.48f, needles).Rod(0, 1.7f, 0, 0, 3.2f, 0, 0.38f, needles, 0.07f);
    }

    public static void OrangeTree(Model model)
    {
        model.Rod(0, 0, 0, 0, 1.2f, 0, 0.1f, Bark).Ball(0, 1.6f, 0, 0.78f, Material.Clay("#3f9a4f", Pattern.Speckle, "#62b85c", 0.4f));
        for (int i = 0; i < 22; i++)
            using (model.At(0, 1.6f, 0, i * 137.5f, 25 - i * 4.6f))
                model.Ball(0, 0, 0.76f, 0.115f, Material.Glaze("#ff8f1f"));
    }

    public static void UmbrellaPine(Model model)
    {
        var needles = Material.Clay("#4f9a52", Pattern.Speckle, "#6fb862", 0.4f);
        model.Rod(0, 0, 0, 0.15f, 1.9f, 0, 0.14f, Bark, 0.1f);
        for (int i = 0; i < 5; i++)
            using (model.At(0.15f, 1.9f, 0, i * 72))
                model.Rod(0, 0, 0, 0.6f, 0.6f, 0, 0.07f, Bark).Ball(0.65f, 0.75f, 0, 0.62f, 0.32f, 0.62f, needles);
        model.Ball(0.15f, 2.9f, 0, 0.75f, 0.36f, 0.75f, needles);
    }

    public static void Willow(Model model)
    {
        model.Rod(0, 0, 0, 0, 1.8f, 0, 0.17f, Bark, 0.11f).Ball(0, 2.1f, 0, 0.75f, 0.5f, 0.75f, Material.Clay("#a9d65f"));
        for (int i = 0; i < 13; i++)
            using (model.At(0, 0, 0, i * 360f / 13))
                model.Rod(0.6f, 2.1f, 0, 0.95f, 0.85f + i % 3 * 0.18f, 0, 0.24f, Material.Clay(i % 2 == 0 ? "#9fce56" : "#84bd50"), 0.09f);
    }

    public static void DatePalm(Model model, float height)
    {
        for (float y = 0; y < height; y += 0.3f)
            model.Can(0, y, 0, 0.13f, 0.32f, 0.03f, Material.Clay("#a97848"), 0.2f);
        Plants.Fronds(model, 0, height, 0, 13, 1.3f, 0.13f);
        model.Swap("#79c25c", Material.Clay("#a9b84f"));
        for (int i = 0; i < 4; i++)
            using (model.At(0, height - 0.3f, 0, i * 90))
                model.Ball(0.28f, 0, 0, 0.13f, 0.22f, 0.13f, Material.Clay("#e8802b"));
    }

    public static void Bamboo(Model model)
    {
        for (int cane = 0; cane < 6; cane++)
            using (model.At(0, 0, 0, cane * 60))
            using (model.At(0.2f, 0, 0, 0, 0, -5 - cane % 2 * 5))
                for (int knot = 0; knot < 4 + cane % 3; knot++)
                {
                    model.Can(0, knot * 0.52f, 0, 0.075f, 0.5f, 0.03f, Material.Glaze("#9fce4f"));
                    if (knot > 1)
                        using (model.At(0, knot * 0.52f + 0.5f, 0, knot * 110, 0, 20))
                            model.Ball(0.3f, 0, 0, 0.36f, 0.04f, 0.12f, knot % 2 == 0 ? Leaf : LeafDark);
                }
    }

    public static void GumTree(Model model)
    {
        var bark = Material.Clay("#f6ead8", Pattern.Marble, "#b9967c");
        model.Rod(0, 0, 0, 0.05f, 1.2f, 0, 0.16f, bark, 0.11f);
        for (int i = 0; i < 5; i++)
            using (model.At(0.05f, 1.2f, 0, i * 144))
                model
                    .Rod(0, 0, 0, 0.85f - i * 0.15f, 0.7f + i * 0.3f, 0, 0.08f, bark, 0.05f)
                    .Ball(
                        0.85f - i * 0.15f,
                        0.85f + i * 0.3f,
                        0,
                        0.52f,
                        0.32f,
                        0.52f,
                        Material.Clay("#6fb09a", Pattern.Speckle, "#9fd0b4", 0.4f)
                    );
    }

    public static void Papyrus(Model model)
    {
        for (int i = 0; i < 8; i++)
            using (model.At(0, 0, 0, i * 137.5f, 6 + i * 3.5f))
                model.Rod(0, 0, 0, 0, 0.7f, 0, 0.035f, Leaf).Can(0, 0.65f, 0, 0.03f, 0.22f, 0.02f, Material.Clay("#a9c44f"), 0.17f);
    }

    public static void Shrub(Model model, string leaves, string flowers)
    {
        Quayside.Bush(model);
        model.Swap("#5aa64a", Material.Clay(leaves));
        model.Swap("#ff6f91", Material.Clay(flowers));
    }
}
