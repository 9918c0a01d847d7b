namespace Hushery.Game.Tests.Core;

public class DispatcherTests : CoreTest
{
    private const string Name = "name";
    private readonly List<char> calls = [];

    [Fact]
    public void Messages_reach_the_last_listener_first_and_events_the_first()
    {
        foreach (char id in "ABC")
        {
            EventDispatcher.AddMessageListener(Name, _ => calls.Add(id));
            Dispatcher.addEventListener(Name, () => calls.Add(id));
        }

        EventDispatcher.Dispatch(Name, null, "");
        Dispatcher.dispatchEvent(Name);

        Assert.Equal("CBAABC", string.Concat(calls));
    }

    [Fact]
    public void Whichever_listener_removes_whichever_other_the_rest_is_called_once()
    {
        foreach (bool messages in new[] { true, false })
        foreach (char remover in "ABC")
        foreach (char removed in "ABC")
        {
            calls.Clear();
            string name = $"{messages}{remover}{removed}";
            var listeners = new Dictionary<char, Action>();
            var messageListeners = new Dictionary<char, Action<Notification?>>();
            foreach (char id in "ABC")
            {
                listeners[id] = () =>
                {
                    calls.Add(id);
                    if (id != remover)
                        return;
                    Dispatcher.removeEventListener(name, listeners[removed]);
                    EventDispatcher.RemoveMessageListener(name, messageListeners[removed]);
                };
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

            string order = messages ? "CBA" : "ABC";
            bool alreadyCalled = order.IndexOf(removed) <= order.IndexOf(remover);
            Assert.Equal(alreadyCalled ? order : order.Replace($"{removed}", ""), string.Concat(calls));
        }
    }

    [Fact]
    public void A_listener_of_another_arity_fails_the_event_at_its_place()
    {
        Dispatcher.addEventListener<int, int>(Name, (_, _) => calls.Add('A'));
        Dispatcher.addEventListener(Name, () => calls.Add('B'));
        Dispatcher.addEventListener<int, int>(Name, (_, _) => calls.Add('C'));

        Assert.Throws<InvalidCastException>(() => Dispatcher.dispatchEvent(Name, 1, 2));
        Assert.Equal("A", string.Concat(calls));
    }

    [Fact]
    public void An_event_tells_whether_anybody_could_hear_it()
    {
        Action<string?> listener = _ => calls.Add('A');
        Dispatcher.addEventListener(Name, listener);

        Assert.True(Dispatcher.dispatchEvent<string?>(Name, "text"));
        Assert.False(Dispatcher.dispatchEvent<string?>(Name, null));
        Dispatcher.removeEventListener(Name, listener);
        Assert.False(Dispatcher.dispatchEvent<string?>(Name, "text"));
        Assert.Single(calls);
    }

    [Fact]
    public void The_router_refuses_a_second_kind_of_listener_and_keeps_the_first()
    {
        var router = EventRouter.Instance;
        router.AddEventHandler<string>(Name, _ => calls.Add('A'));

        Assert.ThrowsAny<Exception>(() => router.AddEventHandler(Name, () => calls.Add('B')));
        router.BroadCastEvent(Name);
        router.BroadCastEvent(Name, "text");

        Assert.Equal("A", string.Concat(calls));
    }
}
