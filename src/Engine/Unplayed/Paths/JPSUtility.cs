/*
 * Sets up a deck and its rooms as grounds, each with a path finder of its own, and steers the
 * markers over them by touch and keys. SetRoot comes first, because AddChildren places a room
 * relative to the deck. Bake then prepares the finders and enters the deck, and until that has
 * happened Update does nothing. The markers are all on one ground at a time, the one held in
 * _ground, and only its finder is updated.
 */
namespace Utility;

/// <summary>
/// A bench for trying the path finder by hand. A click sends one of three markers; 1, 2 and 3 choose which, and N takes them into
/// the first room and out again. A ground is a node with a <see cref="TileTestQuarn"/>; a room also has a <see cref="LayerHandle"/>.
/// </summary>
public sealed class JPSUtility : AbstractUtility, IUpdate
{
    private static readonly string[] MarkerNames = ["Capsule", "Capsule2", "Capsule3"];
    private static readonly Vector2 RoomCell = new(4, 3);

    private readonly Dictionary<Node, PathFinder> _finders = [];
    private readonly List<Node> _rooms = [];
    private Node[] _markers = [];
    private Node _deck = null!;
    private Node? _ground;
    private int _chosen;

    private TilemapSettings Settings => field ??= Get<TilemapSettingsModel>().TilemapSettings;
    private Pointer Pointer => field ??= Get<Pointer>();

    public void SetRoot(Node rootGrid) => _deck = rootGrid;

    public void AddChildren(Node targetGrid)
    {
        _rooms.Add(targetGrid);
        // The cell is scaled to about (2.83, 2.12), turned by the view matrix into the deck's own
        // space, and from there into the world.
        targetGrid.WorldPlace = _deck.ToWorld(Vector2.Transform(RoomCell / MathF.Sqrt(2), Settings.MatrixView));
    }

    public void Bake()
    {
        // On the deck a room counts as a single obstacle, its LayerHandle. What stands inside the
        // room matters only to the room's own finder.
        List<LayerHandle> footprints = [.. _rooms.Select(Part<LayerHandle>)];
        foreach (Node room in _rooms)
            Bake(room, ELayer.building, Part<TileTestQuarn>(room).GetChildrenLayerHandles());
        Part<TileTestQuarn>(_deck).SetAxisZ(Settings.MatrixView, Settings.LayerRate, footprints);
        // Looked up on the first bake only. First throws if the deck lacks a child of one of these
        // names.
        if (_markers is [])
            _markers = [.. MarkerNames.Select(name => _deck.Children.First(child => child.Name == name))];
        Bake(_deck, ELayer.area, footprints);
        Enter(_deck);
        _chosen = 0;
    }

    public void Update(float deltaTime)
    {
        if (_ground == null)
            return;
        // Counts down so that the lowest digit wins when several are typed in one frame: with "1"
        // and "3", _chosen ends at 0.
        for (int i = _markers.Length - 1; i >= 0; i--)
            if (Pointer.Typed.Contains((char)('1' + i)))
                _chosen = i;
        if (_rooms.Count > 0 && Pointer.Typed.Contains('n', StringComparison.OrdinalIgnoreCase))
            Enter(_ground == _deck ? _rooms[0] : _deck);
        // Only the first touch counts, and only in the frame in which it begins. Its place goes
        // from the screen to the world and then into the ground's space, in which the marker's
        // Place also lies.
        if (Pointer.Touches is [{ Phase: FingerPhase.Began } touch, ..])
            _finders[_ground].PointDown(_markers[_chosen], _markers[_chosen].Place, _ground.ToLocal(Get<Camera>().ToWorld(touch.Place)), 1);
        _finders[_ground].OnUpdate(deltaTime);
    }

    private static T Part<T>(Node ground) => ground.Children.OfType<T>().First();

    private void Bake(Node ground, ELayer layer, List<LayerHandle> obstacles)
    {
        TileMap map = Part<TileTestQuarn>(ground).BaseMap;
        // A repeated bake keeps the ground's finder and bakes it anew.
        _finders.TryAdd(ground, new PathFinder());
        _finders[ground].Bake(Settings, layer, map.Size, map.Centre + Settings.OriginOffSet, obstacles, ground);
    }

    private void Enter(Node ground)
    {
        foreach (Node marker in _markers)
        {
            // Before the first entry there is no ground to leave, so the marker leaves the very
            // finder that it joins next.
            _finders[_ground ?? ground].Leave(marker);
            _finders[ground].Join(marker);
        }
        _ground = ground;
    }
}
