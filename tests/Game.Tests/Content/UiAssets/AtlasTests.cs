/*
 * Covers how atlases are loaded, found by key or name and asked for sprites, and how SetGrey
 * changes the graphics below an object. One test publishes an atlas as a bundle and loads it
 * through a callback. Another registers the test class itself as a resource source, which provides
 * a built-in atlas. The rest build their objects directly.
 */
using System.Reflection;
using Hushery.Engine;

namespace Hushery.Game.Tests.Content.UiAssets;

public class AtlasTests : ContentTest, IResourceSource
{
    private static AbAtlasMgr Atlases => AbAtlasMgr.Instance;

    /// <summary>
    /// Answers for one path, in lower case although the tests write "Own", and returns null for
    /// others, so "Other/pill" finds no atlas.
    /// </summary>
    EngineObject? IResourceSource.Load(string path, Type type) => path != "ui/atlas/own" ? null
        : Templates.Load("<Object><AbAtlas spriteSheet='UI/Shapes#pill'/></Object>", path);

    [Fact]
    public void AKeyedAtlasIsKnownOnceItWasLoaded()
    {
        Publish(Common, "Atlas", [ArtBundle], Text("main.prefab", "<Object><AbAtlas spriteSheet='Assets/Bundle/Art/Dot'/></Object>"));
        Start();
        // Get doesn't start a load; it returns null until LoadAtlas has delivered.
        Assert.Null(Atlases.Get(enAtlas.Main));

        AbAtlas? atlas = null;
        Atlases.LoadAtlas(enAtlas.Main, "Assets/Bundle/Atlas/Main.prefab", loaded => atlas = loaded);
        Until(() => atlas != null);
        Assert.Same(atlas, Atlases.Get(enAtlas.Main));
        Assert.Same(atlas, Atlases.GetUIAtlas("Main"));

        var image = SceneObject.WithRect().AddComponent<Image>();
        Atlases.SetSprite(image, enAtlas.Main, "dot", nativeSize: true);
        Assert.Equal(2, ((RectTransform)image.Transform).Rect.Width);
    }

    [Fact]
    public void ABuiltInAtlasIsLoadedByTheFirstPictureThatNamesIt()
    {
        Resources.AddSource(this);
        // The same call fails here and succeeds at the end. In between, the GetUISprite calls
        // return null, yet they have loaded the atlas, which GetAtlasSprite doesn't do by itself.
        Assert.Null(ABSystem.ui.GetAtlasSprite("Own", "pill"));
        Assert.All(["Own", "Other/pill", "Own/none"], text => Assert.Null(ResourceManager.Instance.GetUISprite(text)));
        Assert.Equal("pill", ABSystem.ui.GetAtlasSprite("Own", "pill")!.Name);
    }

    [Fact]
    public void TheFirstPictureOfANameCountsAndAGapCostsNothing()
    {
        var (first, second) = (Sprite.Decode(Dot)!, Sprite.Decode(Dot)!);
        first.Name = second.Name = "a";
        var atlas = new SceneObject().AddComponent<AbAtlas>();
        // The null entry must be skipped, and the second "a" must neither throw nor take the place
        // of the first.
        atlas.spriteSheet = [null, first, second];
        Assert.Same(first, atlas["a"]);
    }

    [Fact]
    public void ItsStartCanBeReplaced()
    {
        var starts = 0;
        // Init is private and found by its name, so renaming it breaks this test without a
        // compiler error. The instance is then destroyed and created again to make Init run once
        // under the replacement.
        MethodReplacement.Replace(typeof(AbAtlasMgr).GetMethod("Init", BindingFlags.Instance | BindingFlags.NonPublic)!, (_, _) => starts++, this);
        AbAtlasMgr.DestroyInstance();
        AbAtlasMgr.CreateInstance();
        Assert.Equal(1, starts);
    }

    [Fact]
    public void GreyReachesInactiveGraphicsAndCanBeUndone()
    {
        var root = SceneObject.WithRect();
        var image = new SceneObject("Hidden", root.Transform) { ActiveSelf = false }.AddComponent<Image>();
        var plain = image.Material;

        Atlases.SetGrey(root, true);
        Assert.Equal(Atlases.defaultGreyMat!.Shader, image.Material.Shader);
        // Greying twice must not store the grey material as the one to return to; a single undo
        // has to bring back plain.
        Atlases.SetGrey(root, true);
        Atlases.SetGrey(root, false);
        Assert.Same(plain, image.Material);
    }
}
