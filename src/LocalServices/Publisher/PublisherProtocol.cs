namespace Hushery.LocalServices;

/// <summary>What the publisher's signed routes have in common: the check of the signature and the envelope.</summary>
internal static class PublisherProtocol
{
    public static ServiceReply Answer(RecordedRequest request, ServiceContext services, Func<object?> work)
    {
        var signature = CheckSignature(request, services);
        if (signature != SignatureResult.Good)
        {
            var code = signature == SignatureResult.WrongTime ? 80000001 : 1;
            return ServiceReply.Json(new { type = "api_gateway", code }, status: 401);
        }
        try
        {
            var answer = work();
            return answer as ServiceReply ?? Envelope(0, answer);
        }
        catch (Refusal refusal)
        {
            return Envelope(refusal.Code, refusal.Details);
        }
    }

    /// <summary>Refused by the status: to some clients every code, of whatever service, means that a receipt was accepted.</summary>
    public static ServiceReply AnswerUnknown(RecordedRequest request, ServiceContext services) =>
        Answer(request, services, () => Envelope(404) with { Status = 404 });

    public static ServiceReply Envelope(int code, object? data = null) =>
        ServiceReply.Json(data == null ? new { error = new { code } } : new { error = new { code }, data });

    private static SignatureResult CheckSignature(RecordedRequest request, ServiceContext services)
    {
        var keys = services.Area<KeyArea>();
        var isLegacy = request.Path.StartsWith("/client/", StringComparison.Ordinal)
            || request.Path.StartsWith("/api/", StringComparison.Ordinal)
            || request.Path.StartsWith("/appdist/", StringComparison.Ordinal);
        return isLegacy
            ? RequestSignature.CheckLegacy(request, keys.FindSigningKey)
            : RequestSignature.CheckGateway(request, keys.FindSigningKey, services.Clock.Now);
    }
}
