/*
 * Starts the game with a given configuration and checks which panel, if any, stands between the
 * login and the loading state. Configuration turns short phrases such as "maintenance 11:00 13:00,
 * account" into the JSON that the game loads, and Reached turns the screen back into a short text
 * to compare. The usual order is to load the configuration, log in, run two steps and then look.
 * Further tests publish a new configuration or version reply to see whether a halted launch goes
 * on.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using Newtonsoft.Json.Linq;
using UGUI;

namespace Hushery.Game.Tests.Startup;

/// <summary>The launch checks at noon of 1 March 2024, with app version 1.5.7.</summary>
public class LaunchCheckTests : CoreTest
{
    private const string Loading = nameof(CLoadingState);
    private const string Listed = "0123456789abcdef0123456789abcdef";

    /// <summary>
    /// A maintenance starting at noon sharp doesn't hold the player up yet, but one ending at noon
    /// still does, with dashes for the time. One that is still to come lets the player in past a
    /// forced update, while one that is over doesn't. Until 13:00 one hour is left, shown as 0 01
    /// 00 00. Versions are compared as numbers, so 1.5.10 is newer than 1.5.7, and ones without
    /// three numbers are passed over. An offer already stored under updateVersion isn't made again.
    /// </summary>
    [Theory]
    [InlineData("", "", Loading)]
    [InlineData("maintenance 13:00 14:00, force 9.0.0", "", Loading)]
    [InlineData("maintenance 12:00 13:00", "", Loading)]
    [InlineData("maintenance 11:00 13:00", "", "MaintenancePanel 0010000")]
    [InlineData("maintenance 11:00 13:00, account", "", Loading)]
    [InlineData("maintenance 11:00 12:00", "", "MaintenancePanel –––––––")]
    [InlineData("maintenance 10:00 11:00, force 1.5.8", "", "UpdateTipPanel EXIT")]
    [InlineData("force 1.5.7", "", Loading)]
    [InlineData("force 9.0", "", Loading)]
    [InlineData("newest 1.5.10", "", "UpdateTipPanel Later")]
    [InlineData("newest 1.5.10", "updateVersion=1.5.10", Loading)]
    [InlineData("newest soon", "", Loading)]
    [InlineData("notice 11:00 13:00", "", "SystemNoticePanel")]
    [InlineData("notice 12:00 13:00", "", Loading)]
    [InlineData("", "CurResVersion=1.2.10;OldResVersion=1.2.9", "UpdateHotfixTipPanel")]
    public void LeadTo(string given, string stored, string reached)
    {
        using var game = new StartedGame(stored.Split(';', StringSplitOptions.RemoveEmptyEntries));
        game.Load(Configuration(given));
        game.LogIn();
        StartedGame.Step(2);
        Assert.Equal(reached, Reached(game));
    }

    /// <summary>
    /// A notice that was confirmed doesn't stop the launch when it is published again. A
    /// maintenance gives way once it is gone from the configuration or once the player is on its
    /// list.
    /// </summary>
    [Theory]
    [InlineData("notice 11:00 13:00", "notice 11:00 13:00", "BtnOk")]
    [InlineData("maintenance 11:00 13:00", "", "BtnRefresh")]
    [InlineData("maintenance 11:00 13:00", "maintenance 11:00 13:00, account", "log in")]
    public void GoOnWithTheConfigurationLoadedAgain(string given, string published, string wakes)
    {
        using var game = new StartedGame();
        game.Load(Configuration(given));
        game.LogIn();
        StartedGame.Step(2);
        // Makes sure that something does hold the launch up first, or the rest would prove
        // nothing.
        Assert.NotEqual(Loading, Reached(game));

        game.Publish((body, _) => body.Merge(JObject.Parse(Configuration(published))));
        // Dispatches the event with the listed id instead of pressing a button on the panel.
        if (wakes == "log in")
            Dispatcher.dispatchEvent(EventEnum.MaintinWhileList, Listed);
        else
            game.Press(wakes);
        StartedGame.Until(() => CGameStateMgr.Instance.currentStateName == Loading);
        Assert.Equal(Loading, Reached(game));
        // One request for the first load and one for the reload.
        Assert.Equal(2, game.ConfigurationRequests);
    }

    /// <summary>
    /// An error code, a success without data, data that holds only one address, and text that isn't
    /// JSON must all keep the launch state waiting.
    /// </summary>
    [Theory]
    [InlineData("""{"code":500,"msg":"no"}""")]
    [InlineData("""{"code":200,"msg":""}""")]
    [InlineData("""{"code":200,"msg":"","data":{"resource_url":"http://game"}}""")]
    [InlineData("<html>")]
    public void StartWithAUsableReply(string unusable)
    {
        using var game = new StartedGame { Reply = unusable };
        game.Load("{}");
        game.LogIn();
        StartedGame.Step(2);
        Assert.Equal(nameof(CLaunchState), CGameStateMgr.Instance.currentStateName);

        game.Reply = StartedGame.VersionReply;
        // The click on the alert asks for the version again, which makes the second of the two
        // requests counted below.
        CUIManager.Instance.GetForm<NetworkAlertForm>(UIFormName.NetworkAlert)!.OnConnectNetworkClick();
        StartedGame.Step(2);
        Assert.Equal((Loading, 2), (Reached(game), game.VersionRequests));

        // A listener that had been added again would outlast the state.
        Assert.False(Dispatcher.dispatchEvent(EventEnum.AgainGetAppConf)
            || Dispatcher.dispatchEvent(EventEnum.AgainGetAppConfIsMaintin)
            || Dispatcher.dispatchEvent(EventEnum.MaintinWhileList, Listed));
    }

    [Fact]
    public void VersionsAndAddressesComeFromTheReply()
    {
        using var game = new StartedGame();
        game.Load("{}");
        game.LogIn();
        StartedGame.Step(2);
        // The part before the @ is the app version. The differing numbers after it, 7 and 8, would
        // show if the resource and table versions were swapped.
        Assert.Equal(("1.5.7@7", "1.5.7@8"), (UserDataManager.Instance.ResVersion, UserDataManager.Instance.DataTableVersion));
        Assert.Equal(("http://game", "http://assets"), (GameHttpNet.Instance.ServerAddress, GameHttpNet.Instance.AssetBundleAddress));
    }

    /// <summary>
    /// Parts are separated by a comma and a space, and their words by spaces. An empty text gives
    /// empty Update and LoginBox objects.
    /// </summary>
    private static string Configuration(string given)
    {
        const string Day = "2024-03-01 ";
        var (update, login) = (new JObject(), new JObject());
        foreach (var words in given.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(part => part.Split(' ')))
        {
            switch (words[0])
            {
                case "maintenance":
                    // Maintenance times carry no seconds, as in "2024-03-01 11:00", while those of
                    // a notice do.
                    update["isMaintain"] = new JObject { ["state"] = 1, ["startAt"] = Day + words[1], ["endAt"] = Day + words[2] };
                    break;
                case "notice":
                    // Merging keeps what earlier parts have put into the login box, such as a
                    // version.
                    login.Merge(new JObject { ["showLoginPop"] = 1, ["startTime"] = Day + words[1] + ":00", ["endTime"] = Day + words[2] + ":00" });
                    break;
                case "account":
                    login["whiteList"] = new JArray(new JObject { ["userList"] = Listed });
                    // Besides listing the id, this makes it the player's own, so the phrase
                    // "account" changes shared state as well as the JSON.
                    InitFlowHelper._TrelvanId = Listed;
                    break;
                default:
                    // "force" sets the forced version, and other words, such as "newest", set the
                    // offered one.
                    login[words[0] == "force" ? "forceVersion" : "version"] = words[1];
                    break;
            }
        }

        return new JObject { ["Update"] = update, ["LoginBox"] = login }.ToString();
    }

    private static string Reached(StartedGame game)
    {
        // In the loading state no panel may be left open. If one is, the text returned matches no
        // expectation and so fails the test with a readable message.
        if (CGameStateMgr.Instance.currentStateName == Loading)
            return game.Form.CurUI == EnumUpdate.None ? Loading : "a panel stays over the loading state";

        var panel = game.Form.CurUI.ToString();
        var shown = DisplayUtil.GetChild(game.Form.SceneObject, panel);
        switch (game.Form.CurUI)
        {
            case EnumUpdate.MaintenancePanel:
                // The labels are numbered from the right, so reading them from 7 down to 1 gives
                // the digits as they stand on the screen.
                return $"{panel} {string.Concat(Enumerable.Range(1, 7).Reverse().Select(digit => TextOf(shown, "Timetext" + digit)))}";
            case EnumUpdate.UpdateTipPanel:
                // The cancel button tells the two kinds of update apart: EXIT for a forced one,
                // Later for an offered one.
                return $"{panel} {TextOf(DisplayUtil.GetChild(shown, "BtnCancel"), "Text")}";
            default:
                return panel;
        }
    }

    private static string TextOf(SceneObject? parent, string label) => DisplayUtil.GetChildComponent<Label>(parent, label)!.Text;
}
