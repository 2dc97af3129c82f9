namespace Marivos.Engine;

/// <summary>For a run that must leave no trace: made when it is first asked for, and gone when the process ends.</summary>
internal sealed class ScratchFolder
{
    public string Path => field ??= Make();

    private static string Make()
    {
        string path = Directory.CreateTempSubdirectory("marivos").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            if (Directory.Exists(path))
                Directory.Delete(path, recursive: true);
        };
        return path;
    }
}
