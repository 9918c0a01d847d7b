using Hushery.Engine;

namespace Hushery.Game.Tests.Content.Roads;

public class BookRoadTests : RoadTest
{
    private const string Boat = "Assets/Bundle/Book/7/Pictures/Boat.png", Bell = "Assets/Bundle/Book/7/Sounds/Bell.mp3";

    [Fact]
    public void ABookBringsItsContentAndTheNextBookClosesIt()
    {
        StartToTheEnd();
        var (boat, bell) = (LoadFromBook(enResType.eSprite, Boat), LoadFromBook(enResType.eAudio, Bell));
        var shown = SceneObject.WithRect().AddComponent<Image>();
        shown.Sprite = boat.resSprite;
        AudioManager.Instance.PlaySfx("Bell", "Assets/Bundle/Book/7/Sounds/");
        Until(() => ObjectRegistry.All<SoundSource>().Any(source => source.IsPlaying && source.Clip == bell.resAudioClip));

        SpriteRefCount? cover = null;
        var hasChapter = false;
        ABSystem.ui.DownloadCover(7, (_, holder) => cover = holder);
        GameHttpNet.Instance.GetBookVersionInfo(7, 1, reply =>
        {
            UserDataManager.Instance.bookJDTFormSever = JsonHelper.JsonToObject<HttpInfoReturn<BookJDTFormSever>>((string?)reply);
            ABSystem.ui.DownloadBookDialogZip(7, 1, () => hasChapter = true);
        });
        Until(() => cover != null && hasChapter);
        Assert.NotNull(cover!.Get<Sprite>());
        Assert.NotEmpty(JsonDTManager.Instance.GetBookChapterDialogList(7, 1)!);

        Bundle[] bundles = [boat.bundle!.assetbundle!, bell.bundle!.assetbundle!];
        Assert.Equal("book_8/", AbBookSystem.Create(8).rootPath);
        Assert.DoesNotContain(bundles, bundle => bundle.IsOpen);
        ABSystem.Instance.GC();
        Assert.True(shown.Sprite!.Texture.Exists());
        Client.LoggedNoError();
    }

    [Fact]
    public void ACoverThatIsStillCachedStandsBehindTheNextLoadingBar()
    {
        StartToTheEnd();
        var boat = LoadFromBook(enResType.eSprite, Boat);
        UserDataManager.Instance.AddCoverImage(boat);
        KeyValueStore.Flush();

        Start();
        Until(() => LaunchLoadingForm.Current?.LoadingBG.Sprite?.Name == boat.resSprite!.Name);
        Assert.Empty(Fetched);
    }

    [Fact]
    public void ScriptsReachABookItsCoverAndAnAtlasWithoutGenericMethods()
    {
        StartToTheEnd();
        Client.Lua($$"""
            local types, tag, book = host.enResType, host.AbTag.DialogDisplay, host.AbBookSystem.Create(7)
            local got = {}
            rawset(_G, "got", got)
            book:InitSys(function()
                book:LoadAsync(tag, types.eSprite, "{{Boat}}", function(asset) got.boat = asset.resSprite end)
            end)
            host.ABSystem.ui:DownloadCover(7, function(_, holder) got.cover = holder:GetObject() end)
            local atlas = host.ABSystem.Instance:LoadImme(tag, types.eTemplate, "Assets/Bundle/Atlas/Currencies.prefab")
            got.key = atlas:Get(host.AbAtlas):GetSprite("key")
            """);
        Until(() => Client.Lua("return got.boat and got.cover and got.key") is Sprite);

        Client.Lua("host.AbBookSystem.Instance:Dispose() host.ABSystem.Instance:ClearAssetTag(host.AbTag.DialogDisplay)");
        Assert.Null(AbBookSystem.Instance);
        Client.LoggedNoError();
    }

    private CAsset LoadFromBook(enResType type, string path)
    {
        CAsset? loaded = null;
        var book = AbBookSystem.Create(7);
        book.InitSys(() => book.LoadAsync(AbTag.DialogDisplay, type, path, asset => loaded = asset));
        Until(() => loaded != null);
        return loaded!;
    }
}
