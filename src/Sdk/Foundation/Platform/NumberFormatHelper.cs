using System.Globalization;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public interface INumberFormatHelper
{
    string Format(double number);
}

public static class NumberFormatHelper
{
    private static readonly ProcessWide<INumberFormatHelper?> platform = new(() => new DesktopPlatform());

    public static INumberFormatHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public static string Format(double number) => Platform?.Format(number) ?? number.ToString(CultureInfo.InvariantCulture);
}
