using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Signs each attempt anew.</summary>
internal sealed class APIBaseClientHeadersInterceptor(APIBaseClientHeadersBuilder headersBuilder) : HTTPInterceptor
{
    public void InterceptRequest(HTTPRequest request) =>
        request.GetHeaders().AddHeaders(headersBuilder.Build(request, DateTimeHelper.TimestampToUtc(SystemClockHelper.CurrentTimeMillis())));
}
