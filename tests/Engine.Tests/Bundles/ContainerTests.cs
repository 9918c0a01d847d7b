/*
 * Checks the zip container of a bundle: which files are refused, that damage never alters what is
 * loaded, and that writing gives the same bytes whatever the order of its input. Good files come
 * from Pack, while Zip and ZipWith build archives that the bundle writer wouldn't make. Flip and
 * Claim then damage the bytes, and AssertRefused opens the result and compares the logged reason.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Hushery.Engine.Tests;

public sealed class ContainerTests : BundleTest
{
    private const string Manifest = """{"format":1,"name":"a","needs":[]}""";

    // Where an entry's record in the zip's directory keeps its sizes.
    private const int PackedSize = 20, UnpackedSize = 24;

    /// <summary>
    /// Each case is a function, so its bytes are built only when its test runs. Nine entries
    /// claiming 60 MiB make 540 MiB, which breaks the total of 512 though each stays below 64.
    /// Many(10_000) is one entry too many because bundle.json counts as well. The name is flipped
    /// at its last occurrence, which lies in the directory at the zip's end.
    /// </summary>
    private static readonly Dictionary<string, (Func<byte[]> Make, string Reason)> Refused = new()
    {
        ["empty"] = (() => [], "no zip file"),
        ["an error page"] = (() => "<html>Please log in to use this network</html>"u8.ToArray(), "no zip file"),
        ["cut short"] = (() => Good[..^30], "cut short"),
        ["a flipped bit in a picture"] = (() => Flip(Good, Good.AsSpan().IndexOf("pixels"u8)), "'assets/a.png' is damaged"),
        ["a flipped bit in a name"] = (() => Flip(Good, Good.AsSpan().LastIndexOf("a.png"u8)), "names of its entries are damaged"),
        ["shorter than it says"] = (() => Claim(Good, UnpackedSize, 7), "is damaged"),
        ["unpacks to more than it says"] = (() => Claim(Zip(("a", new string('0', 1_000_000))), UnpackedSize, 10), "'a' is damaged"),
        ["overlapping entries"] = (() => Claim(Good, PackedSize, Good.Length), "overlap"),
        ["a huge entry"] = (() => Claim(Good, UnpackedSize, (64 << 20) + 1), "larger than 64 MiB"),
        ["huge together"] = (() => Claim(Many(9), UnpackedSize, 60 << 20), "more than 512 MiB"),
        ["too many entries"] = (() => Many(10_000), "more than 10000 entries"),
        ["a name twice"] = (() => Zip(("a", ""), ("A", "")), "'A' twice"),
        ["a way out"] = (() => Zip(("../a", "")), "'../a'"),
        ["a backslash"] = (() => Zip((@"a\b", "")), @"'a\b'"),
        ["no description"] = (() => ZipWith(null), "no bundle.json"),
        ["a later format"] = (() => ZipWith("""{"format":2,"name":"a"}"""), "unknown format"),
        ["no name"] = (() => ZipWith("""{"format":1}"""), "unknown format"),
        ["a need without a name"] = (() => ZipWith("""{"format":1,"name":"a","needs":[null]}"""), "unknown format"),
        ["a description that is no JSON"] = (() => ZipWith("{"), "unknown format"),
    };

    /// <summary>
    /// The theory gets only the keys, and the test looks up bytes and reason by key.
    /// </summary>
    public static TheoryData<string> Refusals => [.. Refused.Keys];

    /// <summary>
    /// Built anew on each use, so Claim may write into it. The picture is stored uncompressed,
    /// which lets a case find the word pixels in the file.
    /// </summary>
    private static byte[] Good => Pack("a", [], ("a.png", "pixels"));

    [Theory]
    [MemberData(nameof(Refusals))]
    public void DamagedAndHostileFilesAreRefusedInOneLine(string what)
    {
        File.WriteAllBytes(Disk["file"], Refused[what].Make());
        AssertRefused(Refused[what].Reason);
    }

    [Fact]
    public void AMissingOrOversizedFileIsRefusedUnread()
    {
        Assert.Null(Bundle.Open(Disk["absent"]));
        // Setting the length gives the file its size without writing content. It has to be closed
        // before the bundle is opened.
        using (var sparse = File.Create(Disk["file"]))
            sparse.SetLength(BundleFormat.MostFileBytes + 1);
        AssertRefused("larger than 256 MiB");
    }

    [Fact]
    public void NoFlippedBitChangesWhatABundleGives()
    {
        var good = Pack("a", ["b"], ("a.txt", "some words, some words, some words"));
        for (var at = 0; at < good.Length; at++)
        {
            // One bit is flipped in each byte, and the bit moves on with the position: bit 0 at
            // byte 0, bit 7 at byte 7, bit 0 again at byte 8.
            File.WriteAllBytes(Disk["file"], Flip(good, at, 1 << at % 8));
            // Refusing the file is fine. If it opens, as it may when the bit carries no meaning,
            // its name, needs and text must be unchanged.
            if (Bundle.Open(Disk["file"]) is not { } bundle)
                continue;
            Assert.Equal(("a", "b"), (bundle.Name, bundle.Needs.Single()));
            Assert.Equal("some words, some words, some words", (bundle.Load("assets/a.txt", typeof(TextAsset)) as TextAsset)?.Text);
            bundle.Unload(false);
        }
    }

    [Fact]
    public void TheWrittenFileIsAPlainZipWhateverTheOrderOfItsAssets()
    {
        (string, object)[] files = [("B.png", new byte[999]), ("A.txt", new byte[999])];
        var packed = Pack("a", ["y", "x"], files);
        // Needs and files are both given in the other order, and the bytes must still be equal.
        Assert.Equal(packed, Pack("a", ["x", "y"], files[1], files[0]));

        using var zip = new ZipArchive(new MemoryStream(packed));
        Assert.Equal(["bundle.json", "assets/a.txt", "assets/b.png"], zip.Entries.Select(entry => entry.FullName));
        // The text of 999 equal bytes is compressed, but the picture keeps its full size.
        Assert.Equal((true, 999), (zip.Entries[1].CompressedLength < 99, zip.Entries[2].CompressedLength));
    }

    private void AssertRefused(string reason)
    {
        // Lines may already hold messages, so only those logged after this point are counted.
        var before = Lines.Texts().Count;
        Assert.Null(Bundle.Open(Disk["file"]));
        var line = Assert.Single(Lines.Texts().Skip(before));
        Assert.Contains(Disk["file"], line);
        Assert.Contains(reason, line);
        // Opening in the background must refuse the same file too.
        Assert.Null(Await(Bundle.OpenAsync(Disk["file"])).Bundle);
    }

    private static byte[] Many(int count) => Zip([.. Enumerable.Range(0, count).Select(i => ($"{i}", ""))]);

    private static byte[] Zip(params (string Name, string Text)[] entries) => ZipWith(Manifest, entries);

    private static byte[] ZipWith(string? manifest, params (string Name, string Text)[] entries)
    {
        var packed = new MemoryStream();
        // The archive writes its directory when it is disposed, so this has to happen before the
        // bytes are taken.
        using (var zip = new ZipArchive(packed, ZipArchiveMode.Create))
            foreach (var (name, text) in manifest == null ? entries : [("bundle.json", manifest), .. entries])
            {
                // An archive being created allows one open entry at a time, so each is closed
                // before the next begins.
                using var content = zip.CreateEntry(name).Open();
                content.Write(Encoding.UTF8.GetBytes(text));
            }
        return packed.ToArray();
    }

    /// <summary>
    /// The last argument is a mask, not a bit's number: 2 turns the p of pixels into r. The result
    /// is a new array.
    /// </summary>
    private static byte[] Flip(byte[] zip, int at, int bit = 2) => [.. zip[..at], (byte)(zip[at] ^ bit), .. zip[(at + 1)..]];

    /// <summary>Makes all entries but the first lie about a size.</summary>
    private static byte[] Claim(byte[] zip, int field, int size)
    {
        // The signature marks the records in the zip's directory. The first belongs to
        // bundle.json, which stays honest so that the description can still be read.
        foreach (var record in Enumerable.Range(0, zip.Length).Where(at => zip.AsSpan(at).StartsWith("PK\x01\x02"u8)).Skip(1))
            BinaryPrimitives.WriteInt32LittleEndian(zip.AsSpan(record + field), size);
        return zip;
    }
}
