using Brisvale;
using Vandrel.Identifier;

namespace Marivos;

/// <summary>What the player has typed. No record, which would print the password wherever it is logged.</summary>
public sealed class PlaceForm(string address, string user = "", string password = "")
{
    public string Address => address;
    public string User => user;
    internal string Password => password;
}

/// <summary>Signing in is showing that a place can keep a backup. The password lives in the open place, for this sitting only.</summary>
public sealed class PlaceSignIn : Manager<PlaceSignIn>
{
    /// <summary>The place is the player's own, so one name will do; and two computers must use the same to meet.</summary>
    public const string UserId = "captain";

    private Place? _place;

    /// <summary>To be filled before signing in.</summary>
    public PlaceForm Form { get; set; } = new("");
    public FirebaseAccountInfo? Account { get; private set; }

    public FirebaseStorageMgr Storage =>
        field ??= new FirebaseStorageMgr(
            System.TransferFolder,
            usesWorker: System is not NoSystem { HasWorker: false },
            new MachineTime(Get<Clock>())
        );

    private ISystemServices System => Get<ISystemServices>();
    private QuarnFirebase Receiver => Get<FirebaseCore>().CurrentQuarn;

    /// <summary>The storage reports from its worker; the game hears of it in a later frame, in the same order.</summary>
    public LoadCallback OnMainThread(LoadCallback callback)
    {
        MainThread main = Get<MainThread>();
        return (state, result) => main.Post(_ => callback(state, result), null);
    }

    public void Login(string providerId)
    {
        PlaceForm form = Form;
        Form = new PlaceForm(form.Address, form.User);
        if (Open(providerId, form, out PlaceFault why) is not { } place)
        {
            Receiver.OnLoginFailed(BackupFaults.TextOf(why));
            return;
        }
        Storage.Probe(place, OnMainThread(Probed));

        void Probed(LoadState state, LoadResult result)
        {
            if (state == LoadState.Success)
            {
                Use(place, new FirebaseAccountInfo(UserId, place is FolderPlace folder ? folder.Name : form.User, providerId));
                Receiver.OnLoginSuccessful(providerId);
                return;
            }
            place.Dispose();
            if (BackupFaults.IsCancelled(result))
                Receiver.OnLoginCancel("");
            else
                Receiver.OnLoginFailed(BackupFaults.TextOf(result));
        }
    }

    /// <summary>At the start. A folder is simply there again; a server waits for its password.</summary>
    public void Resume(FirebaseUserInfo known)
    {
        if (
            known.ProviderId == ProviderIds.Folder
            && Open(known.ProviderId, new PlaceForm(known.Address ?? ""), out _) is FolderPlace folder
        )
            Use(folder, new FirebaseAccountInfo(UserId, folder.Name, known.ProviderId));
    }

    public void Logout() => Use(null, null);

    protected override void Disposeable(bool disposing) => _place?.Dispose();

    /// <returns>None for an address that must not be tried.</returns>
    private Place? Open(string providerId, PlaceForm form, out PlaceFault why)
    {
        string computer = Get<DeviceIdentifier>().RequestIdentifier().Id[..8];
        why = default;
        try
        {
            return providerId == ProviderIds.Folder
                ? new FolderPlace(form.Address, Get<Store>().Folder ?? System.TransferFolder) { Computer = computer }
                : new WebDavPlace(form.Address, form.User, form.Password) { Computer = computer };
        }
        catch (PlaceException fault)
        {
            why = fault.Fault;
            return null;
        }
    }

    private void Use(Place? place, FirebaseAccountInfo? account)
    {
        _place?.Dispose();
        Storage.Place = _place = place;
        Storage.ForgetSaveList();
        Account = account;
    }

    private sealed class MachineTime(Clock clock) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => clock.WallTime.ToUniversalTime();
    }
}
