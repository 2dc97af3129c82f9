namespace Marivos;

/// <summary>
/// Drives the camera. It never jumps in play: fingers, wheel and focus move a leader and a wanted size, and the camera eases
/// after both at the end of the frame.
/// </summary>
public sealed partial class SceneViewCtrl : AbstractExecutor, IUpdate, ILateUpdate
{
    public const float SizeMinDefault = 4;
    public const float SizeMaxDefault = 9;
    public const float SizeMaxDefault_PoorPerformance = 6;
    public const float DefaultCameraSize = 9;
    public const float DecelerationRate_Close = 0;
    public const float DecelerationRate_Fast = 0.135f;
    public const float DecelerationRate_Default = 0.27f;
    public const float DecelerationRate_Slow = 0.54f;
    public const float FocusTargetSize = 5;
    public const float FocusVisitorSize = 3;
    public const float MoveLerpSpeed = 20;
    public const float ScaleLerpSpeed = 15;
    public const float EqualLimit = 0.005f;

    private const float SliderWidth = 4;

    private readonly List<UIExecutor> _maskPanels = [];
    private Lock _inputLock;
    private Lock _zoomLock;
    private Vector2[] _bounds = [];
    private Vector2[] _firstBounds = [];
    private Vector2 _leader;
    private Vector2 _focusPlace;
    private float _wantedSize;
    private float _sizeMin;
    private float _deceleration;
    private float _sliderFrom;
    private float _clampedAspect;
    private bool _ready;
    private bool _astrict;
    private bool _isSliderStart;
    private Node? _followed;
    private Box? _maskArea;
    private Action? _focusComplete;
    private Action? _closeMask;
    private Action<float>? _sizeChanged;

    /// <summary>Only who has closed it can open it again.</summary>
    private struct Lock
    {
        private string? _owner;

        public bool Held { get; private set; }

        public void Set(bool held, string id, bool reset)
        {
            if (reset || string.IsNullOrEmpty(_owner) || _owner == id)
            {
                Held = held;
                _owner = held ? id : null;
            }
        }
    }

    public float FocusLerpSpeed { get; set; } = 8;
    public float GetCurSizeMax { get; private set; } = SizeMaxDefault;
    public float SetTarSize
    {
        set
        {
            _wantedSize = value;
            _zoomPixel = null;
        }
    }

    /// <summary>A sheet has slid in from the right: the view keeps clear of it.</summary>
    public bool IsSliderStart
    {
        set => _isSliderStart = value;
    }

    /// <summary>The nearest place on the deck that is shown. The middle of the view can't be dragged off it.</summary>
    public Func<Vector2, Vector2>? Aboard { private get; set; }

    public bool IsFocus { get; private set; }
    public bool IsPaused => _inputLock.Held;
    public Vector2 ScreenCenter => new Vector2(Screen.Width, Screen.Height) / 2;

    private Camera Camera => field ??= Get<Camera>();
    private IScreen Screen => field ??= Get<IScreen>();
    private Pointer Pointer => field ??= Get<Pointer>();
    private float Aspect => Screen.Width / (float)Math.Max(1, Screen.Height);
    private bool Zooming => MathF.Abs(Camera.Size - _wantedSize) > EqualLimit;

    /// <summary>The anchors are the lower left, upper left, lower right and upper right corner. The array stays the caller's.</summary>
    public void Ready(float sizeMin, float sizeMax, float deceleration, Vector2[] boundAnchors)
    {
        _sizeMin = sizeMin;
        GetCurSizeMax = sizeMax;
        _wantedSize = sizeMax;
        _deceleration = deceleration;
        _bounds = boundAnchors;
        _firstBounds = [.. boundAnchors];
        _sliderFrom = MathF.Abs(boundAnchors[2].X + boundAnchors[0].X) / 2 - SliderWidth;
        _leader = Camera.Place;
        _clampedAspect = Aspect;
        IsFocus = false;
        _ready = true;
        LetGo();
    }

    public Camera GetMainCamera() => Camera;

    public void SetMainCamera(Vector2 pos, float size)
    {
        Camera.Place = _leader = pos;
        SetMainCameraSize(size);
        LetGo();
    }

    /// <summary>The camera has no depth of its own: it sees a port's buildings however far in front they stand.</summary>
    public void SetPortMainCameraZ(Vector2 pos, float size) => SetMainCamera(pos, size);

    public void SetMainCameraSize(float size) => Camera.Size = SetTarSize = size;

    public void MoveCamera(float x, float y) => _leader += new Vector2(x, y);

    /// <summary>While set, only placing it moves the camera.</summary>
    public void SetAstrict(bool astrict)
    {
        _astrict = astrict;
        LetGo();
    }

    public void ListenSizeChanged(Action<float> listener) => _sizeChanged += listener;

    public void RemoveSizeChanged(Action<float> listener) => _sizeChanged -= listener;

