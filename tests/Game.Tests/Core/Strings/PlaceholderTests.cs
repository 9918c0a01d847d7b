using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class PlaceholderTests : CoreTest
{
    private class Host : LuaManager
    {
        public void Start(IScriptEnvironment scripts) => luaEnv = scripts;
    }

    private class Scripts : IScriptEnvironment, IScriptFunction
    {
        public int Held;

        public IScriptTable Globals => throw new NotSupportedException();
        public void AddLoader(Func<string, ScriptSource?> loader) => throw new NotSupportedException();
        public void AddModule(string name, Func<IScriptEnvironment, IScriptTable> make) => throw new NotSupportedException();
        public void AddModule(string name, Func<string> source) => throw new NotSupportedException();
        public IScriptTable NewTable() => throw new NotSupportedException();
        public IScriptFunction NewFunction(string name, Delegate body) => throw new NotSupportedException();
        public void Tick() { }
        public void Collect() { }
        public void Dispose() { }

        public object?[] DoString(string chunk, string chunkName, IScriptTable? env)
        {
            Held++;
            return [this];
        }

        public object?[] Call(params object?[] arguments) => [arguments[0]!.ToString()!.Replace("{name}", "Ann")];

        public void Release() => Held--;
    }

    [Fact]
    public void ScriptsFillInPlaceholdersOnceTheyRun()
    {
        var host = new SceneObject().AddComponent<Host>();
        Assert.Equal("Hi {name}", StringUtils.ReplaceChar("Hi {name}"));

        var scripts = new Scripts();
        host.Start(scripts);

        Assert.Equal(("Hi Ann", "", 0), (StringUtils.ReplaceChar("Hi {name}"), StringUtils.ReplaceChar(null), scripts.Held));
    }
}
