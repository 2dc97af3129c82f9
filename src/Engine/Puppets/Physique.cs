namespace Marivos.Engine;

public enum Bone
{
    Root,
    Hips,
    Torso,
    Head,
    ArmL,
    ForeL,
    ArmR,
    ForeR,
    ThighL,
    ShinL,
    ThighR,
    ShinR,
    HandL,
    HandR,
    FootL,
    FootR,
    Prop,
}

/// <summary>The pictures of a person. Blink, Joy and Talk are laid over the face; Lap is the whole seated lower half.</summary>
public enum BodyPart
{
    Tail,
    Head,
    Blink,
    Joy,
    Talk,
    Torso,
    Hips,
    Lap,
    ArmL,
    ForeL,
    ArmR,
    ForeR,
    ThighL,
    ShinL,
    ThighR,
    ShinR,
    Lie,
    LieHead,
}

/// <summary>
/// Where the joints of a body rest, in body units: a grown-up is 0.87 from sole to crown. X is the person's left, y up, z
/// forwards; a side is 1 for the left and -1 for the right.
/// </summary>
public sealed record Physique
{
    /// <summary>One body unit in units of the world.</summary>
    public const float Unit = 0.917f;

    /// <summary>The height of every chair's seat.</summary>
    public const float Seat = 0.20f;

    public const float Ankle = 0.045f;
    public const float RegularNeck = 0.515f;

    public float Hip { get; init; } = 0.235f;
    public float Neck { get; init; } = RegularNeck;
    public float Shoulder { get; init; } = 0.118f;
    public float Chest { get; init; } = 0.122f;
    public float Waist { get; init; } = 0.112f;
    public float Deep { get; init; } = 0.088f;
    public float Arm { get; init; } = 0.042f;
    public float Leg { get; init; } = 0.055f;
    public float Gap { get; init; } = 0.058f;
    public float Reach { get; init; } = 1;
    public float Skull { get; init; } = 1;

    public Vector3 HipAt => new(0, Hip, 0);
    public Vector3 WaistAt => new(0, Hip + 0.03f, 0);
    public Vector3 NeckAt => new(0, Neck, 0);

    public Vector3 ShoulderAt(int side) => new(side * Shoulder, Neck - 0.072f, 0);

    public Vector3 ElbowAt(int side) => new(side * (Shoulder + 0.036f), Neck - 0.072f - 0.098f * Reach, 0.006f);

    public Vector3 WristAt(int side) => new(side * (Shoulder + 0.050f), Neck - 0.072f - 0.194f * Reach, 0.022f);

    public Vector3 ThighAt(int side) => new(side * Gap, Hip, 0);

    public Vector3 KneeAt(int side) => new(side * Gap * 1.02f, Hip * 0.53f, 0.004f);

    public Vector3 AnkleAt(int side) => new(side * Gap * 1.04f, Ankle, 0);
}

/// <summary>A look at a model from far away: what is right, what is up, and what comes towards the eye.</summary>
public readonly record struct Viewpoint(Vector3 Right, Vector3 Up, Vector3 Back)
{
    /// <summary>Flatter than the view on the rooms, so that people keep their height and faces stay readable.</summary>
    public const float Yaw = 36;
    public const float Pitch = 24;

    public static readonly Viewpoint Front = Of(Yaw, Pitch);
    public static readonly Viewpoint Behind = Of(Yaw + 180, Pitch);

    /// <summary>At somebody flat on the back.</summary>
    public static readonly Viewpoint Lying = Of(Yaw, Pitch + 12).Reclined(80);

    /// <summary>The sun stands on the other side: for pictures that the scene shows mirrored.</summary>
    public bool Mirrored { get; init; }

    public static Viewpoint Of(float yaw, float pitch)
    {
        (float sinYaw, float cosYaw) = MathF.SinCos(float.DegreesToRadians(yaw));
        (float sinPitch, float cosPitch) = MathF.SinCos(float.DegreesToRadians(pitch));
        var level = new Vector3(sinYaw, 0, cosYaw);
        return new Viewpoint(
            new Vector3(cosYaw, 0, -sinYaw),
            Vector3.UnitY * cosPitch - level * sinPitch,
            Vector3.UnitY * sinPitch + level * cosPitch
        );
    }

    /// <summary>The same look at somebody who leans back by so many degrees.</summary>
    public Viewpoint Reclined(float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(degrees));
        return this with { Right = Vector3.Transform(Right, turn), Up = Vector3.Transform(Up, turn), Back = Vector3.Transform(Back, turn) };
    }

    public Vector2 Flat(Vector3 point) => new(Vector3.Dot(point, Right), Vector3.Dot(point, Up));

    /// <summary>The way over the floor that looks like this on the screen.</summary>
    public Vector3 OnFloor(Vector2 flat) => Right * flat.X + Up with { Y = 0 } * (flat.Y / (1 - Up.Y * Up.Y));
}
