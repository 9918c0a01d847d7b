/*
 * Starts clients one after another on the same data folder and compares what each finds there:
 * device id, account, picture, stored values and fetched content. Between runs the tests damage
 * files, kill the program or leave remains behind. Ids are read from process-wide instances, so
 * they must be read while the client that set them still runs. Only one program can hold the
 * folder, so a run has to end before the next begins.
 */
using System.Security.Cryptography;
using Hushery.Desktop;
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration;

/// <summary>What stays on the device from one start to the next.</summary>
public sealed class RestartTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("device").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ARestartKeepsDeviceAccountAndPicture()
    {
        var (device, account) = Start(folder, isFirst: true);
        Assert.Equal((device, account), Start(folder, isFirst: false));

        // A new data folder on the same machine counts as a new device with a new account.
        var elsewhere = Path.Combine(folder, "elsewhere");
        var (otherDevice, otherAccount) = Start(elsewhere, isFirst: true);
        Assert.NotEqual(device, otherDevice);
        Assert.NotEqual(account, otherAccount);
    }

    [Theory]
    [InlineData("store.db")]
    [InlineData("keys/*.xml")]
    [InlineData("device-ids.json")]
    public void ADamagedFileNeverCostsTheAccount(string name)
    {
        // Nothing is damaged yet; this run creates the files and the ids that later runs must give
        // back.
        var first = LogIn();
        // Gone, cut to half its length, and random bytes of the same length. They are applied in
        // turn to the same folder, with a login after each.
        Action<string>[] damages =
        [
            File.Delete,
            file => File.WriteAllBytes(file, File.ReadAllBytes(file).AsSpan(0, (int)Files.Size(file) / 2)),
            file => File.WriteAllBytes(file, RandomNumberGenerator.GetBytes((int)Files.Size(file))),
        ];
        foreach (var damage in damages)
        {
            // Exactly one file must match, so this also shows that the login before has put a
            // deleted file back.
            damage(Assert.Single(Directory.GetFiles(Path.Combine(folder, "persistent"), name)));
            Assert.Equal(first, LogIn());
        }

        (string Device, string Account) LogIn()
        {
            using var client = new RunningClient(sharedFolder: folder);
            // Device and account are known when the loading state begins, so the library isn't
            // awaited. After 300 frames the test fails with the log.
            for (var frame = 0; CGameStateMgr.Instance.currentStateName != nameof(CLoadingState); frame++)
            {
                Assert.True(frame < 300, client.Lines.ToString());
                client.Step();
            }
            return (GameHttpNet.Instance.UUID, UserDataManager.Instance.Trelvanid);
        }
    }

    [Fact]
    public void ServicesThatLostTheirStoreLetTheDeviceInAgain()
    {
        var (device, account) = Start(folder, isFirst: true);
        // The first run has ended, so nothing holds the file. Only the services' store is spoilt;
        // the device's own data stays whole, which is why the device id survives and the account
        // doesn't.
        Files.WriteText(Path.Combine(folder, "services/services.db"), "This is no database, and never was one.");

        var again = Start(folder, isFirst: false);

        Assert.Equal(device, again.Device);
        Assert.NotEqual(account, again.Account);
    }

    /// <summary>
    /// Both runs must be killed, and both early: 5 seconds after the library still counts as early,
    /// 65 don't. One orderly end among the two is enough to keep the content.
    /// </summary>
    [Theory]
    [InlineData(0, true, 0, true, true)]
    [InlineData(5, true, 5, true, true)]
    [InlineData(0, false, 0, true, false)]
    [InlineData(0, true, 0, false, false)]
    [InlineData(5, true, 5, false, false)]
    [InlineData(0, true, 65, true, false)]
    public void AfterTwoRunsThatDiedEarlyAllContentIsFetchedAnew(int firstSeconds, bool isFirstKilled, int secondSeconds, bool isSecondKilled, bool isFetched)
    {
        using var first = new RunningClient(sharedFolder: folder);
        first.SeesTheEnd();
        first.Step();
        // A value of the player's, to show that fetching content anew leaves the storage alone.
        KeyValueStore.SetText("the player's", "own");
        var account = UserDataManager.Instance.Trelvanid;

        // The run before only fills the folder and ends in order. The parameters called first and
        // second therefore apply to the clients named second and third, and the fourth is the one
        // examined.
        using var second = first.Restart(isKilled: false);
        using var third = End(second, firstSeconds, isFirstKilled);
        using var fourth = End(third, secondSeconds, isSecondKilled);
        fourth.SeesTheEnd();

        Assert.Equal(isFetched, fourth.Lines.ToString().Contains("All content is fetched anew"));
        string[] fetched = ["/resources/common/android/", "/resources/datatable/android/", "/tables/", "/resources/image/book_loading/"];
        // All four kinds of content are asked for again, or none of them.
        Assert.All(fetched, folder => Assert.Equal(isFetched, fourth.Services.Requests.Any(request => request.Path.StartsWith(folder))));
        Assert.Equal((account, "own"), (UserDataManager.Instance.Trelvanid, KeyValueStore.GetText("the player's")));

        // The seconds count from the library; without any the run ends before it.
        static RunningClient End(RunningClient client, int seconds, bool isKilled)
        {
            // Long enough for the loading form to show, too short for the library.
            client.Run(0.2f);
            Assert.NotNull(LaunchLoadingForm.Current);
            if (seconds > 0)
            {
                client.SeesTheEnd();
                client.Pass(seconds);
                // As the storage does of itself after a while.
                KeyValueStore.Flush();
            }
            return client.Restart(isKilled: isKilled);
        }
    }

    [Fact]
    public void WhatAKilledProgramWasWritingIsGoneAtTheNextStart()
    {
        // Remains of a half-written storage file and of a half-loaded bundle.
        string[] left = [Path.Combine(folder, "persistent/VITAL0.abc.unfinished"), Path.Combine(folder, "cache/bundles/a@1.abc.part")];
        foreach (var file in left)
            Files.WriteText(file, "half");
        using var client = new RunningClient(sharedFolder: folder);
        // No step has run yet: creating the client is enough to remove them.
        Assert.DoesNotContain(left, File.Exists);
    }

    [Fact]
    public void OnlyTheOwnerCanEnterTheDataFolderAlsoAnOldOne()
    {
        if (OperatingSystem.IsWindows())
            return;
        // Opens the folder to group and others for reading and entering (755). A temporary folder
        // starts as 700 on Unix, so without this the check below would prove nothing.
        File.SetUnixFileMode(folder, (UnixFileMode)0b111_101_101);
        using var client = new RunningClient(sharedFolder: folder);
        Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(folder));
    }

    [Fact]
    public void WhereRealServersAreSetTheOrdinaryScenarioHasAFolderOfItsOwn()
    {
        // Puts an account into the folder itself, which the scenario must then not find.
        Start(folder, isFirst: true);
        using var client = new RunningClient(Scenario.Find("normal")!, folder, settings: """ "game":{"host":"https://real.example"}, """);
        Assert.Equal(Path.Combine(folder, "scenarios", "normal", "persistent"), Folders.PersistentData);
        Assert.Empty(client.Services.Publisher.Accounts);
        // The scenario talks to its local services even though the settings name another host.
        Assert.StartsWith(client.Services.Address, GameHttpNet.Instance.GameUrlHead);
    }

    [Fact]
    public void ASecondProgramLeavesTheDataAlone()
    {
        using var client = new RunningClient(sharedFolder: folder);
        // The running client holds the folder, so a second setup on it must fail.
        Assert.Contains("already running", Assert.Throws<StartException>(() => new ClientSetup(folder, null)).Message);
    }

    [Fact]
    public void ReloadingTheSceneRenewsTheCameraOnly()
    {
        using var client = new RunningClient(sharedFolder: folder);
        client.SeesTheEnd();
        var before = Scenes.Roots.Select(root => root.SceneObject).ToArray();
        GlobalBehaviour.ShareInstance()!.ReloadGameScene();
        // Reloading takes back the finished login at once, before any frame has run.
        Assert.False(DataCenter.GetFlow(FlowType.LOGIN).GetDone());
        client.Run(0.5f);

        var after = Scenes.Roots.Select(root => root.SceneObject).ToArray();
        // Objects are compared as instances, so a renewed camera counts as one gone and one new,
        // though the name is the same.
        Assert.Equal("Main Camera", Assert.Single(after.Except(before)).Name);
        // The pool makes itself a new place when it is next asked.
        Assert.Equal(["Main Camera", "Pool"], before.Except(after).Select(root => root.Name).Order());
    }

    /// <summary>
    /// One complete run up to the library, ended before it returns. Pass false for isFirst only if
    /// an earlier run used the same folder.
    /// </summary>
    private static (string Device, string Account) Start(string folder, bool isFirst)
    {
        using var client = new RunningClient(sharedFolder: folder);
        // The picture has to be checked while the loading form is up, so before the library is
        // awaited.
        client.Run(0.2f);
        // The first run fetches the picture; later ones begin with it.
        Assert.Equal(!isFirst, LaunchLoadingForm.Current!.LoadingBG.Sprite!.Name == DownloadMgr.LoadImgPath);
        client.SeesTheEnd();
        // One account after a restart too: the device was recognised and no second account was
        // made.
        Assert.Single(client.Services.Publisher.Accounts);
        return (GameHttpNet.Instance.UUID, UserDataManager.Instance.Trelvanid);
    }
}
