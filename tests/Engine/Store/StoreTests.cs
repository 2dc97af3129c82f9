/*
 * Exercises the Store on a real file: what it keeps, when it writes, and how it gets over damaged
 * files and failed writes. Values are changed in memory and reach the disk later, through
 * FlushAndWait, Dispose or the steps of a running game, so most tests end by opening a second
 * Store on the same file to see what really arrived. Names beside the game file matter as well:
 * ".new" is needed for writing, and ".bad" receives what can't be read.
 */
namespace Marivos.Tests;

public sealed class StoreTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    private string GameFile => Path.Combine(_folder, "game.json");

    [Fact]
    public void Values_come_back_with_their_kind()
    {
        // Nothing here flushes, so the end of this block has to write the file.
        using (var store = new Store(GameFile))
        {
            store.SetString("name", "Ünal \"7\"\n");
            store.SetString("empty", "");
            store.SetInt("least", int.MinValue);
            store.SetInt("zero", 0);
            store.SetFloat("third", 1 / 3f);
            store.SetFloat("lost", float.NaN);
            store.SetInt("gone", 1);
            store.DeleteKey("gone");
        }
        var again = new Store(GameFile);
        Assert.Equal(("Ünal \"7\"\n", int.MinValue), (again.GetString("name"), again.GetInt("least")));
        // Floats must return exactly, and NaN too, for which JSON has no number.
        Assert.Equal((1 / 3f, float.NaN), (again.GetFloat("third"), again.GetFloat("lost")));
        Assert.Equal((true, true, false), (again.HasKey("empty"), again.HasKey("zero"), again.HasKey("gone")));
        // A key that holds a text counts as absent when a whole number is asked for, so the given
        // default of 7 comes back.
        Assert.Equal(7, again.GetInt("name", 7));
    }

    [Theory]
    [InlineData("")]
    [InlineData("\0\0\0\0")]
    [InlineData("""{"store":1,"texts":{"Coin":"12""")]
    [InlineData("""{"store":0,"texts":{},"wholes":{},"floatings":{}}""")]
    [InlineData("""{"store":1,"texts":{},"wholes":{"Coin":"99999999999"},"floatings":{}}""")]
    [InlineData("""{"store":1,"texts":{"Coin":null}}""")]
    [InlineData("""{"somebody":"else's"}""")]
    [InlineData("[1]")]
    public void A_bad_file_is_set_aside_and_reported_and_the_game_starts_from_the_one_before(string bad)
    {
        // Each turn ends by disposing its Store and so writes once. After two turns the file holds
        // visit 2 and the one before it visit 1.
        foreach (int visit in (int[])[1, 2])
        {
            using var earlier = new Store(GameFile);
            earlier.SetInt("visit", visit);
        }
        File.WriteAllText(GameFile, bad);
        // The name is already taken, so the new bad file must go to ".bad2" and leave this one
        // alone.
        File.WriteAllText(GameFile + ".bad", "an older accident");
        // The Store is built before the robot and its Log, and its complaint must still arrive
        // there, exactly once.
        using (var robot = new HeadlessRobot(new Store(GameFile)))
        {
            Assert.Contains("set aside", Assert.Single(robot.Get<Log>().TakeErrors()).Text);
            Assert.Equal(1, robot.Get<Store>().GetInt("visit"));
        }
        Assert.Equal((bad, "an older accident"), (File.ReadAllText(GameFile + ".bad2"), File.ReadAllText(GameFile + ".bad")));
        Assert.Equal(1, new Store(GameFile).GetInt("visit"));
    }

    [Theory]
    [InlineData(31, false)]
    [InlineData(0, true)]
    public void It_reaches_the_disk_after_half_a_minute_and_when_the_player_looks_away(float seconds, bool looksAway)
    {
        var store = new Store(GameFile);
        using var robot = new HeadlessRobot(store);
        store.SetInt("visit", 1);
        Assert.False(File.Exists(GameFile));
        robot.Run(seconds);
        // In the first case this step is an ordinary one and only the 31 seconds can cause the
        // write; in the second no time has passed and only the lost focus can.
        robot.Game.Step(new Input { Unfocused = looksAway }, 0.01f);
        // The file may appear a little after the step, so it is waited for.
        Patience.Until(() => File.Exists(GameFile));
        Assert.Equal(1, new Store(GameFile).GetInt("visit"));
    }

    [Fact]
    public void A_write_that_fails_is_reported_and_tried_again()
    {
        var store = new Store(GameFile);
        using var robot = new HeadlessRobot(store);
        // A folder with this name stops the Store from creating its file there, which makes the
        // write fail.
        Directory.CreateDirectory(GameFile + ".new");
        store.SetInt("visit", 1);
        store.FlushAndWait();
        Assert.Contains("can't be saved", Assert.Single(robot.Get<Log>().TakeErrors()).Text);
        Directory.Delete(GameFile + ".new");
        // Nothing was set since the failure: the Store must still know that visit is unsaved.
        store.FlushAndWait();
        Assert.Equal(1, new Store(GameFile).GetInt("visit"));
    }

    [Fact]
    public void At_the_end_it_waits_for_whoever_holds_the_file()
    {
        DirectoryInfo inTheWay = Directory.CreateDirectory(GameFile + ".new");
        using (var store = new Store(GameFile))
        {
            store.SetInt("visit", 1);
            store.FlushAndWait();
            // Confirms that the obstacle works before the thread is started to remove it.
            Assert.True(store.CannotSave);
            // The block ends at once while the folder stays for another 300 milliseconds, so
            // Dispose has to keep trying until it is gone.
            new Thread(LetGoSoon).Start();
        }
        Assert.Equal(1, new Store(GameFile).GetInt("visit"));

        void LetGoSoon()
        {
            Thread.Sleep(300);
            inTheWay.Delete();
        }
    }

    [Fact]
    public void After_a_wipe_the_running_game_brings_nothing_back()
    {
        using (var store = new Store(GameFile))
        {
            store.SetInt("coins", 5);
            store.DeleteAll();
            store.SetInt("restored", 1);
            // From here on changes are ignored, both setting and deleting. What was set before,
            // after the wipe, must still reach the disk.
            store.RefuseWrites();
            store.SetInt("coins", 6);
            store.DeleteKey("restored");
        }
        Assert.Equal(["restored"], new Store(GameFile).Keys);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
