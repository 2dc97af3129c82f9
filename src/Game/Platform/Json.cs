/*
 * Turns a value into JSON text by recursion: Serialize picks the form by runtime type, and maps
 * and lists call it again for what they hold. Text formats in the invariant culture, so 1.5 keeps
 * its point on a machine that writes a decimal comma.
 */
using System.Collections;
using System.Globalization;

namespace Marivos;

/// <summary>The parameters of an event as one line of plain ASCII.</summary>
public static class Json
{
    /// <summary>
    /// NaN and infinity fail the guard and fall to the last arm, so they come out as quoted
    /// strings, as do decimals and enums.
    /// </summary>
    public static string Serialize(object? value) =>
        value switch
        {
            null => "null",
            bool yes => yes ? "true" : "false",
            sbyte or byte or short or ushort or int or uint or long or ulong => Text(value),
            float or double when double.IsFinite(Convert.ToDouble(value)) => Text(value),
            IDictionary map => $"{{{string.Join(',', map.Keys.Cast<object>().Select(key => $"{Quote(key)}:{Serialize(map[key])}"))}}}",
            IList list => $"[{string.Join(',', list.Cast<object?>().Select(Serialize))}]",
            _ => Quote(value),
        };

    private static string Text(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private static string Quote(object value) => $"\"{string.Concat(Text(value).Select(Escape))}\"";

    private static string Escape(char letter) =>
        letter switch
        {
            '"' or '\\' => $"\\{letter}",
            '\b' => "\\b",
            '\f' => "\\f",
            '\n' => "\\n",
            '\r' => "\\r",
            '\t' => "\\t",
            >= ' ' and <= '~' => $"{letter}",
            _ => $"\\u{(int)letter:x4}",
        };
}
