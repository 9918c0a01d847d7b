using BenchmarkDotNet.Attributes;
using Hushery.DeviceServices;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>A frame with the system sheet at rest, its caret blinking, and one after it has gone. Neither may allocate.</summary>
[MemoryDiagnoser]
public class SheetBenchmarks
{
    [Params(true, false)]
    public bool IsOpen { get; set; }

    [GlobalSetup]
    public void Start()
    {
        var sheet = SystemSheet.Show(new SheetPage("Test page", "Title") { Rows = [new("Row", "Detail")], Fields = [new("Name")] });
        Loop.Step(1);
        if (!IsOpen)
            sheet.Close();
        Loop.Step(1);
    }

    [GlobalCleanup]
    public void End() => ProcessState.ClearAll();

    [Benchmark]
    public void Frame() => Loop.Step(1 / 60f);
}
