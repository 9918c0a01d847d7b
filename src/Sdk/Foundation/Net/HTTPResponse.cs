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

public sealed class HTTPResponseBody(string text, string? contentType)
{
    public string GetString() => text;

    public string? GetContentType() => contentType;
}

public sealed class HTTPResponseHeaders(IReadOnlyDictionary<string, string> headers)
{
    /// <summary>The headers with their names as delivered.</summary>
    public IReadOnlyDictionary<string, string> GetOriginalHeaders() => headers;

    /// <summary>The value of a header in any letter case, "" when there is none.</summary>
    public string Get(string name) => headers.FirstOrDefault(x => x.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Value ?? "";

    public override string ToString() => string.Join('\n', headers.Select(x => x.Key + ": " + x.Value));
}
