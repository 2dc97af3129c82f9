namespace Marivos.Engine;

/// <summary>
/// Steps that follow the way really covered: a foot on the floor goes back exactly as fast as the body goes on. Short legs
/// can't keep up with a brisk pace by hurrying alone, so the steps grow longer and both feet leave the floor between them.
/// </summary>
internal sealed class Gait
{
    /// <summary>How far a planted foot travels under the body, in heights of the hip.</summary>
    private const float Sweep = 1.12f;

    /// <summary>The share of a cycle that a foot spends on the floor in a stroll.</summary>
    private const float Strolling = 0.55f;

    /// <summary>Body units a second. Whoever is faster has been put elsewhere.</summary>
    private const float Fastest = 20;

    private Vector3 _heading = Vector3.UnitZ;
    private float _pace;
    private float _planted = Strolling;
    private float _still;

    /// <summary>At 0 the left foot is ahead, at 0.25 it stands under the body.</summary>
    public float Phase { get; set; }

    /// <summary>From 0, a stroll, to 1, a trot.</summary>
    public float Haste => Math.Clamp((Strolling - _planted) / 0.3f, 0, 1);

    /// <summary>A stroller is highest over the standing leg, a trotter in the air.</summary>
    public float Bob => float.Lerp(-0.012f, 0.004f, Haste) + float.Lerp(-0.010f, 0.011f, Haste) * MathF.Cos(Phase * 2 * MathF.Tau);

    /// <param name="way">Over the floor since the last call, as the body sees it.</param>
    /// <param name="cycle">Seconds for two steps on the spot.</param>
    public void Advance(Vector3 way, float seconds, float cycle, Physique physique)
    {
        float sweep = Sweep * physique.Hip;
        float length = way.Length();
        float ease = 1 - MathF.Exp(-seconds * 18);
        bool moves = length > 0.02f * seconds && length < Fastest * seconds;
        _still = moves ? 0 : _still + seconds;
        if (!moves)
        {
            // One frame without a step is a turn or a new path; after that it is marking time.
            way = Vector3.UnitZ;
            length = (_still < 0.1f ? _pace : sweep / Strolling / cycle) * seconds;
        }
        _pace = float.Lerp(_pace, length / seconds, ease);
        _heading = Vector3.Lerp(_heading, Vector3.Normalize(way), ease);
        float cyclesPerSecond = 1.4f + 0.5f * _pace;
        _planted = MathF.Min(Strolling, sweep * cyclesPerSecond / MathF.Max(_pace, 0.001f));
        Phase = (Phase + length * _planted / sweep) % 1;
    }

    /// <summary>
    /// Where a foot is, from its place at rest. The track is narrow, or one leg would hide the other at every second step.
    /// </summary>
    public Vector3 Foot(int side, Physique physique) => Step(side, physique) - Vector3.UnitX * side * physique.Gap * 0.4f;

    private Vector3 Step(int side, Physique physique)
    {
        float sweep = Sweep * physique.Hip;
        float since = (Phase + (side > 0 ? 0.75f : 0.25f) + _planted / 2) % 1;
        if (since < _planted)
            return _heading * sweep * (0.5f - since / _planted);

        // Through the air: it swings on behind, passes high, and reaches out before it comes down.
        float share = (since - _planted) / (1 - _planted);
        float rest = 1 - share;
        float ahead = share * share * (3 - 2 * share) - 0.5f - float.Lerp(0.6f, 1.3f, Haste) * share * rest * (rest - share);
        float lift = MathF.Sin(MathF.PI * MathF.Pow(share, 0.8f)) * physique.Hip * float.Lerp(0.2f, 0.27f, Haste);
        return _heading * sweep * ahead + Vector3.UnitY * lift;
    }
}
