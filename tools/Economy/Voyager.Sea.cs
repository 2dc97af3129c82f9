/*
 * Moves the simulated ship through time. While the player is there, Pass advances both clocks and
 * brings in rent, guests' payments and sights; StayAway handles an absence in one go, moves only
 * Now and pays what the assistants earn instead. Both call GoOn, which counts down _toGo and
 * closes the voyage when it runs out. Sail picks the next port and calls Recruit and then
 * SettleIn, so that new guests can take cabins at once. Trade works through the ports when Decide
 * asks for it.
 */
using static Marivos.Economy.Curves;

namespace Marivos.Economy;

// Time that passes: voyages, guests, rent, sights, ports, and the hours away.
public sealed partial class Voyager
{
    /// <summary>For each group of events: the seconds before the first of a voyage, and how long one keeps its group busy.</summary>
    public static readonly (int Interval, int Lasts)[] EventGroups = [(60, 80), (50, 45), (40, 25)];

    /// <summary>The share of a voyage in which no screen holds the ship, as far as it lets a robot's guests pay what is planned.</summary>
    private static readonly Ramp ShipRuns = new((5, 1), (30, 0.6), (50, 0.5));

    private readonly Dictionary<int, VisitorConfig> _residents = [];
    private readonly List<(VisitorConfig Role, double LeavesAt)> _guests = [];
    private readonly Dictionary<int, double> _rentTimes = [];
    private readonly Dictionary<PortType, int> _portBuildings = [];
    private readonly Dictionary<PortType, double> _portSites = [];
    private readonly Dictionary<PortType, (double End, double Coins)> _routes = [];
    private readonly HashSet<RoleType> _met = [];
    private readonly HashSet<SailingEventType> _sights = [];
    private readonly Dictionary<SailingEventType, int> _happened = [];
    private readonly HashSet<int> _chests = [];
    private readonly double[] _untilEvent = new double[EventGroups.Length];
    private readonly Dictionary<PortType, double> _sailedTo = [];
    private PortType _port = PortType.Miami;
    private double _toGo;
    private bool _atSea;
    private int _voyages;

    private PortData[] Ports => Rows<PortData>("PortData");
    private RoleCollectionConfig[] Album => Rows<RoleCollectionConfig>("RoleCollectionData");

    private void Pass(double seconds)
    {
        _time = new Moment(_time.Played + seconds, _time.Now + seconds);
        FinishBuilding();
        // Oil above the tank's size stays but does not grow; below it the refill is proportional
        // to the seconds.
        _oil += _oil < Tank ? _settings.StaminaRecoverValue * seconds / _settings.StaminaRecoverInterval : 0;
        foreach ((int cabin, VisitorConfig resident) in _residents)
            if ((_rentTimes[cabin] = _rentTimes.GetValueOrDefault(cabin) + seconds) >= Effect(StepOf(cabin), EffectType.ChargingTime))
                PayRent(_buildings[cabin], resident);
        if (!_atSea)
            return;
        foreach ((int building, double rate, double payment, bool stores) in Rates)
        {
            double visits = rate * ShipRuns[_level];
            _collected += visits * seconds * payment;
            if (stores)
                _stored[building] = _stored.GetValueOrDefault(building) + visits * seconds * payment;
            // Adding a random fraction before cutting off the decimals keeps the average right for
            // short steps: 2.3 visits become 2, or 3 in about three cases of ten. Places that
            // store skip this, as their payments have gone to _stored.
            for (int guests = stores ? 0 : (int)(visits * seconds + _dice.NextDouble()); guests > 0; guests--)
                Gain(payment, "guests");
        }
        // The countdown is part of this loop, so it stands still on the first voyage and in the
        // last 30 seconds of any other.
        for (int group = 0; group < EventGroups.Length && _voyages > 0 && _toGo > 30; group++)
            if ((_untilEvent[group] -= seconds) <= 0)
                Happen(group);
        GoOn(seconds);
    }

