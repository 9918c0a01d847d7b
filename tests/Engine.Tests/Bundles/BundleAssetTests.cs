/*
 * Checks what an opened bundle gives: the types its assets load as, how references reach other
 * bundles and the program's own files, what unloading leaves behind, and how mistakes are
 * reported. Most tests write small sources with Open, which packs them into a file and opens it,
 * and then load by asset path. That path can differ from the source's name: Row.xml is loaded as
 * assets/row.prefab. Logged messages gather in Lines, and some tests count them, so one message
 * too many fails as well.
 */
namespace Hushery.Engine.Tests;

public sealed class BundleAssetTests : BundleTest
{
    /// <summary>
    /// The picture is named with a leading slash and without its extension, and still has to lead
    /// to Pictures/Sheet.png.
    /// </summary>
    private const string Atlas = "<Atlas picture='/Assets/Pictures/Sheet'> <Sprite name='Star' rect='0 0 2 2'/> </Atlas>";
    /// <summary>
    /// The part before # names the atlas and the part after it the sprite inside.
    /// </summary>
    private const string Row = "<Object name='Row'> <SpriteRenderer sprite='Assets/Icons#Star'/> </Object>";

    private static byte[] Picture => new Texture(4, 4).EncodePng();

    [Fact]
    public void EachAssetLoadsAsItsOwnTypeOnly()
    {
        // The root element matters, not just the extension: Row.xml holds an Object and becomes a
        // prefab, while Notes.xml has an unknown root and stays a text.
        var bundle = Open("a", [], ("Pictures/Sheet.png", Picture), ("Icons.atlas.xml", Atlas), ("Row.xml", Row), ("Notes.xml", "<Notes/>"),
            ("Glow.material.xml", "<Material shader='Sprites/Default'> <Texture name='_MainTex' value='Pictures/Sheet'/> </Material>"),
            ("Shelf.asset.xml", "<Data> <Shelf/> </Data>"), ("Town.scene.xml", "<Object/>"));
        Type[] types = [typeof(Texture), typeof(Sprite), typeof(SpriteAtlas), typeof(SceneObject), typeof(TextAsset), typeof(Material), typeof(Shelf), typeof(Drawer)];

        // Each path is tried with each type, so a pair missing from this list must load as null.
        // The scene gives nothing by Load, and the atlas doesn't load as a Sprite. Pairs come in
        // path order, then in the order of the types array.
        Assert.Equal(
        [
            "assets/glow.material.xml Material", "assets/icons.atlas.xml SpriteAtlas", "assets/notes.xml TextAsset",
            "assets/pictures/sheet.png Texture", "assets/pictures/sheet.png Sprite", "assets/row.prefab SceneObject", "assets/shelf.asset Shelf",
        ], from path in bundle.AssetPaths from type in types where bundle.Load(path, type) != null select $"{path} {type.Name}");

        // The upper-case extension shows that case is ignored in paths.
        var sprite = bundle.LoadFirstSprite("Assets/Pictures/Sheet.PNG")!;
        // Asked for the common base type, a picture gives its sprite and not its texture.
        Assert.Same(sprite, bundle.Load("assets/pictures/sheet.png", typeof(EngineObject)));
        Assert.Same(sprite.Texture, bundle.Load("assets/pictures/sheet.png", typeof(Texture)));
        // The atlas cuts its sprites from the very texture that the picture loads as, not from a
        // second copy.
        Assert.Same(sprite.Texture, bundle.LoadFirstSprite("assets/icons.atlas.xml")!.Texture);
        Assert.Null(bundle.Load("assets/absent.png", typeof(Sprite)));
        // Asking for a wrong type or an absent path is answered with null alone and logs nothing.
        Assert.Empty(Lines.Texts());
        Assert.False(Resources.Has<Texture>("Assets/Pictures/Sheet"));
    }

    [Fact]
    public void ADataObjectHoldsTextsAndReferencesFromBundleAndProgram()
    {
        // This file lies in the content folder, outside the bundle, so the name Own can only be
        // answered by the program's own files.
        Files.WriteText(Disk["content/Own.txt"], "built in");
        var bundle = Open("a", [], ("Main.lua", "bundled"), ("Shelf.asset.xml", """
            <Data> <Shelf keys="a;b">
              <sources>Assets/Main</sources> <sources/> <sources>Own</sources>
              <note>two
            lines</note>
            </Shelf> </Data>
            """));

        // The list setting Keys is split at the semicolon, while Sources gets one entry for each
        // element. The empty element becomes null and keeps its place, so later entries don't move
        // up.
        var shelf = (Shelf)bundle.Load("assets/shelf.asset", typeof(DataObject))!;

        Assert.Equal(["a", "b"], shelf.Keys);
        Assert.Equal(["bundled", null, "built in"], shelf.Sources.Select(source => source?.Text));
        Assert.Equal("two\nlines", shelf.Note);
    }

