namespace Marivos;

// Hole, glow, hand and caption take their place and shape from the target in every frame, so they stay with it while it slides in,
// while the camera moves, and when the window or the language changes.
public sealed partial class TutorialPanel
{
    public const float glowAnimDur = 1.3f;
    public const float HandTopRightAngles = 100;
    public const float HandTopLeftAngles = 260;

    private const float HelperSize = 200;
    private const float HolePadding = 12;
    private const float HoleRounding = 34;
    private const float HandTilt = 30;
    private const float HandReach = 210;

    /// <summary>So far the fingertip reaches over the edge of a button.</summary>
    private const float Overlap = 14;
    private const float FadeSeconds = 0.15f;
    private const float IrisTime = 0.35f;
    private const float IrisStart = 160;
    private const float Patience = 1.5f;
    private const int Precision = 25;

    /// <summary>Around a planned room it is dusk already, and the room is what the player should see.</summary>
    private const float ShadeOverPlan = 0.2f;

    private Node? _target;
    private GuideSpot? _spot;
    private Func<string>? _caption;
    private Action? _helperTap;
    private float _pointedFor;
    private float _outOfReachFor;

    /// <summary>Holds all that points. It is never mirrored.</summary>
    public required Box pointing { get; init; }
    public required HollowOutImage hollowMask { get; init; }
    public required TutorialGlow glow { get; init; }
    public required TutorialHandCtrl handCtrl { get; init; }
    public required TutorialTextCtrl tutorialText { get; init; }

    /// <summary>Lies over a target in the scene and takes the tap in its place.</summary>
    public required Button helperBtn { get; init; }

    /// <summary>The pixel at the end of the finger, while it points.</summary>
    public Vector2? Fingertip => handCtrl.Shown ? handCtrl.WorldPlace : null;

    /// <summary>Nothing of it is in the way: the player is to deal with another screen.</summary>
    public bool StandsAside => !bgBtn.Active && !hollowMask.Shown;

    public override void UpdateText()
    {
        if (_caption != null && _target is Box { Destroyed: false } target)
            tutorialText.Show(_caption(), pointing, target);
    }

    protected override void OnUpdate(float deltaTime)
    {
        ShowLogin();
        if (_target != null)
            KeepPointing(_target, deltaTime);
    }

    private void KeepPointing(Node target, float deltaTime)
    {
        _pointedFor += deltaTime;
        if (!target.Destroyed)
            Follow(target);
        // A dialog that has come between the hand and its target must not lock the player out.
        _outOfReachFor = IsInReach(target) ? 0 : _outOfReachFor + deltaTime;
        pointing.Active = _outOfReachFor < Patience;
    }

    /// <summary>Shows nothing and keeps all taps.</summary>
    private void Hold()
    {
        StandAside();
        bgBtn.Active = true;
    }

    /// <summary>Shows nothing and lets all taps through.</summary>
    private void StandAside()
    {
        _target = null;
        _caption = null;
        _helperTap = null;
        hollowMask.targetRect = null;
        _speaks = bgBtn.Active = hollowMask.Active = glow.Active = helperBtn.Active = tutorialText.Active = false;
        handCtrl.Stop();
    }

    /// <summary>At a button of another screen, which gets the tap itself.</summary>
    private void PointAt(object? target, object? caption = null)
    {
        Spotlight((Box)target!);
        hollowMask.targetRect = (Box)target!;
        _caption = caption as Func<string>;
        UpdateText();
        Follow(_target!);
    }

    /// <summary>At a place in the scene. Without an action of its own, the tap goes through to what stands there.</summary>
    private void PointInScene(Node target, Action? tap, float size = HelperSize)
    {
        Spotlight(target);
        helperBtn.Extent = new Vector2(size);
        helperBtn.Active = tap != null;
        _helperTap = tap;
        hollowMask.targetRect = helperBtn;
        Follow(target);
    }

    private void Spotlight(Node target)
    {
        StandAside();
        SetAsLastSibling();
        _target = target;
        _spot = target.Children.OfType<GuideSpot>().FirstOrDefault();
        _pointedFor = 0;
        _outOfReachFor = 0;
        pointing.Active = hollowMask.Active = true;
        glow.Play();
        handCtrl.Play(Vector2.Zero, 0, 0, 0);
    }

