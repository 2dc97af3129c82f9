/*
 * Turns a pose in depth into a flat matrix for each bone, seen from the front or from behind, and
 * sorts each arm behind the body, before it or before the face. Lay works from the root outwards,
 * because the trunk bones build on each other and the limbs on the trunk. Puppet reads the result
 * to place pictures and stuck nodes, so Lay must run first, and each call overwrites the last.
 */
namespace Marivos.Engine;

internal enum ArmLayer
{
    BehindBody,
    BeforeBody,
    BeforeFace,
}

/// <summary>A pose laid flat for one side: where the picture of each bone goes, in body units from the feet.</summary>
internal sealed class Skeleton
{
    private readonly Matrix3x2[] _bones = new Matrix3x2[(int)Bone.Prop + 1];
    private ArmLayer _left;
    private ArmLayer _right;

    public ref Matrix3x2 this[Bone bone] => ref _bones[(int)bone];

    /// <summary>Nobody writes it down: it follows from the depth of the hand.</summary>
    public ArmLayer Layer(Bone arm) => arm == Bone.ArmL ? _left : _right;

    /// <summary>
    /// A thing held in both hands is behind only if both hands are.
    /// </summary>
    public bool IsBehind(Bone bone) =>
        bone switch
        {
            Bone.HandL => _left == ArmLayer.BehindBody,
            Bone.HandR => _right == ArmLayer.BehindBody,
            Bone.Prop => IsBehind(Bone.HandL) && IsBehind(Bone.HandR),
            _ => false,
        };

    public void Lay(in Pose pose, Physique body, Stance stance, bool back)
    {
        Viewpoint eye = back ? Viewpoint.Behind : Viewpoint.Front;
        float ahead = back ? 1 : -1;
        this[Bone.Root] = Leaning(pose.Root, Vector2.Zero, ahead);
        if (stance == Stance.Lie)
        {
            LieDown(pose, body);
            return;
        }
        Vector2 hips = eye.Flat(body.HipAt);
        Vector2 waist = eye.Flat(body.WaistAt);
        this[Bone.Hips] = Leaning(pose.Hips, hips, ahead) * this[Bone.Root];
        this[Bone.Torso] = Leaning(pose.Torso, waist - hips, ahead) * this[Bone.Hips];
        this[Bone.Head] = Leaning(pose.Head, eye.Flat(body.NeckAt) - waist, ahead) * this[Bone.Torso];

        // Carries points of the resting body along with the torso: the waist moves to zero, then
        // to wherever the torso has put it. With no shift or lean anywhere in the trunk this
        // changes nothing.
        Matrix3x2 trunk = Matrix3x2.CreateTranslation(-waist) * this[Bone.Torso];
        _left = LayArm(pose.ArmL, 1, Bone.ArmL, Bone.HandL, pose.Tilts.X);
        _right = LayArm(pose.ArmR, -1, Bone.ArmR, Bone.HandR, pose.Tilts.Y);
        Vector2 between = (this[Bone.HandL].Translation + this[Bone.HandR].Translation) / 2;
        this[Bone.Prop] = Leaning(new Vector3(0, 0, pose.Tilts.Z), between, ahead);

        Matrix3x2 seat = Matrix3x2.CreateTranslation(-hips) * this[Bone.Hips];
        LayLeg(pose.LegL, 1, Bone.ThighL, Bone.FootL);
        LayLeg(pose.LegR, -1, Bone.ThighR, Bone.FootR);

        ArmLayer LayArm(Limb arm, int side, Bone upper, Bone hand, float tilt)
        {
            Limb rest = Limb.Arm(body, side);
            Vector3 shoulder = body.ShoulderAt(side);
            Vector3 palm = shoulder + arm.Upper + arm.Lower * 1.12f;
            this[upper] = Fit(eye.Flat(rest.Upper), eye.Flat(arm.Upper), eye.Flat(shoulder), 0.62f) * trunk;
            this[upper + 1] = Fit(eye.Flat(rest.Lower), eye.Flat(arm.Lower), eye.Flat(shoulder + arm.Upper), 0.8f) * trunk;
            // Only the place follows the trunk; the turn comes from the tilt alone, so a leaning
            // torso does not tip what is held.
            this[hand] = Leaning(new Vector3(0, 0, tilt), Vector2.Transform(eye.Flat(palm), trunk), ahead);
            // Grows towards the viewer, measured level. At face height a palm at 0.1 goes before
            // the face, one at 0.05 only before the body; below zero it is behind at any height.
            float depth = Vector3.Dot(palm, Vector3.Normalize(eye.Back with { Y = 0 }));
            return depth < 0 ? ArmLayer.BehindBody
                : palm.Y > body.Neck - 0.04f && depth > 0.09f ? ArmLayer.BeforeFace
                : ArmLayer.BeforeBody;
        }

        void LayLeg(Limb leg, int side, Bone upper, Bone foot)
        {
            Limb rest = Limb.Leg(body, side);
            Vector3 hip = body.ThighAt(side);
            this[upper] = Fit(eye.Flat(rest.Upper), eye.Flat(leg.Upper), eye.Flat(hip), 0.62f) * seat;
            this[upper + 1] = Fit(eye.Flat(rest.Lower), eye.Flat(leg.Lower), eye.Flat(hip + leg.Upper), 0.85f) * seat;
            // Sits at the end of the shin as drawn, after Fit has limited its stretch, so the two
            // stay joined.
            this[foot] = Matrix3x2.CreateTranslation(Vector2.Transform(eye.Flat(rest.Lower), this[upper + 1]));
        }
    }

    private void LieDown(in Pose pose, Physique body)
    {
        Matrix3x2 bed = Matrix3x2.CreateTranslation(0, Physique.Seat + 0.06f + pose.Hips.Y) * this[Bone.Root];
        // The body lies as one picture, so the bones after the first share one matrix; the head
        // then gets its own.
        _bones.AsSpan(1).Fill(bed);
        this[Bone.Head] = Leaning(pose.Head - new Vector3(0, 0, 24), Viewpoint.Lying.Flat(body.NeckAt - body.HipAt), -1) * bed;
    }

    private static Matrix3x2 Leaning(Vector3 shiftAndLean, Vector2 at, float ahead)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(shiftAndLean.Z) * -ahead);
        // Positive lean tips forwards on either side: 10 degrees become -10 from behind, towards
        // +X, and +10 from the front, towards -X.
        return new Matrix3x2(cos, sin, -sin, cos, at.X + shiftAndLean.X * ahead, at.Y + shiftAndLean.Y);
    }

    /// <summary>
    /// Turns and stretches a picture until its bone at rest falls on the wanted one. Turned alone it would be a paper doll.
    /// </summary>
    private static Matrix3x2 Fit(Vector2 rest, Vector2 wanted, Vector2 at, float shortest)
    {
        float length = wanted.Length();
        float stretch = Math.Clamp(length / rest.Length(), shortest, 1.6f);
        Vector2 from = Vector2.Normalize(rest);
        Vector2 to = length > 1e-5f ? wanted / length : from;
        // The first matrix turns the resting bone onto the X axis, the second stretches along X
        // only and turns it to the wanted direction, so the width stays. A bone of 0.2 wanted at
        // 0.1 with shortest 0.62 is drawn 0.124 long.
        return new Matrix3x2(from.X, -from.Y, from.Y, from.X, 0, 0)
            * new Matrix3x2(to.X * stretch, to.Y * stretch, -to.Y, to.X, at.X, at.Y);
    }
}
