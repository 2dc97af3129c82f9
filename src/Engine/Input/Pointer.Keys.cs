namespace Marivos.Engine;

// Keys do what a finger does, and reach no further than one: whatever covers the place of that finger keeps them off.
public sealed partial class Pointer
{
    /// <summary>Pressed down in this frame.</summary>
    public bool Escape { get; private set; }
    public Key Keys { get; private set; }
    public string Typed { get; private set; } = "";

    /// <summary>Where the arrow keys lead the view in this frame.</summary>
    public Vector2 Steering { get; private set; }

    /// <summary>Plus and minus of this frame, in notches of the wheel.</summary>
    public int Pinch { get; private set; }

    /// <summary>The field that was focused last. As long as it still is, all keys are its own.</summary>
    internal TextInput? Typist { get; set; }

    private Vector2 Middle => stage.Canvas.ToWorld(stage.Canvas.Centre);

    private void TakeKeys(Input input)
    {
        Escape = input.Escape;
        Keys = input.Keys;
        Typed = input.Typed ?? "";
        Steering = default;
        Pinch = 0;
        if (Escape && Listener<IEscaped>(stage.Canvas.Hit(Middle)) is { } notice)
        {
            Escape = false;
            Stage.Guard(notice, static front => front.Escape());
        }
        if (Typist is { Focused: true, Shown: true } || _grips.Count > 0)
            return;
        if ((Keys & Key.Enter) != 0 || Typed.Contains(' '))
            GoOn();
        Steer(input.Arrows);
    }

    private void Steer(Vector2 arrows)
    {
        // On many keyboards the plus shares its key with the equals sign, and needs Shift.
        int pinch = Typed.AsSpan().Count('+') + Typed.AsSpan().Count('=') - Typed.AsSpan().Count('-');
        if (arrows == default && pinch == 0 || IsOverCanvas(Middle))
            return;
        Steering = arrows == default ? default : Vector2.Normalize(arrows);
        Pinch = pinch;
    }

    private void GoOn()
    {
        if (stage.Canvas.All<Button>().FindLast(button => button.GoesOn && IsInReach(button)) is not { } front)
            return;
        if (!Hears(front, front.ToWorld(front.Centre)))
            return;
        foreach (TouchPhase phase in (TouchPhase[])[TouchPhase.Press, TouchPhase.Release, TouchPhase.Click])
            Stage.Guard((front, phase), static told => told.front.Touch(told.phase));
    }

    /// <summary>The middle of a backdrop may lie under its own dialog, so its rim counts too.</summary>
    private bool IsInReach(Button button)
    {
        const float NearRim = 0.49f;
        return Reaches(button.Centre) || Reaches(button.Centre - button.Extent * NearRim);

        bool Reaches(Vector2 point) => Listener<ITouched>(stage.Canvas.Hit(button.ToWorld(point))) == button;
    }
}
