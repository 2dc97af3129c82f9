/*
 * Builds the monuments Campanile, Pyramids, Pagoda and Station, each in one call on a Model.
 * Inside, model.At opens a frame of place, turn and size that holds until its using block ends,
 * and shapes are stacked upwards within it. Local functions repeat domes, tiers, storeys and
 * wings; Dome and the glass Tower draw on the outer model, so they land in whatever frame is open
 * when they are called. Materials such as Chalk and helpers such as OnFronts and Cornice are
 * common to all of Skylines.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

public static partial class Skylines
{
    /// <summary>The bell tower, and five domes over an arcade.</summary>
    public static void Campanile(Model model)
    {
        model.Terrace("#e8dcd8");
        // The terrace's top is at 0.24, so a base at 0.2 sinks 0.04 into it and leaves no gap.
        // Pagoda and Station rely on the same 0.2.
        using (model.At(1.1f, 0.2f, -1.1f))
        {
            model.Box(0, 0, 0, 5.3f, 3.5f, 5.3f, 0.08f, Material.Clay("#ffd6c4", Pattern.Checks, "#f5b09c", 0.7f));
            model.Cornice(1.8f, 5.3f).Cornice(3.4f, 5.3f).OnFronts(2.65f, Arcade);
            Dome(0, 0, 1.45f, 2);
            // The small domes sit 1.65 out both ways, 2.333 from the middle. The radii, 1.45 and
            // 0.88, add up to 2.33, so a larger radius would make them run into each other where
            // their heights meet.
            foreach (int side in Sides)
            foreach (int end in Sides)
                Dome(side * 1.65f, end * 1.65f, 0.88f, 0.8f);
        }
        using (model.At(-2.6f, 0.2f, 2.6f))
        {
            model.Box(0, 0, 0, 2, 7.6f, 2, 0.05f, Material.Clay("#d9603f", Pattern.Stripes, "#c04f36", 0.5f)).Cornice(0.3f, 2);
            model.Box(0, 7.5f, 0, 2.1f, 1.5f, 2.1f, 0.05f, Chalk).Cornice(7.4f, 2.1f).Cornice(8.9f, 2.1f).OnFronts(1.05f, Belfry);
            model.Box(0, 9, 0, 1.8f, 1.1f, 1.8f, 0.05f, Material.Clay("#d9603f")).Cornice(10, 1.7f);
            // Serves two walls at once. The gold disc is on the upper box, 0.9 out, half of its
            // 1.8. The arch adds z = 0.1 and so comes to 1.0, the face of the shaft below, which
            // is 2 wide.
            model.OnFronts(0.9f, front => front.Ball(0, 9.55f, 0, 0.45f, 0.3f, 0.08f, Gold).Archway(0, 0.5f, 0.1f, 0.6f, 1.2f, Opening));
            model.Hip(10.15f, 1.85f, 1.85f, 2.6f, 0.05f, Material.Glaze(Verdigris)).Ball(0, 12.9f, 0, 0.2f, 0.32f, 0.2f, Gold);
        }
        model.Tables(3, 0.4f, 2.6f);

        // The drum starts at 3.5, the top of the block, and the dome ends 1.5 radii above the
        // drum: 0.4 to its centre and 1.1 more. For the middle one that is 3.5 + 2 + 2.175 =
        // 7.675. The chalk ball and the gold rod repeat the 1.5, so they follow when radius or
        // drum changes.
        void Dome(float x, float z, float radius, float drum) =>
            model
                .Can(x, 3.5f, z, radius * 0.85f, drum, 0.05f, Cream)
                .Ball(
                    x,
                    3.5f + drum + radius * 0.4f,
                    z,
                    radius,
                    radius * 1.1f,
                    radius,
                    Material.Glaze("#c4dfe0", Pattern.Fan, "#a9cdd2", 1.5f)
                )
                .Ball(x, 3.7f + drum + radius * 1.5f, z, 0.25f, 0.32f, 0.25f, Chalk)
                .Rod(x, 4 + drum + radius * 1.5f, z, x, 4.6f + drum + radius * 1.5f, z, 0.09f, Gold, 0.04f);

        static void Arcade(Model front)
        {
            // Openings are not cut but laid on, the inner arch 0.05 in front of its frame. Five
            // frames 1.02 apart and 0.96 wide cover 5.04 of the wall's 5.3. The upper middle one
            // reaches 4.2, above the wall's top at 3.5.
            for (int i = -2; i <= 2; i++)
                front
                    .Archway(i * 1.02f, 0, 0, 0.96f, 1.7f, Chalk)
                    .Archway(i * 1.02f, 0, 0.05f, 0.66f, 1.5f, Opening)
                    .Archway(i * 1.02f, 2.1f, 0.1f, 0.96f, i == 0 ? 2.1f : 1.7f, Chalk)
                    .Archway(i * 1.02f, 2.2f, 0.15f, 0.66f, i == 0 ? 1.8f : 1.4f, Material.Light("#f0b04a", 0.3f));
        }

        static void Belfry(Model front)
        {
            for (int i = -1; i <= 1; i++)
                front.Archway(i * 0.6f, 7.8f, 0, 0.38f, 0.95f, Opening);
        }
    }

    /// <summary>The great one with its golden cap, a small one beside it, and a temple's gate.</summary>
    public static void Pyramids(Model model)
    {
        model.With(-0.2f, 0, -0.6f, great => Pyramid(great, 8.8f, 16)).With(-2.9f, 0, 4, small => Pyramid(small, 2.8f, 6));
        using (model.At(1.4f, 0, 4))
        {
            var stone = Material.Clay("#fbe0a8");
            foreach (int side in Sides)
                model
                    .Box(side * 1.15f, 0, 0, 1.3f, 2.5f, 0.9f, 0.05f, stone, -0.14f)
                    .Box(side * 1.15f, 2.3f, 0, 1.3f, 0.26f, 0.95f, 0.05f, Material.Glaze("#2f9fc0", Pattern.Stripes, "#e2574c", 0.8f))
                    .Ball(side * 1.15f, 1.4f, 0.44f, 0.3f, 0.16f, 0.06f, Navy)
                    .Ball(side * 0.3f, 1.72f, 0.4f, 0.3f, 0.1f, 0.05f, Teal);
            model.Box(0, 0, -0.1f, 1.4f, 2, 0.9f, 0.04f, stone).Box(0, 0, 0.34f, 0.7f, 1.4f, 0.1f, 0.03f, Opening);
            model.Ball(0, 1.72f, 0.42f, 0.14f, Gold);
        }

        static void Pyramid(Model model, float side, int tiers)
        {
            float rise = side * 0.92f / tiers;
            // Dividing by tiers + 2 leaves the top tier three steps wide, room for a cap of 2.6
            // steps. With side 8.8 and 16 tiers a step is 0.489 and the top tier 1.467 wide. The
            // number of tiers must be above zero, for rise divides by it.
            float step = side / (tiers + 2);
            for (int tier = 0; tier < tiers; tier++)
            {
                float width = side - tier * step;
                // The extra 0.02 of height pushes each tier into what stands on it, so that no
                // seam shows.
                model.Box(0, tier * rise, 0, width, rise + 0.02f, width, 0.06f, Material.Clay(tier % 2 == 0 ? "#e6a858" : "#d4904a"));
            }
            model.Hip(tiers * rise, step * 2.6f, step * 2.6f, rise * 2.6f, 0.04f, Gold);
        }
    }

    /// <summary>Five roofs hung with lanterns, between two towers of glass.</summary>
    public static void Pagoda(Model model)
    {
        model.Terrace("#b9b4c4");
        Tower(-2.9f, -0.6f, 8.6f, "#3f8fd6", "#7ff0ff");
        Tower(0.6f, -3, 7, "#7a6fd6", "#ff8fd0");
        using (model.At(1.1f, 0.2f, 1.2f))
        {
            model.Box(0, 0, 0, 5, 0.5f, 5, 0.08f, Cream);
            // The squared term draws the storeys closer together as they shrink. They start at
            // 0.5, 2.71, 4.74, 6.59 and 8.26 with sizes 1.6, 1.4, 1.2, 1.0 and 0.8. Storey is
            // written for size 1, so its walls, 2 wide, come out 3.2 wide at the bottom and 1.6 at
            // the top.
            for (int storey = 0; storey < 5; storey++)
                using (model.At(0, 0.5f + storey * 2.3f - storey * storey * 0.09f, 0, size: 1.6f - storey * 0.2f))
                    Storey(model);
            model.Rod(0, 10, 0, 0, 12.4f, 0, 0.13f, Gold, 0.04f);
            for (int ring = 0; ring < 3; ring++)
                model.Ring(0, 10.9f + ring * 0.4f, 0, 0.3f - ring * 0.06f, 0.08f, Gold);
        }

        static void Storey(Model model)
        {
            model.Box(0, 0, 0, 2, 1.3f, 2, 0.04f, Material.Light("#e8483a", 0.25f)).Roof(1.2f, 2, 2, Roofing.Curved, "#2fae86");
            model.OnFronts(1, front => front.Archway(-0.5f, 0.1f, 0, 0.5f, 0.75f, Lit).Archway(0.5f, 0.1f, 0, 0.5f, 0.75f, Lit));
            // The corner at -x and -z gets no lantern: it is the one that touches neither of the
            // sides OnFronts builds on.
            foreach ((int x, int z) in ((int, int)[])[(-1, 1), (1, 1), (1, -1)])
                model.Ball(x * 1.4f, 0.95f, z * 1.4f, 0.16f, 0.19f, 0.16f, Material.Light("#ff6a3f"));
        }

        void Tower(float x, float z, float height, string glass, string neon)
        {
            using (model.At(x, 0.2f, z))
            {
                model.Box(0, 0, 0, 1.8f, height, 1.8f, 0.06f, Material.Glaze(glass, Pattern.Tiles, "#c4ecff", 0.55f));
                model.Hip(height, 1.8f, 1.8f, 1, 0.1f, Material.Light(neon, 0.6f)).Rod(0, height, 0, 0, height + 2, 0, 0.06f, White);
                for (int brace = 0; brace < 5; brace++)
                {
                    // Five braces share the height, 1.72 each for the tower of 8.6. Sides
                    // alternates the lean, so a brace begins where the last one ended and the
                    // light runs up in a zigzag. At 0.85 it stays within the half width of 0.9.
                    float low = brace * height / 5;
                    float lean = Sides[brace % 2] * 0.85f;
                    model.OnFronts(0.9f, front => front.Rod(lean, low, 0, -lean, low + height / 5, 0, 0.08f, Material.Light(neon)));
                }
            }
        }
    }

    /// <summary>The yellow station with its green dome and its row of clocks, before the white spire of the theatres.</summary>
    public static void Station(Model model)
    {
        // House takes a colour as text and Box takes a Material, hence both forms. It has to be a
        // constant because Wing is a static local function, which cannot capture a local variable.
        const string Ochre = "#f5c04a";
        var ochre = Material.Clay(Ochre);
        var copper = Material.Glaze(Verdigris, Pattern.Fan, "#4aa88c");
        model.Terrace("#b4bccc");
        model.With(-1.4f, 0.2f, 2, Wing, 1.3f).With(2, 0.2f, -1.4f, Wing, 1.3f, 90);
        using (model.At(-2.9f, 0.2f, 1.7f))
            model.With(0, 0, 0, tower => tower.ClockTower(0, 0, 4.6f, "#d9603f", Roofing.Domed, Verdigris), 1.4f);
        // Turned by 45 degrees to face the corner between the two wings. At size 1.3 both wings
        // stop at 0.94 on their long axis, and this block fills the corner they leave open.
        using (model.At(1.7f, 0.2f, 1.7f, 45))
        {
            model.Box(0, 0, 0, 3.8f, 4.2f, 3.4f, 0.08f, ochre);
            for (int band = 0; band < 4; band++)
                model.Box(0, 0.5f + band * 0.95f, 0, 3.86f, 0.3f, 3.46f, 0.04f, Material.Clay("#d9603f"));
            model.Box(0, 4.1f, 0, 4.1f, 0.22f, 3.7f, 0.06f, Cream).Can(0, 4.2f, -0.2f, 1.45f, 1.2f, 0.05f, ochre);
            model.Ring(0, 5.4f, -0.2f, 1.48f, 0.12f, Cream).Ball(0, 5.6f, -0.2f, 1.45f, 1.8f, 1.45f, copper);
            model.Can(0, 7.2f, -0.2f, 0.3f, 0.6f, 0.04f, Cream).Can(0, 7.8f, -0.2f, 0.4f, 0.7f, 0.03f, copper, 0.04f);
            model.Archway(0, 0, 1.75f, 2.9f, 3.6f, Cream).Archway(0, 0, 1.82f, 2.4f, 3.3f, Material.Glaze("#3f6f8c"));
            model.Plate(0, 4.2f, 1.6f, 0.3f, 0.04f, Cream, -1.4f, 0, 1.4f, 0, 0, 1.1f).Ball(0, 4.6f, 1.78f, 0.3f, 0.3f, 0.06f, Gold);
            model.Box(0, 1.5f, 1.9f, 2.4f, 0.5f, 0.1f, 0.03f, Walnut);
            // Five clocks 0.46 apart with radius 0.19 reach 1.11 to either side, inside the
            // board's 1.2. Their z of 1.96 puts them just in front of the board, which ends at
            // 1.95.
            for (int clock = -2; clock <= 2; clock++)
                model.Ball(clock * 0.46f, 1.75f, 1.96f, 0.19f, 0.19f, 0.05f, White);
            foreach (int side in Sides)
                model.Can(side * 1.75f, 0, 1.6f, 0.36f, 4.7f, 0.05f, ochre).Ball(side * 1.75f, 4.85f, 1.6f, 0.42f, 0.55f, 0.42f, copper);
        }
        using (model.At(-0.6f, 0.2f, -2.8f))
        {
            // Both cones are 0.6 in radius where they meet, and the upper starts at 4.5, 0.1 below
            // the lower one's top. The skirt at 4.4 covers the joint, so the three heights move
            // together.
            model.Can(0, 0, 0, 1.2f, 4.6f, 0.05f, Material.Clay("#f2f4f7", Pattern.Tiles, "#8fb0d6", 0.5f), 0.6f);
            model.Can(0, 4.5f, 0, 0.6f, 7, 0.02f, Material.Clay("#f2f4f7", Pattern.Tiles, "#8fb0d6", 0.5f), 0.05f);
            model.Can(0, 4.4f, 0, 1.5f, 1, 0.04f, Material.Glaze("#fffaf0", Pattern.Fan, "#ffd86b"), 0.5f);
        }

        static void Wing(Model model) => model.House(0, 0, 3.6f, 2, 2, Ochre, Roofing.Tiled, Verdigris, "#d9603f");
    }
}
