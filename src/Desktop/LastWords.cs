using System.Text;

namespace Marivos.Desktop;

/// <summary>The terminal may have been closed, and the log may lie on the disk that is full. No word is worth a game.</summary>
internal sealed class LastWords(TextWriter terminal) : TextWriter
{
    public override Encoding Encoding => terminal.Encoding;

    public override void Write(char letter) => WriteIfPossible(terminal.Write, letter);

    public override void WriteLine(string? line) => WriteIfPossible(terminal.WriteLine, line);

    private static void WriteIfPossible<T>(Action<T> write, T what)
    {
        try
        {
            write(what);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { }
    }
}
