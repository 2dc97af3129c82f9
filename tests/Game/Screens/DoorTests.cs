using System.Text.RegularExpressions;

namespace Marivos.Tests;

public sealed partial class DoorTests
{
    private static readonly string Game = Path.Combine(WantedNames.Root, "src", "Game");

    [Fact]
    public void Only_screens_know_more_of_a_screen_than_its_executor()
    {
        ILookup<bool, string> files = Directory.EnumerateFiles(Game, "*.cs", SearchOption.AllDirectories).ToLookup(IsScreen);
        HashSet<string> behindDoors =
        [
            .. files[true]
                .SelectMany(file => DeclaredType().Matches(File.ReadAllText(file)))
                .Select(type => type.Groups["name"].Value)
                .Where(name => !IsExecutor(name)),
        ];
        Assert.Contains(nameof(MainPanel), behindDoors);
        string[] breaches =
        [
            .. from file in files[false]
            from line in File.ReadLines(file).Index()
            from word in Word().Matches(TextOrComment().Replace(line.Item, "")).Select(word => word.Value).Distinct()
            where behindDoors.Contains(word)
            select $"{Path.GetRelativePath(Game, file)}:{line.Index + 1} knows {word}: {line.Item.Trim()}",
        ];
        if (breaches is not [])
            Assert.Fail(string.Join('\n', breaches));
    }

    /// <summary>Those that nothing opens have a folder of the same name.</summary>
    private static bool IsScreen(string file) => Path.GetRelativePath(Game, file).Split(Path.DirectorySeparatorChar).Contains("Screens");

    private static bool IsExecutor(string name) =>
        typeof(IExecutor).IsAssignableFrom(typeof(MainPanel).Assembly.GetType($"{nameof(Marivos)}.{name}"));

    /// <summary>Nested types are indented, and nobody else's concern.</summary>
    [GeneratedRegex(@"^public [\w ]*\b(?:class|struct|interface|enum|record) (?<name>\w+)", RegexOptions.Multiline)]
    private static partial Regex DeclaredType();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [GeneratedRegex(
        """
            "(?:[^"\\]|\\.)*"|//.*
            """
    )]
    private static partial Regex TextOrComment();
}
