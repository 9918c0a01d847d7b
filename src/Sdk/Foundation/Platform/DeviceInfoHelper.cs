using System.Text.RegularExpressions;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Facts about the device.</summary>
public static partial class DeviceInfoHelper
{
    /// <summary>A desktop has none.</summary>
    public static string GetAdId() => "";

    public static string GetBrand() => Device.Facts.Brand;

    public static string GetModel() => Device.Facts.Model;

    public static string GetManufacturer() => Device.Facts.Manufacturer;

    /// <summary>A whole number.</summary>
    public static string GetOsVersion() => WholeNumber().Match(Device.Facts.OperatingSystem).Value;

    /// <summary>Hours from UTC.</summary>
    public static int GetTimeZoneOffset() => TimeZoneInfo.Local.GetUtcOffset(DateTimeOffset.FromUnixTimeMilliseconds(Time.UnixMilliseconds)).Hours;

    public static string GetHTTPUserAgent() => $"Hushery ({Device.Facts.OperatingSystem}; {Device.Facts.Model})";

    /// <summary>Whether this is iOS 13 or later.</summary>
    public static bool IsIOSOSVersionAbove() => OperatingSystem.IsIOSVersionAtLeast(13);

    [GeneratedRegex("[0-9]+")]
    private static partial Regex WholeNumber();
}
