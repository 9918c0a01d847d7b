/*
 * Follows a book from the packed sample through a running client: its pictures, sounds, cover and
 * chapter, its closing, and its use from Lua. LoadFromBook opens book 1 and steps the client until
 * an asset has arrived, so a client must have been started before. AbBookSystem holds one current
 * book, and creating another closes the bundles of the one before.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Content.Roads;

public class BookRoadTests : RoadTest
{
    private const string Picture = "Assets/Bundle/Book/1/UI/PhoneCallImage/iconmug.jpg", Bell = "Assets/Bundle/Book/1/Sounds/bell.mp3";

    [Fact]
    public void ABookBringsItsContentAndTheNextBookClosesIt()
    {
        StartToTheEnd();
        var (picture, bell) = (LoadFromBook(enResType.eSprite, Picture), LoadFromBook(enResType.eAudio, Bell));
        var shown = SceneObject.WithRect().AddComponent<Image>();
        shown.Sprite = picture.resSprite;
        AudioManager.Instance.PlaySfx("bell", "Assets/Bundle/Book/1/Sounds/");
        Until(() => ObjectRegistry.All<SoundSource>().Any(source => source.IsPlaying && source.Clip == bell.resAudioClip));

        SpriteRefCount? cover = null;
        var hasChapter = false;
        ABSystem.ui.DownloadBookCover(1, (_, holder) => cover = holder);
        GameHttpNet.Instance.GetBookVersionInfo(1, 1, reply =>
        {
            UserDataManager.Instance.bookJDTFormSever = JsonHelper.JsonToObject<HttpInfoReturn<BookJDTFormSever>>((string?)reply);
            ABSystem.ui.DownloadBookDialogZip(1, 1, () => hasChapter = true);
        });
        // Both replies come in later frames, the chapter only after the version info it depends on
        // has been stored.
        Until(() => cover != null && hasChapter);
        Assert.NotNull(cover!.Get<Sprite>());
        Assert.NotEmpty(JsonDTManager.Instance.GetBookChapterDialogList(1, 1)!);

        // The bundles are taken down before book 2 is created, because that call is what closes
        // them.
        Bundle[] bundles = [picture.bundle!.assetbundle!, bell.bundle!.assetbundle!];
        Assert.Equal("book_2/", AbBookSystem.Create(2).rootPath);
        Assert.DoesNotContain(bundles, bundle => bundle.IsOpen);
        // The collection runs after the book's bundles are closed, yet the texture must survive,
        // since an Image still shows it.
        ABSystem.Instance.GC();
        Assert.True(shown.Sprite!.Texture.Exists());
        Client.LoggedNoError();
    }

    [Fact]
    public void ACoverThatIsStillCachedStandsBehindTheNextLoadingBar()
    {
        StartToTheEnd();
        var picture = LoadFromBook(enResType.eSprite, Picture);
        UserDataManager.Instance.AddCoverImage(picture);
        KeyValueStore.Flush();
        // The loading bar shows the bundle's first picture in ordinal order of asset names, which
        // need not be the one that was added as cover.
        var first = LoadFromBook(enResType.eSprite, picture.abConfigItem!.assetNames.Min(StringComparer.Ordinal)!).resSprite!.Name;

        Start();
        Until(() => LaunchLoadingForm.Current?.LoadingBG.Sprite?.Name == first);
        // The cover stood there before the new client had asked the server for anything, so it
        // came from the data folder.
        Assert.Empty(Fetched);
    }

    [Fact]
    public void ScriptsReachABookItsCoverAndAnAtlasWithoutGenericMethods()
    {
        StartToTheEnd();
        // The results go into a global table because the locals of this chunk are gone when the
        // next one reads them. Using rawset bypasses any __newindex handler on _G.
        Client.Lua($$"""
            local types, tag, book = host.enResType, host.AbTag.DialogDisplay, host.AbBookSystem.Create(1)
            local got = {}
            rawset(_G, "got", got)
            book:InitSys(function()
                book:LoadAsync(tag, types.eSprite, "{{Picture}}", function(asset) got.picture = asset.resSprite end)
            end)
            host.ABSystem.ui:DownloadBookCover(1, function(_, holder) got.cover = holder:GetObject() end)
            local atlas = host.ABSystem.Instance:LoadImme(tag, types.eTemplate, "Assets/Bundle/Atlas/Currencies.prefab")
            got.key = atlas:Get(host.AbAtlas):GetSprite("key")
            """);
        // Lua's "and" yields its last operand once the others are set, so a Sprite here means that
        // all three have arrived.
        Until(() => Client.Lua("return got.picture and got.cover and got.key") is Sprite);

        Client.Lua("host.AbBookSystem.Instance:Dispose() host.ABSystem.Instance:ClearAssetTag(host.AbTag.DialogDisplay)");
        Assert.Null(AbBookSystem.Instance);
        Client.LoggedNoError();
    }

    private CAsset LoadFromBook(enResType type, string path)
    {
        CAsset? loaded = null;
        var book = AbBookSystem.Create(1);
        // The load is requested inside the InitSys callback, when the book is ready to be asked. A
        // null answer would leave the wait below running until it fails after 600 frames.
        book.InitSys(() => book.LoadAsync(AbTag.DialogDisplay, type, path, asset => loaded = asset));
        Until(() => loaded != null);
        return loaded!;
    }
}
