/*
 * Plays whole port calls in a headless game: recruits are confirmed, the ship casts off, sails and
 * arrives, and the tests look at passengers, quay, light, port buildings, liveries and allocations
 * on the way. SetSail and Arrive carry most voyages; between them a test waits until
 * Voyage.IsAtWharf turns false. The managers are reached through static instances, so the Aboard
 * made for the test has to exist first and is disposed after it. Casting off brings the view to
 * floor 1, so tests that need the outside view must switch back.
 */
namespace Marivos.Tests;

public sealed class WharfTests : IDisposable
{
    private readonly Aboard _game = new();

    /// <summary>
    /// Field initialisers run before this body, so the game behind FloorManager is already up.
    /// </summary>
    public WharfTests() => FloorManager.ChangeOutside(true);

    private static MarivosShipCtrl Ship => ShipAndWharfManager.I.ShipCtrl;
    private static WhartCtrl Wharf => Ship.wharfCtrl;
    private static ICollection<Visitor> Passengers => VisitorManager.I.AllVisitors.Values;
    private HeadlessRobot Robot => _game.Robot;
    private SailingSaveData Voyage => _game.Save.SailingSaveData;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The three cases are an empty voyage, a small party and one larger than the wharf holds. Of
    /// 23 recruits 20 stand on the wharf and 3 are aboard at once, and on arrival no more than 11
    /// are counted by ExitVisitorCount, though all 23 must be gone in the end.
    /// </summary>
    [Theory]
    [InlineData(0), InlineData(3), InlineData(23)]
    public void Passengers_board_the_ship_casts_off_and_they_leave_in_the_next_port(int recruits)
    {
        SetSail(recruits);
        Assert.Equal(Math.Min(recruits, 20), Wharf.Children.Count(child => child is Visitor));
        Robot.Until(() => !Voyage.IsAtWharf, 20);
        Assert.Equal((1, false), (FloorManager.CurFloorId, Wharf.Active));
        Assert.Equal(recruits, Passengers.Count(visitor => visitor is { Destroyed: false, Scale: 1, FsmImpl: not null, Data.Floor: 1 }));
        Assert.Equal(recruits, _game.Save.VisitorIdSaveData.AllIds.Count);

        Arrive();
        Assert.Equal(
            (FloorManager.Outside, PortType.Boston, 8.22f),
            (FloorManager.CurFloorId, Wharf.PortType, MathF.Round(Robot.Get<Camera>().Size, 2))
        );
        // With no recruits nobody ever steps onto the wharf, so the second half of the condition
        // ends the wait at once.
        Robot.Until(() => Wharf.Children.Any(child => child is Visitor) || recruits == 0, 4);
        Assert.Equal(Math.Min(recruits, 11), MarivosManager.I.ExitVisitorCount);
        Robot.Until(() => Passengers.Count == 0, 20);
        // The saved ids must go along with the visitors, or a later start would still list them.
        Assert.Empty(_game.Save.VisitorIdSaveData.AllIds);
    }

    [Fact]
    public void A_straggler_still_comes_aboard_and_starts_no_second_departure()
    {
        SetSail(3);
        Visitor late = VisitorManager.I.AtPortVisitorsList[2];
        Robot.Run(1.2f);
        // Stopped in the middle of boarding, this guest can't reach the ship by walking.
        late.StopWharfWalks();
        Robot.Until(() => !Voyage.IsAtWharf, 20);
        Assert.Equal((false, 1), (late.Destroyed, late.Data.Floor));
        FloorManager.ChangeOutside(true);
        // A second departure would bring the view back to floor 1 in this time, as the first one
        // did.
        Robot.Run(6);
        Assert.True(FloorManager.IsOutsideNow());
    }

    [Fact]
    public void Who_has_time_left_stays_aboard()
    {
        VisitorConfig special = Robot
            .Get<Tables>()
            .Rows<VisitorConfig>("VisitorConfig")
            .First(row => row is { IsSpecial: true, Duration: > 600 });
        _game.Save.SolicitingSaveData.ConfirmInfos.Add(
            new VisitorInfo(0, special.RoleType, BuildingType.None, UICommon.NoBId, special.SkName, true, special.Duration)
        );
        // The special guest is already confirmed, so three people sail. The two common ones leave
        // in port, and the long Duration keeps the third aboard.
        SetSail(2);
        Robot.Until(() => !Voyage.IsAtWharf, 20);
        Arrive();
        Robot.Run(20);
        Assert.Equal(special.RoleType, Assert.Single(Passengers).Info.RoleType);
    }

