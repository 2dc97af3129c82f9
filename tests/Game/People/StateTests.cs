using static Marivos.VisitorFSMState;

namespace Marivos.Tests;

public class StateTests
{
    [Fact]
    public void A_delay_ends_once_its_time_is_exceeded_and_may_begin_the_next()
    {
        Delay delay = new();
        List<float> seen = [];
        int ends = 0;
        delay.Begin(2, () => delay.Begin(0, () => ends++, seen.Add), seen.Add);
        for (int tick = 0; tick < 5; tick++)
            delay.Update(0.5f);
        Assert.Equal([0.25f, 0.5f, 0.75f, 1, 1], seen);

        delay.Update(0);
        Assert.Equal((1f, 0), (seen[^1], ends));
        delay.Paused = true;
        delay.Update(1);
        Assert.Equal(0, ends);
        delay.Paused = false;
        delay.Update(1);
        delay.Update(1);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_task_enters_its_state_only_if_another_is_on_and_an_unknown_one_changes_nothing()
    {
        using var robot = Crowd.Ship();
        Visitor guest = Crowd.Board(1)[0];
        List<string> diary = [];
        guest.Follow(DeckFsmImpl.I, Idle, new Noting(Idle, diary), new Noting(Consult, diary));

        guest.Do(new TaskInfo(Consult, 1), new TaskInfo(RunningMachine, 2), new TaskInfo(Yoga, 3));
        guest.NextTask();
        guest.NextTask();
        guest.NextTask();

        Assert.Equal(["in Idle", "out Idle", "in RunningMachine", "1", "2", "3"], diary);
        Assert.Equal(("RunningMachine", "Idle", false), (guest.Fsm!.CurStateName, guest.Fsm.PreStateName, guest.HasTask));
    }

    [Fact]
    public void Every_pose_has_its_movement()
    {
        using var robot = new HeadlessRobot();
        Puppet puppet = robot.Get<Catalogue>().Make<Visitor>("Visitor").PersonSk;
        Assert.All(
            Enum.GetValues<VisitorAnimState>().Except([VisitorAnimState.None]),
            pose => Assert.True(puppet.Has(Visitor.GetAnimationWithState(pose)), $"{pose}")
        );
        Assert.Equal("", Visitor.GetAnimationWithState((VisitorAnimState)19));
    }

    private sealed class Noting(Enum name, List<string> diary) : FSMState(name)
    {
        public override void OnEnter() => diary.Add($"in {Name}");

        public override void OnExit() => diary.Add($"out {Name}");

        public override void OnHandleMessage(int cmd, params object?[] datas) => diary.Add($"{cmd}");
    }
}
