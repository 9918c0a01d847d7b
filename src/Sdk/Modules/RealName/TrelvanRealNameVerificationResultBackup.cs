namespace Trelvan.SDK.Modules.Compliance;

/// <summary>An answer that was kept on the device.</summary>
public sealed class TrelvanRealNameVerificationResultBackup
{
    public TrelvanRealNameVerificationResult RealNameVerificationResult { get; init; } = new();

    /// <summary>When it was stored, in Unix seconds.</summary>
    public long BackupsTimeStamp { get; set; }

    /// <summary>The digest of the access key with which it was fetched.</summary>
    public string AccessKeyMD5 { get; set; } = "";
}
