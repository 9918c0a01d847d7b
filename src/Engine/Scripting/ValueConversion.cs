using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Hushery.Engine;

/// <summary>Fits values that come from outside C#, where numbers are of other kinds, into C# types.</summary>
internal static class ValueConversion
{
    public static object? To(Type type, object? value) =>
        TryTo(type, value, out var result)
            ? result
            : throw new InvalidCastException($"A value of type {value!.GetType().Name} can't stand for a {type.Name}.");

    /// <summary>Null becomes the default value of a value type.</summary>
    public static bool TryTo(Type type, object? value, out object? result)
    {
        result = value;
        if (type == typeof(void))
            result = null;
        else if (value == null)
            result = type.IsValueType ? Activator.CreateInstance(type) : null;
        else if (!type.IsInstanceOfType(value))
            return TryConvert(Nullable.GetUnderlyingType(type) ?? type, value, out result);
        return true;
    }

    private static bool TryConvert(Type type, object value, [NotNullWhen(true)] out object? result)
    {
        result = null;
        if (value is not IConvertible || !(type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal)))
            return false;
        try
        {
            result = type.IsEnum
                ? Enum.ToObject(type, Convert.ToInt64(value, CultureInfo.InvariantCulture))
                : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception e) when (e is InvalidCastException or FormatException or OverflowException)
        {
            return false;
        }
    }
}
