using System.Globalization;

namespace Marivos.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    public const string Help = """
        Marivos                                   the game
          --data FOLDER                           where the saved game lies
          --window 1280x720                       the size of the window
          --seed N                                the same luck again
          --developer                             a hammer on the main screen opens tools for testing
          --timed                                 names each moment of the start as it comes, and ends when the first scene is whole
          --picture FILE [--after SECONDS]        saves a picture of the window and ends
        Marivos --gallery [PAGE]                  every part by itself; Page Up and Page Down turn the pages
        Marivos --sheets FOLDER [--gallery WORD]  a picture of each page whose name holds the word, and all of them on sheets
          --series N                              so many pictures of each page, with the time of --after between them
        Marivos --headless [--for 30m]            the robot plays without a window, as fast as it can, and reports
          --days N                                a whole career instead, 50 minutes a day; with --data it keeps a copy at each level
          --careless                              it closes, skips and wastes things, and leaves at any moment
        Marivos --tour FOLDER [--for 1m]          the robot plays in the window and keeps pictures
        Marivos --bake                            bakes every picture now, instead of in the background

        Only the game itself keeps its progress without --data; all else begins with a new player.
        """;

    private const int SmallestSide = 320;
    private const int LargestSide = 8192;

    public bool WantsHelp { get; private init; }
    public bool Headless { get; private init; }
    public bool Developer { get; private init; }
    public bool Careless { get; private init; }
    public bool Timed { get; private init; }
    public bool Bake { get; private init; }

    /// <summary>Empty for the first page.</summary>
    public string? Gallery { get; private init; }
    public string? Picture { get; private init; }
    public string? Tour { get; private init; }
    public string? Sheets { get; private init; }
    public string? Data { get; private init; }
    public (int Width, int Height)? Window { get; private init; }
    public int? Seed { get; private init; }
    public int Series { get; private init; } = 1;

    /// <summary>On the sheets every entrance has had time to end.</summary>
    public float After
    {
        get =>
            field >= 0 ? field
            : Sheets == null ? 1
            : 4;
        private init;
    } = -1;
    public float For { get; private init; } = 60;
    public int? Days { get; private init; }

    /// <summary>A person plays, in real time.</summary>
    public bool Live => !Headless && !Bake && (Picture ?? Tour ?? Sheets) == null;

    /// <exception cref="StartupError">With a sentence for whoever typed it.</exception>
    public static Options Read(string[] args)
    {
        var options = new Options();
        for (var rest = new Queue<string>(args); rest.TryDequeue(out string? name); )
        {
            string? Optional() => rest.TryPeek(out string? next) && !next.StartsWith("--") ? rest.Dequeue() : null;
            string Value() => Optional() is [_, ..] text ? text : throw new StartupError($"{name} needs a value.");
            options = name switch
            {
                "--help" => options with { WantsHelp = true },
                "--headless" => options with { Headless = true },
                "--careless" => options with { Careless = true },
                "--developer" => options with { Developer = true },
                "--timed" => options with { Timed = true },
                "--bake" => options with { Bake = true },
                "--gallery" => options with { Gallery = Optional() ?? "" },
                "--picture" => options with { Picture = Value() },
                "--tour" => options with { Tour = Value() },
                "--sheets" => options with { Sheets = Value() },
                "--data" => options with { Data = Value() },
                "--window" => options with { Window = Size(Value()) },
                "--seed" => options with { Seed = Whole(Value()) },
                "--series" => options with { Series = Math.Max(1, Whole(Value())) },
                "--after" => options with { After = Seconds(Value()) },
                "--days" => options with { Days = Math.Max(1, Whole(Value())) },
                "--for" => options with { For = Seconds(Value()) },
                _ => throw new StartupError($"There is no option {name}."),
            };
        }
        return options;
    }

    private static int Whole(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : throw new StartupError($"{text} is no whole number.");

    private static (int, int) Size(string text) =>
        Array.ConvertAll(text.Split('x'), Whole)
            is [>= SmallestSide and <= LargestSide and var width, >= SmallestSide and <= LargestSide and var height]
            ? (width, height)
            : throw new StartupError($"{text} is no size like 1280x720.");

    private static float Seconds(string text)
    {
        (string number, int unit) = text switch
        {
            [.. var hours, 'h'] => (hours, 3600),
            [.. var minutes, 'm'] => (minutes, 60),
            [.. var seconds, 's'] => (seconds, 1),
            _ => (text, 1),
        };
        return float.TryParse(number, CultureInfo.InvariantCulture, out float value) && value >= 0 && float.IsFinite(value * unit)
            ? value * unit
            : throw new StartupError($"{text} is no time like 20s, 30m or 2h.");
    }
}
