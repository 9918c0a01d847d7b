using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Helper.EventCollection;
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;
using Trelvan.SDK.Modules.EventCollection;

namespace Hushery.Bench;

/// <summary>What events cost the main thread: 0.2 ms for one, 5 ms for a configuration, 2 ms of a frame during an upload.</summary>
[MemoryDiagnoser]
public class EventBenchmarks
{
    // At about 350 bytes each, they are well over a MiB.
    private const int Backlog = 5000;

    private readonly JObject value = new() { ["book"] = 1, ["chapter"] = 2 };
    private RunningClient client = null!;
    private TrelvanNotification configurationLoaded = null!;

    [GlobalSetup]
    public void Start()
    {
        // With these edges no upload is due after the start's own, so every event measures the folder.
        client = new(new Scenario("events") { ConfigureMeta = meta => meta["ec"]!["v1"]!["global"]!["edges"] = new JArray(int.MaxValue, 64, 30) });
        client.SeesTheEnd();
        client.Run(1);
        var stored = AppConfInternal.CreateAppConfFromCache("server_config", SdkSettings.Current.GameId)!;
        configurationLoaded = new(TrelvanNotification.PrimaryAppConfLoaded, new PrimaryAppConfigLoadedEvent(-1, stored));
        FillBacklog();
    }

    [GlobalCleanup]
    public void End() => client.Dispose();

    /// <summary>Few rounds: the folder would fill, and then drop files.</summary>
    [Benchmark, InvocationCount(2048)]
    public void PushWithAMiBWaiting() =>
        EventCollectionHelper.SharedInstance().Push("test_crucial", value, TrelvanEventImportance.Crucial, TrelvanEventEscalation.None);

    [Benchmark]
    public void ConfigureTheHub() => EventHub.SharedInstance().OnNotification(configurationLoaded);

    /// <summary>Its figure is the line that it prints: the longest that one frame spent on the upload.</summary>
    [Benchmark, InvocationCount(1, 1)]
    public void Upload()
    {
        var stream = EventHub.SharedInstance().GetCollectionEnvConfig().GameStream!;
        var recorder = EventRecorderHelper.Platform!.CreateRecorder(stream, Folders.Cache + "/EventCollection/game");
        var before = client.Services.Area<StreamArea>().Records(stream.StreamName).Count;

        var longest = Timed(recorder.Flush);
        for (; EventRecorders.IsUploading; Thread.Sleep(1))
            longest = Math.Max(longest, Timed(MainThread.RunPosted));

        Assert.Equal(before + Backlog, client.Services.Area<StreamArea>().Records(stream.StreamName).Count);
        Console.WriteLine($"// longest frame: {longest:0.000} ms");
        FillBacklog();
    }

    private static double Timed(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private void FillBacklog()
    {
        for (var i = 0; i < Backlog; i++)
            PushWithAMiBWaiting();
    }
}
