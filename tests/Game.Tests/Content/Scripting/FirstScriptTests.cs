/*
 * Drives a whole running client and checks how its scripts start, fail, start again and let go of
 * what they held. Each test gets a RunningClient of its own from the field initialiser, and
 * Dispose ends it. Most tests call SeesTheEnd first, so that the scripts are up before chunks are
 * sent to them with client.Lua; the two that look at a failing start prepare the failure before
 * that. The checks then read the text on the screen, the log lines or the values a chunk returns.
 */
using System.Text.RegularExpressions;
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using UGUI;

namespace Hushery.Game.Tests.Content.Scripting;

/// <summary>The sample's scripts in the running client.</summary>
public sealed class FirstScriptTests : IDisposable
{
    private const string Form = "UI/UIFormPrefab/Canvas_NetworkAlert";

    private readonly RunningClient client = new();

    public void Dispose() => client.Dispose();

    [Fact]
    public void TheHomeScreenRestsWithoutAllocating()
    {
        client.SeesTheEnd();
        Assert.True(GameDataMgr.Instance.BaseResLoadFinish);

        // Losing and regaining the focus sets off its handlers before the measurement, and the
        // frames after it let their work settle, so the measured step holds nothing but resting
        // work.
        Loop.SetFocus(false);
        Loop.SetFocus(true);
        client.Run(1);
        // Less than the five seconds between two looks at the heartbeat.
        Assert.Equal(0, Allocations.Of(() => Loop.Step(0.0001f)));
        // Quitting is carried out by a later frame, so one more step runs before the log is read;
        // errors of the shutdown then count too.
        Device.Quit();
        client.Step();
        client.LoggedNoError();
    }

    [Fact]
    public void ARefusedLoginIsShownAndTriedAgain()
    {
        // A prepared reply answers one request, so the first login is refused and the one after
        // the button press gets the usual answer.
        client.Services.Prepare("/api_login", PreparedReply.Code(500, "The reading room is full."));
        client.Sees("The reading room is full.");
        client.Press("Try again");
        client.SeesTheEnd();
        client.LoggedNoError();
    }

    [Fact]
    public void ASecondStartLeavesNothingOfTheFirst()
    {
        client.SeesTheEnd();
        // The first environment is kept to be compared by reference below, and the reply to the
        // script's request is held back until `late` is completed.
        var (host, first, late) = (LuaManager.Instance!, LuaManager.Instance!.GetLuaEnv(), new TaskCompletionSource());
        client.Services.Prepare("/api_getMoveCode", PreparedReply.After(late.Task));
        // Leaves two things behind in the first environment: a patched method and an unanswered
        // request. Both callbacks of the request are `error`, so a reply that still reached the
        // old script would show in the log.
        client.Lua("""
            host.patch(host.LuaManager, 'TestHotfix', function() end)
            require('logic.server').Post('api_getMoveCode', {}, nil, error, error, true)
            """);

        host.mIsStartup = false;
        host.Startup();
        client.IsImpatient = true;
        // The environment is replaced some frames after Startup, so the loop steps until GetLuaEnv
        // returns another object. The time limit turns a start that never comes into a failure
        // instead of a hang.
        for (var start = DateTime.UtcNow; host.GetLuaEnv() == first; Thread.Sleep(1))
        {
            Assert.True(DateTime.UtcNow - start < Patience.Time, "The scripts never started anew.");
            client.Step(0.001f);
        }

        // Released after the change of environments, so that the reply arrives when the script
        // that asked for it is gone.
        late.SetResult();
        client.IsImpatient = false;
        client.Run(3);

        client.SeesTheEnd();
        // A second match would mean that the first start's screen was still there under the new
        // one.
        Assert.Single(Regex.Matches(RunningClient.Text, RunningClient.FirstScreen));
        // TestHotfix throws unless a script has replaced it, so the exception shows that the patch
        // went with its environment.
        Assert.Throws<InvalidOperationException>(host.TestHotfix);
        Assert.Contains("Warning: A script", client.Lines.ToString());
        client.LoggedNoError();
    }

