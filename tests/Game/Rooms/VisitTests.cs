namespace Marivos.Tests;

public class VisitTests
{
    [Theory]
    [InlineData("Toilet", "washhand"), InlineData("InformationDesk", "ask"), InlineData("ServiceCenter_3F", "ask")]
    [InlineData("GuestRoomLv1_Z", "sleep"), InlineData("GuestRoomLv1_F", "sleep"), InlineData("GuestRoomLv2_F", "sit sleep")]
    [InlineData("PresidentialSuiteRight", "sidesit sleep halfrecline soak sit washhand")]
    public void A_free_visit_goes_its_way_and_costs_nothing(string template, string way)
    {
        using var venue = new Venue(template);
        List<string> poses = venue.Poses(venue.Invite());
        BigNum before = venue.Save.GetCoin();
        venue.SeeAllOut();
        Assert.Equal((way, before), (string.Join(" ", poses), venue.Save.GetCoin()));
    }

    [Theory]
    [InlineData("Toilet", 4), InlineData("InformationDesk", 6), InlineData("ServiceCenter", 3), InlineData("ObservationDeck", 10)]
    [InlineData("GuestRoomLv1_Z", 1), InlineData("GuestRoomLv2_Z", 2), InlineData("PresidentialSuiteLeft", 2)]
    [InlineData("GiftStore", 4), InlineData("ClothingShop", 9), InlineData("JewelryStore", 10)]
    [InlineData("Gym", 9), InlineData("Arena", 18), InlineData("SaunaRoom", 7), InlineData("Hydrotherapy", 12), InlineData("Buffet", 16)]
    public void A_grown_room_takes_its_number_and_all_come_out_again(string template, int guests)
    {
        using var venue = new Venue(template, level: 99);
        LivePages.HireAll(venue.Room);
        Assert.Equal(guests, venue.Fill());
        bool shared = false;
        venue.Robot.Stepped += () =>
            shared |= venue
                .Guests.Where(guest => guest.Fsm?.GetState(guest.Fsm.CurStateName) is VisitorStayState)
                .CountBy(guest => guest.FirstTask().Target!)
                .Any(place => place.Value > 1);
        venue.SeeAllOut();
        Assert.False(shared);
    }

    [Theory]
    [
        InlineData("Toilet", FacilityType.Wash),
        InlineData("Toilet", FacilityType.Toilet),
        InlineData("ServiceCenter", FacilityType.ServiceAsk)
    ]
    [InlineData("GuestRoomLv1_Z", FacilityType.Bed), InlineData("GuestRoomLv2_Z", FacilityType.Sofa)]
    [InlineData("PresidentialSuiteLeft", FacilityType.VipRoomSinkFacilityPoint), InlineData("ClothingShop", FacilityType.ClothingPickUp)]
    [InlineData("JewelryStore", FacilityType.JewelrySofaFacilityPoint)]
    [InlineData("Foredeck", FacilityType.ForedeckChair, FacilityType.ForedeckSide, FacilityType.ForedeckStand)]
    public void Nobody_is_stranded_where_a_kind_of_place_is_missing(string template, params FacilityType[] missing)
    {
        using var venue = new Venue(template);
        Array.ForEach(missing, type => venue.Room.FacilitiesDataDic.Remove(type));
        Visitor guest = venue.Invite();
        Assert.True(guest.HasTask);
        venue.SeeAllOut(byHand: true);
    }

    [Theory, InlineData("PresidentialSuiteLeft"), InlineData("PresidentialSuiteRight"), InlineData("JewelryStore")]
    public void Stairs_are_climbed_between_their_rails_and_no_seat_is_a_leap_away(string template)
    {
        RoomPlan plan = ShipLooks.Plan.Room(template);
        CellBox stair = plan.Furniture.First(piece => piece.Id == "Stair").Box;
        foreach (Vector2 cell in plan.Fields.StairUpTriggers.Take(2).Concat(plan.Fields.StairDownTriggers.Skip(1)))
            Assert.InRange(cell.Y, stair.Low.Y + 0.4f, stair.High.Y - 0.4f);
        Assert.All(
            plan.Markers.Where(marker => marker.Seat != null),
            seat => Assert.InRange(Cells.ToUnits(seat.Seat!.Value - seat.Stand!.Value).Length(), 0, 1.01f)
        );
    }

