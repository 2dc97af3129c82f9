using static Marivos.Workshop.Floors;
using static Marivos.Workshop.Patterns;

namespace Marivos.Workshop;

public static partial class Variants
{
    /// <summary>Of a floor or a rug, counted from its corner; none for a decoration that is furniture.</summary>
    /// <param name="tones">Cabins keep the colours of their deck.</param>
    public static FloorPaint? Floor(string room, string decoration, int style, Vector2 size, Tones tones) =>
        (room, decoration, style) switch
        {
            ("Restaurant", "Floor", 0) => Parquet("#e3a768").Bordered(size, 0.3f, "#c9854c"),
            ("Restaurant", "Floor", 1) => Tiles("#fff1d8", "#7cc7bd").Bordered(size, 0.15f, "#3f9c98", "#3f9c98", "#fff1d8"),
            ("Restaurant", "Floor", 2) => Parquet("#d8955a")
                .Repeating(Emblems.Star, 2.5f, 0.3f, "#ffdf9a")
                .Bordered(size, 0.14f, "#8a5236", "#8a5236", "#8a5236", "#f0b653", "#8a5236"),
            ("FruitJuiceShop", "Floor", 0) => Tiles("#ffe9bf", "#fbd79c", 1.5f, 0.08f),
            ("FruitJuiceShop", "Floor", 1) => Stripes(0.36f, "#f7d9a0", "#fff1d8", "#f7d9a0", "#8fd8cc", "#f3cb8a", "#ffb08a"),
            ("FruitJuiceShop", "Floor", 2) => Waves("#fff3dc", "#8fe0d8", "#3fb0c8").Bordered(size, 0.16f, "#ff9b45", "#ff9b45", "#ffd35c"),
            ("FruitJuiceShop", "Tanzi", 0) => Plain("#f0c080").Ringed(size, 0.3f, "#ff9b45", "#fff1d8", "#ffb866", "#fff1d8"),
            ("FruitJuiceShop", "Tanzi", 1) => Plain("#6fc49a")
                .Repeating(Emblems.Banana, 1, 0.38f)
                .Ringed(size, 0.14f, "#ffd84a", "#3f9c74"),
            ("FruitJuiceShop", "Tanzi", 2) => Plain("#ff8f9f")
                .Repeating(Emblems.Pineapple, 1.25f, 0.55f)
                .Ringed(size, 0.12f, "#f0b653", "#fff1d8", "#3fb0ac", "#f0b653"),
            ("GiftStore", "DIY_Floor", 0) => Planks("#ecd0a2", 0.3f, 2.2f, true),
            ("GiftStore", "DIY_Floor", 1) => Tiles("#fff6e6", "#fdefd8", 2).Strewn(0.5f, 0.11f, Palette.Bright),
            ("GiftStore", "DIY_Floor", 2) => Stripes(0.5f, "#fff6ea", "#ff9fb0", "#fff6ea", "#8fd8e0")
                .Bordered(size, 0.16f, "#3f7fc0", "#3f7fc0", "#f0b653"),
            ("ClothingShop", "Bg", 0) => Tiles("#f9e6ea", "#ecccd6", 1),
            ("ClothingShop", "Bg", 1) => Tiles("#fbe4ea", "#f3c9d6", 2).Repeating(Emblems.Rose, 2, 0.36f),
            ("ClothingShop", "Bg", 2) => Herringbone("#e9c896").Bordered(size, 0.16f, "#35588f", "#35588f", "#35588f", "#f0b653"),
            ("Cinema", "Floor", 0) => Carpet("#8f7f92", "#a293a4", 1, 0.8f),
            ("Cinema", "Floor", 1) => Carpet("#bf3f50", "#d45f68", 2, 0.8f).Bordered(size, 0.12f, "#8c3048", "#8c3048", "#f0b653"),
            ("Cinema", "Floor", 2) => Plain("#3f4488")
                .Strewn(0.4f, 0.04f, "#bfd0ff")
                .Repeating(Emblems.Star, 1.3f, 0.2f)
                .Bordered(size, 0.12f, "#2f3068", "#2f3068", "#f0b653"),
            ("Buffet", "Floor", 0) => Tiles("#f6ecd8", "#cfc9c0", 1, 0.25f),
            ("Buffet", "Floor", 1) => Waves("#fff3dc", "#c3e8e0", "#7fc8d8", 2),
            ("Buffet", "Floor", 2) => Tiles("#eca478", "#e08f62", 1)
                .Repeating(Emblems.Sun, 2, 0.3f, "#ffe3a8")
                .Bordered(size, 0.16f, "#3f8fa8", "#3f8fa8", "#fff1d8"),
            ("Buffet", "Carpet", 0) => Plain("#f0c88a").Bordered(size, 0.14f, "#e0a05a", "#fff1d8"),
            ("Buffet", "Carpet", 1) => Carpet("#5f9fd0", "#8fc0e4", 2, 0.5f).Bordered(size, 0.12f, "#fff1d8", "#3f78b0", "#fff1d8"),
            ("Buffet", "Carpet", 2) => Plain("#b8404f")
                .Repeating(Emblems.Crown, 1, 0.24f)
                .Bordered(size, 0.1f, "#f0b653", "#8c2f48", "#f0b653"),
            ("PetHouse", "Carpet", 0) => Carpet("#fff1d8", "#f0b870", 1, 0.4f).Bordered(size, 0.14f, "#fff1d8", "#f0a04f"),
            ("PetHouse", "Carpet", 1) => Plain("#ffe0c0")
                .Repeating(Emblems.Paw, 1, 0.26f)
                .Bordered(size, 0.14f, "#f58f7c", "#fff1d8", "#f58f7c"),
            ("PetHouse", "Carpet", 2) => Stripes(0.5f, "#8fd06a", "#7fc45e")
                .Strewn(0.55f, 0.08f, "#fffaf0", "#ffd84a", "#ff8fb0")
                .Bordered(size, 0.16f, "#4f9c4a"),
            ("PetHouse", "Doormat", 0) => Plain("#d9a066").Bordered(size, 0.08f, "#b9743b"),
            ("PetHouse", "Doormat", 1) => Plain("#4fae86").Repeating(Emblems.Bone, 0.75f, 0.28f).Bordered(size, 0.07f, "#fff1d8"),
            ("PetHouse", "Doormat", 2) => Plain("#ffd98a").Repeating(Emblems.Fish, 0.75f, 0.3f).Bordered(size, 0.05f, "#f0b653", "#3f7fc0"),
            ("Gym", "Bg", 0) => Rubber("#bcd9c4", "#a9cbb4"),
            ("Gym", "Bg", 1) => Planks("#ecc890", 0.3f, 2.6f).Bordered(size, 0.2f, "#6fb88a", "#6fb88a", "#fff6e0"),
            ("Gym", "Bg", 2) => Tiles("#7f9fd0", "#7393c8", 2, 0.1f)
                .Bordered(size, 0.12f, "#e8705a", "#e8705a", "#e8705a", "#fff6e0", "#e8705a", "#e8705a", "#e8705a", "#fff6e0"),
            ("Hydrotherapy", "dibanDIY", 0) => Tiles("#b5d2d6", "#a3c4cb", 1, 0.4f),
            ("Hydrotherapy", "dibanDIY", 1) => Plain("#d9cbb4").Strewn(0.36f, 0.175f, "#f3ead8", "#b5ccc8", "#e6d6bc", "#c9dcd8"),
            ("Hydrotherapy", "dibanDIY", 2) => Tiles("#b5ecea", "#9fe0e0", 0.25f, 0.45f)
                .Repeating(Emblems.Lotus, 2, 0.55f)
                .Bordered(size, 0.125f, "#3fa8b0", "#3fa8b0", "#f0b653"),
            ("YLZX", "diban", 0) => Carpet("#8f88ac", "#a09abb", 2, 0.9f),
            ("YLZX", "diban", 1) => Tiles("#7a5fb0", "#694fa0", 1.3f, 0.1f).Repeating(Emblems.Die, 2.6f, 0.36f),
            ("YLZX", "diban", 2) => Waves("#3f3888", "#54409f", "#7a4fb8", 4)
                .Strewn(0.45f, 0.045f, "#ffffff", "#8fe8f6", "#ff9fd8")
                .Repeating(Emblems.Moon, 3.3f, 0.36f)
                .Repeating(Emblems.Star, 1.9f, 0.15f),
            ("Toilet", "Floor", 0) => Tiles("#f6fbfa", "#e2efee", 0.75f, 0.4f),
            ("Toilet", "Floor", 1) => Tiles("#f0fbfa", "#8fdcc8", 0.5f, 0.4f),
            ("Toilet", "Floor", 2) => Tiles("#dff6fb", "#c9edf6", 0.5f, 0.4f)
                .Repeating(Emblems.Dolphin, 1.5f, 0.5f)
                .Bordered(size, 0.14f, "#3f8fc4", "#3f8fc4", "#f0b653"),
            ("InformationDesk", "Carpet", 0) => Carpet("#6f94c4", "#a9c2e2", 2, 0.7f).Ringed(size, 0.14f, "#3f6fa8", "#fff3dc", "#3f6fa8"),
            ("InformationDesk", "Carpet", 1) => (along, aside) =>
                DeckFloors.Compass(along - size.X / 2, aside - size.Y / 2, size.Y / 2 + 0.03f, Vector3.One),
            ("InformationDesk", "Carpet", 2) => Waves("#3f8fc4", "#6fc8dc", "#e4faf6", 0.9f)
                .Inlaid(Emblems.Boat, size / 2, 1.3f)
                .Ringed(size, 0.12f, "#f0b653", "#2f5c94", "#f0b653"),
            ("GuestRoomLv1", "Floor", 0) => Planks(Palette.Shade(tones.Wall, 0.95f), 0.36f),
            ("GuestRoomLv1", "Floor", 1) => Herringbone("#dc9f62"),
            ("GuestRoomLv1", "Floor", 2) => Tiles("#f4f8ff", "#7fb0e4", 0.625f, 0.42f)
                .Repeating(Emblems.Anchor, 1.25f, 0.2f)
                .Bordered(size, 0.14f, "#3f6fb0", "#3f6fb0", "#f0b653"),
            ("GuestRoomLv1", "Tanzi", 0) => Plain(tones.Accent).Bordered(size, 0.1f, "#fff1d8"),
            ("GuestRoomLv1", "Tanzi", 1) => Plain("#35588f")
                .Inlaid(Emblems.Anchor, size / 2, 0.42f)
                .Bordered(size, 0.06f, "#fff1d8", "#e2574c", "#fff1d8"),
            ("GuestRoomLv1", "Tanzi", 2) => Carpet("#b03848", "#e9b070", 2, 0.25f)
                .Inlaid(Emblems.Sun, size / 2, 0.36f)
                .Bordered(size, 0.055f, "#fff1d8", "#2f4a80", "#f0b653", "#2f4a80"),
            ("GuestRoomLv2", "Floor", 0) => Carpet(Palette.Shade(tones.Panel, 1.12f), tones.Wall, 1, 0.7f),
            ("GuestRoomLv2", "Floor", 1) => Carpet("#e9a8a0", "#f6c8bc", 2, 0.5f).Bordered(size, 0.18f, "#c9706f", "#c9706f", "#fff1d8"),
            ("GuestRoomLv2", "Floor", 2) => Plain("#4f62a8")
                .Strewn(0.4f, 0.035f, "#dfe6ff")
                .Repeating(Emblems.Star, 1, 0.17f)
                .Bordered(size, 0.14f, "#35427f", "#35427f", "#f0b653"),
            _ => null,
        };

    /// <summary>Where a floor brings its walls along: their colours, and what hangs on them.</summary>
    public static (Tones Tones, string Hangings)? Walls(string room, int style, Tones usual) =>
        (room, style) switch
        {
            ("ClothingShop", 0) => (usual with { Wall = "#e9e0e2", Panel = "#cfb8c0" }, "olo"),
            ("ClothingShop", 1) => (usual, "RwRlRwRl"),
            ("ClothingShop", 2) => (usual with { Wall = "#6f94c8", Panel = "#35588f", Accent = "#f0b653" }, "GlGlG"),
            ("Gym", 0) => (usual with { Wall = "#f6f6ea" }, "oco"),
            ("Gym", 1) => (usual, "AAoAAo"),
            ("Gym", 2) => (usual with { Wall = "#5f7fc0", Panel = "#e8705a" }, "CMtMCs"),
            _ => null,
        };
}
