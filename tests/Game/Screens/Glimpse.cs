namespace Marivos.Tests;

/// <summary>All that the canvas shows in one frame: where each part lies, how much it covers, and how it looks.</summary>
internal sealed class Glimpse
{
    private const float Striking = 1000;

    private readonly Dictionary<Drawn, Sight> _parts = [];

    private readonly record struct Sight(Vector2 From, Vector2 To, float Cover, (Colour, object?, Tone?) Look);

    public Glimpse(Robot robot) => Collect(robot.Get<Stage>().Canvas, 1);

    /// <summary>By how much each part has changed. A pixel counts as one, and so does a hundredth of cover.</summary>
    public Dictionary<Drawn, float> ChangesSince(Glimpse before) =>
        _parts
            .Keys.Union(before._parts.Keys)
            .Select(part =>
                (
                    part,
                    change: before._parts.TryGetValue(part, out Sight was) && _parts.TryGetValue(part, out Sight now)
                        ? Between(was, now)
                        : Striking
                )
            )
            .Where(each => each.change > 0)
            .ToDictionary();

    private static float Between(Sight was, Sight now) =>
        was.Look != now.Look
            ? Striking
            : MathF.Max(MathF.Abs(now.Cover - was.Cover) * 100, MathF.Max((now.From - was.From).Length(), (now.To - was.To).Length()));

    private void Collect(Node node, float cover)
    {
        // The ripple answers any press anywhere, and would prove nothing about a button.
        if (!node.Shown || node is ClickedWavePanel || (cover *= node.Alpha) < 0.005f)
            return;
        if (node is Drawn part)
        {
            object? shows = (object?)(part as Plate)?.Painter ?? (object?)(part as Label)?.Text ?? (part as Image)?.Picture;
            _parts[part] = new Sight(
                part.ToWorld(part.Centre - part.Extent / 2),
                part.ToWorld(part.Centre + part.Extent / 2),
                cover,
                (part.Tint, shows, (part as Plate)?.Tone)
            );
        }
        for (int i = 0; i < node.Children.Count; i++)
            Collect(node.Children[i], cover);
    }
}
