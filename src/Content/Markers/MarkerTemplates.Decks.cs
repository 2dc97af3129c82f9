/*
 * Builds the markers and work places of a building slot, and the views over areas that are still
 * locked. Slot turns cells of the deck plan into units through its local At, and hands each node
 * to a BuildingOptionView both as a child and as a named property. LockAreas offers one template
 * per area in the plans and leaves the building to LockArea. Markers that share a spot in a slot
 * start hidden or inactive in part, and the view holds the references needed to switch them.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

// The markers that belong to a deck.
public static partial class MarkerTemplates
{
    /// <summary>In the deck's own units. The robot finds its buttons as "Slot102001/buildBtn" and so on.</summary>
    public static BuildingOptionView Slot(Catalogue from, SlotPlan slot, DeckLook deck)
    {
        var k = new Kit(from);
        Marker build = Dotted(k.BuildMarker(0, 0)).Bobs(8).Hidden();
        Marker upgrade = k.Marker(0, 0, "sign/upgrade", Green, 60).Bobs();
        Marker resident = k.ResidentMarker(0, 0, null).Bobs().Hidden();
        resident.playSound = false;
        resident.buttonVibration = ButtonVibration.None;
        WideMarker locked = k.LockedMarker(0, 0, "").Hidden();

        // Stands in for a missing door or rent marker. In the rent below, + binds tighter than ??,
        // so without a marker the whole sum is null and the middle is used as it is, not added to
        // the corner.
        Vector2 middle = slot.Box.Middle;
        // The pattern fails on a null or empty list of entrances as well.
        Vector2 door = slot.Entrance is [var first, ..] ? first : middle;
        // Where the rent will be shown, clear of the bed.
        Vector2 rent =
            slot.Corner + ShipLooks.Plan.Room(slot.Template).Markers.FirstOrDefault(one => one.Kind == MarkerKind.IncomeView)?.At ?? middle;
        // OverRoom is negative, so adding it brings the marker in front of the room.
        Node tip = At(door, slot.Depth + OverRoom, Hang(upgrade, "upgradeBtn", 0.3f));
        tip.Active = false;
        var options = new Node
        {
            Children =
            [
                At(middle, slot.Depth + OverRoom, Hang(build, "buildBtn", 0.5f), Hang(locked, "lockBtn", 0.5f, 115)),
                At(rent, slot.Depth + OverRoom, Hang(resident, "residentBtn", 0.2f, 120)),
                tip,
            ],
        };
        var sign = new SpriteMeshRenderer
        {
            Active = false,
            Sticker = true,
            Extent = new(1.05f),
            Y = 0.05f,
            Pass = Pass.Marks,
        };
        Vector2 beside = middle + new Vector2(-0.9f, -0.9f);
        // The depth is taken at the cell where the engineer stands, not at the slot's middle.
        Node onSite = At(beside, deck.DepthAt(beside));
        // Takes the nearer of deck and room and goes a hair further forward, so neither covers the
        // engineer: depths 5 and 4 give 3.99.
        Node atDoor = At(door, Math.Min(deck.DepthAt(door), slot.Depth) - 0.01);
        var builders = new Node { Children = [onSite, atDoor] };
        // The focus point goes in without conversion from cells. It is a sibling of the content,
        // so switching the content off leaves it in place.
        var focus = new Node { Place = slot.FocusPoint };
        var content = new Node { Children = [At(middle, 0, sign), options, builders] };
        // MakeWalls is a delegate, so no walls are built until somebody calls it. The engineer's
        // flip depends on whether the door lies left of the middle.
        return new BuildingOptionView
        {
            Name = $"Slot{slot.Id}",
            Slot = slot,
            FocusPoint = focus,
            content = content,
            optionBtn = options,
            buildIcon = build,
            lockIcon = locked,
            residentIcon = resident,
            upgradeTips = tip,
            lvUpIcon = upgrade,
            engineerCon = builders,
            engineerBuildCon = onSite,
            engineerUpgradeCon = atDoor,
            UpdateEngineerFlipX = door.X < middle.X,
            placeholder = deck.Sites[slot.Id],
            placeholderIcon = sign,
            placeholderIconSpName = "icon/" + SignOf((BuildingType)ShipLooks.Plan.Room(slot.Template).BType),
            MakeWalls = () => ConstructionTemplates.Walls(from, slot, deck),
            Children = [focus, content],
        };

        Node At(Vector2 cell, double depth, params Node[] things) =>
            new()
            {
                Place = deck.Plan.ToUnits(cell),
                Z = depth,
                Children = things,
            };
    }

    /// <summary>
    /// The loop variable is new in each round, so each delegate keeps its own area. Views are made
    /// when a delegate is called, not while the list is read.
    /// </summary>
    [Template]
    public static IEnumerable<(string, Func<Catalogue, Node>)> LockAreas()
    {
        foreach (LockAreaPlan area in ShipLooks.Plan.Decks.SelectMany(deck => deck.LockAreas))
            yield return (area.Template, from => LockArea(from, area));
    }

    private static LockAreaView LockArea(Catalogue from, LockAreaPlan area)
    {
        var k = new Kit(from);
        Marker clear = k.Marker(0, 0, "broom", Yellow, 104).Bobs(10);
        WideMarker locked = k.LockedMarker(0, 0, "");
        // Both buttons hang on the same point, and unlike in Slot neither starts hidden.
        var options = new Node { Place = area.ClearButton, Children = [Hang(clear, "clearBtn"), Hang(locked, "lockBtn")] };
        // Called directly, so this dust belongs to the area's own tree. It comes inactive, and is
        // then set over the button and enlarged.
        BuildSmogAnim dust = BuildSmogAnim(from);
        dust.Place = area.ClearButton;
        dust.Scale = 3.4f;
        var content = new Node { Children = [options, dust] };
        return new LockAreaView
        {
            Z = area.Z,
            areaId = area.ShadowID,
            content = content,
            OptionBtn = options,
            ClearBtnIcon = clear,
            UnLockIcon = locked,
            SpineTrans = dust,
            Children = [content],
        };
    }

    /// <summary>
    /// Gives the part of the picture's name after "icon/", so Cinema leads to "icon/cinema". A type
    /// without a line of its own shows the reception sign instead of failing, so a new type needs
    /// an entry here.
    /// </summary>
    private static string SignOf(BuildingType type) =>
        type switch
        {
            BuildingType.Restaurant => "meal",
            BuildingType.FruitJuiceShop => "juice",
            BuildingType.Cinema => "cinema",
            BuildingType.ClothingShop => "dress",
            BuildingType.Hydrotherapy => "spa",
            BuildingType.Gym => "gym",
            BuildingType.YLZX => "dice",
            BuildingType.Buffet => "cake",
            BuildingType.Pub => "cocktail",
            BuildingType.GiftStore => "gift",
            BuildingType.PetHouse => "paw",
            BuildingType.LH_WaterRoom => "pump",
            BuildingType.LH_PowerRoom => "generator",
            BuildingType.LH_DynamicRoom => "engine",
            BuildingType.LH_FreightHouseAreaRoom => "container",
            BuildingType.OperaHouse => "theatre",
            BuildingType.Arena => "arena",
            BuildingType.SaunaRoom => "sauna",
            BuildingType.WestrnRestaurant => "steak",
            BuildingType.JewelryStore => "ring",
            BuildingType.ObservationDeck => "binoculars",
            BuildingType.GuestRoomLv1 => "bed",
            BuildingType.GuestRoomLv2 => "bed-2",
            BuildingType.PresidentialSuite => "suite",
            BuildingType.Toilet => "toilet",
            BuildingType.Foredeck => "parasol",
            _ => "reception",
        };
}
