/*
 * Formats numbers with comma groups and at most three decimals, whatever the culture: 1234.5 gives
 * 1,234.5.
 */
using System.Globalization;

namespace Trelvan.SDK.Foundation;

public static class NumberFormatHelper
{
    public static string Format(double number) => number.ToString("#,##0.###", CultureInfo.InvariantCulture);
}
