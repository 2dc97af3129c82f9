using static Marivos.VisitorAnimState;

namespace Marivos;

public sealed partial class Visitor
{
    public const float DefaultMosaicScale = 0.54f;
    public static readonly Vector2 DefaultMosaicPos = new(-0.005f, -0.012f);

    // Three names have a blank in them.
    private static readonly Dictionary<VisitorAnimState, string> AnimationNames = Enum.GetValues<VisitorAnimState>()
        .Except([None])
        .ToDictionary(
            pose => pose,
            pose =>
                pose is Back_tablesoccer or Front_tablesoccer or Back_PlayBowling
                    ? $"{pose}".ToLowerInvariant().Replace("_", "_ ")
                    : $"{pose}".ToLowerInvariant()
        );

    /// <summary>Keeps private what is done in a bathroom.</summary>
    public required Node mosaic { get; init; }

    public required Node popcorn { get; init; }

    /// <summary>Has a ticket for the cinema, and a tub of popcorn with it.</summary>
    public bool IsWatchAFilm
    {
        get => popcorn.Active;
        set
        {
            popcorn.Active = value;
            if (value)
                PersonSk.Stick(popcorn, Bone.HandL);
            else
                PersonSk.Unstick(popcorn);
        }
    }

    /// <summary>Walks with a full plate, from the buffet to the table.</summary>
    public bool CarriesPlate { get; set; }

    public static string GetAnimationWithState(VisitorAnimState state) => AnimationNames.GetValueOrDefault(state, "");

    public void PlayAnimation(VisitorAnimState state, bool filpX, bool loop = true) =>
        PlayAnimation(GetAnimationWithState(state), filpX, loop);

    public void PlayAnimationWithCb(VisitorAnimState state, bool filpX, bool loop, Action aniCb) =>
        PlayAnimation(GetAnimationWithState(state), filpX, loop, aniCb);

    /// <summary>One of two poses, whichever shows the side that this facing asks for.</summary>
    public void Face(PersonDir dir, VisitorAnimState back, VisitorAnimState front)
    {
        if (dir.IsSlanted)
            PlayAnimation(dir.ShowsBack ? back : front, dir.IsMirrored);
    }

    public override void ChangePlayerAnimation(PersonDir dir)
    {
        if (CarriesPlate)
            Face(dir, "fetch");
        else
            Face(dir, IsWatchAFilm ? Back_walk_cinema : Back_walk, IsWatchAFilm ? Front_walk_cinema : Front_walk);
    }

    public void ChangeCamelAnimation(PersonDir dir) => Face(dir, Back_walk, Front_walk);

    public void PlayIdleAnimation(PersonDir dir) => Face(dir, Back_idle, Front_idle);

    public override void StopAnimation(PersonDir dir)
    {
        if (dir.IsSlanted)
            PlayIdleAnimation(dir);
        else
            StopAnimation();
    }

    public void StopAnimation(VisitorAnimState state, bool filpX)
    {
        FlipX(filpX);
        Play(GetAnimationWithState(state), true);
    }

    /// <summary>Who walks stands still; any other pose stays.</summary>
    public void StopAnimation() => Play(GetIdleAnimName(), true);

    /// <summary>Empty for somebody who isn't walking.</summary>
    public string GetIdleAnimName() =>
        PersonSk.Playing switch
        {
            "back_walk" or "back_walk_cinema" => "back_idle",
            "front_walk" or "front_walk_cinema" => "front_idle",
            _ => "",
        };

    public void ShowMosaic(bool isShow, Vector2 locPos = default, float scale = DefaultMosaicScale)
    {
        mosaic.Place = locPos == default ? DefaultMosaicPos : locPos;
        mosaic.Scale = scale;
        mosaic.Active = isShow;
    }

    /// <summary>The bathrobe follows the body, sitting or standing.</summary>
    public void SetVisitorSaunaState(VisitorSaunaSate state) =>
        PersonSk.Attire = state switch
        {
            VisitorSaunaSate.None => Attire.Own,
            VisitorSaunaSate.Seat or VisitorSaunaSate.idle => Attire.Robe,
            _ => throw new ArgumentOutOfRangeException(nameof(state)),
        };
}
