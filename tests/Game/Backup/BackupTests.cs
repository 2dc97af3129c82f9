using System.Text;
using Brisvale;

namespace Marivos.Tests;

public sealed class BackupTests
{
    private const string Copy = "MarivoSaveData.fd";

    public static TheoryData<Filling> Fillings => [Filling.Folder, Filling.WebDav, Filling.Digest];

    [Theory, MemberData(nameof(Fillings))]
    public void What_one_computer_saves_a_fresh_one_brings_back_from_its_first_guide(Filling filling)
    {
        using var shore = new Shore(filling);
        using var home = new Computer(shore, level: null);
        var player = new RobotPlayer(home.Robot);
        Assert.True(player.PlayUntil(() => home.Save.GetLv() == 3, 900));
        Assert.True(player.PlayUntil(() => !home.Robot.Within(3, home.Robot.Get<SceneCreator>().CheckHadShowingPanel), 120));
        home.SignInAndUpload();
        Assert.DoesNotContain(home.Store.Keys, key => SaveEntries.IsCarried(key) == SaveEntries.IsThisMachines(key));
        string[] rooms = RoomsOf(home);

        using var away = new Computer(shore, level: null);
        away.Robot.Until(() => away.Robot.Sees("loginBtn"));
        away.SignIn();
        Assert.True(away.Reads(R.Strings.Setting_des_downloadconfirmation));
        away.Robot.Tap("RestartPanel/confirmBtn");
        Assert.True(away.Robot.Game.QuitAsked);
        away.Restart();

        Assert.Equal((3, home.Save.GetCoin(), home.Save.GetDiamond()), (away.Save.GetLv(), away.Save.GetCoin(), away.Save.GetDiamond()));
        Assert.Equal(rooms, RoomsOf(away));
        Assert.Equal(home.Save.VisitorIdSaveData.AllIds, away.Save.VisitorIdSaveData.AllIds);
        Assert.Equal(home.Save.MissionSaveData.CurIds, away.Save.MissionSaveData.CurIds);
        Assert.Equal(filling != Filling.Folder, away.Remote.NeedsPassword);
        string basic = Convert.ToBase64String(Encoding.UTF8.GetBytes($"{Shore.User}:{Shore.Password}"));
        Assert.DoesNotMatch($"ven:seas|{basic[..16]}", home.Traces() + away.Traces());

        static string[] RoomsOf(Computer computer) =>
            [
                .. computer
                    .Robot.Get<BuildingManager>()
                    .GetAllBuildings()
                    .Select(room =>
                        $"{room.Data.Id} {room.Data.Level} {JsonUtils.ToJson(computer.Save.LoadBuildingEmployeeData(room.Data.Id))}"
                    )
                    .Order(),
            ];
    }

    [Fact]
    public void Whoever_finds_no_copy_in_the_first_guides_may_try_again()
    {
        using var shore = new Shore(Filling.Folder);
        using var away = new Computer(shore, level: null);
        away.Robot.Until(() => away.Robot.Sees("loginBtn"));
        away.SignIn();
        Assert.True(away.Reads(R.Strings.Setting_fault_missing) && !away.Remote.IsLogin());
        away.Robot.Tap("loginBtn");
        away.Robot.Tap("googleBtn");
        Assert.Contains(away.Robot.Look().OfType<TextInput>(), input => input.Text == shore.Address);
        away.Robot.Escape();

        using var home = new Computer(shore, level: 5);
        home.SignInAndUpload();
        away.SignIn();
        Assert.True(away.Reads(R.Strings.Setting_des_downloadconfirmation));
    }

    [Fact]
    public void Every_key_of_the_saved_game_travels_or_is_the_machines_own()
    {
        IEnumerable<string> keys = SavedGame.Entries.Select(entry => string.Format(entry.Key, 7));
        string[] marks = [.. TrackManager.AdjustUserKeys, .. AdjustTokens.EventCounts.All, .. AdjustTokens.Upgrades.All];
        Assert.DoesNotContain(keys.Concat(marks), key => SaveEntries.IsCarried(key) == SaveEntries.IsThisMachines(key));
    }

