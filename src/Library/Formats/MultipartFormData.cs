/*
 * Collects named parts and joins them into one multipart body. The Add methods store parts in
 * order, and Data writes each after a line built from the boundary that ContentType announces, so
 * a request must take both from the same form. Names of fields and files pass through Word, which
 * keeps the headers ASCII.
 */
using System.Globalization;
using System.Text;

namespace Brisvale.Web;

/// <summary>A form as the server expects it byte for byte, which is not quite how the runtime would write it.</summary>
public sealed class MultipartFormData
{
    private const string Letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    /// <summary>
    /// Stays the same for the life of the form, so that ContentType and each reading of Data agree.
    /// Its own two dashes come on top of the two that a delimiter needs, so such a line starts with
    /// four.
    /// </summary>
    private readonly string _boundary = "--" + Random.Shared.GetString(Letters, 38);
    private readonly List<(byte[] Content, string Name, string? FileName, string Type)> _parts = [];

    public static Encoding Encoder => Encoding.ASCII;

    public string ContentType => $"multipart/form-data; boundary=\"{_boundary}\"";

    /// <summary>Built anew at each reading.</summary>
    public byte[] Data
    {
        get
        {
            var body = new MemoryStream(1024);
            foreach ((byte[] content, string name, string? fileName, string type) in _parts)
            {
                string names = $"name=\"{Word(name)}\"" + (fileName == null ? "" : $"; filename=\"{Word(fileName)}\"");
                body.Write(Utf8($"\r\n--{_boundary}\r\nContent-Type: {type}\r\nContent-Disposition: form-data; {names}\r\n\r\n"));
                body.Write(content);
            }
            // The two dashes after the boundary close the form; the server would otherwise wait
            // for another part.
            body.Write(Utf8($"\r\n--{_boundary}--\r\n"));
            return body.ToArray();
        }
    }

    private static ReadOnlySpan<byte> PngSignature => [137, 80, 78, 71, 13, 10, 26, 10];

    public void AddField(string fieldName, string value) => _parts.Add((Utf8(value), fieldName, null, "text/plain"));
    public void AddField(string fieldName, int value) => AddField(fieldName, value.ToString(CultureInfo.InvariantCulture));
    public void AddJson(string fieldName, string value) => _parts.Add((Utf8(value), fieldName, null, "application/json"));

    public void AddBinaryData(string fieldName, byte[] contents, string? fileName = null, string? mimeType = null)
    {
        // Looked up before the fallback name is made: contents without a name or type go out as
        // application/octet-stream, even if they are then named .png.
        mimeType ??= Extensions.GetMineTypeFromFileExtension(Path.GetExtension(fileName));
        fileName ??= fieldName + (contents.Length > PngSignature.Length && contents.StartsWith(PngSignature) ? ".png" : ".dat");
        _parts.Add((contents, fieldName, fileName, mimeType));
    }

    /// <summary>A name as it stands in a header: itself if it is plain, otherwise an encoded word.</summary>
    public static byte[] TryQuotedPrintableEncodeRfc1522(string data) => Encoder.GetBytes(Word(data));

    public static bool SevenBitClean(string s, Encoding e) => e.GetBytes(s).All(IsPrintable);

    /// <summary>
    /// Works on bytes, not characters: "é 1" in UTF-8 becomes "=C3=A9_1". An underscore in the text
    /// must be escaped as =5F, since a bare one stands for a space.
    /// </summary>
    public static string QuotedPrintableEncode(string toEncode, Encoding e) => string.Concat(e.GetBytes(toEncode).Select(letter =>
        letter == ' ' ? "_" : IsPrintable(letter) && !"&;=?\"'%+_"u8.Contains(letter) ? $"{(char)letter}" : $"={letter:X2}"));

    private static string Word(string name) =>
        SevenBitClean(name, Encoding.UTF8) && !name.Contains("=?") ? name : $"=?utf-8?Q?{QuotedPrintableEncode(name, Encoding.UTF8)}?=";

    private static bool IsPrintable(byte letter) => letter is >= 32 and <= 126;
    private static byte[] Utf8(string text) => Encoding.UTF8.GetBytes(text);
}
