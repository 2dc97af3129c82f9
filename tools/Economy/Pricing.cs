using static Marivos.Economy.Curves;
using static Marivos.Economy.Schedule;

namespace Marivos.Economy;

/// <summary>Puts into the tables every number that follows from the curves. All other cells are set by hand and stay.</summary>
public sealed class Pricing(Book book)
{
    /// <summary>What a resident pays with one, two and three stars, and the ship levels at which the album's chests are due.</summary>
    private static readonly int[] Housing = [100, 160, 260];
    private static readonly int[] GuestChests = [1, 7, 10, 14, 20, 28, 38, 48];
    private static readonly int[] SightChests = [4, 6, 8, 10, 14];

    /// <summary>A row of the pass beside the free one. Oil rises gently: what the tank can't hold would lie about for weeks.</summary>
    private static readonly (int Coins, double Oil)[] PassFactors = [(1, 1), (4, 1.5), (10, 2.5)];

    private readonly Curves _curves = new(book);

    public void Apply()
    {
        List<MissionConfig> missions = new Missions(_curves, book.Areas, book.Rows<MissionConfig>("TaskData")).All();
        book.Rewrite("TaskData", missions);
        book.Rewrite("LevelExpConfig", Levels(missions));
        book.Rewrite("BuildingConfig", _curves.Buildings.Select(Building));
        Rewrite<BuildingOrderConfig>(
            "BuildingOrderConfig",
            rows =>
                rows.Select(row => row with { LevelLimit = _curves.DueOf(First(one => one.Id == row.Id))[0] })
                    .OrderBy(row => row.LevelLimit)
        );
        book.Rewrite("EmployeeUpgrade", book.Staff.Select(Staff));
        book.Rewrite("PortData", book.Ports.Select(Port));
        Rewrite<DIYItemInfo>("DIYItemConfig", rows => rows.GroupBy(row => row.BType).SelectMany(room => room.Select(Decoration)));
        Rewrite<OfflineRevenue>(
            "OfflineRevenue",
            rows =>
                rows.Select(row =>
                    row with
                    {
                        Upgrade =
                        [
                            .. row.Upgrade.Select(step =>
                                step with
                                {
                                    OfflineEarning = _curves.Earning(First(one => one.BType == row.BType), step.Lv),
                                }
                            ),
                        ],
                    }
                )
        );
        Rewrite<PassCardConfig>("PassConfig", rows => rows.Zip(PassFactors, (row, factors) => PassRow(row, rows[0], factors)));
        Rewrite<IconcollectionprogressItem>(
            "Iconcollectionprogress",
            rows =>
                rows.GroupBy(row => row.BType)
                    .SelectMany(tab =>
                        tab.Select(
                            (row, i) =>
                                tab.Key == IllustratedType.Port
                                    ? row
                                    : row with
                                    {
                                        CoinReward = Nice(
                                            _curves.Income((tab.Key == IllustratedType.Person ? GuestChests : SightChests)[i]) * 4
                                        ),
                                    }
                        )
                    )
        );
    }

    private void Rewrite<T>(string name, Func<T[], IEnumerable<T>> change) => book.Rewrite(name, change(book.Rows<T>(name)));

    private BuildingConfig First(Func<BuildingConfig, bool> fits) => _curves.Buildings.Where(fits).MinBy(one => _curves.DueOf(one)[0])!;

    /// <summary>A level asks for its share of the experience that its missions bring, evened out, and never for more than is to be had.</summary>
    private IEnumerable<MarivosLvInfo> Levels(List<MissionConfig> missions)
    {
        int Earned(int level) => missions.Where(mission => mission.Level == level).Sum(mission => mission.ExpReward);
        int asked = 0;
        int toBeHad = 0;
        foreach (MarivosLvInfo row in book.Levels)
        {
            int level = row.Level;
            double even =
                Demand[level] * (Earned(level - 1) + 2 * Earned(level) + Earned(level + 1)) / (level is > 1 and < Top - 1 ? 4 : 3);
            toBeHad += Earned(level);
            double most = Math.Min(1, Demand[level]) * toBeHad - asked;
            int demand = Math.Max(1, (int)Math.Round(Math.Min(even * Evening.GetValueOrDefault(level, 1), most)));
            asked += demand;
            yield return row with
            {
                ExpDemand = level == Top ? -1 : demand,
                BasicReward = Nice(_curves.Income(level)),
                UnderlyingEarning = Nice(_curves.Income(level) * Away[level]),
                BuildingUnlock = level > 1 && _curves.Buildings.Any(one => !one.isDefault && _curves.DueOf(one)[0] == level),
            };
        }
    }

    private PassCardConfig PassRow(PassCardConfig row, PassCardConfig free, (int Coins, double Oil) factors)
    {
        return row with { Infos = [.. row.Infos.Zip(free.Infos, (gift, plain) => gift with { GoodsValue = Amount(gift, plain) })] };

        int Amount(PassCardGiftItemInfo gift, PassCardGiftItemInfo plain) =>
            (GoodsType)gift.GoodsType switch
            {
                GoodsType.coin => Nice(_curves.Income(gift.Level) * 2) * factors.Coins,
                GoodsType.Oil => (int)(plain.GoodsValue * factors.Oil),
                _ => gift.GoodsValue,
            };
    }

