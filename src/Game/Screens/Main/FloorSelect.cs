namespace Marivos;

/// <summary>The lift between the decks. A deck keeps its padlock until the player has been told that it is open.</summary>
public sealed class FloorSelect : Box, IListenFloorChange
{
    public const float SliderMoveDua = 0.25f;

    /// <summary>The decks that begin shut, in the order in which they are celebrated.</summary>
    private static readonly int[] ShutAtFirst = [FloorManager.LowerHold, 2, 3];

    private readonly HashSet<int> _knownOpen = [];
    private int _openingLocks;
    private bool _holdSeen;

    public required IReadOnlyDictionary<int, LiftButton> Stops { get; init; }

    /// <summary>The arrow beside the deck in view.</summary>
    public required Box sliderImgRect { get; init; }

    public Box Floor1BtnRect => Stops[1];

    public void Init()
    {
        foreach ((int floorId, LiftButton stop) in Stops)
        {
            stop.OnClick(() => OnStopClick(floorId));
            stop.Lock.Active = ShutAtFirst.Contains(floorId) && !FloorManager.IsFloorUnlock(floorId);
            if (!stop.Lock.Active)
                _knownOpen.Add(floorId);
        }
        FloorManager.ListenFloorChange(this);
        RefreshSelectUI(false);
    }

    public void FloorChange(int cur)
    {
        _holdSeen |= cur == FloorManager.LowerHold;
        RefreshSelectUI(true);
    }

    public void RefreshSelectUI(bool anim)
    {
        int shown = FloorManager.CurFloorId;
        foreach ((int floorId, LiftButton stop) in Stops)
        {
            stop.Show(floorId == shown, stop.Lock.Active);
            stop.Arrow.Active = false;
        }
        sliderImgRect.StopAnimations();
        if (anim)
            sliderImgRect.Animate().Append(SliderMoveDua, sliderImgRect.MovingY(Stops[shown].Y), Ease.OutCubic);
        else
            sliderImgRect.Y = Stops[shown].Y;
    }

    /// <summary>One celebration at a time, and none for a deck before those that come earlier.</summary>
    public void CheckLowerHoldFloorUnlock()
    {
        int next = Array.FindIndex(ShutAtFirst, floorId => !_knownOpen.Contains(floorId));
        if (next < 0 || !FloorManager.IsFloorUnlock(ShutAtFirst[next]))
            return;
        _knownOpen.Add(ShutAtFirst[next]);
        ShowFloorUnlockNewUI(ShutAtFirst[next]);
    }

    public void ShowFloorUnlockNewUI(int floorId) =>
        AutoPopLayerManger.I.Insert2PopList(new PanelPopData(Get<FloorUnlockNewUIExecutor>(), [floorId, () => PlayFloorLockAnim(floorId)]));

    /// <summary>The padlock rattles, springs up, drops and fades.</summary>
    public void PlayFloorLockAnim(int floorID)
    {
        Icon padlock = Stops[floorID].Lock;
        float y = padlock.Y;
        _openingLocks++;
        padlock.IgnoresLayout = true;
        Animate()
            .Append(0.4f, share => padlock.Rotation = MathF.Sin(share * 3 * MathF.Tau) * 16, Ease.Linear)
            .Append(0.2f, padlock.Scaling(1, 1.7f), Ease.OutBack)
            .Join(0.2f, padlock.MovingY(y, y + 22))
            .Append(0.4f, padlock.MovingY(y + 22, y - 70), Ease.InQuad)
            .Join(0.4f, padlock.Turning(0, -50))
            .Join(0.4f, padlock.Fading(1, 0), Ease.InQuad)
            .Then(() =>
            {
                _openingLocks--;
                padlock.Active = false;
                RefreshSelectUI(true);
            });
    }

    public void ChangeFloor(int floorId)
    {
        if (Stops[floorId].Lock.Active && _knownOpen.Contains(floorId)) // an arrival has swept its celebration away
            PlayFloorLockAnim(floorId);
        MarivosManager.I.MarivosBody?.UnlockNewFloor(floorId);
        // The hold's rooms lie aft: straight below the first rooms of the ship there is only its empty bow.
        if (floorId == FloorManager.LowerHold && !_holdSeen)
            FloorManager.RecoverCamera(floorId);
        FloorManager.ChangeFloor(floorId, true);
        Get<SceneViewCtrl>().Pause(false, "", true);
    }

    private void OnStopClick(int floorId)
    {
        if (floorId == FloorManager.Outside)
            FloorManager.ChangeOutside(true);
        else if (floorId == 1)
        {
            Get<TutorialManager>().FirstFloorStep2();
            FloorManager.ChangeFloor1(true);
            Get<SceneViewCtrl>().Pause(false, "", true);
        }
        else if (_openingLocks > 0)
            return;
        else if (FloorManager.IsFloorUnlock(floorId))
            ChangeFloor(floorId);
        else
            Get<FloorUnlockHintUIExecutor>().Show(floorId);
    }
}
