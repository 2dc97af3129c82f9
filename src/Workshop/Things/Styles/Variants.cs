namespace Marivos.Workshop;

/// <summary>The looks that a player can choose for a decoration: 0 comes with the room, 1 is handsome, 2 is the pride of the ship.</summary>
public static partial class Variants
{
    public const int Count = 3;

    /// <param name="room">The kind of room, as the decorations' pictures are named: "GuestRoomLv1", not its mirrored plan.</param>
    public static Action<Model> Furniture(string room, string decoration, int style, Fit fit) => room switch
    {
        "Restaurant" => Restaurant(decoration, style, fit),
        "FruitJuiceShop" => JuiceShop(decoration, style, fit),
        "Buffet" => Buffet(decoration, style, fit),
        "Pub" => Pub(decoration, style, fit),
        "PetHouse" => PetHouse(decoration, style, fit),
        "GiftStore" => GiftStore(decoration, style, fit),
        "ClothingShop" => ClothingShop(decoration, style, fit),
        "JewelryStore" => Showpiece(style, fit),
        "Cinema" => Cinema(decoration, style, fit),
        "YLZX" => GameRoom(decoration, style, fit),
        "Gym" => Gym(decoration, style, fit),
        "Arena" => Lanes(style, fit),
        "Hydrotherapy" => BathHouse(decoration, style, fit),
        "GuestRoomLv1" => Cabin(decoration, style, fit),
        "GuestRoomLv2" => Stateroom(decoration, style, fit),
        _ => throw Unknown(decoration),
    };

    private static KeyNotFoundException Unknown(string decoration) => new($"There is no such look of \"{decoration}\"");
}
