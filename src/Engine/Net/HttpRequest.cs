using System.Buffers;

namespace Hushery.Engine;

/// <summary>Which redirects of a GET are followed. One that isn't comes back as the reply.</summary>
public enum RedirectPolicy { None, SameOrigin, All }

/// <summary>What to send. The address goes out byte for byte as it is written here.</summary>
public sealed class HttpRequest(string method, string url)
{
    private static readonly SearchValues<char> nameCharacters =
        SearchValues.Create("!#$%&'*+-.^_`|~0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz");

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

    /// <summary>Printable ASCII only: a line break would begin a header of its own.</summary>
    public static bool IsHeaderValue(string value) => !value.AsSpan().ContainsAnyExceptInRange(' ', '~');

    /// <summary>Sets or replaces a header; letter case doesn't tell names apart.</summary>
    /// <exception cref="ArgumentException">The header can't be sent. The message says why, without the value.</exception>
    public void SetHeader(string name, string? value)
    {
        if (name.Length == 0 || name.AsSpan().ContainsAnyExcept(nameCharacters))
            throw new ArgumentException($"'{name}' is no header name.");
        if (IsNamed(name, "Content-Length") || IsNamed(name, "Transfer-Encoding"))
            throw new ArgumentException($"The header '{name}' follows from the body.");
        if (value == null)
            throw new ArgumentException($"The header '{name}' has no value.");
        if (!IsHeaderValue(value))
            throw new ArgumentException($"The value of the header '{name}' holds a control character or is not ASCII.");

        var header = KeyValuePair.Create(name, value);
        var index = IndexOf(name);
        if (index < 0)
            headers.Add(header);
        else
            headers[index] = header;
    }

    /// <summary>The value that is set, or "".</summary>
    public string GetHeader(string name) => IndexOf(name) is >= 0 and var index ? headers[index].Value : "";

    private int IndexOf(string name) => headers.FindIndex(h => IsNamed(name, h.Key));

    private static bool IsNamed(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);
}
