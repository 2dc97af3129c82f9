using System.Reflection;

namespace Marivos.Content;

public static class GameContent
{
    /// <summary>Holds the templates, tables, texts and sounds: what a <see cref="Machine"/> is given as its content.</summary>
    public static Assembly Assembly => typeof(GameContent).Assembly;
}
