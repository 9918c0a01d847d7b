/*
 * Hands out the agreement, rating and support modules, and starts push, push tasks and support
 * when Startup asks for it. Consent type and rating status come from the cached app configuration,
 * so they depend on whether it has been loaded when the module is first made.
 */
using Hushery.Engine;
using Trelvan.SDK.Modules.Agreements;
using Trelvan.SDK.Modules.Rating;
using Trelvan.SDK.Modules.Support;

namespace Trelvan.SDK.Core;

// Agreements, rating, push and support.
public sealed partial class Drovik
{
    public TrelvanAgreementSigning GetPreparedAgreementSigning() => ModulesManager.ShareInstance().GetAgreementSigning(GeInformType());

    public TrelvanAppRating GetPreparedAppRating() => ModulesManager.ShareInstance().GetAppRating(cacheAppConf?.GetAppRatingStatus());

    public TrelvanMurlodesk GetPreparedMurlodesk() => ModulesManager.ShareInstance().GetMurlodesk();

    // The player can do without any of these, but not without the products that are loaded next.
    private void StartServices()
    {
        Start("push", () => ModulesManager.ShareInstance().GetPushNotification().Initialize());
        Start("the push tasks", () => ModulesManager.ShareInstance().GetPushTask().StartTask());
        // Asking for the module is enough, as that makes it if it isn't listed yet.
        Start("support", () => GetPreparedMurlodesk());

        // Wraps each start in a try of its own, so that a failing push doesn't hold back the two
        // after it.
        static void Start(string name, Action start)
        {
            try
            {
                start();
            }
            catch (Exception e)
            {
                Log.Exception(e, "Starting " + name);
            }
        }
    }
}
