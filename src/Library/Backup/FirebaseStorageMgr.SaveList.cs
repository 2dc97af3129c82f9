using System.Globalization;
using System.Text.Json;

namespace Brisvale;

// Each folder has an index: the time of its writing, then the codes of the saves.
public sealed partial class FirebaseStorageMgr
{
    public const string SaveListName = "SaveList.json";

    /// <summary>The codes known to be in the folder. Only errands touch it.</summary>
    private List<string> _saveList = [];

    public void ForgetSaveList() => Enqueue(null, (_, _) => _saveList = []);

    public void ReadSaveList(string folder, OnReadSaveList listener)
    {
        SaveData? list = null;
        Run(Tell, (place, _) => list = ReadList(place, folder));

        void Tell(LoadState state, LoadResult result)
        {
            if (list == null)
                listener(false, result.msg, null);
            else
                listener(true, "readSaveList Succeed", [list]);
        }
    }

    private static SaveData ReadList(Place place, string folder)
    {
        string?[] stored = JsonSerializer.Deserialize<string?[]>(place.Get($"{folder}/{SaveListName}")) ?? [];
        List<string> entries = [.. stored.OfType<string>().Where(IBox.IsPlainName)];
        return entries is [var first, .. var codes] && BrisvaleSave.IsTimestamp(first)
            ? new SaveData(long.Parse(first, CultureInfo.InvariantCulture), codes)
            : new SaveData(0, entries);
    }

    // Only a list that is missing or is none counts as empty. One that merely didn't arrive must not be written over.
    private static IReadOnlyList<string> ListedCodes(Place place, string folder)
    {
        try
        {
            return ReadList(place, folder).storageList;
        }
        catch (Exception fault) when (fault is PlaceException { Fault: PlaceFault.Missing } or JsonException)
        {
            return [];
        }
    }

    private void AddToList(Place place, string folder, string code)
    {
        _saveList = [.. _saveList.Union([code])];
        UpdateList(place, folder, listed => _saveList = [.. listed.Union(_saveList)]);
    }

    private void StrikeFromList(Place place, string folder, string code)
    {
        _saveList.Remove(code);
        UpdateList(place, folder, listed => [.. listed.Except([code])]);
    }

    /// <summary>Nobody hears of a failure: the save itself is in place, and the next upload writes the list again.</summary>
    private void UpdateList(Place place, string folder, Func<IReadOnlyList<string>, List<string>> change) =>
        Attempt(_ => UpLoadSaveList(place, folder, change(ListedCodes(place, folder))), new LoadResult());

    private void UpLoadSaveList(Place place, string folder, List<string> codes)
    {
        string path = $"{folder}/{SaveListName}";
        if (codes is [])
            place.Delete(path);
        else
            place.Put(path, JsonSerializer.SerializeToUtf8Bytes(codes.Prepend(Library.TimeStamp())));
    }
}
