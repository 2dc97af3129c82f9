namespace Marivos.Tests;

public sealed class ServiceOrderTests
{
    /// <summary>All others may stand anywhere. In a frame the ship goes on first, and an event is drawn by the way that is left then.</summary>
    [Theory]
    [InlineData(typeof(SailingManager), typeof(EventManager))]
    public void A_service_that_goes_by_what_another_did_in_the_same_frame_comes_after_it(Type first, Type then)
    {
        using var robot = new HeadlessRobot();
        List<Type> order = [.. robot.Get<MarivosDispatcher>().ThisScope.Services.Select(service => service.GetType())];
        Assert.InRange(order.IndexOf(first), 0, order.IndexOf(then));
    }
}
