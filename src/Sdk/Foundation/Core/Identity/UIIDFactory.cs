using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

public static class UIIDFactory
{
    /// <summary>The id of this installation, made once.</summary>
    public static string GetUIID() => IDsHelper.GetStoredUUID("trelvan.sdk.uiid");
}
