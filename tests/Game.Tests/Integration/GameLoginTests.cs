using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration;

/// <summary>Logins to the game server after the start.</summary>
public sealed class GameLoginTests : IDisposable
{
    private const string Email = "reader@example.org";

    private readonly RunningClient client = new();

    public GameLoginTests() => client.SeesTheEnd();

    public void Dispose() => client.Dispose();

    [Fact]
    public void AServerThatWantsANewLoginGetsOneAndTheLaunchRunsAgain()
    {
        client.Services.Prepare("/api_getUserInfo", PreparedReply.Code(281, "Please log in again."));
        GameHttpNet.Instance.GetUserInfo(null);
        client.Sees("Please log in again.");
        client.Press("OK");
        client.Run(5);

        Assert.Equal(2, client.RequestsFor("/api_getVersion"));
        Assert.Single(client.Services.Publisher.Accounts);
        Assert.Equal(client.Services.Publisher.Accounts[0], TrelvanSDKManager.Instance.UserInfo["TrelvanID"]);
    }

    [Fact]
    public void NoSecretIsLoggedOrKeptInPlainText()
    {
        var (net, user) = (GameHttpNet.Instance, UserDataManager.Instance);
        var reply = "";
        net.LoginByThirdParty(0, Email, "Reader", "", user.Trelvanid, user.Accesskey, "android", (text, _) => reply = text, 1, EnumReLogin.LoginForm);
        client.Run(1);
        Assert.Contains(net.TOKEN, reply);
        net.GetUserInfo(null);
        user.SaveLoginInfo();
        client.Run(1);
        KeyValueStore.Flush();

        var log = client.Lines.ToString();
        var kept = string.Concat(Directory.GetFiles(Folders.PersistentData, "*", SearchOption.AllDirectories).Select(ReadShared));
        Assert.Contains("CorvaneGames_GUEST_TOKEN", kept);
        foreach (var secret in new[] { net.TOKEN, user.Accesskey })
        {
            Assert.True(secret.Length > 20);
            Assert.DoesNotContain(secret, log);
            Assert.DoesNotContain(secret, kept);
        }
        Assert.DoesNotContain(net.UUID, log);
        Assert.DoesNotContain(Email, log);
    }

    private static string ReadShared(string path)
    {
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
        return reader.ReadToEnd();
    }
}
