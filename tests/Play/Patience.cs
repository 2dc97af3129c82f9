using System.Runtime.CompilerServices;

namespace Marivos;

/// <summary>For what takes real time: a server, another process, a thread. What never comes fails the test, and does not hold up the rest.</summary>
public static class Patience
{
    public static readonly TimeSpan Longest = TimeSpan.FromSeconds(60);

    /// <param name="meanwhile">What has to go on for it to come, such as the frames of a game.</param>
    /// <param name="what">Told if it does not come: the condition itself.</param>
    public static void Until(Func<bool> come, Action? meanwhile = null, [CallerArgumentExpression(nameof(come))] string what = "")
    {
        if (!SpinWait.SpinUntil(HasCome, Longest))
            throw new TimeoutException($"Waited {Longest.TotalSeconds} s in vain for {what}");

        bool HasCome()
        {
            if (come())
                return true;
            meanwhile?.Invoke();
            return false;
        }
    }

    public static T For<T>(Task<T> result, [CallerArgumentExpression(nameof(result))] string what = "")
    {
        Until(() => result.IsCompleted, what: what);
        return result.GetAwaiter().GetResult();
    }
}
