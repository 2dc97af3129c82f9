/*
 * Draws the moving parts of three games: cards and chips, slot reels, and a football. Each picture
 * is worked out afresh from Seconds, with no state kept between frames, so a game starts over when
 * Prop sets that clock back to 0. The poker hand also reads the room's players in every frame, so
 * its cards shift at once when that list changes.
 */
namespace Marivos.Content;

/// <summary>A hand of poker: two cards fly to each player, five are turned up in the middle, and the pot grows. It hangs on the table.</summary>
public sealed class PokerHand(YLZX room, CellBox table, Picture back, Picture[] faces, Picture chip) : Prop(2)
{
    private const float Felt = 0.49f;
    private const float FlightSeconds = 0.35f;
    private const float DealApart = 0.3f;
    /// <summary>
    /// Leaves time for four players: their eighth card sets off at 7 * 0.3 = 2.1 and lands at 2.45.
    /// With five, the last cards are still coming when betting begins.
    /// </summary>
    private const float BetsFrom = 2.6f;
    private const float BetApart = 0.7f;
    private const int MostBets = 12;

    private static readonly Vector2 Card = new(0.11f, 0.16f);

    /// <summary>When each card of the middle is laid down.</summary>
    private static readonly float[] Board = [2.8f, 3.05f, 3.3f, 4.6f, 5.9f];

    private static readonly Colour[] Chips = [Colour.Of(0xF2574F), Colour.Of(0xFFD24D), Colour.Of(0x5FA8F0)];

    private readonly Pane _top = new(Pane.Upright * Felt - Pane.Across * table.Size.Y / 2, Pane.Along, Pane.Across, table.Size);

    private Vector2 TableMiddle => new(0, table.Size.Y / 2);

    protected override void Show(Frame frame)
    {
        IReadOnlyList<Visitor> players = room.GetFsmImpl<YLZXFsmImpl>()!.Players;
        // With nobody at the table the body doesn't run, so the division by Count is never
        // reached.
        for (int i = 0; i < players.Count * 2; i++)
        {
            int round = i / players.Count;
            Vector2 hand = Before(players[i % players.Count]) + new Vector2(round * 0.13f - 0.065f, 0);
            Deal(frame, back, hand, Seconds - i * DealApart, 0.2f - round * 0.4f);
        }
        // The first player's number picks the cards, so the same player sees the same board in
        // every hand. Abs brings a negative remainder back into the range of the array.
        int luck = players.Count > 0 ? Math.Abs(players[0].Info.Id % faces.Length) : 0;
        // The offsets from luck are 0, 1, 5, 10 and 18, so with more than 18 faces the five cards
        // differ.
        for (int i = 0; i < Board.Length; i++)
            Deal(
                frame,
                faces[(luck + i * i + i / 2) % faces.Length],
                TableMiddle + new Vector2((i - 2) * 0.25f, 0.08f),
                Seconds - Board[i],
                0
            );
        for (int i = 0; i < MostBets && players.Count > 0 && BetsFrom + i * BetApart < Seconds; i++)
            Bet(frame, Before(players[i % players.Count]), i);
    }

    /// <summary>Where a player's cards lie.</summary>
    private Vector2 Before(Visitor player) => TableMiddle + (room.Plan.ToCell(player.Place) - table.Middle) * new Vector2(0.52f, 0.28f);

    private void Deal(Frame frame, Picture card, Vector2 to, float since, float tilt)
    {
        if (since < 0)
            return;
        float flown = Ease.OutQuad(MathF.Min(1, since / FlightSeconds));
        Vector2 dealer = new(0, table.Size.Y - Card.Y);
        // A place on the pane can only slide flat over the table, so the pane itself is raised to
        // make the arc, by a quarter of a unit of Upright at half way.
        Pane inTheAir = _top with { Foot = _top.Foot + Pane.Upright * flown * (1 - flown) };
        Lay(frame, inTheAir, flown < 1 ? back : card, Vector2.Lerp(dealer, to, flown), Card, Colour.White, tilt + (1 - flown) * 4);
    }

