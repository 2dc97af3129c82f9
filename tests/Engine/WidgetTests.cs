using Utility;
using static Marivos.Engine.InputFieldBlend;

namespace Marivos.Tests;

public sealed class WidgetTests : IDisposable
{
    private readonly CanvasRig _rig = new();

    public void Dispose() => _rig.Dispose();

    [Theory]
    [InlineData(ItemLayout.Vertical, 3, 49, 4)]
    [InlineData(ItemLayout.Horizontal, 3, 49, 4)]
    [InlineData(ItemLayout.Grid, 9, 45, 12)]
    public void A_recycling_list_has_cells_only_between_its_markers(ItemLayout layout, int atTheTop, int firstAround50, int around50)
    {
        var list = new RecycleScrollRect
        {
            Extent = new Vector2(299),
            content = new Box { Extent = new Vector2(300) },
        };
        var maker = new Maker([new Box { Anchor = Vector2.One }, new Box { Anchor = Vector2.Zero }]);
        Array.ForEach(maker.Anchors, list.Add);
        _rig.Show(list).Init(maker, new LayoutData(100, layout, new Vector2(100)));
        list.RefreshView();
        Assert.Equal(Enumerable.Range(0, atTheTop), Shown());
        list.FocusItem(50);
        Assert.Equal(Enumerable.Range(firstAround50, around50), Shown());
        Assert.Equal(Shown().Count(), list.All<Cell>().Count);
        list.Init(maker, new LayoutData(2, layout, new Vector2(100)));
        list.FocusItem(0);
        Assert.Equal([0, 1], Shown());

        IEnumerable<int> Shown() => list.content.All<Cell>().Select(cell => cell.Number).Order();
    }

    [Theory]
    [InlineData(ContentType.IntegerNumber, "-1a2-.3", "-123", "-123")]
    [InlineData(ContentType.DecimalNumber, "1.2.3", "1.23", "1.23")]
    [InlineData(ContentType.Name, " Zoë  O'Neil2", "Zoë O'Neil", "Zoë O'Neil")]
    [InlineData(ContentType.EmailAddress, "a b@c@..d", "ab@c.d", "ab@c.d")]
    [InlineData(ContentType.Pin, "12x3", "123", "***")]
    public void A_field_takes_only_what_suits_its_content(ContentType content, string typed, string taken, string shown)
    {
        InputFieldBlend field = _rig.Show(
            new InputFieldBlend
            {
                Width = 400,
                Height = 60,
                m_ContentType = content,
                textComponent = new TextBlend(),
                placeholder = new TextBlend(),
            }
        );
        field.Init();
        _rig.Run(0.1f);
        _rig.Tap(field);
        _rig.Step(default(Input) with { Typed = typed });
        TextInput input = field.All<TextInput>().Single();
        Assert.Equal((taken, shown), (input.Text, input.Label.Text));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_maskable_text_is_cut_off_by_its_window(bool maskable)
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen { AtlasSize = 512 } });
        var text = new TextBlend { text = "Ahoy", Maskable = maskable };
        robot
            .Get<Stage>()
            .Canvas[EUILayer.overlay]
            .Add(
                new Box
                {
                    Extent = new Vector2(20),
                    Clips = true,
                    Children = [text],
                }
            );
        robot.Run(0.1f);
        robot.Draw();
        Assert.Equal(maskable, robot.Frame.Runs.ToArray().Any(run => run.Clip != Clip.None));
    }

    [Fact]
    public void A_picture_slides_and_a_coin_spins_with_the_time()
    {
        Picture dot = _rig.Get<Pictures>().Hold(new Bitmap(4, 4));
        UVImage band = _rig.Show(
            new UVImage
            {
                Picture = dot,
                uSpeed = 0.5f,
                Children = [new Rotate()],
            }
        );
        UVImage tiles = _rig.Show(
            new UVImage
            {
                Picture = dot,
                uSpeed = 0.5f,
                Tiled = true,
            }
        );
        _rig.Run(1.76f);
        Assert.Equal((0.9, 0, -1), (Math.Round(band.curU, 3), tiles.curU, Math.Round(band.ScaleX, 3)));
        _rig.Get<GameLoop>().Helper.Pause = true;
        _rig.Run(1);
        Assert.Equal(0.9, band.curU, 3);
    }

    [Fact]
    public void Tiles_of_exactly_one_class_are_listed_column_by_column_inside_the_map()
    {
        TileBase[] tiles = [new(), new(), new TilePro(ETileType.building), new()];
        GridCell[] cells = [new(0, 3), new(-1, 4), new(-1, 3), new(1, 3)];
        var map = new TileMap(new GridCell(2, 2), default) { Origin = new GridCell(-1, 3), Tiles = cells.Zip(tiles).ToDictionary() };
        Assert.Equal([tiles[1], tiles[0]], map.GetTiles<TileBase>());
        Assert.Same(tiles[2], Assert.Single(map.GetTiles<TilePro>()));
    }

    [Fact]
    public void The_walking_bench_sends_the_chosen_marker_to_a_click()
    {
        TileTestQuarn Map(ELayer layer, int cells) => new() { layer = layer, BaseMap = new TileMap(new GridCell(cells, cells), default) };
        Node[] markers = [new() { Name = "Capsule" }, new() { Name = "Capsule2" }, new() { Name = "Capsule3" }];
        var room = new Node { Children = [Map(ELayer.building, 2), LayerHandle.Blocking(-Vector2.One, new Vector2(2))] };
        var deck = new Node { Children = [Map(ELayer.area, 12), room, .. markers] };
        _rig.Get<Stage>().World.Add(deck);
        var bench = new JPSUtility();
        using var scope = new SmallScope(small => small.Serve(bench), _rig.Get<TilemapSettingsModel>().ThisScope);
        scope.Pelorn();
        bench.SetRoot(deck);
        bench.AddChildren(room);
        bench.Bake();
        _rig.Step(default(Input) with { Typed = "2" });
        _rig.Tap(_rig.Get<Camera>().ToScreen(new Vector2(-2, 0)));
        _rig.Run(3);
        Assert.InRange(Vector2.Distance(markers[1].Place, new Vector2(-2, 0)), 0, 0.3f);
        Assert.Equal(default, markers[0].Place);
        _rig.Step(default(Input) with { Typed = "n" });
        Assert.All(markers, marker => Assert.Same(room, marker.Parent));
    }

    private sealed record Maker(Node[] Anchors) : ItemManager
    {
        public Func<IItemEntity> Prefab => () => new Cell();

        public object?[] GetEntityParams(int index) => [index];
    }

    private sealed class Cell : Box, IItemEntity
    {
        public Box RectTransform => this;
        public ItemData ItemData { get; set; }
        public int Number { get; private set; }

        public void ItemShow(object?[] args) => Refresh(args);

        public void ItemHide() => Number = -1;

        public void Refresh(object?[] args) => Number = (int)args[0]!;
    }
}
