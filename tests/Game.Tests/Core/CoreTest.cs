using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

/// <summary>Starts and leaves the process without singletons, listeners or scene.</summary>
public abstract class CoreTest : IDisposable
{
    protected CoreTest()
    {
        ProcessState.ClearAll();
        MainThread.Bind();
    }

    public virtual void Dispose()
    {
        ProcessState.ClearAll();
        GC.SuppressFinalize(this);
    }
}
