namespace Marivos.Workshop;

/// <summary>
/// The looks that a player can choose for a decoration: 0 comes with the room, 1 is handsome, 2 is the pride of the ship.
/// </summary>
public static partial class Variants
{
    public const int Count = 3;

    /// <param name="room">The kind of room, as the decorations' pictures are named: "GuestRoomLv1", not its mirrored plan.</param>
    public static Action<Model> Furniture(string room, string decoration, int style, FurnitureSpace space) =>
        room switch
        {
            "Restaurant" => Restaurant(decoration, style, space),
            "FruitJuiceShop" => JuiceShop(decoration, style, space),
            "Buffet" => Buffet(decoration, style, space),
            "Pub" => Pub(decoration, style, space),
            "PetHouse" => PetHouse(decoration, style, space),
            "GiftStore" => GiftStore(decoration, style, space),
            "ClothingShop" => ClothingShop(decoration, style, space),
            "JewelryStore" => Showpiece(style, space),
            "Cinema" => Cinema(decoration, style, space),
            "YLZX" => GameRoom(decoration, style, space),
            "Gym" => Gym(decoration, style, space),
            "Arena" => Alley(style, space),
            "Hydrotherapy" => BathHouse(decoration, style, space),
            "GuestRoomLv1" => Cabin(decoration, style, space),
            "GuestRoomLv2" => Stateroom(decoration, style, space),
            _ => throw Unknown(decoration),
        };

    private static KeyNotFoundException Unknown(string decoration) => new($"There is no such look of \"{decoration}\"");
}
