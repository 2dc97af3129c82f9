namespace Marivos;

/// <summary>Shows a port with what the player has built there. Passengers on their way hang here too, beside the port's scene.</summary>
public sealed class WhartCtrl : Node
{
    private const float BuildViewScale = 1.25f;

    /// <summary>Only a breath of green: the player should see what the coins buy.</summary>
    private static readonly Colour PreviewColor = Colour.Of(0xE0FFE2);

    public PortType PortType { get; private set; }
    public PortCtrl? GetCurPortCtrl { get; private set; }
    public PortBuildingItem? PreviewBuilding { get; private set; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private PortBuildInfo? Construction => Save.PortBuildingData.PortBuildData.GetValueOrDefault(PortType);

    /// <summary>The level that is under construction, or waits for its smoke.</summary>
    private int? Site => Construction is { } work && (work.IsBeginCD || work.IsPlayAnima) ? work.BuildId : null;
    private List<int> BuiltLevels => Save.PortBuildingData.UnLockPortLevelDic.GetValueOrDefault(PortType) ?? [1];
    private List<PortBuildingBtnItem> Buttons => GetCurPortCtrl?.BuildList.All<PortBuildingBtnItem>() ?? [];

    public List<StrollPoint> GetStandPoints() => GetCurPortCtrl?.GetStandPoints() ?? [];

    public List<StrollPoint> GetEnterStairPoints() => GetCurPortCtrl?.GetEnterStairPoints() ?? [];

    public List<StrollPoint> GetDismissPoints() => GetCurPortCtrl?.GetExitPoints() ?? [];

    public void DisplayPort(PortType type)
    {
        Active = true;
        SetPortPrefab(type, false);
    }

    /// <summary>A port that was never seen is baked during the voyage to it.</summary>
    public void Expect(PortType port)
    {
        Assets.LoadPortPrefab(port);
        IEnumerable<Prefab?> prefabs = [Assets.GetPortPrefab(port), Assets.GetPortBuildingPrefab(port, NameOf(port, 1))];
        foreach (Node scene in prefabs.OfType<Prefab>().Select(prefab => prefab.Instantiate<Node>()))
        {
            scene.PreparePictures();
            scene.Destroy();
        }
    }

    /// <param name="isShowBtn">The building view: larger, with buttons and without the liner.</param>
    public void SetPortPrefab(PortType portType, bool isShowBtn)
    {
        if ((Scene(portType) ?? Assets.GetPortPrefab(portType)?.Instantiate<PortCtrl>()) is not { } port)
        {
            Log.Error($"There is no scene for the port {portType}");
            return;
        }
        if (GetCurPortCtrl != port)
            GetCurPortCtrl?.Active = false;
        PortType = portType;
        GetCurPortCtrl = port;
        port.Name = $"{portType}";
        port.Scale = isShowBtn ? BuildViewScale : 1;
        port.Active = true;
        port.Shade.Active = !isShowBtn;
        if (port.Parent == null)
            Add(port);
        foreach (int level in BuiltLevels.ToArray())
            SetPortBuilding(level, isShowBtn, false);
        Above<MarivosShipCtrl>()?.PortBuildingTranState(!isShowBtn);
        SetBuildingBtn(isShowBtn);
        Active |= isShowBtn;
        ShedLight();
        foreach (PortBuildingBtnItem button in Buttons)
            button.Init(() => ItemClick(button, button.Id));
        this.StopAnimations();
        Animate().Interval(1).Then(() => Get<PortBuildingExecutor>().ShowInvestBtn(GetCurPortCtrl?.PortInvestPos, PortType));
    }

    /// <summary>The outside view has the light of the port that it shows; at sea it is noon.</summary>
    public void ShedLight()
    {
        if (FloorManager.IsOutsideNow())
            Get<Stage>().World.AmbientLight = Active && GetCurPortCtrl is { } port ? port.Light : AmbientLight.Noon;
    }

    public void ReleasePortPrefab()
    {
        Remove(Scene(PortType));
        GetCurPortCtrl = null;
        PreviewBuilding = null;
        Assets.ReleasePortPrefab(PortType);
    }

    public void ReleasePortBuilding()
    {
        All<PortCtrl>().ForEach(Remove);
        GetCurPortCtrl = null;
        PreviewBuilding = null;
        Assets.ReleaseAllPortBuilding();
        Assets.ReleasePortPrefab();
    }

    /// <summary>What is still under construction, or waits for its smoke, is not shown.</summary>
    public void SetPortBuilding(int level, bool isShowBtn, bool isPlayAnima)
    {
        if (level == Site)
            return;
        Save.SavePortBuildingData(PortType, level);
        PortBuildingColor(Erect(level));
        SaveUnLockPortLevelDicData(level, isShowBtn);
        if (isPlayAnima)
            PlaySomkingAnima(level);
    }

    public void PreviewPortBuilding(int level) => PortBuildingPreviewColor(PreviewBuilding = Erect(level));

    /// <summary>Drops a preview that was not paid for.</summary>
    public void ReleaseBuilding(int level)
    {
        if (PreviewBuilding == null || Save.IsPortBuildingDataContainsKey(PortType, level))
            return;
        Remove(PreviewBuilding);
        PreviewBuilding = null;
        GetCurPortCtrl?.RefreshPlots(Site);
        SetBuildingBtn(true);
        Assets.ReleasePortBuilding(NameOf(PortType, level));
    }

    public void ItemClick(Node tran, int Id)
    {
        if (Get<PortBuildingManager>().IsBeginPortBuild(PortType))
        {
            Get<PortUnderConstructionExecutor>().Show(PortType);
            return;
        }
        Get<PortBuildingExecutor>().ShowPayBtn(tran, Id);
        tran.StopAnimations();
        SetBuildingBtn(false);
        PreviewPortBuilding(Id);
    }

    public void SetBuildingBtn(bool isShow)
    {
        foreach (PortBuildingBtnItem button in Buttons)
            button.Active = isShow && !BuiltLevels.Contains(button.Id) && Construction?.BuildId != button.Id;
        int level = Save.PortBuildingData.PortLevelDic.GetValueOrDefault(PortType, 1);
        if (!isShow || Assets.GetPortData(PortType)?.Infos.ElementAtOrDefault(level - 1) is not { } next)
            return;
        IsShowBuildBtnTip2D(Save.GetCoin() >= new BigNum(next.ConsumptionNum));
        Get<MainUIExecutor>().ShowPortBuildBtnTagTips();
    }

    public void IsShowBuildBtnTip2D(bool isShow) => Buttons.ForEach(button => button.ShowTip(isShow));

    public PortBuildingBtnItem? BuildTran(int level) => Buttons.Find(button => button.Id == level);

    public void HideBuilding(PortType portType, int level)
    {
        GetCurPortCtrl?.GetConParent.Find(NameOf(portType, level))?.Active = false;
        GetCurPortCtrl?.RefreshPlots(Site);
    }

    public void SaveUnLockPortLevelDicData(int level, bool isShowBtn)
    {
        Save.SavePortBuildingData(PortType, level);
        SetBuildingBtn(isShowBtn);
        PortBuildingColor(PreviewBuilding);
    }

    public static void PortBuildingPreviewColor(PortBuildingItem? portBuild) => Paint(portBuild, PreviewColor);

    public static void PortBuildingColor(PortBuildingItem? portBuild) => Paint(portBuild, Colour.White);

    public void PlaySomkingAnima(int level)
    {
        if (GetCurPortCtrl?.GetSmokingPos.Children.ElementAtOrDefault(level - 2) is not { } marker)
            return;
        SmokeBurst smoke = GetCurPortCtrl.GetSmoking;
        smoke.Place = marker.Place;
        smoke.Scale = marker.Scale;
        smoke.Play(() => smoke.Active = false);
    }

    public void BeginLeaveWhart()
    {
        if (Save.TutorialData.ManualOperation)
        {
            AudioManager.PlayOnce("se_Sail");
            UserManager.BeginSailVibration();
        }
        Active = false;
    }

    private static string NameOf(PortType port, int level) => $"{port}_Building_{level}";

    private static void Paint(PortBuildingItem? building, Colour tint)
    {
        if (building != null)
        {
            building.Place = building.GetLocation;
            building.Tint = tint;
            building.Z = OutsideDepth.Ashore(building.GetLocation);
        }
    }

    /// <summary>At once: it must not be found again in this frame.</summary>
    private static void Remove(Node? node)
    {
        node?.Detach();
        node?.Destroy();
    }

    private PortCtrl? Scene(PortType port) => Children.OfType<PortCtrl>().FirstOrDefault(scene => scene.Name == $"{port}");

    private PortBuildingItem? Erect(int level)
    {
        if (GetCurPortCtrl is not { } port)
            return null;
        string name = NameOf(PortType, level);
        var building = port.GetConParent.Find(name) as PortBuildingItem;
        if (building == null && Assets.GetPortBuildingPrefab(PortType, name) is { } prefab)
            port.GetConParent.Add(building = PreviewBuilding = prefab.Instantiate<PortBuildingItem>());
        building?.Active = true;
        port.RefreshPlots(Site);
        return building;
    }
}
