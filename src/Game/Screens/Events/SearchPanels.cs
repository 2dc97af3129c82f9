namespace Marivos;

public sealed class FindGoodsExecutor() : DeclinableEventExecutor(EUILayer.pop, typeof(FindGoodsPanel))
{
    public void Tutorial5() => Invoke(FindGoodsPanel.Tutorial5);
}

/// <summary>A passenger asks for help, and later pays the finder.</summary>
public sealed class FindGoodsPanel : EventPopup
{
    public const int Tutorial5 = 1;

    private Visitor _visitor = null!;
    private bool _reminds;
    private bool _searchGoesOn;

    public required Plate Backdrop { get; init; }
    public required Icon TitleImage { get; init; }
    public required Icon headPortrait { get; init; }
    public required Label desText { get; init; }
    public required Box FindStart { get; init; }
    public required Amount floorText { get; init; }
    public required Amount timeText { get; init; }
    public required SlabButton NoProblemBtn { get; init; }
    public required Box FindOut { get; init; }
    public required EventPay Pay { get; init; }

    /// <summary>Until the player has found something once.</summary>
    public required Box tutoTip { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        _visitor = (Visitor)args[0]!;
        bool isFirst = (bool)args[2]!;
        _reminds = args is [_, _, _, ShowFindGoodsType.ShowTip];
        Open((SailingEventType)args[1]!, Opened);
        TitleImage.Shows = Detail.EventTexture + "_mission";
        headPortrait.Shows = HeadOf(_visitor);
        _searchGoesOn = _reminds;
        Card.Close.Active = isFirst;
        FindStart.Active = isFirst;
        FindOut.Active = !isFirst;
        if (isFirst)
            Ask();
        else
            Thank();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == Tutorial5)
            Get<TutorialManager>().FindGoods5(NoProblemBtn);
        base.Invoke(msgID, args);
    }

    protected override void Decline()
    {
        if (!_reminds)
            _visitor.ShowQiPao_gangaExpression();
        ClosePanel();
    }

    protected override void OnClosed()
    {
        if (!_searchGoesOn)
        {
            Track.SpecialEventManual(Detail.Id);
            Events.CloseTreasureEvent();
        }
        if (!Save.TutorialData.FindGoods)
            Get<TutorialManager>().FindGoods6();
    }

    private void Opened()
    {
        if (Save.TutorialData.FindGoods)
            return;
        tutoTip.Active = FindStart.Active;
        Get<TutorialManager>().FindGoods4(TitleImage);
    }

    private void Ask()
    {
        floorText.Show("pin", FloorManager.NameOf(_visitor.Data.Floor));
        timeText.Text = Units.Seconds(Events.SecondsFor(EventType));
        timeText.Active = !_reminds;
        if (EventType == SailingEventType.Treasure)
            desText.Key = "Event_des_box3";
        else if (_reminds)
            desText.Say("Event_des_problem2", EventType.StressedTitle);
        else
            desText.Say("Event_des_problem", _visitor.Data.Floor, EventType.StressedTitle, timeText.Text);
        Bind(
            NoProblemBtn,
            () =>
            {
                if (!_reminds)
                    Events.BeginSearch();
                _searchGoesOn = true;
                ClosePanel();
            }
        );
    }

    private void Thank()
    {
        Backdrop.Tone = Theme.Green;
        Card.Title.Tone = Theme.Red;
        desText.Say(EventType == SailingEventType.Treasure ? "Event_des_box3" : "Event_des_reward", EventType.StressedTitle);
        OfferCoinPay(
            Pay,
            AdjustTokens.Find,
            Events.GetEventCoinReward(Detail, 1),
            (amount, _) => ShowRewardUI(GoodsType.coin, amount, GetRewardPanelType.FindGoods)
        );
        Get<MissionManager>().AddFindGoodsCount();
        Save.StatisticalFindGoodsCount();
    }
}

public sealed class OpenTreasurePanelExecutor() : DeclinableEventExecutor(EUILayer.center, typeof(OpenTreasurePanel));

/// <summary>A chest is said to be aboard. Once it is found, a sponsor break opens it.</summary>
public sealed class OpenTreasurePanel : EventPopup
{
    private bool _reminds;

