/*
 * Turns a name from the plan into an action that draws the thing later. Find tries its own switch
 * first and then asks the Among tables through ??, so the first match wins, later tables are not
 * called, and null means that none knows the name. Names must match exactly, case included. The
 * actions capture the size, tones, number and height given to Find, and the caller runs them on a
 * Model. Where a model takes no size of its own, the arm wraps it in model.At, whose using block
 * keeps the shift, turn or scale to that one thing.
 */
namespace Marivos.Workshop;

/// <summary>From the names in the plans to models. Width and depth are seen from a thing's front, which looks along +z.</summary>
public static partial class Stock
{
    /// <summary>Finds the model for a name of the plan.</summary>
    public static Action<Model>? Find(string name, float width, float depth, Tones tones, int number, float up = 0) =>
        name switch
        {
            "cash desk" => model => Counters.CashDesk(model, width, depth, tones),
            "table for two" => model => Dining.Table(model, tones.Style, 0, true, 90),
            "palm in a brass pot" => model => Plants.PalmPot(model, "#eda73c"),
            "soup table" => model => Dining.SoupTable(model, width),
            "dessert trolley" => model =>
            {
                // The cart takes no size, so the scale sets how big it is, and the plan's width
                // and depth are ignored.
                using (model.At(0, 0, 0, 0, 0, 0, 0.95f))
                    Dining.Cart(model);
            },
            "grand piano" when tones.Style == 2 => model => Salon.Piano(model, false),
            "grand piano" => model =>
            {
                // Serves the styles other than 2, which the guarded arm above takes first. That
                // arm has to stay in front, because after this one it could never match and C#
                // would reject it. The piano is also moved back by 0.15, away from its front.
                using (model.At(0, 0, -0.15f, 0, 0, 0, 0.85f))
                    Salon.Piano(model);
            },
            "aquarium wall" or "aquarium" => model => Salon.AquariumWall(model, width),
            "food counter" => model => Kitchen.FoodCounter(model, width, depth, tones),
            "kitchen cupboard" => model => Kitchen.KitchenCupboard(model, width, depth),
            "stove with hood" => model => Kitchen.Stoves(model, width),
            "cold store" => model => Kitchen.ColdStore(model, width),
            "wine rack" => model => Shelves.Shelf(model, width, depth - 0.1f, 1.3f, 2, "#8a5236"),
            "oyster bar with ice" => model => Kitchen.OysterBar(model, width, depth, tones),
            "round mat" => model => Rugs.RoundRug(model, "#ff9b45", width / 2 - 0.1f),
            "long board" => model => JuiceBar.LongBoard(model, width, depth, tones),
            "stool" or "bar stool" => model => Seats.Stool(model, "#ff8b5e"),
            "bar counter with fruit" => model => JuiceBar.FruitBar(model, width, depth),
            "shelves with bottles" => model => JuiceBar.StrawBack(model, width, depth),
            "crates of oranges" => model => JuiceBar.Crates(model, width, depth),
            "ice machine" => model => JuiceBar.IceMachine(model, width, depth),
            "high showcase" => model => Shelves.Shelf(model, width, depth, 1.45f, 1, "#5f8fc4"),
            "long shelf" => model => Shelves.Display(model, width, depth, 0.62f, tones, 1),
            "low shelf" => model => Shelves.Display(model, width, depth, 0.42f, tones with { Accent = "#f0705f" }, 1),
            "basket of cushions" => model => PetCorner.Basket(model, width, depth, false),
            "little desk" or "style table" => model => Boutique.SmallDesk(model, width, depth, tones),
            "postcard stand" => Boutique.CardStand,
            "fitting room" => model => Boutique.Fitting(model, width, depth, number),
            "rail with coats" => model => Boutique.CoatRail(model, width, depth),
            "glass table with bags" => model => Boutique.GlassTable(model, width, depth, tones),
            "wardrobe" => model => Bedroom.FittedWardrobe(model, width),
            "tall mirror" => model => Boutique.Mirror(model, width, depth),
            "shop window with dolls" => model => Boutique.Dolls(model, width, depth),
            "shoe shelf" => model => Shelves.Display(model, width, depth, 0.4f, tones, 1),
            "hat stand" => Boutique.HatStand,
            "gown on a turntable" => Boutique.Gown,
            "large carpet" => model => Rugs.Rug(model, "#f0a04f", "#fff1d8", width, depth),
            "doormat" or "mat" => model =>
                model.Box(0, 0.005f, 0, width, 0.035f, depth, 0.015f, Material.Clay("#c98b54", Pattern.Weave, "#b9743b")),
            "tea table" => model => PetCorner.TeaTable(model, width, depth),
            "sofa for two" or "sofa corner" => model =>
            {
                // Shrinks the sofa to fit a narrow place but never stretches it. A width of 1.4
                // gives a scale of 0.8, while 1.75 and wider keep it at 1.
                using (model.At(0, -0.04f, 0, 0, 0, 0, MathF.Min(1, width / 1.75f)))
                    Seats.Sofa(model, tones.Accent);
            },
            "basket with kittens" => model => PetCorner.Basket(model, width, depth, true),
            "cake stand and oven" => model => PetCorner.CakeStand(model, width, depth, tones with { Accent = "#f58fb0" }),
            "climbing tree for cats" => model => PetCorner.CatTree(model, width, depth),
            "kennels" => model => PetCorner.Kennels(model, width, depth),
            "playground for puppies" => model => PetCorner.Playground(model, width, depth),
            "floor stars" => model => PictureHouse.FloorStars(model, width),
            "popcorn and sweets" => model => PictureHouse.Popcorn(model, width, depth, tones),
            "front of the hall" or "end of the hall front" => model => PictureHouse.HallFront(model, width, depth, up),
            "moving stairs up" => model =>
            {
                // The stairs up are the stairs down turned by half a circle. Such a turn leaves
                // width and depth on their own axes, so they are passed on unchanged.
                using (model.At(0, 0, 0, 180))
                    PictureHouse.MovingStairs(model, width, depth, up);
            },
            "moving stairs down" => model => PictureHouse.MovingStairs(model, width, depth, up),
            "projector" => PictureHouse.Projector,
            "screen" => model => PictureHouse.Screen(model, width, 1.9f),
            "round sofa with palm" => model =>
            {
                // Scales in proportion to the width, with no upper limit: 2 keeps the sofa as
                // modelled and 3 makes it half as large again, in height too. The depth plays no
                // part.
                using (model.At(0, 0, 0, 0, 0, 0, width / 2))
                    Seats.RoundSofa(model);
            },
            "runner from the door to the cash desk" => model => Rugs.Rug(model, "#d9604f", "#ffe7b5", width, depth),
            "sailing ship on a round table" => Monuments.ShipOnTable,
            "round rug with anchor" => model => Rugs.AnchorRug(model, width / 2),
            "sun chair" => model => Terrace.DeckChair(model, number % 2 == 0 ? "#f0705f" : "#2fa7a0"),
            "towel cart" => model =>
            {
                // Draws the same cart as the dessert trolley, only slightly smaller, so a change
                // to Dining.Cart reaches both.
                using (model.At(0, 0, 0, 0, 0, 0, 0.9f))
                    Dining.Cart(model);
            },
            "band stand" => model => Terrace.BandStand(model, width),
            "shower" => Terrace.Shower,
            "diving board" => Terrace.DivingBoard,
            "pool" => model => Baths.Pool(model, width, depth, false),
            "palm in a tub" => model =>
            {
                // A fifth larger than the palm in a brass pot, which uses the same model with
                // another pot colour and no scale.
                using (model.At(0, 0, 0, 0, 0, 0, 1.2f))
                    Plants.PalmPot(model, "#3fb0ac");
            },
            "bar with straw roof" => model => JuiceBar.StrawBar(model, width),
            "desk, left arm" or "desk, right arm" => model => Counters.InfoDesk(model, width, depth, tones),
            "corner with globe" => model => Counters.InfoCorner(model, width, depth, tones),
            "cubicle" => model => Washroom.Cubicle(model, width, depth),
            "wash basin" => model =>
            {
                // Only lets the basin down by 0.06; with no scale given, it keeps its modelled
                // size whatever the plan's width.
                using (model.At(0, -0.06f, 0))
                    Washroom.Basin(model);
            },
            "bedside rug" or "bath rug" => model => Rugs.Rug(model, tones.Accent, "#fff1d8", width, depth),
            "double bed" or "bed" => model =>
            {
                // The bed has its full size from a width of 1.28 upwards, where (width + 0.22) /
                // 1.5 reaches 1, and shrinks below that. A width of 0.98 gives 1.2 / 1.5 = 0.8,
                // applied to length and height as well.
                using (model.At(0, -0.06f, 0, 0, 0, 0, MathF.Min(1, (width + 0.22f) / 1.5f)))
                    Bedroom.Bed(model, 1);
            },
            "armchair" when tones.Style == 2 => model => Seats.Couch(model, width, depth, tones with { Accent = tones.Panel }),
            "armchair" => model =>
            {
                // Style 2 has been taken by the arm above, which draws a couch to the plan's width
                // and depth. The other styles get this armchair, with a fixed size and colour that
                // neither the plan nor the tones change.
                using (model.At(0, -0.04f, 0, 0, 0, 0, 0.95f))
                    Seats.Armchair(model, "#ffc145");
            },
            "lamp" => Lamps.FloorLamp,
            _ => AmongFixtures(name, width, depth, tones, number, up)
                ?? AmongHold(name, width, depth)
                ?? AmongSports(name, width, depth, tones)
                ?? AmongBaths(name, width, depth, tones)
                ?? AmongEvening(name, width, depth, tones, up)
                ?? AmongSuites(name, width, depth, tones, up)
                ?? AmongCourts(name, width, depth, tones),
        };
}
