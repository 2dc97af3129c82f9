namespace Marivos;

/// <summary>
/// In a new process the serialiser needs longer to learn the records than to read them. Workers teach it while the engine starts;
/// nobody waits for them, since what they haven't reached is learnt at its first use.
/// </summary>
internal static class RecordShapes
{
    private static readonly Lazy<Task> Preparing = new(() => Task.Run(() => Parallel.ForEach(Kinds(), kind => JsonUtils.ShapeOf(kind))));

    public static void PrepareAside() => _ = Preparing.Value;

    private static Type[] Kinds() =>
        [typeof(UserData), typeof(Dictionary<string, string>), .. SavedGame.Records.Select(record => record.Type)];
}
