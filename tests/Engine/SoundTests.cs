/*
 * Checks which recordings the game asks for, how loud, and when a track falls silent, all without
 * a sound device. A Listener takes the place of ISound: it notes in Heard what is started, and
 * keeps the last volume and a playing flag by track. Fades, rests and pauses take effect as the
 * game is stepped, so a test makes its calls, lets time pass through Pass or a robot, and then
 * reads the Listener. The loop from the constructor and a test's own robot share that Listener,
 * but no test steps both.
 */
namespace Marivos.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly Listener _ear = new();
    private readonly GameLoop _loop;
    private readonly Sounds _sounds;

    public SoundTests()
    {
        _loop = new GameLoop(new Machine(new NoScreen(), _ear, new Store(), GameContent.Assembly));
        _sounds = _loop.Get<Sounds>();
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Sisters_take_turns_and_begin_anew_after_a_rest()
    {
        // Seven calls give six sounds: the third follows the second after a pause of 0, in the
        // same step, and is dropped without using up a turn. After the fifth sound, se_Click_2,
        // the rest of 1.2 seconds sends the row back to se_Click.
        foreach (float pause in (float[])[0.1f, 0, 0.1f, 0.1f, 0.1f, 1.2f, 0.1f])
        {
            _sounds.PlayOnce("se_Click");
            _sounds.PlayOnce("unknown");
            Pass(pause);
        }
        _sounds.EffectsOn = () => false;
        // With EffectsOn answering false this call must leave no trace, and neither may the
        // unknown names above.
        _sounds.PlayOnce("se_Click");
        Assert.Equal(["se_Click", "se_Click_2", "se_Click_3", "se_Click", "se_Click_2", "se_Click"], _ear.Heard);
    }

    [Fact]
    public void Music_fades_over_and_skips_what_was_overtaken()
    {
        // Se_Night is asked for while Se_bgm still fades out and is overtaken by Se_Port_Asia half
        // a second later, so it never starts. Asking for Se_Port_Asia a second time must not start
        // it again.
        foreach ((string name, float seconds) in new[] { ("Se_bgm", 2), ("Se_Night", 0.5f), ("Se_Port_Asia", 0.5f), ("Se_Port_Asia", 3) })
        {
            _sounds.PlayMusic(name);
            _sounds.PlayMusic("unknown");
            Pass(seconds);
        }
        // Repeat notes the volume of that moment, so "at 0" shows that a piece starts silent and
        // is faded in afterwards.
        Assert.Equal(["Se_bgm at 0", "Se_Port_Asia at 0"], _ear.Heard);
        Assert.Equal(0.35f, _ear.Volume);
        _sounds.MusicMuted = true;
        // No step lies between muting and this line: muting must reach the track at once, without
        // a fade.
        Assert.Equal(0, _ear.Volume);
    }

    [Fact]
    public void A_switch_is_heard_going_down_and_up()
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Sound = _ear });
        robot.Get<SettingPanelExecutor>().Show();
        robot.Run(1);
        // Whatever was heard while the panel opened doesn't count; the list must hold nothing but
        // the two taps.
        _ear.Heard.Clear();
        for (int tap = 0; tap < 2; tap++)
        {
            robot.Tap("bgmBtn");
            robot.Run(1);
        }
        Assert.Equal(["ScaleButtonSound_Toggle", "se_Toggle"], _ear.Heard);
    }

    [Fact]
    public void The_ticking_before_a_port_is_heard_only_while_the_ship_nears_it_and_the_player_listens()
    {
        using var game = new Aboard(
            12,
            HeadlessRobot.Bare() with
            {
                Sound = _ear,
            },
            save =>
            {
                save.SailingSaveData.IsAtWharf = false;
                save.SailingSaveData.EndPort = PortType.Boston;
                save.SailingSaveData.DuaTime = 600;
                // 580 of 600 is near enough to the port for the ticking to be on from the start.
                // Each condition below is then broken alone and put right before the next, so
                // every silence has one cause.
                save.SailingSaveData.SailingTotalTimer = 580;
            }
        );
        PortBuildingManager ports = game.Robot.Get<PortBuildingManager>();
        UserSettings settings = game.Save.UserSettings;
        Assert.True(Ticks());
        game.Ship.Pause("test");
        Assert.False(Ticks());
        game.Ship.Resume("test");
        ports.IsPortBuilding = true;
        Assert.False(Ticks());
        ports.IsPortBuilding = false;
        settings.OpenSound = false;
        Assert.False(Ticks());
        settings.OpenSound = true;
        Assert.True(Ticks());
        game.Robot.Step(new Input(default, false) { Minimised = true });
        // Read directly after the one minimised step, because Ticks() would run the game further
        // first.
        Assert.False(_ear.Plays[(int)Track.Loop]);

        bool Ticks()
        {
            game.Robot.Run(0.1f);
            return _ear.Plays[(int)Track.Loop];
        }
    }

    [Fact]
    public void A_minimised_window_is_silent_during_the_opening_film_as_well()
    {
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Sound = _ear }, scene: true);
        // Makes sure that the film is really on; otherwise the checks below would prove nothing
        // about it.
        Assert.Single(robot.Get<Stage>().World.All<NightSceneFilm>());
        Sounds sounds = robot.Get<Sounds>();
        // Coming back from the minimised window may wake the music only if the sponsor's pause
        // isn't in force, hence the third look in each round.
        foreach (bool pausedBySponsor in (bool[])[false, true])
        {
            sounds.PauseMusic(pausedBySponsor);
            Assert.Equal(!pausedBySponsor, PlaysMusic(minimised: false));
            Assert.False(PlaysMusic(minimised: true));
            Assert.Equal(!pausedBySponsor, PlaysMusic(minimised: false));
        }

        bool PlaysMusic(bool minimised)
        {
            robot.Step(new Input(default, false) { Minimised = minimised });
            return _ear.Plays[(int)Track.Music];
        }
    }

    private void Pass(float seconds)
    {
        // The limit of 0.01 instead of 0 keeps a rounding remainder from adding a step: 0.1 gives
        // two steps of 0.05, and 0 gives none.
        for (; seconds > 0.01f; seconds -= 0.05f)
            _loop.Step(default, 0.05f);
    }

    private sealed class Listener : ISound
    {
        public List<string> Heard { get; } = [];
        public float Volume { get; private set; }

        /// <summary>By track.</summary>
        public bool[] Plays { get; } = new bool[2];

        public void Play(string recording, float volume) => Heard.Add(recording);

        public void Repeat(Track track, string? recording)
        {
            Heard.Add($"{recording} at {Volume}");
            Plays[(int)track] = recording != null;
        }

        public void SetVolume(Track track, float volume) => Volume = volume;

        public void StopEffects() { }

        public void Pause(Track track, bool pause) => Plays[(int)track] = !pause;
    }
}
