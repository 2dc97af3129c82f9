/*
 * Maps names from the courts, open decks and pool side to actions that draw them. Find asks this
 * table last, so a null from here becomes the answer of Find itself and means that the name is
 * unknown. Some arms pass on the plan's width and depth, others fix the size themselves, and those
 * that name a method directly hand it nothing but the Model.
 */
namespace Marivos.Workshop;

public static partial class Stock
{
    /// <summary>
    /// The air bed is a row of tubes. Dressing.Row hands each callback a position and an index; the
    /// position is used as z here, which is why the row is given the depth and not the width. Each
    /// tube runs along x and stops 0.2 short of both sides, so a width of 1.0 gives -0.3 to 0.3,
    /// and the parity of the index alternates the two colours.
    /// </summary>
    private static Action<Model>? AmongCourts(string name, float width, float depth, Tones tones) =>
        name switch
        {
            "light well with railing" => model => Courts.LightWell(model, width, depth),
            "book shelves" => model => Courts.Books(model, width, depth),
            "orchids round a bench" => model => Courts.Orchids(model, width, depth),
            "statue of a swimmer" => model => Monuments.Statue(model, false),
            "statue of a helmsman" => model => Monuments.Statue(model, true),
            "ice figure with buffet" => model => Monuments.IceBuffet(model, width, depth),
            "fountain with palms" => model => Monuments.FountainWithPalms(model, width, depth),
            "palms round a bench" => model => Courts.PalmBench(model, width, depth),
            "giant chess" => model => Courts.GiantChess(model, width),
            "anchor winches" => model => DeckGear.AnchorWinches(model, depth),
            "foremast with bell" => DeckGear.ForemastWithBell,
            "coiled ropes" => DeckGear.CoiledRopes,
            "ventilators" => DeckGear.Ventilators,
            "stern flag" => DeckGear.SternFlag,
            "stern lantern" => DeckGear.SternLantern,
            "terrace bar" or "champagne bar" or "lemonade bar" => model => Terrace.TerraceBar(model, width, depth, tones),
            "hammocks" => model => Terrace.Hammocks(model, width, depth),
            "prize machine" => model => Amusements.Claw(model, 1.2f),
            "table tennis" => model => Amusements.Tennis(model, width - 0.8f, depth - 1),
            "sofa island" => model => Courts.SofaIsland(model, width, depth, tones),
            "telescope" => model =>
            {
                // The telescope takes no size, so this scale is what enlarges it; changing the
                // plan's width or depth does nothing.
                using (model.At(0, 0, 0, 0, 0, 0, 1.15f))
                    Terrace.Telescope(model);
            },
            "string of lamps" => model => Terrace.Garland(model, width),
            "brass compass" => model => DeckGear.Compass(model, width),
            "tea trolley" => model =>
            {
                // Uses the same cart and the same 0.95 as the dessert trolley in Find, so a change
                // to Dining.Cart shows in both.
                using (model.At(0, 0, 0, 0, 0, 0, 0.95f))
                    Dining.Cart(model);
            },
            "long chair" => model =>
            {
                // A quarter turn lays the chair across the direction it has as "steamer chair" in
                // AmongFixtures, which draws the same model unturned.
                using (model.At(0, 0, 0, -90))
                    Terrace.Steamer(model, tones.Accent);
            },
            "umbrella" => model => Terrace.Parasol(model, "#f0705f"),
            "teal umbrella" => model => Terrace.Parasol(model, "#2fa7a0"),
            "teal sun chair" => model => Terrace.DeckChair(model, "#2fa7a0"),
            "rubber duck" => Terrace.RubberDuck,
            "swim ring" => model => model.Ring(0, 0.08f, 0, 0.34f, 0.14f, Material.Glaze("#ff6f91", Pattern.Fan, "#fff6e6")),
            "air bed" => Dressing.Row(
                depth - 0.1f,
                0.22f,
                (z, i) =>
                    model =>
                        model.Rod(
                            0.2f - width / 2,
                            0.08f,
                            z,
                            width / 2 - 0.2f,
                            0.08f,
                            z,
                            0.125f,
                            Material.Glaze(i % 2 == 0 ? "#ff8b5e" : "#fff6e6")
                        )
            ),
            "beach ball" => model => model.Ball(0, 0.2f, 0, 0.28f, Material.Glaze("#f0563f", Pattern.Fan, "#fff6e6")),
            _ => null,
        };
}
