/*
 * Fills a room with posed visitors and staff, and can empty it again. Fill hires the staff, walks
 * through the places of the room and gives each a visitor through Seat, a puppet through StandIn,
 * or nothing. Seat brings a visitor to the place and lets Pose choose the posture and, with
 * StayAt, the state that goes on playing. Guests and _standIns record who was put there, and Clear
 * relies on them to take everybody away.
 */
using static Marivos.FacilityType;
using static Marivos.VisitorFSMMsg;
using State = Marivos.VisitorFSMState;

namespace Marivos.Pages;

/// <summary>Puts somebody in every place of a room and keeps them there. The room's own states give the poses.</summary>
public sealed class FullHouse(Building room)
{
    /// <summary>
    /// Puppets that only look like staff; they are not employees of the room. Clear destroys them.
    /// </summary>
    private readonly List<Node> _standIns = [];

    /// <summary>
    /// Also sets the role of the next visitor, through its count.
    /// </summary>
    public List<(BITrigger Place, Visitor Guest)> Guests { get; } = [];

    /// <summary>
    /// Only for rooms that have a state machine; without one its first use in Seat or Clear fails.
    /// </summary>
    private BuildingFsmImpl Director => room.FsmImpl!;

    public void Fill()
    {
        // Comes first, because Pose needs the yoga coach and the masseur in the room.
        LivePages.HireAll(room);
        foreach (BITrigger place in room.FacilitiesDataDic.Keys.SelectMany(room.FindTriggers))
            switch (place.FacilityType)
            {
                // Such a place is expected only in a Restaurant with at least one dining chair, as
                // the dish is put down for the first one.
                case FoodPoint:
                    ((Restaurant)room).PutDown(place, room.FindTriggers(DiningChair)[0]);
                    StandIn("Waiter_1", place.StandBPos, place.StandDirB, "take");
                    break;
                case CentreConsoleFacilityPoint or ComputerLeftFacilityPoint or ComputerRightFacilityPoint:
                    // Seen from behind, the engineer works at the console; from the front he just
                    // stands.
                    StandIn("Engineer_1", place.StandAPos, place.StandDirA, place.StandDirA.ShowsBack ? "check" : "idle");
                    break;
                case OperaHousePianoFacilityPoint or YLZX_TexasEnter_Point:
                    break;
                default:
                    Seat(place);
                    break;
            }
        // The queues at the door and at the till are not among the facilities, so they are filled
        // separately.
        foreach (BITrigger place in room.EnterLineUpTriggers.Concat(room.PayLineUpTriggers))
            Seat(place);
        if (room.Plan.Fields.StairUpTriggers.Count > 0)
            Climb(Stairs.Up(room.Plan));
        // Seat sets all facilities idle for every newcomer, which wipes out the use noted for the
        // guests before. With three guests only the third would still count, so all are entered
        // again at the end.
        foreach ((BITrigger place, Visitor guest) in Guests)
            room.FindFacilityData(place)?.VisitorUse(guest.Info.Id);
    }

    /// <summary>
    /// Guests go one by one: the place is freed, the visitor reset, taken off the manager's list
    /// and destroyed. Only then is the room itself reset. The lists are emptied last, since they
    /// are still being read until then.
    /// </summary>
    public void Clear()
    {
        foreach ((BITrigger place, Visitor guest) in Guests)
        {
            Director.Free(place);
            guest.ResetStatus(readyOutShip: true);
            VisitorManager.I.AllVisitors.Remove(guest.Info.Id);
            guest.Destroy();
        }
        room.ResetStatus();
        _standIns.ForEach(standIn => standIn.Destroy());
        Guests.Clear();
        _standIns.Clear();
    }

