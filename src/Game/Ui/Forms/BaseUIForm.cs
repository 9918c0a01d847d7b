using Hushery.Engine;
using UGUI;

/// <summary>
/// The code behind a screen. Message listeners that it adds while open end with the closing; those added before
/// serve every opening and end with the screen.
/// </summary>
[ScriptVisible]
public class BaseUIForm : CUIComponent
{
    private readonly Dictionary<string, Action<Notification?>> lastingListeners = [];
    private Dictionary<string, Action<Notification?>> m_messageListenerCache = [];

    public override void Initialize(CUIForm? formScript)
    {
        if (!m_isInitialized)
            m_customUpdateFlags |= enCustomUpdateFlag.eUpdate;
        base.Initialize(formScript);
    }

    public override void UnInitialize()
    {
        removeMessageListeners();
        RemoveAll(lastingListeners);
        base.UnInitialize();
    }

    public override void OnOpen()
    {
        base.OnOpen();
        foreach (var (eventName, call) in m_messageListenerCache)
            Add(lastingListeners, eventName, call);
        InitMessageListenerCache();
    }

    public override void OnClose()
    {
        base.OnClose();
        removeMessageListeners();
    }

    /// <summary>One listener for each name: a second one takes the place of the first.</summary>
    public void addMessageListener(string eventName, Action<Notification?> call)
    {
        if (lastingListeners.TryGetValue(eventName, out var lasting) && lasting == call)
            return;

        Add(m_messageListenerCache, eventName, call);
    }

    public void removeMessageListeners() => RemoveAll(m_messageListenerCache);

    public void InitMessageListenerCache() => m_messageListenerCache = [];

    private static void Add(Dictionary<string, Action<Notification?>> listeners, string eventName, Action<Notification?> call)
    {
        if (listeners.TryGetValue(eventName, out var former))
            EventDispatcher.RemoveMessageListener(eventName, former);
        EventDispatcher.AddMessageListener(eventName, call);
        listeners[eventName] = call;
    }

    private static void RemoveAll(Dictionary<string, Action<Notification?>> listeners)
    {
        foreach (var (eventName, call) in listeners)
            EventDispatcher.RemoveMessageListener(eventName, call);
        listeners.Clear();
    }
}
