using System.Net.WebSockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebSockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Hushery.LocalServices;

/// <summary>What goes on over a WebSocket once a request has been upgraded to one. It runs outside the store.</summary>
internal sealed class Conversation(Func<WebSocket, CancellationToken, Task> talk)
{
    public Task Hold(HttpContext context) =>
        new WebSocketMiddleware(Accept, Options.Create(new WebSocketOptions()), NullLoggerFactory.Instance).Invoke(context);

    private async Task Accept(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        try
        {
            await talk(socket, context.RequestAborted);
        }
        catch (Exception failure) when (failure is WebSocketException or OperationCanceledException)
        {
            // The client has gone without a word, or the server stops.
        }
    }
}
