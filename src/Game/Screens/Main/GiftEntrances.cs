namespace Marivos;

/// <summary>The tile of one offer in the gift bar. Its kinds differ in what they ask the gifts.</summary>
public abstract class GiftEntrance(GiftType offer, Sticker tile)
{
    public GiftType Offer => offer;
    public Sticker Tile => tile;
    public Box TagTips => tile.Dot;

    /// <summary>It has a place in the bar: its offer runs.</summary>
    public bool IsOpen => Gifts.IsUnlockGift(offer) && Runs;

    protected GiftManager Gifts => field ??= tile.Get<GiftManager>();
    protected abstract bool Runs { get; }
    protected abstract bool HasNews { get; }

    /// <summary>None for an offer without an end.</summary>
    protected virtual long? SecondsLeft => null;

    public void Init(UIExecutor screen)
    {
        tile.RemoveAllListeners();
        tile.OnClick(() => screen.Show());
    }

    public void SetTagTips(bool isShow) => TagTips.Active = isShow;

    public void Refresh()
    {
        SetTagTips(HasNews);
        RefreshUI();
    }

    /// <summary>The time that is left.</summary>
    public void RefreshUI()
    {
        if (SecondsLeft is { } seconds)
            Countdown.Write(tile.Label, seconds);
    }
}

public sealed class DailyBtn(Sticker tile) : GiftEntrance(GiftType.Gift_Daily, tile)
{
    protected override bool Runs => Gifts.IsStartDailyGift();
    protected override bool HasNews => Gifts.IsDailyBtnShowTip;
    protected override long? SecondsLeft => Gifts.DailyGiftData.MaxTime;
}

public sealed class SailingStarBtn(Sticker tile) : GiftEntrance(GiftType.Gift_Limitedtime, tile)
{
    protected override bool Runs => Gifts.IsStartSalingStarGift();
    protected override bool HasNews => Gifts.RefreshSailingStarRedDot();
    protected override long? SecondsLeft => Gifts.SailingStarGiftData.time;
}

public sealed class EndlessBtn(Sticker tile) : GiftEntrance(GiftType.gift_Endless, tile)
{
    protected override bool Runs => Gifts.IsStartEndlessGift();
    protected override bool HasNews => Gifts.IsEndlessShowTipTag();
    protected override long? SecondsLeft => Gifts.EndlessGiftData.time;
}

public sealed class FirstGiftBtn(Sticker tile) : GiftEntrance(GiftType.Gift_Recharge, tile)
{
    protected override bool Runs => Gifts.FirstGiftIsShowBtn();
    protected override bool HasNews => Gifts.FirstGiftIsShowTip();
}

public sealed class PassGiftBtn(Sticker tile) : GiftEntrance(GiftType.gift_Pass, tile)
{
    protected override bool Runs => PassCardManager.I.IsOffered;
    protected override bool HasNews => PassCardManager.I.GetRedPointState();
}

public sealed class InterstitialGiftBtnGiftBtn(Sticker tile) : GiftEntrance(GiftType.NoAD_Interstitial, tile)
{
    protected override bool Runs => Tile.Get<TrackManager>().ADCtrlInfo?.insCtrl?.@switch == true;
    protected override bool HasNews => false;
}

/// <summary>The piggy bank beside the gift bar, with what it holds. It can be emptied only once, so its mark shakes when it is full.</summary>
public sealed class SavingGiftBtn(Sticker tile, Box tip)
{
    public Sticker savingGiftBtn => tile;
    public Box PigTipsAnim => tip;

    public void Init(UIExecutor screen)
    {
        tile.RemoveAllListeners();
        tile.OnClick(() => screen.Show());
    }

    public void SetPigTipAnima(bool isShow) => tip.Active = isShow;

    public void RefreshUI()
    {
        GiftManager gifts = GiftManager.I;
        tile.Active = gifts.IsShowSavingBtn();
        int saved = gifts.giftSaveData.SavingGiftDiamond;
        bool full = saved >= gifts.PiggyBank.GoodsValue2;
        tile.Tone = full ? Theme.Yellow : Theme.Cream;
        tile.Caption.Compose(full ? null : "diamond", () => full ? I18n.GetText(R.Strings.Main_des_Stuffed) : $"{saved}");
        SetPigTipAnima(full);
        tile.Above<Line>()!.Arrange(); // diamonds may set out for it in the frame in which it appears
    }
}