    private void GoOn(double seconds)
    {
        if (!_atSea || (_toGo -= seconds) > 0)
            return;
        _atSea = false;
        _voyages = _voyages + 1;
        Collect();
        // Guests leave only on arrival, even if their time ran out on the way.
        _guests.RemoveAll(guest => guest.LeavesAt <= _time.Now);
        Did();
    }

    private void PayRent(BuildingConfig cabin, VisitorConfig resident)
    {
        _rentTimes[cabin.Id] = 0;
        // Income is per minute and charging time in seconds: coefficient 2, income 30 and 120
        // seconds give 120. The time is that of the first level, so a level with a shorter wait
        // brings the same rent more often.
        double rent = cabin.ResidentCoefficient * resident.HousingIncome * Effect(cabin.LvInfos[0], EffectType.ChargingTime) / 60;
        _stored[-cabin.Floor] = _stored.GetValueOrDefault(-cabin.Floor) + rent;
    }

    private void Happen(int group)
    {
        // Set before the early returns, so that a group that yields nothing still waits its turn:
        // 140 to 154 seconds for the first group.
        _untilEvent[group] = EventGroups[group].Interval + EventGroups[group].Lasts + _dice.Next(15);
        EventControlConfig kinds = Rows<EventControlConfig>("EventControl")[group];
        EventControlDetail[] left = [.. kinds.Events.Where(one => _happened.GetValueOrDefault(one.EventType) < one.MaxCount)];
        if (left is [])
            return;
        EventControlDetail what = Draw(left, one => one.Weight);
        // Counted before the checks below, so an event that needs a sponsor, or finds nobody
        // aboard to tip, still uses up its share of the voyage.
        _happened[what.EventType] = _happened.GetValueOrDefault(what.EventType) + 1;
        bool needsSponsor =
            what.EventType is SailingEventType.Treasure or SailingEventType.Helicopter or SailingEventType.New_Hot_Air_Balloon;
        if (needsSponsor || kinds.Group == EventControlGroup.TipEvent && _residents.Count + _guests.Count == 0)
            return;
        if (
            Rows<EventCollectionConfig>("EventCollectionData").FirstOrDefault(page => page.EventType == what.EventType) is { } first
            && _sights.Add(what.EventType)
        )
        {
            _diamonds += first.Reward;
            Note($"first {what.EventType}");
        }
        double Between(double least, double most) => double.Lerp(least, most + 0.1, _dice.NextDouble());
        _certificates += (int)Math.Round(Between(what.CertificateReward[0], what.CertificateReward[1]) * Level.Certificate);
        _investPoints += what.InvestReward[0];
        if (what.CertificateReward[0] + what.InvestReward[0] == 0)
            Gain(
                Between(what.CoinReward[0], what.CoinReward[1])
                    * Level.BasicReward
                    * (kinds.Group == EventControlGroup.TipEvent ? 1.5 : Pick(what.GameMultply)),
                "sights"
            );
        if (kinds.Group == EventControlGroup.FindTreasure)
            Count(MissionType.FindGoods);
        Did();
    }

    /// <summary>While a mission counts voyages to the nearest port, else to the one that it has not seen for longest.</summary>
    private bool Sail()
    {
        PortData[] open = Array.FindAll(Ports, port => port.UnlockLevel <= _level && port.Id != _port && port.OilCost <= _oil);
        if (open is [])
            return false;
        bool counts = OpenMissions.Any(mission => mission.Type == MissionType.SailCount);
        // A port not yet sailed to reads 0 and so goes first; when voyages count, this only breaks
        // ties between equal TimeCost.
        PortData goal = open.MinBy(port => (counts ? port.TimeCost : 0, _sailedTo.GetValueOrDefault(port.Id)))!;
        _sailedTo[goal.Id] = _time.Played;
        // Must run before _port changes, since guests may come from the port that is left as well
        // as from the goal.
        Recruit(Album.Where(page => page.Port == PortType.None || page.Port == _port || page.Port == goal.Id).ToLookup(page => page.Level));
        _port = goal.Id;
        _oil = _oil - goal.OilCost;
        _toGo = _voyages == 0 ? _settings.FirstMarivoTime : goal.TimeCost * 60;
        Count(MissionType.SailCount);
        _happened.Clear();
        SettleIn();
        Changed();
        for (int group = 0; group < EventGroups.Length; group++)
            _untilEvent[group] = EventGroups[group].Interval + _dice.Next(15);
        Did();
        return true;
    }

