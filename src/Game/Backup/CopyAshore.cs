using Brisvale;

namespace Marivos;

/// <summary>A backup that has arrived, and is whole, readable and not from a later version.</summary>
/// <param name="Records">As a saved game of their own.</param>
/// <param name="IsPrevious">The newest one is lost or damaged.</param>
public sealed record CopyAshore(Store Records, int Level, int Exp, DateTime SavedAt, bool IsPrevious)
{
    /// <returns>None if it can't be sailed; the result then says why.</returns>
    public static CopyAshore? From(LoadResult download, SaveCheck check)
    {
        try
        {
            FormatData? container = download.fdList?.Find(found => found.GetCode() == RemoteGameSavingManager.FormatDataKey);
            return Read(container, download.isPrevious, check);
        }
        catch (Exception fault) when (fault is InvalidDataException or NotSupportedException)
        {
            download.isSuccess = false;
            download.msg = fault.Message;
            download.errorCode = fault is NotSupportedException ? BackupFaults.NewerVersion : LoadResult.Damaged;
            return null;
        }
    }

    private static CopyAshore Read(FormatData? container, bool isPrevious, SaveCheck check)
    {
        if (container is not { IsSealed: true })
            throw new InvalidDataException("The copy is not whole.");
        RefuseLaterVersion(container);
        Store records = SaveEntries.Unpack(container);
        if (check.Faults(records) is [var fault, ..])
            throw new InvalidDataException(fault.ToString());
        PropertySaveData property =
            JsonUtils.ToObject<PropertySaveData>(records[SavedGame.KeyOf<PropertySaveData>()])
            ?? throw new InvalidDataException("The copy has no purse.");
        // The container has a date, too, but from a clock that nobody has checked.
        Instant savedAt = JsonUtils.ToObject<UserData>(records[UserManager.UserDataPath])?.ExitGameDate ?? default;
        return new CopyAshore(records, property.Lv, property.Exp, savedAt.Time.LocalDateTime, isPrevious);
    }

    // First of all: what a later version has written may well look damaged to this one.
    private static void RefuseLaterVersion(FormatData container)
    {
        var user = new Store { [UserManager.UserDataPath] = container.GetBox(UserManager.UserDataPath).GetValue() };
        if (SaveCheck.IsOfLaterVersion(user))
            throw new NotSupportedException("The copy is from a later version.");
    }
}
