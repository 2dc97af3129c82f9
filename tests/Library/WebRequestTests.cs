/*
 * Tests how web requests are set up, sent, timed out and disposed, and the library's helpers for
 * encoding and file types. Answering builds a handler whose connections are Wire streams, which
 * play back one canned answer and add what the client writes to _sent, where a test can read it.
 * Alarm stands in for the clock, so that a timeout can be set off by hand.
 */
using System.Text;
using Brisvale.Web;

namespace Marivos.Tests;

/// <summary>The runtime's own client talks to a wire in memory: nothing leaves the process.</summary>
public sealed class WebRequestTests
{
    private const string Fine = "200 OK\r\nContent-Length: 4\r\n\r\nAhoy";
    private const string Elsewhere = "307 Go\r\nLocation: /b\r\nContent-Length: 0\r\n\r\n";

    /// <summary>
    /// Has two uses: the time limit that the default settings are expected to set, and the longest
    /// real wait for a request to end.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly WebRequest _request = new MultipartFormData().CreatePostWebRequest("http://harbour.invalid/a");
    private readonly StringBuilder _sent = new();

    [Theory]
    [InlineData(null, 200, 3)]
    [InlineData(1, 307, 2)]
    [InlineData(0, 307, 1)]
    public async Task A_request_carries_its_headers_and_follows_so_many_redirections(int? limit, int status, int trips)
    {
        var wishes = new WebRequestParams
        {
            RedirectLimit = limit,
            UseHttpContinue = false,
            Headers = { ["Token"] = "t" },
        };
        wishes.SetParamsToWebRequest(_request);
        HttpResponseMessage answer = await _request.SendAsync(Answering(Elsewhere, Elsewhere, Fine));
        // Splitting at the header gives one piece more than there were trips. With a limit of 1
        // the second 307 is itself the answer, after two trips.
        Assert.Equal((status, trips), ((int)answer.StatusCode, _sent.ToString().Split("Token: t\r\n").Length - 1));
        Assert.DoesNotContain("100-continue", _sent.ToString());
    }

    [Fact]
    public async Task A_request_ends_when_its_time_is_up()
    {
        var time = new Alarm();
        WebRequestParams.Default.SetParamsToWebRequest(_request);
        Task<Stream> never = new TaskCompletionSource<Stream>().Task;
        using var silent = new SocketsHttpHandler { UseProxy = false, ConnectCallback = (_, _) => new(never) };
        Task sending = _request.SendAsync(silent, time);
        // The timer must exist by the time SendAsync returns, or Ring below would still be null.
        Assert.Equal((Patience, false), (time.Due, sending.IsCompleted));
        time.Ring!();
        // The real delay makes a request that ignores its timer fail here, where awaiting it
        // directly would hang.
        Assert.Same(sending, await Task.WhenAny(sending, Task.Delay(Patience, TestContext.Current.CancellationToken)));
        await Assert.ThrowsAsync<TimeoutException>(() => sending);
    }

    [Theory]
    [InlineData(null, null, null, "")]
    [InlineData(false, true, null, "sender")]
    [InlineData(true, false, false, "answer body")]
    public async Task What_is_to_be_kept_outlives_the_request(bool? sender, bool? answer, bool? body, string alive)
    {
        new WebRequestParams
        {
            DisposeCertificateHandlerOnDispose = sender,
            DisposeDownloadHandlerOnDispose = answer,
            DisposeUploadHandlerOnDispose = body,
            UseHttpContinue = false,
        }.SetParamsToWebRequest(_request);
        using SocketsHttpHandler handler = Answering(Fine);
        (string Name, Action Use)[] parts =
        [
            ("sender", () => handler.UseProxy = false),
            ("answer", Reading((await _request.SendAsync(handler)).Content)),
            ("body", Reading(_request.Content!)),
        ];
        _request.Dispose();
        Assert.Equal(
            alive,
            string.Join(' ', parts.Where(part => Record.Exception(part.Use) is not ObjectDisposedException).Select(part => part.Name))
        );

        static Action Reading(HttpContent content) => () => content.ReadAsStream();
    }

    /// <summary>
    /// Two signs left over give one byte and three give two: "-w" is 62 and 48, and 62 * 4 + 48 /
    /// 16 = 251, or FB. A single one, as in "QUJDR", has only six bits and is refused.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("-w", "FB")]
    [InlineData("-_8", "FBFF")]
    [InlineData("-_-_", "FBFFBF")]
    [InlineData("QUJDR", null)]
    [InlineData("a!", null)]
    public void Base64_for_addresses_needs_no_padding(string text, string? hex)
    {
        if (hex == null)
            Assert.Throws<FormatException>(() => Extensions.DecodeBase64Url(text));
        else
            Assert.Equal(hex, Convert.ToHexString(Extensions.DecodeBase64Url(text)));
    }

    [Theory]
    [InlineData(".jpeg", "image/jpeg")]
    [InlineData(".dll.config", "text/xml")]
    [InlineData(".searchConnector-ms", "application/windows-search-connector+xml")]
    [InlineData(".aac", "application/octet-stream")]
    [InlineData("png", "application/octet-stream")]
    [InlineData(null, "application/octet-stream")]
    public void An_extension_is_looked_up_exactly(string? extension, string type) =>
        Assert.Equal(type, Extensions.GetMineTypeFromFileExtension(extension));

    /// <summary>
    /// The space becomes the two signs given for it, and the slash is escaped because it is listed.
    /// 127 and 0xC3 are escaped without being listed.
    /// </summary>
    [Fact]
    public void Escaping_takes_its_signs_from_the_caller() =>
        Assert.Equal(
            "a++%2f%7f%c3"u8.ToArray(),
            MultipartFormData.Encode([.. "a /"u8, 127, 0xC3], (byte)'%', "++"u8, "/"u8, uppercase: false)
        );

    private SocketsHttpHandler Answering(params string[] answers)
    {
        // An HTTP/1.0 connection is not kept open by default, so each trip connects anew and takes
        // the next answer. A trip too many finds the queue empty and fails.
        Queue<string> left = new(answers.Select(answer => "HTTP/1.0 " + answer));
        return new SocketsHttpHandler { UseProxy = false, ConnectCallback = (_, _) => new(new Wire(left.Dequeue(), _sent)) };
    }

    private sealed class Wire(string answer, StringBuilder sent) : MemoryStream(Encoding.ASCII.GetBytes(answer))
    {
        /// <summary>
        /// Holds back the answer until the client has written something, as a server would.
        /// </summary>
        private readonly TaskCompletionSource _asked = new();

        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop = default)
        {
            await _asked.Task;
            return Read(buffer.Span);
        }

        public override ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken stop = default)
        {
            // Kept apart from the stream's own buffer, where writing would overwrite the answer
            // and move the reading position.
            sent.Append(Encoding.ASCII.GetString(buffer.Span));
            _asked.TrySetResult();
            return default;
        }
    }

    private sealed class Alarm : TimeProvider
    {
        public TimeSpan Due { get; private set; }
        public Action? Ring { get; private set; }

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            Due = dueTime;
            Ring = () => callback(state);
            // The real timer never fires by itself; only Ring runs the callback.
            return base.CreateTimer(callback, state, Timeout.InfiniteTimeSpan, period);
        }
    }
}
