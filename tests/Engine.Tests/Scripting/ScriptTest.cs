namespace Hushery.Engine.Tests;

/// <summary>A fresh environment in which "Probe" is that class, "probe" an object of it, and "Engine" the runtime's namespace.</summary>
public abstract class ScriptTest : IDisposable
{
    protected ScriptTest()
    {
        Scripts.Globals["probe"] = Probe;
        Scripts.DoString("""
            Engine, Vector2 = host.Hushery.Engine, host.System.Numerics.Vector2
            Probe = Engine.Tests.Probe
            """);
    }

    protected LuaEnvironment Scripts { get; } = new(typeof(ScriptTest).Assembly);
    protected Probe Probe { get; } = new();

    public void Dispose() => ProcessState.ClearAll();

    /// <summary>The results of a chunk as the script would print them.</summary>
    protected string Run(string chunk) => (string)Scripts.DoString($$"""
        local results = table.pack((function() {{chunk}} end)())
        for i = 1, results.n do results[i] = tostring(results[i]) end
        return table.concat(results, " ")
        """)[0]!;

    protected ScriptException Failure(string chunk) => Assert.Throws<ScriptException>(() => Scripts.DoString(chunk));
}
