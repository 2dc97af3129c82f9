/*
 * Maps the names of engine room, store, cargo and crew things to actions that draw them. Find
 * calls it when neither its own switch nor AmongFixtures knows the name, and goes on to
 * AmongSports when it returns null. Unlike the other tables shown beside it, it gets no tones, so
 * the colours are set in the arms or by the models. The lookup draws nothing: width and depth are
 * captured and used when the action runs.
 */
namespace Marivos.Workshop;

public static partial class Stock
{
    /// <summary>
    /// Several names can share one model and differ by arguments only. The oil tank, the tank and
    /// the fuel tank are all Machinery.Tank, the first with its default colour and the others with
    /// a colour of their own. Arms such as Cargo.Crane pass the method itself, so these things keep
    /// one size whatever the plan says. The table with scales needs tones for its desk and
    /// therefore makes a pair on the spot with Tones.Of.
    /// </summary>
    private static Action<Model>? AmongHold(string name, float width, float depth) =>
        name switch
        {
            "main engine" => model => Machinery.Engine(model, width, depth),
            "oil tank" => model => Machinery.Tank(model, width),
            "tank" => model => Machinery.Tank(model, width, "#5fb9cf"),
            "row of water tanks" => model => Machinery.Tanks(model, width),
            "fuel pump" or "pump" => model => Machinery.Pump(model, width, depth),
            "filter column" => model => Machinery.Column(model, width),
            "panel" => model => Machinery.Panel(model, width, depth),
            "control desk" => model => Machinery.ControlDesk(model, width, depth),
            "cat walk" => model => Machinery.CatWalk(model, width),
            "cooler" => model => Machinery.Cooler(model, width, depth),
            "turbo charger" => model => Machinery.Turbo(model, width, depth),
            "oil cleaner" or "mineral mixer" => model => Machinery.Cleaner(model, width),
            "golden telegraph" or "golden valve" or "golden switch" => Machinery.Telegraph,
            "turbine" or "second turbine" => model => Dynamos.Turbine(model, width, depth),
            "switch cabinet" or "transformer" => model => Dynamos.SwitchCabinet(model, width, depth),
            "battery rack" => model => Dynamos.Batteries(model, width, depth),
            "pipe bridge" or "cable bridge" or "pipe" => model => Dynamos.Bridge(model, width),
            "shaft" => model => Dynamos.Shaft(model, width),
            "shaft bearing" => model => Dynamos.Bearing(model, width, depth),
            "ladder" => model => Stores.Ladder(model, 2.6f),
            "washing machine" => model => Stores.Washer(model, width),
            "steam press" => model => Stores.Press(model, width, depth),
            "basket of sheets" => model => Stores.Sheets(model, width, depth),
            "fuel tank" => model =>
            {
                // Scales the whole tank, height included, where the other tanks only pass their
                // width on. A width of 3 gives a scale of 1.5, and 1.95 * 1.5 comes to 2.93, a
                // little inside the space in the plan.
                using (model.At(0, 0, 0, 0, 0, 0, width / 2f))
                    Machinery.Tank(model, 1.95f, "#c9743f");
            },
            "valve wheel" => Stores.ValveWheel,
            "workbench" => model => Stores.Workbench(model, width, depth),
            "oil drum" => Stores.Drum,
            "work lamp" => Stores.WorkLamp,
            "tool box" => Stores.ToolBox,
            "cushion with the ship's cat" => Stores.ShipsCat,
            "back wall" or "side wall" => model => Stores.BackWall(model, width),
            "cold store" => model =>
            {
                using (model.At(0, 0, 0, 0, 0, 0, 1.2f))
                    Kitchen.ColdStore(model, width / 1.2f);
            },
            "wine barrel" => Stores.WineBarrel,
            "shelf with jars" => model => Shelves.Shelf(model, width, depth, 1.1f, 0),
            "shelf with flour" => model => Shelves.Shelf(model, width, depth, 1.1f, 1),
            "crates of fruit" => model => JuiceBar.Crates(model, width, depth, "#e2574c"),
            "table with scales" => model => Boutique.SmallDesk(model, width, depth, Tones.Of("#f0705f", "#fff1d8")),
            "stack of crates" => model => Cargo.CrateStack(model, width, depth),
            "motor car under a sheet" => model => Cargo.Car(model, width, depth),
            "barrels" => model => Cargo.Barrels(model, width, depth),
            "containers" => model => Cargo.Containers(model, width, depth),
            "piano in a box" => model => Cargo.BoxedPiano(model, width, depth),
            "mail bags" => model => Cargo.MailBags(model, width, depth),
            "crane" => Cargo.Crane,
            "luggage nets" => model => Cargo.LuggageNets(model, width, depth),
            "fork lift" => Cargo.ForkLift,
            "giraffe in a crate" => Cargo.CratedGiraffe,
            "washing line" => model => CrewQuarters.WashingLine(model, width),
            "linen cart" => CrewQuarters.LinenCart,
            "rail with hams" => model => CrewQuarters.Larder(model, width),
            "milk churns" => CrewQuarters.MilkChurns,
            "spare anchor" => CrewQuarters.SpareAnchor,
            "spare propeller" => CrewQuarters.SparePropeller,
            "fire point" => CrewQuarters.FirePoint,
            _ => null,
        };
}
