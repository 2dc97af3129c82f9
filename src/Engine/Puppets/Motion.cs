using System.Globalization;

namespace Marivos.Engine;

public enum Stance
{
    Stand,
    Walk,
    Sit,
    Lie,
    Swim,
}

/// <summary>What a line of a movement can change of a bone.</summary>
public enum Channel
{
    Swing,
    Lift,
    Lean,
    X,
    Y,
    Out,
    Up,
    Fore,
}

/// <summary>One cycle of a movement, for every build and every direction. How to write one: docs/people.md.</summary>
public sealed class Motion
{
    private const int Channels = (int)Channel.Fore + 1;
    private const int Bones = (int)Bone.Prop + 1;

    private readonly Vector2[]?[] _keys = new Vector2[]?[Bones * Channels];
    private readonly List<(float Phase, string Name)> _events = [];

    private Motion(string[] heading)
    {
        Name = heading[1];
        Seconds = Number(heading[2]);
        if (!(Seconds > 0))
            throw new FormatException("A movement takes time");
        foreach (string option in heading[3..])
        {
            if (option.Split('=') is ["face", var face])
                Face = Enum.Parse<BodyPart>(face, true);
            else if (option.Split('=') is ["prop", var props])
                Props = [.. props.Split(',').Select(prop => prop.Split('@')).Select(at => (at[0], Enum.Parse<Bone>(at[1], true)))];
            else
                Stance = Enum.Parse<Stance>(option, true);
        }
    }

    public string Name { get; }
    public float Seconds { get; }
    public Stance Stance { get; }
    public BodyPart? Face { get; }
    public IReadOnlyList<(string Name, Bone At)> Props { get; } = [];
    public IReadOnlyList<(float Phase, string Name)> Events => _events;

    /// <summary>All movements of a text, in its order. A line that makes no sense is named in a <see cref="FormatException"/>.</summary>
    public static IReadOnlyList<Motion> Read(string text)
    {
        List<Motion> all = [];
        foreach (string line in text.Split('\n'))
        {
            string[] words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            try
            {
                if (words is ["motion", ..])
                    all.Add(new Motion(words));
                else if (words is ["event", var at, var name])
                    all[^1]._events.Add((Number(at) / 100, name));
                else if (words.Length > 0)
                    all[^1].ReadKeys(words);
            }
            catch (Exception error) when (error is ArgumentException or FormatException or IndexOutOfRangeException)
            {
                throw new FormatException($"Not a line of a movement: \"{line.Trim()}\"", error);
            }
        }
        return all;
    }

    /// <summary>This hand or foot is sent to a place, and its joints follow.</summary>
    internal bool Sends(Bone end) => (Keys(end, Channel.Out) ?? Keys(end, Channel.Up) ?? Keys(end, Channel.Fore)) != null;

    /// <summary>Eased from key to key, and from the last round to the first.</summary>
    internal float At(Bone bone, Channel channel, float phase)
    {
        if (Keys(bone, channel) is not { } keys)
            return 0;
        int next = 0;
        while (next < keys.Length && keys[next].X <= phase)
            next++;
        Vector2 from = next > 0 ? keys[next - 1] : keys[^1] - Vector2.UnitX;
        Vector2 to = next < keys.Length ? keys[next] : keys[0] + Vector2.UnitX;
        float share = (phase - from.X) / (to.X - from.X);
        return float.Lerp(from.Y, to.Y, share * share * (3 - 2 * share));
    }

    private Vector2[]? Keys(Bone bone, Channel channel) => _keys[(int)bone * Channels + (int)channel];

    private void ReadKeys(string[] words)
    {
        string[] target = words[0].Split('.');
        Vector2[] keys = [.. words[1..].Select(Key)];
        if (keys.Length == 0 || keys[0].X < 0 || keys[^1].X >= 1 || keys.Zip(keys[1..]).Any(pair => pair.First.X >= pair.Second.X))
            throw new FormatException("Times rise from 0 and stay below 100");
        _keys[(int)Enum.Parse<Bone>(target[0], true) * Channels + (int)Enum.Parse<Channel>(target[1], true)] = keys;
    }

    private static Vector2 Key(string word) =>
        word.Split(':') is [var time, var value] ? new Vector2(Number(time) / 100, Number(value)) : new Vector2(0, Number(word));

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}

/// <summary>A movement as it is seen, from the front or from behind.</summary>
public sealed record Act(string Name, Motion Motion, bool Back);

/// <summary>
/// The names that a puppet answers to: each movement by its own name and by those that the rules give it, alone or after
/// "front_", "back_" or "side_".
/// </summary>
public sealed class MotionNames
{
    private readonly Dictionary<string, Act> _acts = [];

    /// <param name="names">Further names, each with the movement that it stands for. They hold over a movement's own.</param>
    public MotionNames(IEnumerable<Motion> motions, IEnumerable<(string Name, string Motion)> names)
    {
        Dictionary<string, Motion> byName = motions.ToDictionary(motion => motion.Name);
        foreach ((string name, string motion) in byName.Keys.Select(own => (own, own)).Concat(names))
        foreach (string side in (string[])["", "front_", "side_", "back_"])
            _acts[side + name] = new Act(side + name, byName[motion], side == "back_" && byName[motion].Stance != Stance.Lie);
    }

    /// <summary>All that is held in any of its movements.</summary>
    public IReadOnlyList<string> Props =>
        field ??= [.. _acts.Values.SelectMany(act => act.Motion.Props).Select(prop => prop.Name).Distinct()];

    /// <summary>The name of a movement from the front or from behind. It makes no garbage for one that is known.</summary>
    public string Sided(string name, bool back)
    {
        string side = back ? "back_" : "front_";
        Span<char> whole = stackalloc char[side.Length + name.Length];
        side.CopyTo(whole);
        name.CopyTo(whole[side.Length..]);
        return _acts.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(whole, out Act? act) ? act.Name : side + name;
    }

    public Act? this[string name] => _acts.GetValueOrDefault(name);
}
