using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public static class LocaleHelper
{
    /// <summary>Two letters, "" when unknown.</summary>
    public static string GetCountry() => Device.Facts.Country;
}