    public void Pause(bool value, string lockId, bool resetLockId = false) => _inputLock.Set(value, lockId, resetLockId);

    public void LimitZoom(bool value, string lockId, bool resetLockId = false) => _zoomLock.Set(value, lockId, resetLockId);

    public void Focus(Vector2 tarPos, float targetSize, Action? completeCb = null)
    {
        // A glide would keep the bounds in force, and a target near the edge would never be reached.
        LetGo();
        IsFocus = true;
        _focusPlace = tarPos;
        _wantedSize = targetSize;
        _focusComplete = completeCb;
    }

    public void EventFocus(Vector2 tarPos, Action? completeCb = null) => Focus(tarPos, Camera.Size, completeCb);

    public void CancelFocus()
    {
        IsFocus = false;
        _focusComplete = null;
    }

    public void CancelFocusCompleteCb() => _focusComplete = null;

    public void Follow(Node target) => _followed = target;

    public void ExitFollow() => _followed = null;

    /// <summary>While a panel is registered the scene stands still, and a drag outside the area asks it to close.</summary>
    public void SetMaskUI(UIExecutor executor, Box maskArea, Action? closeAction)
    {
        _maskPanels.AddOnce(executor);
        _maskArea = maskArea;
        _closeMask = _closeMask - closeAction + closeAction;
    }

    public void RemoveMaskUI(UIExecutor executor)
    {
        _maskPanels.Remove(executor);
        if (_maskPanels.Count == 0)
            IsMove = IsZoom = false;
    }

    /// <summary>Left, bottom, right, top. What is in view just now stays within reach.</summary>
    public void AdjustBoundLimit(Vector4 limit)
    {
        var half = new Vector2(Camera.Size * Aspect, Camera.Size);
        var low = Vector2.Min(new Vector2(limit.X, limit.Y), Camera.Place - half);
        var high = Vector2.Max(new Vector2(limit.Z, limit.W), Camera.Place + half);
        ReadOnlySpan<Vector2> corners = [low, new(low.X, high.Y), new(high.X, low.Y), high];
        corners[..Math.Min(corners.Length, _bounds.Length)].CopyTo(_bounds);
    }

    public void ResetBoundLimit() => _firstBounds.CopyTo(_bounds, 0);

    public Vector2 ScreenToWorldPoint(Vector2 pixel) => Camera.ToWorld(pixel);

    public void ILateUpdate(float deltaTime)
    {
        if (_astrict || !_ready)
            return;
        Pointer.SceneTaps = !IsMove && !IsZoom;
        if (!IsFocus && Zooming)
            Zoom(deltaTime);
        if (Zooming || IsMove || _fling == Fling.Coasting || _clampedAspect != Aspect)
            KeepInBounds();
        if (IsFocus)
            ApproachFocus(MathF.Min(1, FocusLerpSpeed * deltaTime));
        Camera.Place = Vector2.Lerp(Camera.Place, _leader, MathF.Min(1, deltaTime * MoveLerpSpeed));
    }

    private void Zoom(float deltaTime)
    {
        Vector2 before = ScreenToWorldPoint(_zoomPixel ?? ScreenCenter);
        Resize(MathF.Min(1, deltaTime * ScaleLerpSpeed));
        Vector2 slip = before - ScreenToWorldPoint(_zoomPixel ?? ScreenCenter);
        _leader += slip;
        Camera.Place = _zoomPixel == null ? Camera.Place : Clamped(Camera.Place + slip);
        KeepInBounds();
    }

    private void Resize(float share)
    {
        Camera.Size = float.Lerp(Camera.Size, _wantedSize, share);
        _sizeChanged?.Invoke(Camera.Size);
    }

    private void ApproachFocus(float share)
    {
        bool far = _followed is not { Destroyed: false } && Vector2.Distance(_leader, _focusPlace) > EqualLimit;
        bool zooming = Zooming;
        if (far)
            _leader = Vector2.Lerp(_leader, _focusPlace, share);
        if (zooming)
            Resize(share);
        if (far || zooming)
            return;
        Action? complete = _focusComplete;
        CancelFocus();
        complete?.Invoke();
    }

    private void KeepInBounds()
    {
        _leader = Clamped(_leader);
        _clampedAspect = Aspect;
        if (_isSliderStart)
            _leader += new Vector2(_leader.X > _sliderFrom ? -SliderWidth : 0, _leader.Y < 0 ? 1 : 0);
    }

    private Vector2 Clamped(Vector2 place)
    {
        if (Aboard is { } aboard)
            place = aboard(place);
        return new Vector2(
            Within(place.X, _bounds[0].X, _bounds[2].X, Camera.Size * Aspect),
            Within(place.Y, _bounds[0].Y, _bounds[1].Y, Camera.Size)
        );

        static float Within(float at, float low, float high, float half) =>
            low + half >= high - half ? (low + high) / 2 : Math.Clamp(at, low + half, high - half);
    }
}
