namespace Hushery.Engine;

/// <summary>A script failed. Thrown by C# that a script called, it becomes a script error with just this message.</summary>
public sealed class ScriptException(string message, string scriptStack = "") : Exception(message)
{
    /// <summary>The script's calls at the moment of the failure, innermost first.</summary>
    public string ScriptStack { get; } = scriptStack;

    public override string? StackTrace => ScriptStack.Length == 0 ? base.StackTrace : $"{ScriptStack}\n{base.StackTrace}";
}
