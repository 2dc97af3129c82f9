using System.Buffers;
using System.Collections.Concurrent;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Marivos.Engine;

/// <summary>
/// Baked pictures on disk, each under the hash of its fingerprint. Several games may share the folder: a file appears whole
/// or not at all, and one that is damaged or not what its name says is simply baked again.
/// </summary>
public class PictureCache(string folder)
{
    private const string Format = "bitmap 1";
    private const int MostPixels = 1 << 27;
    private const int BestPacking = 1032;
    private const int FilesOfAFirstScene = 100;

    private static readonly TimeSpan TouchAfter = TimeSpan.FromDays(1);
    private static readonly TimeSpan ForgetAfter = TimeSpan.FromDays(90);

    private int _warned;

    public static string UsersFolder
    {
        get
        {
            string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
            string caches =
                OperatingSystem.IsWindows() ? Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData)
                : OperatingSystem.IsMacOS() ? Path.Combine(home, "Library", "Caches")
                : Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } named ? named
                : Path.Combine(home, ".cache");

            // Windows keeps the saved game in the same place, and takes "marivos" and "Marivos" for one name.
            return Path.Combine(caches, OperatingSystem.IsWindows() ? "Marivos Cache" : "marivos", "pictures");
        }
    }

    /// <summary>Next to nothing has been baked yet.</summary>
    public bool IsNew =>
        !Directory.Exists(folder) || !Directory.EnumerateFiles(folder, "*", new EnumerationOptions()).Skip(FilesOfAFirstScene).Any();

    /// <summary>Bakes it only if it belongs in the cache and is not there.</summary>
    public void Stock(Recipe recipe)
    {
        if (KeyOf(recipe) is { } key && !Has(key) && !IsBeingFetched(recipe))
            Write(key, Bake(recipe));
    }

    /// <summary>Stocks them in their order, on so many threads that give way to all others. Returns when all are done.</summary>
    /// <param name="stocked">Is called for each, on any of them.</param>
    public void Stock(IEnumerable<Recipe> recipes, int threads, Action? stocked = null)
    {
        IList<IEnumerator<Recipe>> turns = Partitioner.Create(recipes, EnumerablePartitionerOptions.NoBuffering).GetPartitions(threads);
        Thread[] stockers = [.. turns.Select(turn => Courtesy.StartInBackground("Stocker", () => Work(turn)))];
        Array.ForEach(stockers, stocker => stocker.Join());

        void Work(IEnumerator<Recipe> turn)
        {
            using (turn)
                while (turn.MoveNext())
                {
                    Stage.Guard(turn.Current, Stock);
                    stocked?.Invoke();
                }
        }
    }

    /// <summary>Whether all pictures of this version of the game were once noted to be here.</summary>
    public bool IsFullFor(string version) => Has($"full-{version}");

    public void NoteFullFor(string version) => Write($"full-{version}", new Bitmap(0, 0));

    /// <summary>What a picture covers with its shadow. Afterwards its file is known to be sound, and is quick to read again.</summary>
    public Area Measure(Recipe recipe)
    {
        using Sheet sheet = ReadOrBake(recipe, new Fitting(Density: 0, int.MaxValue, Squeezes: 0, MayCut: false, ArrayPool<uint>.Shared));
        return sheet.Area;
    }

    /// <summary>Deletes what no game has read for months: pictures of earlier versions.</summary>
    public void Tidy()
    {
        try
        {
            foreach (FileInfo file in Directory.CreateDirectory(folder).EnumerateFiles())
                if (DateTime.UtcNow - file.LastWriteTimeUtc > ForgetAfter)
                    file.Delete();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Warn(fault);
        }
    }

    /// <summary>From its file, or from the oven and then into its file.</summary>
    internal Sheet Fetch(Recipe recipe, in Fitting fitting)
    {
        // A picture and its sketch may be fetched at once: the second finds the file that the first has baked.
        lock (recipe)
            return ReadOrBake(recipe, fitting);
    }

    private Sheet ReadOrBake(Recipe recipe, in Fitting fitting)
    {
        string? key = KeyOf(recipe);
        if (key != null && Read(key, fitting) is { } kept)
            return kept;
        Bitmap bitmap = Bake(recipe);
        if (key != null)
            Write(key, bitmap);
        return Sheet.Of(bitmap, fitting);
    }

    protected virtual Bitmap Bake(Recipe recipe) => recipe.Bake();

    /// <summary>The name of its file; none if it is not kept.</summary>
    protected virtual string? KeyOf(Recipe recipe) =>
        recipe.Key ??= recipe.Fingerprint() is { } fingerprint
            ? Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{Format} {fingerprint}")), 0, 16)
            : null;

    /// <summary>The lock is not kept: who needs a picture now must not wait for a thread that gives way to everybody.</summary>
    private static bool IsBeingFetched(Recipe recipe)
    {
        if (!Monitor.TryEnter(recipe))
            return true;
        Monitor.Exit(recipe);
        return false;
    }

    /// <summary>A file that is asked for is still in use, and is marked so.</summary>
    private bool Has(string key)
    {
        var file = new FileInfo(Path.Combine(folder, key));
        if (!file.Exists)
            return false;
        try
        {
            if (DateTime.UtcNow - file.LastWriteTimeUtc > TouchAfter)
                file.LastWriteTimeUtc = DateTime.UtcNow;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Warn(fault);
        }
        return true;
    }

    private Sheet? Read(string key, in Fitting fitting)
    {
        if (!Has(key))
            return null;
        try
        {
            using FileStream stream = new(
                Path.Combine(folder, key),
                FileMode.Open,
                FileAccess.Read,
                FileShare.Read | FileShare.Delete,
                bufferSize: 0
            );
            using var reader = new BinaryReader(new GZipStream(stream, CompressionMode.Decompress), Encoding.ASCII);
            if (Encoding.ASCII.GetString(reader.ReadBytes(key.Length)) != key)
                return null;
            long mostPixels = Math.Min(MostPixels, stream.Length * BestPacking / 4); // no file unpacks to more
            var sheet = new Sheet(BitmapHead.Read(reader, mostPixels), reader.BaseStream, fitting);
            if (reader.ReadBoolean())
                sheet.Shadow = new Sheet(BitmapHead.Read(reader, mostPixels), reader.BaseStream, fitting);
            return reader.BaseStream.ReadByte() < 0 ? sheet : null; // reading past the end compares the check sum
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private void Write(string key, Bitmap bitmap)
    {
        string path = Path.Combine(folder, key);
        string unfinished = $"{path}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(folder);
            using (var writer = new BinaryWriter(new GZipStream(File.Create(unfinished), CompressionLevel.Fastest)))
            {
                writer.Write(Encoding.ASCII.GetBytes(key));
                WriteBitmap(writer, bitmap);
                writer.Write(bitmap.Shadow != null);
                if (bitmap.Shadow != null)
                    WriteBitmap(writer, bitmap.Shadow);
            }
            File.Move(unfinished, path, overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Warn(fault);
        }
    }

    private static void WriteBitmap(BinaryWriter writer, Bitmap bitmap)
    {
        new BitmapHead(bitmap).Write(writer);
        writer.Write(bitmap.Pixels);
    }

    private void Warn(Exception fault)
    {
        if (Interlocked.Exchange(ref _warned, 1) == 0)
            Log.Warning($"Pictures can't be kept in {folder} and will be baked again at the next start: {fault.Message}");
    }
}
