using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Hushery.Sdk.Tests;

public sealed class SchedulingTests : IDisposable
{
    private readonly SdkMainThreadHost host;
    private readonly List<string> done = [];

    public SchedulingTests()
    {
        ProcessState.ClearAll();
        host = new SceneObject("host").AddComponent<SdkMainThreadHost>();
    }

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void OneRunnableRunsAFrame()
    {
        host.AddRunnable(() => done.Add("a"));
        var worker = new Thread(() => host.AddRunnable(() => done.Add("b" + Environment.CurrentManagedThreadId)));
        worker.Start();
        worker.Join();
        host.AddRunnable(null);
        host.AddRunnable(() => throw new InvalidOperationException("This one fails"));
        host.AddRunnable(() => done.Add("c"));
        Assert.Empty(done);

        var counts = Enumerable.Range(0, 5).Select(_ =>
        {
            Loop.Step(0.001f);
            return done.Count;
        });
        Assert.Equal([1, 2, 2, 2, 3], counts);
        Assert.Equal(["a", "b" + Environment.CurrentManagedThreadId, "c"], done);
    }

    [Fact]
    public void ATimerTaskIsRemovedByItsMethod()
    {
        host.AddTimerTask(Late, 0.5f);
        host.AddTimerTask(Soon, 0.1f);
        host.AddTimerTask(Soon, 0.1f);
        host.RemoveTimerTask(Soon);
        host.RemoveTimerTask(Never);
        for (var i = 0; i < 100; i++) Loop.Step(0.02f);
        Assert.Equal(["soon", "late"], done);
    }

    [Fact]
    public void ATimerGoesOnUntilItIsCancelled()
    {
        var timer = new Trelvan.SDK.Foundation.Timer(host);
        var task = new Counter();
        timer.Schedule(task, 30);
        timer.Schedule(task, 1);
        Assert.Equal(1, task.Runs);
        for (var i = 0; i < 65; i++) Loop.Step(1);
        Assert.Equal(3, task.Runs);
        timer.Cancel();
        for (var i = 0; i < 65; i++) Loop.Step(1);
        Assert.Equal(3, task.Runs);
    }

    private void Late() => done.Add("late");

    private void Soon() => done.Add("soon");

    private void Never() => done.Add("never");

    private sealed class Counter : Trelvan.SDK.Foundation.Timer.ITimerTask
    {
        public int Runs { get; private set; }

        public void Run() => Runs++;
    }
}
