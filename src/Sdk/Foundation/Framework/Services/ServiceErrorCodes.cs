namespace Trelvan.SDK.Framework;

/// <summary>The codes with which one operation of a simple service answers.</summary>
/// <param name="Failed">No reply, or a status that is no success.</param>
/// <param name="Network">The failure codes 3000 and 4000.</param>
/// <param name="BadReply">The failure codes 5000, 5001 and 6000.</param>
/// <param name="Refused">A business error.</param>
internal sealed record ServiceErrorCodes(string Failed, string Network, string BadReply, string Refused)
{
    /// <summary>For a success that lacks what the operation reads from it.</summary>
    public (string Code, int Cause) Unreadable { get; init; } = (BadReply, 5001);

    public string OfFailure(int failCode) => failCode switch
    {
        3000 or 4000 => Network,
        5000 or 5001 or 6000 => BadReply,
        _ => Failed,
    };
}