    /// <summary>
    /// The order matters: the visitor first enters the usual way, then drops the plans made on
    /// arrival, and only then is put in place and posed.
    /// </summary>
    private void Seat(BITrigger place)
    {
        IReadOnlyList<RoleType> roles = room.AssetsManager.NormalRoleTypes;
        // Goes through the ordinary roles in turn and starts over when they run out.
        Visitor guest = VisitorManager.I.PopReplenishVisitor(roles[Guests.Count % roles.Count]);
        VisitorManager.PutBeforeDoor(guest, room);
        Guests.Add((place, guest));

        // The director has plans of its own for a newcomer.
        guest.Leave();
        foreach (FacilityData kept in room.FacilitiesDataDic.Values.SelectMany(places => places.Values))
            kept.SetIdle();
        // The place is turned into a cell of the plan to see whether it lies within the room.
        // Places outside, such as a queue before the door, skip StepInside.
        Vector2 cell = room.Plan.ToCell(room.StandALocPos(place));
        bool inside = new CellBox(Vector2.Zero, room.Plan.Footprint).Contains(cell);
        if (inside)
            Director.StepInside(guest);
        guest.WorldPlace = place.StandAPos;
        // Depth is worked out from the local place, so it has to follow the line that sets the
        // place in the world.
        guest.Z = guest.Ground!.DepthAt!(guest.Place);
        guest.StandAtHeight(room.Plan.HeightAt(cell));
        guest.PlayIdleAnimation(place.StandDirA);
        room.FindFacilityData(place)?.VisitorUse(guest.Info.Id);
        Pose(guest, place);
        // Ends a waiting time in the state that Pose has just begun, so the pose shows at once.
        guest.Tell(CommonFSMMsg.CancelDelay);
        guest.CompleteAllTask();
    }

    /// <summary>
    /// The checks do not exclude each other: a guest on a dining chair is seated first and then
    /// also gets the state for eating.
    /// </summary>
    private void Pose(Visitor guest, BITrigger place)
    {
        if (place.FacilityType == DiningChair)
            guest.SitOn(place);
        if (place.FacilityType == GymYoga)
        {
            // Guest and coach do the same exercise, the coach seen from the front. Needs at least
            // one coach in the room.
            guest.SitOn(place, "jumpingjack");
            Employee coach = room.All<GymnasiumCoach>()[0];
            coach.FlipX(false);
            coach.SetAnimation("front_jumpingjack", loop: true);
        }
        if (place.FacilityType == SaunaRoomBedFacilityPoint)
        {
            guest.Recline(place);
            room.GetEmployee(SaunaRoom.ChiropractorOf(place)).Face(PersonDir.LeftUp, "massaging");
        }
        // Set for every guest, so it is also switched off for those who are not in a cinema seat.
        guest.IsWatchAFilm = place.FacilityType == CinemaSeat;
        if (place.FacilityType == ConsultPoint)
            guest.Face(place.StandDirA, "ask");
        // Matches only if StayAt gives a pair. With none the guest keeps the idle pose from Seat,
        // or the one chosen above.
        if (StayAt(place) is var (state, message))
            guest.Do(new TaskInfo(state, message) { Target = place });
    }

