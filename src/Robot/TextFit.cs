namespace Marivos;

/// <summary>Finds texts that are too long for their place, on whatever the game shows at the moment.</summary>
public static class TextFit
{
    // Shares of the letters' size. Only the capitals count: the room above and below a line may well reach over a rim.
    private const float Slack = 0.03f;
    private const float Capitals = 0.7f;

    /// <summary>
    /// Goes through all languages as a player would, and comes back to the one it found. A screen that doesn't fill itself
    /// anew on a change of language is given a way to be shown again.
    /// </summary>
    public static List<string> FindLongTexts(this Robot robot, Action? showAgain = null)
    {
        I18n i18n = robot.Get<I18n>();
        SystemLanguageExtend before = i18n.CurrentLanguageExtend;
        List<string> found = [];
        foreach (SystemLanguageExtend language in i18n.CurrentHolder.Languages)
        {
            i18n.CurrentLanguageExtend = language;
            showAgain?.Invoke();
            robot.Run(0.01f);
            found.AddRange(LongTexts(robot.Get<Stage>()).Select(complaint => $"{language}: {complaint}"));
        }
        i18n.CurrentLanguageExtend = before;
        return found;
    }

    /// <summary>In the language as it is: what had to shrink too far, and what sticks out of the picture that it is written on.</summary>
    public static IEnumerable<string> LongTexts(Stage stage)
    {
        foreach (Label label in stage.Canvas.All<Label>().Concat(stage.World.All<Label>()).Where(label => label.Shown))
        {
            if (label.Overflows)
                yield return FormattableString.Invariant($"\"{label.Plain}\" shrinks to {label.ShownSize:0.#}, below {label.MinSize:0.#}");
            else if (Ground(label) is { } ground && SticksOut(label, ground))
                yield return $"\"{label.Plain}\" sticks out of {ground}";
        }
    }

    /// <summary>The nearest picture above it that lies under its middle; a caption beside an icon is not written on that.</summary>
    private static Box? Ground(Label label)
    {
        Vector2 middle = label.ToWorld((Box.Middle - label.Pivot) * new Vector2(label.Width, label.Height));
        for (Node? above = label.Parent; above is not (null or ScrollRect); above = above.Parent) // a list may scroll it out of sight
            if (above is (Drawn and not (Label or Sticker)) or Badge or Canvas && above is Box box && box.Covers(middle))
                return box;
        return null;
    }

    private static bool SticksOut(Label label, Box ground)
    {
        var size = new Vector2(label.Width, label.Height);
        Vector2 spare = new Vector2(Slack, (label.Leading - Capitals) / 2) * label.ShownSize;
        Vector2 least = spare - label.Pivot * size;
        Vector2 most = least + size - 2 * spare;
        return label.LineCount > 0 && !(ground.Covers(label.ToWorld(least)) && ground.Covers(label.ToWorld(most)));
    }
}
