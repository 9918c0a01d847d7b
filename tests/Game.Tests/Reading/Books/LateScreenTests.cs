/*
 * Checks what happens when a screen is ready later than it was asked for. Hold keeps back the
 * answer to one call until the returned function is run, and in between the test moves the player
 * or asks for something else. IsOpen then asks the scripts' UI manager whether the view exists. A
 * last test follows the change from one screen to the next and looks at the moment when the former
 * one is hidden. Each test has its own client, already past the start when its body begins.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using UGUI;

namespace Hushery.Game.Tests.Reading.Books;

/// <summary>A screen waits for an answer, and the player goes elsewhere before it comes.</summary>
public sealed class LateScreenTests : IDisposable
{
    private const string Detail = "require('library.detail').Open(2)", Shop = "require('frame.wallet').OpenShop(2)";

    private readonly RunningClient client = new();

    public LateScreenTests() => client.SeesTheEnd();

    public void Dispose() => client.Dispose();

    [Theory]
    [InlineData("/api_getBookInfo", Detail, "BookDetail")]
    [InlineData("/api_getNewMallAwardStatus", Shop, "Shop")]
    public void ItOpensOnlyWhereItWasAskedFor(string call, string ask, string view)
    {
        // The answer is held, the player leaves, and only then is it released. He leaves once by
        // opening a chapter and once by going to another tab.
        var release = client.Hold(call);
        client.Lua(ask);
        client.Pass(7);
        client.OpenChapter(1);
        release();
        client.Pass(1);
        Assert.False(IsOpen(view));
        client.Tap("Header/Back");
        client.Glide();

        release = client.Hold(call);
        client.Lua(ask);
        client.Pass(7);
        client.Press("Me");
        release();
        client.Pass(1);
        Assert.False(IsOpen(view));

        // Asked again without a hold, the same view opens, so the dropped answers have not blocked
        // it.
        client.Lua(ask);
        client.Pass(1);
        Assert.True(IsOpen(view));
        client.LoggedNoError("GetuserpaymallidStatChack");
    }

    [Fact]
    public void OfTwoTheOneThatWasAskedForLastOpens()
    {
        // The hold catches the request for book 2. The later one for book 1 is answered, and its
        // detail opens while the first still waits.
        var release = client.Hold("/api_getBookInfo");
        client.Lua(Detail);
        client.Pass(7);
        client.Lua("require('library.detail').Open(1)");
        client.Step();
        client.Until(() => IsOpen("BookDetail"));
        // Compiled code shows the prices in it.
        var stored = UserDataManager.Instance.bookDetailInfo;
        // The late answer for book 2 may neither replace the view nor overwrite the stored detail.
        release();
        client.Pass(1);

        Assert.Equal(1, Convert.ToInt32(client.Lua("return logic.UIMgr:GetView2('BookDetail').book")));
        Assert.Same(stored, UserDataManager.Instance.bookDetailInfo);
    }

    /// <summary>Or nothing but the plain ground would show in between.</summary>
    [Fact]
    public void TheFormerScreenStaysUntilTheNextOneIsWhole()
    {
        client.Lua(Detail);
        Covers("Library", "BookDetail", "Panel/Picture");
        client.Lua("require('reading.reader').Open(2, 1)");
        Covers("BookDetail", "BookLoading", "Picture");
        client.SeesALine();
        client.Tap("Header/Back");
        client.Services.Area<ReadingArea>().SetFinished(client.Services.Game.Players.Single(), 1, 1);
        client.Lua("require('comments.chapterend').Open({ book = 1, chapter = 1, line = 1 })");
        client.Press("Next chapter");
        Covers("ChapterEnd", "BookLoading", "Picture");
        client.SeesALine();
        Assert.False(IsOpen("ChapterEnd"));

        void Covers(string former, string view, string picture)
        {
            client.Until(() => IsOpen(view));
            // Both forms are fetched before the wait, while the former view is still there; a
            // closed view is nil to the manager.
            var (below, form) = (Form(former), Form(view));
            client.Until(below.IsHided);
            // Checked as soon as the former form is hidden: by then the new one and its picture
            // must be fully opaque.
            Assert.Equal((1, 1), (form.SceneObject.Get<Group>()!.Alpha, form.Transform.FindChild(picture)!.SceneObject.Get<Image>()!.Color.A));
        }

        CUIForm Form(string view) => (CUIForm)client.Lua($"return logic.UIMgr:GetView2('{view}').form")!;
    }

    private bool IsOpen(string view) => client.Lua($"return logic.UIMgr:GetView2('{view}') ~= nil") is true;
}
