/*
 * Plays the pool party on the foredeck over and over: LivePages.Open builds the deck, the event's
 * role and coin values are set, and two separate loops then drive the ship's body.
 */
namespace Marivos.Pages;

public static class PartyPages
{
    [Template(Label = Gallery.Label)]
    public static Node LivePoolParty(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            var deck = (Foredeck)LivePages.Open(LifetimeScope.Running, "Foredeck");
            MarivosBodyCtrl ship = MarivosManager.I.MarivosBody;
            deck.SaveModel.VisitorEventSaveData.EventRole = RoleType.Caoqun;
            deck.partyView.EventDetail = new EventControlDetail { EachCoin = 0.02f, ClickCoin = 0.01f };
            page.Get<SceneViewCtrl>().SetMainCamera(deck.partyView.WorldPlace + new Vector2(0, 0.5f), SceneViewCtrl.SizeMinDefault);
            page.Animate().Call(ship.ShowParty).Append(20, ship.UpdatePartyProgress, Ease.Linear).Call(ship.HideParty).Interval(2).Loop();
            // Runs beside the party's loop, so coins are added in its two-second pause too.
            page.Animate().Interval(2.5f).Call(ship.PartyAddCoin).Loop();
        });
}
