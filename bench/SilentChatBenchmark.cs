/*
 * Starts a local server, logs a guest in, connects the chat and then times frames in which the
 * chat stays open. Connect drives the loop through Frame, the benchmark itself, until two messages
 * have come in.
 */
using BenchmarkDotNet.Attributes;
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Bench;

/// <summary>What an open chat on which nothing is said adds to a frame.</summary>
[MemoryDiagnoser]
public class SilentChatBenchmark
{
    /// <summary>
    /// Started with the object, because Connect needs its address and port.
    /// </summary>
    private readonly LocalServer services = LocalServer.Start(new LocalServerOptions());

    [GlobalSetup]
    public void Connect()
    {
        ProcessState.ClearAll();
        AppSettings.Current = new() { Game = new() { Host = services.Address, ChatEndpoint = $"ws://127.0.0.1:{services.Port}/chat" } };
        var net = GameHttpNet.Instance;
        var chat = new SceneObject("Chat").AddComponent<WebSocketManager>();
        var frames = 0;
        chat.SetMsgCallBack(_ => frames++);
        // The steps are nested because each needs the one before: login, then the socket's data,
        // then the connection.
        net.Post("api_touristLogin", new() { ["phoneimei"] = net.UUID }, (_, login) =>
        {
            net.TouristLoginCallBacke(login);
            net.Post("api_getusersocker", [], (_, reply) =>
            {
                UserDataManager.Instance.socketInfo = JsonHelper.JsonToObject<HttpInfoReturn<SocketInfo>>(reply);
                chat.ReConnect();
            }, isShowLoadUI: false);
        }, isShowLoadUI: false);

        var isLoggedIn = SpinWait.SpinUntil(() =>
        {
            Frame();
            return frames == 2;
        }, TimeSpan.FromSeconds(20));
        // Without a connection the benchmark would time a chat that isn't open.
        if (!isLoggedIn)
            throw new TimeoutException("The chat didn't connect.");
    }

    [GlobalCleanup]
    public void Close()
    {
        ProcessState.ClearAll();
        services.Stop();
    }

    /// <summary>
    /// 10,000 such frames make up one second.
    /// </summary>
    [Benchmark]
    public void Frame() => Loop.Step(0.0001f);
}
