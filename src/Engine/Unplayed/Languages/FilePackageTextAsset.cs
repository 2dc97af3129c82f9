/*
 * Packs named byte arrays into one stream and finds them again by name. The static Writer puts
 * down the header, the index and the bodies. The nested Reader takes the whole package as an
 * array, and its ReadHeader turns the index into a table of offsets that GetFile and FileNames
 * use. Offsets are not stored: they follow from adding up the lengths, so index and bodies must
 * keep the same order.
 */
using System.Text;

namespace Marivos.Engine;

/// <summary>Several files in one: a header, an index of lengths and names, and the bodies back to back.</summary>
public static class FilePackageTextAsset
{
    public const string StrChecked = "VNFP";
    public const uint CurrentVersion = 1;

    public readonly record struct Header(string Checked, uint Version, uint IndexSize)
    {
        /// <summary>
        /// Arguments are evaluated from left to right, so the fields are read in the order in which
        /// Writer puts them down: 4 + 4 + 4 = 12 bytes.
        /// </summary>
        public static Header Reader(BinaryReader reader) =>
            new(Encoding.ASCII.GetString(reader.ReadBytes(4)), reader.ReadUInt32(), reader.ReadUInt32());

        public void Writer(BinaryWriter writer)
        {
            writer.Write(Encoding.ASCII.GetBytes(Checked));
            writer.Write(Version);
            writer.Write(IndexSize);
        }
    }

    public readonly record struct FileHandle(string Name, byte[] Bytes);

    /// <summary>Two of one name are the same.</summary>
    public readonly record struct FileInfo(string FileName, int Start, int Length)
    {
        public bool Equals(FileInfo other) => FileName == other.FileName;

        /// <summary>
        /// Must rest on the name alone, as Equals does, so that equal entries have equal hashes.
        /// </summary>
        public override int GetHashCode() => FileName.GetHashCode();
    }

    public static void Writer(Stream outStream, ICollection<FileHandle> files)
    {
        // The index is built in memory first, because the header before it has to state its size.
        var index = new MemoryStream();
        using var entries = new BinaryWriter(index);
        foreach (FileHandle file in files)
        {
            entries.Write(file.Bytes.Length);
            entries.Write(file.Name);
        }
        // The caller still owns outStream, which stays open after the writer is disposed.
        using var writer = new BinaryWriter(outStream, Encoding.UTF8, leaveOpen: true);
        new Header(StrChecked, CurrentVersion, (uint)index.Length).Writer(writer);
        writer.Write(index.ToArray());
        foreach (FileHandle file in files)
            writer.Write(file.Bytes);
    }

    public sealed class Reader(byte[]? bytes)
    {
        private readonly byte[]? _bytes = bytes;
        private readonly Dictionary<string, FileInfo> _fileInfos = [];

        /// <summary>Comes before all else. A package of a newer version has no files.</summary>
        public void ReadHeader()
        {
            // The constructor accepts null, which is reported only here.
            ArgumentNullException.ThrowIfNull(_bytes);
            _fileInfos.Clear();
            using var reader = new BinaryReader(new MemoryStream(_bytes));
            var header = Header.Reader(reader);
            if (header.Checked != StrChecked)
                throw new BadLanguageTextAsset();
            if (header.Version > CurrentVersion)
                return;
            // Bodies start where the index ends. With one file "a" of 3 bytes, the index takes 4 +
            // 1 + 1 = 6 bytes, so its body runs from 12 + 6 = 18 up to 21.
            long indexEnd = reader.BaseStream.Position + header.IndexSize;
            for (long start = indexEnd; reader.BaseStream.Position < indexEnd; )
            {
                int length = reader.ReadInt32();
                string name = ReadName(reader);
                // The sum is a long and can't overflow. The last test catches a name that runs
                // past the index into the bodies.
                if (length < 0 || start + length > _bytes.Length || reader.BaseStream.Position > indexEnd)
                    throw new BadLanguageTextAsset();
                // Of two entries with one name the later wins, but start still moves past both
                // bodies.
                _fileInfos[name] = new FileInfo(name, (int)start, length);
                start += length;
            }
        }

        public Stream GetFile(string fileName)
        {
            FileInfo file = _fileInfos[fileName];
            // A read-only view of the package's own array, without a copy. An unknown name has
            // already thrown KeyNotFoundException above.
            return new MemoryStream(_bytes!, file.Start, file.Length, writable: false);
        }

        public List<string> FileNames() => [.. _fileInfos.Keys];

        public override string ToString() => $"_asset: , _bytes: {_bytes}";

        private static string ReadName(BinaryReader reader)
        {
            try
            {
                return reader.ReadString();
            }
            catch (Exception fault) when (fault is FormatException or IOException)
            {
                throw new BadLanguageTextAsset();
            }
        }
    }
}
