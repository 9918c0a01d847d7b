namespace Trelvan.SDK.Foundation;

public static class IDsHelper
{
    public static string GetUUID() => Guid.NewGuid().ToString();

    /// <summary>The UUID that is kept under a key, made by the first call.</summary>
    internal static string GetStoredUUID(string key)
    {
        var storage = new LocalStorage();
        if (storage.ReadString(key) is { Length: > 0 } known) return known;
        var id = GetUUID();
        storage.WriteString(key, id);
        return id;
    }
}
