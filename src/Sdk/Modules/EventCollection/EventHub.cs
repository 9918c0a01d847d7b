/*
 * Offers one shared hub through SharedInstance; its Init, Uninit and id calls have empty bodies,
 * so they can come in any order and change nothing.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Collects events for the publisher. Nothing is collected yet.</summary>
public sealed class EventHub
{
    private static readonly ProcessWide<EventHub> instance = new(() => new EventHub());

    public static EventHub SharedInstance() => instance.Value;

    public void Init(TrelvanConfiguration configuration)
    {
    }

    public void Uninit()
    {
    }

    public void OnGameIdChange(string gameId)
    {
    }

    public void OnTrelvanIdChange(string id)
    {
    }
}
