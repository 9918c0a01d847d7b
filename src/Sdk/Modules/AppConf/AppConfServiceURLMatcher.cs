using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Modules.AppConf;

internal sealed class AppConfServiceURLMatcher(ServiceURLMatcherContext context) : ServiceURLMatcher(context)
{
    // A shorter list of hosts gives an address that fails at once, and the next one is tried.
    public override string URL() => FamilyBasedURLWithTemplate(SdkSettings.Current.ConfigurationHosts.ElementAtOrDefault((int)Context.CDN) ?? "");

    public override string FamilyRootDomain() => SdkSettings.Current.RootDomainOf(Context.Family == Family.Brightmere);
}
