namespace Trelvan.SDK.Modules.I18N;

/// <summary>Knows a service's base address: a template filled with the root domain of the brand family.</summary>
public abstract class ServiceURLMatcher(ServiceURLMatcherContext context)
{
    protected ServiceURLMatcherContext Context => context;

    public abstract string URL();

    public abstract string FamilyRootDomain();

    public string URLWithURI(string uri) => URL() + uri;

    public string FamilyBasedURLWithTemplate(string template) => string.Format(template, FamilyRootDomain());
}
