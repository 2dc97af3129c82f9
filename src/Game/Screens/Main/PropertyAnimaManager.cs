namespace Marivos;

/// <summary>Tells the counters on all screens to show their balance: at once, or with a movement when flying goods land.</summary>
public sealed class PropertyAnimaManager : Manager<PropertyAnimaManager>
{
    private Action<PropertyChange, bool>? _diamondPropertyChanged;
    private Action<PropertyChange, bool>? _empPropertyChanged;
    private Action<PropertyChange, bool>? _coinPropertyChanged;
    private Action<PropertyChange, bool>? _InvestPropertyChanged;

    public void ListenDiamondPropertyChanged(Action<PropertyChange, bool> callback) => _diamondPropertyChanged += callback;

    public void ListenEmpPropertyChanged(Action<PropertyChange, bool> callback) => _empPropertyChanged += callback;

    public void ListenCoinPropertyChanged(Action<PropertyChange, bool> callback) => _coinPropertyChanged += callback;

    public void ListenInvestPropertyChanged(Action<PropertyChange, bool> callback) => _InvestPropertyChanged += callback;

    public void RemoveDiamondPropertyChanged(Action<PropertyChange, bool> callback) => _diamondPropertyChanged -= callback;

    public void RemoveEmpPropertyChanged(Action<PropertyChange, bool> callback) => _empPropertyChanged -= callback;

    public void RemoveCoinPropertyChanged(Action<PropertyChange, bool> callback) => _coinPropertyChanged -= callback;

    public void RemoveInvestPropertyChanged(Action<PropertyChange, bool> callback) => _InvestPropertyChanged -= callback;

    /// <summary>Diamonds.</summary>
    public void PlayPropertyAnima(PropertyChange change, bool animate) => _diamondPropertyChanged?.Invoke(change, animate);

    public void PlayEmpPropertyAnima(PropertyChange change, bool animate) => _empPropertyChanged?.Invoke(change, animate);

    public void PlayCoinPropertyAnima(PropertyChange change, bool animate) => _coinPropertyChanged?.Invoke(change, animate);

    public void PlayInvestPropertyAnima(PropertyChange change, bool animate) => _InvestPropertyChanged?.Invoke(change, animate);
}
