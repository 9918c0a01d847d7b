namespace Hushery.Engine;

/// <summary>The text of a module in UTF-8, and the name under which its errors are reported.</summary>
public sealed record ScriptSource(string Name, byte[] Text);
