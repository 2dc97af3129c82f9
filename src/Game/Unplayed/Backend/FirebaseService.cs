/*
 * Describes the backend's account and addresses, and makes the requests that need no signed-in
 * user. Those for profiles and notifications go through Ask and come back in a ResponseResult;
 * open info and avatars are fetched from the storage bucket and come bare, as text or picture.
 * Both ways pass Prepare, which checks the address, and end in a waiter that starts sending as
 * soon as it is made. The methods ending in Async return only that waiter's task, so whoever wants
 * to cancel needs the other form.
 */
using System.Globalization;
using System.Text;
using Brisvale.Web;

namespace Marivos.Backend;

/// <summary>Who is signed in at the backend, and the token that proves it.</summary>
public interface IBackendAccount
{
    /// <summary>None while nobody is signed in.</summary>
    string? Uid { get; }
    /// <summary>
    /// Set to null when an envelope answers 401, which makes the next signed request start a
    /// refresh. A refreshed token must be put here, as this is where RequestUserIdToken looks for
    /// it.
    /// </summary>
    string? CurrentIdTokenCache { get; set; }

    /// <summary>The fresh one arrives later, in the cache.</summary>
    void RefreshIdToken();
}

/// <summary>Where a backend is found. The game has none, so all of it is empty.</summary>
public sealed record BackendSettings
{
    /// <summary>
    /// Kept without slashes at its end, because the paths added to it begin with one: a base ending
    /// in api/ would otherwise give api//users.
    /// </summary>
    public string BaseUrlForApi
    {
        get;
        init => field = value.TrimEnd('/');
    } = "";

    public string StorageEndpoint { get; init; } = "";
    public string ProjectId { get; init; } = "";
    public string BucketSuffix { get; init; } = "";

    /// <summary>The one project that keeps its files in a bucket with others.</summary>
    public string? SharingProjectId { get; init; }
    public string SharedBucket { get; init; } = "";
    public string NotificationToken { get; init; } = "";

    /// <summary>
    /// Other projects get the name from their id: project p with the suffix -files has the bucket
    /// p-files. While SharingProjectId is null, no project counts as the sharing one.
    /// </summary>
    public string Bucket => ProjectId == SharingProjectId ? SharedBucket : ProjectId + BucketSuffix;

    /// <summary>Without the token.</summary>
    public override string ToString() => BaseUrlForApi;
}

/// <summary>
/// The client of a REST backend with profiles and a library of books. It has never met a real one, and the backup does not use it.
/// Nothing is tried twice. This half has what anybody may ask.
/// </summary>
public sealed partial class FirebaseService(IBackendAccount account, BackendSettings settings, TimeProvider time)
{
    /// <summary>
    /// Puts an &amp; before the pair only if the builder has grown beyond initSize, the length it
    /// had where the query began. The value is escaped, but the key goes as it is, so it must
    /// already be fit for an address. The invariant culture keeps 1.5 from becoming 1,5 on some
    /// machines.
    /// </summary>
    public static void MargeUrlParams(StringBuilder sb, int initSize, string key, object value) =>
        sb.Append(sb.Length > initSize ? "&" : "")
            .Append(key)
            .Append('=')
            .Append(Uri.EscapeDataString(Convert.ToString(value, CultureInfo.InvariantCulture) ?? ""));

    /// <summary>
    /// Repeats the key for each value: ids with a and b gives ids=a&amp;ids=b. An empty collection
    /// adds nothing.
    /// </summary>
    public static void MargeUrlParams<T>(StringBuilder sb, int initSize, string key, IReadOnlyCollection<T> values)
        where T : notnull
    {
        foreach (T value in values)
            MargeUrlParams(sb, initSize, key, value);
    }

    /// <summary>
    /// The name of a stored file is one single segment of the path, so the slashes inside it go as
    /// %2F: users, photos and u1 give users%2Fphotos%2Fu1. The parts are escaped before they are
    /// joined; doing it afterwards would turn %2F into %252F.
    /// </summary>
    public string MergeStorageUrl(params string[] ps) =>
        $"{settings.StorageEndpoint}/v0/b/{settings.Bucket}/o/{string.Join("%2F", ps.Select(Segment))}?alt=media";

    public string GetUserAvatarUrl(string uid) => MergeStorageUrl("users", "photos", uid);

    public string GetUserOpenInfoUrl(string uid) => MergeStorageUrl("users", "infos", uid);

    /// <summary>
    /// A refusal inside a good HTTP answer is not thrown but comes back as a normal result, so
    /// callers have to look at Success.
    /// </summary>
    public JsonWebRequest<ResponseResult<UserProfile>> GetUserProfile(string uid, WebRequestParams? requestParams = null) =>
        Ask<UserProfile>("GET", $"/users/{Segment(uid)}", requestParams);

    public JsonWebRequest<ResponseResult<UserProfile>> GetUserProfileFromExt(string extId, WebRequestParams? requestParams = null) =>
        Ask<UserProfile>("GET", $"/users/ext-id/{Segment(extId)}", requestParams);

