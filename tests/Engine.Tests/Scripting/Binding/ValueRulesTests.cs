/*
 * Fixes the rules by which values cross between Lua and C#, as tables of chunks with their
 * expected outcome. ValuesCross compares the printed results of chunks that succeed,
 * MistakesAreNamedWithTheirLine the messages of wrong calls and assignments, and
 * ThereIsNoWayOutOfTheRegisteredTypes the refusal of members, classes and library functions that
 * scripts don't get. Most chunks work on the Probe class or on probe, an instance of it. A new
 * conversion rule needs a row for what it accepts and one for what it refuses.
 */
namespace Hushery.Engine.Tests;

public sealed class ValueRulesTests : ScriptTest
{
    /// <summary>
    /// Some rows need a second look. 10 / 2 is a float in Lua but whole, so an int takes it, while
    /// 1 &lt;&lt; 32 no longer fits and arrives as Int64. The Japanese text has 5 UTF-16 characters
    /// but 9 + 1 + 2 = 12 UTF-8 bytes. Structs are copied, so writing copy.X leaves probe.Place
    /// alone; classes, tables, functions and coroutines come back as themselves. .NET collections
    /// count from 0, but the Lua table { 1, 2 } fills a list in order, so Groups[7][1] is 2. Out
    /// values follow the result, and a function that returns nothing gives Ask 0.
    /// </summary>
    [Theory]
    // Numbers, enumerations, text, nil
    [InlineData("return Probe.Int(3), Probe.Int(10 / 2), Probe.Long(math.maxinteger), Probe.Float(2)", "3 5 9223372036854775807 2.0")]
    [InlineData("return Probe.Kind(1), Probe.Kind(1 << 32), Probe.Kind(1.0), Probe.Kind(true), Probe.Kind(nil)", "Int32 Int64 Double Boolean null")]
    [InlineData("probe.State = Probe.Mood.Wild return probe.State, Probe.Same(Engine.LoopKind.BackAndForth), Probe.Limit", "5 1 7")]
    [InlineData("probe.Name = '日本語\\0é' return Probe.Characters(probe.Name), #probe.Name", "5 12")]
    [InlineData("return Probe.Reversed('\\255\\0a'):byte(1, -1)", "97 0 255")]
    [InlineData("probe.Maybe = 4 local was = probe.Maybe probe.Maybe, probe.Name = nil return was, probe.Maybe, probe.Name", "4 nil nil")]
    // Objects, classes, structs
    [InlineData("local t, f, c = {}, print, coroutine.create(print) return Probe.Same(probe) == probe, Probe.Same(t) == t, Probe.Same(f) == f, Probe.Same(c) == c", "true true true true")]
    [InlineData("Probe.Shared, probe.Field = 's', 2 return Probe.Shared, probe.Field, Probe.Inherited, Probe('new').Name, Probe().Name", "s 2 Probe new probe")]
    [InlineData("return Probe.TypeName(Probe), Probe.TypeName(host.int), Probe.Same(Probe) == Probe", "Probe Int32 true")]
    [InlineData("probe.Place = Vector2(1, 2) local copy = probe.Place copy.X = 9 return probe.Place.X, copy.X", "1.0 9.0")]
    [InlineData("local v = Vector2(1, 2) local other = Probe.Same(v) other.X = 5 return v.X, -(v + v * 2 - v / 1) == Vector2(-2, -4)", "1.0 true")]
    [InlineData("local child = probe.Record.Child child:Ring(1) return probe.Record.code, child.Extra, child.Name, child:ToString()", "200 3 probe Hushery.Engine.Tests.ProbeChild")]
    [InlineData("local Pair = host.Hushery.Engine.Tests.ProbePair local p = Pair(host.int, Probe)() p.First = 4 return p.First, Probe.TypeName(Pair(host.int, Probe))", "4 ProbePair`2")]
    // Collections
    [InlineData("probe.Numbers[1] = 21 return probe.Numbers[0], probe.Numbers[1], #probe.Numbers, probe.Numbers.Length", "10 21 2 2")]
    [InlineData("probe.Names = { 'x' } probe.Names:Add(nil) local s = '' for i, v in pairs(probe.Names) do s = s .. i .. tostring(v) end return s", "0x1nil")]
    [InlineData("local m = probe.Counts m.two, m.one = 2, nil for k, v in pairs(m) do return k, v, #m, m.one, m.Count end", "two 2 1 nil nil")]
    [InlineData("probe.Groups = { [7] = { 1, 2 } } return probe.Groups[7][1], probe.Groups[8], probe.Groups:ContainsKey(7)", "2 nil true")]
    // Functions
    [InlineData("local n = 0 local function f(k) n = n + k end probe:add_Rang(f) probe:Ring(2) probe:remove_Rang(f) probe:Ring(5) return n", "2")]
    [InlineData("return probe.Twice(4), Probe.Ask(function() return 3 end), Probe.Ask(function() end)", "8 3 0")]
    [InlineData("return Probe.Steps(function() coroutine.yield(1) coroutine.yield() coroutine.yield('x') return 9 end)", "1-x")]
    [InlineData("return Probe.Split('abc', 1)", "true a 2")]
    [InlineData("return Probe.Parse(function(text, rest) return true, tonumber(text), rest .. '!' end)", "True 12 in!")]
    // Overloads
    [InlineData("return Probe.Pick(1), Probe.Pick(1.0), Probe.Pick(1 << 40), Probe.Pick('a'), Probe.Pick(true), Probe.Pick(1, 2)", "int float float text object two")]
    [InlineData("local o = Engine.SceneObject.WithRect() return Probe.Pick(o.Transform), Probe.Pick(o:AddComponent(Engine.Group)), Probe.Pick(o)", "transform component object")]
    [InlineData("return Probe.Defaults(1), Probe.Defaults(1, 0, Vector2(2), 'y')", "1Wild0z 1Calm2y")]
    [InlineData("return Probe.Sum(1), Probe.Sum(1, 2), Probe.Sum(1, 2, 3), Probe.Sum(1, { 4, 5 })", "1 3 6 10")]
    public void ValuesCross(string chunk, string printed)
    {
        // Often enough for the members to be compiled on the way.
        for (var i = 0; i < 40; i++)
            Assert.Equal(printed, Run(chunk));
    }

