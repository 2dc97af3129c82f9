/*
 * Feeds damaged input to every reader named in Names and checks how each one fails. Make supplies
 * a Reader: sound bytes, an action that reads them and the exceptions it may throw. The test reads
 * the sound bytes first, then lets Damage alter them again and again and hands each result to Try,
 * on a thread of its own that the test watches for hangs. Any failure is reported together with
 * the input as hex, so that it can be replayed.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Brisvale;
using Vandrel;

namespace Marivos.Tests;

/// <summary>
/// Every reader gets a sound file, damaged at random. It may take it or refuse it in its own way, but never fail otherwise, hang,
/// or ask for much more memory than the file could fill. ./test --fuzz runs a million, from a new seed each time.
/// </summary>
public sealed class FuzzTests : IDisposable
{
    /// <summary>
    /// Two MiB for a single input, counting all that is allocated and not just what is in use at
    /// one time.
    /// </summary>
    private const int MostBytes = 2 << 20;
    private const int EverydayInputs = 200;

    /// <summary>
    /// Sizes, counts and tags that tend to break readers: zero, negative values, ones slightly or
    /// vastly too large, and both ends of int.
    /// </summary>
    private static readonly int[] NastySizes = [0, -1, -9, 1, 12, 255, 5000, 11_000, 1 << 16, 1 << 26, int.MaxValue, int.MinValue];
    /// <summary>
    /// Fragments that upset text formats. The second is the written escape of half a surrogate
    /// pair, not the character itself.
    /// </summary>
    private static readonly string[] NastyWords = ["null", "\\ud800", "1e999", "-", "[", "{}", "\"\"", "../", "99999999999", "\n"];

    /// <summary>
    /// Each name must have a case in Make. There, picture and pixels share the last, catch-all
    /// case, so a misspelt name would run as a picture without any warning.
    /// </summary>
    private static readonly string[] Names =
    [
        "container",
        "tagged",
        "maps",
        "bare",
        "language",
        "package",
        "store",
        "record",
        "cipher",
        "parameters",
        "table",
        "picture",
        "pixels",
        "png",
        "object",
        "base64",
        "window",
        "device",
        "time",
        "answer",
    ];

    private readonly string _folder = Directory.CreateTempSubdirectory("marivos").FullName;

    public static TheoryData<string> Readers() => [.. Names];

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory, MemberData(nameof(Readers))]
    public void A_reader_takes_or_refuses_whatever_it_is_given(string name)
    {
        bool thorough = int.TryParse(Environment.GetEnvironmentVariable("FUZZ_INPUTS"), out int all);
        (int inputs, Random luck) = thorough ? (all / Names.Length + 1, new Random()) : (EverydayInputs, new Random(1));
        Reader reader = Make(name);
        byte[] input = reader.Sound;
        string? failure = null;
        int done = 0;
        var worker = new Thread(() =>
        {
            new Log().Listen();
            // Sound bytes must be read without any exception, even a permitted one. This also gets
            // work done only on first use out of the way, so that it is not counted against a
            // damaged input.
            failure = Record.Exception(() => reader.Read(input))?.ToString();
            // The input is assigned before Try reads it, so the message names the bytes at fault
            // even if the call never returns.
            for (; done < inputs && failure == null; done++)
                failure = Try(reader, input = Damage(reader.Sound, luck));
        })
        {
            IsBackground = true,
        };
        worker.Start();
        // Looks every 30 seconds whether the count has moved, so a hang is noticed at the second
        // look that shows the same number. As a background thread, a stuck worker does not keep
        // the process alive.
        for (int before = -1; !worker.Join(TimeSpan.FromSeconds(30)) && failure == null; before = done)
            if (before == done)
                failure = "It hangs";
        Assert.True(failure == null, $"{Convert.ToHexString(input)}: {failure}");
    }

    private static string? Try(Reader reader, byte[] input)
    {
        // The counter covers the current thread only, which is why reading and measuring must
        // happen on the same one.
        long before = GC.GetAllocatedBytesForCurrentThread();
        // A permitted refusal still goes on to the memory check. The type has to match exactly, so
        // a subclass such as ArgumentOutOfRangeException needs an entry of its own beside
        // ArgumentException. Failed assertions inside a reader are never permitted and count as
        // failures.
        if (Record.Exception(() => reader.Read(input)) is { } fault && !reader.Refusals.Contains(Known(fault.GetType())))
            return fault.ToString();
        return GC.GetAllocatedBytesForCurrentThread() - before is > MostBytes and var taken ? $"It took {taken} bytes" : null;
    }

    /// <summary>
    /// Climbs to the nearest public type, because libraries throw hidden subclasses: the internal
    /// JsonReaderException counts as JsonException.
    /// </summary>
    private static Type Known(Type fault) => fault.IsPublic ? fault : Known(fault.BaseType!);

    private static byte[] Damage(byte[] sound, Random luck)
    {
        byte[] bytes = [.. sound];
        // One to three blows, each working on the result of the one before.
        for (int blows = luck.Next(1, 4); blows > 0; blows--)
        {
            // The place may be the very end, so a patch can also be appended. The end of the
            // stretch lies at or after it.
            int at = luck.Next(bytes.Length + 1);
            int end = luck.Next(at, bytes.Length + 1);
            byte[] patch = luck.Next(6) switch
            {
                0 or 1 => [(byte)luck.Next(256)],
                2 or 3 => BitConverter.GetBytes(NastySizes[luck.Next(NastySizes.Length)]),
                4 => Encoding.UTF8.GetBytes(NastyWords[luck.Next(NastyWords.Length)]),
                _ => bytes[luck.Next(end)..end],
            };
            // Decides what follows the patch: nothing, the bytes after the stretch, all the bytes
            // from the same place, or, in five of eight cases, what is left after overwriting.
            // With 10 bytes, a place of 4 and a patch of 4, overwriting keeps 10 bytes and
            // inserting makes 14.
            int resume = luck.Next(8) switch
            {
                0 => bytes.Length,
                1 => end,
                2 => at,
                _ => Math.Min(at + patch.Length, bytes.Length),
            };
            bytes = [.. bytes[..at], .. patch, .. bytes[resume..]];
        }
        return bytes;
    }

    private static byte[] Written(Action<Stream> write)
    {
        var bytes = new MemoryStream();
        write(bytes);
        return bytes.ToArray();
    }

    private static byte[] Native(Action<NativeDataWriter> write)
    {
        using var writer = new NativeDataWriter();
        write(writer);
        return writer.Data;
    }

    private Reader Make(string name)
    {
        Type[] badValue = [typeof(AnyNativeDataTypeException), typeof(NotSupportedException), typeof(ArgumentOutOfRangeException)];
        Type[] badTexts = [typeof(BadLanguageTextAsset), typeof(EndOfStreamException)];
        object?[] values = [1, "a", null, new[] { 1.5, 2 }, new object[] { new byte[] { 1 }, new[] { "b" }, true }];
        var store = new Store();
        // The cipher case encrypts and decrypts with this key, so it has to be set before the
        // cases below are built.
        store.Files.InitAES("key");
        return name switch
        {
            "container" => Container(),
            "tagged" => new(Native(to => AnyNativeData.Write(to, values)), bytes => AnyNativeData.Read<object>(new(bytes)), badValue),
            "maps" => new(
                Native(to =>
                    Array.ForEach<INativeData>(
                        [new StringDictNativeData(new() { ["a"] = "b" }), new NativeDictNativeData(new() { ["c"] = values })],
                        map => map.Writer(to)
                    )
                ),
                bytes =>
                {
                    // Both maps come from one reader in the order they were written, so damage to
                    // the first also shifts where the second begins.
                    var from = new NativeDataReader(bytes);
                    _ = (from.ReadBody<StringDictNativeData>(), from.ReadBody<NativeDictNativeData>());
                },
                badValue
            ),
            "bare" => new(
                new byte[16],
                bytes => _ = (Bare<string>(bytes), Bare<int[]>(bytes), Bare<decimal>(bytes), Bare<DateTime>(bytes)),
                typeof(ArgumentException),
                typeof(ArgumentOutOfRangeException),
                typeof(OverflowException)
            ),
            "language" => new(
                Written(to => LanguageTextAsset.Writer(new BinaryWriter(to), new() { ["hi"] = "Ahoy é", ["no"] = null })),
                bytes => LanguageTextAsset.Reader(bytes, []),
                badTexts
            ),
            "package" => new(
                Written(to => FilePackageTextAsset.Writer(to, [new("en", [1, 2, 3]), new("de", [4])])),
                bytes =>
                {
                    // The header alone would not touch the contents, so each file it lists is
                    // copied out too, which puts the damaged positions and lengths to use.
                    var package = new FilePackageTextAsset.Reader(bytes);
                    package.ReadHeader();
                    package.FileNames().ForEach(file => package.GetFile(file).CopyTo(Stream.Null));
                },
                badTexts
            ),
            "store" => new("""{"store":1,"texts":{"a":"é"},"wholes":{"b":"2"},"floatings":{"c":"0.5"}}"""u8.ToArray(), ReadStore),
            "record" => new(
                Encoding.UTF8.GetBytes(JsonUtils.ToJson(new PropertySaveData(new BigNum(1234), 5))),
                bytes =>
                {
                    // No refusal is listed for this reader, so a damaged record has to be dealt
                    // with inside ReadData and may not throw.
                    store["key"] = Encoding.UTF8.GetString(bytes);
                    store.Files.ReadData<PropertySaveData>("key", default, EEncrypt.None);
                }
            ),
            "cipher" => new(
                store.Files.EncryptStringToBytes_Aes("Ahoy")!,
                bytes => store.Files.DecryptStringFromBytes_Aes(bytes),
                typeof(CryptographicException)
            ),
            "parameters" => new(
                """{"a":"é","b":[1,{"c":null}]}"""u8.ToArray(),
                bytes =>
                {
                    Holding("parameters.json", bytes);
                    new LocalFiles(_folder).GetOnlineParam("a");
                }
            ),
            "table" => new(
                """[{"Id":1,"Name":"Ada","Shares":[0.5],"Pass":1}]"""u8.ToArray(),
                bytes =>
                {
                    var tables = new Tables(typeof(FuzzTests).Assembly);
                    tables.Replace("rows", Encoding.UTF8.GetString(bytes));
                    tables.Rows<Row>("rows");
                },
                typeof(InvalidDataException)
            ),
            "png" => new(new Bitmap(3, 2).ToPng(), bytes => Bare<Bitmap>(bytes), typeof(InvalidDataException)),
            "object" => new(
                """{"a":"é","b":[1,{"c":null}]}"""u8.ToArray(),
                bytes =>
                {
                    using var file = new FileManager(Holding("object", bytes), FileMode.Open);
                    // Writing the object out again goes through all of its nodes, so that trouble
                    // deeper down comes to light as well.
                    file.ReadObject()?.ToJsonString();
                },
                typeof(JsonException)
            ),
            "base64" => new(
                "QWhveS-_8A"u8.ToArray(),
                bytes => Brisvale.Web.Extensions.DecodeBase64Url(Encoding.UTF8.GetString(bytes)),
                typeof(FormatException)
            ),
            "window" => new(
                """{"X":40,"Y":30,"Width":1280,"Height":720,"Maximised":false,"FullScreen":true}"""u8.ToArray(),
                bytes =>
                    Assert.True(
                        WindowPlace.Read(Holding("window", bytes), [new WindowPlace(0, 0, 1920, 1080)])
                            is null
                                or { X: > -3840 and < 1920, Y: >= 0 and < 1080, Width: > 0 and <= 3840, Height: > 0 and <= 2160 }
                    )
            ),
            "device" => new(
                "0f8fad5b-d9cb-469f-a165-70867728950e"u8.ToArray(),
                bytes =>
                {
                    Holding("device.id", bytes);
                    // Two separate instances must agree, so whatever the damaged file leads to,
                    // the identifier has to be settled and kept at the first request.
                    Assert.Equal(new LocalFiles(_folder).RequestIdentifier().Id, new LocalFiles(_folder).RequestIdentifier().Id);
                }
            ),
            "time" => new(
                [.. new byte[40], 0xE8, 0x75, 0x47, 0, 0x80, 0, 0, 0],
                bytes => Assert.True(Vandrel.Utils.NetTimestampUtils.TimeOf(bytes) is 0 or >= 1_600_000_000_000 and < 2_100_000_000_000)
            ),
            "answer" => new(
                """{"identifier":"OnAdShown","value":"{\"type\":\"video\",\"networkName\":\"a\",\"ecpm\":0.5}"}"""u8.ToArray(),
                bytes => Ad.FromJson(CallbackPayload.FromJson(Encoding.UTF8.GetString(bytes))?.Value)
            ),
            _ => Cached(packedAnew: name == "pixels"),
        };

        static T? Bare<T>(byte[] bytes) => SerializerManager.ConvertBytesToObject<T>(bytes, "utf-8");
    }

    // Writing over a file makes some file systems wait for the disk.
    private string Fresh(string name)
    {
        string path = Path.Combine(_folder, name);
        File.Delete(path);
        return path;
    }

    private string Holding(string name, byte[] bytes)
    {
        // The old file is deleted first, so a shorter input never keeps the tail of a longer one.
        string path = Fresh(name);
        File.WriteAllBytes(path, bytes);
        return path;
    }

    private Reader Container()
    {
        // Each read gets a new FormatData from this library, so keys taken from one input do not
        // clash with those of the next.
        var library = new BrisvaleSave(_folder, new NotingStorage());
        FormatData sent = library.CreateFormatData("Save");
        string photo = Path.Combine(_folder, "photo");
        File.WriteAllText(photo, "pixels");
        sent.AddFile("photo", photo);
        sent.AddValueAndFile("both", "é", photo);
        sent.GenerateAndWriteFDFile();
        return new Reader(
            File.ReadAllBytes(sent.localCreatePath + sent.GetFileName()),
            bytes => library.CreateFormatData("Save").Read(bytes),
            typeof(InvalidDataException)
        );
    }

    private void ReadStore(byte[] bytes)
    {
        _ = new Store(Holding("store", bytes));

        // Whether it was taken or set aside, it is still there as it was.
        string kept = Directory.GetFiles(_folder).Single();
        Assert.Equal(bytes, File.ReadAllBytes(kept));
        File.Delete(kept);
    }

    /// <param name="packedAnew">The damage lies inside a sound wrapping, where no check sum catches it.</param>
    private Reader Cached(bool packedAnew)
    {
        // Stocking the cache once yields a genuine file, and the fact that it is the only one in
        // the folder tells its name.
        var cache = new PictureCache(_folder);
        cache.Stock(new Dot());
        string file = Directory.GetFiles(_folder).Single();
        byte[] packed = File.ReadAllBytes(file);
        using var unpacked = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        return new Reader(
            packedAnew ? Written(unpacked.CopyTo) : packed,
            bytes =>
            {
                // The name is already a full path, which Path.Combine returns unchanged.
                Fresh(file);
                // The inner block closes the stream before Measure opens the file; otherwise the
                // last compressed bytes might not have been written.
                using (Stream stream = packedAnew ? new GZipStream(File.Create(file), CompressionLevel.Fastest) : File.Create(file))
                    stream.Write(bytes);
                Area got = cache.Measure(new Dot());
                // Damage to the compressed file must be noticed, and the true half size of a 2 by
                // 2 picture, 1 by 1, must come back. Damage inside a sound wrapping cannot be told
                // from real content, so there it is enough not to fail.
                Assert.True(packedAnew || got.Half == Vector2.One, "a damaged file was believed");
            }
        );
    }

    /// <summary>
    /// Refusals lists the public exception types that Read may throw on damaged bytes; with none
    /// given, it must cope with everything.
    /// </summary>
    private sealed record Reader(byte[] Sound, Action<byte[]> Read, params Type[] Refusals);

    private sealed class Dot : Recipe
    {
        /// <summary>
        /// The constant makes each new Dot lead to the same cached file, which is how the damaged
        /// one is found again.
        /// </summary>
        public override string Fingerprint() => "dot";

        public override Bitmap Bake() => new(2, 2) { Shadow = new Bitmap(1, 1) };
    }

    private sealed class Row
    {
        public int Id { get; init; }
        public string Name { get; init; } = "";
        public IReadOnlyList<float> Shares { get; init; } = [];
        public Pass Pass { get; init; }
    }
}