    [Fact]
    public void A_grown_ship_is_asked_first_is_kept_in_a_file_and_leaves_nothing_to_the_small_one()
    {
        using var shore = new Shore(Filling.Folder);
        var weeksAgo = Instant.Parse("05/10/2026 08:00:00");
        using var small = new Computer(shore, level: 2);
        small.User.LastPlayed = weeksAgo;
        small.SignInAndUpload();
        Assert.True(small.User.LastPlayed > weeksAgo, "Her copy is no newer than she is");
        using var grown = new Computer(shore, level: 8);
        grown.User.LastPlayed = weeksAgo;
        grown.Save.SaveBuildingEmployeeData(new BuildingEmployeeSaveData(bId: 102002));
        grown.Save.SaveVisitorInfo(new VisitorInfo(77, default, default, 1, "", false, 1));
        grown.Save.SavePassCardSaveData();
        grown.OpenSettings();
        grown.SignIn();
        SettingDataSyncView question = grown.Settings.dataSyncView;
        Assert.Equal(("Lv. 8", "Lv. 2"), (question.hereCard.levelText.Text, question.ashoreCard.levelText.Text));
        Assert.Equal("2026-05-10 08:00", question.hereCard.dateText.Text);
        Assert.StartsWith("2026-06-01 09:0", question.ashoreCard.dateText.Text);
        grown.Robot.TapAt(grown.Robot.PixelOf(question.downloadBtn));
        Assert.False(grown.Store.RefusesWrites);

        grown.Confirm("confirmDownloadBtn");
        grown.Robot.Run(40);
        grown.Store.FlushAndWait();
        Assert.Equal(Computer.ShipIn(RecordsOn(shore)), Computer.ShipIn(new Store(grown.SaveFile)));
        var restored = JsonUtils.ToObject<UserData>(new Store(grown.SaveFile)[UserManager.UserDataPath])!;
        Assert.True(restored.LastPlayed > weeksAgo, "She is as new as her copy");
        Assert.False(grown.Store.HasKey(MarivosSaveModel.VisitorInfoSaveKey(77)));
        Assert.Contains("\"Lv\":8", new Store(grown.SaveFile + RemoteGameSavingManager.BeforeRestore + "-8-0")["PropertyPath"]);
    }

    [Fact]
    public void Whoever_would_replace_the_ship_that_is_further_along_is_told_so()
    {
        using var shore = new Shore(Filling.Folder);
        using var computer = new Computer(shore, level: 5);
        computer.Save.AddExp(1);
        computer.SignInAndUpload();
        foreach (
            var (level, exp, upload, download) in new[]
            {
                (5, 1, false, false),
                (6, 0, false, true),
                (5, 2, false, true),
                (4, 2, true, false),
                (5, 0, true, false),
            }
        )
        {
            computer.Save.PropertySaveData.Lv = level;
            computer.Save.PropertySaveData.Exp = exp;
            Assert.Equal((level, exp, upload, download), (level, exp, IsTold("uploadBtn"), IsTold("downloadBtn")));
        }

        bool IsTold(string button)
        {
            computer.Robot.Tap(button);
            bool told = computer.Reads(R.Strings.Setting_des_stepback);
            computer.Settings.dataSyncView.Close();
            return told;
        }
    }

    [Theory, InlineData(2), InlineData(8)]
    public void However_often_a_small_ship_is_brought_back_the_grown_one_stays_beside_her(int level)
    {
        using var shore = new Shore(Filling.Folder);
        using var small = new Computer(shore, level);
        small.SignInAndUpload();
        using var grown = new Computer(shore, level: 8);
        grown.Save.AddExp(3);
        grown.Robot.Get<UserManager>().Update(600);
        grown.OpenSettings();
        grown.SignIn();
        for (int time = 0; time < 3; time++)
        {
            Assert.Null(grown.Restore());
            grown.Restart();
        }
        string[] kept = Directory.GetFiles(grown.Folder, $"*{RemoteGameSavingManager.BeforeRestore}*");
        Assert.Contains(kept, file => new Store(file)["PropertyPath"]!.Contains("\"Lv\":8,\"Exp\":3,"));
    }

    [Fact]
    public void A_ship_is_no_newer_if_the_game_ends_before_her_copy_is_ashore()
    {
        using var shore = new Shore(Filling.Folder);
        using var computer = new Computer(shore, level: 2);
        computer.OpenSettings();
        computer.SignIn();
        Instant weeksAgo = computer.User.LastPlayed = Instant.Parse("05/10/2026 08:00:00");
        computer.Remote.SyncDataToRemote(null);
        computer.Restart();
        Assert.Equal(weeksAgo, computer.User.LastPlayed);
    }

