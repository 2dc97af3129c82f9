namespace Marivos.Desktop;

/// <summary>Why the program can't start, in a sentence that is all that the player gets to see.</summary>
public sealed class StartupError(string sentence) : Exception(sentence);
