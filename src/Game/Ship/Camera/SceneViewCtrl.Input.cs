/*
 * Turns fingers, wheel, pinch and steering into changes of _leader and _wantedSize, which
 * ILateUpdate then eases the camera towards. Update first copies the frame's touches, then stops
 * if the view is locked, following or focusing, lets an open mask close, and only then drags,
 * steers, zooms and glides. _fling links these steps: Pull sets Tracking, lifting the finger in
 * Drag turns that into Coasting, and Coast moves the leader until it is slow. Zooming, steering or
 * a rest sets it back to Idle.
 */
namespace Marivos;

public sealed partial class SceneViewCtrl
{
    public const int DefaultPixelDragThreshold = 10;
    public const float ScaleMulti = 0.5f;
    public const float StationaryThreshold = 0.05f;

    private const float SizeOfANotch = 0.5f;

    /// <summary>In heights of the view a second.</summary>
    private const float SteeringSpeed = 0.9f;
    private const float FlingShare = 0.6f;
    private const float SlowestGlide = 0.01f;

    private readonly List<Touch> _touches = [];
    private readonly HashSet<int> _resting = [];
    private readonly HashSet<int> _onCanvas = [];
    private Fling _fling;
    private Vector2 _grabbedPixel;
    private Vector2 _grabbedLeader;
    private Vector2 _strokePixel;
    private Vector2 _strokeDirection;
    private Vector2 _velocity;
    private Vector2? _zoomPixel;
    private double _strokeTime;
    private double? _restingSince;
    private float _pinch;

    private enum Fling
    {
        Idle,
        Tracking,
        Coasting,
    }

    public bool IsMove { get; private set; }
    public bool IsZoom { get; private set; }

    private Clock Clock => field ??= Get<Clock>();
    /// <summary>
    /// Camera.Size is half the view's height, so at size 9 on 900 pixels a pixel is 18 / 900 = 0.02
    /// units.
    /// </summary>
    private float UnitsPerPixel => Camera.Size * 2 / Math.Max(1, Screen.Height);

    public static bool PointerClickIsValid(Touch touch) => Vector2.Distance(touch.Place, touch.Start) < DefaultPixelDragThreshold;

    /// <summary>The fingers of this frame. One that has not yet left the place where it came down counts as resting.</summary>
    public IReadOnlyList<Touch> GetTouches() => _touches;

    public void Update(float deltaTime)
    {
        // Runs even when the rest is skipped, so GetTouches and the two id sets don't miss a
        // finger that comes down while the view is locked.
        ReadTouches();
        if (_astrict || !_ready)
            return;
        if (_followed is { Destroyed: false })
            _leader = _followed.WorldPlace;
        if (_followed is { Destroyed: false } || IsFocus || IsPaused)
        {
            LetGo();
            return;
        }
        bool movesWithoutFinger = Pointer.Wheel != 0 || Pointer.Pinch != 0 || Pointer.Steering != default;
        if (_maskPanels.Count > 0 && (movesWithoutFinger || _touches.Exists(TurnsAwayFromMask)))
        {
            // Cleared before the call, so it runs once and may itself register a new mask.
            Action? close = _closeMask;
            _closeMask = null;
            close?.Invoke();
        }
        if (_maskPanels.Count > 0 && _touches.Count > 0)
            return;
        if (_touches.Count == 1 && !_onCanvas.Contains(_touches[0].Id))
            Drag(_touches[0]);
        else
            IsMove = false;
        if (Pointer.Steering != default && _maskPanels.Count == 0)
            Steer(deltaTime);
        if (!_zoomLock.Held)
            HandleZoom(deltaTime);
        IsZoom &= _touches.Count > 1;
        if (_fling == Fling.Coasting)
            Coast(deltaTime);
    }

    private void LetGo()
    {
        IsMove = false;
        IsZoom = false;
        _fling = Fling.Idle;
        _zoomPixel = null;
        // ILateUpdate sets this too, but not while _astrict holds, so a drag cut short would leave
        // scene taps off.
        Pointer.SceneTaps = true;
    }

    private void ReadTouches()
    {
        _touches.Clear();
        for (int i = 0; i < Pointer.Touches.Count; i++)
        {
            Touch touch = Pointer.Touches[i];
            if (touch.Phase == FingerPhase.Began)
            {
                _resting.Add(touch.Id);
                _onCanvas.Remove(touch.Id);
                if (Pointer.IsOverCanvas(touch.Place))
                    _onCanvas.Add(touch.Id);
            }
            // Not undone before the next Began: a finger that goes 12 pixels out and comes back to
            // 3 is still dragging.
            if (!PointerClickIsValid(touch))
                _resting.Remove(touch.Id);
            bool trembles = touch.Phase == FingerPhase.Moved && _resting.Contains(touch.Id);
            _touches.Add(trembles ? touch with { Phase = FingerPhase.Stationary } : touch);
        }
    }

