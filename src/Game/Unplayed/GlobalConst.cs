namespace Marivos;

/// <summary>The ship levels at which the hull grows.</summary>
public sealed record GlobalConst(int ShipBodyLv2 = 4, int ShipBodyLv3 = 10);
