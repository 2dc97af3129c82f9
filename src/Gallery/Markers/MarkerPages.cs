/*
 * Builds one page with the small floating views of the game, each put into a state worth seeing.
 * Markers makes the views first and lays them out with Gallery.Grid, then hands a local method,
 * Fill, to a Gallery.Stand. The stand calls Fill when it starts, since several views need services
 * that are reached through a node of the running game. Both halves share the local variables, so
 * what Fill changes are the very nodes in the grid.
 */
namespace Marivos.Pages;

public static class MarkerPages
{
    /// <summary>The views that need no room to show something, in their states.</summary>
    [Template(Label = Gallery.Label)]
    public static Node Markers(Catalogue from)
    {
        BuildingCollectCoin[] tills = [.. Enumerable.Range(0, 3).Select(_ => MarkerTemplates.CoinBubble(from))];
        GuestRoomIncomeView[] rents = [MarkerTemplates.Income(from), MarkerTemplates.Income(from)];
        LobbyMgrView[] lobbies = [.. Enumerable.Range(0, 3).Select(_ => MarkerTemplates.Lobby(from))];
        OperationType[] work = [OperationType.Cook, OperationType.Drink, OperationType.TakeFood, OperationType.Clean, OperationType.Yoga];
        ManualOperationView[] jobs = [.. work.Select(_ => MarkerTemplates.ManualOperationView(from))];
        DIYOptionView[] options = [MarkerTemplates.DIYOptionView(from), MarkerTemplates.DIYOptionView(from)];
        BuildingEngineer builder = MarkerTemplates.BuildingEngineer(from);
        BuildSmogAnim dust = MarkerTemplates.BuildSmogAnim(from);
        HandCtrl2D hand = MarkerTemplates.Hand(from);
        var ready = (GuestRoomCompleteView)MarkerTemplates.Complete(from, true);
        SmokingItem smoke = MarkerTemplates.SmokingItem(from);
        // Five full rows of five: 3 tills and 2 rents, 5 jobs, 3 lobbies and 2 options, five
        // single views, and a last row where empty nodes keep the neighbours of the builder free.
        // Adding a view shifts all that follow it.
        Node grid = Gallery.Grid(
            5,
            new Vector2(3.2f, 1.8f),
            [
                .. tills,
                .. rents,
                .. jobs,
                .. lobbies,
                .. options,
                MarkerTemplates.EmployeeUnlockView(from),
                MarkerTemplates.EmployeeUpgradeBtn(from),
                MarkerTemplates.ResidentView(from),
                hand,
                dust,
                ready,
                new Node(),
                builder,
                new Node(),
                smoke,
            ]
        );
        grid.Y = -0.4f;
        return new Gallery.Stand(Fill) { Children = [Elements.OpenSea(from), grid] };

        void Fill(Node page)
        {
            foreach ((int i, BuildingCollectCoin till) in tills.Index())
            {
                till.Init(null);
                till.RefreshCoinCapacity(3);
                // The sums are 4800, 8600 and 12400, so the three bubbles differ.
                till.SetCoin((4800 + i * 3800).ToBigNum(), true, i + 1);
            }
            tills[1].SetProgress(0.6f);
            foreach ((int i, GuestRoomIncomeView rent) in rents.Index())
            {
                rent.Active = true;
                // Takes entries 10 and 30, so the list must hold at least 31 roles.
                rent.Refresh(i == 1, page.Get<AssetsManager>().GetRoleCollectionList()[10 + i * 20]);
                rent.SetCash(2600.ToBigNum());
                rent.SetProgress(0.5f);
            }
            foreach ((int i, ManualOperationView job) in jobs.Index())
                job.Init(work[i], 10, null, null);
            // Only the last job, Yoga, is begun and moved on by hand; the others stay as Init
            // leaves them.
            jobs[^1].ForceBegin();
            jobs[^1].OnUpdate(6.5f);
            foreach ((int i, LobbyMgrView lobby) in lobbies.Index())
            {
                // The index serves as the state, 0 to 2, and scales the stores: 0, 10 and 20
                // coins.
                var safe = new LobbyMgrSaveData(1)
                {
                    State = (LobbyMgrState)i,
                    StoreCoinCount = i * 10,
                    StorageCash = (BigNum)(i * 6100),
                };
                lobby.Active = true;
                lobby.Init(page.Get<LobbyManager>(), safe, () => { });
                lobby.SetProgress("06:52");
            }
            options[1].Init(BuildingType.Restaurant, "Floor", "", isNew: true);
            smoke.Init(null!);
            builder.RefreshProgress(0.55f, Units.TimeLeft(TimeSpan.FromSeconds(7600)));
            // The target is one unit above the hand's own place in the world, which counts only
            // once the grid has placed it.
            hand.Play(hand.WorldPlace + Vector2.UnitY, 0, 0, 0);
            // First throws if no row is a guest room.
            ready.Announce(ready.Get<AssetsManager>().BuildingInfoDic.Values.First(row => row.IsGuestRoom), 12, null);
            page.Animate().Call(dust.Play).Interval(1.5f).Loop();
        }
    }
}
