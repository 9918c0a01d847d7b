/*
 * Measures the single frame that follows a tap on the story, early and late in a long chapter.
 * Setup reads up to the line; before each iteration Tap presses and releases, and afterwards the
 * bubble count must have grown by exactly one.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>The frame in which a tap brings the next bubble, through the real scripts.</summary>
[WarmupCount(5), IterationCount(20)]
public class TapToBubble
{
    private LongChapter chapter = null!;
    private int before;

    [Params(10, 1000)]
    public int Line { get; set; }

    private static int Bubbles => ObjectRegistry.All<UI.UIBubbleList>().Single(list => list.IsActive).Items.Count;

    [GlobalSetup]
    public void ReadUpToTheLine()
    {
        chapter = new LongChapter(Line + 100);
        chapter.Client.ReadTo(line => line.dialogid == Line);
    }

    [GlobalCleanup]
    public void Stop() => chapter.Dispose();

    [IterationSetup]
    public void Tap()
    {
        chapter.Client.Run(0.7f);
        PointerInput.MoveTo(new Vector2(8, Screen.Height / 2f));
        PointerInput.Press();
        chapter.Client.Step();
        // No step follows, so the measured frame is the one that sees the release.
        PointerInput.Release();
        before = Bubbles;
    }

    [IterationCleanup]
    public void CheckTheBubble() => Assert.Equal(before + 1, Bubbles);

    [Benchmark]
    public void Frame() => Loop.Step(1 / 60f);
}
