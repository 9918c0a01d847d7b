/*
 * Signs the Lua files beside the program and times a host that checks and starts them, then its
 * upkeep and a full collection. Start reads and signs the files once. The start benchmark builds a
 * bundle from them, verifies it and restarts the host.
 */
using System.Security.Cryptography;
using BenchmarkDotNet.Attributes;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>What the script host costs at the start, in every frame, and in every hundredth.</summary>
[MemoryDiagnoser]
public class ScriptHostBenchmarks
{
    private readonly List<string> keys = [];
    private readonly List<byte[]?> sources = [];
    private string signature = "", publicKey = "";
    private LuaManager host = null!;

    [GlobalSetup]
    public void Start()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "scripts");
        foreach (var file in Directory.GetFiles(folder, "*.lua", SearchOption.AllDirectories))
        {
            // Keys and sources run in parallel: entry i of one belongs to entry i of the other, in
            // the signature as in the bundle.
            keys.Add(Path.GetRelativePath(folder, file).ToLowerInvariant());
            sources.Add(File.ReadAllBytes(file));
        }

        // The key pair lives just for this method; its public half is kept as text for the check.
        using var key = RSA.Create(ScriptSignature.KeyBits);
        signature = Convert.ToBase64String(ScriptSignature.Sign(key, keys, sources));
        publicKey = Convert.ToBase64String(key.ExportSubjectPublicKeyInfo());
        ProcessState.ClearAll();
        host = new SceneObject().AddComponent<LuaManager>();
        // The host needs its scripts started before Execute can fill the tables.
        CheckEnvironmentAndGameMain();
        host.Execute("tables = {} for i = 1, 50000 do tables[i] = { i } end");
    }

    [Benchmark]
    public void CheckEnvironmentAndGameMain()
    {
        var package = new LuaBundle { keys = keys, sources = sources.ConvertAll(TextAsset? (source) => new(source!)), signature = signature };
        // A refused package throws, so that a failed check can't pass for a quick start.
        host.luaBundle = package.IsSignedBy(publicKey) ? package : throw new InvalidOperationException("The package was refused.");
        host.Restart();
    }

    [Benchmark]
    public void Upkeep() => host.GetLuaEnv()!.Tick();

    [Benchmark]
    public void FullCollectionOf50000Tables() => host.GetLuaEnv()!.Collect();
}
