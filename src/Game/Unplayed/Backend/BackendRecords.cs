/*
 * Holds the data that travels to and from the backend. The serializer makes the JSON records
 * through their parameterless constructors and then sets the properties it finds, so a member that
 * is missing from an answer keeps the constructor's value, unless it is marked as required. The
 * two update classes go the other way: a caller fills in what shall change, the sender asks
 * Nothing() first, and then the filled members are written into a dictionary or a form. PaperFile
 * brings the files that go along with a book's changes.
 */
using System.Text.Json.Serialization;
using Brisvale.Web;

namespace Marivos.Backend;

/// <summary>An entry of the user's library. What its numbers and time stamps mean is the backend's affair.</summary>
public sealed record Book(string? Id, string? Name, int Version, string? Description, string? Extends, long UpdatedAt, long CreatedAt)
{
    [JsonConstructor]
    public Book()
        : this(null, null, 0, null, null, 0, 0) { }

    /// <summary>
    /// Stays an empty list when the answer names no files. A null in its place is refused by
    /// BackendJson, which respects the nullable annotations.
    /// </summary>
    public List<Paper> Files { get; init; } = [];

    public override string ToString() =>
        $"Id: {Id}, Name: {Name}, Version: {Version}, Description: {Description}, Extends: {Extends}, "
        + $"UpdatedAt: {UpdatedAt}, CreatedAt: {CreatedAt}, Files: {Files}";

    /// <summary>A file of a book, as the backend keeps it.</summary>
    public sealed record Paper(string? Name, long Length, string? Url, string? Sha2, string? ContentType, long UpdatedAt, long CreatedAt)
    {
        [JsonConstructor]
        public Paper()
            : this(null, 0, null, null, null, 0, 0) { }

        public override string ToString() =>
            $"Name: {Name}, Length: {Length}, Url: {Url}, Sha2: {Sha2}, ContentType: {ContentType}, "
            + $"UpdatedAt: {UpdatedAt}, CreatedAt: {CreatedAt}";
    }
}

public sealed record UserProfile(string? Uid, string? ExtId, string? Name, int State, string? Bio, long CreatedAt)
{
    /// <summary>
    /// The ids and the name fall back to empty texts here, where Book falls back to null; of the
    /// texts only Bio does so.
    /// </summary>
    [JsonConstructor]
    public UserProfile()
        : this("", "", "", 0, null, 0) { }

    public override string ToString() => $"Uid: {Uid}, ExtId: {ExtId}, Name: {Name}, State: {State}, Bio: {Bio}, CreatedAt: {CreatedAt}";
}

/// <summary>
/// Both members must be in the JSON. Reading throws without them, so the constructor's empty texts
/// never stand in for a missing one.
/// </summary>
public sealed record CustomToken([property: JsonRequired] string Uid, [property: JsonRequired] string Token)
{
    [JsonConstructor]
    public CustomToken()
        : this("", "") { }

    /// <summary>Without the token, which would let whoever reads a log sign in.</summary>
    public override string ToString() => $"Uid: {Uid}, Token: ***";
}

/// <summary>A file to send with a book: its bytes, or where they lie.</summary>
public readonly struct PaperFile(string fileName, byte[]? data, string? filePath, string? contentType)
{
    public string FileName => fileName;
    public byte[]? Data => data;
    public string? FilePath => filePath;
    /// <summary>
    /// Falls back to the type for plain bytes, which is what CreateFromFile ends with unless its
    /// caller names one.
    /// </summary>
    public string ContentType => contentType ?? "application/octet-stream";

    /// <summary>
    /// Without a given type it goes by the extension of the name; the bytes are not looked into.
    /// </summary>
    public static PaperFile CreateFromData(string fileName, byte[] data, string? contentType = null) =>
        new(fileName, data, null, contentType ?? Extensions.GetMineTypeFromFileExtension(Path.GetExtension(fileName)));

    /// <summary>
    /// Keeps only the path. The bytes are read when the book is sent, so the file must still be
    /// there then.
    /// </summary>
    public static PaperFile CreateFromFile(string filePath, string? contentType = null) =>
        new(Path.GetFileName(filePath), null, filePath, contentType);

    public override string ToString() => $"FileName: {FileName}, Data: {Data}, ContentType: {ContentType}";
}

public interface INothing
{
    /// <summary>Whether the command would change nothing.</summary>
    bool Nothing();
}

/// <summary>What is null or negative stays as the backend has it.</summary>
public sealed class UpdateUserBookCommand : INothing
{
    public string? Name { get; set; }
    /// <summary>
    /// Starts below zero because 0 is a version that can be sent.
    /// </summary>
    public int Version { get; set; } = -1;
    public string? Description { get; set; }
    public string? Extends { get; set; }
    public List<string>? DeleteFiles { get; set; }

    /// <summary>
    /// Counts the very entries that would be sent, so a member added to ToDictionary is covered
    /// here too.
    /// </summary>
    public bool Nothing() => ToDictionary().Count == 0;

    /// <summary>
    /// Only null leaves a text out; an empty one is sent. An empty DeleteFiles is left out like
    /// null. Name "Log" with Version 0 gives two entries, name and version.
    /// </summary>
    public Dictionary<string, object> ToDictionary()
    {
        Dictionary<string, object> changes = [];
        if (Name != null)
            changes["name"] = Name;
        if (Version >= 0)
            changes["version"] = Version;
        if (Description != null)
            changes["description"] = Description;
        if (Extends != null)
            changes["extends"] = Extends;
        if (DeleteFiles is [_, ..])
            changes["deleteFiles"] = DeleteFiles;
        return changes;
    }

    public override string ToString() =>
        $"Name: {Name}, Version: {Version}, Description: {Description}, Extends: {Extends}, DeleteFiles: {DeleteFiles}";
}

/// <summary>What is null or negative stays as the backend has it.</summary>
public sealed class UpdateUserProfile : INothing
{
    public string? Name;
    public string? Bio;
    public int State = -1;
    public string? FcmToken;
    public string? AvatarFilePath;

    /// <summary>
    /// Tests the fields one by one, so a new field must be added here and in IntoForm, or a change
    /// to it alone would never be posted.
    /// </summary>
    public bool Nothing() => Name == null && Bio == null && State < 0 && FcmToken == null && AvatarFilePath == null;

    public async Task IntoForm(MultipartFormData form)
    {
        if (Name != null)
            form.AddField("name", Name);
        if (Bio != null)
            form.AddField("bio", Bio);
        if (State >= 0)
            form.AddField("state", State);
        if (FcmToken != null)
            form.AddField("fcmToken", FcmToken);
        if (AvatarFilePath == null)
            return;
        // An empty file throws here, after the other fields are in the form, but the caller awaits
        // this method before it posts, so no half-filled form goes out.
        byte[] photo = await Extensions.ReadAllBytesAsync(AvatarFilePath);
        if (photo.Length == 0)
            throw new RequestStateException("Photo file read error.");
        form.AddBinaryData("photo", photo, Path.GetFileName(AvatarFilePath), "image/*");
    }

    public override string ToString() =>
        $"Name: {Name}, Bio: {Bio}, State: {State}, FcmToken: {FcmToken}, AvatarFilePath: {AvatarFilePath}";
}
