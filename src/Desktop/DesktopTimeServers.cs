using System.Net;
using System.Net.Sockets;

namespace Marivos.Desktop;

/// <summary>All on a worker: even making the client and looking up a name can take longer than a frame.</summary>
public sealed class DesktopTimeServers : ITimeServers
{
    public Task<byte[]?> Exchange(string host, int port, byte[] question, TimeSpan patience) =>
        OnWorker(async () =>
        {
            if (await Dns.GetHostAddressesAsync(host, AddressFamily.InterNetwork).WaitAsync(patience) is not [var address, ..])
                throw new IOException($"{host} has no IPv4 address");
            using var socket = new UdpClient(AddressFamily.InterNetwork);
            socket.Connect(address, port);
            if (!socket.Client.Connected)
                return null;
            using var timeUp = new CancellationTokenSource(patience);
            await socket.SendAsync(question, timeUp.Token);
            return (await socket.ReceiveAsync(timeUp.Token)).Buffer;
        });

    public Task<(HttpStatusCode Status, DateTimeOffset? Date)> Visit(string address, TimeSpan patience) =>
        OnWorker(async () =>
        {
            using var client = new HttpClient(new SocketsHttpHandler { AllowAutoRedirect = false }) { Timeout = patience };
            using HttpResponseMessage answer = await client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead);
            return (answer.StatusCode, answer.Headers.Date);
        });

    private static Task<T> OnWorker<T>(Func<Task<T>> request) =>
        Task.Run(async () =>
        {
            try
            {
                return await request();
            }
            catch (Exception fault) when (fault is not IOException)
            {
                throw new IOException(fault.Message, fault);
            }
        });
}
