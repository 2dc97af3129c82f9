namespace Marivos;

/// <summary>What kind of event a type is, and what it is called and looks like.</summary>
public static class EventKinds
{
    public const string PhotoIcon = "icon_event_head_scenery_take_photo";

    extension(SailingEventType type)
    {
        public bool IsSight => type is >= SailingEventType.Hot_Air_Balloon and <= SailingEventType.Dolphin;
        public bool IsLostThing => type is >= SailingEventType.BowTie and <= SailingEventType.Wallet;
        public bool IsTip => type is >= SailingEventType.Tip_1 and <= SailingEventType.Tip_3;
        public bool IsFlotsam => type is >= SailingEventType.WoodenBox and <= SailingEventType.LargeContainer;
        public bool IsAircraft => type is SailingEventType.Helicopter or SailingEventType.New_Hot_Air_Balloon;

        /// <summary>It passes the ship, and no passenger has to bring it up.</summary>
        public bool IsProp => type.IsFlotsam || type.IsAircraft;

        public string? Icon =>
            type switch
            {
                SailingEventType.WoodenBox => "icon_event_head_cantainer_001",
                SailingEventType.SmallContainer => "icon_event_head_cantainer_002",
                SailingEventType.LargeContainer => "icon_event_head_cantainer_003",
                SailingEventType.Helicopter => "icon_event_head_extra_tourist_helicopter",
                SailingEventType.New_Hot_Air_Balloon => "icon_event_head_extra_tourist_ballon",
                _ when type.IsTip => "Event_illustrated_" + type,
                _ when type.IsSight || type.IsLostThing || type == SailingEventType.Treasure => "Event_" + type + "_mission",
                _ => null,
            };

        /// <summary>Of a sight or of what is searched for, in the player's language.</summary>
        public string Title =>
            type switch
            {
                SailingEventType.Treasure => I18n.GetText("Event_title_box")!,
                SailingEventType.BowTie => I18n.GetText("Event_des_bowtie")!,
                SailingEventType.Headset => I18n.GetText("Event_des_headset")!,
                SailingEventType.Guitar => I18n.GetText("Event_des_guitar")!,
                SailingEventType.Camera => I18n.GetText("Event_des_camera")!,
                SailingEventType.Picture => I18n.GetText("Event_des_paintings")!,
                SailingEventType.Wallet => I18n.GetText("Event_des_wallet")!,
                _ => type.IsSight ? I18n.GetText($"VisitorName_{2000 + (int)type}")! : "",
            };

        /// <summary>The title as it stands out in a sentence.</summary>
        public Phrase StressedTitle => new(() => $"<color=#0A7CC4>{type.Title}</color>");
    }
}

/// <summary>Writes the time left on a marker and on its group's banner: once a second, so that the frames between cost nothing.</summary>
public sealed class EventClock(EventControlGroup group, WideMarker marker)
{
    private int _shown = -1;

    public string Text => marker.Amount.Text;

    public void Reset() => _shown = -1;

    /// <param name="progress">The banner's ring shows what is missing to 1.</param>
    public void Show(float secondsLeft, float progress)
    {
        int seconds = (int)MathF.Max(0, secondsLeft);
        if (seconds == _shown)
            return;
        _shown = seconds;
        marker.Amount.Text = Utils.MinutesSeconds(seconds);
        marker.Get<MainUIExecutor>().UpdateEventBtnProgress(group, Text, progress);
    }
}
