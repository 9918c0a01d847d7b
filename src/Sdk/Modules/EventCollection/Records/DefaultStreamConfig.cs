using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>The stream that takes the SDK's events until a configuration names others.</summary>
internal sealed class DefaultStreamConfig : StreamConfig
{
    public DefaultStreamConfig() => (AccessKeyId, SecretKey, Region, StreamName) = SdkSettings.Current.DefaultStream;
}
