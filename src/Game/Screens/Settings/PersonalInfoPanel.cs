namespace Marivos;

public sealed class PersonalInfoExecutor() : DialogExecutor(EUILayer.center, typeof(PersonalInfoPanel), late: true)
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>The figures of the whole career, and a choice of faces. A tap on one is the choice: nothing is confirmed.</summary>
public sealed class PersonalInfoPanel : CommonPopUpPanel
{
    public static readonly IReadOnlyList<string> iconList =
    [
        "Personal_000004",
        "Personal_000001",
        "Personal_000002",
        "Personal_000003",
        "Personal_000005",
        "Personal_000006",
    ];

    public required Button closeBtn { get; init; }
    public required Icon icon { get; init; }
    public required Label Lv { get; init; }

    /// <summary>The faces and their marks, both in the order of <see cref="iconList"/>.</summary>
    public required IReadOnlyList<Button> Faces { get; init; }
    public required IReadOnlyList<Box> selcetImage { get; init; }

    public required Label SailCount { get; init; }
    public required Label OilCostText { get; init; }
    public required Label NumberOfServicesText { get; init; }
    public required Label GuestRoomRevenueText { get; init; }
    public required Label Recruitment3StarVisitorText { get; init; }
    public required Label RecruitmentCumulativeStarText { get; init; }
    public required Label FindGoodsCountText { get; init; }
    public required Label CumulativeSailSpeedUpTimeText { get; init; }

    private UserManager User => field ??= Get<UserManager>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        foreach ((int index, Button face) in Faces.Index())
            face.OnClick(() => ToggleClick(true, index));
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        PauseScene();
        ShowFigures();
        ShowAvatar();
        ShowAnim();
    }

    public void ToggleClick(bool isOn, int Index)
    {
        if (!isOn)
            return;
        icon.Enter(Entrance.Pop);
        if (iconList[Index] == User.UserData.PersonalID)
            return;
        User.SetPersonalID(iconList[Index]);
        ShowAvatar();
        Get<MainUIExecutor>().RefreshPersonalIcon();
        (Get<DiyUIExecutor>().GetPanel() as DiyPanel)?.expView.RefreshPersonalIcon();
    }

    private void ShowAvatar()
    {
        string chosen = User.UserData.PersonalID!;
        icon.Shows = chosen;
        foreach ((int index, Box mark) in selcetImage.Index())
            mark.Active = iconList[index] == chosen;
    }

    private void ShowFigures()
    {
        MarivosSaveModel save = Get<MarivosSaveModel>();
        StatisticalSaveData figures = save.StatisticalSaveData;
        Lv.Text = $"{save.GetLv()}";
        SailCount.Text = $"{figures.SailCount}";
        OilCostText.Text = $"{new BigNum(figures.OilCost, 0)}";
        NumberOfServicesText.Text = $"{figures.NumberOfServices}";
        GuestRoomRevenueText.Text = $"{new BigNum(figures.GuestRoomRevenue, 0)}";
        Recruitment3StarVisitorText.Text = $"{figures.Recruitment3StarVisitor}";
        RecruitmentCumulativeStarText.Text = $"{figures.RecruitmentCumulativeStar}";
        FindGoodsCountText.Text = $"{figures.FindGoodsCount}";
        CumulativeSailSpeedUpTimeText.Text = $"{int.CreateSaturating(figures.SailSpeedUpTime)}";
    }
}
