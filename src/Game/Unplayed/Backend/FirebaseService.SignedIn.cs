/*
 * Sends the requests that concern the signed-in user: books, profile, open info and the removal of
 * the account. Each builds its path from UserId, gets an id token through RequireToken, and has
 * Sign put it on the request. Requests with a plain body or none go through Send; those with a
 * form call Sign themselves. Sign returns a waiter that is already sending, so body and headers
 * must be complete before it. The request methods are async, so a missing login, token or file
 * shows when their task is awaited.
 */
using System.Text;
using System.Text.Json;
using Brisvale.Web;

namespace Marivos.Backend;

// What only the signed-in user may ask: each of these requests carries the id token.
public sealed partial class FirebaseService
{
    public const string TokenKey = "x-token";

    /// <summary>
    /// At a clock of 1000 seconds, a token whose exp is 1600 still passes, and one with 1599 does
    /// not.
    /// </summary>
    private const int LeastSecondsLeft = 600;
    /// <summary>
    /// Together with TokenWait this gives a refresh about five seconds.
    /// </summary>
    private const int WaitsForToken = 5;

    private static readonly TimeSpan TokenWait = TimeSpan.FromSeconds(1);
    /// <summary>
    /// One answer shared by the calls that find nothing to send. Its code makes Success true, so
    /// callers need no special case.
    /// </summary>
    private static readonly ResponseResult<bool> NothingToDo = new(true, 200);

    /// <summary>
    /// Read while the path is built, before a token is asked for, so without a login the call fails
    /// at once and not after the wait for a refresh.
    /// </summary>
    private string UserId => Segment(account.Uid ?? throw new NotLoginException());

    /// <summary>Only whether it lasts long enough: checking its signature is the backend's work.</summary>
    public bool VerifyJwt(string? token)
    {
        // A null token, or one with fewer than three parts between its dots, doesn't match. Only
        // the second part, the claims, is read.
        if (token?.Split('.') is not [_, var payload, _, ..])
            return false;
        var claims = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(Extensions.DecodeBase64Url(payload));
        // Claims without an exp count as run out.
        return claims != null
            && claims.TryGetValue("exp", out JsonElement expires)
            && expires.GetInt64() >= time.GetUtcNow().ToUnixTimeSeconds() + LeastSecondsLeft;
    }

    /// <summary>None if no good one comes in time. The one that has run out is never handed back.</summary>
    public async Task<string?> RequestUserIdToken()
    {
        if (VerifyJwt(account.CurrentIdTokenCache))
            return account.CurrentIdTokenCache;
        // The refresh hands nothing back, so the cache is looked at after each wait. It is
        // verified anew each time, because the old token may still lie there.
        account.RefreshIdToken();
        for (int wait = 0; wait < WaitsForToken; wait++)
        {
            // Waits on the same injected clock that VerifyJwt compares with.
            await Task.Delay(TokenWait, time);
            if (VerifyJwt(account.CurrentIdTokenCache))
                return account.CurrentIdTokenCache;
        }
        return null;
    }

    public async Task<ResponseResult<List<Book>>> GetBooksAsync(WebRequestParams? requestParams = null) =>
        await Send<List<Book>>("GET", $"/library/{UserId}/books", null, requestParams);

    public async Task<ResponseResult<string>> CreateBookAsync(
        string name,
        string? description = null,
        string? extends = null,
        int version = 0,
        WebRequestParams? requestParams = null
    )
    {
        // Name and version always go along; an optional text that is null is left out and not sent
        // as null.
        Dictionary<string, object> book = new() { ["name"] = name, ["version"] = version };
        if (description != null)
            book["description"] = description;
        if (extends != null)
            book["extends"] = extends;
        return await Send<string>("PUT", $"/library/{UserId}/book", JsonSerializer.Serialize(book), requestParams);
    }

