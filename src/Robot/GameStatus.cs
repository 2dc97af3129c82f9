namespace Marivos;

/// <summary>How far a game has come, and what lies in its purse.</summary>
public sealed class GameStatus
{
    /// <summary>All currencies but the coins.</summary>
    public static readonly IReadOnlyList<Currency> Counted = [.. GoodsLedger.Kept, Currency.Oil];

    public GameStatus(MarivosSaveModel save)
    {
        AssetsManager assets = save.ThisScope.Get<AssetsManager>();
        var album = save.ThisScope.Get<CollectIllustratedManager>();
        IllustratedType[] tabs = [IllustratedType.Person, IllustratedType.SpecialEvent];
        List<Building> rooms = save.ThisScope.Get<BuildingManager>().GetAllBuildings();
        Level = save.GetLv();
        Missions = new Tally(save.MissionSaveData.CompleteIds.Count, assets.TotalMissionCount);
        Rooms = new Tally(rooms.Count, assets.BuildingInfoDic.Count);
        RoomLevels = new Tally(rooms.Sum(room => room.Data.Level), assets.BuildingInfoDic.Values.Sum(row => row.LvInfos.Count));
        Ports = new Tally(save.SailingSaveData.UnLockPortDic.Count, assets.GetPortDic().Count);
        Album = new Tally(tabs.Sum(album.GetQuantityReachedNumByType), tabs.Sum(tab => assets.CollectProgressDictionary[tab][^1].Value));
        Livery = save.MarivosSkinSaveData.CurSkin;
        MinutesOfIncome = save.GetCoin().ToDouble() / save.CurLvInfo!.BasicReward;
        Purse = [.. Counted.Select(currency => currency.Balance(save).ToInt32Clamped())];
    }

    public int Level { get; }
    public Tally Missions { get; }
    public Tally Rooms { get; }
    public Tally RoomLevels { get; }
    public Tally Ports { get; }
    public Tally Album { get; }
    public MarivosSkinType Livery { get; }

    /// <summary>The coins, in a measure that means the same at every level.</summary>
    public double MinutesOfIncome { get; }

    /// <summary>So much of each of the <see cref="Counted"/>.</summary>
    public IReadOnlyList<int> Purse { get; }

    public bool IsComplete => Missions.IsFull && RoomLevels.IsFull && Album.IsFull;

    /// <summary>A deck comes with rooms of its own, so it counts among them.</summary>
    public bool HasNewsSince(GameStatus? before) => RoomLevels != before?.RoomLevels || Ports != before?.Ports;

    public readonly record struct Tally(int Done, int All)
    {
        public bool IsFull => Done >= All;

        public override string ToString() => $"{Done} of {All}";
    }
}
