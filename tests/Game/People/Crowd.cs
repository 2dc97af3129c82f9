/*
 * Gives the people tests a ship without tutorial, visitors for it and a state check; Ship saves
 * the closed tutorial in one game, then opens another on the same store.
 */
namespace Marivos.Tests;

public static class Crowd
{
    /// <summary>The ship of somebody who needs no guide any more, seen from inside.</summary>
    public static HeadlessRobot Ship(Store? store = null)
    {
        store ??= new Store();
        using (var before = new HeadlessRobot(store))
        {
            MarivosSaveModel save = before.Get<MarivosSaveModel>();
            save.TutorialData.CloseAll();
            save.SaveTutorialData();
        }
        var robot = new HeadlessRobot(store, scene: true);
        FloorManager.ChangeFloor(1, true);
        return robot;
    }

    public static Visitor[] Board(int count, RoleType role = RoleType.Normal1) =>
        [.. Enumerable.Range(0, count).Select(_ => VisitorManager.I.CreateTestVisitor(1, role))];

    /// <summary>
    /// A person without a state machine is in no state, so the answer is false.
    /// </summary>
    public static bool Is(this Person person, Enum state) => person.Fsm?.IsIn(state) == true;
}
