/*
 * Asks a time server for the time with a single UDP packet and turns the answer into Unix
 * milliseconds. RequestTimestampFromNtpThrowException does the blocking exchange, and TimeOf
 * decodes the packet without any network. Failures of lookup or socket reach the caller as
 * exceptions, while an unusable answer gives 0.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Vandrel.Utils;

public static class NetTimestampUtils
{
    private const int TimePort = 123;
    private const int PacketBytes = 48;
    private const int TransmitTime = 40;
    private const byte ClientOfVersion3 = 0x1B;
    private const long From1900To1970 = 2_208_988_800_000;
    private const long EarliestBelievable = 1_600_000_000_000;

    /// <summary>Milliseconds since 1970 by a time server, or 0 for an answer that can't be true. Blocks: call it on a worker.</summary>
    public static long RequestTimestampFromNtpThrowException(string server, int sendTimeout, int receiveTimeout, int port = TimePort)
    {
        // Only IPv4 addresses are asked for, to match the socket, and the first one is used.
        IPAddress address =
            Dns.GetHostAddresses(server, AddressFamily.InterNetwork).FirstOrDefault()
            ?? throw new SocketException((int)SocketError.HostNotFound);
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        socket.SendTimeout = sendTimeout;
        socket.ReceiveTimeout = receiveTimeout;
        // For UDP this sends nothing. It fixes the peer, so that Receive takes datagrams from this
        // address and port only.
        socket.Connect(address, port);
        Span<byte> packet = stackalloc byte[PacketBytes];
        packet[0] = ClientOfVersion3;
        socket.Send(packet);
        // Only the bytes received are passed on, so TimeOf can tell a short answer by its length.
        return TimeOf(packet[..socket.Receive(packet)]);
    }

    /// <summary>0 also for an answer that is cut short.</summary>
    public static long TimeOf(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < PacketBytes)
            return 0;
        long seconds = BinaryPrimitives.ReadUInt32BigEndian(packet[TransmitTime..]);
        long fraction = BinaryPrimitives.ReadUInt32BigEndian(packet[(TransmitTime + 4)..]);
        // The fraction counts parts of 2^32 of a second. Seconds of 3,908,988,800 and a fraction
        // of 2^31 give 3,908,988,800,000 + 500 - 2,208,988,800,000 = 1,700,000,000,500.
        long milliseconds = seconds * 1000 + (fraction * 1000 >> 32) - From1900To1970;
        return milliseconds < EarliestBelievable ? 0 : milliseconds;
    }
}
