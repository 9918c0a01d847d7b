/*
 * Serves invitation calls by parsing the launch link here and sending JSON to
 * InvitationLinkClient, with that class's own callback names as message names. Of the services it
 * asks only whether they are available.
 */
using System.Text.Json;
using System.Web;
using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>The invitation service: it reads the link itself. With real servers it restores nothing.</summary>
internal sealed class InvitationStandIn(ServiceLink services, string link) : IInvitationService
{
    public void RestoreLaunchLink()
    {
        if (!services.IsAvailable || !Uri.TryCreate(link, UriKind.Absolute, out var address))
            return;
        var query = HttpUtility.ParseQueryString(address.Query);
        // OfType drops the null key of a value without a name. Of a repeated name the first value
        // counts: ?a=1&a=2 gives a = 1.
        var pairs = query.AllKeys.OfType<string>().ToDictionary(name => name, name => query.GetValues(name)![0]);
        Answer(nameof(InvitationLinkClient._RestoreCallBack), new { path = address.AbsolutePath, @params = pairs });
    }

    public void RequestId(LinkScene scene) =>
        Answer(nameof(InvitationLinkClient._MobIdCallback), services.IsAvailable ? new { mobid = $"test-{Guid.NewGuid():N}" } : new { errorMsg = "unavailable" });

    private static void Answer(string operation, object answer) => SceneMessages.Send(nameof(InvitationLinkClient), operation, JsonSerializer.Serialize(answer));
}
