using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Every call that leads out of the SDK goes through here.</summary>
internal static class GameCall
{
    // What the game raises is the game's own failure: the SDK must neither take it for a bad reply
    // and answer a second time, nor stop half-way. The runtime's log hears it even when the SDK's is off.
    public static void Run(Action call)
    {
        try
        {
            call();
        }
        catch (Exception e)
        {
            Log.Exception(e, "A callback of the game failed");
        }
    }

    /// <summary>The answer of a call, or the fallback when it fails.</summary>
    public static T Ask<T>(Func<T> call, T fallback)
    {
        var answer = fallback;
        Run(() => answer = call());
        return answer;
    }
}
