namespace Trelvan.SDK.Foundation;

public sealed class HTTPResponseBody(string text, string? contentType)
{
    public string GetString() => text;

    public string? GetContentType() => contentType;
}
