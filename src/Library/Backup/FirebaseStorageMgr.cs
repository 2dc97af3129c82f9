namespace Brisvale;

/// <summary>
/// Carries containers to a <see cref="Brisvale.Place"/> and back, one errand after the other. Whatever goes wrong on the way ends as
/// one report of failure.
/// </summary>
public sealed partial class FirebaseStorageMgr : ISaveStorage
{
    private const string ContainerEnding = ".fd";

    private readonly bool _usesWorker;
    private Task _errands = Task.CompletedTask;
    private CancellationTokenSource _cancelling = new();

    /// <param name="dataFolder">Containers rest under it on their way.</param>
    /// <param name="usesWorker">Without one, every call is done when it returns, so that a run can be repeated.</param>
    public FirebaseStorageMgr(string dataFolder, bool usesWorker, TimeProvider? time = null)
    {
        _usesWorker = usesWorker;
        Library = new BrisvaleSave(dataFolder, this, time);
    }

    /// <summary>The way in: it knows whose folder is meant.</summary>
    public BrisvaleSave Library { get; }

    /// <summary>None until somebody has signed in.</summary>
    public Place? Place { get; set; }

    /// <summary>For a whole errand, however many steps it has.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(60);

    /// <summary>The path of the object that was addressed last.</summary>
    public string? storageRef { get; private set; }

    /// <summary>Tries a place, which need not be the present one.</summary>
    public void Probe(Place place, LoadCallback callback) => Enqueue(callback, (leash, _) => place.Within(leash, place.Probe));

    /// <summary>
    /// Ends all that is under way or waits its turn, and leaves both sides as they were. Each still gives its last report, and an
    /// upload that was about to end may report that it has.
    /// </summary>
    public void Cancel()
    {
        _cancelling.Cancel();
        _cancelling = new CancellationTokenSource();
    }

    public void UploadFile(string folder, FormatData fd, LoadCallback callback) => UploadFile(folder, fd.GetFileName(), callback);

    public void UploadFile(string folder, string fileName, LoadCallback callback) =>
        Run(
            callback,
            (place, result) =>
            {
                Upload(place, folder, fileName, Progress(callback, result));
                result.isSuccess = true;
                result.msg = "File uploaded successfully";
            }
        );

    public void CodeDownloadFile(string folder, string code, LoadCallback callback) =>
        DownloadFile(folder, code + ContainerEnding, callback);

    public void DownloadFile(string folder, string fileName, LoadCallback callback) =>
        Run(
            callback,
            (place, result) =>
            {
                if (fileName == SaveListName)
                {
                    Fetch(place, Address(folder, fileName), Library.DownloadFolder + fileName, Progress(callback, result));
                    return;
                }
                FetchContainer(place, folder, fileName, result, Progress(callback, result));
                result.isSuccess = true;
            }
        );

    public void DeleteFile(string folder, string code, LoadCallback? callback) =>
        Run(
            callback,
            (place, _) =>
            {
                string fileName = FileNameOf(code);
                string path = Address(folder, fileName);
                foreach (string local in new[] { Library.CreateFolder + fileName, Library.DownloadFolder + fileName }.Where(File.Exists))
                    File.Delete(local);
                place.Delete(path);
                if (fileName != SaveListName)
                    StrikeFromList(place, folder, CodeOf(fileName));
            }
        );

    private static string FileNameOf(string code) =>
        code.Contains(".json") || code.Contains(ContainerEnding) ? code : code + ContainerEnding;

    private static string CodeOf(string fileName) => Path.GetFileNameWithoutExtension(fileName);

    private static Action<float> Progress(LoadCallback callback, LoadResult result) =>
        share =>
        {
            result.progress = share;
            callback(LoadState.loading, result);
        };

    private static void Fetch(Place place, string path, string localPath, Action<float> progress) =>
        WriteDown(place.Get(path), localPath, progress);

    private static void WriteDown(byte[] found, string localPath, Action<float> progress)
    {
        using var arrived = new MemoryStream(found);
        Directory.CreateDirectory(Path.GetDirectoryName(localPath)!);
        using var file = new FileManager(localPath, FileMode.Create);
        file.WriteWhileReading(arrived, written => progress((float)written / arrived.Length));
    }

    private static LoadState Attempt(Action<LoadResult> errand, LoadResult result)
    {
        try
        {
            errand(result);
            return LoadState.Success;
        }
        catch (Exception fault) // any at all: without its last report a screen would wait for ever
        {
            result.isSuccess = false;
            result.msg = fault.Message;
            result.errorCode = LoadResult.CodeOf(fault);
            return LoadState.Failed;
        }
    }

    private string Address(string folder, string name) =>
        storageRef = IBox.IsPlainName(name) ? $"{folder}/{name}" : throw new ArgumentException("An object has a plain name.");

    private void Upload(Place place, string folder, string fileName, Action<float> progress)
    {
        place.Put(Address(folder, fileName), File.ReadAllBytes(Library.CreateFolder + fileName), progress);
        if (fileName != SaveListName)
            AddToList(place, folder, CodeOf(fileName));
    }

    private void FetchContainer(Place place, string folder, string fileName, LoadResult result, Action<float> progress)
    {
        byte[] found = place.GetWhole(Address(folder, fileName), out bool isPrevious);
        WriteDown(found, Library.DownloadFolder + fileName, progress);
        FormatData container = Library.CreateFormatData(CodeOf(fileName));
        container.Read();
        result.fdList = [.. result.fdList ?? [], container];
        result.isPrevious = isPrevious;
    }

    private void Run(LoadCallback? callback, Action<Place, LoadResult> errand)
    {
        Place? place = Place;
        Enqueue(callback, Go);

        void Go(CancellationToken leash, LoadResult result)
        {
            if (place == null)
                throw new PlaceException(PlaceFault.Refused, "Nobody has signed in.");
            place.Within(leash, () => errand(place, result));
        }
    }

    private void Enqueue(LoadCallback? callback, Action<CancellationToken, LoadResult> errand)
    {
        CancellationToken cancelled = _cancelling.Token;
        if (_usesWorker)
            _errands = _errands.ContinueWith(_ => Do(), TaskScheduler.Default);
        else
            Do();

        void Do()
        {
            var result = new LoadResult();
            using var leash = CancellationTokenSource.CreateLinkedTokenSource(cancelled);
            leash.CancelAfter(Patience);
            LoadState state = Attempt(_ => errand(leash.Token, result), result);
            if (state == LoadState.Failed && leash.IsCancellationRequested) // whatever it was that then broke
                result.errorCode = (int)(cancelled.IsCancellationRequested ? PlaceFault.Cancelled : PlaceFault.TooSlow);
            callback?.Invoke(state, result);
        }
    }
}