    [Fact]
    public void A_copy_that_is_not_sound_or_a_disk_that_fails_changes_nothing()
    {
        using var shore = new Shore(Filling.Folder);
        using var computer = new Computer(shore, level: 5);
        computer.SignInAndUpload();
        byte[] sound = File.ReadAllBytes(shore.PathOf(Copy));
        const int Seal = 12 + 6 + 64;
        const string Damaged = R.Strings.Setting_fault_damaged;
        (string What, byte[] Bytes, string Why)[] cases =
        [
            ("empty", [], Damaged),
            ("cut between two boxes", sound[..^Seal], Damaged),
            ("cut in a box", sound[..(sound.Length / 2)], Damaged),
            ("another level", Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(sound).Replace("\"Lv\":5", "\"Lv\":6")), Damaged),
            ("no purse", Resealed("PropertyPath", "{"), Damaged),
            ("no missions", Resealed("MissionDataPath", "[3]"), Damaged),
            ("no rooms", Resealed("BuildingDataKey", "{}"), Damaged),
            ("no guest", Resealed("VisitorInfoSaveKey", """{"a":"null"}"""), Damaged),
            ("no number", Resealed(UserManager.GameTimerKey, "NaN"), Damaged),
            ("later", Resealed(UserManager.UserDataPath, JsonUtils.ToJson(new UserData("99.0.0"))), R.Strings.Setting_fault_newer),
            ("disk", sound, R.Strings.Setting_fault_disk),
        ];
        computer.Save.AddDiamond(1, AddPropertyType.Task);
        string? purse = computer.Store["PropertyPath"];
        computer.Store.FlushAndWait();
        Directory.CreateDirectory(computer.SaveFile + RemoteGameSavingManager.BeforeRestore + "-5-0");
        foreach ((string what, byte[] bytes, string why) in cases)
        {
            shore.Leave(Copy, bytes);
            Assert.Equal((what, why), (what, computer.Restore()));
            Assert.Equal((purse, false), (computer.Store["PropertyPath"], computer.Store.RefusesWrites));
        }

