namespace Marivos.Engine;

public enum MovementType
{
    Unrestricted,
    Elastic,
    Clamped,
}

/// <summary>
/// A window on content that is larger than itself, moved by dragging and by the wheel. The content hangs on its upper left
/// corner, so its X runs from 0 downwards and its Y from 0 upwards.
/// </summary>
public class ScrollRect : Box, ITouched, IDragged, IWheeled, ILateUpdate
{
    private const float WheelStep = 130;
    private const float WheelEasing = 16;
    private const float Rubber = 0.55f;

    /// <summary>In units: so far a hand may slip on what it presses. Where the list follows it, that is soon a drag.</summary>
    private const float SlipAlong = 10;
    private const float SlipAcross = 30;

    /// <summary>In units a second. What goes by faster is gone before a hand that aims at it has come down.</summary>
    private const float FastestAim = 150;

    private Vector2 _grip;
    private Vector2 _gripped;
    private Vector2 _before;
    private Vector2 _wheelLeft;
    private Vector2 _wayBefore;

    public ScrollRect() => Clips = CatchesTaps = true;

    public required Box content
    {
        get;
        init
        {
            field = value;
            value.Pivot = Vector2.UnitY;
            value.Anchor = Vector2.UnitY;
            value.Place = default;
            Add(value);
        }
    }

    public bool horizontal { get; set; }
    public bool vertical { get; set; } = true;
    public MovementType movementType { get; set; } = MovementType.Elastic;

    /// <summary>How long the content takes to spring back, in seconds.</summary>
    public float elasticity { get; set; } = 0.1f;
    public bool inertia { get; set; } = true;

    /// <summary>The share of its speed that is left after a second.</summary>
    public float decelerationRate { get; set; } = 0.135f;
    public float scrollSensitivity { get; set; } = 1;

    /// <summary>While set, dragging does nothing; the wheel still works.</summary>
    public bool cancelTouch { get; set; }
    public Vector2 velocity { get; set; }
    public bool Dragging { get; private set; }
    public bool IsSlip { get; private set; }

    /// <summary>Thrown by a finger, it still moves too fast for anybody to aim at what it holds.</summary>
    public bool GlidesBy => velocity.Length() > FastestAim;

    /// <summary>Hears the normalised position in each frame in which the content moved or a size changed.</summary>
    public Action<Vector2>? onValueChanged { get; set; }

    public bool hScrollingNeeded => Way.X > 0.01f;
    public bool vScrollingNeeded => Way.Y > 0.01f;

    /// <summary>0 at the left end.</summary>
    public float horizontalNormalizedPosition
    {
        get => hScrollingNeeded ? -content.X / Way.X : 0;
        set => SetNormalizedPosition(value, 0);
    }

    /// <summary>1 at the top.</summary>
    public float verticalNormalizedPosition
    {
        get => vScrollingNeeded ? 1 - content.Y / Way.Y : 1;
        set => SetNormalizedPosition(value, 1);
    }

    public Vector2 normalizedPosition
    {
        get => new(horizontalNormalizedPosition, verticalNormalizedPosition);
        set
        {
            horizontalNormalizedPosition = value.X;
            verticalNormalizedPosition = value.Y;
        }
    }

    /// <summary>How far the content can travel.</summary>
    private Vector2 Way => Vector2.Max(content.Extent - Extent, Vector2.Zero);
    private Vector2 Axes => new(horizontal ? 1 : 0, vertical ? 1 : 0);

    public void StopMovement() => velocity = _wheelLeft = default;

    public void SetNormalizedPosition(float value, int axis)
    {
        content.Arrange();
        content.Place = axis == 0 ? new Vector2(-value * Way.X, content.Y) : new Vector2(content.X, (1 - value) * Way.Y);
        StopMovement();
    }

    public MouseShape ShapeOver(Box target) => MouseShape.Arrow;

    /// <summary>A finger on the list holds it.</summary>
    public virtual void Touch(TouchPhase phase)
    {
        if (phase == TouchPhase.Press)
            StopMovement();
    }

