/*
 * Drives the debug badge and the test panel behind it as a user would, by taps, drags and waits,
 * and reads the outcome from the forms on screen. The first test covers the badge itself, the
 * second goes through the panel's buttons and opens it with the helper of the base class. The
 * third needs no badge: it adds rows to the list of tools from Lua and taps one. Each test starts
 * in that list, because the base constructor has brought the client there.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.DevTools.Roads;

public class BadgeRoads : ToolRoad
{
    private const string KeyboardView = "Assets/Bundle/Debug/Story_Keyboard.prefab";

    [Fact]
    public void TheBadgeStaysInsideFadesAndOpensThePanelOnlyByATap()
    {
        Client.TapRow("Debug badge");
        var badge = The<UIDebug>();
        var half = ((RectTransform)badge.Transform).Size / 2;
        Client.Drag(RunningClient.MiddleOf(badge.SceneObject), new Vector2(4, Screen.Height - 4));
        // The drag aims at a point 4 from two edges, yet the badge's middle must end half its size
        // from both, so it stays wholly on the screen.
        Assert.True(Vector2.Distance(new(half.X, Screen.Height - half.Y), RunningClient.MiddleOf(badge.SceneObject)) < 1);
        Assert.False(IsOpen(CUIID.Canvas_Test));

        // The wait is split to hold the fade between two bounds: still opaque after 2.8 seconds,
        // down to 0.3 after 3.1.
        Client.Run(2.8f);
        Assert.Equal(1, badge.canvasGroup.Alpha);
        Client.Run(0.3f);
        Assert.Equal(0.3f, badge.canvasGroup.Alpha);
        Assert.InRange(int.Parse(badge.txtFpsCur.Text), 28, 32);
        Assert.Equal(("60", UserDataManager.Instance.ResVersion), (badge.txtFpsMax.Text, badge.txtConfigTimeStamp.Text));
        Assert.All([badge.txtAssetMenUsed, badge.txtAssetMenTotal, badge.txtMonoMenUsed], figure => Assert.InRange(int.Parse(figure.Text), 1, 100_000));

        Client.Drag(RunningClient.MiddleOf(badge.SceneObject), new Vector2(600, 400));
        Assert.Equal(1, badge.canvasGroup.Alpha);
        Assert.False(IsOpen(CUIID.Canvas_Test));
        Client.Tap(badge.SceneObject);
        // Close first asserts that the form is open, which proves that the tap opened the panel.
        Close(CUIID.Canvas_Test);
        Client.TapRow("Debug badge");
        Assert.False(IsOpen(CUIID.Canvas_Debug) || IsOpen(CUIID.Canvas_Log));
        Client.LoggedNoError();
    }

    [Fact]
    public void EachOfTheNineButtonsDoesItsPart()
    {
        OpenTestPanel();
        var labels = new List<Label>();
        The<UITest>().buttonTemplate.Transform.Parent!.SceneObject.GetAllBelow(labels);
        // Inactive labels are left out, and the order of the rest counts too.
        Assert.Equal(
            ["显示日志控制台", "资源检测", "Google SDK", "Lua面板", "支付验证开关", "Keyboard", "SafeArea", "HideEngineSoftKeyboard", "测试奖励广告"],
            labels.Where(label => label.IsActive).Select(label => label.Text));

        Client.TapRow("显示日志控制台");
        Assert.True(LogConsole.Current!.IsWindowShown);
        Client.Tap("Window/Close");
        Assert.False(LogConsole.Current.IsWindowShown);

        foreach (var (label, path) in new[]
        {
            ("资源检测", CUIID.Canvas_Dump_Res), ("Google SDK", CUIID.Canvas_GoogleSDK), ("Lua面板", CUIID.Canvas_Lua), ("Keyboard", KeyboardView),
        })
        {
            Client.TapRow(label);
            Client.Until(() => IsOpen(path));
            Close(path);
        }

        Client.TapRow("Keyboard");
        Client.Type("hello");
        Client.Sees("hello");
        Client.Lua("GameHelper.OnKeyBoardBack()");
        Assert.False(IsOpen(KeyboardView));

        // The switch starts on. CANCEL leaves it so, OK turns it off, and then the question offers
        // to turn it on again.
        foreach (var (text, answer, isOnAfterwards) in new[] { ("关闭", "CANCEL", true), ("关闭", "OK", false), ("开启", "OK", true) })
        {
            Client.TapRow("支付验证开关");
            Client.Sees(text);
            Client.Press(answer);
            Assert.Equal(isOnAfterwards, SdkMgr.Instance._Test_PayOn);
        }

        // These three are checked just by the log at the end, which must hold no error.
        Client.TapRow("SafeArea");
        Client.TapRow("HideEngineSoftKeyboard");
        Client.TapRow("测试奖励广告");
        Close(CUIID.Canvas_Test);
        Client.LoggedNoError();
    }

    [Fact]
    public void AnEntryReplacesItsNamesakeAndItsFailureIsLoggedAndShown()
    {
        // Both entries share group and name. The first does nothing, so the failure seen below can
        // come only from the second.
        Client.Lua("""
            local devtools = require "devtools.devtools"
            devtools.add("Mine", 1, "Boom", function() end)
            devtools.add("Mine", 2, "Boom", function() error("no luck") end)
            """);
        Client.TapRow("Boom");
        Client.Sees("\"Boom\" has failed.");
        Assert.Contains("no luck", Client.Lines.ToString());
    }
}
