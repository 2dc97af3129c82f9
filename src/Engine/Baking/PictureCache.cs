using System.Buffers;
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Marivos.Engine;

/// <summary>
/// Baked pictures on disk, each under the hash of its fingerprint, and beside the large ones their smaller copies (<see cref="CopyDensities"/>).
/// Several games may share the folder. A file that is damaged or not what its name says is simply made again.
/// </summary>
public class PictureCache(string folder)
{
    private const string Format = "bitmap 2";
    private const int FilesOfAFirstScene = 100;

    private const int KeyLength = 32;

    /// <summary>
    /// Of the disk, for all copies together. The pictures themselves take some 260 MB, and a tour of the ship needs most copies in a window
    /// 1440 pixels high: 79 MB.
    /// </summary>
    private const long MostBytesOfCopies = 80 << 20;
    private const int BytesInABlock = 4 << 10;

    /// <summary>After so many bytes of new copies it is time to see whether there are too many.</summary>
    private const int BytesBetweenLooks = 4 << 20;

    /// <summary>Of a picture as large as the hull. There are few, and a frame waits for a new one as long as for a whole deck.</summary>
    private const int BytesOfALargeCopy = 200 << 10;

    /// <summary>After so many pictures in another density, which are a deck or two, the window is taken to have another size.</summary>
    private const int MostVotes = 1000;

    private static readonly TimeSpan TouchAfter = TimeSpan.FromMinutes(10);
    private static readonly TimeSpan LongUnused = TimeSpan.FromDays(1);

    /// <summary>What the system answers for a file that is not there.</summary>
    private static readonly DateTime NoFile = DateTime.FromFileTimeUtc(0);

    private int _warned;
    private long _newBytesOfCopies;

    /// <summary>The density in which most pictures are needed: that of the widest view in this window.</summary>
    private int _usualGrade;
    private int _votes;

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

    /// <summary>
    /// The player waits for pictures of which next to none is here. Until that is over they are baked no finer than they are seen, and not
    /// kept: the finer ones will be.
    /// </summary>
    public bool InAHurry { get; set; }

    /// <summary>Next to nothing has been baked yet.</summary>
    public bool IsNew =>
        !Directory.Exists(folder) || !Directory.EnumerateFiles(folder, "*", new EnumerationOptions()).Skip(FilesOfAFirstScene).Any();

    /// <summary>Bakes it only if it belongs in the cache and is not there.</summary>
    public void Stock(Recipe recipe)
    {
        if (KeyOf(recipe) is { } key && !Has(key) && !IsBeingFetched(recipe))
            Write(key, Bake(recipe, Picture.Finest));
    }

    /// <summary>Stocks them in their order, on so many threads that give way to all others. Returns when all are done.</summary>
    /// <param name="stocked">Is called for each, on any of them.</param>
    public void Stock(IEnumerable<Recipe> recipes, int threads, Action? stocked = null)
    {
        IList<IEnumerator<Recipe>> turns = Partitioner.Create(recipes, EnumerablePartitionerOptions.NoBuffering).GetPartitions(threads);
        Thread[] stockers = [.. turns.Select(turn => BackgroundWork.Start("Stocker", () => Work(turn)))];
        Array.ForEach(stockers, stocker => stocker.Join());
        BackgroundWork.StopIfCalledOff();

        void Work(IEnumerator<Recipe> turn)
        {
            using (turn)
                while (turn.MoveNext())
                {
                    BackgroundWork.StopIfCalledOff();
                    StockOrReport(turn.Current);
                    stocked?.Invoke();
                }
        }
    }

    private void StockOrReport(Recipe recipe)
    {
        try
        {
            Stock(recipe);
        }
        catch (Exception fault) when (!BackgroundWork.IsCalledOff)
        {
            Log.Error($"{recipe}", fault);
        }
    }

    /// <summary>Stocks them with their sketches and the copies for a screen with so many pixels for each unit.</summary>
    public void StockCopies(IEnumerable<Recipe> recipes, float density)
    {
        foreach (Recipe recipe in recipes)
        {
            BackgroundWork.StopIfCalledOff();
            Stock(recipe);
            VoteFor(density);
            if (KeyOf(recipe) is not { } key || HeadOf(key) is not { } head)
                continue;
            foreach (float seenWith in (ReadOnlySpan<float>)[Picture.SketchDensity, density])
                if (CopyDensities.For(head, seenWith) is { } grade && !Has(CopyKey(key, grade)))
                    WriteCopy(key, grade);
        }
    }

