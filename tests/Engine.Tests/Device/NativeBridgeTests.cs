/*
 * Checks the bridge that lets engine code call classes by a registered name, as if they were
 * native ones. The constructor registers Store and records each call that the bridge reports; the
 * tests then work through handles, which wrap the objects returned. Answers to a NativeProxy take
 * another path: they wait for the main thread's posted work and are then delivered on a different
 * thread.
 */
namespace Hushery.Engine.Tests;

public sealed class NativeBridgeTests : IDisposable
{
    private readonly List<NativeCall> calls = [];

    public NativeBridgeTests()
    {
        NativeBridge.Register("com.example.Store", typeof(Store));
        NativeBridge.Called += calls.Add;
    }

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void CallsReachTheClassBehindTheName()
    {
        // The long 3 has to be converted to fit the constructor's int; below, the int that Count
        // returns is read as a long.
        using var store = NativeBridge.Create("com.example.Store", 3L)!;
        var item = store.Call<NativeHandle>("getItem", "gem")!;
        Assert.Equal("gem x3", item.Call<string>("getText"));
        Assert.Equal(6, store.Call<long>("count", item, 2));
        // The method's own exception reaches the caller unwrapped, while arguments that fit no
        // overload give a MissingMethodException.
        Assert.Throws<InvalidOperationException>(() => store.Call("fail"));
        Assert.Throws<MissingMethodException>(() => store.Call("count", "one"));

        var type = NativeBridge.FindClass("com.example.Store")!;
        type.Set("LEGACY", true);
        // Member names match whatever their case, as LEGACY, legacy and Legacy are one field.
        Assert.True(type.Get<bool>("legacy"));

        // Failed calls are recorded too, but reading or setting a field is not.
        Assert.Equal(["new", "getItem", "getText", "count", "fail", "count"], calls.Select(c => c.Operation));
        // The record holds the handle as it was passed, not the Item behind it.
        Assert.Equal([item, 2], calls[3].Arguments);
    }

    [Fact]
    public void AnUnknownClassGivesNoHandleAndOneLine()
    {
        using var log = new LogCapture();
        Assert.Null(NativeBridge.Create("com.example.Missing", 1));
        Assert.Contains("com.example.Missing", Assert.Single(log.Texts()));
    }

    [Fact]
    public async Task AnswersComeInOrderFromAnotherThreadInALaterFrame()
    {
        var listener = new Listener();
        var activity = NativeBridge.FindClass(HostActivity.PlayerClass)!.Get<NativeHandle>("currentActivity")!;
        activity.Call("setActivityResultListener", listener);
        HostActivity.CurrentActivity!.DeliverActivityResult(7, -1, new Item("receipt", 1));
        HostActivity.CurrentActivity.DeliverActivityResult(8, 0);
        // No frame has run the posted work yet, so even after a wait nothing may have arrived.
        await Task.Delay(20);
        Assert.Empty(listener.Received);

        // A thread of its own: one of the pool's could go on to bring the answers.
        var main = new Thread(() =>
        {
            MainThread.Bind();
            MainThread.RunPosted();
        });
        main.Start();
        main.Join();
        // Awaited only after Join, when the posted work has run; the time limit keeps a lost
        // answer from hanging the test.
        await NativeBridge.Answers.WaitAsync(Patience.Time);
        Assert.Equal(["onActivityResult 7 -1 receipt x1", "onActivityResult 8 0 "], listener.Received);
        Assert.False(listener.OnMainThread);
    }

    public sealed class Store(int stock)
    {
        public static bool Legacy;
        public Item GetItem(string name) => new(name, stock);
        public int Count(Item item, int times) => item.Amount * times;
        public void Fail() => throw new InvalidOperationException();
    }

    public sealed record Item(string Name, int Amount)
    {
        public string GetText() => $"{Name} x{Amount}";
    }

    private sealed class Listener() : NativeProxy("com.example.Listener")
    {
        public List<string> Received { get; } = [];
        public bool OnMainThread { get; private set; }

        public override object? Receive(string operation, object?[] arguments)
        {
            // One answer on the main thread is enough to set this for good.
            OnMainThread |= MainThread.IsCurrent;
            // The Item arrives wrapped in a handle; without data the text ends after the space.
            Received.Add($"{operation} {arguments[0]} {arguments[1]} {(arguments[2] as NativeHandle)?.Call<string>("getText")}");
            return null;
        }
    }
}
