/*
 * Shows passengers in two ways: standing in a grid with one sign over each, and strolling on the
 * real first deck. PeopleSigns pairs a list of actions with as many guests by index, and runs the
 * actions when its stand starts. PeopleStrolling sets up deck, walking areas and passengers in its
 * start action, in an order that matters, and then leaves them to the game.
 */
using static Marivos.Visitor;

namespace Marivos.Pages;

public static class PassengerPages
{
    /// <summary>All that may float over a passenger.</summary>
    [Template(Label = Gallery.Label)]
    public static Node PeopleSigns(Catalogue from)
    {
        string[] feelings =
        [
            ExpressionName_Shengqi,
            ExpressionName_Wulian,
            ExpressionName_ganga,
            ExpressionName_Kaixin,
            ExpressionName_Yiwen,
            ExpressionName_Tanqi,
        ];
        // One action per guest: six feelings, three requests, two kinds of work, the mosaic and
        // two circles make 14, two rows of seven in the grid. A new sign brings its own guest.
        Action<Visitor>[] signs =
        [
            .. feelings.Select(feeling =>
                (Action<Visitor>)(guest => guest.Animate().Call(() => guest.ShowExpressionAnim(feeling)).Interval(3).Loop())
            ),
            guest => guest.ShowManualCon(VisitorManualType.Order, false, 0),
            guest => guest.ShowManualCon(VisitorManualType.Pay, false, 1250),
            guest => guest.ShowManualCon(VisitorManualType.Consult, false, 0),
            guest => Work(guest, OperationType.Order),
            guest => Work(guest, OperationType.Pay),
            guest => guest.ShowMosaic(true),
            guest => guest.blueCircle.Active = true,
            guest => guest.yellowCircle.Active = true,
        ];
        Visitor[] guests = [.. signs.Select(_ => from.Make<Visitor>("Visitor").With(guest => guest.Y = -0.8f))];
        return new Gallery.Stand(page =>
        {
            page.Add(new Image { Picture = from.Pictures["Gallery floor"], Pass = Pass.Floor });
            foreach ((int i, Visitor guest) in guests.Index())
            {
                // Init comes before the sign, which is shown on a guest who already has a role.
                // The roles repeat after six guests.
                guest.Init(null, VisitorManager.I.RandomCommonVisitor(i, [RoleType.Normal1 + i % 6]));
                signs[i](guest);
            }
        })
        {
            // Grid overwrites the place of the nodes it gets, so a plain node around each guest
            // takes that place and the guest keeps its own shift of -0.8.
            Children = [Gallery.Grid(7, new Vector2(1.4f, 2.2f), guests.Select(guest => new Node { Children = [guest] }))],
        };

        static void Work(Visitor guest, OperationType work)
        {
            // The kind of work is set before the bar starts to fill, over three seconds and again
            // without end.
            guest.WorkProgressView.OperationType = work;
            guest.SetProgressCoin(48);
            guest.Animate().Append(3, guest.SetWorkProgress, Ease.Linear).Loop();
        }
    }

    /// <summary>The real first deck, and passengers who live by the real rules.</summary>
    [Template(Label = Gallery.Label)]
    public static Node PeopleStrolling(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            AssetsManager assets = page.Get<AssetsManager>();
            var body = assets.MarivosBodyPrefab!.Instantiate<MarivosBodyCtrl>();
            var walking = page.Get<DeckJPSUtility>();
            page.Add(body);
            // The body is in the page by now, and its first floor becomes the root for walking on
            // deck 1. Root and locked areas are both added before BakeAll.
            walking.AddRoot(1, body.GetFloorDic()[1]);
            body.Init();
            walking.AddLockAreas(1);
            walking.BakeAll();
            FloorManager.ChangeFloor(1, false);
            // Makes 52 ordinary passengers and 8 special ones.
            DeckPages.Board(60, special: 8);
            page.Get<Camera>().Place = body.GetFloor(1).ReplenishFocusPoint!.WorldPlace;
            // Replaces the size that Gallery.Open gave the camera.
            page.Get<Camera>().Size = 6;
            MarivosManager.I.LoadReady = true;
        });
}
