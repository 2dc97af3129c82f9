namespace Brisvale;

/// <summary>
/// Somewhere away from the game that keeps objects by path. Every call blocks, and fails with an <see cref="IOException"/>, an
/// <see cref="UnauthorizedAccessException"/> or, at the end of its leash, an <see cref="OperationCanceledException"/>. A filling knows
/// six plain steps; what makes them safe is here.
/// </summary>
public abstract class Place : IDisposable
{
    /// <summary>
    /// All paths begin with this folder, and only <see cref="Probe"/> makes it. So it tells the real place from what stands in for
    /// it: the empty mount point of an unplugged drive, or a server that says "not found" to everything.
    /// </summary>
    public const string Home = "users";

    public const string PreviousEnding = ".prev";
    public const int LargestObject = 64 << 20;

    private const string DraftEnding = ".draft";

    /// <summary>Earlier versions left drafts of this name. Some clouds forbid it.</summary>
    private const string OldDraftEnding = ".part";

    /// <summary>An upload that has come this far is worth a moment more.</summary>
    private static readonly TimeSpan TimeToFinish = TimeSpan.FromSeconds(15);

    /// <summary>The player waits for it.</summary>
    private static readonly TimeSpan TimeToTidy = TimeSpan.FromSeconds(2);

    /// <summary>Two that upload in the same moment must not write the same draft. Always the same, so that none gathers.</summary>
    public string Computer { get; init; } = "computer";

    /// <summary>Ends the step under way.</summary>
    protected CancellationToken Leash { get; private set; }

    /// <summary>Ends the steps early, and so that nothing has changed.</summary>
    public void Within(CancellationToken leash, Action steps)
    {
        CancellationToken outer = Leash;
        Leash = leash;
        try
        {
            steps();
        }
        finally
        {
            Leash = outer;
        }
    }

    /// <summary>Goes once through all that a backup will need, down to a move over what is there.</summary>
    public void Probe()
    {
        if (List(Home) == null)
            MakeFolder(Home);
        string name = $"probe-{Computer}";
        string probe = $"{Home}/{name}";
        try
        {
            Write(probe, [0]);
            PutWhole(probe, Guid.NewGuid().ToByteArray());
            Remove(probe);
        }
        catch
        {
            Discard(probe);
            throw;
        }
        if (List(Home)?.Contains(name) != false)
            throw new PlaceException(PlaceFault.Unsuited, "What was deleted is still there, or its folder isn't.");
    }

    public byte[] Get(string path, int limit = LargestObject) => ReadNewest(Checked(path), limit) ?? throw NotThere(path);

    /// <summary>The newest copy of a container; or the one before it, if only that is whole.</summary>
    public byte[] GetWhole(string path, out bool isPrevious)
    {
        byte[]? newest = Read(Checked(path), LargestObject);
        isPrevious = false;
        if (newest != null && FormatData.IsWhole(newest))
            return newest;
        byte[]? before = Read(path + PreviousEnding, LargestObject);
        if ((newest ?? before) == null)
            throw NotThere(path);
        if (StillArrives(path))
            throw new PlaceException(PlaceFault.Locked, $"{path} is still on its way.");
        isPrevious = before != null && (newest == null || FormatData.IsWhole(before));
        return isPrevious ? before! : newest!;
    }

    /// <summary>Whole or not at all. What was there before is kept beside it.</summary>
    /// <param name="progress">Hears the share of the steps that are done.</param>
    public void Put(string path, byte[] bytes, Action<float>? progress = null)
    {
        MakeFoldersOf(Checked(path));
        progress?.Invoke(0.2f);
        PutWhole(path, bytes, beforeMove: KeepPrevious);
        progress?.Invoke(1);

        // Copied, not moved: there is no moment without a save under its own name.
        void KeepPrevious()
        {
            progress?.Invoke(0.6f);
            if (Read(path, LargestObject) is { } before && (FormatData.IsWhole(before) || !HasWholePrevious(path)))
                PutWhole(path + PreviousEnding, before);
        }
    }

    /// <summary>With the one before it, and with what broken uploads and sync clients have left of it.</summary>
    public void Delete(string path)
    {
        // The newest goes last: if the line breaks on the way, it is still the one that is found.
        bool found = Remove(Checked(path) + PreviousEnding);
        foreach (string leftover in LeftoversOf(path))
            Remove(leftover);
        found |= Remove(path);
        if (ReadNewest(path, LargestObject) != null)
            throw new PlaceException(PlaceFault.Unable, $"{path} was deleted and is still there.");
        if (!found)
            throw NotThere(path);
    }

