using Marivos.Workshop;

namespace Marivos.Tests;

public sealed class ClayTests
{
    private static ClayRecipe Vase(string colour = "#3fb0ac", float neck = 0.1f) =>
        new(model => model.Lathe(0, 0, 0, 0.02f, Material.Glaze(colour), 0, 0, 0.3f, 0, neck, 1, 0, 1), 40);

    [Fact]
    public void The_same_model_gives_the_same_pixels_and_fingerprint_and_any_change_another()
    {
        Assert.Equal(Vase().Bake().Pixels, Vase().Bake().Pixels);
        Assert.Equal(Vase().Fingerprint(), Vase().Fingerprint());
        Assert.NotEqual(Vase().Fingerprint(), Vase(colour: "#3fb0ad").Fingerprint());
        Assert.NotEqual(Vase().Fingerprint(), Vase(neck: 0.11f).Fingerprint());
    }

    [Fact]
    public void A_thing_stands_on_its_origin_and_its_shadow_falls_to_the_right()
    {
        Bitmap vase = Vase().Bake();
        Assert.InRange(vase.Origin.X, vase.Width / 2f - 1, vase.Width / 2f + 1);
        Assert.InRange(vase.Origin.Y / vase.Density, Projection.CellHeight, Projection.CellHeight + 0.15f);
        Assert.True(vase.Shadow!.Origin.X < vase.Shadow.Width / 2f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(180)]
    public void A_wedge_turns_with_its_place(float yaw)
    {
        Bitmap wedge = new ClayRecipe(model => model.Plate(0, 0, 0, 0.2f, 0.01f, Material.Clay("#3fb0ac"), -1, 0, 1, 0, 1, 3), 40)
        {
            Yaw = yaw,
        }.Bake();
        int highest = Enumerable.Range(0, wedge.Width * wedge.Height).First(i => wedge.Pixels[i * 4 + 3] > 128) % wedge.Width;
        Assert.Equal(yaw == 0, highest > wedge.Origin.X);
    }
}
