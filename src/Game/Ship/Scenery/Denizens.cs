namespace Marivos;

public enum Chore
{
    Scrub,
    Paint,
    Carry,
}

/// <summary>Scrubs the planks, paints the rail, or brings crates to the building sites.</summary>
public sealed class Deckhand : Denizen, IWalker
{
    /// <summary>In cells: as near to the rail as one can stand.</summary>
    private const float AtRail = 0.06f;

    private readonly Puppet _puppet;
    private readonly Chore _chore;
    private bool _laden;
    private bool _back;

    public Deckhand(Puppet puppet, Chore chore)
    {
        _puppet = puppet;
        _chore = chore;
        _laden = chore == Chore.Carry;
        Add(new SideStep(puppet) { Children = [puppet] });
    }

    public PathFinder? Ground => Life.Ground;
    public bool GivesWay => OnTheWay;

    protected override float Pace => _laden ? 0.8f : 1.1f;

    protected override Vector2 Choose()
    {
        _laden = _chore == Chore.Carry && !_laden;
        return _laden && NearestSite() is { } site ? site : Life.FindSpot(this, _chore == Chore.Paint ? AtRail : null);
    }

    protected override float Stay()
    {
        _puppet.Play(
            _chore switch
            {
                Chore.Scrub => "front_scrub",
                Chore.Paint => "front_paint",
                _ => _back ? "back_idle" : "front_idle",
            }
        );
        _puppet.Mirrored &= _chore != Chore.Paint;
        return _chore == Chore.Carry ? Life.Luck.Between(0.6f, 1.5f) : Life.Luck.Between(14f, 30);
    }

    protected override void Act(float seconds, float gameSpeed) => _puppet.Speed = gameSpeed;

    /// <summary>A way straight up or across the screen keeps the other half of the facing.</summary>
    protected override void Turn(PlayerDir way)
    {
        if (way is not (PlayerDir.Left or PlayerDir.Right or PlayerDir.None))
            _back = way is PlayerDir.LeftUp or PlayerDir.RigthUp or PlayerDir.Up;
        if (way is not (PlayerDir.Up or PlayerDir.Down or PlayerDir.None))
            _puppet.Mirrored = way is PlayerDir.LeftUp or PlayerDir.LeftDown or PlayerDir.Left;
        _puppet.Play(
            _laden
                ? _back
                    ? "back_carry"
                    : "front_carry"
                : _back
                    ? "back_walk"
                    : "front_walk"
        );
    }

    /// <summary>The door of a site that is worth the walk and can be reached.</summary>
    private Vector2? NearestSite()
    {
        MarivosFloor floor = Life.Floor;
        Vector2? nearest = null;
        float least = float.MaxValue;
        for (int i = 0; i < floor.Plan.Slots.Count; i++)
        {
            SlotPlan slot = floor.Plan.Slots[i];
            if (!floor.Look.Sites[slot.Id].Active || slot.Queue is not [var before, ..])
                continue;
            Vector2 door = floor.Plan.ToUnits(before);
            float distance = Vector2.Distance(door, Place) * Life.Luck.Between(1f, 2);
            if (distance > 4 && distance < least && Life.Ground.IsFree(door))
            {
                nearest = door;
                least = distance;
            }
        }
        return nearest;
    }
}

/// <summary>Makes her rounds, and sits wherever she pleases. Then it is the guests who go round.</summary>
public sealed class ShipsCat : Denizen, IWalker
{
    private const float StepsASecond = 11;
    private const float SwishesASecond = 3.5f;

    private readonly Image _look = new();
    private PlayerDir _way = PlayerDir.RigthDown;
    private float _time;

    public ShipsCat() => Add(new SideStep(null) { Children = [_look] });

    public PathFinder? Ground => Life.Ground;
    public bool GivesWay => OnTheWay;

    /// <summary>For each way from <see cref="PlayerDir.LeftUp"/> on, the pictures of two steps.</summary>
    public required Picture?[][] Walking { get; init; }

