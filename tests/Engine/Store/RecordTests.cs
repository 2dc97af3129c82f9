/*
 * Pins down the form of saved records and what happens to them between StorageSystem, FileUtils
 * and Store. The first tests turn small classes into JSON and back through JsonUtils; the later
 * ones run a HeadlessRobot, save through its StorageSystem and look at the Store or the file
 * underneath. Each test has a temporary folder of its own, which Dispose removes.
 */
using System.Globalization;

namespace Marivos.Tests;

public sealed class RecordTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    /// <summary>Old saved games must read the same for ever.</summary>
    [Fact]
    public void Records_have_one_form()
    {
        string text = JsonUtils.ToJson(new Deck { Rooms = { 7 }, Names = { [EUILayer.pop] = "Ünal" } });
        // Fields come before properties. An enum is written as a number when it is a value (top is
        // 4) but by name when it is a key (pop), and letters such as Ü stay unescaped.
        Assert.Equal("""{"Rooms":[1,7],"Layer":4,"Level":2,"Names":{"pop":"Ünal"},"SameRooms":[1,7]}""", text);
        Deck read = JsonUtils.ToObject<Deck>(text)!;
        // Reading adds to the list that the new object already has: its own 1, then the saved 1
        // and 7. SameRooms is the same list, but its saved copy is not added as well.
        Assert.Equal([1, 1, 7], read.Rooms);
        Assert.Equal("Ünal", read.Names[EUILayer.pop]);
        // A null leaves the default list in place, and a column the class doesn't know is passed
        // over.
        Assert.Equal([1], JsonUtils.ToObject<Deck>("""{"Rooms":null,"Newer":3}""")!.Rooms);
        Assert.Null(JsonUtils.ToObject<Deck>("{half"));
    }

    [Fact]
    public void A_record_is_made_by_its_only_constructor()
    {
        Cabin cabin = JsonUtils.ToObject<Cabin>("""{"Beds":[5],"Number":12}""")!;
        // Number has no setter and can only arrive through the constructor, matched to its
        // parameter despite the capital. Beds is then added to: the default 1, the saved 5.
        Assert.Equal((12, "1 5"), (cabin.Number, string.Join(' ', cabin.Beds)));
        var reminders = JsonUtils.ToObject<NotificationSaveData>("""{"PowerDT":{"str":"12/18/2026 03:57:52"}}""")!;
        // The month comes first, as 18 can only be a day. A date missing from the text stays in
        // the year 1.
        Assert.Equal((2026, 1), (reminders.PowerDT.DateTime.Year, reminders.AdCountDT.DateTime.Year));
    }

    [Fact]
    public void Dates_and_durations_read_the_same_in_every_country()
    {
        CultureInfo before = CultureInfo.CurrentCulture;
        // A culture with day first and dots for colons, which would show in the text if the
        // conversion used it.
        CultureInfo.CurrentCulture = new CultureInfo("") { DateTimeFormat = { ShortDatePattern = "dd.MM.yy", TimeSeparator = "." } };
        string text = JsonUtils.ToJson(new DateTimeEx(new DateTime(2026, 12, 8, 3, 57, 52, 750)));
        DateTime read = JsonUtils.ToObject<DateTimeEx>(text)!;
        // Put back before the checks, so that a failing one doesn't leave the odd culture behind.
        CultureInfo.CurrentCulture = before;
        // 8 December is written month first, and the 750 milliseconds are lost on the way.
        Assert.Equal(("""{"str":"12/08/2026 03:57:52"}""", new DateTime(2026, 12, 8, 3, 57, 52)), (text, read));
        Assert.Equal(DateTime.MinValue, new DateTimeEx { str = "soon" }.DateTime);
        Assert.Equal("-00:01:30", new TimeSpanEx(TimeSpan.FromSeconds(-90)).str);
        Assert.Equal(new TimeSpan(1, 2, 3, 4), new TimeSpanEx { str = "1.02:03:04" }.TimeSpan);
    }

    [Fact]
    public void A_commit_is_read_at_once_and_written_with_the_next_step()
    {
        using var robot = new HeadlessRobot();
        var storage = robot.Get<StorageSystem>();
        storage.CommitData("kept", 1);
        storage.CommitData("kept", 2);
        // SaveData goes to the Store at once, while the commit still waits. Reading prefers the
        // waiting 2 to the stored 3, and the next step overwrites the 3 with it.
        storage.SaveData("kept", 3);
        storage.CommitData("dropped", 1);
        // Must drop the waiting commit too, or the next step would bring the value back.
        storage.DeleteData("dropped");
        Assert.Equal((2, "3"), (storage.ReadData<int>("kept"), robot.Get<Store>()["kept"]));
        robot.Run(0.05f);
        Assert.Equal(("2", null), (robot.Get<Store>()["kept"], robot.Get<Store>()["dropped"]));
    }

    [Theory, InlineData(ESaveMode.Preferences, EEncrypt.None), InlineData(ESaveMode.Preferences, EEncrypt.AES)]
    [InlineData(ESaveMode.File, EEncrypt.None), InlineData(ESaveMode.File, EEncrypt.AES)]
    public void Every_way_of_keeping_gives_the_record_back_and_sets_a_damaged_one_aside(ESaveMode mode, EEncrypt encrypt)
    {
        var store = new Store(Path.Combine(_folder, "game.json"));
        using var robot = new HeadlessRobot(store);
        StorageSettings settings = robot.Get<PelornSettingModel>().PelornSettings.StorageSettings;
        settings.SaveMode = mode;
        settings.Encrypt = encrypt;
        var storage = robot.Get<StorageSystem>();
        store.Files.InitAES("a key that is longer than thirty-two bytes");
        Assert.Null(storage.ReadData<Deck>("Deck_3"));
        storage.SaveData("Deck_3", new Deck { Level = 9 });
        Assert.Equal(9, storage.ReadData<Deck>("Deck_3")!.Level);

        string file = Path.Combine(_folder, "SaveData", "Deck_3.json");
        // The name of a property is legible in what was kept only if nothing was encrypted.
        Assert.Equal(encrypt == EEncrypt.None, (mode == ESaveMode.File ? File.ReadAllText(file) : store["Deck_3"]!).Contains("Level"));
        if (mode == ESaveMode.File)
            File.WriteAllText(file, "{half");
        else
            store["Deck_3"] = "{half";
        Assert.Null(storage.ReadData<Deck>("Deck_3"));
        storage.SaveData("Deck_3", new Deck());
        // The damaged text must survive the new save under ".bad", as a file or as a key of the
        // Store, depending on the mode.
        Assert.Equal("{half", mode == ESaveMode.File ? File.ReadAllText(file + ".bad") : store["Deck_3.bad"]);
        Assert.Single(robot.Get<Log>().TakeErrors());
    }

    [Fact]
    public void Nothing_is_written_without_a_cipher_key_or_outside_the_folder()
    {
        FileUtils files = new Store(Path.Combine(_folder, "game.json")).Files;
        Assert.Throws<ArgumentException>(() => files.SaveData("Deck", "1", ESaveMode.File, EEncrypt.AES));
        // Seen from the SaveData folder this name leads to game.json, the file of the Store
        // itself.
        Assert.Throws<ArgumentException>(() => files.SaveData("../game", "1", ESaveMode.File, EEncrypt.None));
        // Both refusals must come before anything is created, even the SaveData folder.
        Assert.Empty(Directory.GetFileSystemEntries(_folder));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private sealed class Deck
    {
        public int Level { get; set; } = 2;
        public List<int> Rooms = [1];
        public Dictionary<EUILayer, string> Names { get; } = [];
        public EUILayer Layer = EUILayer.top;
        public List<int> SameRooms => Rooms;
    }

    private sealed class Cabin(int number)
    {
        public int Number { get; } = number;
        public List<int> Beds = [1];
    }
}
