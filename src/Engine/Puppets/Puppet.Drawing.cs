namespace Marivos.Engine;

// All parts go into the frame one after the other, so nobody can come between a person's arm and body.
public sealed partial class Puppet
{
    /// <summary>The prop that a swimmer has around the waist.</summary>
    public const string Ripple = "ripple";

    private Outfit? _wanted;
    private Outfit? _worn;
    private Figure? _dressedAs;
    private Aspect _aspect;
    private Matrix3x2 _feet;
    private float _enlargement;
    private Stance? _shown;

    public bool CastsShadow { get; set; } = true;

    protected override float Reach => 1.3f;

    private Pictures Pictures => field ??= Get<Pictures>();

    private Outfit Wanted
    {
        get
        {
            if (_dressedAs != Variant)
            {
                _dressedAs = Variant;
                _wanted = Get<Outfits>().Of(Variant);
            }
            return _wanted!;
        }
    }

    private Aspect AspectNow => new(Act.Back, Mirrored: (FromBody(Act.Back) * InWorld).GetDeterminant() < 0, Close: Slot < 0);

    /// <summary>The sun stays where it is, however the body is mirrored, turned or lifted by a jump.</summary>
    protected internal override void DrawShadow(Frame frame)
    {
        if (!CastsShadow)
            return;
        // Shadows are drawn before people: whoever has just become whole would lack theirs in this frame.
        _shown ??= Dress(frame.Density * Frame.Enlargement(InWorld));
        if (_shown is null or Stance.Lie or Stance.Swim)
            return;
        float size = MathF.Sqrt(MathF.Abs(InWorld.GetDeterminant())) * Variant.Physique.Neck / Physique.RegularNeck;
        frame.Put(_worn!.Shadow(_shown == Stance.Sit), new Matrix3x2(size, 0, 0, size, InWorld.M31, InWorld.M32), Light);
    }

    protected internal override void Draw(Frame frame)
    {
        Observe();
        _enlargement = Frame.Enlargement(InWorld);
        _shown = Dress(frame.Density * _enlargement);
        if (_shown is not { } stance)
        {
            Wanted.NoteGap(Stance, AspectNow);
            // Fetched together with the body, so that the frame waits once and not twice.
            ClaimBelongings(AspectNow, Urgency.InView, frame.Density * _enlargement);
            if (FaceNow() is { } look)
                Wanted.Part(look, AspectNow)?.Claim(Urgency.InView, frame.Density * _enlargement);
            return;
        }
        _skeleton.Lay(_drawnPose, _worn!.Figure.Physique, stance, _aspect.Back);
        _feet = FromBody(_aspect.Back) * InWorld;
        if (stance == Stance.Lie)
        {
            Put(frame, BodyPart.Lie, Bone.Hips);
            Put(frame, BodyPart.LieHead, Bone.Head);
            return;
        }
        Put(frame, BodyPart.Tail, Bone.Head);
        PutArms(frame, ArmLayer.BehindBody);
        if (stance == Stance.Sit)
            Put(frame, BodyPart.Lap, Bone.Hips);
        else if (stance != Stance.Swim)
        {
            PutLeg(frame, left: _aspect.Back);
            PutLeg(frame, left: !_aspect.Back);
            Put(frame, BodyPart.Hips, Bone.Hips);
        }
        Put(frame, BodyPart.Torso, Bone.Torso);
        if (stance == Stance.Swim)
            PutProp(frame, Ripple, Bone.Root);
        PutArms(frame, ArmLayer.BeforeBody);
        Put(frame, BodyPart.Head, Bone.Head);
        if (FaceNow() is { } face)
            PutFace(frame, face);
        PutArms(frame, ArmLayer.BeforeFace);
    }

    /// <summary>For somebody who waits to come on in a screen, where no prefetcher looks. It holds for a few frames.</summary>
    public void PreparePictures() => Foresee(Urgency.Near, Picture.Finest);

    /// <summary>Who is out of view is whole when the camera comes. Who walks near it will soon turn round and sit down.</summary>
    internal override void Foresee(Urgency urgency, float density)
    {
        Aspect aspect = AspectNow;
        density *= Frame.Enlargement(InWorld);
        Wanted.Claim(Stance, aspect, urgency, density);
        ClaimBelongings(aspect, urgency, density);
        if (urgency == Urgency.Far)
            return;
        foreach (Aspect side in Outfit.Aboard)
        {
            if (side != aspect && Stance != Stance.Walk)
                continue;
            Wanted.Prepare(side, Urgency.Far, density);
            ClaimProps(side, Urgency.Far, density);
        }
    }

    private protected override void OnSettled()
    {
        base.OnSettled();
        if (Slot >= 0)
            Wanted.LookRound();
    }

    private void ClaimBelongings(Aspect aspect, Urgency urgency, float density)
    {
        Wanted.Shadow(Stance == Stance.Sit).Claim(urgency, density);
        ClaimProps(aspect, urgency, density);
    }

    private void ClaimProps(Aspect side, Urgency urgency, float density)
    {
        IReadOnlyList<(string Name, Bone At)> props = Act.Motion.Props;
        for (int i = 0; i < props.Count; i++)
            Wanted.Prop(props[i].Name, side).Claim(urgency, density);
        if (Variant.Held is { } held)
            Wanted.Prop(held, side).Claim(urgency, density);
        if (Stance == Stance.Swim)
            Wanted.Prop(Ripple, side).Claim(urgency, density);
    }

