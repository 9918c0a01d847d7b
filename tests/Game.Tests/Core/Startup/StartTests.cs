/*
 * Opens the main scene and steps it twice to check that the framework comes up first and the
 * managers follow in a fixed order.
 */
using Framework;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core.Startup;

public class StartTests : CoreTest
{
    [Fact]
    public void ManagersAreMadeInTheirOrder()
    {
        Folders.Use(Path.Combine(Path.GetTempPath(), "hushery-tests"), Path.Combine(AppContext.BaseDirectory, "content"));
        MainScene.Open();
        Loop.Step(0.016f);
        Assert.NotNull(GameFrameworkImpl.Instance);
        // One frame brings the framework but not yet the timer manager, so the managers need the
        // second step below.
        Assert.False(CTimerManager.HasInstance());

        Loop.Step(0.016f);
        Type[] expected =
        [
            typeof(GameHttpNet), typeof(CTextManager), typeof(EventRouter), typeof(CTimerManager), typeof(AbAtlasMgr), typeof(UGUI.CUIManager),
            typeof(CGameStateMgr), typeof(CSceneObjectPool), typeof(EngineSceneMgr), typeof(GameDataMgr), typeof(SdkMgr), typeof(UIAlertMgr),
            typeof(PurchaseRecordManager), typeof(BookReadingWrapper),
        ];
        // Where keeps the order of the filled slots. Singletons missing from the list are ignored,
        // while a listed one that is absent or out of place fails.
        Assert.Equal(expected, SingletonSlots.Filled.Where(expected.Contains));
    }
}
