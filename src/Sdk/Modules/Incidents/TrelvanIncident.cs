using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Incidents;

/// <summary>A fault report from the device. It is read on another thread, so leave it alone once it is handed over.</summary>
public sealed class TrelvanIncident
{
    public string? GameId { get; set; }

    public string? DeviceId { get; set; }

    /// <summary>The device's model.</summary>
    public string? DeviceMode { get; set; }

    public string? TrelvanId { get; set; }

    public int DevicePlatform { get; set; }

    public string? GameVersion { get; set; }

    public string? Summary { get; set; }

    public string? VCSVersion { get; set; }

    public Dictionary<string, string>? ExtraFields1 { get; set; }

    public Dictionary<string, string>? ExtraFields2 { get; set; }

    public Dictionary<string, string>? ExtraFields3 { get; set; }

    public Dictionary<string, string>? ExtraFields4 { get; set; }

    /// <summary>The path of a file that goes with it.</summary>
    public string? PostFile { get; set; }

    public string GetExtraFields1() => TextOf(ExtraFields1);

    public string GetExtraFields2() => TextOf(ExtraFields2);

    public string GetExtraFields3() => TextOf(ExtraFields3);

    public string GetExtraFields4() => TextOf(ExtraFields4);

    private static string TextOf(Dictionary<string, string>? fields) =>
        fields is { Count: > 0 } ? new JObject(fields.Select(x => new JProperty(x.Key, x.Value))).ToSimpleString() : "";
}
