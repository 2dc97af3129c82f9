namespace Marivos.Workshop;

/// <summary>
/// The looks that a player can choose for a decoration: 0 comes with the room, 1 is handsome, 2 is the pride of the ship.
/// </summary>
public static partial class Variants
{
    public const int Count = 3;

    /// <param name="room">The kind of room, as the decorations' pictures are named: "GuestRoomLv1", not its mirrored plan.</param>
    public static Action<Model> Furniture(string room, string decoration, int style, Berth berth) =>
        room switch
        {
            "Restaurant" => Restaurant(decoration, style, berth),
            "FruitJuiceShop" => JuiceShop(decoration, style, berth),
            "Buffet" => Buffet(decoration, style, berth),
            "Pub" => Pub(decoration, style, berth),
            "PetHouse" => PetHouse(decoration, style, berth),
            "GiftStore" => GiftStore(decoration, style, berth),
            "ClothingShop" => ClothingShop(decoration, style, berth),
            "JewelryStore" => Showpiece(style, berth),
            "Cinema" => Cinema(decoration, style, berth),
            "YLZX" => GameRoom(decoration, style, berth),
            "Gym" => Gym(decoration, style, berth),
            "Arena" => Alley(style, berth),
            "Hydrotherapy" => BathHouse(decoration, style, berth),
            "GuestRoomLv1" => Cabin(decoration, style, berth),
            "GuestRoomLv2" => Stateroom(decoration, style, berth),
            _ => throw Unknown(decoration),
        };

    private static KeyNotFoundException Unknown(string decoration) => new($"There is no such look of \"{decoration}\"");
}
