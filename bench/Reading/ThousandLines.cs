using System.Numerics;
using BenchmarkDotNet.Attributes;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Bench;

/// <summary>A chapter of 1,000 lines that was read through by taps.</summary>
[MemoryDiagnoser]
public class ThousandLines
{
    private const int Lines = 1000, MostBubbleObjects = 40;
    private const float Frame = 1 / 60f;

    private LongChapter chapter = null!;
    private ScrollView view = null!;
    private float speed = -40;

    private RunningClient Client => chapter.Client;

    [GlobalSetup]
    public void ReadThrough()
    {
        // To save the very last line would end the chapter.
        chapter = new LongChapter(Lines + 1);
        Client.ReadTo(line => line.dialogid == Lines);
        Client.Run(10);
        view = RunningClient.Shown<BubbleForm>().Single().scrollView;
    }

    [GlobalCleanup]
    public void Stop()
    {
        var objects = RunningClient.Shown<UI.UIBubbleList>().Single().Transform.ChildCount;
        Console.WriteLine($"// {objects} bubble objects");
        Assert.InRange(objects, 1, MostBubbleObjects);
        chapter.Dispose();
    }

    /// <summary>All work from the wish to the reading screen. The time that the loading screen merely stays doesn't count.</summary>
    [Benchmark]
    public void ResumeAtTheLastLine()
    {
        Client.OpenChapter(LongChapter.Book);
        Assert.Equal(Lines, Client.Line!.dialogid);
    }

    /// <summary>From end to end and back.</summary>
    [Benchmark]
    public void ScrollingFrame()
    {
        speed = view.NormalizedY >= 1 ? Math.Abs(speed) : view.NormalizedY <= 0 ? -Math.Abs(speed) : speed;
        view.Content!.AnchoredPosition += new Vector2(0, speed);
        Loop.Step(Frame);
    }

    /// <summary>Without time, so that neither the portrait's blink nor the player's timer falls into it.</summary>
    [Benchmark]
    public void StillFrame() => Loop.Step(0);
}
