using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Marivos.Workshop;

/// <summary>The lit colour of a floor at a place, in cells along the ship and across it.</summary>
public delegate Vector3 FloorPaint(float along, float aside);

/// <summary>A painted floor within an outline, or the part of it that falls into a window.</summary>
/// <param name="outline">In cells, against the clock, nowhere bent inward.</param>
/// <param name="anchor">The cell that the picture hangs on.</param>
public sealed class FloorRecipe(FloorPaint paint, IReadOnlyList<Vector2> outline, Vector2 anchor) : Recipe
{
    private const int Probes = 40;

    /// <summary>Floors are wide and their patterns soft: they do with fewer pixels than things.</summary>
    public float Density { get; init; } = 112;

    /// <summary>In whole units from the anchor, so that neighbours meet pixel by pixel.</summary>
    public (Vector2 Least, Vector2 Most)? Window { get; init; }

    /// <summary>Nothing is painted in these parts, since something always lies on them.</summary>
    public IReadOnlyList<CellBox> Hidden { get; init; } = [];

    /// <summary>A paint is a function, so it is known by what it answers at many places.</summary>
    public override string Fingerprint()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        void Take(params ReadOnlySpan<Vector3> facts) => hash.AppendData(MemoryMarshal.AsBytes(facts));
        (Vector2 least, Vector2 most) = Bounds();
        Take(new(least, Density), new(most, 0));
        foreach (Vector2 corner in outline)
            Take(new Vector3(corner - anchor, 0));
        foreach (CellBox hidden in HiddenIn(least, most))
            Take(new(hidden.Low - anchor, 0), new(hidden.High - anchor, 0));
        Span<Vector3> answers = stackalloc Vector3[Probes * Probes];
        for (int i = 0; i < answers.Length; i++)
        {
            Vector2 cell = anchor + Cells.FromUnits(least + (most - least) * new Vector2(i * 0.7548777f % 1, i * 0.5698403f % 1));
            answers[i] = paint(cell.X, cell.Y);
        }
        Take(answers);
        return "floor-" + Convert.ToHexStringLower(hash.GetHashAndReset(), 0, 16);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override Bitmap Bake()
    {
        (Vector2 least, Vector2 most) = Bounds();
        Vector2 size = Vector2.Round((most - least) * Density);
        var bitmap = new Bitmap((int)size.X, (int)size.Y) { Origin = new Vector2(-least.X, most.Y) * Density, Density = Density };
        Vector3[] borders = Borders(least, most);
        CellBox[] hidden = HiddenIn(least, most);
        for (int y = 0; y < bitmap.Height; y++)
        for (int x = 0; x < bitmap.Width; x++)
        {
            BackgroundWork.StopIfCalledOff();
            Vector2 place = new(least.X + (x + 0.5f) / Density, most.Y - (y + 0.5f) / Density);
            float cover = 1;
            foreach (Vector3 border in borders)
                cover = MathF.Min(cover, Vector3.Dot(border, new Vector3(place, 1)) * Density + 0.5f);
            if (cover <= 0)
                continue;
            Vector2 cell = anchor + Cells.FromUnits(place);
            if (AnyContains(hidden, cell))
                continue;
            Vector2 apart = Cells.FromUnits(new Vector2(0.1f, 0.27f) / Density);
            Vector3 colour = (paint(cell.X + apart.X, cell.Y + apart.Y) + paint(cell.X - apart.X, cell.Y - apart.Y)) / 2;
            Vector4 pixel = new Vector4(Vector3.Clamp(colour, Vector3.Zero, Vector3.One), 1) * cover * 255 + new Vector4(0.5f);
            for (int part = 0; part < 4; part++)
                bitmap.Pixels[(y * bitmap.Width + x) * 4 + part] = (byte)pixel[part];
        }
        return bitmap;
    }

    protected override Recipe? Coarser(float density) =>
        density < Density
            ? new FloorRecipe(paint, outline, anchor)
            {
                Density = density,
                Window = Window,
                Hidden = Hidden,
            }
            : null;

    /// <summary>Nothing of the floor falls into the window, or all that does is hidden.</summary>
    public bool IsEmpty
    {
        get
        {
            (Vector2 least, Vector2 most) = Bounds();
            Vector2[] corners = new CellBox(least, most).Corners;
            return Borders(least, most).Any(border => corners.All(corner => Vector3.Dot(border, new Vector3(corner, 1)) < 0))
                || Hidden.Any(box => corners.All(corner => box.Contains(anchor + Cells.FromUnits(corner))));
        }
    }

    private (Vector2 Least, Vector2 Most) Bounds()
    {
        if (Window is { } window)
            return window;
        Vector2[] corners = [.. outline.Select(corner => Cells.ToUnits(corner - anchor) * Density)];
        return (
            Vector2.Round(corners.Aggregate(Vector2.Min) - new Vector2(2)) / Density,
            Vector2.Round(corners.Aggregate(Vector2.Max) + new Vector2(2)) / Density
        );
    }

    /// <summary>Asked for each pixel, for which a lambda would leave an object every time.</summary>
    private static bool AnyContains(CellBox[] boxes, Vector2 cell)
    {
        foreach (CellBox box in boxes)
            if (box.Contains(cell))
                return true;
        return false;
    }

    /// <summary>Those that may reach into a rectangle around the anchor.</summary>
    private CellBox[] HiddenIn(Vector2 least, Vector2 most)
    {
        var window = new CellBox(least, most);
        return [.. Hidden.Where(box => window.Overlaps(Around(box)))];

        CellBox Around(CellBox box)
        {
            Vector2[] corners = [.. box.Corners.Select(corner => Cells.ToUnits(corner - anchor))];
            return new CellBox(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        }
    }

    /// <summary>The edges that cut into a rectangle, each as the plane that tells how far inside a place lies.</summary>
    private Vector3[] Borders(Vector2 least, Vector2 most)
    {
        Vector2[] corners = new CellBox(least, most).Corners;
        return
        [
            .. outline
                .Select(
                    (corner, i) =>
                    {
                        Vector2 from = Cells.ToUnits(corner - anchor);
                        Vector2 way = Vector2.Normalize(Cells.ToUnits(outline[(i + 1) % outline.Count] - corner));
                        return new Vector3(-way.Y, way.X, way.Y * from.X - way.X * from.Y);
                    }
                )
                .Where(border => corners.Any(corner => Vector3.Dot(border, new Vector3(corner, 1)) < 1 / Density)),
        ];
    }
}
