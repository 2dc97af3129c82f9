/*
 * Gives each room its look from a fixed table, by template and deck. RoomDraft asks Of once as it
 * is built, then takes the tones for walls and furniture, Floor for the ground, Hangings for the
 * high walls and Upper for raised floors. Where Upper is null, the draft paints no raised floor.
 * The table is built once and its records are shared by all drafts, so a draft that needs another
 * tone makes a copy using "with". Hangings needs at least one letter, because the draft picks
 * letters by remainder of its length; a blank leaves that stretch of wall bare.
 */
namespace Marivos.Content;

/// <summary>Colours, floors and wall hangings of a room. One colour to a room; each deck has its own family.</summary>
/// <param name="Floor">Where no decoration covers it.</param>
/// <param name="Hangings">Letters of <see cref="WallHangings"/>, repeated along its high walls.</param>
internal sealed record RoomColours(Tones Tones, FloorPaint Floor, string Hangings = "opl", FloorPaint? Upper = null)
{
    /// <summary>By template; with a number behind it, for that deck alone.</summary>
    private static readonly Dictionary<string, RoomColours> All = new()
    {
        // Promenade deck: pastels round a red avenue.
        ["Restaurant"] = new(new("#f9d9a6", "#e9a15f", "#3fb0ac", "#fff1d8", 1), Floors.Parquet("#e0a468"), "poplop"),
        ["FruitJuiceShop"] = new(new("#ffd9b0", "#ff9f5a", "#ff9b45", "#ffe7b5", 0), Floors.Tiles("#ffe9bf", "#ffd08a", 1), "ofo"),
        ["GiftStore"] = new(new("#bcdcf2", "#7db4dd", "#3f7fc0", "#fff1d8", 0), Floors.Planks("#ecd0a2", 0.3f, 2.2f, true), "fof"),
        ["ClothingShop"] = new(new("#f9cfdb", "#e79ab4", "#d9668c", "#ffe3ea", 1), Floors.Tiles("#fbe4ea", "#f3c9d6", 1, 0.3f), "owlbowlo"),
        ["PetHouse"] = new(new("#cdebd2", "#86c79b", "#4fae86", "#fff1d8", 0), Floors.Planks("#d9b07c", 0.3f, 2.4f), "opwfpol"),
        ["Cinema"] = new(
            new("#a8486a", "#7d3050", "#c23b4e", "#ffcf6b", 2),
            Floors.Carpet("#8c3550", "#a84a60", 2, 0.8f),
            "lpblplpb",
            Floors.Carpet("#6d2a44", "#7d3652", 1, 0.9f)
        ),
        ["Toilet"] = new(new("#d9f4f1", "#9fdcd6", "#5fb98f", "#f4fffd", 1), Floors.Tiles("#f0fbfa", "#a9e0dd", 0.5f, 0.4f), "oco"),
        ["GuestRoomLv1_F"] = new(new("#a9dbe6", "#6fb8cf", "#f58f7c", "#fff1d8", 1), Floors.Carpet("#8fcfe0", "#a3dae8", 1, 0.6f), " "),
        ["GuestRoomLv1_Z"] = new(new("#c9d8f2", "#93ade0", "#f0b04f", "#fff1d8", 1), Floors.Carpet("#a9bfe8", "#bccdf0", 2, 0.7f), "wpo"),
        ["InformationDesk"] = new(new("#fff1d8", "#2f6fa8", "#2f6fa8", "#fff1d8", 2), Floors.Tiles("#fff3e0", "#d9cfc9", 1)),

        // Pleasure deck: greens and honey, everything bright and on the move.
        ["Gym"] = new(new("#e3f0c9", "#9dc583", "#ff8a3d", "#fff1d8", 0), Floors.Rubber("#bcd9c4", "#a9cbb4"), "tsootst"),
        ["Pub"] = new(new("#6f957c", "#4c7560", "#c9803a", "#ffd98a", 2), Floors.Planks("#c08a58", 0.28f, 2.2f, true, 0.25f), "dlpalpnlpl"),
        ["Buffet"] = new(new("#ffe8b8", "#ecbc62", "#f08a4a", "#fff1d8", 0), Floors.Tiles("#fff0cf", "#f9cf8a", 1, 0.25f), "opwwopo"),
        ["Hydrotherapy"] = new(
            new("#c9f0ee", "#63c3c6", "#ff9f8a", "#fff6ea", 1),
            Floors.Tiles("#e4faf6", "#b5e6e2", 0.5f, 0.45f),
            "olool"
        ),
        ["YLZX"] = new(new("#a79ad0", "#7a6cae", "#ff6fa8", "#ffd84a", 2), Floors.Carpet("#6a5f9e", "#f2c75a", 3, 1.3f), "lnlsnsls"),
        ["GuestRoomLv1_F 2"] = new(new("#d3ecd2", "#8cc79a", "#f58f7c", "#fff1d8", 1), Floors.Carpet("#a9d8ae", "#bce4bf", 1, 0.6f), " "),
        ["GuestRoomLv1_Z 2"] = new(new("#f7e3b5", "#e6be74", "#4fae9a", "#fff1d8", 1), Floors.Carpet("#f0d698", "#f7e3b3", 2, 0.7f), "wpo"),
        ["GuestRoomLv2_F"] = new(new("#c6e8e0", "#6fbfae", "#f0a04f", "#fff1d8", 1), Floors.Carpet("#9fd6c8", "#b2e2d5", 1, 0.7f), "l p "),
        ["GuestRoomLv2_Z"] = new(new("#d3ecd2", "#8cc79a", "#f0705f", "#ffe3a8", 1), Floors.Carpet("#a9d8ae", "#bce4bf", 2, 0.8f), "wpowo"),
        ["ServiceCenter"] = new(new("#fff1d8", "#2f8f6f", "#2f8f6f", "#fff1d8", 2), Floors.Tiles("#fff3e0", "#d9cfc9", 1)),

        // Grand deck: marble and gold, wine and midnight.
        ["OperaHouse"] = new(
            new("#b34a5c", "#86283c", "#c23b4e", "#ffcf6b", 2),
            Floors.Carpet("#8f2f42", "#a34a58", 1, 0.75f),
            "GlGlGlGlGlG"
        ),
        ["JewelryStore"] = new(
            new("#e2d3ea", "#b196c6", "#8a5fb8", "#ffe9b0", 2),
            Floors.Tiles("#f6edf6", "#dcc8e6", 1, 0.5f, true),
            "GlGlGlG",
            Floors.Carpet("#8d6ab8", "#a583cf", 2, 0.8f)
        ),
        ["WestrnRestaurant"] = new(
            new("#d9a070", "#9a4f38", "#b5523f", "#ffd9a0", 2),
            Floors.Planks("#b87a4e", 0.3f, 2.4f, true, 0.3f),
            "lplmlplpl"
        ),
        ["SaunaRoom"] = new(new("#e9c79a", "#3f9c94", "#3f9c94", "#ffe1b5", 0), Floors.Planks("#e3b57e", 0.24f, 2.6f), "olooloo"),
        ["Arena"] = new(new("#a9c3ee", "#4f74b8", "#ff8a3d", "#fff1d8", 0), DeckFloors.Court(), "tsostostsost"),
        ["GuestRoomLv2_F 3"] = new(
            new("#dfe6ee", "#8096b4", "#b5485c", "#f7dc9a", 2),
            Floors.Carpet("#b4c5dc", "#c6d4e6", 1, 0.7f),
            "l p "
        ),
        ["PresidentialSuiteLeft"] = new(
            new("#fdebc8", "#e3b56a", "#3f78a8", "#fff1d8", 2),
            Floors.Tiles("#fff6ea", "#f2dcc0", 1, 0.5f, true),
            "GwlwG",
            Floors.Carpet("#4f86b5", "#639ac6", 2, 0.9f)
        ),
        ["PresidentialSuiteRight"] = new(
            new("#fbdcd3", "#dd9a86", "#a8465a", "#fff1d8", 2),
            Floors.Tiles("#fff4ee", "#f2d2c8", 1, 0.5f, true),
            "GwlwG",
            Floors.Carpet("#a8465a", "#bb5c6d", 2, 0.9f)
        ),
        ["ServiceCenter_3F"] = new(new("#fff1d8", "#8c2f48", "#8c2f48", "#fff1d8", 2), Floors.Tiles("#fff3e0", "#d9cfc9", 1)),
        ["ObservationDeck"] = new(new("#fff1d8", "#2f6fa8", "#3f78a8", "#fff1d8", 2), Floors.Planks("#eab87a")),
        ["Foredeck"] = new(new("#fff1d8", "#2fa7a0", "#2fa7a0", "#fff1d8", 1), Floors.Planks("#eab87a")),

        // Hold: blue iron and lamps.
        ["LH_DynamicRoom"] = new(new("#6fa8a0", "#3f7f7c", "#3f8f8c", "#f0b04a", 2), DeckFloors.EngineRoom("#b59c80")),
        ["LH_WaterRoom"] = new(
            new("#9fd0dc", "#5fa3b8", "#3f8f8c", "#f0b04a", 2),
            Badged(Floors.Tiles("#bfe0e2", "#a9d2d6", 1), Emblems.Dolphin, "#3f93b5", "#d5f0f2")
        ),
        ["LH_PowerRoom"] = new(
            new("#a3b2dc", "#7688c0", "#3f8f8c", "#f0b04a", 2),
            Badged(Floors.Plates("#a9b6cf"), Emblems.Bolt, "#6f7fc0", "#4f5a94")
        ),
        ["LH_FreightHouseAreaRoom"] = new(new("#c9b48f", "#8f7a5c", "#c98450", "#f0b04a", 0), Floors.Plates("#b3a68f")),
    };

