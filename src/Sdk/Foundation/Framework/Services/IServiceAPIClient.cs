using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

public interface IServiceAPIClient
{
    void AddHTTPInterceptor(HTTPInterceptor interceptor);

    void Call(ServiceRequest request);
}