    public virtual bool BeginDrag(Touch touch)
    {
        // A stroke across its way belongs to the list around it, if there is one.
        Vector2 stroke = Vector2.Abs(touch.Place - touch.Start);
        if (cancelTouch || !(stroke.X > stroke.Y ? horizontal : vertical) && Parent?.Above<ScrollRect>() != null)
            return false;
        StopMovement();
        _grip = ToLocal(touch.Place);
        _gripped = content.Place;
        Dragging = true;
        IsSlip = true;
        return true;
    }

    public virtual void Drag(Touch touch)
    {
        if (cancelTouch || !Dragging)
            return;
        Vector2 stroke = Vector2.Abs(ToLocal(touch.Place) - ToLocal(touch.Start));
        IsSlip &= stroke.X < MostSlip(horizontal && hScrollingNeeded) && stroke.Y < MostSlip(vertical && vScrollingNeeded);
        Vector2 place = _gripped + (ToLocal(touch.Place) - _grip) * Axes;
        Vector2 back = CalculateOffset(place - content.Place);
        place += back;
        if (movementType == MovementType.Elastic)
            place -= new Vector2(RubberDelta(back.X, Width), RubberDelta(back.Y, Height));
        content.Place = place;
    }

    public virtual void EndDrag(Touch touch) => Dragging = false;

    /// <summary>The wheel glides and never goes beyond an end. A row also goes with a stroke to the side.</summary>
    public void Wheel(Vector2 notches)
    {
        float aside = RunsLeftwards ? -notches.X : notches.X;
        float back = vertical ? notches.Y : notches.Y + aside;
        if (back == 0)
            return;
        velocity = default;
        _wheelLeft += (vertical ? -Vector2.UnitY : Axes) * back * WheelStep * scrollSensitivity;
    }

    public virtual void ILateUpdate(float deltaTime)
    {
        if (!Shown || deltaTime <= 0)
            return;
        if (Dragging)
            velocity = inertia ? Vector2.Lerp(velocity, (content.Place - _before) / deltaTime, MathF.Min(deltaTime * 10, 1)) : default;
        else
            Move(deltaTime);
        if (content.Place == _before && Way == _wayBefore)
            return;
        _before = content.Place;
        _wayBefore = Way;
        onValueChanged?.Invoke(normalizedPosition);
    }

    /// <summary>What brings the content, moved by so much, back within its ends.</summary>
    protected Vector2 CalculateOffset(Vector2 delta) => Within(content.Place + delta) - (content.Place + delta);

    /// <summary>The nearest place for the content that is not beyond an end.</summary>
    protected Vector2 Within(Vector2 place) =>
        movementType == MovementType.Unrestricted
            ? place
            : new Vector2(horizontal ? Math.Clamp(place.X, -Way.X, 0) : place.X, vertical ? Math.Clamp(place.Y, 0, Way.Y) : place.Y);

    protected virtual void Move(float seconds)
    {
        if (_wheelLeft != default)
            Glide(seconds);
        Vector2 back = CalculateOffset(default);
        Vector2 step = default;
        Vector2 speed = velocity * Axes;
        for (int axis = 0; axis < 2; axis++)
        {
            if (movementType == MovementType.Elastic && back[axis] != 0)
                (step[axis], speed[axis]) = Spring(back[axis], speed[axis], seconds);
            else
            {
                speed[axis] *= inertia && speed.LengthSquared() >= 10 ? MathF.Pow(decelerationRate, seconds) : 0;
                step[axis] = speed[axis] * seconds;
            }
        }
        Vector2 place = content.Place + step;
        content.Place = movementType == MovementType.Clamped ? Within(place) : place;
        velocity = content.Place == place ? speed : default; // an end that gives nothing stops it
    }

    protected override void OnShown(bool shown)
    {
        Dragging = false;
        StopMovement();
    }

