/*
 * Sets up two lit scenes, a salon with a stage and a dim engine room, out of clay models, puppets,
 * lamps and halos. Positions are given in floor cells; Over turns them into page units, and the
 * sum of the two cell coordinates serves as depth, the larger lying further back. Thing and Person
 * place what stands still, while Walker works out place and depth anew in each update. Scene wraps
 * the lot: it sets the camera when it starts and the world's light when it is shown or hidden.
 */
namespace Marivos.Pages;

/// <summary>Small scenes in which the passes can be judged.</summary>
public static class LightPages
{
    /// <summary>Shadows meet on floor and rug without going black; the stage hides the palm's foot and takes none of its shadow.</summary>
    [Template(Label = Gallery.Label)]
    public static Node ShadowsOnARug(Catalogue from)
    {
        const float StageHeight = 0.6f;
        // The block is as high as StageHeight, which also lifts what stands on it; the two must
        // change together.
        Image stage = Thing(from, "stage", 4.6f, 0.5f, model => model.Box(0, 0, 0, 3.6f, StageHeight, 3, 0.05f, Material.Clay("#e9b872")));
        Image rug = Thing(from, "rug", -1.5f, 0, model => Rugs.RoundRug(model, "#2fa7a0", 2.6f));
        stage.Pass = Pass.Floor;
        // Its cell would give 5.1. At 6.3 the stage lies behind the piano (6.0) and the captain
        // (3.3), yet in front of the palm at 6.6, whose foot it has to hide.
        stage.Z = 6.3;
        rug.Pass = Pass.Floor;
        // Placed by floor cells as if there were no stage; the node that holds them raises them by
        // its height.
        Node[] onStage = [Thing(from, "piano", 4.9f, 1.1f, model => Salon.Piano(model)), Person(from, "Captain", 3.9f, -0.6f)];
        // The five walkers begin 0.8 of a side apart, which spreads them evenly over the four
        // sides of a square round the rug's middle.
        return new Scene(AmbientLight.Noon, 3, 0.8f)
        {
            Children =
            [
                Floor(from, "teak", Floors.Planks("#e8bf83")),
                rug,
                new Node { Raised = true, Children = [stage, new Node { Y = StageHeight * Projection.CellHeight, Children = onStage }] },
                Thing(from, "palm", 4.2f, 2.4f, model => Plants.PalmPot(model)),
                Thing(from, "palm", -4.6f, 2.6f, model => Plants.PalmPot(model)),
                Thing(from, "sofa", -1.5f, 3.6f, model => Seats.Sofa(model, "#f0705f"), 90),
                Thing(from, "floor lamp", 0.2f, 3.6f, Lamps.FloorLamp),
                Elements.Halo(from, Over(0.2f, 3.6f, 1.25f), 0.65f, new Vector3(0.30f, 0.20f, 0.08f)),
                .. Enumerable.Range(0, 5).Select(i => Walker(from, $"Visitor_{400001 + i * 3}", new Vector2(-1.5f, 0), 1.6f, i * 0.8f)),
            ],
        };
    }

    /// <summary>
    /// A darker room whose light comes from one wide lamp over the engine and four work lamps. For
    /// each of the four cells a model, a light at height 0.6 and a halo at 1.25 are made together,
    /// so that they cannot drift apart.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node HoldByLamplight(Catalogue from) =>
        new Scene(AmbientLight.Hold, 3.6f, 0.3f)
        {
            Children =
            [
                Floor(from, "plates", Floors.Plates("#cdb99b")),
                Thing(from, "engine", 0.5f, 1.5f, model => Machinery.Engine(model, 6, 2.4f), 90),
                Thing(from, "tank", 6.5f, 1.5f, model => Machinery.Tank(model, 2)),
                Thing(from, "tank", -1, 6.5f, model => Machinery.Tank(model, 2)),
                Thing(from, "desk", 4.5f, -3, model => Machinery.ControlDesk(model, 2, 0.9f)),
                Thing(from, "workbench", -5.5f, 2.5f, model => Stores.Workbench(model, 2, 0.8f), 90),
                Thing(from, "drum", -3.6f, 4.6f, Stores.Drum),
                Thing(from, "cat", 2.2f, -5.2f, Stores.ShipsCat),
                Person(from, "Captain", 3.3f, -3.6f),
                Walker(from, "Deckhand_1", new Vector2(-2, -2.4f), 1.3f, 0),
                Elements.Lamp(from, Over(0.5f, 1.5f, 0.9f), 3.6f, 0.6f),
                .. ((Vector2[])[new(-4.2f, 1.2f), new(3.6f, -5), new(-4, -4.4f), new(5, 3.8f)]).SelectMany(cell =>
                    (Node[])
                        [
                            Thing(from, "work lamp", cell.X, cell.Y, Stores.WorkLamp),
                            Elements.Lamp(from, Over(cell.X, cell.Y, 0.6f), 2.2f, 0.55f),
                            Elements.Halo(from, Over(cell.X, cell.Y, 1.25f), 0.65f, new Vector3(0.30f, 0.20f, 0.08f)),
                        ]
                ),
            ],
        };

