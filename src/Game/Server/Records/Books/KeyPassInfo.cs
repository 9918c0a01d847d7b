using Hushery.Engine;

/// <summary>The key pass that a book's detail tells of, beside <see cref="BookDetailInfo"/>.</summary>
[ScriptVisible]
public class KeyPassInfo
{
    /// <summary>In Unix seconds; 0 when none is running.</summary>
    public int key_pass_end;
}
