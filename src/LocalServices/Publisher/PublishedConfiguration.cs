using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>The application configuration that every game id and name gets. Tests change its members in place.</summary>
public sealed class PublishedConfiguration
{
    private readonly Lock gate = new();
    private string plainMeta = "", encipheredMeta = "";

    public JObject Body { get; } = JObject.Parse(
        """
        {
          "Update": {
            "title": "", "message": "", "bundleURL": "", "maintainItemNum": 1, "googleUrl": "", "appleUrl": "",
            "isMaintain": { "state": 0, "startAt": "2026-01-01 05:00", "endAt": "2026-01-01 07:00" }
          },
          "InformedConsent": { "mode": "asap" },
          "Misc": { "rating": 1 },
          "LoginBox": {
            "nextVersion": "1.0.0", "version": "1.0.0", "forceVersion": "1.0.0", "showLoginPop": 0,
            "startTime": "2026-01-01 17:00:00", "endTime": "2026-01-01 17:02:00",
            "maintenanceAwardNum": 1, "whiteList": []
          },
          "Messages": {
            "content": {
              "maintain": "We are working on the stories\nfrom {0}\nto {1} (UTC-5).", "update": "A new version is available.",
              "forceUpdate": "Please update to go on.", "login": "Welcome."
            }
          },
          "PageLink": { "event": "", "guide": "" },
          "LoginServer": []
        }
        """);

    /// <summary>What travels enciphered in the member "_".</summary>
    public JObject Meta { get; } = JObject.Parse(
        """
        {
          "flags": { "game": 0, "sdk": 0 },
          "ec": { "v1": { "streams": [], "global": { "edges": [100, 1, 30] } } },
          "profiling": { "flow_log": { "off": 1 }, "remote_api": { "off": 0, "filter": 24 } }
        }
        """);

    /// <summary>Sent in place of the JSON when it is set.</summary>
    public string? Text { get; set; }

    /// <summary>Switches the SDK's log files on, and asks for those of this account.</summary>
    public void AskForLogsOf(string account)
    {
        lock (gate)
            Meta["profiling"]!["flow_log"] = new JObject { ["off"] = 0, ["vips"] = new JArray(account) };
    }

    /// <param name="listedAccount">Let in during maintenance, beside those on the white list.</param>
    internal string Write(string metaKey, string? listedAccount)
    {
        if (Text != null)
            return Text;
        lock (gate)
        {
            // Enciphered again only after a change: a new nonce would make a new configuration of it.
            var meta = Meta.ToString(Formatting.None);
            if (meta != plainMeta)
                (plainMeta, encipheredMeta) = (meta, Encipher(meta, metaKey));

            var body = (JObject)Body.DeepClone();
            body["_"] = encipheredMeta;
            if (listedAccount != null)
                ((JArray)body["LoginBox"]!["whiteList"]!).Add(new JObject { ["userList"] = listedAccount });
            return body.ToString(Formatting.None);
        }
    }

    /// <summary>Nonce, tag and text, in this order.</summary>
    private static string Encipher(string text, string metaKey)
    {
        const int nonceLength = 12, tagLength = 16;
        var plain = Encoding.UTF8.GetBytes(text);
        var whole = new byte[nonceLength + tagLength + plain.Length];
        var nonce = whole.AsSpan(0, nonceLength);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(Convert.FromBase64String(metaKey), tagLength);
        cipher.Encrypt(nonce, plain, whole.AsSpan(nonceLength + tagLength), whole.AsSpan(nonceLength, tagLength));
        return Convert.ToBase64String(whole);
    }
}
