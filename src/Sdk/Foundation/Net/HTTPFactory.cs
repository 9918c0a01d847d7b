using Trelvan.SDK.Core;

namespace Trelvan.SDK.Foundation;

public static class HTTPFactory
{
    public static HTTPClient CreateHTTPClient() => new(TrelvanConfigurationManager.SharedInstance().GetConfiguration().MainThreadHost);
}
