using System.Net;

namespace Marivos.Engine;

/// <summary>As much of the network as it takes to learn the time. Nothing blocks; every failure is an <see cref="IOException"/>.</summary>
public interface ITimeServers
{
    /// <summary>One datagram there and one back; none if no connection came about.</summary>
    Task<byte[]?> Exchange(string host, int port, byte[] question, TimeSpan patience);

    /// <summary>How and when a web server answers. A redirect is not followed.</summary>
    Task<(HttpStatusCode Status, DateTimeOffset? Date)> Visit(string address, TimeSpan patience);
}

public sealed class NoTimeServers : ITimeServers
{
    public Task<byte[]?> Exchange(string host, int port, byte[] question, TimeSpan patience) => Fail<byte[]?>();

    public Task<(HttpStatusCode Status, DateTimeOffset? Date)> Visit(string address, TimeSpan patience) =>
        Fail<(HttpStatusCode, DateTimeOffset?)>();

    private static Task<T> Fail<T>() => Task.FromException<T>(new IOException("This machine has no network"));
}
