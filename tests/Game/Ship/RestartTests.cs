/*
 * Plays one game in nine rounds, closing and reopening it after each, and checks that nothing
 * visible to the player changed. Every round brings the voyage into some state, runs for a random
 * time, and takes a Muster, a list of text lines on money, ports, rooms and guests. The game is
 * then disposed and a new one started on the same machine, whose Muster must be equal line by
 * line.
 */
namespace Marivos.Tests;

public sealed class RestartTests
{
    /// <summary>One long game, closed again and again: while people board, at sea, with rooms half built, while they leave.</summary>
    [Theory]
    [InlineData(1), InlineData(2)]
    public void Closed_at_any_moment_the_ship_and_its_people_are_the_same(int seed)
    {
        // The seed feeds both the test's choices and the game, so a failing case can be played
        // again.
        var moments = new RandomSource(seed);
        // Not a using declaration, because the variable is replaced in each round; the last game
        // is disposed after the loop.
        var game = new Aboard(level: 8, HeadlessRobot.Bare() with { Seed = seed });
        LivePages.HireAll(game.Build(Aboard.Restaurant, 3));
        game.Build(Aboard.Cabin);
        for (int round = 0; round < 9; round++)
        {
            SailingSaveData voyage = game.Save.SailingSaveData;
            if (round == 1)
                game.Begin(Aboard.JuiceBar);
            // At the wharf the ship is sent off. Otherwise rounds 2, 5 and 8 move the timer close
            // to the end: with a duration of 600 it lands between 596 and 600, so the arrival can
            // fall near the restart.
            if (voyage is { IsAtWharf: true, SailMark: false })
                SetSail(game, moments.Between(3, 24));
            else if (round % 3 == 2)
                voyage.SailingTotalTimer = voyage.DuaTime - moments.Between(0f, 4);
            // Rounds 1, 4 and 7 may run up to 50, the others up to 8.
            game.Robot.Run(moments.Between(0.1f, round % 3 == 1 ? 50 : 8));
            string[] before = Muster(game);
            game.Dispose();

            game = new Aboard(machine: game.Machine);
            Assert.Equal(before, Muster(game));
            Assert.All(VisitorManager.I.AllVisitors.Values, guest => Assert.NotNull(guest.FsmImpl));
        }
        game.Dispose();
    }

    private static void SetSail(Aboard game, int recruits)
    {
        // Roles go round in six: recruit 0 and recruit 6 both get Normal1.
        for (int i = 0; i < recruits; i++)
            game.Save.SolicitingSaveData.ConfirmInfos.Add(VisitorManager.I.RandomCommonVisitor(0, [RoleType.Normal1 + i % 6]));
        game.Robot.Get<SailingManager>().SetEndPort(PortType.Boston);
        game.Save.SailingSaveData.DuaTime = 600;
        game.Ship.PrepareSail();
    }

    /// <summary>
    /// Rooms and guests are sorted by id, so a different order of loading does not count as a
    /// change.
    /// </summary>
    private static string[] Muster(Aboard game) =>
        [
            $"level {game.Save.GetLv()}, {game.Save.GetCoin()} coins",
            $"{game.Save.SailingSaveData.StartPort} to {game.Save.SailingSaveData.EndPort}",
            .. game
                .Buildings.GetAllBuildings(true)
                .OrderBy(room => room.bId)
                .Select(room =>
                    $"{room.bId} level {room.Data.Level} {room.Data.BuildingState}, till {room.Data.StoreCoin}, "
                    + $"staff {room.All<Employee>().Count}"
                ),
            .. VisitorManager
                .I.AllVisitors.Values.Where(guest => guest.FsmImpl != null || game.Save.SailingSaveData.SailMark) // not those who are walking off
                .OrderBy(guest => guest.Info.Id)
                .Select(guest =>
                    $"{guest.Info.Id} {guest.Info.RoleType} {guest.PersonSk.Figure.Name} {guest.PersonSk.Number} in {guest.Info.RoomId}"
                ),
        ];
}