        byte[] Resealed(string key, string value)
        {
            FormatData container = Container(shore, sound);
            container.AddValue(key, value);
            container.GenerateAndWriteFDFile();
            return File.ReadAllBytes(container.localCreatePath + Copy);
        }
    }

    [Fact]
    public void Where_the_newest_copy_is_damaged_the_one_before_it_is_offered_and_named()
    {
        using var shore = new Shore(Filling.Folder);
        using var home = new Computer(shore, level: 5);
        home.SignInAndUpload();
        home.Save.PropertySaveData.Lv = 6;
        home.Save.SaveProperty();
        home.Upload();
        shore.Leave(Copy, []);
        home.Save.PropertySaveData.Lv = 4;
        home.Robot.Tap("downloadBtn");
        Assert.True(home.Reads(R.Strings.Setting_des_previouscopy));
        Assert.Equal("Lv. 5", home.Settings.dataSyncView.ashoreCard.levelText.Text);
        home.Confirm("confirmDownloadBtn");
        home.Restart();
        Assert.Equal(5, home.Save.GetLv());
    }

    [Theory]
    [InlineData(Filling.Folder, "there", true), InlineData(Filling.Folder, "missing", true), InlineData(Filling.Folder, "unplugged", false)]
    [InlineData(Filling.WebDav, "there", true), InlineData(Filling.WebDav, "missing", true), InlineData(Filling.WebDav, "unplugged", false)]
    public void The_ship_is_deleted_only_when_her_copy_is_known_to_be_gone(Filling filling, string copy, bool deleted)
    {
        using var shore = new Shore(filling);
        using var computer = new Computer(shore, level: 5);
        computer.SignInAndUpload();
        if (copy == "missing")
            File.Delete(shore.PathOf(Copy));
        if (copy == "unplugged")
            shore.Unplug();
        computer.Robot.Tap("deleteDataBtn");
        computer.Confirm("confirmDeleteBtn");
        Assert.True(computer.Reads(deleted ? R.Strings.Setting_des_delete_description : R.Strings.Setting_des_deletefailed));
        computer.Restart();
        Assert.Equal((deleted ? 1 : 5, !deleted), (computer.Save.GetLv(), computer.Remote.IsLogin()));
        Assert.DoesNotContain(Copy, shore.Files);
    }

    [Fact]
    public void A_deleted_ship_leaves_no_file_to_come_back_from()
    {
        using var shore = new Shore(Filling.Folder);
        using var computer = new Computer(shore, level: 5);
        computer.SignInAndUpload();
        Assert.Null(computer.Restore());
        computer.Restart();
        computer.Store.FlushAndWait();
        File.Copy(computer.SaveFile, computer.SaveFile + ".old.bad2");
        File.Copy(computer.SaveFile, computer.SaveFile + ".mine");
        Assert.Equal(["", ".before-restore-5-0", ".good", ".mine", ".old", ".old.bad2"], Endings());

        computer.OpenSettings();
        computer.Robot.Tap("accountToggle");
        computer.Robot.Tap("deleteDataBtn");
        computer.Confirm("confirmDeleteBtn");
        computer.Robot.Run(1);
        computer.Store.FlushAndWait();
        Assert.Equal([".mine"], Endings());

        IEnumerable<string> Endings() => Directory.GetFiles(computer.Folder).Select(file => file[computer.SaveFile.Length..]).Order();
    }

    [Fact]
    public void Play_time_oil_and_offers_stand_still_during_the_question_however_it_is_closed()
    {
        using var game = new Aboard(level: 8);
        GiftManager gifts = game.Robot.Get<GiftManager>();
        game.Save.PropertySaveData.Oil = 0;
        game.Save.PropertySaveData.SetStaminaDT();
        SettingPanelExecutor settings = game.Robot.Get<SettingPanelExecutor>();
        settings.Show();
        ((SettingPanel)settings.GetPanel()!).logoutView.Show(isDelete: true, null);
        string[] before = Clocks();
        game.Robot.Run(game.Robot.Get<AssetsManager>().GlobalSettings.StaminaRecoverInterval + 2);
        Assert.Equal(before, Clocks());

        game.Robot.Get<UISystem>().HideBesidesBottomAllPanel();
        game.Robot.Run(10);
        Assert.Empty(Clocks().Intersect(before));

        string[] Clocks() =>
            [
                $"played {game.Robot.Get<Store>().GetFloat(UserManager.GameTimerKey)}",
                $"oil {game.Save.PropertySaveData.Oil}",
                $"offer {gifts.SailingStarGiftData.time}",
            ];
    }

    [Fact]
    public void The_password_is_asked_for_in_each_sitting_and_signing_out_needs_none()
    {
        using var shore = new Shore(Filling.WebDav);
        using var computer = new Computer(shore, level: 5);
        computer.OpenSettings();
        computer.SignIn("guess");
        Assert.True(computer.Reads(R.Strings.Setting_fault_refused) && !computer.Remote.IsLogin());
        Assert.NotNull(computer.Robot.FindText("•••••"));
        computer.Robot.Step(new Input { Typed = Shore.Password });
        computer.Robot.Tap("signInBtn");
        computer.Upload();

        OpenAccountAnew();
        computer.Robot.Tap("uploadBtn");
        computer.Robot.Step(new Input { Typed = Shore.Password });
        computer.Robot.Step(new Input { Keys = Key.Enter });
        computer.Confirm("confirmUploadBtn");
        Assert.Contains(Copy + Place.PreviousEnding, shore.Files);

        OpenAccountAnew();
        computer.Robot.Tap("logoutBtn");
        float played = computer.Store.GetFloat(UserManager.GameTimerKey);
        computer.Robot.Run(10);
        Assert.Equal(played, computer.Store.GetFloat(UserManager.GameTimerKey));
        computer.Confirm("confirmLogoutBtn");
        Assert.True(computer.Robot.Sees("loginBtn") && !computer.Remote.InLogout);
        computer.Restart();
        Assert.Equal((5, false), (computer.Save.GetLv(), computer.Remote.IsLogin()));
        Assert.Contains(Copy, shore.Files);

        void OpenAccountAnew()
        {
            computer.Restart();
            computer.OpenSettings();
            computer.Robot.Tap("accountToggle");
        }
    }

    [Fact]
    public void A_password_that_is_no_longer_right_is_asked_for_before_the_transfer_goes_on()
    {
        using var shore = new Shore(Filling.Digest);
        using var computer = new Computer(shore, level: 5);
        computer.SignInAndUpload();
        computer.Robot.Tap("uploadBtn");
        shore.ChangePassword("new");
        computer.Confirm("confirmUploadBtn");
        computer.Robot.Until(() => computer.Robot.Sees("signInBtn"), 2);
        computer.Robot.Step(new Input { Typed = "new" });
        computer.Robot.Tap("signInBtn");
        computer.Confirm("confirmUploadBtn");
        computer.Robot.Until(() => computer.Reads(R.Strings.Setting_des_uploadsuccessful), 2);

        computer.Robot.Tap("deleteDataBtn");
        shore.ChangePassword("newer");
        computer.Confirm("confirmDeleteBtn");
        computer.Robot.Until(() => computer.Robot.Sees("signInBtn"), 2);
        Assert.False(computer.Store.RefusesWrites);
    }

    [Fact]
    public void Whoever_cancels_finds_the_page_and_both_ships_as_they_were()
    {
        using var shore = new Shore(Filling.Digest);
        using var computer = new Computer(shore, level: 5, hasWorker: true);
        computer.OpenSettings();
        shore.Freeze();
        computer.SignIn();
        Cancel("signInBtn");
        Assert.True(computer.Reads(R.Strings.Setting_des_password));

        shore.Thaw();
        computer.Robot.Tap("signInBtn");
        computer.Await(() => computer.Robot.Sees("uploadBtn"));
        computer.Robot.Tap("uploadBtn");
        computer.Await(() => computer.Robot.Find("confirmUploadBtn") is Button { Interactable: true });
        string[] files = shore.Files;
        shore.Freeze();
        computer.Robot.Tap("confirmUploadBtn");
        Cancel("confirmUploadBtn");
        Assert.Equal(files, shore.Files);
        Assert.Equal(5, computer.Save.GetLv());

        void Cancel(string page)
        {
            computer.Robot.Tap("cancelBtn");
            computer.Await(() => computer.Robot.Sees(page) && !computer.Robot.Sees("cancelBtn"));
            Assert.False(computer.Reads(R.Strings.Setting_des_loginfailed) || computer.Reads(R.Strings.Setting_des_uploadfailed));
        }
    }

    [Fact]
    public void A_cancel_that_comes_too_late_still_keeps_the_ship_aboard()
    {
        using var shore = new Shore(Filling.Folder);
        using var computer = new Computer(shore, level: 5);
        computer.SignInAndUpload();
        foreach (Action transfer in new Action[] { () => computer.Remote.SyncDataToLocal(null), () => computer.Remote.DeleteAllData(null) })
        {
            transfer();
            computer.Remote.Cancel();
            computer.Robot.Run(0.1f);
            Assert.False(computer.Store.RefusesWrites);
        }
        Assert.DoesNotContain(Copy, shore.Files);
    }

    [Fact]
    public void Every_failure_fits_wherever_it_is_shown()
    {
        using var game = new Aboard(level: 5);
        game.Robot.Get<SettingPanelExecutor>().Show();
        var settings = (SettingPanel)game.Robot.Get<SettingPanelExecutor>().GetPanel()!;
        settings.loginView.Show(isGuide: false, _ => { });
        game.Robot.Tap("fackbookBtn");
        List<string> found = [.. LongWith(settings.loginView.serverForm.Refuse)];
        settings.loginView.Close();

        SettingDataSyncView sync = settings.dataSyncView;
        sync.Show(SettingDataSyncType.Download, null);
        game.Robot.Run(1);
        found.AddRange(LongWith(sync.ashoreCard.ShowNone));
        found.AddRange(LongWith(text => sync.descrText.Key = text));
        Assert.True(found is [], string.Join('\n', found));

        IEnumerable<string> LongWith(Action<string> show)
        {
            foreach (PlaceFault fault in Enum.GetValues<PlaceFault>())
            {
                show(BackupFaults.TextOf(fault));
                foreach (string text in game.Robot.FindLongTexts())
                    yield return text;
            }
        }
    }

    [Fact]
    public void Nothing_closes_the_restart_prompt_or_opens_over_it()
    {
        using var game = new Aboard(level: 5);
        game.Robot.Get<RestartPanelExecutor>().ShowRestored();
        game.Robot.Get<UISystem>().HideBesidesBottomAllPanel();
        game.Robot.Escape();
        game.Robot.Get<OfflineRewardUIExecutor>().Show();
        Assert.Null(game.Robot.Get<OfflineRewardUIExecutor>().GetPanel());
        game.Robot.Tap("RestartPanel/confirmBtn", atMost: 1);
        Assert.True(game.Robot.Game.QuitAsked);
    }

    [Fact]
    public void The_robot_answers_the_mission_with_a_backup()
    {
        const int LoginMission = 900054;
        using var shore = new Shore(Filling.Folder);
        using var computer = new Computer(shore, level: 8);
        computer.Save.MissionSaveData.CurIds = [LoginMission];
        computer.Save.SaveMissionData();
        computer.Restart();
        var player = new RobotPlayer(computer.Robot);
        Assert.True(player.PlayUntil(() => computer.Save.MissionSaveData.CompleteIds.ContainsKey(LoginMission), 300));
        Assert.Equal(1, player.Diary.Count(Deed.Backup));
        Assert.Single(Directory.GetFiles(computer.Robot.Get<ISystemServices>().BackupFolder, Copy, SearchOption.AllDirectories));
    }

    [Fact]
    public void A_provider_that_is_not_offered_is_answered_and_a_second_upload_is_dropped()
    {
        using var robot = new HeadlessRobot();
        RemoteGameSavingManager remote = robot.Get<RemoteGameSavingManager>();
        List<string> heard = [];
        remote.Login(FirebaseAccount.Apple, success => heard.Add($"{success}"));
        remote.SyncDataToRemote((state, result) => heard.Add($"{state} {result.msg}"));
        remote.SyncDataToRemote((_, _) => heard.Add("second"));
        robot.Run(0.1f);
        remote.SyncDataToRemote((_, _) => heard.Add("third"));
        robot.Run(0.1f);
        Assert.Equal(["False", "Failed The userId is empty!", "third"], heard);
    }

    [Fact]
    public void A_pretended_transfer_takes_half_a_second_and_has_nothing_to_carry()
    {
        using var robot = new HeadlessRobot();
        List<(LoadState State, float Progress)> heard = [];
        _ = robot.Get<RemoteGameSavingManager>().FakeDataSync(isUpload: true, (state, result) => heard.Add((state, result.progress)));
        robot.Run(0.4f);
        Assert.All(heard, report => Assert.Equal(LoadState.loading, report.State));
        robot.Run(0.3f);
        Assert.Equal(LoadState.Failed, heard[^1].State);
        Assert.InRange(heard[^2].Progress, 1, 1.1f);
    }

    [Fact]
    public void A_token_is_kept_without_a_listener_until_the_next_sign_in_or_out()
    {
        using var robot = new HeadlessRobot();
        FirebaseCore core = robot.Get<FirebaseCore>();
        core.Callback = null;
        core.CurrentQuarn.OnAccountToken("ticket");
        Assert.Throws<ArgumentException>(() => core.Login(FirebaseAccount.Apple));
        Assert.Equal("ticket", core.CurrentIdTokenCache);
        robot.Get<PlaceSignIn>().Form = new PlaceForm(robot.Get<ISystemServices>().BackupFolder);
        core.Login(FirebaseAccount.Google);
        Assert.Equal((null, null), (core.CurrentIdTokenCache, core.CurrentAccountUseCache()));
        robot.Run(0.1f);
        Assert.Equal(FirebaseAccount.Google, core.CurrentAccountUseCache()?.AccountType);
        core.Logout();
        Assert.Null(core.CurrentAccountUseCache());
    }

    private static FormatData Container(Shore shore, byte[] bytes)
    {
        FormatData container = new BrisvaleSave(shore.Scratch, new NotingStorage()).CreateFormatData(RemoteGameSavingManager.FormatDataKey);
        container.Read(bytes);
        return container;
    }

    private static Store RecordsOn(Shore shore) => SaveEntries.Unpack(Container(shore, File.ReadAllBytes(shore.PathOf(Copy))));
}
