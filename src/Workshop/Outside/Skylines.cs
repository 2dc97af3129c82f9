/*
 * Builds the monuments SunWheel, MeetingHouse, Cathedral and CanalFront, and holds the colours,
 * materials and helpers that all of Skylines uses. Each public method draws straight into the
 * Model it is given and returns nothing. It mostly lays a Terrace, opens a frame with model.At,
 * stacks shapes by absolute heights within the frame and lets the using block close it. Cornice
 * and OnFronts work about the middle of the open frame, so they belong inside the frame of the
 * tower they trim.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The monument that towers over each port from the start. Each stands on 8 by 8 cells and is at most 13 high.</summary>
public static partial class Skylines
{
    private const string Brick = "#c4553f";
    private const string Slate = "#55688c";
    private const string Verdigris = "#5fbfa0";

    /// <summary>
    /// Made once and used by several monuments. Opening and Lit stand for dark and lighted holes:
    /// they are laid in front of a wall, not cut into it.
    /// </summary>
    private static readonly Material Chalk = Material.Clay("#fffaf0");
    private static readonly Material Opening = Material.Clay("#5a4260");
    private static readonly Material Lit = Material.Light("#ffdf8f", 0.8f);

    /// <summary>A big wheel with the sun for its hub, over a pastel pavilion.</summary>
    public static void SunWheel(Model model)
    {
        const float Hub = 7.3f;
        const float Radius = 4.6f;
        const int Cabins = 10;
        var pink = Material.Glaze("#ff7fa8");
        var mint = Material.Glaze("#4fd0c0");
        model.Can(0, 0, 0, 4.1f, 0.25f, 0.08f, Cream).Can(0, 0.1f, 0, 3.8f, 0.22f, 0.05f, Material.Clay("#ff8fb0", Pattern.Fan, "#ffd0d8"));
        using (model.At(0, 0, 0, 24))
        {
            // Four legs lean in to the hub. The wheel lies in the plane z = -0.4, and the legs end
            // 0.5 before and behind it, so the wheel hangs between them.
            foreach (int side in Sides)
            foreach (int end in Sides)
                model.Rod(side * 2.7f, 0.3f, end * 1.2f - 0.4f, 0, Hub, end * 0.5f - 0.4f, 0.26f, Material.Glaze("#22a8b4"), 0.17f);
            // A ring lies flat by default; the 90 tips it upright into the plane of the spokes.
            using (model.At(0, Hub, -0.4f, 0, 90))
                model.Ring(0, 0, 0, Radius, 0.21f, pink).Ring(0, 0, 0, Radius * 0.66f, 0.11f, mint);
            // SinCos gives the sine first, so x is the sine and angles count from the top. The
            // half step keeps cabins off the very top and bottom: they hang at 18, 54, 90 degrees
            // and so on. The lowest two are at 162 and 198, with their pivots at 7.3 - 0.951 * 4.6
            // = 2.93.
            for (int i = 0; i < Cabins; i++)
            {
                (float x, float y) = MathF.SinCos((i + 0.5f) * MathF.Tau / Cabins);
                model.Rod(0, Hub, -0.4f, x * Radius, Hub + y * Radius, -0.4f, 0.09f, Material.Glaze("#ffd86b"));
                model.Ball(x * Radius * 0.66f, Hub + y * Radius * 0.66f, -0.3f, 0.17f, Lit);
                // The frame is moved but not turned, so cabins hang upright all round the wheel.
                // Bright needs at least five colours, and with ten cabins those opposite each
                // other match.
                using (model.At(x * Radius, Hub + y * Radius, 0.15f))
                    Cabin(model, Material.Glaze(Bright[i % 5]));
            }
            using (model.At(0, Hub, 0.4f))
                SunFace(model);
            model.Box(0, 0.3f, 2.1f, 4.2f, 1.3f, 1.7f, 0.4f, Material.Clay("#ffe9a8")).Box(0, 1.5f, 2.1f, 4.5f, 0.16f, 2, 0.07f, mint);
            model.Box(0, 0.3f, 2.5f, 1.3f, 1.9f, 1.1f, 0.15f, pink).Box(0, 2.1f, 2.5f, 0.8f, 0.35f, 0.8f, 0.1f, Chalk);
            model.Archway(0, 0.3f, 3.05f, 0.7f, 1.2f, Lit);
            foreach (int side in Sides)
                model.Ball(side * 1.25f, 1, 2.93f, 0.3f, 0.3f, 0.06f, WindowPane);
        }

        static void Cabin(Model model, Material paint) =>
            model
                .Can(0, -1.15f, 0, 0.42f, 0.5f, 0.16f, paint, 0.56f)
                .Can(0, -0.7f, 0, 0.44f, 0.45f, 0.04f, CaseGlass)
                .Ball(0, -0.22f, 0, 0.6f, 0.26f, 0.6f, paint);

        static void SunFace(Model model)
        {
            for (int ray = 0; ray < 12; ray++)
                using (model.At(0, 0, 0, 0, 0, ray * 30))
                    model.Rod(0, 0.9f, 0, 0, 1.6f, 0, 0.26f, Material.Light("#ff9f3a", 0.3f), 0.07f);
            model.Ball(0, 0, 0.1f, 1.05f, 1.05f, 0.4f, Material.Light("#ffd23f", 0.3f));
            foreach (int side in Sides)
                model
                    .Ball(side * 0.38f, 0.2f, 0.45f, 0.34f, 0.26f, 0.08f, Navy)
                    .Rod(0, -0.5f, 0.47f, side * 0.32f, -0.36f, 0.45f, 0.06f, Velvet);
        }
    }

    /// <summary>Red brick under a white steeple.</summary>
    public static void MeetingHouse(Model model)
    {
        model.Terrace("#c9c4cc").With(0, 0.2f, -1.2f, nave => nave.House(0, 0, 4.6f, 3, 2, Brick, Roofing.Tiled, Slate), 1.55f);
        using (model.At(0, 0.2f, 1.9f))
        {
            // Heights are absolute, so a change here moves everything above. The boxes meet at
            // 6.2, 8.1 and the spire at 9.5; the cornices, 0.2 high, start 0.1 below each of these
            // and cover the seams.
            model.Box(0, 0, 0, 2.5f, 6.2f, 2.5f, 0.06f, Material.Clay(Brick, Pattern.Tiles, "#d9826a", 0.6f)).Dials(5.05f, 2.2f);
            model.Cornice(2.3f, 2.5f).Cornice(3.9f, 2.5f).Cornice(6.1f, 2.6f);
            // The first number is half the tower's side of 2.5, which puts z = 0 on the wall in
            // both copies: one faces +z, the other is turned by 90 to face +x. The door below is
            // on the +z side alone.
            model.OnFronts(1.25f, front => front.Archway(0, 2.7f, 0, 0.7f, 1, WindowPane));
            model.Archway(0, 0, 1.25f, 1.4f, 2.1f, Chalk).Archway(0, 0, 1.3f, 1, 1.85f, Navy);
            model.Box(0, 6.2f, 0, 1.9f, 1.9f, 1.9f, 0.06f, Chalk).Cornice(8, 1.9f);
            model.OnFronts(0.95f, front => front.Archway(0, 6.6f, 0, 0.8f, 1.25f, Opening).Ball(0, 7.15f, 0.08f, 0.24f, 0.3f, 0.1f, Gold));
            model.Box(0, 8.1f, 0, 1.3f, 1.4f, 1.3f, 0.06f, Chalk).Cornice(9.4f, 1.3f);
            model.OnFronts(0.65f, front => front.Archway(0, 8.45f, 0, 0.5f, 0.8f, Opening));
            model.Can(0, 9.5f, 0, 0.62f, 3.6f, 0.03f, Chalk, 0.06f).Ball(0, 13.15f, 0, 0.2f, Gold);
            model.Rod(-0.6f, 13.55f, 0, 0.6f, 13.55f, 0, 0.05f, Gold, 0.14f);
            foreach (int side in Sides)
            foreach (int end in Sides)
                model.Can(side * 1.2f, 6.25f, end * 1.2f, 0.17f, 0.9f, 0.02f, Chalk, 0.04f);
        }
        model.With(3, 0.2f, 2.8f, tree => Quayside.Tree(tree, "#e8503a"), 1.3f);
        model.With(-2.9f, 0.2f, 2.8f, tree => Quayside.Tree(tree, "#ffa52f"), 1.3f);
    }

    /// <summary>A forest of spires, like sand that has dripped from a hand.</summary>
    public static void Cathedral(Model model)
    {
        var sand = Material.Clay("#e8b878", Pattern.Speckle, "#cf9a5c", 0.3f);
        model.Terrace("#f0d0a0").Box(0, 0.2f, 0, 5.6f, 3.8f, 5.6f, 0.2f, sand).Hip(3.9f, 5.6f, 5.6f, 1.6f, 0.3f, Material.Glaze("#4fb8b0"));
        Spire(0, 0, 1.25f, 11.4f, White);
        model.Rod(0, 11.6f, 0, 0, 12.7f, 0, 0.13f, White).Rod(-0.4f, 12.25f, 0.2f, 0.4f, 12.25f, -0.2f, 0.13f, White);
        // The whole front is built twice, turned about the middle of the church. Spire and Portal
        // use the outer model, so they turn with the frame that is open here.
        foreach (int yaw in (int[])[0, 90])
            using (model.At(0, 0, 0, yaw))
            {
                foreach (int side in Sides)
                {
                    Spire(side * 0.75f, 2.9f, 0.7f, 9.4f, Material.Glaze("#ffc130", Pattern.Checks, "#e2474c"));
                    Spire(side * 2.05f, 2.9f, 0.66f, 7.6f, Material.Glaze("#e2474c", Pattern.Checks, "#fffaf0"));
                    Portal(side * 1.95f, 0.6f);
                }
                Portal(0, 1);
                model.Ball(0, 2.75f, 3.85f, 0.42f, 0.42f, 0.1f, Material.Glaze("#3f8fe0", Pattern.Checks, "#ff9f45", 1.2f));
                model.Can(0, 4.2f, 3.65f, 0.32f, 1.2f, 0.05f, Leaf, 0.05f);
            }

        // Three cones, each starting with the radius at which the last one ended: 1, 0.9, 0.58 and
        // 0.2 of radius. They overlap a little in height. At 11.4 they run from 0.2 to 5.9, 5.7 to
        // 9.12 and 9.01 to 11.29, and the tip sits at 11.5.
        void Spire(float x, float z, float radius, float height, Material tip)
        {
            model.Can(x, 0.2f, z, radius, height * 0.5f, 0.05f, sand, radius * 0.9f);
            model.Can(x, height * 0.5f, z, radius * 0.9f, height * 0.3f, 0.03f, sand, radius * 0.58f);
            model.Can(x, height * 0.79f, z, radius * 0.58f, height * 0.2f, 0.03f, sand, radius * 0.2f).Ball(x, height + 0.1f, z, 0.3f, tip);
            // The slits follow the middle cone, which narrows by 0.32 of radius over 0.3 of
            // height, so by about 0.107 for each row. At 0.55 of the height the wall is at 0.847
            // of radius and the slit at 0.82, half sunk in it. Five turns of 52 degrees reach 104
            // to either side and leave the back bare. New cone radii need new numbers here.
            for (int row = 0; row < 3; row++)
            for (int slit = -2; slit <= 2; slit++)
                using (model.At(x, height * (0.55f + row * 0.1f), z, slit * 52))
                    model.Ball(0, 0, radius * (0.82f - row * 0.107f), 0.09f, 0.3f, 0.06f, Material.Clay("#8f5a3c"));
        }

        void Portal(float x, float size)
        {
            using (model.At(x, 0.2f, 3.6f, size: size))
                model
                    .Plate(0, 0, 0, 0.5f, 0.08f, Material.Clay("#f6d6a0"), -1.2f, 0, 1.2f, 0, 1, 2.2f, 0, 4.2f, -1, 2.2f)
                    .Archway(0, 0, 0.26f, 1.1f, 1.8f, Opening);
        }
    }

    /// <summary>Narrow houses on a canal with a drawbridge, and the crowned tower behind them.</summary>
    public static void CanalFront(Model model)
    {
        // The water's top is at 0.29, just above the terrace at 0.24, so it stays visible.
        model.Terrace("#c98a70").Basin(0, 2.8f, 7.4f, 1.7f).Box(0, 0.15f, 2.8f, 7.4f, 0.14f, 1.7f, 0.04f, BathWater);
        (string Wall, int Floors)[] houses = [("#3f5f8c", 4), ("#d9483a", 5), ("#f0b04a", 4), ("#3f8f6a", 3)];
        // The 1.5 centres four houses and must become half of the count less one if houses are
        // added. They stand at -2.88, -0.96, 0.96 and 2.88. At size 1.3 a house is 1.9 wide, which
        // leaves a gap of 0.02 in the spacing of 1.92.
        foreach ((int i, (string wall, int floors)) in houses.Index())
            model.With(
                (i - 1.5f) * 1.92f,
                0.2f,
                0.2f,
                house => house.House(0, 0, 1.46f, 2.3f, floors, wall, Roofing.Gabled, "#e0603f"),
                1.3f
            );
        using (model.At(1.9f, 0.2f, -2.6f))
        {
            model.Box(0, 0, 0, 2.1f, 6.6f, 2.1f, 0.06f, Material.Clay("#b8553f")).Cornice(6.5f, 2.1f);
            model.OnFronts(1.05f, front => front.Archway(0, 2, 0, 0.7f, 1.5f, WindowPane).Archway(0, 4.6f, 0, 0.7f, 1.5f, Opening));
            model.Box(0, 6.6f, 0, 1.6f, 1.8f, 1.6f, 0.06f, Cream).Dials(7.55f, 1.4f).Cornice(8.3f, 1.6f);
            model.Box(0, 8.4f, 0, 1.15f, 1.5f, 1.15f, 0.06f, Material.Clay("#8fa3c0")).Cornice(9.8f, 1.15f);
            model.OnFronts(0.58f, front => front.Archway(0, 8.7f, 0, 0.5f, 0.95f, Opening));
            model
                .Ring(0, 10.1f, 0, 0.5f, 0.12f, Gold)
                .Ball(0, 10.6f, 0, 0.65f, 0.55f, 0.65f, Material.Glaze("#3f6fd6", Pattern.Fan, "#f0b04a"));
            model.Rod(0, 11, 0, 0, 11.9f, 0, 0.14f, Gold, 0.04f);
        }
        // The sloping beams fall from 2.9 to 2.1 and pass the posts at z = 0.9 at about 2.34,
        // close to their tops at 2.3. The thin black rods drop from the high ends to the deck, so
        // moving a beam means moving its rod.
        using (model.At(0.9f, 0.3f, 2.8f))
        {
            model.Box(0, 0.1f, 0, 1.4f, 0.16f, 2.3f, 0.04f, Oak).Rod(-0.7f, 2.3f, 0.9f, 0.7f, 2.3f, 0.9f, 0.11f, Chalk);
            foreach (int side in Sides)
                model
                    .Rod(side * 0.7f, 0, 0.9f, side * 0.7f, 2.3f, 0.9f, 0.11f, Chalk)
                    .Rod(side * 0.7f, 2.1f, 1.6f, side * 0.7f, 2.9f, -0.7f, 0.1f, Chalk)
                    .Rod(side * 0.7f, 2.9f, -0.7f, side * 0.7f, 0.3f, -0.7f, 0.04f, Black)
                    .Rod(side * 0.7f, 0.75f, -1, side * 0.7f, 0.75f, 0.9f, 0.06f, Chalk);
        }
        model.With(-2, 0.3f, 2.9f, Boats.Barge, 0.8f);
    }

    extension(Model model)
    {
        // Centred on the frame's origin, so it is laid before any other frame is opened. Bases at
        // y = 0.2 count on its height of 0.24.
        private Model Terrace(string hex) =>
            model.Box(0, 0, 0, 8, 0.24f, 8, 0.08f, Material.Clay(hex, Pattern.Tiles, Shade(hex, 0.9f), 0.25f));

        // Takes the width of the box it trims and juts out 0.15 on every side. It returns the
        // model so that calls can be chained.
        private Model Cornice(float y, float side) => model.Box(0, y, 0, side + 0.3f, 0.2f, side + 0.3f, 0.06f, Chalk);

        /// <summary>Builds the same on the two sides of a square tower that are seen.</summary>
        private Model OnFronts(float far, Action<Model> build) => model.With(0, 0, far, build).With(far, 0, 0, build, yaw: 90);
    }
}
