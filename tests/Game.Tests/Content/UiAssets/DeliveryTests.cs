/*
 * Checks that a broken download, a picture or a chapter, still reaches its callback and isn't
 * kept, so that the next request fetches it again. Each test serves bad content first, then good
 * content under the same address, and its local Fetch waits for the callback.
 */
using System.Text;
using Hushery.Engine;

namespace Hushery.Game.Tests.Content.UiAssets;

public class DeliveryTests : ContentTest
{
    [Fact]
    public void APictureThatCantBeDecodedComesEmptyAndIsFetchedAnew()
    {
        const string Address = "/resources/image/a.png";
        Serve("image/a.png", [1, 2, 3]);
        Assert.Null(Fetch().GetObject());

        Serve("image/a.png", Dot);
        var holder = Fetch();
        var picture = holder.Get<Sprite>()!;
        // This third Fetch also goes to the server and yields a sprite of its own, hence the 3
        // requests counted next.
        Assert.NotSame(picture, Fetch().GetObject());
        Assert.Equal(3, Client.Count(Address));

        // Release alone destroys nothing; the texture goes at the sweep.
        holder.Release();
        Assert.True(picture.Texture.Exists());
        Sweep();
        Assert.False(picture.Texture.Exists());

        SpriteRefCount Fetch()
        {
            SpriteRefCount? fetched = null;
            ABSystem.ui.DownloadImage(Client.Services.Address + Address, (_, delivered) => fetched = delivered);
            Until(() => fetched != null);
            return fetched!;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AChapterThatCantBeReadCallsBackAndIsFetchedAnew(bool isGzip)
    {
        const string Chapter = "dialog/7/1.json.gz";
        Assert.Null(ABSystem.ui.DownloadBookDialogZip(7, 1, null));
        UserDataManager.Instance.bookJDTFormSever = new() { data = new() { dialog_version = new() { path = Client.Services.Address + "/resources/dialog" } } };
        // One case is a valid archive around cut JSON, the other no archive at all, so unpacking
        // and parsing fail separately.
        Serve(Chapter, isGzip ? GZipUtils.Compress("[{")! : Encoding.UTF8.GetBytes("no archive at all, only a text"));
        Assert.Null(Fetch());

        Serve(Chapter, GZipUtils.Compress("""[{"dialogid":1,"dialog":"Hello"}]""")!);
        Assert.Equal("Hello", Fetch());

        string? Fetch()
        {
            var isThere = false;
            ABSystem.ui.DownloadBookDialogZip(7, 1, () => isThere = true);
            Until(() => isThere);
            return JsonDTManager.Instance.GetDialogItem(7, 1, 1)?.dialog;
        }
    }
}
