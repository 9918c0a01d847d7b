namespace Trelvan.SDK.Foundation;

/// <summary>Sees every attempt of a client's requests, in the order the interceptors were added.</summary>
public interface HTTPInterceptor
{
    /// <param name="responseCode">The reply's status, 0 when nothing was sent, -1 when no reply came.</param>
    void InterceptException(HTTPRequest request, HTTPException exception, int responseCode)
    {
    }

    /// <summary>May change the request, which is a copy made for this attempt.</summary>
    void InterceptRequest(HTTPRequest request)
    {
    }

    /// <summary>May replace the reply's body.</summary>
    void InterceptResponse(HTTPRequest request, HTTPResponse response)
    {
    }
}