    private void Recruit(ILookup<int, RoleCollectionConfig> byStars)
    {
        int places = Capacity - _residents.Count - _guests.Count;
        // Each finished voyage moves on one row, and the last row stays in force: after three
        // voyages Take(4) ends at the fourth row.
        RecruitConfigUpgrade pool = Rows<RecruitConfig>("RecruitData")[0].Upgrade.Take(_voyages + 1).Last();
        float[] shares = [0, pool.Percentage1, pool.Percentage2, pool.Percentage3];
        float[] limits = [1, pool.Toplimit1, pool.Toplimit2, pool.Toplimit3];
        int[] drawn = [.. shares.Select(share => (int)(share * Math.Max(0, places)))];
        while (drawn.Sum() < places)
        {
            int stars = Draw(pool.Weight, one => one.Weight).Level;
            // Draws above the limit fall to index 0: with 20 places and a limit of 0.25, the sixth
            // guest of that kind becomes one without stars. Each turn adds one guest, so the loop
            // ends.
            drawn[drawn[stars] < Math.Max(1, (int)(limits[stars] * places)) ? stars : 0]++;
        }
        // Guests without stars only fill places in the draw; they are skipped here and do not
        // enter _guests.
        foreach (
            RoleCollectionConfig page in drawn
                .Index()
                .Skip(1)
                .SelectMany(all => Enumerable.Range(0, all.Item).Select(_ => Pick([.. byStars[all.Index]])))
        )
        {
            VisitorConfig role = Rows<VisitorConfig>("VisitorConfig").First(row => row.RoleType == page.Id);
            _guests.Add((role, _time.Now + role.Duration));
            if (!_met.Add(page.Id))
                continue;
            _diamonds += page.Reward;
            Note($"passenger {(int)page.Id}");
        }
        // Add comes last in the test, so a chest is recorded only once its goal is reached, and
        // pays a single time.
        foreach (IconcollectionprogressItem chest in Rows<IconcollectionprogressItem>("Iconcollectionprogress"))
            if (
                chest.Value
                    <= (
                        chest.BType == IllustratedType.Person ? _met.Count
                        : chest.BType == IllustratedType.Port ? 0
                        : _sights.Count
                    )
                && _chests.Add(chest.Id)
            )
            {
                Gain(chest.CoinReward, "album");
                _diamonds += chest.DiamondReward;
            }
    }

    /// <summary>Guests with stars move into the best cabins, and clearly better ones over worse.</summary>
    private void SettleIn()
    {
        // The best cabins choose first, so a guest pushed out of one can still move into a lesser
        // one later in this loop.
        foreach (BuildingConfig cabin in Built(BuildingTag.GuestRoom).OrderByDescending(cabin => cabin.ResidentCoefficient))
        {
            VisitorConfig? before = _residents.GetValueOrDefault(cabin.Id);
            // The type's distance from GuestRoomLv1 sets the stars needed: that first kind takes
            // one star or more, the next kind two.
            var best = _guests
                .Where(guest => Album.First(page => page.Id == guest.Role.RoleType).Level > cabin.BType - BuildingType.GuestRoomLv1)
                .OrderByDescending(guest => guest.Role.HousingIncome)
                .FirstOrDefault();
            // Without a candidate Role is null, the comparison is false, and the negation skips
            // the cabin. A resident who brings 100 gives way only above 115.
            if (!(best.Role?.HousingIncome > (before?.HousingIncome ?? 0) * 1.15))
                continue;
            _guests.Remove(best);
            if (before != null)
                _guests.Add((before, _time.Now + before.Duration));
            _residents[cabin.Id] = best.Role;
        }
    }

