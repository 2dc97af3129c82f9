namespace Marivos;

/// <summary>Each stores a value only if it differs, and says whether it did.</summary>
public static class SetPropertyUtilityExt
{
    public static bool SetClass<T>(ref T? current, T? value)
        where T : class => Set(ref current, value);

    public static bool SetStruct<T>(ref T current, T value)
        where T : struct => Set(ref current, value);

    public static bool SetColor(ref Colour current, Colour value) => Set(ref current, value);

    private static bool Set<T>(ref T current, T value)
    {
        if (EqualityComparer<T>.Default.Equals(current, value))
            return false;
        current = value;
        return true;
    }
}
