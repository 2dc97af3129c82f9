using System.Text;

namespace Vandrel.Utils;

/// <summary>What is kept for use again. Each thread has its own, so games side by side share nothing.</summary>
public sealed class Cache
{
    private Cache() { }

    [field: ThreadStatic]
    public static Cache Instance => field ??= new Cache();

    /// <summary>Empty, or none while it is lent out.</summary>
    public StringBuilder? StringBuilderCache { get; internal set; } = new();
}

/// <summary>Puts texts together in one builder for each thread, which is empty again afterwards, whatever happens.</summary>
public static class VandrelTextUtils
{
    public static string Format(string format, params object?[] args) =>
        format == null
            ? throw new FormatException("There is no text to fill in.")
            : Build((format, args), static (builder, parts) => builder.AppendFormat(parts.format, parts.args).ToString());

    public static string? Format(Func<StringBuilder, string>? write) =>
        write == null ? null : Build(write, static (builder, write) => write(builder));

    public static string Concat(string? s1, string? s2) =>
        Build((s1, s2), static (builder, parts) => builder.Append(parts.s1).Append(parts.s2).ToString());

    private static string Build<T>(T parts, Func<StringBuilder, T, string> write)
    {
        Cache cache = Cache.Instance;
        StringBuilder builder = cache.StringBuilderCache ?? new StringBuilder();
        cache.StringBuilderCache = null; // an argument may format a text of its own
        try
        {
            return write(builder, parts);
        }
        finally
        {
            cache.StringBuilderCache = builder.Clear();
        }
    }
}
