namespace Brisvale;

public enum PlaceFault
{
    /// <summary>No answer, or none that makes sense. Nothing is known about what lies there.</summary>
    Unreachable,

    /// <summary>The place has answered, and the object is not in it.</summary>
    Missing,

    /// <summary>User or password.</summary>
    Refused,

    /// <summary>It is not even tried.</summary>
    BadAddress,
}

public sealed class PlaceException(PlaceFault fault, string message) : IOException(message)
{
    public PlaceFault Fault => fault;
}

/// <summary>
/// Somewhere away from the game that keeps objects by path. Every call blocks, and fails with an <see cref="IOException"/> or an
/// <see cref="UnauthorizedAccessException"/>. A filling knows six plain steps; what makes them safe is here.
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

    /// <summary>Writes, moves, reads and deletes a file: all that a backup will need.</summary>
    public void Probe()
    {
        MakeFolder(Home);
        string probe = $"{Home}/probe-{Guid.NewGuid():N}";
        byte[] bytes = Guid.NewGuid().ToByteArray();
        PutWhole(probe, bytes);
        Verify(probe, bytes);
        Delete(probe);
    }

    public byte[] Get(string path, int limit = LargestObject) => Read(Checked(path), limit) ?? throw NotThere(path);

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
            if (Read(path, LargestObject) is { } before)
                PutWhole(path + PreviousEnding, before);
        }
    }

    /// <summary>With the one before it.</summary>
    public void Delete(string path)
    {
        Remove(Checked(path) + PreviousEnding);
        if (!Remove(path))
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

    /// <summary>It may be there already.</summary>
    protected abstract void MakeFolder(string path);

    protected abstract bool HasFolder(string path);

    private static string Checked(string path) =>
        path.Split('/') is [Home, _, ..] names && names.All(name => name is not ("" or ".") && IBox.IsPlainName(name))
            ? path
            : throw new PlaceException(PlaceFault.BadAddress, "A name in the path is no plain name.");

    private static PlaceException Gone() => new(PlaceFault.Unreachable, "The place is not there.");

    private PlaceException NotThere(string path) => HasFolder(Home) ? new(PlaceFault.Missing, $"{path} does not exist.") : Gone();

    private void MakeFoldersOf(string path)
    {
        if (!HasFolder(Home))
            throw Gone();
        for (int cut = path.IndexOf('/', Home.Length + 1); cut > 0; cut = path.IndexOf('/', cut + 1))
            MakeFolder(path[..cut]);
    }

    // Some servers keep half of an upload that was cut off, so nothing gets its name before it was read back.
    private void PutWhole(string path, byte[] bytes, Action? beforeMove = null)
    {
        string draft = $"{path}.{Guid.NewGuid():N}.part";
        try
        {
            Write(draft, bytes);
            Verify(draft, bytes);
            beforeMove?.Invoke();
            Move(draft, path);
        }
        catch
        {
            Discard(draft);
            throw;
        }
    }

    private void Verify(string path, byte[] bytes)
    {
        if (Read(path, LargestObject)?.SequenceEqual(bytes) != true)
            throw new PlaceException(PlaceFault.Unreachable, "What was written did not come back the same.");
    }

    private void Discard(string draft)
    {
        try
        {
            Remove(draft);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            LogMgr.ShowLogWarning(fault); // the failure that led here is the one to tell
        }
    }
}
