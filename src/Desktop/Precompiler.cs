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
        Type[] rules = TypesOf(typeof(Game).Assembly);
        Type[] engine = TypesOf(typeof(GameLoop).Assembly);
        IEnumerable<Type> collections = rules.Concat(engine).SelectMany(CollectionsOfStructs).Distinct();
        foreach (MethodBase[] batch in rules.Concat(collections).SelectMany(MethodsOf).Where(IsWorthIt).Chunk(MethodsInABatch))
        {
            foreach (MethodBase method in batch)
                Compile(method);
            Thread.Sleep(Pause);
        }
        Leftovers.SweepHeaps();
    }

    private static Type[] TypesOf(Assembly assembly) => [.. assembly.GetTypes().Where(type => !type.ContainsGenericParameters)];

    /// <summary>Those in the type's fields. Each kind has code of its own, while all collections of objects share theirs.</summary>
    private static IEnumerable<Type> CollectionsOfStructs(Type type) =>
        type.GetFields(Own).Select(field => field.FieldType).Where(IsCollectionOfStructs);

    private static bool IsCollectionOfStructs(Type type) =>
        type.IsClass
        && !type.IsAssignableTo(typeof(Delegate))
        && type.GenericTypeArguments.Any(part => part.IsValueType && !part.IsPrimitive);

    private static void Compile(MethodBase method)
    {
        RuntimeTypeHandle[] parts = [.. method.DeclaringType!.GenericTypeArguments.Select(part => part.TypeHandle)];
        RuntimeHelpers.PrepareMethod(method.MethodHandle, parts);
    }

    private static MethodBase[] MethodsOf(Type type) => [.. type.GetConstructors(Own), .. type.GetMethods(Own)];

    /// <summary>What the compiler adds to records is hardly ever called, and a generic method has no code until it is used.</summary>
    private static bool IsWorthIt(MethodBase method) =>
        !method.IsAbstract
        && !method.ContainsGenericParameters
        && method.MethodImplementationFlags != MethodImplAttributes.Runtime
        && (method.Attributes & MethodAttributes.PinvokeImpl) == 0
        && (method.IsSpecialName || method.Name.StartsWith('<') || !method.IsDefined(typeof(CompilerGeneratedAttribute)));
}
