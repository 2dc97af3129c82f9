/*
 * Measures the frame cost of 100 animated puppets in view and hidden, and the time to bake one
 * person's pictures. The crowd hangs under a single node, so switching that node off hides them
 * together. The local Frame steps and draws once and serves for warming up as well as for both
 * timings.
 */
using System.Diagnostics;
using Marivos.Content;
using Pelorn;

namespace Marivos.Bench;

public static class PeopleFigures
{
    [Measure]
    public static void Puppets()
    {
        var screen = new NoScreen { AtlasSize = 8192 };
        using Game game = Game.WithoutScene(new Machine(screen, new Silence(), new Store(), GameContent.Assembly));
        var crowd = new Node();
        game.Get<Stage>().World.Add(crowd);
        for (int i = 0; i < 100; i++)
        {
            var puppet = game.Get<Catalogue>().Make<Puppet>("Visitor_490002");
            puppet.Number = i % 4;
            // Every fourth puppet eats and the others walk, while the bearings go round 1, 2, 3.
            // Puppet 5, for example, walks with bearing 3.
            puppet.Play(i % 4 == 0 ? "eat" : "walk", (Bearing)(i % 3 + 1));
            crowd.Add(
                new Walker
                {
                    Y = i * 0.08f - 4,
                    Z = i,
                    Children = [puppet],
                }
            );
        }
        void Frame()
        {
            game.Step(default, 1 / 60f);
            game.Draw();
        }
        // Waits for 400 frames in a row without pictures in the making. A busy frame sets the
        // count back to 0, so late baking can't fall into the timing.
        for (int calm = 0; calm < 400; calm = game.Get<Pictures>().Busy ? 0 : calm + 1)
            Frame();
        double time = Figures.Milliseconds(Frame);
        Figures.Print($"a frame of 100 moving puppets, {game.Frame.Sprites.Length} sprites", $"{time:0.000} ms", "under 1 ms");
        Figures.Print("allocated in that frame", $"{Figures.BytesAllocated(Frame)} bytes", "nothing");
        crowd.Active = false;
        Figures.Print("the same puppets hidden", $"{Figures.Milliseconds(Frame):0.000} ms");

        Figure guest = game.Get<Catalogue>().Figure("Visitor_400001")!;
        long start = Stopwatch.GetTimestamp();
        // Parts that the figure lacks, or that yield nothing, count as 0 bytes. The sum runs on
        // this thread alone, hence one core.
        int bytes = Enum.GetValues<BodyPart>().Sum(part => guest.Part(part, default)?.Bake().Pixels.Length ?? 0);
        Figures.Print(
            $"baking all of a person's front, {bytes / 1024} KB, one core",
            $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms"
        );
    }

    private sealed class Walker : Node, IUpdate
    {
        /// <summary>
        /// Moves 2 units a second and wraps at 6, so a puppet is back where it began after 3 s and
        /// the crowd never wanders off, however long the timing runs.
        /// </summary>
        public void Update(float deltaTime) => X = (X + 2 * deltaTime) % 6;
    }
}
