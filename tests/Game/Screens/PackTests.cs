namespace Marivos.Tests;

public sealed class PackTests
{
    [Theory, InlineData(0.25f, 1), InlineData(1f, 2)]
    public void A_double_click_buys_one_pack_and_a_second_thought_another(float pause, int packs)
    {
        const int Purse = 1000;
        using var game = new Aboard(5, before: save => save.PropertySaveData.Diamond = Purse);
        game.Robot.Get<ShopPanelUIExecutor>().Show(GoodsType.Oil);
        game.Robot.Run(1.5f);
        List<PayItem> cards = game.Robot.Get<Stage>().Canvas.All<PayItem>();
        PayItem card = cards.First(card => card.Product is { GoodsType: GoodsType.Oil, CostType: not CostType.Ad });
        Vector2 pixel = game.Robot.Reach(card.payBtn)!.Value;
        for (int click = 0; click < 2; click++)
        {
            game.Robot.Step(new Input(pixel, true));
            game.Robot.Step(new Input(pixel, false));
            game.Robot.Run(pause);
        }
        Assert.Equal(Purse - packs * (int)card.Product.Price, game.Save.GetDiamond());
    }
}
