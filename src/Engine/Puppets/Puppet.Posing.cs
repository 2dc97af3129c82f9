namespace Marivos.Engine;

// The signs of life. Nothing here is known to the rules, so it may depend on what the camera has seen.
public sealed partial class Puppet
{
    private const float BlendSeconds = 0.16f;

    /// <summary>After so many frames out of view, nothing of the last pose counts any more.</summary>
    private const int LongUnseen = 4;

    private readonly Gait _gait = new();
    private readonly Skeleton _skeleton = new();
    private double _age;
    private double _drawnAt;
    private double _blendBegan = double.NegativeInfinity;
    private Pose _drawnPose;
    private Pose _blendFrom;
    private Vector2 _drawnPlace;
    private int _unseen = LongUnseen;

    /// <summary>From 0 to 1: no two neighbours breathe, blink and step together.</summary>
    private float _temper;

    private void BeginBlend()
    {
        _blendFrom = _drawnPose;
        _blendBegan = _unseen < LongUnseen ? _age : double.NegativeInfinity;
    }

    /// <summary>Takes note of the time and the way since it was last drawn.</summary>
    private void Observe()
    {
        Vector2 place = InWorld.Translation;
        float seconds = (float)(_age - _drawnAt);
        if (_temper == 0)
            _temper = MathF.Abs(MathF.Sin(place.X * 12.99f + place.Y * 78.23f + Number + 1) * 437.58f) % 1;
        if (_unseen == LongUnseen)
            _gait.Phase = _temper;
        bool strides = Act.Motion.Stance == Stance.Walk && _unseen < LongUnseen && seconds > 0;
        if (strides && Matrix3x2.Invert(FromBody(Act.Back) * InWorld, out Matrix3x2 inward))
        {
            Vector2 way = Vector2.TransformNormal(place - _drawnPlace, inward);
            _gait.Advance((Act.Back ? Viewpoint.Behind : Viewpoint.Front).OnFloor(way), seconds, Act.Motion.Seconds, Variant.Physique);
        }
        _drawnPlace = place;
        _drawnAt = _age;
        _unseen = 0;
        _drawnPose = PoseNow();
    }

    private Pose PoseNow()
    {
        Motion motion = Act.Motion;
        var pose = new Pose(motion, motion.Stance == Stance.Walk ? _gait.Phase : Time / motion.Seconds % 1, Variant, _gait);
        float breath = Wave(2.6f + _temper);
        pose.Torso.Y += 0.003f * (1 + breath);
        pose.Head += new Vector3(0, 0.0015f * breath, 1.5f * Wave(7 + 4 * _temper));
        float share = (float)Math.Min((_age - _blendBegan) / BlendSeconds, 1);
        return share < 1 ? Pose.Lerp(_blendFrom, pose, share * (2 - share)) : pose;
    }

    /// <summary>What lies over the calm face just now. Talk comes in syllables, with a breath between the sentences.</summary>
    private BodyPart? FaceNow()
    {
        if (Act.Motion.Face is { } face && (face != BodyPart.Talk || Wave(0.31f) > -0.3f && Wave(2.3f) > -0.75f))
            return face;
        return (_age + 9 * _temper + 0.5f) % (3 + 2 * _temper) < 0.12 ? BodyPart.Blink : null;
    }

    private float Wave(float period) => MathF.Sin((float)((_age / period + _temper) % 1) * MathF.Tau);
}
