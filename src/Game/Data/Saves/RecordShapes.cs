namespace Marivos;

/// <summary>
/// In a new process the serialiser needs longer to learn the records than to read them. A worker teaches it while the engine starts;
/// nobody waits for it, since what it hasn't reached is learnt at its first use.
/// </summary>
internal static class RecordShapes
{
    private static readonly Lazy<Task> Preparing = new(() => Task.Run(Prepare));

    public static void PrepareAside() => _ = Preparing.Value;

    // One after the other: the serialiser learns under a lock, at which several workers would only get in the way of the game.
    private static void Prepare()
    {
        JsonUtils.ShapeOf(typeof(UserData));
        JsonUtils.ShapeOf(typeof(Dictionary<string, string>));
        foreach (ISavedRecord record in SavedGame.Records)
            JsonUtils.ShapeOf(record.Type);
    }
}
