using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.AppConf;

/// <summary>Asks one host for a configuration.</summary>
internal sealed class AppConfService
{
    private const int ReadTimeout = 5000;

    private readonly ILegacyServiceClient service;
    private readonly string udid = UDIDManager.SharedInstance().GetUDID() ?? "";

    public AppConfService(TrelvanConfiguration configuration)
    {
        service = ServiceFactory.CreateService(false, configuration.GameId, configuration.SecretKey, udid, false);
        service.AddHTTPInterceptor(new AppConfRequestCacheInterceptor());
    }

    /// <summary>Answers with the configuration, or none, and the milliseconds that it took.</summary>
    public void Load(string url, Action<AppConfInternal?, long> answer)
    {
        var requestStart = SystemClockHelper.ElapsedRealtime();
        service.GetRequest(url, null, ReadTimeout, new DefaultRequestHeaders(udid), (error, headers, body) =>
            answer(IsResponseCorrect(error, headers, body) ? AppConfInternal.Create(headers, body!, false) : null,
                SystemClockHelper.ElapsedRealtime() - requestStart));
    }

    // The header counts only when it is spelled exactly so: other answers come from something in between.
    private static bool IsResponseCorrect(TrelvanError error, IReadOnlyDictionary<string, string>? headers, string? body) =>
        error.IsNone() && !string.IsNullOrEmpty(body) && headers != null && headers.Keys.Contains(AppConfInternal.HeaderName, StringComparer.Ordinal);
}
