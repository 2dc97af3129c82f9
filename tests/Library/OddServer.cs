/*
 * Answers an HttpClient from memory, so that WebDAV code can be tested with no network. Both ways
 * of sending end in Send, which first checks the headers, then lets Refuses and Hangs step in, and
 * only then carries out the method on Files and Folders. A refused or hanging request therefore
 * changes nothing. Both collections are keyed by the path as it stands in the URL.
 */
using System.Net;
using System.Text;
using System.Xml.Linq;

namespace Marivos.Tests;

/// <summary>A WebDAV server in memory, in place of the network. A test gives it the habits of those that players have.</summary>
public sealed class OddServer : HttpMessageHandler
{
    public const string Address = "https://harbour.example/dav";

    /// <summary>By path.</summary>
    public SortedDictionary<string, byte[]> Files { get; } = new(StringComparer.Ordinal);

    /// <summary>What it answers instead of doing as it is told; none: it does.</summary>
    public Func<HttpRequestMessage, HttpStatusCode?> Refuses { get; set; } = _ => null;

    /// <summary>What it says of each folder; none: the truth.</summary>
    public string? Listing { get; init; }

    /// <summary>Whether it never answers.</summary>
    public Func<HttpRequestMessage, bool> Hangs { get; set; } = _ => false;

    /// <summary>Hears of each step of a move: before it, between the deletion of the target and the move, and after it.</summary>
    public Action<int> WithinMove { get; set; } = _ => { };

    /// <summary>
    /// Folders keep their closing slash: a file "/dav/a" looks for "/dav/", so a folder made as
    /// "/dav" would not count as its parent.
    /// </summary>
    private HashSet<string> Folders { get; } = ["/"];

    /// <summary>
    /// Runs on the calling thread, so a hanging request blocks the caller even here.
    /// </summary>
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        Task.FromResult(Send(request, cancellationToken));

    protected override HttpResponseMessage Send(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (request.Headers.Any(header => !header.Value.All(value => Ascii.IsValid(value))))
            throw new HttpRequestException("Request headers must contain only ASCII characters.");
        if (Refuses(request) is { } status)
            return new HttpResponseMessage(status);
        if (Hangs(request))
        {
            // Wakes as soon as the caller cancels, and the next line turns that into the usual
            // cancellation exception. If nobody cancels in time, the test fails with the request's
            // name instead of waiting for ever.
            cancellationToken.WaitHandle.WaitOne(Patience.Longest);
            cancellationToken.ThrowIfCancellationRequested();
            throw new TimeoutException($"Nobody gives up on {request.Method} {request.RequestUri}");
        }
        // AbsolutePath stays escaped, so a blank in a name is %20 in the keys of Files.
        string path = request.RequestUri!.AbsolutePath;
        return request.Method.Method switch
        {
            "PROPFIND" => List(path),
            "MKCOL" => MakeFolder(path),
            "PUT" => Write(path, request.Content!),
            "GET" => Read(path),
            "MOVE" => Move(path, new Uri(request.Headers.GetValues("Destination").Single()).AbsolutePath),
            "DELETE" => Answer(Files.Remove(path) ? HttpStatusCode.NoContent : HttpStatusCode.NotFound),
            _ => Answer(HttpStatusCode.NotImplemented),
        };
    }

    private static HttpResponseMessage Answer(HttpStatusCode status) => new(status);

    /// <summary>
    /// The parent with its slash: "/dav/a" and "/dav/b/" both give "/dav/". The root gives an empty
    /// text, so it is not listed as its own child.
    /// </summary>
    private static string Above(string path) => path[..(path.TrimEnd('/').LastIndexOf('/') + 1)];

    private HttpResponseMessage MakeFolder(string path)
    {
        if (!Folders.Contains(Above(path)))
            return Answer(HttpStatusCode.Conflict);
        // Add returns false for a folder that is already there, which WebDAV answers with 405.
        return Answer(Folders.Add(path) ? HttpStatusCode.Created : HttpStatusCode.MethodNotAllowed);
    }

    private HttpResponseMessage Write(string path, HttpContent content)
    {
        if (!Folders.Contains(Above(path)))
            return Answer(HttpStatusCode.Conflict);
        using var bytes = new MemoryStream();
        content.ReadAsStream().CopyTo(bytes);
        Files[path] = bytes.ToArray();
        return Answer(HttpStatusCode.Created);
    }

    private HttpResponseMessage Read(string path) =>
        Files.TryGetValue(path, out byte[]? bytes)
            ? new HttpResponseMessage { Content = new ByteArrayContent(bytes) }
            : Answer(HttpStatusCode.NotFound);

    private HttpResponseMessage Move(string from, string to)
    {
        // The move is split so that a test can look or throw in between. At step 1 the target is
        // gone and the source still whole. The source must exist, or reading it throws.
        WithinMove(0);
        Files.Remove(to);
        WithinMove(1);
        Files[to] = Files[from];
        Files.Remove(from);
        WithinMove(2);
        return Answer(HttpStatusCode.NoContent);
    }

    private HttpResponseMessage List(string folder)
    {
        // A set Listing is sent for any folder, even one that does not exist.
        if (Listing != null)
            return new HttpResponseMessage(HttpStatusCode.MultiStatus) { Content = new StringContent(Listing) };
        if (!Folders.Contains(folder))
            return Answer(HttpStatusCode.NotFound);
        XNamespace dav = "DAV:";
        // The folder itself comes first, as in a real WebDAV listing, followed by its direct
        // children only.
        IEnumerable<string> entries = Files.Keys.Concat(Folders).Where(path => Above(path) == folder).Prepend(folder);
        var listing = new XElement(
            dav + "multistatus",
            entries.Select(path => new XElement(dav + "response", new XElement(dav + "href", path)))
        );
        return new HttpResponseMessage(HttpStatusCode.MultiStatus) { Content = new StringContent(listing.ToString()) };
    }
}
