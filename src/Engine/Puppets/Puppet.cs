namespace Marivos.Engine;

/// <summary>Where somebody looks, numbered as in the plans.</summary>
public enum Bearing
{
    LeftUp = 1,
    RightUp,
    LeftDown,
    RightDown,
}

/// <summary>
/// A person, standing on the node's place: 0.8 units tall in the world, as large as its scale on the canvas. From the front it
/// looks down to the right, from behind up to the right; a mirror anywhere above it turns both to the left.
/// Time and events go on wherever it is. Only one that is drawn is ever posed.
/// </summary>
public sealed partial class Puppet : Drawn, IUpdate
{
    /// <summary>In depth; the next person is ten times as far.</summary>
    private const double Hair = 1e-7;

    private readonly Queue<(string Name, bool Loop)> _queue = [];
    private readonly List<(Node Node, Bone Bone)> _stuck = [];
    private Figure? _variant;
    private Act? _act;
    private int _plays;
    private bool _over;

    /// <summary>At the end of each pass, with the name that was played.</summary>
    public event Action<string>? Completed;

    /// <summary>A named moment inside a movement has come.</summary>
    public event Action<string>? Happened;

    /// <summary>Who it is. Another one goes on with the same movement.</summary>
    public required Figure Figure
    {
        get;
        set
        {
            field = value;
            _variant = null;
            if (_act != null)
                _act = value.MotionNames[_act.Name] ?? _act;
        }
    }

    /// <summary>Tells apart ordinary guests who share a figure.</summary>
    public int Number
    {
        get;
        set
        {
            field = value;
            _variant = null;
        }
    }

    public Attire Attire
    {
        get;
        set
        {
            field = value;
            _variant = null;
        }
    }

    /// <summary>0 stands still.</summary>
    public float Speed { get; set; } = 1;

    public string Playing => Act.Name;
    public Stance Stance => Act.Motion.Stance;

    /// <summary>It was drawn a moment ago. Only looks may depend on this, never a rule.</summary>
    public bool InView => _unseen < LongUnseen;
    public bool Loops { get; private set; } = true;

    /// <summary>Seconds into this pass.</summary>
    public float Time { get; private set; }

    public bool Mirrored
    {
        get => ScaleX < 0;
        set => ScaleX = MathF.Abs(ScaleX) * (value ? -1 : 1);
    }

    private Act Act => _act ??= Figure.MotionNames["front_idle"] ?? throw new InvalidOperationException($"{Figure.Name} can't stand idle");
    private Figure Variant => _variant ??= Figure.Variant(Number, Attire);

    public bool Has(string name) => Figure.MotionNames[name] != null;

    /// <summary>Of one pass, in seconds; 0 for an unknown name.</summary>
    public float Length(string name) => Figure.MotionNames[name]?.Motion.Seconds ?? 0;

    /// <summary>Begins a movement and forgets what was queued. An unknown name changes nothing and answers false.</summary>
    public bool Play(string name, bool loop = true)
    {
        if (!Has(name))
            return false;
        _queue.Clear();
        Begin(name, loop);
        return true;
    }

    /// <summary>The same for a name without its side, such as "walk".</summary>
    public bool Play(string name, Bearing bearing, bool loop = true)
    {
        if (!Play(Figure.MotionNames.Sided(name, back: bearing <= Bearing.RightUp), loop))
            return false;
        Mirrored = bearing is Bearing.LeftUp or Bearing.LeftDown;
        return true;
    }

    /// <summary>Plays it when this pass and all that was queued before are over.</summary>
    public bool Queue(string name, bool loop = true)
    {
        if (!Has(name))
            return false;
        if (_over)
            Begin(name, loop);
        else
            _queue.Enqueue((name, loop));
        return true;
    }

    /// <summary>Keeps a node on a bone, wherever it hangs in the tree: a hair before the body, or behind it with a hand that is.</summary>
    public void Stick(Node node, Bone bone)
    {
        Unstick(node);
        _stuck.Add((node, bone));
        Carry();
    }

    /// <summary>The same by name; "panzi" and "panzi2" are the hand under a waiter's tray, from the front and from behind.</summary>
    public void Stick(Node node, string bone) => Stick(node, bone is "panzi" or "panzi2" ? Bone.HandL : Enum.Parse<Bone>(bone));

    public void Unstick(Node node) => _stuck.RemoveAll(stuck => stuck.Node == node);

    public void Update(float deltaTime)
    {
        float seconds = deltaTime * Speed;
        if (seconds > 0)
        {
            _age += seconds;
            Advance(seconds);
        }
        _unseen = Math.Min(_unseen + 1, LongUnseen);
        if (_stuck.Count > 0 && _unseen < LongUnseen)
            Carry();
    }

    private void Begin(string name, bool loop)
    {
        Act next = Figure.MotionNames[name] ?? Act;
        if (next.Motion != Act.Motion || Act.Motion.Stance != Stance.Walk)
            BeginBlend();
        _act = next;
        Loops = loop;
        Time = 0;
        _over = false;
        _plays++;
        if (_stuck.Count > 0)
            Carry();
    }

    /// <summary>Whoever hears of an event may play something else: what was left of this frame is then dropped.</summary>
    private void Advance(float seconds)
    {
        while (seconds > 0 && !_over)
        {
            Act act = Act;
            int plays = _plays;
            float before = Time;
            float length = act.Motion.Seconds;
            bool ends = before + seconds >= length;
            Time = ends ? length : before + seconds;
            seconds = ends ? before + seconds - length : 0;
            for (int i = 0; i < act.Motion.Events.Count && plays == _plays; i++)
                if (act.Motion.Events[i].Phase * length is var at && before <= at && at < Time)
                    Happened?.Invoke(act.Motion.Events[i].Name);
            RaiseClipEvents(act.Name, before, ends, plays);
            if (!ends || plays != _plays)
                return;

            if (_queue.TryDequeue(out (string Name, bool Loop) next))
                Begin(next.Name, next.Loop);
            else
            {
                Time = Loops ? 0 : length;
                _over = !Loops;
            }
            plays = _plays;
            Completed?.Invoke(act.Name);
            if (plays != _plays)
                return;
        }
    }

    /// <summary>The front is modelled looking to the left.</summary>
    private static Matrix3x2 FromBody(bool back) => Matrix3x2.CreateScale(back ? Physique.Unit : -Physique.Unit, Physique.Unit);

    private void Carry()
    {
        _skeleton.Lay(PoseNow(), Variant.Physique, Act.Motion.Stance, Act.Back);
        for (int i = _stuck.Count - 1; i >= 0; i--)
        {
            (Node node, Bone bone) = _stuck[i];
            Vector2 point = Vector2.Transform(_skeleton[bone].Translation, FromBody(Act.Back));
            if (node.Destroyed)
                _stuck.RemoveAt(i);
            else
            {
                node.WorldPlace = ToWorld(point);
                node.WorldZ = WorldZ + (_skeleton.IsBehind(bone) ? Hair : -Hair);
            }
        }
    }
}