    /// <summary>
    /// Paused right after SetSail, the departure must not advance for 6 seconds. Once resumed it
    /// still needs its full time, between 3.7 and 4.1 seconds, so time spent paused doesn't count.
    /// </summary>
    [Fact]
    public void A_pause_holds_the_gangway()
    {
        SetSail(0);
        _game.Ship.Pause("test");
        Assert.False(Robot.Within(6, () => !Voyage.IsAtWharf));
        _game.Ship.Resume("test");
        Assert.False(Robot.Within(3.7f, () => !Voyage.IsAtWharf));
        Assert.True(Robot.Within(0.4f, () => !Voyage.IsAtWharf));
    }

    [Fact]
    public void The_quay_slips_away_once_the_gangways_are_in_and_the_next_lies_in_its_place()
    {
        SetSail(0);
        // At 1.4 seconds the water churns and the funnels smoke while the quay still lies at the
        // origin. By 3.6 seconds it has moved more than 1 to the side.
        Robot.Run(1.4f);
        Assert.Equal((default(Vector2), true), (Wharf.Place, Ship.Departure.Churn.Shown));
        Assert.Contains(Ship.All<FullSteam>(), smoke => smoke.Shown);
        Robot.Run(2.2f);
        Assert.True(Wharf.X > 1);
        Robot.Until(() => !Voyage.IsAtWharf, 1);
        Arrive();
        // The same Wharf node serves the next port, so its place must be back at the origin and
        // the signs of departure gone.
        Assert.Equal((default(Vector2), false), (Wharf.Place, Ship.Departure.Churn.Shown));
        Assert.DoesNotContain(Ship.All<FullSteam>(), smoke => smoke.Shown);
    }

    [Fact]
    public void The_deck_lies_at_a_pier_only_in_port()
    {
        Waterside water = _game.Ship.MarivosBody.GetFloor(1).Look.Waterside;
        FloorManager.ChangeFloor1(true);
        Assert.Equal((true, false, false), Seen());
        FloorManager.ChangeOutside(true);
        SetSail(0);
        Robot.Until(() => !Voyage.IsAtWharf, 20);
        // Passing must have faded in fully, since Seen asks for an Alpha of exactly 1.
        Robot.Run(12);
        Assert.Equal((false, true, true), Seen());
        Arrive();
        FloorManager.ChangeFloor1(true);
        Assert.Equal((true, false, false), Seen());

        (bool Pier, bool Foam, bool Dolphins) Seen() =>
            (water.Pier != null, water.Wash.Active, water.Passing is { Active: true, Alpha: 1 });
    }

    [Fact]
    public void A_ports_light_stays_in_that_port()
    {
        Wharf.DisplayPort(PortType.HongKong);
        AmbientLight dusk = Robot.Get<Stage>().World.AmbientLight;
        Assert.NotEqual(AmbientLight.Noon, dusk);
        // LightOf switches the floor to read its light. The outside is asked last, so the game is
        // left outside when SetSail follows.
        Assert.Equal((AmbientLight.Noon, dusk), (LightOf(1), LightOf(FloorManager.Outside)));
        SetSail(0);
        Robot.Until(() => !Voyage.IsAtWharf, 20);
        Assert.Equal(AmbientLight.Noon, LightOf(FloorManager.Outside));

        AmbientLight LightOf(int floor)
        {
            FloorManager.ChangeFloor(floor, true);
            return Robot.Get<Stage>().World.AmbientLight;
        }
    }

    [Fact]
    public void Whom_a_card_shows_comes_aboard_and_keeps_that_look()
    {
        SetSail(6);
        List<Visitor> party = [.. VisitorManager.I.AtPortVisitorsList];
        // The first five guests wear the faces 0 to 4 of their cards. The sixth has no card, so
        // FaceOnCard stays null and the look follows from the visitor's id.
        Assert.Equal([0, 1, 2, 3, 4, party[5].Info.Id], party.Select(guest => guest.PersonSk.Number));
        Assert.Equal([0, 1, 2, 3, 4, null], party.Select(guest => _game.Save.LoadVisitorInfo(guest.Info.Id)!.FaceOnCard));
    }

    [Fact]
    public void A_preview_takes_the_gardens_place_until_it_is_dropped()
    {
        Wharf.SetPortPrefab(PortType.Venice, true);
        Ship.SetPortCamera(PortType.Venice);
        Node garden = Wharf.GetCurPortCtrl!.Gardens.Children[0];
        Robot.Tap("portBuildBtn2", 2);
        // Tapping the second build button hides both the garden and building place 3 while the
        // preview stands.
        Assert.Equal(("Venice_Building_2", false, false), (Wharf.PreviewBuilding!.Name, garden.Active, Wharf.BuildTran(3)!.Active));
        Wharf.ReleaseBuilding(2);
        // A count of one shows that the preview node was removed and not just hidden.
        Assert.Equal((1, true, true), (Wharf.GetCurPortCtrl.GetConParent.Children.Count, garden.Active, Wharf.BuildTran(3)!.Active));
    }

