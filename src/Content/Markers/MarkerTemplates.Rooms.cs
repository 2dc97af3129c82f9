/*
 * Makes the views that belong to a single room: the completion ribbon, coin bubble, rent and lobby
 * manager. Equip decides from the room's class and its plan which of them to build, and its local
 * Put finds the cell, sets height and depth and adds the view to the room's container. The
 * factories below return views that start inactive, with their markers already stored in the
 * properties that the view works with.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

// The markers that a room has of its own.
public static partial class MarkerTemplates
{
    /// <summary>
    /// The more negative, the nearer: the ribbon at OverAll covers the coin bubble at OverGuests,
    /// which covers markers at OverRoom. Slot adds OverRoom to a depth, while Put uses it as the
    /// depth itself.
    /// </summary>
    private const double OverRoom = -1.5;
    private const double OverGuests = -6;
    private const double OverAll = -7;

    /// <summary>Gives a room of any kind the views that its plan has places for.</summary>
    public static Building Equip(Catalogue from, Building room, RoomParts parts)
    {
        RoomPlan plan = parts.Look.Plan;

        // Over the room's far corner: the ribbon must not hide what it praises.
        float farCorner = MathF.Abs(plan.ToUnits(plan.Footprint).Y - plan.ToUnits(Vector2.Zero).Y) / 2;
        // No marker has a null kind, so Put falls back to the middle of the footprint. If the
        // corners differ by 4 in height, the ribbon is lifted by 2 + 0.85.
        room.buildCompleteView = Put(Complete(from, room is GuestRoom), null, farCorner + OverHead, OverAll);

        // The ribbon comes before the room is seen.
        room.Add(room.buildCompleteView);
        // Here the plan decides. The rent and lobby views below depend on the room's class, and
        // land in the middle if the plan has no marker for them.
        if (plan.Markers.Any(marker => marker.Kind == MarkerKind.CoinBubble))
            room.CollectCoinView = Put(CoinBubble(from), MarkerKind.CoinBubble, OverHead, OverGuests);
        if (room is GuestRoom cabin)
            cabin.incomeView = Put(Income(from), MarkerKind.IncomeView, 0.3f);
        // Both views get the same place and depth.
        if (room is ServiceCenterBase desk)
        {
            desk.lobbyMgrView = Put(Lobby(from), MarkerKind.LobbyManager, OverHead);
            desk.lobbyMgrUpgradeView = Put(LobbyUpgrade(from), MarkerKind.LobbyManager, OverHead);
        }
        return room;

        T Put<T>(T view, MarkerKind? kind, float lift, double depth = OverRoom)
            where T : Node
        {
            // The first marker of the kind wins. Without one, a footprint of 6 by 4 gives the cell
            // (3, 2).
            Vector2 cell = plan.Markers.FirstOrDefault(marker => marker.Kind == kind)?.At ?? plan.Footprint / 2;
            // The lift is added after the conversion, so it is in units and not in cells.
            view.Place = plan.Lifted(cell) + new Vector2(0, lift);
            view.Z = depth;
            parts.Container.Add(view);
            return view;
        }
    }

    public static BuildingCollectCoin CoinBubble(Catalogue from)
    {
        WideMarker till = new Kit(from).TillMarker(0, 0, "0", counts: true).Bobs();
        // The limits keep long sums and texts inside the marker.
        till.Amount.Label.MaxWidth = 88;
        till.Badge.Label.MaxWidth = 150;
        return new BuildingCollectCoin
        {
            Active = false,
            btn = till,
            OverBar = till.Amount.Y,
            Children = [Hang(till, "collectCoinBtn")],
        };
    }

    public static BuildCompleteView Complete(Catalogue from, bool guestRoom)
    {
        Ribbon ribbon = new Kit(from).ReadyMarker(0, 0, "");
        // The ribbon goes through Kit.ForWorld rather than Hang, so it gets no button name and no
        // wider tap area.
        return guestRoom
            ? new GuestRoomCompleteView
            {
                Active = false,
                Ribbon = ribbon,
                Children = [Kit.ForWorld(ribbon)],
            }
            : new NormalCompleteView
            {
                Active = false,
                Ribbon = ribbon,
                Children = [Kit.ForWorld(ribbon)],
            };
    }

    public static GuestRoomIncomeView Income(Catalogue from)
    {
        // Cabins lie side by side: what only grows is kept small, so that the rent to collect stands out.
        var k = new Kit(from);
        WideMarker grows = k.RentMarker(0, 0, "Painter", null);
        WideMarker ripe = k.RentMarker(0, 0, "Painter", "0").Bobs(8).Hidden();
        Node middle = Middle();
        // More units make a smaller marker, hence 135 for the growing rent and 115 for the ripe
        // one. The ripe one starts hidden at the same point.
        return new GuestRoomIncomeView
        {
            Active = false,
            progressBtn = grows,
            collectCoinBtn = ripe,
            TutPoint = middle,
            Children = [Hang(grows, "rentProgressBtn", units: 135), Hang(ripe, "collectRentBtn", units: 115), middle],
        };
    }

    public static LobbyMgrView Lobby(Catalogue from)
    {
        var k = new Kit(from);
        Marker hire = k.Marker(0, 0, "sign/invite", Blue, 88).Bobs();
        WideMarker safe = k.WideMarker(0, 0, 246, 92, Cream, "@Lobby manager", "0", "coin").Bobs().Hidden();
        // The key takes the place of the sample text given when the marker was made.
        safe.Badge.Label.Key = R.Strings.Main_des_Stuffed;
        safe.Badge.Label.MaxWidth = 180;
        // Requires the icon to sit inside a Framed; otherwise Above returns null and this line
        // throws.
        safe.Icon.Above<Framed>()!.Tone = Green;
        return new LobbyMgrView
        {
            Active = false,
            notSetBtn = hire,
            headBtn = safe,
            progressCon = k.In(safe).Badge(69, -116, "00:00", Purple, 23).Hidden(),
            Children = [Hang(hire, "lobbyHireBtn"), Hang(safe, "lobbySafeBtn")],
        };
    }

    public static LobbyMgrUpgradeView LobbyUpgrade(Catalogue from)
    {
        Marker button = new Kit(from).Marker(0, 0, "sign/invite", Green, 88).Bobs();
        return new LobbyMgrUpgradeView
        {
            Active = false,
            setBtn = button,
            Children = [Hang(button, "lobbyUpgradeBtn")],
        };
    }
}
