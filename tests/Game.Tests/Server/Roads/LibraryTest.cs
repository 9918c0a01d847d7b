/*
 * Builds a small library in a temporary folder, starts a client on it and logs the player in
 * before the test itself runs. The helpers then do what the game's scripts do: they post a call,
 * wait for the reply and hand it to UserDataManager. Server and client therefore keep separate
 * balances, which AssertBalances compares with the same expected numbers. Table data is there only
 * after LoadArchive, and the spoken lines of a chapter after FetchLines.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Server.Roads;

/// <summary>A library of one book with two chapters, and a started client. Tests make the calls that scripts make in the game.</summary>
public abstract class LibraryTest : IDisposable
{
    protected const int Book = 3;
    /// <summary>
    /// Serves both as the request path that tests count and, appended to the served folder, as the
    /// file's place on disk. The leading slash is needed for both.
    /// </summary>
    protected const string ArchivePath = "/tables/100.json.gz";

    private const string Archive = """
        {
          "version": [{"book_id":3,"book_version":1,"chapter_version":1,"dialog_version":1}],
          "book": [{"id":3,"bookname":"Tides","chaptercount":2,"chapteropen":2}],
          "chapter": [
            {"bookid":3,"chapter":1,"chapterstart":1,"chapterfinish":5,"rewardamount":2},
            {"bookid":3,"chapter":2,"chapterstart":6,"chapterfinish":8,"payamount":3}]
        }
        """;

    private const string FirstChapter = """
        [{"dialogid":1,"next":2,"dialog":"Ebb."},
         {"dialogid":2,"trigger":1,"selection_num":2,"selection_1":"Wait","next_1":3,"selection_2":"Go","next_2":5},
         {"dialogid":3,"trigger":1,"selection_num":2,"selection_1":"Walk","next_1":5,"selection_2":"Row","next_2":4,"requirement2":12},
         {"dialogid":4,"next":5}, {"dialogid":5}]
        """;

    private readonly string served = Directory.CreateTempSubdirectory("served").FullName;

    protected LibraryTest()
    {
        // The archive is named without its leading slash, as tables/100.json.gz. The space between
        // the last two braces keeps them from being read as the end of an interpolation.
        Files.WriteText(served + "/versions.json", $$"""{"archive":"{{ArchivePath[1..]}}","books":{"3":"77"} }""");
        GZipUtils.CompressToFile(Archive, served + ArchivePath);
        GZipUtils.CompressToFile(FirstChapter, served + "/resources/dialog/3/1.json.gz");
        GZipUtils.CompressToFile("""[{"dialogid":6,"next":7}, {"dialogid":7,"next":8}, {"dialogid":8}]""", served + "/resources/dialog/3/2.json.gz");

        // The sample's comments are about another book of the same id.
        var server = served + "/server";
        Files.WriteText(server + "/comments.json", """{"books":[]}""");
        // CopyTo without an overwrite flag throws if the target exists, so the comments file
        // written just above has to be left out here.
        foreach (var file in new DirectoryInfo(new LocalServerOptions().ServerFolder).GetFiles().Where(file => file.Name != "comments.json"))
            file.CopyTo(Path.Combine(server, file.Name));
        Client = new GameClient(served, server);
        Begin();
    }

    private protected GameClient Client { get; }

    protected static GameHttpNet Net => GameHttpNet.Instance;
    protected static UserDataManager User => UserDataManager.Instance;
    protected static JsonDTManager Table => JsonDTManager.Instance;
    protected static int PlayerId => int.Parse(User.UserData.UserID);

    public void Dispose()
    {
        // The client goes first, since it works on the folder that is deleted next.
        Client.Dispose();
        Directory.Delete(served, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Flushes the key-value store before the client starts anew, so that pending values are
    /// written by then. The version request and the login are then repeated as at a first start.
    /// </summary>
    protected void Restart()
    {
        KeyValueStore.Flush();
        Client.StartAnew();
        Begin();
    }

    protected void LoadArchive(bool isSound = true)
    {
        // Null stands for "not answered yet", which lets the wait below tell a running load from
        // one that ended with false.
        bool? mayGoOn = null;
        DownloadMgr.Instance.StartRoutine(ABSystem.ui.jsonDataTable.DoLoadBundleConfig("config", outcome => mayGoOn = outcome, null));
        Client.Until(() => mayGoOn != null);
        Assert.Equal(isSound, mayGoOn);
    }

    protected void FetchLines(int chapter)
    {
        // The version reply is stored before the download is asked for, and the method returns
        // only once the download's callback has run.
        User.bookJDTFormSever = Client.Reply<BookJDTFormSever>(done => Net.GetBookVersionInfo(Book, chapter, done));
        var hasEnded = false;
        ABSystem.ui.DownloadBookDialogZip(Book, chapter, () => hasEnded = true);
        Client.Until(() => hasEnded);
    }

    protected BuyChapterResultInfo Open(int chapter)
    {
        var opened = JsonHelper.JsonToObject<HttpInfoReturn<BuyChapterResultInfo>>(Post("api_buyChapter", chapter, ("is_use_prop", 0)))!.data!;
        // The reply changes nothing in the user data by itself. Without this copy the client's
        // keys and diamonds would lag behind the server's in AssertBalances.
        User.ResetKeysAndDiamonds(opened.bkey, opened.diamond, true);
        return opened;
    }

    protected SaveStep Step(int chapter, int line, int option = 0)
    {
        // SetSendPlayerProgress fills SaveStepInfo from the raw reply, and the result returned
        // below is read from there. An option of 0 is sent for lines without a choice.
        User.SetSendPlayerProgress(Post("api_saveStep", chapter, ("dialogid", line), ("option", option)));
        User.OptionCostResultMoneyReset();
        return User.SaveStepInfo!.data!;
    }

    /// <summary>At both ends.</summary>
    protected void AssertBalances(int keys, int diamonds)
    {
        Assert.Equal(new Amounts(keys, diamonds), Client.Services.Game.Balances(PlayerId));
        Assert.Equal((keys, diamonds), (User.UserData.KeyNum, User.UserData.DiamondNum));
    }

    /// <summary>
    /// Puts the DownloadMgr component in place for LoadArchive, and stores the version reply before
    /// the login is made.
    /// </summary>
    private void Begin()
    {
        new SceneObject(nameof(DownloadMgr)).AddComponent<DownloadMgr>();
        User.versionInfo = Client.Reply<VersionInfo>(done => Net.GetVersion((_, reply) => done(reply)));
        Client.LogIn();
    }

    /// <summary>
    /// Waits for the raw reply text. The form starts with book and chapter, followed by the given
    /// fields in their order.
    /// </summary>
    private string Post(string call, int chapter, params (string Name, int Value)[] fields)
    {
        OrderedDictionary<string, string?> form = new() { ["bookid"] = $"{Book}", ["chapterid"] = $"{chapter}" };
        Array.ForEach(fields, field => form[field.Name] = $"{field.Value}");
        return Client.Reply(done => Net.Post(call, form, (_, reply) => done(reply)));
    }
}