    /// <summary>Port buildings that are cheap beside the purse, and trade routes.</summary>
    private int? Trade(double free)
    {
        foreach (PortData port in Ports.Where(port => port.UnlockLevel <= _level && _levels[.._level].Any(level => level.PortUPUnlock)))
        {
            int standing = _portBuildings.GetValueOrDefault(port.Id);
            PortInfo? next = port.Infos.ElementAtOrDefault(standing);
            // next is not null below: the site was begun from the same row, and standing rises
            // only when it is finished.
            if (_portSites.TryGetValue(port.Id, out double end) && end <= _time.Now && _portSites.Remove(port.Id))
            {
                _portBuildings[port.Id] = standing + 1;
                _diamonds = _diamonds + next!.DiamondReward;
                Gain(next.CoinReward, "ports");
                return Took(2);
            }
            // TryAdd fails while the port has a site, so coins are taken only for a new one.
            // Without a further building the comparison with null is false.
            if (next?.ConsumptionNum <= free * 0.8 && _portSites.TryAdd(port.Id, _time.Now + next.UpgradeTime))
            {
                _coins -= next.ConsumptionNum;
                Note($"{port.Id}, building {standing + 2}");
                return Took(6);
            }
            if (_routes.TryGetValue(port.Id, out var running) && running.End <= _time.Now && _routes.Remove(port.Id))
            {
                Gain(running.Coins, "routes");
                return Took(3);
            }
            // LastOrDefault takes the route furthest down the table that fits the port's buildings
            // and the points; TryAdd allows one for each port. Its coins are fixed now, at the
            // present level's reward.
            if (
                Rows<PortInvestComfig>("PortInvestData")
                    .First(row => row.Id == port.Id)
                    .Infos.LastOrDefault(route => route.Level <= standing + 1 && route.InvestmentAmount <= _investPoints)
                    is { } route
                && _routes.TryAdd(port.Id, (_time.Now + route.CDTime, (1 + route.ReturnAmount) * Level.BasicReward))
            )
            {
                _investPoints -= route.InvestmentAmount;
                Count(MissionType.PortInvestCount);
                return Took(6);
            }
        }
        return null;
    }

    private void StayAway(double seconds)
    {
        double minutes = Math.Floor(seconds / 60);
        double sailing = _atSea ? Math.Min(minutes, Math.Ceiling(_toGo / 60)) : 0;
        // Must run before _time moves, because EarnedAway reckons each guest's remaining stay from
        // Now.
        foreach (OfflineLvUpConfig assistant in Rows<OfflineLvUpConfig>("OfflineLvUp").Take(_assistants))
            Gain(assistant.Coefficient * EarnedAway(minutes, sailing, assistant.Duration - sailing), "time away");
        _time = _time with { Now = _time.Now + seconds };
        _oil = Math.Max(
            _oil,
            Math.Min(Tank, _oil + _settings.StaminaRecoverValue * Math.Floor(seconds / _settings.StaminaRecoverInterval))
        );
        _happened.Clear(); // a voyage that is taken up again begins its events anew
        GoOn(seconds);
        FinishBuilding();
    }

    /// <param name="attended">The minutes in port for which an assistant stays.</param>
    private double EarnedAway(double minutes, double sailing, double attended)
    {
        double each = (double)Level.UnderlyingEarning / Capacity;
        // Residents stay throughout, guests until their time is up. With 30 minutes left, 100
        // attended and 10 at sea, a guest counts 30 * 0.2 + 10 * 0.7 = 13.
        return _residents
            .Values.Select(role => (Role: role, Stay: minutes))
            .Concat(_guests.Select(guest => (guest.Role, Stay: Math.Ceiling(Math.Max(0, guest.LeavesAt - _time.Now) / 60))))
            .Sum(guest => guest.Role.AdditionalBenefits * each * (Math.Min(guest.Stay, attended) * 0.2 + sailing * 0.7));
    }
}
