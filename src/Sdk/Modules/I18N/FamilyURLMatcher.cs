using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.I18N;

/// <summary>For a service with one template, under the root domain of the app's own brand family.</summary>
internal class FamilyURLMatcher(ServiceURLMatcherContext context, string template) : ServiceURLMatcher(context)
{
    public override string URL() => FamilyBasedURLWithTemplate(template);

    public override string FamilyRootDomain() => SdkSettings.Current.RootDomainOf(Context.Family == Family.Brightmere);
}
