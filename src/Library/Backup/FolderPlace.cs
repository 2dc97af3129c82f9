namespace Brisvale;

/// <summary>A folder of this computer, which a sync client or a stick carries to the next.</summary>
public sealed class FolderPlace : Place
{
    /// <summary>For a sync client, from one piece of a copy to the next.</summary>
    private static readonly TimeSpan TimeToArrive = TimeSpan.FromMinutes(1);

    private readonly string _root;

    /// <param name="folder">In full, or from "~". It is made at the probe if the one above it is there.</param>
    /// <param name="gameData">A backup in there would be lost together with the game.</param>
    public FolderPlace(string folder, string gameData)
    {
        if (OperatingSystem.IsWindows())
            folder = folder.Trim('"', ' '); // as its "Copy as path" puts them around
        if (folder.StartsWith("~/", StringComparison.Ordinal))
            folder = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) + folder[1..];
        if (!Path.IsPathFullyQualified(folder) || folder.Any(char.IsControl))
            throw new PlaceException(PlaceFault.BadFolder, "The path of the folder is not a full one.");
        _root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        if (LiesIn(_root, gameData))
            throw new PlaceException(PlaceFault.BadFolder, "The folder lies within the game's own data.");
    }

    public string Name => Path.GetFileName(_root) is [_, ..] name ? name : _root;

    protected override byte[]? Read(string path, int limit)
    {
        try
        {
            return HeldFiles.Await(() =>
            {
                using FileStream file = File.OpenRead(Full(path));
                if (file.Length > limit)
                    throw new IOException($"{path} is larger than {limit} bytes.");
                byte[] bytes = new byte[file.Length];
                file.ReadExactly(bytes);
                return bytes;
            });
        }
        catch (IOException fault) when (fault is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    protected override void Write(string path, byte[] bytes) =>
        HeldFiles.Await(() =>
        {
            using FileStream file = File.Create(Full(path));
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        });

    protected override void Move(string from, string to) => HeldFiles.Await(() => File.Move(Full(from), Full(to), overwrite: true));

    // Asking whether it exists would also say no to a file that we merely may not see.
    protected override bool Remove(string path)
    {
        try
        {
            File.GetAttributes(Full(path));
            HeldFiles.Await(() => File.Delete(Full(path)));
            return true;
        }
        catch (IOException fault) when (fault is FileNotFoundException or DirectoryNotFoundException)
        {
            return false;
        }
    }

    protected override void MakeFolder(string path)
    {
        if (!Directory.Exists(Path.GetDirectoryName(_root) ?? _root))
            throw new PlaceException(PlaceFault.NoFolder, "The folder above it is not there.");
        Directory.CreateDirectory(Full(path));
    }

    protected override IReadOnlyCollection<string>? List(string folder)
    {
        string full = Full(folder);
        return Directory.Exists(full) ? [.. Directory.EnumerateFileSystemEntries(full).Select(Path.GetFileName).OfType<string>()] : null;
    }

    protected override bool StillArrives(string path)
    {
        string file = Full(path);
        return HasJustChanged(File.GetLastWriteTimeUtc(file))
            || HasJustChanged(Directory.GetLastWriteTimeUtc(Path.GetDirectoryName(file)!));
    }

    private static bool HasJustChanged(DateTime lastChange) => (DateTime.UtcNow - lastChange).Duration() < TimeToArrive;

    private static bool LiesIn(string inner, string outer)
    {
        string way = Path.GetRelativePath(outer, inner);
        return !Path.IsPathRooted(way) && way.Split(Path.DirectorySeparatorChar)[0] != "..";
    }

    private string Full(string path) => Path.Combine(_root, path);
}
