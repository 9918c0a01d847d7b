using System.Globalization;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Incidents;

internal sealed record SaveIncidentTaskParams(TrelvanIncident Incident, string ReportKey, bool CanReadFile);

/// <param name="BinaryDatas">Part name to file name to bytes.</param>
internal sealed record SaveIncidentTaskResult(Dictionary<string, string> PostParms, Dictionary<string, Dictionary<string, byte[]>> BinaryDatas);

/// <summary>Builds a report's signed form on a pool thread, since its file may be large.</summary>
/// <param name="built">Gets none when there can be no form.</param>
internal sealed class SaveIncidentTask(ITaskManager taskManager, Action<SaveIncidentTaskResult?> built)
    : AsyncTask<SaveIncidentTaskParams, SaveIncidentTaskResult?>(taskManager)
{
    private const string Tag = "SaveIncidentTask";

    protected override SaveIncidentTaskResult? DoInBackground(SaveIncidentTaskParams parameters)
    {
        try
        {
            if (parameters.ReportKey.Length == 0) throw new InvalidOperationException("The setting 'sdk.reportKey' is empty.");
            var fields = FieldsOf(parameters.Incident);
            fields["sign"] = new HTTPParamsSignWithHmacMD5Helper(parameters.ReportKey).SignByOrderAsc(fields, isEncode: false);
            return new(fields, parameters.CanReadFile ? PartsOf(parameters.Incident.PostFile!) : []);
        }
        catch (Exception e)
        {
            UniformLoggerForNotMainThread.Exception(Tag, "The report can't be built.", e);
            return null;
        }
    }

    protected override void OnPostExecute(SaveIncidentTaskResult? result) => built(result);

    private static Dictionary<string, string> FieldsOf(TrelvanIncident incident)
    {
        var fields = new Dictionary<string, string>();
        Add("gid", incident.GameId);
        Add("device_id", incident.DeviceId);
        Add("device_mode", incident.DeviceMode);
        Add("trelvanid", incident.TrelvanId);
        Add("device_platform", incident.DevicePlatform.ToString(CultureInfo.InvariantCulture));
        Add("game_version", incident.GameVersion);
        Add("summary", incident.Summary);
        Add("svn_version", incident.VCSVersion);
        Add("param_1", incident.GetExtraFields1());
        Add("param_2", incident.GetExtraFields2());
        Add("param_3", incident.GetExtraFields3());
        Add("param_4", incident.GetExtraFields4());
        return fields;

        // No form carries an empty field, so the service could not check a signature that covers one.
        void Add(string name, string? value)
        {
            if (!string.IsNullOrEmpty(value)) fields[name] = value;
        }
    }

    private static Dictionary<string, Dictionary<string, byte[]>> PartsOf(string file)
    {
        try
        {
            return new() { ["post_file"] = new() { [Path.GetFileName(file)] = File.ReadAllBytes(file) } };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            UniformLoggerForNotMainThread.Exception(Tag, "The report goes without its file.", e);
            return [];
        }
    }
}
