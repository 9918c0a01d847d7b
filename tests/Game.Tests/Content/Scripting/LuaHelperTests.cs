/*
 * Checks what LuaHelper and the classes open to scripts give, refuse and store, over a script host
 * without a client. The constructor sets the folders and starts a main module that defines short
 * global names, which the chunks then use. Print runs a chunk and joins its results into one
 * string, while Failure expects it to throw and returns the message. The later tests call
 * LuaHelper from compiled code as well and look at the tables, sprites and user data it changes.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Content.Scripting;

public class LuaHelperTests : HostTest
{
    public LuaHelperTests()
    {
        // Set before the host starts, so that whatever the chunks load is looked for in the
        // content folder beside the tests.
        Folders.Use(Path.GetTempPath(), Path.Combine(AppContext.BaseDirectory, "content"));
        // These are globals because each chunk runs as a function of its own. One case below
        // clears `int` and loads the module again to see it return.
        Start("helper, engine, int = host.LuaHelper, host.Hushery.Engine, host.int");
    }

    /// <summary>
    /// Results are compared as the script prints them, with blanks between: floats keep their `.0`,
    /// a missing value is `nil`, and an empty string leaves a bare blank, as in 'a/b.png '.
    /// ParseImageUrl cuts at the last question mark, so 'a?b?c' gives 'a?b' and 'c'. DayPassAdd
    /// keeps the first value for a key, so the second call changes nothing.
    /// </summary>
    [Theory]
    [InlineData("return helper.ParseImageUrl('a?b?c')", "a?b c")]
    [InlineData("return helper.ParseImageUrl('a/b.png')", "a/b.png ")]
    [InlineData("return helper.ParseHtmlString('#FF0000').G, helper.ParseHtmlString('#nonsense').G", "0.0 1.0")]
    [InlineData("helper.DayPassAdd(1, 'first') helper.DayPassAdd(1, 'second') return helper.DayPassDic[1]", "first")]
    [InlineData("local map = helper.CreateDictionaryInstance(int, int) map[3] = 4 return map[3], #helper.CreateArrayInstance(int, 5), #helper.CreateListInstance(int)", "4 5 0")]
    [InlineData("helper.CreateCallbackDelegate(helper, 'DayPassTypAdd', int, host.string)(2, 'key_pass') return helper.DayPassTypeDic[2]", "key_pass")]
    [InlineData("package.loaded.GameMain, int = nil helper.CreateActionDelegate(host.LuaManager.Instance, 'LoadScript', host.string)('GameMain') return int ~= nil", "true")]
    [InlineData("return helper.CreateActionDelegate(host.LuaManager.Instance, 'TestHotfix', nil) ~= nil, helper.LoadSprite('no such file', 0)", "true nil")]
    [InlineData("return helper.GetType('Hushery.Game', 'UIBinding') == host.UIBinding, helper.GetType('Other', 'UIBinding'), helper.GetType('System.Private.CoreLib', 'System.IO.File')", "true nil nil")]
    [InlineData("return helper.SkeletonMaterial.Shader.Name", "Skeleton/Default")]
    [InlineData("local thing = engine.SceneObject.WithRect('A') return helper.AddSkeletonGraphic(thing) == helper.AddSkeletonGraphic(thing), helper.AddBoneFollowerGraphic(thing) == thing:Get(engine.BoneFollower)", "true true")]
    [InlineData("local item = helper.GetBookItem().Transform return helper.GetComponent(item, 'Caption/Title', engine.Label).SceneObject.Name, helper.GetComponent(item, 'Gone', engine.Label)", "Title nil")]
    [InlineData("local frame = engine.SceneObject.WithRect('A'):AddComponent(host.UIFrame) return frame:Get('B'), host.UIConfigLegacy(frame.Transform, nil):Get('C', true), frame.SceneObject:AddComponent(host.UIDepth).order", "nil nil 1")]
    [InlineData("return host.Framework.GameSettings.c_renderFPS > 0, host.Framework.AndroidUtils.CAMERA, host.AndroidHelper.ReadAssetFileBytes(''), host.TableMgr() ~= nil, host.HasBuyProductItem().myOrderId", "true android.permission.CAMERA nil true ")]
    [InlineData("host.CRoutineManager.Instance:UpdateLogic(1) local manager = host.UpdateManager host.patch(host.UI.UIBubbleItem_Left, 'SetData', function() end) host.patch(host.UI.UIBubbleItem_Left, 'get_size', nil) return manager ~= nil, host.StartRoutineTool ~= nil, #host.DeviceIdCreaterHelper.Instance:GetDeviceId(true) >= 0", "true true true")]
    [InlineData("return helper.is_Null(nil), helper.is_Null(false), helper.is_Null('')", "true false false")]
    [InlineData("local rect = engine.SceneObject.WithRect('A').Transform helper.SetUISize(rect, 50, 80) return helper.UnSafeAreaNotFit(nil, rect, 1, 1), rect.Rect.Width, rect.Rect.Height", "0 50.0 80.0")]
    public void Give(string chunk, string results) => Assert.Equal(results, Print(chunk));

    /// <summary>
    /// Each chunk has to raise a ScriptException, and a telling part of its message is compared.
    /// The limits lie close by: a clip of width 0 has no size, one that starts at -1 leaves the
    /// texture, and 1 &lt;&lt; 20 squared is 2^40 pixels, more than an int can count.
    /// </summary>
    [Theory]
    [InlineData("helper.MakeGenericActionType(int, int, int, int)", "at most 3")]
    [InlineData("helper.CreateActionDelegate(helper.CreateListInstance(int), 'Clear')", "not open to scripts")]
    [InlineData("helper.CreateActionDelegate(host.LuaManager.Instance, 'Finalize')", "no instance method Finalize")]
    [InlineData("helper.CreateActionDelegate(engine.Tweens, 'Clear')", "no static method Clear")]
    [InlineData("helper.Texture2dClipper(engine.Texture(4, 4), 0, 0, 0, 2)", "can't measure 0 x 2")]
    [InlineData("helper.Texture2dClipper(engine.Texture(4, 4), 0, -1, 2, 2)", "leave the texture")]
    [InlineData("engine.Texture(1 << 20, 1 << 20)", "can't measure")]
    public void Refuse(string chunk, string reason) => Assert.Contains(reason, Failure(chunk));

    [Fact]
    public void EveryItemTemplateCanBeFilledAndClicked()
    {
        // Seven kinds with one click each give 7. Each template is copied before it is filled, and
        // the second argument of assert names the kind whose part is missing.
        Assert.Equal("7", Print("""
            local clicks = 0
            for _, kind in ipairs({ 'Book', 'Story', 'BookRank', 'Icon', 'Rank', 'BookMain', 'BookType' }) do
                local parts = helper.GetComponent(helper.Instantiate(helper['Get' .. kind .. 'Item'](), nil).Transform, host.UIBinding)
                assert(parts:Get('Picture', engine.Image) and parts:Get('Title', engine.Label), kind)
                helper.AddClick(parts:Get('Button', engine.Button), function() clicks = clicks + 1 end)
                parts:Get('Button', engine.Button).Clicked:Invoke()
            end
            return clicks
            """));
    }

    [Fact]
    public void AnUnloadedPictureTakesItsTextureAlong()
    {
        var texture = new Texture(2, 2);
        var sprite = Sprite.FromTexture(texture);
        // Null must be accepted without an exception, as a picture that failed to load is null.
        LuaHelper.UnloadSprite(null);
        LuaHelper.UnloadSprite(sprite);
        // Objects are destroyed by the frame, so their end is checked after a step.
        Loop.Step(0.016f);
        Assert.False(sprite.Exists() || texture.Exists());
    }

    [Fact]
    public void AShopReplyIsKeptBeforeItIsAnnounced()
    {
        (object?, int?) heard = default;
        // The listener reads the stored record at the moment it is called. Were the event sent
        // before the reply was stored, the code would be null instead of 200.
        EventDispatcher.AddMessageListener(EventEnum.GetuserpaymallidStatChack, note => heard = (note!.Data, UserDataManager.Instance.Getuserpaymallid?.code));
        Print("""helper.SaveGetuserpaymallid('{"code":200,"msg":"","data":{}}', 2)""");
        Assert.Equal((2, 200), heard);
    }

    /// <summary>
    /// The text is compared without regard to case and also picks a genre. 'ROM' finds book 1 by
    /// its name and genre 5 finds books 1 and 2, with book 1 listed once; '15' does not count as 5.
    /// '(*' is taken literally, not as a pattern, and finds no genre, hence -1. An empty text
    /// matches all three books.
    /// </summary>
    [Theory]
    [InlineData("ROM", 5, "1 2")]
    [InlineData("(*", -1, "3")]
    [InlineData("", 1, "1 2 3")]
    public void ASearchFindsNamesAndOneGenre(string text, int genre, string books)
    {
        // Without a table of books the search gives null, not an empty list.
        Assert.Null(LuaHelper.SearchBook(text, null));
        JsonDTManager.Instance.serJsonDataTable = new()
        {
            book = [new() { id = 1, bookname = "From Afar", search_type = "5" }, new() { id = 2, bookname = "Tarts", search_type = "x,5" }, new() { id = 3, bookname = "(*)", search_type = "15" }],
        };

        Assert.Equal(books, string.Join(' ', LuaHelper.SearchBook(text, null)!.Select(book => book.id)));
        Assert.Equal(genre, LuaHelper.typeIndex);
    }

    [Fact]
    public void OnlyThePartsThatAReplyBringsGetItsVersions()
    {
        var tables = JsonDTManager.Instance;
        // Book 7 starts with version 1 for both the book and its chapters, so each can be seen to
        // change or stay.
        tables.serJsonDataTable = new() { version = [new() { book_id = 7, book_version = 1, chapter_version = 1 }] };
        // The reply names version 2 for both parts but brings chapter data alone.
        var data = JsonHelper.ObjectToJson(new BookJDTFormSever { info = new() { book_version = 2, chapter_version = 2 }, chapter_version = [new() { bookid = 7, chapter = 3 }] });

        // A reply whose code is not 200 must leave the tables as they were, although its data
        // could be read.
        LuaHelper.SaveBookJDTFormSever(7, $$"""{"code":500,"msg":"","data":{{data}}}""");
        Assert.Null(tables.GetJDTChapterInfo(7, 3));

        LuaHelper.SaveBookJDTFormSever(7, $$"""{"code":200,"msg":"","data":{{data}}}""");
        Assert.NotNull(tables.GetJDTChapterInfo(7, 3));
        // The book's version stays 1 because no book data came with the reply. Raising it would
        // mark data as current that was never received.
        Assert.Equal((1, 2), (tables.GetJDTVersionInfo(7)!.book_version, tables.GetJDTVersionInfo(7)!.chapter_version));
    }
}
