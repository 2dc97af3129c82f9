namespace Brisvale;

/// <summary>Why a place can't be used. The numbers are those that a <see cref="LoadResult"/> reports.</summary>
public enum PlaceFault
{
    /// <summary>No answer, or none that makes sense. Nothing is known about what lies there.</summary>
    Unreachable = -13000,

    /// <summary>The place has answered, and the object is not in it.</summary>
    Missing = -13010,

    /// <summary>More than the last folder of the address would have to be made.</summary>
    NoFolder = -13011,

    /// <summary>Something answers at the address, but it can't keep a backup.</summary>
    Unsuited = -13012,
    Full = -13013,

    /// <summary>It answers and can't do what it is asked: overloaded, out of order, or full without saying so.</summary>
    Unable = -13014,

    /// <summary>User or password.</summary>
    Refused = -13020,

    /// <summary>The user is known, and may not do that.</summary>
    Forbidden = -13021,

    /// <summary>Another program holds the object.</summary>
    Locked = -13022,

    /// <summary>Nobody whom this computer trusts vouches for the server.</summary>
    UntrustedCertificate = -13023,
    ExpiredCertificate = -13024,

    /// <summary>It belongs to a server of another name.</summary>
    ForeignCertificate = -13025,

    /// <summary>The server wants no password, but a ticket or a card.</summary>
    ForeignSignIn = -13026,

    /// <summary>The errand's time was up.</summary>
    TooSlow = -13030,

    /// <summary>By the player.</summary>
    Cancelled = -13040,

    /// <summary>Not even tried, like the next two: it is no https address.</summary>
    BadAddress = -13050,

    /// <summary>A user name, a query or a fragment.</summary>
    CrowdedAddress = -13051,

    /// <summary>No full path, or one within the game's own data.</summary>
    BadFolder = -13052,
}

public sealed class PlaceException(PlaceFault fault, string message, Exception? cause = null) : IOException(message, cause)
{
    public PlaceFault Fault => fault;
}
