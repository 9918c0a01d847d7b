using BenchmarkDotNet.Attributes;
using Hushery.Desktop;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>What one attribution event and one point cost the main thread. The disk and the server work between the measurements.</summary>
[MemoryDiagnoser]
[InvocationCount(1)]
[IterationCount(100)]
public class MarketingBenchmarks
{
    // A handful at a time, as in the game.
    private const int Batch = 10;

    private string folder = "";
    private ClientSetup setup = null!;

    [GlobalSetup]
    public void Start()
    {
        folder = Directory.CreateTempSubdirectory("marketing").FullName;
        Files.WriteText(Path.Combine(folder, "settings.json"), """{"local":{"port":0}}""");
        setup = new ClientSetup(folder, null);
        LoomUtil.Initialize();
        GameHttpNet.Instance.TOKEN = "a token that has to be deciphered";
        AppsFlyerManager.Instance.tracker = new ADTracking.ADTrackerForFirebaseAnalyticsInstanceId();
        AppsFlyerManager.Instance.tracker.Init("");
    }

    [IterationCleanup]
    public void LetWorkEnd()
    {
        SpinWait.SpinUntil(() => PendingWork.Count == 0);
        Loop.Step(0);
    }

    [GlobalCleanup]
    public void End()
    {
        setup.Dispose();
        ProcessState.ClearAll();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>With the frame in which it reaches the tracker.</summary>
    [Benchmark(OperationsPerInvoke = Batch)]
    public void AttributionEvent()
    {
        for (var i = 0; i < Batch; i++)
        {
            AppsFlyerManager.Instance.SHARE();
            Loop.Step(0);
        }
    }

    [Benchmark(OperationsPerInvoke = Batch)]
    public void Point()
    {
        for (var i = 0; i < Batch; i++)
            GamePointManager.Instance.BuriedPoint("use_key", option_value: "1", isEnter: true);
    }
}
