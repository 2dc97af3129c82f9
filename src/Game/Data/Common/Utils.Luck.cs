namespace Marivos;

// All draw from the game's one source of luck, so that a run can be repeated from its seed.
public static partial class Utils
{
    public static RandomSource SysRandom => LifetimeScope.Running.Get<RandomSource>();

    /// <summary>Not quite even: of three or more, the last always moves.</summary>
    public static void ListRandom<T>(IList<T> list)
    {
        if (list.Count == 2 && SysRandom.Below(2) == 1)
            (list[0], list[1]) = (list[1], list[0]);
        if (list.Count <= 2)
            return;
        for (int i = 0; i < list.Count; i++)
        {
            int other = SysRandom.Below(list.Count - 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>From the first number on and below the count, but not the same as last time if there is another.</summary>
    public static int RandomNum(int lastNum, int dataCount, int firstNum)
    {
        int drawn;
        do drawn = SysRandom.Between(firstNum, dataCount - 1);
        while (drawn == lastNum && dataCount - firstNum > 1);
        return drawn;
    }

    public static T SelectOptionByWeight<T, TWeight>(IReadOnlyList<T> options, IReadOnlyList<TWeight> weights, T defaultValue)
        where TWeight : INumber<TWeight>
    {
        double left = SysRandom.Between(0f, 1f) * weights.Sum(double.CreateChecked);
        for (int i = 0; i < options.Count; i++)
        {
            left -= double.CreateChecked(weights[i]);
            if (left <= 0)
                return options[i];
        }
        return defaultValue;
    }

    /// <summary>A place in the list, each as often as its weight says; the first if all weigh nothing.</summary>
    public static int GetRandomByListArr(IReadOnlyList<int> weights)
    {
        int total = 0;
        foreach (int weight in weights)
            total += weight;
        int left = SysRandom.Below(total);
        for (int i = 0; i < weights.Count; i++)
        {
            left -= weights[i];
            if (left < 0)
                return i;
        }
        return 0;
    }

    /// <summary>In per cent, but rolled from 0 to 100: even a chance of 0 comes true once in 101.</summary>
    public static bool JudgeProbability(float pro) => SysRandom.Between(0, 100) <= Math.Clamp(pro, 0, 100);
}
