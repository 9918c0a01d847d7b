namespace Hushery.Packer;

/// <param name="Changes">One line for each file that was written or removed, and for each version that differs from before.</param>
/// <param name="BuiltInTexts">The text table that the program carries. It is not served.</param>
public sealed record PackResult(IReadOnlyList<string> Changes, byte[] BuiltInTexts);
