namespace Hushery.Packer;

/// <summary>Something wrong in the sources. Line 0 means the file as a whole.</summary>
public sealed record Mistake(string File, int Line, string Message)
{
    /// <summary>The form in which builds and editors know an error.</summary>
    public override string ToString() => $"{File}{(Line > 0 ? $"({Line})" : "")}: error PACK: {Message.ReplaceLineEndings(" ")}";
}
