/*
 * Turns a test sign-in into an activity result. A token arrives as TokenResult with the token
 * among the extras, a cancelled page as CancelledResult without extras. The request code is passed
 * through unchanged, so that the result can be matched to its request.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

namespace Hushery.DeviceServices;

/// <summary>The publisher's login page. Its account app is never installed.</summary>
internal sealed class TrelvanAccountStandIn(ServiceLink services) : ITrelvanAccountLoginManagerHelper
{
    private readonly TestSignIn signIn = new(services, "trelvanaccount", "Trelvan");

    public bool EnterWeb(int requestCode, TrelvanAccountScenario scenario, bool isForAudting, TrelvanConfiguration configuration, int headerBackground)
    {
        if (signIn.IsAvailable)
            signIn.Ask(token => Deliver(requestCode, token));
        // True means that a page was shown and Deliver will report its end; false means that no
        // result follows.
        return signIn.IsAvailable;
    }

    public bool EnterNativeApp(int requestCode, TrelvanAccountScenario scenario, bool isForAudting, TrelvanConfiguration configuration) => false;

    private static void Deliver(int requestCode, string? token)
    {
        if (token == null)
            HostActivityBridge.DeliverActivityResult(requestCode, TrelvanAccountLoginManager.CancelledResult, null);
        else
            HostActivityBridge.DeliverActivityResult(
                requestCode, TrelvanAccountLoginManager.TokenResult, new Dictionary<string, string> { [TrelvanAccountLoginManager.TokenExtra] = token });
    }
}
