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

    public static TheoryData<Filling> Fillings => [Filling.Folder, Filling.WebDav, Filling.Digest];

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
        Assert.Equal(PlaceFault.Unable, FaultOf(() => place.Put(Save, [3, 4])));
        Assert.Equal(PlaceFault.Unable, FaultOf(place.Probe));
        Assert.Equal([1, 2], Assert.Single(place.Objects).Value);
    }

    [Theory, InlineData(Filling.WebDav), InlineData(Filling.Digest)]
    public void A_server_lets_nobody_in_with_a_wrong_password_and_makes_the_last_folder_of_an_address(Filling filling)
    {
        using var shore = new Shore(filling);
        using var stranger = new WebDavPlace(shore.Address, Shore.User, "guess");
        using var astray = new WebDavPlace(shore.Address + "no/such", Shore.User, Shore.Password);
        using var fresh = new WebDavPlace(shore.Address + "Games & more", Shore.User, Shore.Password);
        Assert.Equal(PlaceFault.Refused, FaultOf(stranger.Probe));
        Assert.Equal(PlaceFault.NoFolder, FaultOf(astray.Probe));
        Assert.Equal(PlaceFault.Unreachable, FaultOf(() => astray.Delete(Save)));
        fresh.Probe();
        Assert.True(Directory.Exists(Path.Combine(shore.Folder, "Games & more", Place.Home)));
    }

    [Theory]
    [InlineData("MOVE https", HttpStatusCode.BadRequest)]
    [InlineData("MOVE https", HttpStatusCode.BadGateway)]
    [InlineData(".part", HttpStatusCode.Forbidden)]
    public void A_backup_works_with_a_server_that_refuses(string what, HttpStatusCode status)
    {
        var server = new OddServer { Refuses = request => Describe(request).Contains(what) ? status : null };
        using var place = new WebDavPlace(OddServer.Address, "ann", "secret", server);
        place.Probe();
        place.Put(Save, [1]);
        place.Put(Save, [2]);
        Assert.Equal([2], place.Get(Save));
        place.Delete(Save);
        Assert.Empty(server.Files);

        static string Describe(HttpRequestMessage request) =>
            request.Headers.TryGetValues("Destination", out IEnumerable<string>? target)
                ? $"{request.Method} {target.Single()}"
                : $"{request.Method} {request.RequestUri}";
    }

    [Theory]
    [InlineData("PROPFIND", 405, PlaceFault.Unsuited)]
    [InlineData("PROPFIND", 200, PlaceFault.Unsuited)]
    [InlineData("PROPFIND", 401, PlaceFault.ForeignSignIn)]
    [InlineData("PROPFIND", 429, PlaceFault.Unable)]
    [InlineData("MOVE", 405, PlaceFault.Unsuited)]
    [InlineData("DELETE", 403, PlaceFault.Forbidden)]
    [InlineData("PUT", 405, PlaceFault.Unable)]
    [InlineData("PUT", 500, PlaceFault.Unable)]
    [InlineData("PUT", 413, PlaceFault.Full)]
    [InlineData("PUT", 507, PlaceFault.Full)]
    [InlineData("MOVE", 423, PlaceFault.Locked)]
    [InlineData("GET", 503, PlaceFault.Unable)]
    public void Nobody_signs_in_where_a_backup_would_fail(string method, int status, PlaceFault fault)
    {
        var server = new OddServer { Refuses = request => request.Method.Method == method ? (HttpStatusCode)status : null };
        using var place = new WebDavPlace(OddServer.Address, "ann", "secret", server);
        Assert.Equal(fault, FaultOf(place.Probe));
    }

    [Fact]
    public void A_listing_of_endless_tags_is_none()
    {
        string tags = string.Concat(Enumerable.Repeat("<a>", 200_000));
        var server = new OddServer { Listing = tags };
        using var place = new WebDavPlace(OddServer.Address, "ann", "secret", server);
        Assert.Equal(PlaceFault.Unsuited, FaultOf(place.Probe));
    }

    // Each upload moves twice: the copy before it aside, and itself into place.
    [Theory]
    [InlineData(1, 1, 2)]
    [InlineData(2, 0, 2)]
    [InlineData(2, 1, 2)]
    [InlineData(2, 2, 3)]
    public void A_line_that_breaks_within_a_move_hides_no_copy_and_leaves_nothing_to_a_deletion(int move, int step, byte expected)
    {
        var server = new OddServer();
        using var home = new WebDavPlace(OddServer.Address, "ann", "secret", server) { Computer = "home" };
        using var away = new WebDavPlace(OddServer.Address, "ann", "secret", server) { Computer = "away" };
        home.Probe();
        home.Put(Save, [1]);
        home.Put(Save, [2]);
        int moves = 0;
        server.WithinMove = at =>
        {
            moves += at == 0 ? 1 : 0;
            if (moves == move && at == step)
                Break();
        };
        Assert.Equal(PlaceFault.Unreachable, FaultOf(() => home.Put(Save, [3])));

        server.WithinMove = _ => { };
        server.Refuses = _ => null;
        Assert.Equal([expected], away.Get(Save));
        server.Files[$"/dav/{Save}.{Guid.NewGuid():N}.part"] = [9];
        away.Delete(Save);
        Assert.Empty(server.Files);

        void Break()
        {
            server.Refuses = _ => throw new HttpRequestException("The line is dead.");
            throw new HttpRequestException("The line breaks.");
        }
    }

    [Fact]
    public void An_upload_whose_last_answer_is_lost_has_succeeded()
    {
        var server = new OddServer();
        using var place = new WebDavPlace(OddServer.Address, "ann", "secret", server);
        place.Probe();
        server.WithinMove = step => _ = step == 2 ? throw new HttpRequestException("The line breaks.") : step;
        place.Put(Save, [1]);
        Assert.Equal([1], place.Get(Save));
    }

    [Fact]
    public void A_question_is_asked_again_on_a_new_line_if_the_server_has_closed_the_old_one_but_not_after_a_long_wait()
    {
        var server = new OddServer();
        using var place = new WebDavPlace("https://häfen.example/dav", "ann", "secret", server);
        int asked = 0;
        server.Refuses = request => IsQuestion(request) && asked++ % 2 == 0 ? throw new HttpRequestException("The line is closed.") : null;
        place.Probe();
        place.Put(Save, [1]);
        Assert.Equal([1], place.Get(Save));

        asked = 0;
        server.Refuses = _ => asked++ >= 0 ? throw new TaskCanceledException("Nobody has answered.") : null;
        Assert.Equal(PlaceFault.Unreachable, FaultOf(() => place.Get(Save)));
        Assert.Equal(1, asked);

        static bool IsQuestion(HttpRequestMessage request) => request.Method.Method is "GET" or "PROPFIND";
    }

    [Theory]
    [InlineData(Filling.Folder, PlaceFault.Locked)]
    [InlineData(Filling.WebDav, null)]
    public void A_damaged_copy_costs_nobody_the_whole_one_before_it(Filling filling, PlaceFault? whileItMayArrive)
    {
        using var shore = new Shore(filling);
        using var ann = new Customer(shore);
        ann.Upload("Log", "first");
        ann.Upload("Log", "second");
        byte[] half = File.ReadAllBytes(shore.PathOf("Log.fd"))[..40];
        File.WriteAllBytes(shore.PathOf("Log.fd"), half);
        if (whileItMayArrive is { } fault)
            Assert.Equal((int)fault, ann.Fails(done => ann.Library.DownLoadSave("Log", done)).errorCode);

        shore.Leave("Log.fd", half);
        AssertFirstIsFound();
        File.Delete(shore.PathOf("Log.fd"));
        shore.Leave("Log.fd.prev", File.ReadAllBytes(shore.PathOf("Log.fd.prev")));
        AssertFirstIsFound();

        File.WriteAllBytes(Path.Combine(Path.GetDirectoryName(shore.PathOf("Log.fd.prev"))!, "Log.fd"), half);
        ann.Upload("Log", "third");
        File.Delete(shore.PathOf("Log.fd"));
        shore.Leave("Log.fd.prev", File.ReadAllBytes(shore.PathOf("Log.fd.prev")));
        AssertFirstIsFound();

        void AssertFirstIsFound()
        {
            LoadResult found = ann.Does(done => ann.Library.DownLoadSave("Log", done));
            Assert.Equal(("first", true), (found.fdList![0].GetBox("text").GetValue(), found.isPrevious));
        }
    }

    [Fact]
    public void A_deletion_takes_the_copies_along_that_a_sync_client_has_set_aside()
    {
        using var shore = new Shore(Filling.Folder);
        using var ann = new Customer(shore);
        ann.Upload("Log", "here");
        string folder = Path.GetDirectoryName(shore.PathOf("Log.fd"))!;
        string[] others = ["Log (Ann's conflicted copy 2026-06-01).fd", "Log.sync-conflict-20260601-090000-ABCDEFG.fd", "Logbook.fd"];
        foreach (string name in others)
            File.WriteAllText(Path.Combine(folder, name), "there");
        ann.Does(done => ann.Library.DeleteSave("Log", done));
        Assert.Equal(["Logbook.fd"], shore.Files);
    }

    [Theory]
    [InlineData(false, PlaceFault.TooSlow)]
    [InlineData(true, PlaceFault.Cancelled)]
    public void A_server_that_hangs_holds_nobody_and_is_left_as_it_was(bool cancels, PlaceFault fault)
    {
        using var shore = new Shore(Filling.Folder);
        var server = new OddServer();
        using var ann = new Customer(shore.Scratch, new WebDavPlace(OddServer.Address, "ann", "secret", server));
        ann.Upload("Log", "first");
        KeyValuePair<string, byte[]>[] before = [.. server.Files];
        ann.Storage.Patience = cancels ? Timeout.InfiniteTimeSpan : TimeSpan.FromMilliseconds(1);
        server.Hangs = request =>
        {
            bool readsBack = request.Method == HttpMethod.Get && IsDraft(request.RequestUri!.AbsolutePath);
            if (readsBack && cancels)
                ann.Storage.Cancel();
            return readsBack;
        };
        Assert.Equal((int)fault, ann.Fails(ann.Library.CreateFormatData("Log").UpLoad).errorCode);
        Assert.Equal(before, server.Files.Where(file => !IsDraft(file.Key))); // there is only a moment to tidy up in

        static bool IsDraft(string path) => path.EndsWith(".draft", StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("http://harbour.example/dav")]
    [InlineData("http://127.0.0.1.harbour.example/")]
    [InlineData("https://ann:secret@harbour.example/dav", PlaceFault.CrowdedAddress)]
    [InlineData("https://harbour.example/dav?key=secret", PlaceFault.CrowdedAddress)]
    [InlineData("https://harbour.example/#/files", PlaceFault.CrowdedAddress)]
    [InlineData("ftp://127.0.0.1/")]
    [InlineData("/home/ann")]
    [InlineData("")]
    public void An_address_that_would_give_a_secret_away_is_not_tried(string address, PlaceFault fault = PlaceFault.BadAddress) =>
        Assert.Equal(fault, FaultOf(() => new WebDavPlace(address, "ann", "secret").Dispose()));

    [Theory]
    [InlineData("data", PlaceFault.BadFolder)]
    [InlineData("shore/../data/backup", PlaceFault.BadFolder)]
    [InlineData("unplugged/Marivos", PlaceFault.NoFolder)]
    [InlineData("data2", null)]
    public void A_folder_lies_outside_the_game_and_in_one_that_exists(string folder, PlaceFault? fault)
    {
        using var shore = new Shore(Filling.Folder);
        string data = Path.Combine(shore.Scratch, "data");
        Assert.Equal(fault, FaultOf(() => new FolderPlace(Path.Combine(shore.Scratch, folder), data).Probe()));
        Assert.Equal(PlaceFault.BadFolder, FaultOf(() => new FolderPlace(folder, data).Probe()));
    }

    [Theory]
    [InlineData("127.0.0.1", 1, PlaceFault.UntrustedCertificate)]
    [InlineData("127.0.0.1", -1, PlaceFault.ExpiredCertificate)]
    [InlineData("127.0.0.2", 1, PlaceFault.ForeignCertificate)]
    public void A_certificate_that_nobody_vouches_for_is_refused(string server, int daysLeft, PlaceFault fault)
    {
        using var keys = new Shore(Filling.Folder);
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest($"CN={server}", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        names.AddIpAddress(IPAddress.Parse(server));
        request.CertificateExtensions.Add(names.Build());
        using X509Certificate2 certificate = request.CreateSelfSigned(DateTime.Now.AddDays(-2), DateTime.Now.AddDays(daysLeft));
        string pem = Path.Combine(keys.Scratch, "server.pem");
        File.WriteAllText(pem, $"{certificate.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}");
        using var shore = new Shore(Filling.WebDav, "--cert", pem, "--key", pem);
        using Place place = shore.Open();
        Assert.StartsWith("https", shore.Address);
        Assert.Equal(fault, FaultOf(place.Probe));
    }

    [Fact]
    public void A_redirect_is_not_followed()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        ConcurrentQueue<string> requests = [];
        _ = Task.Run(() => AnswerAll(listener, requests), TestContext.Current.CancellationToken);
        using var place = new WebDavPlace($"http://{listener.LocalEndpoint}/", "ann", "secret");
        Assert.Equal(PlaceFault.Unsuited, FaultOf(place.Probe));
        Assert.All(requests, line => Assert.DoesNotContain("elsewhere", line));
    }

    private static async Task AnswerAll(TcpListener listener, ConcurrentQueue<string> requests)
    {
        while (true)
        {
            using Socket caller = await listener.AcceptSocketAsync();
            byte[] heard = new byte[4096];
            await caller.ReceiveAsync(heard);
            requests.Enqueue(Encoding.ASCII.GetString(heard).Split('\r')[0]);
            await caller.SendAsync(
                "HTTP/1.1 307 Moved\r\nLocation: /elsewhere/\r\nConnection: close\r\nContent-Length: 0\r\n\r\n"u8.ToArray()
            );
        }
    }

    private static PlaceFault? FaultOf(Action call) => ((PlaceException?)Record.Exception(call))?.Fault;

    /// <summary>Somebody who has signed in, with the storage on its worker as in the game.</summary>
    private sealed class Customer : IDisposable
    {
        public Customer(Shore shore)
            : this(shore.Scratch, shore.Open()) { }

        public Customer(string scratch, Place place)
        {
            Storage = new FirebaseStorageMgr(Path.Combine(scratch, $"{Guid.NewGuid()}"), usesWorker: true) { Place = place };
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
            container.IsSealed = true;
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

        protected override IReadOnlyCollection<string> List(string folder) => [.. Objects.Keys.Select(path => path.Split('/')[^1])];
    }
}