    /// <summary>With the room's sign let into the floor before its machines.</summary>
    private static FloorPaint Badged(FloorPaint floor, Emblem sign, string rim, string field)
    {
        // Counted from the room's low corner and not scaled to the room. With the outer radius of
        // 1.5 the sign reaches from 1.4 to 4.4 one way and from 2.2 to 5.2 the other, so a room
        // that uses it must be at least that large, and its machines must leave this spot free if
        // the sign is to be seen.
        var middle = new Vector2(2.9f, 3.7f);
        // The order matters: the larger disc is laid first, the smaller one over it on the same
        // middle, and the emblem last. What stays visible of the first is a ring 1.5 - 1.3 = 0.2
        // wide in the rim's colour. Laid the other way round, the rim would hide the field. This
        // runs while All is still being filled, so it must not read All.
        return floor.Disc(middle, 1.5f, Patterns.Plain(rim)).Disc(middle, 1.3f, Patterns.Plain(field)).Inlaid(sign, middle, 1);
    }

    /// <summary>
    /// Tries the key with the deck's number first, then the plain template. "GuestRoomLv2_F" on
    /// deck 3 finds "GuestRoomLv2_F 3", while on deck 2 there is no such key and the plain entry
    /// serves. "GuestRoomLv2_Z" has no numbered entry, so it looks the same on each deck. A
    /// template without a plain entry throws KeyNotFoundException on any deck it has no numbered
    /// entry for, so add the plain one along with a new template. Pass the whole template, with its
    /// "_F" or "_Z": the shortened kind that RoomDraft uses elsewhere is no key here.
    /// </summary>
    public static RoomColours Of(string template, int floor) => All.GetValueOrDefault($"{template} {floor}") ?? All[template];
}
