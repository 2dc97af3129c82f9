using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Marivos.Workshop;

/// <summary>
/// Gives the same text for shots that show the same. Nobody tells it what matters: it takes all that they hold, down to the paints. A
/// function is known by its code and by the values that it holds.
/// </summary>
internal sealed class Likeness
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> KnownFields = new();

    private readonly MemoryStream _bytes = new();
    private readonly BinaryWriter _told;

    private Likeness() => _told = new BinaryWriter(_bytes);

    public static string Of(Shot[] shots)
    {
        var likeness = new Likeness();
        likeness.Take(shots);
        ReadOnlySpan<byte> told = likeness._bytes.GetBuffer().AsSpan(0, (int)likeness._bytes.Length);
        return Convert.ToHexStringLower(SHA256.HashData(told), 0, 16);
    }

    private void Take(object? held)
    {
        switch (held)
        {
            case null:
                _told.Write("none");
                break;
            case float number:
                _told.Write(number);
                break;
            case Vector3 vector:
                _told.Write(vector.X);
                _told.Write(vector.Y);
                _told.Write(vector.Z);
                break;
            case IConvertible value:
                _told.Write(value.ToString(CultureInfo.InvariantCulture));
                break;
            case List<Blob> blobs:
                _told.Write(blobs.Count);
                _told.Write(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(blobs)));
                break;
            case Array things:
                _told.Write(things.Length);
                foreach (object thing in things)
                    TakeFields(thing, things.GetType().GetElementType()!);
                break;
            case Delegate function:
                _told.Write($"{function.Method.DeclaringType} {function.Method.Name}");
                Take(function.Target);
                break;
            default:
                TakeFields(held, held.GetType());
                break;
        }
    }

    /// <param name="type">As what it is held: who only throws a shade is a mere form, whatever its colour.</param>
    private void TakeFields(object thing, Type type)
    {
        foreach (FieldInfo field in KnownFields.GetOrAdd(type, FieldsOf))
            Take(field.GetValue(thing));
    }

    private static FieldInfo[] FieldsOf(Type type)
    {
        bool isOfAFunction = type.IsDefined(typeof(CompilerGeneratedAttribute));
        if (!type.IsValueType && !isOfAFunction && !type.IsAssignableTo(typeof(Form)) && type != typeof(Shot))
            throw new NotSupportedException($"A paint holds a {type.Name}, and with it more than it needs: give it the values alone");
        List<FieldInfo> fields = [];
        for (Type? each = type; each != null; each = each.BaseType)
            fields.AddRange(each.GetFields(Own));
        return [.. fields];
    }
}
