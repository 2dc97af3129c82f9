namespace Marivos;

/// <summary>Only to look at: it has neither staff nor guests.</summary>
public sealed class CargoHold(RoomParts parts) : Building(parts);