    /// <summary>Looking left and looking right, the pictures of a swish of the tail.</summary>
    public required Picture?[][] Sitting { get; init; }

    protected override float Pace => 0.6f;

    protected override Vector2 Choose() => Life.FindSpot(this);

    protected override float Stay() => Life.Luck.Between(8f, 20);

    protected override void Turn(PlayerDir way) => _way = way == PlayerDir.None ? _way : way;

    protected override void Act(float seconds, float gameSpeed)
    {
        _time = (_time + seconds) % 1200;
        Picture?[] frames = OnTheWay
            ? Walking[(int)_way - 1]
            : Sitting[_way is PlayerDir.LeftUp or PlayerDir.LeftDown or PlayerDir.Left ? 0 : 1];
        _look.Flip(frames[(int)(_time * (OnTheWay ? StepsASecond : SwishesASecond)) % frames.Length]);
    }

    protected override void OnShown(bool shown)
    {
        if (shown)
            Flipping.Prepare([.. Walking, .. Sitting]);
    }
}

/// <summary>Comes in from the sea, rests on the rail, and flies on.</summary>
public sealed class Gull : Denizen
{
    /// <summary>In cells across, and in units up.</summary>
    private const float Rail = -0.42f;
    private const float RailHeight = 0.41f;
    private const float BeatsASecond = 9;
    private const float Beyond = 30;

    /// <summary>Before all on deck, yet under the cover of the building mode.</summary>
    private const double SkyDepth = -36;

    private readonly Image _look = new();
    private Vector2 _from;
    private float _time;
    private float _flown;

    public Gull() => Add(_look);

    /// <summary>Both looking left and looking right: the pictures of a wing beat, and of a look around.</summary>
    public required Picture?[][] Flying { get; init; }
    public required Picture?[][] Perched { get; init; }

    protected override float Pace => 3;
    protected override Vector2 Door => Life.Floor.ConvertPoint.Place + new Vector2(Beyond * 1.5f, -Beyond);

    protected override Vector2 Choose()
    {
        DeckPlan plan = Life.Floor.Plan;
        return plan.ToUnits(plan.ToCell(Life.FindSpot(this, 0.25f)) with { Y = Rail }) + new Vector2(0, RailHeight);
    }

    protected override float Stay() => Life.Luck.Between(7f, 22);

    protected override void Travel(Vector2 goal)
    {
        _from = Place;
        _flown = 0;
    }

    protected override double DepthAt(Vector2 place) => SkyDepth;

    protected override void Act(float seconds, float gameSpeed)
    {
        _time = (_time + seconds) % 1200;
        int side = Goal.X < _from.X ? 0 : 1;
        if (!OnTheWay)
        {
            _look.Flip(Perched[side][(int)MathF.Abs(_time * 0.8f + Goal.X) % Perched[side].Length]);
            return;
        }

        // Out over the water and up in an arc, beating on the way up and gliding down.
        float length = Vector2.Distance(_from, Goal) + 2;
        _flown = MathF.Min(1, _flown + seconds * Pace / length);
        float arc = float.SinPi(_flown) * MathF.Min(length / 5, 2);
        Place = Vector2.Lerp(_from, Goal, _flown * _flown * (3 - 2 * _flown)) + new Vector2(0.3f, 0.8f) * arc;
        _look.Flip(Flying[side][_flown is < 0.5f or > 0.88f ? (int)(_time * BeatsASecond) % Flying[side].Length : 0]);
        if (_flown == 1)
            Arrive();
    }

    protected override void OnShown(bool shown)
    {
        if (shown)
            Flipping.Prepare([.. Flying, .. Perched]);
    }
}

internal static class Flipping
{
    /// <summary>The last picture stays until the next has come, so that nobody flickers.</summary>
    public static void Flip(this Image look, Picture? next)
    {
        next?.Prepare();
        if (next is { Ready: true } || look.Picture is not { Ready: true })
            look.Picture = next;
    }

    public static void Prepare(Picture?[][] books)
    {
        foreach (Picture? page in books.SelectMany(book => book))
            page?.Prepare();
    }
}