    private void Glide(float seconds)
    {
        Vector2 step = _wheelLeft.Length() < 1 ? _wheelLeft : _wheelLeft * (1 - MathF.Exp(-WheelEasing * seconds));
        _wheelLeft = CalculateOffset(step) == default ? _wheelLeft - step : default;
        content.Place = Within(content.Place + step);
    }

    /// <summary>Critically damped: back as fast as can be without swinging.</summary>
    private (float Step, float Speed) Spring(float back, float speed, float seconds)
    {
        float stiffness = 2 / MathF.Max(elasticity, 0.0001f);
        float left = MathF.Exp(-stiffness * seconds);
        float push = (speed - stiffness * back) * seconds;
        float away = (push - back) * left;
        return away * back >= 0 || MathF.Abs(away) < 0.05f ? (back, 0) : (back + away, (speed - stiffness * push) * left);
    }

    private static float MostSlip(bool follows) => follows ? SlipAlong : SlipAcross;

    private static float RubberDelta(float beyond, float view) =>
        beyond == 0 ? 0 : (1 - 1 / (MathF.Abs(beyond) * Rubber / view + 1)) * view * MathF.Sign(beyond);
}

/// <summary>A flick up or down throws the content at twice the speed of the finger's last stroke.</summary>
public class AutoVelocityScrollRect : ScrollRect
{
    private const float dragLimit = 10;

    private bool _isDrag;
    private double _lastTime;
    private Vector2 _lastPos;
    private int _lastForward;

    private Clock Clock => field ??= Get<Clock>();

    public override void Drag(Touch touch)
    {
        _isDrag = MathF.Abs(touch.Step.Y) >= dragLimit;
        int forward = MathF.Sign(touch.Step.Y);
        if (forward != 0 && forward != _lastForward)
        {
            _lastForward = forward;
            _lastTime = Clock.Seconds;
            _lastPos = touch.Place;
        }
        base.Drag(touch);
    }

    public override void EndDrag(Touch touch)
    {
        // A stroke that begins and ends within one frame has no speed of its own.
        float seconds = (float)(Clock.Seconds - _lastTime);
        if (_isDrag && seconds > 0)
            velocity = (ToLocal(touch.Place) - ToLocal(_lastPos)) * 2 / seconds;
        _lastForward = 0;
        _isDrag = false;
        base.EndDrag(touch);
    }

    public override void ILateUpdate(float deltaTime)
    {
        if (float.IsNaN(content.Y))
            content.Place = velocity = default;
        base.ILateUpdate(deltaTime);
    }
}

public interface IEventSystemHelperPro
{
    void OnBeginDrag(Touch touch);
    void OnDrag(Touch touch);
    void OnEndDrag(Touch touch);
    void OnPointerClick(Touch touch);
    void OnPointerUp(Touch touch);
    void OnPointerDown(Touch touch);
}

/// <summary>Lets a screen hear of all drags and taps on its list.</summary>
public class ScrollRectPro : AutoVelocityScrollRect
{
    private IEventSystemHelperPro? _eventHelper;

    public void Init(IEventSystemHelperPro? helper) => _eventHelper = helper;

    public override void Touch(TouchPhase phase)
    {
        base.Touch(phase);
        Touch touch = Get<Pointer>().Current;
        if (phase == TouchPhase.Press)
            _eventHelper?.OnPointerDown(touch);
        else if (phase == TouchPhase.Release)
            _eventHelper?.OnPointerUp(touch);
        else if (phase == TouchPhase.Click)
            _eventHelper?.OnPointerClick(touch);
    }

    public override bool BeginDrag(Touch touch)
    {
        if (!base.BeginDrag(touch))
            return false;
        _eventHelper?.OnBeginDrag(touch);
        return true;
    }

    public override void Drag(Touch touch)
    {
        base.Drag(touch);
        _eventHelper?.OnDrag(touch);
    }

    public override void EndDrag(Touch touch)
    {
        base.EndDrag(touch);
        _eventHelper?.OnEndDrag(touch);
    }
}
