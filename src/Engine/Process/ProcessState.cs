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

    /// <summary>Runs every clearing action, the last registered first. They stay registered.</summary>
    public static void ClearAll()
    {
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
