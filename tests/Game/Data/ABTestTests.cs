namespace Marivos.Tests;

public sealed class ABTestTests
{
    [Theory]
    [InlineData("", "A")]
    [InlineData("not json", "A")]
    [InlineData("{}", "A")]
    [InlineData("{'abList':[null,{'name':'Other','final':'B'}]}", "A")]
    [InlineData("{'abList':[{'name':'TEST','final':'B','isOnlyNew':true}]}", "B")]
    [InlineData("{'abList':[{'name':'TEST','final':'B','appVer':'VERSION'}]}", "B")]
    [InlineData("{'abList':[{'name':'TEST','final':'B','appVer':'99.0'}]}", "A")]
    [InlineData("{'abList':[{'name':'TEST','final':'B','appVer':'soon'}]}", "A")]
    [InlineData("{'abList':[{'name':'TEST','schemes':{'scheme':['D'],'specified':{'VERSION':['B']}}}]}", "B")]
    [InlineData("{'abList':[{'name':'TEST','schemes':{'scheme':['D'],'specified':{'0.1':['B']}}}]}", "D")]
    [InlineData("{'abList':[{'name':'TEST','schemes':{'scheme':[]},'data':[{'TEST':'B'}]}]}", "A")]
    [InlineData("{'abList':[{'name':'TEST','data':[{'Other':'D'},null,{'TEST':'B'}]}]}", "B")]
    [InlineData("{'abList':[{'name':'TEST'}]}", "A")]
    public void A_new_player_gets_the_scheme_of_the_remote_list(string remote, string scheme)
    {
        var store = new Store();
        using HeadlessRobot robot = Start(store, remote);
        ABTestManager groups = robot.Get<ABTestManager>();
        Assert.Equal($$"""{"Checkin_20240325":"{{scheme}}"}""", store.GetString("ABTestInfoSaveKey"));
        Assert.Equal(
            (ABType_Gift.B, ABType_ADvalue.C, scheme == "B" ? ABType_Checkin.B : ABType_Checkin.A),
            (groups.ABType_Gift, groups.ABType_ADvalue, groups.ABType_Checkin)
        );
    }

    [Theory]
    [InlineData("""{"Checkin_20240325":"D","Gift_20230911":"A"}""", "D", ABType_Gift.A)]
    [InlineData("""{"Checkin_20240325":null}""", "B", ABType_Gift.B)]
    [InlineData("{half", "B", ABType_Gift.B)]
    [InlineData("null", "B", ABType_Gift.B)]
    public void A_stored_scheme_holds_if_it_can_be_read(string stored, string scheme, ABType_Gift gift)
    {
        var store = new Store();
        store.SetString("ABTestInfoSaveKey", stored);
        using HeadlessRobot robot = Start(store, "{'abList':[{'name':'TEST','final':'B'}]}");
        Assert.Equal((scheme, gift), (ABTestManager.I.CurABTestScheme, ABTestManager.I.ABType_Gift));
    }

    [Fact]
    public void A_test_for_new_players_leaves_out_who_has_updated()
    {
        using HeadlessRobot robot = Start(new Store(), "{'abList':[{'name':'Later','final':'B','isOnlyNew':true}]}");
        robot.Get<UserManager>().UserData.FirstVersion = "1.2.0";
        Assert.Equal("A", ABTestManager.I.GetScheme("Later", "A"));
    }

    private static HeadlessRobot Start(Store store, string remote)
    {
        var system = new NoSystem();
        system.OnlineParams["ABTest"] = remote
            .Replace('\'', '"')
            .Replace("TEST", "Checkin_20240325")
            .Replace("VERSION", UserManager.RunningVersion);
        return new HeadlessRobot(HeadlessRobot.Bare(store) with { System = system });
    }
}
