namespace Trelvan.SDK.Framework;

public static class ServiceFactory
{
    /// <summary>Behind the API gateway the address is a path; otherwise it is whole, and nothing is signed.</summary>
    public static ILegacyServiceClient CreateService(bool isUseAPIGateway, string gameId, string? secretKey, string udid, bool shouldRetry = true) =>
        new LegacyServiceClient(isUseAPIGateway, gameId, secretKey, udid, shouldRetry);
}
