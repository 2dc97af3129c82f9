/*
 * Adds builders to Model that draw houses, roofs, towers, stalls and other pieces of a town from
 * simple solids. House is the hub: it puts up the walls, calls Openings for each floor and Roof
 * for the top, and Roof hands its sloping kinds on to Slopes or Hip. Pieces are placed with At,
 * whose frame lasts as long as its using block, so numbers inside are relative to it. The public
 * builders return the same model, so that calls can be chained. House windows and tower clocks go
 * on the +z and +x faces only.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>
/// Roof has a case for each kind but Flat, which falls to its default. The choice reaches beyond
/// the roof: Domed also gives a house round-headed windows, and ClockTower puts a spire on kinds
/// other than Domed and Curved.
/// </summary>
public enum Roofing
{
    Flat,
    Tiled,
    Gabled,
    Domed,
    Curved,
}

/// <summary>The kit that the houses of all ports are put together from. Fronts look along z.</summary>
public static class Masonry
{
    /// <summary>
    /// The height of one storey in units. House adds 0.3 above the last, so 3 floors stand 3.45
    /// high.
    /// </summary>
    public const float Floor = 1.05f;

    extension(Model model)
    {
        public Model With(float x, float y, float z, Action<Model> build, float size = 1, float yaw = 0)
        {
            // The frame is undone when the block ends, even if build throws, so build can draw
            // around its own origin without moving what comes after.
            using (model.At(x, y, z, yaw, 0, 0, size))
                build(model);
            return model;
        }

        /// <summary>The ground of a plot, with a stone edge.</summary>
        public Model Plot(string hex, Pattern pattern = Pattern.Plain) =>
            model
                .Box(0, 0, 0, 5.2f, 0.12f, 4, 0.05f, QuayStone)
                .Box(0, 0.05f, 0, 4.95f, 0.1f, 3.75f, 0.03f, Material.Clay(hex, pattern, Shade(hex, 0.88f)));

        // Nothing is hollowed out: the water is a second box inside the first, and shows because
        // its top is 0.02 higher than the rim's.
        public Model Basin(float x, float z, float width, float depth) =>
            model.Box(x, 0.1f, z, width + 0.25f, 0.1f, depth + 0.25f, 0.04f, Cream).Box(x, 0.12f, z, width, 0.1f, depth, 0.04f, BathWater);

        public Model House(
            float x,
            float z,
            float width,
            float depth,
            int floors,
            string wall,
            Roofing roofing,
            string roof,
            string? awning = null
        )
        {
            float height = floors * Floor + 0.3f;
            using (model.At(x, 0, z))
            {
                model.Box(0, 0, 0, width, height, depth, 0.06f, Material.Clay(wall));
                for (int floor = 0; floor < floors; floor++)
                {
                    // A ledge above each floor. The last one stays just under the wall's top: with
                    // 2 floors it ends at 2.34 of 2.4.
                    model.Box(0, (floor + 1) * Floor + 0.16f, 0, width + 0.1f, 0.08f, depth + 0.1f, 0.03f, Cream);
                    model.Openings(width, depth / 2, floor, roofing == Roofing.Domed, door: floor == 0);
                    // The quarter turn brings local z to +x, so depth becomes the span and width /
                    // 2 the distance to the wall. The door stays on the front.
                    using (model.At(0, 0, 0, 90))
                        model.Openings(depth, width / 2, floor, roofing == Roofing.Domed, door: false);
                }
                if (awning != null)
                    Town.Awning(model, 0, 1.3f, depth / 2, width - 0.1f, awning, 0.6f);
                // Runs while the frame is still open, so the roof lands on this house and not at
                // the origin.
                return model.Roof(height, width, depth, roofing, roof, wall);
            }
        }

        // y is the top of the walls. The wall colour matters only to Tiled and Gabled, which have
        // gable ends to fill.
        public Model Roof(float y, float width, float depth, Roofing roofing, string hex, string wall = "#fff1d8")
        {
            var roof = Material.Clay(hex);
            // Domes and curved roofs take their size from the shorter side, so that they suit an
            // oblong house too.
            float least = MathF.Min(width, depth);
            switch (roofing)
            {
                case Roofing.Tiled:
                    return model.Slopes(y, width, depth, depth * 0.32f, hex, wall);
                case Roofing.Gabled:
                    // The turn makes the ridge run from front to back, hence depth and width
                    // change places. Taking 0.4 off the depth lets the tiles, which Slopes makes
                    // 0.2 longer, end inside the thickness of the stepped front.
                    model.With(0, 0, 0, turned => turned.Slopes(y, depth - 0.4f, width - 0.2f, width * 0.45f, hex, wall), yaw: 90);
                    // Three overlapping boards, each narrower and taller, make the stepped gable:
                    // the full width to 0.2 of it high, 0.67 to 0.4, and 0.34 to 0.6. The last
                    // passes the ridge at 0.45 and hides it from the front.
                    for (int step = 0; step < 3; step++)
                    {
                        float wide = width * (1 - step * 0.33f);
                        float high = (step + 1) * width * 0.2f;
                        model.Box(0, y, depth / 2 - 0.08f, wide, high, 0.16f, 0.02f, Material.Clay(wall));
                        model.Box(0, y + high, depth / 2 - 0.1f, wide + 0.08f, 0.06f, 0.18f, 0.02f, Cream);
                    }
                    return model.Ball(0, y + width * 0.3f, depth / 2, 0.13f, 0.13f, 0.04f, WindowPane);
                case Roofing.Curved:
                    model.Hip(y - 0.05f, width + 0.8f, depth + 0.8f, 0.3f, 0.7f, roof);
                    // The steeper upper roof starts 0.05 below the top of the wide lower one,
                    // which ends at y + 0.25, so no gap shows between them.
                    model.Hip(y + 0.2f, width * 0.85f, depth * 0.85f, least * 0.3f + 0.05f, 0.2f, roof);
                    // At each corner a tapering rod climbs outwards, which makes the eaves seem to
                    // turn up.
                    foreach (int side in Sides)
                    foreach (int end in Sides)
                        model.Rod(
                            side * (width / 2 + 0.25f),
                            y + 0.02f,
                            end * (depth / 2 + 0.25f),
                            side * (width / 2 + 0.5f),
                            y + 0.25f,
                            end * (depth / 2 + 0.5f),
                            0.08f,
                            Gold,
                            0.03f
                        );
                    return model.Ball(0, y + 0.3f + least * 0.3f, 0, 0.14f, Gold);
                case Roofing.Domed:
                    model.Box(0, y, 0, width + 0.16f, 0.14f, depth + 0.16f, 0.04f, Cream);
                    // The ball's centre is so low that its underside is hidden in the house. Its
                    // top is at 0.54 * least and the spire goes 0.3 beyond: for a tower 1.15 wide,
                    // 0.62 and 0.92 above y.
                    return model
                        .Ball(0, y + least * 0.14f, 0, least * 0.4f, Material.Glaze(hex))
                        .Rod(0, y, 0, 0, y + least * 0.54f + 0.3f, 0, 0.1f, Gold, 0.03f);
                default:
                    // The coloured top rises 0.03 above the cream slab, or it would be buried in
                    // it.
                    return model
                        .Box(0, y, 0, width + 0.2f, 0.14f, depth + 0.2f, 0.05f, Cream)
                        .Box(0, y + 0.1f, 0, width - 0.15f, 0.07f, depth - 0.15f, 0.03f, roof);
            }
        }

        /// <summary>Four slopes; the top keeps a share of the width.</summary>
        public Model Hip(float y, float width, float depth, float height, float top, Material material)
        {
            using (model.Melt(0.02f))
            {
                // Two long prisms cross at right angles and only what they share is kept, which
                // leaves four slopes. Each is 0.2 longer than the other's base is wide, so that
                // its ends do not shape the roof. Both must be drawn in the same Melt.
                model.Plate(0, y, 0, depth + 0.2f, 0.02f, material, Side(width / 2));
                using (model.At(0, 0, 0, 90))
                    model.Keep().Plate(0, y, 0, width + 0.2f, 0.02f, material, Side(depth / 2));
            }
            return model;

            // Corners of a trapezoid as x and y in turn. With half 0.675 and top 0.06 the upper
            // edge is 0.081 wide, almost a point.
            float[] Side(float half) => [-half, 0, half, 0, half * top, height, -half * top, height];
        }

        public Model ClockTower(float x, float z, float height, string wall, Roofing roofing, string roof)
        {
            using (model.At(x, 0, z))
            {
                model
                    .Box(0, 0, 0, 1.15f, height, 1.15f, 0.06f, Material.Clay(wall))
                    .Box(0, height - 1.15f, 0, 1.25f, 0.09f, 1.25f, 0.03f, Cream);
                // Sets the clocks about midway between the ledge and the tower's top.
                model.Dials(height - 0.55f);
                // Roof would put gables or a flat slab on the other kinds, so these get a steep
                // hip with a gold ball. No wall colour is passed, as Domed and Curved do not use
                // it.
                return roofing is Roofing.Domed or Roofing.Curved
                    ? model.Roof(height, 1.15f, 1.15f, roofing, roof)
                    : model.Hip(height, 1.35f, 1.35f, 1.3f, 0.06f, Material.Clay(roof)).Ball(0, height + 1.35f, 0, 0.09f, Gold);
            }
        }

        /// <summary>The clocks on the two sides of a tower that are seen. At size 1 the tower is 1.15 wide.</summary>
        public Model Dials(float y, float size = 1)
        {
            // The pitch of 90 points local y out of the wall and local -z up, so the long hand
            // stands upright. The rim starts at 0.55, just inside the wall at 0.575, and the face
            // and hands lie further out in turn.
            foreach (int yaw in (int[])[0, 90])
                using (model.At(0, y, 0, yaw, 90, 0, size))
                    model
                        .Can(0, 0.55f, 0, 0.4f, 0.07f, 0.03f, Gold)
                        .Can(0, 0.6f, 0, 0.33f, 0.05f, 0.02f, Cream)
                        .Rod(0, 0.66f, 0, 0, 0.66f, -0.22f, 0.025f, Navy)
                        .Rod(0, 0.66f, 0, 0.15f, 0.66f, 0.05f, 0.025f, Navy);
            return model;
        }

        /// <summary>A door or window with a round head, on a wall that looks along z.</summary>
        public Model Archway(float x, float y, float z, float width, float height, Material material)
        {
            // The centre of the round head, so that the whole opening is exactly height tall: a
            // width of 1 and a height of 2 put it at 1.5. The height must be more than half the
            // width.
            float shoulder = height - width / 2;
            using (model.At(x, y + shoulder, z, 0, 90))
                model.Can(0, -0.06f, 0, width / 2, 0.12f, 0.02f, material);
            // Goes 0.04 past the shoulder into the disc, so that no seam shows.
            return model.Box(x, y, z, width, shoulder + 0.04f, 0.12f, 0.02f, material);
        }

        /// <summary>Three houses wall to wall, of different heights.</summary>
        public Model Row(Roofing roofing, string roof, params string[] walls)
        {
            // Needs at least three wall colours; further ones are ignored. The first house has 3
            // floors and the others 2, and the step of 1.6 leaves 0.02 between walls 1.58 wide.
            for (int i = 0; i < 3; i++)
                model.House((i - 1) * 1.6f, -0.7f, 1.58f, 2.2f, i == 0 ? 3 : 2, walls[i], roofing, roof, Bright[i]);
            return model;
        }

        public Model Colonnade(float z, float width, float height)
        {
            // Dividing by 5 puts the first and last of the six columns 0.2 in from the ends. They
            // begin at 0.1, so they reach 0.1 into the beam above.
            for (int i = 0; i < 6; i++)
                model.Can((i / 5f - 0.5f) * (width - 0.4f), 0.1f, z, 0.14f, height, 0.03f, Cream, 0.11f);
            return model
                .Box(0, height, z - 0.3f, width, 0.22f, 1.1f, 0.04f, Cream)
                .Plate(0, height + 0.2f, z - 0.3f, 1.05f, 0.03f, QuayStone, -width / 2, 0, width / 2, 0, 0, 0.7f)
                .Ball(0, height + 0.48f, z + 0.22f, 0.17f, 0.17f, 0.05f, Gold);
        }

        /// <summary>Tables under parasols before a house.</summary>
        public Model Tables(float z, params ReadOnlySpan<float> places)
        {
            // Adding 9 keeps the index from going negative for tables left of the middle: x = -1.5
            // gives 7 % 7 = 0.
            foreach (float x in places)
                model
                    .Can(x, 0.1f, z, 0.08f, 0.45f, 0.02f, White, 0.38f)
                    .With(x, 0.1f, z, top => Terrace.Parasol(top, Bright[(int)(x + 9) % 7]), 0.75f);
            return model;
        }

        /// <summary>A counter under an awning, heaped with wares of these colours.</summary>
        public Model Booth(float x, float z, string awning, params string[] wares)
        {
            model.Box(x, 0.1f, z, 1.4f, 0.5f, 0.7f, 0.04f, Oak);
            foreach (int side in Sides)
                model.Rod(x + side * 0.66f, 0.1f, z - 0.5f, x + side * 0.66f, 1.75f, z - 0.5f, 0.04f, White);
            Town.Awning(model, x, 1.75f, z - 0.65f, 1.5f, awning, 0.75f);
            // Two rows of four: i % 4 picks the place along the counter, and the whole-number i /
            // 4 the row. The colours repeat when there are fewer than eight, but at least one is
            // needed for the remainder.
            for (int i = 0; i < 8; i++)
                model.Ball(
                    x - 0.48f + i % 4 * 0.32f,
                    0.66f,
                    z - 0.14f + i / 4 * 0.3f,
                    0.14f,
                    0.18f,
                    0.14f,
                    Material.Clay(wares[i % wares.Length])
                );
            return model;
        }

        public Model Lanterns(float y, float z, string hex)
        {
            model.Rod(-2.3f, y, z, 2.3f, y, z, 0.02f, Walnut);
            foreach (int side in Sides)
                model.Rod(side * 2.3f, 0, z, side * 2.3f, y + 0.1f, z, 0.05f, Walnut);
            // Seven lanterns from -1.8 to 1.8 stay clear of the posts at 2.3. The gold rod through
            // each ends at y, so it meets the cord.
            for (int i = -3; i <= 3; i++)
                model
                    .Ball(i * 0.6f, y - 0.2f, z, 0.19f, 0.16f, 0.19f, Material.Light(hex, 0.4f))
                    .Can(i * 0.6f, y - 0.42f, z, 0.06f, 0.42f, 0.02f, Gold);
            return model;
        }

        private Model Slopes(float y, float width, float depth, float height, string hex, string wall)
        {
            // The slope from ridge to wall, and 0.16 more for the eaves. A depth of 2.2 and a
            // height of 0.704 give 1.31 + 0.16 = 1.47, at a pitch of about 33 degrees.
            float length = MathF.Sqrt(height * height + depth * depth / 4) + 0.16f;
            float pitch = float.RadiansToDegrees(MathF.Atan2(height, depth / 2));
            // Fills the space under the tiles with wall colour, which shows as the triangle at
            // both ends. Its peak is 0.02 lower than the ridge, to stay under the tiles.
            using (model.At(0, y, 0, 90))
                model.Plate(0, 0, 0, width, 0.01f, Material.Clay(wall), -depth / 2, 0, depth / 2, 0, 0, height - 0.02f);
            // The width must be at least 0.3, for rows is a divisor below. A width of 1.58 gives 5
            // rows and so 6 rods, 0.316 apart.
            int rows = (int)(width / 0.3f);
            // The same slope is drawn twice, back to back. The frame sits on the ridge and is
            // pitched so that local z runs down the roof, which lets both board and rods be laid
            // out flat.
            foreach (int yaw in (int[])[0, 180])
                using (model.At(0, y + height + 0.08f, 0, yaw, pitch))
                {
                    model.Box(0, -0.12f, length / 2, width + 0.2f, 0.12f, length, 0.04f, Material.Clay(hex));
                    for (int i = 0; i <= rows; i++)
                        model.Rod(
                            (i / (float)rows - 0.5f) * width,
                            -0.02f,
                            0.05f,
                            (i / (float)rows - 0.5f) * width,
                            -0.02f,
                            length,
                            0.07f,
                            Material.Clay(Shade(hex, i % 2 == 0 ? 1 : 1.08f))
                        );
                }
            // Covers the joint where the two slopes meet.
            return model.Rod(-width / 2 - 0.1f, y + height + 0.08f, 0, width / 2 + 0.1f, y + height + 0.08f, 0, 0.1f, Material.Clay(hex));
        }

        private void Openings(float span, float far, int floor, bool arched, bool door)
        {
            // A wall narrower than 0.72 still gets one opening.
            int count = Math.Max(1, (int)(span / 0.72f));
            for (int i = 0; i < count; i++)
            {
                // With an odd count the door is in the middle; with two openings it is the one on
                // the right, at x = 0.36.
                bool isDoor = door && i == count / 2;
                float x = (i - (count - 1) / 2f) * 0.72f;
                // The door starts lower and is taller, yet ends level with the windows beside it:
                // 0.1 + 0.92 and 0.46 + 0.56 are both 1.02.
                float y = isDoor ? 0.1f : floor * Floor + 0.46f;
                float height = isDoor ? 0.92f : 0.56f;
                // Adding the floor moves the lit window one place on each storey: the second on
                // the ground floor, the first on the floor above.
                Material inner =
                    isDoor ? Walnut
                    : (i + floor) % 4 == 1 ? Material.Light("#ffe7a8", 0.6f)
                    : WindowPane;
                model
                    .Box(x, y - 0.05f, far, 0.5f, height + 0.1f, 0.07f, 0.03f, Cream)
                    .Box(x, y, far + 0.02f, 0.38f, height, 0.07f, 0.02f, inner);
                // The flattened ball has half the pane's width as its radius, so it rounds off the
                // head. Other houses get a flower box instead, but not on the ground floor, where
                // the door is.
                if (arched)
                    model.Ball(x, y + height - 0.02f, far + 0.02f, 0.19f, 0.19f, 0.04f, inner);
                else if (floor > 0)
                    model.Ball(x, y, far + 0.1f, 0.22f, 0.08f, 0.09f, Leaf).Ball(x + 0.06f, y + 0.06f, far + 0.15f, 0.06f, Coral);
            }
        }
    }
}