    [Fact]
    public void What_is_under_construction_is_not_shown()
    {
        // The save is filled before DisplayPort, which builds the port from it. Levels 1 to 3 are
        // unlocked, but 3 is still marked as being built, so just 1 and 2 appear.
        _game.Save.PortBuildingData.UnLockPortLevelDic[PortType.Egypt] = [1, 2, 3];
        _game.Save.PortBuildingData.PortBuildData[PortType.Egypt] = new PortBuildInfo { BuildId = 3, IsPlayAnima = true };
        Wharf.DisplayPort(PortType.Egypt);
        Assert.Equal([1, 2], Wharf.GetCurPortCtrl!.GetConParent.All<PortBuildingItem>().Select(building => building.ItemIndex));
    }

    [Fact]
    public void A_livery_is_worn_when_it_comes_alone_and_made_only_once()
    {
        var skins = Robot.Get<MarivosSkinManager>();
        // A skin that comes as part of a merge gift is only added and leaves the current one on.
        // Frog, added without that flag, is put on at once and hides the foredeck.
        skins.AddSkin(MarivosSkinType.Xmas, default, default, isMergeGift: true);
        Assert.Equal(MarivosSkinType.Original, _game.Save.MarivosSkinSaveData.CurSkin);
        skins.AddSkin(MarivosSkinType.Frog, default, default, isMergeGift: false);
        Assert.Equal((true, false), (Ship.Skin.Find("MarivosSkin_Frog")!.Active, Ship.Skin.foredeckCon.Active));
        skins.ChangeSkin(MarivosSkinType.Original);
        // Changing back must show the existing original skin again. A second copy would make
        // Single fail.
        Assert.True(Assert.Single(Ship.Skin.All<OriginalSkinCtrl>()).Active);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_outside_view_makes_no_garbage(bool docked)
    {
        if (!docked)
        {
            SetSail(0);
            Robot.Until(() => !Voyage.IsAtWharf, 20);
            FloorManager.ChangeOutside(true);
        }
        Robot.Run(3);
        // The figure that counts is the middle one of 21 sorted frames, so up to ten frames may
        // allocate without failing the test. The array is made before measuring starts and adds
        // nothing to the counts.
        long[] bytes = new long[21];
        for (int frame = 0; frame < bytes.Length; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Robot.Step(default);
            Robot.Draw();
            bytes[frame] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        // Now and then somebody begins something new.
        Assert.Equal(0, bytes.Order().ElementAt(bytes.Length / 2));
    }

    /// <summary>
    /// Enters the recruits and the end port before PrepareSail, which starts the departure with
    /// what it finds there. Recruits are added to those already confirmed, so a test can put in its
    /// own guest first.
    /// </summary>
    private void SetSail(int recruits)
    {
        for (int i = 0; i < recruits; i++)
            _game.Save.SolicitingSaveData.ConfirmInfos.Add(VisitorManager.I.RandomCommonVisitor(0, [RoleType.Normal1]));
        Robot.Get<SailingManager>().SetEndPort(PortType.Boston);
        _game.Ship.PrepareSail();
    }

    /// <summary>
    /// Skips the voyage by setting its timer to the full duration, then lets the game notice.
    /// IsAtWharf is awaited before Wharf.Active because the quay, hidden since casting off, is
    /// shown in a step of its own.
    /// </summary>
    private void Arrive()
    {
        Voyage.SailingTotalTimer = Voyage.DuaTime;
        Robot.Until(() => Voyage.IsAtWharf, 5);
        Robot.Until(() => Wharf.Active, 10);
    }
}

public sealed class OpeningFilmTests
{
    [Fact]
    public void A_new_game_opens_with_the_film_once_and_then_lies_at_the_quay()
    {
        var store = new Store();
        // The first game must be closed before the second opens on the same store, as both are
        // reached through MarivosManager.I.
        using (var robot = new HeadlessRobot(store, scene: true))
        {
            Assert.False(MarivosManager.I.LoadReady);
            robot.Until(() => MarivosManager.I.LoadReady, 7.2f);
            robot.Run(0.1f);
            Assert.Equal((8.12f, AmbientLight.Noon), (MathF.Round(robot.Get<Camera>().Size, 2), robot.Get<Stage>().World.AmbientLight));
            Assert.Empty(robot.Get<Stage>().World.All<NightSceneFilm>());
        }
        using var again = new HeadlessRobot(store, scene: true);
        Assert.True(MarivosManager.I.LoadReady);
    }
}
