using Hushery.Engine;

/// <summary>A bundle of assets on its way in.</summary>
[HotPatchable]
public class CBundle
{
    public AbResItem? abConfigItem { get; init; }

    public virtual bool IsDone() => true;

    public virtual float Progress(bool bRecursively) => 1;

    /// <summary>Calls once the bundle is there, at once when it already is.</summary>
    public virtual void AddCall(Action<CBundle> callback) => callback(this);
}
