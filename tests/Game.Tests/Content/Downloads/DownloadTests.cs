/*
 * Tests the download queue against a local server whose replies can be cut, held, refused or left
 * silent. Fetch asks for one archive at a fixed target, RunQueue drives frames until the queue is
 * through, and the tests compare the requests made, the bytes on disk and the version text beside
 * the file. That text, at the target's path plus ".txt", is what makes a file count as current.
 * Later tests turn to pictures, which are decoded after their transfer and may give way to other
 * files when they stall.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Server;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Content.Downloads;

public sealed class DownloadTests : IDisposable
{
    private const string Archive = "/tables/all.json.gz";
    private const string LaunchPicture = "/resources/image/book_loading/0.jpg";

    /// <summary>
    /// The bytes run from 1 to 251 and start over, so none is zero. The byte at 50,000 is 52 and
    /// not 1 as at the start, so a resumed half written from the wrong place shows in a comparison.
    /// </summary>
    private static readonly byte[] Content = [.. Enumerable.Range(0, 100_000).Select(i => (byte)(i % 251 + 1))];
    /// <summary>
    /// TooLarge has one character more than the largest size allowed for an entry.
    /// </summary>
    private static readonly PreparedReply Down = PreparedReply.Status(503), Short = PreparedReply.EndsEarly,
        TooLarge = PreparedReply.Rewritten(_ => new string('0', (int)BundleFormat.MostEntryBytes + 1));

    /// <summary>The first replies; where each request began; how many bytes arrive; what the player reads.</summary>
    private static readonly Dictionary<string, (PreparedReply[] Replies, int[] Offsets, int Bytes, string? Alert)> Cases = new()
    {
        ["whole"] = ([], [0], 100_000, null),
        ["moved"] = ([PreparedReply.Redirect(Archive + "?moved")], [0, 0], 100_000, null),
        ["early ends count no try"] = ([Short, Short, Short, Short], [0, 50_000, 75_000, 87_500, 93_750], 100_000, null),
        ["another range"] = ([Short, PreparedReply.Status(206, "first", ("Content-Range", "bytes 0-4/100000"))], [0, 50_000, 0], 100_000, null),
        ["another file's range"] = ([Short, PreparedReply.Status(206, "other", ("Content-Range", "bytes 50000-50004/50005"))], [0, 50_000, 0], 100_000, null),
        ["range ignored"] = ([Short, PreparedReply.RangeIgnored], [0, 50_000], 100_000, null),
        ["two errors"] = ([Short, Down, Down], [0, 50_000, 50_000, 50_000], 100_000, null),
        ["no length counts no try"] = ([Down, PreparedReply.NoLength, Down, PreparedReply.NoLength], [0, 0, 0, 0, 0], 100_000, null),
        ["never a length"] = ([.. Enumerable.Repeat(PreparedReply.NoLength, 3)], [0, 0, 0], 0, DownloadMgr.UnstableNetworkText),
        ["too large"] = ([.. Enumerable.Repeat(TooLarge, 3)], [0, 0, 0], 0, DownloadMgr.UnstableNetworkText),
        ["three errors"] = ([Down, Down, Down], [0, 0, 0], 0, DownloadMgr.UnstableNetworkText),
        ["three errors after half"] = ([Short, Down, Down, Down], [0, 50_000, 50_000, 50_000], 50_000, DownloadMgr.UnstableNetworkText),
    };

    private readonly string served = Directory.CreateTempSubdirectory("served").FullName;
    private readonly GameClient client;
    private readonly DownloadMgr downloads;

    public DownloadTests()
    {
        client = new GameClient(served);
        downloads = new SceneObject("Downloads").AddComponent<DownloadMgr>();
        GameHttpNet.Instance.AssetBundleAddress = client.Services.Address;
        UserDataManager.Instance.ResVersion = "r1";
        Files.WriteBytes(served + Archive, Content);
    }

    public static TheoryData<string> CaseNames => [.. Cases.Keys];

    /// <summary>
    /// Where the archive is written; its version lies beside it with ".txt" added.
    /// </summary>
    private static string Target => GameUtility.WritablePath + "cache/all.json.gz";

    /// <summary>
    /// Runs one download through the replies of a named case. In "two errors" the first reply ends
    /// at 50,000 bytes, two 503s are each followed by a request from 50,000, and the fourth request
    /// brings the rest. In "early ends count no try" each reply gives half of what is missing, so
    /// the requests start at 0, 50,000, 75,000, 87,500 and 93,750.
    /// </summary>
    [Theory]
    [MemberData(nameof(CaseNames))]
    public void AFileCountsAsCurrentOnlyWhenItCameWhole(string name)
    {
        var (replies, offsets, bytes, alert) = Cases[name];
        // The old file is twice as long as the new one and full of zeros, so a tail left behind
        // would be noticed. It must not be taken for a part to resume either: the first request
        // starts at 0.
        Files.WriteBytes(Target, new byte[200_000]);
        Files.WriteText(Target + ".txt", "old");
        Prepare(Archive, replies);
        var completions = 0;

        var task = Fetch("new");
        task.AddComplete(() => completions++);
        RunQueue();

        // A request from the start carries no Range header, which the comparison sees as empty
        // text.
        Assert.Equal(offsets.Select(offset => offset > 0 ? $"bytes={offset}-" : ""), client.Services.Requests.Select(request => request.Header("Range")));
        Assert.Equal(alert, client.NetworkAlert?.txtTips.Text);
        // A failed task still completes once if it has received bytes. One that has received none
        // does not complete; it waits for the player to answer the alert.
        Assert.Equal((bytes, bytes > 0 ? 1 : 0, alert != null), (task.downloadedBytes, completions, task.strError != null));
        // After a failure no version may remain, neither the old nor the new, since the file on
        // disk is no longer whole.
        Assert.Equal(alert == null ? "new" : "", CFileManager.ReadFileString(Target + ".txt"));
        Assert.Equal(alert == null ? 0 : 1, client.LogLines.Count(line => line.Contains(Archive)));
        // The three prepared failures are used up by now, so the press on the alert meets the
        // regular file and the handler is called at last.
        if (bytes == 0)
        {
            client.NetworkAlert!.OnConnectNetworkClick();
            RunQueue();
            Assert.Equal((1, null), (completions, task.strError));
        }

        if (task.strError == null)
            Assert.Equal(Content, Files.ReadBytes(Target));
    }

    [Fact]
    public void AServerThatLimitsRequestsIsLeftAloneForAMoment()
    {
        long last = 0;
        // Refuses a request that comes less than 1000 ms after the one before. Refused requests
        // count as well, because the exchange stores the time on every call; trying again at once
        // would only be refused again. Null lets the server answer as usual.
        client.Services.ReplyTo = _ => Environment.TickCount64 - Interlocked.Exchange(ref last, Environment.TickCount64) < 1000 ? PreparedReply.Status(429) : null;
        foreach (var version in new[] { "1", "2" })
        {
            Fetch(version);
            RunQueue();
        }

        Assert.Null(client.NetworkAlert);
    }

    [Fact]
    public void OneAddressIsOneTaskAndACurrentFileIsNotFetchedAgain()
    {
        var first = Fetch("1");
        // Asking for the same address again while the task is open gives the same object and
        // raises its count to 2.
        Assert.Same(first, Fetch("1"));
        Assert.Equal((2, false), (first.GetRefCount(), downloads.IsCompleted()));
        RunQueue();

        var order = "";
        var again = Fetch("1");
        again.AddComplete(() => order += "completed");
        // For a current file this handler runs as soon as it is added, while the one from
        // AddComplete waits for the queue.
        again.AddSelfComplete(() => order += "downloaded ");
        Assert.Equal(("downloaded ", 1), (order, again.Progress()));
        RunQueue();
        Assert.Equal(("downloaded completed", 1), (order, client.Count(Archive)));

        // With the file gone its version text alone must not make it current, so version 1 is
        // fetched again.
        Files.Delete(Target);
        // Of these four each causes a request. Without a version there is nothing to compare, so
        // both nulls fetch, with an empty query.
        foreach (var version in new[] { "1", "2", null, null })
        {
            Fetch(version);
            RunQueue();
        }

        Assert.Equal(["1", "1", "2", "", ""], client.Services.Requests.Select(request => request.Query));
        Assert.Equal((true, 1), (downloads.IsCompleted(), downloads.GetProgress()));
    }

    /// <summary>
    /// Two targets for one address are two tasks. The first is stopped at its half to see the
    /// second wait, then its handler throws, and the second must still finish.
    /// </summary>
    [Fact]
    public void TransfersTakeTurnsAndAFailingHandlerCostsOnlyItsTask()
    {
        var rest = new TaskCompletionSource();
        // The old version text must be gone by the time half the file has arrived.
        Files.WriteText(Target + ".txt", "old");
        Prepare(Archive, PreparedReply.HalfUntil(rest.Task));
        var first = Fetch("1");
        first.AddComplete(() => throw new InvalidOperationException("Broken handler"));
        var second = downloads.Download(client.Services.Address + Archive, Target + "2", "2", 100_000, true, true);

        client.Until(() => first.Progress() == 0.5f);
        // Progress is the mean over both tasks: 0.5 and 0 give 0.25.
        Assert.Equal((0.25f, false), (downloads.GetProgress(), second.isDownload));
        Assert.False(Files.Exists(Target + ".txt"), "A kill at this moment would leave half a file that counts as current.");
        rest.SetResult();
        RunQueue();

        Assert.Equal(0, second.unDownloadNum);
        // The handler's exception is logged once and goes no further.
        Assert.Single(client.LogLines, line => line.Contains("Broken handler"));
    }

    [Fact]
    public void AWholeFileWhoseVersionCannotBeKeptCompletesAllTheSame()
    {
        var rest = new TaskCompletionSource();
        Prepare(Archive, PreparedReply.HalfUntil(rest.Task));
        var isCompleted = false;
        var task = Fetch("1");
        task.AddComplete(() => isCompleted = true);
        // Half of the file must be there before the version's path is blocked, so that the
        // obstacle meets the writing at the end and not the preparations at the start.
        client.Until(() => task.Progress() == 0.5f);

        // It refuses the version as a full disk does.
        Files.CreateFolder(Target + ".txt");
        rest.SetResult();
        RunQueue();
        // The file itself is whole, so the task counts as a success; a line in the log is the one
        // trace.
        Assert.Equal((true, null), (isCompleted, task.strError));
        Assert.Single(client.LogLines, line => line.Contains(Target));
    }

    [Fact]
    public void PicturesOfTheSameNameFromTwoFoldersAreTwoFiles()
    {
        // Both pictures are asked for twice, so the second round also shows that neither has
        // overwritten the other.
        string[] pictures = ["/resources/image/a/top.png", "/resources/image/b/top.png"], asked = [.. pictures, .. pictures];
        var read = new List<string?>();
        foreach (var picture in asked)
        {
            Files.WriteText(served + picture, picture);
            downloads.DownloadImage(client.Services.Address + picture).Read(Files.ReadText, read.Add);
            RunQueue();
        }

        Assert.Equal(asked, read);
        // The second round is served from disk, with no further request.
        Assert.All(pictures, picture => Assert.Equal(1, client.Count(picture)));
    }

    [Fact]
    public void TheStallCheckBreaksOffASilentRequest()
    {
        Prepare(Archive, PreparedReply.Silence);
        var task = Fetch("1");
        // The request must have reached the server, or there would be nothing silent to break off.
        client.Until(() => client.Count(Archive) == 1);

        var silent = task.webReq!;
        // Raising the waited time to the limit makes the check act now instead of after a real
        // wait.
        task.waitTime = task.TIME;
        task.CheckTimeOut();
        // Left alone, it would end after half a minute.
        Assert.Throws<HttpFailure>(silent.Connect);
        RunQueue();

        // The request was sent a second time and succeeded, so breaking off a silent one is not
        // reported as an error.
        Assert.Equal((40, 2, null, true), (task.TIME, client.Count(Archive), task.strError, task.isDone));
    }

    [Fact]
    public void AFileThatCannotBeOpenedIsReportedAndTriedAgain()
    {
        // A folder at the target's path keeps the file from being opened for writing.
        Files.CreateFolder(Target);
        Fetch("1");
        RunQueue();
        Assert.Equal("protocol error:500", client.NetworkAlert!.txtTips.Text);

        Directory.Delete(Target);
        // The press comes after the folder is gone, so the second try can write.
        client.NetworkAlert.OnConnectNetworkClick();
        RunQueue();
        Assert.Equal(Content, Files.ReadBytes(Target));
    }

    /// <summary>
    /// The picture is not on the server at first. Asking again after the failure must start a fresh
    /// task, and the handler of the lost one must stay silent.
    /// </summary>
    [Fact]
    public void APictureThatNeverCameIsAskedForAnew()
    {
        var isCompleted = false;
        var lost = downloads.DownloadImageWall("sea.png", "wide");
        lost.AddComplete(() => isCompleted = true);
        RunQueue();
        Assert.Equal(CTextManager.Instance.GetText(4015), client.NetworkAlert!.txtTips.Text);

        Files.WriteBytes(served + "/resources/image/image_wall/wide/sea.png", Content);
        downloads.DownloadImageWall("sea.png", "wide");
        RunQueue();
        Assert.Equal(Content, Files.ReadBytes(GameUtility.WritablePath + "cache/image_wall/wide/sea.png.jpg"));
        Assert.False(isCompleted);
    }

    [Fact]
    public void NoReaderGetsHalfAPicture()
    {
        // The served picture is a copy of a real one, so that LoadSprite can decode it once it is
        // whole.
        Files.WriteBytes(served + LaunchPicture, Files.ReadBytes(new LocalServerOptions().ServedFolder + "/resources/image/book_loading/1.jpg"));
        // The first request brings half and the next three fail, which uses up the task's tries
        // with half a picture on disk.
        Prepare(LaunchPicture, Short, Down, Down, Down);
        var task = downloads.DownloadBookCover(0);
        var requestsBefore = new List<int>();
        // Both readers wait on the same task. Each notes how many requests had been made when it
        // was served.
        for (var reader = 0; reader < 2; reader++)
            task.Read(file => LuaHelper.LoadSprite(file), _ => requestsBefore.Add(client.Count(LaunchPicture)));
        client.Until(() => requestsBefore.Count == 2);
        // Four requests failed and the fifth brought the whole picture; a lower number would mean
        // that a reader was served from the half.
        Assert.Equal([5, 5], requestsBefore);
    }

    [Fact]
    public void WhileAPictureIsDecodedLaterFilesWaitAndWhoGaveItUpHearsNothing()
    {
        // A large picture keeps the decoding busy long enough for the text to overtake it if the
        // order were not kept.
        Files.WriteBytes(served + "/resources/image/image_wall/wide/sea.png", new Texture(1000, 1000).EncodePng());
        var heard = "";
        foreach (var isGivenUp in new[] { false, false, true })
        {
            var picture = downloads.DownloadImageWall("sea.png", "wide");
            picture.ReadPicture(sprite => heard += $"{sprite?.Texture.Width} ");
            Fetch("1").AddComplete(() => heard += "text ");
            // Whoever gives the picture up gets no callback, while the text asked for after it
            // still arrives.
            if (isGivenUp)
                picture.DestroyHeld();
            RunQueue();
        }

        // Two rounds give picture, then text. The third gives the text alone.
        Assert.Equal("1000 text 1000 text text ", heard);
        // Three rounds need two requests, one for the picture and one for the archive, since later
        // rounds find both files current.
        Assert.Equal(2, client.Services.Requests.Count);
    }

    [Fact]
    public void WhileSomethingIsDecodedOtherFilesComeButNoneOverOneThatIsStillToBeRead()
    {
        using var decoded = new ManualResetEventSlim();
        Files.WriteBytes(served + LaunchPicture, Content);
        var slow = downloads.DownloadBookCover(0);
        // The first function blocks on the event, so the decoding lasts exactly as long as the
        // test wants.
        slow.Read(file =>
        {
            decoded.Wait();
            return file;
        }, file => file, _ => { });
        client.Until(slow.IsDone);

        var versions = new List<string>();
        var former = Fetch("1");
        former.AddComplete(() => versions.Add(Files.ReadText(Target + ".txt")));
        // The file has arrived, but its handler has to wait for the picture being decoded and has
        // not read it yet.
        client.Until(former.IsDone);
        // This is a newer version for the same target. Written too early, it would make the first
        // handler read "2".
        Fetch("2").AddComplete(() => versions.Add(Files.ReadText(Target + ".txt")));
        // Lets everything run that can, which gives a premature second transfer its chance before
        // the decoding is released.
        client.Settle();
        decoded.Set();
        RunQueue();
        Assert.Equal(["1", "2"], versions);
    }

    [Fact]
    public void AFileThatIsAboutToBeReplacedIsNotTakenForCurrent()
    {
        Fetch("1");
        RunQueue();
        var isFree = new TaskCompletionSource();
        // Blocks far more pool threads than there are processors, so that work the download hands
        // to the pool stays queued while the test looks.
        for (var i = 0; i < 4 * Environment.ProcessorCount; i++)
            ThreadPool.QueueUserWorkItem(_ => isFree.Task.Wait());
        // The task is started directly, without a frame, so that version 2 is on its way while
        // version 1 still lies on disk.
        downloads.StartDownload(Fetch("2"));

        // The disk still looks current for version 1 at this moment, but the file is about to be
        // replaced, so the answer must be no.
        var isTakenForCurrent = Fetch("1").isDone;
        isFree.SetResult();
        RunQueue();
        // The version asked for last is the one that must stay on disk.
        Assert.Equal((false, "1"), (isTakenForCurrent, Files.ReadText(Target + ".txt")));
    }

    [Fact]
    public void AFileThatIsAskedForAgainWhileAPictureIsDecodedHasNotFailed()
    {
        // Nine million pixels take a while to decode, and the next steps have to happen in that
        // time.
        Files.WriteBytes(served + LaunchPicture, new Texture(3000, 3000).EncodeJpeg());
        var picture = downloads.DownloadBookCover(0);
        picture.ReadPicture(_ => { });
        client.Until(() => picture.isDone);

        // The first request for the file is given up at once. A frame later it is asked for again,
        // and the abandoned task must not pass its end on to the new one as an error.
        Fetch("new").DestroyHeld();
        client.Frame();
        var again = Fetch("new");
        RunQueue();
        Assert.Equal((true, null), (again.isDone, again.strError));
        Assert.Equal(Content, Files.ReadBytes(Target));
    }

    /// <summary>
    /// The first picture gets no answer and would block the queue. After 6 s the text must pass,
    /// with both pictures still open, and the first picture must come with its second request.
    /// </summary>
    [Fact]
    public void APictureThatStandsStillLetsOtherFilesPass()
    {
        const string Picture = "/resources/image/image_wall/wide/sea.png";
        Files.WriteBytes(served + Picture, Content);
        Prepare(Picture, PreparedReply.Silence);
        var pictures = new[] { "sea.png", "shore.png" }.Select(name => downloads.DownloadImageWall(name, "wide")).ToArray();
        client.Until(() => client.Count(Picture) == 1);

        var text = Fetch("1");
        client.Frame(6);
        client.Until(text.IsDone);
        // Neither picture may count as finished just because another file went ahead.
        Assert.Equal((false, false), (pictures[0].isDone, pictures[1].isDone));

        client.Until(pictures[0].IsDone);
        Assert.Equal((null, 2), (pictures[0].strError, client.Count(Picture)));
    }

    /// <summary>
    /// Five unanswered requests are spread over three pictures: sea gets three, cliff and reef one
    /// each. A stalled picture goes back and is tried again in its turn, so sea arrives with its
    /// fourth request and cliff with its second. The frames of 10 s are what makes a silent request
    /// give way.
    /// </summary>
    [Fact]
    public void PicturesThatStandStillLetAllOthersPassAndComeInTheirTurn()
    {
        const string Folder = "/resources/image/image_wall/wide/";
        var arrived = "";
        Ask("sea", silences: 3);
        Ask("cliff", silences: 1);
        Ask("shore");
        AfterRequest(1, seconds: 10);
        AfterRequest(2, seconds: 10);
        AfterRequest(4);
        // Nobody waits for the same picture twice, but who asks for his again and again.
        Ask("foam", isRepeated: true);
        Ask("dune");
        AfterRequest(6);
        Ask("reef", silences: 1);
        AfterRequest(7, seconds: 10);
        // Waits by length alone, so a wrong order ends the wait as well and is then shown by the
        // comparison.
        client.Until(() => arrived.Length == "shore dune sea cliff foam reef ".Length);

        Assert.Equal("shore dune sea cliff foam reef ", arrived);
        // Cutting off the folder and the four characters of ".png" leaves the bare names in the
        // order of the requests.
        Assert.Equal(
            ["sea", "cliff", "shore", "sea", "dune", "sea", "reef", "sea", "cliff", "foam", "reef"],
            client.Services.Requests.Select(request => request.Path[Folder.Length..^4]));

        // Queues a picture whose first requests, as many as given, stay unanswered; the next one
        // gets the file.
        void Ask(string name, int silences = 0, bool isRepeated = false)
        {
            Files.WriteBytes($"{served}{Folder}{name}.png", Content);
            Prepare($"{Folder}{name}.png", [.. Enumerable.Repeat(PreparedReply.Silence, silences)]);
            var picture = downloads.DownloadImageWall(name + ".png", "wide");
            picture.isRepeated = isRepeated;
            picture.AddComplete(() => arrived += name + " ");
        }

        // Waits until exactly that many requests have arrived, then lets the given time pass in
        // one frame.
        void AfterRequest(int number, float seconds = 0)
        {
            client.Until(() => client.Services.Requests.Count == number);
            client.Frame(seconds);
        }
    }

    [Fact]
    public void OnASlowLineNoPictureIsAskedForTwice()
    {
        const string Picture = "/resources/image/image_wall/wide/sea.png";
        var answer = new TaskCompletionSource();
        Files.WriteBytes(served + Picture, Content);
        // The reply is held back and then comes complete, so the picture is merely slow.
        Prepare(Picture, PreparedReply.HeldUntil(answer.Task));
        var picture = downloads.DownloadImageWall("sea.png", "wide");
        downloads.DownloadImageWall("shore.png", "wide");
        client.Until(() => client.Count(Picture) == 1);

        // A second picture is waiting and 8 s pass, yet the request must be kept and its reply
        // used.
        client.Frame(8);
        answer.SetResult();
        client.Until(picture.IsDone);
        Assert.Equal(1, client.Count(Picture));
    }

    /// <summary>
    /// The stop falls at the moment the last bytes are read. The file is complete by then, so the
    /// task must end without an error and without a second request.
    /// </summary>
    [Fact]
    public void AFileThatIsStoppedAsItsLastBytesComeIsWhole()
    {
        var picture = downloads.DownloadImageWall("sea.png", "wide");
        var requests = 0;
        HttpTransport.Handler = new Sender(() =>
        {
            requests++;
            // The transfer is looked up when the body has been read, since it does not exist yet
            // when the handler is set.
            return new LastWord(() => picture.transfer!.Stop());
        });
        client.Until(picture.IsDone);
        Assert.Equal((null, 1), (picture.strError, requests));
    }

    /// <summary>
    /// Either the transfer breaks off halfway, or it comes whole but its bytes are no picture. Both
    /// must give code 1 without a picture, and no version may be left that would make the file
    /// current at the next launch.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALaunchPictureThatIsCutOrNoPictureIsReportedAndNotKept(bool isCut)
    {
        Files.WriteBytes(served + LaunchPicture, Content);
        Prepare(LaunchPicture, isCut ? [Short, Down, Down, Down] : []);
        (int, SpriteRefCount?)? result = null;

        downloads.DownloadLoadImg("1", (code, picture, _) => result = (code, picture));
        // The result is nullable so that a callback can be told from none at all.
        client.Until(() => result != null);

        Assert.Equal((1, null), result);
        Assert.Equal("", CFileManager.ReadFileString(DownloadMgr.LoadImgPath + ".txt"));
    }

    [Fact]
    public void NamesThatLeadOutOfTheirFolderAreRefused()
    {
        var address = client.Services.Address + Archive;
        // The four cases are a name that climbs out of its folder, an address without a file name,
        // a target outside, and a path with a null character.
        DownloadMgr.Task[] tasks =
        [
            downloads.DownloadImageWall("../../../UserData", "wide"),
            downloads.DownloadImage(client.Services.Address + "/tables/"),
            downloads.Download(address, client.Folder + "/outside", "1", 0, true, true),
            downloads.Download(address, Target + "\0", "2", 0, true, true),
        ];
        // The listing is taken before the queue runs, so a file created by a refused task would
        // stand out.
        var before = Directory.GetFiles(client.Folder, "*", SearchOption.AllDirectories);
        RunQueue();

        // A refused task has an error from the outset, an empty file name and nothing left to
        // download.
        Assert.All(tasks, task => Assert.Equal((0, true, ""), (task.unDownloadNum, task.strError != null, task.filename)));
        Assert.Empty(client.Services.Requests);
        Assert.Equal(before, Directory.GetFiles(client.Folder, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void DialogueIsFetchedFromWhereTheGameServerSaid()
    {
        // Until the game server has named a path there is no address to ask, and the result is
        // null.
        Assert.Null(downloads.DownloadBookDialog(7, 3));
        Files.WriteBytes(served + "/resources/dialog/7/3.json.gz", Content);
        UserDataManager.Instance.bookJDTFormSever = new()
        {
            data = new() { dialog_version = new() { path = client.Services.Address + "/resources/dialog", version = 12 } },
        };

        downloads.DownloadBookDialog(7, 3);
        RunQueue();

        // Version 12 becomes 1.5.7_12. It stands twice in the address and once in the text beside
        // the file.
        Assert.Equal("/resources/dialog/7/3.json.gz?1.5.7_12?1.5.7_12", Assert.Single(client.Services.Requests).Target);
        Assert.Equal("1.5.7_12", Files.ReadText(GameUtility.WritablePath + "cache/book/dialog/7/3.json.gz.txt"));
    }

    public void Dispose()
    {
        client.Dispose();
        Directory.Delete(served, recursive: true);
    }

    /// <summary>
    /// Address and target stay the same, so calls differ by version alone. Null stands for no known
    /// version.
    /// </summary>
    private DownloadMgr.Task Fetch(string? version) => downloads.Download(client.Services.Address + Archive, Target, version, 0, true, true);

    /// <summary>
    /// Replies are used in the order given, one for each request; after the last one the server
    /// answers normally.
    /// </summary>
    private void Prepare(string path, params PreparedReply[] replies)
    {
        foreach (var reply in replies)
            client.Services.Prepare(path, reply);
    }

    // Two transfers at most, each begun in one frame and completed in another, and a frame for the alert.
    private void RunQueue()
    {
        for (var i = 0; i < 5; i++)
        {
            client.Frame();
            // What a frame has started must end before the next one, or five frames would not be
            // enough on a slow machine.
            client.Until(() => PendingWork.Count == 0);
        }
    }

    /// <summary>
    /// Takes the server's place with an answer of status 200; the function is called for every
    /// request, so each gets a stream of its own and can be counted.
    /// </summary>
    private sealed class Sender(Func<Stream> body) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop) =>
            Task.FromResult(new HttpResponseMessage { Content = new StreamContent(body()) });
    }

    /// <summary>Acts as soon as all has been read.</summary>
    private sealed class LastWord(Action act) : MemoryStream(Content)
    {
        /// <summary>
        /// The action runs before the last bytes are handed on, so the reader learns of the stop
        /// together with them. A further read at the end returns 0 and calls the action again.
        /// </summary>
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop = default)
        {
            var count = await base.ReadAsync(buffer, stop);
            if (Position == Length)
                act();
            return count;
        }
    }
}