    [Theory, InlineData("Toilet"), InlineData("Foredeck"), InlineData("InformationDesk"), InlineData("PresidentialSuiteLeft")]
    [InlineData("GiftStore"), InlineData("ClothingShop")]
    [InlineData("Gym"), InlineData("Arena"), InlineData("SaunaRoom"), InlineData("Hydrotherapy"), InlineData("Buffet")]
    public void After_a_call_in_port_a_room_is_as_new(string template)
    {
        using var venue = new Venue(template, level: 2);
        LivePages.HireAll(venue.Room);
        int guests = venue.Fill();
        venue.Robot.Run(14);
        venue.Room.ResetStatus();
        venue.Robot.Run(1);
        Assert.All(venue.Guests, guest => Assert.Equal((true, 0f, false), (guest.PersonSk.Active, guest.Elevation, guest.Raised)));
        Assert.All(venue.Room.Look.Pieces.Where(piece => piece.Plan.Name == "cubicle"), box => Assert.Equal(Toilet.Vacant, box.Style));
        Assert.Equal(guests, venue.Fill());
        venue.SeeAllOut();
    }

    [Theory, InlineData("Restaurant"), InlineData("FruitJuiceShop"), InlineData("GiftStore"), InlineData("ClothingShop")]
    [InlineData("Toilet"), InlineData("GuestRoomLv1_F")]
    [InlineData("Gym"), InlineData("Arena"), InlineData("SaunaRoom"), InlineData("Hydrotherapy"), InlineData("Buffet")]
    public void A_full_room_grows_through_all_levels_and_gets_its_staff_under_the_guests_feet(string template)
    {
        using var venue = new Venue(template);
        while (!venue.Room.IsMaxLevel())
        {
            venue.Fill();
            venue.Robot.Within(
                9,
                () =>
                {
                    venue.Serve();
                    return false;
                }
            );
            venue.Room.Upgrade();
        }
        LivePages.HireAll(venue.Room);
        venue.SeeAllOut();
    }

    [Fact]
    public void A_guest_is_unseen_exactly_while_the_cubicle_shows_taken_and_washes_at_the_first_basin()
    {
        using var venue = new Venue("Toilet", level: 3);
        Visitor guest = venue.Invite();
        PieceLook cubicle = ((Toilet)venue.Room).CubicleOf(venue.TakenPlaces.Single());
        List<(int, bool)> seen = [];
        venue.Robot.Stepped += () =>
        {
            if (seen.LastOrDefault() != (cubicle.Style, guest.PersonSk.Active))
                seen.Add((cubicle.Style, guest.PersonSk.Active));
        };
        venue.Robot.Until(() => guest.Is(VisitorFSMState.Wash));
        Assert.Equal([(Toilet.Vacant, true), (Toilet.Open, true), (Toilet.Taken, false), (Toilet.Vacant, true)], seen);
        Assert.Equal(["Basin1"], venue.TakenPlaces);
    }

    [Fact]
    public void The_foredeck_spreads_its_guests_and_a_closed_sighting_ends_a_stay_at_the_rail()
    {
        using var venue = new Venue("Foredeck");
        Assert.Equal(venue.Room.AssetsManager.GlobalSettings.ForedeckCapacity, venue.Fill());
        while (venue.Guests.Count < venue.Room.FacilitiesDataDic.Values.Sum(places => places.Count))
            venue.Invite();
        Assert.Equal(venue.Guests.Count, venue.TakenPlaces.Count());
        Assert.Equal(3, venue.Guests.DistinctBy(guest => guest.Data.TaskInfos[^1].FsmStateName).Count());
        Visitor lookout = venue.Guests.First(guest => guest.Data.TaskInfos[^1].FacilityType == FacilityType.ForedeckStand);
        venue.Robot.Until(() => lookout.Is(VisitorFSMState.ForedeckStand));
        lookout.Tell(VisitorFSMMsg.CancelSceneryCD);
        Assert.True(lookout.Is(VisitorFSMState.Exit));
        venue.SeeAllOut();
    }