    /// <summary>A drag beside the open bubble, or a press on the scene.</summary>
    private bool TurnsAwayFromMask(Touch touch) =>
        !_maskArea!.Covers(touch.Place) && (touch.Phase == FingerPhase.Moved || !_onCanvas.Contains(touch.Id));

    private void Drag(Touch touch)
    {
        switch (touch.Phase)
        {
            case FingerPhase.Moved:
                Pull(touch);
                return;
            case FingerPhase.Stationary:
                if (Clock.Seconds - (_restingSince ??= Clock.Seconds) > StationaryThreshold)
                {
                    _fling = Fling.Idle;
                    // Makes the next move start a new stroke, so the wait doesn't count in the
                    // release speed.
                    _strokeDirection = default;
                }
                return;
            case FingerPhase.Ended when _fling == Fling.Tracking && Clock.Seconds > _strokeTime:
                // Average speed since the last turn: 100 pixels in 0.2 seconds at 0.02 units each
                // give 2 * 0.6 / 0.2 = 6 units a second. The check against _strokeTime keeps the
                // divisor above zero.
                _velocity = (touch.Place - _strokePixel) * UnitsPerPixel * FlingShare / (float)(Clock.Seconds - _strokeTime);
                _fling = Fling.Coasting;
                break;
            default:
                _fling = Fling.Idle;
                break;
        }
        IsMove = false;
        _restingSince = null;
        _strokeDirection = default;
    }

    private void Pull(Touch touch)
    {
        if (!IsMove)
        {
            IsMove = true;
            _grabbedPixel = touch.Place;
            _grabbedLeader = _leader;
            _zoomPixel = null;
        }
        _restingSince = null;
        ShipAndWharfManager.I.SetShipRate(Camera.Place.Y);
        // Measured from the grab rather than added up per frame, and subtracted so that the scene
        // goes with the finger: 50 pixels to the right at 0.02 units put the leader 1 unit to the
        // left.
        _leader = _grabbedLeader - (touch.Place - _grabbedPixel) * UnitsPerPixel;
        if (_deceleration <= 0)
            return;
        _fling = Fling.Tracking;
        // An axis without a step keeps its last sign, so a step of (3, 0) after (1, 1) is no turn.
        // A real turn restarts the stroke, and only the last stretch sets the glide.
        var direction = new Vector2(
            touch.Step.X == 0 ? _strokeDirection.X : MathF.Sign(touch.Step.X),
            touch.Step.Y == 0 ? _strokeDirection.Y : MathF.Sign(touch.Step.Y)
        );
        if (direction != _strokeDirection)
        {
            _strokeDirection = direction;
            _strokeTime = Clock.Seconds;
            _strokePixel = touch.Place;
        }
    }

    private void Steer(float deltaTime)
    {
        _fling = Fling.Idle;
        ShipAndWharfManager.I.SetShipRate(Camera.Place.Y);
        // Clamped here because steering alone doesn't make ILateUpdate call KeepInBounds.
        _leader = Clamped(_leader + Pointer.Steering * (Camera.Size * 2 * SteeringSpeed * deltaTime));
    }

    private void HandleZoom(float deltaTime)
    {
        if (Pointer.Pinch != 0 && _maskPanels.Count == 0)
            ZoomBy(-Pointer.Pinch * SizeOfANotch, ScreenCenter);
        if (Pointer.Wheel != 0 && !IsMove && _maskPanels.Count == 0)
            ZoomBy(-Pointer.Wheel * SizeOfANotch, Pointer.Place);
        if (GetTouches() is not [var first, var second, ..])
            return;
        _fling = Fling.Idle;
        if (first.Phase != FingerPhase.Moved && second.Phase != FingerPhase.Moved)
            return;
        float apart = Vector2.Distance(first.Place, second.Place);
        // The first moving frame only stores the distance, since _pinch is stale until IsZoom is
        // set.
        if (IsZoom)
            ZoomBy((_pinch - apart) * ScaleMulti * deltaTime, (first.Place + second.Place) / 2);
        IsZoom = true;
        _pinch = apart;
    }

    /// <summary>What lies under the pixel stays there.</summary>
    private void ZoomBy(float change, Vector2 pixel)
    {
        _wantedSize = Math.Clamp(_wantedSize + change, _sizeMin, GetCurSizeMax);
        _zoomPixel = pixel;
        _fling = Fling.Idle;
    }

    private void Coast(float deltaTime)
    {
        // _deceleration is the share of speed left after one second, whatever the frame rate: at
        // 0.135, 6 units a second fall to 0.81.
        _velocity *= MathF.Pow(_deceleration, deltaTime);
        if (_velocity.Length() > SlowestGlide)
            _leader -= _velocity * deltaTime;
        else
            _fling = Fling.Idle;
    }
}
