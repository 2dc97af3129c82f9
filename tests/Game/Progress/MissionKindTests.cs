namespace Marivos.Tests;

/// <summary>Each mission can be done, and its button leads there. Those of the chain are all done by the career that CI plays.</summary>
public sealed class MissionKindTests
{
    [Fact]
    public void The_robot_gets_all_missions_of_a_day_done()
    {
        using Aboard game = Managing.Rich(10);
        foreach (int slot in (int[])[Aboard.Restaurant, Aboard.JuiceBar, Aboard.Cabin, Aboard.Cabin + 1, Aboard.Cabin + 2])
            LivePages.HireAll(game.Build(slot, 3));
        game.Save.PropertySaveData.Invest = 100;
        game.Save.PropertySaveData.Oil = 200;
        IEnumerable<int> left = game.Ship.AssetsManager.DailyMissionConfigDic.Keys.Except(game.Save.MissionSaveData.DailyCompleteIds.Keys);
        new RobotPlayer(game.Robot).PlayUntil(() => !left.Any(), atMost: 3600);
        Assert.Empty(left);
    }

    [Fact]
    public void The_button_of_each_kind_leads_somewhere_or_gives_advice()
    {
        using var tables = new Aboard();
        AssetsManager assets = tables.Ship.AssetsManager;
        IEnumerable<MissionConfig> missions = assets.GetMissionConfigsWithNotComplete(assets.MarivosMaxLv);
        foreach (MissionConfig mission in missions.Concat(assets.DailyMissionConfigDic.Values).DistinctBy(row => (row.Type, row.IsDaily)))
        {
            using var game = new Aboard(mission.Level, before: save => save.MissionSaveData.CurIds = [mission.Id]);
            var list = game.Robot.Get<MissionUIExecutor>();
            list.Show();
            game.Robot.Tap(mission.IsDaily ? "dailyMissionBtn" : "mainMissionBtn", 2);
            game.Robot.Tap(
                game.Robot.Get<Stage>().Canvas.All<MissionItem>().First(card => card.Shown && card.Info.MId == mission.Id).ItemBtn
            );
            game.Robot.Run(0.5f);
            Assert.True(!list.IsShowing || game.Robot.Get<ToastUIExecutor>().IsShowing, $"{mission.Id} {mission.Type}");
        }
    }
}
