/*
 * Runs WebSocketManager against the local chat server, which greets, confirms the login and then
 * echoes texts. The constructor sets the device id and the handler, logs in and fetches the socket
 * info; a test then calls ReConnect and waits until Keep has collected the expected number of
 * frames. Texts sent without a connection wait for the next one.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Server.Roads;

public sealed class ChatTests : IDisposable
{
    private readonly GameClient client = new();
    private readonly List<WSReceiveMsgInfo> frames = [];
    private readonly WebSocketManager chat = new SceneObject("Chat").AddComponent<WebSocketManager>();

    public ChatTests()
    {
        // The id must be set before Join, because the server accepts the chat only from the device
        // that logged in. Its & has a meaning of its own in web addresses.
        GameHttpNet.Instance.UUID = "device&1";
        chat.SetMsgCallBack(Keep);
        Join();
    }

    private int Errors => client.LogLines.Count(line => line.StartsWith("Error: "));

    public void Dispose() => client.Dispose();

    [Fact]
    public void WaitingTextsFollowTheLoginFrameEvenWhenTheHandlerFails()
    {
        // The handler fails on the first frame alone, after adding a text of its own. Neither the
        // login nor the waiting texts may be lost by that.
        chat.SetMsgCallBack(text =>
        {
            Keep(text);
            if (frames.Count > 1)
                return;

            Say("third");
            throw new InvalidOperationException("The form is gone.");
        });
        Say("first");
        chat.ReConnect();
        Say("second");
        client.Until(() => frames.Count == 5);

        // The greeting, the confirmed login, and echoes, which only come after a login.
        Assert.Equal([null, null, "first", "second", "third"], frames.Select(frame => frame.senderinfo));
        Assert.All(frames, frame => Assert.Equal(1, frame.status));
        Assert.Contains(client.LogLines, line => line.Contains("The form is gone."));
        // A step with nothing to receive must not allocate memory, as it runs in each frame.
        Assert.Equal(0, Allocations.Of(() => Loop.Step(0.001f)));
    }

    [Fact]
    public void WrongDeviceGetsNoConnection()
    {
        // The id changes after the login, so it no longer fits the socket info, and the log must
        // not reveal it.
        GameHttpNet.Instance.UUID = "stranger";
        chat.ReConnect();
        client.Until(() => Errors > 0);
        Assert.Empty(frames);
        Assert.DoesNotContain(client.LogLines, line => line.Contains("stranger"));
    }

    [Fact]
    public async Task LostServerIsOneErrorAndTheNextConnectionWorks()
    {
        chat.ReConnect();
        client.Until(() => frames.Count == 2);
        client.Services.Stop();
        client.Until(() => Errors > 0);
        Say("later");

        await using var next = LocalServer.Start(new LocalServerOptions());
        GameClient.Use(next);
        // The new server doesn't know the old login, so the client has to log in and fetch its
        // socket info again before connecting.
        Join();
        chat.ReConnect();
        client.Until(() => frames.Count == 5);
        // Two frames from each connection come before the echo, which puts it at index 4. Still
        // one error means that the loss was reported once.
        Assert.Equal(("Echo", "later", 1), (frames[4].nickname, frames[4].senderinfo, Errors));
    }

    [Fact]
    public void WithoutAnAddressNothingIsTried()
    {
        AppSettings.Current = new();
        object? answer = null;
        // The answer is there without running a frame, so the missing setting is noticed before a
        // request is sent.
        GameHttpNet.Instance.GetUserSocketInfo(reply => answer = reply);
        Assert.Contains("game.chatHost", JsonHelper.JsonToJObject(answer as string)?.msg);

        chat.ReConnect();
        Assert.Empty(chat.SocketPath);
        Assert.Contains(client.LogLines, line => line.Contains("game.chatEndpoint"));
    }

    private void Join()
    {
        client.LogIn();
        UserDataManager.Instance.socketInfo = client.Reply<SocketInfo>(GameHttpNet.Instance.GetUserSocketInfo);
    }

    private void Keep(string text) => frames.Add(JsonHelper.JsonToObject<WSReceiveMsgInfo>(text)!);

    /// <summary>
    /// The text goes into the JSON as it is, so it must not contain quotes or backslashes.
    /// </summary>
    private void Say(string text) => chat.SendMsg($$"""{"type":"chat_single","data":{"touid":"247","msg":"{{text}}"} }""");
}
