using System.Buffers;
using System.Collections;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Hushery.Engine;

/// <summary>One connection that carries texts, to a "ws" or "wss" address. It is polled from the main thread and never blocks it.</summary>
public sealed class WebSocketClient(string address) : IDisposable
{
    public const int LargestMessage = 1 << 20;

    private const int ConnectSeconds = 10, MostUntaken = 64;

    private static readonly TimeSpan Farewell = TimeSpan.FromSeconds(1);
    private static readonly HashSet<WebSocketClient> open = [];

    // Bounded: a server that sends faster than the frames take has to wait.
    private readonly Channel<string> incoming = Channel.CreateBounded<string>(MostUntaken);
    private readonly Channel<string> outgoing = Channel.CreateUnbounded<string>();
    private readonly CancellationTokenSource stop = new();
    private volatile bool wasAccepted;

    // Null until the end; empty when this side closed.
    private volatile string? ending;

    static WebSocketClient() => ProcessState.Register(() =>
    {
        foreach (var client in open.ToArray())
            client.Dispose();
    });

    public bool IsConnected => wasAccepted && ending == null;

    /// <summary>Why the connection has ended. Empty until all that came before has been taken.</summary>
    public string Error => ending is { } reason && incoming.Reader.Count == 0 ? reason : "";

    /// <summary>A routine that ends once the connection stands or has failed.</summary>
    public IEnumerator Connect()
    {
        if (ending == null && open.Add(this))
        {
            var connecting = PendingWork.Begin();
            Task.Run(() => Run(connecting));
        }

        var deadline = Time.RealTime + ConnectSeconds;
        while (!wasAccepted && ending == null)
        {
            if (Time.RealTime > deadline)
                Fail($"No connection after {ConnectSeconds} s.");
            else
                yield return null;
        }
    }

    /// <summary>Texts go out in the order given; after the end of the connection, not at all.</summary>
    public void Send(string text) => outgoing.Writer.TryWrite(text);

    /// <summary>The next text, or an empty one when none is there.</summary>
    public string Receive() => incoming.Reader.TryRead(out var text) ? text : "";

    /// <summary>Closes the connection. What was sent before has a moment to get out.</summary>
    public void Dispose()
    {
        open.Remove(this);
        End("");
        stop.CancelAfter(wasAccepted ? Farewell : TimeSpan.Zero);
    }

    private void End(string reason)
    {
        Interlocked.CompareExchange(ref ending, reason, null);
        outgoing.Writer.TryComplete();
    }

    private void Fail(string reason)
    {
        End(reason);
        stop.Cancel();
    }

    private async Task Run(PendingWork connecting)
    {
        using var socket = new ClientWebSocket();
        try
        {
            var uri = new Uri(address);
            await socket.ConnectAsync(uri, HttpExchange.ClientFor(uri), stop.Token);
            wasAccepted = true;
            connecting.End();
            var sending = SendAll(socket);
            End(await ReceiveAll(socket));
            stop.CancelAfter(Farewell);
            await sending;
        }
        catch (Exception e)
        {
            Fail(e.Message);
            connecting.End();
        }
    }

    private async Task SendAll(ClientWebSocket socket)
    {
        try
        {
            await foreach (var text in outgoing.Reader.ReadAllAsync(stop.Token))
                await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, stop.Token);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stop.Token);
        }
        catch (Exception e)
        {
            Fail(e.Message);
        }
    }

    /// <summary>Answers why nothing more will come.</summary>
    private async Task<string> ReceiveAll(ClientWebSocket socket)
    {
        var message = new ArrayBufferWriter<byte>();
        while (true)
        {
            var piece = await socket.ReceiveAsync(message.GetMemory(4096), stop.Token);
            if (piece.MessageType == WebSocketMessageType.Close)
                return "The server has closed the connection.";

            message.Advance(piece.Count);
            if (message.WrittenCount > LargestMessage)
                return $"A message is longer than {LargestMessage} bytes.";
            if (!piece.EndOfMessage)
                continue;

            if (piece.MessageType == WebSocketMessageType.Text && message.WrittenCount > 0)
                await incoming.Writer.WriteAsync(Encoding.UTF8.GetString(message.WrittenSpan), stop.Token);
            message.ResetWrittenCount();
        }
    }
}
