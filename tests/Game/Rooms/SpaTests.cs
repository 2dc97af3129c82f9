/*
 * Checks the sauna and the water spa: which posts a level offers, and how guests move on when
 * stations are missing or taken. Tests take facilities out of the room's dictionary or set them
 * busy before the guest gets there, then read the way from poses or taken places.
 */
namespace Marivos.Tests;

public class SpaTests
{
    [Theory, InlineData(1, 2), InlineData(3, 3), InlineData(5, 4)]
    public void A_chiropractor_is_offered_with_the_bed(int level, int posts)
    {
        using var venue = new Venue("SaunaRoom", level);
        // The ids must follow on from 300034: level 3 offers 300034, 300035 and 300036. They are
        // sorted because a dictionary promises no order.
        Assert.Equal(Enumerable.Range(300034, posts), venue.Room.GetEmployUnlockTriggerDic().Keys.Order());
    }

    [Theory]
    [InlineData(FacilityType.SaunaRoomSeatFacilityPoint, "sleep"), InlineData(FacilityType.SaunaRoomBedFacilityPoint, "sit")]
    [InlineData(FacilityType.SaunaRoomChangeFacilityPoint, "sit sleep")]
    public void A_station_without_a_free_place_is_left_out(FacilityType full, string way)
    {
        using var venue = new Venue("SaunaRoom");
        LivePages.HireAll(venue.Room);
        // Removed before the guest is invited, so the way is planned without that station. Without
        // seats only "sleep" is left, without beds only "sit".
        venue.Room.FacilitiesDataDic.Remove(full);
        List<string> poses = venue.Poses(venue.Invite());
        venue.SeeAllOut();
        Assert.Equal(way, string.Join(" ", poses));
    }

    [Fact]
    public void Only_a_free_tub_lets_a_guest_in_and_its_own_chair_follows()
    {
        using var venue = new Venue("Hydrotherapy");
        List<FacilityData> tubs = venue.Room.FindFacilities(FacilityType.HydrotherapyBathtub)!;
        tubs.ForEach(tub => tub.Status = FacilityStatus.Busy);
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => venue.Director.LineUpVisitors.Contains(guest));

        venue.Room.FacilitiesDataDic.Remove(FacilityType.HydrotherapyMassage);
        tubs.Single(tub => tub.Id == "Tub2").SetIdle();
        // The line is called explicitly after the tub is freed, so that the waiting guest is
        // offered it.
        venue.Director.NotiVisitorLineUp();
        venue.Robot.Until(() => guest.Is(VisitorFSMState.Chiar_Hydrotherapy), 60);
        // Tub1 is still busy from the setup above. Tub2 is free again since the guest has moved on
        // to ChairP2, the chair that carries its number.
        Assert.Equal(["Tub1", "ChairP2"], venue.TakenPlaces);
    }
}
