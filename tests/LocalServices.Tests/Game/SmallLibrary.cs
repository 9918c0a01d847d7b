/*
 * Builds a throwaway folder tree that a test server can read: gzipped tables and dialogue under
 * "served", plain JSON settings under "server". The constructor fills both, and a test may then
 * replace chapters, table rows or settings while the server runs. Each change of a chapter also
 * rewrites the table archive through ServeRows, which counts up the dialogue version, so
 * versions.json, archive and dialogue files stay in step. Disposing deletes the whole tree.
 */
using System.IO.Compression;
using System.Text;

namespace Hushery.LocalServices.Tests;

/// <summary>
/// A served tree with book 7. Chapter 1 is free and pays 2 diamonds; its line 3 offers options for 0, 20 and 500 diamonds.
/// Chapter 2 costs 2 keys, pays 3 diamonds and branches on line 3. Chapter 3 costs 3 keys. Chapter 4 is only announced.
/// </summary>
internal sealed class SmallLibrary : IDisposable
{
    public const string Archive = "tables/1.json.gz";

    /// <summary>
    /// DIALOGUE is a placeholder and makes this text invalid JSON until ServeRows puts a number in
    /// its place. Chapter 2 gives its price as a string and chapter 3 as a number, so a reader of
    /// the table meets both forms.
    /// </summary>
    private const string Rows = """
        {
          "version": [{"book_id":7,"book_version":1,"chapter_version":2,"dialog_version":DIALOGUE,"skin_version":4}],
          "book": [{"id":7,"bookname":"Seven","chaptercount":4,"chapteropen":3,"read_count":100}, {"id":8,"version":null}],
          "chapter": [
            {"bookid":7,"chapter":1,"chapterstart":1,"chapterfinish":7,"rewardamount":2},
            {"bookid":7,"chapter":2,"chapterstart":11,"chapterfinish":16,"payamount":"2","rewardamount":3},
            {"bookid":7,"chapter":3,"chapterstart":21,"chapterfinish":22,"payamount":3},
            {"bookid":7,"chapter":4,"chapterstart":23,"chapterfinish":23}],
          "skin": [{"id":1,"book_id":7}, {"id":2,"book_id":8}]
        }
        """;

    /// <summary>
    /// Counts writes of the archive, also those by ServeRows alone. It stands at 3 after the
    /// constructor, one for each chapter.
    /// </summary>
    private int chaptersServed;

    public SmallLibrary()
    {
        ServeVersions(Archive);
        ServeChapter(1, """
            [{"dialogid":1,"next":2}, {"dialogid":2,"next":3,"trigger":101,"selection_1":"Boat"},
             {"dialogid":3,"label":"fork","trigger":1,"selection_num":3,"next":5,
              "next_1":4,"next_2":5,"requirement2":20,"next_3":5,"requirement3":500},
             {"dialogid":4,"next":6}, {"dialogid":5,"next":6},
             {"dialogid":6,"trigger":1,"selection_num":2,"next_1":7,"next_2":7}, {"dialogid":7,"next":11}]
            """);
        ServeChapter(2, """
            [{"dialogid":11,"next":12}, {"dialogid":12,"dialog_type":42,"consequenceid":3,"next_1":13,"next_2":14},
             {"dialogid":13,"next":15}, {"dialogid":14,"next":15},
             {"dialogid":15,"trigger":1,"selection_num":1,"next_1":16}, {"dialogid":16,"label":"end"}]
            """);
        ServeChapter(3, """[{"dialogid":21,"next":22}, {"dialogid":22}]""");

        // Serve creates its folders itself, but WriteServerFile does not, so this folder must
        // exist before the first settings are written.
        Directory.CreateDirectory(ServerFolder);
        // The stars of all three tasks, 40 + 30 + 30, make the 100 of chest 2; the first task and
        // one other make the 70 of chest 1.
        WriteServerFile("rewards.json", """
            {"tasks":[{"id":1,"deed":"chapter","times":1,"keys":1,"stars":40}, {"id":2,"deed":"choice","times":3,"diamonds":3,"stars":30},
                      {"id":3,"deed":"comment","times":1,"diamonds":2,"stars":30}],
             "chests":[{"id":1,"stars":70,"keys":2,"diamonds":5}, {"id":2,"stars":100,"keys":9}],
             "prizes":[{"id":5,"currency":"clovers","count":4,"weight":1}], "broadcasts":[], "chapterBonus":{"diamonds":4,"timesADay":2}}
            """);
        WriteServerFile("comments.json", """{"books":[]}""");
        File.Copy(Path.Combine(new LocalServerOptions().ServerFolder, "shop.json"), Path.Combine(ServerFolder, "shop.json"));
    }

    /// <summary>
    /// The initializer runs before the constructor's body, so the folder is there when the first
    /// file is served.
    /// </summary>
    public string Folder { get; } = Directory.CreateTempSubdirectory("library").FullName;

    public string ServedFolder => Path.Combine(Folder, "served");

    public string ServerFolder => Path.Combine(Folder, "server");

    public void Dispose() => Directory.Delete(Folder, recursive: true);

    /// <summary>Each time gives the book another dialogue version, as the packer does.</summary>
    public void ServeChapter(int chapter, string lines)
    {
        Serve($"resources/dialog/7/{chapter}.json.gz", lines);
        ServeRows();
    }

    /// <summary>As a build does it while the server runs: the archive gets a new name.</summary>
    public void PublishChapter(int chapter, string lines)
    {
        ServeChapter(chapter, lines);
        // ServeChapter has just raised the counter, so the first published name is
        // tables/4.json.gz. It can't meet the 1 of Archive or an earlier copy, on which File.Copy
        // would throw.
        var archive = $"tables/{chaptersServed}.json.gz";
        File.Copy(Path.Combine(ServedFolder, Archive), Path.Combine(ServedFolder, archive));
        // Comes last, so that versions.json never names an archive that has not been copied yet.
        ServeVersions(archive);
    }

    /// <summary>The archive, with a text in it replaced.</summary>
    public void ServeRows(string old = "DIALOGUE", string changed = "DIALOGUE") =>
        Serve(Archive, Rows.Replace(old, changed).Replace("DIALOGUE", $"{++chaptersServed}"));

    public void WriteServerFile(string name, string text) => File.WriteAllText(Path.Combine(ServerFolder, name), text);

    /// <summary>
    /// With three dollar signs only triple braces are filled in, so the two closing braces at the
    /// end stay plain JSON.
    /// </summary>
    private void ServeVersions(string archive) =>
        Serve("versions.json", $$$"""{"resource_version":11,"database_version":12,"archive":"{{{archive}}}","books":{"7":"77"}}""");

    private void Serve(string path, string text)
    {
        var file = new FileInfo(Path.Combine(ServedFolder, path));
        file.Directory!.Create();
        using Stream stream = file.Extension == ".gz" ? new GZipStream(file.Create(), CompressionLevel.Fastest) : file.Create();
        // Disposing the stream at the end of the method writes the rest of the gzip data and
        // closes the file; until then the archive is incomplete.
        stream.Write(Encoding.UTF8.GetBytes(text));
    }
}
