/*
 * Tests the frame around the library in the running client: balances, rows, list screens, start
 * hooks, queued windows and a second start of the scripts. The constructor brings the client to
 * its first screen, from which each test sets up what it needs, often by running Lua. Lua and C#
 * act on the same managers, so a test can change state on one side and check it on the other.
 * Globals such as "wanted", "heard" or "late" carry results and callbacks between separate Lua
 * calls, and last only as long as the script environment that holds them.
 */
using System.Text.RegularExpressions;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using UGUI;

namespace Hushery.Game.Tests.Reading.Library;

/// <summary>The top bar, Me, and the places where modules join in.</summary>
public sealed class FrameTests : IDisposable
{
    private readonly RunningClient client = new();

    public FrameTests()
    {
        client.SeesTheEnd();
        client.Run(0.3f);
    }

    private static UserDataManager User => UserDataManager.Instance;

    public void Dispose() => client.Dispose();

    [Fact]
    public void BalancesCountUpOnlyWhenShownAndLeadToTheShop()
    {
        var diamonds = RunningClient.Find("Bar/Diamonds/Amount").Get<Label>()!;
        User.ResetMoney(2, 1050);
        client.Run(0.2f);
        // The player starts with 50 diamonds, so after 0.2 seconds the label must be somewhere on
        // its way from 50 to 1050.
        Assert.InRange(int.Parse(diamonds.Text), 51, 1049);

        // Amounts are cut off, not rounded: 888888 gives 888.8k, where rounding would give 888.9k.
        // Five digits are still written in full. Passing false sets the text without counting up,
        // so it can be read at once.
        foreach (var (amount, text) in new[] { (999999999, "999.9M"), (1000000, "1M"), (888888, "888.8k"), (88888, "88888") })
        {
            User.ResetMoney(2, amount, false);
            Assert.Equal(text, diamonds.Text);
            // Even the longest text has to leave 16 units of the label free.
            Assert.True(diamonds.PreferredWidth <= diamonds.RectTransform.Size.X - 16);
        }

        User.CalculateDiamondNum(-8);
        User.AddMoney(null, 3, 4);
        client.Run(1);
        Assert.Equal(("88880", "4"), (diamonds.Text, RunningClient.Find("Bar/Clovers/Amount").Get<Label>()!.Text));

        // With no shop registered, a tap on a balance shows a text instead.
        client.Lua("require('frame.wallet').SetShop(nil)");
        client.Tap("Bar/Keys");
        client.Sees(CTextManager.Instance.GetText(146));
        client.Lua("require('frame.wallet').SetShop(function(currency) wanted = currency end)");
        client.Tap("Bar/Diamonds");
        client.Tap("Bar/Clovers");
        // Diamonds pass currency 2 to the shop. The later tap on the clovers must not call it, or
        // "wanted" would have been overwritten.
        Assert.Equal(2, client.Lua("return wanted"));
        client.LoggedNoError();
    }

    [Fact]
    public void TheExampleOfTheGuideRuns()
    {
        // Runs the first Lua block of the guide. Singleline lets the dot match line breaks, and
        // the lazy match ends at the first closing fence. The buttons and texts expected below
        // come from that block, so both must be changed together.
        client.Lua(Regex.Match(Files.ReadText(Repository.PathOf("docs/screens.md")), "```lua\n(.*?)```", RegexOptions.Singleline).Groups[1].Value);
        client.Press("Thanks");
        client.Press("Me");
        client.TapRow("Tools");
        client.Press("Buy a castle");
        client.Sees("This costs 500 diamonds. You have 50.");
        client.Press("Not now");
        client.Run(0.6f);

        // A second list covers the first. One step back must bring the first one back, and another
        // must lead to Me.
        client.Lua("require('frame.listview').Open('Deeper', require('frame.rows').New())");
        Assert.DoesNotContain("Buy a castle", RunningClient.Text);
        client.Tap("Header/Back");
        Assert.Contains("Buy a castle", RunningClient.Text);
        client.Tap("Header/Back");
        client.Sees("Player ID " + User.UserData.UserID);
        client.LoggedNoError();
    }

