namespace Marivos.Tests;

public sealed class BuildingModeTests
{
    [Fact]
    public void The_robot_builds_upgrades_and_decorates_a_restaurant()
    {
        using Aboard game = Managing.Rich();
        BuildingConfig config = game.Buildings.GetBuildingInfo(Aboard.Restaurant)!;
        game.Ship.GetBuildingOptionView(Aboard.Restaurant)!.Focus();
        game.Robot.Run(1.5f);
        game.Tap("Slot102001/buildBtn");
        Assert.True(game.Ship.PauseMark);
        game.Tap("buildingBtn");
        game.AssertBackAboard();
        game.Pass(config.BuildTime);
        game.Robot.Run(4);

        game.Tap("Slot102001/upgradeBtn", "buildingBtn");
        game.Pass(config.LvInfos[1].UpgradeTime);
        game.Robot.Run(1);
        Building room = game.Buildings.GetBuilding(Aboard.Restaurant)!;
        Assert.Equal(2, room.Data.Level);

        game.Tap("Slot102001/upgradeBtn", "DiyBtn");
        DIYItemInfo floor = OpenFloor(game, room);
        game.Tap("style1/FDesBtn", "style1/PayBtn", "BackUpGradeBtn", "BackUpGradeBtn", "backBtn");
        game.AssertBackAboard();
        Assert.Equal((1, 1), (room.Data.GetCurDIYItemOrderId("Floor"), room.FindTrigger("Floor")!.DIYOrder));
        int spent = config.CoinCost + config.LvInfos[1].CoinCost + floor.Details[1].Value;
        Assert.Equal(Managing.Purse - spent, game.Save.GetCoin().ToDouble(), 1.0);
    }

    [Theory, InlineData(0, true), InlineData(-1, false)]
    public void A_build_takes_exactly_its_price(int beyond, bool built)
    {
        using Aboard game = Managing.Rich();
        int coins = game.Buildings.GetBuildingInfo(Aboard.Restaurant)!.CoinCost + beyond;
        game.Save.PropertySaveData.Coin = coins.ToBigNum();
        game.Screen.OpenBuild(Aboard.Restaurant);
        game.Tap("buildingBtn");
        Assert.Equal(built, game.Buildings.GetBuilding(Aboard.Restaurant, true) != null);
        Assert.Equal((built ? 0 : coins).ToBigNum(), game.Save.GetCoin());
    }

    [Fact]
    public void Whoever_waits_for_the_only_engineer_builds_as_soon_as_the_time_is_up()
    {
        using Aboard game = Managing.Rich();
        Building upgraded = game.Build(Aboard.Cabin);
        game.Buildings.BuildingUpgrade(upgraded);
        game.Screen.OpenBuild(Aboard.Restaurant);
        game.Tap("buildingBtn");
        var offer = game.Robot.Get<BuyEngineerUIExecutor>();
        Assert.True(offer.IsShowing);
        Assert.Equal(0, ((DiyPanel)game.Screen.GetPanel()!).rightObj.Alpha); // the offer shows the diamonds in the same place
        Badge work = ((BuyEngineerPanel)offer.GetPanel()!).Site;
        string atFirst = work.Text;
        game.Robot.Run(1);
        Assert.NotEqual(atFirst, work.Text);

        game.Pass(upgraded.Data.WorkLeft.TotalSeconds);
        game.Robot.Run(1);
        Assert.False(offer.IsShowing);
        game.Tap("buildingBtn");
        Assert.NotNull(game.Buildings.GetBuilding(Aboard.Restaurant, true));
        game.Robot.Run(1);
        Assert.Equal((2, 1), (upgraded.Data.Level, game.Buildings.BusyBuildEngineer));
    }

