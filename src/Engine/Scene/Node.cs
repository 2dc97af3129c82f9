using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>
/// A thing in the tree: a deck, a chair, a guest, a button. Its class says what it is, its properties where it is.
/// Once destroyed it stays safe to hold: whoever still moves or hides it does no harm.
/// </summary>
public partial class Node
{
    private static readonly List<Node> NoChildren = [];

    private List<Node> _children = NoChildren;
    private LifetimeScope? _scope;
    private Matrix3x2 _world;
    private Stage.Seats _seats;
    private bool _started;
    private bool _called;
    private bool _dying;

    public string Name { get; set; } = "";
    public string Tag { get; set; } = "";
    public Node? Parent { get; private set; }

    /// <summary>None before the node joins the tree and after it has left.</summary>
    public Stage? Stage { get; private set; }

    /// <summary>From the end of the frame on in which <see cref="Destroy"/> was called.</summary>
    public bool Destroyed { get; private set; }

    public IReadOnlyList<Node> Children
    {
        get => _children;
        init
        {
            foreach (Node child in value)
                Add(child);
        }
    }

    /// <summary>The same for what walks the tree in each frame, and can't afford a call for each child.</summary>
    internal List<Node> ChildList => _children;

    public float X
    {
        get;
        set => Set(ref field, value);
    }
    public float Y
    {
        get;
        set => Set(ref field, value);
    }
    public Vector2 Place
    {
        get => new(X, Y);
        set
        {
            X = value.X;
            Y = value.Y;
        }
    }

    /// <summary>Depth: the smaller is in front. Sums up along the tree, in double precision for steps of a millionth.</summary>
    public double Z
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>In degrees, against the clock.</summary>
    public float Rotation
    {
        get;
        set => Set(ref field, value);
    }
    public float ScaleX
    {
        get;
        set => Set(ref field, value);
    } = 1;
    public float ScaleY
    {
        get;
        set => Set(ref field, value);
    } = 1;
    public float Scale
    {
        get => ScaleY;
        set => ScaleX = ScaleY = value;
    }

