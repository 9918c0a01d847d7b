/*
 * Listeners write their letters into one list, and the tests compare that list with the order
 * expected from a message dispatch, an event dispatch or a router broadcast. xUnit makes a new
 * instance for each test, so the list starts empty, and the base class clears the process state,
 * so the shared name carries no listeners over. The tests cover order, removal during a dispatch,
 * listeners of the wrong arity and the returned result.
 */
namespace Hushery.Game.Tests.Core;

public class DispatcherTests : CoreTest
{
    private const string Name = "name";
    private readonly List<char> calls = [];

    [Fact]
    public void MessagesReachTheLastListenerFirstAndEventsTheFirst()
    {
        // Each letter listens in both ways under one name. The message dispatch runs from the end
        // and adds CBA, the event dispatch from the start and adds ABC.
        foreach (var id in "ABC")
        {
            EventDispatcher.AddMessageListener(Name, _ => calls.Add(id));
            Dispatcher.addEventListener(Name, () => calls.Add(id));
        }

        EventDispatcher.Dispatch(Name, null, "");
        Dispatcher.dispatchEvent(Name);

        Assert.Equal("CBAABC", string.Concat(calls));
    }

    /// <summary>
    /// Covers 18 cases: two ways of dispatching, three removers and three removed listeners,
    /// including a listener that removes itself.
    /// </summary>
    [Fact]
    public void WhicheverListenerRemovesWhicheverOtherTheRestIsCalledOnce()
    {
        foreach (var messages in new[] { true, false })
            foreach (var remover in "ABC")
                foreach (var removed in "ABC")
                {
                    calls.Clear();
                    // A name for each case keeps listeners left by earlier cases out of the
                    // dispatch.
                    var name = $"{messages}{remover}{removed}";
                    var listeners = new Dictionary<char, Action>();
                    var messageListeners = new Dictionary<char, Action<Notification?>>();
                    foreach (var id in "ABC")
                    {
                        listeners[id] = () =>
                        {
                            calls.Add(id);
                            if (id != remover)
                                return;
                            // Both removals run although the listener was added in only one way,
                            // so removing one that was never added must do no harm.
                            Dispatcher.removeEventListener(name, listeners[removed]);
                            EventDispatcher.RemoveMessageListener(name, messageListeners[removed]);
                        };
                        // The wrapper is stored because removal needs the same delegate that was
                        // added.
                        messageListeners[id] = _ => listeners[id]();
                        if (messages)
                            EventDispatcher.AddMessageListener(name, messageListeners[id]);
                        else
                            Dispatcher.addEventListener(name, listeners[id]);
                    }

                    if (messages)
                        EventDispatcher.Dispatch(name, null);
                    else
                        Dispatcher.dispatchEvent(name);

                    var order = messages ? "CBA" : "ABC";
                    // With order ABC, if A removes C then 2 <= 0 is false and AB is expected. If B
                    // removes A then 0 <= 1 is true and ABC stays, as A had its call. Equality
                    // covers removing itself.
                    var alreadyCalled = order.IndexOf(removed) <= order.IndexOf(remover);
                    Assert.Equal(alreadyCalled ? order : order.Replace($"{removed}", ""), string.Concat(calls));
                }
    }

    [Fact]
    public void AListenerOfAnotherArityFailsTheEventAtItsPlace()
    {
        Dispatcher.addEventListener<int, int>(Name, (_, _) => calls.Add('A'));
        Dispatcher.addEventListener(Name, () => calls.Add('B'));
        Dispatcher.addEventListener<int, int>(Name, (_, _) => calls.Add('C'));

        // B takes no arguments, so the cast fails after A has run, and C is never reached.
        Assert.Throws<InvalidCastException>(() => Dispatcher.dispatchEvent(Name, 1, 2));
        Assert.Equal("A", string.Concat(calls));
    }

    [Fact]
    public void AnEventTellsWhetherAnybodyCouldHearIt()
    {
        Action<string?> listener = _ => calls.Add('A');
        Dispatcher.addEventListener(Name, listener);

        Assert.True(Dispatcher.dispatchEvent<string?>(Name, "text"));
        // A null argument gives false even with a listener present, and the single entry in the
        // list shows that the listener was not called.
        Assert.False(Dispatcher.dispatchEvent<string?>(Name, null));
        Dispatcher.removeEventListener(Name, listener);
        Assert.False(Dispatcher.dispatchEvent<string?>(Name, "text"));
        Assert.Single(calls);
    }

    [Fact]
    public void TheRouterRefusesASecondKindOfListenerAndKeepsTheFirst()
    {
        var router = EventRouter.Instance;
        router.AddEventHandler<string>(Name, _ => calls.Add('A'));

        Assert.ThrowsAny<Exception>(() => router.AddEventHandler(Name, () => calls.Add('B')));
        // The refused handler must leave the first one working. Of these two broadcasts, without
        // and with a text, just one may reach it, and neither may throw.
        router.BroadCastEvent(Name);
        router.BroadCastEvent(Name, "text");

        Assert.Equal("A", string.Concat(calls));
    }
}
