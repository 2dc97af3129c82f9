/*
 * Decides how a simulated player spends coins, diamonds, certificates and engineers. Decide runs
 * down a fixed order: claim what is ready, work for the open missions, then improve, trade,
 * subscribe, hurry and decorate. The first step that acts ends the round with its seconds, while
 * null lets the next one try. The open missions and the offers are cached, so code that alters
 * what they depend on must call Changed or drop the cache itself. Build only starts work; the new
 * level counts once FinishBuilding finds its time over.
 */
using static Marivos.MissionType;

namespace Marivos.Economy;

// What the player decides. Each choice answers the seconds that it took, and nothing if it was not to be had.
public sealed partial class Voyager
{
    /// <summary>
    /// The price stands first in the tuples because Order() compares them element by element. Looks
    /// are sorted by pay type before value, so there the cheapest comes first only within one pay
    /// type.
    /// </summary>
    private sealed record Offers(
        (int Price, int Building)[] Buildings,
        (int Price, PayType Pay, int Building, int Staff)[] Staff,
        DIYItemDetail[] Looks
    );

    private const string SecondEngineer = "gift_boatman_b";

    /// <summary>When no wish is left.</summary>
    private const int DiamondsKept = 150;

    /// <summary>Fewer diamonds than this end so short a wait that it just waits.</summary>
    private const int LeastHurry = 3;

    private const int BetweenShopVisits = 1200;

    private readonly HashSet<int> _done = [];
    private readonly HashSet<int> _doneToday = [];
    private readonly HashSet<int> _cleared = [];
    private readonly HashSet<int> _managers = [];
    private readonly HashSet<DIYItemDetail> _looks = [];
    private readonly Dictionary<int, double> _openedAt = [];
    private readonly Dictionary<MissionType, int> _counted = [];

    /// <summary>For each row of the pass card that is owned, how many of its gifts are taken.</summary>
    private readonly List<int> _passTaken = [0];
    /// <summary>
    /// One entry for each busy engineer. The end comes first so that Min() finds the site that is
    /// done soonest.
    /// </summary>
    private readonly List<(double End, int Building)> _sites = [];
    private MissionConfig[]? _open;
    private Offers? _offers;
    private double _nextShopping;
    private int _signedOn;
    private int _signings;
    private int _turnedOn;
    private int _assistants = 1;
    private int _engineers = 1;

    private int IdleEngineers => _engineers - _sites.Count;

    /// <summary>What lasts: the second engineer, and then the next assistant and the next row of the pass card.</summary>
    private IEnumerable<StoreOffer> Wishes
    {
        get
        {
            // The second engineer is the only wish until it is bought. After that the counts serve
            // as indexes: with one assistant owned, index 1 is the second row. Past the last row
            // the id is null.
            string?[] products =
                _engineers == 1
                    ? [SecondEngineer]
                    :
                    [
                        Rows<OfflineLvUpConfig>("OfflineLvUp").ElementAtOrDefault(_assistants)?.Id,
                        Rows<PassCardConfig>("PassConfig").ElementAtOrDefault(_passTaken.Count)?.InappId,
                    ];
            return Rows<StoreOffer>("store").Where(offer => products.Contains(offer.Id));
        }
    }

    /// <summary>
    /// What is left after setting aside the cheapest wish. It goes negative while saving: with
    /// wishes of 180 and 300, 200 diamonds leave 20 and 100 leave -80, which holds Hurry back.
    /// </summary>
    private int SpareDiamonds => _diamonds - Wishes.Select(offer => offer.Diamonds).DefaultIfEmpty(DiamondsKept).Min();

    /// <summary>
    /// The result hangs on _done and _level, so a change of either must be followed by Changed.
    /// FrontId 0 marks a mission without a forerunner.
    /// </summary>
    private MissionConfig[] OpenMissions =>
        _open ??= [
            .. Rows<MissionConfig>("TaskData")
                .Where(mission =>
                    !_done.Contains(mission.Id) && mission.Level <= _level && (mission.FrontId == 0 || _done.Contains(mission.FrontId))
                ),
        ];

