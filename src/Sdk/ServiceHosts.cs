namespace Trelvan.SDK.Foundation;

/// <summary>Base addresses of the simple services; "{0}" stands for the root domain. All but the first are reached through the gateway.</summary>
public sealed class ServiceHosts
{
    public string Distribution { get; set; } = "";
    public string Report { get; set; } = "";
    public string Policies { get; set; } = "";
    public string Push { get; set; } = "";
    public string Verification { get; set; } = "";

    internal void FillFrom(string address)
    {
        if (Distribution.Length == 0) Distribution = address;
        if (Report.Length == 0) Report = address;
        if (Policies.Length == 0) Policies = address;
        if (Push.Length == 0) Push = address;
        if (Verification.Length == 0) Verification = address;
    }
}
