namespace Hushery.Engine;

/// <summary>A bundle being opened over several frames.</summary>
public sealed class BundleOpening : IOperation
{
    // Counts up when the process state is cleared: what was under way then must not open afterwards.
    private static int era;

    private volatile float progress;
    private bool isAborted;

    static BundleOpening() => ProcessState.Register(() => era++);

    internal BundleOpening(string path, BundleId? wanted)
    {
        var (work, began) = (PendingWork.Begin(), era);
        Task.Run(() =>
        {
            using (work)
            {
                var file = BundleFile.Open(path, wanted, part => progress = part);
                MainThread.Post(() => Finish(file, began));
            }
        });
    }

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : progress;

    /// <summary>Null until done, and when the file was refused.</summary>
    public Bundle? Bundle { get; private set; }

    /// <summary>Whatever still comes is closed. No effect once it is done.</summary>
    public void Abort() => isAborted = true;

    private void Finish(BundleFile? file, int began)
    {
        if (isAborted || began != era)
            file?.Dispose();
        else if (file != null)
            Bundle = new Bundle(file);
        IsDone = true;
    }
}
