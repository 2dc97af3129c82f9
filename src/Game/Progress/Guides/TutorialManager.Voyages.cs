/*
 * Guides the player through the first reward, the restaurant's new floor and the first choice of a
 * port. An opener tests its conditions and returns without a trace if one fails, so it can be
 * called again at the next occasion. The step methods pass After the number of the step they
 * leave. DIYEnd, SailSettle and SetPortEnd open nothing: they settle a guide through Skip if its
 * flag is still unset. OpenAtRestaurant and OpenOnce hold a guide back until the camera has come
 * to rest.
 */
namespace Marivos;

// The first voyages: the first reward, a new floor for the restaurant, and the choice of a port.
public sealed partial class TutorialManager
{
    private const int PortsToChooseFrom = 3;
    private const int VoyagesBeforeChoice = 2;

    private static bool HasRestaurant => BuildingManager.I.GetBuilding(RestaurantBId) != null;

    public void MissionReward()
    {
        if (!Done.MissionReward && Save.IsManualOperationComplete() && MayBegin)
            Panel.Show(TutMode.MissionReward, R.Strings.Guide_text_23, _missionBtnRect);
    }

    public void MissionRewardStep3() => After(TutMode.MissionReward, 2);

    public void MissionRewardStep4(Box getBtnRect) => After(TutMode.MissionReward, 3, getBtnRect);

    public void MissionRewardStep5() => After(TutMode.MissionReward, 4);

    public void MissionRewardStep6() => After(TutMode.MissionReward, 5);

    /// <summary>Whether it begins.</summary>
    public bool DIY()
    {
        // The guide asks for a purchase, so the coins must at least equal the Value of Details[1],
        // the second flooring entry. HasRestaurant matters for OpenAtRestaurant too, which uses
        // the restaurant's view without a null check.
        if (
            Done.DIY
            || !MayBegin
            || !Get<MissionManager>().IsMissionComplete(DIYMId)
            || !HasRestaurant
            || Save.GetCoin() < (BigNum)Assets.GetDIYItemInfo(BuildingType.Restaurant, Flooring)!.Details[1].Value
        )
            return false;
        OpenAtRestaurant(TutMode.DIY, R.Strings.Guide_text_53);
        return true;
    }

    public void DIYStep4(Box diyBtnRect) => After(TutMode.DIY, 3, diyBtnRect);

    public void DIYStep5() => After(TutMode.DIY, 4);

    public void DIYStep6() => After(TutMode.DIY, 5);

    /// <summary>
    /// DIYStep6 leaves step 5 and this one leaves step 7. No method here leaves step 6, so the
    /// numbers must not be closed up.
    /// </summary>
    public void DIYStep8(Box diyItemRect) => After(TutMode.DIY, 7, diyItemRect);

    public void DIYStep9(Box diyBuyBtn) => After(TutMode.DIY, 8, diyBuyBtn);

    public void DIYStep10(Box backBtn) => After(TutMode.DIY, 9, backBtn);

    public void DIYStep11() => After(TutMode.DIY, 10, R.Strings.Guide_text_54);

    public void DIYEnd()
    {
        // Once the flag is set, further calls do nothing.
        if (!Done.DIY)
            Skip(TutMode.DIY, ref Done.DIY);
    }

    /// <summary>The settlement shows its hint by itself; this only notes that it was seen.</summary>
    public void SailSettle()
    {
        if (!Done.SailSettle)
            Skip(TutMode.SailSettle, ref Done.SailSettle);
    }

    public void SecondSail()
    {
        // The count must be exactly 1: with 0 or 2 completed voyages the guide does not open, even
        // in port.
        if (
            Done is { SecondSail: false, SailSettle: true }
            && MayBegin
            && Sailing.IsAtPort()
            && Save.SailingSaveData.CompleteSailCount == 1
        )
            Panel.Show(TutMode.SecondSail, R.Strings.Guide_text_8);
    }

    public void Setport()
    {
        // Both limits are inclusive and both must be met: 3 ports and 2 voyages are enough, 2
        // ports and 5 voyages are not. A finished solicitation also keeps the guide away.
        if (
            !Done.Setport
            && MayBegin
            && Sailing.IsAtPort()
            && !Get<SolicitingManager>().IsSolicitComplete()
            && Save.SailingSaveData is { UnLockPortDic.Count: >= PortsToChooseFrom, CompleteSailCount: >= VoyagesBeforeChoice }
        )
            Open(TutMode.Setport, R.Strings.Guide_text_18, _portBtnRect);
    }

    public void SetPortStep3() => After(TutMode.Setport, 2);

    public void SetPortStep4(Box newBtnRect) => After(TutMode.Setport, 3, newBtnRect);

    public void SetPortStep5(Box portBtnRect) => After(TutMode.Setport, 4, portBtnRect);

    public void SetPortStep6() => After(TutMode.Setport, 5);

    public void SetPortEnd()
    {
        // Unlike DIYEnd, this leaves the flag alone while any guide is running, so it can't cut
        // the Setport guide short.
        if (!Done.Setport && CurMode() == TutMode.None)
            Skip(TutMode.Setport, ref Done.Setport);
    }

    /// <summary>It takes the ship from whoever holds her: what it closes would let her go, and the arrival would sweep the captain away.</summary>
    private void OpenAtRestaurant(TutMode mode, string line)
    {
        MarivosManager.I.ForcePause(PauseId_TutorialManager);
        Announce(mode);
        // Sets the camera moving; the condition on the next line waits for that move to end. The
        // restaurant must exist, or there is no view to focus.
        MarivosManager.I.GetBuildingOptionView(RestaurantBId)!.Focus();
        OpenOnce(() => !View.IsFocus, mode, line);
    }

    /// <summary>Asks the camera rather than waiting for its call, which the next one to move it would drop.</summary>
    private void OpenOnce(Func<bool> isCalm, TutMode mode, params object?[] args) =>
        PerformDelay(
            0,
            () =>
            {
                // The condition is a function because it is asked afresh on each try. While it is
                // false, the method schedules itself again with the same arguments and without a
                // limit, so a condition that stays false means the guide does not open.
                if (isCalm())
                    Open(mode, args);
                else
                    OpenOnce(isCalm, mode, args);
            }
        );
}
