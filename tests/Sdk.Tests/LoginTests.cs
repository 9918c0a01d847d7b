using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Core;

namespace Hushery.Sdk.Tests;

public sealed class LoginTests : IDisposable
{
    private const string Check = "GET /ums/member/binding/guest", Creation = "POST /ums/member/guest",
        Renewal = "GET /ums/member/access_token/get", GuestLogin = "POST /ums/member/access_token/guest";

    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheFirstStartMakesAGuestAndLaterOnesFindItAgain()
    {
        player.Start();

        Assert.Equal(["initialized", "logged in"], player.Heard);
        Assert.Equal(["GET /appconf/10000100001/server_config", Check, Creation], player.Requests);
        var id = Assert.Single(player.Services.Publisher.Accounts);
        Assert.Equal(id, player.Session!.GetTrelvanId());

        player.Start();
        Assert.Equal(id, player.Session!.GetTrelvanId());
        Assert.Equal(Renewal, player.Requests.Last());
        Assert.Equal(5, player.Requests.Count());

        player.Start();
        Assert.Equal(id, player.Session!.GetTrelvanId());
        Assert.Equal(6, player.Requests.Count());
    }
}
