/*
 * Follows device registration and an opened message through to the local push service, and checks
 * that a restart repeats neither. Work not yet sent is listed by TrelvanPushTask, so the tests
 * hold its tasks against the requests that were counted.
 */
using Hushery.DeviceServices;
using Hushery.LocalServices;
using Trelvan.SDK.Modules.Push;

namespace Hushery.Game.Tests.Integration.Services;

public sealed class PushRoadTests
{
    private const string Register = "/common/push/register_device";

    [Fact]
    public void ADeviceRegistersOnce()
    {
        using var client = new RunningClient();
        client.SeesTheEnd();
        Assert.Equal([(client.Services.Publisher.Accounts[0], "10000100001", "8")], client.Services.Area<PushArea>().Registrations);
        // The id is taken from the request itself, so the log is searched for the value really
        // sent.
        Assert.DoesNotContain(client.Services.Requests.Single(request => request.Path == Register).Parameter("d_regid"), client.Lines.ToString());

        using var again = client.Restart();
        again.SeesTheEnd();
        Assert.Equal(0, again.RequestsFor(Register));
        Assert.Empty(TrelvanPushTask.GetMessageTasks());
    }

    [Fact]
    public void AnOpenedMessageIsReportedAndNotShownAgain()
    {
        using var client = new RunningClient("push-message");
        client.SeesTheEnd();
        client.SeesSheet("Test notification");
        client.PressOnSheet("Open");
        client.Sees("Chapter 1: Relief");
        client.Pass(31);
        Assert.True(client.Services.Area<PushArea>().WasOpened(1));
        Assert.Empty(Directory.GetFiles(TrelvanPushTask.Folder));
        client.LoggedNoError();

        using var again = client.Restart();
        again.SeesTheEnd();
        Assert.False(SystemSheet.IsUp);
    }

    [Fact]
    public void AfterASecondStartOfTheSdkOneTimerSendsOneRegistration()
    {
        using var client = new RunningClient();
        // Registration keeps failing, so that a task stays behind to be compared.
        client.Services.PrepareStanding(Register, PreparedReply.Code(3));
        client.SeesTheEnd();
        PushNotificationHelper.Platform!.FCM.OnForciblyRegisterForNextTime();
        var unsent = Assert.Single(TrelvanPushTask.GetMessageTasks());

        client.Services.Prepare("/api_getUserInfo", PreparedReply.Code(281, "Please log in again."));
        GameHttpNet.Instance.GetUserInfo(null);
        client.Sees("Please log in again.");
        client.Press("OK");
        client.Pass(5);
        // The higher number shows that a new task has taken the old one's place instead of joining
        // it.
        Assert.True(Assert.Single(TrelvanPushTask.GetMessageTasks()).Number > unsent.Number);
        Assert.Equal(2, client.RequestsFor(Register));

        // Just one more request may come in this time; a second timer still running would send
        // another.
        client.Pass(40);
        Assert.Equal(3, client.RequestsFor(Register));
        Assert.Equal(1, client.RequestsFor("/device/push/inbox"));
    }
}
