/*
 * Opens the dialogs of sailing events with made-up guests and a prepared save, and shows the
 * postcards of the events on one page. EventDialogs returns names with functions, so a dialog is
 * built when its function is called with a catalogue. Page makes these functions: it puts a stand
 * on an open sea, readies a guest and the save, and lets the executor show its dialog.
 */
using static Marivos.SailingEventType;

namespace Marivos.Pages;

public static class EventPages
{
    /// <summary>Every dialog of an event, as the game opens it.</summary>
    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> EventDialogs() =>
        [
            ("EventFlotsam", Page<FlotsamEventExecutor>(_ => [SmallContainer])),
            ("EventGuestByAir", Page<ExtraVisitorExecutor>(_ => [Helicopter])),
            ("EventTip", Page<VisitorTipEventExecutor>(guest => [guest, Tip_3])),
            ("EventLost", Page<FindGoodsExecutor>(guest => [guest, Guitar, true])),
            ("EventFound", Page<FindGoodsExecutor>(guest => [guest, Guitar, false])),
            ("EventTreasure", Page<OpenTreasurePanelExecutor>(_ => [false])),
            ("EventTreasureTold", Page<FindGoodsExecutor>(guest => [guest, Treasure, true])),
            ("EventDetour", Page<NewSpecialSceneryExecutor>(guest => [guest, Dolphin])),
            ("EventSightReached", Page<NewSceneryTwoExecutor>(guest => [guest, Whale])),
            ("EventSightReward", Page<NewSpecialRewardExecutor>(_ => [Statue, 2f])),
            (
                "EventFinder",
                from =>
                    Page<SpecialSceneryExecutor>(_ => [Rainbow])(from)
                        .With(page =>
                        {
                            page.Add(new Node { Scale = 0.5f, Children = [SightTemplates.Event_Rainbow(from)] });
                        })
            ),
        ];

    /// <summary>
    /// Numbers the events after filtering, so those left out leave no holes in the grid. It takes
    /// the sights and whatever has a value from Tip_1 upwards, which ties the page to the order of
    /// the enum. Card 5 goes to (500, 280); four rows end at 1066.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Box EventPostcards(Catalogue from)
    {
        var k = new Kit(from);
        k.Dim(1);
        foreach ((int i, SailingEventType sight) in Enum.GetValues<SailingEventType>().Where(type => type.IsSight || type >= Tip_1).Index())
            k.Postcard(new Rect(30 + i % 4 * 470, 14 + i / 4 * 266, 450, 254)).Show(sight);
        return k.Root;
    }

    /// <summary>
    /// The arguments are plain objects, so the compiler cannot check them: their number, order and
    /// types must suit the executor named by T. The guest is passed in for those dialogs that need
    /// one.
    /// </summary>
    private static Func<Catalogue, Node> Page<T>(Func<Visitor, object[]> arguments)
        where T : UIExecutor =>
        from => new Gallery.Stand(page =>
        {
            // Made inactive before it joins the page, as it serves as data for the dialog.
            Visitor guest = PersonTemplates.Visitor(from).With(it => it.Active = false);
            page.Add(guest);
            guest.Init(new PersonData(1, 2), VisitorManager.I.RandomCommonVisitor(1, [RoleType.Geshou]));
            // The executor is shown last, so the level and voyage time are in place by then.
            // RefreshResidueTime follows the change of DuaTime for the same reason.
            MarivosSaveModel save = page.Get<MarivosSaveModel>();
            save.PropertySaveData.Lv = 12;
            save.SailingSaveData.DuaTime = 600;
            save.SailingSaveData.RefreshResidueTime();
            page.Get<T>().Show(arguments(guest));
        })
        {
            Children = [Elements.OpenSea(from)],
        };
}
