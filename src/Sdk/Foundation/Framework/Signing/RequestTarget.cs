namespace Trelvan.SDK.Framework;

/// <summary>
/// Path and query of an address, cut from its text: a URL parser would rewrite escapes, and the signature would be
/// over something else than what is sent.
/// </summary>
internal readonly struct RequestTarget
{
    public RequestTarget(string? url)
    {
        var target = url ?? "";
        var host = target.IndexOf("://", StringComparison.Ordinal);
        if (host >= 0)
        {
            var begin = target.AsSpan(host + 3).IndexOfAny('/', '?');
            target = begin < 0 ? "" : target[(host + 3 + begin)..];
        }
        Text = target.StartsWith('/') ? target : "/" + target;
        Path = Text.Split('?', 2)[0];
    }

    public string Path { get; }

    /// <summary>With the query.</summary>
    public string Text { get; }
}
