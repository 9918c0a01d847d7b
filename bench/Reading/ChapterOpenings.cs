/*
 * Checks for leaks rather than speed: it opens chapters in a running client, reads each to a
 * choice and goes back, then compares what is left after 5 openings with what is left after 50.
 * Object and texture counts must be equal, while managed and script memory may each grow by less
 * than 2 MiB.
 */
using BenchmarkDotNet.Attributes;
using Framework;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Bench;

/// <summary>Fails when 50 openings across the books leave more behind than five.</summary>
[WarmupCount(1), IterationCount(1)]
public class ChapterOpenings
{
    private const int Books = 3, MostGrowth = 2 << 20;

    [Benchmark]
    public void Fifty()
    {
        MethodReplacement.Prepare(typeof(GameFrameworkImpl).Assembly);
        using var client = new RunningClient();
        client.SeesTheEnd();

        // The ends are exclusive: five openings, then 45 more. The first five already visit all
        // three books, so what is loaded once per book is in both counts.
        var (early, late) = (OpenAndCount(client, 1..6), OpenAndCount(client, 6..51));
        Console.WriteLine($"// after 5: {early}\n// after 50: {late}");
        Assert.Equal((early.Counts, early.Textures), (late.Counts, late.Textures));
        Assert.True(late.Managed - early.Managed < MostGrowth && late.Script - early.Script < MostGrowth);
        client.LoggedNoError();
    }

    private static Remains OpenAndCount(RunningClient client, Range openings)
    {
        for (var opening = openings.Start.Value; opening < openings.End.Value; opening++)
        {
            client.OpenChapter(1 + opening % Books);
            client.ReadToChoice();
            client.Tap("Header/Back");
        }

        client.Run(11);
        // The second round can collect what finalizers and the frame of the first one let go.
        for (var round = 0; round < 2; round++)
        {
            client.Lua("collectgarbage()");
            ABSystem.Instance.GC();
            GC.WaitForPendingFinalizers();
            client.Step();
        }
        // Lua counts in units of 1,024 bytes, hence the factor that makes both memory figures
        // bytes.
        return new(
            Leftovers.Count(), ObjectRegistry.All<Texture>().Count, GC.GetTotalMemory(true), Convert.ToInt64(client.Lua("return collectgarbage('count') * 1024")));
    }

    private sealed record Remains(Leftovers Counts, int Textures, long Managed, long Script);
}
