namespace Marivos.Content;

/// <summary>Which movement plays for each name that the rules use. Names that are a movement's own need no line.</summary>
public static class Repertoires
{
    public static readonly IReadOnlyList<Motion> Motions = [.. Read("Everyday"), .. Read("Pastimes"), .. Read("Shows"), .. Read("Work")];

    // Two names begin with a blank: that is how the rules spell them.
    public static readonly MotionNames Passengers = new(
        Motions,
        [
            ("walk_cinema", "serve"),
            ("sit_cinema", "nibble"),
            ("food", "eat"),
            ("juice", "drink"),
            ("money", "pay"),
            ("lie", "sleep"),
            ("jushou", "cheer"),
            ("dance", "disco"),
            ("popdance", "twist"),
            ("huladance", "hula"),
            ("stepdance", "hop"),
            ("spining", "cycle"),
            ("weightlifting", "lift"),
            (" tablesoccer", "tablesoccer"),
            (" playbowling", "bowl"),
            ("playsquash", "racket"),
            ("shot", "shoot"),
            ("wangqiu", "ready"),
            ("wangqiu_da", "racket"),
        ]
    );

    private static readonly (string, string)[] AtWork =
    [
        ("sitidle", "sit"),
        ("standidle", "idle"),
        ("meal", "cook"),
        ("drinks", "shake"),
        ("juice", "shake"),
        ("floor", "mop"),
        ("promote", "talk"),
        ("encourage", "cheer"),
        ("handsup", "cheer"),
        ("swinging", "twist"),
        ("playpiano", "keys"),
        ("licensing", "deal"),
        ("massaging", "knead"),
        ("animation", "wave"),
    ];

    public static readonly MotionNames Staff = new(Motions, AtWork);

    /// <summary>The rules hand a waiter his tray; a chef brings his own. A coach checks without a wrench, a singer keeps her microphone.</summary>
    public static MotionNames Of(string profession) =>
        profession switch
        {
            "Chef" => new MotionNames(Motions, [.. AtWork, ("serve", "tray")]),
            "GymCoach" => new MotionNames(Motions, [.. AtWork, ("check", "inspect")]),
            "Singer" => new MotionNames(Motions, [.. AtWork, ("swinging", "singdance"), ("wave", "singwave")]),
            _ => Staff,
        };

    private static IReadOnlyList<Motion> Read(string name)
    {
        using var text = new StreamReader(typeof(Repertoires).Assembly.GetManifestResourceStream($"Motions.{name}.txt")!);
        return Motion.Read(text.ReadToEnd());
    }
}