    public required Icon iconImg { get; init; }
    public required Label descrText { get; init; }
    public required SlabButton goBtn { get; init; }
    public required SlabButton adBtn { get; init; }
    public required Unboxing baoxiang { get; init; }

    /// <summary>For a lost thing that is handed in here in place of a chest.</summary>
    public required EventPay Pay { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        bool isFind = (bool)args[0]!;
        _reminds = args is [_, ShowFindGoodsType.ShowTip];
        SailingEventType sought = Save.VisitorEventSaveData.TreasureEventType;
        Open(sought.IsLostThing ? sought : SailingEventType.Treasure);
        iconImg.Shows = Detail.EventTexture + "_mission";
        if (sought.IsLostThing)
            Card.Title.Label.Key = "Event_title_retrieve";
        if (isFind)
            Ask();
        else if (sought.IsLostThing)
            OfferFindersFee();
        else
            OfferChest();
    }

    protected override void Decline()
    {
        if (!_reminds)
        {
            Track.SpecialEventClose(Detail.Id);
            EndSearch(Visitor.ExpressionName_ganga);
        }
        ClosePanel();
    }

    protected override void OnClosed() => baoxiang.StopAnimations();

    private void Ask()
    {
        if (EventType.IsLostThing)
            descrText.Say("Event_des_problem", Events.TreasureFloor, EventType.StressedTitle, Events.RemainingTreasureTimeStr);
        else
            descrText.Say("Event_des2_box", Events.TreasureFloor, Units.Seconds(Events.SecondsFor(EventType)));
        goBtn.Active = true;
        Bind(goBtn, OnGoBtn);
    }

    private void OfferChest()
    {
        iconImg.Shows = "chest";
        descrText.Key = "Event_des_box2";
        adBtn.Active = true;
        OfferBreak(adBtn, "randombox", "chest", "?", OpenChest);
    }

    private void OfferFindersFee()
    {
        descrText.Say("Event_des_reward", EventType.StressedTitle);
        descrText.MaxHeight /= 2;
        descrText.Y += descrText.MaxHeight / 2;
        Card.Close.Active = false;
        Pay.Active = true;
        OfferCoinPay(Pay, AdjustTokens.Find, Events.GetEventCoinReward(Detail, 1), (amount, _) => TakeFindersFee(amount));
    }

    private void TakeFindersFee(int amount)
    {
        EndSearch(Visitor.ExpressionName_Kaixin);
        ShowRewardUI(GoodsType.coin, amount);
    }

    private void OnGoBtn()
    {
        if (!_reminds)
        {
            Track.AdjustEvent(AdjustTokens.ChestSought);
            FloorManager.ChangeFloor(Events.TreasureFloor, true);
            Events.BeginSearch();
        }
        ClosePanel();
    }

    private void OpenChest()
    {
        Track.SpecialEventAD(Detail.Id);
        Track.AdjustEvents(AdjustTokens.EventVideo, AdjustTokens.VideoReward);
        Card.Active = false;
        EndSearch(Visitor.ExpressionName_Kaixin);
        RandomSource random = Get<RandomSource>();
        (GoodsType goods, int amount) = random.Below(3) switch
        {
            0 => (GoodsType.coin, Events.GetEventCoinReward(Detail, 1)),
            1 => (GoodsType.diamond, random.Between(Detail.DiamondReward[0], Detail.DiamondReward[1])),
            _ => (GoodsType.EmployeeCertificate, random.Between(Detail.CertificateReward[0], Detail.CertificateReward[1])),
        };
        Save.Gain(goods, amount, AddPropertyType.Randombox);
        baoxiang.Play("chest", "chest-open", Utils.GetBigIconSpriteName(goods)).Then(() => ShowRewardUI(goods, amount));
    }

    private void EndSearch(string feeling)
    {
        Events.FindGoodsVisitor?.ShowExpressionAnim(feeling);
        Events.FindGoodsVisitor?.Tell(VisitorFSMMsg.CancelFindGoodsCD);
        Events.CloseTreasureEvent();
    }
}
