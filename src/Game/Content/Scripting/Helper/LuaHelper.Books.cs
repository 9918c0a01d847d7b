public static partial class LuaHelper
{
    /// <summary>By book: the countdown of its day pass, and the kind of that pass.</summary>
    public static Dictionary<int, string> DayPassDic = [], DayPassTypeDic = [];

    /// <summary>The first text of a book stays.</summary>
    public static void DayPassAdd(int bookId, string countdown) => DayPassDic.TryAdd(bookId, countdown);

    /// <inheritdoc cref="DayPassAdd"/>
    public static void DayPassTypAdd(int bookId, string type) => DayPassTypeDic.TryAdd(bookId, type);

    public static void DayPassRemoveAll() => DayPassDic.Clear();

    public static void DayPassTypRemoveAll() => DayPassTypeDic.Clear();

    private static void ClearBooks()
    {
        DayPassDic = [];
        DayPassTypeDic = [];
    }
}
