using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;

namespace Hushery.LocalServices;

/// <summary>
/// Stands in for the publisher's services, the game server and the resource server, all on one port of this machine.
/// </summary>
public sealed class LocalServer : IAsyncDisposable
{
    private LocalServer(LocalServerOptions options) => throw new NotImplementedException();

    /// <summary>Base address without a slash at its end.</summary>
    public string Address { get; } = "";

    public int Port { get; }

    /// <summary>UDP port of the time answers.</summary>
    public int TimePort => Time.Port;

    public ServiceClock Clock { get; } = new();

    public PublisherServices Publisher { get; } = new();

    public GameServices Game { get; } = new();

    public ResourceServices Resources { get; } = new();

    public TimeAnswers Time { get; } = new();

    /// <summary>The latest requests, oldest first.</summary>
    public IReadOnlyList<RecordedRequest> Requests => throw new NotImplementedException();

    /// <summary>Answers every request while it is set; replies prepared for a path go first.</summary>
    public PreparedReply? ReplyToAll { get; set; }

    /// <summary>Opens the port before it returns, unless the scenario delays that.</summary>
    public static LocalServer Start(LocalServerOptions options) => throw new NotImplementedException();

    /// <summary>Answers the next request for the path, given without query. Several for one path are used in order.</summary>
    public void Prepare(string path, PreparedReply reply) => throw new NotImplementedException();

    /// <summary>The key that signs requests of this game, made when it is first asked for.</summary>
    public string SecretKey(string gameId) => throw new NotImplementedException();

    /// <summary>The key of the configuration's enciphered member: 32 bytes in Base64.</summary>
    public string MetaKey => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();

    public ValueTask DisposeAsync() => throw new NotImplementedException();
}
