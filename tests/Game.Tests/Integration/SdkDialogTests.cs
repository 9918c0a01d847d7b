/*
 * Raises the SDK's dialog over the notice form and checks that its button runs the confirm action.
 */
using Trelvan.SDK.Foundation;

namespace Hushery.Game.Tests.Integration;

public class SdkDialogTests
{
    [Fact]
    public void TheSdksDialogStandsAboveAllForms()
    {
        using var client = new RunningClient("notice");
        client.Sees("Welcome.");
        var isConfirmed = false;
        TrelvanCommonErrorDialog.SetConfirmActionForDialog(() => isConfirmed = true);
        TrelvanCommonErrorDialog.ShowDialog("Title", "Message", "Go on", "Leave", "");
        client.Press("Go on");
        Assert.True(isConfirmed);

        client.Run(1);
        Assert.DoesNotContain("Message", RunningClient.Text);
        // This button belongs to the notice, which must still answer once the dialog has gone.
        client.Press("OK");
        client.SeesTheEnd();
    }
}
