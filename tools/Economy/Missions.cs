using static Marivos.Economy.Curves;
using static Marivos.MissionType;

namespace Marivos.Economy;

/// <summary>The main missions: three strands side by side, so that never more than three cards wait.</summary>
/// <param name="table">The missions as they are, for their numbers.</param>
internal sealed class Missions(Curves curves, BuildingUnlockingInfo[] areas, MissionConfig[] table)
{
    /// <summary>One builds what earns, one makes room for people, one is about staff and the sea.</summary>
    private enum Strand
    {
        Place,
        Home,
        Life,
    }

    /// <param name="Which">The position in the building's crew, or the area to clear.</param>
    private sealed record Wish(Strand Strand, MissionType Type, int Value = 1, int Building = 0, int Which = 0);

    private sealed record Entry(int Id, int Level, Wish Wish);

    private const int FirstId = 900001;
    private const int SurveyId = 910000;
    private const int FewCabinsLeft = 44;
    private const int Restaurant = Schedule.Restaurant;
    private const int JuiceBar = Schedule.JuiceBar;
    private const int GiftShop = Schedule.GiftShop;

    /// <summary>
    /// The first levels are written by hand. Their takings are modest: half of these minutes go by on screens that hold the ship.
    /// </summary>
    private static readonly Wish[][] Opening =
    [
        [
            new(Strand.Place, Build, 1, Restaurant),
            new(Strand.Place, MissionType.BuildingCollectCoin, 500),
            Cabin(101001),
            Hire(Restaurant, 1),
        ],
        [
            new(Strand.Place, Build, 1, JuiceBar),
            Hire(Restaurant, 0),
            Cabin(101002),
            new(Strand.Place, BuildUpgrade, 2, Restaurant),
            new(Strand.Life, SailCount, 2),
            Cabin(101003),
        ],
        [
            Hire(Restaurant, 2),
            new(Strand.Place, BuildUpgrade, 2, JuiceBar),
            new(Strand.Life, SignIn),
            Cabin(101008),
            Hire(JuiceBar, 0),
            new(Strand.Place, MissionType.BuildingCollectCoin, 3500),
            Hire(JuiceBar, 1),
            Cabin(101009),
        ],
        [
            new(Strand.Home, UnlockArea, Which: 200002),
            new(Strand.Place, Build, 1, GiftShop),
            Hire(JuiceBar, 2),
            Cabin(101004),
            new(Strand.Life, PortInvestCount),
            Hire(GiftShop, 0) with
            {
                Strand = Strand.Place,
            },
            Cabin(101005),
            new(Strand.Place, MissionType.BuildingCollectCoin, 9000),
        ],
    ];

    public List<MissionConfig> All()
    {
        List<Entry> entries = Numbered();
        WaitForLatePosts(entries);
        List<MissionConfig> rows = [];
        Dictionary<Strand, int> last = [];
        foreach ((int id, int level, Wish wish) in entries)
        {
            // The first cabin waits until the first guest has paid, and the waiter for the cabin.
            int front = rows.Count switch
            {
                2 => FirstId,
                3 => FirstId + 2,
                _ => last.GetValueOrDefault(wish.Strand),
            };
            last[wish.Strand] = id;
            double together = entries.Where(other => other.Level == level).Sum(other => Weight(other.Wish.Type));
            rows.Add(Row(wish, level, together) with { Id = id, FrontId = front, Prompt = id == FirstId + 1 });
        }
        return rows.ConvertAll(row => row with { PostId = [.. rows.Where(next => next.FrontId == row.Id).Select(next => next.Id)] });
    }

    private static Wish Cabin(int building) => new(Strand.Home, Build, 1, building);

    private static Wish Hire(int building, int position) => new(Strand.Life, UnlockEmployee, 1, building, position);

    /// <summary>Every other place then takes its last level beside the cabins, or the end would be a single file of dear steps.</summary>
    private static Strand StrandOf(BuildingConfig building, int step, int due)
    {
        bool joinsCabins = due >= FewCabinsLeft && step == building.LvInfos.Count - 1 && building.Id % 2 == 0;
        return building.Tag == BuildingTag.ConsumptionPlace && !joinsCabins ? Strand.Place : Strand.Home;
    }

    private static int NewFirst(Wish wish) =>
        wish.Type switch
        {
            UnlockArea => 0,
            Build => 1,
            UnlockEmployee => 2,
            _ => 3,
        };

    private static double Weight(MissionType type) =>
        type switch
        {
            Build => 1.2,
            BuildUpgrade => 1.1,
            EmployeeLevel => 0.8,
            UnlockEmployee or MissionType.BuildingCollectCoin => 0.7,
            _ => 0.6,
        };

    /// <summary>Saved games know a mission by its number, so each keeps its own, and a new one gets the next that was never used.</summary>
    private List<Entry> Numbered()
    {
        List<Entry> entries = [];
        var known = table.GroupBy(Aim).ToDictionary(alike => alike.Key, alike => new Queue<int>(alike.Select(mission => mission.Id)));
        int next = table.Select(mission => mission.Id).Where(id => id != SurveyId).Max() + 1;
        for (int level = 1; level < Schedule.Top; level++)
            foreach (Wish wish in level <= Opening.Length ? Opening[level - 1] : [.. Later(level).OrderBy(NewFirst)])
            {
                bool isKnown = known.TryGetValue(Aim(Row(wish, level, together: 1)), out Queue<int>? numbers) && numbers.Count > 0;
                entries.Add(new Entry(isKnown ? numbers!.Dequeue() : next++, level, wish));
            }
        return entries;
    }

