using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Content.Roads;

/// <summary>Whole starts over the packed sample, one after another on the same data.</summary>
public abstract class RoadTest : IDisposable
{
    protected const string CommonIndex = "/resources/common/android/config", TableIndex = "/resources/datatable/android/config";
    protected const string Tones = "assets/bundle/music/audiotones.ab", Tables = "assets/bundle/data/common.ab";

    private RunningClient? client;

    protected string Temp { get; } = Directory.CreateTempSubdirectory("road").FullName;

    protected string Data => Path.Combine(Temp, "data");

    private protected RunningClient Client => client!;

    /// <summary>What this start has asked of the resource server, in order: bundles by their file names, all else by its path.</summary>
    protected string[] Fetched => [.. Requests.Select(NameOf)];

    protected IEnumerable<RecordedRequest> Requests =>
        Client.Services.Requests.Where(request => request.Path.StartsWith("/resources/") || request.Path.StartsWith("/tables/"));

    protected string NameOf(RecordedRequest request) => Client.Services.Resources.BundleAt(request.Path) ?? ResourceServices.ServedPath(request.Path);

    public void Dispose()
    {
        Stop();
        Directory.Delete(Temp, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected static string CachedFileOf(string bundle)
    {
        var item = ABSystem.ui.RootOf(bundle).resConfig!.abFileMap[bundle];
        return BundleCache.PathOf(item.abFilePath, item.crc);
    }

    internal static void Copy(string folder, string target)
    {
        // The running client keeps its claim on the folder locked.
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith("in-use")))
            Files.WriteBytes(Path.Combine(target, Path.GetRelativePath(folder, file)), Files.ReadBytes(file));
    }

    protected void Start(Scenario? scenario = null, string? data = null, string? served = null)
    {
        Stop();
        client = new RunningClient(scenario ?? Scenario.Find("normal")!, data ?? Data, served);
    }

    protected void StartToTheEnd(Scenario? scenario = null, string? data = null, string? served = null)
    {
        Start(scenario, data, served);
        Client.SeesTheEnd();

        // Pictures may still be on their way; the step after the last one writes its version.
        Until(DownloadMgr.Instance.IsCompleted);
        Client.Step();
    }

    protected void Stop()
    {
        client?.Quit();
        client = null;
    }

    protected void Until(Func<bool> condition)
    {
        for (var frames = 0; !condition(); frames++)
        {
            Assert.True(frames < 600, $"It never happened. On the screen:\n{RunningClient.Text}\n\n{Client.Lines}");
            Client.Step();
        }
    }

    /// <summary>Starts, and goes on until half of this file has been sent and nothing else is on its way. The result lets the rest go.</summary>
    protected TaskCompletionSource StartUntilHalfOf(string name)
    {
        var rest = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Start(new Scenario("normal") { Replies = [(name, PreparedReply.HalfUntil(rest.Task))] });
        Client.IsImpatient = true;
        Until(() =>
        {
            Wait(() => PendingWork.Count <= (Fetched.Contains(name) ? 1 : 0));
            return Fetched.Contains(name);
        });
        return rest;
    }

    /// <summary>Lets real time pass without a frame.</summary>
    protected static void Wait(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(condition, Patience.Time), "It never happened.");
}
