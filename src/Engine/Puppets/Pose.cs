namespace Marivos.Engine;

/// <summary>Both halves of an arm or a leg, each from its joint to the next, in depth.</summary>
internal readonly record struct Limb(Vector3 Upper, Vector3 Lower)
{
    public static Limb Arm(Physique body, int side) =>
        new(body.ElbowAt(side) - body.ShoulderAt(side), body.WristAt(side) - body.ElbowAt(side));

    public static Limb Leg(Physique body, int side) => new(body.KneeAt(side) - body.ThighAt(side), body.AnkleAt(side) - body.KneeAt(side));

    public static Limb Lerp(Limb from, Limb to, float share) =>
        new(Vector3.Lerp(from.Upper, to.Upper, share), Vector3.Lerp(from.Lower, to.Lower, share));

    /// <summary>Bent so that it ends there, with its joint towards the hint; stretched a little for what is out of reach.</summary>
    public Limb Reaching(Vector3 end, Vector3 hint)
    {
        float upper = Upper.Length();
        float lower = Lower.Length();
        float far = MathF.Max(end.Length(), 0.001f);
        Vector3 along = end / far;
        if (far >= upper + lower)
        {
            float stretch = MathF.Min(far / (upper + lower), 1.5f);
            return new Limb(along * upper * stretch, along * lower * stretch);
        }
        float cos = Math.Clamp((upper * upper + far * far - lower * lower) / (2 * upper * far), -1, 1);
        Vector3 joint = (along * cos + Vector3.Normalize(hint - along * Vector3.Dot(hint, along)) * MathF.Sqrt(1 - cos * cos)) * upper;
        return new Limb(joint, end - joint);
    }
}

/// <summary>
/// A body at one moment, from no side in particular. Limbs are kept as directions in depth, so any two poses blend. Each bone
/// of the trunk has its shift forwards, its shift upwards and its lean in degrees.
/// </summary>
internal struct Pose
{
    /// <summary>Where a hand carries the thing that belongs to its owner.</summary>
    private static readonly Vector3 Carrying = new(0.245f, -0.135f, 0.05f);

    public Vector3 Root;
    public Vector3 Hips;
    public Vector3 Torso;
    public Vector3 Head;
    public Limb ArmL;
    public Limb ArmR;
    public Limb LegL;
    public Limb LegR;

    /// <summary>The tilt of what is in the left hand, in the right one, and in both.</summary>
    public Vector3 Tilts;

    public Pose(Motion motion, float phase, Figure figure, Gait gait)
    {
        Physique body = figure.Physique;
        Root = Trunk(Bone.Root);
        Hips = Trunk(Bone.Hips);
        Torso = Trunk(Bone.Torso);
        Head = Trunk(Bone.Head);
        Tilts = new Vector3(At(Bone.HandL, Channel.Lean), At(Bone.HandR, Channel.Lean), At(Bone.Prop, Channel.Lean));
        if (motion.Stance == Stance.Walk)
        {
            Hips.Y += gait.Bob;
            Torso.Z += 3 * gait.Haste;
        }
        else if (motion.Stance == Stance.Sit)
            Hips.Y += (Physique.Seat + body.Leg - body.Hip) * Viewpoint.Front.Up.Y;
        else if (motion.Stance == Stance.Swim)
            Hips.Y -= 0.045f + body.Hip * Viewpoint.Front.Up.Y;

        ArmL = Carries(motion, figure) ? Reach(1, Carrying) : Arm(1, Bone.ArmL, Bone.HandL);
        ArmR = Arm(-1, Bone.ArmR, Bone.HandR);
        float risen = Hips.Y / Viewpoint.Front.Up.Y;
        LegL = Leg(1, Bone.ThighL, Bone.FootL);
        LegR = Leg(-1, Bone.ThighR, Bone.FootR);

        float At(Bone bone, Channel channel) => motion.At(bone, channel, phase);
        Vector3 Trunk(Bone bone) => new(At(bone, Channel.X), At(bone, Channel.Y), At(bone, Channel.Lean));
        Vector3 Sent(Bone end, int side) => new(At(end, Channel.Out) * side, At(end, Channel.Up), At(end, Channel.Fore));

        Limb Reach(int side, Vector3 fromNeck) =>
            Limb.Arm(body, side).Reaching(body.NeckAt + fromNeck - body.ShoulderAt(side), new Vector3(side * 0.75f, -1, -0.35f));

        Limb Arm(int side, Bone upper, Bone hand) =>
            motion.Sends(hand) ? Reach(side, Sent(hand, side)) : Turned(Limb.Arm(body, side), upper, side);

        Limb Leg(int side, Bone upper, Bone foot)
        {
            Limb rest = Limb.Leg(body, side);
            if (motion.Stance != Stance.Walk && !motion.Sends(foot))
                return Turned(rest, upper, side);
            Vector3 step = motion.Stance == Stance.Walk ? gait.Foot(side, body) : Sent(foot, side);
            return rest.Reaching(rest.Upper + rest.Lower + step - Vector3.UnitY * risen, new Vector3(side * 0.15f, 0.3f, 1));
        }

        Limb Turned(Limb rest, Bone upper, int side) =>
            new(Bend(rest.Upper, upper, side), Bend(Bend(rest.Lower, upper + 1, side), upper, side));

        Vector3 Bend(Vector3 limb, Bone bone, int side)
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(At(bone, Channel.Swing)));
            limb = new Vector3(limb.X, limb.Y * cos + limb.Z * sin, limb.Z * cos - limb.Y * sin);
            (sin, cos) = MathF.SinCos(float.DegreesToRadians(At(bone, Channel.Lift)) * side);
            return new Vector3(limb.X * cos - limb.Y * sin, limb.Y * cos + limb.X * sin, limb.Z);
        }
    }

    /// <summary>The left hand is free for the figure's own thing.</summary>
    public static bool Carries(Motion motion, Figure figure) =>
        figure.Held != null && motion.Props.Count == 0 && motion.Stance is Stance.Stand or Stance.Walk && !motion.Sends(Bone.HandL);

    public static Pose Lerp(in Pose from, in Pose to, float share) =>
        new()
        {
            Root = Vector3.Lerp(from.Root, to.Root, share),
            Hips = Vector3.Lerp(from.Hips, to.Hips, share),
            Torso = Vector3.Lerp(from.Torso, to.Torso, share),
            Head = Vector3.Lerp(from.Head, to.Head, share),
            Tilts = Vector3.Lerp(from.Tilts, to.Tilts, share),
            ArmL = Limb.Lerp(from.ArmL, to.ArmL, share),
            ArmR = Limb.Lerp(from.ArmR, to.ArmR, share),
            LegL = Limb.Lerp(from.LegL, to.LegL, share),
            LegR = Limb.Lerp(from.LegR, to.LegR, share),
        };
}
