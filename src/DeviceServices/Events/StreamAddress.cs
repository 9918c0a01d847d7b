namespace Hushery.DeviceServices;

/// <summary>Where a record is to go. Both texts come from a server.</summary>
internal sealed record StreamAddress(string Region, string Name)
{
    /// <summary>The region becomes a piece of a host's name, so it must not be able to name another host.</summary>
    public bool IsValid => Name != "" && Region != "" && Region.All(c => c is >= 'a' and <= 'z' or >= '0' and <= '9' or '-');

    public static StreamAddress Parse(string text)
    {
        var (region, name) = text.IndexOf('/') is >= 0 and var slash ? (text[..slash], text[(slash + 1)..]) : ("", "");
        return new(Uri.UnescapeDataString(region), Uri.UnescapeDataString(name));
    }

    /// <summary>Without blanks or line breaks, whatever the two hold.</summary>
    public override string ToString() => $"{Uri.EscapeDataString(Region)}/{Uri.EscapeDataString(Name)}";
}
