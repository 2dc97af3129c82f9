/*
 * Holds settings for a WebRequest and copies them onto it, next to helpers for Base64 text,
 * content types and requests with form data. A request is made first, for example by
 * CreateWebRequest, and then passed to SetParamsToWebRequest before it is sent. The table of
 * content types is read from an embedded resource at the first lookup and kept from then on.
 */
using System.Collections.Frozen;

namespace Brisvale.Web;

public sealed class WebRequestParams
{
    /// <summary>
    /// These are shared instances with settable properties, so a change to one reaches everyone who
    /// uses it. DefaultAssets keeps the 180 seconds of a new instance.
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

    /// <summary>What is not set here stays as the request has it.</summary>
    public void SetParamsToWebRequest(WebRequest request)
    {
        // Timeout and UseHttpContinue have no unset state, so they overwrite what the request had.
        request.Timeout = Timeout;
        request.Headers.ExpectContinue = UseHttpContinue;
        // A Content- header needs the body in place by now: SetRequestHeader puts it there, and
        // the request's own headers would refuse it.
        foreach ((string name, string value) in Headers)
            request.SetRequestHeader(name, value);
        request.DisposeCertificateHandlerOnDispose = DisposeCertificateHandlerOnDispose ?? request.DisposeCertificateHandlerOnDispose;
        request.DisposeDownloadHandlerOnDispose = DisposeDownloadHandlerOnDispose ?? request.DisposeDownloadHandlerOnDispose;
        request.DisposeUploadHandlerOnDispose = DisposeUploadHandlerOnDispose ?? request.DisposeUploadHandlerOnDispose;
        request.RedirectLimit = RedirectLimit ?? request.RedirectLimit;
    }
}

public static class Extensions
{
    private static readonly Lazy<FrozenDictionary<string, string>> ContentTypes = new(ReadContentTypes);

    /// <summary>In Unix milliseconds.</summary>
    public static long Timestamp => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    public static Task<byte[]> ReadAllBytesAsync(string path) => File.ReadAllBytesAsync(path);

    /// <summary>
    /// Restores the padding that the URL form leaves out: _-8 has three characters and becomes
    /// /+8=, which gives the bytes 255 and 239. Text that is already padded has no remainder and
    /// gets nothing added.
    /// </summary>
    public static byte[] DecodeBase64Url(string baseStr) =>
        Convert.FromBase64String(
            baseStr.Replace('_', '/').Replace('-', '+')
                + (baseStr.Length % 4) switch
                {
                    2 => "==",
                    3 => "=",
                    _ => "",
                }
        );

    /// <param name="ext">With its dot. Capitals matter.</param>
    public static string GetMineTypeFromFileExtension(string? ext) =>
        ContentTypes.Value.GetValueOrDefault(ext ?? "", "application/octet-stream");

    public static WebRequest CreatePostWebRequest(this MultipartFormData formData, string url) => formData.CreateWebRequest(url, "POST");

    public static WebRequest CreatePutWebRequest(this MultipartFormData formData, string url) => formData.CreateWebRequest(url, "PUT");

    public static WebRequest CreateWebRequest(this MultipartFormData formData, string url, string method)
    {
        // Content is set first, so that the header below lands on the body.
        var request = new WebRequest(method, url) { Content = new ByteArrayContent(formData.Data) };
        request.SetRequestHeader("Content-Type", formData.ContentType);
        return request;
    }

    // Each line is a type and its extensions.
    private static FrozenDictionary<string, string> ReadContentTypes()
    {
        using var table = new StreamReader(typeof(Extensions).Assembly.GetManifestResourceStream("ContentTypes.txt")!);
        // A line such as a/b .c .d maps both .c and .d to a/b. An extension that is listed twice
        // keeps the later type.
        return table
            .ReadToEnd()
            .Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split(' '))
            .SelectMany(words => words[1..], (words, extension) => KeyValuePair.Create(extension, words[0]))
            .ToFrozenDictionary();
    }
}
