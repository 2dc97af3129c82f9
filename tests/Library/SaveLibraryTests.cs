using System.Text;
using System.Text.Json;
using Brisvale;

namespace Marivos.Tests;

public sealed class SaveLibraryTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("marivos").FullName;
    private readonly NotingStorage _storage = new();
    private readonly List<string> _heard = [];
    private readonly BrisvaleSave _save;

    public SaveLibraryTests() => _save = new BrisvaleSave(_folder, _storage);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Every_call_goes_to_the_folder_of_the_user_and_without_one_is_refused_at_once()
    {
        _save.SetStorageURL("store");
        _save.SetUserId("ada");
        CallAll();
        string[] calls = ["list", "up 34 bytes", "up all", "down Log", "down all", "delete Log", "delete Log.fd", "delete all"];
        Assert.Equal(calls.Select(call => $"{call} store/saves/ada/saves"), _storage.Asked);
        Assert.Equal(Enumerable.Repeat("Success ", 8), _heard);

        _heard.Clear();
        _save.ClearUserId();
        CallAll();
        Assert.Equal(["forget"], _storage.Asked[8..]);
        Assert.Equal(Enumerable.Repeat("Failed The userId is empty!", 7), _heard);

        void CallAll()
        {
            FormatData log = _save.CreateFormatData("Log");
            _save.ReadSaveList((found, message, _) => Hear(found ? LoadState.Success : LoadState.Failed, new LoadResult { msg = message }));
            log.UpLoad(Hear);
            _save.UpLoadAllSave(Hear);
            log.DownLoad(Hear);
            _save.DownLoadAllSave(Hear);
            _save.DeleteSave("Log", Hear);
            log.Delete(Hear);
            _save.ClearAllSave(Hear);
        }
    }

    [Theory]
    [InlineData("photo", "missing")]
    [InlineData("../photo", "there")]
    [InlineData("船", "there")]
    public void A_container_that_cannot_be_written_or_read_back_fails_once_and_is_not_sent(string key, string file)
    {
        File.WriteAllText(Path.Combine(_folder, "there"), "pixels");
        _save.SetUserId("ada");
        FormatData log = _save.CreateFormatData("Log");
        log.AddFile(key, Path.Combine(_folder, file));
        log.UpLoad(Hear);
        Assert.StartsWith("Failed", Assert.Single(_heard));
        Assert.Empty(_storage.Asked);
    }

    [Fact]
    public void The_later_container_of_a_code_is_kept_and_an_empty_one_has_empty_answers()
    {
        FormatData first = _save.CreateFormatData("Log");
        FormatData second = _save.CreateFormatData("Log");
        Assert.True(first != second && _save.fdDic["Log"] == second);
        Assert.Equal((0, null, null), (second.GetLastModified(), second.GetBox("a").key, second.GetBox("a").GetType()));
    }

    [Fact]
    public void A_box_with_text_and_file_has_its_bytes_and_hands_the_file_over()
    {
        string path = Path.Combine(_folder, "box");
        string photo = Path.Combine(_folder, "photo");
        File.WriteAllText(photo, "x");
        using (var file = new FileManager(path, FileMode.Create))
            new IBox("k", "é", photo).Write(file);
        Assert.Equal(
            "6B766669" + "14000000" + "01000000" + "6B" + "02000000" + "C3A9" + "78",
            Convert.ToHexString(File.ReadAllBytes(path))
        );
        var box = new IBox(File.ReadAllBytes(path), _folder);
        box.MoveFileTo(photo + "2");
        box.MoveFileTo(photo + "3");
        Assert.Equal((2, "x", false), (box.valueSize, File.ReadAllText(photo + "2"), File.Exists(photo + "3")));
    }

    [Fact]
    public void A_file_is_written_over_or_pushed_apart_and_read_as_one_value()
    {
        string path = Path.Combine(_folder, "file");
        List<long> lengths = [];
        using (var file = new FileManager(path, FileMode.Create))
        {
            file.WriteString_UTF_8("[1,2");
            file.Insert(1, "7"u8);
            file.WriteObject("8,", 3);
            file.WriteWhileReading(new MemoryStream([.. Enumerable.Repeat((byte)' ', 9000), (byte)']']), lengths.Add);
        }
        using var again = new FileManager(path, FileMode.Open);
        Assert.Equal("[7,8,2]", again.ReadObject()!.ToJsonString());
        Assert.Equal([8198, 9007], lengths);
    }

    [Theory]
    [InlineData("""{"\ud800":1}""")]
    [InlineData("""["\ud800"]""")]
    [InlineData("""{"a":1,"a":2}""")]
    public void A_value_that_would_fail_later_is_refused_when_it_is_read(string json) =>
        Assert.ThrowsAny<JsonException>(() => SerializerManager.Deserialize(Encoding.UTF8.GetBytes(json)));

    [Theory]
    [InlineData("1704067200", true)]
    [InlineData("1704067200999", true)]
    [InlineData("170406720", false)]
    [InlineData("17040672009", false)]
    [InlineData("+704067200", false)]
    [InlineData("170406720\n", false)]
    [InlineData("١٧٠٤٠٦٧٢٠٠", false)]
    [InlineData("", false)]
    public void A_time_stamp_is_ten_or_thirteen_digits(string text, bool isOne)
    {
        Assert.Equal(isOne, BrisvaleSave.IsTimestamp(text));
        Assert.True(!isOne || BrisvaleSave.GetTime(text) == new DateTime(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc).ToLocalTime());
    }

    private void Hear(LoadState state, LoadResult result) => _heard.Add($"{state} {result.msg}");
}
