/*
 * Checks that placeholders are filled by a script function once a script environment is set, and
 * that the calls leave no script handles behind.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class PlaceholderTests : CoreTest
{
    private class Host : LuaManager
    {
        public void Start(IScriptEnvironment scripts) => luaEnv = scripts;
    }

    [Fact]
    public void ScriptsFillInPlaceholdersOnceTheyRun()
    {
        var host = new SceneObject().AddComponent<Host>();
        // With no environment set yet, the text comes back unchanged.
        Assert.Equal("Hi {name}", StringUtils.ReplaceChar("Hi {name}"));

        var scripts = new LuaEnvironment();
        scripts.DoString("logic = { bookReadingMgr = { ReplaceChar = function(_, text) return (text:gsub('{name}', 'Ann')) end } }");
        host.Start(scripts);
        var held = scripts.Handles;

        Assert.Equal(("Hi Ann", ""), (StringUtils.ReplaceChar("Hi {name}"), StringUtils.ReplaceChar(null)));
        scripts.Tick();
        // The count was taken before the two calls, so a handle that outlives the tick fails here.
        Assert.Equal(held, scripts.Handles);
    }
}
