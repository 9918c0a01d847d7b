namespace Trelvan.SDK.Core;

/// <summary>Whether the SDK keeps its log in files, and whose files are uploaded.</summary>
public sealed class FlowLog(int off, List<string>? vips)
{
    public FlowLog() : this(0, null)
    {
    }

    public bool IsOpen() => off != 1;

    /// <summary>Account ids.</summary>
    public List<string>? GetVips() => vips;
}
