using System.Buffers.Binary;
using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Trelvan.SDK.Foundation;

/// <summary>Asks a time server once. Blocks its thread, and raises when no believable answer comes.</summary>
public static class NTPServerHelper
{
    private const int MessageLength = 48, ClientRequest = 0x1B, ServerMode = 4, LastStratum = 15;

    /// <summary>Unix milliseconds.</summary>
    /// <param name="host">A name or address, with ":port" when it isn't 123.</param>
    public static long GetTimestamp(string host, int receiveTimeout)
    {
        var colon = host.IndexOf(':');
        var port = colon < 0 ? 123 : int.Parse(host.AsSpan(colon + 1), CultureInfo.InvariantCulture);
        var address = Dns.GetHostAddresses(colon < 0 ? host : host[..colon])[0];

        // A connected socket takes answers from this server only.
        using var socket = new Socket(address.AddressFamily, SocketType.Dgram, ProtocolType.Udp) { ReceiveTimeout = receiveTimeout };
        socket.Connect(address, port);
        var message = new byte[MessageLength];
        message[0] = ClientRequest;
        socket.Send(message);
        Array.Clear(message);
        var length = socket.Receive(message);

        var seconds = BinaryPrimitives.ReadUInt32BigEndian(message.AsSpan(40));
        var fraction = BinaryPrimitives.ReadUInt32BigEndian(message.AsSpan(44));
        if (length < MessageLength || (message[0] & 7) != ServerMode || message[1] is 0 or > LastStratum || (seconds | fraction) == 0)
            throw new InvalidDataException("The time server's answer is no valid time.");
        return ToUnixMilliseconds(seconds, fraction);
    }

    // The 32-bit seconds since 1900 run out in 2036 and begin again at 0.
    internal static long ToUnixMilliseconds(uint seconds, uint fraction)
    {
        var sinceEpoch = seconds - 2208988800L + (seconds < 1u << 31 ? 1L << 32 : 0);
        return sinceEpoch * 1000 + (fraction * 1000L >> 32);
    }
}
