using System.Runtime.CompilerServices;

namespace Marivos;

/// <summary>
/// Eyes and a finger. It finds things on the screen by name or text and works them through the same input as a person: what
/// is hidden or covered it can't reach either. Without a window it is thousands of times faster than life.
/// </summary>
public class Robot(Game game) : IDisposable
{
    public const float FrameTime = 1 / 30f;

    private const float AfterTap = 0.5f;
    private const float MostHaste = 2.5f;

    /// <summary>Where in a box it tries its finger, in shares of the box: the middle may lie under something else.</summary>
    private static readonly Vector2[] Aims = [new(0.5f, 0.5f), new(0.25f, 0.5f), new(0.75f, 0.5f), new(0.5f, 0.2f), new(0.5f, 0.8f)];

    private readonly List<Box> _seen = [];
    private Vector2 _finger;

    public Game Game => game;
    public Frame Frame => game.Frame;

    /// <summary>How long it has played.</summary>
    public double Seconds { get; private set; }

    /// <summary>Longer frames save time in a long run. The game takes up to <see cref="Clock.LongestFrame"/> in full.</summary>
    public float SecondsPerFrame { get; init; } = FrameTime;

    public int Taps { get; private set; }

    /// <summary>After each frame: a window draws here.</summary>
    public event Action? Stepped;

    public T Get<T>()
        where T : class => game.Get<T>();

    public void Draw() => game.Draw();

    public void Step(Input input)
    {
        game.Step(input, SecondsPerFrame);
        Seconds += SecondsPerFrame;
        Stepped?.Invoke();
    }

    public void Run(float seconds)
    {
        for (long left = (long)MathF.Ceiling(seconds / SecondsPerFrame - 0.001f); left > 0; left--)
            Step(new Input(_finger, false));
    }

    public void Until(Func<bool> reached, float atMost = 120, [CallerArgumentExpression(nameof(reached))] string what = "")
    {
        if (!Within(atMost, reached))
            throw new TimeoutException($"Not reached within {atMost} s: {what}");
    }

    /// <summary>Waits no longer than this, and tells whether it came.</summary>
    public bool Within(float seconds, Func<bool> reached)
    {
        for (double end = Seconds + seconds; !reached(); Step(new Input(_finger, false)))
            if (Seconds > end)
                return false;
        return true;
    }

    /// <summary>All that is shown, the canvas first. Good until the next look.</summary>
    public IReadOnlyList<Box> Look()
    {
        Stage stage = Get<Stage>();
        _seen.Clear();
        Collect(stage.Canvas);
        Collect(stage.World);
        return _seen;
    }

    /// <summary>What is shown under this name, if possible one that can be reached. "MissionPanel/closeBtn" looks within.</summary>
    public Box? Find(string name) => Best(Look().Where(box => IsCalled(box, name)));

    public Box? FindText(string text) => Best(Look().Where(box => box is Label label && label.Text == text));

    public bool Sees(string name) => Find(name) != null;

    /// <summary>
    /// The pixel at which a tap reaches this box, or the button that it is written on; none if it is covered or off the screen.
    /// </summary>
    public Vector2? Reach(Box box) => Reach(box, aim => new Vector2(box.Width, box.Height) * (aim - box.Pivot));

    /// <param name="pointAt">For a box with a shape of its own: the point in it that lies at these shares of its length and width.</param>
    public Vector2? Reach(Box box, Func<Vector2, Vector2> pointAt)
    {
        IScreen screen = Get<IScreen>();
        foreach (Vector2 aim in Aims)
        {
            Vector2 pixel = PixelOf(box, pointAt(aim));
            if (
                box.Shown
                && pixel.X >= 0
                && pixel.Y >= 0
                && pixel.X < screen.Width
                && pixel.Y < screen.Height
                && Get<Pointer>().Hit(pixel) is { } hit
                && (Holds(box, hit) || !box.CatchesTaps && Holds(hit, box))
            )
                return pixel;
        }
        return null;
    }

