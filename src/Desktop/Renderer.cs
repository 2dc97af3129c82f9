using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>
/// Draws a frame pass by pass: shadows and lamps each into a small picture of their own, the world into a large one, that
/// one lit and graded onto the screen, and marks and canvas over it.
/// </summary>
internal sealed unsafe partial class Renderer : IRenderer
{
    private static readonly Vector4 OnGround = new(0.5f, 0, 0, 0);
    private static readonly Vector4 OnRaisedFloor = new(0, 0.5f, 0, 0);

    private readonly AtlasTexture _atlas = new();
    private readonly Shader _plain = Sprites();
    private readonly Shader _effects = Sprites("EFFECTS");
    private readonly Shader _raised = Sprites("EFFECTS", "RAISED");
    private readonly Shader _cover = Sprites("COVER");
    private readonly Shader _lamp = Sprites("LAMP");
    private readonly Shader _layShadows = new(Shaders.ScreenVertex, Shaders.LayShadows);
    private readonly Shader _grade = new(Shaders.ScreenVertex, Shaders.Grade);
    private readonly Shader _gradeByLamps = new(Shaders.ScreenVertex, Shaders.Grade, "LAMPS");
    private readonly Surface _shadows = new(1, Gl.Linear);
    private readonly Surface _lamps = new(2, Gl.Linear);
    private readonly Surface _world = new(3, Gl.Nearest);
    private readonly SpriteBatch _batch = new();
    private readonly uint _noCorners = Rlgl.LoadVertexArray();
    private int _width;
    private int _height;

    public int LongestAtlasSide => _atlas.LongestSide;

    public bool CoarseShadows { get; set; }

    public bool GrowAtlas(int width, int height) => _atlas.Grow(width, height);

    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba) =>
        _atlas.Write(level, x, y, width, height, rgba);

    public void Draw(Frame frame, int width, int height)
    {
        _width = width;
        _height = height;
        Rlgl.DisableBackfaceCulling(); // a mirrored sprite shows its back
        _batch.Send(frame.Sprites);
        bool hasWorld = frame.Runs is [{ Pass: < Pass.Marks }, ..];
        if (hasWorld)
            DrawWorld(frame);
        else
            ToScreen();
        if (!hasWorld)
            Clear(frame.Background);
        DrawRuns(frame, Pass.Marks);
        Leave();
    }

    public void Dispose()
    {
        IDisposable[] parts = [_plain, _effects, _raised, _cover, _lamp, _layShadows, _grade, _gradeByLamps, _shadows, _lamps, _world];
        foreach (IDisposable part in parts)
            part.Dispose();
        _batch.Dispose();
        _atlas.Dispose();
        Rlgl.UnloadVertexArray(_noCorners);
    }

    private static Shader Sprites(params string[] switches) => new(Shaders.SpriteVertex, Shaders.Sprite, switches);

    private static void Clear(Colour colour)
    {
        Rlgl.ClearColor((byte)colour.Bits, (byte)(colour.Bits >> 8), (byte)(colour.Bits >> 16), byte.MaxValue);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>As the library expects to find things.</summary>
    private static void Leave()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Gl.Blend(Gl.One, Gl.OneLessSourceAlpha);
    }

    private static bool Has(Frame frame, Pass pass)
    {
        foreach (ref readonly Frame.Run run in frame.Runs)
            if (run.Pass == pass)
                return true;
        return false;
    }

    private void DrawWorld(Frame frame)
    {
        bool shadows = Has(frame, Pass.Shadow);
        bool lamps = frame.AmbientLight != AmbientLight.Noon && Has(frame, Pass.Light);
        int shadowGrain = CoarseShadows ? 4 : 2;
        _shadows.Begin(_width / shadowGrain, _height / shadowGrain, Colour.Clear);
        DrawRuns(frame, Pass.Shadow);
        if (lamps)
        {
            _lamps.Begin(_width / 4, _height / 4, Colour.Clear);
            DrawRuns(frame, Pass.Light);
        }
        _world.Begin(_width, _height, frame.Background);
        DrawRuns(frame, Pass.Floor);
        if (shadows)
            Cover(_layShadows, default, Gl.Zero, Gl.SourceColour);
        DrawRuns(frame, Pass.Things);
        DrawRuns(frame, Pass.Above);
        DrawRuns(frame, Pass.Glow);
        ToScreen();
        Cover(lamps ? _gradeByLamps : _grade, new Vector4(frame.AmbientLight.Ambient, 1), Gl.One, Gl.Zero);
    }

    private void ToScreen()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, _width, _height);
    }

    private void Cover(Shader shader, Vector4 value, int drawn, int below)
    {
        Gl.Blend(drawn, below);
        shader.Use(new View(0, 1, 1, -1), value);
        Rlgl.EnableVertexArray(_noCorners);
        Rlgl.DrawVertexArray(0, 3);
    }

    private void DrawRuns(Frame frame, Pass pass)
    {
        _atlas.Bind();
        Gl.Blend(
            Gl.One,
            pass switch
            {
                Pass.Shadow or Pass.Light => Gl.One,
                Pass.Glow => Gl.OneLessSourceColour,
                _ => Gl.OneLessSourceAlpha,
            }
        );
        foreach (ref readonly Frame.Run run in frame.Runs)
        {
            if (run.Pass != pass)
                continue;
            Shader shader = run switch
            {
                { Pass: Pass.Shadow } => _cover,
                { Pass: Pass.Light } => _lamp,
                { Raised: true } => _raised,
                _ => run.HasEffects ? _effects : _plain,
            };
            shader.Use(run.View, run.Raised ? OnRaisedFloor : OnGround);
            if (run.Clip != Clip.None)
                ClipTo(run.Clip);
            _batch.Draw(run.Start, run.Count);
            Rlgl.DisableScissorTest();
        }
    }

    private void ClipTo(Clip clip)
    {
        var screen = new Vector2(_width, _height);
        Vector2 least = Vector2.Round(Vector2.Clamp(clip.Least, default, screen));
        Vector2 size = Vector2.Round(Vector2.Clamp(clip.Most, default, screen)) - least;
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)least.X, (int)least.Y, (int)size.X, (int)size.Y);
    }

    /// <summary>A picture to draw into, which the shaders find on a texture slot of its own.</summary>
    private sealed class Surface(int slot, int filter) : IDisposable
    {
        private uint _buffer;
        private uint _texture;
        private (int, int) _size;

        public void Begin(int width, int height, Colour colour)
        {
            width = Math.Max(1, width);
            height = Math.Max(1, height);
            if (_size != (width, height))
                Make(width, height);
            Rlgl.EnableFramebuffer(_buffer);
            Rlgl.Viewport(0, 0, width, height);
            Clear(colour);
        }

        public void Dispose()
        {
            if (_buffer == 0)
                return;
            Rlgl.UnloadFramebuffer(_buffer);
            Rlgl.UnloadTexture(_texture);
        }

        private void Make(int width, int height)
        {
            Dispose();
            _size = (width, height);
            _buffer = Rlgl.LoadFramebuffer();
            _texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
            Rlgl.FramebufferAttach(_buffer, _texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.EnableTexture(_texture);
            Gl.Sample(filter, filter);
            Rlgl.ActiveTextureSlot(0);
        }
    }
}
