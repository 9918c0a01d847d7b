/*
 * Checks how long objects shared between Lua and .NET live, and what a plain call costs. The tests
 * create garbage on both sides, drive Tick, Collect and the .NET collector by hand, and then look
 * at the handle counts, at destroyed objects or at the allocated bytes. Settled is the common
 * yardstick for leaks: it returns the counts once both collectors have had several turns.
 */
namespace Hushery.Engine.Tests;

public sealed class HandleTests : ScriptTest
{
    /// <summary>
    /// The click listener captures the button that holds it, and the tween's functions capture the
    /// tween, so references run in circles through both heaps and neither collector can free them
    /// alone.
    /// </summary>
    [Fact]
    public void FormsWithListenersAndTweensThatCaptureThemLeaveNothingBehind()
    {
        Run("""
            function OpenAndClose()
              local form = Engine.SceneObject.WithRect("Form")
              local button = form:AddComponent(Engine.Button)
              button.Clicked:Add(function() button.Interactable = form.ActiveSelf end)
              local fade
              fade = Engine.Tweens.To(function() return 0 end, function() fade:Kill() end, 1.0, 1):OnComplete(function() fade = nil end)
              form:Destroy()
            end
            OpenAndClose()
            """);
        // Taken after one full run, so what the first use leaves for good belongs to the baseline.
        var before = Settled();

        Run("for _ = 1, 300 do OpenAndClose() end");
        // Proves that the loop really made references; otherwise the equal counts below would say
        // nothing.
        Assert.True(Scripts.Handles.References >= before.References + 300);

        Assert.Equal(before, Settled());
    }

    [Fact]
    public void ADestroyedObjectServesItsLastFrameAndThenIsNull()
    {
        Run("gone = Engine.SceneObject('Door') gone:Destroy()");
        // After one tick the name can still be read although Exists is false; the second tick
        // turns the object into null for scripts.
        Scripts.Tick();
        Assert.Equal("Door false", Run("return gone.Name, Engine.Liveness.Exists(gone)"));

        Scripts.Tick();
        Assert.Equal("null false destroyed SceneObject 'Door'", Run("return Probe.Kind(gone), Engine.Liveness.Exists(gone), gone"));
        Assert.All(["return gone.Name", "return gone.Tag", "gone:Destroy()"],
            chunk => Assert.Contains("the SceneObject 'Door' has been destroyed", Failure(chunk).Message));
    }

    [Fact]
    public void AnObjectStaysItselfWhileItsOldUserdataAwaitsFinalizing() => Assert.Equal("true", Run("""
        local first, second
        local function leave()
          local record = probe.Record
          -- Finalized before the userdata, which by then has left the table of known objects.
          setmetatable({}, { __gc = function() first = probe.Record end })
        end
        leave()
        collectgarbage()
        second = probe.Record
        return first == second and first.code == 200
        """));

    [Fact]
    public void AFrameOfPlainCallsAllocatesNothing()
    {
        Run("function Update(time, unscaled) probe.Field = Probe.Int(probe.Field + 1) probe.State = Probe.Same(probe).State end");
        var update = Scripts.Globals.Get<Action<float, float>>("Update")!;
        // The first round is a warm-up that may allocate. It also brings Field to 100, which is
        // why 200 is expected after the measured one.
        Frames();

        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames();
        Assert.Equal((0, 200), (GC.GetAllocatedBytesForCurrentThread() - before, Probe.Field));

        void Frames()
        {
            for (var i = 0; i < 100; i++)
            {
                update(0.1f, 0.1f);
                Scripts.Tick();
            }
            Scripts.Collect();
        }
    }

    // Each round lets one collector free what the other has just let go of.
    private (int Objects, int References) Settled()
    {
        for (var round = 0; round < 4; round++)
        {
            Loop.Step(0.02f);
            for (var frame = 0; frame < 30; frame++)
                Scripts.Tick();
            Scripts.Collect();
            GC.Collect();
            // Finalizers run on their own thread; waiting lets the next round see what they
            // released.
            GC.WaitForPendingFinalizers();
        }
        return Scripts.Handles;
    }
}
