/*
 * Checks that errors pass between Lua and C# in both directions without harming the environment.
 * Chunks raise errors in C# members, in nested callbacks and in coroutines, mostly by way of
 * probe:Through, which calls a script function from C#. The tests then look at the message, at the
 * joined stack, or at whether the same environment still works.
 */
namespace Hushery.Engine.Tests;

public sealed class ErrorCrossingTests : ScriptTest
{
    [Fact]
    public void ErrorsCrossBothWaysWhileCollectionsRun()
    {
        var done = false;
        // Collects every millisecond or so, so that collections fall into the middle of crossing
        // errors.
        var collector = new Thread(() =>
        {
            for (; !Volatile.Read(ref done); Thread.Sleep(1))
                GC.Collect(0);
        });
        collector.Start();
        try
        {
            // Each of the 200 rounds catches four errors, hence 800. The coroutine is first
            // stepped to its yield, so its error arises on a resumed stack.
            Assert.Equal("800", Run("""
                local caught = 0
                local function expect(text, f)
                  local ok, message = pcall(f)
                  if not ok and message:find(text, 1, true) then caught = caught + 1 end
                end
                for _ = 1, 200 do
                  expect("broken method", function() probe:Fail() end)
                  expect("broken getter", function() return probe.Broken end)
                  expect("inner", function() probe:Through(function() probe:Through(function() error("inner") end) end) end)
                  local step = coroutine.wrap(function() coroutine.yield() probe:Through(function() probe:Fail() end) end)
                  step()
                  expect("broken method", step)
                end
                return caught
                """));
        }
        finally
        {
            // Stands in a finally block because a foreground thread that went on after a failed
            // assertion would keep the process alive.
            Volatile.Write(ref done, true);
            collector.Join();
        }
        // Each round calls Through three times, twice nested and once in the coroutine: 3 x 200 =
        // 600, although every one of them was left by an error.
        Assert.Equal(600, Probe.Finished);
    }

    [Theory]
    [InlineData("local function again() probe:Through(again) end again()", "overflow")]
    [InlineData("coroutine.wrap(function() probe:Through(coroutine.yield) end)()", "attempt to yield across")]
    [InlineData("Probe.Steps(function() coroutine.yield() error('in a step') end)", "chunk:1: in a step")]
    [InlineData("error(setmetatable({}, { __tostring = function() return 'told' end }))", "told")]
    [InlineData("error(setmetatable({}, { __tostring = error }))", "can't be shown")]
    [InlineData("return +", "chunk:1: unexpected symbol")]
    public void EveryFailureIsAnExceptionAndTheStateGoesOn(string chunk, string message)
    {
        Assert.Contains(message, Failure(chunk).Message);
        // Runs in the same environment, so a stack left unbalanced by the failure would show here.
        Assert.Equal("3", Run("return Probe.Int(3)"));
    }

    [Fact]
    public void AFailureCarriesTheStacksOfBothSides()
    {
        var failure = Failure("function Inner() probe:Fail() end\nprobe:Through(function() Inner() end)");

        Assert.Equal("chunk:1: Probe.Fail failed: InvalidOperationException: broken method", failure.Message);
        Assert.Matches(@"(?s)Probe\.Fail\(\).*'Inner'.*chunk:2", failure.StackTrace);
    }

    [Fact]
    public void AGuardOnTheGlobalsRaisesInsteadOfEndingTheProcess()
    {
        // Now even looking up a missing global raises. Outside a protected call such an error
        // would make Lua abort the process.
        Run("setmetatable(_G, { __index = function(_, name) error('no global ' .. name) end })");

        Assert.Contains("no global Update", Assert.Throws<ScriptException>(() => Scripts.Globals.Get<Action>("Update")).Message);
    }

    [Fact]
    public void AFunctionOutlivesItsCoroutineAndRefusesOtherThreads()
    {
        MainThread.Bind();
        Run("coroutine.wrap(function() probe.Kept = function() probe.Field = probe.Field + 1 end end)()");
        // The coroutine that made the function is garbage by now, so the collection may free it;
        // the function must not depend on it.
        Scripts.Collect();

        Exception? refusal = null;
        var other = new Thread(() => refusal = Record.Exception(Probe.Kept!));
        other.Start();
        other.Join();
        Probe.Kept!();

        Assert.IsType<InvalidOperationException>(refusal);
        // Only the call from the bound thread counted; the refused one never reached the script.
        Assert.Equal(1, Probe.Field);
    }
}
