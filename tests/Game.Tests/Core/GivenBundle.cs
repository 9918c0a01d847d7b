namespace Hushery.Game.Tests.Core;

/// <summary>A bundle that stands at 37 % until the test finishes it.</summary>
internal sealed class GivenBundle(AbResItem item) : CBundle(new AbWork("given"), item, isLoadImme: false)
{
    public override float Progress(bool bRecursively) => 0.37f;

    public void Finish()
    {
        mIsDone = true;
        DoneCallback();
    }
}
