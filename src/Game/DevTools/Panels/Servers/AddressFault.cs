/// <summary>Why the server selection refuses an address.</summary>
public enum AddressFault
{
    None,
    Empty,
    Blank,

    /// <summary>Not an absolute http or https address, or one with a user, a query or a fragment.</summary>
    NoServer,
    LastSlash,

    /// <summary>Not on this machine, in a release.</summary>
    Elsewhere,

    /// <summary>Neither encrypted nor on this machine.</summary>
    PlainHttp,
}
