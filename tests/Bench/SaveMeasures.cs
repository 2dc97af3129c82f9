/*
 * Times small changes to the saved game, one coin gain, one room written and the same room read,
 * and counts what a look at the clock allocates. They share one game without a scene, so only the
 * save model's own work is measured.
 */
using Marivos.Content;

namespace Marivos.Bench;

public static class SaveMeasures
{
    [Measure]
    public static void Saves()
    {
        using var game = Game.WithoutScene(new Machine(new NoScreen(), new Silence(), new Store(), GameContent.Assembly));
        var save = game.Get<MarivosSaveModel>();
        var room = new BuildingSaveData(1, BuildingType.Restaurant);
        for (int slot = 0; slot < 30; slot++)
            room.SetDIYItemOrder($"slot{slot}", 2);
        Print("coins gained and written", () => save.AddCoin((BigNum)5, AddPropertyType.Bubble));
        Print("a room with 30 decorations written", () => save.SaveBuildingData(room, false));
        // Asks for number 1, with which the room above was made, so this has to follow the
        // writing.
        Print("that room read", () => save.LoadBuildingData(1));
        long bytes = Figures.BytesAllocated(() => TimeSystem.GetLoacalTime());
        Figures.Print("allocated by a look at the clock within one second", $"{bytes} bytes", "nothing");

        static void Print(string what, Action work) => Figures.Print(what, $"{Figures.Milliseconds(work):0.000} ms", "under 1 ms");
    }
}
