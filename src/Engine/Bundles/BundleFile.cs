/*
 * Opens a zip of assets once it has passed a fixed row of checks, then holds it open and unpacks
 * single assets on demand. Callers enter through Open: the private constructor throws at the first
 * failed check, and Open turns that into a log line and null. Size, end record and entry list are
 * bounded before any entry is unpacked. With a wanted id the CRC of the whole file vouches for the
 * assets; without one each asset is unpacked once and compared. Later reads compare again.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;

namespace Hushery.Engine;

/// <summary>A bundle's file, checked from end to end and held open. Any thread, but one at a time.</summary>
internal sealed class BundleFile : IDisposable
{
    private const int EndRecordBytes = 22, MostDirectoryBytes = 16 << 20;

    private readonly ZipArchive zip;
    /// <summary>
    /// Keyed by lower-case path: "ui/row.prefab" is found, "UI/Row.prefab" is not.
    /// </summary>
    private readonly Dictionary<string, ZipArchiveEntry> assets;

    private BundleFile(FileStream file, BundleId? wanted, Action<float>? progress)
    {
        if (file.Length > BundleFormat.MostFileBytes)
            throw new InvalidDataException(BundleFormat.TooLarge);
        if (wanted != null)
            CheckWhole(file, wanted.Value.Crc);
        CheckDirectory(file);
        zip = new ZipArchive(file, ZipArchiveMode.Read);
        if (BundleFormat.Refusal(zip.Entries.Select(entry => (entry.FullName, entry.Length))) is { } refusal)
            throw new InvalidDataException(refusal);
        // Entries that lie apart can't add up to more than the file that holds them.
        if (zip.Entries.Sum(entry => entry.CompressedLength) > file.Length)
            throw new InvalidDataException("its entries overlap");

        // Folder entries drop out. Refusal has turned away names that differ only in case, so no
        // key comes twice.
        assets = zip.Entries.Where(entry => !entry.FullName.EndsWith('/')).ToDictionary(entry => entry.FullName.ToLowerInvariant());
        // The manifest leaves the table before its path checksum is compared, because that
        // checksum covers the assets alone.
        if (!assets.Remove(BundleManifest.EntryName, out var described))
            throw new InvalidDataException($"it has no {BundleManifest.EntryName}");
        var manifest = BundleManifest.Read(Read(described), assets.Keys);
        (Name, Needs) = (manifest.Name!, manifest.Needs ?? []);
        if (wanted == null)
            CheckAssets(progress);
        else if (wanted.Value.Name != Name)
            throw new InvalidDataException($"it is the bundle '{Name}'");
        ByReference = assets.Keys.ToLookup(AssetFile.ReferenceOf);
    }

    public string Name { get; }

    public IReadOnlyList<string> Needs { get; }

    public IReadOnlyCollection<string> AssetPaths => assets.Keys;

    /// <summary>The asset paths that a reference can mean.</summary>
    public ILookup<string, string> ByReference { get; }

    /// <summary>The checked file, or null and one log line.</summary>
    /// <param name="wanted">Any other bundle is refused.</param>
    /// <param name="shownAs">What the log calls the file, if not by its path.</param>
    public static BundleFile? Open(string path, BundleId? wanted = null, Action<float>? progress = null, string? shownAs = null)
    {
        FileStream? file = null;
        try
        {
            // The cache may rename or delete it while it is open.
            file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
            return new BundleFile(file, wanted, progress);
        }
        catch (Exception e)
        {
            // The constructor may throw after the zip reader has taken the stream, and nobody else
            // holds either by then.
            file?.Dispose();
            TellRefusal(shownAs ?? path, e.Message);
            return null;
        }
    }

    /// <summary>
    /// BundleFetch reports a download that is too large through this as well, before there is a
    /// file to open.
    /// </summary>
    public static void TellRefusal(string file, string reason) => Log.Error($"Refused the bundle '{file}': {reason.ReplaceLineEndings(" ")}");

    public bool Has(string assetPath) => assets.ContainsKey(assetPath);

    /// <exception cref="InvalidDataException">The file has changed since it was opened.</exception>
    public byte[] Read(string assetPath) => Read(assets[assetPath]);

    /// <summary>
    /// The zip reader owns the stream, so this closes the file too.
    /// </summary>
    public void Dispose() => zip.Dispose();

    private static void CheckWhole(FileStream file, uint wanted)
    {
        var crc = new Crc32();
        crc.Append(file);
        if (crc.GetCurrentHashAsUInt32() != wanted)
            throw new InvalidDataException("it is damaged, or another bundle");
    }

    // The zip reader builds an object for every entry before it tells their number, and a large file has room for millions.
    private static void CheckDirectory(FileStream file)
    {
        // The end record may be followed by a comment of up to 65,535 bytes, so it starts within
        // the last 65,557.
        var tail = new byte[Math.Min(file.Length, EndRecordBytes + ushort.MaxValue)];
        file.Seek(-tail.Length, SeekOrigin.End);
        file.ReadExactly(tail);
        // Leaving out the last 18 bytes keeps a whole record behind any match: in a tail of 100
        // the signature can start at 78 at the latest, with 22 bytes left.
        var start = tail.Length < EndRecordBytes ? -1 : tail.AsSpan(..^(EndRecordBytes - 4)).LastIndexOf("PK\x05\x06"u8);
        if (start < 0)
            throw new InvalidDataException("it is no zip file, or cut short");
        var end = tail.AsSpan(start);
        // Both 16-bit disk numbers are read as one value, 0 for a zip in one piece.
        var (disk, entries, directory) = (BinaryPrimitives.ReadUInt32LittleEndian(end[4..]),
            BinaryPrimitives.ReadUInt16LittleEndian(end[10..]), BinaryPrimitives.ReadUInt32LittleEndian(end[16..]));
        if (entries > BundleFormat.MostEntries)
            throw new InvalidDataException(BundleFormat.TooManyEntries);
        // The entry count is only a claim, so the bytes are limited too: at 46 or more for each
        // entry, 16 MiB hold fewer than 365,000.
        if (disk != 0 || file.Length - directory is < 0 or > MostDirectoryBytes)
            throw new InvalidDataException("its list of entries is damaged");
    }

    private void CheckAssets(Action<float>? progress)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(128 << 10);
        try
        {
            var (crc, done) = (new Crc32(), 0);
            foreach (var entry in assets.Values)
            {
                using var content = entry.Open();
                long length = 0;
                // Stops once the content outgrows its stated length, so a false length costs at
                // most one buffer more before Compare refuses it.
                for (int count; length <= entry.Length && (count = content.Read(buffer)) > 0; length += count)
                    crc.Append(buffer.AsSpan(0, count));
                Compare(entry, length, crc.GetCurrentHashAsUInt32());
                crc.Reset();
                progress?.Invoke((float)++done / assets.Count);
            }
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    private static byte[] Read(ZipArchiveEntry entry)
    {
        var data = new byte[entry.Length];
        using var content = entry.Open();
        // A short stream gives a smaller count here instead of an exception, so Compare reports it
        // as damage.
        Compare(entry, content.ReadAtLeast(data, data.Length, throwOnEndOfStream: false), Crc32.HashToUInt32(data));
        return data;
    }

    // The zip reader compares neither: a flipped bit reads as good data.
    private static void Compare(ZipArchiveEntry entry, long length, uint crc)
    {
        if (length != entry.Length || crc != entry.Crc32)
            throw new InvalidDataException($"'{entry.FullName}' is damaged");
    }
}
