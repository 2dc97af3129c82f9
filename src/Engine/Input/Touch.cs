namespace Marivos.Engine;

public enum FingerPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Canceled,
}

/// <summary>A finger in this frame, in pixels: where it is, how far it has come since the last frame, where it came down.</summary>
public readonly record struct Touch(int Id, Vector2 Place, Vector2 Step, Vector2 Start, FingerPhase Phase);

/// <summary>Every press is followed by one release. Between them the finger may leave; after them, if it did not drag, it clicks.</summary>
public enum TouchPhase
{
    Press,
    Release,
    Click,
    Leave,
}

public enum MouseShape
{
    Arrow,
    Hand,
    Caret,
}

/// <summary>Hears of taps on itself, and on all below it that catch them but can't hear: see <see cref="Pointer.Target"/>.</summary>
public interface ITouched
{
    void Touch(TouchPhase phase);

    /// <summary>A hand wherever a click would do something.</summary>
    MouseShape ShapeOver(Box target) => MouseShape.Hand;

    /// <summary>A click where the finger is now does nothing: the hand may have meant what is beside it.</summary>
    bool IsMissed(Box target) => ShapeOver(target) == MouseShape.Arrow;

    /// <summary>Who only taps on in this place does not mean it: see Pointer.Aim.cs.</summary>
    bool WantsPause => false;
}

/// <summary>Is no screen, but stands in front of them: while it covers the middle of the window, the back key ends here.</summary>
public interface IEscaped
{
    void Escape();
}

/// <summary>Hears when the mouse comes over it or something below it, and when it goes.</summary>
public interface IHovered
{
    void Hover(bool over);
}

/// <summary>Is offered the drags that begin on it or below it.</summary>
public interface IDragged
{
    /// <summary>False hands the drag to the next one further up, as a row does with a drag along its column.</summary>
    bool BeginDrag(Touch touch);

    /// <summary>Until now the hand has only slipped on what it presses, and may still click it.</summary>
    bool IsSlip => false;

    void Drag(Touch touch);
    void EndDrag(Touch touch);
}

/// <summary>Hears the wheel while the mouse is over it or something below it.</summary>
public interface IWheeled
{
    /// <param name="notches">Y away from the player; X to the left, from a touch pad or a wheel that tilts.</param>
    void Wheel(Vector2 notches);
}
