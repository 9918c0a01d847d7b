using System.Security.Cryptography;
using System.Text;

namespace Hushery.LocalServices;

/// <param name="FileName">As the client gave it; null without a file.</param>
public sealed record Incident(Dictionary<string, string> Fields, string? FileName, byte[]? File);

/// <summary>Takes fault reports. Each gets a folder below "incidents/", with "report.json" and its "post_file".</summary>
public sealed class IncidentArea : ServiceArea
{
    private const string ReportFile = "report.json", PostFile = "post_file";
    private const int WrongSign = 1001;

    internal IncidentArea(ServiceContext services)
        : base(services)
    {
    }

    /// <summary>What a client signs its reports with.</summary>
    public string ReportKey => field ??= Area<KeyArea>().Derived("report")[..35];

    public IReadOnlyList<Incident> Incidents => Store.Use(() => Directory.GetDirectories(Folder).Select(Read).ToList());

    private string Folder => Services.Folder.Inner("incidents");

    internal override void Register(Routes routes) => routes.Signed("POST", "/report_center/app_bug_collect/collect", Collect);

    private static Incident Read(string folder)
    {
        var report = ServiceJson.Read<Incident>(File.ReadAllText(Path.Combine(folder, ReportFile)))!;
        return report.FileName == null ? report : report with { File = File.ReadAllBytes(Path.Combine(folder, PostFile)) };
    }

    private object Collect(ServiceCall call)
    {
        var fields = call.Request.Parameters.Where(field => field.Key != "sign").OrderBy(field => field.Key, StringComparer.Ordinal).ToDictionary();
        var signed = Encoding.UTF8.GetBytes(string.Join('&', fields.Select(field => $"{field.Key}={field.Value}")));
        if (!Secrets.AreEqual(Convert.ToHexStringLower(HMACMD5.HashData(Encoding.UTF8.GetBytes(ReportKey), signed)), call.Text("sign")))
            throw new Refusal(WrongSign);

        // Named by its content: a report that comes twice is kept once, and no text of a client becomes a path.
        var file = call.Request.Parts.FirstOrDefault(part => part is { Name: PostFile, FileName: not null });
        var name = Convert.ToHexStringLower(SHA256.HashData([.. signed, .. file?.Content ?? []]))[..16];
        var folder = Directory.CreateDirectory(Path.Combine(Folder, name)).FullName;
        if (file != null)
            File.WriteAllBytes(Path.Combine(folder, PostFile), file.Content);
        File.WriteAllText(Path.Combine(folder, ReportFile), ServiceJson.Write(new Incident(fields, file?.FileName, null)));
        return new { };
    }
}
