using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Marivos.Tests;

public enum Asset
{
    Picture,
    Puppet,
    Scenery,
    Sound,
    Template,
    Text,
    View,
}

/// <summary>Every asset that a table or the code asks for by name, and who asks.</summary>
public sealed partial class WantedNames
{
    private static readonly Dictionary<string, Asset> Columns = ByName(
        (Asset.Text, "BName Bdes NameKey DescribeKey DesKey Name Descr Des AreaName PortName PostKey Subscript DesText OptionText"),
        (Asset.Text, "EventText TagText"),
        (Asset.Picture, "Texture TextureName RoleIcon HeadIcon RoleTexture TagIcon Icon EventIcon PortTexture PortIcon ArticlesIcon"),
        (Asset.Picture, "ThemeImage ThemeIcon"),
        (Asset.Puppet, "SkName"),
        (Asset.Sound, "BGM")
    );

    private static readonly Dictionary<string, Asset> Calls = ByName(
        (Asset.Picture, "GetFacilitySprite"),
        (Asset.Template, "GetBuildingPrefab GetDIYItemPrefab GetLockAreaPrefab GetPersonPrefab"),
        (Asset.View, "GetViewPrefab"),
        (Asset.Scenery, "GetSpecialSceneryPrefab"),
        (Asset.Puppet, "GetVisitorSkData GetEmployeeSkData GetOfflineSpine"),
        (Asset.Sound, "PlayOnce PlayMusic PlayLoop PlayBgm"),
        (Asset.Text, "GetText GetTextOrNull GetFormattedText Say")
    );

    private readonly AssetsManager _assets;
    private readonly Tables _tables;

    public WantedNames(AssetsManager assets, Tables tables)
    {
        _assets = assets;
        _tables = tables;
        foreach ((string table, IEnumerable rows) in NamingTables())
            AddCells(rows, table);
        AddWhatFollowsFromRows();
        AddWhatEveryGameNeeds();
        AddWhatTheCodeSpells();
    }

    /// <summary>The folder of the solution.</summary>
    public static string Root { get; } = FindRoot(new DirectoryInfo(AppContext.BaseDirectory));

    public Dictionary<(Asset Kind, string Name), string> Askers { get; } = [];

    private IEnumerable<(string, IEnumerable)> NamingTables() =>
        [
            .. Variants<BuildingConfig>("BuildingConfig"),
            .. Variants<BuildingUpgradeConfig>("BuildingUpgradeConfig"),
            .. Variants<FloorUnlockHintItemConfig>("FloorUnlockHintItemConfig"),
            .. Variants<DIYItemInfo>("DIYItemConfig"),
            .. Variants<VisitorConfig>("VisitorConfig"),
            .. Variants<EmployeeUpgradeConfig>("EmployeeUpgrade"),
            .. Variants<RoleCollectionConfig>("RoleCollectionData"),
            .. Variants<OfflineLvUpConfig>("OfflineLvUp"),
            .. Variants<MissionConfig>("TaskData"),
            .. Variants<MissionConfig>("TaskDailyData"),
            .. Variants<GiftBag>("Commodity"),
            .. Variants<WheelConfig>("Turntable"),
            .. Variants<EventCollectionConfig>("EventCollectionData"),
            .. Variants<PortCollectionConfig>("PortCollectionData"),
            .. Variants<QuestionnaireConfig>("QuestionnaireSurveyData"),
            .. Variants<GoodsConfig>("GoodsConfig"),
            .. Variants<MarivosSkinConfig>("MarivosSkinConfig"),
            .. Variants<HalloweenConfig>("HalloweenConfig"),
            .. Variants<PortData>("PortData"),
            .. Variants<PortInvestComfig>("PortInvestData"),
        ];

    private IEnumerable<(string, IEnumerable)> Variants<T>(string table)
        where T : new() =>
        new[] { table, table + "_B", table + "_C" }.Where(_tables.Has).Select(name => (name, (IEnumerable)_tables.Rows<T>(name)));

    private void AddCells(IEnumerable rows, string table)
    {
        foreach (object row in rows)
        foreach (PropertyInfo column in row.GetType().GetProperties().Where(column => column.CanWrite))
            if (column.PropertyType == typeof(string) && Columns.TryGetValue(column.Name, out Asset kind))
                Add(kind, $"{table}.{column.Name}", ((string)column.GetValue(row)!).Split('|', StringSplitOptions.RemoveEmptyEntries));
            else if (column.PropertyType.IsGenericType)
                AddCells((IEnumerable)column.GetValue(row)!, table);
    }

