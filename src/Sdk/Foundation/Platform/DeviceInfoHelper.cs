using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public interface IDeviceInfoHelper
{
    string GetAdId();

    string GetBrand();

    string GetModel();

    string GetManufacturer();

    /// <summary>A whole number.</summary>
    string GetOsVersion();

    /// <summary>Hours from UTC.</summary>
    int GetTimeZoneOffset();

    string GetHTTPUserAgent();
}

/// <summary>Facts about the device.</summary>
public static class DeviceInfoHelper
{
    private static readonly ProcessWide<IDeviceInfoHelper?> platform = new(() => new DesktopPlatform());

    public static IDeviceInfoHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public static string GetAdId() => Platform?.GetAdId() ?? "";

    public static string GetBrand() => Platform?.GetBrand() ?? "";

    public static string GetModel() => Platform?.GetModel() ?? "";

    public static string GetManufacturer() => Platform?.GetManufacturer() ?? "";

    public static string GetOsVersion() => Platform?.GetOsVersion() ?? "";

    public static int GetTimeZoneOffset() => Platform?.GetTimeZoneOffset() ?? 0;

    public static string GetHTTPUserAgent() => Platform?.GetHTTPUserAgent() ?? "";

    /// <summary>Whether this is iOS 13 or later.</summary>
    public static bool IsIOSOSVersionAbove() => OperatingSystem.IsIOSVersionAtLeast(13);
}
