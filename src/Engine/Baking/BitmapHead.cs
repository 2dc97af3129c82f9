namespace Marivos.Engine;

/// <summary>All of a <see cref="Bitmap"/> but its pixels, as it stands before them in a file.</summary>
internal readonly record struct BitmapHead(int Width, int Height, Vector2 Origin, float Density, Edges Edges)
{
    public BitmapHead(Bitmap bitmap)
        : this(bitmap.Width, bitmap.Height, bitmap.Origin, bitmap.Density, bitmap.Edges) { }

    public bool IsEmpty => Width == 0 || Height == 0;
    public Vector2 Pixels => new(Width, Height);

    /// <summary>In units.</summary>
    public Vector2 Size => Pixels / Density;
    public Vector2 Pivot => IsEmpty ? default : new Vector2(Origin.X / Width, 1 - Origin.Y / Height);

    /// <summary>In units, around the point that it hangs on.</summary>
    public Area Area => Area.Between(-Pivot * Size, (Vector2.One - Pivot) * Size);

    /// <exception cref="InvalidDataException">It claims more pixels than there can be.</exception>
    public static BitmapHead Read(BinaryReader reader, long mostPixels)
    {
        int width = reader.ReadInt32();
        int height = reader.ReadInt32();
        if (width < 0 || height < 0 || Math.Max(width, 1L) * Math.Max(height, 1L) > mostPixels)
            throw new InvalidDataException($"No picture measures {width} by {height}");
        var origin = new Vector2(reader.ReadSingle(), reader.ReadSingle());
        float density = reader.ReadSingle();
        var edges = new Edges(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        return new BitmapHead(width, height, origin, density, edges);
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write(Width);
        writer.Write(Height);
        foreach (float number in (ReadOnlySpan<float>)[Origin.X, Origin.Y, Density])
            writer.Write(number);
        foreach (int edge in (ReadOnlySpan<int>)[Edges.Left, Edges.Top, Edges.Right, Edges.Bottom])
            writer.Write(edge);
    }
}
