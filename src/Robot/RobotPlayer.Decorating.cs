namespace Marivos;

// Decorating: one new style on each visit to a room, the plainest that it has not got.
public sealed partial class RobotPlayer
{
    private Style? NextStyle(Building room) =>
        StylesOf(room)
            .Where(style => !room.Data.DIYItemHadOrderId(style.Piece, style.Look.Order) && CanSpare(style.Look.PayType, style.Look.Value))
            .MinBy(style => style.Look.Order);

    private IEnumerable<Style> StylesOf(Building room) =>
        from piece in room.DIYCustomIds
        let trigger = room.FindTrigger(piece)
        where trigger is { CanDIY: true }
        from look in Assets.GetDIYItemInfo(room.Data.Type, trigger.DIYNameKey)?.Details.Skip(1) ?? []
        select new Style(piece, look);

    private bool Decorate(DiyPanel screen, Building room)
    {
        if (!_tried.Add(screen) || NextStyle(room) is not { } style)
            return false;
        Box? Pin() => room.All<DIYOptionView>().Find(pin => pin.Shown && pin.CustomId == style.Piece)?.btn;
        DIYDesItem card = screen.dIYDesItems[style.Look.Order];
        bool paid = TapAtRest(() => screen.DiyBtn) && TapAtRest(Pin) && TapAtRest(() => card.FDesBtn) && TapAtRest(() => card.PayBtn);
        return paid && room.Data.DIYItemHadOrderId(style.Piece, style.Look.Order) && Did(Deed.Decoration);
    }

    /// <summary>Each step of decorating moves the camera or slides something in first.</summary>
    private bool TapAtRest(Func<Box?> button)
    {
        _robot.Run(Doze);
        return _robot.TryTap(button());
    }

    private sealed record Style(string Piece, DIYItemDetail Look);
}
