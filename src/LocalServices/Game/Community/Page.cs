namespace Hushery.LocalServices;

/// <summary>The page of a list that a call asks for, counted from 1.</summary>
internal readonly record struct Page(int Number)
{
    public const int Size = 20;

    /// <summary>How many entries come before it.</summary>
    public long Skipped => (Number - 1L) * Size;

    public static Page Of(ServiceCall call) => new(call.Number("page", least: 1));

    public static int CountFor(int entries) => (entries + Size - 1) / Size;
}
