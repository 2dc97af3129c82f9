// A step of the build: TextPacker FOLDER SOURCE... writes each readable source as a table in the game's own format.
using System.Text.Json;
using Marivos.Engine;

var strict = new JsonSerializerOptions { AllowDuplicateProperties = false };
Directory.CreateDirectory(args[0]);
foreach (string source in args[1..])
{
    try
    {
        var table = new MemoryStream();
        var texts = JsonSerializer.Deserialize<Dictionary<string, string?>>(File.ReadAllText(source), strict)!;
        LanguageTextAsset.Writer(new BinaryWriter(table), texts);
        File.WriteAllBytes(Path.Combine(args[0], Path.GetFileNameWithoutExtension(source) + ".qlta"), table.ToArray());
    }
    catch (Exception fault) when (fault is JsonException or ArgumentException)
    {
        Console.Error.WriteLine($"{source}({(fault as JsonException)?.LineNumber + 1 ?? 1}): error TEXT: {fault.Message}");
        return 1;
    }
}
return 0;
