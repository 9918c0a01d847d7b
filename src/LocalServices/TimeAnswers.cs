/*
 * Answers each datagram on a loopback port with a 48-byte NTP reply made from the services' clock.
 * The constructor binds the socket, so Port is known before Run starts; Run then serves one query
 * after another until Dispose closes the socket. Prepare queues faults from any thread, and Answer
 * takes at most one of them for each query.
 */
using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Hushery.LocalServices;

/// <summary>A time answer that a client must not believe.</summary>
public enum BadTime
{
    Silence,
    Short,
    NoStratum,
    NoTime,
}

/// <summary>Answers time queries over UDP with the services' clock.</summary>
public sealed class TimeAnswers : IDisposable
{
    private const int AnswerLength = 48;
    /// <summary>
    /// Binary 00 011 100: no leap warning, version 3, mode 4, which is a server.
    /// </summary>
    private const byte ServerMode = 0x1C;
    /// <summary>
    /// NTP counts from 1900: 70 years with 17 leap days are 25,567 days of 86,400 seconds.
    /// </summary>
    private const long SecondsFrom1900To1970 = 2_208_988_800;

    private readonly ServiceClock clock;
    private readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
    private readonly ConcurrentQueue<BadTime> prepared = new();
    private int queries;

    internal TimeAnswers(ServiceClock clock)
    {
        this.clock = clock;
        // Port 0 lets the system choose a free one, which is read back below.
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        Port = ((IPEndPoint)socket.LocalEndPoint!).Port;
    }

    public int Port { get; }

    /// <summary>How many queries have arrived.</summary>
    public int Queries => Volatile.Read(ref queries);

    /// <summary>Spoils the next answer. Several are used in order.</summary>
    public void Prepare(BadTime answer) => prepared.Enqueue(answer);

    public void Dispose() => socket.Dispose();

    internal async Task Run()
    {
        var query = new byte[AnswerLength];
        while (true)
        {
            try
            {
                var received = await socket.ReceiveFromAsync(query, new IPEndPoint(IPAddress.Any, 0));
                // Counted before the answer is made, so a query met with silence counts too.
                Interlocked.Increment(ref queries);
                if (Answer() is { } answer)
                    await socket.SendToAsync(answer, received.RemoteEndPoint);
            }
            catch (ObjectDisposedException)
            {
                return;
            }
            catch (SocketException failure) when (failure.SocketErrorCode == SocketError.OperationAborted)
            {
                return;
            }
            catch (SocketException)
            {
                // An asker that is gone already, or a query that is too long. The next one counts.
            }
        }
    }

    private byte[]? Answer()
    {
        BadTime? bad = prepared.TryDequeue(out var next) ? next : null;
        if (bad == BadTime.Silence)
            return null;

        var answer = new byte[AnswerLength];
        answer[0] = ServerMode;
        answer[1] = (byte)(bad == BadTime.NoStratum ? 0 : 1);
        if (bad != BadTime.NoTime)
        {
            var milliseconds = clock.Now.ToUnixTimeMilliseconds();
            var (seconds, rest) = Math.DivRem(milliseconds, 1000);
            // NTP's seconds have 32 bits and start again at 0 in 2036; unchecked keeps the low
            // bits.
            BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(40), unchecked((uint)(seconds + SecondsFrom1900To1970)));
            // The fraction is in units of 1/2^32 second: 500 ms gives 2,147,483,648. As rest stays
            // below 1000, the result fits.
            BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(44), (uint)((rest << 32) / 1000));
        }
        // 20 bytes end before the time, which starts at byte 40.
        return bad == BadTime.Short ? answer[..20] : answer;
    }
}