    /// <summary>Fades this and all below it.</summary>
    public float Alpha
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>Its own wish to be seen; see <see cref="Shown"/>. Logic goes on either way.</summary>
    public bool Active
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Arrive(Stage, Parent?.Shown ?? true);
        }
    } = true;

    /// <summary>Switched off, it gets no calls in a frame, draws nothing and takes no taps. Its children go on.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Stage?.Rouse(this);
            OnEnabled(value);
        }
    } = true;

    /// <summary>This and all below it stand on a raised floor, which hides what is behind it and has shadows of its own.</summary>
    public bool Raised
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>On the stage, active, and so is everything above.</summary>
    public bool Shown { get; private set; }

    /// <summary>Since when it is shown as it is, in the seconds of the clock.</summary>
    internal double StandsSince { get; private set; }

    /// <summary>Where its services come from: the scope of the next node above with one, or the game that is being played.</summary>
    public LifetimeScope ThisScope => FindScope() ?? LifetimeScope.Running;

    /// <summary>For what only looks: it gets its calls in a frame only while it is shown.</summary>
    protected virtual bool RestsWhileHidden => false;

    internal bool Awake => Enabled && (Shown || !RestsWhileHidden);

    /// <summary>On the canvas: since it was last shown, it has been drawn with all its pictures.</summary>
    internal bool Unveiled { get; set; }

    /// <summary>When it was first left out for lack of pictures, in the seconds of the clock.</summary>
    internal double? VeiledSince { get; set; }
    internal bool Changed { get; private set; }
    internal ref Stage.Seats Seats => ref _seats;
    internal double Depth { get; private set; }
    internal float Cover { get; private set; }
    internal bool OnRaisedFloor { get; private set; }
    protected internal ref readonly Matrix3x2 InWorld => ref _world;

    protected virtual Matrix3x2 Local
    {
        get
        {
            if (Rotation == 0)
                return new Matrix3x2(ScaleX, 0, 0, ScaleY, X, Y);
            (float sin, float cos) = MathF.SinCos(Rotation * MathF.PI / 180);
            return new Matrix3x2(cos * ScaleX, sin * ScaleX, -sin * ScaleY, cos * ScaleY, X, Y);
        }
    }

    public void SetLifeScope(LifetimeScope scope) => _scope = scope;

    public T Get<T>()
        where T : class => ThisScope.Get<T>();

    public Vector2 WorldPlace
    {
        get => ToWorld();
        set => Place += (Parent?.ToLocal(value) ?? value) - Local.Translation;
    }

    public double WorldZ
    {
        get => Z + (Parent?.WorldZ ?? 0);
        set => Z = value - (Parent?.WorldZ ?? 0);
    }
    public float WorldRotation
    {
        get => Rotation + (Parent?.WorldRotation ?? 0);
        set => Rotation = value - (Parent?.WorldRotation ?? 0);
    }

    /// <summary>It, or something above it, is scaled to nothing, as what is about to spring up. No point of the world is its own.</summary>
    public bool IsShrunkAway => ScaleX == 0 || ScaleY == 0 || Parent?.IsShrunkAway == true;

    public Vector2 ToWorld(Vector2 point = default)
    {
        for (Node? node = this; node != null; node = node.Parent)
            point = Vector2.Transform(point, node.Local);
        return point;
    }

    public Vector2 ToLocal(Vector2 world)
    {
        if (Parent != null)
            world = Parent.ToLocal(world);
        return Matrix3x2.Invert(Local, out Matrix3x2 back) ? Vector2.Transform(world, back) : default;
    }

    /// <summary>Takes it away at the end of the frame, with all below it. Twice does no harm.</summary>
    public void Destroy()
    {
        if (_dying)
            return;
        _dying = true;
        if (Stage == null)
            End();
        else
            Stage.Bury(this);
    }

    /// <summary>Over when the time is up, and never if the node is gone by then: what follows the await does not run.</summary>
    public Task Wait(float seconds) => Get<MainThread>().Wait(seconds, this);

    /// <summary>A new movement that ends with this node. Members of a group are paused and hurried together.</summary>
    public Sequence Animate(string group = "") => Get<Tweens>().Start(this, group);

    /// <summary>Once, before the first frame that sees the node. All that its template gave it is there.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnShown(bool shown) { }

    protected virtual void OnEnabled(bool enabled) { }

    protected virtual void OnDestroy() { }

    /// <summary>Its place in the world has been worked out anew.</summary>
    private protected virtual void OnSettled() { }

    private protected virtual void OnHidden()
    {
        Unveiled = false;
        VeiledSince = null;
    }

    /// <summary>For every property that the picture depends on.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Change();
    }

    private LifetimeScope? FindScope() => _scope ?? Parent?.FindScope();

    /// <summary>Whoever knew this, or what is below it, has to look once more: it has changed, or comes back into the window.</summary>
    public void StandAnew()
    {
        StandsSince = Stage?.Clock.Seconds ?? 0;
        foreach (Node child in _children)
            child.StandAnew();
    }

    internal void Change()
    {
        if (Changed || Stage == null)
            return;
        Changed = true;
        Stage.Note(this);
    }

    internal bool ForgetChangeOffStage()
    {
        Changed &= Stage != null;
        return !Changed;
    }

    /// <summary>For the length of one drawing only; nothing below it follows.</summary>
    internal void DrawAt(in Matrix3x2 place) => _world = place;

    /// <summary>Works out where this and all below it are.</summary>
    internal void Settle()
    {
        Changed = false;
        if (!Shown)
            return;
        _world = Parent == null ? Local : Local * Parent._world;
        Depth = Z + (Parent?.Depth ?? 0);
        Cover = Alpha * (Parent?.Cover ?? 1);
        OnRaisedFloor = Raised || Parent is { OnRaisedFloor: true };
        OnSettled();
        foreach (Node child in CollectionsMarshal.AsSpan(_children))
            child.Settle();
    }

    internal void Start()
    {
        if (_called || Stage == null)
            return;
        _called = true;
        Stage.Call(this);
        if (_started)
            return;
        _started = true;
        OnStart();
        (this as IFocused)?.Focus(true);
    }

    internal void End()
    {
        if (Destroyed)
            return;
        Arrive(null, false);
        _scope = FindScope(); // whoever still holds it may go on asking
        LeaveParent();
        foreach (Node node in All<Node>())
        {
            if (node.Destroyed)
                continue;
            node._dying = node.Destroyed = true;
            Stage.Guard(node, static node => node.OnDestroy());
        }
    }

    /// <summary>Tells this and all below it on which stage they stand and whether they can be seen.</summary>
    internal void Arrive(Stage? stage, bool shownAbove)
    {
        bool shown = stage != null && shownAbove && Active;
        if (stage == Stage && shown == Shown)
            return;
        Show(shown && Shown); // who leaves is hidden before
        if (stage != Stage)
        {
            Stage?.Leave(this);
            Stage = stage;
            _called = false;
            stage?.Enter(this);
        }
        Show(shown);
        for (int i = 0; i < _children.Count; i++)
            _children[i].Arrive(Stage, Shown);
    }

    private void Show(bool shown)
    {
        if (shown == Shown)
            return;
        Shown = shown;
        StandsSince = Stage?.Clock.Seconds ?? 0;
        Stage?.Rouse(this);
        Change();
        if (!shown)
            OnHidden();
        Stage.Guard(this, static node => node.OnShown(node.Shown));
    }

    public override string ToString() => Name == "" ? GetType().Name : $"{GetType().Name} {Name}";
}