    /// <summary>
    /// Conversions refuse instead of rounding, wrapping or parsing: 1.5 and 1 &lt;&lt; 32 are no
    /// int, and neither is the string '1', although Lua's own arithmetic would accept it. A struct
    /// can't be nil. One wrong element, as in { 1, 'x' }, refuses the whole table, and so does a
    /// key 0, because a list has to start at 1. Numbers has two elements, so 2 is the first index
    /// outside. Messages name the member and often the remedy, such as the right spelling, '.'
    /// instead of ':' or the full class path, so changing their wording breaks these rows.
    /// </summary>
    [Theory]
    [InlineData("Probe.Int(1.5)", "Probe.Int can't take (number 1.5); it takes (int value)")]
    [InlineData("Probe.Int(1 << 32)", "Probe.Int can't take (number 4294967296)")]
    [InlineData("Probe.Int('1')", "can't take (string)")]
    [InlineData("Probe.Int(nil)", "can't take (nil)")]
    [InlineData("probe.Name = 1", "Probe.Name can't take (number 1); it takes (string value)")]
    [InlineData("probe.State = 300", "Probe.State can't take (number 300)")]
    [InlineData("probe.Place = nil", "Probe.Place can't take (nil)")]
    [InlineData("Probe.Pick()", "(string value) or (object value)")]
    [InlineData("Probe:Int(1)", "it is static, so call it with '.'")]
    [InlineData("probe.Ring(1)", "Probe.Ring needs its object first, not number 1: call it with ':'")]
    [InlineData("return probe.name", "Probe has no member 'name'; there is 'Name'")]
    [InlineData("return probe.Shared", "its class has")]
    [InlineData("probe.Fixed = 2", "Probe.Fixed is read-only")]
    [InlineData("probe.Born = 2", "Probe.Born is read-only")]
    [InlineData("Probe.Limit = 2", "Probe.Limit is read-only")]
    [InlineData("Probe.Generic()", "Probe.Generic can't be called from scripts")]
    [InlineData("return host.Label", "host.Label is no class that scripts can reach; there is host.Hushery.Engine.Label")]
    [InlineData("return host.Hushery.Engine.Tests.ProbeRecord", "host.Hushery.Engine.Tests.ProbeRecord is no class that scripts can reach; mark it [ScriptVisible]")]
    [InlineData("host.Label = 1", "host.Label can't be written")]
    [InlineData("host.Hushery.Engine.Tests.ProbePair(host.int)", "ProbePair<TFirst, TSecond> takes 2 classes, not 1")]
    [InlineData("host.Hushery.Engine.Tests.ProbePair(host.int, 2)", "takes classes, not number 2")]
    [InlineData("return probe.Numbers[2]", "index 2 is outside a int[] of 2")]
    [InlineData("probe.Numbers[-1] = 0", "index -1 is outside")]
    [InlineData("probe.Numbers[0] = 'x'", "int[] can't take string as a value")]
    [InlineData("probe.Numbers = { 1, 'x' }", "Probe.Numbers can't take (table)")]
    [InlineData("probe.Numbers = { [0] = 1, 2 }", "Probe.Numbers can't take (table)")]
    [InlineData("return probe.Counts[1]", "can't take number 1 as a key")]
    [InlineData("Probe.Ask(function() return 1.5 end)", "gave number 1.5 for Func<int>, which needs int")]
    public void MistakesAreNamedWithTheirLine(string chunk, string message)
    {
        var failure = Failure("\n" + chunk).Message;
        Assert.StartsWith("chunk:2: ", failure);
        Assert.Contains(message, failure);
    }

