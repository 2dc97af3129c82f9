namespace Marivos.Tests;

/// <summary>A ground of 8 by 8 cells around its zero point, with a counter of 2 by 2 in the middle.</summary>
public sealed class PathFinderTests
{
    private static readonly TilemapSettings Settings = new();

    private readonly Node _ground = new();
    private readonly PathFinder _finder = new();
    private readonly LayerHandle _counter = Thing(new Vector2(-1), new Vector2(2), z: -3);
    private readonly List<string> _calls = [];

    public PathFinderTests() => Bake(_counter);

    [Theory]
    [InlineData(3.1f, 0.1f, 3.25f, 0.25f)] // round the counter, to the middle of the cell
    [InlineData(3, 1, 2.75f, 0.75f)] // a shared edge belongs to the lower cell
    [InlineData(0.9f, 0.2f, 1.25f, 0.25f)] // inside the counter: the nearest free cell
    [InlineData(-3.1f, 0.4f, -3.1f, 0.4f)] // the same cell: the exact place
    public void A_walk_keeps_off_the_furniture_and_ends_once(float along, float across, float endAlong, float endAcross)
    {
        Node guest = Guest(-3.25f, 0.25f);
        Assert.True(Send(guest, along, across));
        for (int i = 0; i < 200; i++)
        {
            _finder.OnUpdate(0.02f);
            Vector2 at = Vector2.Abs(Cells.FromUnits(guest.Place));
            Assert.True(MathF.Max(at.X, at.Y) > 0.99f);
        }
        Assert.InRange(Vector2.Distance(Cells.FromUnits(guest.Place), new Vector2(endAlong, endAcross)), 0, 0.001);
        Assert.Equal("arrived", Assert.Single(_calls));
    }

