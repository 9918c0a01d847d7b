/*
 * Adds rating, maintenance, notice and flag values to TrelvanAppConf as plain fields, which
 * getters and setters pass through unchecked.
 */
namespace Trelvan.SDK.Modules.AppConf;

/// <summary>The configuration that the SDK itself takes its settings from.</summary>
public class TrelvanPrimaryAppConf : TrelvanAppConf
{
    private TrelvanAppRatingStatus? appRatingStatus;
    private TrelvanGameMaintenance? maintenance;
    /// <summary>
    /// Both texts start out non-null, so a record on which no setter was called gives "" and
    /// "asap".
    /// </summary>
    private string metaData = "", informType = "asap";
    private int gameFlags;

    /// <summary>None in a record that was made empty.</summary>
    public TrelvanAppRatingStatus? GetAppRatingStatus() => appRatingStatus;

    public void SetAppRatingStatus(TrelvanAppRatingStatus? value) => appRatingStatus = value;

    /// <summary>
    /// Null until SetMaintenance has been given a value, so test it before use.
    /// </summary>
    public TrelvanGameMaintenance? GetMaintenance() => maintenance;

    public void SetMaintenance(TrelvanGameMaintenance? value) => maintenance = value;

    public string GetInformType() => informType;

    public void SetInformType(string value) => informType = value;

    public string GetMetaData() => metaData;

    public void SetMetaData(string value) => metaData = value;

    public int GetGameFlags() => gameFlags;

    public void SetGameFlags(int value) => gameFlags = value;
}
