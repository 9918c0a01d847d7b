using System.Buffers;

namespace Hushery.Engine;

/// <summary>The blocking work of a <see cref="BundleRequest"/>: takes the cached file, or downloads, checks and keeps it.</summary>
internal sealed class BundleFetch(string address, uint crc)
{
    private readonly string cached = BundleCache.PathOf(address, crc);
    private readonly BundleId wanted = new(BundleCache.NameOf(address), crc);

    // The request has a time-out of its own, which may be longer.
    private readonly HttpDownload download = new(new HttpRequest("GET", address) { Redirects = RedirectPolicy.All }) { Patience = Timeout.InfiniteTimeSpan };
    private long received, announced;

    public long Received => Volatile.Read(ref received);

    /// <summary>Not above 0 while it is unknown.</summary>
    public long Announced => Volatile.Read(ref announced);

    /// <summary>Null, with a log line, when the body is not the bundle.</summary>
    /// <exception cref="HttpFailure">No whole body came. Any other exception is the cache's.</exception>
    public Task<BundleFile?> Run()
    {
        if (File.Exists(cached))
        {
            if (BundleFile.Open(cached, wanted) is { } known)
                return Task.FromResult<BundleFile?>(known);
            BundleCache.Delete(cached);
        }
        // A thread of its own: downloads that block pool threads would starve the sockets they wait for.
        return Task.Factory.StartNew(Renew, TaskCreationOptions.LongRunning);
    }

    /// <summary>Any thread.</summary>
    public void Abort() => download.Abort();

    private BundleFile? Renew()
    {
        var part = BundleCache.PartFor(cached);
        try
        {
            if (Download(part))
                return Keep(part);
            BundleFile.TellRefusal(address, BundleFormat.TooLarge);
            return null;
        }
        finally
        {
            download.Dispose();
            BundleCache.Delete(part);
        }
    }

    /// <summary>False when the body is too large.</summary>
    private bool Download(string part)
    {
        download.Connect();
        Volatile.Write(ref announced, download.Length);
        if (announced > BundleFormat.MostFileBytes)
            return false;
        Files.CreateFolder(Path.GetDirectoryName(part)!);
        using var target = new FileStream(part, FileMode.CreateNew, FileAccess.Write, FileShare.Read | FileShare.Delete, bufferSize: 0);
        var buffer = ArrayPool<byte>.Shared.Rent(256 << 10);
        try
        {
            while (download.Read(buffer) is > 0 and var count)
            {
                if (received + count > BundleFormat.MostFileBytes)
                    return false;
                target.Write(buffer, 0, count);
                Interlocked.Add(ref received, count);
            }
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
        if (received < announced)
            throw new HttpFailure($"The reply ended after {received} of {announced} bytes");
        return true;
    }

    private BundleFile? Keep(string part)
    {
        // A download that vanished with its folder is worth another try; one that is refused is not.
        if (!File.Exists(part))
            throw new FileNotFoundException("It was emptied during the download.");
        var file = BundleFile.Open(part, wanted, shownAs: address);
        try
        {
            if (file != null)
                BundleCache.Keep(part, cached);
            return file;
        }
        catch
        {
            file?.Dispose();
            throw;
        }
    }
}
