namespace Marivos.Engine;

// Only a start can show that a saved game works. Until it has, nothing reaches the disk, and an earlier copy can take its place.
public sealed partial class Store
{
    /// <summary>The values as they were when the trial began.</summary>
    private KeyValuePair<string, StoredValue>[]? _onTrial;

    public StoreOrigin Origin => _file?.Origin ?? StoreOrigin.Newest;

    /// <summary>No file is touched from now on, until the trial is passed.</summary>
    public void BeginTrial()
    {
        _writing.Wait();
        _onTrial = [.. _values];
    }

    /// <summary>What was on trial becomes the copy of the last good start.</summary>
    public void PassTrial()
    {
        bool isNewPlayer = _onTrial is [] && Origin == StoreOrigin.Newest;
        _file?.Prove(_onTrial!);
        _onTrial = null;
        if (isNewPlayer)
            return;
        _changed = true;
        Flush();
    }

    /// <summary>Gives way to the next older copy. False, and empty, if there is none.</summary>
    public bool FailTrial(string why)
    {
        _file?.Reject(why);
        Dictionary<string, StoredValue>? earlier = _file?.Read();
        ReportFaults();
        Take(earlier ?? []);
        return earlier != null;
    }

    /// <summary>What was on trial, as a store without a file.</summary>
    public Store CopyOfTrial()
    {
        var copy = new Store();
        copy.Take(_onTrial!);
        return copy;
    }

    /// <summary>Puts the values of another store on trial in place of its own.</summary>
    public void BeginTrial(Store other)
    {
        Take(other._values);
        BeginTrial();
    }

    private void Take(IEnumerable<KeyValuePair<string, StoredValue>> values)
    {
        _promised.Clear();
        _values.Clear();
        foreach ((string key, StoredValue value) in values)
            _values[key] = value;
    }

    private void ReportFaults()
    {
        while (_file?.Faults.TryDequeue(out string? fault) == true)
            Log.Error(fault!);
    }
}
