/// <summary>A paid order that waits for the game server. It is stored as its ten fields with commas between.</summary>
internal sealed class PendingOrder(params string?[] fields)
{
    private const int FieldCount = 10;

    public string? Number => fields[0];

    /// <summary>The store's.</summary>
    public string OrderId => fields[1] ?? "";

    public string? Token => fields[2];

    public string? Product => fields[3];

    public string? Package => fields[4];

    public string? Signature => fields[5];

    public string? Time => fields[6];

    public string? State => fields[7];

    public string? Price => fields[8];

    /// <summary>Holds the token and the signature.</summary>
    public string Text => string.Join(',', fields);

    /// <summary>Null for a text with too few fields.</summary>
    public static PendingOrder? Read(string? text) => text?.Split(',') is { Length: >= FieldCount } fields ? new(fields) : null;
}
