namespace Hushery.Engine;

/// <summary>Which redirects of a GET are followed. One that isn't comes back as the reply.</summary>
public enum RedirectPolicy { None, SameOrigin, All }

/// <summary>What to send. The address goes out byte for byte as it is written here.</summary>
public sealed class HttpRequest(string method, string url)
{
    private readonly List<KeyValuePair<string, string>> headers = [];

    public string Method { get; } = method;
    public string Url { get; } = url;

    /// <summary>In the order in which they were first set.</summary>
    public IReadOnlyList<KeyValuePair<string, string>> Headers => headers;

    public byte[]? Body { get; set; }
    public string? ContentType { get; set; }

    /// <summary>For the whole transfer, on the real-time clock; 0 for none.</summary>
    public int TimeoutSeconds { get; set; }

    public RedirectPolicy Redirects { get; set; }

    /// <summary>Sets or replaces a header; letter case doesn't tell names apart.</summary>
    /// <exception cref="ArgumentException">The name or value can't be sent. The message says why, without the value.</exception>
    public void SetHeader(string name, string? value) => throw new NotImplementedException();

    /// <summary>The value that is set, or "".</summary>
    public string GetHeader(string name) => throw new NotImplementedException();
}