    /// <summary>
    /// Reflection is cut off by refusing GetType and the members of delegates, types and
    /// assemblies, even when a property hands such an object out. 'GetT*' shows that a name is
    /// matched literally. getmetatable(probe) yields a boolean, so __gc can't be reached through
    /// it. Chunks that begin with the escape byte and "Lua" are binary and are refused both by load
    /// and by the host. In the last row every operand has to be nil or false: only then does assert
    /// fail and raise 'none'. A single function that became available would make the chunk succeed
    /// and the test fail.
    /// </summary>
    [Theory]
    [InlineData("return probe:GetType()", "no member 'GetType'")]
    [InlineData("return probe['GetT*']", "no member 'GetT*'")]
    [InlineData("probe:Hidden()", "no member 'Hidden'")]
    [InlineData("probe:set_Born(1)", "no member 'set_Born'")]
    [InlineData("probe.Record:Secret()", "no member 'Secret'")]
    [InlineData("probe.Record.Child:Own()", "no member 'Own'")]
    [InlineData("return Engine.Tests.ProbeRecord", "is no class")]
    [InlineData("return host.System.IO", "is no class")]
    [InlineData("return Engine.Files", "is no class")]
    [InlineData("return Probe.Assembly", "no member 'Assembly'")]
    [InlineData("return probe.Twice.Method", "no member 'Method'")]
    [InlineData("return probe.Foreign.FullName", "no member 'FullName'")]
    [InlineData("return probe.ForeignType.ReadAllText", "no member 'ReadAllText'")]
    [InlineData("return probe.Numbers.SyncRoot", "no member 'SyncRoot'")]
    [InlineData("return host.string.Intern", "no member 'Intern'")]
    [InlineData("return host.object()", "can't be constructed")]
    [InlineData("return Probe.Parser(probe, 1)", "can't be constructed")]
    [InlineData("return Vector2.LoadUnsafe", "no member 'LoadUnsafe'")]
    [InlineData("getmetatable(probe).__gc(probe)", "attempt to index a boolean")]
    [InlineData("assert(load('\\27Lua', 'x', 'b'))", "attempt to load a binary chunk")]
    [InlineData("\u001bLua", "attempt to load a binary chunk")]
    [InlineData("require('io')", "module 'io' not found")]
    [InlineData("assert(io or dofile or loadfile or ('').dump or require('os').execute or require('debug').getregistry or require('package').loadlib, 'none')", "none")]
    public void ThereIsNoWayOutOfTheRegisteredTypes(string chunk, string message) => Assert.Contains(message, Failure(chunk).Message);
}
