using System.Collections;
using Hushery.Engine;

/// <summary>Tries to get one bundle opened.</summary>
[HotPatchable]
public abstract class ABLoader
{
    private protected Bundle? assetBundle;
    private protected string? strError;
    private protected float progress;

    /// <summary>Counts when the routine has ended without a bundle.</summary>
    internal LoadFailure Failure { get; private protected set; }

    /// <summary>The server has the file, but what came is damaged, or of another version.</summary>
    internal bool WasRefused { get; private protected set; }

    /// <inheritdoc cref="AbWork.Renewal"/>
    internal string Renewal { get; init; } = "";

    /// <summary>From 0 to 1.</summary>
    public virtual float GetProgress() => progress;

    /// <summary>In bytes, like the next.</summary>
    public abstract int GetAllSize();

    public abstract int GetCurSize();

    /// <summary>The bundle, or null and what the loader knows of the reason.</summary>
    public virtual Bundle? GetAssetBundle(out string? error)
    {
        error = assetBundle == null ? strError : null;
        return assetBundle;
    }

    /// <summary>Makes the routine of one try. It is stepped once a frame, whatever it yields.</summary>
    public abstract IEnumerator DoUpdate();
}
