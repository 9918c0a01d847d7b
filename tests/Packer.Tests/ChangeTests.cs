/*
 * Packs the sample repeatedly and checks that the output depends on the sources alone, that a run
 * touches only what differs, and that a change moves no versions but its own. The tests alter
 * sources or output between packs, then compare the reported changes, digests of the whole output,
 * or version numbers. Runs share the folder Served, so what one pack leaves there is where the
 * next one starts.
 */
using System.Text;
using Hushery.Engine;
using Newtonsoft.Json.Linq;

namespace Hushery.Packer.Tests;

public class ChangeTests : PackerTest
{
    private static readonly DateTime LongAgo = new(2001, 2, 3);

    [Fact]
    public void TheSameSourcesGiveTheSameBytesInAnyFolder()
    {
        ContentPacker.Pack(Sample, Served, Key);
        // Copying in reverse order and with an old date would expose an output that depends on the
        // order of files or on their times.
        foreach (var file in Directory.GetFiles(Sample, "*", SearchOption.AllDirectories).Reverse())
        {
            var copy = new FileInfo(Path.Combine(Temp["else/where"], Path.GetRelativePath(Sample, file)));
            copy.Directory!.Create();
            File.Copy(file, copy.FullName);
            copy.LastWriteTime = LongAgo;
        }

        ContentPacker.Pack(Temp["else/where"], Temp["again"], Key);
        Assert.Equal(Digests(Served), Digests(Temp["again"]));
        // Two packs within one second would not show a clock.
        Assert.StartsWith("2000-", Index(Common).lastModify);
    }

    [Fact]
    public void OnlyWhatDiffersIsTouched()
    {
        Pack();
        var files = Directory.GetFiles(Served, "*", SearchOption.AllDirectories);
        // The output gets an old date, so a rewritten file stands out by its time.
        Array.ForEach(files, file => File.SetLastWriteTime(file, LongAgo));
        Assert.Empty(Pack().Changes);

        Write("tables/t_PlayerNames.txt", "1\tEmil\tJune");
        var changes = Pack().Changes;
        // Bundles are served under a hash of their root's name and lower-case path.
        var bundle = DataTable + HashUtil.Get("datatable/assets/bundle/data/common.ab");
        Assert.Equal([$"wrote {bundle} (assets/bundle/data/common.ab)", $"wrote {DataTable}config", $"database_version is now {Versions["database_version"]}"], changes);
        // One changed table rewrites its bundle, the index that lists it and the versions, and
        // nothing else.
        Assert.Equal([bundle, DataTable + "config", "versions.json"],
            files.Where(file => File.GetLastWriteTime(file) != LongAgo).Select(file => Path.GetRelativePath(Served, file)).Order());
    }

    [Fact]
    public void WhatHasLostItsSourceGoesAndWhatIsDamagedIsMended()
    {
        Pack();
        Directory.Delete(Path.Combine(Sample, "books/2"), recursive: true);
        File.WriteAllText(Path.Combine(Served, Common, "config"), "cut");
        File.WriteAllText(Path.Combine(Served, "versions.json"), "{ \"cut");
        // Cleaning up must remove the link without following it, or the sample itself would be
        // emptied; the last assertion looks for that.
        Directory.CreateSymbolicLink(Path.Combine(Served, "link"), Sample);
        Files.WriteBytes(Path.Combine(Served, ".new/tables/1.json.gz"), "of a run that was killed"u8);

        Assert.Contains("removed resources/dialog/2/1.json.gz", Pack().Changes);
        ContentPacker.Pack(Sample, Temp["fresh"]);
        Assert.Equal(Digests(Temp["fresh"]), Digests(Served));
        Assert.False(Directory.Exists(Path.Combine(Served, "resources/dialog/2")));
        Assert.True(File.Exists(Path.Combine(Sample, "scripts/GameMain.lua")));
    }

    [Fact]
    public void WhatClientsWereSentToStaysUntilTheyAreSentElsewhere()
    {
        Pack();
        var before = Directory.GetFiles(Served, "*", SearchOption.AllDirectories);
        Directory.Delete(Path.Combine(Sample, "books/2"), recursive: true);
        var versions = Path.Combine(Served, "versions.json");
        File.Delete(versions);
        // A folder in place of versions.json makes writing it fail. Book 2 must then still be
        // served, as clients may hold the old versions.
        Directory.CreateDirectory(versions);

        // The platform decides between IOException and UnauthorizedAccessException;
        // SystemException is the base of both.
        Assert.ThrowsAny<SystemException>(Pack);
        // File.Exists is false for a folder, so versions.json alone counts as gone.
        Assert.Equal([versions], before.Where(file => !File.Exists(file)));
        Directory.Delete(versions);
        Assert.Contains("removed resources/dialog/2/1.json.gz", Pack().Changes);
    }

    [Fact]
    public async Task RunsAtTheSameTimeTakeTurns()
    {
        ContentPacker.Pack(Sample, Temp["alone"]);
        // LongRunning asks for a thread per run, so that the eight overlap instead of queueing for
        // pool threads.
        await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Task.Factory.StartNew(Pack, TaskCreationOptions.LongRunning)));
        Assert.Equal(Digests(Temp["alone"]), Digests(Served));
    }

    /// <summary>
    /// The last column lists what moves, in the order of PackForVersions: paths in versions.json,
    /// then numbers of the archive's rows with their book. Another spoken line in story 1 moves
    /// archive and 1.dialog_version, while a note and a blank line move nothing.
    /// </summary>
    [Theory]
    [InlineData("scripts/GameMain.lua", "return 2", "resource_version")]
    [InlineData("images/book_loading/0.jpg", "new", "resource_version")]
    [InlineData("images/book_cover/11.jpg", "new", "resource_version")]
    [InlineData("bundle/Data/notes.txt", "new", "database_version")]
    [InlineData("bundle/ImageWall/notes.txt", "new", "resource_version database_version")]
    [InlineData("images/book_cover/1.jpg", "another", "archive books.1 1.book_version")]
    [InlineData("images/book_cover_horizontal/h-1.png", "new", "archive books.1 1.book_version")]
    [InlineData("images/book_scene/2_pier.jpg", "new", "archive books.2 2.book_version")]
    [InlineData("books/1/bundle/notes.txt", "new", "archive books.1 1.book_version")]
    [InlineData("books/1/story.txt", Head + "Bye", "archive 1.dialog_version")]
    [InlineData("books/1/story.txt", Head + "// A note.\n\nHello", "")]
    [InlineData("books/2/story.txt", "new\n" + Head + "Bye", "archive 2.book_version")]
    [InlineData("books/2/story.txt", Head + "about A farewell.\nBye", "archive 2.chapter_version")]
    public void AChangeMovesItsOwnVersionsAndNoOthers(string file, string text, string moved)
    {
        var before = PackForVersions();
        // What follows a picture doesn't change how it looks.
        Write(file, file.StartsWith("images/") ? [.. Picture, .. Encoding.UTF8.GetBytes(text)] : Encoding.UTF8.GetBytes(text));
        // Leaves the pairs of name and value that weren't there before; a version that vanished
        // wouldn't show.
        Assert.Equal(moved, string.Join(' ', PackForVersions().Except(before).Select(version => version.Name)));
    }

    private List<(string Name, string Value)> PackForVersions()
    {
        Pack();
        return
        [
            .. Versions.Descendants().OfType<JValue>().Select(value => (value.Path, $"{value}")),
            .. Archive.version!.SelectMany(row => JObject.FromObject(row).Properties().Select(number => ($"{row.book_id}.{number.Name}", $"{number.Value}"))),
        ];
    }
}
