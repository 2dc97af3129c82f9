/*
 * Sends one HTTP request per waiter and turns the answer into a value. The constructor starts
 * Exchange, which reads the body, lets GetResult of the derived class make the value, and puts the
 * outcome in _completion, where awaiting code finds it. Cancel competes with Exchange for that
 * outcome, and the first to set it wins. WebRequestCoroutine only watches such a waiter and
 * reports to a callback.
 */
using System.Net;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;
using WebRequest = Brisvale.Web.WebRequest;

namespace Marivos.Backend;

/// <summary>A request on its way, which can be awaited. It ends once: with a value, with a <see cref="NetworkException"/>, or cancelled.</summary>
public abstract class WebRequestAsyncOperationWaiter<T>
{
    /// <summary>
    /// Code that awaits the outcome runs on its own, not inside the call that sets it, so it can't
    /// hold up Exchange or Cancel.
    /// </summary>
    private readonly TaskCompletionSource<T> _completion = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly CountedContent? _upload;

    protected WebRequestAsyncOperationWaiter(WebRequest request)
    {
        Request = request;
        // The body must be wrapped before Exchange starts, or its progress would not be counted.
        // Without a body _upload stays null and the progress reads 1.
        if (request.Content != null)
            request.Content = _upload = new CountedContent(request.Content);
        // Sending begins here, so the request must be complete when it is handed in. The task can
        // be dropped because Exchange puts its faults into _completion.
        _ = Exchange();
    }

    public WebRequest Request { get; }
    public Task<T> Task => _completion.Task;
    public TaskStatus Status => Task.Status;

    /// <summary>The share of the body that has gone out.</summary>
    public float UploadProgress => _upload?.Share ?? 1;

    protected byte[] Body { get; private set; } = [];
    protected string Text => Encoding.UTF8.GetString(Body);

    public TaskAwaiter<T> GetAwaiter() => Task.GetAwaiter();

    public void Cancel()
    {
        // The outcome is set before the abort, so the fault that the abort causes in Exchange
        // comes too late to replace it. A request that has already ended is not aborted.
        if (_completion.TrySetCanceled())
            Request.Abort();
    }

    protected abstract T GetResult();

    /// <summary>
    /// An empty body or a JSON null ends here as a fault, which Exchange wraps in a
    /// NetworkException.
    /// </summary>
    protected TJson ReadJson<TJson>() => BackendJson.Read<TJson>(Text) ?? throw new JsonException("Json string is bad. " + Text);

    private async Task Exchange()
    {
        // Stays 0 until an answer arrives, so a failed connection reports 0, while unreadable JSON
        // in a good answer reports that answer's status, such as 200.
        long status = 0;
        try
        {
            HttpResponseMessage answer = await Request.SendAsync(new SocketsHttpHandler());
            status = (long)answer.StatusCode;
            Body = await answer.Content.ReadAsByteArrayAsync();
            // An HTTP error keeps the body's text, so the catcher can still read it with
            // CovertResponse. After a cancel GetResult is not run, so a late answer doesn't touch
            // the cached token.
            if (!answer.IsSuccessStatusCode)
                _completion.TrySetException(new NetworkException(status, $"HTTP {status} {answer.ReasonPhrase}", Text));
            else if (!Task.IsCanceled)
                _completion.TrySetResult(GetResult());
        }
        catch (Exception fault)
        {
            _completion.TrySetException(new NetworkException(status, fault.Message, "", fault));
        }
        finally
        {
            Request.Dispose();
        }
    }

    /// <summary>A body that goes out in slices, and knows how many have gone.</summary>
    private sealed class CountedContent : HttpContent
    {
        private const int Slice = 1 << 14;

        private readonly HttpContent _inner;

        public CountedContent(HttpContent inner)
        {
            _inner = inner;
            // The type of the body, with the boundary of a form, stands in these headers; without
            // the copy the backend could not take the parts asunder.
            foreach ((string name, IEnumerable<string> values) in inner.Headers)
                Headers.TryAddWithoutValidation(name, values);
        }

        public float Share { get; private set; }

        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            byte[] bytes = await _inner.ReadAsByteArrayAsync().ConfigureAwait(false);
            // The share is set before each slice is written, so it counts only those already
            // handed over. A body of 40000 bytes goes in three slices, at shares 0, 0.4096 and
            // 0.8192, and then reaches 1.
            for (int sent = 0; sent < bytes.Length; sent += Slice)
            {
                Share = (float)sent / bytes.Length;
                await stream.WriteAsync(bytes.AsMemory(sent, Math.Min(Slice, bytes.Length - sent))).ConfigureAwait(false);
            }
            Share = 1;
        }

        protected override bool TryComputeLength(out long length)
        {
            // If the inner body doesn't know its length, -1 turns into false, which tells
            // HttpContent that it is unknown.
            length = _inner.Headers.ContentLength ?? -1;
            return length >= 0;
        }

        protected override void Dispose(bool disposing)
        {
            _inner.Dispose();
            base.Dispose(disposing);
        }
    }
}

public sealed class JsonWebRequest<T>(WebRequest request) : WebRequestAsyncOperationWaiter<T>(request)
{
    protected override T GetResult() => ReadJson<T>();
}

/// <summary>An envelope that refuses the token makes the next request ask for a fresh one.</summary>
public sealed class JsonAuthWebRequest<T>(WebRequest request, IBackendAccount account)
    : WebRequestAsyncOperationWaiter<ResponseResult<T>>(request)
{
    protected override ResponseResult<T> GetResult()
    {
        // This is the envelope's own code, inside an answer that HTTP called a success. The
        // envelope is returned all the same, so the caller sees the refusal; nothing is sent
        // again.
        var envelope = ReadJson<ResponseResult<T>>();
        if (envelope.Code == (int)HttpStatusCode.Unauthorized)
            account.CurrentIdTokenCache = null;
        return envelope;
    }
}

public sealed class TextWebRequestAsyncOperationWaiter(WebRequest request) : WebRequestAsyncOperationWaiter<string>(request)
{
    protected override string GetResult() => Text;
}

public sealed class TextureWebRequestAsyncOperationWaiter(WebRequest request) : WebRequestAsyncOperationWaiter<Bitmap>(request)
{
    protected override Bitmap GetResult() => (Bitmap)Bitmap.FromPng(Body);
}

/// <summary>Reports on a request: at once, twice a second, and a last time when it is done.</summary>
public sealed class WebRequestCoroutine<T>(JsonAuthWebRequest<T> async, Action<WebRequestCoroutine<T>> callback, TimeProvider time)
{
    private static readonly TimeSpan Pace = TimeSpan.FromSeconds(0.5);

    private bool _stopped;

    public JsonAuthWebRequest<T> Async => async;
    public Action<WebRequestCoroutine<T>> Callback => callback;

    public async Task StartCoroutine()
    {
        _stopped = false;
        while (!_stopped)
        {
            // Read before the callback: if the request ends while the callback runs, the loop goes
            // round once more, and the last report still shows the finished state. A request of
            // 1.2 seconds is reported at about 0, 0.5, 1 and 1.2.
            bool done = Async.Task.IsCompleted;
            Callback(this);
            if (done)
                return;
            // WhenAny doesn't throw when the request fails, so the fault is left to whoever awaits
            // the request itself.
            await Task.WhenAny(Async.Task, Task.Delay(Pace, time));
        }
    }

    /// <summary>
    /// Ends only the reports, without a last one; the request goes on. The loop notices it after
    /// its current wait.
    /// </summary>
    public void StopCoroutine() => _stopped = true;

    public override string ToString() => $"Async: {Async}, Callback: {Callback}";
}
