using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Brisvale;

namespace Marivos.Tests;

public sealed class PlaceTests
{
    private const string Save = "users/ann/Log.fd";

    public static TheoryData<Filling> Fillings => [Filling.Folder, Filling.WebDav];

    [Theory, MemberData(nameof(Fillings))]
    public void A_save_goes_up_keeps_the_one_before_comes_down_and_is_deleted_with_its_list(Filling filling)
    {
        using var shore = new Shore(filling);
        using var ann = new Customer(shore);
        Assert.Empty(shore.Files);
        Assert.Equal(LoadResult.ObjectMissing, ann.Fails(done => ann.Library.DownLoadSave("Log", done)).errorCode);
        ann.Upload("Log", "first");
        byte[] first = File.ReadAllBytes(shore.PathOf("Log.fd"));
        ann.Upload("Log", "second");
        Assert.Equal(first, File.ReadAllBytes(shore.PathOf("Log.fd.prev")));
        Assert.Matches("""^\["\d{10}","Log"\]$""", File.ReadAllText(shore.PathOf("SaveList.json")));

        using var elsewhere = new Customer(shore);
        elsewhere.Upload("Chart #1", "reef");
        List<FormatData> all = elsewhere.Does(elsewhere.Library.DownLoadAllSave).fdList!;
        Assert.Equal(["second", "reef"], all.Select(container => container.GetBox("text").GetValue()));
        Assert.StartsWith("Failed to upload file,ErrMsg:", elsewhere.Fails(elsewhere.Library.UpLoadAllSave).msg);

        ann.Does(done => ann.Library.DeleteSave("Log", done));
        Assert.Equal(["Chart #1"], ann.Listed());
        Assert.Equal(LoadResult.ObjectMissing, ann.Fails(done => ann.Library.DeleteSave("Log", done)).errorCode);
        ann.Does(ann.Library.ClearAllSave);
        Assert.Null(ann.Listed());
        Assert.Empty(shore.Files);
    }

    [Theory, MemberData(nameof(Fillings))]
    public void Loose_files_travel_under_plain_names_only(Filling filling)
    {
        using var shore = new Shore(filling);
        using var ann = new Customer(shore);
        var tools = new BrisvaleSaveTools(ann.Storage);
        string local = Path.Combine(shore.Scratch, "new", "photo");
        ann.Does(done => tools.UploadBytes("photo", [1, 2, 3], done));
        Assert.Equal([1, 2, 3], ann.Does(tools.DownloadBytes).bytes);
        ann.Does(done => tools.DownloadFile("photo", local, done));
        ann.Does(done => tools.UploadFile("again", local, done));
        Assert.Equal([1, 2, 3], File.ReadAllBytes(ann.Does(done => tools.DownloadStream("again", done)).msg!));

        File.WriteAllBytes(local, new byte[FirebaseStorageMgr.MostBytesInMemory + 1]);
        ann.Does(done => tools.UploadStream("large", local, done));
        ann.Fails(tools.DownloadBytes);
        ann.Fails(done => tools.UploadBytes("../Log.fd", [1], done));
        ann.Fails(done => tools.DownloadStream("../../photo", done));
        Assert.Equal(["again", "large", "photo"], shore.Files);
    }

    [Theory, MemberData(nameof(Fillings))]
    public void Only_the_place_itself_can_say_that_something_is_missing(Filling filling)
    {
        using var shore = new Shore(filling);
        using Place place = shore.Open();
        place.Probe();
        place.Put(Save, [1]);
        shore.Unplug();
        AssertUnreachable();
        Assert.Empty(Directory.GetFileSystemEntries(shore.Folder));
        shore.StopServer();
        AssertUnreachable();

        void AssertUnreachable() =>
            Assert.All<Action>(
                [() => place.Get(Save), () => place.Delete(Save), () => place.Put(Save, [2])],
                call => Assert.Equal(PlaceFault.Unreachable, FaultOf(call))
            );
    }

    [Fact]
    public void An_upload_that_is_cut_off_unnoticed_leaves_the_old_save()
    {
        using var place = new CuttingPlace();
        place.Put(Save, [1, 2]);
        place.Cuts = true;
        Assert.Equal(PlaceFault.Unreachable, FaultOf(() => place.Put(Save, [3, 4])));
        Assert.Equal(PlaceFault.Unreachable, FaultOf(place.Probe));
        Assert.Equal([1, 2], Assert.Single(place.Objects).Value);
    }

    [Fact]
    public void A_server_lets_nobody_in_with_a_wrong_password_or_a_mistyped_address()
    {
        using var shore = new Shore(Filling.WebDav);
        using var stranger = new WebDavPlace(shore.Address, Shore.User, "guess");
        using var astray = new WebDavPlace(shore.Address + "no/such", Shore.User, Shore.Password);
        Assert.Equal(PlaceFault.Refused, FaultOf(stranger.Probe));
        Assert.Equal(PlaceFault.Unreachable, FaultOf(astray.Probe));
        Assert.Equal(PlaceFault.Unreachable, FaultOf(() => astray.Delete(Save)));
    }

    [Theory]
    [InlineData("http://harbour.example/dav")]
    [InlineData("http://127.0.0.1.harbour.example/")]
    [InlineData("https://ann:secret@harbour.example/dav")]
    [InlineData("https://harbour.example/dav?key=secret")]
    [InlineData("ftp://127.0.0.1/")]
    [InlineData("/home/ann")]
    [InlineData("")]
    public void An_address_that_would_give_a_secret_away_is_not_tried(string address) =>
        Assert.Equal(PlaceFault.BadAddress, FaultOf(() => new WebDavPlace(address, "ann", "secret").Dispose()));