    [Fact]
    public void A_style_beyond_the_purse_shows_it_until_the_purse_is_filled()
    {
        using Aboard game = Managing.Rich();
        Building room = game.Manage(Aboard.Restaurant);
        game.Tap("DiyBtn");
        int price = OpenFloor(game, room).Details[1].Value;
        game.Tap("style1/FDesBtn");
        var button = (PriceButton)game.Robot.Find("style1/PayBtn")!;
        foreach (int missing in (int[])[0, 1, 0])
        {
            game.Save.PropertySaveData.Coin = (price - missing).ToBigNum();
            game.Robot.Run(0.1f);
            Assert.Equal(missing > 0, button.Poor);
        }
    }

    [Fact]
    public void A_tap_beside_the_room_leads_back_aboard_and_one_on_its_wall_does_not()
    {
        using Aboard game = Managing.Rich();
        Building room = game.Manage(Aboard.Restaurant);
        RoomRim rim = room.Children.OfType<RoomRim>().Single();
        IScreen window = game.Robot.Get<IScreen>();
        Vector2[] dark =
        [
            .. Enumerable
                .Range(1, 19 * 39)
                .Select(step => new Vector2(window.Width * (step % 39 + 1) / 40f, window.Height * (step / 39 + 1) / 20f))
                .Where(pixel => game.Robot.Get<Pointer>().Hit(pixel) is MarivosCover),
        ];
        game.Robot.TapAt(dark.First(IsInTheRoom));
        game.Robot.Run(1.6f);
        Assert.Equal(DIYMode.Upgrade, game.Ship.CurDiyMode);
        game.Robot.TapAt(dark.First(pixel => !IsInTheRoom(pixel)));
        game.Robot.Run(1.6f);
        game.AssertBackAboard();

        bool IsInTheRoom(Vector2 pixel) => rim.Encloses(game.Robot.Get<Camera>().ToWorld(pixel));
    }

    [Fact]
    public void The_wheel_does_not_zoom_while_a_room_is_managed_even_if_the_player_comes_from_outside()
    {
        using Aboard game = Managing.Rich();
        game.Build(Aboard.Restaurant);
        game.Save.SailingSaveData.IsAtWharf = false;
        game.Save.SailingSaveData.DuaTime = 600;
        FloorManager.ChangeOutside(true);
        game.Screen.OpenUpgrade(Aboard.Restaurant);
        game.Robot.Run(2);
        Camera camera = game.Robot.Get<Camera>();
        float size = camera.Size;
        game.Robot.Wheel(new Vector2(200, 500), 2);
        Assert.Equal(size, camera.Size);
        game.Tap("backBtn");
        size = camera.Size;
        game.Robot.Wheel(new Vector2(200, 500), 2);
        Assert.NotEqual(size, camera.Size);
    }

    [Theory, InlineData("backBtn"), InlineData("closeBtn"), InlineData(null)]
    public void Whoever_has_only_looked_at_a_room_is_back_in_the_same_place_and_sees_all_that_the_view_holds(string? wayBack)
    {
        using Aboard game = Managing.Rich();
        game.Build(Aboard.Restaurant);
        var view = game.Robot.Get<SceneViewCtrl>();
        view.Focus(new Vector2(3, 2), 6);
        game.Robot.Until(() => !view.IsFocus, 5);
        Camera camera = game.Robot.Get<Camera>();
        Vector2 before = camera.Place;
        game.Screen.OpenUpgrade(Aboard.Restaurant);
        game.Robot.Run(2);
        Assert.True(Vector2.Distance(before, camera.Place) > 1);
        if (wayBack == null)
            game.Robot.Escape();
        else
            game.Robot.Tap(wayBack, 2);
        game.Robot.Run(3);
        game.AssertBackAboard();
        Assert.True(Vector2.Distance(before, camera.Place) < 0.1f);
        Assert.Equal(view.GetCurSizeMax, camera.Size, 0.1f);
    }

