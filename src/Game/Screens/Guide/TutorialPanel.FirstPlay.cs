namespace Marivos;

// The guides of the first minutes, each of which leads to the next.
public sealed partial class TutorialPanel
{
    private const float ServiceHelperSize = 300;

    private Visitor Guest => (Visitor)_tutParas[2]!;

    private void Prologue(object?[] args)
    {
        switch (Step)
        {
            case 1:
                Say(args[1]);
                break;
            case 2:
                SayNext(_tutParas[2]);
                break;
            case 3:
                SaveData(ref Done.Prologue);
                HideDialogue(TutorialComplete);
                break;
        }
    }

    private void FirstFloor(object?[] args)
    {
        switch (Step)
        {
            case 1:
                PointAt(args[1]);
                break;
            case 2:
                Say(_tutParas[2]);
                break;
            case 3:
                SaveData(ref Done.FirstFloor);
                HideDialogue(TutorialComplete);
                break;
        }
    }

    private void BuildRestaurant(object?[] args)
    {
        switch (Step)
        {
            case 1:
                Say(args[1]);
                break;
            case 2:
                BuildingOptionView slot = MarivosManager.I.GetBuildingOptionView(RestaurantBId)!;
                HideDialogue(() => slot.Focus(() => Advance(Mode, slot.GetBuildBtnTrans())));
                break;
            case 3:
                PointInScene((Node)args[1]!, () => Management.OpenBuild(RestaurantBId));
                break;
            case 4:
                PointAt(args[1], args[2]);
                break;
            case 5:
                Hold();
                SaveData(ref Done.BuildRestaurant);
                LockCamera();
                break;
            case 6:
                TutorialComplete();
                break;
        }
    }

    private void Recruit(object?[] args)
    {
        switch (Step)
        {
            case 1:
                Say(args[1]);
                break;
            case 2:
                MainScreen.SailBtnEnabled(true);
                HideDialogue(() => PointAt(_tutParas[2]));
                break;
            case 3:
                PointAt(args[1], args[2]);
                break;
            case 4 or 7:
                Hold();
                break;
            case 5:
                Say(R.Strings.Guide_text_44);
                break;
            case 6:
                HideDialogue(() => PointAt(_tutParas[0], _tutParas[1]));
                break;
            case 8:
                StandAside();
                SaveData(ref Done.Recruit);
                break;
            case 9:
                Say(R.Strings.Guide_text_45);
                break;
            case 10:
                HideDialogue(() => PointAt(_tutParas[0]));
                break;
            case 11:
                PointAt(args[1]);
                break;
            case 12:
                TutorialComplete();
                break;
        }
    }

    private void ConfirmVisitor(object?[] args)
    {
        switch (Step)
        {
            case 1:
                PointAt(args[1], args[2]);
                break;
            case 2:
                SaveData(ref Done.ConfirmVisitor);
                TutorialComplete();
                break;
        }
    }

    /// <summary>Its taps start the work; it is the work that moves it on.</summary>
    private void ManualOperation(object?[] args)
    {
        switch (Step)
        {
            case 2 or 4 or 6 or 8:
                Say(_tutParas[1]);
                break;
            case 3:
                Serve(Guest.tutOrderPoint, TutMode.PassengerOrder, () => Guest.OnManualClick(VisitorManualType.Order));
                break;
            case 5 or 7:
                var job = (ManualOperationView)_tutParas[2]!;
                Serve(job.TutPoint, Step == 5 ? TutMode.ChefCooking : TutMode.PlateDelivery, job.ForceBegin);
                break;
            case 9:
                Serve(Guest.tutPayPoint, TutMode.Checkout, TakePayment);
                break;
            case 10:
                View.SetTarSize = View.GetCurSizeMax;
                MainScreen.ShowAllMainUI(true);
                Say(_tutParas[3]);
                break;
            case 11:
                HideDialogue(TutorialComplete);
                break;
        }
    }

    private void MissionReward(object?[] args)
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
            case 4:
                PointAt(args[1]);
                break;
            case 5:
                StandAside();
                Done.MissionRewardMark = true;
                SaveData(ref Done.MissionReward);
                break;
            case 6:
                TutorialComplete();
                break;
        }
    }

    private void Serve(Node place, TutMode part, Action work) => HideDialogue(() => PointInScene(place, () =>
    {
        work();
        Get<TrackManager>().Guide(part);
    }, ServiceHelperSize));

    private void TakePayment()
    {
        Guest.Info.TutorialMark = false;
        Guest.SaveInfo();
        SaveData(ref Done.ManualOperation);
        Guest.OnManualClick(VisitorManualType.Pay);
    }
}
