namespace Marivos;

// How the outside view is framed: in port, at sea, and for a sight.
public sealed partial class MarivosShipCtrl : IListenFloorChange, ILateUpdate
{
    /// <summary>Of the camera at sea, where the player can't zoom.</summary>
    public const float SailingSize = 10;

    private const float fDefaultRatio = 16 / 9f;
    private const float SightSeconds = 1.5f;

    /// <summary>The highest deck at her stern, with room for the bar above it.</summary>
    private const float ShipTop = 9.7f;

    private readonly Dictionary<string, Node> eventPrefabs = [];
    private readonly Dictionary<string, Node> newEventPrefabs = [];
    private (Vector2 Place, float Size, float Top)? _framing;
    private Sequence? _sightMove;

    /// <summary>What the camera may see at sea, around the ship.</summary>
    public required Vector2 Bounds { get; init; }
    public required Node SpecialScenery { get; init; }
    public required Node NewOutboardEvent { get; init; }
    public Event_Container? EventContainer { get; private set; }
    public Event_Helicopter? EventHelicopter { get; private set; }

    /// <summary>The screen's height over its width, when the port was last framed.</summary>
    public float fRatio { get; private set; }

    private SceneViewCtrl View => field ??= Get<SceneViewCtrl>();
    private IScreen Screen => field ??= Get<IScreen>();
    private float Ratio => Screen.Height / (float)Math.Max(1, Screen.Width);

    public void FloorChange(int cur)
    {
        bool outside = cur == FloorManager.Outside;
        _sightMove?.Kill();
        Place = outside ? default : ShipAndWharfManager.Parking;
        _framing = null;
        wharfCtrl.ShedLight();
        View.SetAstrict(outside);
        View.ResetBoundLimit();
        if (outside)
        {
            View.Aboard = null;
            View.CancelFocus();
        }
        else
            View.LimitZoom(false, Name);
        if (Voyage.IsAtWharf)
            SetPortCamera(cur);
        else if (outside && !Get<SailingManager>().IsAtPort())
        {
            View.SetAstrict(false);
            View.LimitZoom(true, Name);
            View.SetMainCamera(default, SailingSize);
            View.AdjustBoundLimit(new Vector4(Place - Bounds / 2, X + Bounds.X / 2, Y + Bounds.Y / 2));
        }
    }

    public void SetPortCamera(int cur)
    {
        if (cur != FloorManager.Outside)
        {
            View.SetAstrict(false);
            return;
        }
        Scale = 1;
        Frame(
            Voyage.StartPort switch
            {
                PortType.Melbourne => (new(0.04f, 0.46f), 7.1f),
                PortType.Boston or PortType.Barcelona => (new(0.9f, -0.2f), 6.54f),
                PortType.Amsterdam => (new(0.93f, 0.06f), 6.44f),
                PortType.Venice => (new(0.93f, -0.11f), 6.3f),
                _ => (new(0.93f, -0.11f), 6.44f),
            },
            ShipTop
        );
    }

    /// <summary>For building in a port. All have their plots in the same places, right of the list of their progress.</summary>
    public void SetPortCamera(PortType _) => Frame((new(2.6f, -1.3f), 7.15f), top: 5.85f);

    public void SetCameraAnima(SailingEventType type)
    {
        if (!Voyage.IsAtWharf)
            SetPortCamera(FloorManager.Outside);
        FloorManager.ChangeOutside(true);
        View.SetAstrict(true);
        SurroundingsCtrl.ClearTheView(true);
        if (type != SailingEventType.None)
            ShowProp(type, eventPrefabs, SpecialScenery);
        // What stands apart from the ship comes to the middle of the finder, which lies above that of the window.
        (float size, Vector2 place) = type switch
        {
            SailingEventType.Hot_Air_Balloon => (7.6f, new Vector2(0, -0.37f)),
            SailingEventType.Statue => (7.4f, new(-9, 1.8f)),
            SailingEventType.Rainbow => (9, new(-0.45f, 0)),
            SailingEventType.Aurora => (9, new(0.5f, 0.14f)),
            SailingEventType.Whale => (9, new(-10.5f, -10)),
            SailingEventType.Sunset_Glow => (7.68f, new(-4.1f, -0.55f)),
            SailingEventType.Dolphin => (5.68f, new(-10.2f, -7.7f)),
            _ => (14.6f, new(-8.47f, 0.3f)),
        };
        View.CancelFocus();
        Place = default;
        _framing = null;
        Vector2 from = View.GetMainCamera().Place;
        float fromSize = View.GetMainCamera().Size;
        _sightMove?.Kill();
        _sightMove = Animate()
            .Append(SightSeconds, share => View.SetMainCamera(Vector2.Lerp(from, place, share), float.Lerp(fromSize, size, share)));
    }

    public void ShowNewEvent(SailingEventType type)
    {
        Node? prop = ShowProp(type, newEventPrefabs, NewOutboardEvent);
        (EventContainer = prop as Event_Container)?.Init(type);
        (EventHelicopter = prop as Event_Helicopter)?.Init(type);
    }

    public void HideEventPrefab()
    {
        HideAll(SpecialScenery);
        SurroundingsCtrl.ClearTheView(false);
    }

    public void HideNewEventPrefab() => HideAll(NewOutboardEvent);

    /// <summary>A window may change its shape at any time.</summary>
    public void ILateUpdate(float deltaTime)
    {
        if (_framing is { } framing && fRatio != Ratio)
            Frame((framing.Place, framing.Size), framing.Top);
    }

    /// <summary>Any window sees at least as wide as one of 16 by 9, and from the same lower edge up to the top of what it is about.</summary>
    private void Frame((Vector2 Place, float Size) framing, float top)
    {
        _framing = (framing.Place, framing.Size, top);
        fRatio = Ratio;
        Rotation = 0;
        float bottom = framing.Place.Y - framing.Size;
        float size = MathF.Max(framing.Size * fRatio * fDefaultRatio, (top - bottom) / 2);
        View.SetAstrict(true);
        View.SetPortMainCameraZ(new Vector2(framing.Place.X, bottom + size), size);
    }

    private Node? ShowProp(SailingEventType type, Dictionary<string, Node> made, Node holder)
    {
        string name = Assets.GetEventControlDetail(type)?.EventTexture ?? "";
        if (!made.TryGetValue(name, out Node? prop))
        {
            if (Assets.GetSpecialSceneryPrefab(name) is not { } prefab)
            {
                Log.Error($"There is nothing to show for {type}");
                return null;
            }
            holder.Add(made[name] = prop = prefab.Instantiate<Node>());
        }
        prop.Active = true;
        return prop;
    }

    private static void HideAll(Node holder)
    {
        foreach (Node prop in holder.Children)
        {
            // Left running, a prop would one day close an event that is not its own.
            prop.StopAnimations();
            prop.Active = false;
        }
    }
}
