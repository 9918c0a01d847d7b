using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

/// <summary>An asset that has its object from the start, in a root of its own.</summary>
internal sealed class GivenAsset : CAsset
{
    public GivenAsset(string path, EngineObject? content, CBundle? bundle = null)
        : base(path, enResType.eObject, path, new AbWork("given"), null, null, isAbRes: bundle != null, isLoadImme: true)
    {
        resObject = content;
        this.bundle = bundle;
        mIsDone = true;
    }

    public override float Progress(bool bRecursively) => 1;
}