    /// <summary>Missions of one aim follow each other, each asking for more.</summary>
    private static (MissionType, int, int, int) Aim(MissionConfig mission) => (mission.Type, mission.BId, mission.EId, mission.AreaId);

    /// <summary>Whoever needs a later level of the room is hired right behind the mission that asks for that level.</summary>
    private void WaitForLatePosts(List<Entry> entries)
    {
        foreach (Entry hire in entries.FindAll(entry => entry.Wish.Type == UnlockEmployee))
        {
            BuildingConfig room = curves.Buildings.First(one => one.Id == hire.Wish.Building);
            if (!Schedule.LatePosts.TryGetValue(curves.Crew(room)[hire.Wish.Which].EId, out int roomLevel))
                continue;
            entries.Remove(hire);
            int upgrade = entries.FindIndex(entry => entry.Wish == new Wish(Strand.Place, BuildUpgrade, roomLevel, room.Id));
            entries.Insert(upgrade + 1, hire with { Level = entries[upgrade].Level });
        }
    }

    /// <summary>Every step that is due, and some life at sea.</summary>
    private IEnumerable<Wish> Later(int level)
    {
        foreach (BuildingUnlockingInfo area in areas.Where(area => area.Level == level))
            yield return new Wish(Strand.Home, UnlockArea, Which: area.ShadowID);
        foreach (BuildingConfig building in curves.Buildings)
        foreach ((int step, int due) in curves.DueOf(building).Index())
            // The middle levels of a cabin are free choices.
            if (due == level && !(step == 0 && building.isDefault) && !(building.Tag == BuildingTag.GuestRoom && step is 1 or 2))
                yield return new Wish(StrandOf(building, step, due), step == 0 ? Build : BuildUpgrade, step + 1, building.Id);
        foreach (BuildingConfig building in curves.Buildings.Where(building => building.Tag == BuildingTag.ConsumptionPlace))
            for (int position = 0; position < curves.Crew(building).Length; position++)
            {
                Wish hire = Hire(building.Id, position);
                if ((int)curves.StaffDue(building, position, 1) == level && !Opening.Any(wishes => wishes.Contains(hire)))
                    yield return hire with
                    {
                        Strand = Strand.Place,
                    }; // behind the mission that builds the place
                foreach (int rank in (int[])[5, 10])
                    if ((int)curves.StaffDue(building, position, rank) == level && position < 2)
                        yield return new Wish(Strand.Life, EmployeeLevel, rank, building.Id, position);
            }
        // First the things worth knowing, each on the level where it makes sense.
        (MissionType type, int value) = level switch
        {
            5 => (OpenIllustrated, 1),
            6 => (Turntable, 1),
            7 => (FindGoods, 1),
            8 => (Login, 1),
            9 => (Questionnaire, 1),
            10 => (DailyTaskCount, 3),
            _ => new[] { (SailCount, 2), (FindGoods, 2), (PortInvestCount, 1) }[level % 3],
        };
        yield return new Wish(Strand.Life, type, value);
        // The last takings of the opening are still being earned at its end.
        yield return level == Opening.Length + 1
            ? new Wish(Strand.Life, SailCount, 2)
            : new Wish(Strand.Life, MissionType.BuildingCollectCoin, Nice(curves.Income(level) * 9));
    }

    private MissionConfig Row(Wish wish, int level, double together)
    {
        MissionType type = wish.Type;
        BuildingConfig? building = Array.Find(curves.Buildings, one => one.Id == wish.Building);
        EmployeeInfo? staff = type is UnlockEmployee or EmployeeLevel ? curves.Crew(building!)[wish.Which] : null;
        int certificates = type switch
        {
            EmployeeLevel => 5,
            SailCount => 3,
            UnlockEmployee or MissionType.BuildingCollectCoin => 2,
            _ => 0,
        };
        int invest =
            level < 4
                ? 0
                : type switch
                {
                    PortInvestCount => 10,
                    FindGoods => 8,
                    SailCount => 5,
                    _ => 0,
                };
        double experience = 34 + 15 * (level - 1) + 0.4 * Math.Pow(level - 1, 2);
        return new MissionConfig
        {
            Level = level,
            Type = type,
            Value = wish.Value,
            Descr = $"Taskdes_type{(int)type}",
            BType = building?.BType ?? 0,
            BId = wish.Building,
            EId = staff?.EId ?? 0,
            AreaId = type == UnlockArea ? wish.Which : 0,
            Texture =
                staff != null ? $"Staff_{staff.EType}"
                : building != null ? $"Facility_{building.BType}"
                : $"Task_{type}",
            ExpReward = Math.Max(5, (int)Math.Round(experience * Weight(type) / together)),
            CoinReward = Nice(curves.Income(level) * (0.6 + 0.06 * Schedule.Minutes[level]) * Weight(type)),
            InvestReward = invest,
            CertificateReward =
                certificates
                * (
                    level < 10 ? 1
                    : level < 25 ? 2
                    : 3
                ),
            // A card has room for four rewards.
            DiamondReward =
                invest > 0 && certificates > 0
                    ? 0
                    : type switch
                    {
                        Questionnaire => 30,
                        DailyTaskCount => 10,
                        EmployeeLevel => 6,
                        UnlockArea or OpenIllustrated or Login => 5,
                        Build or FindGoods => 4,
                        _ => 2,
                    },
        };
    }
}