    /// <summary>
    /// The failure is placed at the login or at the fetching of the book list; the third case also
    /// passes through the update dialog, which has to be confirmed first.
    /// </summary>
    [Theory]
    [InlineData(nameof(GameHttpNet.LoginByThirdParty), false)]
    [InlineData(nameof(GameHttpNet.GetSelfBookInfo), false)]
    [InlineData(nameof(GameHttpNet.GetSelfBookInfo), true)]
    public void ScriptsThatFailAtTheirStartOrFirstScreenCanBeStartedAgain(string method, bool isHotUpdate)
    {
        var broken = typeof(GameHttpNet).GetMethod(method)!;
        MethodReplacement.Replace(broken, (_, _) => throw new InvalidOperationException("broken"), this);
        LuaHelper.isHotUpdate = isHotUpdate;
        if (isHotUpdate)
        {
            client.Sees("Everything is up to date.");
            client.Press("OK");
        }

        client.Sees("The story library could not be loaded.");
        // A null replacement takes the throwing one away. It must come before the press, or the
        // second attempt would fail like the first.
        MethodReplacement.Replace(broken, null, this);
        client.Press("Try again");
        client.SeesTheEnd();
        // The test caused this error itself, so it is named as the one the log may hold.
        client.LoggedNoError("broken");
    }

    [Fact]
    public void AListenerThatFailsStopsNeitherTheOthersNorTheStory()
    {
        client.SeesTheEnd();
        // The failing listener is added ahead of the recording one, so `heard` follows the story
        // only if the event goes on after an error.
        client.Lua("""
            local lines = require('reading.events').Line
            lines.Add(function() error('broken listener') end)
            lines.Add(function(_, _, line) heard = line end)
            require('start.hooks').Shutdown.Add(function() error('broken end') end)
            """);
        client.OpenChapter(1);
        client.ReadOn();
        Assert.Equal($"{client.Line!.dialogid}", $"{client.Lua("return heard")}");
        // Stopping runs the Shutdown hooks, whose failure has to end up in the log instead of
        // reaching this caller.
        LuaManager.Instance!.Stop();
        Assert.All(["broken listener", "broken end"], told => Assert.Contains(client.Lines.Errors, error => error.Contains(told)));
    }

    /// <summary>Some are named only on roads that are seldom taken, such as a guest's login.</summary>
    [Fact]
    public void EveryClassThatAScriptNamesCanBeReached()
    {
        client.SeesTheEnd();
        var scripts = Directory.GetFiles(Repository.PathOf("sample/scripts"), "*.lua", SearchOption.AllDirectories).Select(File.ReadAllText);
        // A colon ends a match, so `host.LuaManager.Instance:Restart()` yields
        // `host.LuaManager.Instance`; method names are not collected.
        var names = scripts.SelectMany(source => Regex.Matches(source, @"\b(?:host|engine)(?:\.\w+)+")).Select(match => match.Value).Distinct().ToList();
        // Guards against a search that finds too little, which would let the loop below pass
        // without proving much.
        Assert.Contains("host.TouristLoginInfo", names);
        // `engine.Button` becomes `host.Hushery.Engine.Button`, and sub(6) then cuts off the
        // leading `host.`. The walk goes deeper while it stands on a table, so it stops at a class
        // and does not look up the members behind it.
        client.Lua($$"""
            for path in ("{{string.Join(' ', names)}}"):gsub("engine", "host.Hushery.Engine"):gmatch("%S+") do
                local found = host
                for name in path:sub(6):gmatch("%w+") do
                    found = type(found) == "table" and found[name] or found
                end
            end
            """);
    }

    [Fact]
    public void WhatCompiledCodeRunsFindsItsNamesAndThereAreNoOthers()
    {
        client.SeesTheEnd();
        // An error in any of these calls fails the test. Opening an unregistered name must still
        // return something that takes SetNotShowNext, and leaves the message looked for below.
        client.Lua("""
            logic.UIMgr:Open(logic.uiid.UIFirstChargeForm):SetNotShowNext(true)
            logic.UIMgr:Open("Nothing"):SetNotShowNext(true)
            logic.UIMgr:Close(logic.uiid.MoveWait)
            assert(not logic.UIMgr:GetView2(logic.uiid.Story_Keyboard))
            assert(not Cache.ChapterCache:CheckPayOptions(Cache.ChapterCache.cur_stepinfo.dialogid, 1))
            assert(not Cache.LimitTimeActivityCache:GetActivityInfo(EnumActivity.FreeKey) and not Cache.PopWindowCache:GetInfoById(2))
            Cache.DressUpCache:ResetLogin()
            GameController.MainFormControl:ClearTimer()
            GameController.WindowConfig:ShowNextWindow()
            GameController.ActivityControl:StartCD()
            GameHelper.OnKeyBoardBack()
            """);

        Assert.Equal("Hello", StringUtils.ReplaceChar("Hello"));
        Assert.Contains("No view is registered as 'Nothing'.", client.Lines.ToString());
        // Subtracting the globals of an empty environment leaves those that the client and its
        // scripts add. The list is exact, so a new global fails the test; ordinal order puts
        // `logic` after the capitals.
        using var bare = new LuaEnvironment();
        Assert.Equal(
            ["Cache", "EnumActivity", "FixedUpdate", "GameController", "GameHelper", "GameMain", "LateUpdate", "Update", "logic"],
            Names(LuaManager.Instance!.GetLuaEnv()!).Except(Names(bare)).Order(StringComparer.Ordinal));

        static IEnumerable<string> Names(IScriptEnvironment scripts) => scripts.Globals.ReadEntries().Select(entry => (string)entry.Key);
    }

