/*
 * Races made-up addresses through FirstAnswer.Connect without a network. Open plays each address
 * by refusing, answering or hanging, and notes the order of asking in asked. The wrapper Connect
 * adds a time limit, so a hang fails the test.
 */
using System.Net;
using System.Net.Sockets;

namespace Hushery.Engine.Tests;

public sealed class FirstAnswerTests
{
    private static readonly IPAddress silent = IPAddress.Parse("2001:db8::1"), alsoSilent = IPAddress.Parse("2001:db8::2"),
        refusing = IPAddress.Parse("192.0.2.1"), answering = IPAddress.Parse("192.0.2.2");

    private readonly List<IPAddress> asked = [];
    private readonly MemoryStream answer = new(), late = new();

    [Fact]
    public async Task AnAddressThatDoesNotAnswerHoldsUpNobody()
    {
        Assert.Same(answer, await Connect(silent, alsoSilent, refusing, answering));
        // The address families take turns: two IPv6 addresses followed by two IPv4 ones are asked
        // as v6, v4, v6, v4.
        Assert.Equal([silent, refusing, alsoSilent, answering], asked);
        // A cancelled address still hands over late, which must be disposed, while the winning
        // stream stays open for the caller.
        Assert.Equal((true, false), (answer.CanRead, late.CanRead));
    }

    /// <summary>
    /// IPAddress.Any fails with NetworkUnreachable, so ConnectionRefused can only come from the
    /// first address.
    /// </summary>
    [Fact]
    public async Task TheFirstAddressTellsWhyNoneAnswers() =>
        Assert.Equal(SocketError.ConnectionRefused, (await Assert.ThrowsAsync<SocketException>(() => Connect(refusing, IPAddress.Any))).SocketErrorCode);

    private Task<Stream> Connect(params IPAddress[] addresses) =>
        FirstAnswer.Connect(addresses, Open, CancellationToken.None).WaitAsync(Patience.Time);

    private async Task<Stream> Open(IPAddress address, CancellationToken stop)
    {
        asked.Add(address);
        if (address.Equals(answering))
            return answer;
        if (address.AddressFamily == AddressFamily.InterNetwork)
            throw new SocketException((int)(address.Equals(refusing) ? SocketError.ConnectionRefused : SocketError.NetworkUnreachable));

        // It answers just when it is given up.
        await Task.Delay(Timeout.Infinite, stop).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        return late;
    }
}