    [Theory]
    [InlineData("data", PlaceFault.BadAddress)]
    [InlineData("shore/../data/backup", PlaceFault.BadAddress)]
    [InlineData("unplugged/Marivos", PlaceFault.Unreachable)]
    [InlineData("data2", null)]
    public void A_folder_lies_outside_the_game_and_in_one_that_exists(string folder, PlaceFault? fault)
    {
        using var shore = new Shore(Filling.Folder);
        string data = Path.Combine(shore.Scratch, "data");
        Assert.Equal(fault, FaultOf(() => new FolderPlace(Path.Combine(shore.Scratch, folder), data).Probe()));
        Assert.Equal(PlaceFault.BadAddress, FaultOf(() => new FolderPlace(folder, data).Probe()));
    }

    [Fact]
    public void A_certificate_that_nobody_vouches_for_is_refused()
    {
        using var keys = new Shore(Filling.Folder);
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256);
        using X509Certificate2 certificate = request.CreateSelfSigned(DateTime.Now.AddDays(-1), DateTime.Now.AddDays(1));
        string pem = Path.Combine(keys.Scratch, "server.pem");
        File.WriteAllText(pem, $"{certificate.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}");
        using var shore = new Shore(Filling.WebDav, "--cert", pem, "--key", pem);
        using Place place = shore.Open();
        Assert.StartsWith("https", shore.Address);
        Assert.Contains("SSL", Assert.Throws<PlaceException>(place.Probe).Message);
    }

    [Theory]
    [InlineData("307 Moved", "MKCOL")]
    [InlineData("409 Conflict", "MKCOL")]
    [InlineData("405 There already", "MKCOL PUT DELETE")]
    public void A_redirect_is_not_followed_and_a_folder_that_is_there_is_no_failure(string status, string asked)
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        ConcurrentQueue<string> methods = [];
        _ = Task.Run(() => AnswerAll(listener, status, methods), TestContext.Current.CancellationToken);
        using var place = new WebDavPlace($"http://{listener.LocalEndpoint}/", "ann", "secret");
        Assert.Equal(PlaceFault.Unreachable, FaultOf(place.Probe));
        Assert.Equal(asked, string.Join(' ', methods));
    }

    private static async Task AnswerAll(TcpListener listener, string status, ConcurrentQueue<string> methods)
    {
        while (true)
        {
            using Socket caller = await listener.AcceptSocketAsync();
            byte[] heard = new byte[4096];
            await caller.ReceiveAsync(heard);
            methods.Enqueue(Encoding.ASCII.GetString(heard).Split(' ')[0]);
            string answer = $"HTTP/1.1 {status}\r\nLocation: /elsewhere/\r\nConnection: close\r\nContent-Length: 0\r\n\r\n";
            await caller.SendAsync(Encoding.ASCII.GetBytes(answer));
        }
    }

    private static PlaceFault? FaultOf(Action call) => ((PlaceException?)Record.Exception(call))?.Fault;

    /// <summary>Somebody who has signed in, with the storage on its worker as in the game.</summary>
    private sealed class Customer : IDisposable
    {
        public Customer(Shore shore)
        {
            Storage = new FirebaseStorageMgr(Path.Combine(shore.Scratch, $"{Guid.NewGuid()}"), usesWorker: true) { Place = shore.Open() };
            Library.SetStorageURL(Place.Home);
            Library.SetUserId("ann");
            Does(done => Storage.Probe(Storage.Place, done));
        }

        public FirebaseStorageMgr Storage { get; }
        public BrisvaleSave Library => Storage.Library;

        public void Upload(string code, string text)
        {
            FormatData container = Library.CreateFormatData(code);
            container.AddValue("text", text);
            Does(container.UpLoad);
        }

        public IReadOnlyList<string>? Listed()
        {
            using var answers = new BlockingCollection<List<SaveData>?>();
            Library.ReadSaveList((_, _, lists) => answers.Add(lists));
            return answers.Take()?[0].storageList;
        }

        public LoadResult Does(Action<LoadCallback> errand) => Ends(errand, LoadState.Success);

        public LoadResult Fails(Action<LoadCallback> errand) => Ends(errand, LoadState.Failed);

        public void Dispose() => Storage.Place!.Dispose();

        private static LoadResult Ends(Action<LoadCallback> errand, LoadState expected)
        {
            var reports = new BlockingCollection<(LoadState State, LoadResult Result)>();
            errand((state, result) => reports.Add((state, result)));
            (LoadState end, LoadResult last) = reports.GetConsumingEnumerable().First(report => report.State != LoadState.loading);
            Assert.True(end == expected, $"{end}: {last.msg}");
            return last;
        }
    }

    /// <summary>Keeps half of what it is sent, and says that all is well.</summary>
    private sealed class CuttingPlace : Place
    {
        public Dictionary<string, byte[]> Objects { get; } = [];
        public bool Cuts { get; set; }

        protected override byte[]? Read(string path, int limit) => Objects.GetValueOrDefault(path);

        protected override void Write(string path, byte[] bytes) => Objects[path] = Cuts ? bytes[..(bytes.Length / 2)] : bytes;

        protected override void Move(string from, string to)
        {
            Objects[to] = Objects[from];
            Objects.Remove(from);
        }

        protected override bool Remove(string path) => Objects.Remove(path);

        protected override void MakeFolder(string path) { }

        protected override bool HasFolder(string path) => true;
    }
}
