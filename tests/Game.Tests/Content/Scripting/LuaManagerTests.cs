/*
 * Checks the script host by itself: how it finds and runs modules, calls script functions,
 * forwards frames and scenes, restarts, and keeps failures in the log. Start puts a main module
 * and any others into a package in memory and creates the environment; before that the host has
 * none. Tests then step the loop or call the host, and read the outcome through Print or the
 * collected errors. Most errors are compared exactly, so an extra one fails the test.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Content.Scripting;

public class LuaManagerTests : HostTest
{
    [Fact]
    public void ScriptsReadRepliesIntoTheRecordsThatCompiledCodeReads()
    {
        Start();
        // `record` wraps the data in a reply with code 200 and reads it into the generic record
        // closed over the given class. The new comment has the same discussid 5 as the old one, so
        // its content replaces 'old'.
        Assert.Equal("true 4 new", Print("""
            local user = host.UserDataManager.Instance
            local function record(data, class)
                return host.JsonHelper.JsonToObject('{"code":200,"data":' .. data .. '}', host.HttpInfoReturn(class))
            end

            user.profileData = record('{"select":{"Select1":"3"},"info":{"option_num":3}}', host.ProfileData)
            user:SetBuyChapterResultInfo(1, record('{"bkey":4}', host.BuyChapterResultInfo))
            user.chapterCommentList = record('{"msgarr":[{"discussid":5,"content":"old"}]}', host.ChapterCommentCont(host.ChapterCommentItemInfo))
            local comment = host.ChapterCommentItemInfo()
            comment.discussid, comment.content = 5, 'new'
            user:UpdateCommentList(comment)
            return user:CheckTraitIsUnlock(), user.buyChapterResultInfo.data.bkey, user.chapterCommentList.data.msgarr[0].content
            """));
    }

    [Fact]
    public void BeforeTheStartCallsDoNothing()
    {
        // There is no environment yet, so the chunk is not run and its error is never raised.
        Host.Execute("error('x')");
        Host.CallFunction("GameHelper", "AddMoney", 1);
        Loop.Step(0.02f);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ModulesAreFoundByKeyUnderEachSearchPath()
    {
        // Keys are in small letters with slashes, so 'logic.UIMgr' is looked up as
        // logic/uimgr.lua, and the search path 'A.b/' becomes the prefix a/b/. A key whose source
        // is null counts as not found.
        Start("", ("logic/uimgr.lua", "return 'plain'"), ("a/b/logic/uimgr.lua", "return 'prefixed'"), ("a/b/extra.lua", "\nerror('broken')"), ("lost.lua", null));
        Print("host.LuaHelper.AddSearchPath('A.b/', true)");

        // The plain key wins over the prefixed one. The brackets keep the first of the values that
        // require returns.
        Assert.Equal("plain", Print("return (require 'logic.UIMgr')"));
        Assert.Contains("a/b/extra.lua:2: broken", Failure("require 'Extra'"));
        Assert.Empty(Errors);

        Print("host.LuaHelper.RemoveSearchPath('A.b/')");
        Assert.Contains("'Extra' not found", Failure("require 'Extra'"));
        Assert.Contains("'lost' not found", Failure("require 'lost'"));
        Assert.Equal(["ab未发现lua文件:Extra", "ab未发现lua文件:lost"], Errors);
    }

    [Fact]
    public void AReloadRunsTheModuleAgain()
    {
        Start("runs = (runs or 0) + 1");
        // The start runs the module once, require returns the loaded one without running it, and
        // ReloadScript runs it again, which makes 2.
        Assert.Equal("2", Print("require 'GameMain' host.LuaManager.Instance:ReloadScript('GameMain') return runs"));
    }

    [Fact]
    public void AChunksFailureIsLoggedAndAFunctionsReachesItsCaller()
    {
        // GameHelper is set before the module fails, so its function can be called afterwards, and
        // the game counts as started all the same.
        Start("GameHelper = { Fail = function() error('from the function') end } error('from the module')");

        Assert.True(Host.HasGameStart);
        // The message carries the script's position first and the compiled call stack after it;
        // (?s) lets the pattern cross the lines.
        Assert.Matches("(?s)^Lua程序执行错误:\n .*gamemain.lua:1: from the module\n .*LuaManager", Assert.Single(Errors));
        Assert.Contains("Exception: Lua程序执行错误", WholeLog);
        Assert.Contains("from the function", Assert.Throws<ScriptException>(() => Host.CallFunction("GameHelper", "Fail")).Message);
    }

    [Fact]
    public void AFunctionGetsItsValuesAsOneArray()
    {
        // `count` is 1 because the values arrive as a single array. It is indexed from 0, and its
        // length of 3 includes the trailing null.
        Start("GameHelper = { flag = true, Shop = { Paid = function(...) count, values = select('#', ...), ... end } }");
        Host.CallFunction("GameHelper", "Shop.Paid", "order", 7, null);
        // An unknown table, an unknown step in the path and a value that is no function are passed
        // over without an error.
        foreach (var (table, function) in new[] { ("Nobody", "Paid"), ("GameHelper", "Nothing.Paid"), ("GameHelper", "flag") })
            Host.CallFunction(table, function);

        Assert.Equal("1 3 order 7 nil", Print("return count, #values, values[0], values[1], values[2]"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void EachPhaseOfTheFrameIsForwardedEvenAfterAFailure()
    {
        Start("""
            calls = {}
            function FixedUpdate(step) calls[#calls + 1] = ('fixed %.2f'):format(step) end
            function Update(time, unscaled) calls[#calls + 1] = ('update %.3f %.3f'):format(time, unscaled) error('again') end
            function LateUpdate() calls[#calls + 1] = 'late' end
            """);
        // At half speed a step of 0.03 gives Update 0.015 of scaled and 0.030 of unscaled time.
        // The fixed step stays 0.02 and already runs in the first frame.
        Time.Scale = 0.5f;
        Loop.Step(0.03f);
        Loop.Step(0.03f);

        Assert.StartsWith("fixed 0.02, update 0.015 0.030, late, fixed", Print("return table.concat(calls, ', ')"));
        // Update fails in both frames and is called again in the second; LateUpdate still follows
        // it in the same frame.
        Assert.Equal(2, Errors.Count(error => error.StartsWith("luaUpdate err : gamemain.lua:3: again\n")));
        Assert.Contains("Exception: luaUpdate err", WholeLog);
    }

    [Fact]
    public void GarbageGoesEveryHundredFrames()
    {
        // Lua's own collector is stopped, so the weak entry can vanish only when the host asks for
        // a collection.
        Start("collectgarbage('stop') weak = setmetatable({ {} }, { __mode = 'v' })");
        // The bound of 200 ends the loop if no collection comes, and the check below then fails.
        while (Print("return weak[1] ~= nil") == "true" && Time.FrameNumber < 200)
            Loop.Step(0.02f);
        Assert.Equal(100, Time.FrameNumber);
    }

    [Fact]
    public void TheMainModuleHearsOfScenesAndOfTheEnd()
    {
        Start("""
            GameMain = {}
            function GameMain.OnLevelWasLoaded() host.LuaHelper.LimitTimeActivity = 1 end
            function GameMain.OnApplicationQuit() host.LuaHelper.isEnd2 = true end
            """);
        // Keeps the host's object alive when the scene changes, or it would go with the old one.
        Host.SceneObject.Keep();
        Scenes.Add("Other", () => new SceneObject("Other"));
        Scenes.Load("Other");
        Loop.Step(0.02f);
        Loop.Step(0.02f);
        // The scene was announced, while the hook for the end has not run yet.
        Assert.Equal((1, false), (LuaHelper.LimitTimeActivity, LuaHelper.isEnd2));

        Device.Quit();
        Loop.Step(0.02f);
        Assert.True(LuaHelper.isEnd2);
    }

    [Fact]
    public void AScriptRestartsItsOwnEnvironment()
    {
        Start("function Update() host.LuaHelper.LimitTimeActivity = host.LuaHelper.LimitTimeActivity + 1 end");
        // Leaves a global and a patch in the old environment; the call after it passes because the
        // patch is in place.
        Print("mark = 1 host.patch(host.LuaManager, 'TestHotfix', function() end)");
        Host.TestHotfix();

        // The chunk asks for the restart from within the environment that is to go. Its remaining
        // statements still run there, so the exchange has to wait for the next step.
        Host.Execute("host.LuaManager.Instance:Restart() collectgarbage() mark = 2");
        Loop.Step(0.02f);

        Assert.Equal("nil", Print("return mark"));
        // One call of Update in that step: the old and the new environment must not both receive
        // the frame.
        Assert.Equal(1, LuaHelper.LimitTimeActivity);
        Assert.Equal("TestHotfix was not replaced", Assert.Throws<InvalidOperationException>(Host.TestHotfix).Message);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatWouldEndTheProcessIsLogged()
    {
        new SceneObject("Downloads").AddComponent<DownloadMgr>();
        // A restart asked for while the main module loads would run the module again and so ask
        // without end. It is logged instead, and the rest of the module still runs.
        Start("host.LuaManager.Instance:Restart() loaded = true");
        Assert.Contains("asked for a restart", Assert.Single(Errors));
        Assert.Equal("true", Print("return loaded"));

        // The queued function is called on another thread, where scripts may not run. The error
        // therefore arrives at an unknown moment and is waited for.
        Host.Execute("host.DownloadMgr.Instance:QueueWorkItem(function() end, nil)");
        Assert.True(SpinWait.SpinUntil(() => Errors.Count == 2, Patience.Time));
        Assert.Contains("main thread only", Errors[1]);

        // The routine yields its own function, so every routine would wait for a further one and
        // none could finish.
        Host.Execute("local function again() coroutine.yield(again) end host.LuaManager.Instance:StartRoutine(again)");
        Loop.Step(0.02f);
        Assert.Contains("wait for one another", Assert.Single(Errors.Skip(2)));
    }

    [Fact]
    public void AScriptLaysOutAGroup()
    {
        // The script supplies the layout steps as functions in a table. The names of its keys are
        // fixed by the host, including `onDestory` as it is spelled here.
        Start("""
            local engine = host.Hushery.Engine
            panel, steps = engine.SceneObject.WithRect('Panel'), {}
            local function note(step) return function() steps[#steps + 1] = step end end
            group = panel:AddComponent(host.LuaLayoutGroup)
            row = engine.SceneObject.WithRect('Row', panel.Transform).Transform
            group:Initialize({
                CalculateLayoutInputVertical = note('measure'),
                SetLayoutHorizontal = function() row:SetSize(0, 30) end,
                SetLayoutVertical = function() row:SetSize(1, group.RectTransform.Size.Y / 2) end,
                onEnable = note('on'), onDisable = note('off'), onDestory = note('gone'),
            })
            group.RectTransform:SetSize(1, 40)
            group:Test()
            """);
        Loop.Step(0.02f);
        Assert.Equal("30.0 70.0", Print("return row.Size.X, row.Size.Y"));
        // There is no 'on' at the front because the component was already enabled when Initialize
        // handed over the functions. Destroying an enabled group switches it off first, hence
        // 'off' before 'gone'.
        Assert.Equal("measure off on off gone", Print("group.Enabled = false group.Enabled = true panel:DestroyNow() return table.unpack(steps)"));
        Assert.Empty(Errors);
    }
}
