using System.IO.Compression;
using System.Runtime.InteropServices;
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

    /// <summary>Takes a third less room than the fastest, and unpacks sooner. Packing is nothing beside baking.</summary>
    private const CompressionLevel Packing = CompressionLevel.Optimal;

    private readonly GZipStream _unpacked;
    private readonly long _mostPixels;
    private bool _areDifferences;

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
            ReadHead();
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
            using (var writer = new BinaryWriter(new GZipStream(File.Create(unfinished), Packing)))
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
            bool areDifferences = PixelPredictor.Suits(one);
            WriteHead(writer, new BitmapHead(one), areDifferences);
            ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(one.Pixels);
            writer.Write(MemoryMarshal.AsBytes(areDifferences ? PixelPredictor.Differences(pixels, one.Width) : pixels));
        }
    }

    /// <param name="areDifferences">How the pixels that come next are told: see <see cref="PixelPredictor"/>.</param>
    public static void WriteHead(BinaryWriter writer, in BitmapHead head, bool areDifferences)
    {
        head.Write(writer);
        writer.Write(areDifferences);
    }

    public static long PackedLength(ReadOnlySpan<uint> pixels)
    {
        var packed = new MemoryStream();
        using (var packer = new DeflateStream(packed, Packing, leaveOpen: true))
            packer.Write(MemoryMarshal.AsBytes(pixels));
        return packed.Length;
    }

    public Sheet ReadSheet(in Fitting fitting)
    {
        Sheet sheet = ReadOne(fitting);
        if (TurnToShadow())
            sheet.Shadow = ReadOne(fitting);
        CheckEnd();
        return sheet;
    }

    /// <summary>Writes its bitmaps again, with no more pixels for each unit than so many.</summary>
    public void ShrinkInto(BinaryWriter writer, float density)
    {
        ShrinkOne(writer, density);
        bool hasShadow = TurnToShadow();
        writer.Write(hasShadow);
        if (hasShadow)
            ShrinkOne(writer, density);
        CheckEnd();
    }

    public void Dispose() => _unpacked.Dispose();

    private Sheet ReadOne(in Fitting fitting)
    {
        using PixelReader pixels = Pixels();
        return new Sheet(Head, pixels, fitting);
    }

    private void ShrinkOne(BinaryWriter writer, float density)
    {
        using PixelReader pixels = Pixels();
        Downscaler.Copy(Head, pixels, density, writer);
    }

    private PixelReader Pixels() => new(_unpacked, Head.Width, _areDifferences);

    private bool TurnToShadow()
    {
        bool hasShadow = ReadFlag();
        if (hasShadow)
            ReadHead();
        return hasShadow;
    }

    private void ReadHead()
    {
        Head = BitmapHead.Read(_unpacked, _mostPixels);
        _areDifferences = ReadFlag();
    }

    private bool ReadFlag()
    {
        int flag = _unpacked.ReadByte();
        return flag >= 0 ? flag > 0 : throw new EndOfStreamException();
    }

    /// <summary>Reading past the end compares the check sum.</summary>
    private void CheckEnd()
    {
        if (_unpacked.ReadByte() >= 0)
            throw new InvalidDataException("The file goes on behind its picture");
    }
}
