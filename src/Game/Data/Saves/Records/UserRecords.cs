using System.Text.Json.Serialization;

namespace Marivos;

public sealed class UserSettings(int languageFlag)
{
    public int LanguageFlag = languageFlag;
    public bool OpenBgm = true;
    public bool OpenSound = true;
    public bool OpenShake = true;
}

/// <summary>The player as somebody who uses the program, whatever becomes of the liner.</summary>
public sealed class UserData(string firstVersion)
{
    /// <summary>The highest that has run.</summary>
    public string Version = firstVersion;
    public string FirstVersion = firstVersion;

    /// <summary>When the game was last seen running.</summary>
    public Instant ExitGameDate;

    /// <summary>When the ship was last played, and not only started.</summary>
    public Instant LastPlayed;

    /// <summary>Seconds that do not count as that yet.</summary>
    public float PlayedSince;
    public int ShopPayDiamond;

    /// <summary>Owed to the player.</summary>
    public int GiveDiamond;

    /// <summary>The avatar.</summary>
    public string? PersonalID;
    public bool IsShowPersonalTip = true;
    public List<SocialMediaType> GetRewardMediaTypes = [];
    public bool IsShowRate;
    public bool CompleteRate;

    /// <summary>When the player was first seen.</summary>
    public string? MarkDT;

    private DateTime dtMark;

    public bool OldUser() => FirstVersion != UserManager.RunningVersion;

    public DateTime GetDTMark()
    {
        if (dtMark == DateTime.MinValue)
            dtMark = Utils.StoredDateOrNow(MarkDT);
        return dtMark;
    }

    public void SetDTMark()
    {
        if (!string.IsNullOrEmpty(MarkDT))
            return;
        dtMark = TimeSystem.GetLoacalTime();
        MarkDT = Utils.GetDateTimeStr(dtMark);
    }
}

/// <summary>The account that is signed in for the backup.</summary>
public sealed class FirebaseUserInfo
{
    public string? UserId;
    public string? Name;

    /// <summary>Never stored: a saved game is a plain file that anybody at the computer can read.</summary>
    [JsonIgnore]
    public string? Email;
    public string? ProviderId;

    /// <summary>Of the folder or the server. Its password is never stored either.</summary>
    public string? Address;
    public DateTimeEx? ManualUploadDT;
    public DateTimeEx? AutoUploadDT;

    public void Set(string? userId, string? name, string? providerId, string? email)
    {
        UserId = userId;
        Name = name;
        ProviderId = providerId;
        Email = email;
    }
}
