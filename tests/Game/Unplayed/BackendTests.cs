/*
 * Checks the client of the backend against a small server that records each request and gives the
 * answer it is told to. The constructor joins the service to this server, to an account whose
 * token can be set, and to a clock that stands still; xUnit makes a new instance for each test, so
 * nothing carries over. A test sets the account or the answer, makes a call, and looks at the
 * recorded request, the result or the exception. Good and Stale are tokens on either side of the
 * limit for renewal.
 */
using System.Buffers.Text;
using System.Text;
using System.Text.Json;
using Marivos.Backend;

namespace Marivos.Tests;

public sealed class BackendTests : IDisposable
{
    /// <summary>
    /// HastyClock gives this as the present, so the time left to a token is exact.
    /// </summary>
    private const long Now = 1_800_000_000;

    /// <summary>
    /// With 600 seconds left a token is still used, with 599 it must be renewed. The two mark the
    /// limit to the second.
    /// </summary>
    private static readonly string Good = Jwt($$"""{"exp":{{Now + 600}}}""");
    private static readonly string Stale = Jwt($$"""{"exp":{{Now + 599}}}""");

    /// <summary>
    /// Attributes can hold only constants, so the theories name a call by its key and find the
    /// delegate here.
    /// </summary>
    private static readonly Dictionary<string, Func<FirebaseService, Task>> Calls = new()
    {
        ["books"] = service => service.GetBooksAsync(),
        ["new book"] = service => service.CreateBookAsync("log", extends: "x"),
        ["delete book"] = service => service.DeleteBookAsync("a/b"),
        ["open info"] = service => service.PostUserOpenInfoAsync("{ü}"),
        ["delete user"] = service => service.DeleteUserAsync(),
        ["profile"] = service => service.GetUserProfileAsync("b b"),
        ["by id"] = service => service.GetUserProfileFromExtAsync("7"),
        ["by ids"] = service => service.GetUserProfilesFromExtAsync(["a", "b&c"]),
        ["notify"] = service => service.PostNotifyAsync("f/m", "power", 5),
        ["info"] = service => service.GetUserOpenInfoAsync("bob"),
        ["bad type"] = service => service.PostNotifyAsync("", "exp", 0),
        ["bad offset"] = service => service.PostNotifyAsync("", "recall", 0),
        ["bad token"] = service => service.PostNotifyAsync("", "recall", 1),
        ["no ids"] = service => service.GetUserProfilesFromExtAsync([]),
        ["dots"] = service => service.DeleteBookAsync(".."),
        ["no bytes"] = service => service.PostBookAsync("b", new(), [new PaperFile("a", [], "a.bin", null)]),
    };

    private readonly RecordingServer _server = new();
    private readonly Account _account = new();
    private readonly HastyClock _clock = new();
    private readonly FirebaseService _service;

    /// <summary>
    /// One address ends in a slash and the other does not; the expected request lines have a single
    /// slash at the start for both.
    /// </summary>
    public BackendTests() =>
        _service = new FirebaseService(
            _account,
            new BackendSettings
            {
                BaseUrlForApi = _server.Address + "/",
                StorageEndpoint = _server.Address,
                ProjectId = "ship",
                BucketSuffix = ".files",
                NotificationToken = "key",
            },
            _clock
        );

    public void Dispose() => _server.Dispose();

