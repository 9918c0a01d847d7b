/*
 * Starts whole clients on script packages that differ from the build's and checks what they show
 * and log. Data is the folder that successive clients of a test share, so the second one meets
 * what the first has left there. Served is the folder that a client is given as its server's
 * content. Tests that expect a refusal go through Refused, which waits for the alert and checks
 * that no Lua environment came up.
 */
using System.IO.Compression;
using System.IO.Hashing;
using Hushery.Engine;
using Hushery.Game.Tests.Content.Roads;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Content.Scripting;

/// <summary>What the client does with script packages other than the build's.</summary>
public sealed class PackageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("package").FullName;

    private string Served => Path.Combine(folder, "served");
    private string Data => Path.Combine(folder, "data");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void AnEditedScriptReachesAClientThatHasTheOldOne()
    {
        // The first client has to be disposed before the second starts on the same Data folder.
        string before;
        using (var client = new RunningClient(sharedFolder: Data))
        {
            client.SeesTheEnd();
            before = RunningClient.Text;
        }

        var sample = new EditedSample(folder);
        sample.Replace("scripts/texts.lua", "Library", "Bookshelf");
        sample.Pack();
        using var again = new RunningClient(sharedFolder: Data, servedFolder: Served);
        again.SeesTheEnd();

        // Without this check the next one could pass with nothing replaced, if the text didn't
        // contain the word at all.
        Assert.NotEqual(before, RunningClient.Text);
        Assert.Equal(before.Replace("Library", "Bookshelf"), RunningClient.Text);
        again.LoggedNoError();
    }

    [Fact]
    public void ASoundBundleWithAChangedSourceNeverRunsAndBlocksNoLaterStart()
    {
        // The test edits a copy, so the served content that other tests use stays as it was.
        RoadTest.Copy(Path.Combine(AppContext.BaseDirectory, "served"), Served);
        var (root, index) = (Path.Combine(Served, "resources/common/android/"), new AbResConfig());
        index.Read(Files.ReadBytes(root + "config"));
        var package = index.abFileMap["assets/bundle/lua.ab"];
        // The archive is written when it is disposed, so its checksum can be taken only after this
        // block. The index then gets the new checksum, which leaves the signature as the reason
        // for the refusal. If the source ran all the same, its appended error call would show up
        // among the logged errors.
        using (var zip = ZipFile.Open(root + package.fileHashName, ZipArchiveMode.Update))
        using (var source = zip.GetEntry("assets/bundle/lua/gamemain.lua")!.Open())
        {
            source.Seek(0, SeekOrigin.End);
            source.Write("\nerror('ran')"u8);
        }

        package.crc = Crc32.HashToUInt32(Files.ReadBytes(root + package.fileHashName));
        index.abConfItems = [.. index.abFileMap.Values];
        index.SaveInEditor(root + "config");
        using (var client = Refused())
            Assert.Equal(Enumerable.Repeat("The script package is refused: its signature is wrong.", 2), client.Lines.Errors);

        // This client has the same Data folder but not the changed Served one, so it shows that
        // the refused package left nothing behind that stops a start.
        using var healed = new RunningClient(sharedFolder: Data);
        healed.SeesTheEnd();
    }

    [Fact]
    public void AnIndexWithoutThePackageEndsInTheSameAlert()
    {
        var sample = new EditedSample(folder);
        Directory.Delete(Path.Combine(sample.Folder, "scripts"), recursive: true);
        sample.Pack();
        Refused().Dispose();
    }

    /// <summary>
    /// The caller owns the returned client and disposes it.
    /// </summary>
    private RunningClient Refused()
    {
        var client = new RunningClient(sharedFolder: Data, servedFolder: Served);
        client.Sees("Download Resources Error!");
        Assert.Null(LuaManager.Instance!.GetLuaEnv());
        return client;
    }
}
