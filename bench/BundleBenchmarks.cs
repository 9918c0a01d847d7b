/*
 * Measures opening a bundle that already lies in the cache, with and without the wait for
 * background work, and fetching a large one over HTTP. Prepare packs both bundles, files the small
 * one in the cache under its checksum and serves the large one from a listener of its own. Each
 * request is followed by a wait until PendingWork is empty and then by MainThread.RunPosted, which
 * hands over the result.
 */
using System.IO.Hashing;
using System.Net;
using System.Net.Sockets;
using System.Text;
using BenchmarkDotNet.Attributes;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>What it takes to open a cached bundle of 20 MB and 200 entries, and to fetch one of 100 MB over loopback.</summary>
[MemoryDiagnoser]
public class BundleBenchmarks
{
    private readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;
    /// <summary>
    /// Port 0 lets the system choose a free port, so Address names a usable one only after Start.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private BundleRequest? begun;
    private uint cached, large;

    private string Address => $"http://{listener.LocalEndpoint}/";

    [GlobalSetup]
    public void Prepare()
    {
        Folders.Use(folder, folder);
        var (small, served) = (Pack("cached", entries: 200, entryBytes: 100_000), Pack("large", entries: 100, entryBytes: 1_000_000));
        (cached, large) = (Crc32.HashToUInt32(small), Crc32.HashToUInt32(served));
        Files.WriteBytes(BundleCache.PathOf("cached", cached), small);
        listener.Start();
        _ = Serve(served);
    }

    [GlobalCleanup]
    public void CleanUp()
    {
        listener.Dispose();
        ProcessState.ClearAll();
        Directory.Delete(folder, recursive: true);
    }

    [Benchmark]
    public void OpenCached() => Finish(BundleRequest.Send(Address + "cached", cached, 0));

    /// <summary>The main thread's share: it starts one request and takes over the result of another.</summary>
    [Benchmark]
    public void OpenCachedOnTheMainThread()
    {
        // Must come first: the request of the round before gets its Bundle from what is posted
        // here.
        MainThread.RunPosted();
        begun!.Bundle!.Unload(false);
        begun = BundleRequest.Send(Address + "cached", cached, 0);
    }

    [IterationSetup(Target = nameof(OpenCachedOnTheMainThread))]
    public void LetTheOtherThreadWork()
    {
        // Only the first iteration sends here; later ones find the request that the last round
        // began.
        begun ??= BundleRequest.Send(Address + "cached", cached, 0);
        WaitForWork();
    }

    [Benchmark]
    public void Fetch100Megabytes()
    {
        // Without this, later rounds would find the bundle in the cache and fetch nothing.
        BundleCache.Drop("large", large);
        Finish(BundleRequest.Send(Address + "large", large, 0));
    }

    private static void Finish(BundleRequest request)
    {
        WaitForWork();
        MainThread.RunPosted();
        (request.Bundle ?? throw new InvalidOperationException(request.Error)).Unload(false);
    }

    private static void WaitForWork() => SpinWait.SpinUntil(() => PendingWork.Count == 0);

    // Every fourth entry is deflated, as templates and tables are.
    private static byte[] Pack(string name, int entries, int entryBytes)
    {
        // The fixed seed gives the same bytes, and so the same checksums, in each run.
        var (packed, random) = (new MemoryStream(), new Random(1));
        // Random picks from 31 characters carry about 5 bits a byte, so a text of 150,000 bytes
        // deflates to roughly 93,000, close to a picture's 100,000.
        BundleFormat.Write(packed, name, [], Enumerable.Range(0, entries).Select(i => i % 4 == 0
            ? new BundleEntry($"assets/{i}.txt", random.GetItems("abcdefghijklmnopqrstuvwxyz <>/="u8, entryBytes * 3 / 2))
            : new BundleEntry($"assets/{i}.png", random.GetItems<byte>([.. Enumerable.Range(0, 256).Select(b => (byte)b)], entryBytes))));
        return packed.ToArray();
    }

    private async Task Serve(byte[] body)
    {
        var request = new byte[4096];
        // Serves one client at a time, and ends when CleanUp disposes the listener and the waiting
        // accept throws.
        while (true)
        {
            using var client = await listener.AcceptSocketAsync();
            await client.ReceiveAsync(request);
            await client.SendAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n"));
            await client.SendAsync(body);
        }
    }
}
