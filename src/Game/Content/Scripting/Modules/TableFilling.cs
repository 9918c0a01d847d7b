using Hushery.Engine;

internal static class TableFilling
{
    /// <summary>Sets an entry and lets go of a table's handle, so that a large result leaves no handles waiting for the collector.</summary>
    public static void HandOver(this IScriptTable table, object key, object value)
    {
        table[key] = value;
        (value as IScriptTable)?.Release();
    }
}
