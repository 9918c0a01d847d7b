namespace Trelvan.SDK.Foundation;

/// <summary>Traces the steps of a business flow.</summary>
public static class BusinessFlowLogHelper
{
    private const string Tag = "BusinessFlow";

    public static void Logi(string businessType, string message) => UniformLogger.Info(Tag, $"({businessType}){message}");

    public static void Logw(string businessType, string message) => UniformLogger.Warn(Tag, $"({businessType}){message}");
}
