namespace Marivos.Engine;

/// <summary>Nothing but a name.</summary>
public sealed class FontTextTmp;
