using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Incidents;

internal sealed class IncidentService : SimpleServiceClient
{
    private const string CollectPath = "/report_center/app_bug_collect/collect";

    private static readonly ServiceErrorCodes Codes = new(Failed: "220101", Network: "220103", BadReply: "220104", Refused: "220105");

    public IncidentService(TrelvanConfiguration configuration) : base(configuration, isUseAPIGateway: true) =>
        AddHTTPInterceptor(new APIVersionInterceptor(APIVersion()));

    public void Collect(TrelvanIncident incident, TrelvanSaveIncidentResultDelegate? resultDelegate)
    {
        var listener = new ServiceResultListener(Codes, error => resultDelegate?.Invoke(error, TrelvanSaveIncidentResult.Of(error)));
        var task = new SaveIncidentTask(configuration.MainThreadHost, form =>
        {
            if (form == null) listener.OnFail(-1);
            else Post(CollectPath, null, form.PostParms, form.BinaryDatas, null, listener);
        });
        task.Excute(new(incident, SdkSettings.Current.ReportKey, IncidentChecker.CanReadFile(incident.PostFile)));
    }

    // The gateway supplies the host.
    protected override string BaseURL() => "";

    protected override string APIVersion() => "1.0";
}