    /// <summary>All that could be bought now, the cheapest first.</summary>
    private Offers OnOffer =>
        _offers ??= new Offers(
            [.. _buildings.Keys.Where(id => NextStep(id) != null).Select(id => (NextStep(id)!.CoinCost, id)).Order()],
            [
                .. _built
                    .Keys.SelectMany(id =>
                        (_crews.GetValueOrDefault(id)?.Employees ?? [])
                            .Where(one => one.Recruit && NextRank(one.EId) != null && HasPost(id, one.EId))
                            .Select(one => (NextRank(one.EId)!.Cost, NextRank(one.EId)!.PayType, id, one.EId))
                    )
                    .Order(),
            ],
            [
                .. Rows<DIYItemInfo>("DIYItemConfig")
                    .Where(piece => _built.Keys.Any(id => _buildings[id].BType == piece.BType))
                    .SelectMany(piece => piece.Details.Skip(1))
                    .Except(_looks)
                    .OrderBy(look => (look.PayType, look.Value)),
            ]
        );

    private void BeginDay()
    {
        foreach (MissionType daily in (MissionType[])[SailCount, FindGoods, PortInvestCount])
            _counted.Remove(daily);
        _doneToday.Clear();
    }

    private void Count(MissionType type) => _counted[type] = _counted.GetValueOrDefault(type) + 1;

    /// <summary>
    /// Needed after a new building level, rank, area, game level or claimed mission. Build and
    /// Treat alter only what is on offer, so they drop _offers alone.
    /// </summary>
    private void Changed()
    {
        _rates = null;
        _offers = null;
        _open = null;
    }

    /// <summary>The store's free packs of diamonds that open with the present level, each with its bonus.</summary>
    private void TakeThankYous()
    {
        // The level must match exactly and nothing records what was taken, so this belongs right
        // after a rise in level; a second call on the same level would pay again.
        foreach (StoreOffer offer in Rows<StoreOffer>("store").Where(offer => offer.Diamonds == 0 && offer.Level == _level))
            if (Rows<GoodsConfig>("GoodsConfig").FirstOrDefault(pack => pack.id == offer.Id) is { } pack)
                Receive(pack.GoodsType, pack.Value + pack.Off, "thank-you");
    }

    /// <summary>The log, the wheel and the pass card.</summary>
    private int? Morning()
    {
        if (_signedOn != _time.Day && _levels[.._level].Any(level => level.signinUnlock))
        {
            // The first seven signings use row 0, later ones row 1 again and again. The row is
            // worked out before the increment: with _signings at 7, the eighth signing reads row
            // 1, entry 0.
            int bag = Rows<SignConfig>("Activity")[Math.Min(1, _signings / 7)].Infos[_signings++ % 7].Id;
            foreach (GiftSignInfo gift in Rows<GiftBag>("Commodity").First(row => row.GiftBagId == bag).Infos)
                Receive(gift.Type, gift.num, "log");
            _signedOn = _time.Day;
            return Took(6);
        }
        if (_turnedOn != _time.Day && _levels[.._level].Any(level => level.TurntableUnlock))
        {
            // _turnedOn is 0 until the first spin, which alone draws from row 0, so it must be set
            // after the draw.
            WheelInfo prize = Draw(Rows<WheelConfig>("Turntable")[_turnedOn == 0 ? 0 : 2].Infos, field => field.Weight);
            Receive(prize.TypeId, prize.CoinCost * (prize.TypeId == GoodsType.coin ? Level.BasicReward : 1), "wheel");
            _turnedOn = _time.Day;
            Count(Turntable);
            return Took(10);
        }
        // A row yields one gift for each level above the first: at level 5 a row with three taken
        // has one left. FindIndex answers -1 when no owned row has any.
        int row = _passTaken.FindIndex(taken => taken < _level - 1);
        if (_voyages < 2 || row < 0)
            return null;
        PassCardGiftItemInfo item = Rows<PassCardConfig>("PassConfig")[row].Infos[_passTaken[row]++];
        Receive((GoodsType)item.GoodsType, item.GoodsValue, "pass card");
        return Took(2);
    }

