using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.I18N;

public enum CDNType { Static, Dynamic, SND }

public sealed class ServiceURLMatcherContext(TrelvanConfiguration configuration, CDNType cdn = CDNType.Static)
{
    public Family Family => configuration.Family;

    public CDNType CDN => cdn;
}

/// <summary>Knows a service's base address: a template filled with the root domain of the brand family.</summary>
public abstract class ServiceURLMatcher(ServiceURLMatcherContext context)
{
    protected ServiceURLMatcherContext Context => context;

    public abstract string URL();

    public abstract string FamilyRootDomain();

    public string URLWithURI(string uri) => URL() + uri;

    public string FamilyBasedURLWithTemplate(string template) => string.Format(template, FamilyRootDomain());
}
