namespace Marivos;

// The guides that come when their feature does.
public sealed partial class TutorialPanel
{
    private const float RoomHelperSize = 700;
    private const float PanelHelperSize = 1400;

    private static Building Restaurant => BuildingManager.I.GetBuilding(RestaurantBId)!;
    private static TreasureItem Treasure => MarivosManager.I.MarivosBody.treasureItem;
    private GuestRoom Cabin => (GuestRoom)_tutParas[2]!;

    private Guide DIY() =>
        new(savedAt: 9, done => done.DIY = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ => HideDialogue(() => PointInScene(Restaurant, Advancing(() => Management.OpenUpgrade(RestaurantBId)), RoomHelperSize)),
            [3] = _ => Hold(),
            [4] = args => PointAt(args[1]),
            [5] = _ => Hold(),
            [6] = _ =>
                PointInScene(
                    Restaurant.TutFloorDiyOption()!,
                    Advancing(() => Management.SelectDIYItem(BuildingType.Restaurant, Flooring, Flooring))
                ),
            [7] = _ => Hold(),
            [8] = args => PointAt(args[1]),
            [9] = args => PointAt(args[1]),
            [10] = args => PointAt(args[1]),
            [11] = args => Say(args[1]),
            [12] = _ => HideDialogue(TutorialComplete),
        };

    private Guide SecondSail() =>
        new(savedAt: 1, done => done.SecondSail = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ =>
                HideDialogue(() =>
                {
                    MainUIExecutor main = MainScreen;
                    TutorialComplete();
                    main.SailingBtnHandTip(true, immediately: true);
                }),
        };

    private Guide Setport() =>
        new(savedAt: 6, done => done.Setport = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ => HideDialogue(() => PointAt(_tutParas[2])),
            [3] = _ => Hold(),
            [4] = args => PointAt(args[1]),
            [5] = args => PointAt(args[1]),
            [6] = _ => TutorialComplete(),
        };

    private Guide ClearArea() =>
        new(savedAt: 4, done => done.ClearArea = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ => HideDialogue(Get<TutorialManager>().ClearAreaStep3),
            [3] = args => PointInScene((Node)args[1]!, tap: null),
            [4] = _ => HideDialogue(TutorialComplete),
        };

    private Guide RecruitEmployee() =>
        new(savedAt: 5, done => done.RecruitEmployee = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ => HideDialogue(() => Management.OpenUpgrade(RestaurantBId)),
            [3] = _ =>
                PointInScene(Restaurant.GetEmployeeUnLockBtnTutPoint(WaiterId) ?? Restaurant, () => Management.UnlockEmployee(WaiterId)),
            [4] = args => PointAt(args[1]),
            [5] = args =>
            {
                (args[1] as Action)?.Invoke();
                Say(R.Strings.Guide_text_38);
            },
            [6] = _ => HideDialogue(TutorialComplete),
        };

    private Guide ResidentVisitor() =>
        new(savedAt: 9, done => done.ResidentVisitor = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ => HideDialogue(() => Management.OpenUpgrade(Cabin.Data.Id)),
            [3] = _ => PointInScene(Cabin.TutResidentPoint, tap: null),
            [4] = args => PointAt(args[1]),
            [5] = args => PointAt(args[1]),
            [6] = args => PointAt(args[1]),
            [7] = _ => Hold(),
            [8] = _ => SayAbout(Cabin.InComeViewTutPoint, _tutParas[3]),
            [9] = _ =>
            {
                HideDialogue(TutorialComplete);
                MainScreen.ShowOfflineBtnUI();
            },
        };

    private Guide PortInvest() =>
        new(savedAt: 7, done => done.PortInvest = true)
        {
            [1] = _ => Say(_tutParas[1]),
            [2] = _ => HideDialogue(() => PointAt(_tutParas[2])),
            [3] = args => PointAt(args[1]),
            [4] = args => PointAt(args[1]),
            [5] = _ => Say(_tutParas[1]),
            [6] = _ => HideDialogue(() => PointAt(_tutParas[2])),
            [7] = _ => Say(_tutParas[1]),
            [9] = _ => HideDialogue(() => PointAt(_tutParas[2])),
            [10] = _ => HideDialogue(TutorialComplete),
        };

    private Guide FindGoods() =>
        new(savedAt: 9, done => done.FindGoods = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ => HideDialogue(() => PointAt(_tutParas[2])),
            [3] = _ => Hold(),
            [4] = args =>
            {
                PointAt(args[1]);
                helperBtn.Extent = new Vector2(PanelHelperSize);
                helperBtn.Active = true;
                _helperTap = Get<FindGoodsExecutor>().Tutorial5;
            },
            [5] = args => PointAt(args[1]),
            [6] = args => Say(args[1]),
            [7] = _ => HideDialogue(() => View.EventFocus(Treasure.WorldPlace, () => Advance(Mode, Treasure))),
            [8] = _ => PointInScene(Treasure, Advancing(Treasure.TreasureAnima)),
            [9] = _ =>
            {
                StandAside();
                MarivosManager.I.ForceResume();
            },
            [10] = args => Say(args[1]),
            [11] = _ => HideDialogue(TutorialComplete),
        };

    /// <summary>For a tap that nobody else reports. The step rises first, since what the tap opens may report the next.</summary>
    private Action Advancing(Action tap) =>
        () =>
        {
            Advance();
            tap();
        };

    /// <summary>The scene stays bright, and a ring shows what the captain means.</summary>
    private void SayAbout(Node place, object? textId)
    {
        Say(textId);
        mask.Active = false;
        pointing.Alpha = 1;
        helperBtn.Extent = new Vector2(HelperSize);
        glow.Around = Circle(place);
        glow.Play();
    }
}