    public async Task<ResponseResult<bool>> PostBookAsync(
        string bookId,
        UpdateUserBookCommand command,
        IReadOnlyCollection<PaperFile>? syncFilePaths = null,
        Action<WebRequestCoroutine<bool>>? progressCallback = null,
        WebRequestParams? requestParams = null
    )
    {
        // Built before the check for nothing to do, so a bad book id or a missing login throws
        // even then.
        string address = $"{settings.BaseUrlForApi}/library/{UserId}/book/{Segment(bookId)}";
        // Files alone are reason enough to post; the command is then an empty JSON object.
        if (command.Nothing() && syncFilePaths is not { Count: > 0 })
            return NothingToDo;
        string token = await RequireToken();
        var form = new MultipartFormData();
        form.AddJson("command", JsonSerializer.Serialize(command.ToDictionary()));
        // A file cover.png goes in a part called sync-cover, with its full name beside it. One
        // without bytes throws here, before anything is sent.
        foreach (PaperFile file in syncFilePaths ?? [])
            form.AddBinaryData(
                "sync-" + Path.GetFileNameWithoutExtension(file.FileName),
                await BytesOf(file),
                file.FileName,
                file.ContentType
            );
        JsonAuthWebRequest<bool> waiter = Sign<bool>(
            form.CreatePostWebRequest(address),
            token,
            requestParams ?? WebRequestParams.DefaultAssets
        );
        // The reports end with the request, or earlier if the callback stops them. They don't
        // throw the request's fault; awaiting the waiter below does, or gives the answer.
        if (progressCallback != null)
            await new WebRequestCoroutine<bool>(waiter, progressCallback, time).StartCoroutine();
        return await waiter;
    }

    public async Task<ResponseResult<bool>> DeleteBookAsync(string bookId, WebRequestParams? requestParams = null) =>
        await Send<bool>("DELETE", $"/library/{UserId}/book/{Segment(bookId)}", null, requestParams);

    public async Task<ResponseResult<bool>> PostUserProfilesAsync(UpdateUserProfile profile, WebRequestParams? requestParams = null)
    {
        string address = $"{settings.BaseUrlForApi}/users/{UserId}";
        if (profile.Nothing())
            return NothingToDo;
        string token = await RequireToken();
        var form = new MultipartFormData();
        await profile.IntoForm(form);
        return await Sign<bool>(form.CreatePostWebRequest(address), token, requestParams ?? WebRequestParams.DefaultTexture);
    }

    /// <summary>The text goes escaped like a form, although it is called JSON: so the backend expects it.</summary>
    public async Task<ResponseResult<bool>> PostUserOpenInfoAsync(string postData, WebRequestParams? requestParams = null) =>
        await Send<bool>("POST", $"/users/open-info/{UserId}", Uri.EscapeDataString(postData), requestParams);

    public async Task<ResponseResult<bool>> DeleteUserAsync(WebRequestParams? requestParams = null) =>
        await Send<bool>("DELETE", $"/users/delete-user/{UserId}", null, requestParams);

    private static async Task<byte[]> BytesOf(PaperFile file)
    {
        // Bytes in hand win over a path. If they are empty, the path is not tried; they are
        // refused like an empty file.
        byte[]? bytes = file.Data ?? (file.FilePath == null ? null : await Extensions.ReadAllBytesAsync(file.FilePath));
        return bytes is [_, ..] ? bytes : throw new RequestStateException("File read error: " + file.FilePath);
    }

    private async Task<string> RequireToken() => await RequestUserIdToken() ?? throw new NullTokenException();

    private async Task<ResponseResult<T>> Send<T>(string method, string path, string? json, WebRequestParams? requestParams)
    {
        string token = await RequireToken();
        var request = new WebRequest(method, settings.BaseUrlForApi + path);
        if (json != null)
        {
            // ByteArrayContent names no type of its own, so the header is set by hand.
            request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(json));
            request.SetRequestHeader("Content-Type", "application/json");
        }
        return await Sign<T>(request, token, requestParams ?? WebRequestParams.Default);
    }

    private JsonAuthWebRequest<T> Sign<T>(WebRequest request, string token, WebRequestParams wishes)
    {
        // Prepare comes first because it throws on an address that may not be asked, before the
        // token is on the request. The redirect limit comes after it, so the wishes can't override
        // it.
        Prepare(request, wishes).SetRequestHeader(TokenKey, token);
        request.RedirectLimit = 0; // the token would go along, to whatever host
        return new JsonAuthWebRequest<T>(request, account);
    }
}
