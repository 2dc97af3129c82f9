using System.Net;
using System.Net.Http.Headers;
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;
using System.Xml;

namespace Brisvale;

/// <summary>
/// A folder on a WebDAV server. The password goes to this address and nowhere else: only over https with a sound certificate,
/// unless the server is this computer, and never after a redirect.
/// </summary>
public sealed class WebDavPlace : Place
{
    private const string TheAddressItself = "";

    /// <summary>In characters. It names a few files, so this leaves room for the wordiest of servers.</summary>
    private const int LongestListing = 1 << 20;

    /// <summary>Within a listing: in the entry of a file, which lies in the root.</summary>
    private const int DepthOfAddress = 2;

    /// <summary>For a single answer.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);
    private static readonly string[] PasswordSchemes = ["Basic", "Digest"];
    private static readonly HttpMethod MakeCollection = new("MKCOL");
    private static readonly HttpMethod MoveObject = new("MOVE");
    private static readonly HttpMethod FindProperties = new("PROPFIND");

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

    public override void Dispose()
    {
        _client.Dispose();
        base.Dispose();
    }

    protected override byte[]? Read(string path, int limit)
    {
        using HttpResponseMessage answer = Ask(() => Request(HttpMethod.Get, path));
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
        using HttpResponseMessage answer = Ask(Listing);
        return answer.StatusCode switch
        {
            HttpStatusCode.NotFound => null,
            HttpStatusCode.MultiStatus => NamesIn(answer.Content),
            _ => throw NoWebDav(),
        };

        HttpRequestMessage Listing()
        {
            HttpRequestMessage request = Request(FindProperties, folder + "/");
            request.Headers.Add("Depth", "1");
            return request;
        }
    }

    private static Uri Parsed(string address)
    {
        if (!Uri.TryCreate(address.TrimEnd('/') + "/", UriKind.Absolute, out Uri? root))
            throw new PlaceException(PlaceFault.BadAddress, "The address is none.");
        if (root is not ({ Scheme: "https" } or { Scheme: "http", IsLoopback: true }))
            throw new PlaceException(PlaceFault.BadAddress, "The address is no https address.");
        if (root is not { UserInfo: "", Query: "", Fragment: "" })
            throw new PlaceException(PlaceFault.CrowdedAddress, "The address holds more than a server and a folder.");
        return new UriBuilder(root) { Host = root.IdnHost }.Uri; // a header, as that of a move, takes no umlaut
    }

    private static PlaceException NoWebDav() => new(PlaceFault.Unsuited, "The server doesn't speak WebDAV.");

    private static string NameIn(string address) => Uri.UnescapeDataString(address.Trim().TrimEnd('/').Split('/')[^1]);

    private static PlaceFault FaultOf(HttpMethod method, HttpResponseMessage answer) =>
        answer.StatusCode switch
        {
            HttpStatusCode.Unauthorized => WantsPassword(answer) ? PlaceFault.Refused : PlaceFault.ForeignSignIn,
            HttpStatusCode.Forbidden => PlaceFault.Forbidden,
            HttpStatusCode.Conflict or HttpStatusCode.NotFound => PlaceFault.NoFolder,
            HttpStatusCode.Locked => PlaceFault.Locked,
            HttpStatusCode.RequestEntityTooLarge or HttpStatusCode.InsufficientStorage => PlaceFault.Full,
            HttpStatusCode.MethodNotAllowed when method == HttpMethod.Put => PlaceFault.Unable, // some say so when their disk is full
            HttpStatusCode.BadRequest or HttpStatusCode.MethodNotAllowed or HttpStatusCode.NotImplemented => PlaceFault.Unsuited,
            >= HttpStatusCode.Ambiguous and < HttpStatusCode.BadRequest => PlaceFault.Unsuited,
            _ => PlaceFault.Unable,
        };

    private static bool WantsPassword(HttpResponseMessage answer) =>
        answer.Headers.WwwAuthenticate.Any(way => PasswordSchemes.Contains(way.Scheme, StringComparer.OrdinalIgnoreCase));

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
        var logins = new CredentialCache();
        foreach (string scheme in PasswordSchemes)
            logins.Add(_root, scheme, login);
        var network = new SocketsHttpHandler
        {
            AllowAutoRedirect = false,
            UseCookies = false, // the clouds take whoever has one for a browser, and turn it away
            UseProxy = !_root.IsLoopback,
            Credentials = logins,
            PreAuthenticate = true,
            ResponseDrainTimeout = TimeSpan.Zero, // who cancels doesn't wait for the rest of an answer
        };
        network.SslOptions.RemoteCertificateValidationCallback = (_, _, chain, errors) =>
        {
            _certificateFault = FaultOf(chain, errors);
            return _certificateFault == null;
        };
        return network;
    }

    /// <summary>No tree is made of it, and it can be left at any tag: a hostile one may have any number of them, each within the last.</summary>
    private List<string> NamesIn(HttpContent listing)
    {
        var names = new List<string>();
        try
        {
            var limits = new XmlReaderSettings { MaxCharactersInDocument = LongestListing }; // and no entities, unless they are asked for
            using var reader = XmlReader.Create(listing.ReadAsStream(), limits);
            while (!reader.EOF)
            {
                Leash.ThrowIfCancellationRequested();
                if (reader is { Depth: DepthOfAddress, NodeType: XmlNodeType.Element, LocalName: "href", NamespaceURI: "DAV:" })
                    names.Add(NameIn(reader.ReadElementContentAsString()));
                else
                    reader.Read();
            }
            return names;
        }
        catch (XmlException)
        {
            throw NoWebDav();
        }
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

    /// <summary>
    /// Changes nothing, so it may be asked once more if the server has closed the line meanwhile. Otherwise the last look at an upload
    /// that has succeeded would pass for its failure.
    /// </summary>
    private HttpResponseMessage Ask(Func<HttpRequestMessage> question)
    {
        try
        {
            return Send(question(), HttpStatusCode.NotFound);
        }
        catch (PlaceException fault) when (IsClosedLine(fault.InnerException))
        {
            return Send(question(), HttpStatusCode.NotFound);
        }
    }

    private static bool IsClosedLine(Exception? cause) =>
        cause is HttpRequestException { HttpRequestError: HttpRequestError.ResponseEnded or HttpRequestError.Unknown };

    /// <param name="harmless">The refusals that are answers and no failures.</param>
    private HttpResponseMessage Send(HttpRequestMessage request, params ReadOnlySpan<HttpStatusCode> harmless)
    {
        HttpResponseMessage answer = Exchange(request);
        if (answer.IsSuccessStatusCode || harmless.Contains(answer.StatusCode))
            return answer;
        using (answer)
            throw new PlaceException(
                FaultOf(request.Method, answer),
                $"The server answers {request.Method} with {(int)answer.StatusCode}."
            );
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
            throw new PlaceException(_certificateFault ?? PlaceFault.Unreachable, fault.Message, fault);
        }
    }
}
