namespace Marivos;

// From the end of a visit to the coins.
public abstract partial class BuildingFsmImpl
{
    public List<Visitor> PayLineUpVisitors => PayLine.Standing;

    protected WaitingLine PayLine { get; } = new(() => building.PayLineUpTriggers, forPayment: true);

    public int CaluEarning(Visitor visitor)
    {
        int earning = building.EarningPerVisit;
        if (visitor.Config.AdditionalBenefits > 0)
            earning = (int)MathF.Round(visitor.Config.AdditionalBenefits * earning);
        return building.Data.IsBroken ? (int)(earning * (100L - UICommon.BuildingReducePer) / 100) : earning;
    }

    /// <summary>The guest is done, and has freed the place.</summary>
    public void VisitorPrepareToPay(Visitor visitor)
    {
        NotiVisitorLineUp();
        visitor.Do(
            new TaskInfo(VisitorFSMState.Walk)
            {
                Target = FindNearestPayLineUp(visitor),
                WalkStopAnim = false,
                CompleteCb = () => HandlePay(visitor),
            }
        );
    }

    public BITrigger FindNearestPayLineUp(Visitor visitor) =>
        Nearest([.. building.PayLineUpNearestTriggers, building.PayLineUpTriggers[^1]], visitor);

    public void HandlePay(Visitor visitor)
    {
        if (!TryToPay(visitor))
            PayLine.Join(visitor, NotiVisitorPayLineUp);
    }

    public bool TryToPay(Visitor visitor)
    {
        if (Take(FacilityType.PayPoint, visitor) is not { } desk)
            return false;
        visitor.Do(new TaskInfo(VisitorFSMState.PayTheBill) { Target = desk });
        return true;
    }

    public void NotiVisitorPayLineUp()
    {
        while (PayLine.Offer(TryToPay)) { }
    }

    /// <summary>There is a cashier, and room in the till even after all who are being served have paid.</summary>
    public bool CanAutoPay() =>
        Cashier is { StoreCoinCount: var room } && (room < 0 || building.Data.StoreCoinCount + Cashier.Data.TaskInfos.Count < room);

    public void CashierToSettlement(Visitor visitor, int coin) =>
        Cashier!.AddJob(new TaskInfo(CashierFSMState.Settlement) { Visitor = visitor, Coin = coin });

    /// <summary>The till has been emptied, or there is a cashier now.</summary>
    public void CheckWaitPayVisitor() => OfferStaff(visitor => visitor.ManualType == VisitorManualType.Pay);

    /// <summary>The money has changed hands. Where one pays first and enjoys later, the room has its own way to go on.</summary>
    public virtual void CompletePayment(Visitor visitor, int coin, bool isManual) =>
        PayAndExit(visitor, coin, visitor.FirstTask(), isManual);

    public void PayAndExit(Visitor visitor, int coin, TaskInfo task, bool isManual)
    {
        Free(task.Target);
        SettleAccounts(visitor, coin, isManual);
        VisitorToExit(visitor);
        visitor.ShowLeaveExpression();
        if (IsGuided)
            NotiAllVisitorLineUp();
        else
            NotiVisitorLineUp();
        NotiVisitorPayLineUp();
    }

    /// <summary>What the player takes by hand goes into the purse, what the cashier takes into the till.</summary>
    public void SettleAccounts(Visitor visitor, int coin, bool isManual)
    {
        Save.StatisticalNumberOfServices();
        if (isManual)
        {
            Save.PromiseBuildingData(building.Data);
            Save.AddCoin(coin, AddPropertyType.Bubble);
        }
        else
        {
            building.Data.StoreCoinCount++;
            Save.SaveBuildingStoreCoin(building.Data, coin);
            building.RefreshCollectCoin(true);
        }
        Save.AddAllBuildingEarnCoin(coin);
        if (building.Get<MissionManager>().HadCollectCoinMission())
            building.Get<MainUIExecutor>().RefreshMission();
        if (isManual)
            ShowTakings(visitor);
        if (!visitor.Info.IsReception)
        {
            visitor.Info.IsReception = true;
            visitor.SaveInfo();
        }
        building.SailingManager.AddConsumeEarning(coin);
    }

    private static void ShowTakings(Visitor from)
    {
        if (from.Data.Floor == FloorManager.CurFloorId)
            from.Get<CoinAnimUIExecutor>().FlyHome(from.CoinScreenPointPos(), GoodsType.coin);
        else
            from.Get<MainUIExecutor>().RefreshCoinText();
    }
}
