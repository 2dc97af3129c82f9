namespace Brisvale.Web;

/// <summary>A request that carries its own limits, and keeps its answer until it is disposed.</summary>
public sealed class WebRequest(string method, string url) : HttpRequestMessage(new HttpMethod(method), url)
{
    private const int LargestAnswer = 64 << 20;

    private readonly CancellationTokenSource _abort = new();
    private SocketsHttpHandler? _sender;
    private HttpResponseMessage? _answer;

    /// <summary>In seconds, for all of it up to the last byte of the answer. 0 for no limit.</summary>
    public int Timeout { get; set; }
    public int RedirectLimit { get; set; } = 32;

    /// <summary>These three are the sender, which checks certificates, the answer and the body.</summary>
    public bool DisposeCertificateHandlerOnDispose { get; set; } = true;
    public bool DisposeDownloadHandlerOnDispose { get; set; } = true;
    public bool DisposeUploadHandlerOnDispose { get; set; } = true;

    public void SetRequestHeader(string name, string value)
    {
        bool ofTheBody = Content != null && name.StartsWith("Content-", StringComparison.OrdinalIgnoreCase);
        System.Net.Http.Headers.HttpHeaders headers = ofTheBody ? Content!.Headers : Headers;
        headers.Remove(name);
        headers.Add(name, value);
    }

    /// <summary>Its sending ends as cancelled.</summary>
    public void Abort() => _abort.Cancel();

    /// <summary>Beyond the limit of redirections, the last of them is the answer.</summary>
    /// <param name="sender">One that has not sent yet.</param>
    /// <exception cref="TimeoutException">The answer was not whole in time.</exception>
    public async Task<HttpResponseMessage> SendAsync(SocketsHttpHandler sender, TimeProvider? time = null)
    {
        _sender = sender;
        sender.AllowAutoRedirect = RedirectLimit > 0;
        sender.MaxAutomaticRedirections = Math.Max(1, RedirectLimit);
        TimeSpan never = System.Threading.Timeout.InfiniteTimeSpan;
        using var patience = new CancellationTokenSource(Timeout > 0 ? TimeSpan.FromSeconds(Timeout) : never, time ?? TimeProvider.System);
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(patience.Token, _abort.Token);
        using var client = new HttpClient(sender, disposeHandler: false) { Timeout = never, MaxResponseContentBufferSize = LargestAnswer };
        try
        {
            return _answer = await client.SendAsync(this, stop.Token).ConfigureAwait(false);
        }
        catch (OperationCanceledException) when (patience.IsCancellationRequested)
        {
            throw new TimeoutException($"There was no answer within {Timeout} seconds.");
        }
    }

    protected override void Dispose(bool disposing)
    {
        if (DisposeCertificateHandlerOnDispose)
            _sender?.Dispose();
        if (DisposeDownloadHandlerOnDispose)
            _answer?.Dispose();
        base.Dispose(disposing && DisposeUploadHandlerOnDispose);
    }
}
