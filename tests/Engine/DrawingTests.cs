/*
 * Checks what is handed on for drawing, and how nodes start, update, fail and die. The order tests
 * give each image a number through its tint, draw a frame and read the numbers back with Drawn,
 * grouped by run. Others measure sprite areas, count the calls of failing nodes or look for
 * references that the stage still holds.
 */
namespace Marivos.Tests;

public sealed class DrawingTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();

    private World World => _robot.Get<Stage>().World;

    public void Dispose() => _robot.Dispose();

    [Fact]
    public void Passes_come_before_depth_and_a_raised_floor_stands_among_the_things()
    {
        // Within a pass the larger Z comes first, but the pass counts more: 1 leads at -9 and 7
        // ends at 9. The raised floor 4 is drawn as a thing, at depth 0 between 3 and 5. Shadows
        // of raised things follow the others, so 5 comes after 6.
        Image[] stage = [Numbered(4, 0, Pass.Floor), Numbered(5, -1)];
        World.Add(new Node { Children = [Numbered(7, 9, Pass.Marks), Numbered(6, -2), Numbered(3, 1), Numbered(1, -9, Pass.Floor)] });
        World.Add(new Node { Raised = true, Children = stage });
        _robot.Draw();
        Assert.Equal("Floor 1 | Shadow 3 6 | Shadow raised 5 | Things 3 | Things raised 4 | Things 5 6 | Marks 7", Drawn());
    }

    /// <summary>
    /// Opaque FF comes first, then the given bytes in reverse: 00, 80, FF.
    /// </summary>
    [Fact]
    public void A_colour_can_be_written_down() => Assert.Equal("FF0080FF", $"{Colour.Of(0xFF8000)}");

    [Fact]
    public void Equals_keep_their_order_while_others_come_and_go()
    {
        Image first = Numbered(1, 0, Pass.Above);
        World.Add(new Node { Children = [first, Numbered(2, 0, Pass.Above), Numbered(3, 0, Pass.Above)] });
        first.Detach();
        // Equal pass and depth leave only the order of arrival to decide. No frame is drawn during
        // these rounds, and 1 ends up detached.
        for (int i = 0; i < 3000; i++)
        {
            World.Add(first);
            first.Detach();
        }
        World.Add(Numbered(4, 0, Pass.Above));
        _robot.Draw();
        Assert.Equal("Above 2 3 4", Drawn());
    }

    [Fact]
    public void A_node_moves_from_the_world_to_the_canvas_and_keeps_its_place()
    {
        Image coin = Numbered(1, 0, Pass.Above);
        World.Add(
            new Node
            {
                Rotation = 30,
                ScaleX = -2,
                ScaleY = 2,
                X = 1,
                Children = [coin],
            }
        );
        // A point off the origin is compared, since the origin alone would not show a lost
        // rotation or scale.
        Vector2 rim = coin.ToWorld(Vector2.One);
        var purse = new Box
        {
            Scale = 3,
            Rotation = 10,
            Width = 50,
            Pivot = default,
        };
        _robot.Get<Stage>().Canvas[EUILayer.top].Add(purse);
        purse.Add(coin, keepPlace: true);
        _robot.Draw();
        Assert.Equal("Marks 1", Drawn());
        Assert.InRange(Vector2.Distance(rim, coin.ToWorld(Vector2.One)), 0, 0.01f);
    }

    [Theory]
    [InlineData(FillKind.Radial, 0.125f)]
    [InlineData(FillKind.Radial, 0.75f)]
    [InlineData(FillKind.Horizontal, 0.3f)]
    [InlineData(FillKind.Vertical, 0)]
    [InlineData(null, 1)]
    public void Filled_and_tiled_pictures_cover_just_their_share(FillKind? kind, float share)
    {
        var frame = new Frame();
        Picture plate = _robot.Get<Pictures>().Hold(new Bitmap(9, 9) { Edges = new Edges(3) });
        var size = new Vector2(40, 20);
        // The whole is 40 * 20 = 800, so a share of 0.125 must cover 100. Tiles of 9 do not fit
        // evenly and are shifted too, so they must be cut at the border to add up to 800.
        if (kind == null)
            frame.Tile(plate, Matrix3x2.Identity, default, size, plate.Size, new Vector2(0.4f, -1.7f), Colour.White);
        else
            frame.PutPart(plate, Matrix3x2.Identity, default, size, kind.Value, share, Colour.White);
        Assert.Equal(share * 800, frame.Sprites.ToArray().Sum(Area), 0.01);

        static float Area(Sprite sprite)
        {
            // Half the cross product of the diagonals: for 40 by 20 it is 1600 / 2 = 800. It also
            // holds for slanted sides.
            Vector2 one = sprite.TopLeft.Place - sprite.BottomRight.Place;
            Vector2 other = sprite.TopRight.Place - sprite.BottomLeft.Place;
            return MathF.Abs(one.X * other.Y - one.Y * other.X) / 2;
        }
    }

    [Fact]
    public void A_fault_ends_only_its_own_call()
    {
        Faulty[] both = [new(), new()];
        World.Add(new Node { Children = both });
        _robot.Game.Step(default, 0.02f);
        both[0].Parent!.Destroy();
        both[1].Enabled = false;
        _robot.Game.Step(default, 0.02f);
        // The first node fails in its start, two updates and its destruction, as Destroy still
        // lets the next update run; the disabled one misses that update.
        Assert.Equal([4, 3], both.Select(node => node.Calls));
        Assert.Equal(7, _robot.Get<Log>().TakeErrors().Length);
    }

    [Fact]
    public void Without_drawing_the_stage_lets_go_of_the_dead()
    {
        // Made in a method of its own, so that no local variable here keeps the image alive.
        WeakReference guest = ComeAndGo();
        for (int i = 0; i < 3000; i++)
            ComeAndGo();
        GC.Collect();
        Assert.False(guest.IsAlive);
    }

    private WeakReference ComeAndGo()
    {
        var guest = new Image();
        World.Add(guest);
        guest.Destroy();
        _robot.Game.Step(default, 0.001f);
        return new WeakReference(guest);
    }

    private Marked Numbered(uint number, double depth, Pass pass = Pass.Things) =>
        new()
        {
            Picture = _robot.Get<Pictures>().Hold(new Bitmap(2, 2)),
            Tint = new Colour(number),
            Z = depth,
            Pass = pass,
        };

    private string Drawn() =>
        string.Join(
            " | ",
            _robot
                .Frame.Runs.ToArray()
                .Select(run =>
                    $"{run.Pass}{(run.Raised ? " raised" : "")} "
                    + string.Join(' ', _robot.Frame.Sprites.Slice(run.Start, run.Count).ToArray().Select(sprite => sprite.Tint.Bits))
                )
        );

    private sealed class Marked : Image
    {
        /// <summary>
        /// Draws the number again, so that shadows show up in Drawn.
        /// </summary>
        protected override void DrawShadow(Frame frame) => Draw(frame);
    }

    private sealed class Faulty : Node, IUpdate
    {
        public int Calls { get; private set; }

        public void Update(float deltaTime) => Fail();

        protected override void OnStart() => Fail();

        protected override void OnDestroy() => Fail();

        /// <summary>
        /// Counts before throwing, so that a failed call is still in Calls.
        /// </summary>
        private void Fail() => throw new InvalidOperationException($"Call {++Calls}");
    }
}
