namespace Marivos;

// The guides that come when their feature does.
public sealed partial class TutorialPanel
{
    private const float RoomHelperSize = 700, PanelHelperSize = 1000;

    private static Building Restaurant => BuildingManager.I.GetBuilding(RestaurantBId)!;
    private GuestRoom Cabin => (GuestRoom)_tutParas[2]!;

    private void DIY(object?[] args)
    {
        switch (Step)
        {
            case 1 or 11:
                Say(args[1]);
                break;
            case 2:
                HideDialogue(() => PointInScene(Restaurant, () =>
                {
                    Advance();
                    Management.OpenUpgrade(RestaurantBId);
                }, RoomHelperSize));
                break;
            case 3 or 5 or 7:
                Hold();
                break;
            case 4 or 8 or 10:
                PointAt(args[1]);
                break;
            case 6:
                PointInScene(Restaurant.TutFloorDiyOption()!, () =>
                {
                    Advance();
                    Management.SelectDIYItem(BuildingType.Restaurant, Flooring, Flooring);
                });
                break;
            case 9:
                PointAt(args[1]);
                SaveData(ref Done.DIY);
                break;
            case 12:
                HideDialogue(TutorialComplete);
                break;
        }
    }

    private void SecondSail(object?[] args)
    {
        switch (Step)
        {
            case 1:
                SaveData(ref Done.SecondSail);
                Say(args[1]);
                break;
            case 2:
                MainUIExecutor main = MainScreen;
                HideDialogue(() =>
                {
                    TutorialComplete();
                    main.SailingBtnHandTip(true, immediately: true);
                });
                break;
        }
    }

    private void Setport(object?[] args)
    {
        switch (Step)
        {
            case 1:
                Say(args[1]);
                break;
            case 2:
                HideDialogue(() => PointAt(_tutParas[2]));
                break;
            case 3:
                Hold();
                break;
            case 4 or 5:
                PointAt(args[1]);
                break;
            case 6:
                SaveData(ref Done.Setport);
                TutorialComplete();
                break;
        }
    }

    private void ClearArea(object?[] args)
    {
        switch (Step)
        {
            case 1:
                Say(args[1]);
                break;
            case 2:
                HideDialogue(Get<TutorialManager>().ClearAreaStep3);
                break;
            case 3:
                PointInScene((Node)args[1]!, tap: null);
                break;
            case 4:
                SaveData(ref Done.ClearArea);
                HideDialogue(TutorialComplete);
                break;
        }
    }

    private void RecruitEmployee(object?[] args)
    {
        switch (Step)
        {
            case 1:
                Say(args[1]);
                break;
            case 2:
                HideDialogue(() => Management.OpenUpgrade(RestaurantBId));
                break;
            case 3:
                PointInScene(Restaurant.GetEmployeeUnLockBtnTutPoint(WaiterId) ?? Restaurant, () =>
                {
                    Management.UnlockEmployee(WaiterId);
                });
                break;
            case 4:
                PointAt(args[1]);
                break;
            case 5:
                SaveData(ref Done.RecruitEmployee);
                (args[1] as Action)?.Invoke();
                Say(R.Strings.Guide_text_38);
                break;
            case 6:
                HideDialogue(TutorialComplete);
                break;
        }
    }

    private void ResidentVisitor(object?[] args)
    {
        switch (Step)
        {
            case 1:
                Say(args[1]);
                break;
            case 2:
                HideDialogue(() => Management.OpenUpgrade(Cabin.Data.Id));
                break;
            case 3:
                PointInScene(Cabin.TutResidentPoint, tap: null);
                break;
            case 4 or 5 or 6:
                PointAt(args[1]);
                break;
            case 7:
                Hold();
                break;
            case 8:
                Say(_tutParas[3]);
                (mask.Active, pointing.Alpha, helperBtn.Extent) = (false, 1, new Vector2(HelperSize));
                glow.Around = Circle(Cabin.InComeViewTutPoint);
                glow.Play();
                break;
            case 9:
                SaveData(ref Done.ResidentVisitor);
                HideDialogue(TutorialComplete);
                MainScreen.ShowOfflineBtnUI();
                break;
        }
    }

    private void PortInvest(object?[] args)
    {
        switch (Step)
        {
            case 1 or 5:
                Say(_tutParas[1]);
                break;
            case 2 or 6 or 9:
                HideDialogue(() => PointAt(_tutParas[2]));
                break;
            case 3 or 4:
                PointAt(args[1]);
                break;
            case 7:
                SaveData(ref Done.PortInvest);
                Say(_tutParas[1]);
                break;
            case 10:
                HideDialogue(TutorialComplete);
                break;
        }
    }

    private void FindGoods(object?[] args)
    {
        switch (Step)
        {
            case 1 or 6 or 10:
                Say(args[1]);
                break;
            case 2:
                HideDialogue(() => PointAt(_tutParas[2]));
                break;
            case 3:
                Hold();
                break;
            case 4:
                PointAt(args[1]);
                (helperBtn.Extent, helperBtn.Active) = (new Vector2(PanelHelperSize), true);
                _helperTap = Get<FindGoodsExecutor>().Tutorial5;
                break;
            case 5:
                PointAt(args[1]);
                break;
            case 7:
                TreasureItem treasure = MarivosManager.I.MarivosBody.treasureItem;
                HideDialogue(() => View.EventFocus(treasure.WorldPlace, () => Advance(Mode, treasure)));
                break;
            case 8:
                PointInScene((Node)args[1]!, () =>
                {
                    Advance();
                    ((TreasureItem)args[1]!).TreasureAnima();
                });
                break;
            case 9:
                StandAside();
                SaveData(ref Done.FindGoods);
                MarivosManager.I.ForceResume();
                break;
            case 11:
                HideDialogue(TutorialComplete);
                break;
        }
    }
}
