using Hushery.Engine;

namespace Helper.EventCollection;

/// <summary>Pushes the game's events into the SDK's collection, which takes none yet.</summary>
public class EventCollectionHelper
{
    private static EventCollectionHelper? sInstance;

    static EventCollectionHelper() => ProcessState.Register(() => sInstance = null);

    public static EventCollectionHelper SharedInstance() => sInstance ??= new EventCollectionHelper();

    public void Init() { }
}
