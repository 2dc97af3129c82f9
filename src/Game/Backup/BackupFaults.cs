using Brisvale;

namespace Marivos;

/// <summary>Why a transfer has failed, in the player's words.</summary>
public static class BackupFaults
{
    /// <summary>Beside the storage's own numbers.</summary>
    public const int NewerVersion = 1;
    public const int DiskFailed = 2;

    /// <returns>The id of a text.</returns>
    public static string TextOf(LoadResult result) =>
        result.errorCode switch
        {
            LoadResult.ObjectMissing => R.Strings.Setting_fault_missing,
            LoadResult.Refused => R.Strings.Setting_fault_refused,
            LoadResult.Damaged => R.Strings.Setting_fault_damaged,
            LoadResult.Unreachable => R.Strings.Setting_fault_unreachable,
            NewerVersion => R.Strings.Setting_fault_newer,
            _ => R.Strings.Setting_fault_disk,
        };

    /// <summary>The place has answered, so it is known what an upload would replace, though that is no ship to sail.</summary>
    public static bool IsAboutTheCopy(LoadResult result) =>
        result.errorCode is LoadResult.ObjectMissing or LoadResult.Damaged or NewerVersion;
}
