using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.I18N;

public enum CDNType { Static, Dynamic, SND }

public sealed class ServiceURLMatcherContext(TrelvanConfiguration configuration, CDNType cdn = CDNType.Static)
{
    public Family Family => configuration.Family;

    public CDNType CDN => cdn;
}
