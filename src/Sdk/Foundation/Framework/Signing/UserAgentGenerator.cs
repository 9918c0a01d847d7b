using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

public sealed class UserAgentGenerator
{
    /// <summary>Printable ASCII only: a device name with other characters would make every request fail.</summary>
    public string Generate()
    {
        var configuration = TrelvanConfigurationManager.SharedInstance().GetConfiguration();
        var text = $"{configuration.GameId}/{AppInfoHelper.GetAppVersionName()} {DeviceInfoHelper.GetHTTPUserAgent()} TrelvanSDK/{configuration.Version.GenerateUA()}";
        return string.Concat(text.Where(x => x is >= ' ' and <= '~'));
    }
}
