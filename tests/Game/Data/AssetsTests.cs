/*
 * Checks which templates AssetsManager holds after a start-up load and how it maps rooms and packs
 * to asset deliveries. The loading tests change the running robot's save data first and then let
 * OtherContent perform a second load, because the results depend on ownership, level, voyage and
 * tutorial state at that moment. The delivery test needs no second load and asks the robot's own
 * managers. xUnit builds a new instance for each case, so every case starts from its own robot.
 */
namespace Marivos.Tests;

public sealed class AssetsTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();

    private MarivosSaveModel Save => _robot.Get<MarivosSaveModel>();

    public void Dispose() => _robot.Dispose();

    [Fact]
    public void Rooms_are_at_hand_when_owned_or_allowed_by_the_level()
    {
        Save.BuildingListSaveData.AllBuildingDic[BuildingType.Cinema] =
        [
            _robot.Get<AssetsManager>().BuildingTypeIdsDic[BuildingType.Cinema][0],
            5,
        ];
        Save.SaveBuildingListData();
        AssetsManager assets = new OtherContent(_robot).Load();
        // Superset lets other rooms be present too; only the three named ones are required.
        Assert.Superset(new HashSet<string> { "Cinema", "Foredeck", "Restaurant" }, assets._allBuildingPrefabPair.Keys.ToHashSet());
        Assert.DoesNotContain("GiftStore", assets._allBuildingPrefabPair);
        // The level changes only after the load, so GiftStore can appear only through the explicit
        // AddBuildingPrefabByLevel call.
        Save.PropertySaveData.Lv = assets.MarivosMaxLv;
        assets.AddBuildingPrefabByLevel();
        Assert.Contains("GiftStore", assets._allBuildingPrefabPair);
    }

    [Fact]
    public void Templates_are_found_by_name_and_label_or_not_at_all()
    {
        AssetsManager assets = new OtherContent(_robot).Load();
        Assert.Equal("SomeView", assets.GetViewPrefab("SomeView")!.Instantiate<Node>().Name);
        // Floor -1 gives LowerHold and 1 gives Floor1, while 0 has no template and gives null
        // instead of throwing.
        Assert.Equal(["LowerHold", null, "Floor1"], new[] { -1, 0, 1 }.Select(floor => assets.GetFloorPrefab(floor)?.Name));
        // SomeView exists but carries the view label, so asking for it as a person finds nothing:
        // name and label must both match.
        Assert.All(
            [assets.GetPersonPrefab("SomeView"), assets.GetLockAreaPrefab("Nowhere"), assets.GetBuildingPrefab("Nowhere")],
            Assert.Null
        );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_start_brings_the_port_ahead_and_a_film_that_is_still_unseen(bool seen)
    {
        // Under way from Miami to Boston, only the destination is loaded, which is why Boston is
        // the sole key below.
        Save.SailingSaveData.IsAtWharf = false;
        Save.SailingSaveData.StartPort = PortType.Miami;
        Save.SailingSaveData.EndPort = PortType.Boston;
        Save.TutorialData.Plot = seen;
        Save.SaveSailingData();
        Save.SaveTutorialData();
        AssetsManager assets = new OtherContent(_robot).Load();
        Assert.Equal(seen, assets.GetPlotPrefab() == null);
        Assert.Equal([1], Save.PortBuildingData.UnLockPortLevelDic[PortType.Boston]);
        Assert.Equal([PortType.Boston], assets._portPrefab.Keys);
        Assert.Equal(["Boston_Building_1"], assets.PortBuildingDic[PortType.Boston].Keys);
        // Releasing takes the building out of its port's dictionary but leaves the port's entry,
        // now empty, in place.
        assets.ReleasePortBuilding("Boston_Building_1");
        Assert.Empty(assets.PortBuildingDic[PortType.Boston]);
    }

    [Fact]
    public void Every_pack_is_there_and_a_download_ends_at_once()
    {
        var packs = _robot.Get<GPAssetPackMgr>();
        var assets = _robot.Get<AssetsManager>();
        Assert.All(assets.BuildingInfoDic.Keys, id => Assert.True(packs.IsDownload(assets.QueryAssetDeliveryTypeByBId(id))));
        Assert.Equal(
            [AssetDeliveryType.none, AssetDeliveryType.gplowerhold, AssetDeliveryType.gpfloor1],
            new[] { 102001, 101030, assets.BuildingTypeIdsDic[BuildingType.Cinema][0] }.Select(assets.QueryAssetDeliveryTypeByBId)
        );
        // The part before the underscore selects the delivery type; a prefix that names none, such
        // as 4, falls back to none.
        Assert.Equal(
            [AssetDeliveryType.gpfloor2, AssetDeliveryType.none],
            new[] { "gpfloor2_1.5", "4_1" }.Select(GPAssetPackMgr.GetAssetTypeByPackId)
        );
        List<string> heard = [];
        // The second listener for the same type is never heard, so the first registration stands.
        // The order is progress 1, then the listener's status, then the result.
        packs.ListenDownloadResult(AssetDeliveryType.gpport, status => heard.Add($"{status}"));
        packs.ListenDownloadResult(AssetDeliveryType.gpport, _ => heard.Add("second listener"));
        packs.DownloadAsset(AssetDeliveryType.gpport, progress => heard.Add($"{progress}"), result => heard.Add($"{result}"));
        Assert.Equal(["1", "Complete", "True"], heard);
    }
}