    private void AddWhatFollowsFromRows()
    {
        Add(Asset.Template, "BuildingConfig", _assets.BuildingInfoDic.Values.Select(building => building.PrefabName));
        Add(Asset.Template, "BuildingUnlocking", _assets._BuildingUnlockingInfos.Values.Select(area => area.NameKey));
        Add(Asset.Text, "BuildingUnlocking", _assets._BuildingUnlockingInfos.Keys.Select(area => $"Bname_{area}"));
        Add(
            Asset.Picture,
            "VisitorConfig",
            _assets.SpecialRoleTypes.Concat(_assets.NormalRoleTypes).Select(role => $"img_pop_head_{role:D}")
        );
        Add(Asset.Picture, "OfflineLvUp", _assets.OfflineLvUpConfigs.Values.Select(assistant => assistant.NameKey));
        Add(Asset.Puppet, "OfflineLvUp", _assets.OfflineLvUpConfigs.Values.Select(assistant => assistant.NameKey));
        foreach (PortData port in _assets.GetPortDic().Values)
        {
            Add(
                Asset.Template,
                "PortData",
                Enumerable.Range(1, port.Infos.Count + 1).Select(n => $"{port.Id}_Building_{n}").Append($"{port.Id}")
            );
            Add(Asset.Picture, "PortData", [$"{port.Id}"]);
        }
        foreach (EventControlDetail detail in _assets.EventControlConfigDic[EventControlGroup.SailingEvent].Events)
            Add(Asset.Scenery, "EventControl", [detail.EventTexture]);
        foreach (SailingEventType type in _assets.EventDetailGroupDic.Keys.Where(type => type <= SailingEventType.Wallet))
            Add(Asset.Picture, "EventControl", [$"Event_{type}_mission"]);
    }

    private void AddWhatEveryGameNeeds()
    {
        Add(
            Asset.Template,
            "the scene",
            ["MarivosBody", "MarivosShip", "NightSceneFilm", "Floor1", "Floor2", "Floor3", "LowerHold", "Visitor"]
        );
        Add(Asset.Template, "the hulls", UICommon.MarivosSkinPrefabNameDic.Values);
        Add(
            Asset.View,
            nameof(UICommon),
            typeof(UICommon)
                .GetFields()
                .Where(field => field.Name.StartsWith("Prefab_", StringComparison.Ordinal))
                .Select(field => (string)field.GetValue(null)!)
        );
        Add(
            Asset.Template,
            "its screen",
            typeof(Game).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(UIPanel)) && !type.IsAbstract).Select(type => type.Name)
        );
        foreach (CurrencyLook look in Currency.All.Select(currency => currency.Look))
            Add(Asset.Picture, nameof(Currency), [look.Picture, $"icon/{look.Pile}"]);
        Add(Asset.Picture, "the profile", Enumerable.Range(1, 6).Select(n => $"Personal_{n:D6}"));
        Add(Asset.Text, "a voyage without a port", [_assets.GetPortName(PortType.None)!]);
        Add(
            Asset.Sound,
            "the game",
            """
            se_Click se_Reward Se_PopUp se_Sail se_Toggle se_Ladder ScaleButtonSound_Toggle se_Whaf se_Solicit se_SailEnd se_Progress
            se_Photo se_LevelUp se_House se_Coin Se_Purchase se_CountDown Se_bgm Se_Port_Europe Se_Port_Asia Se_Port_MiddleEast
            """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
        );
    }

    private void AddWhatTheCodeSpells()
    {
        foreach (string file in Directory.EnumerateFiles(Path.Combine(Root, "src"), "*.cs", SearchOption.AllDirectories))
        {
            string code = File.ReadAllText(file);
            string asker = Path.GetFileName(file);
            foreach (Match call in CallWithName().Matches(code))
                if (Calls.TryGetValue(call.Groups["call"].Value, out Asset kind))
                    Add(kind, asker, call.Groups["name"].Captures.Select(name => name.Value));
            if (file.StartsWith(Path.Combine(Root, "src", "Game"), StringComparison.Ordinal))
                Add(Asset.Picture, asker, PictureName().Matches(code).Select(name => name.Groups[1].Value));
        }
    }

    private void Add(Asset kind, string asker, IEnumerable<string> names)
    {
        foreach (string name in names)
            Askers.TryAdd((kind, name), asker);
    }

    private static Dictionary<string, Asset> ByName(params (Asset Kind, string Names)[] groups) =>
        groups.SelectMany(group => group.Names.Split(' ').Select(name => (name, group.Kind))).ToDictionary();

    private static string FindRoot(DirectoryInfo folder) =>
        File.Exists(Path.Combine(folder.FullName, "Marivos.slnx")) ? folder.FullName : FindRoot(folder.Parent!);

    /// <summary>A call whose first argument is a name spelt out, or a choice between two.</summary>
    [GeneratedRegex("""(?<call>(?:Get|Play)\w+|Say)\((?:[^"(),;]+\? "(?<name>[^"]+)" : )?"(?<name>[^"]+)"[,)]""")]
    private static partial Regex CallWithName();

    /// <summary>A whole name that begins as only pictures do, wherever it stands.</summary>
    [GeneratedRegex(
        """
            "((?:ic_|img_|PIC_|pic_|icon/|sign/)[\w-]*[^\W_])"(?! \+)
            """
    )]
    private static partial Regex PictureName();
}
