using System.Reflection;
using System.Runtime.CompilerServices;

namespace Marivos.Desktop;

/// <summary>Code is compiled when it first runs, and the first payment or event would cost a frame. Another core does it before.</summary>
public sealed class Precompiler
{
    private const BindingFlags Own =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    private const int MethodsInABatch = 500;

    /// <summary>The runtime makes the frame's own code fast only after a tenth of a second in which nothing new was compiled.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(250);

    private Thread? _work;

    /// <summary>In the background. Twice does no harm.</summary>
    public void Begin() => _work ??= Courtesy.StartInBackground(nameof(Precompiler), Work);

    private static void Work()
    {
        // The rules: the engine is at work from the first frame, and all of the content would take too much memory.
        IEnumerable<Type> types = typeof(Game).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters);
        foreach (MethodBase[] batch in types.SelectMany(MethodsOf).Where(IsWorthIt).Chunk(MethodsInABatch))
        {
            foreach (MethodBase method in batch)
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
            Thread.Sleep(Pause);
        }
        Leftovers.SweepHeaps();
    }

    private static MethodBase[] MethodsOf(Type type) => [.. type.GetConstructors(Own), .. type.GetMethods(Own)];

    /// <summary>What the compiler adds to records is hardly ever called, and what is generic has no code until it is used.</summary>
    private static bool IsWorthIt(MethodBase method) =>
        !method.IsAbstract
        && !method.ContainsGenericParameters
        && method.MethodImplementationFlags != MethodImplAttributes.Runtime
        && (method.Attributes & MethodAttributes.PinvokeImpl) == 0
        && (method.IsSpecialName || method.Name.StartsWith('<') || !method.IsDefined(typeof(CompilerGeneratedAttribute)));
}
