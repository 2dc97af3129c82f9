/*
 * Checks how places on the ship come into use: cleared areas, rooms made from old data,
 * placeholders for rooms not yet built, the tweens of rubble and parts, and a cabin that is full.
 * Most tests start an Aboard and call the view or manager directly, then run the game until the
 * change is complete. The test of the tweens does with a bare robot and a few nodes, since it
 * needs no ship.
 */
namespace Marivos.Tests;

public sealed class SiteTests
{
    private const int CargoHold = 104007;

    [Fact]
    public void The_cargo_hold_and_the_decorations_of_an_area_appear_when_it_is_cleared()
    {
        using var game = new Aboard(level: 60);
        FloorManager.ChangeLowerHold(true);
        Building hold = game.Buildings.GetBuilding(CargoHold)!;
        Assert.False(hold.buildingContainer.Shown);
        LockAreaView[] areas = [.. game.Ship.MarivosBody.FloorDic.Values.SelectMany(floor => floor.LockAreaViews.Values)];
        Node[] decorations = [.. areas.SelectMany(area => area.zhuangshi)];
        Assert.NotEmpty(decorations);
        // Compares the decorations with the inactive items of the whole ship, so the views must
        // have collected as many as are hidden, before anything is cleared.
        Assert.Equal(game.Ship.MarivosBody.All<LockAreaItem>().Count(item => !item.Active), decorations.Length);

        Array.ForEach(areas, area => area.OnClearBtnClick());
        game.Robot.Run(6);
        Assert.True(hold.buildingContainer.Shown);
        // The scale is checked too: a decoration that is active but has not finished growing would
        // fail.
        Assert.All(decorations, decoration => Assert.Equal((true, 1f), (decoration.Active, decoration.Scale)));
    }

    [Fact]
    public void A_room_made_from_old_data_is_neither_listed_nor_saved()
    {
        using var game = new Aboard();
        // The room comes back without Data, and neither the list nor the save knows of it.
        Assert.Null(game.Buildings.CreateBuildingByOldData(Aboard.Restaurant)!.Data);
        Assert.Null(game.Buildings.GetBuilding(Aboard.Restaurant, true));
        Assert.Null(game.Save.LoadBuildingData(Aboard.Restaurant));
        game.Build(Aboard.JuiceBar);
        // Once the room has really been built, old data yields no second one.
        Assert.Null(game.Buildings.CreateBuildingByOldData(Aboard.JuiceBar));
    }

    [Fact]
    public void A_placeholder_makes_its_view_once_and_puts_it_on_its_point()
    {
        using var game = new Aboard();
        MarivosFloor deck = game.Ship.MarivosBody.GetFloor(1);
        Node point = new() { Place = new(2, 1) };
        Node picture = new();
        var site = new BuildingPlaceholder
        {
            BId = Aboard.Cabin,
            optionViewPoint = point,
            Picture = picture,
            Children = [point, picture],
        };
        deck.Add(site);
        // The first refresh has no view yet, so it calls the factory.
        site.RefreshOptionView(() => MarkerTemplates.Slot(site.Get<Catalogue>(), ShipLooks.Plan.Slot(Aboard.Cabin), deck.Look));
        Assert.Null(site.Data);
        game.Build(Aboard.Cabin, level: 2);
        // The factory now throws, which proves that the view made before is kept. Data, null until
        // the cabin was built, then gives level 2.
        site.RefreshOptionView(() => throw new InvalidOperationException());
        // Hides the picture only; the option view is still expected to be shown.
        site.ShowPlaceholder(false);
        Assert.Equal(
            (point.WorldPlace, 2, false, true),
            (site.OptionView!.WorldPlace, site.Data!.Level, picture.Shown, site.OptionView.Shown)
        );
    }

    [Fact]
    public void A_single_piece_of_rubble_is_gone_and_a_single_part_is_there_within_one_step()
    {
        using var robot = new HeadlessRobot();
        Node rubble = new();
        Node part = new() { Active = false };
        // The part is inactive and so is the node two levels above it, so both must be switched on
        // before it can be seen.
        var whole = new Node { Active = false, Children = [new Node { Children = [part] }] };
        robot.Get<Stage>().World.Add(new Node { Children = [rubble, whole] });
        int done = 0;
        RubbishTween.RubbishItemTween(rubble, () => done++);
        RubbishTween.MeshRenderColorTween(part, () => done++);
        // Bounds the duration from both sides: after 0.25 neither callback has come, after 0.35
        // both have.
        robot.Run(0.25f);
        Assert.Equal((0, true), (done, part.Shown));
        robot.Run(0.1f);
        Assert.Equal((2, 0f), (done, rubble.Scale));
    }

    [Fact]
    public void A_guest_whose_cabin_is_taken_strolls_and_keeps_trying_it()
    {
        using var game = new Aboard(level: 5);
        Building cabin = game.Build(Aboard.Cabin);
        // Fills the cabin until it admits nobody, however many places it has.
        while (cabin.FsmImpl!.CanEnter())
            VisitorManager.I.CreateTestVisitor(BuildingType.GuestRoomLv1, RoleType.Normal1, Aboard.Cabin);
        Visitor tired = VisitorManager.I.CreateTestVisitor(1, RoleType.Normal2, Aboard.Cabin);
        game.Robot.Until(() => DeckFsmImpl.I.Holds(tired));
        tired.Data.StrollCount = 9;
        tired.Info.FinishConsult = true;
        DeckFsmImpl.I.AssignedTask(tired);
        // The count stays at 9: being turned away by a full cabin neither adds a stroll nor starts
        // the count again.
        Assert.Equal((true, 9), (tired.Is(VisitorFSMState.Stroll), tired.Data.StrollCount));
        // Nobody sends him again; he must get in by himself once a place is free.
        game.Robot.Until(() => cabin.FsmImpl.Holds(tired), 120);
    }
}
