namespace Marivos.Tests;

internal static class Looking
{
    /// <summary>Brings a marker into view, lets it pop up, and taps it.</summary>
    public static void Tap(this Aboard ship, Box marker)
    {
        ship.Robot.Get<SceneViewCtrl>().CancelFocus();
        ship.Robot.Get<SceneViewCtrl>().SetMainCamera(marker.WorldPlace, 6);
        ship.Robot.Run(0.4f);
        ship.Robot.Tap(marker);
    }

    /// <summary>A room that stands at once, without dust and ribbon.</summary>
    public static T Put<T>(this Aboard ship, int bId)
        where T : Building
    {
        ship.Buildings.CreateBuilding(BuildingUpgradeEntrance.None, ship.Buildings.GetBuildingInfo(bId)!.BType, bId, true);
        return (T)ship.Buildings.GetBuilding(bId)!;
    }
}