    /// <summary>None where one only stands.</summary>
    private (State, int)? StayAt(BITrigger place) =>
        place.FacilityType switch
        {
            DiningChair => (State.Eat, Enter),
            BuffetChair => (State.BuffetEat, Enter),
            BuffetFood or BuffetIceCream or BuffetDrinks or BuffetCake => (State.BuffetTake, Enter),
            GymRunningMachine => (State.RunningMachine, Enter),
            GymWeightlifting => (State.Weightlifting, Enter),
            GymSpinning => (State.Spinning, Enter),
            GymRestChair => (State.RestChair, Enter),
            PlaySquashFacility => (State.PlaySquash, PlaySquashMsg),
            BowlingFacility => (State.PlayBowling, PlayBowlingMsg),
            BasketBallFacility => (State.PlayBasketBall, PlayBasketBallMsg),
            LockerRoomFacility => (State.GoToRest, GotoRestMsg),
            HydrotherapyMassage => (State.Massage_Hydrotherapy, Enter),
            HydrotherapyChair => (State.Chiar_Hydrotherapy, Enter),
            SaunaRoomChangeFacilityPoint => (State.SaunaRoomState, SaunaRoomChangeMsg),
            SaunaRoomSeatFacilityPoint => (State.SaunaRoomState, SaunaRoomSeatMsg),
            PubDrink => (State.Drink_Pub, PubOderDrinkMsg),
            CinemaSeat => (State.WatchFilm, Enter),
            OperaHouseSeatFacilityPoint => (State.OperaHouseVisitorState, OperaHouseFindSeatMsg),
            OperaHouseTicketMachineFacilityPoint => (State.OperaHouseVisitorState, OperaHouseTicketMsg),
            YLZX_Texas_Chair => (State.YLZX_PlayTexasState, ReadyTexasPokerMsg),
            YLZX_Slot => (State.YLZX_PlaySlot, Enter),
            YLZX_GameMachine => (State.YLZX_PlayGame, Enter),
            YLZX_FootBall => (State.YLZX_PlayFootBall, Enter),
            Bed => (State.Sleep, Enter),
            Sofa => (State.SitOnSofa, Enter),
            FacilityType.Toilet => (room is GuestRoom ? State.Toilet_Lv2 : State.Toilet, Enter),
            Wash => (State.Wash, Enter),
            Information => (State.Information, Enter),
            ServiceAsk => (State.ServiceAsk, Enter),
            ForedeckChair => (State.ForedeckSit, Enter),
            ForedeckSide => (State.ForedeckSide, Enter),
            ForedeckStand => (State.ForedeckStand, Enter),
            GiftStoreGoodsShelf or ClothingPickUp => (State.PickUp, Enter),
            ClothingFittingRoom => (State.Wear, Enter),
            JewelryChairFacilityPoint or JewelryShowFacilityPoint or JewelrySofaFacilityPoint => (State.JewelryPickUp, EnterChairMsg),
            VipRoomSofaFacilityPoint => (State.VipRoomSofaState, VipGotoSofaMsg),
            VipRoomBedFacilityPoint => (State.VipRoomSleepState, VipSleepMsg),
            VipRoomChairFacilityPoint => (State.VipYangTaiSitState, VipYangTaiChairMsg),
            VipRoomBathFacilityPoint or HydrotherapyBathtub => (State.Bathtub_Hydrotherapy, Enter),
            VipRoomMaTongFacilityPoint => (State.VipMaTongState, VipMaTongMsg),
            VipRoomSinkFacilityPoint => (State.VipWashState, VipSinkWashMsg),
            ObservationDickSit => (State.ObservationDeckSitState, ObservationDeckSitMsg),
            ObservationDickTelescope => (State.ObservationDeckSitState, ObservationDeckTelescopeMsg),
            _ => null,
        };

    /// <summary>Somebody halfway up each flight.</summary>
    private void Climb(TaskInfo[] way)
    {
        // Pairs each step of the way with the next: three steps give two climbers, a single one
        // gives none.
        foreach ((TaskInfo from, TaskInfo to) in way.Zip(way.Skip(1)))
        {
            Puppet climber = StandIn("Salesman_2", room.ToWorld((from.TarPos + to.TarPos) / 2), to.Dir, "walk");
            // Raised by the mean of both heights, say 1 between 0 and 2. This comes after StandIn,
            // so the depth still belongs to the point on the ground.
            climber.Y = climber.Y + (from.Elevation + to.Elevation) / 2;
            climber.Raised = true;
        }
    }

    /// <summary>Staff go from place to place, so there are never enough of them for all.</summary>
    private Puppet StandIn(string figure, Vector2 world, PersonDir dir, string movement)
    {
        var puppet = room.Get<Catalogue>().Make<Puppet>(figure);
        // Picks the movement for the front or the back view among those the figure has; the
        // mirrored flag then covers left and right.
        puppet.Play(puppet.Figure.MotionNames.Sided(movement, dir.ShowsBack));
        puppet.Mirrored = dir.IsMirrored;
        puppet.Place = room.ToLocal(world);
        // Needs the local place from the line above.
        puppet.Z = room.DepthAt(puppet.Place);
        room.buildingContainer.Add(puppet);
        _standIns.Add(puppet);
        return puppet;
    }
}
