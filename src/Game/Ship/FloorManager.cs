namespace Marivos;

public interface IListenFloorChange
{
    void FloorChange(int cur);
}

/// <summary>Which deck is shown in the game that runs on this thread, and which are open to the player.</summary>
public static class FloorManager
{
    public const int LowerHold = -1;
    public const int Outside = -10;

    /// <summary>The outside view is not among them.</summary>
    public static IReadOnlyList<int> AllFloorIds { get; } = [1, 2, 3, LowerHold];

    public static int CurFloorId => Switch.I.Current;

    public static bool IsFloorUnlock(int floorId) =>
        floorId == 1
        || MarivosManager.I.AssetsManager.GetFloorUnlockings.TryGetValue(floorId, out FloorUnlocking? row)
            && MarivosManager.I.SaveModel.GetLv() >= row.Level;

    /// <summary>Short and the same in every language: 2F, -1F.</summary>
    public static string NameOf(int floorId) => $"{floorId}F";

    public static bool IsFloor2Unlock() => IsFloorUnlock(2);

    public static bool IsFloor3Unlock() => IsFloorUnlock(3);

    public static bool IsLowerHoldFloorUnlock() => IsFloorUnlock(LowerHold);

    public static bool IsOutsideNow() => CurFloorId == Outside;

    public static bool IsLowerHoldNow() => CurFloorId == LowerHold;

    /// <param name="filterSame">Nothing happens if that floor is shown already.</param>
    public static void ChangeFloor(int floorId, bool filterSame)
    {
        if (!filterSame || floorId != CurFloorId)
            Switch.I.Show(floorId);
        Switch.I.FindShip();
    }

    public static void ChangeFloor1(bool filterSame) => ChangeFloor(1, filterSame);

    public static void ChangeFloor2(bool filterSame) => ChangeFloor(2, filterSame);

    public static void ChangeFloor3(bool filterSame) => ChangeFloor(3, filterSame);

    public static void ChangeLowerHold(bool filterSame) => ChangeFloor(LowerHold, filterSame);

    public static void ChangeOutside(bool filterSame) => ChangeFloor(Outside, filterSame);

    /// <summary>Puts the camera where it was when the deck was last left for the outside view, or over its first rooms.</summary>
    public static void RecoverCamera(int floorId) => Switch.I.RecoverCamera(floorId);

    public static void ListenFloorChange(IListenFloorChange listener) => Switch.I.Changed += listener.FloorChange;

    public static void RemoveListenFloorChange(IListenFloorChange listener) => Switch.I.Changed -= listener.FloorChange;

    /// <summary>The stairs of a deck; those of the first while it is not there yet.</summary>
    public static StrollPoint GetConvertPoint(int floorId)
    {
        Dictionary<int, MarivosFloor> floors = MarivosManager.I.MarivosBody.FloorDic;
        return (floors.GetValueOrDefault(floorId) ?? floors[1]).ConvertPoint;
    }

    private sealed class Switch : Manager<Switch>
    {
        /// <summary>Where the camera was when each deck was left for the outside view.</summary>
        private readonly Dictionary<int, Vector2> _floorCameraPosDic = new()
        {
            [1] = UICommon.InsideCameraDefaultPos.AsVector2(),
            [2] = new(-1.2f, 7),
            [3] = new(-1.2f, 7),
            [LowerHold] = new(13.38f, 10.21f),
        };

        public event Action<int>? Changed;

        public int Current { get; private set; } = 1;

        public void RecoverCamera(int floorId) =>
            Get<SceneViewCtrl>().SetMainCamera(_floorCameraPosDic[floorId], Get<SceneViewCtrl>().GetCurSizeMax);

        public void Show(int floorId)
        {
            if (floorId == Outside && IsInView(Current))
                _floorCameraPosDic[Current] = Get<Camera>().Place;
            if (Current == Outside)
                RecoverCamera(floorId);
            Current = floorId;
            Get<Pictures>().Cut();
            Changed?.Invoke(floorId);
        }

        /// <summary>Who has dragged the ship out of view gets it back at any stop of the lift.</summary>
        public void FindShip()
        {
            if (!IsInView(Current))
                RecoverCamera(Current);
        }

        /// <summary>Also true of what has no place: the outside view, and a deck that is not there yet.</summary>
        private static bool IsInView(int floorId) =>
            MarivosManager.I.MarivosBody?.FloorDic.GetValueOrDefault(floorId) is not { IsInView: false };
    }
}
