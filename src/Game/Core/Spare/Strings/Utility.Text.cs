using System.Text;

public static partial class Utility
{
    public const char CHINESE_CHAR_START = '\u4e00';
    public const char CHINESE_CHAR_END = '\u9fff';

    public static bool IsChineseChar(char key) => key is >= CHINESE_CHAR_START and <= CHINESE_CHAR_END;

    public static bool IsSpecialChar(char key) => !IsChineseChar(key) && !char.IsLetter(key) && !char.IsNumber(key);

    public static bool IsValidText(string text) => !text.Any(IsSpecialChar);

    /// <summary>Whether the text takes more than one byte.</summary>
    public static bool IsQuanjiaoChar(string inputStr) => Encoding.UTF8.GetByteCount(inputStr) > 1;

    /// <summary>The width on screen: 2 for every unit that takes more than one byte, else 1.</summary>
    public static int GetByteCount(string inputStr) => inputStr.Sum(unit => unit < 0x80 ? 1 : 2);
}
