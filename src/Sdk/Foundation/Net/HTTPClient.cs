namespace Trelvan.SDK.Foundation;

public interface IHTTPClient
{
    IHTTPCall Request(HTTPRequest request);

    void AddHTTPInterceptor(HTTPInterceptor? interceptor);
}

/// <summary>Sends requests, at most twice each, past a chain of interceptors.</summary>
public sealed class HTTPClient(ITaskManager taskManager) : IHTTPClient
{
    private readonly List<HTTPInterceptor> interceptors = [];

    /// <summary>Go into every request, in place of its own of the same name.</summary>
    public HTTPRequestHeaders Headers { get; } = new();

    public void AddHTTPInterceptor(HTTPInterceptor? interceptor)
    {
        if (interceptor != null) interceptors.Add(interceptor);
    }

    public IHTTPCall Request(HTTPRequest request) => Request(request, null);

    /// <summary>A call that is not sent yet.</summary>
    public IHTTPCall Request(HTTPRequest request, IHTTPConnection? connection) =>
        new HTTPCall(interceptors, Headers, request, connection ?? new HTTPConnection(taskManager));
}
