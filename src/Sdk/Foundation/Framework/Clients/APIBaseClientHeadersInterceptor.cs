using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Signs each attempt anew.</summary>
internal sealed class APIBaseClientHeadersInterceptor(Func<APIBaseClientHeadersBuilder?> getHeadersBuilder) : HTTPInterceptor
{
    public void InterceptRequest(HTTPRequest request) =>
        request.GetHeaders().AddHeaders(getHeadersBuilder()?.Build(request, DateTimeHelper.TimestampToUtc(SystemClockHelper.CurrentTimeMillis())));
}
