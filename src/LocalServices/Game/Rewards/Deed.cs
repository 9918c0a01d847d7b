namespace Hushery.LocalServices;

/// <summary>What a daily task can ask for. "rewards.json" and the store know each by its name.</summary>
public enum Deed
{
    /// <summary>Read a chapter to its end.</summary>
    Chapter = 1,

    Choice,

    /// <summary>Post a comment or a live comment.</summary>
    Comment,
}
