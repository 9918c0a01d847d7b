using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

public static class URLObfuscator
{
    /// <summary>One more root domain of the publisher's services, "" when none is set.</summary>
    public static string SensitiveDomainOne() => SdkSettings.Current.ExtraDomain;
}
