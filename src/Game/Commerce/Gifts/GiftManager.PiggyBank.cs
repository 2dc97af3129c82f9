namespace Marivos;

// The oil of each voyage drops diamonds into the piggy bank.
public sealed partial class GiftManager
{
    /// <summary>The main screen may show what has been saved.</summary>
    public event Action? PiggyBankShown;

    public GiftSaveData giftSaveData => Save.GiftSaveData;
    public PiggyBankConfig PiggyBank => Assets.piggyBankConfig[0];

    /// <summary>What the last voyage brought, even if not all of it fitted in.</summary>
    public int SavingGiftDiamond { get; private set; }

    /// <summary>It was emptied as often as it can be.</summary>
    public bool IsPiggyBankSpent => giftSaveData.PayMaxCount >= PiggyBank.Quota;

    /// <summary>How many more diamonds would fit in.</summary>
    public int RoomInPiggyBank => Math.Max(PiggyBank.GoodsValue2 - giftSaveData.SavingGiftDiamond, 0);

    /// <param name="diamond">The oil that the voyage cost.</param>
    public void SavingGiftAddDiamond(int diamond)
    {
        SavingGiftDiamond = 0;
        if (IsPiggyBankSpent)
            return;
        if (RoomInPiggyBank > 0)
        {
            SavingGiftDiamond = (int)MathF.Round(PiggyBank.Proportion * diamond);
            giftSaveData.SavingGiftDiamond += Math.Min(SavingGiftDiamond, RoomInPiggyBank);
        }
        SaveSavingGiftData();
    }

    /// <summary>Brings the piggy bank to the main screen. False if it is spent.</summary>
    public bool SaveStartSavingGiftData()
    {
        if (IsPiggyBankSpent)
            return false;
        SaveSavingGiftData();
        PiggyBankShown?.Invoke();
        return true;
    }

    public bool IsShowSavingBtn() => Save.WasWritten<GiftSaveData>() && !IsPiggyBankSpent;

    public void SavingPayMaxCount()
    {
        giftSaveData.PayMaxCount++;
        SaveSavingGiftData();
    }

    public void SaveSavingGiftData() => Save.SaveSavingGiftData();
}
