/*
 * Checks the chat socket, from the request that admits a device to the echo of a message. A player
 * asks for the socket over HTTP, connects with the same device and logs in by a frame; messages
 * are echoed after that. Connect and Receive do the client's side.
 */
using System.Net;
using System.Net.WebSockets;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public class ChatTests : GameServerTest
{
    private const string Message = """{"type":"chat_single","data":{"touid":"247","msg":"Hello?"}}""";

    [Fact]
    public async Task OnlyALoggedInPlayerGetsAnEcho()
    {
        // Without this call the connection is refused with 403, as the test below shows.
        await Ann.Do("POST api_getusersocker");
        using var socket = new ClientWebSocket();
        await Connect(socket, "ann");
        (await Receive(socket)).Has("{status:1}");

        (string Frame, string Answer)[] talk =
        [
            (Message, "{status:0}"),
            ("""{"type":"login","uid":"1"}""", "{status:0}"),
            ($$"""{"type":"login","uid":"{{Ann.Id}}"}""", "{status:1}"),
            ("{", "{status:0}"),
            ("[1]", "{status:0}"),
            (Message.Replace("247", "248"), "{status:0}"),
            (Message, "{status:1, nickname:'Echo', senderinfo:'Hello?'}"),
        ];
        // The order matters: the same message is refused before the login and echoed at the end.
        // The broken frames in between get status 0 but neither close the socket nor undo the
        // login.
        foreach (var (frame, answer) in talk)
        {
            await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, default);
            (await Receive(socket)).Has(answer);
        }

        await Server.DisposeAsync();
        // The server's end must reach a waiting client as an error. The empty log shows that
        // neither this nor the bad frames count as faults.
        await Assert.ThrowsAsync<WebSocketException>(() => Receive(socket));
        Assert.Empty(Log);
    }

    /// <summary>
    /// Either nobody has asked, or Ann has and another device comes with her id.
    /// </summary>
    [Theory]
    [InlineData(false, "ann")]
    [InlineData(true, "ben")]
    public async Task ADeviceThatHasNotAskedIsKeptOut(bool hasAnnAsked, string device)
    {
        if (hasAnnAsked)
            await Ann.Do("POST api_getusersocker");
        // Without this option the client does not keep the status code that is checked below.
        using var socket = new ClientWebSocket { Options = { CollectHttpResponseDetails = true } };

        await Assert.ThrowsAsync<WebSocketException>(() => Connect(socket, device));

        Assert.Equal(HttpStatusCode.Forbidden, socket.HttpStatusCode);
    }

    private static async Task<JObject> Receive(WebSocket socket)
    {
        var buffer = new byte[1024];
        // One read is enough for these short answers, and the time limit turns a silent server
        // into a failed test instead of a hanging one.
        var piece = await socket.ReceiveAsync(buffer, default).WaitAsync(Patience.Time);
        return JObject.Parse(Encoding.UTF8.GetString(buffer, 0, piece.Count));
    }

    private Task Connect(ClientWebSocket socket, string device)
    {
        // Goes straight to the local address, whatever proxy the machine has set.
        socket.Options.Proxy = null;
        return socket.ConnectAsync(new Uri($"ws://127.0.0.1:{Server.Port}/chat?uid={Ann.Id}&phoneimei={device}"), default);
    }
}
