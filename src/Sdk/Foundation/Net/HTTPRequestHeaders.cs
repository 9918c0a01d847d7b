namespace Trelvan.SDK.Foundation;

/// <summary>The headers of a request, in the order added.</summary>
public sealed class HTTPRequestHeaders(IEnumerable<KeyValuePair<string, string>>? values = null)
{
    private readonly Dictionary<string, string> headers = new(values ?? []);

    /// <summary>Adds a header that must not be there yet.</summary>
    public void AddHeader(string name, string value) => headers.Add(name, value);

    /// <summary>Sets a header, replacing its old value.</summary>
    public void SetHeader(string name, string value) => headers[name] = value;

    /// <summary>Sets each header, replacing old values.</summary>
    public void AddHeaders(IEnumerable<KeyValuePair<string, string>>? values) => headers.AddAll(values);

    public Dictionary<string, string> GetHeaders() => headers;

    /// <summary>The names alone: values may be secret.</summary>
    public override string ToString() => string.Join(", ", headers.Keys);
}
