namespace Marivos;

/// <summary>A chapter of the album: its pages, each marked from the first sighting until its reward is taken.</summary>
public abstract class AlbumChapter<TKey, TPage> : AbstractExecutor
    where TKey : struct, Enum
    where TPage : CollectionDetail
{
    protected MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    protected AssetsManager Assets => field ??= Get<AssetsManager>();

    protected abstract List<TPage> Pages { get; }
    protected abstract Dictionary<TKey, bool> RedMarks { get; }
    protected abstract CollectedRewardSaveData<TKey> Rewards { get; }

    /// <summary>What is known already first, and among that what has the most stars.</summary>
    protected List<TPage> SortedPages
    {
        get
        {
            Pages.Sort((a, b) => (b.IsUnlocked, b.StarNum, a.Number).CompareTo((a.IsUnlocked, a.StarNum, b.Number)));
            return Pages;
        }
    }

    public bool GetIsHasRedMarkById(TKey id) => PageOf(id)?.RedMark ?? false;

    /// <summary>The mark stays as long as the reward waits.</summary>
    public void ClearRedMarkById(TKey id)
    {
        if (GetIsHasRedMarkById(id) && !Rewards.GetIsCollectedReward(id))
            SetRedMark(id, false);
    }

    protected abstract TPage? PageOf(TKey id);

    protected abstract void SaveRedMarks();

    protected bool ReadRedMark(TKey id)
    {
        if (RedMarks.TryAdd(id, false))
            SaveRedMarks();
        return RedMarks[id];
    }

    protected void SetRedMark(TKey id, bool mark)
    {
        PageOf(id)?.RedMark = mark;
        RedMarks[id] = mark;
        SaveRedMarks();
    }
}
