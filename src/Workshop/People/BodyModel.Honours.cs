/*
 * Adds the medal, the epaulettes and the gold braid to the caller's list, each only if the look
 * has it, with the braid last because its test returns early and would skip anything placed after
 * it.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class BodyModel
{
    private void AddHonours(List<Lump> lumps, Lump trunk)
    {
        if (_look.Has(Extra.Medal))
        {
            lumps.Add(Cloth(Rgb(0xE9557A)).Cone(On(trunk, 0.040f, Neck - 0.100f, 0), On(trunk, 0.040f, Neck - 0.150f, 0), 0.015f, 0.015f));
            lumps.Add(
                new Lump(Rgb(0xFFD24D)) { Gloss = 0.6f }.Disc(
                    On(trunk, 0.040f, Neck - 0.160f, 0.006f),
                    0.034f,
                    0.010f,
                    0.006f,
                    turn: Xyz(80, 24, 0)
                )
            );
        }
        if (_look.Has(Extra.Epaulettes))
        {
            var boards = new Lump(Rgb(0xF2B632)) { Gloss = 0.5f };
            foreach (int side in Sides)
                boards.Box(
                    _body.ShoulderAt(side) + Xyz(-side * 0.012f, _body.Arm + 0.004f, 0),
                    Xyz(0.045f, 0.010f, 0.032f),
                    0.009f,
                    turn: Xyz(0, 0, side * -22)
                );
            lumps.Add(boards);
        }
        if (!_look.Has(Extra.Braid))
            return;
        Lump braid = Gold().Ring(Xyz(0, Neck - 0.044f, 0), 0.066f, 0.011f, turn: Xyz(14, 0, 0));
        for (int i = 0; i < 8; i++)
            braid.Cone(Loop(i), Loop(i + 1), 0.010f, 0.010f);
        lumps.Add(braid.Ball(Loop(8), 0.019f));

        // Steps 0 to 8 go from 0.8 of _body.Chest in to the middle. The sine lets the cord sag to
        // its lowest at step 5, near Neck - 0.170, and rise again to about Neck - 0.142 at step 8.
        Vector3 Loop(int step) => On(trunk, _body.Chest * (0.8f - step * 0.1f), Neck - 0.085f - 0.085f * MathF.Sin(step * 0.3f), 0.006f);
    }
}
