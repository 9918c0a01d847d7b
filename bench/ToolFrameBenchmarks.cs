/*
 * Times a frame of the running client in three states: without tools, with the debug form and log
 * console loaded, and with the console window open while 100 lines arrive. Each state has its own
 * setup, and each setup builds on the one before. The frames are kept very short, so that the
 * client's timers stay out of the figures.
 */
using BenchmarkDotNet.Attributes;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using UGUI;

namespace Hushery.Bench;

/// <summary>What the developer tools add to a frame of the whole client. The still frames may not allocate.</summary>
[MemoryDiagnoser]
public class ToolFrameBenchmarks
{
    // So short that no timer of the client comes due during a run.
    private const float Frame = 1e-7f;

    private RunningClient client = null!;
    private string[] lines = [];
    /// <summary>
    /// Counts on across calls, so that each frame logs the next 100 lines and starts over after 500
    /// frames.
    /// </summary>
    private int written;

    [GlobalSetup(Target = nameof(NoToolOpen))]
    public void Start()
    {
        client = new RunningClient();
        client.SeesTheEnd();
        client.Run(30);
    }

    [GlobalSetup(Target = nameof(BadgeBetweenReadings))]
    public void StartWithBadge()
    {
        Start();
        client.Until(ABSystem.Instance.LoadAsync(AbTag.Debug, enResType.eTemplate, CUIID.Canvas_Test)!.IsDone);
        CUIManager.Instance.OpenForm(CUIID.Canvas_Debug, true, false, false);
        LogConsoleLoader.Load();
        client.Run(4);
    }

    [GlobalSetup(Target = nameof(ConsoleWithHundredNewLines))]
    public void StartWithFullConsole()
    {
        StartWithBadge();
        // With this sink gone and the console limited to errors, the info lines cost little beyond
        // the tool's own work.
        Log.RemoveSink(client.Lines);
        Log.ConsoleLevel = LogLevel.Error;
        lines = [.. Enumerable.Range(0, 50_000).Select(i => $"Request {i} to /api_saveStep was answered after {i * 7 % 300} ms with code 200, and the line {i % 977} is saved.")];
        LogConsole.Current!.ShowWindow();
        // Fills the history first, so that the measured frames write to a full one.
        for (var frame = 0; frame < LogHistory.Capacity / 100; frame++)
            ConsoleWithHundredNewLines();
    }

    [GlobalCleanup]
    public void Stop() => client.Dispose();

    [Benchmark]
    public void NoToolOpen() => Loop.Step(Frame);

    [IterationSetup(Target = nameof(BadgeBetweenReadings))]
    public void PassAReading()
    {
        // Stops on a multiple of TargetRate. The benchmark then runs one frame fewer than
        // TargetRate, and so ends just before the next multiple. Were the rate 60, it would go
        // from 120 to 179.
        do
            Loop.Step(Frame);
        while (Time.FrameNumber % Loop.TargetRate != 0);
    }

    [Benchmark(OperationsPerInvoke = Loop.TargetRate - 1)]
    public void BadgeBetweenReadings()
    {
        for (var frame = 1; frame < Loop.TargetRate; frame++)
            Loop.Step(Frame);
    }

    [Benchmark]
    public void ConsoleWithHundredNewLines()
    {
        for (var i = 0; i < 100; i++)
            Log.Info(lines[written++ % lines.Length]);
        Loop.Step(Frame);
    }
}
