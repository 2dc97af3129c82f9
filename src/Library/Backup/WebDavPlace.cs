using System.Net;
using System.Net.Http.Headers;
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;
using System.Xml;
using System.Xml.Linq;

namespace Brisvale;

/// <summary>
/// A folder on a WebDAV server. The password goes to this address and nowhere else: only over https with a sound certificate,
/// unless the server is this computer, and never after a redirect.
/// </summary>
public sealed class WebDavPlace : Place
{
    private const string TheAddressItself = "";

    /// <summary>For a single answer.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);
    private static readonly HttpMethod MakeCollection = new("MKCOL");
    private static readonly HttpMethod MoveObject = new("MOVE");
    private static readonly HttpMethod FindProperties = new("PROPFIND");
    private static readonly XNamespace Dav = "DAV:";

    private readonly Uri _root;
    private readonly HttpClient _client;

    /// <summary>Why the server's certificate was turned down.</summary>
    private PlaceFault? _certificateFault;

    /// <param name="line">The way to the server. A test puts one of its own in place of the network.</param>
    public WebDavPlace(string address, string user, string password, HttpMessageHandler? line = null)
    {
        _root = Parsed(address);
        _client = new HttpClient(line ?? Network(user, password)) { Timeout = Patience, MaxResponseContentBufferSize = LargestObject };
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
        // Behind a proxy that ends TLS, a server believes itself on plain http, or knows no name of its own at all. Nothing is ever
        // sent to these: they only say what the object shall be called.
        Uri target = AddressOf(to);
        string[] names = [target.AbsoluteUri, $"http://{target.Authority}{target.AbsolutePath}", target.AbsolutePath];
        if (!names.Distinct().Any(name => Moves(from, name)))
            throw new PlaceException(PlaceFault.Unsuited, "The server moves nothing to its own address.");
    }

    protected override bool Remove(string path) => Succeeds(Request(HttpMethod.Delete, path), HttpStatusCode.NotFound);

    protected override void MakeFolder(string path)
    {
        if (!Makes(path + "/") && !(Makes(TheAddressItself) && Makes(path + "/")))
            throw new PlaceException(PlaceFault.NoFolder, "The folder above it is not there.");
    }

    protected override IReadOnlyCollection<string>? List(string folder)
    {
        HttpRequestMessage request = Request(FindProperties, folder + "/");
        request.Headers.Add("Depth", "1");
        using HttpResponseMessage answer = Send(request, HttpStatusCode.NotFound);
        return answer.StatusCode switch
        {
            HttpStatusCode.NotFound => null,
            HttpStatusCode.MultiStatus => NamesIn(answer.Content),
            _ => throw NoWebDav(),
        };
    }

    private static Uri Parsed(string address)
    {
        if (!Uri.TryCreate(address.TrimEnd('/') + "/", UriKind.Absolute, out Uri? root))
            throw new PlaceException(PlaceFault.BadAddress, "The address is none.");
        if (root is not ({ Scheme: "https" } or { Scheme: "http", IsLoopback: true }))
            throw new PlaceException(PlaceFault.BadAddress, "The address is no https address.");
        if (root is not { UserInfo: "", Query: "", Fragment: "" })
            throw new PlaceException(PlaceFault.CrowdedAddress, "The address holds more than a server and a folder.");
        return root;
    }

    private static PlaceException NoWebDav() => new(PlaceFault.Unsuited, "The server doesn't speak WebDAV.");

    private static IReadOnlyCollection<string> NamesIn(HttpContent listing)
    {
        try
        {
            using var reader = XmlReader.Create(listing.ReadAsStream()); // which refuses entities
            IEnumerable<XElement> entries = XDocument.Load(reader).Root!.Elements(Dav + "response");
            return [.. entries.Select(entry => NameIn(entry.Element(Dav + "href")?.Value ?? ""))];
        }
        catch (XmlException)
        {
            throw NoWebDav();
        }
    }

    private static string NameIn(string address) => Uri.UnescapeDataString(address.Trim().TrimEnd('/').Split('/')[^1]);

