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

    /// <summary>Opens the app's page in the store, or tells that there is none.</summary>
    public void GoToUpdate()
    {
        if (AppSettings.Current.App.StorePage is { Length: > 0 } page)
        {
            Device.OpenAddress(page + SdkMgr.packageName);
            return;
        }
        Log.Error("The setting 'app.storePage' is empty, so the player can't be led to the update.");
        UITipsMgr.Open()?.PopupTips("Please get the update where you got this app.", false, 0);
    }
}
