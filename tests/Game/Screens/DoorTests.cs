using System.Reflection;
using System.Text.RegularExpressions;

namespace Marivos.Tests;

public sealed partial class DoorTests
{
    private static readonly string Game = Path.Combine(WantedNames.Root, "src", "Game");

    [Fact]
    public void Only_screens_know_more_of_a_screen_than_its_executor()
    {
        ILookup<bool, string> files = Directory.EnumerateFiles(Game, "*.cs", SearchOption.AllDirectories).ToLookup(IsScreen);
        HashSet<string> ofScreens = TypesIn(files[true]);
        Assert.Empty(ofScreens.Intersect(TypesIn(files[false]))); // half a class on either side
        string[] types = [.. ofScreens.Where(name => !IsExecutor(name))];
        HashSet<string> behindDoors = [.. types, .. types.SelectMany(Additions)];
        Assert.Contains(nameof(MainPanel), behindDoors);
        Assert.Contains($".{nameof(Purchases.TryPay)}(", behindDoors);
        string[] breaches =
        [
            .. from file in files[false]
            from line in File.ReadLines(file).Index()
            from word in Words(TextOrComment().Replace(line.Item, Code)).Distinct()
            where behindDoors.Contains(word)
            select $"{Path.GetRelativePath(Game, file)}:{line.Index + 1} knows {word}: {line.Item.Trim()}",
        ];
        if (breaches is not [])
            Assert.Fail(string.Join('\n', breaches));
    }

    /// <summary>Those that nothing opens have a folder of the same name.</summary>
    private static bool IsScreen(string file) => Path.GetRelativePath(Game, file).Split(Path.DirectorySeparatorChar).Contains("Screens");

    private static HashSet<string> TypesIn(IEnumerable<string> files) =>
        [.. files.SelectMany(file => DeclaredType().Matches(File.ReadAllText(file))).Select(type => type.Groups["name"].Value)];

    private static bool IsExecutor(string name) => typeof(IExecutor).IsAssignableFrom(TypeOf(name));

    private static Type? TypeOf(string name) => typeof(MainPanel).Assembly.GetType($"{nameof(Marivos)}.{name}");

    /// <summary>What a static class adds to others, who use it without a word of the class.</summary>
    private static IEnumerable<string> Additions(string name)
    {
        if (TypeOf(name) is not { IsAbstract: true, IsSealed: true } type)
            return [];
        return type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
            .Select(member => member.IsSpecialName ? $".{member.Name[4..]}" : $".{member.Name}(");
    }

    private static IEnumerable<string> Words(string code) => Word().Matches(code).Concat(Member().Matches(code)).Select(word => word.Value);

    /// <summary>Of a text, only what is worked out in it.</summary>
    private static string Code(Match textOrComment) => string.Join(' ', textOrComment.Groups["code"].Captures);

    /// <summary>Nested types are indented, and nobody else's concern.</summary>
    [GeneratedRegex(@"^(?:[a-z]+ )*(?:class|struct|interface|enum|record) (?<name>\w+)", RegexOptions.Multiline)]
    private static partial Regex DeclaredType();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [GeneratedRegex(@"\.\w+\(?")]
    private static partial Regex Member();

    [GeneratedRegex(
        """
            \$"(?:(?<code>\{[^}]*\})|[^"\\]|\\.)*"|"(?:[^"\\]|\\.)*"|//.*
            """
    )]
    private static partial Regex TextOrComment();
}
