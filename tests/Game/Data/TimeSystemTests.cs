using System.Buffers.Binary;
using System.Net;

namespace Marivos.Tests;

public sealed class TimeSystemTests
{
    private static readonly DateTime TrueTime = new(2030, 1, 2, 3, 4, 5, DateTimeKind.Utc);

    private readonly SimulatedClock _clock = new();
    private readonly Servers _servers = new();

    private double Correction => Math.Round((TimeSystem.GetLoacalTime() - _clock.Now).TotalSeconds);

    private HeadlessRobot Start(Store? store = null) => new(HeadlessRobot.Bare(store) with { WallClock = _clock, TimeServers = _servers });

    [Theory]
    [InlineData(59, 0)]
    [InlineData(60, -60)]
    [InlineData(-7200, 7200)]
    public void A_clock_that_is_set_while_playing_is_corrected_and_sleep_is_not(int jump, int correction)
    {
        using HeadlessRobot robot = Start();
        bool cheated = false;
        TimeSystem.Regist(null, null, () => cheated = true);
        _clock.Now = _clock.Now.AddSeconds(jump);
        Assert.Equal((correction, correction != 0), (Correction, cheated));
        _clock.Pass(TimeSpan.FromHours(9));
        Assert.Equal(correction, Correction);
        TimeSystem.ForbidCheck(true);
        Assert.Equal(0, Correction);
    }

    [Theory]
    [InlineData(600, "first", -300)]
    [InlineData(1200, "first", 0)]
    [InlineData(-1800, "first", 0)]
    [InlineData(600, "second", 0)]
    public void A_wrong_clock_is_remembered_over_a_short_break_but_not_a_long_one_or_a_reboot(int gap, string boot, int correction)
    {
        var store = new Store();
        _clock.BootId = "first";
        Start(store).Dispose();
        _clock.BootId = boot;
        _clock.SinceBoot += TimeSpan.FromSeconds(gap);
        _clock.Now = _clock.Now.AddSeconds(Math.Abs(gap) + 300);
        using HeadlessRobot robot = Start(store);
        Assert.Equal(correction, Correction);
    }

    [Theory]
    [InlineData("")]
    [InlineData("soon")]
    [InlineData("9000000000000000000")]
    public void A_damaged_record_point_counts_as_none(string time)
    {
        using HeadlessRobot robot = Start(new Store { ["LastTickTime_SaveKey"] = "3590", ["LastLocalTime_SaveKey"] = time });
        Assert.Equal(0, Correction);
    }

    [Theory]
    [InlineData(4_102_542_245, 48, true)]
    [InlineData(3_699_999_999, 48, false)]
    [InlineData(4_102_542_245, 44, false)]
    public void After_a_believable_answer_only_the_boot_clock_counts(uint secondsSince1900, int length, bool believed)
    {
        using HeadlessRobot robot = Start();
        byte[] answer = new byte[length];
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(40), secondsSince1900);
        _servers.Datagram.SetResult(answer);
        robot.Run(0.1f);
        _clock.Now = _clock.Now.AddSeconds(30);
        _clock.Pass(TimeSpan.FromSeconds(10));
        Assert.Equal(believed ? TrueTime.AddSeconds(10) : _clock.Now.ToUniversalTime(), TimeSystem.GetTime());
        Assert.Equal(["1B of 48 bytes to port 123"], _servers.Asked);
    }

    [Theory]
    [InlineData(200, true)]
    [InlineData(302, true)]
    [InlineData(404, false)]
    [InlineData(null, false)]
    public void A_web_server_is_asked_once_if_the_time_server_fails(int? status, bool believed)
    {
        using HeadlessRobot robot = Start();
        _servers.Datagram.SetException(new IOException());
        if (status == null)
            _servers.Page.SetException(new IOException());
        else
            _servers.Page.SetResult(((HttpStatusCode)status, TrueTime));
        robot.Run(0.1f);
        Assert.Equal(believed ? TrueTime : _clock.Now.ToUniversalTime(), TimeSystem.GetTime());
        Assert.Equal(["web"], _servers.Asked[1..]);
    }

    private sealed class Servers : ITimeServers
    {
        public TaskCompletionSource<byte[]?> Datagram { get; } = new();
        public TaskCompletionSource<(HttpStatusCode Status, DateTimeOffset? Date)> Page { get; } = new();
        public List<string> Asked { get; } = [];

        public Task<byte[]?> Exchange(string host, int port, byte[] question, TimeSpan patience)
        {
            Asked.Add($"{question[0]:X} of {question.Length} bytes to port {port}");
            return Datagram.Task;
        }

        public Task<(HttpStatusCode Status, DateTimeOffset? Date)> Visit(string address, TimeSpan patience)
        {
            Asked.Add("web");
            return Page.Task;
        }
    }
}