    /// <summary>Whether all pictures of this version of the game were once noted to be here.</summary>
    public bool IsFullFor(string version) => Has($"full-{version}");

    public void NoteFullFor(string version) => Write($"full-{version}", new Bitmap(0, 0));

    /// <summary>What a picture covers with its shadow. Afterwards its file is known to be sound, and is quick to read again.</summary>
    public Area Measure(Recipe recipe)
    {
        using Sheet sheet = Fetch(recipe, new Fitting(Picture.Finest, int.MaxValue, Squeezes: 0, MayCut: false, ArrayPool<uint>.Shared));
        return sheet.Area;
    }

    /// <summary>Deletes what nobody has asked for since then: pictures of earlier versions, and copies, which are quickly made again.</summary>
    public void ForgetAllBefore(DateTime time) =>
        Tidy(files =>
        {
            foreach (FileInfo file in files)
                if (file.LastWriteTimeUtc < time - TouchAfter)
                    file.Delete();
        });

    /// <summary>
    /// Deletes copies until a small disk can spare what is left: first those that nobody asks for any more, as after a new version. Then
    /// those for closer views and windows of other sizes, the finest first, since a close view shows few of them, which are soon made again;
    /// large ones last, since they are not. Among equals it is those that nobody has asked for longest.
    /// </summary>
    public void DeleteCopiesToSpare() =>
        Tidy(files =>
        {
            FileInfo[] copies = Array.FindAll(files, IsCopy);
            long bytes = copies.Sum(OnDisk);
            DateTime lately = DateTime.UtcNow - LongUnused;
            foreach (
                FileInfo copy in copies
                    .OrderBy(copy => copy.LastWriteTimeUtc > lately)
                    .ThenBy(copy => GradeOf(copy) == _usualGrade)
                    .ThenBy(copy => OnDisk(copy) > BytesOfALargeCopy)
                    .ThenByDescending(GradeOf)
                    .ThenBy(copy => copy.LastWriteTimeUtc)
            )
            {
                if (bytes <= MostBytesOfCopies)
                    return;
                bytes -= OnDisk(copy);
                copy.Delete();
            }
        });

    /// <summary>Nothing for what somebody else has just deleted, or given its true name.</summary>
    private static long OnDisk(FileInfo file) => file.Exists ? (file.Length + BytesInABlock - 1) / BytesInABlock * BytesInABlock : 0;

    private void Tidy(Action<FileInfo[]> delete)
    {
        try
        {
            delete(Directory.CreateDirectory(folder).GetFiles());
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Warn(fault);
        }
    }

    /// <summary>From its file, or from the oven and then into its file.</summary>
    internal Sheet Fetch(Recipe recipe, in Fitting fitting)
    {
        // The cache warmer's scout keeps nothing. If it waited for the game's bakers, it would find out too late what the player sees next.
        if (KeyOf(recipe) is not { } key)
            return Sheet.Of(Bake(recipe, fitting.Density), fitting);
        // A picture and its sketch may be fetched at once: the second finds the file that the first has baked.
        lock (recipe)
            return Read(key, fitting) ?? BakeAndKeep(key, recipe, fitting);
    }

    private Sheet BakeAndKeep(string key, Recipe recipe, in Fitting fitting)
    {
        Bitmap bitmap = Bake(recipe, InAHurry && CopyDensities.For(fitting.Density) is { } density ? density : Picture.Finest);
        if (bitmap.SharpUpTo == Picture.Finest)
            Write(key, bitmap);
        return Sheet.Of(bitmap, fitting);
    }

    protected virtual Bitmap Bake(Recipe recipe, float seenWith) => recipe.BakeFor(seenWith);

    /// <summary>The name of its file; none if it is not kept.</summary>
    protected virtual string? KeyOf(Recipe recipe) =>
        recipe.Key ??= recipe.Fingerprint() is { } fingerprint
            ? Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{Format} {fingerprint}")), 0, 16)
            : null;

    private static string CopyKey(string key, int grade) => $"{key}-{grade}";

    private static bool IsCopy(FileInfo file) => file.Name.Length > KeyLength && file.Name[KeyLength] == '-' && !file.Name.Contains('.');

    private static int GradeOf(FileInfo copy) => int.TryParse(copy.Name.AsSpan(KeyLength + 1), out int grade) ? grade : 0;

    /// <summary>The lock is not kept: who needs a picture now must not wait for a thread that gives way to everybody.</summary>
    private static bool IsBeingFetched(Recipe recipe)
    {
        if (!Monitor.TryEnter(recipe))
            return true;
        Monitor.Exit(recipe);
        return false;
    }

