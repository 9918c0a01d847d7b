using System.Globalization;

namespace ADTracking;

internal static class EventValues
{
    /// <summary>The values as the clients take them. A null becomes "".</summary>
    public static Dictionary<string, string> AsTexts(Dictionary<string, object>? values) =>
        values?.ToDictionary(pair => pair.Key, pair => Convert.ToString(pair.Value, CultureInfo.InvariantCulture) ?? "") ?? [];
}
