using Hushery.Engine;

/// <summary>What kind of run this is. The program says it once, before the first scene; scripts can't reach this class.</summary>
public sealed record RunKind(bool HasLocalServices, bool IsDebugBuild)
{
    private static readonly RunKind ForPlayers = new(HasLocalServices: false, IsDebugBuild: false);

    static RunKind() => ProcessState.Register(() => Current = ForPlayers);

    public static RunKind Current { get; set; } = ForPlayers;
}
