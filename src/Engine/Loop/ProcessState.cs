namespace Hushery.Engine;

/// <summary>Clears all static state in one call. Whoever keeps such state registers one clearing action.</summary>
public static class ProcessState
{
    private static readonly List<Action> clearings = [];

    public static void Register(Action clear)
    {
        lock (clearings)
            clearings.Add(clear);
    }

    /// <summary>Takes the scene away, then runs every clearing action, the last registered first. They stay registered.</summary>
    public static void ClearAll()
    {
        // First of all: the last hooks still use what is cleared here, and leave things behind.
        Scenes.DestroyAll();
        Action[] all;
        lock (clearings)
            all = [.. clearings];
        for (var i = all.Length - 1; i >= 0; i--)
        {
            try
            {
                all[i]();
            }
            catch (Exception e)
            {
                Log.Exception(e, "Clearing process state");
            }
        }
    }
}