    private BuildingConfig Building(BuildingConfig building) =>
        building with
        {
            ResidentCoefficient = building.Tag == BuildingTag.GuestRoom ? Rent(building) : 0,
            LvInfos =
            [
                .. building
                    .LvInfos.Select(step =>
                        building.isDefault && step.Level == 1
                            ? step
                            : step with
                            {
                                CoinCost = _curves.Price(building, step.Level),
                                UpgradeTime = _curves.Duration(building, step.Level),
                            }
                    )
                    .Select(step =>
                        step with
                        {
                            EffectValue = step.EffectType switch
                            {
                                EffectType.Coin => _curves.Earning(building, step.Level),
                                EffectType.Water => Supply(building, step.Level, one => one.WaterCost),
                                EffectType.Power => Supply(building, step.Level, one => one.ElectricCost),
                                _ => step.EffectValue,
                            },
                        }
                    ),
            ],
        };

    /// <summary>Enough for all that is due until a little after its next level. The last level brings something to spare.</summary>
    private int Supply(BuildingConfig room, int level, Func<BuildingConfigLevel, int> draw)
    {
        bool isLast = level == room.LvInfos.Count;
        int until = isLast ? Top : _curves.DueOf(room)[level] + Ahead;
        int use = _curves.Buildings.Sum(one => one.LvInfos.Where(step => _curves.DueOf(one)[step.Level - 1] <= until).Sum(draw));
        int reserve = isLast ? 30 : 10;
        return (int)(use * 1.06 / 5) * 5 + reserve;
    }

    /// <summary>One cycle of the plainest resident that it takes is worth about a minute of income when the cabin is new.</summary>
    private float Rent(BuildingConfig cabin)
    {
        double minutes = Effect(cabin.LvInfos[0], EffectType.ChargingTime) / 60.0;
        double guest = Housing[cabin.BType - BuildingType.GuestRoomLv1];
        double factor = _curves.Plan(Math.Max(3, _curves.DueOf(cabin)[0])) * 0.9 / (guest * minutes);
        return (float)Math.Round(Math.Max(1000 / (Housing[0] * minutes), factor) * 1.02, 2);
    }

    private EmployeeUpgradeConfig Staff(EmployeeUpgradeConfig row)
    {
        BuildingConfig home = _curves.Buildings.First(one => _curves.Crew(one).Any(staff => staff.EId == row.EId));
        int position = Array.FindIndex(_curves.Crew(home), staff => staff.EId == row.EId);
        return IsSupply(home)
            ? row
            : row with
            {
                Upgrades =
                [
                    .. row.Upgrades.Select(rank =>
                        rank with
                        {
                            Cost =
                                rank.PayType == PayType.Money
                                    ? _curves.StaffPrice(home, position, rank.Lv)
                                    : _curves.Certificates(home, rank.Lv),
                            Skill =
                            [
                                .. rank.Skill.Select(skill =>
                                    skill.Type == EmployeeSkill.BuildingRevenue
                                        ? skill with
                                        {
                                            Value = _curves.Bonus(home, position, rank.Lv),
                                        }
                                        : skill
                                ),
                            ],
                        }
                    ),
                ],
            };
    }

    private PortData Port(PortData port) =>
        port with
        {
            Infos =
            [
                .. port.Infos.Zip(
                    PortDue[port.Id],
                    (step, when) =>
                    {
                        double seconds = Seconds[when] * 1.2;
                        int unit = seconds >= 240 ? 60 : 10;
                        int price = Nice(_curves.Income(when) * Minutes[when] * 1.1);
                        int coins = Math.Min(price, Nice(_curves.Income(when) * 2));
                        return (step.RewardType == GoodsType.coin ? step with { RewardNum = coins, CoinReward = coins } : step) with
                        {
                            ConsumptionNum = price,
                            UpgradeTime = (int)Math.Round(seconds / unit) * unit,
                        };
                    }
                ),
            ],
        };

    /// <summary>
    /// The first look is there, the second costs coins, the third diamonds: all by the level after the one that opens it.
    /// </summary>
    private DIYItemInfo Decoration(DIYItemInfo piece, int number)
    {
        IReadOnlyList<BuildingUpgradeInfo> steps =
            book.Rows<BuildingUpgradeConfig>("BuildingUpgradeConfig").FirstOrDefault(row => row.BType == piece.BType)?.Upgrade ?? [];
        // A slot is called like its piece, with a number where a room has several.
        int opens = steps.ToList().FindIndex(step => step.DIYIds.Any(slot => slot.StartsWith(piece.ID))) + 1;
        int when = Math.Min(Top, _curves.DueOf(First(one => one.BType == piece.BType))[opens] + 1);
        return piece with
        {
            Details =
            [
                .. piece.Details.Select(look =>
                    look with
                    {
                        Value = look.Order switch
                        {
                            0 => 0,
                            1 => Nice(_curves.Income(when) * (1.2 + 0.15 * (number % 4))),
                            _ => 12 + 3 * (number % 4) + when / 2,
                        },
                    }
                ),
            ],
        };
    }
}
