/*
 * Checks the configuration that a game fetches at its start: the tag that spares a second
 * transfer, the enciphered part, the maintenance window of each scenario and the white list. Each
 * test starts its own server, and those that compare times fix its clock at Now. Decipher opens
 * the enciphered member with the server's MetaKey.
 */
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public class ConfigurationTests
{
    private const string Path = "/appconf/10000100001/server_config?v=4";
    /// <summary>
    /// The expected texts below are worked out from this moment: it is 1782876055 in Unix seconds,
    /// and 22:20:55 on 30 June at five hours behind UTC.
    /// </summary>
    private static readonly DateTimeOffset Now = new(2026, 7, 1, 3, 20, 55, TimeSpan.Zero);

    [Fact]
    public async Task UnchangedConfigurationIsNotSentTwice()
    {
        await using var server = LocalServer.Start(new() { Clock = () => Now });
        using var client = new TestClient(server);

        using var first = await client.Get(Path);
        var body = JObject.Parse(await first.Content.ReadAsStringAsync());
        var tag = first.Headers.GetValues("X-ETag").Single();
        Assert.Equal(0, (int?)JObject.Parse(Decipher((string)body["_"]!, server.MetaKey))["flags"]!["game"]);
        Assert.Equal("1,42,2026-01-01 00:00:00,21,local;t=1782876055;ip=2130706433",
            first.Headers.NonValidated.Single(header => header.Key == "X-TRELVAN").Value.ToString());

        using var second = await client.Get(Path, ("X-If-None-Match", tag));
        // The answer "not modified" is read from the X-Status header, and the body is empty.
        Assert.Equal("304", second.Headers.GetValues("X-Status").Single());
        Assert.True(second.Headers.Contains("X-TRELVAN"));
        Assert.Equal("", await second.Content.ReadAsStringAsync());

        // Changing the live configuration makes the old tag stale, so the same request now brings
        // the whole body.
        server.Publisher.Configuration.Body["Misc"]!["rating"] = 2;
        using var third = await client.Get(Path, ("X-If-None-Match", tag));
        Assert.Equal(2, (int?)JObject.Parse(await third.Content.ReadAsStringAsync())["Misc"]!["rating"]);
    }

    // The texts are five hours behind UTC.
    [Theory]
    [InlineData("normal", 0, "2026-01-01 05:00", "2026-01-01 07:00")]
    [InlineData("maintenance", 1, "2026-06-30 21:20", "2026-06-30 23:20")]
    [InlineData("maintenance-ends", 1, "2026-06-30 21:20", "2026-06-30 22:22")]
    public async Task MaintenanceWindowOfAScenario(string scenario, int state, string start, string end)
    {
        // At 22:20:55 local time the maintenance window reaches from an hour before to an hour
        // after, without the seconds. In "maintenance-ends" it closes at 22:22, 65 seconds from
        // now. The normal window lies months back and has state 0.
        await using var server = LocalServer.Start(new() { Clock = () => Now, Scenario = Scenario.Find(scenario) });
        using var client = new TestClient(server);

        var body = JObject.Parse(await (await client.Get(Path)).Content.ReadAsStringAsync());

        var window = body["Update"]!["isMaintain"]!;
        Assert.Equal((state, start, end), ((int)window["state"]!, (string)window["startAt"]!, (string)window["endAt"]!));
    }

    [Fact]
    public async Task WhiteListHoldsTheAccountOfTheAskingDevice()
    {
        await using var server = LocalServer.Start(new() { Scenario = Scenario.Find("maintenance-listed") });
        using var client = new TestClient(server);

        // The configuration is fetched before the test makes any account call, so the server has
        // to find the id for the list from the device alone.
        var body = JObject.Parse(await (await client.Get(Path)).Content.ReadAsStringAsync());

        var listed = (string?)body["LoginBox"]!["whiteList"]!.Single()["userList"];
        var bound = await client.Account("GET", "/ums/member/binding/guest");
        Assert.Equal(listed, (string?)bound["data"]!["trelvanid"]);
    }

    private static string Decipher(string text, string key)
    {
        // The bytes are a nonce of 12, a tag of 16 and then the cipher text, so 128 bytes hold 100
        // of plain text. Decrypt throws if the key or any byte does not match the tag.
        var whole = Convert.FromBase64String(text);
        var plain = new byte[whole.Length - 28];
        using var cipher = new AesGcm(Convert.FromBase64String(key), 16);
        cipher.Decrypt(whole.AsSpan(0, 12), whole.AsSpan(28), whole.AsSpan(12, 16), plain);
        return Encoding.UTF8.GetString(plain);
    }
}
