using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

public interface INotificationObserver
{
    void OnNotification(TrelvanNotification notification);
}

/// <summary>Tells SDK parts about each other's events, inside the posting call. Nothing is kept for later observers.</summary>
public sealed class TrelvanNotificationCenter
{
    private static readonly ProcessWide<TrelvanNotificationCenter> instance = new(() => new TrelvanNotificationCenter());

    internal readonly Dictionary<string, List<INotificationObserver>> observers = [];

    public static TrelvanNotificationCenter SharedInstance() => instance.Value;

    public void AddObserver(string notificationName, INotificationObserver observer)
    {
        if (!observers.TryGetValue(notificationName, out var list)) observers[notificationName] = list = [];
        if (!list.Contains(observer)) list.Add(observer);
    }

    public void RemoveObserver(string notificationName, INotificationObserver observer)
    {
        if (!observers.TryGetValue(notificationName, out var list) || !list.Remove(observer))
            UniformLogger.Info("TrelvanNotificationCenter", "Nobody to remove for " + notificationName);
    }

    public void PostNotification(TrelvanNotification notification)
    {
        if (!observers.TryGetValue(notification.GetName(), out var list)) return;
        // Observers may come and go while they are being told.
        foreach (var observer in list.ToArray()) observer.OnNotification(notification);
    }

    /// <summary>Posts what has happened already: an observer that fails can't undo it, and the poster goes on.</summary>
    internal void Announce(string name, object? obj)
    {
        try
        {
            PostNotification(new TrelvanNotification(name, obj));
        }
        catch (Exception e)
        {
            Log.Exception(e, $"An observer of {name} failed");
        }
    }
}
