using Hushery.Engine;

/// <summary>The root of the open book.</summary>
[HotPatchable]
public class AbBookSystem : AbWork
{
    static AbBookSystem() => ProcessState.Register(() => Instance = new AbBookSystem());

    public static AbBookSystem Instance { get; private set; } = new();
}
