using Brisvale;

namespace Marivos;

/// <summary>A backup that has arrived, and is whole, readable and not from a later version.</summary>
/// <param name="Records">As a saved game of their own.</param>
public sealed record CopyAshore(Store Records, int Level, DateTime SavedAt)
{
    /// <returns>None if it can't be sailed; the result then says why.</returns>
    public static CopyAshore? From(LoadResult download)
    {
        try
        {
            return Read(download.fdList?.Find(container => container.GetCode() == RemoteGameSavingManager.FormatDataKey));
        }
        catch (Exception fault) when (fault is InvalidDataException or NotSupportedException)
        {
            download.isSuccess = false;
            download.msg = fault.Message;
            download.errorCode = fault is NotSupportedException ? BackupFaults.NewerVersion : LoadResult.Damaged;
            return null;
        }
    }

    private static CopyAshore Read(FormatData? container)
    {
        if (container is not { IsSealed: true })
            throw new InvalidDataException("The copy is not whole.");
        RefuseLaterVersion(container);
        Store records = SaveEntries.Unpack(container);
        PropertySaveData property =
            JsonUtils.ToObject<PropertySaveData>(records[SaveKeys.PropertyPath]) ?? throw new InvalidDataException("The copy has no purse.");
        string stamp = $"{container.GetLastModified()}";
        return new CopyAshore(records, property.Lv, BrisvaleSave.IsTimestamp(stamp) ? BrisvaleSave.GetTime(stamp) : DateTime.UnixEpoch);
    }

    // First of all: what a later version has written may well look damaged to this one.
    private static void RefuseLaterVersion(FormatData container)
    {
        string? version = JsonUtils.ToObject<UserData>(container.GetBox(UserManager.UserDataPath).GetValue())?.Version;
        if (!Utils.IsVersion(version))
            throw new InvalidDataException("The copy names no version.");
        if (Utils.CompareVersion(version!, UserManager.RunningVersion) > 0)
            throw new NotSupportedException($"The copy is from version {version}.");
    }
}
