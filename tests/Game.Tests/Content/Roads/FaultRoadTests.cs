/*
 * Damages cached files, replies and whole downloads, and checks what the next start fetches and
 * what the player is told. Most tests run the client to the end once, stop it, change files in the
 * data folder and start again on the same folder. Fetched lists the requests of the current client
 * alone, so it shows exactly what a fault has cost. Where replies are damaged instead, a message
 * and a button press stand between the failure and the next attempt.
 */
using System.Text;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Content.Roads;

public class FaultRoadTests : RoadTest
{
    private const string Unstable = DownloadMgr.UnstableNetworkText;

    [Theory]
    [InlineData(Tones)]
    [InlineData(TableIndex)]
    public void AKillInMidDownloadCostsThatDownload(string name)
    {
        var copy = Path.Combine(Temp, "killed");
        StartUntilHalfOf(name);
        // Half a file must have reached the disk before the copy is made. A bundle grows in a
        // ".part" file, whereas an index is written straight to its config file.
        Wait(() => name == Tones ? Parts(Data).Length > 0 : Files.Size(AbUtility.CacheFolder + "datatable/config") > 0);
        // As a kill does. The store's journal would come and go while the folder is copied.
        KeyValueStore.Abandon();
        Copy(Data, copy);
        // Whatever was requested besides the interrupted file is complete by now, because
        // StartUntilHalfOf waits for all other work. None of these bundles may be fetched again.
        string[] finished = [CommonIndex, .. Fetched.Where(other => other != name && other.EndsWith(".ab"))];

        // The start runs on the copy, taken while the first client was still alive, so nothing
        // that client does on quitting can tidy up the state under test.
        StartToTheEnd(data: copy);
        Assert.Single(Fetched, name);
        Assert.Empty(Fetched.Intersect(finished));
        Assert.Empty(Parts(copy));
        Client.LoggedNoError();

        static string[] Parts(string folder) => Directory.GetFiles(folder, "*.part", SearchOption.AllDirectories);
    }

    [Fact]
    public void DamagedBundlesAreFetchedAgainUnnoticed()
    {
        string[] bundles = [Tones, Tables, "assets/bundle/ui/library.ab"];
        StartToTheEnd();
        var files = bundles.Select(CachedFileOf).ToArray();
        Stop();

        // Three kinds of damage: one bit changed at the same length, the last 30 bytes cut off,
        // and the file missing altogether.
        var flipped = Files.ReadBytes(files[0]);
        flipped[flipped.Length / 2] ^= 1;
        Files.WriteBytes(files[0], flipped);
        Files.WriteBytes(files[1], Files.ReadBytes(files[1]).AsSpan(..^30));
        Files.Delete(files[2]);

        StartToTheEnd();
        // Comparing sorted lists also rules out a second request for the same bundle.
        Assert.Equal(bundles.Order(), Fetched.Order());
        Assert.DoesNotContain(Unstable, RunningClient.Text);
        Assert.All(ABSystem.ui.m_preLoadData, task => Assert.True(task.IsLoaded() && task.strError == null));
    }

    /// <summary>Each still parses with one bit flipped, but for the last.</summary>
    [Theory]
    [InlineData("common", "assets/bundle/lua/lua.asset")]
    [InlineData("common", "hash of assets/bundle/lua.ab")]
    [InlineData("common", "hash of assets/bundle/ui/library.ab")]
    [InlineData("common", "assets/bundle/ui/library/library.prefab")]
    [InlineData("common", "assets/bundle/ui/frame/tabbar.prefab")]
    [InlineData("common", "assets/bundle/ui/icons.ab")]
    [InlineData("datatable", "assets/bundle/bookpreview/icon.prefab")]
    [InlineData("datatable", "assets/bundle/data/common.ab")]
    [InlineData("datatable", "")]
    public void AFlippedBitInACachedIndexCostsADownload(string root, string where)
    {
        StartToTheEnd();
        var (file, common) = ($"{AbUtility.CacheFolder}{root}/config", ABSystem.ui.bundleCommon.resConfig!);
        // File hashes are looked up in the loaded index, since the test data can name only the
        // bundle. This has to happen while the client still runs.
        var text = where.StartsWith("hash of ") ? common.abFileMap[where["hash of ".Length..]].fileHashName : where;
        var index = Files.ReadBytes(file);
        // Flips the lowest bit in the middle of the first occurrence. "assets/bundle/ui/icons.ab"
        // has 25 characters, so offset 12 is hit and "bundle" becomes "bundld".
        index[index.AsSpan().IndexOf(Encoding.UTF8.GetBytes(text)) + text.Length / 2] ^= 1;
        Stop();
        Files.WriteBytes(file, index);

        StartToTheEnd();
        Assert.Contains(root == "common" ? CommonIndex : TableIndex, Fetched);
        Assert.DoesNotContain(Unstable, RunningClient.Text);

        // A third start proves that the fetched index was stored in place of the damaged one.
        StartToTheEnd();
        Assert.Empty(Fetched);
        Client.LoggedNoError();
    }