    private void Follow(Node target)
    {
        RoundedOutline aim = target is Box { InScene: false } box ? Outline(box) : Circle(target);
        RoundedOutline hole = _spot is { Destroyed: false } ? Outline(_spot.Frame ?? _spot) : aim;
        helperBtn.Place = aim.Origin;
        float open = 1 - Ease.OutCubic(MathF.Min(1, _pointedFor / IrisTime));
        pointing.Alpha = (1 - open) * MathF.Max(0, 1 - _outOfReachFor / FadeSeconds); // nothing is there to point at
        hollowMask.Alpha = MarivosManager.I.CurDiyMode == DIYMode.Build ? ShadeOverPlan : 1;
        hollowMask.cornerSize = hole.Corner;
        hollowMask.SetTarget(hole.Origin, hole.Radius + IrisStart * open, Precision);
        glow.Around = hollowMask.Hole;
        AimHand(aim);
        if (tutorialText.Active)
            tutorialText.StandOn(pointing, hole.Origin + new Vector2(0, hole.Half.Y));
    }

    private RoundedOutline Outline(Box box)
    {
        Vector2 middle = pointing.ToLocal(box.ToWorld(box.Centre));
        Vector2 corner = pointing.ToLocal(box.ToWorld(box.Centre + box.Extent / 2));
        Vector2 half = Vector2.Abs(corner - middle) + new Vector2(HolePadding);
        float radius = MathF.Min(HoleRounding, MathF.Min(half.X, half.Y));
        return new RoundedOutline(middle, half - new Vector2(radius), radius, Precision);
    }

    private RoundedOutline Circle(Node target)
    {
        helperBtn.WorldPlace = View.GetMainCamera().ToScreen(target.ToWorld(target is Box box ? box.Centre : default));
        return new RoundedOutline(helperBtn.Place, default, helperBtn.Width / 2, Precision);
    }

    /// <summary>
    /// From below where there is room, else from the edge of the window, away from the other buttons, and then no further than over the
    /// edge: the price on a wide button stays readable, and so does the caption. Below a picture stands what it is about.
    /// </summary>
    private void AimHand(RoundedOutline hole)
    {
        Vector2 room = pointing.Extent / 2 - new Vector2(HandReach);
        Vector2 inside = Vector2.Min(hole.Half - new Vector2(HolePadding), hole.Corner + new Vector2(30)) * new Vector2(0.75f, 0.5f);
        bool below = hole.Origin.Y - inside.Y > -room.Y && _target is not Icon;
        if (!below && _target is Box { InScene: false })
            inside.X = hole.Half.X - HolePadding - Overlap;
        bool fitsLeft = hole.Origin.X - inside.X > -room.X;
        bool liesLeft = hole.Origin.X < -hole.Half.X;
        bool right = hole.Origin.X + inside.X < room.X && (below || !fitsLeft || !liesLeft);
        float angle = below
            ? right
                ? HandTilt
                : -HandTilt
            : right
                ? HandTopRightAngles
                : HandTopLeftAngles;
        handCtrl.ScaleX = right && !below ? -1 : 1; // or the thumb would point at the floor
        handCtrl.Aim(pointing.ToWorld(hole.Origin), angle, right ? inside.X : -inside.X, below ? -inside.Y : 0);
    }

    private bool IsInReach(Node target)
    {
        if (target.Destroyed)
            return false;
        if (_helperTap != null)
            return true;
        Box? hit = Get<Stage>().Canvas.Hit(helperBtn.WorldPlace);
        return target.InScene
            ? hit == null
            : target.Shown
                && hit != null
                && (hit.IsWithin(target) || target.IsWithin(hit) || hit.Above<UIPanel>() == target.Above<UIPanel>());
    }

    private void OnHelperBtnClick()
    {
        UserManager.TapVibration(10);
        Action? tap = _helperTap;
        Hold();
        tap?.Invoke();
    }
}
