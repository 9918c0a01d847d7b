/*
 * Starts 1,000 endless back-and-forth tweens, each on its own array element, and times one step of
 * them all.
 */
using BenchmarkDotNet.Attributes;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>What a frame of 1,000 running tweens takes.</summary>
[MemoryDiagnoser]
public class TweenBenchmark
{
    private readonly float[] values = new float[1000];

    [GlobalSetup]
    public void Start()
    {
        for (var i = 0; i < values.Length; i++)
        {
            // The closures would otherwise share i, which ends at 1000, outside the array.
            var at = i;
            Tweens.To(() => values[at], v => values[at] = v, 1, 1).SetLoops(-1, LoopKind.BackAndForth).SetTarget(new SceneObject());
        }
    }

    [Benchmark]
    public void Frame() => Tweens.Run(1 / 60f);
}