    [Fact]
    public void ABundleThatIsChangedOnItsWayIsFetchedOnceMoreAndThenWaitsForRetry()
    {
        const string Library = "assets/bundle/ui/library.ab";
        // Two spoiled replies use up the first try and its silent repetition. The third request,
        // made by Retry, gets the real bundle.
        Start(new Scenario("normal") { Replies = [(Library, PreparedReply.ChangedByte), (Library, PreparedReply.ChangedByte)] });
        Client.Sees(Unstable);
        Assert.Equal(2, Fetched.Count(name => name == Library));

        Client.Press("Retry");
        Client.SeesTheEnd();
        Assert.Equal(3, Fetched.Count(name => name == Library));
    }

    [Fact]
    public void AnArchiveThatIsDamagedTwiceIsToldOfAndFetchedByTryAgain()
    {
        StartToTheEnd();
        var archive = Fetched.Single(name => name.StartsWith("/tables/"));
        // The cached archive counts as the first damaged copy and the changed reply as the second.
        // Only then does the message appear, and the next download is intact.
        Files.WriteText(AbUtility.CacheFolder + Path.GetFileName(archive), "damaged");
        Start(new Scenario("normal") { Replies = [(archive, PreparedReply.ChangedByte)] });
        Client.Sees("The story library could not be loaded.");

        Client.Press("Try again");
        Client.SeesTheEnd();
        Assert.NotNull(JsonDTManager.Instance.GetJDTVersionInfo(1));
    }

    [Fact]
    public void ALibraryThatDoesNotOpenTwiceIsFetchedAnew()
    {
        var sample = new EditedSample(Temp);
        sample.Pack();
        var honest = Path.Combine(Temp, "honest");
        Copy(sample.Served, honest);
        // Renames an element so that the bundle is packed and downloaded without complaint but the
        // library cannot be opened from it.
        sample.Replace("bundle/UI/Library/Library.xml", "name=\"Body\"", "name=\"Trunk\"");
        sample.Pack();
        // Whoever changes files on their way leaves the versions alone: they come from the game server.
        File.Copy(Path.Combine(honest, "versions.json"), Path.Combine(sample.Served, "versions.json"), overwrite: true);

        // The message appears on both starts, although the second is served the honest files: with
        // unchanged versions the client still uses what it has stored. After the second failure it
        // drops that, and the start below fetches the library anew.
        foreach (var served in (string[])[sample.Served, honest])
        {
            Start(served: served);
            Client.Sees("The story library could not be loaded.");
            Device.Quit();
            Client.Step();
        }
        StartToTheEnd(served: honest);
    }

    [Fact]
    public void AnIndexThatDoesNotComeWaitsForRetry()
    {
        Start(Scenario.Find("content-down"));
        Client.Sees(Unstable);
        Client.Run(3);
        // Three attempts were made, and running on while the message is shown adds no fourth. The
        // table index is not asked for until the common one is there.
        Assert.Equal([CommonIndex, CommonIndex, CommonIndex], Fetched);

        Client.Press("Retry");
        Client.SeesTheEnd();
    }

    [Fact]
    public void ABundleThatDoesNotComeIsAnnouncedOnceAndTriedUntilItDoes()
    {
        Start(Scenario.Find("bundle-down"));
        Client.Sees(Unstable);
        var alert = Assert.Single(ObjectRegistry.All<NetworkAlertForm>(), form => form.SceneObject.ActiveInTree);
        // The bar must stand still and the alert stay the same object while attempts go on in the
        // background.
        Client.Run(2);
        var bar = LaunchLoadingForm.Current!.progressBar.Value;
        Client.Run(2);
        Assert.Equal((bar, true), (LaunchLoadingForm.Current.progressBar.Value, alert.Exists()));

        // No button is pressed here: the sixth request for the tones succeeds and the alert goes
        // away by itself.
        Client.SeesTheEnd();
        Assert.DoesNotContain(Unstable, RunningClient.Text);
        Assert.Equal(6, Fetched.Count(name => name == Tones));
    }

    [Fact]
    public void AServerThatIsBusyForAMomentIsNotAnnounced()
    {
        Start();
        // Only bundles are answered with 429. Null leaves a request to the usual reply, so the
        // indexes still arrive and bundles get asked for at all.
        Client.Services.ReplyTo = request => Client.Services.Resources.BundleAt(request.Path) == null ? null : PreparedReply.Status(429);
        Until(() => Fetched.Any(name => name.EndsWith(".ab")));
        Client.Run(1.5f);
        Assert.DoesNotContain(Unstable, RunningClient.Text);

        Client.Services.ReplyTo = null;
        Client.SeesTheEnd();
    }

    [Fact]
    public void RepliesThatEndEarlyAreResumedOrRepeated()
    {
        StartToTheEnd(Scenario.Find("cut-content"));
        // Each file is requested twice, the first time without a Range header. The second request
        // carries one for indexes and other files, which are resumed, but not for bundles, which
        // are fetched from the beginning.
        Assert.All(Requests.GroupBy(NameOf), file =>
            Assert.Equal([false, !file.Key.EndsWith(".ab")], file.Select(request => request.Header("Range").Length > 0)));
        Assert.Equal("Every story begins with a whisper.", CTextManager.Instance.GetText(5000));
        Assert.DoesNotContain(Unstable, RunningClient.Text);
    }
}