    [Fact]
    public void On_the_observation_deck_a_telescope_follows_a_seat_and_never_the_other_way()
    {
        using var venue = new Venue("ObservationDeck");
        HashSet<string> ways = [];
        while (ways.Count < 2 && venue.Guests.Count < 12)
        {
            Visitor guest = venue.Invite();
            List<FacilityType> stays = [];
            venue.Robot.Until(() =>
            {
                if (guest.Is(VisitorFSMState.ObservationDeckSitState) && stays.LastOrDefault() != guest.FirstTask().FacilityType)
                    stays.Add(guest.FirstTask().FacilityType);
                return !venue.Director.Holds(guest);
            });
            ways.Add(string.Join(" ", stays));
        }
        Assert.Equal(["ObservationDickSit ObservationDickTelescope", "ObservationDickTelescope"], ways.Order());
    }

    [Fact]
    public void At_the_information_desk_each_line_has_its_own_counter_and_way_out()
    {
        using var venue = new Venue("InformationDesk");
        venue.Fill();
        var marks = venue.Guests.ToDictionary(guest => guest, _ => new HashSet<bool>());
        venue.Robot.Stepped += () =>
        {
            foreach (Visitor guest in venue.Guests.Where(venue.Director.Holds))
                if (guest.Data.TaskInfos is [{ EnterBuilding: false, Target: { } place }, ..])
                    marks[guest].Add(place.FMark != 0 || place.CustomId == "Exit2");
        };
        venue.SeeAllOut();
        Assert.Equal([false, false, false, true, true, true], marks.Values.Select(sides => sides.Single()).Order());
    }

    [Fact]
    public void A_sleeper_goes_with_the_bed_when_the_cabin_is_refitted()
    {
        using var venue = new Venue("GuestRoomLv1_Z", level: 3);
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => guest.Is(VisitorFSMState.Sleep));
        Vector2 before = guest.WorldPlace;
        BITrigger bed = guest.FirstTask().Target!.Relates[0];
        venue.Room.Upgrade();
        Assert.True(Vector2.Distance(before, guest.WorldPlace) > 0.3f && Vector2.Distance(bed.WorldPlace, guest.WorldPlace) < 0.001f);
        Assert.True(guest.WorldZ < venue.Room.Look.Pieces.Single(piece => piece.Plan.Name == "double bed").WorldZ);
        venue.SeeAllOut();
    }

    [Theory, InlineData("LH_WaterRoom"), InlineData("LH_PowerRoom"), InlineData("LH_DynamicRoom")]
    public void The_engineer_goes_round_while_the_hold_is_shown_and_is_back_at_the_post_when_not(string template)
    {
        using var venue = new Venue(template, level: 99);
        Employee engineer = venue.Room.UnlockEmployeeDic.Values.Single();
        List<string> checks = [];
        for (int i = 0; i < 12; i++)
        {
            venue.Robot.Until(() => engineer.PersonSk.Playing == "back_check");
            checks.Add(engineer.FirstTask().CustomId);
            venue.Robot.Until(() => engineer.PersonSk.Playing.EndsWith("walk", StringComparison.Ordinal));
        }
        Assert.Equal(3, checks.Distinct().Count());
        Assert.DoesNotContain(checks.Zip(checks.Skip(1)), pair => pair.First == pair.Second);

        HashSet<int> looks = [];
        for (int i = 0; i < 12; i++)
        {
            FloorManager.ChangeFloor1(true);
            venue.Robot.Run(0.2f);
            Assert.Equal((engineer.Trigger.EmployeeOriLocPos, false), (engineer.Place, engineer.HasTask));
            FloorManager.ChangeLowerHold(true);
            venue.Robot.Run(0.5f);
            looks.Add(venue.Save.LoadBuildingEmployeeData(venue.Room.bId)!.EmployeeDatas.Values.Single().Lv);
        }
        Assert.True(looks.Count > 1 && !venue.Director.CanEnter());
    }
}
