/*
 * Opens a bundle from its local file within the constructor, after getting its dependencies, so
 * progress is only ever 0 or 1.
 */
using Hushery.Engine;

/// <summary>A bundle that is opened from its file before the constructor returns.</summary>
public class CBundleImmediate : CBundle
{
    private readonly int size;

    internal CBundleImmediate(AbWork context, AbResItem item, bool isDependency) : base(context, item, isLoadImme: true)
    {
        size = item.size;
        LoadDependency(context, item, isDependency);
        // FileOf cuts off the version: an address ending in "h?17" opens "h".
        assetbundle = Bundle.Open(AbUtility.FileOf(item.abFilePath));
        OnLoadFinish();
    }

    public override float Progress(bool bRecursively) => IsDone() ? 1 : 0;

    public override int GetAllSize() => size;

    public override int GetCurSize() => IsDone() ? size : 0;
}
