using System.Text;

namespace Hushery.Engine;

/// <summary>Addresses whose path and query reach the server as they were written: signatures depend on them.</summary>
public static class RawAddress
{
    private static readonly UriCreationOptions untouched = new() { DangerousDisablePathAndQueryCanonicalization = true };

    /// <exception cref="UriFormatException">No absolute http or https address.</exception>
    public static Uri Parse(string address)
    {
        if (!Uri.TryCreate(address[..EndOfHost(address)] + Target(address), untouched, out var uri) || uri.Scheme is not ("http" or "https"))
            throw new UriFormatException("Not an absolute http or https address.");
        return uri;
    }

    /// <summary>The target of a redirect.</summary>
    public static Uri Follow(Uri from, string location)
    {
        if (location.StartsWith("//", StringComparison.Ordinal))
            return Parse($"{from.Scheme}:{location}");
        if (location.StartsWith('/'))
            return Parse(from.GetLeftPart(UriPartial.Authority) + location);
        return Uri.TryCreate(location, UriKind.Absolute, out _)
            ? Parse(location)
            : new Uri(new Uri(from.OriginalString), location);
    }

    public static bool SameOrigin(Uri a, Uri b) => a.Scheme == b.Scheme && a.Host == b.Host && a.Port == b.Port;

    /// <summary>Path and query as they go into the request line, where blanks, line breaks and everything beyond ASCII are escaped.</summary>
    public static string Target(string address)
    {
        var rest = address[EndOfHost(address)..];
        var fragment = rest.IndexOf('#');
        if (fragment >= 0)
            rest = rest[..fragment];
        if (!rest.StartsWith('/'))
            rest = "/" + rest;
        if (!rest.AsSpan().ContainsAnyExceptInRange('!', '~'))
            return rest;

        var encoded = new StringBuilder(rest.Length * 2);
        foreach (var b in Encoding.UTF8.GetBytes(rest))
        {
            if (b is >= (byte)'!' and <= (byte)'~')
                encoded.Append((char)b);
            else
                encoded.Append('%').Append(b.ToString("X2"));
        }
        return encoded.ToString();
    }

    private static int EndOfHost(string address)
    {
        if (address.IndexOf("://", StringComparison.Ordinal) is not (>= 0 and var scheme))
            return 0;
        return address.IndexOfAny(['/', '?', '#'], scheme + 3) is >= 0 and var end ? end : address.Length;
    }
}