    /// <summary>
    /// Characters with a meaning in an address must arrive escaped: the id a/b becomes a%2Fb and so
    /// stays one segment. Text sent as open info is escaped as well, so {ü} arrives as
    /// %7B%C3%BC%7D.
    /// </summary>
    [Theory]
    [InlineData("books", "GET /library/ann/books", true, "")]
    [InlineData("new book", "PUT /library/ann/book", true, """{"name":"log","version":0,"extends":"x"}""")]
    [InlineData("delete book", "DELETE /library/ann/book/a%2Fb", true, "")]
    [InlineData("open info", "POST /users/open-info/ann", true, "%7B%C3%BC%7D")]
    [InlineData("delete user", "DELETE /users/delete-user/ann", true, "")]
    [InlineData("profile", "GET /users/b%20b", false, "")]
    [InlineData("by id", "GET /users/ext-id/7", false, "")]
    [InlineData("by ids", "GET /users/ext-ids?ids=a&ids=b%26c", false, "")]
    [InlineData("notify", "POST /anonymous/ext-id/notify?fcm=f%2Fm&tk=key&type=power&offset=5&language=en", false, "")]
    [InlineData("info", "GET /v0/b/ship.files/o/users%2Finfos%2Fbob?alt=media", false, "")]
    public async Task Each_call_goes_over_the_wire_as_the_backend_expects_it(string call, string line, bool hasToken, string body)
    {
        await Calls[call](_service);
        RecordingServer.Heard heard = Assert.Single(_server.Requests);
        Assert.Equal(line, heard.Line);
        // The token goes only with calls marked so in the table; the others must not carry it,
        // although the account has one.
        Assert.Equal(hasToken ? Good : null, heard.Headers.GetValueOrDefault("x-token"));
        Assert.Equal(body, heard.Body);
        // A call without a body must not name a content type either.
        Assert.Equal(body == "" ? null : "application/json", heard.Headers.GetValueOrDefault("Content-Type"));
    }

    /// <summary>
    /// The arguments are checked in the order type, offset, token: "bad type" has a wrong offset
    /// too, but only the type is reported. For dots the message is the id .. followed by a full
    /// stop. Escaping leaves dots as they are, and an address with .. as a segment would lead to
    /// another path.
    /// </summary>
    [Theory]
    [InlineData("bad type", "Bad type: exp.")]
    [InlineData("bad offset", "Bad offset: 0.")]
    [InlineData("bad token", "Bad fcm token.")]
    [InlineData("no ids", "Ext ids is empty.")]
    [InlineData("dots", "Bad id: ...")]
    [InlineData("no bytes", "File read error: a.bin")]
    public async Task A_bad_call_sends_nothing(string call, string complaint)
    {
        Assert.Equal(complaint, (await Record.ExceptionAsync(() => Calls[call](_service)))?.Message);
        Assert.Empty(_server.Requests);
    }

    [Theory, InlineData(""), InlineData("http://harbour.invalid")]
    public async Task Without_a_safe_address_no_token_leaves(string address)
    {
        var service = new FirebaseService(_account, new BackendSettings { BaseUrlForApi = address }, _clock);
        // The account holds a good token, so the address alone is the reason for the exception.
        await Assert.ThrowsAsync<RequestStateException>(() => service.GetBooksAsync());
    }

    [Fact]
    public async Task A_book_goes_as_a_form_and_reports_until_it_is_there()
    {
        var gate = new TaskCompletionSource();
        // Holds back the server's answer until Report opens the gate, which keeps the request
        // unfinished while progress is being reported.
        _server.Gate = gate.Task;
        List<(bool Done, float Sent)> reports = [];
        PaperFile map = PaperFile.CreateFromData("map.png", "AHOY"u8.ToArray());
        await _service.PostBookAsync("b1", new UpdateUserBookCommand { Version = 0, DeleteFiles = [] }, [map], Report);

        RecordingServer.Heard heard = Assert.Single(_server.Requests);
        Assert.Equal("POST /library/ann/book/b1", heard.Line);
        Assert.StartsWith("multipart/form-data", heard.Headers["Content-Type"]);
        // The dot must match line breaks here, hence (?s). Version 0 is sent because it was set,
        // while the empty list of files to delete is left out. The bytes are no real PNG, so
        // image/png comes from the file name.
        Assert.Matches("""(?s)"command".*\{"version":0\}.*image/png.*AHOY""", heard.Body);
        Assert.Matches("\"sync-map\".*\"map.png\"", heard.Body);
        // Exactly one report is final, and it shows the upload as complete.
        Assert.Equal((true, 1), Assert.Single(reports, report => report.Done));
        // The second report opens the gate, so it must have come before the request was done.
        Assert.False(reports[1].Done);

        void Report(WebRequestCoroutine<bool> routine)
        {
            reports.Add((routine.Async.Task.IsCompleted, routine.Async.UploadProgress));
            // Only at the second report: SetResult throws when called twice, and without any call
            // the request would wait for ever.
            if (reports.Count == 2)
                gate.SetResult();
        }
    }

