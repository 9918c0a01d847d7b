using Hushery.Engine;

/// <summary>What kind of run this is. The program says it once, before the first scene; scripts can't reach this class.</summary>
public sealed record RunKind(bool HasLocalServices, bool IsDebugBuild)
{
    private static readonly ProcessWide<RunKind> current = new(() => new RunKind(HasLocalServices: false, IsDebugBuild: false));

    public static RunKind Current { get => current.Value; set => current.Value = value; }
}
