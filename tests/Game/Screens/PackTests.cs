namespace Marivos.Tests;

public sealed class PackTests
{
    [Theory, InlineData(0.1f), InlineData(0.25f), InlineData(0.6f), InlineData(1)]
    public void Whoever_taps_on_and_on_where_a_pack_lies_buys_nothing(float pause)
    {
        const int Purse = 1000;
        using var game = new Aboard(5, before: save => save.PropertySaveData.Diamond = Purse);
        game.Robot.Get<ShopPanelUIExecutor>().Show(GoodsType.Oil);
        game.Robot.Run(1.5f);
        List<PayItem> cards = game.Robot.Get<Stage>().Canvas.All<PayItem>();
        PayItem card = cards.First(card => card.Product is { GoodsType: GoodsType.Oil, CostType: not CostType.Ad });
        Vector2 pixel = game.Robot.Reach(card.payBtn)!.Value;
        for (int click = 0; click < 6; click++)
        {
            game.Robot.Step(new Input(pixel, true));
            game.Robot.Step(new Input(pixel, false));
            game.Robot.Run(pause);
        }
        Assert.Equal(Purse, game.Save.GetDiamond());
    }
}
