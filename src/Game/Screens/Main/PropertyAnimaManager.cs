namespace Marivos;

/// <summary>Tells the counters on all screens to show their balance: at once, or with a movement when flying goods land.</summary>
public sealed partial class PropertyAnimaManager : Manager<PropertyAnimaManager>
{
    private readonly Dictionary<Currency, Action<PropertyChange, bool>?> _counters = [];

    public void Listen(Currency currency, Action<PropertyChange, bool> counter) =>
        _counters[currency] = _counters.GetValueOrDefault(currency) + counter;

    public void Leave(Currency currency, Action<PropertyChange, bool> counter) =>
        _counters[currency] = _counters.GetValueOrDefault(currency) - counter;

    public void PlayPropertyAnima(Currency currency, PropertyChange change, bool animate) =>
        _counters.GetValueOrDefault(currency)?.Invoke(change, animate);
}
