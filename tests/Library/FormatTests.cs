/*
 * Tests the byte and text formats: tagged values, messages, bare values, pictures, save
 * containers, form uploads, stream replacement and tables. Most tests spell the expected bytes out
 * in hex, which Bytes turns into an array, and many also read them back. Damaged input must be
 * refused with a stated exception and leave nothing behind. Tests that need files work in a
 * temporary folder, made for each test and deleted by Dispose.
 */
using System.Text;
using Brisvale;
using Brisvale.Web;
using Vandrel;
using Zenthal.Text;

namespace Marivos.Tests;

public sealed class FormatTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("marivos").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("00000000", null)]
    [InlineData("04000000 05000000", 5)]
    [InlineData("08000000 03000000 616263", "abc")]
    [InlineData("08000000 00000000", "")]
    [InlineData("09000000 02000000 0102", new byte[] { 1, 2 })]
    [InlineData("FCFFFFFF 02000000 01000000 02000000", new[] { 1, 2 })]
    [InlineData("F8FFFFFF 01000000 FFFFFFFF", new string?[] { null })]
    [InlineData("F7FFFFFF 03000000 04000000 01000000 08000000 01000000 61 00000000", new object?[] { 1, "a", null })]
    public void A_tagged_value_has_its_bytes(string hex, object? value)
    {
        // A value starts with a four-byte tag, lowest byte first, and the negative of a tag marks
        // an array of that kind: 4 is an int, and FCFFFFFF, which is -4, an int array. The
        // elements of an int or string array carry no tag, while those of an object array, -9,
        // each have their own.
        using var writer = new NativeDataWriter();
        AnyNativeData.Write(writer, value);
        Assert.Equal(Bytes(hex), writer.Data);
        Assert.Equal(value, AnyNativeData.Read<object>(new NativeDataReader(writer.Data)));
    }

    [Theory]
    [InlineData("F6FFFFFF", 1, typeof(NotSupportedException))]
    [InlineData("00000080", 1, typeof(NotSupportedException))]
    [InlineData("04000000 0500", 1, typeof(ArgumentOutOfRangeException))]
    [InlineData("FBFFFFFF FFFFFF7F", 1, typeof(AnyNativeDataTypeException))]
    [InlineData("F7FFFFFF 01000000", 100_000, typeof(AnyNativeDataTypeException))]
    public void A_bad_tag_count_or_depth_is_refused(string hex, int times, Type fault) =>
        Assert.Throws(fault, () => AnyNativeData.Read<object>(new NativeDataReader(Bytes(string.Concat(Enumerable.Repeat(hex, times))))));

    [Theory]
    [InlineData(64, true)]
    [InlineData(65, false)]
    public void Only_what_can_be_read_back_is_written(int depth, bool fits)
    {
        // Wraps an empty array depth - 1 times, which gives depth levels in all. 64 is the deepest
        // that may be written, and it must also be readable.
        object?[] value = Enumerable.Range(1, depth - 1).Aggregate(Array.Empty<object?>(), (inner, _) => [inner]);
        using var writer = new NativeDataWriter();
        Assert.Equal(fits, Record.Exception(() => AnyNativeData.Write(writer, value)) is not AnyNativeDataTypeException);
        Assert.True(!fits || AnyNativeData.Read<object[]>(new NativeDataReader(writer.Data)) is [_]);
    }

    [Fact]
    public void Own_kinds_nest_and_short_data_gives_defaults()
    {
        // The registry is static, so this succeeds only if nothing else in the test process has
        // registered this type or the number 256 before.
        Assert.True(AnyNativeData.Register<StringDictNativeData>(256));
        Assert.False(AnyNativeData.Register<StringDictNativeData>(300) || AnyNativeData.Register<IntNativeData>(256));
        using var writer = new NativeDataWriter();
        new NativeDictNativeData(new() { ["k"] = new StringDictNativeData?[] { null, new(new() { ["a"] = "b" }) } }).Writer(writer);
        // 00FFFFFF is -256, the negative of the registered number, so arrays of own kinds are
        // tagged like built-in ones. The null element takes a single 00.
        Assert.Equal(Bytes("01000000 010000006B 00FFFFFF 02000000 00 01 01000000 01 0100000061 0100000062"), writer.Data);
        object? read = new Message(0, 0, Message.TypeNativeData, writer.Data).CovertNativeData<NativeDictNativeData>()!.Data!["k"];
        Assert.True(read is StringDictNativeData?[] and [null, { Data: { } map }] && map["a"] == "b");

        var reader = new NativeDataReader(Bytes("09000000 01000000 02000000 FF 0A000000 010203"));
        // The length is given as 9 bytes, which hold two ints; the odd FF is skipped along with
        // them.
        Assert.Equal([1, 2], reader.ReadIntArray()!);
        // The string claims 10 bytes and only 3 are left, so it comes back empty with just its
        // length used up. Three bytes are too few for an int, which gives the 7 passed in, and the
        // failed read has not moved on, so the next byte is still 01.
        Assert.Equal(("", 7, 1), (reader.ReadString(), reader.ReadInt(7), (int)reader.ReadByte()));
    }

    [Theory]
    [InlineData(1, "6F6B", "\"ok\"", null)]
    [InlineData(2, "010A", "\"01-0A\"", "Input Type is error.type code: 2")]
    [InlineData(3, null, "null", null)]
    [InlineData(4, null, "null", "please call CovertNativeData")]
    [InlineData(7, null, "null", "type error.type code: 7")]
    public void A_message_tells_what_it_holds(byte type, string? hex, string shown, string? asText)
    {
        var message = new Message(3, 0, type, hex == null ? null : Bytes(hex));
        Assert.Equal("{ \"Key\": 3, \"State\": 0, \"Type\": " + type + ", \"RawData\": " + shown + "}", message.ToString());
        // Here asText is the expected message of the refusal, and null means that reading as text
        // must not throw.
        Assert.Equal(asText, Record.Exception(message.CovertData<string>)?.Message);
    }

    [Fact]
    public void Bare_values_come_back_as_they_went()
    {
        Check(-1, "FFFFFFFF");
        // Only strings follow the chosen encoding. The char below keeps its two UTF-16 bytes under
        // the same one.
        Check("é", "E9");
        Check('é', "E900");
        Check(true, "01");
        // A decimal travels as an eight-byte double, so only values that a double can hold come
        // back exactly.
        Check(1.5m, "000000000000F83F");
        Check(new DateTime(258), "0201000000000000");
        Check(new Guid("00000001-0002-0003-0405-060708090a0b"), "01000000 0200 0300 0405060708090A0B");
        Check<float[]>([1, 2], "0000803F 00000040");
        // Five bytes do not divide into ints of four.
        Assert.ThrowsAny<ArgumentException>(() => SerializerManager.ConvertBytesToObject<int[]>(new byte[5], "utf-8"));

        static void Check<T>(T value, string hex)
        {
            Assert.Equal(Bytes(hex), SerializerManager.ConvertObjectToBytes(value, "iso8859-1"));
            // The value lies between two foreign bytes, which shows that reading keeps to the
            // given start and length.
            Assert.Equal(value, SerializerManager.ConvertBytesToObject<T>(Bytes($"00{hex}00"), 1, Bytes(hex).Length, "iso8859-1"));
        }
    }

    [Fact]
    public void A_picture_travels_as_a_file_that_is_not_believed_about_its_size()
    {
        var picture = new Bitmap(2, 1);
        Bytes("FF0000FF 10204080").CopyTo(picture.Pixels);
        byte[] file = SerializerManager.ConvertObjectToBytes(picture, "utf-8")!;
        Bitmap back = SerializerManager.ConvertBytesToObject<Bitmap>([0, .. file], 1, file.Length, "utf-8")!;
        Assert.Equal((2, 1, "FF0000FF10204080"), (back.Width, back.Height, Convert.ToHexString(back.Pixels)));

        // A sound header of 8000 by 8000, with its check sum.
        Bytes("00001F40 00001F40 0806000000 06F1ADF4").CopyTo(file, 16);
        // 8000 by 8000 pixels of four bytes would need 256 million bytes. As the check sum is
        // right, only a comparison of that size with the few bytes in the file can refuse it
        // before the memory is asked for.
        InvalidDataException refusal = Assert.Throws<InvalidDataException>(() =>
            SerializerManager.ConvertBytesToObject<Bitmap>(file, "utf-8")
        );
        Assert.Contains("larger than its file", refusal.Message);
    }

    [Fact]
    public void A_container_carries_texts_and_files_and_can_be_written_again()
    {
        var save = new BrisvaleSave(_folder, new NotingStorage());
        string photo = Path.Combine(_folder, "photo");
        FormatData sent = save.CreateFormatData("Save");
        FormatData got = save.CreateFormatData("Save");
        File.WriteAllText(photo, "pixels");
        sent.AddValue("ab", "old");
        sent.AddFile("photo", photo);
        sent.AddValueAndFile("both", "é船🚢", photo);
        sent.AddValueAndFile("none", "", photo);
        sent.GenerateAndWriteFDFile();
        // Setting a key again and writing a second time must replace the old text and the old
        // file, not add to them.
        sent.AddValue("ab", "xyz");
        sent.GenerateAndWriteFDFile();
        // Stands in for upload and download. Directory.Move needs a target that does not exist
        // yet, so nothing may have created the download folder before.
        Directory.Move(sent.localCreatePath, sent.localDownloadPath);
        // A box is its type, its whole length, the length of its key, the key and the value: 4 + 4
        // + 4 + 2 + 3 = 17, or 11 in hex.
        Assert.Equal(Bytes("6B76616C 11000000 02000000 6162 78797A"), File.ReadAllBytes(got.localDownloadPath + "Save.fd")[..17]);
        got.Read();
        // A value and file pair with an empty text is left out altogether, and lastModified is
        // added by the writing itself.
        Assert.Equal(["ab", "photo", "both", "lastModified"], got.GetKeys());
        Assert.Equal(("é船🚢", "pixels"), (got.GetBox("both").GetValue(), File.ReadAllText(got.localDownloadPath + "both.tmp")));
        Assert.Equal(("pixels", sent.GetLastModified()), (File.ReadAllText(got.GetBox("photo").GetFilePath()!), got.GetLastModified()));
        Assert.True(BrisvaleSave.IsTimestamp($"{got.GetLastModified()}"));
        // Milliseconds go in and whole seconds come out, with the 999 cut off and not rounded up.
        Assert.Equal(1719792000, BrisvaleSave.ConvertDateTimep(BrisvaleSave.GetTime("1719792000999")));
    }

    [Theory]
    [InlineData("6B76616C 00000000 00000000")] // would never end
    [InlineData("6B76616C FFFFFF7F 00000000")]
    [InlineData("6B76616C 0C000000 FFFFFFFF")]
    [InlineData("6B766669 11000000 01000000 62 01000000")] // a value longer than its box
    [InlineData("6B66696C 10000000 04000000 2E2E2F78")] // a file called ../x
    [InlineData("6B76616C 0D000000 01000000 61")] // the same key again
    [InlineData("6B76")]
    public void A_damaged_container_leaves_nothing_behind(string hex)
    {
        var got = new FormatData("Save", new BrisvaleSave(_folder, new NotingStorage()));
        // A sound file box with the key a comes first, so the reader has already accepted
        // something when it meets the damage. That key and its file have to be gone again after
        // the refusal.
        Assert.Throws<InvalidDataException>(() => got.Read(Bytes("6B66696C 0E000000 01000000 61 00" + hex)));
        Assert.Empty(got.GetKeys().Concat(Directory.GetFileSystemEntries(_folder)));
    }

    [Theory]
    [InlineData("a b", null, 9, "application/octet-stream", "name=\"a b\"; filename=\"a b.png\"")]
    [InlineData("a", null, 8, "application/octet-stream", "name=\"a\"; filename=\"a.dat\"")]
    [InlineData("=?", "x.PNG", 0, "application/octet-stream", "name=\"=?utf-8?Q?=3D=3F?=\"; filename=\"x.PNG\"")]
    [InlineData("a", "é _.png", 0, "image/png", "name=\"a\"; filename=\"=?utf-8?Q?=C3=A9_=5F.png?=\"")]
    [InlineData("a", "x.AAC", 0, "audio/aac", "name=\"a\"; filename=\"x.AAC\"")]
    public void A_form_names_its_files(string field, string? file, int length, string type, string names)
    {
        var form = new MultipartFormData();
        // Without a file name the ending comes from the content: all nine bytes are recognised as
        // a PNG, but the eight of the signature alone are not and become .dat.
        byte[] content = Bytes("89504E470D0A1A0A00")[..length];
        form.AddBinaryData(field, content, file);
        using WebRequest request = form.CreatePutWebRequest("/avatar");
        // One header belongs to the request and the other to its content, and .NET refuses a
        // header set on the wrong one. Neither may disturb the content type checked next.
        new WebRequestParams { Headers = { ["Token"] = "t", ["Content-Language"] = "en" } }.SetParamsToWebRequest(request);
        Assert.Matches("^multipart/form-data; boundary=\"--[0-9A-Za-z]{38}\"$", $"{request.Content!.Headers.ContentType}");
        string line = "\r\n--" + form.ContentType.Split('"')[1];
        // Latin-1 maps each byte to one character and back, so the binary content can be compared
        // as part of a text.
        Assert.Equal(
            $"{line}\r\nContent-Type: {type}\r\nContent-Disposition: form-data; {names}\r\n\r\n"
                + $"{Encoding.Latin1.GetString(content)}{line}--\r\n",
            Encoding.Latin1.GetString(form.Data)
        );
    }

    [Fact]
    public void Replacing_in_a_stream_equals_replacing_in_a_text()
    {
        var luck = new Random(3);
        for (int i = 0; i < 2000; i++)
        {
            // Two letters and masks of one to four make false starts and overlaps common. In aaab,
            // the mask aab begins at the second a, so a stream that gave up after the third letter
            // would miss it.
            string text = luck.GetString("ab", 20);
            string mask = luck.GetString("ab", 1 + i % 4);
            var written = new StringBuilder();
            var stream = new StreamReplacement(letter => written.Append(letter), mask, i % 5 == 0 ? null : "X");
            stream.Write(text);
            // Letters that might begin a mask are held back, and without this call the last of
            // them would be missing.
            stream.Flush();
            Assert.Equal(text.Replace(mask, stream.Replacement), written.ToString());
        }
    }

    [Fact]
    public void A_table_encloses_only_values_with_a_comma() =>
        Assert.Equal(
            "Name,Note,\n6\"\",\"a,6\"\"\",\n",
            CsvHelper.ToCsv(["6\""], ("Name", item => item), ("Note", item => "a," + item)).ReplaceLineEndings("\n")
        );

    private static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));
}
