/*
 * Checks who gets the developer tools. The first test runs a client against servers without local
 * services and tries several ways in: the page, scripts, the bundle, the log console, forms and a
 * component. The second checks which server addresses are accepted when local services are
 * present, in a debug build and in a release. RunKind.Current and the singletons are shared state,
 * so a run kind must be set before anything that depends on it is asked.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using UGUI;

namespace Hushery.Game.Tests.DevTools;

public class GateTests : CoreTest
{
    private static readonly string[] forms =
    [
        UIFormName.ServiceSelectForm, CUIID.Canvas_Debug, CUIID.Canvas_Test, CUIID.Canvas_Lua, CUIID.Canvas_Dump_Res, CUIID.Canvas_Dump_AB, CUIID.Canvas_Log,
    ];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task AgainstRealServersOnlyADebugBuildHasTools(bool isDebugBuild)
    {
        await using var servers = LocalServer.Start(new() { RecordsRequests = true });
        using var client = new RunningClient(servers, isDebugBuild);
        client.SeesTheEnd();
        client.Press("Me");
        client.Sees("Player ID");
        Assert.Equal(isDebugBuild, RunningClient.Text.Contains("Developer tools"));
        // Showing the page must not yet load the tools' bundle; the request below is the first to
        // do so.
        Assert.False(HasFetchedTheBundle());

        // pcall gives false when the call inside fails. Scripts must be unable to set the switch,
        // patch its getter or read the run kind, and that holds in a debug build as well.
        Assert.Equal(false, client.Lua("return (pcall(function() host.DeveloperTools.Allowed = true end))"));
        Assert.Equal(false, client.Lua("return (pcall(host.patch, host.DeveloperTools, 'get_Allowed', function() return true end))"));
        Assert.Equal(false, client.Lua("return (pcall(function() return host.RunKind.Current end))"));

        var asset = (CAsset)client.Lua("return host.ABSystem.Instance:LoadAsync('mine', host.enResType.eTemplate, host.CUIID.Canvas_Test)")!;
        client.Until(asset.IsDone);
        // The bundle can be fetched in either build, so the gate lies in the tools themselves and
        // not in the loading.
        Assert.True(HasFetchedTheBundle());
        client.Lua("host.LogConsoleLoader.Load()");
        Assert.Equal(isDebugBuild, LogConsole.Current != null);

        foreach (var path in forms)
        {
            var form = (CUIForm)client.Lua($"return host.UGUI.CUIManager.Instance:OpenForm('{path}', false, true, false)")!;
            // A refused form is still returned, but closed, which is why its state is checked and
            // not null.
            Assert.Equal(isDebugBuild, !form.IsClosed());
            // Null means there is nothing to fill and counts as expected. A refused form must also
            // have stayed empty.
            Assert.Equal(isDebugBuild, HasFilledItself(form.SceneObject) ?? isDebugBuild);
        }

        client.Lua("host.Hushery.Engine.SceneObject('Reporter'):AddComponent(host.FindWhoRebuildUI)");
        client.Step();
        // The step before gives a refused component time to disappear from its object.
        Assert.Equal(isDebugBuild, SceneObject.Find("Reporter")!.Get<FindWhoRebuildUI>() != null);

        // A release logs eight refusals, one more than the seven forms; a debug build logs none.
        Assert.Equal(isDebugBuild ? 0 : forms.Length + 1, client.Lines.ToString().AsSpan().Count("this run has no developer tools"));
        client.Step();
        // There is no store without the local services.
        client.LoggedNoError("支付初始化失败");

        bool HasFetchedTheBundle() => servers.Requests.Any(request => servers.Resources.BundleAt(request.Path) == "assets/bundle/debug.ab");
    }

    [Theory]
    [InlineData("https://example.org/game", AddressFault.None, AddressFault.Elsewhere)]
    [InlineData("http://127.0.0.1:47801", AddressFault.None, AddressFault.None)]
    [InlineData("https://localhost", AddressFault.None, AddressFault.None)]
    [InlineData("http://[::1]:80", AddressFault.None, AddressFault.None)]
    [InlineData("http://example.org", AddressFault.PlainHttp, AddressFault.Elsewhere)]
    [InlineData("http://127.0.0.1.example.org", AddressFault.PlainHttp, AddressFault.Elsewhere)]
    [InlineData("http://127.0.0.1@example.org", AddressFault.NoServer, AddressFault.NoServer)]
    [InlineData("http://localhost?x", AddressFault.NoServer, AddressFault.NoServer)]
    [InlineData("/etc", AddressFault.NoServer, AddressFault.NoServer)]
    [InlineData("http://localhost/", AddressFault.LastSlash, AddressFault.LastSlash)]
    [InlineData("http://localhost ", AddressFault.Blank, AddressFault.Blank)]
    [InlineData("", AddressFault.Empty, AddressFault.Empty)]
    public void AReleaseHasToolsWithTheLocalServicesButOnlyForThisMachine(string address, AddressFault inDebugBuild, AddressFault inRelease)
    {
        foreach (var (isDebugBuild, expected) in new[] { (true, inDebugBuild), (false, inRelease) })
        {
            // Both Allowed and Check look at the current kind, so it is replaced before each pair
            // of checks.
            RunKind.Current = new RunKind(HasLocalServices: true, isDebugBuild);
            Assert.True(DeveloperTools.Allowed);
            Assert.Equal(expected, ServerSelection.Check(address));
        }
    }

    /// <summary>Null for a form that has nothing to fill.</summary>
    private static bool? HasFilledItself(SceneObject form)
    {
        if (form.Get<DumpPanel>() is { } dump)
        {
            // The dump collects the entries first; the search then writes their total into the
            // placeholder, which is what gets checked.
            dump.DumpShader();
            dump.OnSearchClick();
            return dump.inFilterRegex.Placeholder.StartsWith("总数");
        }

        // The button template is itself a child of the panel, so more than one child means buttons
        // were made.
        return form.Get<ServiceSelectForm>() is { } selection ? selection.TokenInput.Text.Length > 0
            : form.Get<UITest>() is { } panel ? panel.buttonTemplate.Transform.Parent!.ChildCount > 1
            : null;
    }
}
