using Hushery.Engine;
using Hushery.LocalServices;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.Push;
using Plan = Trelvan.SDK.Core.TrelvanRemoteNotificationServicePlanEnumeration;

namespace Hushery.Sdk.Tests.Services;

public sealed class PushTests : IDisposable
{
    private readonly Player player = new();

    public PushTests() => player.Start();

    private static TrelvanPushTask Tasks => ModulesManager.ShareInstance().GetPushTask();

    private static string[] Left => [.. Directory.GetFiles(TrelvanPushTask.Folder).Select(path => Path.GetFileName(path)).Order()];

    private List<RecordedRequest> Sent => [.. player.Services.Requests.Where(request => request.Path.StartsWith("/common/push/"))];

    public void Dispose() => player.Dispose();

    [Fact]
    public void TasksGoOneAtATimeTheLargestNumberFirst()
    {
        foreach (var name in new[] { "5", "12", "7", "note" })
            Leave(name, $$$"""{"function":"set_open","data":{"message_id":"{{{name}}}","message_state":1}}""");
        player.Services.Prepare("/common/push/set_msg_opened", PreparedReply.Code(3));

        player.Until(() =>
        {
            Tasks.Do();
            return Left is ["note"];
        });

        Assert.Equal(["qid=12&q_status=1", "qid=12&q_status=1", "qid=7&q_status=1", "qid=5&q_status=1"], Sent.Select(request => request.Text));
    }

    [Fact]
    public void ARegistrationLeavesOutWhatIsEmpty()
    {
        var account = player.Session!.GetTrelvanId();
        Leave("1", $$$"""{"function":"register","data":{"push_messge_type":"8","trelvanid":"{{{account}}}","gameid":"g","reg_id":"r","timezone":8,"nickname":"","adid":null}}""");
        Tasks.StartTask();
        player.Until(() => Left is []);
        Assert.Equal($"d_type=8&trelvanid={account}&g_id=g&d_regid=r&tz_timezone=8", Assert.Single(Sent).Text);
    }

    [Theory]
    [InlineData("""{"function":"register","data":{"push_messge_type":"8","trelvanid":"a","gameid":"g"}}""", false)]
    [InlineData("""{"function":"Register"}""", false)]
    [InlineData("""{"function":null}""", false)]
    [InlineData("""{"function":"register"}""", true)]
    [InlineData("""{"function":"set_open","data":{"message_id":"1"}}""", true)]
    [InlineData("""{"function":"regis""", true)]
    public void AUselessTaskGoesAndAnUnreadableOneStays(string task, bool stays)
    {
        Leave("1", task);
        Tasks.Do();
        Assert.Equal(stays ? ["1"] : [], Left);

        // Neither holds up a newer one.
        Leave("2", """{"function":"other"}""");
        Tasks.Do();
        Assert.DoesNotContain("2", Left);
    }

    [Theory]
    [InlineData(Plan.PreferedADM, "facts, FCM start, FCM again, FCM gameId=10001100001, FCM stop")]
    [InlineData(Plan.PreferedBranded, "GeTui start, GeTui gameId=10001100001, GeTui stop")]
    [InlineData(Plan.APNS, "facts")]
    public void ThePlanChoosesWhatTheDeviceHears(Plan plan, string heard)
    {
        var device = new PushDevice();
        PushNotificationHelper.Platform = device;
        player.Sdk.Configuration.RemoteNotificationServicePlanEnumeration = plan;
        player.Sdk.Startup(player.Session!, null);
        EndSession();
        player.Replace("10001100001");
        EndSession();
        Assert.Equal(heard, string.Join(", ", device.Heard));

        static void EndSession() => TrelvanNotificationCenter.SharedInstance().PostNotification(new(TrelvanNotification.SessionExpired));
    }

    [Fact]
    public void ADeviceThatFailsKeepsNoProductFromLoading()
    {
        PushNotificationHelper.Platform = new PushDevice { IsBroken = true };
        player.Sdk.Startup(player.Session!, player);
        Assert.Equal("products 0", player.Heard[^1]);
    }

    private static void Leave(string name, string task) => Files.WriteText(Path.Join(TrelvanPushTask.Folder, name), task);

    private sealed class PushDevice : IPushNotificationHelper
    {
        public List<string> Heard { get; } = [];

        public bool IsBroken { get; init; }

        public IPushClient FCM => IsBroken ? throw new NotSupportedException() : new Client("FCM", Heard);

        public IPushClient GeTui => new Client("GeTui", Heard);

        public void SendRegisterDeviceInfoToPlatform(string gameId, string accountId, string udid, string uiid) => Heard.Add("facts");
    }

    private sealed class Client(string name, List<string> heard) : IPushClient
    {
        public void Initialize() => heard.Add(name + " start");

        public void SDKValueChanged(string key, string value) => heard.Add($"{name} {key}={value}");

        public void OnForciblyRegisterForNextTime() => heard.Add(name + " again");

        public void Uninitialize() => heard.Add(name + " stop");
    }
}
