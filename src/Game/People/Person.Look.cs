namespace Marivos;

/// <param name="Body">Holds the puppet and what it carries, and is mirrored for the facing.</param>
/// <param name="Storey">Holds the body and all that floats over it, as high as the floor under their feet.</param>
/// <param name="Content">All that is seen of somebody. Hidden, they go on living.</param>
public sealed record PersonParts(Puppet Puppet, Node Body, WorkProgressView Bubble, Node Storey, Node Content);

// The body, and the bubble over it.
public abstract partial class Person
{
    private const float SlideSeconds = 0.22f;
    private const float SillCells = 0.55f;

    private Action? _completeAction;
    private Vector2 _slideFrom;
    private (Vector2 Place, double Z)? _besideSeat;

    public required PersonParts Parts
    {
        get;
        init
        {
            field = value;
            Add(value.Content);
            value.Puppet.Completed += _ => OnAnimationComplete();
        }
    }

    public Puppet PersonSk => Parts.Puppet;
    public Node content => Parts.Content;
    public Node animCon => Parts.Body;
    public WorkProgressView WorkProgressView => Parts.Bubble;

    public bool IsSeated => _besideSeat != null;

    /// <summary>How far above their place they are seen: upstairs, in a bath.</summary>
    public float Elevation
    {
        get => Parts.Storey.Y;
        set => Parts.Storey.Y = value;
    }

    private Sequence Slide =>
        field ??= content
            .Animate(MarivosManager.ANIMKEY)
            .Append(SlideSeconds, share => content.Place = _slideFrom * (1 - share), Ease.OutQuad);

    /// <summary>On a stage, a stair or an upper floor, which then takes their shadow. The ground floor has the height 0.</summary>
    public void StandAtHeight(float height)
    {
        Elevation = height;
        Raised = height > 0;
    }

    public void PlayAnimation(string animName, bool filpX) => PlayAnimation(animName, filpX, true);

    /// <summary>What is playing already goes on, and only turns.</summary>
    public virtual void PlayAnimation(string animName, bool filpX, bool loop, Action? Cb = null)
    {
        FlipX(filpX);
        if (animName != PersonSk.Playing || !loop || !PersonSk.Loops || Cb != null)
            Play(animName, loop, Cb);
    }

    /// <summary>A movement by its name without a side, such as "walk" or "sit".</summary>
    public void Face(PersonDir dir, string movement)
    {
        if (dir.IsSlanted)
            PlayAnimation(PersonSk.Figure.MotionNames.Sided(movement, dir.ShowsBack), dir.IsMirrored);
    }

    /// <summary>Whenever a walk turns.</summary>
    public virtual void ChangePlayerAnimation(PersonDir dir) => Face(dir, "walk");

    /// <summary>At the end of a walk. None keeps the facing.</summary>
    public virtual void StopAnimation(PersonDir dir) => Face(dir == PersonDir.None ? _curDir : dir, "idle");

    /// <summary>From where they stand beside a chair, a bed or a pool onto it, facing as it does.</summary>
    public void SitOn(BITrigger place, string movement = "sit")
    {
        BITrigger seat = place.Relates is [var first, ..] ? first : place;
        Leave();
        _besideSeat ??= (Place, Z);
        SlideTo(Parent!.ToLocal(seat.WorldPlace), seat.WorldZ - Parent.WorldZ);
        Face(seat.StandDirA, movement);
    }

    /// <summary>The seat has been moved while they sit on it.</summary>
    public void MoveWithSeat(BITrigger place)
    {
        Vector2 beside = Parent!.ToLocal(place.StandAPos);
        _besideSeat = (beside, Ground!.DepthAt!(beside));
        WorldPlace = place.Relates[0].WorldPlace;
        WorldZ = place.Relates[0].WorldZ;
    }

    /// <summary>Onto a bed or a long chair. People lie flat only with their feet towards the viewer; otherwise they lean back.</summary>
    public void Recline(BITrigger place) => SitOn(place, place.Relates[0].StandDirA.ShowsBack ? "halfrecline" : "sleep");

    /// <summary>For a delay: the step from before a door or a curtain onto its sill.</summary>
    public Action<float> SteppingInto(BITrigger booth)
    {
        Face(booth.StandDirA, "walk");
        var step = new Vector2(booth.StandDirA.IsMirrored ? -1 : 1, booth.StandDirA.ShowsBack ? 1 : -1) * Cells.ToUnits(new(SillCells, 0));
        return this.Moving(Place, Place + step);
    }

    public void StepOutOf(BITrigger booth)
    {
        ShowPlayer(true);
        SlideTo(Parent!.ToLocal(booth.StandAPos), Z);
    }

    /// <summary>Back to where they stood before they sat down.</summary>
    public void GetUp()
    {
        if (_besideSeat is var (place, z))
            SlideTo(place, z);
        _besideSeat = null;
        Play(PersonSk.Playing.StartsWith("back_", StringComparison.Ordinal) ? "back_idle" : "front_idle", true);
    }

    /// <summary>For the rules they are there at once; the eye sees them get there.</summary>
    public void SlideTo(Vector2 place, double z)
    {
        Vector2 seen = content.WorldPlace;
        Place = place;
        Z = z;
        content.WorldPlace = seen;
        _slideFrom = content.Place;
        content.StopAnimations();
        Slide.Restart();
    }

    public void FlipX(bool filpX) => animCon.ScaleX = filpX ? -1 : 1;

    public void SetAnimConZ(double z)
    {
        animCon.Place = default;
        animCon.Z = z;
    }

    public void RotateAnimCon(float angles) => animCon.Rotation = angles;

    public void PauseAnim(bool isPause) => PersonSk.Speed = isPause ? 0 : MarivosManager.I.GameSpeed;

    public virtual void AnimSpeed(float speed)
    {
        if (!MarivosManager.I.PauseMark)
            PersonSk.Speed = speed;
    }

    public float GetAnimDua(string animName) => PersonSk.Length(animName);

    public void ShowPlayer(bool show)
    {
        PersonSk.Active = show;
        HideShadow(!show);
    }

    public void ShowContent(bool isShow) => content.Active = isShow;

    public virtual void HideShadow(bool hide) => PersonSk.CastsShadow = !hide;

    public void ShowWorkProgress(bool anim) => WorkProgressView.ShowWorkProgress(anim);

    public void ShowProgressCon(bool show) => WorkProgressView.ShowProgresCon(show);

    public void HideProgress(bool anim) => WorkProgressView.HideProgress(anim);

    public void SetWorkProgress(float progress) => WorkProgressView.SetWorkProgress(progress);

    public void SetProgressCoin(int coin) => WorkProgressView.SetCoin(coin);

    public void PlayAddCoinAnim(int coin) => WorkProgressView.PlayAddCoinAnim(coin);

    public void PlayCollectCoinAnim() => WorkProgressView.PlayCollectCoinAnim();

    public Node WorkProgressTutPoint() => WorkProgressView.TutPoint;

    /// <summary>From its start. The callback comes once, after the first pass. False, and nothing changes, for an unknown name.</summary>
    protected bool Play(string animName, bool loop, Action? completeAction = null)
    {
        if (!PersonSk.Play(animName, loop))
            return false;
        _completeAction = completeAction;
        return true;
    }

    private void OnAnimationComplete()
    {
        Action? action = _completeAction;
        _completeAction = null;
        action?.Invoke();
    }
}