    public virtual void Dispose() => GC.SuppressFinalize(this);

    /// <returns>None if it was not found, for whatever reason.</returns>
    protected abstract byte[]? Read(string path, int limit);

    protected abstract void Write(string path, byte[] bytes);

    /// <summary>Over what is there.</summary>
    protected abstract void Move(string from, string to);

    /// <returns>Whether it was found.</returns>
    protected abstract bool Remove(string path);

    /// <summary>It may be there already. The last folder of the address is made too.</summary>
    protected abstract void MakeFolder(string path);

    /// <returns>The names in a folder; none if there is no such folder.</returns>
    protected abstract IReadOnlyCollection<string>? List(string folder);

    /// <summary>Somebody else may be filling in this object at the moment.</summary>
    protected virtual bool StillArrives(string path) => false;

    private static string Checked(string path) =>
        path.Split('/') is [Home, _, ..] names && names.All(name => name is not ("" or ".") && IBox.IsPlainName(name))
            ? path
            : throw new PlaceException(PlaceFault.BadAddress, "A name in the path is no plain name.");

    private static PlaceException Gone() => new(PlaceFault.Unreachable, "The place is not there.");

    private PlaceException NotThere(string path) =>
        List(Home) != null ? new PlaceException(PlaceFault.Missing, $"{path} does not exist.") : Gone();

    private void MakeFoldersOf(string path)
    {
        if (List(Home) == null)
            throw Gone();
        for (int cut = path.IndexOf('/', Home.Length + 1); cut > 0; cut = path.IndexOf('/', cut + 1))
            MakeFolder(path[..cut]);
    }

    // To move over something, many servers delete it first. One that is cut off in between has only the copy before it left.
    private byte[]? ReadNewest(string path, int limit) => Read(path, limit) ?? Read(path + PreviousEnding, limit);

    private bool HasWholePrevious(string path) =>
        Read(path + PreviousEnding, LargestObject) is { } previous && FormatData.IsWhole(previous);

    private IEnumerable<string> LeftoversOf(string path)
    {
        int cut = path.LastIndexOf('/');
        string fileName = path[(cut + 1)..];
        return (List(path[..cut]) ?? [])
            .Where(name => IBox.IsPlainName(name) && (IsDraft(name, fileName) || IsConflictCopy(name, fileName)))
            .Select(name => $"{path[..cut]}/{name}");
    }

    private static bool IsDraft(string name, string fileName) =>
        name.StartsWith(fileName + ".", StringComparison.Ordinal)
        && (name.EndsWith(DraftEnding, StringComparison.Ordinal) || name.EndsWith(OldDraftEnding, StringComparison.Ordinal));

    // Where two computers have written at once, a sync client keeps both, and says so somewhere in the name of the second.
    private static bool IsConflictCopy(string name, string fileName)
    {
        string code = Path.GetFileNameWithoutExtension(fileName);
        return name.StartsWith(code, StringComparison.Ordinal)
            && name[code.Length..].Contains("conflict", StringComparison.OrdinalIgnoreCase);
    }

    // Some servers keep half of an upload that was cut off, so nothing gets its name before it was read back.
    private void PutWhole(string path, byte[] bytes, Action? beforeMove = null)
    {
        string draft = $"{path}.{Computer}{DraftEnding}";
        try
        {
            Write(draft, bytes);
            if (!Holds(draft, bytes))
                throw NotTheSame();
            beforeMove?.Invoke();
            Leash.ThrowIfCancellationRequested();
            using var enough = new CancellationTokenSource(TimeToFinish);
            Within(enough.Token, () => MoveIntoPlace(draft, path, bytes));
        }
        catch
        {
            Discard(draft);
            throw;
        }
    }

    // Whatever was answered, and also if the line broke before that: only a look tells whether it has moved.
    private void MoveIntoPlace(string draft, string path, byte[] bytes)
    {
        PlaceException? refusal = null;
        try
        {
            Move(draft, path);
        }
        catch (PlaceException fault)
        {
            refusal = fault;
        }
        if (!Holds(path, bytes))
            throw refusal ?? NotTheSame();
    }

    private bool Holds(string path, byte[] bytes) => Read(path, LargestObject)?.SequenceEqual(bytes) == true;

    private static PlaceException NotTheSame() => new(PlaceFault.Unable, "What was written did not come back the same.");

    private void Discard(string draft)
    {
        try
        {
            using var enough = new CancellationTokenSource(TimeToTidy);
            Within(enough.Token, () => Remove(draft));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or OperationCanceledException)
        {
            LogMgr.ShowLogWarning(fault); // the failure that led here is the one to tell
        }
    }
}
