namespace Marivos;

/// <summary>For pages and tests that want to begin at the bare main screen.</summary>
public static class Greetings
{
    /// <summary>Closes what opens by itself at the start and holds the ship or the camera.</summary>
    public static void CloseGreetings(this Stage stage)
    {
        AutoPopLayerManger.I.Clear(); // or the next would follow
        foreach (ScenePausingPanel panel in stage.Canvas.All<ScenePausingPanel>())
            if (panel is DailyPanel or GiftPanel or SkinMergeGiftPanel or MarivosSkinPanel)
                panel.ClosePanel();
    }
}
