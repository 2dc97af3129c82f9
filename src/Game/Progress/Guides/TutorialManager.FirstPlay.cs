/*
 * Leads a new player through the opening guides, from the welcome to serving the first guest by
 * hand. They form a chain: each later guide begins only if its own Done flag is unset, the flag of
 * the one before is set and its start conditions hold. An opener that finds otherwise returns
 * quietly. The step methods then pass After the mode and the number of the step they leave; where
 * other work comes before that, At checks first that the guide stands at this step.
 */
namespace Marivos;

// The first minutes: from the captain's welcome to the first guest who pays.
public sealed partial class TutorialManager
{
    private const float Breath = 0.5f;
    private const float GlanceToTheKitchen = 0.7f;

    public void Prologue()
    {
        if (Done.Prologue || !MayBegin)
            return;
        // Announced at once, though the captain's lines open only after the delay, in Welcome.
        Announce(TutMode.Prologue);
        PerformDelay(Breath, Welcome);
    }

    private void Welcome()
    {
        Open(TutMode.Prologue, R.Strings.Guide_text_1, R.Strings.Guide_text_41);
        if (Get<UserManager>().UserData.GiveDiamond > 0)
            Get<RegainDiamondExecutor>().Show();
    }

    public void FirstFloor()
    {
        if (Done is { FirstFloor: false, Prologue: true } && MayBegin)
            Panel.Show(TutMode.FirstFloor, _floor1BtnRect, R.Strings.Guide_text_29);
    }

    /// <summary>
    /// After gets the number of the step being left, which is one below the number in the method's
    /// name: FirstFloorStep2 passes 1. The other step methods here count the same way.
    /// </summary>
    public void FirstFloorStep2() => After(TutMode.FirstFloor, 1);

    public void BuildRestaurant()
    {
        if (Done is not { BuildRestaurant: false, FirstFloor: true } || !MayBegin)
            return;
        if (BuildingManager.I.GetBuilding(RestaurantBId, true) == null)
        {
            Panel.Show(TutMode.BuildRestaurant, R.Strings.Guide_text_3);
            return;
        }
        // A player who already has the restaurant has nothing to build. Skip must come before
        // BeginRecruit, which starts only when Done.BuildRestaurant is true.
        Skip(TutMode.BuildRestaurant, ref Done.BuildRestaurant);
        BeginRecruit(_sailBtnRect!);
    }

    /// <summary>
    /// The caption is passed as a function, so the restaurant's name is looked up when that is
    /// called, not now.
    /// </summary>
    public void BuildRestaurantStep4(Box buildBtn) =>
        After(TutMode.BuildRestaurant, 3, buildBtn, () => BuyText(Assets.GetBuildingInfo(RestaurantBId)!.BName));

    public void BuildRestaurantStep5() => After(TutMode.BuildRestaurant, 4);

    public void BuildRestaurantStep6()
    {
        // Tested before the delay, so a call at another step schedules nothing.
        if (At(TutMode.BuildRestaurant, 5))
            PerformDelay(Breath, () => After(TutMode.BuildRestaurant, 5));
    }

    public void BeginRecruit(Box sailBtnRect)
    {
        if (Done is { Recruit: false, BuildRestaurant: true } && MayBegin)
            Panel.Show(TutMode.Recruit, R.Strings.Guide_text_5, sailBtnRect);
    }

    public void RecruitStep3(Box recruitRect) => After(TutMode.Recruit, 2, recruitRect, Caption(R.Strings.Guide_text_16));

    public void RecruitStep4() => After(TutMode.Recruit, 3);

    public void RecruitStep5(Box AdBtnRect)
    {
        if (!At(TutMode.Recruit, 4))
            return;
        // The button and its caption are handed over before After runs, so they are in place for
        // the step that follows.
        Panel.SetTutParas(AdBtnRect, Caption(R.Strings.Accelerate_button_free));
        After(TutMode.Recruit, 4);
    }

