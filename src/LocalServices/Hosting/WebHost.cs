using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Options;

namespace Hushery.LocalServices;

/// <summary>Answers HTTP/1.1 on one port of this machine.</summary>
internal sealed class WebHost : IHttpApplication<HttpContext>, IAsyncDisposable
{
    // The client's own are below 3 MiB: a batch of events, or a report with its log.
    private const int LargestBody = 4 * 1024 * 1024;

    private readonly Func<RecordedRequest, CancellationToken, Task<ServiceReply>> answer;
    private readonly Action<string> log;
    private readonly Socket socket;
    private readonly KestrelServer server;

    /// <param name="isOpenLater">Refuses connections until it opens, on a port that nobody else asks for.</param>
    public WebHost(
        int preferredPort, bool isOpenLater, Func<RecordedRequest, CancellationToken, Task<ServiceReply>> answer, Action<string> log)
    {
        this.answer = answer;
        this.log = log;
        socket = Bind(isOpenLater ? 0 : preferredPort, !isOpenLater);
        var endPoint = (IPEndPoint)socket.LocalEndPoint!;
        Port = endPoint.Port;

        // The server alone, without the usual hosting: that would take over Ctrl+C from the program around it.
        var options = new KestrelServerOptions { AddServerHeader = false };
        options.Limits.MaxRequestBodySize = LargestBody;
        options.Listen(endPoint, listen => listen.Protocols = HttpProtocols.Http1);
        var logger = new ServiceLog(log);
        var transport = new SocketTransportOptions { CreateBoundListenSocket = _ => socket };
        server = new KestrelServer(
            Options.Create(options), new SocketTransportFactory(Options.Create(transport), logger), logger);
    }

    public int Port { get; }

    public Task Open() => server.StartAsync(this, CancellationToken.None);

    public async ValueTask DisposeAsync()
    {
        // Doesn't wait for requests under way: some are never answered.
        await server.StopAsync(new CancellationToken(canceled: true));
        server.Dispose();
        socket.Dispose();
    }

    HttpContext IHttpApplication<HttpContext>.CreateContext(IFeatureCollection features) =>
        new DefaultHttpContext(features);

    void IHttpApplication<HttpContext>.DisposeContext(HttpContext context, Exception? exception)
    {
    }

    async Task IHttpApplication<HttpContext>.ProcessRequestAsync(HttpContext context)
    {
        try
        {
            var reply = IsFromHere(context.Request)
                ? await answer(await RecordedRequest.Read(context), context.RequestAborted)
                : ServiceReply.Text("These services answer only this machine.", "text/plain; charset=utf-8", StatusCodes.Status403Forbidden);
            await (reply.Conversation?.Hold(context) ?? ReplySender.Send(context, reply));
        }
        catch (Exception) when (context.RequestAborted.IsCancellationRequested)
        {
            // Nobody waits for the answer any more.
        }
        catch (Microsoft.AspNetCore.Http.BadHttpRequestException failure)
        {
            context.Response.StatusCode = failure.StatusCode;
        }
        catch (Exception failure)
        {
            // Messages may quote what was sent, so only the kind of failure is written.
            log($"Local services: {context.Request.Method} {context.Request.Path} failed: "
                + $"{failure.GetType().Name}\n{failure.StackTrace}");
            context.Response.StatusCode = 500;
        }
    }

    /// <summary>
    /// Any web page can have the player's browser ask this port. It then names the page's origin, or the foreign name under
    /// which it took this machine for the page's own server.
    /// </summary>
    private static bool IsFromHere(HttpRequest request)
    {
        var (host, origin) = (request.Host, request.Headers.Origin.ToString());
        return (host.Host == "localhost" || IPAddress.TryParse(host.Host, out var address) && IPAddress.IsLoopback(address))
            && (origin == "" || origin == $"http://{host}");
    }

    private static Socket Bind(int preferredPort, bool listens)
    {
        foreach (var port in new[] { preferredPort, 0 })
        {
            var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
            try
            {
                // Until one of them listens, several programs can bind the same port.
                socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
                if (listens)
                    socket.Listen();
                return socket;
            }
            catch (SocketException) when (port != 0)
            {
                socket.Dispose();
            }
        }
        throw new InvalidOperationException("No port is free on this machine.");
    }
}
