using System.Globalization;

/// <summary>Keeps the texts of small numbers.</summary>
public static class SimpleNumericString
{
    private static readonly string[] RawString = new string[240];
    private static bool bIsInitialized;

    public static void Init()
    {
        for (var i = 0; i < RawString.Length; i++)
            RawString[i] = i.ToString(CultureInfo.InvariantCulture);
        bIsInitialized = true;
    }

    public static string GetNumeric(int InValue)
    {
        if (!bIsInitialized)
            Init();
        return (uint)InValue < (uint)RawString.Length ? RawString[InValue] : InValue.ToString(CultureInfo.InvariantCulture);
    }
}