    private bool Has(string key) => Find(key) != null;

    /// <summary>The path of its file, if there is one. A file that is asked for is still in use, and is marked so.</summary>
    private string? Find(string key)
    {
        string path = Path.Combine(folder, key);
        try
        {
            DateTime written = File.GetLastWriteTimeUtc(path);
            if (written == NoFile)
                return null;
            if (DateTime.UtcNow - written > TouchAfter)
            {
                File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
                // Nobody opens a picture whose copy will do, but it is in use too.
                if (key.IndexOf('-') is > 0 and var end)
                    Find(key[..end]);
            }
        }
        catch (FileNotFoundException) // it has just been deleted to spare the disk
        {
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Warn(fault);
        }
        return path;
    }

    /// <summary>Mostly the smaller copy is there, and the picture's own file need not be opened.</summary>
    private Sheet? Read(string key, in Fitting fitting)
    {
        VoteFor(fitting.Density);
        Sheet? copy = CopyDensities.For(fitting.Density) is { } grade ? ReadCopy(key, grade, fitting) : null;
        return copy
            ?? TryReading(
                key,
                (Cache: this, Key: key, Fitting: fitting),
                static (file, wish) => wish.Cache.MakeCopy(wish.Key, file.Head, wish.Fitting) ?? file.ReadSheet(wish.Fitting)
            );
    }

    /// <summary>Each picture that is needed on a screen has one. Bakers may overwrite each other's, which does not matter among thousands.</summary>
    private void VoteFor(float density)
    {
        if (density <= Picture.SketchDensity || CopyDensities.For(density) is not { } grade)
            return;
        if (grade == _usualGrade)
            _votes = Math.Min(_votes + 1, MostVotes);
        else if (--_votes < 0)
            (_usualGrade, _votes) = (grade, 0);
    }

    private BitmapHead? HeadOf(string key) => TryReading<BitmapHead?, int>(key, 0, static (file, _) => file.Head);

    /// <summary>None if the picture is not worth one, or if it can't be kept.</summary>
    private Sheet? MakeCopy(string key, in BitmapHead head, in Fitting fitting) =>
        CopyDensities.For(head, fitting.Density) is { } grade && WriteCopy(key, grade) ? ReadCopy(key, grade, fitting) : null;

    private Sheet? ReadCopy(string key, int grade, in Fitting fitting)
    {
        Sheet? copy = TryReading(CopyKey(key, grade), fitting, static (file, fitting) => file.ReadSheet(fitting));
        copy?.SharpUpTo = MathF.Min(copy.SharpUpTo, grade);
        return copy;
    }

    private bool WriteCopy(string key, int grade) =>
        TryReading(
            key,
            grade,
            (file, grade) =>
            {
                PictureFile.Write(folder, CopyKey(key, grade), writer => file.ShrinkInto(writer, grade));
                NoteNewCopy(new FileInfo(Path.Combine(folder, CopyKey(key, grade))));
                return true;
            }
        );

    private void NoteNewCopy(FileInfo copy)
    {
        bool manyAreNew = Interlocked.Add(ref _newBytesOfCopies, OnDisk(copy)) >= BytesBetweenLooks;
        if (manyAreNew && Interlocked.Exchange(ref _newBytesOfCopies, 0) >= BytesBetweenLooks)
            BackgroundWork.Start(nameof(DeleteCopiesToSpare), DeleteCopiesToSpare);
    }

    /// <summary>Nothing if the file is missing or not sound.</summary>
    private T? TryReading<T, TWish>(string key, TWish wish, Func<PictureFile, TWish, T> read)
    {
        if (Find(key) is not { } path)
            return default;
        try
        {
            using var file = new PictureFile(path, key);
            return read(file, wish);
        }
        catch (Exception fault) when (PictureFile.IsFault(fault))
        {
            return default;
        }
    }

    private void Write(string key, Bitmap bitmap)
    {
        try
        {
            PictureFile.Write(folder, key, writer => PictureFile.WriteBitmaps(writer, bitmap));
        }
        catch (Exception fault) when (PictureFile.IsFault(fault))
        {
            Warn(fault);
        }
    }

    private void Warn(Exception fault)
    {
        if (Interlocked.Exchange(ref _warned, 1) == 0)
            Log.Warning($"Pictures can't be kept in {folder} and will be baked again at the next start: {fault.Message}");
    }
}
