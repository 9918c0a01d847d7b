using System.IO.Compression;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.Packer;

namespace Hushery.Game.Tests.Content.Scripting;

/// <summary>What the client does with script packages other than the build's.</summary>
public sealed class PackageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("package").FullName;

    private string Sample => Path.Combine(folder, "sample");
    private string Served => Path.Combine(folder, "served");
    private string Data => Path.Combine(folder, "data");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void AnEditedScriptReachesAClientThatHasTheOldOne()
    {
        string before;
        using (var client = new RunningClient(sharedFolder: Data))
        {
            client.SeesTheEnd();
            before = RunningClient.Text;
        }

        Pack(() =>
        {
            var texts = Path.Combine(Sample, "scripts/texts.lua");
            File.WriteAllText(texts, File.ReadAllText(texts).Replace("Library", "Bookshelf"));
        });
        using var again = new RunningClient(sharedFolder: Data, servedFolder: Served);
        again.SeesTheEnd();

        Assert.NotEqual(before, RunningClient.Text);
        Assert.Equal(before.Replace("Library", "Bookshelf"), RunningClient.Text);
        again.LoggedNoError();
    }

    [Fact]
    public void ASoundBundleWithAChangedSourceNeverRuns()
    {
        Copy(Path.Combine(AppContext.BaseDirectory, "served"), Served);
        foreach (var bundle in Directory.GetFiles(Path.Combine(Served, "resources/common/android")).Where(file => Path.GetFileName(file) != "config"))
        {
            using var zip = ZipFile.Open(bundle, ZipArchiveMode.Update);
            using var source = zip.GetEntry("assets/bundle/lua/gamemain.lua")?.Open();
            source?.Seek(0, SeekOrigin.End);
            source?.Write("\nerror('ran')"u8);
        }

        using var client = Refused();
        Assert.Equal("The script package is refused: its signature is wrong.", Assert.Single(client.Lines.Errors));
    }

    [Fact]
    public void AnIndexWithoutThePackageEndsInTheSameAlert()
    {
        Pack(() => Directory.Delete(Path.Combine(Sample, "scripts"), recursive: true));
        Refused().Dispose();
    }

    private RunningClient Refused()
    {
        var client = new RunningClient(sharedFolder: Data, servedFolder: Served);
        client.Sees("Download Resources Error!");
        Assert.Null(LuaManager.Instance!.GetLuaEnv());
        return client;
    }

    private void Pack(Action change)
    {
        Copy(Repository.PathOf("sample"), Sample);
        change();
        Folders.Use(folder, Path.Combine(AppContext.BaseDirectory, "content"));
        ContentPacker.Pack(Sample, Served, SignatureTests.Key);
    }

    private static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            Files.WriteBytes(Path.Combine(to, Path.GetRelativePath(from, file)), File.ReadAllBytes(file));
    }
}
