namespace Hushery.Engine;

/// <summary>
/// Small settings and counters under text keys. Reads never touch the disk; a write is on disk within a second.
/// Without <see cref="Open"/> everything stays in memory.
/// </summary>
public static class KeyValueStore
{
    public static void Open(string folder) => throw new NotImplementedException();

    public static string GetText(string key, string fallback = "") => throw new NotImplementedException();

    public static void SetText(string key, string value) => throw new NotImplementedException();

    public static int GetInt(string key, int fallback = 0) => throw new NotImplementedException();

    public static void SetInt(string key, int value) => throw new NotImplementedException();

    /// <summary>A text that only this user on this installation can read back.</summary>
    public static string GetProtected(string key, string fallback = "") => throw new NotImplementedException();

    public static void SetProtected(string key, string value) => throw new NotImplementedException();

    public static bool Has(string key) => throw new NotImplementedException();

    public static void Delete(string key) => throw new NotImplementedException();

    /// <summary>Writes what is not on disk yet, inside the call.</summary>
    public static void Flush() => throw new NotImplementedException();
}
