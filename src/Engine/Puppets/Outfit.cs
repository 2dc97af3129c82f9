namespace Marivos.Engine;

/// <summary>What the people of one game wear and hold. Who look alike share an outfit, and all share their props and shadows.</summary>
internal sealed class Outfits(Pictures pictures)
{
    private readonly Dictionary<string, Outfit> _outfits = [];
    private readonly Dictionary<(string, int), Picture> _props = [];
    private Picture? _standing;
    private Picture? _seated;

    public Pictures Pictures => pictures;

    public Outfit Of(Figure figure) =>
        _outfits.TryGetValue(figure.Name, out Outfit? known) ? known : _outfits[figure.Name] = new Outfit(figure, this);

    public Picture Shadow(Figure figure, bool seated) =>
        seated
            ? _seated ??= pictures.Add("Shadow of somebody seated", figure.Shadow(seated))
            : _standing ??= pictures.Add("Shadow of somebody standing", figure.Shadow(seated));

    public Picture Prop(Figure figure, string name, Aspect aspect)
    {
        if (!_props.TryGetValue((name, aspect.Index), out Picture? prop))
            _props[(name, aspect.Index)] = prop = Turning($"Prop {name} {aspect.Index}", figure.Prop(name, aspect));
        return prop;
    }

    /// <summary>A picture that hangs on a bone, and so has to come in one piece.</summary>
    public Picture Turning(string name, Recipe recipe)
    {
        Picture picture = pictures.Add(name, recipe);
        picture.MayBeCut = false;
        return picture;
    }
}

/// <summary>The pictures of one figure in one game, looked up once.</summary>
internal sealed class Outfit(Figure figure, Outfits all)
{
    private static readonly BodyPart[] Parts = Enum.GetValues<BodyPart>();
    private static readonly string[] PartNames = Enum.GetNames<BodyPart>();

    private readonly Picture?[]?[] _parts = new Picture?[]?[Aspect.Count];
    private readonly Picture _standing = all.Shadow(figure, seated: false);
    private readonly Picture _seated = all.Shadow(figure, seated: true);

    public static Aspect[] Aboard { get; } = [new(false, false), new(false, true), new(true, false), new(true, true)];

    public Figure Figure => figure;

    public Picture Shadow(bool seated) => seated ? _seated : _standing;

    public Picture? Part(BodyPart part, Aspect aspect) => (_parts[aspect.Index] ??= Find(aspect))[(int)part];

    public Picture Prop(string name, Aspect aspect) => all.Prop(figure, name, aspect);

    /// <summary>Whether all is there that a whole person needs in this stance.</summary>
    public bool IsWhole(Stance stance, Aspect aspect)
    {
        foreach (BodyPart part in Parts)
            if (Needs(stance, part) && Part(part, aspect) is { Ready: false })
                return false;
        return true;
    }

    /// <summary>Asks for what a whole person needs in this stance.</summary>
    public void Claim(Stance stance, Aspect aspect, Urgency urgency, float density)
    {
        foreach (BodyPart part in Parts)
            if (Needs(stance, part))
                Part(part, aspect)?.Claim(urgency, density);
    }

    /// <summary>Somebody can't be drawn at all. That is a gap in the frame as long as there is hope.</summary>
    public void NoteGap(Stance stance, Aspect aspect)
    {
        foreach (BodyPart part in Parts)
            if (Needs(stance, part) && Part(part, aspect) is { Ready: false, Order: not null })
                all.Pictures.Gaps++;
    }

    /// <summary>Asks for all of one side that somebody who is up may need any moment.</summary>
    public void Prepare(Aspect aspect, Urgency urgency, float density)
    {
        foreach (BodyPart part in Parts)
            if (part is not (BodyPart.Lie or BodyPart.LieHead))
                Part(part, aspect)?.Claim(urgency, density);
    }

    /// <summary>Looks up all four sides without fetching them.</summary>
    public void LookRound()
    {
        foreach (Aspect aspect in Aboard)
            _parts[aspect.Index] ??= Find(aspect);
    }

    public void Introduce(bool close)
    {
        foreach (Aspect aspect in close ? [new(false, false, true), new(false, true, true)] : Aboard)
        {
            _parts[aspect.Index] ??= Find(aspect);
            foreach (string prop in figure.MotionNames.Props.Append(Puppet.Ripple).Append(figure.Held).OfType<string>())
                Prop(prop, aspect);
        }
    }

    private static bool Needs(Stance stance, BodyPart part) =>
        part switch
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
                figure.Part(part, aspect) is { } recipe ? all.Turning($"{figure.Name} {PartNames[(int)part]} {aspect.Index}", recipe) : null
            ),
        ];
}
