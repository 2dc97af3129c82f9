namespace Marivos;

public enum ABType_Gift
{
    A,
    B,
}

public enum ABType_ADvalue
{
    A,
    B,
    C,
}

public enum ABType_Checkin
{
    A,
    B,
}

/// <summary>The list of tests as it comes from outside: anything in it may be missing.</summary>
public sealed record ABTestModel(int maxABSize, List<ABTestInfo?>? abList);

/// <param name="appVer">The lowest version that takes part.</param>
/// <param name="final">The test is decided: everybody gets this.</param>
/// <param name="data">The older way to list the schemes, each under the test's name.</param>
public sealed record ABTestInfo(
    string? name,
    string? appVer,
    bool isOnlyNew,
    string? final,
    ABTestScheme? schemes,
    List<Dictionary<string, string?>?>? data
);

/// <param name="specified">By version of the game, in place of the general list.</param>
public sealed record ABTestScheme(List<string?>? scheme, Dictionary<string, List<string?>?>? specified);

/// <summary>The test groups of this player. A group that was once assigned is kept for good.</summary>
public sealed class ABTestManager : Manager<ABTestManager>
{
    public const string NAME_Gift = "Gift_20230911";
    public const string NAME_Consume = "Consume_20231227";
    public const string NAME_Worktime = "Worktime_20240205";
    public const string NAME_ADvalue = "ADvalue_20240319";
    public const string NAME_Checkin = "Checkin_20240325";
    public const string CUR_ABTEST_NAME = NAME_Checkin;
    public const string ABTYPE_A = "A";
    public const string ABTYPE_B = "B";
    public const string ABTYPE_C = "C";
    public const string ABTYPE_D = "D";
    public const string ABTestInfoSaveKey = "ABTestInfoSaveKey";
    public const string ABTestOnlineKey = "ABTest";
    public const int CUR_ABTEST_Num = 2;

    private Dictionary<string, string> _abTestInfoDic = [];

    public ABType_Gift ABType_Gift { get; private set; }

    /// <summary>Chooses among the variants of the tables.</summary>
    public ABType_ADvalue ABType_ADvalue { get; private set; }
    public ABType_Checkin ABType_Checkin { get; set; }
    public string? CurABTestScheme => _abTestInfoDic.GetValueOrDefault(CUR_ABTEST_NAME);

    public override void Init()
    {
        Setup();
        // These two tests have ended: who was in them keeps his group, everybody else gets the winner.
        ABType_Gift = _abTestInfoDic.GetValueOrDefault(NAME_Gift) == ABTYPE_A ? ABType_Gift.A : ABType_Gift.B;
        ABType_ADvalue = _abTestInfoDic.GetValueOrDefault(NAME_ADvalue) switch
        {
            ABTYPE_A => ABType_ADvalue.A,
            ABTYPE_B => ABType_ADvalue.B,
            _ => ABType_ADvalue.C,
        };
        ABType_Checkin = GetScheme(NAME_Checkin, ABTYPE_A) == ABTYPE_B ? ABType_Checkin.B : ABType_Checkin.A;
    }

    /// <summary>The file that this player reads of a table with such variants.</summary>
    public string VariantOf(string table, bool hadValueB, bool hadValueC) =>
        ABType_ADvalue switch
        {
            ABType_ADvalue.B when hadValueB => table + "_B",
            ABType_ADvalue.C when hadValueC => table + "_C",
            _ => table,
        };

    public void Setup()
    {
        var stored = JsonUtils.ToObject<Dictionary<string, string?>>(Get<Store>().GetString(ABTestInfoSaveKey)) ?? [];
        _abTestInfoDic = stored.Where(entry => entry.Value != null).ToDictionary(entry => entry.Key, entry => entry.Value!);
        if (_abTestInfoDic.Count == 0)
            SaveABTestInfo();
    }

    public string GetScheme(string testName, string defaultScheme)
    {
        if (_abTestInfoDic.TryGetValue(testName, out string? stored))
            return stored;
        var remote = JsonUtils.ToObject<ABTestModel>(Get<Calvex>().GetOnlineParam(ABTestOnlineKey));
        ABTestInfo? test = remote?.abList?.Find(each => each?.name == testName);
        if (test == null || !string.IsNullOrEmpty(test.appVer) && !Utils.IsVersion(test.appVer))
            TakePartInSchemeLocal(testName, defaultScheme);
        else if (
            test.isOnlyNew && Get<UserManager>().UserData.OldUser()
            || Utils.CompareVersion(UserManager.RunningVersion, test.appVer) < 0
        )
            AddABTestInfo(testName, defaultScheme);
        else
            TakePartInScheme(testName, Draw(test) ?? defaultScheme);
        return _abTestInfoDic[testName];
    }

    /// <summary>For a group that the remote list has chosen.</summary>
    public void TakePartInScheme(string testName, string scheme)
    {
        AddABTestInfo(testName, scheme);
        Get<TrackManager>().SetABTest($"{testName}_{scheme}");
    }

    /// <summary>For a group that the game has chosen by itself.</summary>
    public void TakePartInSchemeLocal(string testName, string scheme)
    {
        AddABTestInfo(testName, scheme);
        Get<TrackManager>().SetABTestLocal($"{testName}_{scheme}");
    }

    public void AddABTestInfo(string testName, string scheme)
    {
        if (_abTestInfoDic.TryAdd(testName, scheme))
            SaveABTestInfo();
    }

    public void SaveABTestInfo() => Get<Store>().SetString(ABTestInfoSaveKey, JsonUtils.ToJson(_abTestInfoDic));

    private string? Draw(ABTestInfo test)
    {
        if (!string.IsNullOrEmpty(test.final))
            return test.final;
        IEnumerable<string?>? listed = test.schemes is { } schemes
            ? schemes.specified?.GetValueOrDefault(UserManager.RunningVersion) ?? schemes.scheme
            : test.data?.Select(entry => entry?.GetValueOrDefault(test.name!));
        List<string> candidates = [.. listed?.OfType<string>() ?? []];
        return candidates.Count > 0 ? Get<RandomSource>().Pick(candidates) : null;
    }
}
