/*
 * Lays the sought thing at a random point of one deck and shows it only while the player is on
 * that deck. A tap goes to TreasureAnima, which opens the panel for a chest, or else hands the
 * owner a callback that starts Fly. During the flight the ship and the view are held; on landing
 * they are released, the result is shown, Reset hides the item and rejoice runs. Show takes the
 * look from the saved record, so the event type must be set before it.
 */
namespace Marivos;

/// <summary>The one thing that lies lost on a deck. Found, it flies to its owner; a chest is opened on the spot.</summary>
public sealed class TreasureItem : Node, IListenFloorChange
{
    private const int NoFloor = -1000;
    private const float FlightSeconds = 2.5f;

    private int _floorId = NoFloor;

    public required Button Button { get; init; }
    public required Icon Icon { get; init; }

    public Vector2 StartPosition { get; private set; }

    /// <summary>It has been found and is on its way.</summary>
    public bool IsEnterItem { get; private set; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private SailingEventType Sought => Save.VisitorEventSaveData.TreasureEventType;

    public void Init()
    {
        FloorManager.ListenFloorChange(this);
        Button.OnClick(TreasureAnima);
    }

    public void Show(MarivosFloor floor)
    {
        IsEnterItem = false;
        _floorId = floor.FloorId;
        Icon.Shows = Sought == SailingEventType.Treasure ? "chest" : Sought.Icon;
        floor.Add(this);
        WorldPlace = StartPosition = floor.GetRandomTreasurePoint().WorldPlace;
        // The player may be on that deck already, so visibility is set at once and not only at the
        // next floor change.
        FloorChange(FloorManager.CurFloorId);
    }

    public void FloorChange(int cur) => Active = cur == _floorId;

    public void Display(bool isDisplay) => Active = isDisplay && Sought != SailingEventType.None && FloorManager.CurFloorId == _floorId;

    public void Reset()
    {
        _floorId = NoFloor;
        Active = false;
    }

    public void TreasureAnima()
    {
        // Ignores a tap during a flight, without a searching passenger, or when that passenger has
        // moved on.
        if (IsEnterItem || Get<EventManager>().FindGoodsVisitor is not { HasMovedOn: false } owner)
            return;
        // Until this flag is set, AssignTreasureEvent turns each search it draws into a Headset.
        if (!Save.TutorialData.FindGoods)
        {
            Save.TutorialData.FindGoods = true;
            Save.SaveTutorialData();
        }
        if (Sought == SailingEventType.Treasure)
        {
            Get<OpenTreasurePanelExecutor>().Show(false);
            return;
        }
        // Set before the owner is told, since the flight waits for the callback and a further tap
        // must not ask for another.
        IsEnterItem = true;
        owner.Tell(VisitorFSMMsg.CancelFindGoodsCD, (Action<Action>)(rejoice => Fly(owner, rejoice)));
    }

    private void Fly(Visitor owner, Action rejoice)
    {
        SceneViewCtrl view = Get<SceneViewCtrl>();
        SailingEventType type = Sought;
        Vector2 start = Place;
        Vector2 end = Parent!.ToLocal(owner.WorldPlace + Vector2.UnitY);
        // Bends the arc two units further to the owner's side: from X 1 to X 4 it adds 2, from 4
        // to 1 or with equal X it takes 2 off.
        Vector2 bend = TweenTools.ControlPoint(start, end) + new Vector2(end.X > start.X ? 2 : -2, 0);
        Hold(true);
        view.EventFocus(WorldPlace);
        view.Follow(this);
        Get<EmptyUIExecutor>().Show();
        // Not among the movements of the ship: those stand still now.
        Animate()
            .Append(FlightSeconds, Soar, Ease.OutQuad)
            .Then(() =>
            {
                IsEnterItem = false;
                Icon.Rotation = 0;
                Get<EmptyUIExecutor>().Hide(destroy: true, hard: true);
                view.ExitFollow();
                Hold(false);
                Get<FindGoodsExecutor>().Show(owner, type, false);
                Reset();
                rejoice();
            });

        void Soar(float share)
        {
            Place = TweenTools.OnArc(start, bend, end, share);
            Icon.Rotation = -720 * share;
        }
    }

    private void Hold(bool held)
    {
        Get<SceneViewCtrl>().Pause(held, nameof(TreasureItem));
        Get<MainUIExecutor>().ShowAllMainUI(!held);
        if (held)
            MarivosManager.I.Pause(nameof(TreasureItem));
        else
            MarivosManager.I.Resume(nameof(TreasureItem));
    }
}
