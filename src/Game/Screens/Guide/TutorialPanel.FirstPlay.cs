namespace Marivos;

// The guides of the first minutes, each of which leads to the next.
public sealed partial class TutorialPanel
{
    private const float ServiceHelperSize = 300;

    private Visitor Guest => (Visitor)_tutParas[2]!;
    private ManualOperationView Job => (ManualOperationView)_tutParas[2]!;
    private static BuildingOptionView RestaurantSlot => MarivosManager.I.GetBuildingOptionView(RestaurantBId)!;

    private Guide Prologue() =>
        new(savedAt: 3, done => done.Prologue = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ => SayNext(_tutParas[2]),
            [3] = _ => HideDialogue(TutorialComplete),
        };

    private Guide FirstFloor() =>
        new(savedAt: 3, done => done.FirstFloor = true)
        {
            [1] = args => PointAt(args[1]),
            [2] = _ => Say(_tutParas[2]),
            [3] = _ => HideDialogue(TutorialComplete),
        };

    private Guide BuildRestaurant() =>
        new(savedAt: 5, done => done.BuildRestaurant = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ => HideDialogue(() => RestaurantSlot.Focus(() => Advance(Mode, RestaurantSlot.GetBuildBtnTrans()))),
            [3] = args => PointInScene((Node)args[1]!, () => Management.OpenBuild(RestaurantBId)),
            [4] = args => PointAt(args[1], args[2]),
            [5] = _ =>
            {
                Hold();
                LockCamera();
            },
            [6] = _ => TutorialComplete(),
        };

    private Guide Recruit() =>
        new(savedAt: 8, done => done.Recruit = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ =>
            {
                MainScreen.SailBtnEnabled(true);
                HideDialogue(() => PointAt(_tutParas[2]));
            },
            [3] = args => PointAt(args[1], args[2]),
            [4] = _ => Hold(),
            [5] = _ => Say(R.Strings.Guide_text_44),
            [6] = _ => HideDialogue(() => PointAt(_tutParas[0], _tutParas[1])),
            [7] = _ => Hold(),
            [8] = _ => StandAside(),
            [9] = _ => Say(R.Strings.Guide_text_45),
            [10] = _ => HideDialogue(() => PointAt(_tutParas[0])),
            [11] = args => PointAt(args[1]),
            [12] = _ => TutorialComplete(),
        };

    private Guide ConfirmVisitor() =>
        new(savedAt: 2, done => done.ConfirmVisitor = true) { [1] = args => PointAt(args[1], args[2]), [2] = _ => TutorialComplete() };

    /// <summary>Its taps start the work; it is the work that moves it on. It is saved with the payment.</summary>
    private Guide ManualOperation() =>
        new(savedAt: null, done => done.ManualOperation = true)
        {
            [2] = _ => Say(_tutParas[1]),
            [3] = _ => Serve(Guest.tutOrderPoint, TutMode.PassengerOrder, () => Guest.OnManualClick(VisitorManualType.Order)),
            [4] = _ => Say(_tutParas[1]),
            [5] = _ => Serve(Job.TutPoint, TutMode.ChefCooking, Job.ForceBegin),
            [6] = _ => Say(_tutParas[1]),
            [7] = _ => Serve(Job.TutPoint, TutMode.PlateDelivery, Job.ForceBegin),
            [8] = _ => Say(_tutParas[1]),
            [9] = _ => Serve(Guest.tutPayPoint, TutMode.Checkout, TakePayment),
            [10] = _ =>
            {
                View.SetTarSize = View.GetCurSizeMax;
                MainScreen.ShowAllMainUI(true);
                Say(_tutParas[3]);
            },
            [11] = _ => HideDialogue(TutorialComplete),
        };

    private Guide MissionReward() =>
        new(savedAt: 5, done => done.MissionRewardMark = done.MissionReward = true)
        {
            [1] = args => Say(args[1]),
            [2] = _ => HideDialogue(() => PointAt(_tutParas[2])),
            [3] = _ => Hold(),
            [4] = args => PointAt(args[1]),
            [5] = _ => StandAside(),
            [6] = _ => TutorialComplete(),
        };

    private void Serve(Node place, TutMode part, Action work) =>
        HideDialogue(() =>
            PointInScene(
                place,
                () =>
                {
                    work();
                    Get<TrackManager>().Guide(part);
                },
                ServiceHelperSize
            )
        );

    private void TakePayment()
    {
        Guest.Info.TutorialMark = false;
        Guest.SaveInfo();
        SaveData();
        Guest.OnManualClick(VisitorManualType.Pay);
    }
}
