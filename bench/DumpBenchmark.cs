/*
 * Measures a search in the resource dump form, from the click to the end of the next frame. Open
 * starts the whole client, makes 50,000 named texts and types a filter that matches their names;
 * CheckAndStop then proves that the search found exactly these.
 */
using BenchmarkDotNet.Attributes;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using UGUI;

namespace Hushery.Bench;

/// <summary>The resource dump over 50,000 objects that all pass its filter, up to the frame that shows the rows.</summary>
[MemoryDiagnoser]
public class DumpBenchmark
{
    private const int Count = 50_000;

    private RunningClient client = null!;
    private TextAsset[] objects = [];
    private UIDumpRes dump = null!;

    [GlobalSetup]
    public void Open()
    {
        client = new RunningClient();
        client.SeesTheEnd();
        client.Until(ABSystem.Instance.LoadAsync(AbTag.Debug, enResType.eTemplate, CUIID.Canvas_Test)!.IsDone);
        // The field keeps the objects reachable, so the garbage collector cannot thin them out
        // between searches.
        objects = [.. Enumerable.Range(0, Count).Select(i => new TextAsset(new byte[i % 100]) { Name = $"Chapter {i}" })];
        dump = CUIManager.Instance.OpenForm(CUIID.Canvas_Dump_Res, false, true, false)!.SceneObject.Get<UIDumpRes>()!;
        dump.inFilterRegex.Text = @"^Chapter \d+$";
        client.Step();
    }

    [GlobalCleanup]
    public void CheckAndStop()
    {
        Assert.Equal(objects.Length, dump.data.Count);
        // At most 16 children for 50,000 results: rows are made only for what is in view.
        Assert.InRange(dump.uiSearchResultTableView.Transform.ChildCount, 1, 16);
        client.Dispose();
    }

    [Benchmark]
    public void Search()
    {
        dump.OnSearchClick();
        Loop.Step(1e-7f);
    }
}
