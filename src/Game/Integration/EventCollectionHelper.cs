using Trelvan.SDK.Foundation;

namespace Helper.EventCollection;

/// <summary>Pushes the game's events into the SDK's collection, which takes none yet.</summary>
public class EventCollectionHelper
{
    private static readonly ProcessWide<EventCollectionHelper> sInstance = new(() => new EventCollectionHelper());

    public static EventCollectionHelper SharedInstance() => sInstance.Value;

    public void Init() { }
}
