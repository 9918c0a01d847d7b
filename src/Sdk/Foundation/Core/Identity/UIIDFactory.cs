using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

public static class UIIDFactory
{
    private const string Key = "trelvan.sdk.uiid";

    /// <summary>The id of this installation, made once.</summary>
    public static string GetUIID()
    {
        var storage = new LocalStorage();
        if (storage.ReadString(Key) is { Length: > 0 } known) return known;
        var id = IDsHelper.GetUUID();
        storage.WriteString(Key, id);
        return id;
    }
}
