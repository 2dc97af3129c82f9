namespace Marivos.Pages;

/// <summary>
/// Each room that can be built, in the closest zoom and with somebody in every place. Every four seconds it goes on: from the first
/// level to the last, then through its decorations. A room that is larger than the view is shown part by part.
/// </summary>
public static class SeatedPages
{
    /// <summary>The first change comes a little later, so that a picture every four seconds finds everybody settled.</summary>
    private const float StageSeconds = 4;
    private const float FirstDelay = 0.5f;

    /// <summary>Along and across together, in cells.</summary>
    private const float LargestInView = 25;

    private static readonly Vector2[] Parts = [new(0.3f, 0.3f), new(0.7f, 0.3f), new(0.7f, 0.72f), new(0.3f, 0.72f)];

    /// <summary>One slot for each plan, and one more where it is entered from another side.</summary>
    public static IEnumerable<(string Name, SlotPlan Slot)> Rooms =>
        from slot in ShipLooks.Plan.Slots.DistinctBy(slot => (slot.Template, slot.Front))
        let plan = ShipLooks.Plan.Room(slot.Template)
        where (BuildingType)plan.BType != BuildingType.LH_FreightHouseAreaRoom
        select (slot.Template + (slot.Front == plan.Front ? "" : "Flipped"), slot);

    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Pages() =>
        Rooms.Select(room => ($"Seated{room.Name}", (Func<Catalogue, Node>)(_ => new Gallery.Stand(page => Show(page, room.Slot)))));

    private static void Show(Node page, SlotPlan slot)
    {
        Building room = LivePages.Open(LifetimeScope.Running, slot.Id);
        FullHouse house = new FullHouse(room);
        SceneViewCtrl camera = page.Get<SceneViewCtrl>();
        int stage = 0;
        camera.CancelFocus();
        Present();
        page.Animate().Interval(FirstDelay).Then(() => page.Animate().Interval(StageSeconds).Call(GoOn).Loop());

        void GoOn()
        {
            house.Clear();
            if (room.IsMaxLevel())
                LivePages.Decorate(room);
            LivePages.Grow(room);
            Present();
        }

        void Present()
        {
            house.Fill();
            Vector2 floor = room.Plan.Footprint;
            Vector2 part = floor.X + floor.Y > LargestInView ? Parts[stage++ % Parts.Length] : new(0.5f);
            camera.SetMainCamera(room.ToWorld(room.Plan.ToUnits(floor * part) + new Vector2(0, 0.45f)), SceneViewCtrl.SizeMinDefault);
        }
    }
}
