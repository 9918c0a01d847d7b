using System.Text;
using Hushery.Engine;
using Hushery.Game.Tests.Core;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Content.Scripting;

/// <summary>The script host alone, over a package made in memory.</summary>
public abstract class HostTest : CoreTest
{
    private readonly LogLines lines = new();

    protected HostTest()
    {
        Log.AddSink(lines);
        Host = new SceneObject("Root").AddComponent<LuaManager>();
    }

    protected LuaManager Host { get; }

    protected IReadOnlyList<string> Errors => lines.Errors;

    /// <summary>Each line with its level, by which the terminal chooses.</summary>
    protected string WholeLog => lines.ToString();

    protected static LuaBundle Package(params (string Key, string? Source)[] modules) => new()
    {
        keys = [.. modules.Select(module => module.Key)],
        sources = [.. modules.Select(module => module.Source == null ? null : new TextAsset(Encoding.UTF8.GetBytes(module.Source)))],
    };

    protected void Start(string gameMain = "", params (string Key, string? Source)[] modules)
    {
        Host.luaBundle = Package([("gamemain.lua", gameMain), .. modules]);
        Host.InitLuaEnv();
    }

    /// <summary>The chunk's results as the script would print them, with blanks between.</summary>
    protected string Print(string chunk) => (string)Host.GetLuaEnv()!.DoString($"""
        local results = table.pack((function() {chunk} end)())
        for i = 1, results.n do results[i] = tostring(results[i]) end
        return table.concat(results, ' ')
        """)[0]!;

    protected string Failure(string chunk) => Assert.Throws<ScriptException>(() => Print(chunk)).Message;
}
