namespace Marivos;

// Passengers for trying things out, in the gallery and in tests. They are aboard and saved like any other.
public sealed partial class VisitorManager
{
    /// <summary>Stands before the door of a room and goes in, whether it has a place or not. None if there is no such room.</summary>
    public Visitor? CreateTestVisitor(BuildingType buildingType, RoleType roleType, int roomId)
    {
        if (BuildingManager.I.GetBuilding(buildingType, roomId) is not { FsmImpl: not null } room)
            return null;
        Visitor visitor = PopReplenishVisitor(roleType);
        PutBeforeDoor(visitor, room);
        return visitor;
    }

    /// <summary>Somewhere on a deck, and free to choose where to go.</summary>
    /// <param name="roomId">A cabin that they go to as their own, if any.</param>
    public Visitor CreateTestVisitor(int floor, RoleType roleType, int roomId = UICommon.NoBId)
    {
        Visitor visitor = PopReplenishVisitor(roleType);
        if (BuildingManager.I.GetBuilding(roomId) is GuestRoom cabin)
        {
            visitor.Info.RoomType = cabin.Data.Type;
            visitor.Info.RoomId = roomId;
            visitor.SaveInfo();
        }
        DeckFsmImpl.I.RandomVisitorInFloor(visitor, floor, false);
        return visitor;
    }

    /// <summary>Some special guest, on the first deck.</summary>
    public Visitor CreateWalkVisitor() => CreateTestVisitor(1, Get<RandomSource>().Pick(Assets.SpecialRoleTypes));

    /// <summary>Takes a passenger from whatever they were doing, and hands them to a room at its door.</summary>
    public static void PutBeforeDoor(Visitor visitor, Building room)
    {
        visitor.ResetStatus(readyOutShip: false);
        room.Parent!.Add(visitor);
        visitor.Scale = 1;
        visitor.WorldPlace = room.ExitTrigger.StandAPos;
        visitor.SetFloor(room.Config.Floor);
        visitor.Join(room.Config.Floor);
        room.FsmImpl!.AddVisitor(visitor);
    }
}
