/*
 * Runs the foredeck party in a game at level 5 and checks who may give it and what it pays. A test
 * writes the event role into the save before it calls ShowParty, then reads the outcome from the
 * party view, the visitor list or the coins. xUnit builds a new instance for each case, so the
 * cases do not share a game.
 */
namespace Marivos.Tests;

public sealed class PartyTests : IDisposable
{
    private readonly Aboard _game = new(level: 5);

    private MarivosBodyCtrl Body => _game.Ship.MarivosBody;
    private SwimmingPartyView Party => ((Foredeck)_game.Buildings.GetBuildingByType(BuildingType.Foredeck)!).partyView;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(RoleType.Balei, "front_dance")]
    [InlineData(RoleType.Geshou, "front_popdance")]
    [InlineData(RoleType.Caoqun, "front_huladance")]
    [InlineData(RoleType.Douniu, "front_stepdance")]
    [InlineData(RoleType.Normal1, null)]
    public void Only_a_guest_who_can_dance_gives_a_party_and_nobody_is_left_behind(RoleType star, string? dance)
    {
        _game.Save.VisitorEventSaveData.EventRole = star;
        Body.ShowParty();
        // The repeated call must change nothing: a second dancer or five more cheering guests
        // would break the list of poses below.
        Body.ShowParty();
        string[] poses = dance == null ? [] : [dance, .. Enumerable.Repeat("back_jushou", 5)];
        Assert.Equal(poses, Party.All<Visitor>().Select(guest => guest.PersonSk.Playing));
        Assert.Equal(dance != null, Party.Shown);
        Assert.Empty(VisitorManager.I.AllVisitors);
        _game.Ship.Pause("test");
        Assert.All(Party.All<Visitor>(), guest => Assert.Equal(0, guest.PersonSk.Speed));
        Body.HideParty();
        Assert.Equal((false, 0), (Party.Shown, Party.All<Visitor>().Count));
    }

    [Fact]
    public void A_party_pays_at_once_and_for_each_tap_on_its_marker()
    {
        int reward = _game.Ship.CurLvInfo()!.BasicReward;
        BigNum before = _game.Save.GetCoin();
        _game.Save.VisitorEventSaveData.EventRole = RoleType.Dancer;
        Party.EventDetail = new() { EachCoin = 2, ClickCoin = 0.5f };
        FloorManager.ChangeOutside(true);
        Body.ShowParty();
        Body.FouceParty();
        Body.UpdatePartyProgress(0.25f);
        _game.Robot.Run(2);
        _game.Robot.Tap("partyBtn");
        // EachCoin 2 gives twice the basic reward at once and ClickCoin 0.5 gives half of it for
        // the tap. The half is an integer division, so a reward of 5 would add 10 + 2.
        Assert.Equal(before + (2 * reward + reward / 2).ToBigNum(), _game.Save.GetCoin());
        // The marker shows what is left: a progress of 0.25 reads as 0.75.
        Assert.Equal((1f, 0.75f), (_game.Save.VisitorEventSaveData.EventClickCount, Party.btn.Done.Part));
    }
}