    public void RecruitStep7() => After(TutMode.Recruit, 6);

    public void RecruitStep8(Action? action)
    {
        if (!At(TutMode.Recruit, 7))
            return;
        // The caller's action runs only if the guide really stands at step 7, and before After.
        // Null means there is nothing to run.
        action?.Invoke();
        After(TutMode.Recruit, 7);
    }

    public void RecruitStep9(Box confirmBtnRect)
    {
        if (!At(TutMode.Recruit, 8))
            return;
        Panel.SetTutParas(confirmBtnRect);
        After(TutMode.Recruit, 8);
    }

    public void RecruitStep11(Box confirmBtnRect) => After(TutMode.Recruit, 10, confirmBtnRect);

    public void RecruitStep12() => After(TutMode.Recruit, 11);

    /// <summary>Takes the overlay over from the last steps of recruiting.</summary>
    public void ConfirmVisitor(Box confirmVisitorRect)
    {
        // A Recruit guide still on the screen is no obstacle, but Done.Recruit must be set
        // already.
        if (Done is { ConfirmVisitor: false, Recruit: true } && (MayBegin || CurMode() == TutMode.Recruit))
            Panel.Show(TutMode.ConfirmVisitor, confirmVisitorRect, Caption(R.Strings.Guide_text_17));
    }

    public void ConfirmVisitorStep2() => After(TutMode.ConfirmVisitor, 1);

    public void ManualOperation()
    {
        // Without a TutorialVisitor nothing is shown or marked, so a later call can still begin
        // the guide.
        if (Done is not { ManualOperation: false, ConfirmVisitor: true } || !MayBegin || VisitorManager.I.TutorialVisitor is not { } guest)
            return;
        MainScreen.ShowAllMainUI(false);
        FloorManager.ChangeFloor1(true);
        // The camera keeps following the guest until ManualOperation_Step2 ends it.
        View.Follow(guest);
        View.Focus(guest.WorldPlace, SceneViewCtrl.FocusTargetSize);
        Panel.Show(TutMode.ManualOperation);
    }

    public void ManualOperation_Step2(Visitor visitor)
    {
        if (!At(TutMode.ManualOperation, 1))
            return;
        View.ExitFollow();
        // Explain tests the step again when the delay is over, since the guide may have moved on
        // meanwhile.
        PerformDelay(Breath, () => Explain(1, R.Strings.Guide_text_33, visitor));
    }

    public void ManualOperation_Step4(ManualOperationView view)
    {
        if (!At(TutMode.ManualOperation, 3))
            return;
        // Step 8 moves the camera back by the same amount, so the two values have to be changed
        // together.
        View.MoveCamera(0, 2);
        PerformDelay(GlanceToTheKitchen, () => Explain(3, R.Strings.Guide_text_48, view));
    }

    public void ManualOperation_Step6(ManualOperationView view)
    {
        if (At(TutMode.ManualOperation, 5))
            PerformDelay(Breath, () => Explain(5, R.Strings.Guide_text_34, view));
    }

    public void ManualOperation_Step8(Visitor visitor)
    {
        if (!At(TutMode.ManualOperation, 7))
            return;
        View.MoveCamera(0, -2); // back from the kitchen, or the captain would stand before the guest
        Explain(7, R.Strings.Guide_text_35, visitor, R.Strings.Guide_text_40);
    }

    public void ManualOperation_Step10() => After(TutMode.ManualOperation, 9);

    /// <summary>
    /// Puts the mode in front of the arguments, then leaves the step: Explain(1, text, visitor)
    /// sends ManualOperation, text, visitor to the panel and calls After with 1. At any other step
    /// it does nothing.
    /// </summary>
    private void Explain(int step, params object?[] args)
    {
        if (!At(TutMode.ManualOperation, step))
            return;
        Panel.SetTutParas([TutMode.ManualOperation, .. args]);
        After(TutMode.ManualOperation, step);
    }
}
