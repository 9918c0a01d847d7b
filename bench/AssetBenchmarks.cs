/*
 * Measures one engine frame while an ABSystem component holds 500 loaded texts, and the parsing of
 * a serialized index of 1,000 bundles with 20 paths each. The class is its own resource source,
 * which answers each path with a new empty text, so no files are needed.
 */
using BenchmarkDotNet.Attributes;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>What held assets cost each frame, and what a large index costs at the start.</summary>
[MemoryDiagnoser]
public class AssetBenchmarks : IResourceSource
{
    private byte[] index = [];

    [GlobalSetup]
    public void Start()
    {
        ProcessState.ClearAll();
        // Added before the loop below, whose 500 distinct paths give as many assets to hold.
        Resources.AddSource(this);
        var assets = new SceneObject().AddComponent<ABSystem>();
        for (var i = 0; i < 500; i++)
            assets.LoadImme(AbTag.Global, enResType.eText, $"held/{i}");

        var config = new AbResConfig();
        for (var bundle = 0; bundle < 1000; bundle++)
        {
            var folder = $"assets/bundle/book/{bundle}/pictures";
            string[] paths = [.. Enumerable.Range(0, 20).Select(picture => $"{folder}/picture_{picture}.png")];
            config.abConfItems.Add(new(folder + ".ab", HashUtil.Get(folder), enResType.eObject, 1, 1, paths, ["assets/bundle/shaders.ab"]));
        }

        // Serialized once into memory, so the benchmark measures parsing without the disk.
        using var file = new MemoryStream();
        config.Write(new BinaryWriter(file));
        index = file.ToArray();
    }

    /// <summary>Every 300th frame sweeps.</summary>
    [Benchmark]
    public void FrameWith500HeldAssets() => Loop.Step(1 / 60f);

    [Benchmark]
    public void ReadIndexOf20000Paths() => new AbResConfig().Read(index);

    EngineObject? IResourceSource.Load(string path, Type type) => new TextAsset([]);
}
