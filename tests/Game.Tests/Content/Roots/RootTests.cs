using Hushery.Engine;

namespace Hushery.Game.Tests.Content.Roots;

public class RootTests : ContentTest
{
    private const string Book = "book/android/book_7", Boat = "Assets/Bundle/Book/7/Boat.png", BoatBundle = "assets/bundle/book/7.ab";

    public RootTests() => Publish(Book, "Book/7", [], ("boat.png", Dot));

    [Fact]
    public void EachRootAsksAtItsOwnAddresses()
    {
        var wallItem = Publish("imagewall/android", "ImageWall", [], ("a.png", Dot));
        UserDataManager.Instance.DataTableVersion = "1.0@8";
        MethodReplacement.Replace(typeof(UserDataManager).GetMethod(nameof(UserDataManager.GetBookVersion))!, (_, arguments) => "v" + arguments[0], this);
        Start();
        var data = Load("Assets/Bundle/Data/pb_define.txt");
        var boat = Await(OpenBook().LoadAsync(AbTag.Game, enResType.eSprite, Boat));
        var wall = AbImageWallSystem.Instance!;
        wall.InitSys(() => wall.LoadAsync(AbTag.Game, enResType.eSprite, "Assets/Bundle/ImageWall/a.png"));
        Until(() => OpenBundles.Contains(wallItem.filename));

        Assert.Equivalent(new[]
        {
            "common/android/1.0/7/config?1.0@7", $"common/android/1.0/7/{HashUtil.Get(Common + ShaderBundle)}?1.0@75",
            "datatable/android/1.0/8/config?1.0@8", $"datatable/android/1.0/8/{data.abConfigItem!.fileHashName}?1.0@85",
            "book/android/book_7/config?v7?", $"book/android/book_7/{boat.abConfigItem!.fileHashName}?v75",
            "imagewall/android/config?1.0@7?", $"imagewall/android/{wallItem.fileHashName}?1.0@75",
        }, Client.Services.Requests.Select(request => request.Target["/resources/".Length..]), strict: true);

        wall.Dispose();
        Assert.Null(AbImageWallSystem.Instance);
        Assert.DoesNotContain(wallItem.filename, OpenBundles);
    }

    [Fact]
    public void ARequestBeforeTheIndexMissesAndALaterOneFinds()
    {
        var answers = new List<CAsset?>();
        Assert.Null(Assets.LoadAsync(AbTag.Game, enResType.eText, Note, answers.Add));
        Assert.Null(Assets.LoadImme(AbTag.Game, enResType.eText, Note));
        Assert.Equal([null], answers);

        Start();
        Assert.Equal("text", Load(Note, enResType.eText).resTextAsset!.Text);
    }

    [Fact]
    public void TheIndexOfABookThatWasLeftIsDropped()
    {
        var called = false;
        var left = AbBookSystem.Create(7);
        left.InitSys(() => called = true);
        Assert.Same(left, AbBookSystem.Create(7));
        AbBookSystem.Create(8);
        Until(DownloadMgr.Instance.IsCompleted);
        Client.Frame();
        Assert.Equal((false, null), (called, left.resConfig));

        OpenBook().InitSys(() => called = true);
        Assert.True(called);
        Assert.Equal(2, Client.Count($"/resources/{Book}/config"));
    }

    [Fact]
    public void ABundleThatArrivesAfterItsBookWasLeftIsClosedToo()
    {
        var book = OpenBook();
        var reply = Hold(BoatBundle);
        var boat = book.LoadAsync(AbTag.Game, enResType.eSprite, Boat);
        AbBookSystem.Create(8);
        reply.SetResult();

        Assert.NotNull(Await(boat).resSprite);
        Sweep();
        Assert.Empty(AbWork.bundleCache);
    }

    private AbBookSystem OpenBook()
    {
        var isOpen = false;
        var book = AbBookSystem.Create(7);
        book.InitSys(() => isOpen = true);
        Until(() => isOpen);
        return book;
    }
}