    private int? Decide()
    {
        if (Chores() is { } seconds)
            return seconds;
        double? saving = null;
        foreach (MissionConfig mission in OpenMissions)
        {
            if (mission.Type is UnlockEmployee or EmployeeLevel && Hire(mission.BId, mission.EId))
                return 5;
            if (mission.Type is not (MissionType.Build or BuildUpgrade))
                continue;
            if (Build(mission.BId) || Lacks(mission.BId) is { } supply && Build(supply))
                return 5;
            // A step that is open but could not be started becomes the target to save for. A
            // building that is closed, under work or short of supply has no step and reserves
            // nothing.
            if (NextStep(mission.BId) is { } step)
                saving = Math.Min(saving ?? step.CoinCost, step.CoinCost);
        }
        // With no engineer idle the step cannot start yet, so only half its cost is held back:
        // 10,000 coins and a target of 6,000 leave 4,000 free with an idle engineer and 7,000
        // without.
        double free = _coins - (saving ?? 0) * (IdleEngineers > 0 ? 1 : 0.5);
        // While saving, Improve may build only if a second engineer is idle too. The chain stops
        // at the first step that answers seconds, so its order is the ranking.
        return Improve(free, IdleEngineers > (saving == null ? 0 : 1)) ?? Trade(free) ?? Subscribe() ?? Hurry() ?? Treat(free);
    }

    private int? Chores()
    {
        foreach (MissionConfig mission in OpenMissions)
            _openedAt.TryAdd(mission.Id, _time.Now);
        if (
            OpenMissions
                .Concat(Rows<MissionConfig>("TaskDailyData").Where(daily => daily.Level <= _level && !_doneToday.Contains(daily.Id)))
                .FirstOrDefault(mission => Progress(mission) >= mission.Value) is
            { } ready
        )
            return Claim(ready);
        // Add marks the area as cleared within the test itself. It stands after the level check so
        // that a closed area is not marked, and FirstOrDefault stops at the first new one.
        if (
            Rows<BuildingUnlockingInfo>("BuildingUnlocking").FirstOrDefault(area => area.Level <= _level && _cleared.Add(area.ShadowID))
            is not { } cleared
        )
            return null;
        Note($"area {cleared.ShadowID} cleared");
        Changed();
        return Took(4);
    }

    /// <summary>
    /// Building and staff levels are read as they stand, so work done before the mission opened
    /// counts. Types without an arm rely on Count; one that is not counted stays at 0.
    /// </summary>
    private double Progress(MissionConfig mission) =>
        mission.Type switch
        {
            MissionType.Build or BuildUpgrade => _built.GetValueOrDefault(mission.BId),
            UnlockEmployee or EmployeeLevel => _hired.GetValueOrDefault(mission.EId),
            UnlockArea => _cleared.Contains(mission.AreaId) ? 1 : 0,
            MissionType.BuildingCollectCoin => _collected,
            OpenIllustrated or Login or Questionnaire => 1,
            DailyTaskCount => _doneToday.Count,
            SignIn => _signedOn == _time.Day ? 1 : 0,
            _ => _counted.GetValueOrDefault(mission.Type),
        };

    private int Claim(MissionConfig mission)
    {
        bool main = OpenMissions.Contains(mission);
        (main ? _done : _doneToday).Add(mission.Id);
        SecondsOfMission[mission.Id] = _time.Now - _openedAt.GetValueOrDefault(mission.Id, _time.Now);
        // Takings count from the moment a collecting mission opens, so the sum goes back to zero
        // when its forerunner is claimed, and again when it is claimed itself.
        if (
            mission.Type == MissionType.BuildingCollectCoin
            || Rows<MissionConfig>("TaskData").Any(next => next.FrontId == mission.Id && next.Type == MissionType.BuildingCollectCoin)
        )
            _collected = 0;
        Gain(mission.CoinReward, "missions");
        _diamonds = _diamonds + mission.DiamondReward;
        _investPoints = _investPoints + mission.InvestReward;
        _certificates += mission.CertificateReward;
        // With a negative demand the test stops before experience is added. Otherwise one claim
        // raises one level at most and the surplus stays: 90 with a reward of 30 against a demand
        // of 100 leaves 20.
        if (Level.ExpDemand >= 0 && (_experience += mission.ExpReward) >= Level.ExpDemand)
        {
            _experience -= Level.ExpDemand;
            Levels[++_level] = _time;
            _certificates = _certificates + Level.LvUpcertificate;
            _investPoints = _investPoints + Level.LvUpinvest;
            _oil += Level.LvUpOliReward;
            TakeThankYous();
            Note($"level {_level}");
        }
        Changed();
        return Took(main ? 4 : 3);
    }

