/*
 * Starts the game on a folder of deliberately broken saves and checks what the player is told,
 * what survives and which files remain. Damaged takes a freshly parsed sound save and spoils one
 * record; the tests put it into the folder as game.json, often beside a sound .old copy, and start
 * a Robot on it. Told reads the key of the notice on screen and ShipOf sums up the loaded game in
 * one line, so most outcomes compare as a pair of strings. A robot has to be disposed before its
 * files are compared or the next start is made.
 */
using System.Text.Json.Nodes;

namespace Marivos.Tests;

/// <summary>Whatever has happened to its files, the game starts with the player's ship or says why not.</summary>
public sealed class DamageTests : IDisposable
{
    /// <summary>
    /// ShipOf must give exactly this text for the undamaged first-hour save, so a change to the
    /// wording there has to be made here too.
    /// </summary>
    private const string Ship = "level 9, 34470 coins, 55 diamonds, 27 rooms of 46 levels, 13 staff, 51 missions";
    private const string Earlier = R.Strings.Save_des_earlier;
    private const string Anew = R.Strings.Save_des_anew;
    /// <summary>
    /// Gone and Cut are marks that Damaged recognises by equality; any other damage is taken as
    /// text to put into the record.
    /// </summary>
    private const string Gone = "gone";
    private const string Cut = "cut";

    /// <summary>
    /// These are patterns, some with a place for an id, so they go through OneOf before they can
    /// name a record.
    /// </summary>
    private static readonly string[] CheckedKeys = [.. SavedGame.Entries.Where(entry => entry.IsChecked).Select(entry => entry.Key)];

    /// <summary>
    /// xunit makes a new instance of the class for each case, so no case sees the files of another,
    /// and Dispose deletes the folder after each.
    /// </summary>
    private readonly SaveFolder _folder = new();

    /// <summary>
    /// Each read parses the resource anew, so a test may change the node it gets without spoiling
    /// the next one.
    /// </summary>
    private static JsonNode Sound => SaveFolder.Released(SaveFolder.FirstHour);

    /// <summary>The key, and what it holds instead: a whole text, or "this=>that" within it.</summary>
    public static TheoryData<string, string> Damages =>
        [
            .. CheckedKeys.Select(pattern => (OneOf(pattern), Cut)),
            .. CheckedKeys.Select(pattern => (OneOf(pattern), Gone)),
            ("PropertyPath", "null"),
            ("PropertyPath", "[1,2]"),
            ("PropertyPath", """{"Pet":"cat"}"""),
            ("PropertyPath", "34.47=>\"NaN\""),
            ("PropertyPath", "34.47=>-34.47"),
            ("PropertyPath", "\"Unit\":1=>\"Unit\":2000000000"),
            ("PropertyPath", "\"Lv\":9=>\"Lv\":0"),
            ("PropertyPath", "\"Diamond\":55=>\"Diamond\":-55"),
            ("SailingPath", "\"DuaTime\":900=>\"DuaTime\":\"NaN\""),
            ("SailingPath", "\"EndPort\":500008=>\"EndPort\":0"),
            ("SailingPath", "\"StartPort\":500007=>\"StartPort\":7"),
            ("SailingPath", "Boston=>Atlantis"),
            ("TutorialDataPath", "true=>false"),
            ("MissionDataPath", """{"CompleteIds":null}"""),
            ("MissionDataPath", "900001=>800001"),
            ("BuildingListPath", "102001=>102099"),
            ("BuildingListPath", "[102001]=>[]"),
            ("BuildingDataPath_102001", "\"Id\":102001=>\"Id\":102002"),
            ("BuildingDataPath_102001", "\"Level\":3=>\"Level\":99"),
            ("BuildingDataPath_102001", "06/01/2026=>soon"),
            ("BuildingEmployeeDataPath_102001", "\"EId\":300002=>\"EId\":300092"),
            ("BuildingEmployeeDataPath_102001", "300002=>300092"),
            ("LobbyMgrListDataPath", "\"FloorId\":1=>\"FloorId\":9"),
            ("LockRubbishAreaDataPath", "200002=>200099"),
            ("PortBuildingDataPath", "\"Venice\":1=>\"Venice\":77"),
            ("VisitorDataPath_1", "\"RoleType\":400038=>\"RoleType\":0"),
            ("VisitorIdDataPath", "[1,=>[3,"),
        ];

