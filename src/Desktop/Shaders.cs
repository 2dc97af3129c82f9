using System.Text;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>A program for the graphics card. The atlas, the shadows, the lamps and the world lie on its textures 0 to 3.</summary>
internal sealed unsafe class Shader : IDisposable
{
    private readonly uint _id;
    private readonly int _view;
    private readonly int _value;

    public Shader(string vertex, string fragment, params string[] switches)
    {
        string head = "#version 330\n" + string.Concat(switches.Select(name => $"#define {name}\n"));
        fixed (
            byte* first = Text(head + vertex),
                second = Text(head + Shaders.Shared + fragment)
        )
            _id = Rlgl.LoadShaderCode((sbyte*)first, (sbyte*)second);
        if (_id == 0 || _id == Rlgl.GetShaderIdDefault())
            throw new StartupError("The graphics driver refuses the game's shaders. Marivos needs OpenGL 3.3.");
        _view = Find("view");
        _value = Find("value");
        Rlgl.EnableShader(_id);
        string[] textures = ["atlas", "shadows", "lamps", "world"];
        for (int slot = 0; slot < textures.Length; slot++)
            Rlgl.SetUniform(Find(textures[slot]), &slot, (int)ShaderUniformDataType.Int, 1);
    }

    public void Use(View view, Vector4 value)
    {
        var toScreen = new Vector4(2 / view.Width, -2 / view.Height, -1 - 2 * view.Left / view.Width, 1 + 2 * view.Top / view.Height);
        Rlgl.EnableShader(_id);
        Rlgl.SetUniform(_view, &toScreen, (int)ShaderUniformDataType.Vec4, 1);
        Rlgl.SetUniform(_value, &value, (int)ShaderUniformDataType.Vec4, 1);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(_id);

    private static byte[] Text(string text) => Encoding.ASCII.GetBytes(text + "\0");

    private int Find(string name)
    {
        fixed (byte* text = Text(name))
            return Rlgl.GetLocationUniform(_id, (sbyte*)text);
    }
}

/// <summary>
/// Switches leave out what a run does not need. Without a graphics card <see cref="FramePainter"/> does the same: change both.
/// </summary>
internal static class Shaders
{
    public const string Shared = """
        uniform sampler2D atlas, shadows, lamps, world;
        uniform vec4 value;
        out vec4 colour;

        // Shadows and lamps are added up at half their strength, so that a byte holds sums up to 2.
        // However many shadows meet, they make no more than one deep one, and the floor keeps its colour.
        vec3 shaded(float sum) {
            float depth = 0.78 * (1.0 - exp(sum * (-2.0 * 1.05 / 0.78)));
            return 1.0 - depth * (1.0 - vec3(0x5c, 0x3d, 0x66) / 255.0);
        }

        """;

    public const string SpriteVertex = """
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 texel;
        layout(location = 2) in vec4 cornerTint;
        layout(location = 3) in vec4 cornerWash;
        layout(location = 4) in vec2 cornerGreyAndBand;
        uniform vec4 view;   // scale and offset from the run's view to the screen
        uniform sampler2D atlas;
        out vec2 at, onScreen, greyAndBand;
        out vec4 tint, wash;
        void main() {
            at = texel / textureSize(atlas, 0);
            tint = cornerTint;
            wash = cornerWash;
            greyAndBand = cornerGreyAndBand;
            gl_Position = vec4(place * view.xy + view.zw, 0.0, 1.0);
            onScreen = gl_Position.xy * 0.5 + 0.5;
        }
        """;

    public const string Sprite = """
        in vec2 at, onScreen, greyAndBand;
        in vec4 tint, wash;
        void main() {
            colour = texture(atlas, at) * tint;
        #ifdef EFFECTS
            colour.rgb = mix(colour.rgb, vec3(dot(colour.rgb, vec3(0.30, 0.59, 0.11))), greyAndBand.x);
            colour.rgb = mix(colour.rgb, wash.rgb * colour.a, wash.a);
            const float brightness = 0.317, gloss = 0.366;
            float shine = smoothstep(0.0, 1.0, 1.0 - abs(greyAndBand.y));
            colour.rgb += shine * brightness * mix(vec3(colour.a), colour.rgb * 3.5, gloss);
        #endif
        #ifdef RAISED
            colour.rgb *= shaded(texture(shadows, onScreen).g);
        #endif
        #ifdef COVER
            colour = colour.a * value;
        #endif
        #ifdef LAMP
            colour *= 0.5;
        #endif
        }
        """;

    public const string ScreenVertex = """
        out vec2 at;
        void main() {
            at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
            gl_Position = vec4(at * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    public const string LayShadows = """
        in vec2 at;
        void main() { colour = vec4(shaded(texture(shadows, at).r), 1.0); }
        """;

    public const string Grade = """
        in vec2 at;
        void main() {
            vec3 seen = texture(world, at).rgb;
        #ifdef LAMPS
            seen *= value.rgb + texture(lamps, at).rgb * 2.0;
            vec3 over = max(seen - 0.8, 0.0);   // bright places bend softly instead of burning out
            seen += 0.2 * (1.0 - exp(over * -5.0)) - over;
        #else
            seen *= value.rgb;
        #endif
            // A breath of sun from the upper left, and a soft frame.
            vec2 fromSun = vec2(at.x, 1.0 - at.y), fromMiddle = at - 0.5;
            float sun = 0.10 * exp(-dot(fromSun * fromSun, vec2(2.2, 2.8)));
            float far = dot(fromMiddle, fromMiddle) * 2.0;
            seen += (1.0 - seen) * sun * vec3(1.0, 0.82, 0.45);
            colour = vec4(seen * (1.0 - 0.208 * far * far * vec3(1.0, 1.0, 0.75)), 1.0);
        }
        """;
}
