using Hushery.Engine;

namespace Framework;

public partial class GameFrameworkImpl
{
    private const string CurResVersion = "CurResVersion", OldResVersion = "OldResVersion";

    /// <summary>Whether newer resources wait for the player's word. Else the current version counts as seen.</summary>
    public bool isHotfixRes()
    {
        var current = KeyValueStore.GetText(CurResVersion);
        if (current.Length == 0)
            current = "1.0.0";
        else if (VersionText.IsHigher(current, KeyValueStore.GetText(OldResVersion)))
            return true;

        KeyValueStore.SetText(OldResVersion, current);
        return false;
    }

    /// <summary>The player has taken the newer resources: they aren't offered again.</summary>
    public void AcceptHotfixRes()
    {
        if (KeyValueStore.GetText(CurResVersion) is { Length: > 0 } current)
            KeyValueStore.SetText(OldResVersion, current);
    }

    /// <summary>Opens the app's page in the store.</summary>
    public void GoToUpdate() => Device.OpenAddress(AppSettings.Current.App.StorePage + SdkMgr.packageName);
}
