namespace Marivos;

// Paying for a building, waiting for it, and its chest.
public sealed partial class PortBuildingPanel
{
    private const int FirstBuildId = 2;

    private int _pickedBuildId = 1;
    private int _percentShown;

    /// <summary>The scene has said that its plots are there, so a finished building can rise on one.</summary>
    private bool _plotsStand;
    private Node? _site;
    private Sequence? _chestTip;

    /// <summary>Dusk over all but the building on offer. The scene's own cover only catches the taps beside it.</summary>
    public required Box Pool { get; init; }
    public required Box PayCon { get; init; }
    public required PriceButton payBtn { get; init; }
    public required Badge PlotName { get; init; }
    public required Amount buildCanTime { get; init; }
    public required Button closeBtn { get; init; }
    public required Button buildTimeBtn { get; init; }
    public required Label buildTime { get; init; }
    public required Bar progreeRect { get; init; }
    public required Box buildingIcon { get; init; }
    public required Label CountDownText { get; init; }
    public required IReadOnlyList<PortBuildingRow> Rows { get; init; }
    public required Box RawardInfo { get; init; }
    public required Amount numText { get; init; }

    private PortBuildInfo? Construction => Save.PortBuildingData.PortBuildData.GetValueOrDefault(_portType);
    private IReadOnlyList<PortInfo> Buildings => Assets.GetPortData(_portType)!.Infos;

    private void BindConstruction()
    {
        payBtn.OnClick(PayClick);
        closeBtn.OnClick(ClosePayView);
        buildTimeBtn.OnClick(() => Get<PortUnderConstructionExecutor>().Show(_portType));
        MarivosManager.I.MarivosBody.DiyCover.Clicked += ClosePayView;
        foreach ((int index, PortBuildingRow row) in Rows.Index())
            row.Chest.OnClick(() => GiftBoxClick(index));
    }

    /// <summary>Price and time are those of the port's next construction, whichever plot was picked.</summary>
    private void ShowBtn(Node button, int id)
    {
        if (Save.NextConstruction(_portType) is not { } next)
            return;
        _pickedBuildId = id;
        _site = button;
        PlotName.Label.Key = Buildings[id - FirstBuildId].AreaName;
        var price = new BigNum(next.ConsumptionNum);
        payBtn.Price.Text = price.ToString();
        payBtn.PoorWhile(() => Save.GetCoin() < price);
        buildCanTime.Text = Units.Duration(next.UpgradeTime);
        ShowDusk(true);
        Enter(Phase.Paying);
        PinToScene();
        PayCon.Enter(Entrance.Pop);
        PortInfoViewAnima(false);
    }

    private void ShowDusk(bool isShow)
    {
        MarivosManager.I.ShowDiyCover(isShow);
        MarivosManager.I.MarivosBody.DiyCover.Alpha = isShow ? 0 : 1;
        Pool.StopAnimations();
        Pool.Alpha = Pool.Active ? Pool.Alpha : 0;
        Pool.Active = true;
        Pool.Animate().Append(UIShowAnimDua, Pool.Fading(isShow ? 1 : 0)).Then(() => Pool.Active = isShow);
    }

    private void ClosePayView()
    {
        if (_phase != Phase.Paying)
            return;
        ShowDusk(false);
        Enter(Phase.Browsing);
        Wharf.ReleaseBuilding(_pickedBuildId);
        PortInfoViewAnima(true, () => Wharf.SetBuildingBtn(true));
    }

    private void PayClick()
    {
        var price = new BigNum(Save.NextConstruction(_portType)!.ConsumptionNum);
        if (Save.GetCoin() < price)
        {
            Get<AllNotEnoughUIExecutor>().Show(GoodsType.coin, price - Save.GetCoin());
            return;
        }
        Save.ReduceCoin(price);
        Ports.StartPortBuildTime(_portType, _pickedBuildId);
        buildTimeBtn.Active = true;
        Save.SavePortBuildingData(_portType, _pickedBuildId);
        Wharf.HideBuilding(_portType, _pickedBuildId);
        ClosePayView();
    }

    private void RefreshBuildTime(string time, float progress)
    {
        const float Empty = PortBuildingManager.EmptyProgress;
        buildTime.Text = time;
        progreeRect.Part = (progress - Empty) / (PortBuildingManager.FullProgress - Empty);
        PlaySmokingAnima();
    }