    /// <summary>Staff, rooms and upgrades that no mission asks for.</summary>
    /// <param name="mayBuild">The last idle engineer is kept for the missions.</param>
    private int? Improve(double free, bool mayBuild)
    {
        // Certificates set aside for the next rank in each open rank mission; ranks paid in coins,
        // and staff at the top, add nothing.
        int kept = OpenMissions
            .Where(mission => mission.Type == EmployeeLevel)
            .Select(mission => NextRank(mission.EId))
            .Sum(rank => rank?.PayType == PayType.EmployeeCertificate ? rank.Cost : 0);
        if (kept > _certificates && BuyCertificates())
            return 5;
        // Certificates are tried before coins, of which a fifth of the free sum is held back. When
        // no offer matches, FirstOrDefault gives a tuple of zeros, which the test of Staff above 0
        // turns away.
        foreach ((PayType pay, double spare) in new[] { (PayType.EmployeeCertificate, _certificates - kept), (PayType.Money, free * 0.8) })
            if (OnOffer.Staff.FirstOrDefault(offer => offer.Pay == pay) is { Staff: > 0 } cheapest && cheapest.Price <= spare)
                return Hire(cheapest.Building, cheapest.Staff) ? 4 : null;
        return mayBuild && OnOffer.Buildings is [var first, ..] && first.Price <= free && Build(first.Building) ? 5 : null;
    }

    private bool BuyCertificates()
    {
        GoodsConfig pack = Rows<GoodsConfig>("GoodsConfig").First(goods => goods.GoodsType == GoodsType.EmployeeCertificate);
        if (pack.Price > SpareDiamonds || _time.Played < _nextShopping)
            return false;
        _nextShopping = _time.Played + BetweenShopVisits;
        _diamonds -= (int)pack.Price;
        _certificates += pack.Value;
        return true;
    }

    /// <summary>The cheapest wish, as soon as it can be paid.</summary>
    private int? Subscribe()
    {
        if (Wishes.MinBy(offer => offer.Diamonds) is not { } wish || wish.Diamonds > _diamonds)
            return null;
        _diamonds -= wish.Diamonds;
        Note(wish.Id);
        // Raising the count is what takes the bought thing off Wishes and puts the next row on it.
        // A new pass row starts with 0 gifts taken.
        if (wish.Id == SecondEngineer)
            _engineers++;
        else if (Rows<OfflineLvUpConfig>("OfflineLvUp").Any(assistant => assistant.Id == wish.Id))
            _assistants++;
        else
            _passTaken.Add(0);
        return Took(5);
    }

    /// <summary>Something pretty, or a lobby manager.</summary>
    private int? Treat(double free)
    {
        if (
            OnOffer.Looks.FirstOrDefault(look =>
                look.Value <= (look.PayType == PayType.Money ? free * (IdleEngineers > 0 ? 0.2 : 0.5) : SpareDiamonds)
            ) is
            { } look
        )
        {
            (_coins, _diamonds) = look.PayType == PayType.Money ? (_coins - look.Value, _diamonds) : (_coins, _diamonds - look.Value);
            _looks.Add(look);
            _offers = null;
            return Took(8);
        }
        // Add stands last in the test because it records the manager as taken; before the price
        // check it would mark one that was not paid.
        foreach (LobbyManagerConfig manager in Rows<LobbyManagerConfig>("ManageConfig"))
            if (_engineers > 1 && manager.Level <= _level && _diamonds >= manager.Price + 30 && _managers.Add(manager.Id))
            {
                _diamonds -= manager.Price;
                Note($"lobby manager {manager.Id}");
                return Took(5);
            }
        return null;
    }

    /// <summary>Ends the shortest wait, with no more than half of the diamonds that it can spare.</summary>
    private int? Hurry()
    {
        if (_sites.Count == 0)
            return null;
        (double end, int building) = _sites.Min();
        int price = _settings.PriceToFinish(end - _time.Now);
        if (price < LeastHurry || 2 * price > SpareDiamonds)
            return null;
        _diamonds = _diamonds - price;
        // The site stays in the list with its end set to now, so FinishBuilding completes it like
        // any other at its next call.
        _sites[_sites.IndexOf((end, building))] = (_time.Now, building);
        return Took(4);
    }

