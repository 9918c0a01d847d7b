/*
 * Runs the packer as a separate process and checks what shows from outside: exit code, error lines
 * and the key files it leaves. Run starts the built assembly on Sample and Served with further
 * options and returns the code with the error stream. The last test calls ScriptKey directly.
 */
using System.Diagnostics;
using System.Runtime.Versioning;
using System.Security.Cryptography;
using Hushery.Engine;

namespace Hushery.Packer.Tests;

public class CommandTests : PackerTest
{
    /// <summary>
    /// One row of three columns: number 1, the text, and an empty last one. The first test expects
    /// it back as the sole text.
    /// </summary>
    public CommandTests() => Files.WriteBytes(Temp["content/tables/t_Localization.txt"], "1\tBuilt in\t"u8.ToArray());

    private string PublicHalf => File.ReadAllText(Path.Combine(Served, ScriptKey.PublicFile));

    [Fact]
    [UnsupportedOSPlatform("windows")]
    public void TheFirstRunMakesAKeyThatOnlyItsOwnerCanRead()
    {
        Assert.Equal(0, Run("--texts", Temp["texts.bytes"]).Code);
        Assert.Equal("Built in", XlsxData.Deserialize<t_Localization_List>(File.ReadAllBytes(Temp["texts.bytes"]))!.items.Single().text);
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Assert.Single(Directory.GetFiles(Temp[".keys"]))));
        // Own must return the key that the run kept, not make another, or its public half would
        // differ from the served one.
        using var kept = ScriptKey.Own(Temp[".keys"]);
        Assert.Equal(Convert.ToBase64String(kept.ExportSubjectPublicKeyInfo()), PublicHalf);
    }

    [Fact]
    public void APublishersKeySignsAndAMistakeFailsTheRun()
    {
        File.WriteAllText(Temp["publisher.pem"], Key.ExportRSAPrivateKeyPem());
        Assert.Equal(0, Run("--key", Temp["publisher.pem"]).Code);
        Assert.Equal(Convert.ToBase64String(Key.ExportSubjectPublicKeyInfo()), PublicHalf);
        Assert.False(Directory.Exists(Temp[".keys"]));

        Write("books/1/story.txt", Head + "Eda: Hi");
        Assert.Equal((1, $"{Sample}/books/1/story.txt(4): error PACK: unknown role \"Eda\". Narration with a colon is written as: = TEXT\n"), Run("--key", Temp["publisher.pem"]));
    }

    [Fact]
    public void AFileThatCantBeReadIsNamed()
    {
        // The link is listed with its folder but leads nowhere, so reading it fails.
        File.CreateSymbolicLink(Path.Combine(Sample, "books/1/bundle/Lost.png"), Temp["nowhere"]);
        var (code, errors) = Run();
        Assert.Equal(1, code);
        Assert.Matches(@"^Packer: error PACK: .*Lost\.png.*\n$", errors);
    }

    [Fact]
    public void AKeyThatNoClientWouldTrustIsRefused()
    {
        using var weak = RSA.Create(1024);
        // Refused are a text that is no key, a public half alone and an RSA key of only 1024 bits.
        Assert.All(["no key", Key.ExportSubjectPublicKeyInfoPem(), weak.ExportPkcs8PrivateKeyPem()], text =>
        {
            File.WriteAllText(Temp["key.pem"], text);
            Assert.Throws<PackException>(() => ScriptKey.Read(Temp["key.pem"]));
        });
    }

    private (int Code, string Errors) Run(params string[] options)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(ContentPacker).Assembly.Location, Sample, Served, .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var packer = Process.Start(start)!;
        // Output is drained in the background: if its pipe filled up, the packer would block while
        // ReadToEnd waits for the errors to end.
        packer.BeginOutputReadLine();
        var errors = packer.StandardError.ReadToEnd();
        packer.WaitForExit();
        return (packer.ExitCode, errors);
    }
}
