namespace Marivos.Tests;

public sealed class LayoutTests
{
    private static Box Sized(float width, float height) =>
        new()
        {
            Width = width,
            Height = height,
            CatchesTaps = true,
        };

    [Fact]
    public void Nested_layouts_have_their_final_sizes_after_one_call_and_hidden_children_take_no_room()
    {
        Box last = Sized(30, 30);
        var row = new Line { Spacing = 10, Children = [Sized(100, 40), Sized(500, 500).Hidden(), Sized(50, 60)] };
        var grid = new Grid
        {
            CellSize = new(30),
            Spacing = new(5),
            Columns = 2,
            Children = [Sized(30, 30), Sized(30, 30), last],
        };
        var column = new Line
        {
            Down = true,
            Spacing = -20,
            Padding = new Padding(1, 2, 3, 4),
            Alignment = Vector2.UnitY,
            Pivot = Vector2.UnitY,
            Children = [new Box { Fills = true }, row, grid],
        };
        column.Arrange();
        Assert.Equal((new Vector2(160, 60), new Vector2(65, 65), new Vector2(164, 111)), (row.Extent, grid.Extent, column.Extent));
        Assert.Equal(new Vector2(1 + 15, -(2 + 60 - 20 + 35 + 15)), last.ToWorld());

        grid.Enabled = false;
        last.X = 99;
        column.Arrange();
        Assert.Equal(99, last.X);
    }

    [Fact]
    public void A_box_between_its_anchors_follows_its_parent_and_stays_put_when_it_is_anchored_anew()
    {
        var inner = new Box
        {
            Fills = true,
            OffsetMin = new(10, 20),
            OffsetMax = new(-30, -40),
        };
        var outer = new Box { Extent = new(200, 100), Children = [inner] };
        outer.Width = 400;
        Assert.Equal((new Vector2(360, 40), new Vector2(-10, -10)), (inner.Extent, inner.ToWorld()));

        inner.Reanchor(new(0.5f, 0), new(0.5f, 0));
        inner.Repivot(Vector2.Zero);
        Assert.Equal((new Vector2(360, 40), new Vector2(-10, -10)), (inner.Extent, inner.ToWorld(inner.Centre)));
    }

    [Theory]
    [InlineData(1920, 1080, 1)]
    [InlineData(2560, 1080, 1)]
    [InlineData(960, 1000, 0.5f)]
    public void The_kit_keeps_edges_at_the_edges_and_the_rest_in_the_middle(int width, int height, float scale)
    {
        using var rig = new CanvasRig(width, height);
        Kit k = rig.Kit;
        Box close = k.At(Side.TopRight).Close(1920 - 63, 62);
        Box strip = k.At(Side.Wide | Side.Bottom).Glass(new Rect(100, 1000, 1720, 60));
        Dialog dialog = k.Dialog(new Rect(600, 300, 700, 600), "Title");
        Box button = k.In(dialog).Button(new Rect(650, 750, 200, 100), "OK", Theme.Green);
        rig.Show(k.Root);
        Assert.Equal(new Vector2(width - 63 * scale, height - 62 * scale), close.ToWorld());
        Assert.Equal((width / scale - 200, 50 * scale), (strip.Width, strip.ToWorld().Y));
        Assert.Equal(new Vector2(width, height) / 2 + new Vector2(750 - 960, 540 - 800) * scale, button.ToWorld());
    }

    [Fact]
    public void Taps_go_to_the_front_most_by_sorting_order_and_never_beyond_a_clip()
    {
        using var rig = new CanvasRig();
        Box first = Sized(400, 400);
        Box second = Sized(400, 400);
        rig.Show(
            new Box
            {
                Extent = new(200),
                Clips = true,
                Children = [first, second],
            }
        );
        Canvas canvas = rig.Get<Stage>().Canvas;
        Assert.Same(second, canvas.Hit(new(960, 540)));
        first.SortingOrder = 1;
        Assert.Same(first, canvas.Hit(new(960, 540)));
        Assert.Null(canvas.Hit(new(960 + 150, 540)));
    }

    [Fact]
    public void In_Arabic_everything_changes_sides_except_what_says_otherwise_and_taps_follow()
    {
        using var rig = new CanvasRig();
        Kit k = rig.Kit;
        SlabButton button = k.Button(new Rect(100, 100, 200, 100), "OK", Theme.Green);
        Box map = k.Group(new Rect(1000, 400, 600, 400)).With(it => it.Reading = Reading.LeftToRight);
        Box pin = k.In(map).Group(Rect.Disc(1100, 600, 10));
        int taps = 0;
        button.Clicked += () => taps++;
        I18n.Init(SystemLanguageExtend.Arabic);
        rig.Show(k.Root);

        Assert.Equal((1720, 320 + 100), (button.ToWorld().X, pin.ToWorld().X));
        rig.Tap(new Vector2(200, 930));
        Assert.Equal(0, taps);
        rig.Tap(new Vector2(1720, 930));
        Assert.Equal(1, taps);
    }
}
