/*
 * Times parts of the interface without a window: making a dialog from its template, painting a
 * panel's skin, and stepping and drawing three gallery pages. Each page is opened, drawn until its
 * pictures have settled, measured through the local Frame, and destroyed before the next one
 * opens.
 */
using Marivos.Content;

namespace Marivos.Bench;

public static class CanvasMeasures
{
    [Measure]
    public static void Canvas()
    {
        using Game game = Game.WithoutScene(
            new Machine(new NoScreen { AtlasSize = 8192 }, new Silence(), new Store(), GameContent.Assembly).WithGallery()
        );
        Catalogue from = game.Get<Catalogue>();
        Figures.Print(
            "a large dialog made from its template",
            $"{Figures.Milliseconds(() => from.Make<Box>("ExampleDialog"), 50):0.00} ms"
        );
        Figures.Print(
            "the skin of a panel painted",
            $"{Figures.Milliseconds(() => Workshop.Skins.Panel(new(1580, 930), default).Bake(), 9):0.0} ms"
        );
        foreach (string address in (string[])["ExampleDialog", "KitFeast", "NestedLayout"])
        {
            Node page = Gallery.Open(game, address);
            // Waits at least 120 frames, and longer while pictures are still in work, so that
            // loading does not count in the time or the allocation.
            for (int i = 0; i < 120 || game.Get<Pictures>().Busy; i++)
                Frame();
            double time = Figures.Milliseconds(Frame);
            Figures.Print(
                $"a frame of {address}, {game.Frame.Sprites.Length} sprites",
                $"{time:0.00} ms, {Figures.BytesAllocated(Frame)} B",
                "nothing"
            );
            page.Destroy();
        }

        void Frame()
        {
            game.Step(default, 1 / 60f);
            game.Draw();
        }
    }
}
