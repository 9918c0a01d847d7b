/*
 * Covers logins that happen once the game is running: one the server demands, one through a third
 * party, and a change of session while a web token is on its way. The constructor plays the launch
 * to its end, so each test begins with a guest who is logged in. The game's singletons hold that
 * login, and the tests read the expected values from them.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Modules.Account;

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

        // One request for each launch, so 2 shows that the launch ran again. It must come back to
        // the same guest and not create another.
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
        // Makes sure that the token really came in by this reply; otherwise its absence from the
        // log would prove nothing.
        Assert.Contains(net.TOKEN, reply);
        net.GetUserInfo(null);
        user.SaveLoginInfo();
        client.Run(1);
        // Writes the stored values out so that the files can be searched. Finding the key's name
        // below shows that the right files are read.
        KeyValueStore.Flush();

        var log = client.Lines.ToString();
        var kept = StoredText.Below(Folders.PersistentData);
        Assert.Contains("CorvaneGames_GUEST_TOKEN", kept);
        foreach (var secret in new[] { net.TOKEN, user.Accesskey })
        {
            // A secret that was never set, or a very short one, would make the two searches after
            // this worthless.
            Assert.True(secret.Length > 20);
            Assert.DoesNotContain(secret, log);
            Assert.DoesNotContain(secret, kept);
        }
        Assert.DoesNotContain(net.UUID, log);
        Assert.DoesNotContain(Email, log);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWebTokenIsDroppedWhenSomebodyElseHasLoggedIn(bool isSomebodyElse)
    {
        List<object?> tokens = [];
        TrelvanSDKManager.Instance.GetSSOToken(tokens.Add);
        var user = UserDataManager.Instance;
        // The session changes before the token asked for above has arrived. With the same member
        // the token is still delivered; with another one no caller may get it.
        TrelvanSession.QuickCreate(
            DrovikInstance.Get().Configuration, TrelvanLoginType.Guest, isSomebodyElse ? "somebody else" : user.Trelvanid, user.Accesskey, false, 0, null, null);
        client.Run(0.5f);
        Assert.Equal(isSomebodyElse ? 0 : 1, tokens.Count(token => token is string { Length: > 0 }));
    }
}
