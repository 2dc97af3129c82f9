/*
 * Forwards calls that name a currency to the shared Listen, Leave and PlayPropertyAnima, which
 * take a Currency. A counter signs on with a Listen method and off with the Remove method of the
 * same name, and the matching Play method sends a change to that currency. The pairs must stay
 * matched, or a counter would be signed off from a currency it never joined.
 */
namespace Marivos;

// Each currency by its own name. The counters and whoever tells them go by the Currency.
public sealed partial class PropertyAnimaManager
{
    public void ListenDiamondPropertyChanged(Action<PropertyChange, bool> counter) => Listen(Currency.Diamond, counter);

    /// <summary>
    /// Emp in a method name stands for Currency.Certificate here, and Invest for
    /// Currency.PortPoint.
    /// </summary>
    public void ListenEmpPropertyChanged(Action<PropertyChange, bool> counter) => Listen(Currency.Certificate, counter);

    public void ListenCoinPropertyChanged(Action<PropertyChange, bool> counter) => Listen(Currency.Coin, counter);

    public void ListenInvestPropertyChanged(Action<PropertyChange, bool> counter) => Listen(Currency.PortPoint, counter);

    public void RemoveDiamondPropertyChanged(Action<PropertyChange, bool> counter) => Leave(Currency.Diamond, counter);

    public void RemoveEmpPropertyChanged(Action<PropertyChange, bool> counter) => Leave(Currency.Certificate, counter);

    public void RemoveCoinPropertyChanged(Action<PropertyChange, bool> counter) => Leave(Currency.Coin, counter);

    public void RemoveInvestPropertyChanged(Action<PropertyChange, bool> counter) => Leave(Currency.PortPoint, counter);

    /// <summary>
    /// The name without a prefix means diamonds. Passing a Currency first picks the three-argument
    /// overload, so this doesn't call itself.
    /// </summary>
    public void PlayPropertyAnima(PropertyChange change, bool animate) => PlayPropertyAnima(Currency.Diamond, change, animate);

    public void PlayEmpPropertyAnima(PropertyChange change, bool animate) => PlayPropertyAnima(Currency.Certificate, change, animate);

    public void PlayCoinPropertyAnima(PropertyChange change, bool animate) => PlayPropertyAnima(Currency.Coin, change, animate);

    public void PlayInvestPropertyAnima(PropertyChange change, bool animate) => PlayPropertyAnima(Currency.PortPoint, change, animate);
}
