/*
 * Counts what a start downloads: everything once on an empty data folder, nothing on an unchanged
 * second start, and only the affected files after a change to the content. For changes, an
 * EditedSample is packed, served, edited and packed again between two starts on the same data. The
 * remaining tests play tones before or during the preload and then check through
 * AssertEachTonePlays that every tone still works.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Content.Roads;

public class StartRoadTests : RoadTest
{
    /// <summary>
    /// A text that comes from the localization table in the Tables bundle, so reading it proves
    /// that the downloaded table is in use.
    /// </summary>
    private const int DownloadedText = 5000;

    [Fact]
    public void TheFirstStartFetchesEverythingOnce()
    {
        Start();
        Client.Sees("mb/");
        Assert.Contains("Fetching your stories...", RunningClient.Text);
        Client.SeesTheEnd();

        var files = Fetched.Where(name => !name.EndsWith(".ab")).ToList();
        // The order is fixed: the common index, the table index, then the table archive. Both
        // preloaded bundles checked below are requested only after that archive.
        Assert.Equal([CommonIndex, TableIndex], files[..2]);
        Assert.StartsWith("/tables/", files[2]);
        Assert.Equal(Fetched.Distinct(), Fetched);
        Assert.Superset(new HashSet<string> { Tones, Tables }, Fetched.SkipWhile(name => name != files[2]).ToHashSet());
        Client.LoggedNoError();

        Assert.Equal("Every story begins with a whisper.", CTextManager.Instance.GetText(DownloadedText));
        Assert.NotNull(JsonDTManager.Instance.GetJDTVersionInfo(1));
        Assert.NotNull(AbAtlasMgr.Instance.GetUIAtlas("Currencies")!["clover"]);
        AssertEachTonePlays();
    }

    [Theory]
    [InlineData("normal")]
    [InlineData("slow-content")]
    public void TheSecondStartFetchesNothing(string name)
    {
        // Replaces only the scenario's transfer rate and keeps its other settings.
        var scenario = Scenario.Find(name)! with { BytesPerSecond = 0 };
        StartToTheEnd(scenario);
        StartToTheEnd(scenario);
        Assert.Empty(Fetched);
    }

    [Fact]
    public void AChangedRowCostsOneIndexAndOneBundle()
    {
        var sample = new EditedSample(Temp);
        sample.Pack();
        StartToTheEnd(served: sample.Served);
        // Must be read before the change, since the path depends on the checksum in the index that
        // is loaded at the time.
        var old = CachedFileOf(Tables);
        Stop();

        sample.Replace("tables/t_Localization.txt", "with a whisper", "with a bell");
        Assert.Contains(Tables, Assert.Single(sample.Pack().Changes, change => change.Contains(".ab")));
        StartToTheEnd(served: sample.Served);

        Assert.Equal([TableIndex, Tables], Fetched);
        Assert.Equal("Every story begins with a bell.", CTextManager.Instance.GetText(DownloadedText));
        // The new checksum gives the bundle a new path, so the old file has to be removed
        // explicitly. The second path is computed from the index just fetched.
        Assert.Equal((false, true), (Files.Exists(old), Files.Exists(CachedFileOf(Tables))));
    }

    [Fact]
    public void AChangedCoverCostsTheTableOfBooksAndThatCover()
    {
        var sample = new EditedSample(Temp);
        sample.Pack();
        StartToTheEnd(served: sample.Served);
        Stop();

        var covers = Path.Combine(sample.Folder, "images/book_cover");
        // Another cover serves as the new content, so the file differs but remains a valid
        // picture.
        File.Copy($"{covers}/3.jpg", $"{covers}/2.jpg", overwrite: true);
        sample.Pack();
        StartToTheEnd(served: sample.Served);
        // The archive's full name is not known here, so it is cut down to its folder before
        // comparing.
        Assert.Equal(["/tables/", "/resources/image/book_cover/2.jpg"], Fetched.Select(name => name.StartsWith("/tables/") ? "/tables/" : name));
    }

    [Fact]
    public void TheBarFollowsASlowBundleAndATonePlayedMeanwhileSpoilsNothing()
    {
        var rest = StartUntilHalfOf(Tones);
        var tone = ABSystem.ui.m_preLoadData.Last(task => task.abConfigItem!.filename == Tones);
        Wait(() =>
        {
            Client.Step(0);
            // Half of the bytes count as 0.25 of this task's progress. The others must be done
            // too, or the total would still move.
            return tone.Progress(true) > 0.24f && ABSystem.ui.m_preLoadData.All(task => task.IsDone() || task.abConfigItem == tone.abConfigItem);
        });
        // Asks for a sound out of the very bundle that is still arriving. The progress must stay
        // at 0.25 until the rest is released.
        AudioManager.Instance.PlayTones(AudioTones.dialog_click);
        Client.Run(2);
        Assert.Equal(0.25f, tone.Progress(true), 0.01f);
        Assert.Equal(0.97f * ABSystem.ui.GetPreLoadProgress(), LaunchLoadingForm.Current!.progressBar.Value, 0.01f);

        rest.SetResult();
        Client.IsImpatient = false;
        Client.SeesTheEnd();
        AssertEachTonePlays();
    }

    [Fact]
    public void ATonePlayedBeforeThePreloadSpoilsNothing()
    {
        Start();
        // Played twice on purpose: first with no index loaded, then as soon as the common index is
        // there.
        AudioManager.Instance.PlayTones(AudioTones.book_click);
        Until(() => ABSystem.ui.bundleCommon.resConfig != null);
        AudioManager.Instance.PlayTones(AudioTones.book_click);
        Client.SeesTheEnd();
        AssertEachTonePlays();
    }

    private static void AssertEachTonePlays()
    {
        foreach (var tone in Enum.GetValues<AudioTones>())
        {
            AudioManager.Instance.PlayTones(tone);
            // Sources of earlier tones may still be playing, so any playing source whose clip
            // bears the tone's name will do, regardless of case.
            Assert.Contains(ObjectRegistry.All<SoundSource>(), source => source.IsPlaying && tone.ToString().Equals(source.Clip?.Name, StringComparison.OrdinalIgnoreCase));
        }
    }
}
