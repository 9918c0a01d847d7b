/*
 * Times one call from Lua into C#, once through the engine's LuaEnvironment and once through a
 * plain NLua state. Start wraps the statement of the current case in a Lua loop, loads the same
 * chunk on both sides and keeps a handle to each Run function. The two benchmarks then merely call
 * these handles, so that compiling isn't measured.
 */
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>What one crossing between a script and C# takes, beside the same through NLua.</summary>
[MemoryDiagnoser, GroupBenchmarksBy(BenchmarkLogicalGroupRule.ByParams)]
public class ScriptCallBenchmarks
{
    /// <summary>
    /// The turns of the Lua loop and the divisor in OperationsPerInvoke: the two must agree, or the
    /// time per call is wrong.
    /// </summary>
    private const int Calls = 1000;

    /// <summary>
    /// "two overloads" crosses twice in each turn, so its figure stands for two calls.
    /// </summary>
    private static readonly Dictionary<string, string> statements = new()
    {
        ["two ints"] = "target:Add(i, 2)",
        ["int property"] = "local _ = target.Number",
        ["text"] = "target:Echo('a line of a story')",
        ["known object"] = "target:Self()",
        ["two overloads"] = "target:Take(i) target:Take('a')",
    };

    private LuaEnvironment scripts = null!;
    private NLua.Lua yardstick = null!;
    private Action ours = null!;
    private NLua.LuaFunction theirs = null!;

    public static IEnumerable<string> Cases => statements.Keys;

    [ParamsSource(nameof(Cases))]
    public string Case { get; set; } = "";

    [GlobalSetup]
    public void Start()
    {
        // The local copy spares a lookup of the global in each turn.
        var chunk = $"function Run() local target = target for i = 1, {Calls} do {statements[Case]} end end";
        (scripts, yardstick) = (new LuaEnvironment(typeof(Target).Assembly), new NLua.Lua());
        scripts.Globals["target"] = yardstick["target"] = new Target();
        scripts.DoString(chunk);
        yardstick.DoString(chunk);
        (ours, theirs) = (scripts.Globals.Get<Action>("Run")!, yardstick.GetFunction("Run"));
    }

    [GlobalCleanup]
    public void End()
    {
        scripts.Dispose();
        yardstick.Dispose();
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = Calls)]
    public void Yardstick() => theirs.Call();

    [Benchmark(OperationsPerInvoke = Calls)]
    public void Binding() => ours();

    [ScriptVisible]
    public sealed class Target
    {
        public int Number { get; set; }

        public int Add(int a, int b) => a + b;
        public string Echo(string text) => text;
        public Target Self() => this;
        /// <summary>
        /// Take(i) stores i, and Take('a') stores the length 1.
        /// </summary>
        public void Take(int number) => Number = number;
        public void Take(string text) => Number = text.Length;
    }
}
