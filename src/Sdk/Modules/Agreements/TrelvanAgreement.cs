using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Agreements;

public delegate void TrelvanAgreementClickActionDelegate(TrelvanError error, TrelvanAgreement agreement);

/// <summary>One of the publisher's policies, in one version.</summary>
public sealed class TrelvanAgreement
{
    public int ID { get; set; }

    public string? Title { get; set; }

    /// <summary>The kind of policy.</summary>
    public int Type { get; set; }

    public string? Version { get; set; }

    public string? URL { get; set; }

    /// <summary>What the player calls this kind of policy.</summary>
    public string? LocalizedName { get; set; }

    public int InnerVersion { get; set; }

    public bool ShowInSettingPage { get; set; }

    /// <summary>What a signing names of it.</summary>
    public JObject ToJObject() => new() { ["id"] = ID, ["version"] = Version, ["innerVersion"] = InnerVersion };
}