    /// <summary>Whatever goes wrong as a screen opens or closes, it can be opened again, and hears of nothing in between.</summary>
    [Theory]
    [InlineData("OnOpen = function(self) self:Note() error('half open') end")]
    [InlineData("OnOpen = View.Note, OnClose = function() error('half closed') end")]
    [InlineData("OnOpen = function(self) self:Note() self:Defer(function() error('half closed') end) end")]
    [InlineData("OnOpen = View.Note", true)]
    public void AScreenThatFailsLeavesNothingBehind(string screen, bool closesItself = false)
    {
        if (closesItself)
        {
            // Stands in for a form that closes while it is still appearing, before its view has
            // been opened.
            MethodReplacement.Replace(typeof(CUIForm).GetMethod(nameof(CUIForm.Appear))!, (_, _) =>
            {
                CUIManager.Instance.CloseForm(UIFormName.ChatForm);
                return null;
            }, this);
        }
        // With two dollar signs only double braces are filled in, so single ones remain Lua
        // tables. The view is global because the inserted fields refer to View.Note, and they are
        // copied only after Note has been defined.
        client.Lua($$"""
            opened, heard = 0, 0
            View = logic.UIMgr:Register('Odd', host.UIFormName.ChatForm)
            function View:Note()
                opened = opened + 1
                self:Listen('Odd', function() heard = heard + 1 end)
            end
            for name, value in pairs({ {{screen}} }) do View[name] = value end
            """);
        // The second round shows that a failed screen can be opened again.
        for (var time = 1; time <= 2; time++)
        {
            // Only opening is wrapped in pcall. Closing must get by without raising an error, even
            // when OnClose or a deferred function fails.
            client.Lua("pcall(function() logic.UIMgr:Open('Odd') end) logic.UIMgr:Close('Odd')");
            client.Run(0.2f);
            Assert.Null(client.Lua("return logic.UIMgr:GetView2('Odd')"));
            Assert.Null(CUIManager.Instance.GetForm(UIFormName.ChatForm));
            // A listener left over from the failed screen would raise "heard" here.
            EventDispatcher.Dispatch("Odd", null);
            Assert.Equal(0, client.Lua("return heard"));
        }
        // The form that closes itself never gets as far as OnOpen, so it counts 0; the others
        // count one for each round.
        Assert.Equal(closesItself ? 0 : 2, client.Lua("return opened"));
    }

    [Fact]
    public void ALongTextInARowDoesNotBreakTheShortOneBesideIt()
    {
        // The long text is 220 characters. It stands once as the detail and once as the title, so
        // the short text is tested on both sides.
        client.Lua("""
            local long = ("many words "):rep(20)
            require("frame.listview").Open("Rows", require("frame.rows").New({
                { order = 1, title = "Version", detail = function() return long end },
                { order = 2, title = long, detail = function() return "Active" end },
            }))
            """);
        client.Run(0.3f);

        foreach (var text in new[] { "Version", "Active" })
        {
            var label = RunningClient.Shown<Label>().Single(label => label.Text == text);
            // A label at least as wide as its text prefers does not have to wrap it.
            Assert.True(label.RectTransform.Size.X >= label.PreferredWidth, text);
        }
    }

    /// <summary>A paying player's rows are drawn anew when the server has told what he owns.</summary>
    [Fact]
    public void ATapOnARowOutlivesTheRowsBeingDrawnAnew()
    {
        client.Lua("""
            late = { section = "Later", order = 300, title = "Late", isShown = function()
                return host.UserDataManager.Instance.Getuserpaymallid ~= nil
            end }
            require("frame.rows").Me:Add(late)
            """);
        // The reply is held back so that it can arrive between pressing and releasing the pointer.
        var answer = client.Hold("/api_getOwnProductIDS");
        User.SetPayUser();
        client.Press("Me");
        client.Run(0.6f);

        PointerInput.MoveTo(RunningClient.MiddleOf(RunningClient.FindText("Sounds")));
        PointerInput.Press();
        client.Step();
        Assert.DoesNotContain("Late", RunningClient.Text);
        // The new row appears while the pointer is down. The release must still count as a tap on
        // Sounds, although the rows were drawn again in between.
        answer();
        client.Sees("Late");
        PointerInput.Release();
        client.Step();

        Assert.Equal(0, User.UserData.TonesIsOn);
        string[] rows = ["Sounds", "Late", "Support"];
        // Sorting by height from the top must leave the order as it is, which puts Late between
        // the other two.
        Assert.Equal(rows, rows.OrderByDescending(row => RunningClient.MiddleOf(RunningClient.FindText(row)).Y));
        // A row whose section is not known to the screen must still be shown.
        client.Lua("late.section = 'Elsewhere' require('frame.rows').Me:Changed()");
        client.Step();
        Assert.Contains("Late", RunningClient.Text);
        client.Lua("host.UserDataManager.Instance.Getuserpaymallid = nil require('frame.rows').Me:Changed()");
        Assert.DoesNotContain("Late", RunningClient.Text);
        client.LoggedNoError();
    }

