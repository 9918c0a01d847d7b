/*
 * Packs the sample with additions and follows the result from a root's index to its bundles, and
 * on to single assets, tables and dialogs. Tests write their sources before they pack, then
 * compare what the index promises (names, dependencies, checksum and size) with the served files
 * and the loaded objects. Names in an index are in small letters, whatever the source's are.
 */
using System.IO.Hashing;
using Hushery.Engine;

namespace Hushery.Packer.Tests;

/// <summary>What is packed, read back the way the client reads it.</summary>
public class FormatTests : PackerTest
{
    [Fact]
    public void ATemplateLoadsWithTheBundlesThatItsEntryNames()
    {
        // This picture is built in, so UI/Card adds no bundle to the dependencies; the two listed
        // below come in through Row.
        Write("../content/UI/Card.png", Picture);
        Write("bundle/UI/Frame.xml", """<Object><Image sprite="UI/Card"/><Object template="Assets/Bundle/UI/Row"/></Object>""");
        // A name that starts with a dot must be skipped, or it would show up in assetNames.
        Write("bundle/UI/.Row.xml.swp", "an editor's");
        Pack();

        var item = Index(Common).abFileMap["assets/bundle/ui.ab"];
        Assert.Equal(["assets/bundle/ui/frame.prefab", "assets/bundle/ui/row.prefab"], item.assetNames);
        Assert.Equal(["assets/bundle/icons.ab", "assets/bundle/pictures.ab"], item.dependencyList);
        var file = File.ReadAllBytes(Path.Combine(Served, Common, HashUtil.Get("common/assets/bundle/ui.ab")));
        Assert.Equal((Crc32.HashToUInt32(file), file.Length), (item.crc, item.size));
        Assert.Equal("star", Load<SceneObject>(Common, "Assets/Bundle/UI/Row.prefab").Get<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void BundlesThatNeedEachOtherDontNeedThemselves()
    {
        // Row already needs Pictures, so the two bundles now need each other. icons.ab comes in
        // through Row, and the bundle leaves itself out of its own list.
        Write("bundle/Pictures/Back.xml", """<Object template="Assets/Bundle/UI/Row"/>""");
        Pack();
        Assert.Equal(["assets/bundle/icons.ab", "assets/bundle/ui.ab"], Index(Common).abFileMap["assets/bundle/pictures.ab"].dependencyList);
    }

    /// <summary>
    /// Book 2 has no bundles, yet its index exists, with an empty map.
    /// </summary>
    [Theory]
    [InlineData(DataTable, "assets/bundle/bookpreview/icon.ab assets/bundle/data/common.ab assets/bundle/imagewall.ab")]
    [InlineData("resources/imagewall/android/", "assets/bundle/imagewall.ab")]
    [InlineData("resources/book/android/book_1/", "assets/bundle/book/1/pictures.ab")]
    [InlineData("resources/book/android/book_2/", "")]
    public void EachRootHasItsOwnBundles(string root, string bundles)
    {
        Pack();
        Assert.Equal(bundles, string.Join(' ', Index(root).abFileMap.Keys));
        // The client keeps the bundles of all roots under these names in one cache.
        var names = Directory.GetFiles(Path.Combine(Served, "resources"), "*", SearchOption.AllDirectories).Select(Path.GetFileName).ToList();
        // Exactly one file across all roots may bear each hash, or one bundle would replace
        // another in that cache.
        Assert.All(Index(root).abFileMap.Values, item => Assert.Single(names, item.fileHashName));
    }

    [Fact]
    public void AChapterFetchesItsOwnPicturesAndNotThoseOfLaterOnes()
    {
        // Picture a is shown in both chapters, b in the second, and the third picture in neither.
        Write("books/1/story.txt", Head + "[picture a]\nchapter Two | keys 0 | reward 0\n[picture b]\n[picture a]");
        foreach (var picture in new[] { "a", "b", "unused" })
            Write($"books/1/bundle/UI/PhoneCallImage/icon{picture}.jpg", Picture);
        Pack();
        var bundles = Index("resources/book/android/book_1/").assetsMap.Where(asset => asset.Key.Contains("phonecallimage"))
            .Select(asset => $"{Path.GetFileName(asset.Key)} {Path.GetFileName(asset.Value.filename)}");
        // A picture goes with the first chapter that shows it, so a is in 1.ab although chapter 2
        // shows it again; an unused one stays in its folder's bundle.
        Assert.Equal(["icona.jpg 1.ab", "iconb.jpg 2.ab", "iconunused.jpg phonecallimage.ab"], bundles.Order(StringComparer.Ordinal));
    }

    [Fact]
    public void TheDownloadedTextsAreTheBuiltInOnesWithTheSamplesOnTop()
    {
        // Replaces text 218 and adds 90001. The file holds a backslash and an n, which must come
        // out as a line break; the third column reaches no text.
        Write("tables/t_Localization.txt", "218\tHint\t\r\n90001\tTwo\\nlines\ta note\r\n");
        var builtIn = Texts(Pack().BuiltInTexts);
        Assert.Equal("Tips", builtIn[218]);

        var downloaded = Texts(Load<TextAsset>(DataTable, XlsxData.CONF_DIR + "t_Localization.bytes").Bytes);
        Assert.Equal(new Dictionary<int, string>(builtIn) { [218] = "Hint", [90001] = "Two\nlines" }, downloaded);
        var names = XlsxData.Deserialize<t_PlayerNames_List>(Load<TextAsset>(DataTable, XlsxData.CONF_DIR + "t_PlayerNames.bytes").Bytes)!;
        Assert.Equal([(1, "Emil", "Ada")], names.items.Select(row => (row.Name_ID, row.male_name, row.female_name)));

        static Dictionary<int, string> Texts(byte[] table) => XlsxData.Deserialize<t_Localization_List>(table)!.items.ToDictionary(row => row.id, row => row.text);
    }

    [Fact]
    public void ABooksRowsAndLinesGetItsNumberAndVersion()
    {
        Pack();
        var archive = Archive;
        // Both books have the same title, so only number and version tell the rows apart.
        Assert.Equal([(1, "Tide", (string)Versions["books"]!["1"]!), (2, "Tide", (string)Versions["books"]!["2"]!)], archive.book!.Select(row => (row.id, row.bookname, row.version)));
        Assert.Equal([1, 2], archive.version!.Select(row => row.book_id));
        Assert.Equal([1, 2], archive.chapter!.Select(row => row.bookid));
        Assert.Equal([(1, 1, "Hello")], Unpack<List<JDT_Dialog>>("resources/dialog/1/1.json.gz").Select(line => (line.bookid, line.chapterid, line.dialog)));
    }

    [Fact]
    public void TheScriptsAreOneBundleThatThePublicHalfVouchesFor()
    {
        // The é takes two bytes in UTF-8, so the comparison by bytes below would show a change of
        // encoding.
        Write("scripts/logic/UIMgr.lua", "error 'é'");
        Write("scripts/notes.md", "no script");
        ContentPacker.Pack(Sample, Served, Key);

        var package = Load<LuaBundle>(Common, LuaBundle.PATH);
        Assert.Equal(["gamemain.lua", "logic/uimgr.lua"], package.keys);
        Assert.True(package.IsSignedBy(File.ReadAllText(Path.Combine(Served, ScriptKey.PublicFile))));
        Assert.Equal("error 'é'"u8.ToArray(), package.Pop("logic/uimgr.lua"));
        // The bundle lists one asset more than its two scripts.
        Assert.Equal(3, Index(Common).abFileMap["assets/bundle/lua.ab"].assetNames.Length);
    }
}