    /// <summary>
    /// Height moves a point straight up the page and does not enter the depth, so a halo can hang
    /// over the cell of its lamp.
    /// </summary>
    private static Vector2 Over(float along, float across, float height) =>
        Cells.ToUnits(new Vector2(along, across)) + new Vector2(0, height * Projection.CellHeight);

    /// <summary>
    /// The outline is a square of 28 by 28 cells about the origin. The depth of 100 is far beyond
    /// the cell sums in these scenes, the largest of which is 8, so the floor lies behind the rest.
    /// </summary>
    private static Image Floor(Catalogue from, string name, FloorPaint paint)
    {
        var recipe = new FloorRecipe(paint, [new(-14, -14), new(14, -14), new(14, 14), new(-14, 14)], default)
        {
            Window = (new Vector2(-7, -4), new Vector2(7, 4)),
        };
        return new Image
        {
            Picture = from.Pictures.Add($"Gallery {name}", recipe),
            Pass = Pass.Floor,
            Z = 100,
        };
    }

    /// <summary>
    /// The picture's name contains neither the yaw nor the build. Things that share a name, such as
    /// the two palms or the tanks, therefore have to share both.
    /// </summary>
    private static Image Thing(Catalogue from, string name, float along, float across, Action<Model> build, float yaw = 0) =>
        new()
        {
            Picture = from.Pictures.Add($"Gallery {name}", new ClayRecipe(build) { Yaw = yaw }),
            Place = Over(along, across, 0),
            Z = along + across,
        };

    /// <summary>
    /// Follows the same rule for place and depth as Thing, so that people and furniture cover one
    /// another by where they stand.
    /// </summary>
    private static Puppet Person(Catalogue from, string address, float along, float across)
    {
        var puppet = from.Make<Puppet>(address);
        puppet.Place = Over(along, across, 0);
        puppet.Z = along + across;
        return puppet;
    }

    /// <summary>Walks round a square, beginning so many sides along it.</summary>
    private static DrawingPages.Clockwork Walker(Catalogue from, string address, Vector2 middle, float half, float start)
    {
        // The first corner is repeated at the end, so that corners[side + 1] exists for the last
        // side too. The bearings follow the same order, one for each side.
        Vector2[] corners = [new(1, 1), new(1, -1), new(-1, -1), new(-1, 1), new(1, 1)];
        Bearing[] bearings = [Bearing.RightDown, Bearing.LeftDown, Bearing.LeftUp, Bearing.RightUp];
        var puppet = from.Make<Puppet>(address);
        // Matches no side, so the first update starts the walk animation.
        int side = -1;
        return new DrawingPages.Clockwork(
            (walker, seconds) =>
            {
                // The whole part is the side and the rest the share of it walked. A side is two
                // halves long, so the speed is 1.2 cells a second whatever the size; with half at
                // 1.6 a side takes about 2.7 seconds. The start must not be negative, or the side
                // could fall below 0.
                float way = (start + seconds * 0.6f / half) % bearings.Length;
                // Plays when the side changes and not in each update, which would keep asking for
                // the walk again. The new side is stored inside the index, and the lines below
                // rely on it.
                if (side != (int)way)
                    puppet.Play("walk", bearings[side = (int)way]);
                // Starting at 3.2 means a fifth of the way along side 3: (-0.6, 1) times 1.6,
                // added to the middle.
                Vector2 cell = middle + Vector2.Lerp(corners[side], corners[side + 1], way - side) * half;
                walker.Place = Cells.ToUnits(cell);
                walker.Z = cell.X + cell.Y;
            }
        )
        {
            Children = [puppet],
        };
    }

    /// <summary>holds the world in one light for as long as it is shown.</summary>
    private sealed class Scene(AmbientLight ambientLight, float cameraSize, float cameraHeight) : Node
    {
        protected override void OnStart()
        {
            Get<Camera>().Size = cameraSize;
            Get<Camera>().Place = new Vector2(0, cameraHeight);
        }

        /// <summary>
        /// The light belongs to the world and not to this scene, so hiding the scene sets Noon,
        /// whatever the light was before; otherwise the next page would be lit by this one.
        /// </summary>
        protected override void OnShown(bool shown) => Stage!.World.AmbientLight = shown ? ambientLight : AmbientLight.Noon;
    }
}
