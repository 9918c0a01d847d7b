using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Modules.AppConf;

// A shorter list of hosts gives an address that fails at once, and the next one is tried.
internal sealed class AppConfServiceURLMatcher(ServiceURLMatcherContext context)
    : FamilyURLMatcher(context, SdkSettings.Current.ConfigurationHosts.ElementAtOrDefault((int)context.CDN) ?? "");
