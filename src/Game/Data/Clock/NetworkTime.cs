using System.Buffers.Binary;
using System.Net;

namespace Marivos;

/// <summary>Asks a time server, and a web server's date if that fails. No frame waits: the answer is told on the main thread.</summary>
internal sealed class NetworkTime(ITimeServers servers, Action<DateTime> tell, Action<string> debug)
{
    private const int SntpPort = 123;
    private const int MessageLength = 48;
    private const int TransmitTimeAt = 40;
    private const byte ClientOfVersion3 = 0x1B;
    private const ulong EarliestBelievable = 3_700_000_000_000;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);
    private static readonly DateTime SntpEpoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private int _checkCount;

    public async void Ask()
    {
        bool bySntp = _checkCount++ % 2 == 0;
        try
        {
            if (await (bySntp ? RequestTimestampFromNtp() : RequestTimestampFromHttp()) is { } time)
                tell(time);
        }
        catch (IOException fault)
        {
            debug($"TCD:{(bySntp ? "Ntp" : "Http")}获取在线时间错误：{fault.Message} (no time from the network)");
            if (_checkCount <= 1)
                Ask();
        }
    }

    private async Task<DateTime?> RequestTimestampFromNtp()
    {
        byte[] question = new byte[MessageLength];
        question[0] = ClientOfVersion3;
        byte[]? answer = await servers.Exchange(TimeSystem.OnlineTime_Address2, SntpPort, question, Patience);
        if (answer == null)
            debug("未获取到在线时间! (no time from the network)");
        if (answer is not { Length: >= MessageLength })
            return null;
        ulong seconds = BinaryPrimitives.ReadUInt32BigEndian(answer.AsSpan(TransmitTimeAt));
        ulong fraction = BinaryPrimitives.ReadUInt32BigEndian(answer.AsSpan(TransmitTimeAt + 4));
        ulong milliseconds = seconds * 1000 + (fraction * 1000 >> 32);
        return milliseconds >= EarliestBelievable ? SntpEpoch.AddMilliseconds(milliseconds) : null;
    }

    private async Task<DateTime?> RequestTimestampFromHttp()
    {
        (HttpStatusCode status, DateTimeOffset? date) = await servers.Visit(TimeSystem.OnlineTime_Address, Patience);
        if ((int)status is >= 200 and <= 299 or 301 or 302)
            return date?.UtcDateTime;
        debug($"未获取到在线时间：错误代码：{status} (no time from the network, error code)");
        return null;
    }
}