    private void RefreshPortBuildTimeBtn()
    {
        if (buildTimeBtn.Active || Construction is not { IsBeginCD: true } work || Wharf.BuildTran(work.BuildId) is not { } button)
            return;
        _site = button;
        buildTimeBtn.Active = true;
        Ports.RefreshPortBuildTime(_portType);
    }

    private void PlaySmokingAnima()
    {
        if (!_plotsStand || !Ports.IsPlaySmokingAnima(_portType))
            return;
        int built = Construction!.BuildId;

        // The chest first: whatever happens then, it is not lost. One that was taken already stays so.
        if (ChestOf(built) == UnLockPortRawardState.None)
            Ports.SaveUnLockPortRawardData(_portType, built, UnLockPortRawardState.Claimable);
        Ports.PlaySmokingAnima(_portType);
        Get<TrackManager>().AdjustEvent(AdjustTokens.PortBuilt);
        buildTimeBtn.Active = false;
        Wharf.SetPortBuilding(built, true, true);
        Flights.Fly(Camera.ToScreen(Wharf.BuildTran(built)?.WorldPlace ?? Camera.Place), buildingIcon, GoodsType.PortBuilding);
    }

    /// <summary>A building that is still going up has none, whatever the record says.</summary>
    private UnLockPortRawardState ChestOf(int buildId)
    {
        if (Construction is { IsBeginCD: true } work && work.BuildId == buildId)
            return UnLockPortRawardState.None;
        var chests = Save.PortBuildingData.UnLockPortRawardDic.GetValueOrDefault(_portType);
        return chests?.Find(chest => chest.BuildId == buildId)?.RawardState ?? UnLockPortRawardState.None;
    }

    private void RefreshBuilding()
    {
        foreach ((int index, PortBuildingRow row) in Rows.Index())
        {
            row.Active = index < Buildings.Count;
            if (row.Active)
                row.Show(Buildings[index].AreaName, ChestOf(index + FirstBuildId));
        }
        CountDownText.StopAnimations();
        ShowPercent(_percentShown);
        CountDownText.ToiL(_percentShown, Save.PercentBuilt(_portType), 0.4f, (percent, _) => ShowPercent(percent));
        MainUI.ShowPortBuildBtnTagTips();
    }

    private void ShowPercent(int percent)
    {
        _percentShown = percent;
        CountDownText.Text = Units.Percent(percent);
    }

    private void GiftBoxClick(int index)
    {
        PortInfo building = Buildings[index];
        Vector2 chest = Rows[index].Chest.WorldPlace;
        switch (ChestOf(index + FirstBuildId))
        {
            case UnLockPortRawardState.None:
                ShowChestTip(building, Rows[index].WorldPlace);
                break;
            case UnLockPortRawardState.Claimable:
                Ports.SaveUnLockPortRawardData(_portType, index + FirstBuildId, UnLockPortRawardState.UnClaimable);
                PayChest(building, chest);
                RefreshBuilding();
                break;
        }
    }

    private void PayChest(PortInfo building, Vector2 chest)
    {
        if (building.CoinReward > 0)
        {
            Save.AddCoin(building.CoinReward, AddPropertyType.portbuild_reward);
            Flights.Fly(chest, moneyBtn.GetGasIconTween(), GoodsType.coin);
            Wharf.IsShowBuildBtnTip2D(Save.CanPayAConstruction(_portType));
        }
        if (building.DiamondReward > 0)
        {
            Save.AddDiamond(building.DiamondReward, AddPropertyType.portbuild_reward);
            Flights.Fly(chest, diamondBtn.GetGasIconTween(), GoodsType.diamond);
        }
    }

    private void ShowChestTip(PortInfo building, Vector2 row)
    {
        if (building.DiamondReward > 0)
            numText.Show("diamond", $"+{building.DiamondReward}");
        else
            numText.Show("coin", $"{building.CoinReward}");
        _chestTip?.Kill();
        RawardInfo.Active = true;
        RawardInfo.Scale = 0.1f;
        RawardInfo.WorldPlace = row;
        _chestTip = Animate().Append(0.3f, RawardInfo.Scaling(0.1f, 1), Ease.OutBack).Interval(1).Then(() => RawardInfo.Active = false);
    }
}
