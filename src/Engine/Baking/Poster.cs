using System.Reflection;
using SkiaSharp;

namespace Marivos.Engine;

/// <summary>A finished picture that ships as a file, for what must be seen before anything could be baked.</summary>
public sealed class Poster(Assembly content, string name) : Recipe
{
    public override Bitmap Bake()
    {
        using Stream file = content.GetManifestResourceStream(name) ?? throw new KeyNotFoundException($"There is no poster \"{name}\"");
        using SKCodec codec = SKCodec.Create(file);
        return Bitmap.Decode(codec, $"The poster \"{name}\"");
    }
}
