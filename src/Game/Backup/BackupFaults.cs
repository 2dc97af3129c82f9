using Brisvale;

namespace Marivos;

/// <summary>Why a transfer has failed, and what to do about it, in the player's words.</summary>
public static class BackupFaults
{
    /// <summary>Beside the storage's own numbers.</summary>
    public const int NewerVersion = 1;
    public const int DiskFailed = 2;

    /// <returns>The id of a text.</returns>
    public static string TextOf(LoadResult result) =>
        result.errorCode switch
        {
            LoadResult.Damaged => R.Strings.Setting_fault_damaged,
            NewerVersion => R.Strings.Setting_fault_newer,
            < 0 => TextOf((PlaceFault)result.errorCode),
            _ => R.Strings.Setting_fault_disk,
        };

    /// <returns>The id of a text.</returns>
    public static string TextOf(PlaceFault fault) =>
        fault switch
        {
            PlaceFault.Missing => R.Strings.Setting_fault_missing,
            PlaceFault.NoFolder => R.Strings.Setting_fault_nofolder,
            PlaceFault.Unsuited => R.Strings.Setting_fault_nowebdav,
            PlaceFault.Full => R.Strings.Setting_fault_full,
            PlaceFault.Unable => R.Strings.Setting_fault_unable,
            PlaceFault.Refused => R.Strings.Setting_fault_refused,
            PlaceFault.Forbidden => R.Strings.Setting_fault_forbidden,
            PlaceFault.Locked => R.Strings.Setting_fault_locked,
            PlaceFault.UntrustedCertificate => R.Strings.Setting_fault_untrusted,
            PlaceFault.ExpiredCertificate => R.Strings.Setting_fault_expired,
            PlaceFault.ForeignCertificate => R.Strings.Setting_fault_foreign,
            PlaceFault.ForeignSignIn => R.Strings.Setting_fault_signin,
            PlaceFault.TooSlow => R.Strings.Setting_fault_slow,
            PlaceFault.BadAddress => R.Strings.Setting_fault_address,
            PlaceFault.CrowdedAddress => R.Strings.Setting_fault_crowded,
            PlaceFault.BadFolder => R.Strings.Setting_fault_folder,
            _ => R.Strings.Setting_fault_unreachable,
        };

    /// <summary>By the player, who needs no explanation.</summary>
    public static bool IsCancelled(LoadResult result) => result.errorCode == (int)PlaceFault.Cancelled;

    /// <summary>The place has answered, so it is known what an upload would replace, though that is no ship to sail.</summary>
    public static bool IsAboutTheCopy(LoadResult result) =>
        result.errorCode is LoadResult.ObjectMissing or LoadResult.Damaged or NewerVersion;
}
