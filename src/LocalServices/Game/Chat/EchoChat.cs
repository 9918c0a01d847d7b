/*
 * Runs one chat connection from greeting to close. Talk gathers the pieces of a message until it
 * is whole, has Parse read it as JSON and sends back what Answer makes of it. A message that can't
 * be read or isn't allowed gets a NotUnderstood frame, and the connection goes on. The login must
 * come before the first chat message, as isLoggedIn guards it.
 */
using System.Net.WebSockets;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>One player's connection to the chat, where the only other person says back what she is told.</summary>
internal sealed class EchoChat(int player)
{
    private const int Echo = 247;
    private const int LongestFrame = 1024 * 1024;

    /// <summary>
    /// Lasts as long as this object. ChatArea makes a new one for a connection, so a client that
    /// reconnects must log in again.
    /// </summary>
    private bool isLoggedIn;

    private enum FrameType
    {
        NotUnderstood = 0,
        Greeting = 1,
        Login = 2,
        Message = 3,
    }

    public async Task Talk(WebSocket socket, CancellationToken aborted)
    {
        // The client says nothing before it has had a frame.
        await Send(new { status = 1, type = FrameType.Greeting });

        using var frame = new MemoryStream();
        var buffer = new byte[4096];
        while (await socket.ReceiveAsync(buffer, aborted) is { MessageType: not WebSocketMessageType.Close } piece)
        {
            // A message longer than the buffer comes in several pieces, which are joined here
            // before anything is parsed.
            frame.Write(buffer, 0, piece.Count);
            // Checked after each piece and not at the end, so an endless message can't fill the
            // memory.
            if (frame.Length > LongestFrame)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.MessageTooBig, "", aborted);
                return;
            }
            if (!piece.EndOfMessage)
                continue;
            await Send(Answer(Parse(frame.ToArray())) ?? new { status = 0, type = FrameType.NotUnderstood });
            // Also moves the write position back to 0, so the next message starts in an empty
            // stream.
            frame.SetLength(0);
        }
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", aborted);

        Task Send(object answer) =>
            socket.SendAsync(Encoding.UTF8.GetBytes(ServiceJson.Write(answer)), WebSocketMessageType.Text, true, aborted);
    }

    private static JToken? Parse(byte[] frame)
    {
        try
        {
            return ServiceJson.Read<JToken>(Encoding.UTF8.GetString(frame));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// A null frame gives null for each path asked for and so ends in the default case.
    /// </summary>
    private object? Answer(JToken? frame)
    {
        switch (Text("type"))
        {
            case "login" when Text("uid") == $"{player}":
                isLoggedIn = true;
                return new { status = 1, type = FrameType.Login };
            case "chat_single" when isLoggedIn && Text("data.touid") == $"{Echo}" && Text("data.msg") is { } text:
                return new { status = 1, type = FrameType.Message, msg = 0, senderinfo = text, uid = Echo, sex = 0, nickname = "Echo", face = "1" };
            default:
                return null;
        }

        // Null when the path is missing or leads to an object or array. A number is turned into
        // text, so a uid matches whether it was sent as 247 or "247".
        string? Text(string path) => (string?)(frame?.SelectToken(path) as JValue);
    }
}
