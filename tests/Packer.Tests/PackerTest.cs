/*
 * Gives a packer test a folder of sources that packs as it stands, and the means to read back the
 * result. The constructor fills the sample folder, a test adds or replaces files through Write,
 * Pack turns the folder into the served one, and the readers go there through versions.json or a
 * root's config index. They read the disk when called, so Pack must have run first. State of the
 * whole process is cleared before and after a test, because the content folder is set
 * process-wide.
 */
using System.Security.Cryptography;
using Hushery.Engine;
using Hushery.Engine.Tests;
using Newtonsoft.Json.Linq;

namespace Hushery.Packer.Tests;

/// <summary>A small, sound folder of sources that a test changes and packs.</summary>
public abstract class PackerTest : IDisposable
{
    protected const string Common = "resources/common/android/", DataTable = "resources/datatable/android/";

    /// <summary>The three lines that a story needs before its first bubble.</summary>
    protected const string Head = "book Tide\nrole Ada\nchapter One | keys 0 | reward 0\n";

    /// <summary>
    /// Written under .png and .jpg names alike, so the sample's .jpg files hold the bytes of a
    /// .png.
    /// </summary>
    protected static readonly byte[] Picture = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "content/UI/Loading/Fade.png"));

    /// <summary>
    /// Made at first use and then shared, since generating an RSA key is slow and a test that needs
    /// none should not wait for it.
    /// </summary>
    private static readonly Lazy<RSA> key = new(() => RSA.Create(ScriptSignature.KeyBits));

    protected PackerTest()
    {
        ProcessState.ClearAll();
        Folders.UseContent(Temp["content"]);
        // The path climbs out of the sample folder into the content folder set just above, which
        // stands beside it.
        Write("../content/tables/t_Localization.txt", "218\tTips\t");
        // Row needs a sprite of Sheet, and Sheet cuts it from Sky, so these three files form a
        // chain of dependencies across folders.
        Write("bundle/UI/Row.xml", """<Object><Image sprite="Assets/Bundle/Icons/Sheet#star"/></Object>""");
        Write("bundle/Icons/Sheet.atlas.xml", """<Atlas picture="/Assets/Bundle/Pictures/Sky"><Sprite name="star" rect="0 0 8 8"/></Atlas>""");
        Write("bundle/Pictures/Sky.png", Picture);
        Write("bundle/ImageWall/Wall.png", Picture);
        Write("bundle/BookPreview/Icon/1.png", Picture);
        Write("scripts/GameMain.lua", "return 1");
        Write("tables/t_PlayerNames.txt", "# names\n1\tEmil\tAda\n");
        Write("books/1/story.txt", Head + "Hello");
        Write("books/1/bundle/Pictures/Boat.png", Picture);
        Write("books/2/story.txt", Head + "Bye");
        foreach (var book in new[] { 1, 2 })
        {
            foreach (var picture in new[] { "cover", "description", "loading" })
                Write($"images/book_{picture}/{book}.jpg", Picture);
        }
    }

    protected static RSA Key => key.Value;

    protected TempFolder Temp { get; } = new();

    protected string Sample => Temp["sample"];

    protected string Served => Temp["served"];

    /// <summary>
    /// Parsed again at each read, so the result of a second Pack shows without any reset.
    /// </summary>
    protected JObject Versions => JObject.Parse(File.ReadAllText(Path.Combine(Served, "versions.json")));

    protected JsonDataTable Archive => Unpack<JsonDataTable>((string)Versions["archive"]!);

    public void Dispose()
    {
        ProcessState.ClearAll();
        Temp.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Every file of a tree with the digest of its bytes.</summary>
    protected static List<string> Digests(string folder) =>
    [
        .. Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(file => $"{Path.GetRelativePath(folder, file)} {HashUtil.GetFileMd5(file)}").Order(),
    ];

    protected PackResult Pack() => ContentPacker.Pack(Sample, Served);

    protected void Write(string name, string text) => Write(name, System.Text.Encoding.UTF8.GetBytes(text));

    protected void Write(string name, byte[] bytes) => Files.WriteBytes(Path.Combine(Sample, name), bytes);

    /// <summary>Gives the reader and the first role of book 1 their heads and portraits.</summary>
    protected void WriteCast()
    {
        foreach (var role in new[] { 1, 2 })
        {
            Write($"books/1/bundle/UI/PhoneCallHeadIcon/{role}.png", Picture);
            Write($"books/1/bundle/Portraits/{role}.png", Picture);
            Write($"books/1/bundle/Portraits/{role}.atlas.xml", "<Atlas/>");
            Write($"books/1/bundle/Portraits/{role}.skeleton.xml", "<Skeleton/>");
        }
    }

    protected T Unpack<T>(string path) => JsonHelper.JsonToObject<T>(GZipUtils.DecompressFromFile(Path.Combine(Served, path)))!;

    protected AbResConfig Index(string root)
    {
        var index = new AbResConfig();
        index.Read(File.ReadAllBytes(Path.Combine(Served, root, "config")));
        return index;
    }

    /// <summary>Opens what the index says an asset needs, and loads it.</summary>
    protected T Load<T>(string root, string assetPath) where T : EngineObject
    {
        var index = Index(root);
        // The index is searched by the lower-case path, while the bundle is asked for the path as
        // the caller wrote it.
        var item = index.assetsMap[assetPath.ToLowerInvariant()];
        // Dependencies are opened before the asset's own bundle, so that they are there when it
        // loads.
        foreach (var needed in item.dependencyList)
            Open(index.abFileMap[needed]);
        return Assert.IsType<T>(Open(item).Load(assetPath, typeof(T)));

        Bundle Open(AbResItem bundle) => Bundle.Open(Path.Combine(Served, root, bundle.fileHashName))!;
    }
}
