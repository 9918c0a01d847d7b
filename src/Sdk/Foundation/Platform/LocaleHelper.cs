using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public interface ILocaleHelper
{
    string GetCountry();
}

public static class LocaleHelper
{
    private static readonly ProcessWide<ILocaleHelper?> platform = new(() => new DesktopPlatform());

    public static ILocaleHelper? Platform { get => platform.Value; set => platform.Value = value; }

    /// <summary>Two letters, "" when unknown.</summary>
    public static string GetCountry() => Platform?.GetCountry() ?? "";
}
