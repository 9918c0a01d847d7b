namespace Trelvan.SDK.Modules.Account;

/// <summary>The codes that an account operation answers with.</summary>
internal sealed record AccountOperation(string Unmapped, IReadOnlyDictionary<string, string> CodeMap, string Refused, string Unreadable)
{
    /// <summary>The common cases of an operation's four digits.</summary>
    public AccountOperation(string operationBase, IReadOnlyDictionary<string, string> codeMap)
        : this(operationBase + "01", codeMap, operationBase + "04", operationBase + "05")
    {
    }

    /// <summary>An empty reply counts as unreadable, not as a failed transfer.</summary>
    public bool IsEmptyUnreadable { get; init; }
}
