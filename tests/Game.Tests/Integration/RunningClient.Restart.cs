using Hushery.Engine;

namespace Hushery.Game.Tests.Integration;

internal sealed partial class RunningClient
{
    /// <summary>
    /// Ends this run and starts the next on the same data, as "--keep" does. The next owns the folder; disposing this one
    /// afterwards does nothing.
    /// </summary>
    /// <param name="device">As "--device": another phone with the same services. Null for the first.</param>
    /// <param name="isKilled">Ends this run as <see cref="Kill"/> does.</param>
    public RunningClient Restart(string? device = null, bool isKilled = false)
    {
        var wasFolderOwn = isFolderOwn;
        isFolderOwn = false;
        if (isKilled)
            Kill();
        else
            Quit();
        return new RunningClient(scenario, folder, servedFolder, device, keep: true) { isFolderOwn = wasFolderOwn };
    }

    /// <summary>Ends the run as a closed window does.</summary>
    public void Quit()
    {
        if (isDisposed)
            return;
        Device.Quit();
        Loop.Step(0);
        Dispose();
    }

    /// <summary>Ends the run as a killed process ends: what the storage has not written yet is lost.</summary>
    public void Kill()
    {
        KeyValueStore.Abandon();
        Dispose();
    }
}
