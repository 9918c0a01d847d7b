/*
 * Checks host.patch, by which a script replaces the methods of a hot-patchable class. The
 * constructor publishes Patched as a global, each test patches it from Lua and then calls it from
 * C# or Lua to see which body runs. A patch goes by method name alone and nil takes it back.
 */
using static Hushery.Engine.Tests.MethodReplacementTests;

namespace Hushery.Engine.Tests;

public sealed class PatchTests : ScriptTest
{
    public PatchTests() => Run("Patched = Engine.Tests.MethodReplacementTests.Patched");

    /// <summary>
    /// One name covers all overloads, hence "ownnumber" and "ownstring" from a single function. For
    /// Out the script gets the number and the ref text but no out argument, and returns the result
    /// first, then the out and ref values: 4 and "in" become true, 40 and "in!".
    /// </summary>
    public static TheoryData<string, string, Func<Patched, object?>, object?> Kinds => new()
    {
        { "Overload", "function(self, value) return self.Name .. type(value) end", p => p.Overload(1) + p.Overload("1"), "ownnumberownstring" },
        { "Static", "function(text) return text .. '!' end", _ => Patched.Static("x"), "x!" },
        { "Private", "function() return 'seen' end", p => p.CallPrivate(), "seen" },
        { "get_Size", "function() return 4 end", p => p.Size, 4 },
        { ".ctor", "function(self, name) self.Size = #(name or '') end", _ => new Patched("new").Size, 3 },
        { "Out", "function(_, number, text) return true, number * 10, text .. '!' end",
            p => { var text = "in"; return (p.Out(4, out var number, ref text), number, text); }, (true, 40, "in!") },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void APatchIsSetRaisesAndIsTakenBack(string name, string function, Func<Patched, object?> call, object? patched)
    {
        var target = new Patched();
        // Taken before patching, as the value that must come back at the end.
        var own = call(target);

        Run($"host.patch(Patched, '{name}', {function})");
        Assert.Equal(patched, call(target));
        // Patching again without taking back the first patch is allowed, and the newer function
        // wins.
        Run($"host.patch(Patched, '{name}', function() error('from the patch') end)");
        Assert.Contains("from the patch", Assert.Throws<ScriptException>(() => call(target)).Message);
        Run($"host.patch(Patched, '{name}', nil)");
        Assert.Equal(own, call(target));
    }

    [Theory]
    [InlineData("host.patch(Probe, 'Ring', print)", "Probe.Ring can't be patched: its class is not hot-patchable")]
    [InlineData("host.patch(Patched, 'Smal', print)", "Patched.Smal can't be patched: the class declares no such method")]
    [InlineData("host.patch(Patched, 'Generic', print)", "it is generic")]
    [InlineData("host.patch(probe, 'Ring', print)", "not (Probe, string, function)")]
    [InlineData("host.patch(Patched, 'Small', function() return 1.5 end) Patched():Small()", "gave number 1.5 for the patch of Patched.Small")]
    public void MistakesAreNamed(string chunk, string message) => Assert.Contains(message, Failure(chunk).Message);

    [Fact]
    public void OtherThreadsAndTheTimeAfterDisposalGetTheOwnBody()
    {
        // Makes this thread the main one, so the worker below counts as foreign and gets 1 from
        // the own body.
        MainThread.Bind();
        Run("host.patch(Patched, 'Small', function() return 2 end)");
        var elsewhere = 0;
        var worker = new Thread(() => elsewhere = new Patched().Small());
        worker.Start();
        worker.Join();
        Assert.Equal((2, 1), (new Patched().Small(), elsewhere));

        Scripts.Globals["dispose"] = (Action)Scripts.Dispose;
        // The chunk goes on after disposing its environment, and the later patch has no effect:
        // Small still gives 1.
        Assert.Equal("1", Run("dispose() host.patch(Patched, 'Small', function() return 3 end) return Patched():Small()"));
    }
}