    [Fact]
    public void Pauses_hold_a_walk_and_those_that_are_replaced_or_impossible_call_nobody()
    {
        Node guest = Guest(-3, -3);
        Send(guest, 3, 3);
        Send(guest, 3, -3);
        _finder.PasueAllPlayerTweener(true);
        _finder.OnUpdate(9);
        Assert.Equal(Cells.ToUnits(new Vector2(-3)), guest.Place);
        _finder.PasueAllPlayerTweener(false);
        _finder.OnUpdate(9);
        Assert.False(Send(guest, 9, 0));
        Send(guest, 3, 3);
        Bake(LayerHandle.Blocking(new Vector2(0, -4), new Vector2(0.1f, 8)));
        Assert.False(Send(guest, -3, 3));
        _finder.PasueAllPlayerTweener(false);
        _finder.OnUpdate(9);
        Assert.Equal(["arrived", "[寻路错误] Ann错误情况,目标点为空 (the target is off the grid)"], _calls);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_walk_goes_round_what_is_put_in_its_way(bool paused)
    {
        Node guest = Guest(-3.25f, 2.75f);
        Send(guest, 3.25f, 2.75f);
        _finder.OnUpdate(0.2f);
        _finder.PasueAllPlayerTweener(paused);
        Bake(Thing(new Vector2(-1, 2), new Vector2(2)));
        _finder.AvoidNewObstacles();
        Assert.Equal(!paused, _finder.IsWalking(guest));
        _finder.PasueAllPlayerTweener(false);
        for (int i = 0; i < 200; i++)
        {
            _finder.OnUpdate(0.02f);
            Assert.False(Cells.FromUnits(guest.Place) is { X: > -0.99f and < 0.99f, Y: > 2.01f });
        }
        Assert.Equal("arrived", Assert.Single(_calls));
    }

    [Fact]
    public void Whoever_has_something_put_down_on_them_steps_out_of_it_and_then_goes_round()
    {
        Node guest = Guest(3.25f, -1.75f);
        Send(guest, -3.25f, -1.75f);
        _finder.OnUpdate(1.31f);
        Assert.InRange(Cells.FromUnits(guest.Place).X, -1.3f, -1.1f);
        Bake(Thing(new Vector2(-2, -3), new Vector2(1, 6)));
        _finder.AvoidNewObstacles();
        for (int i = 0; i < 300; i++)
        {
            _finder.OnUpdate(0.02f);
            Assert.False(Cells.FromUnits(guest.Place) is { X: > -1.99f and < -1.01f, Y: > -2.99f and not (> -1.8f and < -1.7f) });
        }
        Assert.Equal("arrived", Assert.Single(_calls));
    }

    [Fact]
    public void People_stand_before_or_behind_the_counter_and_the_lowest_in_front()
    {
        Node[] guests = [Guest(1.2f, 0), Guest(-1.2f, -1.2f), Guest(-1.2f, 0), Guest(-3.9f, 3.9f)];
        _finder.OnUpdate(0);
        Assert.Equal([-2.01, -3.02, -3.01, -0.01], guests.Select(guest => Math.Round(guest.Z, 4)));
    }

    [Fact]
    public void Things_are_ranked_from_the_far_end_after_those_that_do_not_sort()
    {
        var map = new TileTestQuarn { BaseMap = new TileMap(new GridCell(8, 8), default) };
        LayerHandle[] things =
        [
            Thing(new(0, 0), Vector2.One),
            Thing(new(0.5f, 2), Vector2.One),
            Thing(new(3, 0), Vector2.One),
            new() { RenderSort = false },
        ];
        _ground.Add(map);
        map.SetAxisZ(Settings.MatrixView, Settings.LayerRate, things);
        Assert.Equal([-4, -3, -2, -1], things.Select(thing => thing.Z));
    }

    [Fact]
    public void An_agent_tells_each_stretch_that_it_is_seen_on_and_then_the_end()
    {
        var guest = new Node { Z = 7 };
        var agent = new Agent2D(guest) { Path = [Vector2.Zero, new(1, 0), new(1, 1), new(0, 2), new(0, 1)] };
        agent.SetCall(() => _calls.Add("arrived"), facing => _calls.Add($"{facing}"), stretch => _calls.Add($"{stretch}"));
        agent.DoPath(1);
        Array.ForEach([0.2f, 0.2f, 2, 9, 9], agent.OnUpdate);
        Assert.Equal(("0 Right 2 LeftUp 3 Down arrived", new Vector2(0, 1), 7), (string.Join(' ', _calls), guest.Place, guest.Z));
    }

    [Theory, InlineData(-0.5, -1), InlineData(0.5, 1), InlineData(0.49, 0)]
    public void Only_two_footprints_count_and_half_a_depth_rounds_away_from_zero(double z, double rounded)
    {
        var sofa = new LayerHandle { Z = z, Obstacles = [new(new(2), new(0)), new(new(2), new(1, -3)), new(new(2), new(9))] };
        ObstacleBound bound = sofa.GetBounds(Matrix3x2.Identity, _ground, 1);
        Assert.Equal((2, rounded), (bound.FrontRect.Length, bound.RenderZDepth));
        Assert.Equal([new(0, -2), new(1, -1), new(0, -4)], [bound.LeftPos, bound.RightPos, bound.MinPos]);
    }

    private static LayerHandle Thing(Vector2 corner, Vector2 size, double z = 0) =>
        new()
        {
            Obstacles = [ObstacleData.OfCells(corner, size)],
            BoundRect = new ObstacleData(size, default),
            Z = z,
        };

    private void Bake(LayerHandle obstacle) => _finder.Bake(Settings, ELayer.area, new GridCell(8, 8), default, [obstacle], _ground);

    private Node Guest(float along, float across)
    {
        var guest = new Node { Name = "Ann", Place = Cells.ToUnits(new Vector2(along, across)) };
        _finder.Join(guest);
        return guest;
    }

    private bool Send(Node guest, float along, float across) =>
        _finder.PointDown(
            guest,
            guest.Place,
            Cells.ToUnits(new Vector2(along, across)),
            2,
            null,
            () => _calls.Add("arrived"),
            (complaint, _) => _calls.Add(complaint)
        );
}
