using System.Collections;
using System.Reflection;
using Hushery.Engine;

namespace Hushery.Game.Tests.Integration;

/// <summary>How many there are of all that a screen can leave behind.</summary>
internal sealed record Leftovers(int Objects, int Tweens, int Timers, int Listeners)
{
    public static Leftovers Count()
    {
        var listeners = 0;
        foreach (ListenerList list in Hidden<IDictionary>(typeof(EventDispatcher), "observers").Values)
        {
            foreach (var _ in list.InOrder)
                listeners++;
        }
        var timers = Hidden<List<CTimer>[]>(typeof(CTimerManager), "m_timers", CTimerManager.Instance).Sum(list => list.Count(timer => !timer.IsFinished()));
        return new(ObjectRegistry.All<SceneObject>().Count, Hidden<IList>(typeof(Tweens), "running").Count, timers, listeners);
    }

    public static T Hidden<T>(Type type, string field, object? owner = null) =>
        (T)type.GetField(field, BindingFlags.Static | BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(owner)!;
}
