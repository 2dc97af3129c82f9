/*
 * Collects form fields and files, and lays them out as one multipart request body. The Add methods
 * only store parts; Data writes them in the order they were added, with their headers and the
 * boundary between them. Send ContentType along with Data, as it names the boundary that the body
 * uses. Names go through Word, which leaves plain ones alone and turns others into ASCII by way of
 * Encode.
 */
using System.Globalization;
using System.Text;

namespace Brisvale.Web;

/// <summary>A form as the server expects it byte for byte, which is not quite how the runtime would write it.</summary>
public sealed class MultipartFormData
{
    private const byte Space = 32;
    private const byte Tilde = 126;
    private const string Letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    /// <summary>
    /// Drawn once for each form, so that header and body agree. Its own two dashes come on top of
    /// those that Data puts before it, so a delimiter line starts with four.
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
                // The line break in front belongs to the delimiter, not to the content before it,
                // so contents keep their exact bytes. The first part therefore starts with a break
                // too.
                body.Write(Utf8($"\r\n--{_boundary}\r\nContent-Type: {type}\r\nContent-Disposition: form-data; {names}\r\n\r\n"));
                body.Write(content);
            }
            body.Write(Utf8($"\r\n--{_boundary}--\r\n"));
            return body.ToArray();
        }
    }

    private static ReadOnlySpan<byte> PngSignature => [137, 80, 78, 71, 13, 10, 26, 10];

    public void AddField(string fieldName, string value) => _parts.Add((Utf8(value), fieldName, null, "text/plain"));

    /// <summary>
    /// The invariant culture keeps the minus sign the same on every machine.
    /// </summary>
    public void AddField(string fieldName, int value) => AddField(fieldName, value.ToString(CultureInfo.InvariantCulture));

    public void AddJson(string fieldName, string value) => _parts.Add((Utf8(value), fieldName, null, "application/json"));

    public void AddBinaryData(string fieldName, byte[] contents, string? fileName = null, string? mimeType = null)
    {
        mimeType ??= Extensions.GetMineTypeFromFileExtension(Path.GetExtension(fileName));
        // A PNG signature must be followed by at least one more byte to count: field "shot" then
        // becomes "shot.png", otherwise "shot.dat".
        fileName ??= fieldName + (contents.Length > PngSignature.Length && contents.StartsWith(PngSignature) ? ".png" : ".dat");
        // The array is stored, not copied, so changes made to it before Data is read end up in the
        // body.
        _parts.Add((contents, fieldName, fileName, mimeType));
    }

    /// <summary>A name as it stands in a header: itself if it is plain, otherwise an encoded word.</summary>
    public static byte[] TryQuotedPrintableEncodeRfc1522(string data) => Encoder.GetBytes(Word(data));

    public static bool SevenBitClean(string s, Encoding e) => SevenBitClean(e.GetBytes(s), e.GetByteCount(s));

    /// <summary>
    /// Clean means 32 to 126: control characters such as line breaks fail, as does anything beyond
    /// ASCII. Empty input is clean.
    /// </summary>
    public static bool SevenBitClean(ReadOnlySpan<byte> input, int inputLength) =>
        !input[..inputLength].ContainsAnyExceptInRange(Space, Tilde);

    public static bool ByteArrayContains(ReadOnlySpan<byte> array, byte b) => array.Contains(b);

    /// <summary>
    /// A space becomes an underscore, so a real underscore has to be escaped, as do the equals and
    /// question marks that shape the encoded word: "a_b c" gives "a=5Fb_c".
    /// </summary>
    public static string QuotedPrintableEncode(string toEncode, Encoding e) =>
        Encoder.GetString(Encode(e.GetBytes(toEncode), (byte)'=', "_"u8, "&;=?\"'%+_"u8, uppercase: true));

    /// <summary>What is forbidden or can't be printed becomes the escape character and two hex digits.</summary>
    public static byte[] Encode(
        ReadOnlySpan<byte> input,
        byte escapeChar,
        ReadOnlySpan<byte> space,
        ReadOnlySpan<byte> forbidden,
        bool uppercase
    )
    {
        List<byte> encoded = new(input.Length * 2);
        foreach (byte letter in input)
        {
            // Tested first, so the replacement for a space is never checked against the forbidden
            // bytes.
            if (letter == Space)
                encoded.AddRange(space);
            else if (letter is > Space and <= Tilde && !ByteArrayContains(forbidden, letter))
                encoded.Add(letter);
            else
            {
                Byte2Hex(letter, uppercase ? "0123456789ABCDEF"u8 : "0123456789abcdef"u8, out byte high, out byte low);
                encoded.AddRange(escapeChar, high, low);
            }
        }
        return [.. encoded];
    }

    /// <summary>
    /// The upper four bits pick the first digit, the lower four the second: 195 is 12 and 3, "C3".
    /// hexChars needs 16 entries.
    /// </summary>
    public static void Byte2Hex(byte b, ReadOnlySpan<byte> hexChars, out byte byte0, out byte byte1)
    {
        byte0 = hexChars[b >> 4];
        byte1 = hexChars[b & 15];
    }

    /// <summary>
    /// A plain name containing "=?" is encoded too, since it could be taken for an encoded word.
    /// "é" becomes "=?utf-8?Q?=C3=A9?=".
    /// </summary>
    private static string Word(string name) =>
        SevenBitClean(name, Encoding.UTF8) && !name.Contains("=?") ? name : $"=?utf-8?Q?{QuotedPrintableEncode(name, Encoding.UTF8)}?=";

    private static byte[] Utf8(string text) => Encoding.UTF8.GetBytes(text);
}
