namespace Marivos.Tests;

public sealed class PaintingTests
{
    private const int Width = 300;
    private const int Height = 170;

    private static readonly View World = new(-15, 8.5f, 30, -17);
    private static readonly View Canvas = new(0, Height, Width, -Height);

    /// <summary>What has not changed is not painted again, so nothing that has may be overlooked.</summary>
    [Fact]
    public void A_frame_looks_the_same_after_others_as_by_itself()
    {
        using FramePainter veteran = Painter();
        var random = new Random(5);
        Piece[] pieces = [.. Enum.GetValues<Pass>().SelectMany(pass => Enumerable.Range(0, 9).Select(_ => Piece.Any(random, pass)))];
        for (int round = 0; round < 40; round++)
        {
            int changed = random.Next(pieces.Length);
            pieces[changed] = Piece.Any(random, pieces[changed].Pass);
            var frame = new Frame { AmbientLight = round % 20 < 10 ? AmbientLight.Hold : AmbientLight.Noon };
            Array.ForEach(pieces, piece => piece.Put(frame));
            frame.End();
            using FramePainter novice = Painter();
            uint[] alone = novice.Paint(frame, Width, Height).ToArray();
            Assert.True(alone.AsSpan().SequenceEqual(veteran.Paint(frame, Width, Height)), $"round {round}, piece {changed}");
        }
    }

    [Fact]
    public void Neighbours_share_no_pixel_and_leave_none_out()
    {
        const int Meshes = 12;
        using FramePainter painter = Painter();
        var random = new Random(1);
        var knots = new Vector2[Meshes + 1, Meshes + 1];
        for (int x = 0; x <= Meshes; x++)
        for (int y = 0; y <= Meshes; y++)
        {
            bool inside = x % Meshes != 0 && y % Meshes != 0;
            Vector2 sway = inside ? new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(0.5f) : default;
            knots[x, y] = (new Vector2(x, y) + sway / 2) / Meshes * new Vector2(Width, Height);
        }
        var frame = new Frame { Background = Colour.Of(0) };
        frame.Begin(Canvas);
        for (int x = 0; x < Meshes; x++)
        for (int y = 0; y < Meshes; y++)
            frame.Quad(knots[x, y], knots[x + 1, y], knots[x + 1, y + 1], knots[x, y + 1], Colour.White.Fade(0.5f));
        frame.End();
        Assert.Single(painter.Paint(frame, Width, Height).ToArray().Distinct());
    }

    /// <summary>The canvas is painted from front to back.</summary>
    [Fact]
    public void What_lies_in_front_covers_and_clear_colours_mix()
    {
        using FramePainter painter = Painter();
        var random = new Random(2);
        var frame = new Frame { Background = Colour.Of(0x336699) };
        frame.Begin(Canvas);
        Vector4[] expected = [.. Enumerable.Repeat(Parts(frame.Background), Width * Height)];
        for (int i = 0; i < 40; i++)
        {
            var corner = new Vector2(random.Next(-20, Width), random.Next(-20, Height));
            var size = new Vector2(random.Next(1, 200), random.Next(1, 90));
            Colour colour = Colour.Of(random.Next(1 << 24)).Fade(i % 3 == 0 ? 1 : random.NextSingle());
            frame.Rectangle(Matrix3x2.Identity, corner, size, colour);
            for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
                if (x >= corner.X && x < corner.X + size.X && y >= corner.Y && y < corner.Y + size.Y)
                    expected[(Height - 1 - y) * Width + x] = Parts(colour) + expected[(Height - 1 - y) * Width + x] * (1 - Parts(colour).W);
        }
        frame.End();
        uint[] painted = painter.Paint(frame, Width, Height).ToArray();
        Assert.True(painted.Zip(expected).Max(pixel => Vector4.Distance(Parts(new Colour(pixel.First)), pixel.Second)) < 0.02f);
    }

    [Fact]
    public void A_frame_like_others_before_it_allocates_nothing()
    {
        using FramePainter painter = Painter();
        var random = new Random(4);
        Frame[] frames = [Any(), Any()];
        for (int i = 0; i < 9; i++)
            painter.Paint(frames[i % 2], Width, Height);
        long before = GC.GetAllocatedBytesForCurrentThread();
        painter.Paint(frames[1], Width, Height);
        painter.Paint(frames[0], Width, Height);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        Frame Any()
        {
            var frame = new Frame { AmbientLight = AmbientLight.Hold };
            foreach (Pass pass in Enum.GetValues<Pass>())
                Piece.Any(random, pass).Put(frame);
            frame.End();
            return frame;
        }
    }

