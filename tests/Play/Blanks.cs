namespace Marivos.Tests;

/// <summary>Everything is drawn as in a window, and nothing has to be baked for it.</summary>
internal sealed class Blanks() : PictureCache("")
{
    protected override string? KeyOf(Recipe recipe) => null;

    protected override Bitmap Bake(Recipe recipe, float seenWith) => new(8, 8) { Density = 8, Shadow = new Bitmap(8, 8) };
}
