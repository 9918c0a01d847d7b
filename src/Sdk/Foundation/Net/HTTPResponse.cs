namespace Trelvan.SDK.Foundation;

/// <summary>A reply. Only statuses 200 and 401 bring a body.</summary>
public sealed class HTTPResponse(int code, HTTPResponseHeaders headers, HTTPResponseBody? body)
{
    private HTTPResponseBody? body = body;

    public int GetCode() => code;

    public HTTPResponseHeaders GetHeaders() => headers;

    public HTTPResponseBody? GetBody() => body;

    public void SetBody(HTTPResponseBody? value) => body = value;
}
