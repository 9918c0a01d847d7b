namespace Trelvan.SDK.Framework;

/// <summary>The client of all services behind the API gateway.</summary>
public sealed class APIGatewayMultiLinkAPIBaseClient(string gameId, string? secretKey, string udid) : MultiLinkAPIBaseClient(
    new APIGatewayDefaultHeadersBuilder(gameId, secretKey, udid),
    ServiceURLBuilderManager.SharedInstance().GetServiceUrlBuilder(RuleType.APIGATEWAY, ""));