    [Fact]
    public void A_room_that_is_opened_while_the_view_follows_a_guest_comes_into_view()
    {
        using Aboard game = Managing.Rich();
        Building room = game.Build(Aboard.Restaurant);
        Node guest = new() { Place = room.WorldPlace + new Vector2(20, 0) };
        game.Robot.Get<Stage>().World.Add(guest);
        game.Robot.Get<SceneViewCtrl>().Follow(guest);
        game.Robot.Run(1);
        game.Screen.OpenUpgrade(Aboard.Restaurant);
        game.Robot.Run(2);
        Vector2 heart = game.Robot.PixelOf(room, room.Children.OfType<RoomRim>().Single().Heart);
        IScreen window = game.Robot.Get<IScreen>();
        Assert.InRange(heart.X, 0, window.Width);
    }

    [Fact]
    public void An_upgrade_under_way_is_not_paid_twice()
    {
        using Aboard game = Managing.Rich();
        game.Save.AddBuildEngineer();
        game.Buildings.BuildingUpgrade(game.Build(Aboard.Restaurant));
        game.Screen.OpenUpgrade(Aboard.Restaurant);
        game.Robot.Run(1);
        var button = (Button)game.Robot.Find("buildingBtn")!;
        Assert.False(button.Interactable);
        button.Interactable = true;
        game.Tap("buildingBtn");
        Assert.Equal(Managing.Purse.ToBigNum(), game.Save.GetCoin());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_style_that_was_only_tried_goes_however_the_screen_closes(bool byKey)
    {
        using Aboard game = Managing.Rich();
        Building room = game.Manage(Aboard.Restaurant);
        game.Tap("DiyBtn");
        OpenFloor(game, room);
        game.Tap("style2/FDesBtn");
        Assert.Equal(2, room.FindTrigger("Floor")!.DIYOrder);
        if (byKey)
            game.Robot.Escape();
        else
            game.Screen.Hide(hard: true);
        game.AssertBackAboard();
        Assert.Equal((0, false), (room.FindTrigger("Floor")!.DIYOrder, room.Raised));
    }

    [Fact]
    public void Each_break_for_a_style_is_saved_and_the_last_one_gives_it()
    {
        using Aboard game = Managing.Rich();
        Building room = game.Manage(Aboard.Restaurant);
        game.Tap("DiyBtn");
        DIYItemInfo floor = OpenFloor(game, room);
        ((DIYDesItem)game.Robot.Find("style1")!).Init(floor.Details[1] with { PayType = PayType.video, Value = 2 }, "Floor", room, []);
        game.Tap("style1/FDesBtn");
        for (int watched = 1; watched <= 2; watched++)
        {
            game.Tap("style1/PayBtn");
            game.Robot.Run(4);
            BuildingSaveData saved = game.Save.LoadBuildingData(Aboard.Restaurant)!;
            Assert.Equal((watched, watched - 1), (saved.GetDIYOrderVideoCount("Floor", 1), saved.GetCurDIYItemOrderId("Floor")));
        }
    }

    [Theory, InlineData(Aboard.Cabin), InlineData(Aboard.JuiceBar)]
    public void No_pin_of_a_room_covers_another(int id)
    {
        using var game = new Aboard(12);
        Building room = game.Build(id);
        room.ShowDIYOption(true);
        Vector2[] pins = [.. room.All<DIYOptionView>().Select(pin => pin.WorldPlace)];
        Assert.True(pins.Length > 1);
        Assert.All(pins.Index(), pin => Assert.DoesNotContain(pins[..pin.Index], other => Vector2.Distance(other, pin.Item) < 0.8f));
    }

    private static DIYItemInfo OpenFloor(Aboard game, Building room)
    {
        DIYOptionView pin = room.All<DIYOptionView>().First(pin => pin.CustomId == "Floor");
        game.Robot.Tap(pin.btn);
        game.Robot.Run(1);
        return game.Robot.Get<AssetsManager>().GetDIYItemInfo(pin.BType, pin.DiyName)!;
    }
}
