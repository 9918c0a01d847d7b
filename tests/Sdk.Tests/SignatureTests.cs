using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Sdk.Tests;

public sealed class SignatureTests : IDisposable
{
    private const string Secret = "test-secret", Device = "udid-1";

    private static readonly DateTime date = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public SignatureTests()
    {
        ProcessState.ClearAll();
        Time.Clock = new ManualClock(date);
        KeyValueStore.SetText("trelvan.sdk.uiid", "00000000-0000-4000-8000-000000000001");
    }

    public void Dispose() => ProcessState.ClearAll();

    public static TheoryData<string, string, string, string, string, string> GatewayRequests => new()
    {
        { "GET", "/ums/member/binding/guest", "", "", "", "3Qd9jPmzOC16nivY+QesltmMSiEmSeGRvx9jXiiWz20=" },
        { "GET", "/ums/x y/ü", "", "", "", "QgSpThISV3DeS4YIUZoedfb++hY1W8P0LdUA24Adzv4=" },
        { "GET", "/ums/member/access_token/get", "access_token=a/b", "", "", "SGeMqis5vP7/paNONMxNis1PNnQhiueleQvbZ1s2EU8=" },
        { "POST", "/ums/member/guest", "", "", "47DEQpj8HBSa+/TImW+5JCeuQeRkm5NMpJWZG3hSuFU=", "CGuAYSo2bbpjGwr3dtFkCnZsBytwCTanskUUbUPLxRI=" },
        {
            "POST", "/ums/member/access_token/platform", """type=facebook&platform_token={"token":"x y"}""",
            "type=facebook&platform_token=%7b%22token%22%3a%22x%20y%22%7d", "FGVOTMX95o4qCJvQmZsWb0X0pj9hxFF8lLOlzdvlmyA=",
            "bWJnciRE01uZHfzo0ChQTSLGz/DDnTljbuYoYQs9DQs="
        },
        {
            "POST", "/ums/member/platform", "type=line&platform_token=", "type=line", "bf8cYwDmmN4/sXldwldBINs5s1767VeXEA6xj0ND16c=",
            "rP/07R8XqOLlQgMy8DWUmAZCtgdoExYvlACzWGFPA3w="
        },
    };

    [Theory]
    [MemberData(nameof(GatewayRequests))]
    public void TheGatewaysSignaturesAreThoseOfItsServices(string method, string path, string parameters, string body, string digest, string signature)
    {
        var request = Request(method, path, parameters);
        var headers = new APIGatewayDefaultHeadersBuilder("10000100001", Secret, Device) { Nonce = () => 123456789 }.Build(request, date);

        Assert.Equal(body, System.Text.Encoding.ASCII.GetString(request.Body?.GetBytes() ?? []));
        Assert.Equal(digest.Length == 0 ? null : "SHA-256=" + digest, headers.GetValueOrDefault("Digest"));
        Assert.EndsWith($"signature=\"{signature}\"", headers["Authorization"]);
    }

    [Theory]
    [InlineData("/client/member/x", "a=1", "927459085700e5eb68aeb84067a421c5")]
    [InlineData("/client/a b/ü", "", "cb85f4c5f654ef0da434f65387339cf4")]
    [InlineData("/member/x", "", "0b7540f3a8e346ff20af3c55ff10052e")]
    public void TheLegacySignatures(string path, string parameters, string signature)
    {
        var headers = new TrelvanSignHeadersBuilder(new ServiceDefaultCommonHeadsBuilder("10000100001", Secret, "2.3", Device))
            .Build(Request("GET", path, parameters), date);
        Assert.Equal(signature, headers["Trelvan-Sign"]);
    }

    [Fact]
    public void TheServicesAcceptWhateverParametersHold()
    {
        using var player = new Player();
        player.Initialize();
        var odd = new Dictionary<string, string>
        {
            ["json"] = """{"a":[1, "x:y"]}""",
            ["blank"] = " a b+c ",
            ["word"] = "Größe 微信 ~",
            ["empty"] = "",
            ["ab"] = "%7e",
            ["a"] = "?&=/\\",
        };
        var client = ServiceFactory.CreateService(true, Player.GameId, player.Sdk.Configuration.SecretKey, player.Sdk.UDID!);
        var answers = new List<int>();
        client.GetRequest("/ums/policy/policies", odd, 5000, 5000, null, (_, status, _) => answers.Add(status));
        client.PostRequest("/common/push/set_msg_opened", odd, odd, null, (_, status, _) => answers.Add(status));
        player.Until(() => answers.Count == 2);
        Assert.Equal([200, 200], answers);

        var simulator = new AccountSimulatorService(player.Sdk.Configuration);
        var accounts = new List<string>();
        string? token = null;
        simulator.GetVirtualPlatformAccounts(odd["json"] + odd["word"], (_, found) => accounts.AddRange(found ?? []));
        simulator.GetVirtualPlatformToken("", odd["a"], (_, made) => token = made);
        player.Until(() => accounts.Count > 0 && token != null);
    }

    [Fact]
    public void ANameThatComesTwiceEndsThePathsQuery() =>
        Assert.Equal(new() { ["x"] = "1" }, Request("GET", "/a?x=1&x=2&y=3", "").GetRawParameters());

    private static HTTPRequest Request(string method, string path, string parameters)
    {
        var values = parameters.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(x => x.Split('=', 2)).ToDictionary(x => x[0], x => x[1]);
        var builder = new HTTPRequest.Builder().Domain("https://gateway.example").Method(method);
        return (method == "GET" ? builder.Path(path, values) : builder.Path(path).Body(new HTTPFormDataRequestBody(values))).Build();
    }
}
