namespace Marivos;

// Coins, water and power of all rooms together, and gifts of decorations.
public sealed partial class BuildingManager
{
    public int RewardVideoCoin(int multiple) =>
        multiple
        * GetAllBuildings()
            .Sum(building =>
            {
                building.Data.RefreshBuff();
                return building.Config.Earning + building.Data.Buff.Earning;
            });

    public int ShopRewardCoin(int multiple) => int.CreateSaturating((long)multiple * Assets.GetMarivosLvGradeReward(Save.GetLv()));

    public float ShopRewardCoin(float multiple) => multiple * Assets.GetMarivosLvGradeReward(Save.GetLv());

    public bool EnoughToBuild(int bId) => Save.GetCoin() >= GetBuildingInfo(bId)!.CoinCost.ToBigNum();

    /// <summary>What a resident pays for one period.</summary>
    public BigNum GetResidentInCome(VisitorConfig vConfig, BuildingConfig bConfig) =>
        ((int)MathF.Floor(bConfig.ResidentCoefficient * vConfig.HousingIncome * bConfig.ChargingTime / 60)).ToBigNum();

    public void RefreshUseWaterAndElectric()
    {
        UseWater = 0;
        UseElectric = 0;
        foreach (Building building in GetAllBuildings())
        {
            building.Data.RefreshWaterAndElectric();
            UseWater += building.Data.UseWater;
            UseElectric += building.Data.UseElectric;
        }
    }

    /// <summary>A new liner has what the rooms of its hold give at their first level, long before the player sees them.</summary>
    public void SetInitialWater()
    {
        PropertySaveData property = Save.PropertySaveData;
        if (property.Water == 0)
            Save.SetWater(AtFirst(UseWaterBuildingId));
        if (property.Power == 0)
            Save.SetPower(AtFirst(UsePowerBuildingId));
        if (property.MaxOil != 0)
            return;
        Track.ResGet(PropertyType.Oil, AddPropertyType.Init_stamina, AtFirst(UseFuelBuildingId));
        Save.SetOilMax(AtFirst(UseFuelBuildingId));

        int AtFirst(int bId) => GetBuildingInfo(bId)!.LvInfos[0].EffectValue;
    }

    /// <summary>It is put up at once where the room has that piece; else it waits for the piece, or for the room.</summary>
    public void PresentedDiyItem(int bId, string customId, int order)
    {
        if (GetBuilding(bId, true) is not { } building)
        {
            Save.BuildingListSaveData.AddDiyCacheData(bId, customId, order);
            Save.SaveBuildingListData();
        }
        else if (building.DidItemUnlocked(customId))
            building.ChangeDIYItem(customId, order, true);
        else
        {
            building.Data.DIYItemAddOrderId(customId, order);
            building.SaveData();
        }
    }
}
