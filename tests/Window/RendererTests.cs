namespace Marivos.Tests;

[Collection("There is one window at a time")]
public sealed class RendererTests
{
    /// <summary>Shadows, lamps, tints and washes each come in one of the pages, and the whole ship with the main screen in one.</summary>
    [Theory]
    [InlineData(nameof(DeckPages.LiveYoungShip))]
    [InlineData(nameof(DrawingPages.SpriteEffects))]
    [InlineData(nameof(LightPages.ShadowsOnARug))]
    [InlineData(nameof(LightPages.HoldByLamplight))]
    [InlineData(nameof(WidgetPages.Widgets))]
    public void The_processor_paints_what_a_graphics_card_would_draw(string page)
    {
        using var screen = new TwinScreen();
        using Game game = Game.WithoutScene(new Machine(screen, new Silence(), new Store(), GameContent.Assembly).WithGallery());
        Gallery.Open(game, page);
        Pictures pictures = game.Get<Pictures>();
        for (int frame = 0; frame < 60 || pictures.Busy; frame++)
        {
            game.Step(default, 1 / 60f);
            game.Draw();
        }
        (double mean, double greatest) = screen.Difference(game.Frame, square: 8);
        Assert.InRange(mean, 0, 0.8);
        Assert.InRange(greatest, 0, 20);
    }
}
