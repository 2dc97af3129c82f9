namespace Marivos.Tests;

/// <summary>What the tests of the ship's screens begin with.</summary>
internal static class Managing
{
    public const int Purse = 900_000;
    public const int Diamonds = 5000;

    /// <summary>A player with money who needs no guide.</summary>
    public static Aboard Rich(int level = 8) =>
        new(
            level,
            before: save =>
            {
                save.PropertySaveData.Coin = Purse.ToBigNum();
                save.PropertySaveData.Diamond = Diamonds;
                save.PropertySaveData.EmployeeCertificate = 500;
                save.MissionSaveData.RedDotSwitch = true;
            }
        );

    extension(Aboard game)
    {
        public DiyUIExecutor Screen => game.Robot.Get<DiyUIExecutor>();

        public Building Manage(int bId, int level = 1)
        {
            Building room = game.Build(bId, level);
            game.Screen.OpenUpgrade(bId);
            game.Robot.Run(2);
            return room;
        }

        /// <summary>Taps one after the other, each when all has come to rest.</summary>
        public void Tap(params string[] names)
        {
            foreach (string name in names)
            {
                game.Robot.Tap(name, 5);
                game.Robot.Run(1.6f);
            }
        }

        public void AssertBackAboard()
        {
            Assert.False(game.Screen.IsShowing);
            Assert.Equal(
                (DIYMode.None, false, false),
                (game.Ship.CurDiyMode, game.Ship.PauseMark, game.Robot.Get<SceneViewCtrl>().IsPaused)
            );
        }
    }
}
