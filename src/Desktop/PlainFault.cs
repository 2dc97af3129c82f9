namespace Marivos.Desktop;

/// <summary>Why the program can't start, in a sentence that is all that the player gets to see.</summary>
public sealed class PlainFault(string sentence) : Exception(sentence);
