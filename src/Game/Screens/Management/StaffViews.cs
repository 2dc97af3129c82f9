/*
 * Draws the staff of a room: the animated figure, the table of skills and the card of a post.
 * EmployeeItem.Init reads a post's config and saved level, hands both to StaffFigure.Show and
 * wires the tap that leads to the upgrade. AttributesInfoItem.Show sets the present level beside
 * the next. Levels count from 1, with 0 for a post nobody holds, while config.Upgrades counts from
 * 0, so level n lies at index n - 1 and the level after it at index n.
 */
namespace Marivos;

/// <summary>Somebody of the staff, alive, on a screen.</summary>
public sealed class StaffFigure : Box
{
    private string _idle = "front_idle";
    private Sequence? _cheer;

    public required Puppet Puppet { get; init; }

    public static string GetIdleAnimName(EmployeeType type) =>
        type switch
        {
            EmployeeType.Salesman => "front_records",
            EmployeeType.GymCoach => "front_talk",
            EmployeeType.Singer => "front_sing",
            _ => "front_idle",
        };

    public void Show(EmployeeUpgradeConfig config, int level, bool unknown)
    {
        _cheer?.Kill();
        // A post nobody holds is drawn as at level 1: Clamp turns 0 into 1, so index 0 is read. A
        // level above MaxLv gets the last look.
        Puppet.Figure = Get<AssetsManager>().GetEmployeeSkData(config.Upgrades[Math.Clamp(level, 1, config.MaxLv) - 1].SkName);
        Puppet.Wash = Colour.Of(0x56627A);
        Puppet.WashFactor = unknown ? 1 : 0;
        Puppet.Play(_idle = GetIdleAnimName(config.EType));
    }

    /// <param name="seconds">For good without them.</param>
    public void Cheer(float? seconds = null)
    {
        // Drops the timer of an earlier cheer, which would cut this one short by going back to the
        // idle pose.
        _cheer?.Kill();
        Puppet.Play("front_handsup");
        if (seconds is { } time)
            _cheer = Animate().Call(time, () => Puppet.Play(_idle));
    }
}

/// <summary>The one or two skills of a post, now and at its next level.</summary>
public sealed class AttributesInfoItem : Box
{
    public required IReadOnlyList<GrowthRow> Rows { get; init; }

    public static string GetEmoji(EmployeeSkill skill) => Describe(skill).Emoji;

    /// <param name="level">0 while nobody is hired.</param>
    public void Show(EmployeeUpgradeConfig config, int level, Building room)
    {
        bool top = level >= config.MaxLv;
        // At level 2 of 5 this is index 2, the skills of level 3. At the top there is no further
        // level, so the top level's own skills are listed.
        IReadOnlyList<EmployeeSkillInfo> next = config.Upgrades[top ? config.MaxLv - 1 : level].Skill;
        int workTime = Get<AssetsManager>().GetFirstBehaviorTime(config.AnimationId);
        for (int i = 0; i < Rows.Count; i++)
        {
            // Rows beyond the number of skills are switched off and left unfilled.
            if (!(Rows[i].Active = i < next.Count))
                continue;
            EmployeeSkill skill = next[i].Type;
            // Matched by type, not by position; a skill the present level lacks counts as 0. Level
            // 0 is answered first, because index -1 would throw.
            float now = level == 0 ? 0 : config.Upgrades[level - 1].Skill.FirstOrDefault(had => had.Type == skill)?.Value ?? 0;
            (Rows[i].View.Icon.Shows, Rows[i].View.Title.Key) = Describe(skill);
            Rows[i].View.Show(top ? null : InWords(skill, now), InWords(skill, next[i].Value));
        }

        // Working speed divides the behaviour's time: 6 at speed 1.5 gives 4, and speed 0 gives 0
        // instead of dividing by zero. The unlimited capacity must be tested before the plain one,
        // which cuts its value to a whole number: 2.9 at 50 a visit gives 100.
        string InWords(EmployeeSkill skill, float value) =>
            skill switch
            {
                EmployeeSkill.MoveSpeed => Units.Percent(value * 100),
                EmployeeSkill.WorkingSpeed => Units.Seconds(value > 0 ? workTime / value : 0),
                EmployeeSkill.CoinCapacity when top || value < 0 => "∞",
                EmployeeSkill.CoinCapacity => $"{((int)value * room.EarningPerVisit).ToBigNum()}",
                _ => $"{value:0.##}",
            };
    }

    public void UpLevelAnima()
    {
        foreach (GrowthRow row in Rows)
            row.UpLevelAnima();
    }

    private static (string Emoji, string Name) Describe(EmployeeSkill skill) =>
        skill switch
        {
            EmployeeSkill.MoveSpeed => ("emoji_collection_2_7", R.Strings.Staff_des_movementspeed),
            EmployeeSkill.WorkingSpeed => ("emoji_collection_2_9", R.Strings.Staff_des_workspeed),
            EmployeeSkill.CoinCapacity => ("emoji_collection_2_2", R.Strings.Staff_des_cashable),
            _ => ("emoji_collection_2_10", R.Strings.Staff_des_revenue),
        };
}

/// <summary>One post among the crew of a room. The whole card leads to it.</summary>
public sealed class EmployeeItem : Box
{
    public required Button btn { get; init; }
    public required Plate ItemAnimaBg { get; init; }
    public required StaffFigure Figure { get; init; }
    public required Box addBadge { get; init; }
    public required Badge levelText { get; init; }

    public void Init(EmployeeInfo employeeInfo, Building building)
    {
        EmployeeUpgradeConfig config = Get<AssetsManager>().GetEmployeeUpgradeConfig(employeeInfo.EId)!;
        // Missing save data, for the building or for this post, counts as level 0.
        int level = building.BuildingEmployeeSaveData?.GetEmployeeData(employeeInfo.EId)?.Lv ?? 0;
        bool top = level >= config.MaxLv;
        Figure.Show(config, level, unknown: level == 0);
        ItemAnimaBg.Tone =
            level == 0 ? Theme.Grey
            : top ? Theme.Yellow
            : Theme.Blue;
        addBadge.Active = level == 0;
        btn.Interactable = !top;
        levelText.Active = level > 0;
        if (top)
            levelText.Label.Key = R.Strings.Diy_des_max;
        else
            levelText.Label.Say(R.Strings.Map_des_grade, level);
        levelText.Tone = top ? Theme.Red : Theme.Green;
        var crew = Get<EmployeeAutomationExecutor>();
        var screen = Get<DiyUIExecutor>();
        var post = Get<EmployeeInfoExecutor>();
        btn.OnClick(() =>
        {
            crew.Invoke(EmployeeAutomationPanel.InvokeHidePanel);
            screen.UpgradeEmployee(employeeInfo.EId);
            post.AutoEmployeeOpen(true);
        });
    }

    /// <summary>
    /// Prepares for Anima, which grows the button back from 0 to 1 but leaves Interactable as it
    /// is.
    /// </summary>
    public void HideAnimaBg()
    {
        btn.Scale = 0;
        btn.Interactable = false;
    }

    public void Anima(Curve curve, Action? action) => Animate().Append(0.44f, btn.Scaling(0, 1), curve).Then(() => action?.Invoke());

    public void PlayAnimation() => Figure.Cheer();
}
