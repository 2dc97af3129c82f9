// Prints every figure beside its aim. With a word, only the measures whose class or name holds it.
using System.Reflection;
using Marivos.Bench;

if (args is [TableFigures.ColdStart, string savedGame])
{
    TableFigures.TimeColdStart(savedGame);
    return;
}
if (args is [FirstMinutesFigures.Alone, string minutes])
{
    FirstMinutesFigures.PlayInAWindow(int.Parse(minutes));
    return;
}
if (args is [LinerFigures.Alone, string size])
{
    LinerFigures.PlayInAWindow(size);
    return;
}
if (args is [VoyageFigures.Alone])
{
    VoyageFigures.Sail();
    return;
}

Figures.Print("what", "measured", "aim");
foreach (MethodInfo measure in typeof(Figures).Assembly.GetTypes().OrderBy(type => type.Name).SelectMany(type => type.GetMethods()))
    if (
        measure.IsDefined(typeof(MeasureAttribute))
        && args.All(word => $"{measure.DeclaringType!.Name}.{measure.Name}".Contains(word, StringComparison.OrdinalIgnoreCase))
    )
        measure.Invoke(null, null);
