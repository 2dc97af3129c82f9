namespace Marivos;

// Draws of numbers.
public static partial class Utils
{
    /// <summary>Numbers below the count. None comes twice unless that is allowed or can't be helped.</summary>
    public static List<int> RandomNum(int wantNum, int dataCount, bool repeat)
    {
        List<int> drawn = [];
        while (drawn.Count < wantNum)
        {
            int number = SysRandom.Below(dataCount);
            if (repeat || dataCount < wantNum || !drawn.Contains(number))
                drawn.Add(number);
        }
        return drawn;
    }

    /// <summary>As from a bag, which is refilled only when it is empty. The set holds what is out of it, from call to call.</summary>
    public static List<int> RandomNum(HashSet<int> values, int wantNum, int dataCount, bool _ = false)
    {
        List<int> drawn = [];
        while (drawn.Count < wantNum)
        {
            if (values.Count >= dataCount)
                values.Clear();
            int number = SysRandom.Below(dataCount);
            if (values.Add(number))
                drawn.Add(number);
        }
        return drawn;
    }

    public static T RandomEnumValue<T>()
        where T : struct, Enum => SysRandom.Pick(Enum.GetValues<T>());
}
