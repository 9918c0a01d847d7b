using Hushery.Engine;

namespace Hushery.Game.Tests.Integration;

/// <summary>How many there are of all that a screen can leave behind.</summary>
internal sealed record Leftovers(int Objects, int Tweens, int Timers, int Listeners)
{
    public static Leftovers Count()
    {
        var listeners = 0;
        foreach (var list in EventDispatcher.observers.Values)
        {
            foreach (var _ in list.InOrder)
                listeners++;
        }
        var timers = CTimerManager.Instance.m_timers.Sum(list => list.Count(timer => !timer.IsFinished()));
        // The first touches make the sparks that all others share.
        var objects = ObjectRegistry.All<SceneObject>().Count(item => item.GetInAncestors<UITouchEffect>() == null);
        return new(objects, Engine.Tweens.running.Count, timers, listeners);
    }
}
