namespace Hushery.Engine;

/// <summary>A bundle being opened over several frames.</summary>
public sealed class BundleOpening : IOperation
{
    private volatile float progress;
    private bool isAborted;

    internal BundleOpening(string path, BundleId? wanted)
    {
        var work = PendingWork.Begin();
        Task.Run(() =>
        {
            var file = BundleFile.Open(path, wanted, part => progress = part);
            if (!work.End(() => Finish(file)))
                file?.Dispose();
        });
    }

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : progress;

    /// <summary>Null until done, and when the file was refused.</summary>
    public Bundle? Bundle { get; private set; }

    /// <summary>Whatever still comes is closed. No effect once it is done.</summary>
    public void Abort() => isAborted = true;

    private void Finish(BundleFile? file)
    {
        if (isAborted)
            file?.Dispose();
        else if (file != null)
            Bundle = new Bundle(file);
        IsDone = true;
    }
}