    [Fact]
    public async Task Only_changes_are_sent_and_only_by_one_who_is_signed_in()
    {
        // With nothing to change the answer is a success at once, without a request.
        Assert.True((await _service.PostBookAsync("b", new())).Result);
        Assert.True((await _service.PostUserProfilesAsync(new())).Success);
        Assert.Empty(_server.Requests);

        await _service.PostUserProfilesAsync(new UpdateUserProfile { State = 0, AvatarFilePath = typeof(Account).Assembly.Location });
        // The body contains a whole assembly, so only its beginning is searched.
        string form = Assert.Single(_server.Requests).Body[..600];
        Assert.Matches("""(?s)"state"\s+0\s.*image/\*""", form);
        Assert.DoesNotContain("\"bio\"", form);

        _account.Uid = null;
        // The same empty call succeeded above, so the check for a signed-in user comes before the
        // check for changes.
        await Assert.ThrowsAsync<NotLoginException>(() => _service.PostBookAsync("b", new()));
    }

    [Theory, InlineData(true), InlineData(false)]
    public async Task A_token_that_runs_out_is_renewed_and_never_used(bool renewed)
    {
        _account.CurrentIdTokenCache = Stale;
        // RefreshIdToken copies Fresh into the cache, so this decides whether renewal helps.
        _account.Fresh = renewed ? Good : Stale;
        Exception? fault = await Record.ExceptionAsync(() => _service.GetBooksAsync());
        Assert.Equal(renewed ? null : typeof(NullTokenException), fault?.GetType());
        // A good token ends the waiting after one round. If it stays stale, the service gives up
        // after five, throws, and sends nothing.
        Assert.Equal(renewed ? 1 : 5, _clock.Waits);
        Assert.Equal(renewed ? 1 : 0, _server.Requests.Count);
        // Tokens that cannot be read count as invalid instead of throwing: missing, too few parts,
        // claims that are null, and claims without an expiry.
        Assert.All([null, "", "a.b", Jwt("null"), Jwt("{}")], (string? token) => Assert.False(_service.VerifyJwt(token)));
    }

    [Fact]
    public async Task An_envelope_that_refuses_the_token_drops_it_but_only_where_it_was_sent()
    {
        // The code stands in the answer's body, while the HTTP status stays a success.
        _server.Says("""{"code":401}""");
        await _service.GetUserProfileAsync("bob");
        // The profile is asked for without a token, so a 401 there says nothing about the cached
        // one.
        Assert.Equal(Good, _account.CurrentIdTokenCache);
        Assert.False((await _service.GetBooksAsync()).Success);
        Assert.Null(_account.CurrentIdTokenCache);
    }

    /// <summary>
    /// The first two cases fail by HTTP status and hand on the body as message; the code 7 inside
    /// is not used. The last three have status 200 but no readable envelope: null, no JSON, and one
    /// without a code. They carry a JsonException and an empty message.
    /// </summary>
    [Theory]
    [InlineData("401 No", """{"code":7}""", 401, true)]
    [InlineData("307 Go\r\nLocation: /elsewhere", "", 307, true)]
    [InlineData("200 OK", "null", 200, false)]
    [InlineData("200 OK", "<html>", 200, false)]
    [InlineData("200 OK", """{"result":[]}""", 200, false)]
    public async Task Each_failure_is_one_kind_of_exception(string status, string answer, int code, bool refused)
    {
        _server.Status = status;
        _server.Says(answer);
        var fault = await Assert.ThrowsAsync<NetworkException>(() => _service.GetBooksAsync());
        Assert.Equal(code, fault.ResponseCode);
        Assert.Equal(refused ? answer : "", fault.ResponseMessage);
        Assert.Equal(!refused, fault.InnerException is JsonException);
        // Unlike a 401 in the envelope, one in the HTTP status leaves the token in place.
        Assert.Equal(Good, _account.CurrentIdTokenCache);
        // One request only: a failure is not repeated and the redirect is not followed.
        Assert.Single(_server.Requests);
    }

