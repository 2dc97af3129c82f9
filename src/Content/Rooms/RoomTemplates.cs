using static Marivos.Content.KindTemplates;

namespace Marivos.Content;

/// <summary>Joins the rules of each kind of room to its plan and its look.</summary>
public static class RoomTemplates
{
    /// <summary>Each room as it looks on each of its slots, and under its plain name as it looks on the first.</summary>
    [Template]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Rooms()
    {
        foreach (SlotPlan slot in ShipLooks.Plan.Slots)
            yield return (BuildingManager.TemplateOf(slot.Template, slot.Id), from => Room(from, slot));
        foreach (SlotPlan slot in ShipLooks.Plan.Slots.DistinctBy(slot => slot.Template))
            yield return (slot.Template, from => Room(from, slot));
    }

    /// <summary>The variants of every decoration. All our looks keep the seats where they are, so none names places of its own.</summary>
    [Template]
    public static IEnumerable<(string, Func<Catalogue, Node>)> DecorationVariants() =>
        from room in ShipLooks.Plan.Rooms
        from decoration in room.Decorations.DistinctBy(decoration => decoration.Name)
        from order in Enumerable.Range(0, Variants.Count)
        select (
            Building.DIYItemTemplateOf(room.Template, decoration.Name, order),
            (Func<Catalogue, Node>)(
                catalogue =>
                    decoration.Id == Arena.CustomId_Bowling
                        ? ArenaTemplates.Alley(catalogue, room, order)
                        : Variant(order, decoration.Id == room.Fields.MidlleAreaBITrigger ? [Glitter(catalogue, order)] : [])
            )
        );

    private static BITrigger Variant(int order, Node[] extras) =>
        new()
        {
            BIType = BuildingItemType.DIYItem,
            DIYOrder = order,
            ExtraObjs = extras,
            Children = extras,
        };

    private static Building Room(Catalogue from, SlotPlan slot)
    {
        RoomParts parts = new RoomFitter(from, slot).Fit();
        Building room = (BuildingType)parts.Look.Plan.BType switch
        {
            BuildingType.Restaurant => new Restaurant(parts) { Menu = Menu(from, "dish"), handCtrl2D = MarkerTemplates.Hand(from) },
            BuildingType.FruitJuiceShop => new FruitJuiceShop(parts) { Menu = Menu(from, "drink") },
            BuildingType.PetHouse => new PetHouse(parts) { Menu = Menu(from, "dish") },
            BuildingType.WestrnRestaurant => new WesternRestaurant(parts) { Menu = Menu(from, "steak") },
            BuildingType.Buffet => LeisureTemplates.Buffet(from, parts),
            BuildingType.Gym => new Gym(parts),
            BuildingType.Arena => ArenaTemplates.Arena(from, parts),
            BuildingType.Hydrotherapy => new Hydrotherapy(LeisureTemplates.Steaming(from, parts)),
            BuildingType.SaunaRoom => new SaunaRoom(LeisureTemplates.Steaming(from, parts)),
            BuildingType.Pub => EveningProps.Dress(from, new Pub(parts) { Menu = Menu(from, "mug") }),
            BuildingType.Cinema => EveningProps.Dress(from, new Cinema(parts)),
            BuildingType.OperaHouse => EveningProps.Dress(from, new OperaHouse(parts)),
            BuildingType.YLZX => EveningProps.Dress(from, new YLZX(parts)),
            BuildingType.GuestRoomLv1 => new GuestRoomLv1(parts),
            BuildingType.GuestRoomLv2 => new GuestRoomLv2(parts),
            BuildingType.PresidentialSuite => new PresidentialSuite(parts),
            BuildingType.InformationDesk => new InformationDesk(WithClerks(from, parts)),
            BuildingType.ServiceCenter or BuildingType.ServiceCenter_3F => new ServiceCenter(WithClerks(from, parts)),
            BuildingType.Toilet => new Toilet(parts),
            BuildingType.Foredeck => new Foredeck(parts) { partyView = PartyTemplate.Party(from, parts.Look) },
            BuildingType.ObservationDeck => new ObservationDeck(parts),
            BuildingType.ClothingShop => new ClothingShop(parts),
            BuildingType.GiftStore => new GiftStore(parts),
            BuildingType.JewelryStore => new JewelryStore(parts),
            BuildingType.LH_WaterRoom => new WaterRoom(parts),
            BuildingType.LH_PowerRoom => new PowerRoom(parts),
            BuildingType.LH_DynamicRoom => new DynamicRoom(parts),
            BuildingType.LH_FreightHouseAreaRoom => new CargoHold(parts),
            var kind => throw new KeyNotFoundException($"There are no rules for a room of the kind {kind}"),
        };
        IdlerTemplates.Join(from, room);
        return MarkerTemplates.Equip(from, room, parts);
    }
}