    /// <summary>
    /// Rows names only icons as its need, and icons names pictures, so the texture is reached over
    /// two steps. Both needed bundles are closed before the row is loaded.
    /// </summary>
    [Fact]
    public void AClosedBundleAnswersReferencesWhileAnOpenOneNeedsIt()
    {
        var pictures = Open("pictures", [], ("Pictures/Sheet.png", Picture));
        var icons = Open("icons", ["pictures"], ("Icons.atlas.xml", Atlas));
        var rows = Open("rows", ["icons"], ("Row.xml", Row));
        var texture = pictures.Load("assets/pictures/sheet.png", typeof(Texture));
        pictures.Unload(false);
        icons.Unload(false);

        // A closed bundle refuses direct loads, even though it still answers references from the
        // open one.
        Assert.Null(pictures.Load("assets/pictures/sheet.png", typeof(Texture)));
        Assert.Same(texture, ((SceneObject)rows.Load("assets/row.prefab", typeof(SceneObject))!).Get<SpriteRenderer>()!.Sprite!.Texture);

        // With rows closed, no open bundle needs the other two. Opening its file again doesn't
        // bring them back, so the sprite is not found and the row fails with one line.
        rows.Unload(false);
        Assert.Null(Bundle.Open(Disk["rows"])!.Load("assets/row.prefab", typeof(SceneObject)));
        Assert.Contains("'Assets/Icons#Star'", Assert.Single(Lines.Texts()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void UnloadingKeepsOrDestroysOnlyItsOwnObjects(bool destroys)
    {
        // The same file is opened twice, and each bundle must make objects of its own. Both sets
        // are loaded before the first bundle is unloaded, since a closed bundle would give null.
        var first = Open("a", [], ("Pictures/Sheet.png", Picture), ("Icons.atlas.xml", Atlas), ("Row.xml", Row));
        var second = Await(Bundle.OpenAsync(Disk["a"])).Bundle!;
        var (own, others) = (ObjectsOf(first), ObjectsOf(second));

        first.Unload(destroys);
        // A frame runs before the checks, so that destruction left to the frame has happened too.
        Loop.Step(0);

        Assert.All(own, asset => Assert.Equal(!destroys, asset.Exists()));
        Assert.All(others, asset => Assert.True(asset.Exists()));
        Assert.Empty(own.Intersect(others));

        static EngineObject[] ObjectsOf(Bundle bundle)
        {
            var sprite = bundle.LoadFirstSprite("assets/icons.atlas.xml")!;
            return [bundle.Load("assets/row.prefab", typeof(SceneObject))!, sprite, sprite.Texture];
        }
    }

    [Fact]
    public void ASceneIsFoundWhileItsBundleIsOpen()
    {
        var bundle = Open("a", [], ("Scenes/Town.scene.xml", "<Object> <Object name='Well'/> </Object>"));
        Assert.Null(Scenes.Load("own"));
        Assert.NotNull(Scenes.Load("Town"));
        // The bundle is closed after the scene was asked for but before a frame has run, and the
        // scene must still arrive.
        bundle.Unload(false);
        Loop.Step(0);

        // The unnamed outer Object stands for the scene itself, which is named after its file, so
        // its child Well is the root.
        Assert.Equal(("Town", "Well"), (Scenes.Current!.Name, Scenes.Roots.Single().Name));
        Assert.Null(Scenes.Load("Town"));
    }

    /// <summary>
    /// Each row names a damaged template and a part of the one line it may cost. Shelf exists but
    /// is a data object, so it is no component. The row with two unknown settings must stop at the
    /// first, colour.
    /// </summary>
    [Theory]
    [InlineData("unknown setting", "has no setting 'colour'")]
    [InlineData("no component", "there is no component Shelf")]
    [InlineData("deep", "elements are nested deeper than 200")]
    [InlineData("deep together", "objects are nested deeper than 200")]
    [InlineData("growing", "grows past 50000 objects")]
    [InlineData("circle", "refers to itself")]
    [InlineData("endless chain", "nested too deeply")]
    [InlineData("broken many times over", "there is no template 'Assets/30'")]
    [InlineData("calling an operation", "clips.animator.xml:1: 'Event' is none of Position")]
    [InlineData("looping without end", "clips.animator.xml:1: a clip that loops lasts 0.001 s or longer")]
    public void ADamagedOrHostileTemplateCostsOneLine(string what, string reason)
    {
        // Growing makes 20 * 20 * 20 * 20 = 160000 objects out of five tiny files, past the limit
        // of 50000. Deep together stays below 200 in each file and passes it only when 150 and 150
        // are joined. The last case has ten references in each of 30 files, so the missing
        // Assets/30 could be met 10^30 times; it must be given up at the first.
        var bundle = Open("a", [], what switch
        {
            "unknown setting" => Chain(1, _ => "<SpriteRenderer colour='red' tint='red'/>"),
            "no component" => Chain(1, _ => "<Shelf/>"),
            "deep" => Chain(1, _ => Nested(100_000, "")),
            "deep together" => [.. Chain(1, next => Nested(150, next)), ("1.xml", Nested(150, ""))],
            "growing" => [.. Chain(4, next => Times(20, next)), ("4.xml", "<Object/>")],
            "circle" => Chain(1, _ => "<Object template='Assets/0'/>"),
            "endless chain" => Chain(3000, next => next),
            "calling an operation" => Playing("<Clip name='A' length='1'> <Event time='0' call='Destroy'/> </Clip>"),
            "looping without end" => Playing("<Clip name='A' length='1e-30' loops='true'/>"),
            _ => Chain(30, next => Times(10, next)),
        });

        Assert.Null(bundle.Load("assets/0.prefab", typeof(SceneObject)));
        var line = Assert.Single(Lines.Texts());
        Assert.Contains(reason, line);
        Assert.DoesNotContain('\n', line);

        static string Times(int count, string text) => string.Concat(Enumerable.Repeat(text, count));
        static string Nested(int depth, string inner) => Times(depth, "<Object>") + inner + Times(depth, "</Object>");
        static (string, object)[] Playing(string clip) =>
            [.. Chain(1, _ => "<Animator controller='Assets/Clips'/>"), ("Clips.animator.xml", $"<Animator>{clip}</Animator>")];
        // File i holds one Object around a reference to file i + 1. The last reference points past
        // the chain, so a caller adds that file or leaves it missing on purpose. A function that
        // ignores its argument drops the reference.
        static (string, object)[] Chain(int files, Func<string, string> around) =>
            [.. Enumerable.Range(0, files).Select(i => ($"{i}.xml", (object)$"<Object>{around($"<Object template='Assets/{i + 1}'/>")}</Object>"))];
    }

    [Theory]
    [InlineData("assets/a.asset", "<Data>\n<SpriteRenderer/></Data>", "source:2: source: there is no data object SpriteRenderer")]
    [InlineData("assets/a.asset", "<Data>\n<Drawer/></Data>", "source:2: source: Drawer needs 'Label'")]
    [InlineData("assets/a.asset", "<Data/>", "source:1: source: <Data> holds exactly one element")]
    [InlineData("assets/a.scene", "<Object name='A'>\n<SpriteRenderer sprite='Assets/B'/></Object>", "source:2: A: there is no Sprite 'Assets/B'")]
    [InlineData("assets/a.png", "no picture", "source:0: source: source is damaged or no Texture")]
    public void ASourcesMistakesAreToldWithFileAndLine(string assetPath, string text, string mistake) =>
        Assert.Equal(mistake, Assert.Single(AssetFile.Check(assetPath, "source", System.Text.Encoding.UTF8.GetBytes(text), (_, _) => null)).ToString());

    private sealed class Shelf : DataObject
    {
        [Setting] public List<string> Keys { get; set; } = [];
        [Setting] public List<TextAsset?> Sources { get; set; } = [];
        [Setting] public string Note { get; set; } = "";
    }

    /// <summary>
    /// Label is required, so a Drawer element without it is a mistake, whereas a Shelf may leave
    /// out its settings.
    /// </summary>
    private sealed class Drawer : DataObject
    {
        [Setting(Required = true)] public string Label { get; set; } = "";
    }
}
