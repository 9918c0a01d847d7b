using Trelvan.SDK.Modules.Agreements;
using Trelvan.SDK.Modules.Rating;

namespace Trelvan.SDK.Core;

// Agreements, rating, push and support.
public sealed partial class Drovik
{
    public TrelvanAgreementSigning GetPreparedAgreementSigning() => ModulesManager.ShareInstance().GetAgreementSigning(GeInformType());

    public TrelvanAppRating GetPreparedAppRating() => ModulesManager.ShareInstance().GetAppRating(cacheAppConf?.GetAppRatingStatus());
}
