/*
 * Tests the parts of the engine that deal with the machine around the game: identifier and event
 * log, window placement, processor speed, fonts, a parameter file, text formatting and network
 * time. They share no state except a temporary folder, made anew for each test and reached through
 * In, which plays the part of the game's or the system's directory. The time server is a real UDP
 * socket on the local machine.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Vandrel.Utils;

namespace Marivos.Tests;

public sealed class SystemTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void A_machine_keeps_its_identifier_and_no_log_of_events_unless_asked()
    {
        var files = new LocalFiles(_folder);
        File.WriteAllText(In("device.id"), "damaged");
        // Two separate LocalFiles must agree, so the damaged identifier has to be replaced by one
        // that lasts.
        Assert.Equal(files.RequestIdentifier().Id, new LocalFiles(_folder).RequestIdentifier().Id);
        files.RecordEvent("unheard");
        Assert.False(File.Exists(In("events.log")));
        // An empty events.log is how one asks for the log; without the file nothing is recorded
        // and none is created.
        File.WriteAllText(In("events.log"), "");
        new LocalFiles(_folder).RecordEvent("heard");
        Assert.EndsWith(" heard\n", File.ReadAllText(In("events.log")));
    }

    [Theory]
    [InlineData(1, 300, 200, 1600, 900, 114, 64, 1137, 640)]
    [InlineData(1, 600, 400, 1000, 600, 251, 104, 1000, 600)]
    [InlineData(1, 20, 40, 1300, 700, 20, 40, 1300, 700)]
    [InlineData(2, 1000, 40, 1000, 700, 1000, 40, 1000, 700)]
    public void No_window_hangs_over_the_edge(int monitors, int x, int y, int width, int height, params int[] then)
    {
        new WindowPlace(x, y, width, height, Maximised: true).Write(In("window.json"));
        IEnumerable<WindowPlace> row = Enumerable.Range(0, monitors).Select(nth => new WindowPlace(1366 * nth, 0, 1366, 768));
        Assert.Equal(new WindowPlace(then[0], then[1], then[2], then[3], Maximised: true), WindowPlace.Read(In("window.json"), row));
    }

    [Theory]
    [InlineData(4700, "1800000\n", "4700000\n", "3500000\n")]
    [InlineData(1600, "<unknown>\n", "1600000\n")]
    [InlineData(null, "0\n")]
    [InlineData(null)]
    public void A_processor_is_as_fast_as_its_fastest_core(int? megahertz, params string[] told)
    {
        // A neighbour without a frequency file, which the search must pass over.
        Directory.CreateDirectory(In("ondemand"));
        foreach ((int group, string kilohertz) in told.Index())
            File.WriteAllText(Path.Combine(Directory.CreateDirectory(In($"policy{group}")).FullName, "cpuinfo_max_freq"), kilohertz);
        // The files count in kilohertz: 4,700,000 become 4700. Unreadable text is skipped, and a
        // highest value of 0 counts as unknown, which is null.
        Assert.Equal(megahertz, ProcessorFrequency.HighestMegahertz(_folder));
    }

    [Fact]
    public void Without_its_font_files_the_game_writes_with_those_of_the_system()
    {
        var log = new Log();
        List<LogLine> lines = [];
        log.Written += lines.Add;
        log.Listen();
        var fonts = new Fonts(_folder);
        Assert.False(fonts.AreOwn);
        Assert.Contains("Nunito_900Black", Assert.Single(lines).Text);

        // Every font is opened in the search for a character that none has.
        Assert.False(fonts.Has(0x10FFF0, SystemLanguageExtend.English, Face.Heading));
    }

    [Theory]
    [InlineData("""{"RemoteParam":{"HallowmasSwitch":true}}""", """{"HallowmasSwitch":true}""")]
    [InlineData("""{"RemoteParam":"as it is"}""", "as it is")]
    [InlineData("{}", ""), InlineData("[]", ""), InlineData("{half", "")]
    public void Parameters_come_from_a_file(string file, string answer)
    {
        new Log().Listen();
        File.WriteAllText(In("parameters.json"), file);
        // An object comes back as its JSON text, a string without its quotes. If the name is
        // missing or the file isn't a readable object, the answer is empty and nothing is thrown.
        Assert.Equal(answer, new LocalFiles(_folder).GetOnlineParam("RemoteParam"));
    }

    [Fact]
    public void A_text_is_not_spoilt_by_a_failure_before_it_or_by_another_inside_it()
    {
        Assert.Throws<FormatException>(() => VandrelTextUtils.Format("lost {1}", 0));
        // The word "lost " from the failed call must not turn up in front of this result.
        Assert.Equal("1-a", VandrelTextUtils.Format("{0}-{1}", 1, "a"));
        // Concat runs while the outer text is still being built and may neither clear it nor add
        // to it; its null counts as nothing.
        Assert.Equal("(ab", VandrelTextUtils.Format(text => text.Append('(').Append(VandrelTextUtils.Concat("ab", null)).ToString()));
    }

    /// <summary>
    /// Network time counts from 1900, 2,208,988,800 seconds before 1970: 3,900,000,000 leaves
    /// 1,691,011,200. The second case leaves 1,599,999,999, just under the 1.6 billion at which a
    /// time is believed, and gives 0.
    /// </summary>
    [Theory, InlineData(3_900_000_000, 1_691_011_200_500), InlineData(3_808_988_799, 0)]
    public void A_time_server_is_believed_unless_it_lives_in_the_past(uint seconds, long milliseconds)
    {
        using var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        new Thread(() =>
        {
            IPEndPoint? client = null;
            byte[] packet = server.Receive(ref client);
            // Byte 40 is where the sending time of the server stands: whole seconds in the upper
            // 32 bits, fractions in the lower. 1 << 31 is half of 2^32, hence the 500 milliseconds
            // expected.
            BinaryPrimitives.WriteUInt64BigEndian(packet.AsSpan(40), (ulong)seconds << 32 | 1u << 31);
            server.Send(packet, client);
        })
        {
            // If no request ever comes, the waiting thread must not keep the test program alive.
            IsBackground = true,
        }.Start();
        int port = ((IPEndPoint)server.Client.LocalEndPoint!).Port;
        Assert.Equal(milliseconds, NetTimestampUtils.RequestTimestampFromNtpThrowException($"{IPAddress.Loopback}", 9000, 9000, port));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private string In(string name) => Path.Combine(_folder, name);
}
