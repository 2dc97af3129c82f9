namespace Marivos.Engine;

/// <summary>The pictures of one figure in one game, looked up once.</summary>
internal sealed class Outfit(Figure figure, Pictures pictures)
{
    private static readonly BodyPart[] Parts = Enum.GetValues<BodyPart>();

    private readonly Picture?[]?[] _parts = new Picture?[]?[Aspect.Count];
    private readonly Dictionary<(string, int), Picture> _props = [];
    private readonly Picture _standing = pictures.Add("Shadow of somebody standing", figure.Shadow(seated: false));
    private readonly Picture _seated = pictures.Add("Shadow of somebody seated", figure.Shadow(seated: true));
    private int _prepared;

    private static Aspect[] Aboard { get; } = [new(false, false), new(false, true), new(true, false), new(true, true)];

    public Figure Figure => figure;

    public Picture Shadow(bool seated) => seated ? _seated : _standing;

    public Picture? Part(BodyPart part, Aspect aspect) => (_parts[aspect.Index] ??= Find(aspect))[(int)part];

    public Picture Prop(string name, Aspect aspect)
    {
        if (!_props.TryGetValue((name, aspect.Index), out Picture? prop))
            _props[(name, aspect.Index)] = prop = pictures.Add($"Prop {name} {aspect.Index}", figure.Prop(name, aspect));
        return prop;
    }

    /// <summary>Whether all is there that a whole person needs in this stance. What is missing is asked for, if wished.</summary>
    public bool IsWhole(Stance stance, Aspect aspect, bool ask)
    {
        bool whole = true;
        foreach (BodyPart part in Parts)
        {
            if (!Needs(stance, part) || Part(part, aspect) is not { Ready: false } missing)
                continue;
            whole = false;
            if (ask)
                pictures.Want(missing, urgent: true);
        }
        return whole;
    }

    /// <summary>Who walks the decks will soon turn round and sit down: that is fetched when the bakery has time.</summary>
    public void Prepare()
    {
        foreach (Aspect aspect in Aboard)
            Prepare(aspect);
    }

    /// <summary>Once for each side, until <see cref="Forget"/>.</summary>
    public void Prepare(Aspect aspect)
    {
        if (_prepared == (_prepared |= 1 << aspect.Index))
            return;
        foreach (BodyPart part in Parts)
            if (part is not (BodyPart.Lie or BodyPart.LieHead))
                Part(part, aspect)?.Prepare();
    }

    /// <summary>The pictures of somebody who is hidden may leave the atlas.</summary>
    public void Forget() => _prepared = 0;

    public void Introduce(bool close)
    {
        foreach (Aspect aspect in close ? [new(false, false, true), new(false, true, true)] : Aboard)
        {
            _parts[aspect.Index] ??= Find(aspect);
            foreach (string prop in figure.Repertoire.Props.Append(Puppet.Ripple).Append(figure.Held).OfType<string>())
                Prop(prop, aspect);
        }
    }

    private static bool Needs(Stance stance, BodyPart part) => part switch
    {
        BodyPart.Blink or BodyPart.Joy or BodyPart.Talk => false,
        BodyPart.Lie or BodyPart.LieHead => stance == Stance.Lie,
        BodyPart.Lap => stance == Stance.Sit,
        BodyPart.Hips or (>= BodyPart.ThighL and <= BodyPart.ShinR) => stance is Stance.Stand or Stance.Walk,
        _ => stance != Stance.Lie,
    };

    private Picture?[] Find(Aspect aspect) =>
    [
        .. Parts.Select(part =>
            figure.Part(part, aspect) is { } recipe ? pictures.Add($"{figure.Name} {part} {aspect.Index}", recipe) : null),
    ];
}