    public Vector2 PixelOf(Node node, Vector2 point = default) =>
        Holds(Get<Stage>().Canvas, node) ? node.ToWorld(point) : Get<Camera>().ToScreen(node.ToWorld(point));

    /// <summary>Waits until it is there, within reach and at rest.</summary>
    public void Tap(string name, float atMost = 120) => Tap(() => Find(name), name, atMost);

    public void TapText(string text, float atMost = 120) => Tap(() => FindText(text), $"\"{text}\"", atMost);

    public void Tap(Box box, float atMost = 5) => Tap(() => box, box.ToString(), atMost);

    /// <summary>Only if it can be reached right now.</summary>
    public bool TryTap(Box? box)
    {
        if (box == null || Aim(() => Reach(box)) is not { } pixel)
            return false;
        TapAt(pixel);
        return true;
    }

    /// <summary>Like a person, it first sees what is there, and follows it meanwhile. What does not hear it then, it aims at anew.</summary>
    public Vector2? Aim(Func<Vector2?> reach)
    {
        bool IsReady() => reach() is not { } pixel || Get<Pointer>().Hears(pixel);

        if (!Within(MostHaste, IsReady))
        {
            _finger = default;
            Within(MostHaste, IsReady);
        }
        return reach();
    }

    public void TapAt(Vector2 pixel)
    {
        Aim(() => pixel);
        Taps++;
        Step(new Input(_finger = pixel, true));
        Run(AfterTap);
    }

    /// <summary>Presses, moves at an even pace and lets go while still moving.</summary>
    public void Drag(Vector2 from, Vector2 to, float seconds = 0.4f)
    {
        for (int frame = 0, frames = (int)MathF.Ceiling(seconds / SecondsPerFrame); frame <= frames; frame++)
            Step(new Input(_finger = Vector2.Lerp(from, to, frame / (float)frames), true));
        Run(AfterTap);
    }

    public void Wheel(Vector2 pixel, float notches, float aside = 0) =>
        Do(new Input(_finger = pixel, false) { Wheel = notches, WheelAside = aside });

    public void Escape() => Do(new Input(_finger, false, Escape: true));

    public virtual void Dispose()
    {
        game.Dispose();
        GC.SuppressFinalize(this);
    }

    private static bool Holds(Node outer, Node? inner) => inner != null && (inner == outer || Holds(outer, inner.Parent));

    private static bool IsCalled(Node node, ReadOnlySpan<char> path)
    {
        int cut = path.LastIndexOf('/');
        if (!path[(cut + 1)..].SequenceEqual(node.Name))
            return false;
        for (Node? above = node.Parent; cut >= 0 && above != null; above = above.Parent)
            if (IsCalled(above, path[..cut]))
                return true;
        return cut < 0;
    }

    private void Do(Input input)
    {
        Step(input);
        Run(AfterTap);
    }

    private void Tap(Func<Box?> find, string what, float atMost)
    {
        Vector2? pixel = null;
        bool Rests()
        {
            Vector2? before = pixel;
            pixel = find() is { } box ? Reach(box) : null;
            return pixel is { } now && before is { } then && Vector2.Distance(now, then) < 3;
        }

        if (!Within(atMost, Rests))
            throw new TimeoutException(
                find() is { } box
                    ? $"{what} can't be tapped: {Get<Pointer>().Hit(PixelOf(box))?.ToString() ?? "nothing"} is there"
                    : $"{what} is not to be seen within {atMost} s"
            );
        TapAt(pixel!.Value);
    }

    private Box? Best(IEnumerable<Box> boxes) => boxes.OrderBy(box => Reach(box) == null).FirstOrDefault();

    private void Collect(Node node)
    {
        if (!node.Shown)
            return;
        if (node is Box box)
            _seen.Add(box);
        for (int i = 0; i < node.Children.Count; i++)
            Collect(node.Children[i]);
    }
}