    /// <summary>
    /// Goes one way only: a key constant without a checked entry fails, an entry without a constant
    /// does not. GetRawConstantValue throws on a field that isn't a constant, so SaveKeys can have
    /// no other public fields.
    /// </summary>
    [Fact]
    public void Every_key_of_the_saved_game_is_checked() =>
        Assert.Empty(typeof(SaveKeys).GetFields().Select(key => key.GetRawConstantValue()).OfType<string>().Except(CheckedKeys));

    [Theory]
    [InlineData(SaveFolder.FirstHour, Ship)]
    public void The_game_of_a_released_version_loads_with_its_ship_whole(string file, string ship)
    {
        _folder.Put(SaveFolder.Released(file));
        // The second start loads what the first one left behind, so a save that is spoilt by being
        // loaded and written back shows up here.
        for (int start = 0; start < 2; start++)
        {
            using Robot robot = _folder.Start();
            // A null notice means that nothing was reported to the player.
            Assert.Equal((null, ship), (Told(robot), ShipOf(robot)));
            robot.Run(1);
            Assert.Empty(robot.Get<Log>().TakeErrors());
        }
        Assert.Equal(["game.json", "game.json.good", "game.json.old"], _folder.Files.Keys.Order());
    }

    /// <summary>
    /// Too high a level counts as a value to lower, not as damage: 99 becomes 50, no notice appears
    /// and the rest of the record stays. A level of 0, by contrast, stands among the Damages and
    /// costs the whole file.
    /// </summary>
    [Fact]
    public void A_ship_above_the_last_level_is_lowered_to_it_and_keeps_her_purse()
    {
        _folder.Put(Damaged("PropertyPath", "\"Lv\":9=>\"Lv\":99"));
        using Robot robot = _folder.Start();
        Assert.Null(Told(robot));
        Assert.StartsWith("level 50, 34470 coins, 55 diamonds", ShipOf(robot));
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_damaged_game_gives_way_to_the_one_before_and_is_kept(string key, string damage)
    {
        JsonNode damaged = Damaged(key, damage);
        _folder.Put(damaged);
        // Only the newest file is damaged, so the Ship expected below can come from nowhere but
        // this copy.
        _folder.Put(Sound, ".old");
        using (Robot robot = _folder.Start())
            Assert.Equal((Earlier, Ship), (Told(robot), ShipOf(robot)));
        // The rejected file must be kept with its text unchanged, not as a repaired or rewritten
        // version.
        Assert.Equal(damaged.ToJsonString(), _folder.Files["game.json.bad"]);
    }

    [Theory]
    [InlineData("PropertyPath")]
    [InlineData("BuildingListPath")]
    [InlineData("MissionDataPath")]
    [InlineData("TutorialDataPath")]
    [InlineData("VisitorIdDataPath")]
    [InlineData("VisitorDataPath_1")]
    [InlineData("BuildingDataPath_102001")]
    [InlineData("BuildingEmployeeDataPath_102001")]
    public void A_game_that_has_no_list_of_its_keys_misses_what_the_other_records_need(string key)
    {
        JsonNode save = Sound;
        // Unlike the Gone damage, this writes no "keys" list that would name the missing record,
        // so the check has to infer the gap from the records that remain. Assert.Single also
        // demands that one missing record isn't reported as several faults.
        save["texts"]!.AsObject().Remove(key);
        _folder.Put(save);
        List<SaveFault> faults = new SaveCheck(new Tables(GameContent.Assembly)).Faults(new Store(_folder.PathOf()));
        Assert.Equal(key, Assert.Single(faults).Key);
    }

    /// <summary>
    /// Three flushes follow a good start, then both game.json and .old are spoilt. The game must
    /// still come back from the copy made at that start, and the start after that must have nothing
    /// to report.
    /// </summary>
    [Fact]
    public void The_copy_of_the_last_good_start_outlasts_every_flush()
    {
        _folder.Put(Sound);
        using (Robot robot = _folder.Start())
            for (int flush = 0; flush < 3; flush++)
            {
                // Each flush gets a change to write. The diamonds also tell the copies apart: the
                // start had 55, the flushes leave 54, 53 and 52, and Ship expects 55.
                robot.Get<MarivosSaveModel>().ReduceDiamond(1);
                robot.Get<Store>().FlushAndWait();
            }
        // Nothing here parses as JSON, while the .old copy below parses as a file but has a record
        // cut in half.
        File.WriteAllText(_folder.PathOf(), "\0\0\0");
        _folder.Put(Damaged("PropertyPath", Cut), ".old");
        using (Robot robot = _folder.Start())
            Assert.Equal((Earlier, Ship), (Told(robot), ShipOf(robot)));
        using Robot next = _folder.Start();
        Assert.Equal((null, Ship), (Told(next), ShipOf(next)));
    }

    /// <summary>
    /// The second value is the part of ShipOf that must still be true. Property data falls back to
    /// level 1, missions to 0, and a lost room leaves 26 of 27; where the whole Ship is expected,
    /// losing the record changes nothing that ShipOf counts.
    /// </summary>
    [Theory]
    [InlineData("PropertyPath", "level 1, ")]
    [InlineData("MissionDataPath", "27 rooms of 46 levels, 13 staff, 0 missions")]
    [InlineData("BuildingDataPath_101001", "26 rooms")]
    [InlineData("BuildingEmployeeDataPath_102001", "27 rooms of 46 levels")]
    [InlineData("BuildingListPath", Ship)]
    [InlineData("TutorialDataPath", Ship)]
    [InlineData("SailingPath", Ship)]
    [InlineData("SolicitingSaveDataDataPath", Ship)]
    [InlineData("VisitorIdDataPath", Ship)]
    [InlineData("VisitorDataPath_1", Ship)]
    public void Without_a_sound_copy_only_the_damaged_record_begins_anew_and_the_game_goes_on(string key, string left)
    {
        // No .old copy is put beside it, so there is nothing to fall back on and the record itself
        // has to be replaced.
        _folder.Put(Damaged(key, Cut));
        using (Robot robot = _folder.Start())
        {
            Assert.Equal(Anew, Told(robot));
            Assert.Contains(left, ShipOf(robot));
            // Loading alone isn't enough: a player has to be able to go on, so the robot plays,
            // must find more than three things to tap and must cause no error.
            new RobotPlayer(robot).Play(20);
            Assert.True(robot.Taps > 3);
            Assert.Empty(robot.Get<Log>().TakeErrors());
        }
        using Robot next = _folder.Start();
        // Silence here shows that the renewed record was saved, since the damage would otherwise
        // be reported again.
        Assert.Null(Told(next));
    }

    [Fact]
    public void With_no_file_that_can_be_read_the_player_is_told_that_all_begins_anew()
    {
        File.WriteAllText(_folder.PathOf(), "{");
        using (Robot robot = _folder.Start())
            Assert.Equal(Anew, Told(robot));
        // Even a file of which nothing could be read is put aside and not overwritten.
        Assert.Equal("{", _folder.Files["game.json.bad"]);
    }

    /// <summary>
    /// Two sound copies are at hand. One failure spends the first and the second loads, so Earlier
    /// is told; two failures spend both and the start fails.
    /// </summary>
    [Theory]
    [InlineData(1, Earlier)]
    [InlineData(2, R.Strings.Save_des_failed)]
    public void A_scene_that_cannot_be_built_writes_nothing_and_the_next_copy_is_tried(int failures, string told)
    {
        _folder.Put(Sound);
        _folder.Put(Sound, ".old");
        // Files reads the folder anew at each call, so this dictionary stays as a snapshot of the
        // state before the start.
        Dictionary<string, string> before = _folder.Files;
        var system = new NoSystem { Notifications = new FailingReminders(failures) };
        using (Robot robot = _folder.Start(_folder.Machine() with { System = system }))
        {
            Assert.Equal(told, Told(robot));
            // Running on gives the game time to write, so that the comparison of the files below
            // means something.
            robot.Run(31);
        }
        // When the older copy loads, the first one is set aside as .bad. When none loads, the
        // folder must be exactly as before, without even a .bad file.
        if (told == Earlier)
            Assert.Equal(before["game.json"], _folder.Files["game.json.bad"]);
        else
            Assert.Equal(before, _folder.Files);
    }

    [Theory]
    [InlineData("\"store\":1", "\"store\":2")]
    [InlineData("1.5.0", "99.0.0")]
    public void The_game_of_a_later_version_is_refused_and_left_as_it_is(string ours, string later)
    {
        // ToJsonString writes no spaces, which is why the text sought is "store":1 without one.
        File.WriteAllText(_folder.PathOf(), Sound.ToJsonString().Replace(ours, later));
        // A sound older copy must not be used here: falling back would cost the player the
        // progress made in the later version.
        _folder.Put(Sound, ".old");
        Dictionary<string, string> before = _folder.Files;
        using (Robot robot = _folder.Start())
        {
            Assert.Equal(R.Strings.Save_des_later, Told(robot));
            robot.Tap("quitBtn", 2);
            Assert.True(robot.Game.QuitAsked);
            // Start has already emptied the log, so the single error counted here was logged after
            // the refusal came up.
            Assert.Contains("newer version", Assert.Single(robot.Get<Log>().TakeErrors()).Text);
        }
        Assert.Equal(before, _folder.Files);
    }

    [Fact]
    public void A_file_that_cannot_be_opened_is_not_taken_for_a_new_player()
    {
        // A directory under the file's name makes opening it fail although something is there,
        // which must not be confused with having no save.
        Directory.CreateDirectory(_folder.PathOf());
        using Robot robot = _folder.Start();
        Assert.Equal(R.Strings.Save_des_unreachable, Told(robot));
    }

    [Fact]
    public void While_the_game_cannot_be_saved_the_screen_says_so()
    {
        _folder.Put(Sound);
        // A directory in the place of game.json.new makes the flush fail; once it is deleted, the
        // next flush succeeds and the warning has to go.
        Directory.CreateDirectory(_folder.PathOf(".new"));
        using Robot robot = _folder.Start();
        Assert.True(WarnsAfterFlush());
        Directory.Delete(_folder.PathOf(".new"));
        Assert.False(WarnsAfterFlush());

        bool WarnsAfterFlush()
        {
            robot.Get<Store>().FlushAndWait();
            // The warning is looked for only after a short run, as the screen needs a moment to
            // follow the outcome of the flush.
            robot.Run(0.1f);
            return robot.Sees(SaveWatch.Warning);
        }
    }

    public void Dispose() => _folder.Dispose();

    /// <summary>
    /// Fills the id into a pattern: 1 for visitors, 102001 for the rest. A pattern without a place
    /// for an id comes back unchanged.
    /// </summary>
    private static string OneOf(string pattern) => string.Format(pattern, pattern.StartsWith("Visitor") ? 1 : 102001);

    private static JsonNode Damaged(string key, string damage)
    {
        JsonNode save = Sound;
        JsonObject texts = save["texts"]!.AsObject();
        // A record that isn't stored as text, such as one under "wholes", starts from this small
        // object instead. A "this=>that" damage would find nothing to replace in it.
        string text = (string?)texts[key] ?? """{"Pet":"cat"}""";
        texts.Remove(key);
        // The key has to leave both places, or the sound value would still be found beside the
        // damaged one.
        save["wholes"]!.AsObject().Remove(key);
        if (damage == Gone)
            save["keys"] = new JsonArray(key);
        else if (damage == Cut)
            texts[key] = text[..(text.Length / 2)];
        else
            texts[key] = damage.Split("=>") is [var found, var put] ? text.Replace(found, put) : damage;
        return save;
    }

    /// <summary>
    /// SingleOrDefault gives null without a notice and throws if there are two, so each use also
    /// checks that at most one is shown.
    /// </summary>
    private static string? Told(Robot robot) => robot.Get<Stage>().Canvas.All<SaveNotice>().SingleOrDefault()?.Sentence.Key;

    private static string ShipOf(Robot robot)
    {
        var save = robot.Get<MarivosSaveModel>();
        List<Building> rooms = robot.Get<BuildingManager>().GetAllBuildings(ignoreBuilding: true);
        return $"level {save.GetLv()}, {save.GetCoin().ToInt32()} coins, {save.GetDiamond()} diamonds, "
            + $"{rooms.Count} rooms of {rooms.Sum(room => room.Data.Level)} levels, "
            + $"{rooms.Sum(room => room.BuildingEmployeeSaveData?.EmployeeDatas.Count)} staff, {save.MissionSaveData.CompleteIds.Count} missions";
    }

    /// <summary>The first reminder of a start is set while its scene is built.</summary>
    private sealed class FailingReminders(int failures) : INotifications
    {
        public void ScheduleLocalNotification(string body, long after, string tag, string title, bool cancelPrevious, bool inForeground)
        {
            // The count is shared by all attempts of one start, since they use the same instance.
            // With 1, the first call throws and the second passes; with 2, both throw.
            if (failures-- > 0)
                throw new InvalidOperationException("The scene can't be built");
        }

        public void RequestAuthorization(Action<bool> callback) => callback(true);

        public bool IsNotificationEnabled() => true;

        public void SetIsPaidUser() { }

        public void Cancel(string tag) { }

        public void CancelAll() { }

        public void OpenNotificationSettings() { }
    }
}
