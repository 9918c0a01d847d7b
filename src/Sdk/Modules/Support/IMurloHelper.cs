namespace Trelvan.SDK.Modules.Support;

/// <summary>The device's side of customer support.</summary>
public interface IMurloHelper
{
    IMurlodesk GetMurlodeskDialogInstance(string udid, string gameId);
}
