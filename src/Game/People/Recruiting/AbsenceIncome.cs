/*
 * Settles an absence of the player in one pass over the saved guests. For each, PassTime moves the
 * clock on and saves it, then BookGuest turns the minutes into coins for every owned assistant.
 * Where residents leave, BookRoom follows and pays for the time a room stood empty, which it works
 * out from the minutes that the guest pass gathered by id.
 */
namespace Marivos;

/// <summary>
/// What the passengers spent while the player was away, booked with each assistant; and how much of their stay has passed.
/// </summary>
public sealed class AbsenceIncome : Manager<AbsenceIncome>
{
    private int _booked = -1;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private UserManager User => field ??= Get<UserManager>();
    private SailingManager Sailing => field ??= Get<SailingManager>();

    /// <summary>Once for each absence, however often it is called.</summary>
    public void Book()
    {
        if (User.OfflineMinutes < UserManager.OfflineMinutesMin || _booked == User.Absences)
            return;
        // Marked before the work, so a call that comes in while it runs books nothing twice.
        _booked = User.Absences;
        Sailing.ResetOfflineInfo();
        float perPlace = Sailing.EarningPerPlace;
        Dictionary<int, int> minutesLeft = [];
        // PassTime may run only once for a guest, since it changes the Duration it reads. A guest
        // without a role config is passed over and gets no entry.
        foreach (VisitorInfo guest in Save.LoadAllVisitorInfos())
            if (Assets.GetVisitorConfig(guest.RoleType) is { } role)
                BookGuest(guest, role, minutesLeft[guest.Id] = PassTime(guest, role), perPlace);
        if (CheckIn.Scheme.ResidentsLeave)
            foreach (int roomId in Save.GuestRoomIds())
            {
                int resident = Get<SolicitingManager>().IsRoomHadSetResidentVisitor(roomId).VisitorId;
                // A resident without an entry counts as 0 minutes lived.
                BookRoom(roomId, minutesLeft.GetValueOrDefault(resident), perPlace);
            }
        Get<MainUIExecutor>().RefreshOfflineTipsUI();
    }

    /// <summary>
    /// Begun minutes count in full: 61 seconds give 2, and a negative time gives 0.
    /// </summary>
    private static int Minutes(float seconds) => (int)MathF.Ceiling(MathF.Max(seconds, 0) / 60);

    /// <summary>Gives the minutes of stay that were left when the player went.</summary>
    private int PassTime(VisitorInfo guest, VisitorConfig role)
    {
        if (!guest.IsStay && !(CheckIn.Scheme.ResidentsLeave && guest.IsResident))
            return 0;
        int stay = role.Duration * (CheckIn.Scheme.ResidentsLeave ? CheckIn.ResidentStayFactor : 1);
        // Has to be read before the clock moves on. A role with a negative Duration has no end, so
        // the whole absence counts. Where residents do not leave, a stay of 600 seconds with 250
        // spent leaves 350, which gives 6 minutes.
        int left = Minutes(role.Duration < 0 ? User.OfflineSeconds : stay - guest.Duration);
        guest.Duration = guest.Duration.Plus((int)User.OfflineSeconds);
        Save.SaveVisitorInfo(guest);
        return left;
    }

    private void BookGuest(VisitorInfo guest, VisitorConfig role, int minutesLeft, float perPlace)
    {
        int atSea = Sailing.OfflineRevenueMin;
        foreach (OfflineLvUpConfig assistant in Sailing.OwnedAssistants)
        {
            int staying = CheckIn.Scheme.ResidentsLeave
                ? minutesLeft
                : Math.Min(guest.IsResident ? Minutes(User.OfflineSeconds) : minutesLeft, assistant.Duration - atSea);
            // A guest with no minutes left still earns for those at sea.
            float minutes = staying * SailingManager.StayingMinute + atSea * SailingManager.SailingMinute;
            Sailing.AddOfflineRevenueCoin(assistant.AssistantId, Utils.WholeCoins(role.AdditionalBenefits * (perPlace * minutes)));
        }
    }

    /// <summary>A room earns a little by itself for the time that no resident has paid for.</summary>
    private void BookRoom(int roomId, int minutesLived, float perPlace)
    {
        float factor = Assets.GetBuildingInfo(roomId)?.ResidentCoefficient ?? 0;
        foreach (OfflineLvUpConfig assistant in Sailing.OwnedAssistants)
        {
            // Away for 90 minutes with an assistant good for 60, a room lived in for 45 has 15
            // empty; lived in for 80, it has 0.
            int empty = Math.Max(Math.Min(User.OfflineMinutes, assistant.Duration) - minutesLived, 0);
            Sailing.AddOfflineRevenueCoin(
                assistant.AssistantId,
                Utils.WholeCoins(factor * (perPlace * empty * SailingManager.StayingMinute))
            );
        }
    }
}
