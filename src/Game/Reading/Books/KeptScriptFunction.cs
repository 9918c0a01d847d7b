using Hushery.Engine;

/// <summary>The function that a chunk returns. It is made at its first call, and anew once the scripts have been restarted.</summary>
internal sealed class KeptScriptFunction(string chunk)
{
    private IScriptEnvironment? home;

    public IScriptFunction? Function
    {
        get => home == Scripts.Current ? field : null;
        set => (field, home) = (value, Scripts.Current);
    }

    /// <summary>The first result; null when there is none, or no scripts run.</summary>
    public object? Call(params object?[] arguments) =>
        (Function ??= Scripts.Run(chunk) as IScriptFunction)?.Call(arguments).FirstOrDefault();
}
