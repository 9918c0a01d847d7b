using System.Text;

namespace Hushery.Engine;

/// <summary>Addresses whose path and query reach the server as they were written: signatures depend on them.</summary>
internal static class RawAddress
{
    private static readonly UriCreationOptions untouched = new() { DangerousDisablePathAndQueryCanonicalization = true };

    /// <exception cref="UriFormatException">No absolute http or https address.</exception>
    public static Uri Parse(string address)
    {
        var authority = address.IndexOf("://", StringComparison.Ordinal) is >= 0 and var scheme ? scheme + 3 : address.Length;
        var end = address.AsSpan(authority).IndexOfAny('/', '?', '#');
        var rest = end < 0 ? "" : address[(authority + end)..];
        if (!Uri.TryCreate(address[..(address.Length - rest.Length)] + Target(rest), untouched, out var uri) || uri.Scheme is not ("http" or "https"))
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

    // What stands behind the host in the request line. Blanks, line breaks and everything beyond ASCII can't stand there.
    private static string Target(string rest)
    {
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
}
