namespace Marivos;

/// <summary>Why there is no game to play.</summary>
public enum StartRefusal
{
    RunsAlready,
    FolderReadOnly,
    Unreachable,
    LaterVersion,
    StartFails,
}

/// <summary>
/// Chooses what a start begins from, and outlives a start that fails: each sound copy, the newest first, and at last the newest
/// damaged one with its damaged records begun anew.
/// </summary>
public sealed class SaveTrials(Store store)
{
    private Store? _newestDamaged;
    private bool _isMended;
    private bool _anyFailed;

    /// <summary>The id of the sentence that tells the player what has become of the saved game; none if it is the one they left.</summary>
    public string? News =>
        store.Origin switch
        {
            StoreOrigin.EarlierCopy => R.Strings.Save_des_earlier,
            StoreOrigin.Lost => R.Strings.Save_des_anew,
            _ => null,
        };

    /// <summary>Leaves the next candidate on trial in the store, or answers why there is none.</summary>
    public StartRefusal? Choose(SaveCheck check)
    {
        // Nothing outside the process can have touched a store without a file, and it has no other copy.
        if (store.Folder == null || _isMended)
            return _anyFailed ? StartRefusal.StartFails : null;
        bool hasCopy = !_anyFailed || store.FailTrial("The game does not start from it.");
        while (hasCopy && !IsBarred())
        {
            store.BeginTrial();
            List<SaveFault> faults = check.Faults(store);
            if (faults is [])
                return null;
            _newestDamaged ??= store.CopyOfTrial();
            hasCopy = store.FailTrial(string.Join(' ', faults));
        }
        if (IsBarred())
            return store.Origin == StoreOrigin.Unreachable ? StartRefusal.Unreachable : StartRefusal.LaterVersion;
        if (_newestDamaged == null)
            return StartRefusal.StartFails;
        check.Mend(_newestDamaged);
        store.BeginTrial(_newestDamaged);
        _isMended = true;
        return null;
    }

    public void NoteFailure() => _anyFailed = true;

    private bool IsBarred() => store.Origin is StoreOrigin.Unreachable or StoreOrigin.LaterVersion || SaveCheck.IsOfLaterVersion(store);
}
