namespace Marivos;

public enum ABType_Gift { A, B }
public enum ABType_ADvalue { A, B, C }
public enum ABType_Checkin { A, B }

/// <summary>The test groups of this player. A group that was once assigned is kept for good.</summary>
public sealed class ABTestManager : Manager<ABTestManager>
{
    public const string NAME_Gift = "Gift_20230911", NAME_Consume = "Consume_20231227", NAME_Worktime = "Worktime_20240205";
    public const string NAME_ADvalue = "ADvalue_20240319", NAME_Checkin = "Checkin_20240325", CUR_ABTEST_NAME = NAME_Checkin;
    public const string ABTYPE_A = "A", ABTYPE_B = "B", ABTYPE_C = "C", ABTYPE_D = "D";
    public const string ABTestInfoSaveKey = "ABTestInfoSaveKey", ABTestOnlineKey = "ABTest";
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
    public string VariantOf(string table, bool hadValueB, bool hadValueC) => ABType_ADvalue switch
    {
        ABType_ADvalue.B when hadValueB => table + "_B",
        ABType_ADvalue.C when hadValueC => table + "_C",
        _ => table,
    };

    public void Setup()
    {
        _abTestInfoDic = JsonUtils.ToObject<Dictionary<string, string>>(Get<Store>().GetString(ABTestInfoSaveKey)) ?? [];
        if (_abTestInfoDic.Count == 0)
            SaveABTestInfo();
    }

    public string GetScheme(string testName, string defaultScheme)
    {
        AddABTestInfo(testName, defaultScheme);
        return _abTestInfoDic[testName];
    }

    public void AddABTestInfo(string testName, string scheme)
    {
        if (_abTestInfoDic.TryAdd(testName, scheme))
            SaveABTestInfo();
    }

    public void SaveABTestInfo() => Get<Store>().SetString(ABTestInfoSaveKey, JsonUtils.ToJson(_abTestInfoDic));
}
