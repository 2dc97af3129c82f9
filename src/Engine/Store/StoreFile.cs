using Brisvale;

namespace Marivos.Engine;

/// <summary>Where the values of a store have come from.</summary>
public enum StoreOrigin
{
    /// <summary>What was saved last, or nothing for a new player.</summary>
    Newest,
    EarlierCopy,

    /// <summary>There are files, and none of them is of any use.</summary>
    Lost,

    /// <summary>The file may be perfectly sound, so it is never written. The same holds for the next.</summary>
    Unreachable,
    LaterVersion,
}

/// <summary>
/// The store on disk. A new file is written beside the old one and takes its place in one step, so a killed process leaves
/// one or the other. The one before is kept, and so is the one of the last good start. A copy that is of no use is set aside,
/// never overwritten; reading changes nothing.
/// </summary>
internal sealed class StoreFile(string path)
{
    private const string DraftEnding = ".new";
    private const string BadEnding = ".bad";

    private readonly HashSet<string> _rejected = [];
    private KeyValuePair<string, StoredValue>[]? _proven;
    private int _age;

    public string Path => path;
    public StoreOrigin Origin { get; private set; }

    /// <summary>Not yet reported.</summary>
    public Queue<string> Faults { get; } = [];

    private string Before => path + ".old";
    private string Good => path + ".good";
    private string[] NewestFirst => [path, Before, Good];

    /// <summary>The newest copy that can be read and was not rejected.</summary>
    public Dictionary<string, StoredValue>? Read()
    {
        for (; _age < NewestFirst.Length; _age++)
        {
            string file = NewestFirst[_age];
            try
            {
                byte[] bytes = HeldFiles.Await(() => File.ReadAllBytes(file));
                Dictionary<string, StoredValue> values = StoreText.Parse(bytes);
                Origin = _age == 0 ? StoreOrigin.Newest : StoreOrigin.EarlierCopy;
                return values;
            }
            catch (Exception fault) when (fault is FileNotFoundException or DirectoryNotFoundException) { }
            catch (FormatException fault)
            {
                NoteRejected(file, fault.Message);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or NotSupportedException)
            {
                Origin = fault is NotSupportedException ? StoreOrigin.LaterVersion : StoreOrigin.Unreachable;
                Faults.Enqueue($"The saved game {file} can't be opened and is left as it is: {fault.Message}");
                return null;
            }
        }
        Origin = _rejected.Count == 0 ? StoreOrigin.Newest : StoreOrigin.Lost;
        return null;
    }

    /// <summary>The copy that was read last.</summary>
    public void Reject(string why)
    {
        if (_age < NewestFirst.Length)
            NoteRejected(NewestFirst[_age++], why);
    }

    /// <summary>A game has started from these values. They are kept with the next write, which is the newest copy from then on.</summary>
    public void Prove(KeyValuePair<string, StoredValue>[] values)
    {
        _proven = values;
        _age = 0;
        Origin = StoreOrigin.Newest;
    }

    public void Write(KeyValuePair<string, StoredValue>[] values)
    {
        if (Origin is StoreOrigin.Unreachable or StoreOrigin.LaterVersion)
            throw new IOException($"{path} could not be read at the start and is left as it is");
        SetAsideIfRejected(Good);
        KeepProven(); // first, so that there is no moment without a sound copy
        SetAsideIfRejected(path);
        SetAsideIfRejected(Before);
        Replace(path, Before, file => StoreText.Write(file, values));
    }

    /// <summary>With all its copies. The newest goes last, so that a failure never leaves an older one to take its place.</summary>
    public void Erase(string keptAs)
    {
        var folder = new DirectoryInfo(System.IO.Path.GetDirectoryName(path)!);
        if (!folder.Exists)
            return;
        IEnumerable<string> setAside = NewestFirst
            .Select(file => file + BadEnding)
            .Prepend(path + keptAs)
            .SelectMany(file => folder.GetFiles($"{System.IO.Path.GetFileName(file)}*"))
            .Select(file => file.FullName);
        string[] files = [.. setAside, Good + DraftEnding, path + DraftEnding, Good, Before, path];
        foreach (string file in files.Where(File.Exists))
            HeldFiles.Await(() => File.Delete(file));
        FolderSync.Flush(folder.FullName);
    }

    /// <summary>Gives a file new contents, whole or not at all.</summary>
    public static void Replace(string path, string? keepOldAs, Action<Stream> write)
    {
        string folder = System.IO.Path.GetDirectoryName(path)!;
        Directory.CreateDirectory(folder);
        string draft = path + DraftEnding;
        using (var file = new FileStream(draft, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            write(file);
            file.Flush(flushToDisk: true);
        }
        HeldFiles.Await(MoveIntoPlace);
        FolderSync.Flush(folder);

        void MoveIntoPlace()
        {
            if (File.Exists(path))
                File.Replace(draft, path, keepOldAs, ignoreMetadataErrors: true); // on a share one may write, but not give rights
            else
                File.Move(draft, path);
        }
    }

    private void NoteRejected(string file, string why)
    {
        _rejected.Add(file);
        Faults.Enqueue($"The saved game {file} is of no use, and is set aside if the game starts without it: {why}");
    }

    /// <summary>A new player's empty store is nothing to go back to, and neither is the game that was wiped for it.</summary>
    private void KeepProven()
    {
        if (_proven is [_, ..] values)
            Replace(Good, null, file => StoreText.Write(file, values));
        else if (_proven != null && File.Exists(Good))
            File.Delete(Good);
        _proven = null;
    }

    private void SetAsideIfRejected(string file)
    {
        if (_rejected.Contains(file) && File.Exists(file))
        {
            string aside = file + BadEnding;
            for (int number = 2; File.Exists(aside); number++)
                aside = $"{file}{BadEnding}{number}";
            File.Move(file, aside);
        }
        _rejected.Remove(file);
    }
}
