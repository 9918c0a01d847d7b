/*
 * Checks the script environment as its host sees it: module loading, table access, logging and
 * disposal. Modules come either from a loader, which maps a name to source text, or from
 * AddModule, which takes a factory. Both are reached through require, so the tests register them
 * first and then run chunks that require them.
 */
using System.Text;

namespace Hushery.Engine.Tests;

public sealed class EnvironmentTests : ScriptTest
{
    [Fact]
    public void ARecordOfTheRuntimesClassesOpensNoneOfThem()
    {
        // List<int> is only a type argument here and comes from the same core library as Vector4;
        // registering the pair must not turn that library's types into game classes.
        ScriptTypes.Register(typeof(ProbePair<List<int>, Probe>));
        Assert.False(ScriptTypes.IsGameClass(typeof(System.Numerics.Vector4)));
    }

    [Fact]
    public void ModulesComeFromTheLoaderOnceAndFailUnderTheirKey()
    {
        Dictionary<string, string> sources = new()
        {
            ["good"] = "\uFEFFloads = (loads or 0) + 1 return { name = ... }",
            ["bad"] = "\nerror('no')",
            ["unreadable"] = "\n\nlocal",
            ["circle"] = "require('circle')",
        };
        Scripts.AddLoader(name => sources.TryGetValue(name, out var text) ? new ScriptSource($"logic/{name}.lua", Encoding.UTF8.GetBytes(text)) : null);

        Assert.Equal("good true 1", Run("return require('good').name, require('good') == package.loaded.good, loads"));
        // package.loaded is the only memory of a load: clearing the entry runs the source again.
        Assert.Equal("2", Run("package.loaded.good = nil require('good') return loads"));
        Assert.Equal("logic/bad.lua:2: no", Failure("require('bad')").Message);
        // A failed module isn't remembered, so the second try raises the same error instead of
        // returning something half made.
        Assert.Equal("logic/bad.lua:2: no", Failure("require('bad')").Message);
        Assert.StartsWith("logic/unreadable.lua:3:", Failure("require('unreadable')").Message);
        Assert.Contains("'circle' is required again", Failure("require('circle')").Message);
        Assert.Equal("chunk:1: module 'missing' not found", Failure("require('missing')").Message);
    }

    [Fact]
    public void AddedModulesAreMadeWhenRequiredAndNameWhatTheyLack()
    {
        var made = 0;
        Scripts.AddModule("written", () => "return { answer = 42 }");
        Scripts.AddModule("built", scripts =>
        {
            made++;
            var module = scripts.NewTable();
            // The out parameter becomes a second result: 7 gives 3 and 1.
            module["halve"] = scripts.NewFunction("built.halve", (int number, out int rest) => Math.DivRem(number, 2, out rest));
            return module;
        });
        Assert.Equal(0, made);

        Assert.Equal("42 3 1", Run("return require('written').answer, require('built').halve(7)"));
        Assert.Equal("chunk:1: built.other is not offered", Failure("return require('built').other").Message);
        Assert.Contains("built.halve can't take (string)", Failure("require('built').halve('x')").Message);
        // The factory ran once although three chunks required the module.
        Assert.Equal(1, made);
    }

    [Fact]
    public void TablesAreReadAndWritten()
    {
        var table = (IScriptTable)Scripts.DoString("T = { 'first', deep = { add = function(a, b) return a + b end } } return T")[0]!;
        table[2] = 2.5;
        table.Metatable = Scripts.NewTable();
        table.Metatable!["mark"] = true;

        Assert.Equal("2.5 true", Run("return T[2], getmetatable(T).mark"));
        Assert.Equal((2, table), (table.Length, Scripts.Globals["T"]));
        // Entries come with the array part first, then the named keys.
        Assert.Equal([1, 2, "deep"], table.ReadEntries().Select(entry => entry.Key));
        Assert.Equal([("1", "first"), ("2", "2.5")], table.ReadTexts().Take(2).Select(entry => (entry.Key, entry.Value)));
        Assert.Equal(3, table.Get<Func<int, int, int>>("deep.add")!(1, 2));
        Assert.Equal([5], table.Get<IScriptFunction>("deep.add")!.Call(2, 3));
        // A value of the wrong kind, a path through a function and a missing table all give null
        // rather than an exception.
        Assert.All(["deep", "deep.add.more", "none.add"], path => Assert.Null(table.Get<IScriptFunction>(path)));
        // deep is no global; it is found because the chunk takes its globals from the given table.
        Assert.Equal([3], Scripts.DoString("return deep.add(1, 2)", env: table));
    }

    [Fact]
    public void PrintAndWarnGoToTheLog()
    {
        using var log = new LogCapture();
        Run("print('a', nil, 1) warn('b', 2)");
        // print puts tabs between its values, while warn joins them directly.
        Assert.Equal([(LogLevel.Info, "a\tnil\t1"), (LogLevel.Warning, "b2")], log.Lines.Select(line => (line.Level, line.Text)));
    }

    [Fact]
    public void AScriptMayDisposeItsEnvironmentAndLateCallsDoNothing()
    {
        using var log = new LogCapture();
        Scripts.Globals["dispose"] = (Action)Scripts.Dispose;
        Run("function ask() return 1 end probe.Kept = function() probe.Field = 9 end");
        var ask = Scripts.Globals.Get<Func<int>>("ask")!;

        // Disposes the environment while the chunk and a C# method are still on its stack; both
        // have to run to their end, and the chunk still returns its result.
        Assert.Equal("after", Run("probe:Through(function() dispose() collectgarbage() end) probe.Name = 'after' return probe.Name"));
        Probe.Kept!();
        Scripts.Tick();
        Scripts.Collect();

        // Late calls give the default, so ask returns 0 instead of 1 and Field is never set to 9.
        Assert.Equal((0, 0), (ask(), Probe.Field));
        Assert.Empty(Scripts.DoString("return 1"));
        Assert.Null(Scripts.Globals["probe"]);
        // All the late calls together log a single warning.
        Assert.Equal(LogLevel.Warning, Assert.Single(log.Lines).Level);
    }
}
