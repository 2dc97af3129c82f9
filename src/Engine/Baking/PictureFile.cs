using System.IO.Compression;
using System.Text;

namespace Marivos.Engine;

/// <summary>
/// A file of the cache, read from front to back: its own name, the head and pixels of a bitmap, and those of its shadow if it has one.
/// Whatever is wrong with it throws what <see cref="IsFault"/> knows.
/// </summary>
internal sealed class PictureFile : IDisposable
{
    private const int MostPixels = 1 << 27;
    private const int BestPacking = 1032;
    private const int LongestKey = 128;

    private readonly GZipStream _unpacked;
    private readonly long _mostPixels;

    /// <param name="path">Ends with the key.</param>
    public PictureFile(string path, string key)
    {
        var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete, bufferSize: 0);
        _unpacked = new GZipStream(file, CompressionMode.Decompress);
        try
        {
            Span<byte> name = stackalloc byte[LongestKey];
            name = name[..key.Length];
            _unpacked.ReadExactly(name);
            if (!Ascii.Equals(name, key))
                throw new InvalidDataException("The file holds another picture");
            _mostPixels = Math.Min(MostPixels, file.Length * BestPacking / 4); // no file unpacks to more
            Head = BitmapHead.Read(_unpacked, _mostPixels);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Of the bitmap whose pixels come next.</summary>
    public BitmapHead Head { get; private set; }

    public static bool IsFault(Exception fault) => fault is IOException or InvalidDataException or UnauthorizedAccessException;

    /// <summary>It appears whole or not at all.</summary>
    public static void Write(string folder, string key, Action<BinaryWriter> bitmaps)
    {
        Directory.CreateDirectory(folder);
        string path = Path.Combine(folder, key);
        string unfinished = $"{path}.{Guid.NewGuid():N}";
        try
        {
            using (var writer = new BinaryWriter(new GZipStream(File.Create(unfinished), CompressionLevel.Fastest)))
            {
                writer.Write(Encoding.ASCII.GetBytes(key));
                bitmaps(writer);
            }
            File.Move(unfinished, path, overwrite: true);
        }
        catch (UnauthorizedAccessException) when (File.Exists(path))
        {
            File.Delete(unfinished); // Windows replaces no file that is being read, and that one holds the same picture
        }
        catch
        {
            File.Delete(unfinished);
            throw;
        }
    }

    public static void WriteBitmaps(BinaryWriter writer, Bitmap bitmap)
    {
        WriteOne(bitmap);
        writer.Write(bitmap.Shadow != null);
        if (bitmap.Shadow != null)
            WriteOne(bitmap.Shadow);

        void WriteOne(Bitmap one)
        {
            new BitmapHead(one).Write(writer);
            writer.Write(one.Pixels);
        }
    }

    public Sheet ReadSheet(in Fitting fitting)
    {
        var sheet = new Sheet(Head, _unpacked, fitting);
        if (TurnToShadow())
            sheet.Shadow = new Sheet(Head, _unpacked, fitting);
        CheckEnd();
        return sheet;
    }

    /// <summary>Writes its bitmaps again, with no more pixels for each unit than so many.</summary>
    public void ShrinkInto(BinaryWriter writer, float density)
    {
        Downscaler.Copy(Head, _unpacked, density, writer);
        bool hasShadow = TurnToShadow();
        writer.Write(hasShadow);
        if (hasShadow)
            Downscaler.Copy(Head, _unpacked, density, writer);
        CheckEnd();
    }

    public void Dispose() => _unpacked.Dispose();

    private bool TurnToShadow()
    {
        int shadows = _unpacked.ReadByte();
        if (shadows < 0)
            throw new EndOfStreamException();
        bool hasShadow = shadows > 0;
        if (hasShadow)
            Head = BitmapHead.Read(_unpacked, _mostPixels);
        return hasShadow;
    }

    /// <summary>Reading past the end compares the check sum.</summary>
    private void CheckEnd()
    {
        if (_unpacked.ReadByte() >= 0)
            throw new InvalidDataException("The file goes on behind its picture");
    }
}
