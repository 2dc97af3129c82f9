namespace Vandrel.Identifier;

public enum IdentifierType
{
    AndroidId,
    DrmId,
    AAID,
    Guid,
    Ostrel,
}

public sealed class Identifier(IdentifierType type, string id, string raw)
{
    public IdentifierType Type { get; set; } = type;
    public string Id { get; set; } = id;
    public string Raw { get; set; } = raw;

    public override string ToString() => $"Type: {Type}, Id: {Id}, Raw: {Raw}";
}

/// <summary>Asks the system once; after a failure the next who wants it asks again.</summary>
public sealed class DeviceIdentifier(ISystemServices system)
{
    private Identifier? _known;

    public Identifier RequestIdentifier() => _known ??= system.RequestIdentifier();
}