    private static PlaceFault FaultOf(HttpStatusCode status) =>
        status switch
        {
            HttpStatusCode.Unauthorized => PlaceFault.Refused,
            HttpStatusCode.Forbidden => PlaceFault.Forbidden,
            HttpStatusCode.Conflict or HttpStatusCode.NotFound => PlaceFault.NoFolder,
            HttpStatusCode.Locked => PlaceFault.Locked,
            HttpStatusCode.RequestEntityTooLarge or HttpStatusCode.InsufficientStorage => PlaceFault.Full,
            HttpStatusCode.BadRequest or HttpStatusCode.MethodNotAllowed or HttpStatusCode.NotImplemented => PlaceFault.Unsuited,
            >= HttpStatusCode.Ambiguous and < HttpStatusCode.BadRequest => PlaceFault.Unsuited,
            _ => PlaceFault.Unreachable,
        };

    private static PlaceFault? FaultOf(X509Chain? chain, SslPolicyErrors errors)
    {
        if (errors == SslPolicyErrors.None)
            return null;
        if (errors.HasFlag(SslPolicyErrors.RemoteCertificateNameMismatch))
            return PlaceFault.ForeignCertificate;
        bool expired = chain?.ChainStatus.Any(link => link.Status == X509ChainStatusFlags.NotTimeValid) == true;
        return expired ? PlaceFault.ExpiredCertificate : PlaceFault.UntrustedCertificate;
    }

    /// <summary>Answers whichever way the server asks for the password, but not before it asks.</summary>
    private SocketsHttpHandler Network(string user, string password)
    {
        var login = new NetworkCredential(user, password);
        var network = new SocketsHttpHandler
        {
            AllowAutoRedirect = false,
            UseCookies = false, // the clouds take whoever has one for a browser, and turn it away
            UseProxy = !_root.IsLoopback,
            Credentials = new CredentialCache { { _root, "Basic", login }, { _root, "Digest", login } },
            PreAuthenticate = true,
        };
        network.SslOptions.RemoteCertificateValidationCallback = (_, _, chain, errors) =>
        {
            _certificateFault = FaultOf(chain, errors);
            return _certificateFault == null;
        };
        return network;
    }

    private Uri AddressOf(string path) => new(_root, string.Join('/', path.Split('/').Select(Uri.EscapeDataString)));

    private HttpRequestMessage Request(HttpMethod method, string path) => new(method, AddressOf(path));

    /// <returns>False if the server doesn't take the target for one of its own.</returns>
    private bool Moves(string from, string target)
    {
        HttpRequestMessage request = Request(MoveObject, from);
        request.Headers.Add("Destination", target);
        request.Headers.Add("Overwrite", "T");
        return Succeeds(request, HttpStatusCode.BadRequest, HttpStatusCode.BadGateway);
    }

    /// <returns>False if the folder above it is missing.</returns>
    private bool Makes(string folder)
    {
        // For a folder that is there already, some servers say "created" and others "not allowed".
        HttpStatusCode[] harmless = [HttpStatusCode.MethodNotAllowed, HttpStatusCode.Conflict, HttpStatusCode.NotFound];
        using HttpResponseMessage answer = Send(Request(MakeCollection, folder), harmless);
        return answer.IsSuccessStatusCode || answer.StatusCode == HttpStatusCode.MethodNotAllowed;
    }

    private bool Succeeds(HttpRequestMessage request, params ReadOnlySpan<HttpStatusCode> harmless)
    {
        using HttpResponseMessage answer = Send(request, harmless);
        return answer.IsSuccessStatusCode;
    }

    /// <param name="harmless">The refusals that are answers and no failures.</param>
    private HttpResponseMessage Send(HttpRequestMessage request, params ReadOnlySpan<HttpStatusCode> harmless)
    {
        HttpResponseMessage answer = Exchange(request);
        if (answer.IsSuccessStatusCode || harmless.Contains(answer.StatusCode))
            return answer;
        answer.Dispose();
        throw new PlaceException(FaultOf(answer.StatusCode), $"The server answers {request.Method} with {(int)answer.StatusCode}.");
    }

    private HttpResponseMessage Exchange(HttpRequestMessage request)
    {
        _certificateFault = null;
        try
        {
            using (request)
                return _client.Send(request, Leash);
        }
        catch (OperationCanceledException) when (Leash.IsCancellationRequested)
        {
            throw;
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException or ObjectDisposedException)
        {
            throw new PlaceException(_certificateFault ?? PlaceFault.Unreachable, fault.Message);
        }
    }
}
