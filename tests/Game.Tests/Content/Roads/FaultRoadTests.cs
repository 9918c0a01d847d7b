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
        Wait(() => name == Tones ? Parts(Data).Length > 0 : Files.Size(AbUtility.CacheFolder + "datatable/config") > 0);
        Copy(Data, copy);
        string[] finished = [CommonIndex, .. Fetched.Where(other => other != name && other.EndsWith(".ab"))];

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

        var flipped = Files.ReadBytes(files[0]);
        flipped[flipped.Length / 2] ^= 1;
        Files.WriteBytes(files[0], flipped);
        Files.WriteBytes(files[1], Files.ReadBytes(files[1]).AsSpan(..^30));
        Files.Delete(files[2]);

        StartToTheEnd();
        Assert.Equal(bundles.Order(), Fetched.Order());
        Assert.DoesNotContain(Unstable, RunningClient.Text);
        Assert.All(ABSystem.ui.m_preLoadData, task => Assert.True(task.IsLoaded() && task.strError == null));
    }

    [Theory]
    [InlineData("common", CommonIndex, "Download Resources Error!")]
    [InlineData("datatable", TableIndex, "start again")]
    public void ACachedIndexOfRandomBytesIsToldOfAndHealedByTheNextStart(string root, string index, string message)
    {
        StartToTheEnd();
        var noise = new byte[700];
        new Random(1).NextBytes(noise);
        Files.WriteBytes($"{AbUtility.CacheFolder}{root}/config", noise);

        Start();
        Client.Sees(message);
        Assert.Contains(Client.Lines.Errors, error => error.StartsWith("加载配置失败"));

        StartToTheEnd();
        Assert.Equal([index], Fetched);
        Client.LoggedNoError();
    }

    [Fact]
    public void AnIndexThatDoesNotComeWaitsForRetry()
    {
        Start(Scenario.Find("content-down"));
        Client.Sees(Unstable);
        Client.Run(3);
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
        Client.Run(2);
        var bar = LaunchLoadingForm.Current!.progressBar.Value;
        Client.Run(2);
        Assert.Equal((bar, true), (LaunchLoadingForm.Current.progressBar.Value, alert.Exists()));

        Client.SeesTheEnd();
        Assert.DoesNotContain(Unstable, RunningClient.Text);
        Assert.Equal(6, Fetched.Count(name => name == Tones));
    }

    [Fact]
    public void RepliesThatEndEarlyAreResumedOrRepeated()
    {
        StartToTheEnd(Scenario.Find("cut-content"));
        Assert.All(Requests.GroupBy(NameOf), file =>
            Assert.Equal([false, !file.Key.EndsWith(".ab")], file.Select(request => request.Header("Range").Length > 0)));
        Assert.Equal("Every story begins with a whisper.", CTextManager.Instance.GetText(5000));
        Assert.DoesNotContain(Unstable, RunningClient.Text);
    }
}
