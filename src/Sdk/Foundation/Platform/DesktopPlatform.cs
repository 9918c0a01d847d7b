using System.Globalization;
using System.IO.Enumeration;
using System.Text.RegularExpressions;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Answers the platform facades from the runtime.</summary>
internal sealed partial class DesktopPlatform : IAppInfoHelper, ICacheHelper, IDeviceIdCreatorHelper, IDeviceInfoHelper, IFileHelper,
    INumberFormatHelper, IApplicationHelper, IWebviewDialogHelper, ILocaleHelper, ISystemClockHelper
{
    public string GetAppVersionName() => Device.Facts.AppVersion;

    public int GetAppVersionCode() => Device.Facts.AppVersionCode;

    public string GetPackageName() => Device.Facts.PackageName;

    public string GetCacheDirAbsolutePath() => Folders.Cache;

    // A desktop has no id of its own that would do, so both wishes change nothing.
    public string GetDeviceId(bool isForceUseUUID, bool isSupportOaid) => KeyValueStore.GetDeviceId("trelvan.sdk.device.id", IDsHelper.GetUUID);

    public string GetAdId() => "";

    public string GetBrand() => Device.Facts.Brand;

    public string GetModel() => Device.Facts.Model;

    public string GetManufacturer() => Device.Facts.Manufacturer;

    public string GetOsVersion() => WholeNumber().Match(Device.Facts.OperatingSystem).Value;

    public int GetTimeZoneOffset() => TimeZoneInfo.Local.GetUtcOffset(DateTimeOffset.FromUnixTimeMilliseconds(Time.UnixMilliseconds)).Hours;

    public string GetHTTPUserAgent() => $"Hushery ({Device.Facts.OperatingSystem}; {Device.Facts.Model})";

    // Other threads delete files meanwhile. An entry of the listing then has the length 0, where a FileInfo would raise.
    public long GetFileSize(string fileAbsolutePath)
    {
        if (!Directory.Exists(fileAbsolutePath)) return Files.Size(fileAbsolutePath);
        try
        {
            return new FileSystemEnumerable<long>(fileAbsolutePath, (ref entry) => entry.IsDirectory ? 0 : entry.Length,
                new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = 0 }).Sum();
        }
        catch (IOException)
        {
            return 0;
        }
    }

    public string Format(double number) => number.ToString("#,##0.###", CultureInfo.InvariantCulture);

    public void Quit() => Device.Quit();

    public void Show(string url) => Device.OpenAddress(url);

    public string GetCountry() => Device.Facts.Country;

    public long CurrentTimeMillis() => Time.UnixMilliseconds;

    public long ElapsedRealtime() => Time.BootMilliseconds;

    [GeneratedRegex("[0-9]+")]
    private static partial Regex WholeNumber();
}
