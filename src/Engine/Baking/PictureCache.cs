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
            return Path.Combine(caches, "marivos", "pictures");
        }
    }

    /// <summary>From its file, or from the oven and then into its file.</summary>
    public virtual Bitmap Fetch(Recipe recipe)
    {
        if (KeyOf(recipe) is not { } key)
            return recipe.Bake();
        if (Read(key) is { } kept)
            return kept;
        Bitmap bitmap = recipe.Bake();
        Write(key, bitmap);
        return bitmap;
    }

    /// <summary>Bakes it only if it belongs in the cache and is not there.</summary>
    public void Stock(Recipe recipe)
    {
        if (KeyOf(recipe) is { } key && !File.Exists(Path.Combine(folder, key)))
            Write(key, recipe.Bake());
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

    private static string? KeyOf(Recipe recipe) =>
        recipe.Key ??= recipe.Fingerprint() is { } fingerprint
            ? Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{Format} {fingerprint}")), 0, 16)
            : null;

    private Bitmap? Read(string key)
    {
        var file = new FileInfo(Path.Combine(folder, key));
        if (!file.Exists)
            return null;
        try
        {
            if (DateTime.UtcNow - file.LastWriteTimeUtc > TouchAfter)
                file.LastWriteTimeUtc = DateTime.UtcNow;
            using FileStream stream = file.Open(FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
            using var reader = new BinaryReader(new GZipStream(stream, CompressionMode.Decompress), Encoding.ASCII);
            if (Encoding.ASCII.GetString(reader.ReadBytes(key.Length)) != key)
                return null;
            long mostPixels = Math.Min(MostPixels, stream.Length * BestPacking / 4); // no file unpacks to more
            Bitmap bitmap = ReadBitmap(reader, mostPixels);
            if (reader.ReadBoolean())
                bitmap.Shadow = ReadBitmap(reader, mostPixels);
            return reader.BaseStream.ReadByte() < 0 ? bitmap : null; // reading past the end compares the check sum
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

    private static Bitmap ReadBitmap(BinaryReader reader, long mostPixels)
    {
        int width = reader.ReadInt32();
        int height = reader.ReadInt32();
        if (width < 0 || height < 0 || (long)width * height > mostPixels)
            throw new InvalidDataException($"No picture measures {width} by {height}");
        var bitmap = new Bitmap(width, height)
        {
            Origin = new Vector2(reader.ReadSingle(), reader.ReadSingle()),
            Density = reader.ReadSingle(),
            Edges = new Edges(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32()),
        };
        reader.BaseStream.ReadExactly(bitmap.Pixels);
        return bitmap;
    }

    private static void WriteBitmap(BinaryWriter writer, Bitmap bitmap)
    {
        writer.Write(bitmap.Width);
        writer.Write(bitmap.Height);
        foreach (float number in (float[])[bitmap.Origin.X, bitmap.Origin.Y, bitmap.Density])
            writer.Write(number);
        foreach (int edge in (int[])[bitmap.Edges.Left, bitmap.Edges.Top, bitmap.Edges.Right, bitmap.Edges.Bottom])
            writer.Write(edge);
        writer.Write(bitmap.Pixels);
    }

    private void Warn(Exception fault)
    {
        if (Interlocked.Exchange(ref _warned, 1) == 0)
            Log.Warning($"Pictures can't be kept in {folder} and will be baked again at the next start: {fault.Message}");
    }
}