    [Fact]
    public async Task Answers_are_read_into_records_and_pictures()
    {
        // Reading is lenient: Code matches in spite of its capital, 299 still counts as success,
        // the unknown field is skipped, and a missing list of files becomes an empty one.
        _server.Says("""{"Code":299,"result":[{"id":"b","updatedAt":5,"more":1},{"files":[{"sha2":"ab"}]}]}""");
        ResponseResult<List<Book>> books = await _service.GetBooksAsync();
        Assert.True(books.Success);
        Assert.True(books.Result is [{ Id: "b", UpdatedAt: 5, Files: [] }, { Files: [{ Sha2: "ab" }] }]);

        _server.Says("""{"code":200,"result":{"state":2}}""");
        // Only the state was sent; the other fields take their defaults.
        Assert.Equal(new UserProfile("", "", "", 2, null, 0), (await _service.GetUserProfile("bob")).Result);

        _server.Answer = new Bitmap(3, 2).ToPng();
        Assert.Equal(3, (await _service.RequestUserAvatarAsync("bob")).Width);

        // Here reading is strict: a token that is missing or null is an error, not an object with
        // a gap.
        Assert.Throws<JsonException>(() => BackendJson.Read<CustomToken>("""{"uid":"a"}"""));
        Assert.Throws<JsonException>(() => BackendJson.Read<CustomToken>("""{"uid":"a","token":null}"""));
        Assert.DoesNotContain("secret", new CustomToken("a", "secret").ToString());
    }

    [Fact]
    public async Task A_request_can_be_cancelled_until_it_is_done()
    {
        TextWebRequestAsyncOperationWaiter done = _service.GetUserOpenInfo("bob");
        await done;
        // Cancelling after the end has no effect, and the status stays as it was.
        done.Cancel();
        Assert.Equal(TaskStatus.RanToCompletion, done.Status);

        // Nobody completes this task, so the server never answers and the request can end only by
        // being cancelled.
        _server.Gate = new TaskCompletionSource().Task;
        TextWebRequestAsyncOperationWaiter hanging = _service.GetUserOpenInfo("bob");
        hanging.Cancel();
        // Read without awaiting, so Cancel must set the status before it returns.
        Assert.Equal(TaskStatus.Canceled, hanging.Status);
    }

    /// <summary>
    /// Three parts joined by dots, of which only the middle one is encoded: the claims {} give
    /// head.e30.signature.
    /// </summary>
    private static string Jwt(string claims) => $"head.{Base64Url.EncodeToString(Encoding.UTF8.GetBytes(claims))}.signature";

    private sealed class Account : IBackendAccount
    {
        public string? Uid { get; set; } = "ann";
        public string? CurrentIdTokenCache { get; set; } = Good;
        /// <summary>
        /// Null unless a test sets it, so a refresh then leaves the account without a token.
        /// </summary>
        public string? Fresh { get; set; }

        public void RefreshIdToken() => CurrentIdTokenCache = Fresh;
    }

    /// <summary>It stands still, and every wait is over at once.</summary>
    private sealed class HastyClock : TimeProvider
    {
        public int Waits { get; private set; }

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(Now);

        /// <summary>
        /// Replaces the due time by zero, so waits of any length end at once, and counts the timers
        /// so that a test can tell how often the service waited.
        /// </summary>
        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            Waits++;
            return base.CreateTimer(callback, state, TimeSpan.Zero, period);
        }
    }
}
