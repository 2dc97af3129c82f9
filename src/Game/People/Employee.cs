namespace Marivos;

/// <summary>Somebody who works in a room and has a post there. The level decides the look and the skills.</summary>
public abstract class Employee : Person
{
    private float _workingSpeed = 1;
    private string _skName = "";

    /// <summary>Where the button for the next level is put.</summary>
    public Node UpgradeConPoint => WorkProgressView;

    /// <summary>The post; the room sets it before <see cref="Init"/>.</summary>
    public BITrigger Trigger { get; set; } = null!;
    public Building Building { get; private set; } = null!;
    public EmployeeSaveData EmployeeSaveData { get; private set; } = null!;

    /// <summary>How many payments a cashier can keep; any number if negative.</summary>
    public int StoreCoinCount { get; private set; }

    /// <summary>Added to every bill of the room.</summary>
    public int BuildingRevenue { get; set; }

    /// <summary>What the bubble shows during work.</summary>
    protected virtual OperationType Operation => OperationType.None;

    /// <summary>The state in which this role waits for work, and the message that sends it there; none for who never rests.</summary>
    protected virtual (Enum State, int Message)? Rest => null;

    private EmployeeUpgradeInfo CurUpgradeInfo => Assets.GetEmployeeUpgradeConfig(EmployeeSaveData.EId)!.Upgrades[EmployeeSaveData.Lv - 1];

    public virtual void Init(EmployeeSaveData eData, PersonData personData, Node buildingContainer)
    {
        Init(personData);
        SetEmployeeSaveData(eData);
        Building = BuildingManager.I.GetBuilding(personData.BuildingID, true)!;
        WorkProgressView.Init(buildingContainer, Operation, null);
    }

    /// <summary>A skill that the level doesn't list stays as it was.</summary>
    public void SetEmployeeSaveData(EmployeeSaveData eData)
    {
        EmployeeSaveData = eData;
        // All levels up to this one: after a restart the skills must be those that were gathered step by step.
        foreach (EmployeeUpgradeInfo level in Assets.GetEmployeeUpgradeConfig(eData.EId)!.Upgrades.Take(eData.Lv))
        foreach (EmployeeSkillInfo skill in level.Skill)
            Learn(skill);
        ChangeSkeletonDataAsset();
    }

    /// <summary>The uniform of the level. What the body was doing goes on.</summary>
    public void ChangeSkeletonDataAsset()
    {
        if (_skName == CurUpgradeInfo.SkName)
            return;
        _skName = CurUpgradeInfo.SkName;
        PersonSk.Figure = Get<AssetsManager>().GetEmployeeSkData(_skName);
    }

    public override void PlayAnimation(string animName, bool filpX, bool loop, Action? Cb = null)
    {
        if (Knows(animName))
            base.PlayAnimation(animName, filpX, loop, Cb);
    }

    /// <summary>From its start, even if it is playing.</summary>
    public void SetAnimation(string animName, bool loop, Action? aniCb = null)
    {
        if (Knows(animName))
            Play(animName, loop, aniCb);
    }

    /// <summary>As one stands at the post.</summary>
    public void PlayOriAnim() => PlayAnimation(Trigger.EmployeeOriAnimName, Trigger.EmployeeOriFlipX);

    public float CaluBehaviorTime(int state) => CaluBehaviorTimeByWorkTime(Assets.GetBehaviorTime(state));

    public float CaluBehaviorTimeByWorkTime(float workTime) => workTime / _workingSpeed;

    /// <summary>The same, but a second while a new player is watching the first meal.</summary>
    public float WorkTime(float seconds) => Building.SaveModel.IsManualOperationComplete() ? CaluBehaviorTimeByWorkTime(seconds) : 1;

    /// <summary>One job after the other: it begins now only if there is no other. End each with <see cref="NextJob"/>.</summary>
    public void AddJob(TaskInfo job)
    {
        AddTask(job);
        if (Data.TaskInfos.Count == 1)
            PerformTask();
    }

    public void NextJob()
    {
        CompleteTask();
        if (HasTask)
            PerformTask();
        else
            SwitchIdleState();
    }

    /// <summary>Stands at the post as at first, free for the next task.</summary>
    public void AwaitWork()
    {
        Data.Status = PersonStatus.Idle;
        CompleteAllTask();
        PlayOriAnim();
    }

    public void SwitchIdleState()
    {
        if (Rest is var (state, message))
            SwitchFsmState(state, message);
    }

    /// <summary>The room starts afresh: put down whatever is in hand.</summary>
    public virtual void ResetStatus() { }

    private bool Knows(string animName)
    {
        if (!PersonSk.Has(animName))
            Log.Error($"{Name} 找不到对应的动画名: {animName} (there is no such movement)");
        return PersonSk.Has(animName);
    }

    private void Learn(EmployeeSkillInfo skill)
    {
        switch (skill.Type)
        {
            case EmployeeSkill.MoveSpeed:
                MoveSpeed = DefaultMoveSpeed * skill.Value;
                break;
            case EmployeeSkill.WorkingSpeed:
                _workingSpeed = skill.Value;
                break;
            case EmployeeSkill.CoinCapacity:
                StoreCoinCount = (int)MathF.Round(skill.Value);
                break;
            case EmployeeSkill.BuildingRevenue:
                BuildingRevenue = (int)MathF.Round(skill.Value);
                break;
        }
    }
}