    private BuildingConfigLevel? NextStep(int id)
    {
        BuildingConfig row = _buildings[id];
        bool open =
            (row.ShadowID <= 0 || _cleared.Contains(row.ShadowID))
            && !Rows<FloorUnlocking>("FloorUnlocking").Any(deck => deck.ID == row.Floor && deck.Level > _level)
            && Rows<BuildingOrderConfig>("BuildingOrderConfig").First(order => order.Id == id).LevelLimit <= _level;
        // The number of levels built is also the index of the next one: 0 built reads the first
        // row, and past the last row the answer is null.
        return open && !_sites.Exists(site => site.Building == id) && Lacks(id) == null
            ? row.LvInfos.ElementAtOrDefault(_built.GetValueOrDefault(id))
            : null;
    }

    /// <summary>The supply room that is too small for the next level of a building.</summary>
    private int? Lacks(int id)
    {
        if (Schedule.IsSupply(_buildings[id]) || _buildings[id].LvInfos.ElementAtOrDefault(_built.GetValueOrDefault(id)) is not { } next)
            return null;
        // Draws add up over each level built, plus the next one: built levels that draw 2 and 3
        // and a next of 4 need 9, so a room with an effect of 8 is short.
        bool Short(int room, Func<BuildingConfigLevel, int> draw) =>
            StepOf(room).EffectValue < draw(next) + _built.Sum(built => _buildings[built.Key].LvInfos.Take(built.Value).Sum(draw));
        return Short(Schedule.WaterRoom, step => step.WaterCost) ? Schedule.WaterRoom
            : Short(Schedule.PowerRoom, step => step.ElectricCost) ? Schedule.PowerRoom
            : null;
    }

    private bool Build(int id)
    {
        if (IdleEngineers <= 0 || NextStep(id) is not { } step || _coins < step.CoinCost)
            return false;
        // Paid at the start, while the level does not change yet. The new site makes NextStep null
        // for this building, so the offers are stale.
        _coins = _coins - step.CoinCost;
        _sites.Add((_time.Now + step.UpgradeTime, id));
        _offers = null;
        Did();
        return true;
    }

    private void FinishBuilding()
    {
        if (_sites.Count == 0 || _sites.Min().End > _time.Now)
            return;
        (double end, int id) = _sites.Min();
        // Must be read before the level rises, so that the difference below is the room gained: a
        // tank that grows from 50 to 60 brings 10 oil.
        int tank = Tank;
        _sites.Remove((end, id));
        _built[id] = _built.GetValueOrDefault(id) + 1;
        _oil += Tank - tank;
        Note($"{_buildings[id].BType} {id}, level {_built[id]}");
        Did();
        Changed();
    }

    /// <summary>
    /// The rank held is also the index of the next, which needs Lv to count 1, 2, 3 in the order of
    /// the list. Null means the top rank.
    /// </summary>
    private EmployeeUpgradeInfo? NextRank(int staff) => _staff[staff].Upgrades.ElementAtOrDefault(_hired.GetValueOrDefault(staff));

    private bool HasPost(int building, int staff) => _built.GetValueOrDefault(building) >= Schedule.LatePosts.GetValueOrDefault(staff, 1);

    private bool Hire(int building, int staff)
    {
        if (
            !HasPost(building, staff)
            || NextRank(staff) is not { } rank
            || rank.Cost > (rank.PayType == PayType.Money ? _coins : _certificates)
        )
            return false;
        (_coins, _certificates) = rank.PayType == PayType.Money ? (_coins - rank.Cost, _certificates) : (_coins, _certificates - rank.Cost);
        _hired[staff] = rank.Lv;
        EmployeeConfig crew = _crews[building];
        if (rank.Lv == 1)
            Note($"{_staff[staff].EType} hired for {_buildings[building].BType}");
        else if (rank.SkName != _staff[staff].Upgrades[rank.Lv - 2].SkName)
            Note($"{_staff[staff].EType} of {_buildings[building].BType} in a finer uniform");
        // Tested after _hired is set so that this hire counts. The first reward is tied to a rank
        // of 1 and the second to a crew with no rank left, so neither is paid twice.
        _diamonds += rank.Lv == 1 && crew.Employees.All(one => _hired.ContainsKey(one.EId)) ? crew.AutomationReward1 : 0;
        _diamonds += crew.Employees.All(one => NextRank(one.EId) == null) ? crew.AutomationReward2 : 0;
        Did();
        Changed();
        return true;
    }

    private int Took(int seconds)
    {
        Did();
        return seconds;
    }
}
