/*
 * Starts robots on prepared stores to check that saved records survive a restart, damage and odd
 * values. SavedGame.Records drives the general tests: Filler gives each record unusual values,
 * WriteAll saves them, and RecordsOf reads them back in the order of Keys, so texts can be
 * compared by position. Leaving a robot's using block disposes it before the next one opens the
 * same store. The remaining tests put hand-written text into single keys and check what the start
 * makes of it.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Marivos.Tests;

public sealed class SavedGameTests
{
    private static readonly string[] Keys = [.. SavedGame.Records.Select(record => record.Key)];

    [Fact]
    public void A_new_player_has_every_record_and_only_those_that_need_filling_are_written()
    {
        using var robot = new HeadlessRobot();
        var save = robot.Get<MarivosSaveModel>();
        GlobalSettings settings = robot.Get<AssetsManager>().GlobalSettings;
        Assert.Equal(((BigNum)settings.BeginMoney, settings.BeginDiamond, 1), (save.GetCoin(), save.GetDiamond(), save.GetLv()));
        Assert.Equal([1, 2, 3], save.LobbyMgrListData.LobbyMgrDic.Values.Select(manager => manager.FloorId));
        // The keys come out in the order of SavedGame.Records, so this list follows that order.
        // Every other record lives only in memory until something saves it.
        Assert.Equal(
            ["PropertyPath", "SailingPath", "LobbyMgrListDataPath", "PortBuildingDataPath"],
            Keys.Where(robot.Get<Store>().HasKey)
        );
    }

    [Fact]
    public void Every_member_of_every_record_comes_back_after_a_restart()
    {
        var store = new Store();
        string[] written;
        using (var robot = new HeadlessRobot(store))
        {
            var save = robot.Get<MarivosSaveModel>();
            var filler = new Filler();
            // Filler would put in a number that is no supported language, and the next start would
            // replace it with English, so the real one is kept and put back below.
            int language = save.UserSettings.LanguageFlag;
            foreach (object record in RecordsOf(save))
                filler.Fill(record);
            // The filled level could lie above the maximum, which a start cuts down while clearing
            // the experience. 7 passes unchanged.
            save.PropertySaveData.Lv = 7;
            save.UserSettings.LanguageFlag = language;
            // False survives a start whether or not the machine has a vibrator; true would be
            // switched off on one without.
            save.UserSettings.OpenShake = false;
            robot.Get<SailingManager>().InitSailingData(); // or the next start would complete these two records
            robot.Get<RewardWheelManager>().RefreshTime();
            WriteAll(save);
            // Taken from memory before the robot is disposed, then compared both with the stored
            // text and with what a second start reads.
            written = [.. RecordsOf(save).Select(JsonUtils.ToJson)];
        }
        Assert.Equal(written, Keys.Select(key => store[key]));
        using var again = new HeadlessRobot(store);
        Assert.Equal(written, RecordsOf(again.Get<MarivosSaveModel>()).Select(JsonUtils.ToJson));
    }

    [Theory]
    [InlineData(typeof(BuildingSaveData))]
    [InlineData(typeof(BuildingEmployeeSaveData))]
    [InlineData(typeof(VisitorInfo))]
    [InlineData(typeof(UserData))]
    [InlineData(typeof(FirebaseUserInfo))]
    public void So_does_every_member_of_the_records_beside_them(Type type)
    {
        using var robot = new HeadlessRobot();
        object record = new Filler().Make(type);
        string text = JsonUtils.ToJson(record);
        // The type is known only at run time, so the generic ToObject has to be closed over it by
        // reflection.
        object read = typeof(JsonUtils).GetMethod(nameof(JsonUtils.ToObject))!.MakeGenericMethod(type).Invoke(null, [text])!;
        // Email is the exception: it must come back as null whatever it held. The fields are
        // compared as JSON text, which also covers lists and nested objects.
        Assert.All(
            type.GetFields(),
            field =>
                Assert.Equal(
                    JsonUtils.ToJson(field.Name == "Email" ? null : field.GetValue(record)),
                    JsonUtils.ToJson(field.GetValue(read))
                )
        );
    }

    [Theory]
    [InlineData("half")]
    [InlineData("newer")]
    [InlineData("hollow")]
    [InlineData("[1,2]")]
    [InlineData("null")]
    [InlineData("""{"Pet":"cat"}""")]
    public void A_damaged_record_neither_stops_the_start_nor_costs_another(string damage)
    {
        var store = new Store();
        // The kinds of damage that rework existing text need a stored text under each key, so all
        // records are written first.
        using (var first = new HeadlessRobot(store))
            WriteAll(first.Get<MarivosSaveModel>());
        // This record stays whole, and its Plot must still be true at the end, which shows that
        // damage to its neighbours does not reach it.
        store["TutorialDataPath"] = """{"Plot":true}""";
        // Half cuts the text in the middle. Newer puts an unknown member in front, skipping the
        // old opening brace. Hollow keeps only object, array and string members, apart from the
        // three named, and sets them to null; numbers and booleans go missing altogether. The
        // remaining values replace the text as they are.
        foreach (string key in Keys.Append("UserDataPath").Where(key => key != "TutorialDataPath"))
            store[key] = damage switch
            {
                "half" => store[key]![..(store[key]!.Length / 2)],
                "newer" => $$"""{"Later":{"a":[1]},{{store[key]![1..]}}""",
                "hollow" => JsonSerializer.Serialize(
                    JsonDocument
                        .Parse(store[key]!)
                        .RootElement.EnumerateObject()
                        .Where(member =>
                            member.Value.ValueKind is JsonValueKind.Object or JsonValueKind.Array or JsonValueKind.String
                            && member.Name is not ("Coin" or "RecordDate" or "LastSignTime")
                        )
                        .ToDictionary(member => member.Name, _ => (int?)null)
                ),
                _ => damage,
            };
        // Remembered before the start, since the start may write the record anew under its key.
        string purse = store["PropertyPath"]!;

        using var robot = new HeadlessRobot(store);
        var save = robot.Get<MarivosSaveModel>();
        // Text that is cut off or is an array cannot be read: an error is logged and the old text
        // is kept under the .bad key. Null, unknown or missing members count as readable, so they
        // leave neither an error nor a copy.
        bool unreadable = damage is "half" or "[1,2]";
        Assert.Equal(unreadable, robot.Get<Log>().TakeErrors().Length > 0);
        Assert.Equal(unreadable ? purse : null, store["PropertyPath.bad"]);
        Assert.True(save.TutorialData.Plot);
        Assert.Equal((1, 3), (save.GetLv(), save.LobbyMgrListData.LobbyMgrDic.Count));
        Assert.False(robot.Get<UserManager>().UserData.OldUser());
        // Reads the nullable annotations, so each field declared as not null must hold a value
        // even where the stored text said null.
        var nullability = new NullabilityInfoContext();
        foreach (object record in RecordsOf(save))
            Assert.All(
                record.GetType().GetFields().Where(field => nullability.Create(field).ReadState == NullabilityState.NotNull),
                field => Assert.NotNull(field.GetValue(record))
            );
    }

    [Fact]
    public void Holes_strangers_and_repeats_are_dropped_on_reading()
    {
        // A repeated skin is kept once. Floor 1 is null and floor 3 is absent, so both get a new
        // manager of level 1, while floor 2 keeps its 9. Level 100000 drops to the maximum, and
        // its 5 experience to 0. A building with no known member counts as not saved.
        using var robot = new HeadlessRobot(
            new Store
            {
                ["MarivosSkinSaveDataPath"] = """{"CurSkin":4,"OwnSkins":[0,0,4]}""",
                ["LobbyMgrListDataPath"] = """{"LobbyMgrDic":{"1":null,"2":{"FloorId":2,"Lv":9}}}""",
                ["SolicitingSaveDataDataPath"] = """{"ConfirmInfos":[null]}""",
                ["PropertyPath"] = """{"Lv":100000,"Exp":5}""",
                ["BuildingDataPath_7"] = """{"Pet":"cat"}""",
            }
        );
        var save = robot.Get<MarivosSaveModel>();
        Assert.Equal([MarivosSkinType.Original, MarivosSkinType.Frog], save.MarivosSkinSaveData.OwnSkins);
        Assert.Equal([1, 9, 1], save.LobbyMgrListData.LobbyMgrDic.OrderBy(floor => floor.Key).Select(floor => floor.Value.Lv));
        Assert.False(save.HadSoliciting());
        Assert.Equal((robot.Get<AssetsManager>().MarivosMaxLv, 0), (save.GetLv(), save.GetLvExp()));
        Assert.Null(save.LoadBuildingData(7));
    }

    [Theory]
    [InlineData(41, 41)]
    [InlineData(2, 10)]
    [InlineData(-77, 10)]
    public void The_game_speaks_the_saved_language_or_else_English(int stored, int spoken)
    {
        var store = new Store { ["UserSettingsDataPath"] = JsonUtils.ToJson(new UserSettings(stored)) };
        using var robot = new HeadlessRobot(store);
        Assert.Equal((spoken, spoken == 41), ((int)I18n.Instance.CurrentLanguageExtend, Utils.IsChinese()));
        // The fallback is written back too: after a stored 2 or -77, the record itself says 10.
        Assert.Equal(spoken, JsonUtils.ToObject<UserSettings>(store["UserSettingsDataPath"])!.LanguageFlag);
    }

    /// <summary>
    /// Both the machine and the setting must agree before any pattern is sent. Without a vibrator,
    /// the start also turns the saved OpenShake off, hence can &amp;&amp; may below.
    /// </summary>
    [Theory]
    [InlineData(true, true, "500 3200, 0 20, 0 50 50 50 50 50, 0 20")]
    [InlineData(true, false, "")]
    [InlineData(false, true, "")]
    public void The_machine_shakes_only_if_it_can_and_may(bool can, bool may, string patterns)
    {
        var system = new NoSystem { HasVibrator = can };
        var store = new Store { ["UserSettingsDataPath"] = JsonUtils.ToJson(new UserSettings(10) { OpenShake = may }) };
        using var robot = new HeadlessRobot(HeadlessRobot.Bare(store) with { System = system });
        UserManager.SmogAnimVibration(300);
        UserManager.VibrateIOS([(int)VibrationType.Custom, 100, 400]);
        UserManager.BeginSailVibration();
        // Lets the game run on, so that patterns not sent at once are recorded as well.
        robot.Run(1);
        Assert.Equal(can && may, robot.Get<MarivosSaveModel>().UserSettings.OpenShake);
        Assert.Equal(patterns, string.Join(", ", system.Vibrations.Select(pattern => string.Join(' ', pattern))));
    }

    [Fact]
    public void Visitor_ids_begin_again_and_pass_over_those_in_use()
    {
        var store = new Store();
        // One below the largest int: the next id is int.MaxValue, and the one after it has to
        // begin again at 1.
        store.SetInt("VisitorIdKey", int.MaxValue - 1);
        using (var robot = new HeadlessRobot(store))
        {
            robot.Get<MarivosSaveModel>().AddNewVisitorId(1);
            Assert.Equal(int.MaxValue, robot.Get<MarivosSaveModel>().CreateNewVisitorId());
        }
        using var again = new HeadlessRobot(store);
        var save = again.Get<MarivosSaveModel>();
        // Begins again at 1, finds it in use because AddNewVisitorId(1) was saved before the
        // restart, and so gives 2.
        Assert.Equal(2, save.CreateNewVisitorId());
        save.SaveVisitorInfo(new VisitorInfo(1, RoleType.None, BuildingType.None, 0, "Ada", false, 0));
        Assert.Equal("Ada", save.LoadVisitorInfo(1)!.SkeletonDataName);
        save.RemoveVisitorInfo(1, removeId: true);
        // Removal with removeId deletes the visitor's record and frees the id. The list ends up
        // empty, so CreateNewVisitorId alone does not enter the ids it gives out.
        Assert.Equal((false, """{"AllIds":[]}"""), (store.HasKey("VisitorDataPath_1"), store["VisitorIdDataPath"]));
    }

    private static IEnumerable<object> RecordsOf(MarivosSaveModel save) =>
        SavedGame.Records.Select(record => Call(save, nameof(save.Record), record)!);

    /// <summary>Through the writer that has a name of its own, where there is one.</summary>
    private static void WriteAll(MarivosSaveModel save)
    {
        // Calls each public method without parameters whose name begins with Save.
        foreach (MethodInfo writer in save.GetType().GetMethods().Where(m => m.Name.StartsWith("Save") && m.GetParameters() is []))
            writer.Invoke(save, null);
        // A record whose type is exposed as a property is expected to have such a writer and is
        // skipped here; the rest go through the generic Write. A new record with a property but no
        // writer would stay unwritten and fail the restart test.
        HashSet<Type> named = [.. save.GetType().GetProperties().Select(property => property.PropertyType)];
        foreach (ISavedRecord record in SavedGame.Records.Where(record => !named.Contains(record.Type)))
            Call(save, nameof(save.Write), record);
    }

    /// <summary>
    /// Closes the generic method over the record's type. The lookup goes by name alone, so that
    /// method must have a single public overload.
    /// </summary>
    private static object? Call(MarivosSaveModel save, string method, ISavedRecord record) =>
        save.GetType().GetMethod(method)!.MakeGenericMethod(record.Type).Invoke(save, null);

    /// <summary>Gives every member a value that no new record has, so that one which is not read back shows.</summary>
    private sealed class Filler
    {
        /// <summary>
        /// Goes up with each value made, so numbers differ between members and a mix-up of two
        /// shows.
        /// </summary>
        private int _next = 10;

        /// <summary>
        /// Changes the object in place, fields first and then properties with a public setter, and
        /// returns the same object.
        /// </summary>
        public object Fill(object record)
        {
            foreach (FieldInfo field in record.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
                field.SetValue(record, Change(field.GetValue(record), field.FieldType));
            foreach (PropertyInfo property in record.GetType().GetProperties().Where(property => property.GetSetMethod() != null))
                property.SetValue(record, Change(property.GetValue(record), property.PropertyType));
            return record;
        }

        public object Make(Type type) => Change(null, type);

        private object Change(object? old, Type type)
        {
            int number = _next++;
            if (type == typeof(bool))
                return old is not true;
            // Takes the last value of the enum, or the one before it if the member already holds
            // the last.
            if (type.IsEnum)
                return Enum.GetValues(type).Cast<object>().Last(value => !value.Equals(old));
            if (type.IsPrimitive || type == typeof(string))
                return Convert.ChangeType(number, type);
            // Six decimals check that the fraction of the mantissa comes back as well.
            if (type == typeof(BigNum))
                return new BigNum(number + 0.123456, 7);
            if (type == typeof(Instant))
                return new Instant(DateTimeOffset.UnixEpoch.AddHours(number));
            // DateTimeEx is a class and DateTime a struct, so IsClass decides which to build.
            if (type == typeof(DateTime) || type == typeof(DateTimeEx))
                return type.IsClass
                    ? new DateTimeEx(DateTime.UnixEpoch.AddHours(number))
                    : (object)new DateTime(1970, 1, 1).AddHours(number);
            // The constructor with the fewest parameters gets null for each of them, which
            // reflection turns into the default for value types.
            ConstructorInfo constructor = type.GetConstructors().MinBy(each => each.GetParameters().Length)!;
            object thing = old ?? constructor.Invoke(new object?[constructor.GetParameters().Length]);
            // An existing collection keeps its entries and gains one made from its type arguments;
            // any other object is filled member by member, recursively.
            if (thing is IDictionary map)
                map[Make(type.GenericTypeArguments[0])] = Make(type.GenericTypeArguments[1]);
            else if (thing is IList list)
                list.Add(Make(type.GenericTypeArguments[0]));
            else
                Fill(thing);
            return thing;
        }
    }
}
