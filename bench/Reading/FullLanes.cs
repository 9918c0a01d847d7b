using BenchmarkDotNet.Attributes;
using Framework;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Bench;

/// <summary>A frame of the whole client while live comments cross the story in four full lanes.</summary>
[MemoryDiagnoser]
public class FullLanes
{
    private const int Full = 20;

    private RunningClient client = null!;

    [GlobalSetup]
    public void Fill()
    {
        MethodReplacement.Prepare(typeof(GameFrameworkImpl).Assembly);
        client = new RunningClient();
        client.SeesTheEnd();
        client.OpenChapter(1);
        client.Tap("Footer/Live");
        client.Run(1);
        client.Tap("Type1Btn");
        for (var frames = 0; RunningClient.Shown<DanmakuItemView>().Count() < Full; frames++)
        {
            Assert.True(frames < 1000, "The lanes never filled.");
            client.Step(0.2f);
        }
        client.Step(0.2f);
    }

    [GlobalCleanup]
    public void Stop() => client.Dispose();

    /// <summary>Comments move by the frame and start by the clock, so long frames keep the lanes full. Spawns are included.</summary>
    [Benchmark]
    public void Frame() => Loop.Step(0.1f);
}
