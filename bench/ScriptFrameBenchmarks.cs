/*
 * Times what scripts cost in a frame: an empty Update function called through both bindings, then
 * Tick and Collect on the engine's own environment. Start fills that environment with 50,000
 * tables and 500 scene objects, while the NLua state gets just the function. Both calls go through
 * the same delegate type, so that they can be compared directly.
 */
using BenchmarkDotNet.Attributes;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>What scripts add to a frame: the call of their frame function, the upkeep, and now and then a collection of 50,000 tables.</summary>
[MemoryDiagnoser]
public class ScriptFrameBenchmarks
{
    private const string FrameFunction = "function Update(time, unscaled) end";

    private LuaEnvironment scripts = null!;
    private NLua.Lua yardstick = null!;
    private Action<float, float> ours = null!, theirs = null!;

    [GlobalSetup]
    public void Start()
    {
        (scripts, yardstick) = (new LuaEnvironment(), new NLua.Lua());
        scripts.DoString(FrameFunction);
        // Both lists are globals and stay reachable, so a collection has to walk them all and
        // can't free them.
        scripts.DoString("""
            tables, objects = {}, {}
            for i = 1, 50000 do tables[i] = { id = i } end
            for i = 1, 500 do objects[i] = host.Hushery.Engine.SceneObject() end
            """);
        yardstick.DoString(FrameFunction);
        // Call takes its arguments as objects, so each float is boxed on this side.
        var update = yardstick.GetFunction("Update");
        (ours, theirs) = (scripts.Globals.Get<Action<float, float>>("Update")!, (time, unscaled) => update.Call(time, unscaled));
    }

    [GlobalCleanup]
    public void End()
    {
        ProcessState.ClearAll();
        yardstick.Dispose();
    }

    [Benchmark(Baseline = true)]
    public void UpdateThroughYardstick() => theirs(0.016f, 0.016f);

    [Benchmark]
    public void Update() => ours(0.016f, 0.016f);

    [Benchmark]
    public void Upkeep() => scripts.Tick();

    [Benchmark]
    public void FullCollection() => scripts.Collect();
}
