using System.Text;

namespace Vandrel.Utils;

/// <summary>Puts texts together in one builder for each thread, which is empty again afterwards, whatever happens.</summary>
public static class VandrelTextUtils
{
    [ThreadStatic] private static StringBuilder? _spare;

    public static string Format(string format, params object?[] args) =>
        Build((format, args), static (builder, parts) => builder.AppendFormat(parts.format, parts.args).ToString());

    public static string? Format(Func<StringBuilder, string>? write) =>
        write == null ? null : Build(write, static (builder, write) => write(builder));

    public static string Concat(string? s1, string? s2) =>
        Build((s1, s2), static (builder, parts) => builder.Append(parts.s1).Append(parts.s2).ToString());

    private static string Build<T>(T parts, Func<StringBuilder, T, string> write)
    {
        StringBuilder builder = _spare ?? new StringBuilder();
        _spare = null;   // an argument may format a text of its own
        try
        {
            return write(builder, parts);
        }
        finally
        {
            _spare = builder.Clear();
        }
    }
}
