/*
 * Tests the form that selects the game server, the resources, the version and the device's id.
 * Each test fills in the form, confirms, and then reads the result from the game's settings and
 * from the requests that the local servers recorded. The first uses a second local server to see
 * which token goes where. The other two check that a bad address changes nothing and that the
 * start's own addresses can be restored. Net and Form look up their object at each use, since the
 * form is opened anew several times.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.DevTools.Roads;

public class ServerRoads : ToolRoad
{
    private const string Manual = "手动输入";

    private static GameHttpNet Net => GameHttpNet.Instance;

    private static ServiceSelectForm Form => The<ServiceSelectForm>();

    [Fact]
    public async Task AManualServerGetsTheLoginWithoutTheOldTokenAndOnlyForThisRun()
    {
        // With the first one's accounts, as the publisher's are the same for all game servers.
        Copy(Path.Combine(Data, "services"), Path.Combine(Temp, "second"));
        await using var second = LocalServer.Start(new LocalServerOptions
        {
            DataFolder = Path.Combine(Temp, "second"),
            RecordsRequests = true,
            Clock = () => DateTimeOffset.FromUnixTimeMilliseconds(Time.UnixMilliseconds),
        });
        var oldToken = Net.TOKEN;
        Client.TapRow("Server selection");
        // The field holds the token, but the text on the screen must not reveal it.
        Assert.True(Form.TokenInput.Text == oldToken && !RunningClient.Text.Contains(oldToken));
        Client.Select(Form.ServicePath, Manual);
        // Choosing manual input fills in the address in use as a starting point.
        Assert.Equal(Client.Services.Address, Form.mCustomSvr.Text);
        Client.TypeInto(Form.mCustomSvr, second.Address);
        ConfirmAndSeeTheHomeScreen();

        // A token belongs to the server that gave it, so the single login at the new server must
        // carry an empty one.
        Assert.Equal("", Assert.Single(second.Requests, request => request.Path == "/api_login").Header("token"));
        Assert.DoesNotContain(second.Requests, request => request.Header("token") == oldToken);
        Assert.Equal((6, second.Address), (GameDataMgr.Instance.ServiceType, KeyValueStore.GetText("mCustomSvr")));
        Client.LoggedNoError();

        var secondToken = Net.TOKEN;
        Assert.NotEqual("", secondToken);
        // Saves while the second server's token is in use. The next start must still log in with
        // the old one.
        UserDataManager.Instance.SaveLoginInfo();
        Client.OpenDeveloperTools();
        Client.TapRow("Test chat");
        Client.Until(() => second.Requests.Any(request => request.Path == "/chat"));
        // A new start goes back to the usual server, which must get its own token and never see
        // the second one's.
        StartToTheEnd();
        Assert.Equal(oldToken, Client.Services.Requests.First(request => request.Path == "/api_login").Header("token"));
        Assert.DoesNotContain(Client.Services.Requests, request => request.Header("token") == secondToken);
    }

    [Fact]
    public void ABadAddressChangesNothing()
    {
        var before = State();
        Client.TapRow("Server selection");
        Client.Select(Form.ServicePath, Manual);
        Client.TypeInto(Form.mCustomSvr, "ftp://x");
        Client.Tap(Form.UserLocalVersion.SceneObject);
        Client.Press("OK");
        Client.Sees("The game server's address is no plain https or http address.");
        Client.Run(0.5f);
        // The refused address leaves address, token, server type, stored text and version as they
        // were, and no login was sent.
        Assert.Equal(before, State());

        // Each opening begins alike.
        Assert.True(GameDataMgr.Instance.UserLocalVersion);
        Client.TapRow("Server selection");
        Assert.False(GameDataMgr.Instance.UserLocalVersion);
        // Closing and opening the same form object must not add the entries to the lists a second
        // time.
        Form.OnClose();
        Form.OnOpen();
        Assert.Equal((7, 8, 1, 1), (Form.ServicePath.Entries.Count, Form.ResourcePath.Entries.Count, Form.ServicePath.Index, Form.ResourcePath.Index));
        Client.Select(Form.ServicePath, Manual);
        Client.Select(Form.ServicePath, "正式服");
        Assert.False(Form.mCustomSvr.IsActive);
        Assert.Equal("http://ab", Form.ReplaceSpaceTxt("http://a b \r\n"));
        Close(UIFormName.ServiceSelectForm);

        // The tuple compares by value, so two calls are equal when every part is.
        object State() => (Net.GameUrlHead, Net.TOKEN, GameDataMgr.Instance.ServiceType, KeyValueStore.Has("mCustomSvr"),
            UserDataManager.Instance.ResVersion, Client.RequestsFor("/api_login"));
    }

    [Fact]
    public void ResourcesVersionAndIdFollowTheFormAndTheStartsAddressesComeBack()
    {
        var user = UserDataManager.Instance;
        var (start, version, dataVersion, token) = (Client.Services.Address, user.ResVersion, user.DataTableVersion, Net.TOKEN);
        // Another name for the same machine: the server still answers, and the address shows which
        // setting was used.
        var sameMachine = start.Replace("127.0.0.1", "localhost");
        Client.TapRow("Server selection");
        Client.TypeInto(Form.IdInput, "another device");
        Client.Select(Form.ResourcePath, Manual);
        Client.TypeInto(Form.mCustomRes, sameMachine);
        Client.Tap(Form.UserLocalVersion.SceneObject);
        Client.TypeInto(Form.VersionInputField, "77");
        ConfirmAndSeeTheHomeScreen();

        Assert.Equal($"{sameMachine}/resources/common/android/1.5.7/77/", Net.GetABUrlCommon());
        // The typed version applies to the resources, not to the data tables.
        Assert.Equal(dataVersion, user.DataTableVersion);
        var login = Client.Services.Requests.Last(request => request.Path == "/api_login");
        // The space is taken out of the id. The token stays, because the game server was not
        // changed.
        Assert.Equal(("anotherdevice", token), (login.Header("phoneimei"), login.Header("token")));

        Client.OpenDeveloperTools();
        Client.TapRow("Server selection");
        Client.TypeInto(Form.TokenInput, "typed");
        Client.Select(Form.ServicePath, Manual);
        // This is no address and would be refused, but the switch tapped next makes the form use
        // the start's address instead.
        Client.TypeInto(Form.mCustomSvr, "not looked at");
        Client.Tap(Form.UserLocalAddress.SceneObject);
        ConfirmAndSeeTheHomeScreen();
        // Address, resources and version are back to those of the start, although the run before
        // had changed the last two.
        Assert.Equal((start, start + "/resources/", version), (Net.GameUrlHead, Net.GetResourcesUrl(), user.ResVersion));
        Assert.Equal("typed", Client.Services.Requests.Last(request => request.Path == "/api_login").Header("token"));
        Client.LoggedNoError();
    }

    private void ConfirmAndSeeTheHomeScreen()
    {
        Client.Press("OK");
        Client.SeesANewStart();
    }
}
