/*
 * Tests WebSocketClient against a server played by the test itself on a loopback listener. Connect
 * steps the client's connecting enumerator, answers the upgrade request by hand and returns the
 * server's end as a WebSocket, which Send and Take then use. The client works in the background,
 * so Until polls for its state, and Finish bounds each wait on a task.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;

namespace Hushery.Engine.Tests.Net;

public sealed class WebSocketTests : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly WebSocketClient client;

    public WebSocketTests()
    {
        // Clears what earlier tests left in the process before the client is made.
        ProcessState.ClearAll();
        listener.Start();
        // The listener asked for port 0, so the real port is known only after Start.
        client = new WebSocketClient($"ws://{listener.LocalEndpoint}/chat");
    }

    public void Dispose()
    {
        ProcessState.ClearAll();
        listener.Dispose();
    }

    [Fact]
    public void TextsArriveWholeAndBeforeTheNewsOfTheEnd()
    {
        using var server = Connect();
        var text = Encoding.UTF8.GetBytes("für");
        // In UTF-8 "für" is four bytes with ü in the middle two, so this cut splits a character.
        // Decoding each fragment by itself would garble it.
        Send(server, text[..2], isLast: false);
        Send(server, text[2..]);
        Send(server, [1, 2], WebSocketMessageType.Binary);
        Send(server, [.. "last"u8]);
        Finish(server.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default));
        Until(() => !client.IsConnected);

        // The order of these reads matters. The connection has already ended, but Error must stay
        // empty until the last text is taken; the binary message leaves no trace between the
        // texts.
        Assert.Equal(("", "für", "", "last"), (client.Error, client.Receive(), client.Error, client.Receive()));
        Assert.Contains("closed", client.Error);
    }

    [Fact]
    public void OnlyAMessageAboveTheLimitEndsTheConnection()
    {
        using var server = Connect();
        Send(server, new byte[WebSocketClient.LargestMessage]);
        // The message is not marked as last, so the client has to give up on size alone, without
        // waiting for the end.
        Send(server, new byte[WebSocketClient.LargestMessage + 1], isLast: false);
        Until(() => !client.IsConnected);

        Assert.Equal(WebSocketClient.LargestMessage, client.Receive().Length);
        Assert.Contains("longer", client.Error);
    }

    [Fact]
    public void TextsLeaveInOrderAndClearingTheProcessClosesAfterThem()
    {
        using var server = Connect();
        string[] texts = [.. Enumerable.Range(0, 20).Select(i => $"text {i}")];
        Array.ForEach(texts, client.Send);
        Assert.Equal(texts, texts.Select(_ => Take(server)));

        // Clearing closes the connection in an orderly way: the server sees a close message, and
        // the client reports no error.
        ProcessState.ClearAll();
        Assert.Null(Take(server));
        Assert.Equal((false, ""), (client.IsConnected, client.Error));
    }

    [Fact]
    public void RefusalIsAnError()
    {
        listener.Stop();
        var connecting = client.Connect();
        Until(() => !connecting.MoveNext());
        Assert.False(client.IsConnected);
        Assert.NotEmpty(client.Error);
    }

    [Fact]
    public void ServerThatNeverAnswersIsGivenUpAfterTenSeconds()
    {
        var connecting = client.Connect();
        // The system accepts the TCP connection for the listener, but nobody answers the upgrade
        // request. Stepped time then decides: 9.9 s is still waiting, 10.1 s is too long.
        Assert.True(connecting.MoveNext());
        Loop.Step(9.9f);
        Assert.True(connecting.MoveNext());
        Loop.Step(0.2f);
        Assert.False(connecting.MoveNext());
        Assert.Contains("10 s", client.Error);
    }

    private WebSocket Connect()
    {
        var connecting = client.Connect();
        // The first step starts the attempt; without it AcceptSocket would block for good.
        connecting.MoveNext();
        var stream = new NetworkStream(listener.AcceptSocket(), ownsSocket: true);
        // The reader may buffer ahead, but the client has nothing to send before the 101 reply, so
        // no frame gets lost in it.
        var request = new StreamReader(stream);
        var key = "";
        while (request.ReadLine() is { Length: > 0 } line)
            key = line.Split(": ") is ["Sec-WebSocket-Key", var value] ? value : key;

        // The WebSocket protocol fixes this text and the hash; with any other proof the client
        // would reject the handshake.
        var proof = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
        stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 101 OK\r\nConnection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Accept: {proof}\r\n\r\n"));
        Until(() => !connecting.MoveNext());
        Assert.True(client.IsConnected, client.Error);
        return WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true });
    }

    private static void Send(WebSocket server, byte[] bytes, WebSocketMessageType type = WebSocketMessageType.Text, bool isLast = true) =>
        Finish(server.SendAsync(new ArraySegment<byte>(bytes), type, isLast, default));

    /// <summary>Null when the client closes.</summary>
    private static string? Take(WebSocket server)
    {
        var buffer = new byte[100];
        var taking = server.ReceiveAsync(buffer, default);
        Finish(taking);
        return taking.Result.MessageType == WebSocketMessageType.Close ? null : Encoding.UTF8.GetString(buffer, 0, taking.Result.Count);
    }

    /// <summary>
    /// Wait gives false on a time-out and throws if the task failed, so either fails the test.
    /// </summary>
    private static void Finish(Task task) => Assert.True(task.Wait(Patience.Time));

    /// <summary>
    /// The condition runs again on each poll and may do work: passing MoveNext is what drives the
    /// connecting forward.
    /// </summary>
    private static void Until(Func<bool> condition)
    {
        for (var since = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
            Assert.True(since.Elapsed < Patience.Time, "It never happened.");
    }
}
