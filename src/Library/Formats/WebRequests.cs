/*
 * Turns forms and settings into HTTP requests, with helpers for base64url, content types and time.
 * CreateWebRequest builds a request from a form's body and content type, and SetParamsToWebRequest
 * adds headers and options to a request that exists already. Both write headers through SetHeader,
 * which can only put a Content- header on the content if that is attached first. Nothing here
 * sends the request.
 */
using System.Collections.Frozen;
using System.Net.Http.Headers;

namespace Brisvale.Web;

public sealed class WebRequestParams
{
    /// <summary>
    /// One shared instance, as are the two below; its setters are public, so a change made through
    /// it reaches everyone who uses it.
    /// </summary>
    public static WebRequestParams DefaultAssets { get; } = new();
    public static WebRequestParams Default { get; } = new() { Timeout = 30 };
    public static WebRequestParams DefaultTexture { get; } = new() { Timeout = 60 };

    public Dictionary<string, string> Headers { get; set; } = [];

    /// <summary>In seconds.</summary>
    public int Timeout { get; set; } = 180;
    public bool UseHttpContinue { get; set; } = true;
    public bool? DisposeCertificateHandlerOnDispose { get; set; }
    public bool? DisposeDownloadHandlerOnDispose { get; set; }
    public bool? DisposeUploadHandlerOnDispose { get; set; }
    public int? RedirectLimit { get; set; }

    /// <summary>What is the sender's business and no header goes into the options of the request, under its own name.</summary>
    public void SetParamsToWebRequest(HttpRequestMessage request)
    {
        request.Headers.ExpectContinue = UseHttpContinue;
        foreach ((string name, string value) in Headers)
            Extensions.SetHeader(request, name, value);
        // The type is spelled out because the compiler can't infer T for a nullable parameter from
        // a plain int. A reader of the option needs the same name and type.
        Set<int>(nameof(Timeout), Timeout);
        Set(nameof(DisposeCertificateHandlerOnDispose), DisposeCertificateHandlerOnDispose);
        Set(nameof(DisposeDownloadHandlerOnDispose), DisposeDownloadHandlerOnDispose);
        Set(nameof(DisposeUploadHandlerOnDispose), DisposeUploadHandlerOnDispose);
        Set(nameof(RedirectLimit), RedirectLimit);

        void Set<T>(string name, T? value) where T : struct
        {
            // A setting left at null leaves no option behind, so the sender can tell "not set"
            // from false or 0.
            if (value != null)
                request.Options.Set(new HttpRequestOptionsKey<T>(name), value.Value);
        }
    }
}

public static class Extensions
{
    /// <summary>
    /// Read at the first lookup and then kept.
    /// </summary>
    private static readonly Lazy<FrozenDictionary<string, string>> ContentTypes = new(ReadContentTypes);

    /// <summary>In Unix milliseconds.</summary>
    public static long Timestamp => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    public static Task<byte[]> ReadAllBytesAsync(string path) => File.ReadAllBytesAsync(path);

    /// <summary>
    /// Puts back the padding that base64url drops: "_-8" becomes "/+8=", the bytes 255 and 239. A
    /// length that leaves 1 over 4 gets none and fails with a FormatException.
    /// </summary>
    public static byte[] DecodeBase64Url(string baseStr) => Convert.FromBase64String(
        baseStr.Replace('_', '/').Replace('-', '+') + (baseStr.Length % 4) switch { 2 => "==", 3 => "=", _ => "" });

    /// <param name="ext">With its dot. Capitals matter.</param>
    public static string GetMineTypeFromFileExtension(string? ext) =>
        ContentTypes.Value.GetValueOrDefault(ext ?? "", "application/octet-stream");

    public static HttpRequestMessage CreatePostWebRequest(this MultipartFormData formData, string url) =>
        formData.CreateWebRequest(url, "POST");

    public static HttpRequestMessage CreatePutWebRequest(this MultipartFormData formData, string url) =>
        formData.CreateWebRequest(url, "PUT");

    public static HttpRequestMessage CreateWebRequest(this MultipartFormData formData, string url, string method)
    {
        // The body is a snapshot; fields added to the form afterwards are not in this request.
        var request = new HttpRequestMessage(new HttpMethod(method), url) { Content = new ByteArrayContent(formData.Data) };
        SetHeader(request, "Content-Type", formData.ContentType);
        return request;
    }

    internal static void SetHeader(HttpRequestMessage request, string name, string value)
    {
        HttpHeaders headers = request.Content != null && name.StartsWith("Content-", StringComparison.OrdinalIgnoreCase)
            ? request.Content.Headers : request.Headers;
        // Removing first makes this a replacement; Add alone would append a second value, or throw
        // for a header that takes just one.
        headers.Remove(name);
        headers.Add(name, value);
    }

    // Each line is a type and its extensions.
    private static FrozenDictionary<string, string> ReadContentTypes()
    {
        using var table = new StreamReader(typeof(Extensions).Assembly.GetManifestResourceStream("ContentTypes.txt")!);
        // A line "a/b .x .y" gives .x and .y the type a/b. If an extension comes twice, the later
        // line wins.
        return table.ReadToEnd().Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(' '))
            .SelectMany(words => words[1..], (words, extension) => KeyValuePair.Create(extension, words[0])).ToFrozenDictionary();
    }
}
