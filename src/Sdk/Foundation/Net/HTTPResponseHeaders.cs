namespace Trelvan.SDK.Foundation;

public sealed class HTTPResponseHeaders(IReadOnlyDictionary<string, string> headers)
{
    /// <summary>The headers with their names as delivered.</summary>
    public IReadOnlyDictionary<string, string> GetOriginalHeaders() => headers;

    /// <summary>The value of a header in any letter case, "" when there is none.</summary>
    public string Get(string name) => headers.FirstOrDefault(x => x.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Value ?? "";

    public override string ToString() => string.Join('\n', headers.Select(x => x.Key + ": " + x.Value));
}
