using Hushery.Engine;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;
using Trelvan.SDK.Modules.Account;

namespace Hushery.Sdk.Tests;

public sealed class ServiceTests : IDisposable
{
    private readonly Player player = new();

    public ServiceTests() => player.Initialize();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(200, """{"error":{"code":0}}""", "success")]
    [InlineData(200, """{"error":{"code":40001}}""", "refused 40001")]
    [InlineData(200, """{"data":{}}""", "failed 5001")]
    [InlineData(204, "", "failed 5001")]
    [InlineData(302, "", "failed 302")]
    [InlineData(500, "", "failed 1001")]
    public void ASimpleServiceAnswersOnce(int status, string body, string outcome)
    {
        for (var i = 0; i < 2; i++) player.Services.Prepare("/api/x", PreparedReply.Status(status, body));
        var listener = new Listener();
        new Service(player).Post("/api/x", null, new() { ["a"] = "1" }, new() { ["file"] = new() { ["log.zip"] = [1, 2] } }, null, listener);
        player.Until(() => listener.Heard.Count > 0);
        Assert.Equal([outcome], listener.Heard);
        Assert.Contains("filename=log.zip", player.Services.Requests.Last().Text);
    }

    [Fact]
    public void APostWithoutFileContentIsAPlainFormThatPassesTheGateway()
    {
        var listener = new Listener();
        new Service(player).Post("/ums/member/guest", null, new() { ["a"] = "x y" }, new() { ["file"] = new() { ["log.zip"] = null! } }, null, listener);
        player.Until(() => listener.Heard.Count > 0);
        Assert.Equal(["success"], listener.Heard);
        Assert.Equal("a=x%20y", player.Services.Requests.Last().Text);
    }

    [Fact]
    public void AFailedCallIsReportedWithItsSecretsMasked()
    {
        var path = "/api/" + new string('a', 32);
        for (var i = 0; i < 2; i++) player.Services.Prepare(path, PreparedReply.Status(503));
        var listener = new Listener();
        new Service(player).Get(path, new() { ["token"] = "t" }, null, listener);
        player.Until(() => listener.Heard.Count > 0);

        var values = player.Events.Named("sdk.api.failed").Select(x => x["value"]!).ToList();
        Assert.Equal(2, values.Count);
        Assert.Equal(("http_503", "127.0.0.1", "/api/******"), ((string?)values[0]["code"], (string?)values[0]["host"], (string?)values[0]["path"]));
    }

    [Fact]
    public void ATextThatHasNotChangedComesFromTheCache()
    {
        var client = ServiceFactory.CreateService(false, Player.GameId, null, "");
        client.AddHTTPInterceptor(new TextContentCacheInterceptor());
        var texts = new List<string?>();
        void Ask(PreparedReply reply)
        {
            var before = texts.Count;
            player.Services.Prepare("/text", reply);
            client.GetRequest(player.Services.Address + "/text", null, 5000, 5000, new DeviceInfoHeaderDelegate(Platform.Android, true, "d"),
                (_, _, text) => texts.Add(text));
            player.Until(() => texts.Count > before);
        }

        Ask(PreparedReply.Status(200, "first", ("ETag", "\"1\"")));
        Ask(PreparedReply.Status(304));
        File.WriteAllText(Directory.GetFiles(Folders.PersistentData + "/http_response_cache").Single(), "damaged");
        Ask(PreparedReply.Status(200, "second"));

        Assert.Equal(["first", "first", "second"], texts);
        Assert.Equal(["", "\"1\"", ""], player.Services.Requests.Where(x => x.Path == "/text").Select(x => x.Header("If-None-Match")));
    }

    [Fact]
    public void ATagThatNoHeaderCanHoldIsNeitherKeptNorSent()
    {
        var folder = Folders.PersistentData + "/tags";
        var cacher = new HttpReponseCacher(folder);
        cacher.CacheHttpResponse("http://host/", "größe", "text");
        var file = Directory.GetFiles(folder).Single();
        Assert.DoesNotContain("größe", File.ReadAllText(file));

        cacher.CacheHttpResponse("http://host/", "plain", "text");
        File.WriteAllText(file, File.ReadAllText(file).Replace("plain", "größe"));
        Assert.Equal(("", "text"), (cacher.ReadETagFromCache("http://host/"), cacher.ReadResponseFromCache("http://host/")));
    }

    [Fact]
    public void LogFilesOfNamedAccountsAreUploadedOnceADay()
    {
        player.LogIn();
        var uploads = new Uploads();
        void Name(string account) =>
            player.Services.Publisher.Configuration.Meta["profiling"]!["flow_log"] = new JObject { ["off"] = 0, ["vips"] = new JArray(account) };
        void Start()
        {
            player.Begin();
            player.Initialize();
            RunningTimeStateLogger.SharedInstance().Init(uploads);
            player.LogIn();
        }

        var account = player.Session!.GetTrelvanId();
        Name("somebody else");
        Start();
        player.Wait(1);
        Assert.Empty(uploads.Pending);
        Name(account);
        Start();
        player.Until(() => uploads.Pending.Count == 1);
        uploads.Pending[0](TrelvanError.NoneError(), false);
        Assert.False(Directory.Exists(LogHelper.LogFileTmpPath()));
        Start();
        player.Until(() => uploads.Pending.Count == 2);
        Assert.True(Directory.Exists(LogHelper.LogFileTmpPath()));
        uploads.Pending[1](TrelvanError.NoneError(), true);
        Assert.False(Directory.Exists(LogHelper.LogFileTmpPath()));

        Start();
        player.Wait(1);
        Assert.Equal(2, uploads.Pending.Count);
        player.Clock.Advance(86400);
        Start();
        player.Until(() => uploads.Pending.Count == 3);
        player.Begin();
        player.Initialize();
        Assert.False(Directory.Exists(LogHelper.LogFileTmpPath()));
    }

    [Theory]
    [InlineData(16897, "TRELVAN_PASSPORT_TOKEN", "t", "0 t")]
    [InlineData(16897, "TRELVAN_PASSPORT_TOKEN", "", "114101-114101")]
    [InlineData(16898, "KEY_EXCEPTION_CODE", "950", "114102-950")]
    [InlineData(16898, "KEY_EXCEPTION_CODE", "1001", "114103-1001")]
    [InlineData(16898, "KEY_EXCEPTION_CODE", "x", "114101-x")]
    [InlineData(16898, "", "", "114101-114101")]
    [InlineData(16899, "", "", "114103-114103")]
    [InlineData(1, "", "", "114101-114101")]
    public void EveryResultEndsAPublisherLogin(int resultCode, string extra, string value, string outcome)
    {
        var answers = new List<string>();
        void Answer(TrelvanError error, TrelvanAccountTokenResult? result) =>
            answers.Add(result == null ? error.GetReadableUniqueCode() : error.GetCode() + " " + result.GetToken());
        var manager = new TrelvanAccountLoginManager(player.Sdk.Configuration);
        manager.Login(TrelvanAccountLoginManager.LoginRequest, Answer);
        Assert.Equal(["114106-114106"], answers);

        answers.Clear();
        TrelvanAccountLoginManager.Platform = new Web();
        manager.Login(TrelvanAccountLoginManager.LoginRequest, Answer);
        HostActivityBridge.DeliverActivityResult(7, resultCode, null);
        player.Wait(1);
        Assert.Empty(answers);
        for (var i = 0; i < 2; i++)
            HostActivityBridge.DeliverActivityResult(TrelvanAccountLoginManager.LoginRequest, resultCode,
                extra.Length == 0 ? null : new Dictionary<string, string> { [extra] = value });
        player.Wait(1);
        Assert.Equal([outcome], answers);
    }

    private sealed class Web : ITrelvanAccountLoginManagerHelper
    {
        public bool EnterWeb(int requestCode, TrelvanAccountScenario scenario, bool isForAudting, TrelvanConfiguration configuration, int headerBackground) => true;

        public bool EnterNativeApp(int requestCode, TrelvanAccountScenario scenario, bool isForAudting, TrelvanConfiguration configuration) => false;
    }

    private sealed class Service(Player player)
        : SimpleServiceClient(player.Sdk.Configuration, Player.GameId, player.Sdk.Configuration.SecretKey, player.Sdk.UDID!, true)
    {
        protected override string BaseURL() => "";

        protected override string APIVersion() => "1.0";
    }

    private sealed class Listener : TrelvanServiceClientResponseListener
    {
        public List<string> Heard { get; } = [];

        public void OnSuccess(JObject reply) => Heard.Add("success");

        public void OnBusinessError(int businessErrorCode, JObject reply) => Heard.Add("refused " + businessErrorCode);

        public void OnFail(int failCode) => Heard.Add("failed " + failCode);
    }

    private sealed class Uploads : IRunningTimeLogUploadService
    {
        public List<RunningTimeLogUploadResultDelegate> Pending { get; } = [];

        public void Upload(string id, string file, RunningTimeLogUploadResultDelegate resultDelegate)
        {
            Assert.True(File.Exists(file));
            Pending.Add(resultDelegate);
        }
    }
}