    [Fact]
    public void TheSoundsRowIsStoredAndTheTestChatAnswers()
    {
        client.Press("Me");
        client.Press("Sounds");
        // Changes the value in memory only. Reading the stored settings again must bring back the
        // 0 that the tap saved.
        User.UserData.TonesIsOn = 1;
        User.ReadInfoByPlayPre();
        Assert.Equal(0, User.UserData.TonesIsOn);

        client.OpenDeveloperTools();
        // The second time over a connection of its own.
        foreach (var text in new[] { "<b>Grüße</b>", "Again" })
        {
            client.TapRow("Test chat");
            // Waits for this message before typing, so that the text is not sent before the
            // connection answers.
            Receives("\"type\":2");
            client.Tap("Bar/Field");
            client.Type(text);
            client.Tap("Bar/SendBtn");
            Receives(text);
            client.Tap("CloseBtn");
            client.Run(0.2f);
            Assert.Null(CUIManager.Instance.GetForm(UIFormName.ChatForm));
        }

        client.LoggedNoError();

        // The client's time doesn't wait for the socket.
        void Receives(string text)
        {
            // The limit is measured on the real clock. Each round sleeps a millisecond and steps
            // the client by as little, so replies are handled while its own time hardly advances.
            for (var start = DateTime.UtcNow; !RunningClient.Text.Contains(text); Thread.Sleep(1))
            {
                Assert.True(DateTime.UtcNow - start < Patience.Time, $"'{text}' never came:\n{RunningClient.Text}");
                client.Step(0.001f);
            }
        }
    }

    [Fact]
    public void WindowsWaitForTheHomeScreenAndThenComeOneByOne()
    {
        // A new environment lets the hooks and windows be registered before the game starts.
        LuaManager.Instance!.Restart();
        // The windows are added out of order, so the order field has to decide. AfterLogin also
        // asks for a window too early and goes on twice; neither may open an extra one.
        client.Lua("""
            local Hooks, Windows, queue = require 'start.hooks', require 'frame.windows', GameController.WindowConfig
            heard = ''
            local function note(what) heard = heard .. what .. ' ' end
            Hooks.BeforeLogin.Add(function(goOn) note('before') login = goOn end)
            Hooks.AfterLogin.Add(function(goOn) note('after') queue:ShowNextWindow() goOn() goOn() end)
            Windows.Add{ order = 5, show = function() note('last') end }
            Windows.Add{ order = 1, show = function(done) note('first') late = done end }
            Windows.Add{ order = 2, show = function() error('torn') end }
            Windows.Add{ order = 3, show = function() note('none') queue:ShowNextWindow() end }
            Windows.Add{ order = 4, show = function(done) note('fourth') close = done end }
            host.UGUI.CUIManager.Instance:OpenForm(host.UIFormName.LoadingForm, false, true, false)
            GameMain.Startup()
            """);
        client.Run(0.5f);
        // The start waits in the first hook until login is called; nothing after it may have run
        // yet.
        Assert.Equal("before ", client.Lua("login() return heard"));
        client.SeesTheEnd();
        Assert.Equal("before after first ", client.Lua("return heard"));
        // Closing the first window leads to the second, which fails and is skipped. The third asks
        // for the next one itself, so the fourth follows. The late call of the first window's
        // callback must then do nothing, or "last" would be heard as well.
        Assert.Equal("none fourth ", client.Lua("heard = '' GameController.WindowConfig:ShowNextWindow() late() return heard"));
        // Closing the fourth brings the last; asking once more finds the queue empty.
        Assert.Equal("last ", client.Lua("heard = '' close() GameController.WindowConfig:ShowNextWindow() return heard"));
        Assert.Contains("torn", client.Lines.ToString());
        client.LoggedNoError();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASecondStartLeavesNoFormListenerOrReplacementBehind(bool closesAllFirst)
    {
        // The forms are noted before any screen is opened, for comparison after the second start.
        var (host, forms) = (LuaManager.Instance!, Forms());
        client.Lua("""
            host.patch(host.LuaManager, 'TestHotfix', function() end)
            for _, tab in ipairs({ 'Me', 'Library' }) do require('frame.frame').Show(tab) end
            require('library.detail').Open(1)
            require('frame.listview').Open('Tools', require('frame.rows').Me)
            """);
        client.Run(0.5f);
        if (closesAllFirst)
        {
            client.Lua("logic.UIMgr:CloseAll()");
            client.Run(0.2f);
            Assert.DoesNotContain(CUIManager.Instance.GetForms(), form => form.isLua || form.m_formPath == UIFormName.BookDisplayForm);
        }

        var first = host.GetLuaEnv();
        // The flag is cleared so that Startup runs again on the same host.
        host.mIsStartup = false;
        host.Startup();
        // A different environment shows that the scripts were loaded anew; the loading form must
        // be gone as well before the forms are compared.
        client.Until(() => host.GetLuaEnv() != first && LaunchLoadingForm.Current == null);
        client.Sees("Start");
        client.Run(0.3f);

        Assert.Equal(forms, Forms());
        // The Lua replacement did nothing. That the method throws again shows that its own body is
        // back.
        Assert.Throws<InvalidOperationException>(host.TestHotfix);
        // A listener of the first environment would be logged when it is called.
        User.ResetMoney(2, 77);
        client.Press("Me");
        client.Sees("77");
        Assert.DoesNotContain("Warning: A script", client.Lines.ToString());
        client.LoggedNoError();

        // The banner comes and goes by itself.
        static string[] Forms() =>
            [.. CUIManager.Instance.GetForms().Select(form => form.m_formPath!).Except([UIFormName.BroadcastTipForm]).Order()];
    }
}
