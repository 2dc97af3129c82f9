namespace Marivos.Tests;

/// <summary>A mission is sure of two things when it opens: its ship level, and the missions before it in its chain.</summary>
public sealed class MissionTableTests() : Demands("A")
{
    private IReadOnlyList<MissionConfig> Missions => Rows<MissionConfig>("TaskData");

    [Fact]
    public void What_a_mission_asks_is_possible_when_it_opens()
    {
        Dictionary<int, int> posts = RoomLevelsOfPosts();
        foreach (MissionConfig mission in Missions.Concat(Assets.DailyMissionConfigDic.Values))
        {
            string what = $"mission {mission.Id}";
            Must(ShipLevelFor(mission) <= mission.Level, what);
            if (mission.Type is MissionType.BuildUpgrade)
                Must(RoomLevelBefore(mission) >= 1, what, $"no earlier mission has building {mission.BId} built");
            if (mission.Type is MissionType.UnlockEmployee or MissionType.EmployeeLevel)
                Must(RoomLevelBefore(mission) >= posts.GetValueOrDefault(mission.EId, int.MaxValue), what);
            if (mission.Type is MissionType.DailyTaskCount)
                Must(OtherDailies(mission).Count() >= mission.Value, what);
        }
    }

    /// <summary>The lowest at which the game offers what it asks for.</summary>
    private int ShipLevelFor(MissionConfig mission) =>
        mission.Type switch
        {
            MissionType.SignIn => Assets.SigninUnlockLv,
            MissionType.Turntable => Assets.TurntableUnlockLv,
            MissionType.PortInvestCount => Rows<MarivosLvInfo>("LevelExpConfig").First(level => level.PortUPUnlock).Level,
            MissionType.UnlockArea => ShipLevelForArea(mission.AreaId),
            _ => Assets.GetBuildingInfo(mission.BId) is { } room ? ShipLevelForRoom(room) : 1,
        };

    private int ShipLevelForRoom(BuildingConfig room)
    {
        int place = room.ShadowID > 0 ? ShipLevelForArea(room.ShadowID) : ShipLevelForDeck(room.Floor);
        return Math.Max(place, Assets.GetBuildingLvLimitConfig(room.Id));
    }

    private int ShipLevelForArea(int areaId)
    {
        BuildingUnlockingInfo area = Assets._BuildingUnlockingInfos[areaId];
        return Math.Max(area.Level, ShipLevelForDeck(area.Floor));
    }

    private int ShipLevelForDeck(int floor) => Rows<FloorUnlocking>("FloorUnlocking").FirstOrDefault(deck => deck.ID == floor)?.Level ?? 1;

    /// <summary>What its own chain has asked of the room, or any chain at an earlier ship level.</summary>
    private int RoomLevelBefore(MissionConfig mission) =>
        Chain(mission)
            .Concat(Missions.Where(other => other.Level < mission.Level))
            .Where(other => other.BId == mission.BId && other.Type is MissionType.Build or MissionType.BuildUpgrade)
            .Select(other => other.Value)
            .Append(Assets.GetBuildingInfo(mission.BId)!.isDefault ? 1 : 0)
            .Max();

    private IEnumerable<MissionConfig> Chain(MissionConfig mission)
    {
        for (MissionConfig? front = Assets.GetMissionConfig(mission.FrontId); front != null; front = Assets.GetMissionConfig(front.FrontId))
            yield return front;
    }

    private IEnumerable<MissionConfig> OtherDailies(MissionConfig mission) =>
        Assets.DailyMissionConfigDic.Values.Where(daily => daily.Level <= mission.Level && daily.Type != MissionType.DailyTaskCount);

    /// <summary>For each post, the level at which its room first shows the button for hiring.</summary>
    private Dictionary<int, int> RoomLevelsOfPosts()
    {
        Dictionary<int, int> levels = [];
        int[] staffed = [.. Missions.Where(mission => mission.EId != 0).Select(mission => mission.BId).Distinct()];
        using var game = new Aboard(Assets.MarivosMaxLv);
        foreach (Building room in staffed.Select(id => game.Build(id)))
        {
            NoteOffers(room);
            while (!room.IsMaxLevel())
            {
                room.Upgrade();
                NoteOffers(room);
            }
        }
        return levels;

        void NoteOffers(Building room)
        {
            foreach (int post in room.GetEmployUnlockTriggerDic().Keys)
                levels.TryAdd(post, room.Data.Level);
        }
    }
}
