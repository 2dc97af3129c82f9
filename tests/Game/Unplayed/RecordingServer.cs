/*
 * Answers HTTP calls from tests: a loop started in the constructor takes one connection at a time,
 * queues the request in Requests, waits for Gate, then sends Status and Answer. Because queueing
 * comes before the wait, a test can inspect a request while its client is still held up.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Marivos.Tests;

/// <summary>Listens on this machine, notes each request as it came over the wire, and gives all the same answer.</summary>
internal sealed class RecordingServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public RecordingServer()
    {
        _listener.Start();
        _ = Task.Run(Serve);
    }

    public sealed record Heard(string Line, Dictionary<string, string> Headers, string Body);

    public string Address => $"http://{_listener.LocalEndpoint}";
    public ConcurrentQueue<Heard> Requests { get; } = [];

    /// <summary>Further lines of the head may follow it.</summary>
    public string Status { get; set; } = "200 OK";
    public byte[] Answer { get; set; } = """{"code":200}"""u8.ToArray();

    /// <summary>Nothing is answered before this is done.</summary>
    public Task Gate { get; set; } = Task.CompletedTask;

    public void Says(string answer) => Answer = Encoding.UTF8.GetBytes(answer);

    /// <summary>
    /// Closing the listener makes the pending accept fail, which is what ends the loop in Serve.
    /// </summary>
    public void Dispose() => _listener.Dispose();

    private async Task Serve()
    {
        while (true)
        {
            using TcpClient client = await _listener.AcceptTcpClientAsync();
            NetworkStream wire = client.GetStream();
            Requests.Enqueue(await Hear(wire));
            await Gate;
            await wire.WriteAsync(
                Encoding.ASCII.GetBytes($"HTTP/1.1 {Status}\r\nConnection: close\r\nContent-Length: {Answer.Length}\r\n\r\n")
            );
            await wire.WriteAsync(Answer);
        }
    }

    private static async Task<Heard> Hear(NetworkStream wire)
    {
        // Latin-1 turns each byte into one char, so Content-Length also counts the chars to read.
        // leaveOpen keeps the connection usable for the answer.
        using var reader = new StreamReader(wire, Encoding.Latin1, leaveOpen: true);
        string line = (await reader.ReadLineAsync())!.Replace(" HTTP/1.1", "");
        Dictionary<string, string> headers = [];
        // The blank line after the head splits into a single piece and so ends the loop.
        while ((await reader.ReadLineAsync())?.Split(": ", 2) is [var name, var value])
            headers[name] = value;
        var body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        if (body.Length == 0)
            return new Heard(line, headers, "");
        // A client that sent Expect: 100-continue may hold its body back until this arrives, so it
        // goes out before the read.
        await wire.WriteAsync("HTTP/1.1 100 Continue\r\n\r\n"u8.ToArray());
        await reader.ReadBlockAsync(body);
        return new Heard(line, headers, new string(body));
    }
}
