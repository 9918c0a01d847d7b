using System.Net;
using System.Net.Sockets;

namespace Hushery.Engine;

/// <summary>Connects to the address of a host that answers first. Many a network has IPv6 that leads nowhere.</summary>
internal static class FirstAnswer
{
    // As browsers do it.
    private static readonly TimeSpan headStart = TimeSpan.FromMilliseconds(250);

    public static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken stop)
    {
        var addresses = await Dns.GetHostAddressesAsync(context.DnsEndPoint.Host, stop);
        // An IPv6 address has none where IPv6 is switched off.
        if (addresses.Length == 0)
            throw new SocketException((int)SocketError.NoData);
        return await Connect(addresses, (address, stop) => Open(new IPEndPoint(address, context.DnsEndPoint.Port), stop), stop);
    }

    /// <summary>An address has its turn when the one before it has failed, or lets a moment pass.</summary>
    public static async Task<Stream> Connect(
        IPAddress[] addresses, Func<IPAddress, CancellationToken, Task<Stream>> open, CancellationToken stop)
    {
        using var race = CancellationTokenSource.CreateLinkedTokenSource(stop);
        var tries = new List<Task>();
        Stream? first = null;

        // IPv6 and IPv4 take turns: a host may have many of the kind that leads nowhere.
        var inTurn = addresses.GroupBy(address => address.AddressFamily).SelectMany(kind => kind.Index()).OrderBy(place => place.Index);
        foreach (var (_, address) in inTurn)
        {
            tries.Add(Try(address));
            await Task.WhenAny(tries[^1], Task.Delay(headStart, race.Token));
            if (race.IsCancellationRequested)
                break;
        }

        await Task.WhenAll(tries).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (first == null)
            await tries[0];
        return first!;

        async Task Try(IPAddress address)
        {
            var stream = await open(address, race.Token);
            if (Interlocked.CompareExchange(ref first, stream, null) == null)
                await race.CancelAsync();
            else
                stream.Dispose();
        }
    }

    private static async Task<Stream> Open(IPEndPoint server, CancellationToken stop)
    {
        var socket = new Socket(server.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(server, stop);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