    private void Bet(Frame frame, Vector2 from, int number)
    {
        float flown = MathF.Min(1, (Seconds - BetsFrom - number * BetApart) / FlightSeconds);
        int stack = number % Chips.Length;
        int height = number / Chips.Length;
        // The stack grows upright, not across the table, so its height is added after At. Bet 7
        // lands on stack 1 at height 2, which is 0.04 up.
        Vector2 pot = _top.At(TableMiddle + new Vector2((stack - 1) * 0.15f, -0.26f)) + new Vector2(0, height * 0.02f);
        Put(frame, chip, Vector2.Lerp(_top.At(from), pot, flown) + new Vector2(0, flown * (1 - flown)), 1, Chips[stack]);
    }
}

/// <summary>The three reels of a slot machine stop one after the other. Every third pull wins, and coins leap out.</summary>
public sealed class SlotReels(Picture[] fruits, Picture coin) : Prop(2)
{
    private const float PullSeconds = 3.4f;
    private const float LastStop = 2;
    private const int Coins = 7;

    private static readonly Pane Window = new(Pane.Upright * 0.66f - Pane.Across * 0.23f, Pane.Along, Pane.Upright, new(0.15f, 0.23f));

    protected override void Show(Frame frame)
    {
        int pull = (int)(Seconds / PullSeconds);
        float since = Seconds % PullSeconds;
        bool wins = pull % 3 == 1;
        for (int reel = -1; reel <= 1; reel++)
        {
            Pane pane = Window with { Foot = Window.Foot + Pane.Along * reel * 0.17f };
            float toGo = MathF.Max(0, LastStop + (reel - 1) * 0.4f - since) * 7;
            // Once toGo is 0, a winning pull shows the same fruit on all three reels. A losing one
            // shows three in succession, which differ if there are at least three fruits.
            int shown = pull + (int)toGo + (wins ? 0 : reel + 1);
            Fill(frame, pane, 0, pane.Size.Y, Colour.White, Colour.White);
            for (int next = 0; next < 2; next++)
            {
                // As toGo falls, both fruits sink. Just above 3, fruit 3 is in the middle; just
                // below 3 it is still there, now as the lower of the two, while fruit 2 enters
                // from above, so the change of shown makes no jump.
                Vector2 place = new(0, pane.Size.Y * (0.5f + toGo % 1 - next));
                Lay(frame, pane, fruits[(shown + next) % fruits.Length], place, new(0.08f), Colour.White);
            }
        }
        if (wins && since > LastStop)
            PayOut(frame, (since - LastStop) / (PullSeconds - LastStop));
    }

    private void PayOut(Frame frame, float share)
    {
        for (int i = 0; i < Coins; i++)
        {
            // Coins / 2 is a whole division and gives 3, so the coins spread evenly from -3 to 3.
            var speed = new Vector2((i - Coins / 2) * 0.16f, 2.2f + i % 3 * 0.25f);
            Vector2 place = Window.Foot + speed * share - new Vector2(0, 2.3f * share * share);
            Put(frame, coin, place, 0.06f, Colour.White.Fade((1 - share) * 4), share * 6);
        }
    }
}

/// <summary>The ball of the table football, from bank to bank. It hangs on the table.</summary>
public sealed class KickedBall(Vector2 field, Picture ball) : Prop(2)
{
    private const float Turf = 0.62f;

    protected override void Show(Frame frame)
    {
        // The two rates differ, so the ball doesn't just run along one diagonal; it starts in a
        // corner and repeats its path after 20 seconds.
        var cell = new Vector2(Bounce(Seconds * 1.7f), Bounce(Seconds * 1.1f)) * field / 2;
        Put(frame, ball, Cells.ToUnits(cell) + Pane.Upright * Turf, 0.04f, Colour.White);
    }

    /// <summary>To and fro between -1 and 1.</summary>
    private static float Bounce(float time) => MathF.Abs(time % 2 - 1) * 2 - 1;
}
