namespace Marivos;

/// <summary>Where the backup lies. The first is a folder and the second a WebDAV server; the third is not offered.</summary>
public enum FirebaseAccount
{
    Unknown,
    Google,
    Facebook,
    Apple,
}

/// <summary>The kinds of account as the saved game knows them.</summary>
public static class ProviderIds
{
    public const string Folder = "folder.marivos";
    public const string WebDav = "webdav.marivos";

    public static FirebaseAccount AccountOf(string? providerId) =>
        providerId switch
        {
            Folder => FirebaseAccount.Google,
            WebDav => FirebaseAccount.Facebook,
            _ => FirebaseAccount.Unknown,
        };
}

public sealed record FirebaseAccountInfo(string Uid, string DisplayName, string ProviderId, string? PhotoUrl = null)
{
    public string? Email { get; init; }
    public FirebaseAccount AccountType => ProviderIds.AccountOf(ProviderId);

    public override string ToString() => $"Uid: {Uid}, DisplayName: {DisplayName}, ProviderId: {ProviderId}, PhotoUrl: {PhotoUrl}";
}

/// <summary>A pushed message.</summary>
public sealed class FirebaseMessage
{
    public string? MessageId;
    public string? MessageType;
    public string? SenderId;
    public string? From;
    public string? To;
    public Dictionary<string, string> Data = [];
    public int Ttl;
    public long SentTime;

    public override string ToString() =>
        $"MessageId: {MessageId}, MessageType: {MessageType}, SenderId: {SenderId}, From: {From}, To: {To}, "
        + $"Data: {Data}, Ttl: {Ttl}, SentTime: {SentTime}";
}

public interface IFirebaseCallback
{
    /// <param name="message">The id of a text that says why.</param>
    void OnLoginFailed(string message);
    void OnLoginCancel(string message);
    void OnLoginSuccessful(FirebaseAccount account);
    void OnAccountToken(string token);
    void OnFirebaseMessage(FirebaseMessage message);
}
