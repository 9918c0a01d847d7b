/*
 * Checks how BookReadingWrapper passes calls on to the reading scripts, which a small Lua stub
 * replaces. Sprites go through a script function that is fetched once and kept until the host
 * restarts; role names are asked for by call. One test sends an event instead and reads the state
 * it leaves.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Content.Scripting;

namespace Hushery.Game.Tests.Reading.Books;

public class ReadingBridgeTests : HostTest
{
    private static BookReadingWrapper Bridge => BookReadingWrapper.Instance;

    /// <summary>
    /// GetRoleName answers only if no second argument arrives, so a name for (7, 12) proves that
    /// the 12 is not passed on.
    /// </summary>
    public ReadingBridgeTests() => Start("""
        logic = { bookReadingMgr = { Res = {} } }
        function logic.bookReadingMgr.Res:GetSprite(name, isCommon)
            asked = name .. ' ' .. tostring(isCommon)
            return host.Hushery.Engine.Resources.Load(name, host.Hushery.Engine.Sprite)
        end
        function logic.bookReadingMgr:GetRoleName(id, more) if id == 7 and not more then return 'Maren' end end
        """);

    [Fact]
    public void TheLookupIsKeptUntilTheScriptsRestart()
    {
        Assert.NotNull(Bridge.GetUITexture("UI/Shapes#disc", true));
        var made = Bridge.getUITextureFunc;
        Assert.Null(Bridge.GetUITexture("none", false));
        Assert.Equal((made, "none false"), (Bridge.getUITextureFunc, Print("return asked")));

        // An empty function in place of the kept one finds nothing, even for a sprite that exists.
        // Only the restart brings the real lookup back.
        Print("host.BookReadingWrapper.Instance.getUITextureFunc = function() end");
        Assert.Null(Bridge.GetUITexture("UI/Shapes#disc", true));
        Host.Restart();
        Assert.NotNull(Bridge.GetUITexture("UI/Shapes#disc", true));
    }

    [Fact]
    public void NamesComeFromTheScriptsAndTheirFailuresPassOn()
    {
        Assert.Equal(("Maren", null), (Bridge.GetRoleName(7, 12), Bridge.GetRoleName(8, 12)));
        // The stub has no function for closing, so the script fails and the exception reaches the
        // caller.
        Assert.Throws<ScriptException>(Bridge.CloseForm);
    }

    [Fact]
    public void ItHearsWhetherTextIsMoving()
    {
        // The instance is fetched before the event goes out, since one made afterwards would not
        // have heard it.
        var bridge = Bridge;
        EventDispatcher.Dispatch("BookReadingForm_IsTweening", true, "");
        Assert.True(bridge.IsTextTween);
    }
}
