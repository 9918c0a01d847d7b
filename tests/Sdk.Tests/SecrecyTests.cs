using System.Text;
using Hushery.Engine;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Sdk.Tests;

public sealed class SecrecyTests
{
    [Fact]
    public void NoSecretReachesALogOrLiesInPlainTextOnTheDisk()
    {
        using var player = new Player();
        var lines = new Lines();
        player.Services.Publisher.Configuration.Meta["profiling"]!["flow_log"]!["off"] = 0;
        player.Services.Publisher.Configuration.Meta["ec"] = "credentials-of-a-stream";
        var platformToken = player.Services.Publisher.TokenFor(Providers.Facebook, "Ann");
        var secrets = new HashSet<string> { player.Settings.SecretKeys[Player.GameId], player.Settings.MetaKey, "credentials-of-a-stream", platformToken };

        for (var i = 0; i < 2; i++)
        {
            player.Begin();
            Log.AddSink(lines);
            player.Initialize();
            player.LogIn();
            secrets.Add(player.Session!.GetAccesskey());
        }
        string? webToken = null;
        player.Session!.RequestSSOTokenForWeb("test", (_, token) => webToken = token);
        player.Until(() => webToken != null);
        secrets.Add(webToken!);
        Assert.True(player.LogInWith(platformToken).IsNone());
        player.Services.Prepare("/ums/member/platform", PreparedReply.Status(500));
        player.Services.Prepare("/ums/member/platform", PreparedReply.Status(500));
        Assert.Equal("111202-4000", player.LogInWith(platformToken).GetReadableUniqueCode());
        var info = new JObject { ["type"] = "facebook", ["lifecycle"] = webToken, ["key"] = "" };
        player.Services.Prepare("/ums/member/platform", PreparedReply.Status(200, new JObject
        {
            ["error"] = new JObject { ["code"] = 0 },
            ["data"] = new JObject { ["trelvanid"] = "1", ["access_token"] = webToken, ["token_info"] = info },
        }.ToString()));
        Assert.Equal("111205-5001", player.LogInWith(platformToken).GetReadableUniqueCode());
        secrets.Add(TrelvanSession.currentSession!.GetAccesskey());

        var seed = KeyValueStore.GetProtected("trelvan.sdk.account.secret.seed");
        secrets.Add(seed);
        secrets.Add(new SecretKeyHelper().Mix(seed));
        foreach (var request in player.Services.Requests)
            if (request.Header("Authorization").Split("signature=\"") is [_, var signature]) secrets.Add(signature.TrimEnd('"'));
        Assert.DoesNotContain("", secrets);
        Assert.True(secrets.Count > 15);

        KeyValueStore.Flush();
        var disk = Directory.GetFiles(Folders.PersistentData, "*", SearchOption.AllDirectories).ToDictionary(x => x, x => Encoding.Latin1.GetString(ReadShared(x)));
        var logged = string.Join('\n', lines.All.Concat(player.ServiceLog));
        Assert.Contains("LOGINED", logged);
        Assert.Contains("LOGINED", disk.Single(x => x.Key.EndsWith("sdk.txt")).Value);
        foreach (var secret in secrets)
        {
            Assert.DoesNotContain(secret, logged);
            Assert.DoesNotContain(disk, x => x.Value.Contains(secret));
        }
    }

    private static byte[] ReadShared(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    private sealed class Lines : ILogSink
    {
        public List<string> All { get; } = [];

        public void Write(in LogLine line) => All.Add(line.Text + line.Stack);
    }
}
