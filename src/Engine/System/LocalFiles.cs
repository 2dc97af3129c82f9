using System.Text;
using System.Text.Json;
using Vandrel.Identifier;

namespace Marivos.Engine;

/// <summary>What a desktop keeps beside the saved game in place of services on the net. Nothing of it leaves the machine.</summary>
public sealed class LocalFiles(string folder)
{
    private const long LongestLog = 1 << 20;

    private readonly Lock _writing = new();
    private readonly bool _keepsEvents = File.Exists(Path.Combine(folder, "events.log"));

    private Dictionary<string, string> Parameters => field ??= ReadParameters();

    /// <summary>Drawn once, and the same from then on.</summary>
    public Identifier RequestIdentifier()
    {
        string file = Path.Combine(folder, "device.id");
        Guid id = Guid.NewGuid();
        try
        {
            if (File.Exists(file) && Guid.TryParse(File.ReadAllText(file), out Guid kept))
                id = kept;
            else
                StoreFile.Replace(file, null, stream => stream.Write(Encoding.ASCII.GetBytes(id.ToString())));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The identifier of this machine can't be kept: {fault.Message}");
        }
        return new Identifier(IdentifierType.Guid, id.ToString("N"), id.ToString());
    }

    /// <summary>A member of parameters.json: a text as it is, anything else as its JSON.</summary>
    public string GetOnlineParam(string key) => Parameters.GetValueOrDefault(key, "");

    /// <summary>Only for whoever has made the file events.log.</summary>
    public void RecordEvent(string line)
    {
        if (_keepsEvents)
            Append("events.log", line);
    }

    public void ReportException(string message) => Append("errors.log", message);

    private Dictionary<string, string> ReadParameters()
    {
        string file = Path.Combine(folder, "parameters.json");
        Dictionary<string, string> parameters = [];
        if (!File.Exists(file))
            return parameters;
        try
        {
            using JsonDocument document = JsonDocument.Parse(File.ReadAllText(file));
            foreach (JsonProperty member in document.RootElement.EnumerateObject())
                parameters[member.Name] = member.Value.ToString();
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file} can't be read and is ignored: {fault.Message}");
        }
        return parameters;
    }

    private void Append(string name, string line)
    {
        var file = new FileInfo(Path.Combine(folder, name));
        lock (_writing)
        {
            try
            {
                Directory.CreateDirectory(folder);
                if (file is { Exists: true, Length: > LongestLog })
                    File.Move(file.FullName, file.FullName + ".old", overwrite: true);
                File.AppendAllText(file.FullName, $"{DateTime.Now:s} {line}\n");
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Console.Error.WriteLine($"{name} can't be written: {fault.Message}"); // not to the log, which would come back here
            }
        }
    }
}
