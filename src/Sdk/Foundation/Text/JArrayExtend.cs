/*
 * Reads JSON arrays leniently, giving "" where an item can't be read as text.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Trelvan.SDK.Foundation;

public static class JArrayExtend
{
    public static string ToSimpleString(this JArray value) => value.ToString(Formatting.None);

    public static string GetString(this JArray value, int index)
    {
        // Only plain values pass: 1.5 gives "1.5" and JSON null "", while nested objects or arrays
        // are logged.
        if (index >= 0 && index < value.Count && value[index] is JValue item) return Convert.ToString(item.Value, CultureInfo.InvariantCulture) ?? "";
        UniformLogger.Info("JArrayExtend", $"Item {index} is no text.");
        return "";
    }
}