    /// <summary>
    /// Chooses the pictures to draw; none while there is no whole person. Who turns, sits down or changes clothes before the new
    /// pictures have come stays as before for that moment, and does not vanish or let go of a balloon.
    /// </summary>
    private Stance? Dress(float density)
    {
        Aspect aspect = AspectNow;
        Stance stance = Stance;
        bool whole = Wanted.IsWhole(stance, aspect);
        if (whole && HoldsAll(Wanted, stance, aspect))
            return Wear(stance, aspect, density);
        bool frameWaits = Pictures.HasNewInView;
        Wanted.Claim(stance, aspect, Urgency.InView, density);
        ClaimProps(aspect, Urgency.InView, density);
        if (StayAsBefore(stance, aspect, withProps: true) is { } before)
        {
            Pictures.HasNewInView = frameWaits; // nobody sees who turns round a frame late, but a late frame is felt
            return before;
        }
        return whole ? Wear(stance, aspect, density) : StayAsBefore(stance, aspect, withProps: false);
    }

    private Stance Wear(Stance stance, Aspect aspect, float density)
    {
        _worn = Wanted;
        _aspect = aspect;
        if (aspect.Close)
            _worn.Prepare(aspect, Urgency.Near, density); // the prefetcher does not see the canvas
        return stance;
    }

    private Stance? StayAsBefore(Stance stance, Aspect aspect, bool withProps)
    {
        if (_worn == null)
            return null;
        foreach (Stance instead in (ReadOnlySpan<Stance>)[stance, Stance.Stand, Stance.Sit])
        {
            foreach (Aspect other in (ReadOnlySpan<Aspect>)[aspect, aspect with { Mirrored = !aspect.Mirrored }, _aspect])
            {
                if (!_worn.IsWhole(instead, other) || instead == Stance.Lie && other.Back)
                    continue;
                if (withProps && !HoldsAll(_worn, instead, other))
                    continue;
                _aspect = other;
                return instead;
            }
        }
        return null;
    }

    /// <summary>Whether all that is in these hands, or around the waist of a swimmer, can be drawn from this side.</summary>
    private bool HoldsAll(Outfit outfit, Stance stance, Aspect side)
    {
        IReadOnlyList<(string Name, Bone At)> props = Act.Motion.Props;
        for (int i = 0; i < props.Count; i++)
            if (!outfit.Prop(props[i].Name, side).Ready)
                return false;
        return (!Pose.Carries(Act.Motion, Variant) || outfit.Prop(Variant.Held!, side).Ready)
            && (stance != Stance.Swim || outfit.Prop(Ripple, side).Ready);
    }

    /// <summary>The head has a calm face of its own: until a blink or a smile has come, nothing is missing.</summary>
    private void PutFace(Frame frame, BodyPart face)
    {
        if (_worn!.Part(face, _aspect) is { Ready: false } late)
            late.Claim(Urgency.Near, frame.Density * _enlargement);
        else
            Put(frame, face, Bone.Head);
    }

    private void PutLeg(Frame frame, bool left)
    {
        (BodyPart part, Bone thigh) = left ? (BodyPart.ThighL, Bone.ThighL) : (BodyPart.ThighR, Bone.ThighR);
        int first = _worn!.Figure.Shorts ? 1 : 0;
        Put(frame, part + first, thigh + first);
        Put(frame, part + (1 - first), thigh + (1 - first));
    }

    private void PutArms(Frame frame, ArmLayer layer)
    {
        PutArm(frame, layer, left: _aspect.Back);
        if (layer == (_aspect.Back ? ArmLayer.BehindBody : ArmLayer.BeforeBody))
            PutHeld(frame, Bone.Prop);
        PutArm(frame, layer, left: !_aspect.Back);
    }

    private void PutArm(Frame frame, ArmLayer layer, bool left)
    {
        (BodyPart part, Bone arm, Bone hand) = left ? (BodyPart.ArmL, Bone.ArmL, Bone.HandL) : (BodyPart.ArmR, Bone.ArmR, Bone.HandR);
        if (_skeleton.Layer(arm) != layer)
            return;
        Put(frame, part, arm);
        if (_aspect.Back)
            PutHeld(frame, hand);
        Put(frame, part + 1, arm + 1);
        // From the front a fist would hide a small thing, so it lies over the hand.
        if (!_aspect.Back)
            PutHeld(frame, hand);
    }

    private void PutHeld(Frame frame, Bone hand)
    {
        IReadOnlyList<(string Name, Bone At)> props = Act.Motion.Props;
        for (int i = 0; i < props.Count; i++)
            if (props[i].At == hand)
                PutProp(frame, props[i].Name, hand);
        if (hand == Bone.HandL && Pose.Carries(Act.Motion, Variant))
            PutProp(frame, Variant.Held!, hand);
    }

    private void PutProp(Frame frame, string name, Bone bone) => frame.Put(_worn!.Prop(name, _aspect), _skeleton[bone] * _feet, Light);

    /// <summary>A limb that is stretched for a moment is not fetched finer for that.</summary>
    private void Put(Frame frame, BodyPart part, Bone bone)
    {
        if (_worn!.Part(part, _aspect) is { } picture)
            frame.Put(picture, _skeleton[bone] * _feet, _enlargement, Light);
    }
}
