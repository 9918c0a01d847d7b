using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Hushery.Packer;

namespace Hushery.Bench;

/// <summary>What packing the sample content adds to a build: a process of its own, from its start.</summary>
public class PackerBenchmarks
{
    private string folder = "";
    private int edits;

    private string Served => Path.Combine(folder, "served");

    [GlobalSetup]
    public void CopySources()
    {
        folder = SampleCopy.Make();
        Pack();
    }

    [GlobalCleanup]
    public void RemoveCopy() => Directory.Delete(folder, recursive: true);

    /// <summary>As in a fresh clone, where the key is made too.</summary>
    [Benchmark]
    public void FromNothing()
    {
        Directory.Delete(Served, recursive: true);
        Directory.Delete(Path.Combine(folder, ".keys"), recursive: true);
        Pack();
    }

    [Benchmark]
    public void AfterOneChangedScript()
    {
        File.AppendAllText(Path.Combine(folder, "sample/scripts/GameMain.lua"), $"-- {edits++}\n");
        Pack();
    }

    private void Pack()
    {
        var start = new ProcessStartInfo("dotnet", [typeof(ContentPacker).Assembly.Location, Path.Combine(folder, "sample"), Served]) { RedirectStandardOutput = true };
        using var packer = Process.Start(start)!;
        packer.StandardOutput.ReadToEnd();
        packer.WaitForExit();
        if (packer.ExitCode != 0)
            throw new InvalidOperationException("The sample content has mistakes.");
    }
}
