/*
 * Compares a field with a new value by the type's default equality and writes it only when they
 * differ. The result lets a caller refresh on true alone; for classes, null equals null and counts
 * as unchanged.
 */
using Hushery.Engine;

/// <summary>Setters that tell whether the value is a new one.</summary>
public static class SetPropertyUtilityExt
{
    public static bool SetColor(ref Color currentValue, Color newValue) => SetStruct(ref currentValue, newValue);

    public static bool SetStruct<T>(ref T currentValue, T newValue) where T : struct => Set(ref currentValue, newValue);

    public static bool SetClass<T>(ref T? currentValue, T? newValue) where T : class => Set(ref currentValue, newValue);

    private static bool Set<T>(ref T currentValue, T newValue)
    {
        if (EqualityComparer<T>.Default.Equals(currentValue, newValue))
            return false;

        currentValue = newValue;
        return true;
    }
}
