using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Brisvale;

/// <summary>
/// A folder on a WebDAV server. The password goes to this address and nowhere else: only over https with a sound certificate,
/// unless the server is this computer, and never after a redirect.
/// </summary>
public sealed class WebDavPlace : Place
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);
    private static readonly HttpMethod MakeCollection = new("MKCOL");
    private static readonly HttpMethod MoveObject = new("MOVE");
    private static readonly HttpMethod FindProperties = new("PROPFIND");

    private readonly Uri _root;
    private readonly HttpClient _client;

    public WebDavPlace(string address, string user, string password)
    {
        if (!Uri.TryCreate(address.TrimEnd('/') + "/", UriKind.Absolute, out Uri? root) || !IsSafe(root))
            throw new PlaceException(PlaceFault.BadAddress, "The address is no plain https address.");
        _root = root;
        var handler = new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = !root.IsLoopback };
        _client = new HttpClient(handler) { Timeout = Patience, MaxResponseContentBufferSize = LargestObject };
        string credentials = Convert.ToBase64String(Encoding.UTF8.GetBytes($"{user}:{password}"));
        _client.DefaultRequestHeaders.Authorization = new AuthenticationHeaderValue("Basic", credentials);
        _client.DefaultRequestHeaders.CacheControl = new CacheControlHeaderValue { NoCache = true };
    }

    public string Host => _root.Host;

    public override void Dispose()
    {
        _client.Dispose();
        base.Dispose();
    }

    protected override byte[]? Read(string path, int limit)
    {
        using HttpResponseMessage answer = Send(Request(HttpMethod.Get, path), HttpStatusCode.NotFound);
        if (!answer.IsSuccessStatusCode)
            return null;
        using var bytes = new MemoryStream();
        answer.Content.ReadAsStream().CopyTo(bytes);
        return bytes.Length <= limit ? bytes.ToArray() : throw new IOException($"{path} is larger than {limit} bytes.");
    }

    protected override void Write(string path, byte[] bytes)
    {
        HttpRequestMessage request = Request(HttpMethod.Put, path);
        request.Content = new ByteArrayContent(bytes);
        Succeeds(request);
    }

    protected override void Move(string from, string to)
    {
        HttpRequestMessage request = Request(MoveObject, from);
        request.Headers.Add("Destination", AddressOf(to).AbsoluteUri);
        request.Headers.Add("Overwrite", "T");
        Succeeds(request);
    }

    protected override bool Remove(string path) => Succeeds(Request(HttpMethod.Delete, path), HttpStatusCode.NotFound);

    // For a folder that is there already, some servers say "created" and others "not allowed".
    protected override void MakeFolder(string path) => Succeeds(Request(MakeCollection, path + "/"), HttpStatusCode.MethodNotAllowed);

    protected override bool HasFolder(string path)
    {
        HttpRequestMessage request = Request(FindProperties, path + "/");
        request.Headers.Add("Depth", "0");
        using HttpResponseMessage answer = Send(request, HttpStatusCode.NotFound);
        return answer.StatusCode == HttpStatusCode.MultiStatus;
    }

    private static bool IsSafe(Uri address) =>
        address is { UserInfo: "", Query: "", Fragment: "" } and ({ Scheme: "https" } or { Scheme: "http", IsLoopback: true });

    private Uri AddressOf(string path) => new(_root, string.Join('/', path.Split('/').Select(Uri.EscapeDataString)));

    private HttpRequestMessage Request(HttpMethod method, string path) => new(method, AddressOf(path));

    private bool Succeeds(HttpRequestMessage request, HttpStatusCode? harmless = null)
    {
        using HttpResponseMessage answer = Send(request, harmless);
        return answer.IsSuccessStatusCode;
    }

    /// <param name="harmless">The one refusal that is an answer and no failure.</param>
    private HttpResponseMessage Send(HttpRequestMessage request, HttpStatusCode? harmless)
    {
        HttpResponseMessage answer = Exchange(request);
        HttpStatusCode status = answer.StatusCode;
        if (answer.IsSuccessStatusCode || status == harmless)
            return answer;
        answer.Dispose();
        PlaceFault fault = status == HttpStatusCode.Unauthorized ? PlaceFault.Refused : PlaceFault.Unreachable;
        throw new PlaceException(fault, $"The server answers {request.Method} with {(int)status}.");
    }

    private HttpResponseMessage Exchange(HttpRequestMessage request)
    {
        try
        {
            using (request)
                return _client.Send(request);
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException or ObjectDisposedException)
        {
            throw new PlaceException(PlaceFault.Unreachable, fault.Message);
        }
    }
}
