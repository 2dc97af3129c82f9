namespace Marivos.Tests;

internal static class LanguageFiles
{
    public static byte[] Package((string Name, Dictionary<string, string?> Texts) language)
    {
        var package = new MemoryStream();
        byte[] index = Table(new() { [language.Name] = "" });
        FilePackageTextAsset.Writer(package, [new("i18n", index), new(language.Name, Table(language.Texts))]);
        return package.ToArray();
    }

    public static byte[] Table(Dictionary<string, string?> texts)
    {
        var table = new MemoryStream();
        LanguageTextAsset.Writer(new BinaryWriter(table), texts);
        return table.ToArray();
    }
}
