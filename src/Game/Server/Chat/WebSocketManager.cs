using System.Collections;
using Framework;
using Hushery.Engine;

/// <summary>Holds the connection of the test chat. After an error it stays down until <see cref="ReConnect"/>.</summary>
[ScriptVisible]
public class WebSocketManager : CMonoSingleton<WebSocketManager>
{
    private readonly Queue<string> mMsgQueue = new();
    private WebSocketClient? mSocket;
    private RoutineHandle? receiving;
    private bool mIsBind;
    private Action<string>? mMsgCallBack;

    /// <summary>The address in use. It names the device, so it is never logged.</summary>
    public string SocketPath { get; set; } = "";

    private static SocketInfo? Chatter => UserDataManager.Instance.socketInfo?.data;

    /// <summary>Not the scene's start hook: the chat connects only when it is asked to.</summary>
    public new void OnStart() => ReConnect();

    /// <summary>Does nothing until the chat server has given the player an id.</summary>
    public void ReConnect()
    {
        if (Chatter is not { } chatter)
            return;

        var endpoint = GameHttpNet.Instance.ChatEndpoint;
        if (endpoint.Length == 0)
        {
            Log.Warning("There is no chat: the setting game.chatEndpoint is empty.");
            return;
        }

        Close();
        SocketPath = $"{endpoint}?uid={chatter.uid}&phoneimei={Uri.EscapeDataString(GameHttpNet.Instance.UUID)}";
        mSocket = new WebSocketClient(SocketPath);
        mIsBind = false;
        receiving = StartRoutine(Receive(mSocket));
    }

    public void SetMsgCallBack(Action<string>? handler) => mMsgCallBack = handler;

    /// <summary>Leaves a handler alone that has taken this one's place.</summary>
    internal void RemoveMsgCallBack(Action<string> handler) => mMsgCallBack -= handler;

    /// <summary>Without a connection the text waits for the next login frame.</summary>
    public void SendMsg(string text)
    {
        // No text overtakes one that waits.
        if (mSocket is { IsConnected: true } && mMsgQueue.Count == 0)
            mSocket.Send(text);
        else
            mMsgQueue.Enqueue(text);
    }

    public void MsgRecive(string text) => mMsgCallBack?.Invoke(text);

    /// <summary>Sends the login frame, then the texts that have waited for it.</summary>
    public void ToBind()
    {
        mIsBind = true;
        if (Chatter is not { } chatter || mSocket is not { IsConnected: true })
            return;

        string[] texts = [$$"""{"type":"login","uid":"{{chatter.uid}}"}""", .. mMsgQueue];
        mMsgQueue.Clear();
        foreach (var text in texts)
            SendMsg(text);
    }

    /// <summary>Ends the connection, and drops what has waited for one.</summary>
    internal void Disconnect()
    {
        Close();
        mMsgQueue.Clear();
        mMsgCallBack = null;
    }

    protected override void UnInit() => Close();

    private void Close()
    {
        StopRoutine(receiving);
        mSocket?.Dispose();
        mSocket = null;
    }

    private IEnumerator Receive(WebSocketClient socket)
    {
        yield return socket.Connect();

        while (socket.Error.Length == 0)
        {
            if (socket.Receive() is { Length: > 0 } text)
                Take(socket, text);
            yield return null;
        }

        Log.Error("Error: " + socket.Error);
    }

    private void Take(WebSocketClient socket, string text)
    {
        try
        {
            MsgRecive(text);
        }
        catch (Exception e)
        {
            Log.Exception(e, nameof(WebSocketManager));
        }

        // The handler may have begun another connection.
        if (!mIsBind && socket == mSocket)
            ToBind();
    }
}
