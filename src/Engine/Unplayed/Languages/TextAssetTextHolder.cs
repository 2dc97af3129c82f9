/*
 * Reads the package's index before anything else, since GetFile knows no names until then, and
 * hands the file named by Index to Init. Languages are later opened by name from the same reader.
 */
namespace Marivos.Engine;

/// <summary>Tables that come in one package.</summary>
public sealed class TextAssetTextHolder : AbsTextHolder
{
    private readonly FilePackageTextAsset.Reader _reader;

    public TextAssetTextHolder(byte[] package)
    {
        _reader = new FilePackageTextAsset.Reader(package);
        _reader.ReadHeader();
        Init(_reader.GetFile(Index));
    }

    public override Stream LoadLanguageFromStream(string languageName) => _reader.GetFile(languageName);
}
