/*
 * Sets up one room for a test and keeps strangers out of it. The constructor opens the room,
 * raises it to the wanted level and hooks onto the robot's steps, so that after each step visitors
 * who are not invited, or whom the room no longer holds, are sent off. Tests then invite, hire and
 * serve through it, and usually finish with SeeAllOut. It owns the robot and disposes of it.
 */
namespace Marivos.Tests;

/// <summary>One room on an otherwise empty ship. Only those who are invited come in.</summary>
public sealed class Venue : IDisposable
{
    public Venue(string template, int level = 1, bool guided = false)
    {
        Room = LivePages.Open(LifetimeScope.Running, template, guided);
        // Upgrades one level at a time and stops at the top, so a level of 99 simply means the
        // highest there is.
        while (Room.Data.Level < level && !Room.IsMaxLevel())
            Room.Upgrade();
        Robot.Stepped += SendOthersAshore;
        // Called once directly as well, because visitors may be aboard before the first step.
        SendOthersAshore();
    }

    public HeadlessRobot Robot { get; } = new();
    public Building Room { get; }
    public BuildingFsmImpl Director => Room.FsmImpl!;
    public List<Visitor> Guests { get; } = [];
    public MarivosSaveModel Save => Room.SaveModel;
    public IEnumerable<ManualOperationView> Jobs => Room.ManualOperationViews.Values.SelectMany(views => views);

    /// <summary>
    /// Read afresh at each use. A place that is only reserved counts as taken too, since anything
    /// but Idle does.
    /// </summary>
    public IEnumerable<string> TakenPlaces =>
        Room
            .FacilitiesDataDic.Values.SelectMany(places => places.Values)
            .Where(place => place.Status != FacilityStatus.Idle)
            .Select(place => place.Id);

    public Visitor Invite()
    {
        Guests.Add(LivePages.Invite(Room));
        return Guests[^1];
    }

    /// <summary>As many as the room lets in.</summary>
    public int Fill()
    {
        int count = 0;
        // CanEnter is asked again after each guest, because the guest just invited uses up room.
        for (; Director.CanEnter(); count++)
            Invite();
        return count;
    }

    public void Hire(EmployeeType type)
    {
        // Hires all employees of the type, which may be several, and skips those of other types.
        foreach (int id in Room.EmployeeTriggerDic.Keys.Where(id => Room.AssetsManager.GetEmployeeUpgradeConfig(id)!.EType == type))
            Room.UnlockNewEmployee(PayType.None, id, false);
        Room.Get<EmployeeAutomationExecutor>().Hide();
    }

    /// <summary>Does all that waits for the player.</summary>
    public void Serve()
    {
        // Copied first, since a click can close a job and change the collection being walked
        // through.
        foreach (ManualOperationView job in Jobs.ToArray())
            job.OnManualBtnClick();
        foreach (Visitor guest in Guests.Where(guest => guest.Is(VisitorFSMState.CommonManual) && guest.manualCon.Active))
            if (guest.ManualType != VisitorManualType.Pay || Director.Cashier == null)
                guest.OnManualClick(guest.ManualType);
    }

    /// <summary>Runs until the last guest has gone and the last table is cleaned, with the till kept empty. No place may stay taken.</summary>
    public void SeeAllOut(bool byHand = false)
    {
        MarivosManager.I.HandleSpeedUp(4);
        Robot.Until(
            () =>
            {
                if (byHand)
                    Serve();
                // Emptied on each step, because a full till would keep guests from paying and the
                // wait would run out after 240 seconds.
                if (Room.Data.StoreCoinCount > 0)
                    Room.OnTapCollectCoinView();
                // Guests leaving is not enough for a buffet, whose dirty chairs must be cleaned as
                // well.
                return !Guests.Exists(Director.Holds) && Director is not BuffetFsmImpl { DirtyChairs.Count: > 0 };
            },
            240
        );
        MarivosManager.I.CloseSpeedUp();
        Assert.Empty(TakenPlaces);
        Assert.Empty(Jobs);
    }

    /// <summary>From now on, each pose that a guest takes other than walking and standing.</summary>
    public List<string> Poses(Person person)
    {
        List<string> poses = [];
        Robot.Stepped += () =>
        {
            // Only the part after the last underscore is kept, so "front_dance" becomes "dance". A
            // pose is added when it differs from the last one noted, so sitting, walking and
            // sitting again gives a single "sit".
            if (person.PersonSk.Playing.Split('_')[^1] is var pose and not ("walk" or "idle") && poses.LastOrDefault() != pose)
                poses.Add(pose);
        };
        return poses;
    }

    public void Dispose() => Robot.Dispose();

    private void SendOthersAshore()
    {
        // Works on a copy, because visitors are removed from the dictionary inside the loop.
        foreach (Visitor other in VisitorManager.I.AllVisitors.Values.ToArray())
            if (!Guests.Contains(other) || !Director.Holds(other))
            {
                other.ResetStatus(readyOutShip: true);
                VisitorManager.I.AllVisitors.Remove(other.Info.Id);
            }
    }
}