    /// <summary>From one of its pixels to the next lies more of the picture than there is of the atlas.</summary>
    [Fact]
    public void A_large_picture_that_is_squeezed_to_a_slanting_thread_shows_nothing_from_beside_it()
    {
        const int AtlasSide = 4096;
        const int Rim = 12; // little more than a pixel of the coarsest copy: by so much it may be off
        const int WideWidth = 3840;
        var bitmap = new Bitmap(2000, 200);
        Picture picture = new Pictures(new NoScreen { AtlasSize = AtlasSide }).Hold(bitmap);
        var frame = new Frame { Background = Colour.White };
        frame.Put(picture, Matrix3x2.Identity, Colour.White);
        Vector2 corner = Vector2.Max(frame.Sprites[0].TopLeft.Texel - new Vector2(Rim), default);
        using var painter = new FramePainter();
        painter.GrowAtlas(AtlasSide, AtlasSide);
        for (int level = 0; level < 4; level++)
        {
            Fill(level, default, AtlasSide, AtlasSide, Colour.Of(0));
            Fill(level, corner, bitmap.Width + 2 * Rim, bitmap.Height + 2 * Rim, Colour.White);
        }
        var random = new Random(6);
        int beside = 0;
        for (int round = 0; round < 1500; round++)
        {
            frame.Clear();
            frame.Begin(new View(0, Height, WideWidth, -Height));
            Matrix3x2 thread =
                Matrix3x2.CreateScale(random.NextSingle() / 16 / bitmap.Width, 1)
                * Matrix3x2.CreateRotation(random.NextSingle() * 7)
                * Matrix3x2.CreateTranslation(WideWidth - random.Next(200), random.Next(Height));
            frame.Put(picture, thread, Colour.White);
            frame.End();
            foreach (uint pixel in painter.Paint(frame, WideWidth, Height))
                beside += (byte)pixel < 128 ? 1 : 0;
        }
        Assert.Equal(0, beside);

        void Fill(int level, Vector2 from, int width, int height, Colour colour)
        {
            uint[] pixels = [.. Enumerable.Repeat(colour.Bits, (width >> level) * (height >> level))];
            painter.Write(level, (int)from.X >> level, (int)from.Y >> level, width >> level, height >> level, pixels);
        }
    }

    private static Vector4 Parts(Colour colour) =>
        new Vector4(colour.Bits & 255, colour.Bits >> 8 & 255, colour.Bits >> 16 & 255, colour.Bits >> 24) / 255;

    /// <summary>The atlas holds no more than the white of shapes without a picture.</summary>
    private static FramePainter Painter()
    {
        const int Side = 16;
        var painter = new FramePainter();
        painter.GrowAtlas(Side, Side);
        painter.Write(0, 0, 0, Side, Side, [.. Enumerable.Repeat(Colour.White.Bits, Side * Side)]);
        return painter;
    }

    /// <summary>A corner, turned and stretched anyhow, with or without effects.</summary>
    private sealed record Piece(Pass Pass, Matrix3x2 Place, Vector2 Size, Colour Tint, Effects Effects, bool Raised, bool Clipped)
    {
        public static Piece Any(Random random, Pass pass) =>
            new(
                pass,
                Matrix3x2.CreateRotation(random.Next(3) * random.NextSingle())
                    * Matrix3x2.CreateTranslation(random.Next(-15, 15), random.Next(-9, 9)),
                new Vector2(random.Next(1, 9), random.Next(1, 9)),
                random.Next(2) == 0 ? Colour.White : Colour.Of(random.Next(1 << 24)).Fade(random.NextSingle()),
                new Effects(random.Next(2) * 0.5f, Colour.Of(0x2A0C3C), random.Next(3) / 2f),
                Raised: pass == Pass.Shadow && random.Next(2) == 0,
                Clipped: pass == Pass.Marks && random.Next(2) == 0
            );

        public void Put(Frame frame)
        {
            frame.Begin(World, Pass, Raised);
            frame.Effects = Effects;
            if (Clipped)
                frame.PushClip(Matrix3x2.Identity, new Vector2(20), new Vector2(150, 80));
            frame.Rectangle(Place, default, Size, Tint);
            if (Clipped)
                frame.PopClip();
            frame.Effects = default;
        }
    }
}