    /// <summary>
    /// A view can be closed from the script side or by the form manager. In the second case the
    /// script side must also have forgotten the view.
    /// </summary>
    [Theory]
    [InlineData("logic.UIMgr:CloseAll()")]
    [InlineData($"host.UGUI.CUIManager.Instance:CloseForm('{Form}') assert(not logic.UIMgr:GetView2('Note'))")]
    public void AClosedViewHearsNothingMore(string close)
    {
        client.SeesTheEnd();
        // The view ties an event, a frame callback and a reply to its being open, each by another
        // means. The last line checks that opening it twice, by name and by id, gives the same
        // view.
        client.Lua($$"""
            heard = {}
            local function note(what) return function() heard[#heard + 1] = what end end
            local Note = logic.UIMgr:Register('Note', '{{Form}}')
            Note.OnClose = note('close')
            function Note:OnOpen()
                self:Listen('ping', note('ping'))
                self:Defer(require('logic.frames').Update.Add(note('frame')))
                reply = self:WhileOpen(note('reply'))
            end
            assert(logic.UIMgr:Open('Note') == logic.UIMgr:Open(logic.uiid.Note))
            """);
        Happen();
        client.Lua(close);
        Happen();

        // Each word stands once: the first Happen adds ping, reply and frame in the order of its
        // calls, closing adds close, and the second Happen adds nothing.
        Assert.Equal("ping reply frame close", client.Lua("return table.concat(heard, ' ')"));
        Assert.Null(CUIManager.Instance.GetForm(Form));
        client.LoggedNoError();

        void Happen()
        {
            EventDispatcher.Dispatch("ping", null);
            // The script can still call `reply` once the view is closed, so the wrapper made by
            // WhileOpen has to drop the call itself.
            client.Lua("reply()");
            client.Step();
        }
    }

    [Fact]
    public void ClosedViewsAreCollectedAlthoughTheirButtonsHoldThem()
    {
        client.SeesTheEnd();
        // The click handler holds both the view and its button, which makes a ring across the
        // script and the compiled side. The weak keys of `alive` let it watch them without keeping
        // them.
        client.Lua($$"""
            alive = setmetatable({}, { __mode = 'k' })
            logic.UIMgr:Register('Note', '{{Form}}').OnOpen = function(self)
                local button = self.form.SceneObject:GetBelow(host.Hushery.Engine.Button)
                alive[self], alive[button] = true, true
                button.Clicked:Add(function() return self, button end)
            end
            """);
        for (var i = 0; i < 30; i++)
        {
            client.Lua("logic.UIMgr:Open('Note'):Close()");
            client.Step();
        }

        // One collection may not be enough, as each side can hold the other's objects. Every round
        // collects the compiled side and then runs frames, in which the host has the scripts'
        // garbage collected.
        for (var round = 0; client.Lua("return next(alive) == nil") is false; round++)
        {
            Assert.True(round < 10, "Closed views are still held.");
            GC.Collect();
            GC.WaitForPendingFinalizers();
            client.Run(3.4f);
        }
    }

    [Fact]
    public void TheExamplesOfTheGuideRun()
    {
        client.SeesTheEnd();
        // The lazy group ends at the nearest closing fence, and Singleline lets it span lines.
        // Without the check for a match, a guide with no examples would pass.
        var examples = Regex.Matches(Files.ReadText(Repository.PathOf("docs/scripting.md")), "```lua\n(.*?)```", RegexOptions.Singleline);
        Assert.NotEmpty(examples);
        foreach (Match example in examples)
        {
            // The examples share one environment, so a later one sees the globals of those before
            // it. The frames in between let started work go on.
            client.Lua(example.Groups[1].Value);
            client.Run(0.3f);
        }

        Assert.Contains("Diamonds:", client.Lines.ToString());
        client.LoggedNoError();
    }
}
