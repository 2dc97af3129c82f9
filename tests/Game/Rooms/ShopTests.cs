/*
 * Follows customers through a shop, from advice through choosing to the till. The main test
 * records each change of the guest's state while the robot steps the game, and compares the whole
 * path with the one expected for that shop. The other two change the clothing shop halfway, by an
 * upgrade or by taking its fitting rooms away, and check that the customer still gets through.
 */
namespace Marivos.Tests;

public class ShopTests
{
    [Theory]
    [InlineData("GiftStore", true, "PickUp PickUp"), InlineData("GiftStore", false, "PickUp PickUp")]
    [InlineData("ClothingShop", true, "PickUp PickUp Wear"), InlineData("ClothingShop", false, "PickUp PickUp Wear")]
    [InlineData("JewelryStore", true, "JewelryPickUp Lift JewelryPickUp Lift")]
    public void A_customer_is_advised_chooses_and_pays(string template, bool byHand, string choosing)
    {
        using var venue = new Venue(template);
        venue.Robot.Get<SceneViewCtrl>().SetMainCamera(venue.Room.WorldPlace, 6);
        if (!byHand)
            LivePages.HireAll(venue.Room);
        Visitor guest = venue.Invite();
        BigNum before = venue.Save.GetCoin();
        List<string> states = [];
        venue.Robot.Stepped += () =>
        {
            // A state is noted only when it differs from the last one. Walk is noted as well,
            // which keeps two visits to PickUp apart; it is dropped only when the path is
            // compared.
            if (guest.Fsm?.CurStateName is { } state && states.LastOrDefault() != state)
                states.Add(state);
        };
        if (byHand)
        {
            // The two taps match the two CommonManual entries expected below: one for the advice,
            // one for the bill.
            venue.Robot.Tap("enterBuildingBox");
            venue.Robot.Tap("payBox");
        }
        venue.SeeAllOut();

        string hand = byHand ? " CommonManual" : "";
        Assert.Equal(
            $"{FSMState.NameOf(VisitorFSMState.Consult)}{hand} {choosing} PayTheBill{hand} Exit",
            string.Join(" ", states.Where(state => state != "Walk"))
        );
        Assert.Equal(before + venue.Director.CaluEarning(guest).ToBigNum(), venue.Save.GetCoin());
    }

    [Fact]
    public void The_boutiques_third_level_sends_customers_to_try_on_and_frees_their_rails()
    {
        using var venue = new Venue("ClothingShop", level: 2);
        LivePages.HireAll(venue.Room);
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => guest.Is(VisitorFSMState.PickUp));
        venue.Room.Upgrade();
        // The upgrade comes while the guest is picking, and the only place still taken must be the
        // one reserved next; a rail left busy would show up here.
        Assert.Equal([guest.Data.ReserveCustomId], venue.TakenPlaces);
        // The guest's figure is hidden while trying on, so its absence within 6 seconds proves the
        // visit, and it must be back at the end.
        venue.Robot.Until(() => !guest.PersonSk.Active, 6);
        venue.SeeAllOut();
        Assert.True(guest.PersonSk.Active);
    }

    [Fact]
    public void A_customer_whose_fitting_room_has_gone_still_pays()
    {
        using var venue = new Venue("ClothingShop");
        Visitor guest = venue.Invite();
        venue.Robot.Until(() => guest.Is(VisitorFSMState.CommonManual));
        // The guest has already come in when the rooms go, so the way to the till has to be found
        // without them.
        venue.Room.FacilitiesDataDic.Remove(FacilityType.ClothingFittingRoom);
        BigNum before = venue.Save.GetCoin();
        venue.SeeAllOut(byHand: true);
        Assert.True(venue.Save.GetCoin() > before);
    }
}
