/*
 * Checks that unencrypted addresses off this machine are refused, both for single connections and
 * for the game server named in the settings. The tests share a temporary folder that serves as the
 * client's data folder.
 */
using Hushery.Desktop;
using Hushery.Engine;

namespace Hushery.Game.Tests.Integration;

public sealed class PlainHttpTests : IDisposable
{
    /// <summary>
    /// Names under "invalid" never resolve, so a failed connection alone would prove nothing; the
    /// tests look for this text.
    /// </summary>
    private const string Refusal = "elsewhere.invalid would be reached without encryption";

    private readonly string folder = Directory.CreateTempSubdirectory("plain").FullName;

    public void Dispose()
    {
        ProcessState.ClearAll();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void NeitherRequestsNorSocketsLeaveTheMachineInTheClear()
    {
        using var client = new RunningClient(sharedFolder: folder);
        var request = HttpTransport.Shared.Send(new HttpRequest("GET", "http://elsewhere.invalid/"));
        using var socket = new WebSocketClient("ws://elsewhere.invalid/chat");
        var connecting = socket.Connect();

        // The socket's steps are driven by hand, one a frame, and only once the request is done.
        client.Until(() => request.IsDone && !connecting.MoveNext());

        Assert.StartsWith(Refusal, request.Error);
        Assert.StartsWith(Refusal, socket.Error);
    }

    [Fact]
    public void AGameServerWithoutEncryptionEndsTheStartAndNamesTheSetting()
    {
        // The settings must lie in the folder before the setup reads them.
        Files.WriteText(Path.Combine(folder, "settings.json"), """{ "game": { "host": "http://elsewhere.invalid" } }""");
        var message = Assert.Throws<StartException>(() => new ClientSetup(folder, null)).Message;
        Assert.StartsWith("The setting 'game.host' can't be used. " + Refusal, message);
        Assert.Contains(message, Files.ReadText(Path.Combine(folder, "log.txt")));
    }
}
