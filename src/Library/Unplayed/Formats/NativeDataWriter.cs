/*
 * Builds the byte form that NativeDataReader takes apart, in a memory stream that grows with each
 * call. Plain values go straight to the stream; blocks and collections put a length or count
 * first, and objects a presence byte before they write themselves through this same writer. Init
 * starts an empty stream, and is needed before writing again after Dispose.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Vandrel;

/// <summary>Collects little-endian bytes. What has a length is preceded by it, and -1 stands for null.</summary>
public sealed class NativeDataWriter : IDisposable
{
    private BinaryWriter _writer = new(new MemoryStream());
    private int _depth;

    /// <summary>
    /// A new copy at each reading, so later writes don't change an array already handed out.
    /// </summary>
    public byte[] Data => ((MemoryStream)_writer.BaseStream).ToArray();

    /// <summary>Begins anew.</summary>
    public void Init()
    {
        Dispose();
        _writer = new BinaryWriter(new MemoryStream());
    }

    public void Dispose() => _writer.Dispose();

    public void Write(byte value) => _writer.Write(value);

    public void Write(bool value) => _writer.Write(value);

    public void Write(short value) => _writer.Write(value);

    public void Write(int value) => _writer.Write(value);

    public void Write(long value) => _writer.Write(value);

    public void Write(float value) => _writer.Write(value);

    public void Write(double value) => _writer.Write(value);

    public void WriteBytes(byte[]? value) => WriteBlock(value);

    public void WriteIntArray(int[]? value) => WriteBlock(value);

    public void WriteFloatArray(float[]? value) => WriteBlock(value);

    /// <summary>
    /// The length is that of the UTF-8 bytes, not of the characters: "é" is written as 2 and two
    /// bytes, an empty text as 0.
    /// </summary>
    public void WriteString(string? value) => WriteBlock(value == null ? null : Encoding.UTF8.GetBytes(value));

    public void WriteNativeDataArray<T>(T?[]? value)
        where T : INativeDataWriter => WriteNativeDataList(value);

    public void WriteNativeDataList<T>(IReadOnlyCollection<T?>? value)
        where T : INativeDataWriter => WriteMany(value, WriteNativeData);

    public void WriteNativeData<T>(T? value)
        where T : INativeDataWriter
    {
        Write(value != null);
        if (value != null)
            Nested(() => value.Writer(this));
    }

    internal void WriteMany<T>(IReadOnlyCollection<T>? values, Action<T> write)
    {
        // The count goes out before the elements, so values must yield exactly as many as its
        // Count says.
        Write(values?.Count ?? -1);
        if (values == null)
            return;
        Nested(() =>
        {
            foreach (T value in values)
                write(value);
        });
    }

    // Counted as the reader counts, so that nothing is written that it would refuse.
    private void Nested(Action write)
    {
        try
        {
            // The count or presence byte is already written by now, so a refusal leaves an
            // incomplete value in the stream.
            AnyNativeData.CheckDepth(++_depth);
            write();
        }
        finally
        {
            _depth--;
        }
    }

    private void WriteBlock<T>(T[]? values)
        where T : unmanaged
    {
        ReadOnlySpan<byte> bytes = MemoryMarshal.AsBytes(values.AsSpan());
        // In bytes, as the reader expects: three ints give 12. A null array has an empty span, so
        // nothing follows its -1.
        Write(values == null ? -1 : bytes.Length);
        _writer.Write(bytes);
    }
}