    public JsonWebRequest<ResponseResult<Dictionary<string, UserProfile>>> GetUserProfilesFromExt(
        IReadOnlyCollection<string> extIds,
        WebRequestParams? requestParams = null
    )
    {
        // Stops a request whose query would name nobody.
        if (extIds.Count == 0)
            throw new ArgumentException("Ext ids is empty.");
        var query = new StringBuilder();
        MargeUrlParams(query, 0, "ids", extIds);
        return Ask<Dictionary<string, UserProfile>>("GET", $"/users/ext-ids?{query}", requestParams);
    }

    /// <summary>
    /// The arguments are checked before anything is built, so a bad one throws at the call and
    /// nothing is sent. All of them travel in the query; the POST has no body.
    /// </summary>
    public JsonWebRequest<ResponseResult<bool>> PostNotify(
        string? fcmToken,
        string type,
        int offset,
        string language = "en",
        string? token = null,
        WebRequestParams? requestParams = null
    )
    {
        if (type is not ("power" or "reward" or "recall"))
            throw new ArgumentException($"Bad type: {type}.");
        if (offset <= 0)
            throw new ArgumentException($"Bad offset: {offset}.");
        if (string.IsNullOrEmpty(fcmToken))
            throw new ArgumentException("Bad fcm token.");
        var query = new StringBuilder();
        MargeUrlParams(query, 0, "fcm", fcmToken);
        // A token given by the caller goes before the one from the settings.
        MargeUrlParams(query, 0, "tk", token ?? settings.NotificationToken);
        MargeUrlParams(query, 0, "type", type);
        MargeUrlParams(query, 0, "offset", offset);
        MargeUrlParams(query, 0, "language", language);
        return Ask<bool>("POST", $"/anonymous/ext-id/notify?{query}", requestParams);
    }

    /// <summary>
    /// Asks the storage and not the API, so no envelope is read and the body is the result. An HTTP
    /// error still ends in a NetworkException.
    /// </summary>
    public TextWebRequestAsyncOperationWaiter GetUserOpenInfo(string uid, WebRequestParams? requestParams = null) =>
        new(Prepare(new WebRequest("GET", GetUserOpenInfoUrl(uid)), requestParams ?? WebRequestParams.Default));

    public TextureWebRequestAsyncOperationWaiter GetUserAvatar(string uid, WebRequestParams? requestParams = null) =>
        new(Prepare(new WebRequest("GET", GetUserAvatarUrl(uid)), requestParams ?? WebRequestParams.DefaultTexture));

    /// <summary>
    /// Not async itself, so a bad id or address throws at the call and not when the task is
    /// awaited. The same holds for the other methods here that only pass on a waiter's Task.
    /// </summary>
    public Task<ResponseResult<UserProfile>> GetUserProfileAsync(string uid, WebRequestParams? requestParams = null) =>
        GetUserProfile(uid, requestParams).Task;

    public Task<ResponseResult<UserProfile>> GetUserProfileFromExtAsync(string extId, WebRequestParams? requestParams = null) =>
        GetUserProfileFromExt(extId, requestParams).Task;

    public Task<ResponseResult<Dictionary<string, UserProfile>>> GetUserProfilesFromExtAsync(
        IReadOnlyCollection<string> extIds,
        WebRequestParams? requestParams = null
    ) => GetUserProfilesFromExt(extIds, requestParams).Task;

    public Task<ResponseResult<bool>> PostNotifyAsync(
        string? fcmToken,
        string type,
        int offset,
        string language = "en",
        string? token = null,
        WebRequestParams? requestParams = null
    ) => PostNotify(fcmToken, type, offset, language, token, requestParams).Task;

    public Task<string> GetUserOpenInfoAsync(string uid, WebRequestParams? requestParams = null) =>
        GetUserOpenInfo(uid, requestParams).Task;

    public Task<Bitmap> RequestUserAvatarAsync(string uid, WebRequestParams? requestParams = null) =>
        GetUserAvatar(uid, requestParams).Task;

    /// <summary>Dots survive the escaping, and would lead to another path.</summary>
    private static string Segment(string id) =>
        id is "" or "." or ".." ? throw new ArgumentException($"Bad id: {id}.") : Uri.EscapeDataString(id);

    /// <summary>Tokens travel in these requests, so only this machine may be asked in the clear.</summary>
    private static WebRequest Prepare(WebRequest request, WebRequestParams wishes)
    {
        // A relative address, or plain http to another machine, ends here; http to localhost
        // passes. No waiter has been made yet, so nothing has been sent.
        if (
            request.RequestUri is not { IsAbsoluteUri: true } address
            || address is not ({ Scheme: "https" } or { Scheme: "http", IsLoopback: true })
        )
            throw new RequestStateException("No https address of a backend is set.");
        wishes.SetParamsToWebRequest(request);
        return request;
    }

    /// <summary>
    /// Sets no body, so whatever the backend must be told has to be in the path or its query,
    /// escaped by the caller.
    /// </summary>
    private JsonWebRequest<ResponseResult<T>> Ask<T>(string method, string path, WebRequestParams? requestParams) =>
        new(Prepare(new WebRequest(method, settings.BaseUrlForApi + path), requestParams ?? WebRequestParams.Default));
}
