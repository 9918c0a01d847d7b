/*
 * Checks how the client starts: the order of its managers, and the gate that enters the launch
 * state once both login and configuration have ended, in whichever order and with whatever result.
 * StartedGame holds these events back, so each test releases them by Load, FailToLoad or LogIn and
 * steps frames to let the states change. Its count of version requests shows how often the launch
 * state was entered.
 */
using Framework;
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using UGUI;

namespace Hushery.Game.Tests.Startup;

public sealed class StartTests : IDisposable
{
    private const string Whole = """{"Update":{},"LoginBox":{"version":"1.0.0"},"Messages":{"content":{"login":"Welcome"}}}""";

    private readonly StartedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ManagersAreMadeInTheirOrder()
    {
        Type[] expected =
        [
            typeof(GameHttpNet), typeof(CTextManager), typeof(EventRouter), typeof(CTimerManager), typeof(AbAtlasMgr), typeof(CUIManager),
            typeof(CGameStateMgr), typeof(CSceneObjectPool), typeof(EngineSceneMgr), typeof(GameDataMgr), typeof(SdkMgr), typeof(UIAlertMgr),
            typeof(PurchaseRecordManager), typeof(BookReadingWrapper),
        ];
        // Filled is filtered but keeps its own order, so managers outside the list are ignored
        // while a missing or displaced one fails.
        Assert.Equal(expected, SingletonSlots.Filled.Where(expected.Contains));
    }

    [Fact]
    public void FramesDoNothingBeforeTheManagersExist()
    {
        // Throws away the game that the constructor started. The new framework then prepares
        // nothing, so its frames find no managers.
        ProcessState.ClearAll();
        new SceneObject().AddComponent<Unprepared>();
        StartedGame.Step(2);
        Assert.Equal([typeof(GameFramework)], SingletonSlots.Filled);
    }

    /// <summary>
    /// A failed load, a configuration that is not complete JSON and one without most sections must
    /// open the gate as well, or the player would be stuck. The configuration beside "fail" is not
    /// used.
    /// </summary>
    [Theory]
    [InlineData("load, log in", Whole)]
    [InlineData("log in, load", Whole)]
    [InlineData("log in, fail", "")]
    [InlineData("load, log in", "{")]
    [InlineData("log in, load", """{"Update":{"isMaintain":{"state":0}}}""")]
    public void TheGateOpensOnceWhateverComesLast(string order, string configuration)
    {
        foreach (var result in order.Split(", "))
        {
            // Checked before each of the two results, so neither of them may open the gate alone.
            Assert.Equal("unkown state", CGameStateMgr.Instance.currentStateName);
            Happen(result);
        }

        // A later configuration, even one that forces a version, must not start the checks a
        // second time: the count stays at 1.
        game.Load("""{"LoginBox":{"forceVersion":"9.0.0"}}""");
        StartedGame.Step(2);
        Assert.Equal(nameof(CLoadingState), CGameStateMgr.Instance.currentStateName);
        Assert.Equal(1, game.VersionRequests);

        void Happen(string result)
        {
            if (result == "load")
                game.Load(configuration);
            else if (result == "fail")
                game.FailToLoad();
            else
                game.LogIn();
        }
    }

    [Fact]
    public void FramesAllocateNothingOnceNothingMoves()
    {
        game.Load(Whole);
        game.LogIn();
        // 1000 frames are 16 simulated seconds, in which what the start set going can come to rest
        // before one frame is measured.
        StartedGame.Step(1000);
        Assert.Equal(0, Allocations.Of(() => StartedGame.Step()));
    }

    private sealed class Unprepared : GameFrameworkImpl
    {
        public override void PrepareGameSystem() { }
    }

    [Fact]
    public void AfterAForcedLoginTheChecksRunAgainAndBringTheFormBack()
    {
        game.Load(Whole);
        game.LogIn();
        StartedGame.Step(2);
        CUIManager.Instance.CloseForm(UIFormName.LoadingForm);
        StartedGame.Step(2);
        Assert.Null(LaunchLoadingForm.Current);

        // With isFirst false the next configuration enters the launch state again, where
        // TheGateOpensOnceWhateverComesLast shows that it is otherwise ignored.
        GameFrameworkImpl.Instance.isFirst = false;
        game.Load("""{"LoginBox":{"forceVersion":"9.0.0"}}""");
        StartedGame.Step(2);
        Assert.Equal(2, game.VersionRequests);
        // The forced version 9.0.0 makes the form, closed above, come back with the update panel.
        Assert.Equal(EnumUpdate.UpdateTipPanel, game.Form.CurUI);

        // No setting names a store.
        game.Press("BtnUpdate");
        Assert.Contains(ObjectRegistry.All<Label>(), label => label.SceneObject.ActiveInTree && label.Text.Contains("Please get the update"));
    }
}
